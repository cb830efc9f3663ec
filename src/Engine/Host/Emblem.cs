/*
 * Paints filled polygons back to front, each over the last, in fixed coordinates from 0 to 64; a
 * canvas of another size must be scaled by the caller, and the cut corners keep what it held.
 */
using SkiaSharp;

namespace Tarvik.Engine;

/// <summary>A robot's head with a glowing visor.</summary>
internal static class Emblem
{
    /// <summary>Of the square that it fills.</summary>
    public const int Size = 64;

    public static void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        void Shape(uint color, params ReadOnlySpan<float> xy)
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(xy[0], xy[1]);
            // Takes x, y pairs; an odd count would throw at the last one.
            for (int i = 2; i < xy.Length; i += 2) builder.LineTo(xy[i], xy[i + 1]);
            builder.Close();
            using var path = builder.Detach();
            paint.Color = new SKColor(color);
            canvas.DrawPath(path, paint);
        }
        Shape(0xFF10162B, 8, 0, 56, 0, 64, 8, 64, 56, 56, 64, 8, 64, 0, 56, 0, 8);
        Shape(0xFFE8A11C, 4, 6, 26, 24, 20, 34);
        Shape(0xFFE8A11C, 60, 6, 38, 24, 44, 34);
        Shape(0xFFD7DEE8, 18, 18, 32, 12, 46, 18, 50, 38, 42, 54, 32, 59, 22, 54, 14, 38);
        // Reuses the face's points from x = 32 rightwards, so it shades that half exactly.
        Shape(0xFF8A97AB, 32, 12, 46, 18, 50, 38, 42, 54, 32, 59);
        Shape(0xFF10162B, 15, 30, 49, 30, 46, 42, 18, 42);
        Shape(0xFF45E0FF, 19, 33, 30, 35, 29, 39, 20, 39);
        // Mirrors the shape before it, x becoming 64 - x: 19 gives 45.
        Shape(0xFF45E0FF, 45, 33, 34, 35, 35, 39, 44, 39);
    }
}
