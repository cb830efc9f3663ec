using System.Numerics;
using Tarvik.Driver;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

public class LevelEndTests
{
    private static readonly int[] Levels = [10, 0, 20, 30, 40, 50];

    /// <summary>Steps: a boss takes one to three minutes, as the lots fall, and nothing else as long.</summary>
    private const int LongestStretch = 200 * 60;
    private const int MostContinues = 12;

    /// <summary>
    /// A player of middling skill wins it from its first step, lost lives included, and never waits long for the next thing
    /// to happen; and it isn't over before it has begun.
    /// </summary>
    [Theory]
    [MemberData(nameof(PlayScene.Stages), MemberType = typeof(PlayScene))]
    public void EveryStageCanBeWon(int level) => Win(level, leavesAtCheckpoints: false);

    /// <summary>The same for somebody who leaves the game at each checkpoint, and goes on from there another day.</summary>
    [Theory]
    [MemberData(nameof(PlayScene.Worlds), MemberType = typeof(PlayScene))]
    public void EveryStageCanBeWonFromItsCheckpoints(int level) => Win(level, leavesAtCheckpoints: true);

    private static void Win(int level, bool leavesAtCheckpoints)
    {
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(level);
        var pilot = new Game2Pilot();
        Devices.Feed = pilot;
        int length = 0, since = 0, stretch = -1, saved = GameController.DataOption.AutoSaveIndex;
        while (GameController.ThePhaseGame != PHASE_GAME.PHASE_statrank)
        {
            World.Step();
            length++;
            if (GameScript.index != stretch) (stretch, since) = (GameScript.index, length);
            // None is left once the level is won.
            if (leavesAtCheckpoints && GameController.DataOption.AutoSaveIndex is >= 0 and var reached && reached != saved)
            {
                saved = reached;
                GoOnWithTheSavedGame(level);
            }
            Assert.True(length - since < LongestStretch, $"Step {stretch} doesn't end: {GameController.Heros_Progression} thousandths, {GameController.TheHeroScript?.PlayerState}, {Foes()}.");
            Assert.True(pilot.Continues <= MostContinues, $"Lost for the last time in step {stretch}.");
        }
        Devices.Feed = null;
        Assert.True(GameController.Heros_Energy > 0);
        Assert.True(length > 100 * 60, "Over before it has begun.");
        TestStorage.Forget();
    }

    private static void GoOnWithTheSavedGame(int level)
    {
        GameController.Init_Debut_Game(true);
        GameController.J_Level = level;
        GameController.overridePhase = PHASE_GAME.PHASE_game;
        GameController.WantExit = true;
        GameController.SpeedFade = 100;
    }

    /// <summary>Who is left, and where, seen from the robot.</summary>
    private static string Foes() =>
        string.Join(
            ", ",
            GameController.PoolEnemy.OfType<SceneObject>().Where(foe => foe.IsActive)
            .Select(foe => $"{foe.Name} at {GameController.TheHeros!.InverseTransformPoint(foe.Position):0}"));

    /// <summary>The level must see the robot stand before the turret takes it, wherever it comes down.</summary>
    [Fact]
    public void WhoLandsBesideTheBigTurretMansItAndFliesOn()
    {
        PlayScene.Fly(40, 47);
        PlayScene.Until(() => GameController.TheHeroScript!.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_LANDING);
        var turret = World.FindComponent<BigTourelleScript>()!.Object.Position;
        GameController.TheHeros!.Position = turret with { Y = GameController.TheHeros.Position.Y };
        PlayScene.Until(() => GameController.TheHeroScript!.OnTourelle);
        PlayScene.Until(() => GameScript.index >= 19);
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>While others still fly about, too; and its barrel rises by the stick as the robot does in flight.</summary>
    [Theory]
    [InlineData(false, "down UP")]
    [InlineData(true, "down DOWN")]
    public void TheWayLeadsToTheBigTurretWhoseBarrelObeysTheStick(bool isInverted, string rises)
    {
        var pilot = PlayScene.Fly(40, 64);
        var robot = GameController.TheHeroScript!;
        PlayScene.Until(() => GameScript.index == 32 && robot.IsOnFoot);
        Devices.Feed = null;
        PlayScene.Step(5);
        var turret = World.FindComponent<BigTourelleScript>()!.Object.Position - GameController.TheHeros!.Position;
        Assert.Equal(0, Maths.Angle(robot.WayOnFoot(), Maths.LookRotation(turret with { Y = 0 })), 1f);
        Devices.Feed = pilot;
        PlayScene.Until(() => robot.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_STATIC_TOURRELLE);
        GameController.DataOption.ReverseYAxis = isInverted;
        Devices.Feed = new ScriptedHands(rises);
        PlayScene.Step(90);
        GameController.DataOption.ReverseYAxis = false;
        Devices.Feed = null;
        Assert.True(robot.Object.TransformDirection(Vector3.UnitZ).Y > 0.5f);
        TestStorage.Forget();
    }

    /// <summary>It stands in sight of the fight before, from where the robot flies.</summary>
    [Fact]
    public void TheWayLeadsAlongTheCourseWhileTheTurretIsFar()
    {
        PlayScene.Fly(50, 22);
        var robot = GameController.TheHeroScript!;
        PlayScene.Until(() => GameScript.index == 8 && robot.IsOnFoot);
        PlayScene.Step(5);
        Assert.NotNull(World.FindComponent<BigTourelleScript>());
        Assert.Equal(0, Maths.Angle(robot.WayOnFoot(), robot.pathData.pathPlane.localToWorldRotation), 1f);
        Devices.Feed = null;
        TestStorage.Forget();
    }

    /// <summary>Fights that end in the middle leave nothing in the scene, no voice reserved and nothing to listen for.</summary>
    [Fact]
    public void TenLevelsInARowLeaveNothingBehind()
    {
        PlayScene.Open();
        PlayScene.Step(2);
        string before = "";
        for (int i = 0; i < 10; i++)
        {
            PlayScene.GoTo(Levels[i % Levels.Length]);
            Devices.Feed = new Game2Pilot();
            PlayScene.Step(900);
            Devices.Feed = null;
            Assert.True(GameController.Heros_Progression > 0);
            GameController.overridePhase = PHASE_GAME.PHASE_boot;
            GameController.WantExit = true;
            GameController.SpeedFade = 100;
            PlayScene.Step(1);
            string after = Describe();
            // The first level may leave what all others use again.
            if (i == 0) before = after;
            Assert.Equal(before, after);
            Assert.DoesNotContain(true, GameController.PoolAudioSourceLocked);
            Assert.Equal(0, GameController.myStructManager.Nb_Struct_Used);
            Assert.Equal((GameController.TimeSpeed, false), (Clock.TimeScale, RenderSettings.Fog));
        }
    }

    [Fact]
    public void ALevelWithADamagedCourseLeadsBackToTheTitle()
    {
        PlayScene.Open();
        GameController.GCO.pathLevel1 = GameController.GCO.pathLevel1[..500];
        PlayScene.GoTo(10);
        PlayScene.Step(3);
        Assert.Equal(PHASE_GAME.PHASE_title, GameController.ThePhaseGame);
    }

    private static string Describe()
    {
        var names = new List<string>();
        foreach (var root in World.Roots) Collect(root, names);
        return string.Join("\n", names.Order());
    }

    private static void Collect(SceneObject thing, List<string> names)
    {
        names.Add($"{thing.Name}: {string.Join(", ", thing.Components.Select(c => c.GetType().Name))}");
        foreach (var child in thing.Children) Collect(child, names);
    }
}
