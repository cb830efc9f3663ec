using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>The two games' names, built like the robots: white armour, orange blades and a light in the middle.</summary>
public static class Logo
{
    private static readonly TypeStyle Letter = new TypeStyle(0.27f, 0.98f, 0.2f, 0.17f, 0.01f);

    /// <param name="number">2 for the second game's; 0 for the first's, which has none.</param>
    public static void Paint(Board board, float x, float y, float width, float height, int number)
    {
        // What stands beside the name: blades on both sides and, perhaps, the number.
        float beside = number == 0 ? 1.25f : 2.4f;
        float size = width / (TextLine.Set("TARVIK", Letter, 1).Width + beside);
        var name = TextLine.Set("TARVIK", Letter, size);
        float left = x + size * 0.68f, foot = y + height * 0.5f + size * 0.82f, top = foot - size;
        float right = left + name.Width;
        float bar = size * 0.232f;
        Wings(board, left + name.GlyphLeft(3) + size * 0.56f, top, size);

        // The bar of the T and the leg of the K run out into blades.
        var letters = Shape.Text(name, left, foot)
            + Shape.Points(left + size * 0.3f, top, left + size * 0.3f, top + bar, left - size * 0.22f, top + bar, left - size * 0.52f, top)
            + Shape.Points(
                right - size * 0.5f, foot - bar, right + size * 0.02f, foot - bar, right + size * 0.36f, foot, right - size * 0.62f, foot);
        var light = Shape.Text(V(name, out float vLeft), left + vLeft, foot);
        letters -= light.Grow(size * 0.03f);

        var armour = Finishes.Armour(size).Banner(size, Finishes.Orange) with
        {
            Bevel = size * 0.07f,
            Depth = new(0, size * 0.11f),
            Sheen = 0.45f,
            Face = new((0, Ramp.Hex(0xFFFFFF)), (0.44f, Ramp.Hex(0xE4EDF3)), (0.5f, Ramp.Hex(0x86A6BA)), (0.56f, Ramp.Hex(0xA9C2D0)), (1, Ramp.Hex(0xFFFFFF))),
        };
        board.Build(letters + light, armour, top, foot);
        board.Shine(light, Finishes.Cyan, size * 0.2f, 0.75f, 0);
        board.Build(
            light, Finishes.Light(size) with { Rims = [new(size * 0.02f, 0x0A2E44)], GlowWidth = 0, Bevel = size * 0.055f }, top, foot);
        Seams(board, letters, left, right, top, size);

        if (number == 0) return;
        float big = size * 1.3f;
        var digit = TextLine.Set(number.ToString(), Letter, big);
        float at = right + size * 0.2f, under = foot + size * 0.14f;
        board.Build(
            Shape.Text(digit, at, under),
            Finishes.Signal(big).Banner(big) with { Depth = new(0, big * 0.08f), Sheen = 0.4f, Bevel = big * 0.06f }, under - big, under);
    }

    /// <summary>The V by itself, and where it stands in the name.</summary>
    private static TextLine V(TextLine name, out float left)
    {
        left = name.GlyphLeft(3);
        return TextLine.Set("V", Letter, name.Size);
    }

    /// <summary>Blades that rise behind the light, like the wings on the robots' backs.</summary>
    private static void Wings(Board board, float x, float top, float size)
    {
        // Each as root, tip and the way its end is cut, in heights of a capital.
        ReadOnlySpan<(float Root, float TipX, float TipY, float Thick)> blades = [(0.6f, 2.9f, 0.34f, 0.13f), (0.46f, 2.5f, 0.72f, 0.15f), (0.32f, 1.9f, 1.04f, 0.17f)];
        foreach (var (root, tipX, tipY, thick) in blades)
        {
            var blade = Shape.Points(
                x + root * size, top + 0.3f * size, x + (tipX - 0.34f) * size, top - (tipY - 0.05f) * size, x + tipX * size,
                top - tipY * size,
                x + (tipX - 0.1f) * size, top - (tipY - thick) * size, x + (root + 0.6f) * size, top + 0.3f * size);
            var tip = blade & Shape.Points(
                x + (tipX - 0.5f) * size, top - 2 * size, x + 4 * size, top - 2 * size, x + 4 * size, top + size, x + (tipX - 0.75f) * size,
                top + size);
            Blade(board, blade, tip, size);
            Blade(board, blade.MirrorX(x), tip.MirrorX(x), size);
        }
    }

    private static void Blade(Board board, Shape blade, Shape tip, float size)
    {
        board.Build(blade, Finishes.Steelwork(size * 0.035f) with { Rims = [new(size * 0.04f, Finishes.Night)] });
        board.Build(tip, Finishes.Marking(size * 0.03f));
    }

    /// <summary>Fine joints between the plates.</summary>
    private static void Seams(Board board, Shape letters, float left, float right, float top, float size)
    {
        var face = letters.Grow(-size * 0.07f);
        var seams = Shape.Empty;
        for (float x = left - size; x < right + size; x += size * 0.53f)
        {
            seams += Shape.Points(
                x + size * 0.16f, top, x + size * 0.172f, top, x - size * 0.028f, top + size, x - size * 0.04f, top + size);
        }
        board.Fill(face & seams, 0x3C6078, 0.55f);
    }
}
