/*
 * Opens the pages and states of both games and of the shell that tell what to press, and proves
 * that what they tell works with every Player.Way. An Answer ties a hint to a value that must
 * change and to the button on screen that does the same. Pages take their answers from two tables,
 * while pauses, deaths and the like bring their own. All of them end in Check, which opens the
 * page anew for each hint and way, compares the hints shown with those expected, acts, and waits
 * for the value to change.
 */
using Tarvik.Engine;
using Tarvik.Tests.Game1;
using Tarvik.Tests.Game2;
using Tarvik.Tests.Shell;
using static Tarvik.NewHelpBar;
using Hint = Tarvik.NewHelpBar.Help_Item;
using One = Tarvik.Tarvik1GameController.PHASE_GAME;
using Two = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests;

/// <summary>Whatever a page's hints name can be done, with keys, a pad, the mouse and a finger alike.</summary>
public sealed class HintTests : IDisposable
{
    /// <param name="Hint">Empty where the page's own picture tells what to press.</param>
    /// <param name="Changes">What the button is for.</param>
    /// <param name="Press">Where the mouse and a finger do the same.</param>
    private sealed record Answer(string Hint, Func<object> Changes, Func<Button> Press);

    /// <summary>
    /// Read through a function, so that Check can take the value once before the press and again
    /// after it. It is boxed, and compared with Equals rather than by reference.
    /// </summary>
    private static readonly Func<object> LeavesTwo = static () => GameController.WantExit;
    private static readonly Func<object> LeavesOne = static () => Tarvik1GameController.WantExit;

    /// <summary>
    /// Looked up at each use, because the tables below are built before a scene is open.
    /// </summary>
    private static UIManager Buttons => UIManager.Instance!;
    private static Tarvik1UIManager Buttons1 => Tarvik1UIManager.Instance!;

    /// <summary>
    /// Answers stand in the order in which the page shows its hints, since Check compares the two
    /// as sequences. A hint's text must be unique on its page, as its button is found by that text.
    /// The value watched must not be null and must stand still while nothing is pressed, or the
    /// change would prove nothing. Two hints may share a button where one touch does both, as in
    /// the title menu.
    /// </summary>
    private static readonly Dictionary<Two, Answer[]> PagesOfTwo = new()
    {
        [Two.PHASE_intro] = [new(":skip", LeavesTwo, () => Buttons.skipIntroButton)],
        [Two.PHASE_title] =
        [
            new(":choose", () => TitleScript.TitleLine, () => Buttons.titleMenuButtons[2]),
            new(":select", () => TitleScript.TitleChoix, () => Buttons.titleMenuButtons[2]),
            new(":game selection", () => TitleScript.Veut_GameSelect, () => Buttons.titleButtonBack),
        ],
        [Two.PHASE_option] =
        [
            new("change page", () => OptionScript.currentOptionState, () => Buttons.optionsNextPageButton),
            new(":choose", () => OptionScript.selectedLine, () => Buttons.sfxVolumeSlider),
            new(":volume up", () => GameController.DataOption.MusicVolume, () => Buttons.musicVolumeSlider),
            new(":volume down", () => GameController.DataOption.MusicVolume, () => Buttons.musicVolumeSlider),
            new(":back", LeavesTwo, () => Buttons.optionsBackButton),
        ],
        [Two.PHASE_statrank] = [new(":next", LeavesTwo, () => Buttons.skipIntroButton)],
        [Two.PHASE_shop] =
        [
            new(":choose", () => ShopScript.CurrentSelectedItem, () => Buttons.shopPageDown),
            new(":buy", () => GameController.Heros_Gold, () => Buttons.shopItemButtons[1]),
            new(":exit", LeavesTwo, () => Buttons.shopPageNext),
        ],
        [Two.PHASE_tutorial1] = [new("", LeavesTwo, () => Buttons.skipTutorialButtons[0])],
        [Two.PHASE_tutorial3] = [new("", LeavesTwo, () => Buttons.skipTutorialButtons[0])],
        // It closes before the next one opens.
        [Two.PHASE_epilogue] = [new(":next", () => Tvk2NewHelpBar.HelpEnabled, () => Buttons.skipIntroButton)],
        [Two.PHASE_name] =
        [
            new(":choose", () => NameScript.getAngleForCurrentLetter(), () => Buttons.nameNavigationButtons[1]),
            new(":select", () => NameScript.currentEditingIndex, () => Buttons.nameNavigationButtons[2]),
        ],
        [Two.PHASE_highscore] =
        [
            new(":scroll", () => HighscoreScript.currentYPos, () => Buttons.highscoreNavigationButtons[0]),
            new(":next", LeavesTwo, () => Buttons.highscoreNavigationButtons[2]),
        ],
        [Two.PHASE_credit] = [new(":skip", LeavesTwo, () => Buttons.creditButtons[0])],
    };

