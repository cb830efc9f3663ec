using Tarvik.Engine;

namespace Tarvik;

/// <summary>The pause menu. While it shows, time stands still for all that looks at <see cref="PauseStatus"/>.</summary>
public static partial class PauseScript
{
    public static bool CanPause;

    /// <summary>Escape leaves the program in place of pausing: on the title.</summary>
    public static bool BackIsExit;
    public static bool BackHasBeenPressed;

    /// <summary>Escape counts only after it was let go.</summary>
    public static bool BackRebond = true;

    /// <summary>0 the game runs, 1 it shall stop, 2 the menu shows, 3 the player leaves.</summary>
    public static int PauseStatus;

    public static bool IsPaused => PauseStatus == 2;

    /// <summary>The first page, not the question whether to leave.</summary>
    public static bool IsShowingPauseMenu { get; private set; } = true;

    public static void StartPause() => throw new NotImplementedException();

    public static void ManagePause(float tfr) => throw new NotImplementedException();

    public static void ConfirmSelection() => throw new NotImplementedException();

    // ---------- routines for buttons on the screen ----------

    public static IEnumerator<float> ReturnToGame() => throw new NotImplementedException();

    public static IEnumerator<float> QuitGame() => throw new NotImplementedException();

    public static IEnumerator<float> ConfirmQuit(bool shouldQuit) => throw new NotImplementedException();

    // ---------- clips that stop in a pause ----------

    /// <summary>How many speeds to keep for <see cref="PauseAnimation"/>.</summary>
    public static int PauseAnimationGetNb(ClipPlayer anime) => Math.Max(1, anime.States.Count);

    public static void PauseAnimation(ClipPlayer anime, ref float[] copy)
    {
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
