/*
 * Checks what single screens do with the player's stock, score, name and options. LevelScene.Show
 * opens a phase, runs a setup action on the static GV data and installs a button script; the tests
 * then step the world or call the screen's own static methods. Step counts matter, because many
 * screens ignore input while they open, turn or close. Dispose clears the input, the stored files
 * and the two options that tests here change, since all of these outlive an instance.
 */
using System.Text;
using Tarvik.Engine;
using Tarvik.Tests.Game1;
using OptionState = Tarvik.OptionScreen.OptionState;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Screens;

public sealed class ScreenTests : IDisposable
{
    public void Dispose()
    {
        Devices.Feed = null;
        TestStorage.Forget();
        GV.Operator_Reverse_UpDown = GV.Operator_Ranking = 0;
    }

    // ---------- story ----------

    /// <summary>The fourth level has no boss, and so nothing to tell.</summary>
    [Fact]
    public void APageWithoutPicturesCanBeLeft()
    {
        // Levels count from 0, so 3 is the fourth.
        LevelScene.Show(PHASE_GAME.PHASE_epilogue, () => GV.J_Level = 3, "wait 40; press A");
        LevelScene.Step(50);
        Assert.True(Tarvik1GameController.WantExit);
    }

    // ---------- shop ----------

    [Theory]
    [InlineData(0, 40, 9f, 10, 2, 5, 1)]
    [InlineData(1, 30, 8f, 11, 2, 5, 1)]
    [InlineData(3, 150, 8f, 10, 3, 5, 1)]
    [InlineData(6, 100, 8f, 10, 2, 6, 1)]
    [InlineData(5, 9, 8f, 10, 2, 5, -1)]
    public void GoldBuysWhatTheRobotHasRoomFor(int box, int gold, float energy, int shield, int bombs, int lockRoom, int result)
    {
        LevelScene.Show(PHASE_GAME.PHASE_shop, () =>
        {
            var robot = GV.The_Heros_Data;
            (robot.Sac_Gold, robot.Energie, robot.Energie_Nb, robot.Shield, robot.Shield_Nb) = (gold, 8, 12, 10, 12);
            (robot.Sac_Bomb, robot.Lock, robot.Lock_Nb) = (2, 5, 5);
        });
        // Each buying row brings exactly the price, for example 150 for a bomb, so the gold ends
        // at 0 and the same purchase fails at once when it is repeated. In the last row 9 gold is
        // too little, and both calls return -1 without touching the stock.
        Assert.Equal(result, Tarvik1ShopScript.ProcessChoice(box));
        var after = GV.The_Heros_Data;
        Assert.Equal((energy, shield, bombs, lockRoom), (after.Energie, after.Shield, after.Sac_Bomb, after.Lock_Nb));
        Assert.Equal(result > 0 ? 0 : gold, after.Sac_Gold);
        Assert.Equal(-1, Tarvik1ShopScript.ProcessChoice(box));
    }

    /// <summary>From the way out to the bomb above it, or to what is nearest there.</summary>
    [Theory]
    [InlineData(150, 3, 10)]
    [InlineData(100, 2, 11)]
    public void TheShopsOtherRowIsOnePressAway(int gold, int bombs, int shield)
    {
        LevelScene.Show(PHASE_GAME.PHASE_shop, () =>
        {
            var robot = GV.The_Heros_Data;
            (robot.Sac_Gold, robot.Sac_Bomb, robot.Shield, robot.Shield_Nb, robot.Lock, robot.Lock_Nb) = (gold, 2, 10, 12, 32, 32);
        }, "wait 40; press Up; wait 10; press A");
        // The locks are full at 32 of 32. With 150 gold the cursor goes up to the bomb and buys
        // the third one; with 100 the bomb is too dear, and the press buys shield instead, from 10
        // to 11.
        LevelScene.Step(70);
        Assert.Equal((bombs, shield), (GV.The_Heros_Data.Sac_Bomb, GV.The_Heros_Data.Shield));
    }

