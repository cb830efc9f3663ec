namespace Tarvik;

/// <summary>The options.</summary>
public static partial class OptionScript
{
    public static OptionScreen.OptionState currentOptionState;
    public static int selectedLine;

    /// <returns>Whether the page turns.</returns>
    public static bool OnOptionsPageRight() => throw new NotImplementedException();

    /// <returns>Whether the page turns.</returns>
    public static bool OnOptionsPageLeft() => throw new NotImplementedException();

    public static void OnOptionsExit() => throw new NotImplementedException();
}
