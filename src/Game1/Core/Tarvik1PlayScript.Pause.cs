/*
 * Runs a menu of two pages, PAUSE and QUIT, over a halted level. Pause() opens it and sets
 * GV.IsPaused; from then on update() calls update_pause() in place of the level's systems, until
 * ReturnToGame() or ConfirmQuit(true) clears the flag through ClosePause(). Two flags hold the
 * menu's state: GV.ShowQuitMenu tells which page shows, and GV.IsNotShowingPauseMenuLine is the
 * cursor, true on the second line. Button actions leave a sound number in GV.PauseSound, which
 * update_pause() plays at its end.
 */
using Tarvik.Engine;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>The pause menu. While it is open, nothing else of the level moves.</summary>
public static partial class Tarvik1PlayScript
{
    private const int PauseFont = (int)EnumSprite.SPRtarvik1.SPR_FONT32;
    private const sbyte CursorSound = 1;
    private const sbyte DecisionSound = 2;

    /// <summary>What the hint bar showed when the menu opened.</summary>
    private static readonly List<NewHelpBar.Help_Item> HintsBeforePause = [];

    public static void Pause()
    {
        // The level is over: its last picture fades out.
        if (Tarvik1GameController.WantExit) return;
        // Remembered only if control was really taken, so that ReturnToGame() doesn't give control
        // to a player who had none before the pause.
        if (VirtualControllerManager.PlayerHasControl)
        {
            VirtualControllerManager.AllowPlayerControl(false);
            playerHadControlPriorToPause = true;
        }
        GV.IsPaused = true;
        ShowPage(isQuitPage: false, cursorOnSecondLine: false);
        Tarvik1GameController.PauseUnpauseMUSIC(true);
        GV.PauseSound = 0;
        GV.PauseMenuValidation = 0;
        Tarvik1GameController.PauseUnpauseSFX(true);
        Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
        Tarvik1GameController.ColorPauseFade = new Color(0, 0, 0.6f, 0.5f);

        // The hints are copied before clear(), as ReturnToGame() adds them to the bar again from
        // this list.
        HintsBeforePause.Clear();
        HintsBeforePause.AddRange(Tvk1NewHelpBar.AllHelp);
        Tvk1NewHelpBar.clear();
        Tvk1NewHelpBar.add(BUTTON.UP_DOWN, ":choose");
        Tvk1NewHelpBar.add(BUTTON.A, ":select");
        Tvk1NewHelpBar.start(3600, 160);
    }

    public static void ReturnToGame()
    {
        if (playerHadControlPriorToPause)
        {
            VirtualControllerManager.AllowPlayerControl(true);
            playerHadControlPriorToPause = false;
        }
        ClosePause();
        Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
        Tvk1NewHelpBar.stop();
        // With no hints from before the pause, the bar simply stays stopped.
        if (HintsBeforePause.Count == 0) return;
        foreach (var hint in HintsBeforePause) Tvk1NewHelpBar.add(hint.Button, hint.Help, hint.Ox);
        Tvk1NewHelpBar.start(7, 160, Tarvik1GameController.PlayHints);
    }

    /// <summary>Asks whether the player is sure.</summary>
    public static void Quit()
    {
        // The cursor starts on NO, so pressing A twice on "Quit" leads back to the pause page and
        // not out of the game.
        ShowPage(isQuitPage: true, cursorOnSecondLine: true);
        GV.PauseSound = DecisionSound;
    }

    public static void ConfirmQuit(bool shouldQuit)
    {
        if (shouldQuit)
        {
            ClosePause();
            Tarvik1GameController.cdda_stop(0);
            Tarvik1GameController.StopAllSFX();
            Tarvik1GameController.LeavePhase(1);
            GV.AbortGame = 1;
            Tvk1NewHelpBar.stop();
        }
        else
        {
            ShowPage(isQuitPage: false, cursorOnSecondLine: false);
        }
        // Must come after ClosePause(), which sets the sound back to 0; update_pause() then still
        // plays it in this frame, even though the menu is closed.
        GV.PauseSound = DecisionSound;
    }

    /// <summary>Moves the cursor to the line that the mouse is over.</summary>
    public static void PointAt(int line)
    {
        if (!GV.IsPaused || GV.IsNotShowingPauseMenuLine == (line == 1)) return;
        GV.IsNotShowingPauseMenuLine = line == 1;
        // Played directly, because update_pause() clears GV.PauseSound before it looks at it.
        Tarvik1GameController.PlayPause(Scene.SAMPLE_curmove, 0.5f);
    }

