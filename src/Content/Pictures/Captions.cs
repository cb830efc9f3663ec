using System.Numerics;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Words and digits set into a sprite's rectangle.</summary>
public static class Captions
{
    /// <summary>Katakana carry their marks above the height of a capital.</summary>
    private const float Marks = 0.17f;

    /// <summary>Words are drawn out this much to fill their place, no more: neighbours should look alike.</summary>
    private const float Widening = 1.14f;

    /// <summary>One line as large as the sprite allows, its base line where the sprite's pivot asks for it.</summary>
    /// <param name="finish">Gets the height of a capital.</param>
    public static void Write(Board board, AtlasSprite sprite, string text, TypeStyle style, Func<float, Finish> finish, bool left = false)
    {
        bool standsOnPivot = sprite.PivotY > sprite.Height * 0.7f;
        float foot = standsOnPivot ? sprite.Height - sprite.PivotY : 0;
        Write(board, text, style, finish, 0, 0, sprite.Width, sprite.Height, foot, left || sprite.PivotX <= 1);
    }

    /// <param name="foot">Rows kept free below the base line; 0 centres the line.</param>
    public static void Write(
        Board board, string text, TypeStyle style, Func<float, Finish> finish, float x, float y, float width, float height, float foot = 0,
        bool left = false)
    {
        float above = text.Any(KanaMarks.Contains) ? Marks : 0;
        float below = foot == 0 && text.Any(Hanging.Contains) ? Letters.Descent : 0;
        float size = height;
        Finish work;
        do
        {
            size *= 0.985f;
            work = finish(size);
        }
        while (size * (1 + above + below) + MathF.Max(foot, work.Reach + work.Depth.Y) + work.Reach + 0.3f > height);
        float room = width - 2 * work.Reach - work.Depth.X - 0.6f;
        var line = TextLine.Set(text, style, size);
        if (line.Width > room || !left) line = TextLine.Fit(text, style, size, MathF.Min(room, line.Width * Widening));
        if (line.Size != size) work = finish(line.Size);
        float total = line.Size * (1 + above - below) + work.Depth.Y;
        float baseLine = foot > 0
            ? y + height - MathF.Max(foot, work.Reach + work.Depth.Y) - (size - line.Size) / 2
            : y + (height + total) / 2 - work.Depth.Y;
        float start = left ? x + work.Reach + 0.3f : x + (width - line.Width - work.Depth.X) / 2;
        board.Build(Shape.Text(line, start, baseLine), work, baseLine - line.Size, baseLine);
    }

    /// <summary>One digit of a font whose digits all have the same proportions.</summary>
    /// <param name="ink">How wide a 0 is: where digits are set closer than their sprites are wide, less than those.</param>
    public static void Digit(Board board, AtlasSprite sprite, char c, TypeStyle style, Func<float, Finish> finish, float ink = 0)
    {
        // Digits stand on their pivot if it is near the foot of the sprite.
        float high = sprite.PivotY > sprite.Height * 0.7f ? MathF.Min(sprite.Height, sprite.PivotY + 2) : sprite.Height;
        float size = high;
        Finish work;
        do
        {
            size *= 0.99f;
            work = finish(size);
        }
        while (size + 2 * work.Reach + work.Depth.Y + 0.3f > high);
        float room = (ink > 0 ? ink : sprite.Width) - 2 * work.Reach - 0.4f;
        if (c != '1' || ink > 0) style = TextLine.Fit("0", style, size, room).Style;
        var line = TextLine.Set(c.ToString(), style, size);
        if (line.Width > sprite.Width - 2 * work.Reach)
            line = TextLine.Fit(c.ToString(), style, size, sprite.Width - 2 * work.Reach - 0.4f);
        float foot = (high + size - work.Depth.Y) / 2;
        board.Build(Shape.Text(line, (sprite.Width - line.Width) / 2, foot), work, foot - size, foot);
    }

    /// <summary>Lines of text in letters of one size, one below the other.</summary>
    public static void Paragraph(
        Board board, ReadOnlySpan<string> lines, TypeStyle style, Func<float, Finish> finish, float x, float y, float width, float height,
        bool left = false)
    {
        const float Leading = 1.5f;
        float widest = 0;
        foreach (string line in lines) widest = MathF.Max(widest, TextLine.Set(line, style, 1).Width);
        float size = MathF.Min(height / (Leading * lines.Length - 0.14f), width / (widest + 0.3f));
        var work = finish(size);
        float foot = y + (height - Leading * size * (lines.Length - 1) + size * 0.9f) / 2;
        foreach (string text in lines)
        {
            var line = TextLine.Set(text, style, size);
            board.Build(Shape.Text(line, left ? x + work.Reach : x + (width - line.Width) / 2, foot), work, foot - size, foot);
            foot += Leading * size;
        }
    }

    /// <summary>Characters that reach below the base line.</summary>
    private const string Hanging = "gjpqy,;Q()[]{}_";

    private const string KanaMarks = "ガギグゲゴザジズゼゾダヂヅデドバビブベボパピプペポヴ";

    /// <summary>One character of a text font: the pen moves on by the sprite's width less <paramref name="margins"/>.</summary>
    public static void Character(
        Board board, AtlasSprite sprite, char c, TypeStyle style, float capital, float margins, Func<float, Finish> finish)
    {
        float advance = sprite.Width - margins;
        var outline = Letters.Outline(c, style);
        for (int round = 0; round < 5 && MathF.Abs(outline.Advance * capital - advance) > 0.05f; round++)
        {
            style = style with { Width = Math.Clamp(style.Width * advance / (outline.Advance * capital), 0.5f, 2) };
            outline = Letters.Outline(c, style);
        }
        float pen = margins / 2 + (advance - outline.Advance * capital) / 2;
        var shape = Shape.Empty;
        foreach (var contour in outline.Contours.Where(k => k.Length > 2))
        {
            shape = Shape.Xor(
                shape, Shape.Polygon([.. contour.Select(p => new Vector2(pen + p.X * capital, sprite.PivotY - p.Y * capital))]));
        }
        if (outline.Contours.Length > 0) board.Build(shape, finish(capital), sprite.PivotY - capital, sprite.PivotY);
    }
}
