/*
 * Ends the intro's phase as soon as it is updated, by way of EmptyScreen.
 */
namespace Tarvik;

public static class Tarvik1IntroScript
{
    public static void SkipIntro()
    {
    }

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
