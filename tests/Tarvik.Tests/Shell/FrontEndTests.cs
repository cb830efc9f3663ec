/*
 * Plays through the start screen and the game chooser with simulated hands, and checks the phases,
 * fades and scene changes that follow. ShellScenes opens a scene and steps the world; its Hands
 * callback supplies the input and stays in force until it is replaced. The chooser keeps its state
 * in static members of FrontEndController and FrontEndScript, which the tests read after each
 * step. Timing matters throughout, since input is ignored while a switch is settling and fades run
 * over many steps.
 */
using Tarvik.Engine;
using Tarvik.Tests.Draw;
using PHASE_GAME = Tarvik.FrontEndController.PHASE_GAME;

namespace Tarvik.Tests.Shell;

public sealed class FrontEndTests : IDisposable
{
    private readonly ShellScenes scenes = new();

    public void Dispose() => scenes.Dispose();

    [Fact]
    public void TheChooserOpensOutOfTheDark()
    {
        ShellScenes.Open("front-end");
        ShellScenes.Step();
        // The first step only sets up the phase and leaves the screen fully dark; the fade begins
        // with the second and is over 75 steps later.
        Assert.Equal((1f, PHASE_GAME.PHASE_choose_game), (FrontEndController.ColorFade.A, FrontEndController.ThePhaseGame));
        ShellScenes.Step();
        Assert.Equal(2, FrontEndController.TypePhaseGame);
        Assert.InRange(FrontEndController.ColorFade.A, 0.98f, 0.99f);
        ShellScenes.Step(75);
        Assert.Equal(0, FrontEndController.ColorFade.A);
    }

    [Fact]
    public void EitherWaySwitchesTheGameOnceTheLastSwitchHasSettled()
    {
        // Twelve steps are too early, so the first press is lost and the second one counts.
        OpenChooser(12);
        scenes.Press(GameAction.Left);
        Assert.Equal(0, FrontEndScript.CurrentGame);
        scenes.Press(GameAction.Left);
        // With two games left and right both lead to the other one, so going left from 0 gives 1.
        Assert.Equal(1, FrontEndScript.CurrentGame);
        scenes.Press(GameAction.Right);
        // This press comes right after a switch and is ignored.
        Assert.Equal(1, FrontEndScript.CurrentGame);
        ShellScenes.Step(14);
        // A button that stays down counts once.
        scenes.Hands = state => state.Hold(GameAction.Right);
        ShellScenes.Step(60);
        Assert.Equal(0, FrontEndScript.CurrentGame);
    }

    [Fact]
    public void TheGameTakesOverOnceItIsThereAndTheScreenIsBlack()
    {
        using var loaded = new ManualResetEventSlim();
        // Loading blocks until the event is set, while the world can still be stepped. This lets
        // the test look at the chooser while it waits.
        Scenes.Register("tarvik1", new SceneRecipe(_ => loaded.Wait(), () => SceneCameras.CreateMain()));
        OpenChooser(30);
        scenes.Press(GameAction.ButtonA);
        Assert.Equal((1, false), (FrontEndScript.Phase, FrontEndNewHelpBar.HelpEnabled));
        // The bound turns a fade that never ends into a failure; the game has to start within 126
        // steps.
        for (int i = 0; FrontEndController.ThePhaseGame == PHASE_GAME.PHASE_choose_game; i++)
        {
            Assert.InRange(i, 0, 125);
            World.Step();
        }
        Assert.Equal(1, FrontEndController.ColorFade.A);
        ShellScenes.Step(122);
        Assert.Equal(1, FrontEndController.sceneIsLoadingPhase);
        ShellScenes.Step(60);
        // Sixty steps later nothing has moved on: the fade stands still for as long as the scene
        // is not loaded.
        Assert.Equal((1, 0f), (FrontEndController.sceneIsLoadingPhase, FrontEndController.SpeedFade));
        loaded.Set();
        // Loading ends at a moment of its own, so the world is stepped until the phase changes or
        // five seconds are over.
        SpinWait.SpinUntil(() => { World.Step(); return FrontEndController.sceneIsLoadingPhase == 2; }, 5000);
        while (Scenes.Current == "front-end")
        {
            // Taken before the step, because after the change of scene the fade no longer tells
            // what was last on the screen.
            float alpha = FrontEndController.ColorFade.A;
            World.Step();
            if (Scenes.Current != "front-end") Assert.Equal(1, alpha, 3);
        }
        Assert.Equal("tarvik1", Scenes.Current);
    }

