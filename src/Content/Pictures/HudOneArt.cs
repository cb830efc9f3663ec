using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Game one's HUD and menus.</summary>
public static class HudOneArt
{
    /// <summary>Characters of the two text fonts by slot; a blank where no text reaches.</summary>
    private const string Slots = " !\"#$%&'()*+,_-/0123456789:;<=>? ABCDEFGHIJKLMNOPQRSTUVWXYZ[\\]. ~abcdefghijklmnopqrstuvwxyz     ";

    private static readonly TypeStyle Heavy = TypeStyle.Black.Italic;

    public static void Paint(Board board, AtlasSprite s)
    {
        switch (s.Run)
        {
            case "SPR_FONT16":
                if (Slots[s.Step] != ' ') Captions.Character(board, s, Slots[s.Step], new TypeStyle(0.2f), 11, 4, Finishes.Plain);
                break;
            case "SPR_FONT32":
                if (Slots[s.Step] != ' ') Captions.Character(board, s, Slots[s.Step], TypeStyle.Bold, 28, 4, Finishes.Plain);
                break;
            case "SPR_SCORE_FONT1":
                Captions.Write(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Armour);
                break;
            case "SPR_SCORE_FONT2":
                Captions.Write(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Treasure);
                break;
            case "SPR_SCORE_FONT3" when s.Step < 10:
                Captions.Write(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Plain);
                break;
            case "SPR_GOOD" or "SPR_FANTASTIC" or "SPR_AWESOME" or "SPR_TERRIFIC" or "SPR_EXCELLENT" or "SPR_GROOVY" or "SPR_ROCKIN":
                Captions.Write(board, s, Words.English[s.Run], Heavy, Finishes.Signal);
                break;
            case "SPR_ENERGY" or "SPR_SHIELD" or "SPR_LOCK_ENERGY_SYSTEM" or "SPR_GOLD" or "SPR_BOMB" or "SPR_SCORE" or "SPR_TIME":
                Captions.Write(board, s, Words.English[s.Run], new TypeStyle(0.2f, Spacing: 0.03f), Finishes.Armour);
                break;
            case "SPR_GO" or "SPR_FIGHT" or "SPR_VERSUS":
                Captions.Write(board, s, Words.English[s.Run], Heavy, size => Finishes.Signal(size).Banner(size));
                break;
            case "SPR_CONTINUE":
                Captions.Write(board, s, Words.English[s.Run], Heavy, size => Finishes.Armour(size).Banner(size, Finishes.Steel));
                break;
        }
    }

    private static string Digit(int digit) => ((char)('0' + digit)).ToString();
}
