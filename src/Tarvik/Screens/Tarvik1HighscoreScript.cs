/*
 * Shows no table and ends its phase through EmptyScreen, while HighScoreBreak records whether
 * Close was called.
 */
namespace Tarvik;

public static class Tarvik1HighscoreScript
{
    public static bool forceScrollUp;
    public static bool forceScrollDown;

    public static void Close() => HighScoreBreak = true;

    public static void OnNext()
    {
    }

    /// <summary>The player left the table; otherwise it ended by itself.</summary>
    public static bool HighScoreBreak;

    public static void init()
    {
        // Cleared on each visit, or a Close from the last one would still count.
        HighScoreBreak = false;
        EmptyScreen.Begin();
    }

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
