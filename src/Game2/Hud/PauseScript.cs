using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;

namespace Tarvik;

/// <summary>The pause menu. While it shows, time stands still for all that looks at <see cref="PauseStatus"/>.</summary>
public static partial class PauseScript
{
    private const float ButtonDelay = 0.1f;

    public static bool CanPause;

    /// <summary>Escape leaves the program in place of pausing: on the title.</summary>
    public static bool BackIsExit;
    public static bool BackHasBeenPressed;

    /// <summary>Escape counts only after it was let go.</summary>
    public static bool BackRebond = true;

    /// <summary>The same for the pause button, which closes the menu too.</summary>
    public static bool StartRebond;

    /// <summary>0 the game runs, 1 it shall stop, 2 the menu shows, 3 the player leaves.</summary>
    public static int PauseStatus;

    private static SpriteRendererOstrel sp = null!;
    public static int PauseMenuLigne { get; private set; }
    private static bool WantsToSelectOption;

    /// <summary>Played at the end of the frame: 1 a move, 2 a choice.</summary>
    private static int PauseSound;
    private static uint Joy;
    private static Vector3 OriginalPosCam;
    private static float Mover;

    /// <summary>From a sprite to the one in the player's language.</summary>
    private static int Ajl;
    private static bool playerHadControlPriorToPause;

    /// <summary>The hint bar was on when the menu opened: before the fight and in space it isn't always.</summary>
    private static bool hadHints;

    public static bool IsPaused => PauseStatus == 2;

    /// <summary>The first page, not the question whether to leave.</summary>
    public static bool IsShowingPauseMenu { get; private set; } = true;

    public static void StartPause()
    {
        PauseStatus = 1;
        sp = GameController.SpriteOverlay!;
        ResetBackground();
        IsShowingPauseMenu = true;
        PauseMenuLigne = 0;
        PauseSound = 0;
        WantsToSelectOption = false;
        GameController.Joy = 0;
        GameController.JoyRebond = uint.MaxValue;
        BackHasBeenPressed = false;
        BackRebond = true;
        GameController.StopComment();
        GameController.PauseUnpauseSFX(true);
        GameController.PauseUnpauseMUSIC(true);
        OriginalPosCam = GameController.TheCamera.Position;
        Mover = 0;
        Display.StaysOn = false;
        Ajl = GameController.DataOption.Language * 10;
        if (VirtualControllerManager.PlayerHasControl)
        {
            VirtualControllerManager.AllowPlayerControl(false);
            playerHadControlPriorToPause = true;
        }
        hadHints = Tvk2NewHelpBar.HelpEnabled;
        Tvk2NewHelpBar.clear();
        Tvk2NewHelpBar.add(NewHelpBar.BUTTON.UP_DOWN, ":choose");
        Tvk2NewHelpBar.add(NewHelpBar.BUTTON.A, ":select");
        Tvk2NewHelpBar.start(3600, 160);
    }

    /// <summary>The frame of a paused game.</summary>
    public static void ManagePause(float tfr)
    {
        Joy = GameController.runjoy();
        PauseSound = 0;
        // The picture behind the menu breathes.
        Mover += tfr * 0.5f;
        GameController.TheCamera.Position = OriginalPosCam + new Vector3(0, 2 * MathF.Sin(Mover), 0);
        if (PauseStatus == 1)
        {
            PauseStatus = 2;
        }
        else if (PauseStatus == 2)
        {
            MoveBackground(tfr);
            affiche_background();
            if ((Joy & TheJoyScript.JOY_PAUSE) != 0)
            {
                PauseSound = 2;
                Resume();
            }
            else if (IsShowingPauseMenu)
            {
                RunMenu();
            }
            else
            {
                RunQuestion();
            }
        }
        if (PauseSound == 1) GameController.PlayUISound(GameController.GCO.SOUND_button, 0.5f, 1);
        else if (PauseSound == 2) GameController.PlayUISound(GameController.GCO.SOUND_get_bonus2, 1, 1);
    }

    /// <summary>Takes the selected line in the next frame.</summary>
    public static void ConfirmSelection()
    {
        WantsToSelectOption = true;
        Joy = 0;
        PauseSound = 2;
        GameController.PlayUISound(GameController.GCO.SOUND_get_bonus2, 1, 1);
    }

    // ---------- routines for buttons on the screen ----------

    /// <summary>Moves the cursor to the line that the mouse is over.</summary>
    public static void PointAt(int line)
    {
        if (!IsPaused || PauseMenuLigne == line || WantsToSelectOption) return;
        PauseMenuLigne = line;
        GameController.PlayUISound(GameController.GCO.SOUND_button, 0.5f, 1);
    }

    public static IEnumerator<float> ReturnToGame() => Choose(0);

    /// <summary>Asks whether to leave.</summary>
    public static IEnumerator<float> QuitGame() => Choose(1);

    public static IEnumerator<float> ConfirmQuit(bool shouldQuit) => Choose(shouldQuit ? 0 : 1);

