using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content;

/// <summary>
/// Lettering for signs, flat in the plane z = 0, its middle at the origin, read by someone who looks towards +z.
/// </summary>
internal static class SignText
{
    /// <summary>A line of filled letters.</summary>
    /// <param name="size">Height of a capital.</param>
    public static Solid Line(Paint paint, string text, TypeStyle style, float size) =>
        Set(text, style, size, contour => Fill(paint, contour));

    /// <summary>Neon tubes along the letters' outlines.</summary>
    /// <param name="tube">Thickness in units.</param>
    public static Solid Tubes(Paint paint, string text, TypeStyle style, float size, float tube) =>
        Set(text, style, size, shape => Outline(paint, shape, tube));

    /// <summary>How wide a line of text gets.</summary>
    public static float Width(string text, TypeStyle style, float size) => Place(text, style, size).Width;

    /// <summary>Upright letters one below another, from the top down, their middle at the origin.</summary>
    /// <param name="pitch">From one letter to the next.</param>
    public static Solid Column(string text, float pitch, Func<string, Solid> letter)
    {
        var column = new Solid();
        for (int i = 0; i < text.Length; i++) column.Add(letter(text[i].ToString()).Move(0, ((text.Length - 1) / 2f - i) * pitch, 0));
        return column;
    }

    private static (List<(GlyphOutline Glyph, float X)> Glyphs, float Width) Place(string text, TypeStyle style, float size)
    {
        var placed = new List<(GlyphOutline, float)>();
        float beside = Letters.BesideStem(style), pen = 0;
        GlyphOutline? last = null;
        foreach (char c in text)
        {
            var glyph = Letters.Outline(c, style);
            pen += last == null ? -glyph.Left : last.AdvanceTo(glyph, beside) + style.Spacing;
            placed.Add((glyph, pen * size));
            last = glyph;
        }
        return (placed, last == null ? 0 : (pen + last.Right) * size);
    }

    private static Solid Set(string text, TypeStyle style, float size, Func<(Vector2[] Outer, Vector2[][] Holes), Solid> draw)
    {
        var line = new Solid();
        var (glyphs, width) = Place(text, style, size);
        foreach (var (glyph, x) in glyphs)
        {
            Vector2[] Scaled(Vector2[] contour) =>
                Array.ConvertAll(contour, p => new Vector2(p.X * size + x - width / 2, (p.Y - .5f) * size));
            foreach (var (outer, holes) in glyph.Shapes()) line.Add(draw((Scaled(outer), Array.ConvertAll(holes, Scaled))));
        }
        return line;
    }

    private static Solid Fill(Paint paint, (Vector2[] Outer, Vector2[][] Holes) shape)
    {
        var outline = new List<Vector2>(shape.Outer);
        foreach (var hole in shape.Holes) JoinHole(outline, hole);
        var solid = new Solid();
        solid.Faces.Add(new Face(Facing(outline), paint, new SmoothGroup()));
        return solid;
    }

    private static Solid Outline(Paint paint, (Vector2[] Outer, Vector2[][] Holes) shape, float tube)
    {
        var solid = new Solid();
        var group = new SmoothGroup();
        foreach (var contour in shape.Holes.Append(shape.Outer))
        {
            var rim = Array.ConvertAll(contour, p => new Vector3(p, 0));
            var inner = Polygon.Inset(rim, Vector3.UnitZ, tube);
            for (int i = 0; i < rim.Length; i++)
            {
                int k = (i + 1) % rim.Length;
                solid.Faces.Add(new Face([inner[i], inner[k], rim[k], rim[i]], paint, group));
            }
        }
        return solid;
    }

    /// <summary>Cuts a slit from the outline to a hole, so that both become one loop.</summary>
    private static void JoinHole(List<Vector2> outline, Vector2[] hole)
    {
        int from = 0, to = 0;
        float least = float.MaxValue;
        for (int i = 0; i < outline.Count; i++)
        {
            for (int k = 0; k < hole.Length; k++)
            {
                float distance = Vector2.DistanceSquared(outline[i], hole[k]);
                if (distance >= least) continue;
                (least, from, to) = (distance, i, k);
            }
        }
        var around = new List<Vector2>();
        for (int k = 0; k <= hole.Length; k++) around.Add(hole[(to + k) % hole.Length]);
        around.Add(outline[from]);
        outline.InsertRange(from + 1, around);
    }

    /// <summary>Outlines run counter-clockwise with x to the right and y up, as a face that looks towards -z needs them.</summary>
    private static Vector3[] Facing(List<Vector2> outline) => [.. Enumerable.Reverse(outline).Select(p => new Vector3(p, 0))];
}
