using System.Numerics;

namespace Tarvik.Engine;

public enum Alignment : byte
{
    Left,
    Center,
    Right,
}

/// <summary>One line of text, or several parted by line breaks, centred up and down in its rectangle.</summary>
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";

    /// <summary>Height of a line in units of the canvas.</summary>
    public float Size { get; set; } = 32;

    public Alignment Alignment { get; set; } = Alignment.Center;

    /// <summary>Its alpha fades the text alone.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Height of a capital, and from line to line, for text of size 1.</summary>
    private const float Capital = 23 / 32f;
    private const float LineHeight = 1.25f;

    /// <summary>Letters throw a small shadow, so that they can be read on any ground.</summary>
    private const float ShadowOffset = 0.05f;
    private const float ShadowAlpha = 0.6f;

    private static FontData? glyphs;

    internal override void Draw(CanvasPainter painter, float alpha)
    {
        if (Text.Length == 0) return;
        glyphs ??= FontData.Read(Assets.Bytes("font-metrics"));
        var texture = Assets.Texture("font");
        var frame = Rectangle.Measure();
        // Pixels of the picture for a text of size 1; glyphs are measured at size 32.
        float size = Size * frame.Scale.Y;
        var min = Rectangle.PixelMin;
        var max = Rectangle.PixelMax;
        int lines = 1;
        foreach (char c in Text) lines += c == '\n' ? 1 : 0;
        float y = (min.Y + max.Y - Capital * size + (lines - 1) * LineHeight * size) / 2;
        for (int start = 0; start <= Text.Length; y -= LineHeight * size)
        {
            int end = Text.IndexOf('\n', start);
            if (end < 0) end = Text.Length;
            var line = Text.AsSpan(start, end - start);
            float width = 0;
            foreach (char c in line) width += glyphs[c].Advance * size / 32;
            float x = Alignment switch
            {
                Alignment.Left => min.X,
                Alignment.Right => max.X - width,
                _ => (min.X + max.X - width) / 2,
            };
            float shadow = ShadowOffset * size;
            Write(
                painter, texture, line, new Vector2(x + shadow, y - shadow), size / 32,
                Color.Black with { A = Color.A * alpha * ShadowAlpha });
            Write(painter, texture, line, new Vector2(x, y), size / 32, Color with { A = Color.A * alpha });
            start = end + 1;
        }
    }

    private static void Write(CanvasPainter painter, Texture texture, ReadOnlySpan<char> line, Vector2 pen, float scale, Color color)
    {
        foreach (char c in line)
        {
            ref readonly var glyph = ref glyphs![c];
            if (glyph.MaxX > glyph.MinX)
            {
                painter.Add(
                    texture, pen + new Vector2(glyph.MinX, glyph.MinY) * scale, pen + new Vector2(glyph.MaxX, glyph.MaxY) * scale,
                    new Vector2(glyph.Left, glyph.Bottom), new Vector2(glyph.Right, glyph.Top), color);
            }
            pen.X += glyph.Advance * scale;
        }
    }
}
