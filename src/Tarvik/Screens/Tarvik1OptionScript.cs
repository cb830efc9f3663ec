/*
 * Ends its phase through EmptyScreen; the option pages cannot be turned.
 */
namespace Tarvik;

public static class Tarvik1OptionScript
{
    /// <summary>Even values are pages, odd ones slides between them.</summary>
    public enum OptionState
    {
        Sound = 0,
        SoundGameOptions = 1,
        GameOptions = 2,
        GameOptionsMisc = 3,
        Misc = 4,
    }

    /// <summary>
    /// Nothing in this class changes it, init included, so a value set from outside outlasts the
    /// visit.
    /// </summary>
    public static OptionState currentOptionState;
    public static int selectedLine;

    /// <summary>
    /// False whatever the current state, as for the left.
    /// </summary>
    public static bool OnOptionsPageRight() => false;

    public static bool OnOptionsPageLeft() => false;

    public static void OnOptionsExit()
    {
    }

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
