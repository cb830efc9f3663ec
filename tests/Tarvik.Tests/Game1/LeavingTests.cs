using Tarvik.Engine;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Game1;

/// <summary>Who ends the application in the middle of game one finds everything again but the level that was being played.</summary>
[Collection("World")]
public sealed class LeavingTests : IDisposable
{
    public LeavingTests() => App.Reset();

    public void Dispose()
    {
        App.Reset();
        TestStorage.Forget();
    }

    [Theory]
    [InlineData(PHASE_GAME.PHASE_statrank, 1, 2)]
    [InlineData(PHASE_GAME.PHASE_shop, 1, 2)]
    [InlineData(PHASE_GAME.PHASE_epilogue, 4, 5)]
    [InlineData(PHASE_GAME.PHASE_show_level, 3, 3)]
    public void AWonLevelStaysWon(PHASE_GAME phase, int level, int next)
    {
        LevelScene.Show(phase, () =>
        {
            GV.J_Level = level;
            GV.The_Heros_Data.Sac_Gold = 77;
            GV.Heros_stat_bonus_collected = GV.Heros_stat_bonus_total = 4;
        });
        App.Quit();
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal((next, 77), (GV.The_Save_Data.J_Level, GV.The_Save_Data.The_Heros_Data.Sac_Gold));
        if (phase == PHASE_GAME.PHASE_statrank) Assert.True(GV.The_Save_Data.The_Heros_Data.Score >= 200);
    }

    [Fact]
    public void TheScoreOfAFinishedGameGetsIntoTheTable()
    {
        LevelScene.Show(PHASE_GAME.PHASE_name, () => GV.The_Heros_Data.Score = 987654);
        App.Quit();
        foreach (var row in GV.DataHighscoreLocal) row.Score = 0;
        Assert.Equal(1, Tvk1LoadSave.load_highscore());
        Assert.Equal(987654, GV.DataHighscoreLocal[0].Score);
    }

    [Fact]
    public void ChangedOptionsCount()
    {
        LevelScene.Show(PHASE_GAME.PHASE_option);
        GV.Operator_SFX_Volume = 0.35f;
        App.Quit();
        GV.Operator_SFX_Volume = 1;
        Tvk1LoadSave.load_operator_option();
        Assert.Equal(0.35f, GV.Operator_SFX_Volume);
    }

    [Fact]
    public void ALevelThatIsPlayedIsGivenUp()
    {
        LevelScene.Start(level: 2);
        LevelScene.Step(60);
        App.Quit();
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal(2, GV.The_Save_Data.J_Level);
    }
}
