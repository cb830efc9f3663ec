namespace Tarvik;

/// <summary>The table of high scores.</summary>
public static partial class HighscoreScript
{
    /// <summary>The player has left it.</summary>
    public static bool HighScoreBreak;

    // While a finger holds a button.
    public static bool forceScrollUp;
    public static bool forceScrollDown;

    public static void OnNext() => throw new NotImplementedException();
}
