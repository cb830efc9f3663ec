/*
 * Paints the symbols of input devices onto a Board, in the sprite's own pixels. The methods take a
 * centre and a full size and derive their measures from that size, so a symbol keeps its
 * proportions at any scale. Layers go from back to front, each painted over the last, so the order
 * of the calls decides what stays visible. Round builds on Cap; no state is kept between calls.
 */
using System.Numerics;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Buttons of pads, keyboards and touch screens.</summary>
public static class Buttons
{
    public const int Green = 0x3FCB5C;
    public const int Red = 0xE8403A;
    public const int Blue = 0x3A8CF0;

    /// <summary>A round button with a letter on it.</summary>
    public static void Round(Board board, float x, float y, float size, int color, string letter)
    {
        Cap(board, x, y, size, color);
        float capital = size * 0.44f;
        var line = TextLine.Set(letter, TypeStyle.Bold, capital);
        // Half the line's width to the left and half the capital's height down from the centre put
        // the letter in the middle: at size 40 the capital is 17.6 and the shift down 8.8. The rim
        // is the button's colour at 0.3 of its brightness, with alpha unchanged.
        board.Build(Shape.Text(line, x - line.Width / 2, y + capital / 2), new Finish { Face = Ramp.Of(0xFFFFFF, 0xE8EEF2), Rims = [new(size * 0.018f, new Ramp((0, Ramp.Hex(color) * new Vector4(0.3f, 0.3f, 0.3f, 1))))] });
    }

    /// <summary>The button itself: a dark socket with a domed, shining cap.</summary>
    public static void Cap(Board board, float x, float y, float size, int color)
    {
        float r = size / 2;
        var tint = Ramp.Hex(color);
        board.Build(Shape.Disc(x, y, r * 0.94f), new Finish { Face = Ramp.Of(0x3C4F5E, 0x10202C), Edge = Ramp.Of(0x0A141C, 0x4A6274, 0xC8DCE6), Bevel = r * 0.07f, Rims = [new(r * 0.05f, Finishes.Night)] });
        var cap = Shape.Disc(x, y, r * 0.76f);
        board.Fill(cap, (px, py) =>
        {
            // The place as a fraction of the cap's radius, with -1 at the left and top edges and 1
            // at the right and bottom.
            float dx = (px - x) / (r * 0.76f), dy = (py - y) / (r * 0.76f);
            // Height of a half sphere, 1 in the middle and 0 at the rim. Fill also asks for
            // colours in the corners of the bounding box, where the root would be of a negative
            // number without the Max.
            float dome = MathF.Sqrt(MathF.Max(0, 1 - dx * dx - dy * dy));
            // Light from the upper left, as y grows downwards; the middle gets 0.7.
            float light = Math.Clamp(-0.35f * dx - 0.62f * dy + 0.7f * dome, 0, 1);
            // A glow in the button's own colour along the lower rim: it is 0.9 at the very bottom
            // and nothing in the middle, where the dome is 1.
            float back = MathF.Pow(Math.Clamp(dy * 0.9f + 0.2f, 0, 1), 3) * (1 - dome) * 0.9f;
            var body = tint * (0.45f + 0.75f * light);
            // A highlight above and left of the middle, wider than it is high because x is divided
            // by the larger number.
            float shine = MathF.Exp(-(MathF.Pow(dx + 0.22f, 2) / 0.16f + MathF.Pow(dy + 0.52f, 2) / 0.04f)) * 0.75f;
            // The factors above scaled alpha along with the colour, so it is set back to 1; Fill
            // softens the edge by itself.
            return (Vector4.Lerp(body + tint * back, Vector4.One, shine)) with { W = 1 };
        });
    }

    /// <summary>A direction cross.</summary>
    public static void Cross(Board board, float x, float y, float size)
    {
        float r = size / 2, arm = r * 0.33f;
        board.Build(Shape.Disc(x, y, r * 0.95f, 8, 22.5f), new Finish { Face = Ramp.Of(0x3C4F5E, 0x10202C), Edge = Ramp.Of(0x0A141C, 0x4A6274, 0xC8DCE6), Bevel = r * 0.06f, Rims = [new(r * 0.045f, Finishes.Night)] });
        // Both bars are joined before they are built, so the finish is applied to one cross. At
        // size 100 each bar is 78 long and 33 wide.
        var cross = Shape.Plate(x - arm, y - r * 0.78f, 2 * arm, r * 1.56f, r * 0.09f)
            + Shape.Plate(x - r * 0.78f, y - arm, r * 1.56f, 2 * arm, r * 0.09f);
        board.Build(cross, Finishes.Plate(r * 0.07f));
        for (int i = 0; i < 4; i++)
        {
            // The arrowhead is laid out for the upper arm only, and quarter turns about the centre
            // carry it to the others.
            var point = Shape.Points(x, y - r * 0.68f, x + r * 0.17f, y - r * 0.42f, x - r * 0.17f, y - r * 0.42f).Turn(90 * i, x, y);
            board.Fill(point, Finishes.Steel);
        }
        board.Build(
            Shape.Disc(x, y, r * 0.17f, 8, 22.5f),
            new Finish { Face = Ramp.Of(0x9CB4C2, 0xE8F0F4), Edge = Ramp.Of(0xFFFFFF, 0x9CB4C2, 0x4A6A7E), Bevel = r * 0.05f });
    }

    /// <summary>A thumb stick seen from above.</summary>
    public static void Stick(Board board, float x, float y, float size)
    {
        // The discs shrink from 0.94 to 0.62 to 0.42 of the radius, so a ring of each stays
        // visible around the next.
        float r = size / 2;
        board.Build(Shape.Disc(x, y, r * 0.94f), new Finish { Face = Ramp.Of(0x24394A, 0x0C1822), Edge = Ramp.Of(0x0A141C, 0x4A6274, 0xC8DCE6), Bevel = r * 0.08f, Rims = [new(r * 0.05f, Finishes.Night)] });
        board.Build(Shape.Disc(x, y, r * 0.62f), Finishes.Plate(r * 0.1f));
        board.Build(
            Shape.Disc(x, y, r * 0.42f),
            new Finish { Face = Ramp.Of(0x8FA8B8, 0xD4E2EA), Edge = Ramp.Of(0xFFFFFF, 0x8FA8B8, 0x3C5A6E), Bevel = r * 0.08f });
    }

    public static void Pause(Board board, float x, float y, float size)
    {
        float r = size / 2;
        board.Build(Shape.Disc(x, y, r * 0.9f, 8, 22.5f), Finishes.Steelwork(r * 0.09f));
        // The bars run from 0.34 to 0.12 of the radius on either side of the centre, which leaves
        // an even gap.
        board.Build(Shape.Box(x - r * 0.34f, y - r * 0.4f, r * 0.22f, r * 0.8f) + Shape.Box(x + r * 0.12f, y - r * 0.4f, r * 0.22f, r * 0.8f), Finishes.Plate(r * 0.05f));
    }
}
