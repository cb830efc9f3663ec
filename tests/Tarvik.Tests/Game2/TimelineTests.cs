/*
 * Runs the scripts of the levels without fighting, and checks that faults in a level's data are
 * named when it is built. In the first test Puppet sets the robot's state, place and counters
 * before each World.Step, so that whatever the script waits for comes about, until KillBonus is
 * set. The second asks FilmIsNext about single places. The third hands changed copies of one level
 * to LevelSetup.Build through Refuses. Progress, step and enemy counts are static, shared by the
 * puppet and the game.
 */
using Tarvik.Engine;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik.Tests.Game2;

/// <summary>Leads a puppet through the levels: it goes where it may, and whoever comes falls at once.</summary>
public class TimelineTests
{
    /// <summary>
    /// Counted in steps, 60 to the second.
    /// </summary>
    private const int TwoMinutes = 7200;

    [Theory]
    [MemberData(nameof(PlayScene.Stages), MemberType = typeof(PlayScene))]
    public void EveryTimelineLeadsToItsEnd(int level)
    {
        PlayScene.Start(level);
        // Nothing that the level's list names is missing beside the way.
        Assert.DoesNotContain(-1, GameController.StaticAndDynamicReferenceIndex ?? []);
        var hero = GameController.TheHeroScript!;
        // With its own script off, the robot's state and place are left to Puppet.
        hero.Enabled = false;
        hero.PlayerState = ETAT_ROBOT_FLYING;
        int held = 0;
        while (!GameController.KillBonus)
        {
            // Taken before Puppet runs, as it may move the robot on by one. Such a move counts as
            // passing a place, and bonuses may then appear.
            int step = GameScript.index, laidOut = GameController.Heros_stat_bonus_total, place = GameController.Heros_Progression;
            Puppet(hero);
            World.Step();
            // Counts the frames in a row that end on the step they began with. It is 0 in the
            // frame where the step changes, so what is laid out then is allowed.
            held = GameScript.index == step ? held + 1 : 0;
            // Whatever a step lays out comes once, or as the robot passes a place, and not anew in each frame that it waits for something
            // else.
            Assert.True(
                held == 0 || GameController.Heros_Progression > place || GameController.Heros_stat_bonus_total == laidOut,
                $"Step {step} lays out bonuses while it waits.");
            Assert.True(
                held < TwoMinutes,
                $"Level {level} holds at step {step}, at {GameController.Heros_Progression} thousandths, {hero.PlayerState}.");
        }
        Assert.Equal(ETAT_ROBOT_INTRODUCTION_GAGNE, hero.PlayerState);
    }

    /// <summary>Between two films there is no time for the display, but whoever still fights or has a way to go needs it.</summary>
    [Theory]
    [InlineData(10, 20, 604, true)]
    [InlineData(10, 20, 602, false)]
    [InlineData(10, 11, 339, true)]
    [InlineData(10, 8, 195, false)]
    [InlineData(10, 28, 662, false)]
    [InlineData(40, 25, 580, true)]
    [InlineData(40, 25, 575, false)]
    [InlineData(40, 24, 575, false)]
    public void FilmsRunOnIntoWhatFollowsAtOnce(int level, int step, int place, bool runsOn)
    {
        (GameController.J_Level, GameScript.index, GameController.Heros_Progression) = (level, step, place);
        // Place counts as well as step: step 20 of level 10 says yes at 604 and no at 602.
        Assert.Equal(runsOn, GameScript.FilmIsNext());
    }

    /// <summary>Slips of whoever changes a level, which would only show in the middle of play or never.</summary>
    [Fact]
    public void SlipsInALevelAreSaidWhenItIsBuilt()
    {
        PlayScene.Open();
        // Each case below changes a copy made by "with", so one fault doesn't carry over to the
        // next.
        var level = GlassSeaLevel.Level;
        Refuses(
            "This row sends for ID_enemyball, who",
            level with { Enemies = [.. level.Enemies.Where(enemy => enemy.Id != GameScript.ID_enemyball)] });
        Refuses(
            "line 7: This row sends ID_trooper into the sky, who",
            level with { Script = [new([], 6), new([GameScript.Sky((GameScript.ID_trooper, 3))], 7)] });
        Refuses("This row sends ID_sfship1 to the ground, who", level with { Script = [new([GameScript.Ground(GameScript.ID_sfship1)])] });
        Refuses("This row names place 2170, and", level with { Script = [new([GameScript.Reached(2170)])] });
        // Spiral's first number is in hundredths of the way and the message speaks of thousandths,
        // so 125 is refused as 1250.
        Refuses(
            "This row names place 1250, and",
            level with { Script = [new([GameScript.Spiral(125, BonusScript.BonusType.GOLD, 10, 40, 25, false, 100)])] });
        // Places may not run backwards from one row to the next: after 271 the robot can't be
        // awaited at 217.
        Refuses(
            "line 7: This row names place 217, and the robot has already come to 271",
            level with { Script = [new([GameScript.Reached(271)], 6), new([GameScript.Reached(217)], 7)] });
        Refuses(
            "This row waits for place 217, and saves 271", level with { Script = [new([GameScript.Reached(217), GameScript.Save(271)])] });
        Refuses("Stargates has one at 450, and", level with { Stargates = [5, 450] });
        Refuses("This row sends ID_sfship1 on way 99, which", level with { Script = [new([GameScript.Sky((GameScript.ID_sfship1, 99))])] });
        Refuses("This row has a zone from 188 to 183", level with { Script = [new([GameScript.Zone(188, 183, 187, 1)])] });
        // The kinds are changed after its rows have found theirs.
        _ = level.Table;
        LevelKind[] unknown = Array.ConvertAll(level.Kinds, kind => kind with { Template = "karPrefab" });
        Refuses("There is no template \"karPrefab\"", level with { Kinds = unknown, TurretStand = null });
        Refuses("FarVoice has a stretch from 989 to 967", level with { FarVoice = ("KnightRoar", 989, 967, Color.White) });
        Refuses("TurretStand is \"L5Base09Prefab(Clone)\"", level with { TurretStand = "L5Base09Prefab(Clone)" });
        // The level has enemies of its own already, so 64 more must go beyond the room for 64.
        Refuses("only room for 64: lower the second number", level with { Enemies = [.. level.Enemies, (GameScript.ID_shark, 64, false)] });
        Refuses("Enemies has number 99, which", level with { Enemies = [.. level.Enemies, (99, 2, false)] });
    }

