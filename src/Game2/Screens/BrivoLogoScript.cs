using Tarvik.Engine;

namespace Tarvik;

/// <summary>A logo as a phase of game two, which none of its rules leads to: a film over everything, a second of black, and on.</summary>
public static class BrivoLogoScript
{
    /// <summary>The one film there is. Whatever else is asked for is over at once.</summary>
    public const string Film = "logo";

    private const int CancelledByAnything = 1;
    private const int CancelledByPause = 2;

    private static LogoFilm? film;
    private static int controls;

    /// <summary>Seconds since the film ended.</summary>
    public static float logot;

    /// <param name="type">What ends the film early: 0 nothing, 1 any input, 2 the pause button or the back key. Others show none.</param>
    public static void init_logo(string logoMovieFile, int type)
    {
        GameController.InitPhaseGameDone = true;
        GameController.VblCounter_Display = 0;
        logot = 0;
        MaterialManager.ResetMaterialManager();
        if (logoMovieFile != Film || type is < 0 or > CancelledByPause) return;
        controls = type;
        film = LogoScene.AddFilm();
        film.Ended += EndFilm;
        film.Play();
    }

    public static void update_logo()
    {
        if (film != null)
        {
            if (IsCancelled()) EndFilm();
            return;
        }
        logot += GameController.DeltaTimeFloat;
        if (logot > 1) GameController.LeavePhase();
    }

    public static void free_logo()
    {
    }

    private static bool IsCancelled()
    {
        bool isPaused = (TheJoyScript.JoyButton & TheJoyScript.JOY_PAUSE) != 0 || Devices.BackKeyHeld;
        return controls switch
        {
            CancelledByAnything => isPaused || TheJoyScript.JoyButton != 0 || Devices.Touches.Count > 0 || Devices.IsMousePressed,
            CancelledByPause => isPaused,
            _ => false,
        };
    }

    private static void EndFilm()
    {
        film?.Object.Destroy();
        film = null;
    }
}
