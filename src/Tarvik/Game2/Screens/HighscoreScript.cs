namespace Tarvik;

/// <summary>The table of high scores.</summary>
public static partial class HighscoreScript
{
    /// <summary>The player has left it.</summary>
    public static bool HighScoreBreak;
}