    /// <summary>
    /// Build must throw a ContentException itself, since Assert.Throws accepts no derived type. The
    /// message has to begin with the level's source file and contain the given words, so a change
    /// of wording in LevelSetup must be made here too.
    /// </summary>
    private static void Refuses(string fault, Tarvik2Level level)
    {
        string said = Assert.Throws<ContentException>(() => LevelSetup.Build(level)).Message;
        Assert.StartsWith("GlassSeaLevel.cs", said);
        Assert.Contains(fault, said);
    }

    /// <summary>
    /// Called before each step. It sets the robot's state anew from the zone he is in, clears away
    /// the enemies and moves the counters on as if they had been shot.
    /// </summary>
    private static void Puppet(HeroScript hero)
    {
        // Neither shots nor meetings last.
        GameController.SlowMotion = false;
        GameController.TheCameraScript.CameraMode = CameraScript.Follow;
        hero.Speed.Z = 400;
        int gate = GameController.GroundZoneCheckPoint, end = GameController.GroundZoneEnd;
        bool isInZone = GameController.MustBeOnGround;
        // One thousandth every fourth frame, so the whole way takes about 4000 frames. In a ground
        // zone the robot stops at the checkpoint until the script makes it negative, and he never
        // goes beyond 1000.
        if (GameController.VblCounter_Display % 4 == 0 && (!isInZone || gate < 0 || GameController.Heros_Progression < gate))
            GameController.Heros_Progression = Math.Min(GameController.Heros_Progression + 1, 1000);
        // The order matters. Outside a zone he flies; past its end, with no checkpoint left, he
        // takes off, which also closes the zone. Only then does it count what there is to ride,
        // and with nothing to ride he stands.
        hero.PlayerState = !isInZone ? ETAT_ROBOT_FLYING
            : gate < 0 && GameController.Heros_Progression >= end ? TakeOff()
            : IsThere<ChopperScript>() ? ETAT_ROBOT_RIDE_BIKE
            : IsThere<BuggyScript>() ? ETAT_ROBOT_RIDE_BUGGY
            : IsThere<SkateScript>() ? ETAT_ROBOT_RIDE_SKATE
            : ETAT_ROBOT_STATIC;
        foreach (var enemy in GameController.PoolEnemy)
        {
            if (enemy is { ActiveSelf: true }) enemy.SetActiveWithChildren(false);
        }
        // The enemies were switched off without being shot, so the counts of those alive are
        // cleared by hand.
        GameController.Global_Nb_Enemy = GameController.Global_Nb_Enenmy_Ground = 0;
        // Once a second one more enemy counts as met and one fewer is still to come, which lets
        // steps that wait for these numbers go on.
        if (GameController.VblCounter_Display % 60 == 0)
        {
            GameController.EnemyCounted++;
            GameScript.skyMAXtoCome--;
        }
        // A boss falls as soon as it has come.
        if (hero.PlayerState == ETAT_ROBOT_FLYING && GameController.Heros_Progression == 1000) GameController.BossSpr = -100;
    }

    /// <summary>Whatever it rode stays behind.</summary>
    private static HeroScript.StateRobot TakeOff()
    {
        // Without this the next frame would find him in the zone again and put him back on the
        // ground.
        GameController.MustBeOnGround = false;
        World.FindComponent<ChopperScript>()?.Object.SetActiveWithChildren(false);
        World.FindComponent<BuggyScript>()?.Object.SetActiveWithChildren(false);
        World.FindComponent<SkateScript>()?.Object.SetActiveWithChildren(false);
        return ETAT_ROBOT_FLYING;
    }

    private static bool IsThere<T>() where T : Component => World.FindComponent<T>() != null;
}
