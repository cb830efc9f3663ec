/*
 * Walks through the screens with scripted buttons, touches and clicks and checks which phase
 * follows which. The constructor subscribes a list to the controller's phase event. Most tests
 * show a screen, clear the list, because showing it already reports phases, and then step the
 * world until a change arrives or a step limit ends the wait. Comparing the whole list also
 * catches a screen that was passed on the way.
 */
using Tarvik.Engine;
using Tarvik.Tests.Game1;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Screens;

/// <summary>Game one from screen to screen, by nothing but buttons.</summary>
public sealed class FlowTests : IDisposable
{
    private readonly List<PHASE_GAME> phases = [];

    /// <summary>
    /// The event is static, so it would keep this instance alive and go on filling its list.
    /// Dispose can remove the handler with a second phases.Add, since delegates with the same
    /// target and method are equal.
    /// </summary>
    public FlowTests() => Tarvik1GameController.OnPhaseChange += phases.Add;

    public void Dispose()
    {
        Tarvik1GameController.OnPhaseChange -= phases.Add;
        Devices.Feed = null;
        TestStorage.Forget();
    }

    [Fact]
    public void TheSavedGameGoesOnAfterARestart()
    {
        // Starting a level writes the save. The next line sets level and pilot to 0 on the title,
        // so (2, 1) at the end can only have been loaded.
        LevelScene.Start(level: 2, pilot: 1);
        LevelScene.Show(PHASE_GAME.PHASE_title, () => (GV.J_Level, GV.J_Perso) = (0, 0), "wait 80; press A");
        phases.Clear();
        for (int i = 0; i < 300 && phases.Count == 0; i++) World.Step();
        Assert.Equal([PHASE_GAME.PHASE_show_level], phases);
        Assert.Equal((2, 1), (GV.J_Level, GV.J_Perso));
    }

    /// <summary>Nobody there: title, high scores, introduction, title again.</summary>
    [Fact]
    public void LeftAloneTheTitleShowsEverything()
    {
        LevelScene.Show(PHASE_GAME.PHASE_title);
        phases.Clear();
        // The limit of 8000 steps covers all three screens. Without it a title that never comes
        // back would hang the test.
        for (int i = 0; i < 8000 && !phases.Contains(PHASE_GAME.PHASE_title); i++) World.Step();
        Assert.Equal([PHASE_GAME.PHASE_highscore, PHASE_GAME.PHASE_intro, PHASE_GAME.PHASE_title], phases);
    }

    /// <summary>
    /// Each row has to cause exactly one change. Options turn a page to the right first, so the
    /// long LEFT has to go back over it and then out. On the robot choice, B decides, and the A
    /// that follows must not turn leaving into picking.
    /// </summary>
    [Theory]
    [InlineData(PHASE_GAME.PHASE_intro, "wait 20; press START", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_title, "wait 20; press DOWN; press A", PHASE_GAME.PHASE_option)]
    [InlineData(PHASE_GAME.PHASE_title, "wait 20; press UP; press A", PHASE_GAME.PHASE_tuto1)]
    [InlineData(PHASE_GAME.PHASE_option, "wait 20; press RIGHT; wait 60; hold LEFT 100", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_select, "wait 99; press RIGHT; wait 9; press B; wait 9; press A", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_select, "wait 99; touch 60 56", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_tuto1, "wait 40; press A", PHASE_GAME.PHASE_tuto2)]
    [InlineData(PHASE_GAME.PHASE_tuto2, "wait 40; press A", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_highscore, "wait 20; press B", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_intro, "wait 20; click 640 400", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_title, "wait 80; click 640 620", PHASE_GAME.PHASE_option)]
    [InlineData(PHASE_GAME.PHASE_option, "wait 20; click 60 56", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_select, "wait 99; click 60 56", PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_tuto1, "wait 40; click 640 400", PHASE_GAME.PHASE_tuto2)]
    [InlineData(PHASE_GAME.PHASE_show_level, "wait 40; click 640 400", PHASE_GAME.PHASE_play)]
    [InlineData(PHASE_GAME.PHASE_highscore, "wait 60; click 1246 770", PHASE_GAME.PHASE_title)]
    public void EveryScreenIsLeftByItsButtons(PHASE_GAME phase, string hands, PHASE_GAME next)
    {
        LevelScene.Show(phase, hands: hands);
        phases.Clear();
        for (int i = 0; i < 600 && phases.Count == 0; i++) World.Step();
        Assert.Equal([next], phases);
    }

    /// <summary>A button that brought the player here must not lead on by itself.</summary>
    [Theory]
    [InlineData(PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_show_level)]
    [InlineData(PHASE_GAME.PHASE_highscore)]
    [InlineData(PHASE_GAME.PHASE_shop)]
    [InlineData(PHASE_GAME.PHASE_intro)]
    public void HeldButtonsWaitForTheirRelease(PHASE_GAME phase)
    {
        LevelScene.Show(phase, hands: "hold A+B 200");
        // The script holds both buttons for 200 steps, so after 150 they have not been released
        // once.
        LevelScene.Step(150);
        Assert.False(Tarvik1GameController.WantExit);
        // The title shows a choice in Title_Decided before it asks to leave, so WantExit alone
        // would miss it.
        if (phase == PHASE_GAME.PHASE_title) Assert.Equal(0, Tarvik1TitleScript.Title_Decided);
    }

    [Theory]
    [InlineData(PHASE_GAME.PHASE_intro)]
    [InlineData(PHASE_GAME.PHASE_title)]
    [InlineData(PHASE_GAME.PHASE_option)]
    [InlineData(PHASE_GAME.PHASE_select)]
    [InlineData(PHASE_GAME.PHASE_show_level)]
    [InlineData(PHASE_GAME.PHASE_tuto1)]
    [InlineData(PHASE_GAME.PHASE_statrank)]
    [InlineData(PHASE_GAME.PHASE_shop)]
    [InlineData(PHASE_GAME.PHASE_epilogue)]
    [InlineData(PHASE_GAME.PHASE_name)]
    [InlineData(PHASE_GAME.PHASE_highscore)]
    public void NothingOfAScreenStays(PHASE_GAME phase)
    {
        // The score is high enough for the table. Otherwise name entry would close at once and
        // there would be nothing to compare.
        LevelScene.Show(phase, () => GV.The_Heros_Data.Score = 5000);
        // Compares one return to the screen with the next, not with the first showing, so that
        // things created once and kept do not count as left over.
        var first = Rest();
        var second = Rest();
        Assert.Equal(first, second);

        // What is there once the screen has gone and come back.
        (int, int, float, bool) Rest()
        {
            LevelScene.Step(100);
            Tarvik1GameController.overridePhase = phase;
            phases.Clear();
            Tarvik1GameController.StartGame();
            // Two phase changes have to be reported before the count, or the objects of the old
            // screen would still be included. The three steps after that let the new one set
            // itself up.
            for (int i = 0; i < 300 && phases.Count < 2; i++) World.Step();
            LevelScene.Step(3);
            return (World.Roots.Count, Tarvik1GameController.TheCamera2D.Components.Count, Tarvik1GameController.TheCamera.GetComponent<Camera>()!.FieldOfView, RenderSettings.Fog);
        }
    }
}
