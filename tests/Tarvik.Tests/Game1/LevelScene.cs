using Tarvik.Engine;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Game1;

/// <summary>Game one's scene without window, sound or built content: only the courses are real.</summary>
internal static class LevelScene
{
    private const ushort NoPhase = 9;

    /// <summary>The scene with its controller, which stays between phases.</summary>
    public static void Open()
    {
        Load();
        Tarvik1GameController.GCO.TypePhaseGame = NoPhase;
    }

    /// <summary>A level at its first frame of play.</summary>
    /// <param name="content">Models that count in the test; boxes stand in for all others.</param>
    public static void Start(int level = 0, int pilot = 0, ContentStore? content = null)
    {
        Load(content);
        Tvk1Heros.init_heros_debut_game();
        GV.J_Level = level;
        GV.J_Perso = pilot;
        Tarvik1GameController.overridePhase = PHASE_GAME.PHASE_play;
        for (int i = 0; i < 200 && Tarvik1GameController.ThePhaseGame != PHASE_GAME.PHASE_play; i++) World.Step();
        World.Step();
    }

    /// <summary>A screen in its first frame.</summary>
    /// <param name="prepare">Sets what the screen finds.</param>
    public static void Show(PHASE_GAME phase, Action? prepare = null, string hands = "wait 1")
    {
        Load();
        Tvk1Heros.init_heros_debut_game();
        prepare?.Invoke();
        Tarvik1GameController.overridePhase = phase;
        for (int i = 0; i < 200 && Tarvik1GameController.ThePhaseGame != phase; i++) World.Step();
        Devices.Feed = new ScriptedHands(hands);
        World.Step();
    }

    public static void Step(int count)
    {
        for (int i = 0; i < count; i++) World.Step();
    }

    private static void Load(ContentStore? content = null)
    {
        // The last test's level ends as the game would end it.
        if (Tarvik1GameController.GCO is { IsAlive: true, TypePhaseGame: 2 } && Tarvik1GameController.ThePhaseGame == PHASE_GAME.PHASE_play)
            Tarvik1PlayScript.free();
        World.Clear(survivorsToo: true);
        Devices.Feed = null;
        Assets.Store = content ?? new ContentStore("");
        GameSetup.Register();
        Scenes.Load(Tarvik1Scene.Name);
        World.Step();
        // A test may have ended on its way to the choice of a game.
        GV.IsPaused = Tarvik1GameController.QuittedGame = false;
        Tarvik1GameController.StopMusicNow();
        World.Step();
    }
}
