/*
 * Flies the robot through a real level with scripted buttons and checks its state, its stock and
 * its position. The constructor starts the level and steps it until the robot flies, so each test
 * begins from there. Play replaces the input script and advances the world, while Hit writes a
 * collision straight into a body and runs the one step that reads it. Robot and Stock are views of
 * static GV objects, so a test arranges a situation by setting fields and then steps the world
 * until the state machine has reacted.
 */
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik.Tests.Game1;

public class RobotTests
{
    /// <summary>
    /// These values go into Flag_Qui and say who struck. The reaction depends on them: scenery and
    /// vehicles cause a plain shock, a minion a burning one.
    /// </summary>
    private const ushort Scenery = 0x8000;
    private const ushort Vehicle = 0x8001;
    private const ushort Minion = 9;

    public RobotTests()
    {
        LevelScene.Start();
        Fly();
    }

    private static GV.HEROS Robot => GV.The_Heros;

    private static GV.HEROS_DATA Stock => GV.The_Heros_Data;

    /// <summary>
    /// The long wait replaces whatever script ran before, so no button disturbs the way back to
    /// flying. The 60 extra steps let the robot settle before the test presses anything.
    /// </summary>
    private static void Fly()
    {
        Play("wait 100000");
        while (Robot.playerState != EtatRobot.ETAT_ROBOT_FLYING) World.Step();
        LevelScene.Step(60);
    }

    /// <summary>
    /// With steps left at 0 the script is only installed, and the caller steps the world itself.
    /// </summary>
    private static void Play(string hands, int steps = 0)
    {
        Devices.Feed = new ScriptedHands(hands);
        LevelScene.Step(steps);
    }

    /// <summary>A hit as the collision leaves it behind, and the frame that reads it.</summary>
    private static void Hit(GV.OBJET_COLLISION body, uint force, ushort owner)
    {
        body.Flag_Collision = 1;
        body.Force = force;
        body.Flag_Qui = owner;
        World.Step();
    }

    [Fact]
    public void TheRobotAnswersInTheStepOfThePress()
    {
        // Position is read before the press, so that the one step after it has to show the
        // movement.
        var before = Robot.ox.Position;
        Play("hold RIGHT 10", 1);
        Assert.True(Robot.ox.Position.X > before.X + 0.05f);
        Play("hold R 10", 1);
        Assert.Equal(EtatRobot.ETAT_ROBOT_RIGHT_LOOPING, Robot.playerState);
        Fly();
        Play("hold A 10", 1);
        Assert.Equal(EtatRobot.ETAT_ROBOT_SHOOT, Robot.playerState);
        LevelScene.Step(5);
        Assert.Equal(1, GV.Heros_stat_shoot_total);
        // Five balls, of which each may hit.
        Stock.Power_Up = 2;
        // Power_Up 2 makes one shot count as five balls, which takes the total from 1 to 6. Flying
        // again first ends the earlier shot and its held button.
        Fly();
        Play("press A; wait 60", 30);
        Assert.Equal(6, GV.Heros_stat_shoot_total);
    }

    /// <summary>
    /// The gap between the taps decides: 9 steps make a roll, 15 do not. In the last two rows the
    /// second tap comes after only 8 and 7 steps, short enough by itself, but another button in
    /// between cancels the roll. 26 steps are enough for the slowest script, whose second tap
    /// starts after 19.
    /// </summary>
    [Theory]
    [InlineData("hold LEFT 4; wait 9; hold LEFT 4", true)]
    [InlineData("hold LEFT 4; wait 15; hold LEFT 4", false)]
    [InlineData("hold LEFT 4; wait 3; hold B 2; wait 3; hold LEFT 4", false)]
    [InlineData("hold LEFT 4; wait 3; hold RIGHT 2; wait 2; hold LEFT 4", false)]
    public void TwoQuickTapsMakeARoll(string taps, bool rolls)
    {
        Play(taps + "; wait 100", 26);
        Assert.Equal(rolls, Robot.playerState == EtatRobot.ETAT_ROBOT_LEFT_LOOPING);
    }

    /// <summary>
    /// Force comes off the shield and stops at zero: 3 - 5 leaves 0, 8 - 5 leaves 3, 16 - 5 leaves
    /// 11. The warning follows from what is left, not from the size of the hit.
    /// </summary>
    [Theory]
    [InlineData(3, 5, 0, "WARNING-NO SHIELD")]
    [InlineData(8, 5, 3, "WARNING shield is LOW")]
    [InlineData(16, 5, 11, null)]
    public void TheShieldTakesHitsAndWarns(int shield, int force, int left, string? warning)
    {
        Stock.Shield = shield;
        GV.Message_Warning = null;
        Hit(Robot.Objet_Collision_Defensive_Shield, (uint)force, Minion);
        Assert.Equal(left, Stock.Shield);
        Assert.Equal(warning, GV.Message_Warning);
        // What pierces it right afterwards costs no energy.
        Hit(Robot.Objet_Collision_Defensive, 3, Minion);
        Assert.Equal(Stock.Energie_Nb, Stock.Energie);
    }