    private static IEnumerator<float> Choose(int line)
    {
        PauseMenuLigne = line;
        yield return ButtonDelay;
        // The mouse may have moved on.
        PauseMenuLigne = line;
        ConfirmSelection();
    }

    // ---------- the two pages ----------

    private static void RunMenu()
    {
        Pause_Title((int)SPR_PAUSE + Ajl);
        Pause_Ligne(640, 400, (int)SPR_RETURN_TO_GAME + Ajl, 0);
        Pause_Ligne(640, 600, (int)SPR_QUIT + Ajl, 1);
        ReadButtons(backLine: 0);
        if (!WantsToSelectOption) return;
        WantsToSelectOption = false;
        if (PauseMenuLigne == 0) Resume();
        // "No" is selected on the next page.
        else IsShowingPauseMenu = false;
    }

    private static void RunQuestion()
    {
        Pause_Title((int)SPR_QUIT + Ajl);
        Pause_Ligne(640, 400, (int)SPR_YES + Ajl, 0);
        Pause_Ligne(640, 600, (int)SPR_NO + Ajl, 1);
        ReadButtons(backLine: 1);
        if (!WantsToSelectOption) return;
        WantsToSelectOption = false;
        if (PauseMenuLigne == 1)
        {
            IsShowingPauseMenu = true;
            PauseMenuLigne = 0;
        }
        else if (GameController.LeavePhase())
        {
            Display.StaysOn = true;
            GameController.QuittedGame = true;
            PauseStatus = 3;
        }
    }

    /// <param name="backLine">What Escape chooses.</param>
    private static void ReadButtons(int backLine)
    {
        for (uint direction = TheJoyScript.JOY_UP; direction <= TheJoyScript.JOY_DOWN; direction <<= 1)
        {
            if ((Joy & direction) == 0) continue;
            GameController.JoyRebond |= direction;
            PauseMenuLigne = 1 - PauseMenuLigne;
            PauseSound = 1;
        }
        if ((Joy & TheJoyScript.JOY_A) != 0)
        {
            GameController.JoyRebond |= TheJoyScript.JOY_A;
            Joy = 0;
            PauseSound = 2;
            WantsToSelectOption = true;
        }
        if (!BackHasBeenPressed) return;
        BackHasBeenPressed = false;
        BackRebond = true;
        PauseSound = 2;
        WantsToSelectOption = true;
        PauseMenuLigne = backLine;
    }

    private static void Resume()
    {
        GameController.TheCamera.Position = OriginalPosCam;
        PauseStatus = 0;
        StartRebond = true;
        Display.StaysOn = true;
        GameController.JoyRebond = uint.MaxValue;
        GameController.PauseUnpauseSFX(false);
        GameController.PauseUnpauseMUSIC(false);
        Tvk2NewHelpBar.stop();
        if (hadHints) GameController.RepeatHelpBar();
        if (!playerHadControlPriorToPause || !GameController.HasGameStarted) return;
        VirtualControllerManager.AllowPlayerControl(true);
        playerHadControlPriorToPause = false;
    }

    // ---------- clips that stop in a pause ----------

    /// <summary>How many speeds to keep for <see cref="PauseAnimation"/>.</summary>
    public static int PauseAnimationGetNb(ClipPlayer anime) => Math.Max(1, anime.States.Count);

    /// <summary>For an actor's step: its clips stand while the game does.</summary>
    /// <param name="speeds">Of the clips that stand.</param>
    /// <returns>The game stands still.</returns>
    public static bool Holds(ClipPlayer? anime, ref float[] speeds, ref bool isHeld)
    {
        bool paused = PauseStatus >= 1;
        if (paused == isHeld || anime == null) return paused;
        if (paused) PauseAnimation(anime, ref speeds);
        else UnPauseAnimation(anime, ref speeds);
        isHeld = paused;
        return paused;
    }

    /// <summary>For an actor's step: the sound of its engine stands while the game does.</summary>
    /// <returns>The game stands still.</returns>
    public static bool Holds(AudioSource? sound, ref bool isHeld)
    {
        bool paused = PauseStatus >= 1;
        if (paused && sound is { IsPlaying: true })
        {
            sound.Pause();
            isHeld = true;
        }
        else if (!paused && isHeld)
        {
            sound?.UnPause();
            isHeld = false;
        }
        return paused;
    }

    public static void PauseAnimation(ClipPlayer anime, ref float[] copy)
    {
        if (copy.Length < anime.States.Count) copy = new float[PauseAnimationGetNb(anime)];
        for (int i = 0; i < anime.States.Count; i++)
        {
            copy[i] = anime.States[i].Speed;
            anime.States[i].Speed = 0;
        }
    }

    public static void UnPauseAnimation(ClipPlayer anime, ref float[] copy)
    {
        for (int i = 0; i < anime.States.Count; i++) anime.States[i].Speed = copy[i];
    }
}
