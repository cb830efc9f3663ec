/*
 * Ends its phase through EmptyScreen, whichever tutorial page init is given.
 */
namespace Tarvik;

public static class Tarvik1TutoScript
{
    public static void NextPage()
    {
    }

    public static void init(byte page) => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
