namespace Tarvik.Content.Kit;

/// <summary>Noise over a square from 0 to 1 that repeats without a seam, and what surfaces are drawn with.</summary>
internal static class TileNoise
{
    /// <summary>0 to 1, by chance but always the same.</summary>
    public static float Hash(int x, int y, int seed)
    {
        uint h = (uint)(x * 374761393 + y * 668265263 + seed * 1274126177);
        h = (h ^ h >> 13) * 1274126177;
        h ^= h >> 16;
        h *= 2246822519;
        return (h >> 8 & 0xFFFFFF) / 16777215f;
    }

    /// <summary>Soft noise, 0 to 1, that repeats after a number of cells.</summary>
    public static float Smooth(float x, float y, int period, int seed)
    {
        float fx = MathF.Floor(x), fy = MathF.Floor(y);
        int x0 = Wrapped((int)fx, period), y0 = Wrapped((int)fy, period);
        int x1 = x0 + 1 == period ? 0 : x0 + 1, y1 = y0 + 1 == period ? 0 : y0 + 1;
        float u = x - fx, v = y - fy;
        u = u * u * (3 - 2 * u);
        v = v * v * (3 - 2 * v);
        float a = Hash(x0, y0, seed), b = Hash(x1, y0, seed), c = Hash(x0, y1, seed), d = Hash(x1, y1, seed);
        return a + (b - a) * u + (c - a) * v + (a - b - c + d) * u * v;
    }

    /// <summary>Several sizes of soft noise on top of each other, 0 to 1.</summary>
    public static float Layers(float u, float v, int period, int count, int seed)
    {
        float sum = 0, weight = .5f, total = 0;
        for (int i = 0; i < count; i++)
        {
            sum += weight * Smooth(u * period, v * period, period, seed + i);
            total += weight;
            weight *= .5f;
            period *= 2;
        }
        return sum / total;
    }

    /// <summary>Sharp crests, 0 to 1.</summary>
    public static float Ridges(float u, float v, int period, int count, int seed)
    {
        float sum = 0, weight = .5f;
        for (int i = 0; i < count; i++)
        {
            sum += weight * (1 - MathF.Abs(Smooth(u * period, v * period, period, seed + i) * 2 - 1));
            weight *= .5f;
            period *= 2;
        }
        return sum;
    }

    /// <summary>Distance to the nearest of period × period scattered points, in cells, and a number from 0 to 1 for that point.</summary>
    public static (float Distance, float Id) Cells(float u, float v, int period, int seed)
    {
        float x = u * period, y = v * period, best = 9, id = 0;
        int x0 = (int)MathF.Floor(x), y0 = (int)MathF.Floor(y);
        for (int j = -1; j <= 1; j++)
        {
            for (int i = -1; i <= 1; i++)
            {
                int cx = Wrapped(x0 + i, period), cy = Wrapped(y0 + j, period);
                float dx = x0 + i + Hash(cx, cy, seed) - x;
                float dy = y0 + j + Hash(cx, cy, seed + 50) - y;
                float distance = dx * dx + dy * dy;
                if (distance >= best) continue;
                best = distance;
                id = Hash(cx, cy, seed + 99);
            }
        }
        return (MathF.Sqrt(best), id);
    }

    public static float Step(float from, float to, float x) => Field.Step(from, to, x);

    public static float Fraction(float x) => x - MathF.Floor(x);

    /// <summary>Distance to the border of the cell that x lies in, in cells.</summary>
    public static float ToEdge(float x) => .5f - MathF.Abs(Fraction(x) - .5f);

    /// <summary>1 inside a rectangle in the middle of its cell, with soft borders.</summary>
    public static float Rectangle(float x, float y, float width, float height, float soft) =>
        Step(0, soft, width / 2 - MathF.Abs(x - .5f)) * Step(0, soft, height / 2 - MathF.Abs(y - .5f));

    private static int Wrapped(int i, int period) => (i % period + period) % period;
}
