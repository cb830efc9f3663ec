/*
 * Ends its phase at once through EmptyScreen; free then releases the assets of game one.
 */
namespace Tarvik;

public static class Tarvik1EntryScript
{
    public static void NextPage()
    {
    }

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
