/*
 * Tests the controller's frame loop: how buttons are read, when phases run and change, and what
 * pauses play. Each test opens or starts a level and then steps the world, with scripted hands
 * where input matters. The controller's state is static, so event handlers have to be taken off
 * again.
 */
using Tarvik.Engine;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Tests.Game1;

public class ControllerTests
{
    [Fact]
    public void AConsumedButtonCountsAgainAfterItsRelease()
    {
        LevelScene.Open();
        Devices.Feed = new ScriptedHands("hold A 2; hold A+B 2; wait 1; hold A 1");
        var fresh = new List<uint>();
        for (int i = 0; i < 6; i++)
        {
            World.Step();
            fresh.Add(Tarvik1GameController.Joy);
            // Marks A as used, which mutes it until it is let go. Held on, it reads 0 in the
            // second frame, B still gives 32 beside it, and after the pause A gives 16 again.
            Tarvik1GameController.JoyRebond |= Tarvik1GameController.Joy & TheJoyScript.JOY_A;
        }
        Assert.Equal([16u, 0u, 32u, 32u, 0u, 16u], fresh);
    }

    /// <summary>Everything but the input and the music waits for it.</summary>
    [Fact]
    public void NoPhaseRunsWhileAssetsAreReleased()
    {
        LevelScene.Start();
        LevelScene.Step(10);
        var release = new TaskCompletionSource();
        // A task that isn't finished holds the phases back. Once it is, the very next step counts
        // on by 16.
        Tarvik1GameController.FreeAsync = release.Task;
        int before = GV.The_Heros.Cpt;
        LevelScene.Step(10);
        Assert.Equal(before, GV.The_Heros.Cpt);
        release.SetResult();
        World.Step();
        Assert.Equal(before + 16, GV.The_Heros.Cpt);
    }

    [Fact]
    public void APhaseEndsWhenItHasFadedOut()
    {
        LevelScene.Start();
        LevelScene.Step(150);
        // The fade in has to be over, or the count of steps to the change would be off.
        Assert.Equal(0, Tarvik1GameController.ColorFade.A);
        GV.AbortGame = 1;
        Tarvik1GameController.overridePhase = PHASE_GAME.PHASE_tuto1;
        var phases = new List<PHASE_GAME>();
        Tarvik1GameController.OnPhaseChange += phases.Add;
        Tarvik1GameController.StartGame();
        LevelScene.Step(58);
        // The phase must not change before the fade is complete: nothing after 58 steps, the
        // change by 62.
        Assert.Empty(phases);
        LevelScene.Step(4);
        Tarvik1GameController.OnPhaseChange -= phases.Add;
        // First by the rules, then as it was told.
        Assert.Equal([PHASE_GAME.PHASE_title, PHASE_GAME.PHASE_tuto1], phases.Take(2));
    }

    [Fact]
    public void EscapeOpensAndClosesThePauseMenu()
    {
        LevelScene.Start();
        // Each press and pause fills one round of 25 steps. Holding the key for 20 of them must
        // switch the menu only once.
        Devices.Feed = new ScriptedHands("hold BACK 20; wait 5; hold BACK 20; wait 5; hold BACK 20");
        foreach (bool paused in (bool[])[true, false, true])
        {
            LevelScene.Step(25);
            Assert.Equal(paused, GV.IsPaused);
        }
        Assert.False(App.WantsToQuit);
    }

    [Fact]
    public void LosingTheWindowPausesPlayOnly()
    {
        LevelScene.Start();
        App.SetFocus(true);
        // Gaining the focus is tried first, to show that only its loss pauses.
        Assert.False(GV.IsPaused);
        App.SetFocus(false);
        Assert.True(GV.IsPaused);
    }
}
