/*
 * Finds a colour by blending in a straight line between the two stops around a position, and holds
 * the end colours outside them; stops must come in rising order, at least one.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Colours along a line from 0 to 1. Colours are straight RGBA from 0 to 1, as painters see them.</summary>
public sealed class Ramp
{
    private readonly (float At, Vector4 Color)[] stops;

    public Ramp(params (float At, Vector4 Color)[] stops) => this.stops = stops;

    /// <summary>Evenly spread colours, 0xRRGGBB.</summary>
    public static Ramp Of(params int[] colors) =>
        new([.. colors.Select((c, i) => (colors.Length == 1 ? 0 : i / (colors.Length - 1f), Hex(c)))]);

    public static implicit operator Ramp(int color) => Of(color);

    public static Vector4 Hex(int rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public Vector4 At(float t)
    {
        // Written as a negation so that NaN also ends here with the first colour.
        if (!(t > stops[0].At)) return stops[0].Color;
        for (int i = 1; i < stops.Length; i++)
        {
            if (t > stops[i].At) continue;
            // Here t lies above the previous stop and not above this one, so the divisor is
            // positive even when two stops share a position.
            float part = (t - stops[i - 1].At) / (stops[i].At - stops[i - 1].At);
            return Vector4.Lerp(stops[i - 1].Color, stops[i].Color, part);
        }
        return stops[^1].Color;
    }
}
