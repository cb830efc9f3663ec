using Tarvik.Driver;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Game1;

/// <summary>Flies whole levels by the buttons, as a player would.</summary>
public class LevelRunTests
{
    private static void Start(int level)
    {
        LevelScene.Start(level);
        Devices.Feed = new Game1Autopilot();
    }

    [Fact]
    public void TenSecondsAtFullSpeedCover864Units()
    {
        Start(0);
        while (GV.The_Heros.speed < GV.The_Heros.max_speed) World.Step();
        float from = GV.The_Heros.ox.Position.Z;
        LevelScene.Step(600);
        Assert.Equal(864, GV.The_Heros.ox.Position.Z - from, 3f);
    }

    /// <param name="bossStep">The step of the level's script that places the boss.</param>
    [Theory]
    [InlineData(0, 18)]
    [InlineData(1, 16)]
    [InlineData(2, 16)]
    [InlineData(4, 18)]
    public void TheCourseLeadsToItsBossInTime(int level, int bossStep)
    {
        Start(level);
        while (Tvk1Atmos.Index < bossStep)
        {
            int step = Tvk1Atmos.Index;
            World.Step();
            Assert.True(Tvk1Atmos.Index >= step);
            Assert.NotEqual(0, GV.The_Heros.Time);
            Assert.Equal(PHASE_GAME.PHASE_play, Tarvik1GameController.ThePhaseGame);
        }
        Assert.Equal(Tvk1Camera.CAMERA_MODE_boss, Tvk1Camera.The_Camera.Camera_Mode);
        // The robot still has some way to go to the arena's circle, where it stops.
        float toGo = Tvk1Camera.calcul_distance_entre_vecteur_2D(GV.The_Heros.ox.Position, Tvk1Camera.The_Camera.Camera_Boss_Pivot) - Tvk1Camera.The_Camera.Camera_Boss_Radius;
        Assert.InRange(toGo, 0, 400);
    }

    /// <summary>The guardians hold the robot back until they are beaten; its last script step needs 94 percent in the arena.</summary>
    [Fact]
    public void TheLastCourseCanBeFlownToItsEnd()
    {
        Start(5);
        while (Tvk1Atmos.Index < 22)
        {
            World.Step();
            GV.The_Heros_Data.Energie = GV.The_Heros_Data.Energie_Nb;
            Assert.NotEqual(0, GV.The_Heros.Time);
        }
        Assert.Equal(4, GV.Boss_Qui);
    }

    [Fact]
    public void TheFourthCourseEndsWithADive()
    {
        Start(3);
        while (GV.The_Heros.playerState != EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI)
        {
            World.Step();
            Assert.NotEqual(0, GV.The_Heros.Time);
        }
        LevelScene.Step(2);
        Assert.True(Tarvik1GameController.WantExit);
        Assert.True(GV.Heros_stat_time_left > 0);
    }
}
