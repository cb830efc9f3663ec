/*
 * Drives the pages around play, such as title, shop and credits, without a window, and checks how
 * they take input, what they show and when they end. A test opens the scene with PlayScene.Open,
 * usually moves to a page with PlayScene.Leave, puts scripted or hand-set input into Devices.Feed,
 * steps the world and then reads the game's static state. Feeds are set after Open, because Open
 * resets Devices.Feed to null. The feed is static and would go on acting on later steps, so tests
 * that set one put it back to null.
 */
using System.Numerics;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.GameController.PHASE_GAME;

namespace Tarvik.Tests.Game2;

public class PageTests
{
    /// <summary>
    /// The buttons go down before the page comes and stay down, so a page that takes a held button
    /// for a new press would move on or quit. The scene is described before and after the visit, in
    /// two tutorial phases, to show that the page puts back what it changed.
    /// </summary>
    [Theory]
    [InlineData(PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_intro)]
    [InlineData(PHASE_GAME.PHASE_option)]
    [InlineData(PHASE_GAME.PHASE_calibration)]
    [InlineData(PHASE_GAME.PHASE_show_level)]
    [InlineData(PHASE_GAME.PHASE_statrank)]
    [InlineData(PHASE_GAME.PHASE_shop)]
    [InlineData(PHASE_GAME.PHASE_epilogue)]
    [InlineData(PHASE_GAME.PHASE_name)]
    [InlineData(PHASE_GAME.PHASE_highscore)]
    [InlineData(PHASE_GAME.PHASE_credit)]
    public void APageWaitsForButtonsToBeLetGoAndLeavesTheSceneAsItWas(PHASE_GAME page)
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        GameController.Heros_Score = 500000;
        for (int i = 0; i < 9; i++) World.Step();
        string scene = Scene();
        // Set before Leave, so the buttons are already held when the page comes. The 9999 outlasts
        // the 235 steps that follow: 5 and 30 in Leave, 200 here.
        Devices.Feed = new ScriptedHands("down A+B+START+BACK; wait 9999");
        PlayScene.Leave(to: page);
        for (int i = 0; i < 200; i++) World.Step();
        Assert.Equal((page, false, false), (GameController.ThePhaseGame, GameController.WantExit, App.WantsToQuit));
        // The hands let go first, or the held buttons would reach tutorial3 as well.
        Devices.Feed = null;
        PlayScene.Leave(to: PHASE_GAME.PHASE_tutorial3);
        Assert.Equal(PHASE_GAME.PHASE_tutorial3, GameController.ThePhaseGame);
        Assert.Equal(scene, Scene());
        // From 0.8 to 1.2 passes, so a clock left standing or in slow motion is caught.
        Assert.Equal(1, Clock.TimeScale, 0.2f);
    }

    /// <summary>It waits without end, so it must say for what, whatever the hands hold.</summary>
    [Theory]
    [InlineData("press UP; wait 200", "PRESS SPACE")]
    [InlineData("click 640 20; wait 200", "TAP TO CONTINUE")]
    public void ThePictureBeforeALevelSaysHowToStart(string hands, string prompt)
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        PlayScene.Leave(to: PHASE_GAME.PHASE_show_level);
        // Input waits until the fade is gone, so the page is in full view when the hands begin.
        PlayScene.Until(() => GameController.ColorFade.A <= 0);
        Devices.Feed = new ScriptedHands(hands);
        for (int i = 0; i < 5; i++) World.Step();
        // The prompt follows the kind of device: a key gives PRESS SPACE, a click TAP TO CONTINUE.
        // The phase is compared too, since a label can keep its text after its page was left.
        Assert.Equal(
            (PHASE_GAME.PHASE_show_level, prompt),
            (GameController.ThePhaseGame, UIManager.Instance!.showLevelIntroTapToContinue!.GetComponent<Label>()!.Text));
        Assert.True(UIManager.Instance.artwork.Alpha > 0.7f, "nobody sees it");
        Devices.Feed = null;
    }

    /// <summary>
    /// The hints are read once the help bar is nearly opaque, not after a fixed number of steps.
    /// The text must match in full, colon included.
    /// </summary>
    [Theory]
    [InlineData(PHASE_GAME.PHASE_statrank, ":next")]
    [InlineData(PHASE_GAME.PHASE_shop, ":exit")]
    [InlineData(PHASE_GAME.PHASE_epilogue, ":next")]
    [InlineData(PHASE_GAME.PHASE_highscore, ":next")]
    [InlineData(PHASE_GAME.PHASE_credit, ":skip")]
    public void APageSaysHowToGoOn(PHASE_GAME page, string hint)
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        PlayScene.Leave(to: page);
        PlayScene.Until(() => Tvk2NewHelpBar.AlphaFade > 0.9f);
        Assert.Equal(page, GameController.ThePhaseGame);
        Assert.Contains(Tvk2NewHelpBar.AllHelp, item => item.Help == hint);
    }

    /// <summary>What the hints name can be done with keys, the mouse and a finger alike.</summary>
    [Theory]
    [InlineData(PHASE_GAME.PHASE_intro, "press A", "click 640 400", "touch 640 400 5")]
    [InlineData(PHASE_GAME.PHASE_title, "press B", "click 60 56", "touch 60 56 5")]
    [InlineData(PHASE_GAME.PHASE_option, "press LEFT", "click 60 56", "touch 60 56 5")]
    [InlineData(PHASE_GAME.PHASE_show_level, "press A", "click 640 400", "touch 640 400 5")]
    [InlineData(PHASE_GAME.PHASE_statrank, "press A", "click 640 400", "touch 640 400 5")]
    [InlineData(PHASE_GAME.PHASE_shop, "press B", "click 1236 716", "touch 1236 716 5")]
    [InlineData(PHASE_GAME.PHASE_epilogue, "press A", "click 640 400", "touch 640 400 5")]
    [InlineData(PHASE_GAME.PHASE_highscore, "press A", "click 1236 756", "touch 1236 756 5")]
    [InlineData(PHASE_GAME.PHASE_credit, "press A", "click 640 400", "touch 640 400 5")]
    public void EveryPageIsLeftWithWhateverIsAtHand(PHASE_GAME page, params string[] ways)
    {
        FrontEndController.g_includeTarvik1 = FrontEndController.g_includeTarvik2 = true;
        foreach (string way in ways)
        {
            // A new scene for each way, since the way before it has already left the page.
            PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
            PlayScene.Leave(to: page);
            // The input comes round again about every 120 steps, so a press that falls into a fade
            // or an opening animation is repeated several times within the limit of 900.
            Devices.Feed = new ScriptedHands($"wait 100; {way}; wait 20; again");
            // WantExit counts as leaving, so the next page need not appear. If the page goes in
            // step n, steps ends at n; if it stays, the last test of the loop raises steps to 901
            // and the assertion below fails.
            int steps = 0;
            while (!GameController.WantExit && GameController.ThePhaseGame == page && steps++ < 900) World.Step();
            Devices.Feed = null;
            Assert.True(steps < 900, $"{page} doesn't answer \"{way}\"");
        }
    }

    /// <summary>How fast pages are drawn says nothing about how finely the next level can be.</summary>
    [Fact]
    public void PagesAfterALevelDoNotCountAsPlay()
    {
        PlayScene.Start(20);
        // Checked first, so that the false below is a change made by leaving the level.
        Assert.True(Graphics.IsInPlay);
        PlayScene.Leave(to: PHASE_GAME.PHASE_statrank);
        Assert.Equal((PHASE_GAME.PHASE_statrank, false), (GameController.ThePhaseGame, Graphics.IsInPlay));
    }

    /// <summary>A press takes the line that the mouse is over, so that one shines.</summary>
    [Fact]
    public void TheWorkshopShowsWhatAClickWouldBuy()
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        PlayScene.Leave(to: PHASE_GAME.PHASE_shop);
        ShopScript.ShopPageDown();
        PlayScene.Step(60);
        // It lies at 0, 0 with nothing pressed. Two steps in that place come first, so that the
        // moves below are real changes of position.
        var mouse = new Mouse();
        Devices.Feed = mouse;
        PlayScene.Step(2);
        foreach (int line in (int[])[0, 1, 2])
        {
            var button = UIManager.Instance!.shopItemButtons[line].Rectangle;
            mouse.At = (button.PixelMin + button.PixelMax) / 2;
            PlayScene.Step(3);
            // Button 0 gives -1, button 1 gives 0 and button 2 gives 1.
            Assert.Equal(line - 1, ShopScript.PointedLine);
        }
        // The mouse still rests on button 2, where PointedLine is 1. One line up gives 0, so a
        // resting mouse must not pull the choice back.
        mouse.Presses = GameAction.Up;
        PlayScene.Step(3);
        Assert.Equal(0, ShopScript.PointedLine);
        Devices.Feed = null;
    }

    /// <summary>The music is longer than the names.</summary>
    [Fact]
    public void CreditsEndSoonAfterTheirLastLine()
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        PlayScene.Leave(to: PHASE_GAME.PHASE_credit);
        // At 60 steps a second this is 85 seconds without input, and the next loop adds 6. The
        // credits must therefore end by themselves between the two marks.
        for (int i = 0; i < 85 * 60; i++) World.Step();
        Assert.Equal((PHASE_GAME.PHASE_credit, false), (GameController.ThePhaseGame, GameController.WantExit));
        for (int i = 0; i < 6 * 60; i++) World.Step();
        Assert.NotEqual(PHASE_GAME.PHASE_credit, GameController.ThePhaseGame);
    }

    /// <summary>Where a press would go is seen before the press; a mouse that only lies there leaves the keys alone.</summary>
    [Fact]
    public void TheMouseMovesTheTitlesCursor()
    {
        PlayScene.Open(PHASE_GAME.PHASE_title);
        PlayScene.Step(120);
        var mouse = new Mouse();
        Devices.Feed = mouse;
        foreach (int line in (int[])[2, 0, 3])
        {
            var button = UIManager.Instance!.titleMenuButtons[line].Rectangle;
            mouse.At = (button.PixelMin + button.PixelMax) / 2;
            PlayScene.Step(3);
            // There is no game to continue.
            Assert.Equal(line == 0 ? 2 : line, TitleScript.TitleLine);
        }
        mouse.Presses = GameAction.Up;
        PlayScene.Step(9);
        Assert.Equal(2, TitleScript.TitleLine);
        // Sample holds the button as long as Presses is set, so it has to be cleared before the
        // click.
        mouse.Presses = null;
        // Who moves on right after a press gets what he pressed.
        mouse.IsPressed = true;
        PlayScene.Step(2);
        mouse.IsPressed = false;
        var other = UIManager.Instance!.titleMenuButtons[2].Rectangle;
        mouse.At = (other.PixelMin + other.PixelMax) / 2;
        // TitleChoix is below zero until something is chosen. The result must be 3, where the
        // press began, and not 2, where the mouse is now.
        PlayScene.Until(() => TitleScript.TitleChoix >= 0);
        Assert.Equal(3, TitleScript.TitleChoix);
        Devices.Feed = null;
    }

    /// <summary>
    /// A feed without a script: a test changes the fields between steps, and the next Sample passes
    /// them on.
    /// </summary>
    private sealed class Mouse : IDeviceFeed
    {
        /// <summary>
        /// In pixels, like the PixelMin and PixelMax of the buttons it is aimed at.
        /// </summary>
        public Vector2 At;
        public bool IsPressed;
        /// <summary>
        /// Held in each sample until set back to null; null holds nothing.
        /// </summary>
        public GameAction? Presses;

        public void Sample(Devices.DeviceState state)
        {
            state.PointMouse(At, IsPressed);
            if (Presses is { } button) state.Hold(button);
        }
    }

    /// <summary>
    /// Back is noted while the calibration counts, but WantExit comes with its end: at 100 steps
    /// the counter still runs, at 130 it is 0 and the page wants to leave.
    /// </summary>
    [Fact]
    public void WhoWantsToGoBackDuringACalibrationGoesWhenItIsOver()
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        PlayScene.Leave(to: PHASE_GAME.PHASE_calibration);
        Assert.Equal(PHASE_GAME.PHASE_calibration, GameController.ThePhaseGame);
        // Starts at 0, so JOY_A in it afterwards shows that the call stored the new binding.
        uint rebound = 0;
        CalibrationScript.CheckInputCalibrationPage(TheJoyScript.JOY_A, ref rebound);
        Assert.Equal(TheJoyScript.JOY_A, rebound);
        PauseScript.BackHasBeenPressed = true;
        for (int i = 0; i < 100; i++) World.Step();
        Assert.NotEqual(0, TheJoyScript.CalibrationFrameCpt);
        Assert.False(GameController.WantExit);
        for (int i = 0; i < 30; i++) World.Step();
        Assert.Equal(0, TheJoyScript.CalibrationFrameCpt);
        Assert.True(GameController.WantExit);
    }

    /// <summary>Nothing goes on behind a film; what it showed goes with it.</summary>
    [Theory]
    [InlineData(0, 329)]
    [InlineData(1, 110)]
    public void ALogoPhaseEndsASecondAfterItsFilm(int controls, int steps)
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        PlayScene.Step(3);
        int things = World.Roots.Count;
        // The same press comes after 100 steps in both cases. With controls at 1 it cuts the film
        // short at about 110 steps, with 0 the film runs its 329.
        Devices.Feed = new ScriptedHands("wait 100; press A; wait 999");
        BrivoLogoScript.init_logo(BrivoLogoScript.Film, controls);
        int filmed = 0;
        for (; BrivoLogoScript.logot == 0; filmed++)
        {
            // Cleared in each pass, so the true expected at the end cannot be left over from an
            // earlier step.
            GameController.WantExit = false;
            World.Step();
            BrivoLogoScript.update_logo();
        }
        Assert.InRange(filmed, steps - 15, steps + 15);
        // Two calls more than a second's 60. The world stands still meanwhile, so the wait is
        // counted in calls of update_logo.
        for (int i = 0; i < 62; i++) BrivoLogoScript.update_logo();
        World.Step();
        Assert.Equal((true, things), (GameController.WantExit, World.Roots.Count));
        Devices.Feed = null;
    }

    /// <summary>Whoever closes the window while he spells his name stands in the table.</summary>
    [Fact]
    public void TheScoreOfAFinishedGameIsKept()
    {
        PlayScene.Open(PHASE_GAME.PHASE_tutorial2);
        GameController.Heros_Score = 500000;
        GameController.J_Level = 100;
        PlayScene.Leave(to: PHASE_GAME.PHASE_name);
        // Quit comes while the name is still being spelled and has to save the score. Reset and
        // Open then stand for the next start, which reads it back.
        App.Quit();
        App.Reset();
        PlayScene.Open();
        World.Step();
        // Comes before the assertions, so a failing one leaves no saved table to later tests; the
        // rows are already in memory.
        TestStorage.Forget();
        Assert.InRange(GameController.DataHighscoreLocal[0].Score, 500000u, 600000u);
        Assert.Equal(100, GameController.DataHighscoreLocal[0].Level);
    }

    /// <summary>What every page finds: things, renderers, lens, light and air.</summary>
    private static string Scene()
    {
        var (sun, eye) = (GameController.MainLight, GameController.TheCamera.GetComponent<Camera>()!);
        // One string lets a single comparison cover it all, and a failure shows which value
        // differs.
        return $"{World.Roots.Count} things, {GameController.TheCamera2D.Components.Count} + {GameController.TheCamera.Components.Count} parts of cameras, " +
            $"{eye.FieldOfView} {eye.ClearMode} {eye.Background}, {sun.Color} {sun.Intensity} {sun.Object.Rotation}, {RenderSettings.Ambient} {RenderSettings.Fog} {RenderSettings.FogColor}";
    }
}
