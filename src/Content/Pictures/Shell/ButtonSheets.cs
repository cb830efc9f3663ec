/*
 * Registers two sheets of icons with the same layout, one for a pad and one for the keyboard, so
 * the same cell means the same control on both. Paint runs a painter for each cell on a board of
 * its own and copies that board into place. Cells 0 to 7 are buttons, 8 to 14 are directions taken
 * from Ways, and the last stays empty. Directions are bits in clockwise order from up, so the
 * number of a bit is also the number of quarter turns for its arrow.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Shell;

/// <summary>
/// The icons of the hint bars, sixteen to a sheet: the buttons of a pad, and the keys that do the same.
/// </summary>
public sealed class ButtonSheets : IContentModule
{
    private const int Cells = 4;
    private const int Cell = 128;
    private const int Fine = 1;
    private const float Middle = Cell / 2f;

    // Ways that an icon of the direction pad lights up.
    private const int Up = 1;
    private const int Right = 2;
    private const int Down = 4;
    private const int Left = 8;

    /// <summary>
    /// Entry n belongs to icon n + 8. A new entry also needs a free cell and a higher bound in
    /// Paint's loop.
    /// </summary>
    private static readonly int[] Ways = [Up, Right, Down, Left, Left | Right, Up | Down, Up | Right | Down | Left];

    private static readonly (string Letter, int Color)[] Faces = [("A", 0x3FBF5A), ("B", 0xE0433C), ("X", 0x3A86E8), ("Y", 0xEDB52C)];

    /// <summary>
    /// Indexed by icon, in the order of the pad's buttons. A null stands where no action is bound,
    /// and PaintKey then writes a dash.
    /// </summary>
    private static readonly GameAction?[] Keys =
        [GameAction.ButtonA, GameAction.ButtonB, GameAction.ButtonX, null, null, GameAction.StartPause, GameAction.ButtonL, GameAction.ButtonR];

    public void Register(ContentCatalog catalog)
    {
        catalog.Texture("buttontex0", () => Paint(PaintPadButton));
        catalog.Texture("buttontex0-keys", () => Paint(PaintKey));
    }

    private static TextureData Paint(Action<Board, int> painter)
    {
        using var sheet = new Sheet(Cells * Cell * Fine, Cells * Cell * Fine);
        // Stops one short of sixteen, since eight buttons and seven directions make fifteen; a
        // further icon would read past the end of Ways.
        for (int i = 0; i < Cells * Cells - 1; i++)
        {
            using var board = new Board(Cell, Cell, Fine);
            painter(board, i);
            using var icon = SKImage.FromBitmap(board.Bitmap);
            // Cells fill row by row: icon 6 falls in column 2 of row 1, at 256, 128 while Fine is
            // 1.
            sheet.Canvas.DrawImage(icon, i % Cells * Cell * Fine, i / Cells * Cell * Fine, SKSamplingOptions.Default);
        }
        return sheet.ToTexture();
    }

    internal static void PaintPadButton(Board board, int icon)
    {
        switch (icon)
        {
            case < 4:
                var (letter, color) = Faces[icon];
                board.Build(Shape.Disc(Middle, Middle, 54, 64), Round(color));
                Write(board, letter, TypeStyle.Black, 32, 32, 64, 64);
                break;
            case < 6:
                board.Build(Shape.Plate(6, 34, 116, 60, 26), Finishes.Steelwork(7));
                Write(board, icon == 4 ? "SELECT" : "START", TypeStyle.Bold, 22, 50, 84, 28);
                break;
            case < 8:
                bool isLeft = icon == 6;
                // The upper corner on the button's own side gets the large cut of 44, so the two
                // shoulders mirror each other.
                var shoulder = Shape.Plate(8, 28, 112, 72, isLeft ? 44 : 14, isLeft ? 14 : 44, 14, 14);
                board.Build(shoulder, Finishes.Steelwork(8));
                Write(board, isLeft ? "L" : "R", TypeStyle.Black, 34, 38, 60, 54);
                break;
            default:
                PaintCross(board, Ways[icon - 8]);
                break;
        }
    }

    /// <summary>The direction pad with the arms that count lit up.</summary>
    private static void PaintCross(Board board, int ways)
    {
        var arm = Shape.Plate(46, 8, 36, 56, 8, 8, 0, 0);
        var cross = arm + arm.Turn(90, Middle, Middle) + arm.Turn(180, Middle, Middle) + arm.Turn(270, Middle, Middle)
            + Shape.Box(46, 46, 36, 36);
        board.Build(cross, Finishes.Steelwork(6));
        var arrow = Shape.Points(64, 16, 77, 36, 51, 36);
        for (int i = 0; i < 4; i++)
        {
            // The arrow is drawn pointing up and turned clockwise, which pairs turn i with bit i:
            // 0 up, 1 right, 2 down, 3 left.
            var turned = arrow.Turn(i * 90, Middle, Middle);
            if ((ways >> i & 1) != 0) board.Build(turned, Finishes.Light(40));
            else board.Fill(turned, 0x5F8CA6);
        }
    }

    internal static void PaintKey(Board board, int icon)
    {
        if (icon < 8)
        {
            string name = Keys[icon] is { } action ? KeyBindings.NameOf(action) : "-";
            // Names of more than one character get a cap over nearly the full cell and a lower,
            // wider box for the text.
            bool isWide = name.Length > 1;
            PaintCap(board, isWide ? 3 : 18, 18, isWide ? 122 : 92, 92);
            Write(board, name, TypeStyle.Bold, isWide ? 15 : 38, isWide ? 42 : 30, isWide ? 98 : 52, isWide ? 34 : 54, Finishes.Night);
            return;
        }
        int ways = Ways[icon - 8];
        int count = BitOperations.PopCount((uint)ways);
        if (count == 1)
        {
            PaintCap(board, 18, 18, 92, 92);
            // The position of the single bit is the way: Down is 4, which gives 2, two quarter
            // turns.
            PaintArrow(board, BitOperations.TrailingZeroCount(ways), Middle, 58, 1.2f);
            return;
        }
        // Small caps stand as the keys do.
        Vector2[] places = [new(64, 34), new(105, 80), new(64, 80), new(23, 80)];
        // Places are indexed by way. With only two keys they move to the middle of the cell, and
        // the default entries are skipped by the test in the loop.
        if (ways == (Left | Right)) places = [default, new(94, 62), default, new(34, 62)];
        if (ways == (Up | Down)) places = [new(64, 34), default, new(64, 88), default];
        // Four caps stand 41 pixels apart in the lower row, so 39 leaves a gap of two between
        // them.
        float size = count == 4 ? 39 : 50;
        for (int i = 0; i < 4; i++)
        {
            if ((ways >> i & 1) == 0) continue;
            PaintCap(board, places[i].X - size / 2, places[i].Y - size / 2, size, size);
            PaintArrow(board, i, places[i].X, places[i].Y - 2, size / 78);
        }
    }

    private static void PaintCap(Board board, float x, float y, float width, float height)
    {
        float edge = height * .1f;
        // The face laid over this base leaves three times as much of it free below as above, so
        // the key seems to stand up. That is why arrows are placed a little above a cap's middle.
        board.Build(Shape.Plate(x, y, width, height, height * .14f), Finishes.Steelwork(edge * .6f));
        board.Build(
            Shape.Plate(x + edge, y + edge * .6f, width - 2 * edge, height - 2.4f * edge, height * .1f), Finishes.Plate(edge * .35f));
    }

    private static void PaintArrow(Board board, int way, float x, float y, float size)
    {
        var arrow = Shape.Points(0, -22, 20, 4, 7, 4, 7, 20, -7, 20, -7, 4, -20, 4).Turn(way * 90, 0, 0);
        // Scaling comes first, while the arrow is still centred on the origin; the other way
        // round, its position would be scaled as well.
        board.Fill(arrow.Map(Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(x, y)), Finishes.Night);
    }

    private static Finish Round(int color)
    {
        var full = Ramp.Hex(color);
        // The fourth factor is 1 so that only the colour darkens and the alpha stays.
        var dark = full * new Vector4(.42f, .42f, .42f, 1);
        return new Finish
        {
            Face = new((0, Vector4.Lerp(full, Vector4.One, .28f)), (.5f, full), (1, Vector4.Lerp(full, dark, .4f))),
            Edge = new Ramp((0, dark), (.55f, full), (1, Vector4.One)),
            Bevel = 7,
            Rims = [new(5, Finishes.Night)],
        };
    }

    private static void Write(
        Board board, string text, TypeStyle style, float x, float y, float width, float height, int color = Finishes.White)
    {
        // Asks for the smaller of the box's width and the text's own, so a short text is not asked
        // to fill the box.
        var line = TextLine.Fit(text, style, height, MathF.Min(width, TextLine.Set(text, style, height).Width));
        // The y given to the text is its foot: a line of size 40 in a box 54 high stands at 47,
        // which leaves 7 above and below.
        board.Fill(Shape.Text(line, x + (width - line.Width) / 2, y + (height + line.Size) / 2), color);
    }
}
