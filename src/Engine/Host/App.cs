namespace Tarvik.Engine;

/// <summary>The application as a whole.</summary>
public static class App
{
    public const string ProductName = "Tarvik";
    public const string Identifier = "com.tarvik.game";
    public const string Version = "1.0";

    /// <summary>Raised once when the application is about to end.</summary>
    public static event Action? Quitting;

    /// <summary>True when the window gets the player's attention, false when it loses it.</summary>
    public static event Action<bool>? FocusChanged;

    /// <summary>Set once somebody wants the application to end; the host ends it after the step.</summary>
    public static bool WantsToQuit { get; private set; }

    public static void Quit()
    {
        if (WantsToQuit) return;
        WantsToQuit = true;
        Quitting?.Invoke();
    }

    public static void SetFocus(bool focused) => FocusChanged?.Invoke(focused);

    /// <summary>For tests that start over.</summary>
    public static void Reset() => WantsToQuit = false;
}
