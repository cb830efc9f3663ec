using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tarvik.Content.Pictures;

/// <summary>Smooth noise in space, fast enough to march through: all octaves read one table of random values.</summary>
public static class Turbulence
{
    private const int Size = 64;
    private const int Mask = Size - 1;

    private static readonly float[] Values = Fill();

    private static float[] Fill()
    {
        var values = new float[Size * Size * Size];
        uint state = 0x9E3779B9;
        for (int i = 0; i < values.Length; i++)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            values[i] = (state >> 8) / 16777216f;
        }
        return values;
    }

    /// <summary>From 0 to 1, a half on average.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Smooth(float x, float y, float z)
    {
        float fx = MathF.Floor(x), fy = MathF.Floor(y), fz = MathF.Floor(z);
        int x0 = (int)fx & Mask, y0 = ((int)fy & Mask) * Size, z0 = ((int)fz & Mask) * Size * Size;
        int x1 = x0 + 1 & Mask, y1 = y0 + Size & (Size * Size - 1), z1 = z0 + Size * Size & (Size * Size * Size - 1);
        x -= fx;
        y -= fy;
        z -= fz;
        x *= x * (3 - 2 * x);
        y *= y * (3 - 2 * y);
        z *= z * (3 - 2 * z);
        float[] v = Values;
        float a = v[z0 + y0 + x0] + (v[z0 + y0 + x1] - v[z0 + y0 + x0]) * x;
        float b = v[z0 + y1 + x0] + (v[z0 + y1 + x1] - v[z0 + y1 + x0]) * x;
        float c = v[z1 + y0 + x0] + (v[z1 + y0 + x1] - v[z1 + y0 + x0]) * x;
        float d = v[z1 + y1 + x0] + (v[z1 + y1 + x1] - v[z1 + y1 + x0]) * x;
        a += (b - a) * y;
        c += (d - c) * y;
        return a + (c - a) * z;
    }

    /// <summary>Twice as fine and turned, so that the table's grid never lines up with itself.</summary>
    private static Vector3 Finer(Vector3 p) => new(
        1.6f * p.Y + 1.2f * p.Z + 7.1f,
        -1.6f * p.X + 0.72f * p.Y - 0.96f * p.Z + 3.7f,
        -1.2f * p.X - 0.96f * p.Y + 1.28f * p.Z + 11.3f);

    /// <summary>Octaves of noise, each half as strong and twice as fine; from 0 to 1.</summary>
    public static float Layers(Vector3 p, int octaves)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int i = 0; i < octaves; i++)
        {
            sum += Smooth(p.X, p.Y, p.Z) * weight;
            total += weight;
            weight *= 0.5f;
            p = Finer(p);
        }
        return sum / total;
    }

    /// <summary>Round swellings with sharp creases between them, like smoke and flames: 0 in a crease, 1 on a swelling.</summary>
    public static float Billows(Vector3 p, int octaves)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int i = 0; i < octaves; i++)
        {
            sum += MathF.Min(MathF.Abs(Smooth(p.X, p.Y, p.Z) * 2 - 1) * 1.7f, 1) * weight;
            total += weight;
            weight *= 0.52f;
            p = Finer(p);
        }
        return sum / total;
    }
}