    /// <summary>
    /// The same rules hold here. Both volume hints point at the slider: a press in its middle has
    /// to move the volume away from the 0.8 that the test sets.
    /// </summary>
    private static readonly Dictionary<One, Answer[]> PagesOfOne = new()
    {
        [One.PHASE_intro] = [new(":skip", LeavesOne, () => Buttons1.skipIntroButton)],
        [One.PHASE_title] =
        [
            new(":choose", () => Tarvik1TitleScript.Title_Choix, () => Buttons1.titleMenuButtons[2]),
            new(":select", () => Tarvik1TitleScript.Title_Decided, () => Buttons1.titleMenuButtons[2]),
            new(":game selection", LeavesOne, () => Buttons1.titleButtonBack),
        ],
        [One.PHASE_option] =
        [
            new("change page", () => Tarvik1OptionScript.currentOptionState, () => Buttons1.optionsNextPageButton),
            new(":choose", () => Tarvik1OptionScript.selectedLine, () => Buttons1.sfxVolumeSlider),
            new(":volume up", () => GV.Operator_MUSIC_Volume, () => Buttons1.musicVolumeSlider),
            new(":volume down", () => GV.Operator_MUSIC_Volume, () => Buttons1.musicVolumeSlider),
            new(":back", LeavesOne, () => Buttons1.optionsBackButton),
        ],
        [One.PHASE_select] =
        [
            new(":choose", () => GV.J_Perso, () => Buttons1.mechSelectButtons[1]),
            new(":select", () => Tarvik1SelectScript.Selecte_Phase, () => Buttons1.mechSelectButtons[2]),
            new(":back", LeavesOne, () => Buttons1.mechSelectButtons[3]),
        ],
        [One.PHASE_tuto1] = [new("", LeavesOne, () => Buttons1.skipTutorialButtons[0])],
        [One.PHASE_tuto2] = [new("", LeavesOne, () => Buttons1.skipTutorialButtons[0])],
        [One.PHASE_shop] = [new("", LeavesOne, () => Buttons1.shopButtons[7])],
        [One.PHASE_show_level] = [new(":next", LeavesOne, () => Buttons1.skipIntroButton)],
        [One.PHASE_statrank] = [new(":next", LeavesOne, () => Buttons1.skipIntroButton)],
        [One.PHASE_epilogue] = [new(":next", LeavesOne, () => Buttons1.skipIntroButton)],
        [One.PHASE_name] =
        [
            new(":choose", () => Tarvik1NameScript.getAngleForCurrentLetter(), () => Buttons1.nameNavigationButtons[1]),
            new(":select", () => Tarvik1NameScript.currentEditingIndex, () => Buttons1.nameNavigationButtons[2]),
        ],
        [One.PHASE_highscore] =
        [
            new(":scroll", () => Tarvik1HighscoreScript.currentYPos, () => Buttons1.highscoreNavigationButtons[0]),
            new(":next", LeavesOne, () => Buttons1.highscoreNavigationButtons[2]),
        ],
    };

    /// <summary>
    /// xUnit makes a new instance for each case, so a player serves one case and is disposed of
    /// with it.
    /// </summary>
    private readonly Player player = new();

    public HintTests() => FrontEndController.g_includeTarvik1 = FrontEndController.g_includeTarvik2 = true;

    public void Dispose()
    {
        player.Dispose();
        TestStorage.Forget();
    }

    /// <summary>
    /// Taken from the tables' keys, so that a page added there becomes a case of its own.
    /// </summary>
    public static TheoryData<One> Ones => [.. PagesOfOne.Keys];
    public static TheoryData<Two> Twos => [.. PagesOfTwo.Keys];

