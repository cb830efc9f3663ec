/*
 * Runs the level scripts of Tvk1Atmos by hand, without flying the course. Begin starts a level and
 * rewinds its script; Frame then sets the robot's progress and state and calls the script until it
 * has nothing more to do in that frame. The scripts answer through static fields in GV and through
 * the camera, which the tests read afterwards. Progress has to be fed in rising order, since a
 * script works through its steps one after another.
 */
using System.Numerics;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik.Tests.Game1;

[Collection("World")]
public class LevelScriptTests
{
    /// <summary>
    /// Indexed by level, so entry 0 is Script_Level1. A script returns true when it wants to be
    /// called again within the same frame.
    /// </summary>
    private static readonly Func<float, bool>[] Scripts =
        [Tvk1Atmos.Script_Level1, Tvk1Atmos.Script_Level2, Tvk1Atmos.Script_Level3, Tvk1Atmos.Script_Level4, Tvk1Atmos.Script_Level5, Tvk1Atmos.Script_Level6];

    /// <summary>What the level allows at a percent of the course: minions, attackers, force, power-ups and boosters handed out.</summary>
    [Theory]
    [InlineData(0, 4, 2, 1, 1, 0, 0)]
    [InlineData(0, 33, 5, 1, 1, 3, 2)]
    [InlineData(0, 75, 5, 4, 1, 5, 3)]
    [InlineData(1, 45, 7, 7, 2, 3, 2)]
    [InlineData(2, 72, 4, 2, 2, 6, 3)]
    [InlineData(3, 8, 0, 3, 3, 0, 1)]
    [InlineData(3, 80, 6, 5, 3, 3, 3)]
    [InlineData(4, 65, 5, 4, 3, 6, 3)]
    [InlineData(5, 20, 1, 6, 3, 2, 1)]
    public void PaceFollowsProgress(int level, int percent, int minions, int attackers, int force, int powerUps, int boosters)
    {
        // Each percent from 0 gets one frame, so that earlier steps have handed out their share
        // before the totals are compared.
        Begin(level);
        for (int p = 0; p <= percent; p++) Frame(level, p, EtatRobot.ETAT_ROBOT_FLYING);
        Assert.Equal(
            (minions, attackers, force, powerUps, boosters),
            (GV.Difficulty_Nb_Sbire, GV.Difficulty_Nb_Sbire_Fire, GV.Difficulty_Force, GV.Sac_Power_Up, GV.Sac_Booster));
    }

    /// <summary>
    /// Each row gives the level, the boss's number, the percent at which it comes, and the pivot
    /// and radius of the circle it is fought from.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 88, new[] { 0f, 35, 9990.5f }, 300)]
    [InlineData(1, 1, 90, new[] { 0.68f, 43.69f, 10253.86f }, 350)]
    [InlineData(2, 2, 87, new[] { 0f, -373.97f, 10877.15f }, 350)]
    [InlineData(4, 3, 81, new[] { 398.03f, -617.21f, 4696.75f }, 300)]
    [InlineData(5, 4, 91, new[] { 285.7f, -64.58f, 10836.1f }, 300)]
    public void BossIsIntroducedAndThenFought(int level, int boss, int percent, float[] pivot, float radius)
    {
        Begin(level);
        // Stops one percent short, where Boss_Qui must still be -1, meaning no boss.
        for (int p = 0; p < percent; p++) Frame(level, p, EtatRobot.ETAT_ROBOT_FLYING);
        Assert.Equal(-1, GV.Boss_Qui);
        // The script may wait some frames before it brings the boss, so up to 300 are allowed at
        // the same percent.
        for (int i = 0; i < 300 && GV.Boss_Qui < 0; i++) Frame(level, percent, EtatRobot.ETAT_ROBOT_FLYING);
        Assert.Equal(boss, GV.Boss_Qui);
        Assert.Equal(EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS, GV.The_Heros.playerState);
        Assert.Equal((0, 0, 1), (GV.Time_Is_On, GV.Heros_Can_Megabomb, GV.KillBonus));
        Assert.Equal(Tarvik1GameController.MUSIC.MUSIC_boss, Tarvik1GameController.CurrentMusic);

        // While the robot is still in its introduction state the script must hold back the boss
        // camera. The first frame in flight switches it on and gives the megabomb back.
        Frame(level, percent, EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS);
        Assert.NotEqual(Tvk1Camera.CAMERA_MODE_boss, Tvk1Camera.The_Camera.Camera_Mode);
        Frame(level, percent, EtatRobot.ETAT_ROBOT_FLYING);
        Assert.Equal(Tvk1Camera.CAMERA_MODE_boss, Tvk1Camera.The_Camera.Camera_Mode);
        Assert.True(Vector3.Distance(new Vector3(pivot), Tvk1Camera.The_Camera.Camera_Boss_Pivot) < 0.01f);
        Assert.Equal(radius, Tvk1Camera.The_Camera.Camera_Boss_Radius, 2);
        Assert.Equal((1, 0), (GV.Heros_Can_Megabomb, GV.KillBonus));
    }

    /// <summary>
    /// At 90 percent the boss is due, yet with no energy the script stays at step 12 for a hundred
    /// frames. Once energy is back, a single frame brings the boss.
    /// </summary>
    [Fact]
    public void RobotWithoutEnergyMeetsTheBossOnlyAfterItsContinue()
    {
        Begin(0);
        for (int p = 0; p < 79; p++) Frame(0, p, EtatRobot.ETAT_ROBOT_FLYING);
        GV.The_Heros_Data.Energie = 0;
        for (int i = 0; i < 100; i++) Frame(0, 90, EtatRobot.ETAT_ROBOT_MORT);
        Assert.Equal(12, Tvk1Atmos.Index);
        GV.The_Heros_Data.Energie = 9;
        Frame(0, 90, EtatRobot.ETAT_ROBOT_FLYING);
        Assert.Equal(0, GV.Boss_Qui);
    }

    [Fact]
    public void WaitEndsThatManyFramesAfterItsFirst()
    {
        // The first call only starts the count, so a wait of 200 ends on call 201. Counting starts
        // at 1 because the call that ends the loop is not counted in its body.
        Tvk1Atmos.ClearScript();
        int calls = 1;
        while (!Tvk1Atmos.WAIT_TRAME(200)) calls++;
        Assert.Equal(201, calls);
    }

    /// <summary>
    /// The level has already run for a frame or more when Start returns, so the script is rewound
    /// last. Force is set to 0 so that the value tested comes from the script.
    /// </summary>
    private static void Begin(int level)
    {
        LevelScene.Start(level);
        GV.Difficulty_Force = 0;
        GV.The_Heros.playerState = EtatRobot.ETAT_ROBOT_FLYING;
        Tvk1Atmos.ClearScript();
    }

    /// <summary>
    /// Steps that need no wait follow each other within one frame; the loop ends when the script
    /// returns false.
    /// </summary>
    private static void Frame(int level, int percent, EtatRobot state)
    {
        GV.The_Heros.Percent_Progression = percent;
        GV.The_Heros.playerState = state;
        while (Scripts[level](1f / 60))
        {
        }
    }
}
