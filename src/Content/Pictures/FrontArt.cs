using SkiaSharp;
using Tarvik.Content.Game2.Screens;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>The choice between the games, game two's title menu and its epilogue.</summary>
public static class FrontArt
{
    public static void Paint(Board board, AtlasSprite s)
    {
        string twin = s.Name.EndsWith('J') ? s.Name[..^1] : s.Name;
        switch (s.Run)
        {
            case "SPR_TARVIK1_TITLE":
                Logo.Paint(board, 0, 0, board.Width, board.Height, 0);
                break;
            case "SPR_TARVIK2_TITLE":
                SecondLogo.Paint(board, 0, 0, board.Width, board.Height);
                break;
            case "SPR_TARVIK1_ROBOT1" or "SPR_TARVIK1_ROBOT2" or "SPR_TARVIK1_ROBOT3":
                int robot = s.Run[^1] - '1';
                // The one in the middle flies below the title.
                Figure(
                    board,
                    new Sitting(Cast.Heroes[robot], robot switch { 0 => -22, 1 => 34, _ => 26 }, 2) { Upright = robot == 1 ? 26 : 0 },
                    robot == 1 ? 130 : 4);
                break;
            case "SPR_TARVIK2_ROBOT":
                Figure(board, new Sitting(Cast.Robots[3], 24, 2));
                break;
            case "SPR_TARVIK2_ORB":
                // The screen shows what lies to the right of x 245, from y 205 to 1005.
                (Planet.Alien with { Sun = new(0.5f, 0.62f, 0.45f), AirWidth = 0.16f, Ring = 0 }).Paint(board, 470, 560, 390);
                break;
            default:
                if (Words.Japanese.ContainsKey(twin))
                {
                    string words = s.Name.EndsWith('J') ? Words.Japanese[twin] : Words.English[twin];
                    Captions.Write(board, s, words, TypeStyle.Bold, Finishes.Armour);
                }
                break;
        }
    }

    /// <summary>A figure as large as fits with its head at the top: the screens cut off its legs.</summary>
    private static void Figure(Board board, Sitting sitting, float head = 4)
    {
        int width = (int)(board.Width * board.Fine), height = (int)(board.Height * board.Fine);
        using var picture = Portraits.Shoot(sitting, width, height, StudioLooks.Portrait);
        int top = 0;
        while (top < height - 1 && Blank(picture, top)) top++;
        Portraits.Place(board, picture, 0, head - top / board.Fine, board.Width, board.Height, 0);
    }

    private static bool Blank(SKBitmap picture, int row)
    {
        var pixels = picture.GetPixelSpan().Slice(row * picture.RowBytes, picture.Width * 4);
        for (int i = 3; i < pixels.Length; i += 4)
            if (pixels[i] > 60) return false;
        return true;
    }

    /// <summary>The lines over the epilogue's pages.</summary>
    public static void Epilogue(Board board, AtlasSprite s)
    {
        string[] lines = (s.Run == "SPR_epilog_JP" ? Words.EpilogueJapanese : Words.Epilogue)[s.Step].Split('|');
        // The first sprite is twice as large as the others: filled, its words would run into the button beside them.
        float height = MathF.Min(board.Height, 36 * lines.Length);
        Captions.Paragraph(
            board, lines, new TypeStyle(0.17f),
            size => new Finish { Face = Ramp.Of(0xFFFFFF, 0xDCE8F0), Rims = [new(size * 0.1f, Finishes.Night)] }, 0,
            (board.Height - height) / 2, board.Width, height);
    }
}
