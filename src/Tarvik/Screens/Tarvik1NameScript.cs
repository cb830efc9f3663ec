/*
 * Ends its phase through EmptyScreen without asking for a name; moving between letters and
 * selecting one do nothing.
 */
namespace Tarvik;

public static class Tarvik1NameScript
{
    public static void OnNavigateLetter(bool selectNext)
    {
    }

    public static void OnSelectLetter()
    {
    }

    public static void init() => EmptyScreen.Begin();

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
