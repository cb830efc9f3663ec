using Tarvik.Driver;
using Tarvik.Engine;
using Tarvik.Tests.Game1.Bosses;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Game1;

/// <summary>Flies whole levels by the buttons, as a player would.</summary>
public class LevelRunTests
{
    private const int LongestRun = 15 * 60 * 60;

    private static void Start(int level)
    {
        LevelScene.Start(level);
        Devices.Feed = new Game1Pilot();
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
        float toGo = Tvk1Camera.calcul_distance_entre_vecteur_2D(GV.The_Heros.ox.Position, Tvk1Camera.The_Camera.Camera_Boss_Pivot)
            - Tvk1Camera.The_Camera.Camera_Boss_Radius;
        Assert.InRange(toGo, 0, 400);
    }

    /// <summary>From the first step of a level to the mission report, with nothing but buttons and stick.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void AWholeLevelIsWon(int level)
    {
        LevelScene.Start(level, content: Arena.Models.Value);
        Devices.Feed = new Game1Pilot();
        for (int i = 0; i < LongestRun && Tarvik1GameController.ThePhaseGame == PHASE_GAME.PHASE_play; i++) World.Step();
        Assert.Equal(PHASE_GAME.PHASE_statrank, Tarvik1GameController.ThePhaseGame);
        Assert.True(GV.The_Heros_Data.Energie > 0);
        Assert.True(GV.Heros_stat_time_left > 0);
    }

    /// <summary>Somebody who sees, reacts and aims no better than a person, and never dodges, needs no second try at first.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void APersonWinsTheFirstLevelsAtOnce(int level)
    {
        LevelScene.Start(level, content: Arena.Models.Value);
        Devices.Feed = new Game1Pilot { IsPerson = true };
        int tries = GV.The_Heros_Data.NbContinue;
        for (int i = 0; i < LongestRun && Tarvik1GameController.ThePhaseGame == PHASE_GAME.PHASE_play; i++) World.Step();
        Assert.Equal(PHASE_GAME.PHASE_statrank, Tarvik1GameController.ThePhaseGame);
        Assert.Equal(tries, GV.The_Heros_Data.NbContinue);
    }
}
