using System.Numerics;

namespace Tarvik.Content.Pictures.Lettering;

/// <summary>
/// One character as straight-sided shapes, for painting and for modelling. Lengths are in heights of a capital,
/// y upwards from the base line, x to the right from the pen.
/// </summary>
public sealed class GlyphOutline
{
    /// <summary>Heights at which the shape's edges are measured for spacing.</summary>
    private const int Bands = 14;

    private const float LowestBand = -0.02f;
    private const float HighestBand = 1.02f;

    /// <summary>White space deeper than this into a letter no longer counts as space beside it.</summary>
    private const float DeepestSpace = 0.24f;

    /// <summary>Marks a height at which the letter has no ink at all.</summary>
    private const float Empty = 0.3f;

    private readonly float[] spaceLeft = new float[Bands];
    private readonly float[] spaceRight = new float[Bands];

    /// <summary>Closed outlines: solid ones run counter-clockwise, holes clockwise.</summary>
    public Vector2[][] Contours { get; }

    /// <summary>Where the ink begins and ends.</summary>
    public float Left { get; private set; }

    public float Right { get; private set; }

    /// <summary>How far the pen moves on to the next character of ordinary text.</summary>
    public float Advance { get; private set; }

    internal GlyphOutline(List<Vector2[]> contours, float besideStem, float blankWidth)
    {
        Contours = [.. contours];
        Advance = blankWidth;
        if (contours.Count == 0) return;
        Orient();
        Left = Contours.Min(c => c.Min(p => p.X));
        Right = Contours.Max(c => c.Max(p => p.X));
        MeasureSides();
        float before = MathF.Max(besideStem - 0.8f * Mean(spaceLeft), besideStem * 0.2f);
        float after = MathF.Max(besideStem - 0.8f * Mean(spaceRight), besideStem * 0.2f);
        float shift = before - Left;
        foreach (var contour in Contours)
            for (int i = 0; i < contour.Length; i++) contour[i].X += shift;
        Advance = Right - Left + before + after;
        Right += shift;
        Left = before;
    }

    /// <summary>Where the next character's pen goes in lettering that is looked at: evens out the space between the two shapes.</summary>
    public float AdvanceTo(GlyphOutline next, float besideStem)
    {
        if (Contours.Length == 0 || next.Contours.Length == 0) return Advance;
        float space = 0, nearest = float.MaxValue;
        int counted = 0;
        for (int i = 0; i < Bands; i++)
        {
            if (spaceRight[i] == Empty && next.spaceLeft[i] == Empty) continue;
            counted++;
            float between = spaceRight[i] + next.spaceLeft[i];
            nearest = MathF.Min(nearest, between);
            space += MathF.Min(between, DeepestSpace * 1.6f);
        }
        float gap = MathF.Max(2 * besideStem - 0.85f * space / Math.Max(counted, 1), besideStem * 0.7f - nearest);
        return Right + gap - next.Left;
    }

    /// <summary>The solid shapes with their holes, as extruding needs them.</summary>
    public IEnumerable<(Vector2[] Outer, Vector2[][] Holes)> Shapes()
    {
        foreach (var outer in Contours.Where(c => Area(c) > 0))
            yield return (outer, [.. Contours.Where(c => Area(c) < 0 && Contains(outer, c[0]))]);
    }

    private void Orient()
    {
        foreach (var contour in Contours)
        {
            int around = Contours.Count(other => other != contour && Contains(other, contour[0]));
            if (Area(contour) > 0 != (around % 2 == 0)) Array.Reverse(contour);
        }
    }

    private void MeasureSides()
    {
        Array.Fill(spaceLeft, Empty);
        Array.Fill(spaceRight, Empty);
        for (int band = 0; band < Bands; band++)
        {
            for (int part = 0; part < 3; part++)
            {
                float y = LowestBand + (HighestBand - LowestBand) * (band + (part + 0.5f) / 3) / Bands;
                foreach (var contour in Contours)
                {
                    for (int i = 0; i < contour.Length; i++)
                    {
                        var a = contour[i];
                        var b = contour[(i + 1) % contour.Length];
                        if (a.Y > y == b.Y > y) continue;
                        float x = a.X + (b.X - a.X) * (y - a.Y) / (b.Y - a.Y);
                        spaceLeft[band] = MathF.Min(spaceLeft[band], MathF.Min(x - Left, DeepestSpace));
                        spaceRight[band] = MathF.Min(spaceRight[band], MathF.Min(Right - x, DeepestSpace));
                    }
                }
            }
        }
    }

    private static float Mean(float[] space)
    {
        float sum = 0;
        int counted = 0;
        foreach (float s in space)
        {
            if (s == Empty) continue;
            sum += s;
            counted++;
        }
        return counted == 0 ? 0 : sum / counted;
    }

    private static float Area(Vector2[] contour)
    {
        float sum = 0;
        for (int i = 0; i < contour.Length; i++)
        {
            var a = contour[i];
            var b = contour[(i + 1) % contour.Length];
            sum += a.X * b.Y - b.X * a.Y;
        }
        return sum / 2;
    }

    private static bool Contains(Vector2[] contour, Vector2 p)
    {
        bool inside = false;
        for (int i = 0; i < contour.Length; i++)
        {
            var a = contour[i];
            var b = contour[(i + 1) % contour.Length];
            if (a.Y > p.Y != b.Y > p.Y && p.X < a.X + (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y)) inside = !inside;
        }
        return inside;
    }
}
