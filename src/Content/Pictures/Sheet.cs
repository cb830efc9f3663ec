/*
 * Gives callers a canvas to draw on and turns the result into texture bytes. Skia blends here with
 * premultiplied colour, so ToTexture divides the alpha out again and then lets SpreadColor tint
 * the transparent border. The bytes are a copy, so the texture outlives the sheet, which its owner
 * must dispose of.
 */
using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>A whole texture while it is being put together.</summary>
public sealed class Sheet : IDisposable
{
    /// <summary>How far colour spreads under the transparent surroundings, so that smoothing finds no dark fringe.</summary>
    private const int Spread = 4;

    private readonly SKBitmap bitmap;

    public SKCanvas Canvas { get; }

    public SKBitmap Bitmap => bitmap;

    public Sheet(int width, int height)
    {
        bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        Canvas = new SKCanvas(bitmap);
    }

    public void Dispose()
    {
        Canvas.Dispose();
        bitmap.Dispose();
    }

    public TextureData ToTexture(Wrap wrap = Wrap.Clamp)
    {
        int width = bitmap.Width, height = bitmap.Height;
        byte[] rgba = bitmap.GetPixelSpan().ToArray();
        for (int i = 0; i < rgba.Length; i += 4)
        {
            int alpha = rgba[i + 3];
            // Opaque pixels are the same in both forms, and an alpha of 0 would divide by zero.
            if (alpha is 0 or 255) continue;
            // Half the alpha is added to round to the nearest: 64 at alpha 128 becomes 16384 / 128
            // = 128.
            for (int c = 0; c < 3; c++) rgba[i + c] = (byte)Math.Min((rgba[i + c] * 255 + alpha / 2) / alpha, 255);
        }
        SpreadColor(rgba, width, height);
        return new TextureData(width, height, rgba, wrap);
    }

    private static void SpreadColor(byte[] rgba, int width, int height)
    {
        var known = new bool[width * height];
        for (int i = 0; i < known.Length; i++) known[i] = rgba[i * 4 + 3] > 0;
        var found = new List<int>();
        for (int round = 0; round < Spread; round++)
        {
            found.Clear();
            // Leaving out the outermost pixels keeps all four neighbours inside the array.
            for (int y = 1; y < height - 1; y++)
            {
                for (int x = 1; x < width - 1; x++)
                {
                    int i = y * width + x;
                    if (known[i] || !(known[i - 1] | known[i + 1] | known[i - width] | known[i + width])) continue;
                    int from = known[i - 1] ? i - 1 : known[i + 1] ? i + 1 : known[i - width] ? i - width : i + width;
                    rgba.AsSpan(from * 4, 3).CopyTo(rgba.AsSpan(i * 4, 3));
                    found.Add(i);
                }
            }
            // Marked only after the whole round, so colour moves one pixel per round. Alpha stays
            // 0.
            foreach (int i in found) known[i] = true;
        }
    }
}
