using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>The option pages and the calibration page.</summary>
public static class OptionArt
{
    /// <summary>Narrow enough for the longest line, so that short ones look like it.</summary>
    private static readonly TypeStyle Line = TypeStyle.Bold.Wide(0.82f);

    public static void Paint(Board board, AtlasSprite s)
    {
        if (s.Name == "SPR_option_calibphone") HalfCircle(board);
        else if (s.Name == "SPR_option_calibphone+1") Phone(board);
        else if (Words.Options.TryGetValue(s.Name, out string? words))
        {
            bool title = words.StartsWith('#');
            string[] lines = words.TrimStart('#').Split('|');
            var finish = title ? (Func<float, Finish>)Finishes.Signal : Finishes.Armour;
            float h = board.Height;
            if (lines.Length > 1) Captions.Paragraph(board, lines, TypeStyle.Bold, finish, 2, 0, board.Width - 4, h);
            // The pages lay their bands and bars a little above the pivot of a line's caption; titles have it in their middle.
            else
            {
                Captions.Write(
                    board, lines[0], title ? TypeStyle.Bold : Line, finish, 2,
                    s.PivotY > s.Height * 0.6f ? MathF.Max(0, s.PivotY - 25 - h * 0.39f) : h * 0.1f, board.Width - 4, h * 0.78f);
            }
        }
    }

    /// <summary>The scale that the tilted device is read against; its middle is on the left edge.</summary>
    private static void HalfCircle(Board board)
    {
        // The phone lies right beside it.
        float y = board.PixelMiddle(128), r = 71;
        var half = Shape.Box(1, 0, board.Width, board.Height);
        board.Build(Shape.Ring(1, y, r, 11, 96) & half, Finishes.Plate(2.6f));
        board.Fill(Shape.Disc(1, y, r - 6, 96) & half, 0x12304A, 0.6f);
        for (int i = 0; i <= 12; i++)
        {
            float turn = -90 + i * 15;
            board.Fill(Shape.Box(r - (i % 3 == 0 ? 25 : 17), y - 1.2f, i % 3 == 0 ? 16 : 8, 2.4f).Turn(turn, 1, y) & half, i == 6 ? Finishes.Orange : Finishes.Cyan, 0.9f);
        }
    }

    private static void Phone(Board board)
    {
        float w = board.Width, h = board.Height;
        board.Build(Shape.Plate(4, 4, w - 8, h - 8, 12), Finishes.Plate(4));
        board.Build(
            Shape.Plate(14, 18, w - 28, h - 36, 5),
            new Finish { Face = Ramp.Of(0x1C5A80, 0x081A28), Edge = Ramp.Of(0x9CC6DA, 0x2E6484, 0x0A1822), Bevel = 2.4f });
        Icons.Chevron(board, w / 2, h / 2, 44);
        board.Fill(Shape.Plate(w / 2 - 10, 10, 20, 3, 1.5f), Finishes.Navy);
        board.Build(Shape.Points(w / 2, 26, w / 2 + 10, 40, w / 2 - 10, 40), Finishes.Marking(1.4f));
    }

    private static float PixelMiddle(this Board board, float y) => MathF.Min(y, board.Height / 2 + 1);
}
