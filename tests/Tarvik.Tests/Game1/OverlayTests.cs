/*
 * Checks the buttons that lie over a running level: going on after a death, skipping the
 * introduction and pausing. The constructor starts a level for each test case and takes the
 * overlay that belongs to it. The tests then set the robot's state or call the overlay, let the
 * level run some steps and read the outcome from GV and the controller.
 */
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik.Tests.Game1;

/// <summary>
/// Classes of one collection do not run side by side, which the static state of the world requires.
/// </summary>
[Collection("World")]
public class OverlayTests
{
    private readonly Tarvik1UIManager overlay;

    public OverlayTests()
    {
        LevelScene.Start();
        overlay = Tarvik1UIManager.Instance!;
    }

    [Theory]
    [InlineData(100, false)]
    [InlineData(400, true)]
    [InlineData(800, false)]
    public void TapOnContinueCountsOnlyWhileItIsOffered(int frame, bool isTaken)
    {
        Die(frame);
        overlay.StartRoutine(overlay.Death_ContinueGame());
        LevelScene.Step(3);
        Assert.Equal(isTaken ? EtatRobot.ETAT_ROBOT_FLYING : EtatRobot.ETAT_ROBOT_MORT, GV.The_Heros.playerState);
        Assert.Equal(isTaken, VirtualControllerManager.PlayerHasControl);

        // The next death asks anew.
        Die(400);
        // Nobody taps this time, so the robot must stay dead: neither an accepted nor a refused
        // tap may be kept for a later death.
        LevelScene.Step(3);
        Assert.Equal(EtatRobot.ETAT_ROBOT_MORT, GV.The_Heros.playerState);
    }

    [Fact]
    public void LateSkipOfTheLevelLeavesTheBossAlone()
    {
        GV.The_Heros.Cpt = 3776;
        overlay.SkipIntro();
        LevelScene.Step(30);
        Assert.Equal(EtatRobot.ETAT_ROBOT_FLYING, GV.The_Heros.playerState);
        Assert.False(Tvk1Heros.forceSkipIntro);
    }

    [Fact]
    public void PauseStopsTheLevelAndGivesBackWhatItTook()
    {
        LevelScene.Step(260);
        Assert.True(VirtualControllerManager.PlayerHasControl);
        // A copy, because the pause replaces the hints in the list itself.
        var hints = Tvk1NewHelpBar.AllHelp.ToArray();
        var place = GV.The_Heros.ox.Position;

        overlay.PauseGame();
        overlay.QuitGame();
        // After QuitGame this call only leads back to the pause menu, so the game stays paused;
        // the second call further down resumes it.
        overlay.DecideToResumeOrGoToPauseMenu();
        LevelScene.Step(30);
        Assert.True(GV.IsPaused);
        Assert.Equal(place, GV.The_Heros.ox.Position);
        Assert.False(VirtualControllerManager.PlayerHasControl);

        overlay.DecideToResumeOrGoToPauseMenu();
        Assert.Equal(hints, Tvk1NewHelpBar.AllHelp);
        Assert.True(VirtualControllerManager.PlayerHasControl);
        LevelScene.Step(30);
        Assert.NotEqual(place, GV.The_Heros.ox.Position);
    }

    [Fact]
    public void ThePauseButtonClosesItsMenu()
    {
        LevelScene.Step(260);
        Press();
        Assert.True(GV.IsPaused);
        Press();
        Assert.False(GV.IsPaused);

        static void Press()
        {
            Devices.Feed = new ScriptedHands("press START");
            LevelScene.Step(10);
            // Without the feed the button counts as released, so the next call is a new press.
            Devices.Feed = null;
        }
    }

    private static void Die(int frame)
    {
        // The frame is set last, so that the change of state cannot overwrite it.
        GV.The_Heros_Data.Energie = 0;
        GV.The_Heros.PlayerState = EtatRobot.ETAT_ROBOT_MORT;
        GV.The_Heros.Cpt = frame;
    }
}
