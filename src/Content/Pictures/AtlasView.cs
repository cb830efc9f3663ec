using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>Shows a painted texture over a chequered ground, the way it looks in a game and enlarged.</summary>
internal static class AtlasView
{
    /// <param name="scale">Picture pixels for each of the texture's.</param>
    /// <param name="part">Part of the texture in its own pixels, "left,top,width,height".</param>
    public static void Save(string name, string file, float scale, string? part, bool dark)
    {
        var item = ContentCatalog.Everything().Items.FirstOrDefault(i => i.Kind == ContentKind.Texture && i.Name == name)
            ?? throw new ContentException($"There is no texture named \"{name}\".");
        var texture = (TextureData)item.Make.DynamicInvoke()!;
        float[] area = part == null ? [0, 0, texture.Width, texture.Height] : [.. part.Split(',').Select(float.Parse)];
        using var surface = SKSurface.Create(new SKImageInfo((int)(area[2] * scale), (int)(area[3] * scale)));
        var canvas = surface.Canvas;
        canvas.Clear(dark ? new SKColor(0xFF0A1018) : new SKColor(0xFF5A6470));
        using var tile = new SKPaint { Color = dark ? new SKColor(0xFF101822) : new SKColor(0xFF6E7884) };
        for (int y = 0; y < area[3] * scale; y += 16)
            for (int x = y / 16 % 2 * 16; x < area[2] * scale; x += 32)
                canvas.DrawRect(x, y, 16, 16, tile);
        using var picture = new SKBitmap(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        texture.Rgba.CopyTo(picture.GetPixelSpan());
        canvas.Scale(scale);
        canvas.Translate(-area[0], -area[1]);
        canvas.DrawBitmap(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var image = surface.Snapshot();
        using var png = image.Encode();
        File.WriteAllBytes(file, png.ToArray());
    }
}
