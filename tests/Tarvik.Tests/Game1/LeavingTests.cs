/*
 * Checks what game one has stored when a player leaves at various moments: after a win, in the
 * shop, on the report, in the options, at the name entry or in the middle of a level. Each test
 * brings the scene to that moment, leaves or steps on, and then loads from storage. Values in
 * memory are often overwritten before loading, because they are static and would otherwise hide a
 * save that never happened. App is reset before and after each test, and the test storage is
 * forgotten at the end.
 */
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

    /// <summary>From the moment that it is won, and what is bought afterwards with it.</summary>
    [Fact]
    public void AWonLevelStaysWon()
    {
        // The save names the level to play next, so winning level 1 must store 2. The 100 steps
        // after the quit is confirmed give it time to run its course.
        LevelScene.Start(level: 1);
        GV.The_Heros_Data.Sac_Gold = 77;
        GV.Heros_stat_bonus_collected = GV.Heros_stat_bonus_total = 4;
        Tvk1Heros.choisi_etat_robot_introduction_gagne();
        Tarvik1PlayScript.Pause();
        Tarvik1PlayScript.ConfirmQuit(true);
        LevelScene.Step(100);
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal((2, 77), (GV.The_Save_Data.J_Level, GV.The_Save_Data.The_Heros_Data.Sac_Gold));
        Assert.True(GV.The_Save_Data.The_Heros_Data.Score >= 200);

        LevelScene.Show(PHASE_GAME.PHASE_shop, () =>
        {
            GV.J_Level = 1;
            GV.The_Heros_Data.Sac_Gold = 200;
        });
        // The purchase takes 150 of the 200 gold, and the save must already hold both the new bomb
        // count and the 50 that are left.
        Assert.Equal(1, Tarvik1ShopScript.ProcessChoice(3));
        int gold = GV.The_Heros_Data.Sac_Gold;
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal(
            (2, gold, 4), (GV.The_Save_Data.J_Level, GV.The_Save_Data.The_Heros_Data.Sac_Gold, GV.The_Save_Data.The_Heros_Data.Sac_Bomb));
        Assert.Equal(50, gold);
    }

    /// <summary>It falls out of the boss for some seconds after the level is won.</summary>
    [Fact]
    public void TheBossesGoldIsKeptWithTheReport()
    {
        // Gold is set while the report is being opened and must be in the save by the report's
        // first frame, together with the next level.
        LevelScene.Show(PHASE_GAME.PHASE_statrank, () =>
        {
            GV.J_Level = 1;
            GV.The_Heros_Data.Sac_Gold = 88;
        });
        Assert.Equal(1, Tvk1LoadSave.load_save_game());
        Assert.Equal((2, 88), (GV.The_Save_Data.J_Level, GV.The_Save_Data.The_Heros_Data.Sac_Gold));
    }

    /// <summary>
    /// The stored table gets 987654 while the one in memory is set back to 0, as if another window
    /// had written it. EnterAhead has to take up the stored row first; otherwise 500000 would come
    /// first instead of second.
    /// </summary>
    [Fact]
    public void ScoresOfAnotherWindowStay()
    {
        LevelScene.Start(level: 2);
        GV.DataHighscoreLocal[0].Score = 987654;
        Tvk1LoadSave.save_highscore();
        GV.DataHighscoreLocal[0].Score = 0;
        GV.The_Heros_Data.Score = 500000;
        Tarvik1NameScript.EnterAhead();
        Assert.Equal((987654, 500000), (GV.DataHighscoreLocal[0].Score, GV.DataHighscoreLocal[1].Score));
    }

    /// <summary>Once nothing can be answered any more, before the music has ended.</summary>
    [Fact]
    public void TheScoreOfALostGameCountsAtOnce()
    {
        // With no continues left the death is final. The loop stops as soon as the game wants to
        // exit, or after 2000 steps if it never does.
        LevelScene.Start(level: 2);
        GV.The_Heros_Data.Score = 987654;
        GV.The_Heros_Data.NbContinue = 0;
        Tarvik1PlayScript.ForcePlayerDeath();
        GV.The_Heros.PlayerState = GV.EtatRobot.ETAT_ROBOT_CHOC;
        for (int i = 0; i < 2000 && !Tarvik1GameController.WantExit; i++) World.Step();
        // Emptying the rows makes sure that the score found below comes from storage.
        foreach (var row in GV.DataHighscoreLocal) row.Score = 0;
        Assert.Equal(1, Tvk1LoadSave.load_highscore());
        Assert.Equal(987654, GV.DataHighscoreLocal[0].Score);
    }

    /// <summary>
    /// The application ends at the name entry with no name given, so the score has to reach the
    /// table on the way out.
    /// </summary>
    [Fact]
    public void TheScoreOfAFinishedGameGetsIntoTheTable()
    {
        LevelScene.Show(PHASE_GAME.PHASE_name, () => GV.The_Heros_Data.Score = 987654);
        App.Quit();
        foreach (var row in GV.DataHighscoreLocal) row.Score = 0;
        Assert.Equal(1, Tvk1LoadSave.load_highscore());
        Assert.Equal(987654, GV.DataHighscoreLocal[0].Score);
    }

    /// <summary>
    /// App.Quit is not called: forty steps on the options screen must be enough to store the
    /// change. The volume is then set to 1 so that only loading can bring back 0.35.
    /// </summary>
    [Fact]
    public void ChangedOptionsCount()
    {
        LevelScene.Show(PHASE_GAME.PHASE_option);
        GV.Operator_SFX_Volume = 0.35f;
        // Also if the machine ends.
        LevelScene.Step(40);
        GV.Operator_SFX_Volume = 1;
        Tvk1LoadSave.load_operator_option();
        Assert.Equal(0.35f, GV.Operator_SFX_Volume);
    }

    /// <summary>Another window has won a level since, and this one is closed last.</summary>
    [Fact]
    public void AnIdleWindowCostsNoRank()
    {
        // Saving 4321 and then setting the rank in memory to 0 plays the other window's part.
        // Quitting from the options must not write that 0 over it.
        LevelScene.Show(PHASE_GAME.PHASE_option);
        int before = GV.Operator_Ranking;
        GV.Operator_Ranking = 4321;
        Tvk1LoadSave.save_operator_option();
        GV.Operator_Ranking = 0;
        App.Quit();
        Tvk1LoadSave.load_operator_option();
        Assert.Equal(4321, GV.Operator_Ranking);
        // The ranking is static and would otherwise carry over into later tests.
        GV.Operator_Ranking = before;
    }

    /// <summary>
    /// Quitting during level 2 leaves the save at 2; had the level counted as won, it would name 3.
    /// </summary>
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
