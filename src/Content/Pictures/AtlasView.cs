/*
 * Paints textures by name and writes them into one picture, for looking at them outside a game.
 * Save makes each texture with its catalog factory, settles on one area for all of them and draws
 * each into a cell of a grid. Outline then adds the rectangles from the sprite table while the
 * canvas still has that cell's transform.
 */
using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>Shows painted textures over a chequered ground, the way they look in a game and enlarged.</summary>
internal static class AtlasView
{
    private const int Columns = 4;

    /// <param name="names">One texture, or several with commas between them: they are shown side by side.</param>
    /// <param name="scale">Picture pixels for each of the texture's.</param>
    /// <param name="outlined">Draws the sprites' rectangles.</param>
    /// <param name="part">Part of the texture in its own pixels, "left,top,width,height".</param>
    public static void Save(string names, string file, float scale, string? part, bool dark, bool outlined)
    {
        var catalog = ContentCatalog.Everything();
        var textures = new List<TextureData>();
        foreach (string name in names.Split(','))
        {
            // Names are compared as they were split, so a blank after a comma counts as part of
            // the name. An exception inside the factory arrives wrapped in a
            // TargetInvocationException, because of DynamicInvoke.
            var item = catalog.Find(ContentKind.Texture, name) ?? throw new ContentException($"There is no texture named \"{name}\".");
            textures.Add((TextureData)item.Make.DynamicInvoke()!);
        }
        // The greatest width and height may come from different textures: 1024 by 256 and 512 by
        // 512 give cells for 1024 by 512. A given part needs all four numbers.
        float[] area = part == null
            ? [0, 0, textures.Max(t => t.Width), textures.Max(t => t.Height)]
            : [.. part.Split(',').Select(float.Parse)];
        int wide = (int)(area[2] * scale), high = (int)(area[3] * scale);
        // Rows are rounded up: five textures take 4 columns and (5 + 3) / 4 = 2 rows.
        int columns = Math.Min(textures.Count, Columns), rows = (textures.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(wide * columns, high * rows));
        var canvas = surface.Canvas;
        canvas.Clear(dark ? new SKColor(0xFF0A1018) : new SKColor(0xFF5A6470));
        using var tile = new SKPaint { Color = dark ? new SKColor(0xFF101822) : new SKColor(0xFF6E7884) };
        // Odd rows of squares start 16 pixels further right, and the gaps between squares show the
        // cleared colour.
        for (int y = 0; y < high * rows; y += 16)
            for (int x = y / 16 % 2 * 16; x < wide * columns; x += 32)
                canvas.DrawRect(x, y, 16, 16, tile);
        for (int i = 0; i < textures.Count; i++)
        {
            var texture = textures[i];
            using var picture = new SKBitmap(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            texture.Rgba.CopyTo(picture.GetPixelSpan());
            canvas.Save();
            // The order matters: cell offset and clip are in picture pixels, so they come before
            // the scale, while the shift to the area's corner is in texture pixels and comes after
            // it. The clip keeps a texture out of its neighbours' cells.
            canvas.Translate(i % columns * wide, i / columns * high);
            canvas.ClipRect(new SKRect(0, 0, wide, high));
            canvas.Scale(scale);
            canvas.Translate(-area[0], -area[1]);
            canvas.DrawBitmap(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            if (outlined) Outline(canvas, names.Split(',')[i], texture.Width);
            canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var png = image.Encode();
        File.WriteAllBytes(file, png.ToArray());
    }

    private static void Outline(SKCanvas canvas, string name, int size)
    {
        // A texture that is not in the atlas list has no sprite table, so it stays without
        // outlines.
        if (Array.Find(AtlasTexture.All, t => t.Name == name) is not { } atlas) return;
        // Skia draws a stroke of width 0 one pixel wide at any scale.
        using var line = new SKPaint { Style = SKPaintStyle.Stroke, Color = SKColors.Yellow, StrokeWidth = 0 };
        foreach (var s in AtlasSprite.Of(atlas.Table))
        {
            // The table's pixels may be coarser than the painted ones: 1024 painted over a
            // TextureSize of 512 gives 2, so a Left of 10 is drawn at 20.
            float fine = size / (float)s.TextureSize;
            if (s.Texture == atlas.Index) canvas.DrawRect(s.Left * fine, s.Top * fine, s.Width * fine, s.Height * fine, line);
        }
    }
}