    [Theory]
    [MemberData(nameof(Ones))]
    public void OnGameOnesPages(One page) => Check(PagesOfOne[page], Tvk1NewHelpBar.AllHelp, () =>
    {
        // Set again at each opening, because the tries before have moved the volume; 0.8 can be
        // changed both up and down.
        LevelScene.Show(page, static () => (GV.The_Heros_Data.Score, GV.Operator_MUSIC_Volume) = (500000, 0.8f));
        // Waits for the fade to end and for as many hints as are expected. Running out of steps is
        // no failure here: Check's comparison of the hints then tells what is missing.
        for (int i = 0; i < 2000 && (Tarvik1GameController.ColorFade.A > 0 || Tvk1NewHelpBar.AllHelp.Count < Told(PagesOfOne[page]).Count()); i++) World.Step();
    });

    [Theory]
    [MemberData(nameof(Twos))]
    public void OnGameTwosPages(Two page)
    {
        // Opened once; after that each try leaves whatever page the last one ended on for the page
        // under test.
        PlayScene.Open(Two.PHASE_tutorial2);
        Check(PagesOfTwo[page], Tvk2NewHelpBar.AllHelp, () =>
        {
            (GameController.Heros_Score, GameController.Heros_Gold, GameController.DataOption.MusicVolume) = (500000, 999, 0.8f);
            (GameController.Heros_Energy, GameController.Heros_Energy_nb) = (50, 160);
            // Score, gold, volume and energy are put back before the page opens, since a try at
            // buying spends the gold by which the next one is judged.
            PlayScene.Leave(to: page);
            PlayScene.Until(
                () => GameController.ThePhaseGame == page && GameController.ColorFade.A <= 0
                && Tvk2NewHelpBar.AllHelp.Count >= Told(PagesOfTwo[page]).Count());
        });
    }

    [Fact]
    public void AmongGameTwosSuperWeapons()
    {
        // Touching a weapon both chooses and takes it, so one button answers both hints.
        Answer[] answers =
        [
            new(":choose", () => Yard.Hero.CurrentWeaponChoice, () => Buttons.weaponSelectChoices[1]),
            new(":select", () => Yard.Hero.Cpt, () => Buttons.weaponSelectChoices[1]),
        ];
        Yard.Open(0);
        Buttons.EnablePlayTouchUI();
        Check(answers, Tvk2NewHelpBar.AllHelp, () =>
        {
            // Filled at each opening, so that a weapon used up by one try is there for the next.
            GameController.Heros_Super_Weapon.AsSpan().Fill(1);
            Yard.Hero.choisi_etat_choose_weapon();
            // Cpt is also what ":select" is judged by, so the page counts as open once it has
            // reached 1.
            PlayScene.Until(() => Yard.Hero.Cpt == 1);
        });
    }

    [Fact]
    public void WhileGameTwoIsPaused()
    {
        // The quit button must move the chosen line as well as confirm. Confirming shows in the
        // second value, which turns false whether the menu closes or the pause ends.
        Answer[] answers =
        [
            new(":choose", () => PauseScript.PauseMenuLigne, () => Buttons.quitButton),
            new(":select", () => PauseScript.IsShowingPauseMenu && PauseScript.IsPaused, () => Buttons.quitButton),
        ];
        Yard.Open(0);
        Buttons.EnablePlayTouchUI();
        Check(answers, Tvk2NewHelpBar.AllHelp, () =>
        {
            PauseScript.StartPause();
            PlayScene.Step(9);
        });
    }

    [Fact]
    public void WhileGameOneIsPaused()
    {
        Answer[] answers =
        [
            new(":choose", static () => GV.IsNotShowingPauseMenuLine, () => Buttons1.quitButton),
            new(":select", static () => GV.IsPaused && !GV.ShowQuitMenu, () => Buttons1.quitButton),
        ];
        Check(answers, Tvk1NewHelpBar.AllHelp, () =>
        {
            // The level starts afresh for each try, so one that quits it does not spoil the next.
            LevelScene.Start();
            Buttons1.PauseGame();
        });
    }

    [Fact]
    public void WhereAGameIsChosen()
    {
        // Kept until Check is through, as each opening uses the shell's scenes.
        using var scenes = new ShellScenes();
        Answer[] answers =
        [
            new(":game selection", static () => FrontEndScript.CurrentGame, static () => FrontEndController.GCO.navigationButtons[1]),
            new(":play", static () => FrontEndScript.IsBrowsing, static () => FrontEndController.GCO.playButton!),
        ];
        Check(answers, FrontEndNewHelpBar.AllHelp, () =>
        {
            ShellScenes.Open("front-end");
            ShellScenes.Step(120);
        });
    }

