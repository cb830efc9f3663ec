/*
 * Ends its phase through EmptyScreen; ExitPage does nothing, and ButtonEnable is left to callers.
 */
namespace Tarvik;

public static class Tarvik1StatRankScript
{
    public static bool ButtonEnable;

    public static void ExitPage()
    {
    }

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
