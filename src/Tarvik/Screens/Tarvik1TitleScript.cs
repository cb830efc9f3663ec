/*
 * Resets the menu's requests and the game's start values, then ends its phase through EmptyScreen.
 */
namespace Tarvik;

public static class Tarvik1TitleScript
{
    public static float OffsetX_Title_Choix;
    public static int Title_Decided;
    public static byte TitleCanContinue;

    public static IEnumerator<float> SelectMenuOption(int option)
    {
        // Makes this an iterator without elements: the first MoveNext returns false, whatever the
        // option.
        yield break;
    }

    public static byte Veut_GameSelect;
    public static byte Veut_Tutorial;
    public static byte Veut_Options;
    public static byte Veut_Highscore;

    public static void init()
    {
        // Requests from an earlier visit must not outlast it.
        Veut_GameSelect = Veut_Tutorial = Veut_Options = Veut_Highscore = 0;
        GV.J_ContinueMode = 0;
        GV.J_Level = 0;
        GV.J_Perso = 0;
        EmptyScreen.Begin();
    }

    public static void update(float tf) => EmptyScreen.End();

    public static void free() => Tarvik1GameController.ReleaseAssets();
}