    /// <summary>The shield is full after the first press, and the cursor goes on to the locks.</summary>
    [Theory]
    [InlineData("press A; press A; press A", 5)]
    [InlineData("press A; wait 40; press A", 6)]
    public void FastPressesBuyNothingThatWasNotChosen(string presses, int locks)
    {
        LevelScene.Show(PHASE_GAME.PHASE_shop, () =>
        {
            var robot = GV.The_Heros_Data;
            (robot.Sac_Gold, robot.Energie, robot.Energie_Nb, robot.Shield, robot.Shield_Nb, robot.Lock, robot.Lock_Nb) = (140, 9, 9, 11, 12, 5, 9);
        }, "wait 40; press RIGHT; wait 10; " + presses);
        // The shield costs 30 of the 140 gold and is then full at 12, which leaves 110, enough for
        // a lock at 100. Two quick presses more must not spend it, because the cursor moved
        // without the player's doing. A press 40 steps later counts as a choice.
        LevelScene.Step(130);
        Assert.Equal((12, locks), (GV.The_Heros_Data.Shield, GV.The_Heros_Data.Lock));
    }

    [Fact]
    public void TheShopClosesByItselfAndThenSellsNothing()
    {
        LevelScene.Show(PHASE_GAME.PHASE_shop, () => (GV.The_Heros_Data.Sac_Gold, GV.The_Heros_Data.Sac_Bomb) = (900, 0));
        // The shop closes somewhere between 5930 and 5942 steps. After that even 900 gold buys no
        // bomb, although there are none in stock.
        LevelScene.Step(5930);
        Assert.False(Tarvik1GameController.WantExit);
        LevelScene.Step(12);
        Assert.True(Tarvik1GameController.WantExit);
        Assert.Equal(-1, Tarvik1ShopScript.ProcessChoice(3));
    }

    // ---------- statistics ----------

    [Fact]
    public void TheBonusIsCountedAndKeptOnce()
    {
        // The setup covers the awkward cases: 125 enemies destroyed out of 120 count as 120 only,
        // and no shots at all must not lead to a division by zero.
        LevelScene.Show(PHASE_GAME.PHASE_statrank, () =>
        {
            GV.The_Heros_Data.Score = 1000;
            GV.Operator_Ranking = 31000;
            (GV.Heros_stat_nmi_destroyed, GV.Heros_stat_nmi_total) = (125, 120);
            (GV.Heros_stat_bonus_collected, GV.Heros_stat_bonus_total) = (3, 9);
            (GV.Heros_stat_shoot_hit, GV.Heros_stat_shoot_total) = (0, 0);
            (GV.Heros_stat_dodge_ok, GV.Heros_stat_dodge_total) = (10, 10);
            GV.Heros_stat_time_left = 1499;
        });
        for (int i = 0; i < 3000 && !Tarvik1StatRankScript.ButtonEnable; i++) World.Step();
        World.Step();
        Assert.Equal(":next", Assert.Single(Tvk1NewHelpBar.AllHelp).Help);
        // Leaving twice stands for a double press; the bonus must be added only once.
        Tarvik1StatRankScript.ExitPage();
        Tarvik1StatRankScript.ExitPage();
        LevelScene.Step(65);
        // 12000 + 150 + 2000 + 8 = 14158. The score becomes 15158 and the ranking 45158, which
        // passes the 31550 needed for achievement 1.
        const int bonus = 120 * 100 + 3 * 50 + 80 * 25 + 2 * 4;
        Assert.Equal((1000 + bonus, 31000 + bonus), (GV.The_Heros_Data.Score, GV.Operator_Ranking));
        Assert.True(AchievementScript.tarvik1_check_unlocked(1));
    }

