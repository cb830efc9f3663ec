/*
 * Ends its phase through EmptyScreen and answers -1 to any choice, without selling anything.
 */
namespace Tarvik;

public static class Tarvik1ShopScript
{
    public static int ProcessChoice(int choice) => -1;

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