    /// <summary>
    /// The robot starts with 9 energy, so forces 0, 1 and 2 leave 9, 8 and 7. The time it stays
    /// invincible also depends on the owner and is compared with a tolerance of one step.
    /// </summary>
    [Theory]
    [InlineData(Scenery, 0, 9, EtatRobot.ETAT_ROBOT_CHOC, 0)]
    [InlineData(Vehicle, 1, 8, EtatRobot.ETAT_ROBOT_CHOC, 59)]
    [InlineData(Minion, 2, 7, EtatRobot.ETAT_ROBOT_CHOC_FLAMME, 120)]
    public void BodyHitsThrowTheRobotByWhatHitIt(int owner, int force, float energy, EtatRobot state, int invincible)
    {
        Hit(Robot.Objet_Collision_Defensive, (uint)force, (ushort)owner);
        Assert.Equal(energy, Stock.Energie);
        Assert.Equal(state, Robot.playerState);
        Assert.Equal(invincible, Robot.Invincible, 1.0);
        while (Robot.playerState == state) World.Step();
        Assert.Equal(EtatRobot.ETAT_ROBOT_FLYING, Robot.playerState);
    }

    [Fact]
    public void ADeadRobotMayContinueAsLongAsItIsOffered()
    {
        // Less energy than the hit takes, so that the robot dies and the result has to stop at 0
        // instead of going to -0.5.
        Stock.Energie = 0.5f;
        Stock.Shield = 4;
        Hit(Robot.Objet_Collision_Defensive, 1, Minion);
        while (Robot.playerState != EtatRobot.ETAT_ROBOT_MORT) World.Step();
        Assert.Equal(0, Stock.Energie);
        // The first A falls within these 150 steps and must do nothing, because the question is
        // not open yet. The second comes about 300 steps after death, within the next 180, and is
        // accepted. It refills energy to 9 and the shield from 4 to 16.
        Play("wait 100; press A; wait 200; press A; wait 1000", 150);
        Assert.Equal(EtatRobot.ETAT_ROBOT_MORT, Robot.playerState);
        LevelScene.Step(180);
        Assert.Equal((9f, 16, 4), (Stock.Energie, Stock.Shield, Stock.NbContinue));
        Assert.Equal(EtatRobot.ETAT_ROBOT_FLYING, Robot.playerState);
        Assert.True(Robot.Invincible > 0);
    }

    /// <summary>The button that refuses is the one that locks on: who goes on tapping it has not seen the question.</summary>
    [Theory]
    [InlineData("press B; wait 9; again", false)]
    [InlineData("hold B 600", false)]
    [InlineData("wait 150; press A; wait 100; press B; wait 600", true)]
    public void OnlyWhoHasReadTheQuestionSaysNo(string hands, bool givesUp)
    {
        Stock.Energie = 0.5f;
        Stock.Shield = 0;
        Hit(Robot.Objet_Collision_Defensive, 1, Minion);
        while (Robot.playerState != EtatRobot.ETAT_ROBOT_MORT) World.Step();
        Play(hands, 400);
        // The robot is still in the dead state in all three cases, so only its counter tells them
        // apart: a refusal moves it past 800 well before 400 steps could.
        Assert.Equal((EtatRobot.ETAT_ROBOT_MORT, givesUp), (Robot.playerState, Robot.Cpt > 800));
    }

    [Fact]
    public void WithoutContinuesTheGameEnds()
    {
        Stock.NbContinue = 0;
        Stock.Energie = 0.5f;
        Hit(Robot.Objet_Collision_Defensive, 1, Minion);
        while (Robot.playerState != EtatRobot.ETAT_ROBOT_MORT) World.Step();
        // Without a continue, death lasts 1216 - 768 = 448 steps. The check stops 5 steps short of
        // that, and the next 10 go 5 beyond it.
        LevelScene.Step(1216 - 768 - 5);
        Assert.False(Tarvik1GameController.WantExit);
        LevelScene.Step(10);
        Assert.True(Tarvik1GameController.WantExit);
    }