    /// <summary>
    /// The first rank begins at exactly 31550, one point less unlocks only rank 0. A negative
    /// ranking is raised to 0. Rank 19 is the last, so asking for 20 has to answer false as well.
    /// </summary>
    [Theory]
    [InlineData(-40000, 0, 0)]
    [InlineData(31549, 31549, 0)]
    [InlineData(31550, 31550, 1)]
    [InlineData(10000000, 10000000, 19)]
    public void ARankingOutlivesARestart(int saved, int ranking, int rank)
    {
        GV.Operator_Ranking = saved;
        AchievementScript.FetchStatusTarvik1(ref GV.Operator_Ranking);
        Assert.Equal(ranking, GV.Operator_Ranking);
        Assert.True(AchievementScript.tarvik1_check_unlocked(rank));
        Assert.False(AchievementScript.tarvik1_check_unlocked(rank + 1));
    }

    // ---------- name entry and table ----------

    [Fact]
    public void ANameIsSpelledOnTheWheel()
    {
        // A; right to C and B by way back; a space cannot be reached that fast, so END is: one left of A.
        LevelScene.Show(
            PHASE_GAME.PHASE_name, () => GV.The_Heros_Data.Score = 7000,
            "wait 120; press A; press RIGHT; wait 60; press A; press RIGHT; wait 60; press A; press LEFT; wait 60; press LEFT; wait 60; press LEFT; wait 60; press A");
        // The table runs from 11000 down to 2000, so 7000 is already in the fifth row. A new score
        // goes in front of an equal one and takes index 4.
        Assert.Equal(4, Tarvik1NameScript.HeroMadeThisPosition);
        for (int i = 0; i < 700 && !Tarvik1GameController.WantExit; i++) World.Step();
        var row = GV.DataHighscoreLocal[4];
        // The three letters are filled up with spaces to the fixed length of six.
        Assert.Equal(("ABC   ", 7000), (Encoding.ASCII.GetString(row.Name), row.Score));
        // The equal score has moved down, the last has gone.
        Assert.Equal((7000, 3000), (GV.DataHighscoreLocal[5].Score, GV.DataHighscoreLocal[9].Score));
        // Moving the rows down must not leave one of them in two places, where a later change
        // would show up twice.
        Assert.Equal(10, GV.DataHighscoreLocal.Distinct().Count());
    }

    [Fact]
    public void WhoIsNotGoodEnoughSeesOnlyTheTable()
    {
        // One point below the last row's 2000. The screen asks to leave as soon as it opens, and
        // no position is given.
        LevelScene.Show(PHASE_GAME.PHASE_name, () => GV.The_Heros_Data.Score = 1999);
        Assert.True(Tarvik1GameController.WantExit);
        Assert.Equal((false, -1), (Tarvik1NameScript.HeroMadeScore, Tarvik1NameScript.HeroMadeThisPosition));
        for (int i = 0; i < 300 && Tarvik1GameController.ThePhaseGame != PHASE_GAME.PHASE_highscore; i++) World.Step();
        Assert.Equal(PHASE_GAME.PHASE_highscore, Tarvik1GameController.ThePhaseGame);
    }

    // ---------- options ----------

    [Fact]
    public void OptionsCountAtOnceAndAreSavedWhenThePlayerLeaves()
    {
        LevelScene.Show(
            PHASE_GAME.PHASE_option,
            () => (GV.Operator_MUSIC_Volume, GV.Operator_SFX_Volume, GV.Operator_Reverse_UpDown) = (0.98f, 0.5f, 0),
            "wait 5; press A; wait 5; press DOWN; wait 5; press B; wait 5; hold RIGHT 8; wait 50; press A; wait 5; down LEFT; wait 90");
        LevelScene.Step(40);
        // A raises the music by a step that would pass 1, so it stops there. B lowers the effects
        // from 0.5 to 0.45, rounded here because the float is not exact.
        Assert.Equal((1f, 0.45f), (GV.Operator_MUSIC_Volume, MathF.Round(GV.Operator_SFX_Volume, 3)));
        LevelScene.Step(65);
        Assert.Equal((OptionState.GameOptions, 1), (Tarvik1OptionScript.currentOptionState, GV.Operator_Reverse_UpDown));
        for (int i = 0; i < 400 && Tarvik1GameController.ThePhaseGame == PHASE_GAME.PHASE_option; i++) World.Step();
        // Cleared in memory first, so the 1 read back has to come from the file written on
        // leaving.
        GV.Operator_Reverse_UpDown = 0;
        Tvk1LoadSave.load_operator_option();
        Assert.Equal(1, GV.Operator_Reverse_UpDown);
    }

