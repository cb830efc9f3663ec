/*
 * Turns the contours of a Shape into a grid of signed distances, computed once in the constructor.
 * The contours become a list of sides in sample coordinates, Measure fills in the unsigned
 * distance and facing of the nearest side, and Sign then negates what lies outside, so it has to
 * run after Measure. Only at the end are distances scaled from samples back to pixels. Samples sit
 * at the centres of their cells, hence the 0.5 added to x and y throughout.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Tarvik.Content.Pictures;

/// <summary>
/// How far every sample of a picture lies inside a shape (outside: negative), and which way the nearest side faces.
/// Outlines, glows and bevels are all read from it.
/// </summary>
public sealed class DistanceField
{
    /// <summary>Sides are sorted out for squares of samples this wide.</summary>
    private const int Tile = 32;

    /// <summary>
    /// Counted in samples, not pixels: at density 4, a width of 80 covers 20 pixels.
    /// </summary>
    public int Width { get; }

    public int Height { get; }

    /// <summary>
    /// Row by row, sample (x, y) at y * Width + x. A shape without sides leaves -1e6 everywhere,
    /// which reads as far outside.
    /// </summary>
    public float[] Inside { get; }

    /// <summary>
    /// Unit normal of the nearest side, pointing left of its direction of travel as seen with y
    /// downwards. It faces out of a contour that runs clockwise on screen and into one that runs
    /// the other way.
    /// </summary>
    public float[] FacingX { get; }

    public float[] FacingY { get; }

    /// <param name="density">Samples a pixel, along each axis.</param>
    public DistanceField(Shape shape, float left, float top, int width, int height, float density)
    {
        Width = width;
        Height = height;
        Inside = new float[width * height];
        FacingX = new float[width * height];
        FacingY = new float[width * height];
        var sides = new List<Side>();
        foreach (var contour in shape.Contours)
        {
            // The modulo joins the last point to the first, so contours need not repeat their
            // starting point.
            for (int i = 0; i < contour.Length; i++)
            {
                var a = (contour[i] - new Vector2(left, top)) * density;
                var b = (contour[(i + 1) % contour.Length] - new Vector2(left, top)) * density;
                var way = b - a;
                float length = way.Length();
                // Sides of almost no length are dropped, because both the inverse square and the
                // normal divide by the length.
                if (length > 1e-4f) sides.Add(new Side(a, way, 1 / (length * length), new Vector2(way.Y, -way.X) / length));
            }
        }
        if (sides.Count == 0)
        {
            Array.Fill(Inside, -1e6f);
            return;
        }
        Measure(sides);
        Sign(sides);
        float unit = 1 / density;
        for (int i = 0; i < Inside.Length; i++) Inside[i] *= unit;
    }

    private void Measure(List<Side> sides)
    {
        var near = new List<Side>();
        var away = new float[sides.Count];
        // A sample lies at most half a tile's diagonal, about 22.6, from the middle. Its nearest
        // side can therefore be at most twice that, about 45.3, farther from the middle than the
        // closest one; 32 * 1.42 = 45.4 just covers it. A smaller factor could lose the true
        // nearest side.
        float reach = Tile * 1.42f;
        for (int top = 0; top < Height; top += Tile)
        {
            for (int left = 0; left < Width; left += Tile)
            {
                var middle = new Vector2(left + Tile / 2f, top + Tile / 2f);
                float closest = float.MaxValue;
                for (int i = 0; i < sides.Count; i++)
                {
                    away[i] = sides[i].Distance(middle);
                    closest = MathF.Min(closest, away[i]);
                }
                near.Clear();
                for (int i = 0; i < sides.Count; i++)
                    if (away[i] <= closest + reach) near.Add(sides[i]);
                for (int y = top; y < Math.Min(top + Tile, Height); y++) MeasureRow(near, left, Math.Min(left + Tile, Width), y);
            }
        }
    }

    private void MeasureRow(List<Side> near, int from, int to, int y)
    {
        int lanes = Vector<float>.Count;
        Span<float> steps = stackalloc float[lanes];
        for (int i = 0; i < lanes; i++) steps[i] = i;
        var step = new Vector<float>(steps);
        Span<float> last = stackalloc float[lanes * 3];
        for (int x = from; x < to; x += lanes)
        {
            var px = new Vector<float>(x + 0.5f) + step;
            var best = new Vector<float>(float.MaxValue);
            var facingX = Vector<float>.Zero;
            var facingY = Vector<float>.Zero;
            foreach (ref readonly var side in CollectionsMarshal.AsSpan(near))
            {
                var ax = px - new Vector<float>(side.Start.X);
                float ay = y + 0.5f - side.Start.Y;
                var along = (ax * side.Way.X + new Vector<float>(ay * side.Way.Y)) * side.InverseSquare;
                along = Vector.Min(Vector.Max(along, Vector<float>.Zero), Vector<float>.One);
                var dx = ax - along * side.Way.X;
                var dy = new Vector<float>(ay) - along * side.Way.Y;
                var square = dx * dx + dy * dy;
                // Strictly less, so where two sides are equally near, as at a shared corner, the
                // earlier one gives the facing.
                var closer = Vector.LessThan(square, best);
                best = Vector.ConditionalSelect(closer, square, best);
                facingX = Vector.ConditionalSelect(closer, new Vector<float>(side.Facing.X), facingX);
                facingY = Vector.ConditionalSelect(closer, new Vector<float>(side.Facing.Y), facingY);
            }
            var distance = Vector.SquareRoot(best);
            int at = y * Width + x;
            if (x + lanes <= to)
            {
                distance.CopyTo(Inside, at);
                facingX.CopyTo(FacingX, at);
                facingY.CopyTo(FacingY, at);
                continue;
            }
            // A full vector would run past the end of the row, over samples of the next row that
            // are already measured, or past the array. The rest goes through a buffer and only to
            // - x values are copied.
            distance.CopyTo(last);
            facingX.CopyTo(last[lanes..]);
            facingY.CopyTo(last[(2 * lanes)..]);
            for (int i = 0; i < to - x; i++)
            {
                Inside[at + i] = last[i];
                FacingX[at + i] = last[lanes + i];
                FacingY[at + i] = last[2 * lanes + i];
            }
        }
    }

    /// <summary>Makes the distance negative wherever a row of samples is outside.</summary>
    private void Sign(List<Side> sides)
    {
        var crossings = new List<float>();
        for (int y = 0; y < Height; y++)
        {
            crossings.Clear();
            float line = y + 0.5f;
            foreach (var side in sides)
            {
                float end = side.Start.Y + side.Way.Y;
                // Skips sides that don't cross the line, level ones included, so the division by
                // Way.Y never meets zero.
                if (side.Start.Y > line == end > line) continue;
                crossings.Add(side.Start.X + side.Way.X * (line - side.Start.Y) / side.Way.Y);
            }
            crossings.Sort();
            int next = 0;
            for (int x = 0; x < Width; x++)
            {
                while (next < crossings.Count && crossings[next] <= x + 0.5f) next++;
                // Even-odd rule: with crossings at 2 and 5, samples 2 to 4 have passed one and
                // stay positive, while the others have passed none or two and turn negative.
                if (next % 2 == 0) Inside[y * Width + x] = -Inside[y * Width + x];
            }
        }
    }

    private readonly record struct Side(Vector2 Start, Vector2 Way, float InverseSquare, Vector2 Facing)
    {
        public float Distance(Vector2 p)
        {
            // The same clamped projection as in MeasureRow, for a single point: beyond either end,
            // the distance is to the end point.
            var away = p - Start;
            return (away - Way * Math.Clamp(Vector2.Dot(away, Way) * InverseSquare, 0, 1)).Length();
        }
    }
}