    /// <summary>Also when nobody draws the time-out's banner.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void WhenTheClockRunsOutTheRobotIsLost(int clockAfterwards)
    {
        // One step from 1801 starts the hurry counter, and one step from 1 brings the time-out.
        // Setting the clock directly saves flying through the whole level.
        Robot.Time = 1801;
        World.Step();
        Assert.NotEqual(0, GV.Time_Hurry_Cpt);
        Robot.Time = 1;
        World.Step();
        Assert.Equal(EtatRobot.ETAT_ROBOT_TIME_OUT, Robot.playerState);
        GV.Time_Is_On = clockAfterwards;
        LevelScene.Step(20);
        // It has burst, and its pieces fall.
        Assert.Contains(Tvk1Insert.List_Struct, o => o is { destroy: false, mystruct: Tvk1Insert.OBJET_REMANENCE2_STRUCTURE });
        // With the 20 steps before, the time-out takes up to 179 steps until the robot counts as
        // dead. Continuing afterwards has to fill the clock again, or the robot would be lost at
        // once.
        LevelScene.Step(159);
        Assert.Equal(EtatRobot.ETAT_ROBOT_MORT, Robot.playerState);
        Play("wait 200; press A; wait 100", 300);
        Assert.Equal(EtatRobot.ETAT_ROBOT_FLYING, Robot.playerState);
        Assert.InRange(Robot.Time, 16000, 16200);
    }

    /// <summary>
    /// The bomb is paid for in the step of the press, from 3 to 2. Speed is 0 while it works, and
    /// after 182 steps, about three seconds, the robot flies again. A refused press must change
    /// neither the state nor the stock.
    /// </summary>
    [Fact]
    public void AMegabombStopsTheRobotForThreeSeconds()
    {
        Play("press X; wait 400", 1);
        Assert.Equal((EtatRobot.ETAT_ROBOT_MEGABOMB, 2), (Robot.playerState, Stock.Sac_Bomb));
        LevelScene.Step(100);
        Assert.Equal(0, Robot.speed);
        LevelScene.Step(81);
        Assert.Equal(EtatRobot.ETAT_ROBOT_FLYING, Robot.playerState);
        GV.Heros_Can_Megabomb = 0;
        Play("press X; wait 400", 1);
        Assert.Equal((EtatRobot.ETAT_ROBOT_FLYING, 2), (Robot.playerState, Stock.Sac_Bomb));
        // A boss is on its way, and can't be harmed yet.
        (GV.Heros_Can_Megabomb, GV.Boss_Energie, GV.Time_Is_On) = (1, 144, 0);
        Play("press X; wait 400", 1);
        Assert.Equal((EtatRobot.ETAT_ROBOT_FLYING, 2), (Robot.playerState, Stock.Sac_Bomb));
        // Boss_Energie is static and would keep the 144 after this test.
        GV.Boss_Energie = -1;
    }

    [Fact]
    public void WallsHoldTheRobotBack()
    {
        // Nothing but the course may push it.
        Robot.Invincible = 10000;
        Play("hold RIGHT 600", 200);
        // Sets GV.Current_Path to the section at the robot's depth. Without it the wall on the
        // next line could belong to another section.
        Tvk1Zonex.Find_Current_Path(Robot.ox.Position.Z);
        Assert.Equal(GV.Current_Path.Haut_Droite.X - 5.12f, Robot.ox.Position.X, 0.5f);
        Play("hold DOWN 600", 120);
        ushort zone = 0xFFFF;
        var place = Robot.ox.Position;
        // The robot's centre stops 10.24 above the ground, as it stopped 5.12 short of the wall.
        // The ground is looked up at its own X and Z because the height varies over the course.
        Assert.Equal(Tvk1Zonex.get_info_zonex(place.X, place.Z, ref zone) + 10.24f, place.Y, 0.1f);
    }

    /// <summary>
    /// The press at 20 comes too early to shorten anything, and the robot flies only after about
    /// 256 steps. The press at 100 is taken and ends the introduction at about 120. The camera must
    /// be in game mode either way.
    /// </summary>
    [Theory]
    [InlineData(20, 256)]
    [InlineData(100, 120)]
    public void TheIntroductionCanBeSkippedOnceItHasBegun(int pressedAt, int flies)
    {
        LevelScene.Start();
        Play($"wait {pressedAt}; press A; wait 1000");
        int steps = 1;
        for (; Robot.playerState == EtatRobot.ETAT_ROBOT_INTRODUCTION; steps++) World.Step();
        Assert.Equal(flies, steps, 2.0);
        Assert.Equal(Tvk1Camera.CAMERA_MODE_game, Tvk1Camera.The_Camera.Camera_Mode);
    }
}