    /// <summary>
    /// If neither game is included, the choice falls on game 1, just as when only that one is.
    /// </summary>
    [Theory]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 1)]
    [InlineData(false, false, 1)]
    public void WithOneGameThereIsNothingToChoose(bool one, bool two, int game)
    {
        ShellScenes.Open("front-end");
        // The flags have to be set between opening the scene and its first step, which already
        // decides whether to skip the chooser.
        FrontEndController.GCO.includeTarvik1 = one;
        FrontEndController.GCO.includeTarvik2 = two;
        ShellScenes.Step();
        Assert.Equal((PHASE_GAME.PHASE_start_game, game), (FrontEndController.ThePhaseGame, FrontEndScript.CurrentGame));
    }

    [Fact]
    public void ArrowsAndHintsFollowThePads()
    {
        // The controls are built before the scene is opened and must survive that.
        TouchControls.Build().SurvivesScenes = true;
        OpenChooser(30);
        var arrows = FrontEndController.GCO.mobileUI!;
        Assert.Equal((true, false), (FrontEndController.WillDrawHelpBar, arrows.ActiveSelf));
        scenes.Pads = 0;
        ShellScenes.Step();
        Assert.Equal((false, true), (FrontEndController.WillDrawHelpBar, arrows.ActiveSelf));
        scenes.Pads = 1;
        ShellScenes.Step();
        Assert.Equal((true, false), (FrontEndController.WillDrawHelpBar, arrows.ActiveSelf));

        scenes.Pads = 0;
        ShellScenes.Step();
        // A tap at the right edge only switches the game. A tap in the middle starts it and hides
        // the arrows, but only after the switch has had 20 steps to settle.
        scenes.Tap(0.95f, 0.5f);
        Assert.Equal((1, 0), (FrontEndScript.CurrentGame, FrontEndScript.Phase));
        ShellScenes.Step(20);
        scenes.Tap(0.5f, 0.5f);
        Assert.Equal((1, false), (FrontEndScript.Phase, arrows.ActiveSelf));
    }

    [Fact]
    public void TheStartScreenAsksForWhatIsAtHandAndLeavesItsControlsBehind()
    {
        ShellScenes.Open(logoVideoScript.NextScene);
        ShellScenes.Step();
        var prompt = World.Find("Prompt")!.GetComponent<PressToStart>()!;
        Assert.Equal(("Press", true), (prompt.labelPress.Text, prompt.imageStart.Object.ActiveSelf));
        scenes.Pads = 0;
        ShellScenes.Step();
        Assert.Equal(("Touch to continue", false), (prompt.labelPress.Text, prompt.imageStart.Object.ActiveSelf));
        // B does not lead on from here, only A does.
        scenes.Press(GameAction.ButtonB);
        Assert.Equal(logoVideoScript.NextScene, Scenes.Current);
        scenes.Press(GameAction.ButtonA);
        Assert.Equal("front-end", Scenes.Current);
        // Both were made on the start screen and must outlive the change of scene.
        Assert.True(TouchControlUI.Instance!.IsAlive && SegmentAPI.Instance!.IsAlive);
    }

    [Fact]
    public void TheMouseAloneLeadsFromTheStartScreenIntoAGame()
    {
        ShellScenes.Open(logoVideoScript.NextScene);
        ShellScenes.Step();
        scenes.Click(0.3f, 0.2f);
        Assert.Equal("front-end", Scenes.Current);
        ShellScenes.Step(40);
        scenes.Click(0.95f, 0.5f);
        ShellScenes.Step(40);
        scenes.Click(0.5f, 0.5f);
        Assert.Equal((1, 1), (FrontEndScript.CurrentGame, FrontEndScript.Phase));
    }

    [Fact]
    public void TheBackKeyQuitsWhenItIsPressedHere()
    {
        // The key is already down when the scene opens, so it counts as left over from before. It
        // has to be released for a step and pressed again to quit.
        scenes.Hands = state => state.HoldBackKey();
        ShellScenes.Open("front-end");
        ShellScenes.Step(10);
        Assert.False(App.WantsToQuit);
        scenes.Hands = _ => { };
        ShellScenes.Step();
        scenes.Hands = state => state.HoldBackKey();
        ShellScenes.Step();
        Assert.True(App.WantsToQuit);
    }

    [PictureFact]
    public void FromTheLogoToTheGameTheLightNeverJumps()
    {
        ShellScenes.Open(GameSetup.FirstScene);
        float last = 0;
        float most = 0;
        string scene = "";
        // The limit of 2000 steps keeps the loop finite; the name check after it tells whether the
        // game was reached.
        for (int i = 0; i < 2000 && scene != "tarvik1"; i++)
        {
            // Goes on with A whenever somebody waits for it.
            bool waits = scene == logoVideoScript.NextScene || FrontEndController.VblCounter_Display is > 90 and < 93;
            scenes.Hands = state => { if (waits) state.Hold(GameAction.ButtonA); };
            World.Step();
            // A scene that has just been opened gets one more step before its picture is taken.
            if (Scenes.IsFresh) World.Step();
            scene = Scenes.Current;
            var picture = PictureMaker.Capture(32, 20);
            // Every fourth byte is alpha and would hide changes of light, so only red, green and
            // blue are averaged.
            float light = (float)picture.Rgba.Where((_, at) => at % 4 != 3).Average(v => v);
            most = MathF.Max(most, light);
            // Starting from 0, this also demands a dark first picture.
            Assert.True(MathF.Abs(light - last) < 12, $"From {last} to {light} in step {i} of {scene}.");
            last = light;
        }
        Assert.Equal("tarvik1", scene);
        // A black screen would pass the check for jumps, so the light must have reached at least
        // 60 at some point.
        Assert.InRange(most, 60, 255);
    }

    private static void OpenChooser(int steps)
    {
        ShellScenes.Open("front-end");
        // The extra step is the one that sets up the phase, so the count given refers to steps
        // after that.
        ShellScenes.Step(1 + steps);
    }
}
