/*
 * Paints the sheet of touch buttons: a cell of 128 units for each TouchIcon and state, at two
 * pixels to the unit. Register hands the catalog the parameterless Paint, which draws each picture
 * on a small board of its own and copies it to the sheet. The other Paint picks the build: Pad,
 * Knob and the chevrons are drawn whole, the rest get glass from PaintGlass and a symbol from
 * Sign. The enum's numbers fix the cells, so moving an icon within the enum moves its picture.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Shell;

/// <summary>Buttons for fingers: dark glass with a rim of light, so that the game shows through.</summary>
public sealed class TouchControlArt : IContentModule
{
    /// <summary>Icons in a row of the sheet; the pressed pictures stand below the normal ones.</summary>
    public const int Columns = 8;

    /// <summary>Rows, of normal and pressed pictures together.</summary>
    public const int Rows = 6;

    /// <summary>
    /// The shapes below use fixed coordinates from 0 to 128, so another cell size would leave them
    /// off centre.
    /// </summary>
    private const int Cell = 128;
    private const int Fine = 2;
    private const float Middle = Cell / 2f;

    private static readonly Ramp Rim = Ramp.Of(0xBFF2FF, 0x4FB4DC);

    public void Register(ContentCatalog catalog) => catalog.Texture("touch-controls", Paint);

    private static TextureData Paint()
    {
        using var sheet = new Sheet(Columns * Cell * Fine, Rows * Cell * Fine);
        foreach (var icon in Enum.GetValues<TouchIcon>())
        {
            for (int pressed = 0; pressed < 2; pressed++)
            {
                // A board for each picture lets the shapes keep the same coordinates, whichever
                // cell they end up in.
                using var board = new Board(Cell, Cell, Fine);
                Paint(board, icon, pressed == 1);
                using var image = SKImage.FromBitmap(board.Bitmap);
                // Each group of eight icons takes two rows. Up is number 16, so it stands in
                // column 0 of row 4, with its pressed picture in row 5. Numbers up to 23 fit; 24
                // would land in row 6, below the sheet, unless Rows grows too.
                int row = (int)icon / Columns * 2 + pressed;
                sheet.Canvas.DrawImage(image, (int)icon % Columns * Cell * Fine, row * Cell * Fine, SKSamplingOptions.Default);
            }
        }
        return sheet.ToTexture();
    }

    internal static void Paint(Board board, TouchIcon icon, bool pressed)
    {
        switch (icon)
        {
            case TouchIcon.Pad:
                PaintGlass(board, 62, pressed);
                var arrow = Shape.Points(64, 10, 76, 26, 52, 26);
                for (int i = 0; i < 4; i++) board.Fill(arrow.Turn(i * 90, Middle, Middle), 0xDFF7FF, .9f);
                board.Fill(Shape.Ring(Middle, Middle, 30, 1.5f), 0x6FE7FF, .5f);
                return;
            case TouchIcon.Knob:
                // Pressed isn't read for the knob, so both of its cells hold the same picture.
                board.Build(Shape.Disc(Middle, Middle, 54, 64), Finishes.Plate(9));
                board.Build(Shape.Disc(Middle, Middle, 26, 64), Finishes.Steelwork(6));
                return;
            case TouchIcon.Previous or TouchIcon.Next or TouchIcon.Up or TouchIcon.Down:
                // Drawn pointing right, as Next needs it; Previous mirrors it, Up and Down turn it
                // by a quarter.
                var chevron = Shape.Line(19, 46, 24, 84, 64, 46, 104);
                if (icon == TouchIcon.Previous) chevron = chevron.MirrorX(Middle);
                else if (icon != TouchIcon.Next) chevron = chevron.Turn(icon == TouchIcon.Up ? -90 : 90, Middle, Middle);
                board.Build(chevron, pressed ? Finishes.Light(60) : Finishes.Armour(70));
                return;
        }
        PaintGlass(board, 58, pressed);
        // Pressed glass is light, so the symbol turns dark to stand out from it.
        board.Fill(Sign(icon), pressed ? Finishes.Night : 0xF4FCFF, pressed ? .95f : .96f);
    }

    private static void PaintGlass(Board board, float radius, bool pressed)
    {
        var disc = Shape.Disc(Middle, Middle, radius, 8, 22.5f);
        var inner = pressed ? Ramp.Hex(0x8CEBFF, .85f) : Ramp.Hex(0x0C2236, .42f);
        var outer = pressed ? Ramp.Hex(0x37B4E0, .85f) : Ramp.Hex(0x1A4C6C, .62f);
        // The cube holds the inner color far out: at half the radius the blend is only 0.125.
        board.Fill(disc, (x, y) => Vector4.Lerp(inner, outer, MathF.Pow(Vector2.Distance(new(x, y), new(Middle)) / radius, 3)));
        // Taking the shrunken disc away leaves a rim four units wide, colored by height in the
        // cell.
        board.Fill(disc - disc.Grow(-4), (_, y) => Rim.At(y / Cell) with { W = .95f });
        board.Fill(disc.Grow(-4) - disc.Grow(-6), 0x06121E, .5f);
    }

    /// <summary>
    /// The last arm draws Pause, and it also catches icons without an arm of their own: a new one
    /// shows two bars until it gets its shape here.
    /// </summary>
    private static Shape Sign(TouchIcon icon) => icon switch
    {
        // Three bolts in flight.
        TouchIcon.Lasers => Bolt(39, 88, 46) + Bolt(56, 96, 64) + Bolt(75, 88, 46),
        TouchIcon.Bomb => Shape.Disc(60, 74, 25, 40) + Shape.Box(69, 38, 15, 15).Turn(38, 76, 46) + Shape.Line(5, 78, 44, 88, 32, 100, 34)
            - Shape.Wedge(60, 74, 17, 185, 250),
        TouchIcon.LockOn => Shape.Ring(Middle, Middle, 34, 6) + Shape.Box(61, 20, 6, 20) + Shape.Box(61, 88, 6, 20) + Shape.Box(20, 61, 20, 6) + Shape.Box(88, 61, 20, 6)
            + Shape.Disc(Middle, Middle, 9, 4),
        // Two shots side by side, as the flying robot fires them.
        TouchIcon.AirShot => Shot(46) + Shot(82),
        TouchIcon.GroundShot => Shape.Points(24, 58, 70, 58, 70, 52, 106, 52, 106, 62, 76, 62, 76, 72, 60, 72, 56, 94, 42, 94, 46, 72, 24, 76),
        TouchIcon.Punch => Shape.Plate(32, 38, 64, 44, 10, 12, 8, 6) + Shape.Plate(38, 80, 46, 16, 0, 0, 6, 6)
            - Shape.Box(47, 36, 3.5f, 25) - Shape.Box(62, 36, 3.5f, 25) - Shape.Box(77, 36, 3.5f, 25) - Shape.Box(44, 61, 36, 3.5f),
        TouchIcon.Cannon => Shape.Plate(30, 62, 68, 30, 14, 14, 4, 4) + Shape.Line(13, 62, 66, 92, 34) + Shape.Line(19, 86, 40, 97, 29),
        TouchIcon.Special => Star(8, 44, 15),
        TouchIcon.Jump => Shape.Line(13, 34, 66, 64, 36, 94, 66) + Shape.Line(13, 34, 94, 64, 64, 94, 94),
        TouchIcon.DashLeft => Dash().MirrorX(Middle),
        TouchIcon.DashRight => Dash(),
        // An arrow that turns round.
        TouchIcon.Back => Shape.Line(12, 46, 46, 82, 46, 94, 58, 94, 74, 82, 86, 44, 86) + Shape.Points(26, 46, 52, 26, 52, 66),
        TouchIcon.Done => Shape.Line(15, 34, 66, 56, 88, 95, 42),
        TouchIcon.Skip => Shape.Line(13, 34, 36, 62, 64, 34, 92) + Shape.Line(13, 58, 36, 86, 64, 58, 92) + Shape.Box(90, 34, 11, 60),
        _ => Shape.Box(42, 38, 15, 52) + Shape.Box(71, 38, 15, 52),
    };

    /// <summary>
    /// The height is measured upwards from the foot, and the top leans right by 0.16 of it: the
    /// middle bolt stands on 96, ends at 32 and leans by 10.24.
    /// </summary>
    private static Shape Bolt(float x, float foot, float height) =>
        Shape.Points(x, foot, x + 9, foot, x + 9 + height * .16f, foot - height, x + height * .16f, foot - height);

    private static Shape Shot(float x) => Shape.Points(x, 26, x + 11, 46, x + 11, 84, x, 98, x - 11, 84, x - 11, 46);

    private static Shape Dash() => Shape.Line(13, 36, 36, 64, 64, 36, 92) + Shape.Line(13, 66, 36, 94, 64, 66, 92);

    /// <summary>
    /// Corners go round from the top, with an inner one between two tips. Tips alternate between
    /// full length and 0.66 of it, here 44 and 29.04, which closes evenly only if the number of
    /// points is even.
    /// </summary>
    private static Shape Star(int points, float outer, float inner)
    {
        var corners = new Vector2[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / points);
            corners[i] = new Vector2(Middle) + new Vector2(sin, -cos) * (i % 2 == 1 ? inner : i % 4 == 0 ? outer : outer * .66f);
        }
        return Shape.Polygon(corners);
    }
}
