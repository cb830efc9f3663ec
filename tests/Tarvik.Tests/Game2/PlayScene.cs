using Tarvik.Content;
using Tarvik.Driver;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

/// <summary>Game two's scene without window and sound, with its real content: figures and levels are built of its parts.</summary>
internal static class PlayScene
{
    private static readonly Lazy<ContentStore> Built = new(static () => BuiltContent.Of());

    /// <summary>The levels with ground below them.</summary>
    public static TheoryData<int> Worlds => new() { 10, 20, 30, 40, 50 };

    /// <summary>Those, and the stages in space between them.</summary>
    public static TheoryData<int> Stages => new() { 0, 1, 2, 3, 10, 20, 30, 40, 50 };

    /// <summary>The scene in its first frame.</summary>
    /// <param name="next">What follows it.</param>
    public static void Open(PHASE_GAME? next = null)
    {
        World.Clear(survivorsToo: true);
        Devices.Feed = null;
        Assets.Store = Built.Value;
        GameSetup.Register();
        Scenes.Load(Tarvik2Scene.Name);
        World.Step();
        GameController.overridePhase = next;
        World.Step();
    }

    /// <summary>A level in its first frame of play.</summary>
    public static void Start(int level)
    {
        Open();
        GoTo(level);
    }

    /// <summary>A level that a pilot plays from some way down its course, and the same way each time.</summary>
    public static Game2Pilot Fly(int level, int percent)
    {
        SeededRandom.Shared = new SeededRandom(1);
        Start(level);
        var pilot = new Game2Pilot();
        Devices.Feed = pilot;
        Until(() => pilot.SkipTo(percent));
        return pilot;
    }

    /// <summary>Leaves whatever runs for a level.</summary>
    public static void GoTo(int level)
    {
        GameController.Init_Debut_Game(false);
        GameController.J_Level = level;
        GameController.overridePhase = PHASE_GAME.PHASE_game;
        GameController.WantExit = true;
        GameController.SpeedFade = 100;
        World.Step();
        for (int i = 0; i < 200 && (GameController.ThePhaseGame != PHASE_GAME.PHASE_game || GameController.TypePhaseGame != 2); i++)
            World.Step();
    }

    /// <summary>Leaves whatever runs for a page.</summary>
    public static void Leave(PHASE_GAME to)
    {
        for (int i = 0; i < 5; i++) World.Step();
        GameController.WantExit = true;
        GameController.SpeedFade = 100;
        GameController.overridePhase = to;
        for (int i = 0; i < 30; i++) World.Step();
    }

    /// <summary>Steps until something is so; ten minutes of play are too long to wait for it.</summary>
    public static void Until(Func<bool> isSo)
    {
        for (int i = 0; !isSo(); i++)
        {
            Assert.True(i < 36000, $"It never comes: step {GameScript.index} at {GameController.Heros_Progression} thousandths, {GameController.TheHeroScript?.PlayerState}.");
            World.Step();
        }
    }

    public static void Step(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }
}
