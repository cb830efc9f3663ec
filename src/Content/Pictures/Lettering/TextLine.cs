using SkiaSharp;

namespace Tarvik.Content.Pictures.Lettering;

/// <summary>A line of text with every character in its place, from x 0, on the base line y 0, y downwards.</summary>
public sealed class TextLine
{
    /// <summary>Letters may be narrowed to this before the whole line gets smaller.</summary>
    private const float Narrowest = 0.72f;

    private const float Widest = 1.32f;

    /// <summary>Single digits may be as wide as their place.</summary>
    private const float WidestDigit = 1.75f;

    private readonly List<(GlyphOutline Glyph, float X)> glyphs = [];

    public TypeStyle Style { get; }

    /// <summary>Height of a capital.</summary>
    public float Size { get; }

    /// <summary>From the first character's ink to the last one's.</summary>
    public float Width { get; private set; }

    private TextLine(TypeStyle style, float size)
    {
        Style = style;
        Size = size;
    }

    public static TextLine Set(string text, TypeStyle style, float size)
    {
        var line = new TextLine(style, size);
        float beside = Letters.BesideStem(style);
        float pen = 0;
        GlyphOutline? last = null;
        foreach (char c in text)
        {
            var glyph = Letters.Outline(c, style);
            pen += last == null ? -glyph.Left : last.AdvanceTo(glyph, beside) + style.Spacing;
            if (glyph.Contours.Length > 0) line.glyphs.Add((glyph, pen * size));
            last = glyph;
        }
        if (line.glyphs.Count > 0) line.Width = line.glyphs[^1].X + line.glyphs[^1].Glyph.Right * size;
        return line;
    }

    /// <summary>Sets a text exactly as wide as its place: wider or narrower letters first, then smaller ones.</summary>
    public static TextLine Fit(string text, TypeStyle style, float size, float width)
    {
        var line = Set(text, style, size);
        for (int round = 0; round < 4 && MathF.Abs(line.Width - width) > 0.25f; round++)
        {
            float stretch = Math.Clamp(
                line.Style.Width * width / line.Width, style.Width * Narrowest, style.Width * (text.Length == 1 ? WidestDigit : Widest));
            line = Set(text, line.Style with { Width = stretch }, line.Size);
        }
        int gaps = line.glyphs.Count - 1;
        if (line.Width < width - 0.25f && gaps > 0)
            return Set(text, line.Style with { Spacing = line.Style.Spacing + MathF.Min((width - line.Width) / gaps / size, 0.16f) }, size);
        return line.Width > width + 0.25f ? Set(text, line.Style, line.Size * width / line.Width) : line;
    }

    /// <summary>Where a character's ink begins.</summary>
    public float GlyphLeft(int index) => glyphs[index].X + glyphs[index].Glyph.Left * Size;

    public SKPath ToPath(float x, float y)
    {
        using var path = new SKPathBuilder();
        foreach (var contour in Contours(x, y)) path.AddPoly(contour, true);
        return path.Detach();
    }

    /// <summary>All outlines, one character after the other.</summary>
    public IEnumerable<SKPoint[]> Contours(float x, float y)
    {
        foreach (var (glyph, at) in glyphs)
            foreach (var contour in glyph.Contours)
                yield return [.. contour.Select(p => new SKPoint(x + at + p.X * Size, y - p.Y * Size))];
    }
}