    /// <summary>"Game over" goes on as soon as its music is told to end.</summary>
    [Fact]
    public void WhenGameTwosRobotIsLost() =>
        Check([new(":next", static () => GameController.IsMusicPlaying(), () => Buttons.lostButton)], Tvk2NewHelpBar.AllHelp, () =>
    {
        // The whole yard is opened anew each time, because the try before left the robot dead.
        Yard.Open(0);
        Buttons.EnablePlayTouchUI();
        // The shield goes first, so that it cannot take up the hits that follow.
        GameController.Heros_Shield = 0;
        for (int i = 0; i < 3; i++) Messages.ApplyDamage(Yard.Hero.Object, new ColInfo(100, Yard.Hero.Object.Position, Yard.Hero.Object));
        PlayScene.Until(static () => Yard.Hero.CanGoOnAfterDeath);
    });

    [Fact]
    public void WhenGameOneAsksWhetherToContinue()
    {
        // The second value is whether Cpt has passed 800, not Cpt itself: a count that merely goes
        // on below that mark must not pass for an answer.
        Answer[] answers =
        [
            new(":yes", static () => GV.The_Heros.playerState, () => Buttons1.deathButtons[0]),
            new(":no", static () => GV.The_Heros.Cpt > 800, () => Buttons1.deathButtons[1]),
        ];
        Check(answers, Tvk1NewHelpBar.AllHelp, () =>
        {
            LevelScene.Start();
            Tarvik1GameController.GCO.ForcePlayerDeath();
            // If the offer does not come within 3000 steps, the comparison of hints in Check fails
            // instead.
            for (int i = 0; i < 3000 && !Tvk1Heros.IsContinueOffered; i++) World.Step();
        });
    }

    /// <summary>
    /// `hints` is the help bar's own list, read after each `open`, so it must be the list that the
    /// bar goes on filling. `open` is called once for each pair of hint and way, and has to work
    /// from whatever state the try before left.
    /// </summary>
    private void Check(Answer[] answers, List<Hint> hints, Action open)
    {
        // Failures are gathered, so that one run names every hint and way that does nothing.
        var silent = new List<string>();
        foreach (var answer in answers)
        {
            foreach (var way in Enum.GetValues<Player.Way>())
            {
                // Takes the last try's input away before the page opens, or it could act on the
                // new page.
                Devices.Feed = null;
                open();
                for (int i = 0; i < 40; i++) World.Step();
                // Order and number count too: a hint too many fails just as a missing one does.
                Assert.Equal(Told(answers), hints.Select(h => h.Help));
                // A page without hint texts is answered with A.
                var action = answer.Hint == "" ? GameAction.ButtonA : ActionOf(hints.Find(h => h.Help == answer.Hint).Button);
                object before = answer.Changes();
                player.SitDown();
                // Asked for after the page is open, when the button has its place; the middle of
                // it is pressed.
                var place = answer.Press().Rectangle;
                player.Do(way, action, (place.PixelMin + place.PixelMax) / 2);
                // Looks after each step and stops at the first change, so a value that soon
                // changes back is still caught. An answer has 60 steps to show.
                for (int i = 0; i < 60 && before.Equals(answer.Changes()); i++) World.Step();
                if (before.Equals(answer.Changes())) silent.Add($"\"{answer.Hint}\" with {way}");
            }
        }
        Devices.Feed = null;
        Assert.True(silent.Count == 0, $"Nothing answers {string.Join(", ", silent)}.");
    }

    /// <summary>
    /// Empty hints are left out, so a page that has just those must show none in the bar.
    /// </summary>
    private static IEnumerable<string> Told(Answer[] answers) => answers.Select(a => a.Hint).Where(h => h != "");

    /// <summary>
    /// Where a hint names two directions, one is tried: right or down. The value watched must
    /// therefore be able to change that way from where the page opens.
    /// </summary>
    private static GameAction ActionOf(BUTTON button) => button switch
    {
        BUTTON.A => GameAction.ButtonA,
        BUTTON.B => GameAction.ButtonB,
        BUTTON.LEFT => GameAction.Left,
        BUTTON.LEFT_RIGHT => GameAction.Right,
        BUTTON.UP_DOWN => GameAction.Down,
        _ => throw new ArgumentOutOfRangeException(nameof(button)),
    };
}