    /// <param name="joy">The fresh buttons of this frame.</param>
    public static void update_pause(float tf, uint joy)
    {
        Tvk1Tableau.SpriteOverlay.renderParamsIdx = Tvk1Tableau.SpriteLayer;
        // Cleared each frame, so that a sound plays once and not for as long as the menu is open.
        GV.PauseSound = 0;
        // The page is drawn before the buttons are read, so a change made below shows in the next
        // frame.
        Pause_Title(GV.ShowQuitMenu ? "QUIT" : "PAUSE");
        Pause_Ligne(640, 404, GV.ShowQuitMenu ? "YES" : "Return to game", false);
        Pause_Ligne(640, 544, GV.ShowQuitMenu ? "NO" : "Quit", true);

        if ((joy & TheJoyScript.JOY_PAUSE) != 0)
        {
            ReturnToGame();
            return;
        }
        // The cursor moves before A is looked at, so A acts on the new line if both come in one
        // frame. With up and down together, down wins.
        if ((joy & TheJoyScript.JOY_UP) != 0) MoveCursor(toSecondLine: false);
        if ((joy & TheJoyScript.JOY_DOWN) != 0) MoveCursor(toSecondLine: true);
        if ((joy & TheJoyScript.JOY_A) != 0)
        {
            Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
            bool isSecondLine = GV.IsNotShowingPauseMenuLine;
            if (GV.ShowQuitMenu) ConfirmQuit(!isSecondLine);
            else if (isSecondLine) Quit();
            else ReturnToGame();
        }
        if (GV.PauseSound == CursorSound) Tarvik1GameController.PlayPause(Scene.SAMPLE_curmove, 0.5f);
        if (GV.PauseSound == DecisionSound) Tarvik1GameController.PlayPause(Scene.SAMPLE_decide, 0.5f);
    }

    private static void ShowPage(bool isQuitPage, bool cursorOnSecondLine)
    {
        GV.ShowQuitMenu = isQuitPage;
        GV.IsNotShowingPauseMenuLine = cursorOnSecondLine;
    }

    private static void ClosePause()
    {
        GV.IsPaused = false;
        ShowPage(isQuitPage: false, cursorOnSecondLine: false);
        GV.PauseSound = 0;
        GV.PauseMenuValidation = 0;
        Tarvik1GameController.PauseUnpauseMUSIC(false);
        Tarvik1GameController.PauseUnpauseSFX(false);
        Tarvik1GameController.ColorPauseFade = Color.Clear;
    }

    private static void MoveCursor(bool toSecondLine)
    {
        Tarvik1GameController.JoyRebond = 0xFFFFFFFF;
        // The cursor doesn't wrap round: up on the first line or down on the second changes
        // nothing and is silent.
        if (GV.IsNotShowingPauseMenuLine == toSecondLine) return;
        GV.IsNotShowingPauseMenuLine = toSecondLine;
        GV.PauseSound = CursorSound;
    }

    public static void Pause_Title(string t)
    {
        // The half-transparent black copy, 8 to the right and 8 below, is drawn first as the
        // shadow of the white text.
        Tvk1Tableau.affiche_chaine_centre_sprite_rgb(648, 200, 1, t, 0, 0, 0, 0.5f, PauseFont, 2);
        Tvk1Tableau.affiche_chaine_centre_sprite_rgb(640, 192, 1, t, 1, 1, 1, 1, PauseFont, 2);
    }

    /// <param name="showPauseMenuLine">The cursor's value that selects the line: it glows then.</param>
    public static void Pause_Ligne(float x, float y, string t, bool showPauseMenuLine)
    {
        // 1.5 is the scale that the text is drawn with below, and 0.5 halves the width: a text 200
        // wide gives half = 150, and at x = 640 a left edge of 490.
        float half = Tvk1Tableau.taille_chaine_sprite(t, t.Length, PauseFont, Tvk1Tableau.SpriteOverlay) * 1.5f * 0.5f;
        float left = x - half;
        float grey = 0.5f;
        if (GV.IsNotShowingPauseMenuLine == showPauseMenuLine)
        {
            // Over 64 frames the glow's alpha climbs from 0 to 31/32 at k = 31, holds that at k =
            // 32 and falls back to 0 at k = 63, so it starts again without a jump.
            int k = Tarvik1GameController.VblCounter_Display & 63;
            var clear = new Color(1, 0, 0, 0);
            var glow = clear with { A = (k <= 31 ? k : 63 - k) / 32f };
            // The two boxes meet at x, with their corner colours mirrored.
            Tvk1Tableau.insert_boxg(left - 40, y - 50, 1, half + 40, 64, clear, glow, glow, clear);
            Tvk1Tableau.insert_boxg(left + half, y - 50, 1, half + 48, 64, glow, clear, clear, glow);
            grey = 1;
        }
        Tvk1Tableau.affiche_chaine_sprite_rgb(left + 10, y + 2, 1, t, 0, 0, 0, 0.5f, PauseFont, 1.5f);
        Tvk1Tableau.affiche_chaine_sprite_rgb(left + 8, y, 1, t, grey, grey, grey, 1, PauseFont, 1.5f);
    }
}