    [Fact]
    public void PagesTurnOnlyWhereThereIsOne()
    {
        LevelScene.Show(PHASE_GAME.PHASE_option);
        Assert.False(Tarvik1OptionScript.OnOptionsPageLeft());
        foreach (var page in (OptionState[])[OptionState.GameOptions, OptionState.Misc])
        {
            Assert.True(Tarvik1OptionScript.OnOptionsPageRight());
            // A second turn is refused while the first is still moving. 40 steps later the page
            // has arrived and the next turn is allowed.
            Assert.False(Tarvik1OptionScript.OnOptionsPageRight());
            LevelScene.Step(40);
            Assert.Equal(page, Tarvik1OptionScript.currentOptionState);
        }
        Assert.False(Tarvik1OptionScript.OnOptionsPageRight());
    }

    // ---------- title and robot select ----------

    [Fact]
    public void NothingIsContinuedWithoutASavedGame()
    {
        Tvk1LoadSave.delete_save_game();
        LevelScene.Show(PHASE_GAME.PHASE_title);
        // Choice 0 needs a saved game, so it leaves the title undecided. Choice 3 is accepted
        // right after it, which shows that the refusal did not lock the menu.
        Tarvik1UIManager.Instance!.SelectMenuOption(0);
        LevelScene.Step(20);
        Assert.Equal(0, Tarvik1TitleScript.Title_Decided);
        Tarvik1UIManager.Instance.SelectMenuOption(3);
        LevelScene.Step(20);
        int decided = Tarvik1TitleScript.Title_Decided;
        Assert.True(decided > 0);
        // Tapping again changes nothing.
        Tarvik1UIManager.Instance.SelectMenuOption(1);
        LevelScene.Step(60);
        // Choice 3 leads to the tutorial. The later tap on 1 did not replace it.
        Assert.Equal(1, Tarvik1TitleScript.Veut_Tutorial);
    }

    /// <summary>
    /// LEFT from robot 0 arrives at 2, since the choice goes round in a ring of three. Touch and
    /// click have to give the same result as the button.
    /// </summary>
    [Theory]
    [InlineData("wait 30; press RIGHT; wait 80; press A", 1)]
    [InlineData("wait 30; press LEFT; wait 80; press A", 2)]
    [InlineData("wait 1", 0)]
    [InlineData("wait 30; touch 910 640; wait 100; touch 640 400", 1)]
    [InlineData("wait 30; click 910 640; wait 100; click 640 400", 1)]
    public void TheRobotInViewIsPicked(string hands, int robot)
    {
        LevelScene.Show(PHASE_GAME.PHASE_select, hands: hands);
        LevelScene.Step(200);
        // Whoever does nothing gets one when the time is up.
        Assert.Equal(hands != "wait 1", Tarvik1SelectScript.Selecte_Phase > 0);
        // The limit is long enough for the countdown to pick robot 0 for a player who does
        // nothing. Both ways have to end in phase 3.
        for (int i = 0; i < 2400 && !Tarvik1GameController.WantExit; i++) World.Step();
        Assert.Equal((robot, 3), (GV.J_Perso, Tarvik1SelectScript.Selecte_Phase));
        // Nothing offers a choice any more, whoever made it.
        Assert.DoesNotContain(Tarvik1UIManager.Instance!.mechSelectButtons, button => button.Object.IsActive);
    }
}
