/*
 * Checks the overlay drawn over play and the pause menu, against level 20, which the constructor
 * starts anew for each case. Input and results go through static state such as the score, the last
 * comment clip and the pause status, so a case first sets the values it depends on. Tests of
 * scoring and spoken warnings call the overlay directly through Draw, without stepping the world.
 * Tests of hints and the menu step the whole world, fed with scripted input through Hands or
 * PauseWith.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

/// <summary>The display of play, the row of hits and the pause menu, in a level that runs.</summary>
public class HudTests
{
    public HudTests()
    {
        PlayScene.Start(20);
        GameController.Heros_Draw_Overlay = true;
        GameController.TheHeroScript!.Enabled = false;
        Devices.Feed = new ScriptedHands("wait 1");
    }

    [Theory]
    [InlineData(537, new[] { 5, 3, 11, 7, 12 })]
    [InlineData(5, new[] { 0, 11, 5, 12 })]
    [InlineData(0, new[] { 0, 11, 0, 12 })]
    [InlineData(1000, new[] { 1, 0, 0, 11, 0, 12 })]
    public void ProgressionIsAPercentage(int thousandths, int[] expected)
    {
        // The return value is the number of glyphs written, so the slice drops the unused rest of
        // the buffer. Thousandths become a percentage with one decimal: 537 gives 5 3, then glyph
        // 11 before the tenth, 7, and glyph 12 to close. The whole part keeps a zero, as 5 shows
        // with 0, 11, 5, 12.
        int[] glyphs = new int[8];
        Assert.Equal(expected, glyphs[..GameController.ProgressionGlyphs(thousandths, glyphs)]);
    }

    [Theory]
    [InlineData(1, 0, null)]
    [InlineData(2, 130, null)]
    [InlineData(5, 910, "SOUND_good")]
    [InlineData(9, 3770, "SOUND_terrific")]
    [InlineData(12, 3770, "SOUND_terrific")]
    public void RowOfHitsPaysOnceItEnds(int hits, int pay, string? praise)
    {
        GameController.Heros_Score = 1000;
        GameController.StopComment();
        // A clip left by an earlier comment would pass for praise in the rows that expect null.
        GameController.AudioSourceComment.Clip = null;
        for (int i = 0; i < hits; i++) GameController.record_hit_bonus();
        // The pay is booked while the overlay is drawn, so two seconds of frames let the row run
        // out. Nine hits and twelve both pay 3770: the bonus has stopped growing by then.
        Draw(120);
        Assert.Equal(1000 + pay, GameController.Heros_Score);
        Assert.Equal(praise, GameController.AudioSourceComment.Clip?.Name);
    }

    /// <summary>Once each, and not when nothing is left.</summary>
    [Theory]
    [InlineData(61000, 59000, 160, 160, 900, 900, "SOUND_hurry_up")]
    [InlineData(90000, 90000, 50, 40, 900, 900, "SOUND_watch_out")]
    [InlineData(90000, 90000, 50, 0, 900, 900, null)]
    [InlineData(90000, 90000, 160, 160, 210, 190, "SOUND_almostdone")]
    [InlineData(90000, 90000, 160, 160, 210, 0, null)]
    [InlineData(59000, 58000, 40, 30, 190, 180, null)]
    public void PlayerIsToldWhenItComesToAHead(int time, int timeLater, int energy, int energyLater, int boss, int bossLater, string? words)
    {
        (GameController.BossSpr, GameController.BossEnergieMax, GameController.Heros_Energy_nb) = ((int)EnumSprite.SPR.SPR_GOOD, 1000, 160);
        // The first state only sets the scene. Whatever it makes the voice say is wiped before the
        // second state, so the clip read at the end comes from the change alone. In the last row
        // all three values are low from the start, and nothing is said again.
        Set(time, energy, boss);
        GameController.StopComment();
        GameController.AudioSourceComment.Clip = null;
        Set(timeLater, energyLater, bossLater);
        Assert.Equal(words, GameController.AudioSourceComment.Clip?.Name);

        static void Set(int time, int energy, int boss)
        {
            (GameController.Heros_TimeLeft, GameController.Heros_Energy, GameController.BossEnergieCurrent) = (time, energy, boss);
            Draw(1);
        }
    }

    [Fact]
    public void HurtPlayerLosesTheRow()
    {
        GameController.Heros_Score = 0;
        for (int i = 0; i < 4; i++) GameController.record_hit_bonus();
        // The reset comes before any frame is drawn, so the four hits are still unpaid and the
        // score stays at 0.
        GameController.reset_hit_bonus();
        Draw(120);
        Assert.Equal((0, 0), (GameController.Heros_Score, GameController.Hit_Flag));
    }

    [Fact]
    public void HintsShowWhileThePlayerPlaysAndCallForFireOnceSomethingIsLocked()
    {
        GameController.SetHelpBar(1);
        PlayScene.Step(60);
        Assert.True(Hints > 0);
        Assert.Null(Tvk2NewHelpBar.Calling);

        GameController.Heros_Draw_Cinema = true;
        PlayScene.Step(3);
        // The cutscene flag stays set here, so the weapon choice must bring its hints back in
        // spite of it.
        Assert.Equal(0, Hints);
        // The choice of a weapon has hints of its own.
        GameController.Heros_Draw_Weapon = true;
        PlayScene.Step(3);
        Assert.True(Hints > 0);
        GameController.Heros_Draw_Cinema = GameController.Heros_Draw_Weapon = false;

        var locks = GameController.MissileLockSystem!;
        // Placed 200 ahead of the camera in the camera's own space, so the target is in view
        // wherever the level has taken it.
        var target = new SceneObject("target") { Position = GameController.TheCamera.TransformPoint(new Vector3(0, 0, 200)) };
        int place = locks.GetLock(target, 2, 1);
        locks.UpdateLock(place, locks.GetLockID(place), true);
        PlayScene.Step(2);
        // Locking uses up this supply, so it is filled before a lock is asked for.
        GameController.Heros_Lock = 100;
        Assert.True(locks.LockClosestLock(target.Position));
        PlayScene.Step(10);
        Assert.Equal(NewHelpBar.BUTTON.A, Tvk2NewHelpBar.Calling);
        Assert.True(locks.LaunchMissile(GameController.TheHeros!, GameController.TheHeroScript!));
        PlayScene.Step(2);
        Assert.Null(Tvk2NewHelpBar.Calling);
    }

    /// <summary>
    /// Counts the quads that the help font's first text mesh drew last; zero means that no hint is
    /// on the screen.
    /// </summary>
    private static int Hints => GameController.SpriteHelpFont!.TextMeshAt(0).LastCurrentQuads;

    [Fact]
    public void PauseMenuAsksBeforeItLeaves()
    {
        PauseWith("press BACK; wait 10");
        Assert.Equal((2, true), (PauseScript.PauseStatus, PauseScript.IsShowingPauseMenu));
        // Game time stands still while the menu is open, though the world goes on being stepped.
        Assert.Equal(0, GameController.DeltaTimeFloat);

        // "Quit", and then "no" stands first.
        Hands("press DOWN; press A; wait 5");
        Assert.False(PauseScript.IsShowingPauseMenu);
        Hands("press A; wait 5");
        Assert.Equal((2, true), (PauseScript.PauseStatus, PauseScript.IsShowingPauseMenu));
        // BACK answers the question like "no" and returns to the menu; only a second BACK, given
        // in the menu itself, ends the pause.
        Hands("press DOWN; press A; wait 5; press BACK; wait 5");
        Assert.True(PauseScript.IsShowingPauseMenu);
        Hands("press BACK; wait 5");
        Assert.Equal(0, PauseScript.PauseStatus);

        // The button that opens it closes it, also while it is asked whether to leave.
        PauseWith("press START; wait 10");
        Assert.Equal(2, PauseScript.PauseStatus);
        Hands("press DOWN; press A; wait 5; hold START 20; wait 5");
        Assert.Equal(0, PauseScript.PauseStatus);

        // UP moves from the preselected "no" to "yes". Confirming it gives status 3 and sets both
        // flags, which tell a game that was quit from a plain resume.
        PauseWith("press BACK; wait 10; press DOWN; press A; wait 5; press UP; press A; wait 5");
        Assert.Equal((3, true, true), (PauseScript.PauseStatus, GameController.WantExit, GameController.QuittedGame));
    }

    [Fact]
    public void APauseLeavesTheHintsAsTheyWere()
    {
        GameController.SetHelpBar(1);
        // The help bar is set up and then stopped, so a resume that simply switched hints on again
        // would fail here.
        Tvk2NewHelpBar.stop();
        PauseWith("press BACK; wait 10; press BACK; wait 5");
        Assert.Equal((0, false), (PauseScript.PauseStatus, Tvk2NewHelpBar.HelpEnabled));

        GameController.TheHeroScript!.choisi_etat_choose_weapon();
        foreach (int mode in (int[])[GameController.ChoiceHints, GameController.GoOnHint])
        {
            GameController.SetHelpBar(mode);
            // Copied before the pause, so that the comparison is with what was asked for then and
            // not with the list as it stands later.
            var asked = Tvk2NewHelpBar.AllHelp.ToArray();
            PauseWith("press BACK; wait 10; press BACK; wait 5");
            Assert.Equal((0, true), (PauseScript.PauseStatus, Tvk2NewHelpBar.HelpEnabled));
            Assert.Equal(asked, Tvk2NewHelpBar.AllHelp);
        }
    }

    [Fact]
    public void MouseAnswersOnlyWhatIsAsked()
    {
        GameController.RaiseGameStart();
        // The same point means different things: in the menu a click at 640 600 opens the
        // question, and in the question it answers "no". The click at 60 56 further down goes back
        // from the question, and 640 400 resumes play.
        PauseWith("press BACK; wait 10; click 640 600; wait 20");
        Assert.False(PauseScript.IsShowingPauseMenu);
        // The lower line is "no" now.
        Hands("click 640 600; wait 20");
        Assert.Equal((2, true), (PauseScript.PauseStatus, PauseScript.IsShowingPauseMenu));
        Hands("click 640 600; wait 20; click 60 56; wait 20");
        Assert.True(PauseScript.IsShowingPauseMenu);
        Hands("click 640 400; wait 20");
        Assert.Equal(0, PauseScript.PauseStatus);
    }

    /// <summary>The keyboard counts as a pad, so the mouse has to say for itself that somebody points.</summary>
    [Fact]
    public void WhoeverMovesTheMouseSeesWhatCanBePressed()
    {
        PauseWith("press DOWN");
        Assert.Equal(0, UIManager.Instance!.artwork.Alpha);
        Hands("click 20 400");
        // The artwork's alpha tells whether the buttons for the mouse are shown: the pointer
        // brings them up, and the next key hides them again.
        Assert.Equal(1, UIManager.Instance.artwork.Alpha);
        Hands("press DOWN");
        Assert.Equal(0, UIManager.Instance.artwork.Alpha);
    }

    private static void PauseWith(string hands)
    {
        // Ends any fade by hand, so that the script starts on a level that isn't fading.
        GameController.ColorFade = GameController.ColorFade with { A = 0 };
        GameController.SpeedFade = 0;
        Hands("wait 3");
        Hands(hands);
    }

    private static void Hands(string text)
    {
        var hands = new ScriptedHands(text);
        Devices.Feed = hands;
        while (!hands.IsDone) World.Step();
        World.Step();
    }

    private static void Draw(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            // The counter is advanced by hand because the world isn't stepped here; each round
            // stands for one frame of a sixtieth of a second.
            GameController.VblCounter_Display++;
            GameController.Affiche_Overlay(1 / 60f);
        }
    }
}
