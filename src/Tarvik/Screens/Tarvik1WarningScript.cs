/*
 * Ends its phase through EmptyScreen; level and epilogue begin in the same way.
 */
namespace Tarvik;

public static class Tarvik1WarningScript
{
    public static void SkipWarning()
    {
    }

    public static void init_show_level() => EmptyScreen.Begin();

    public static void init_show_epilogue() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
