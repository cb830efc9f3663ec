using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Random numbers that repeat exactly from their seed, on every machine.</summary>
public sealed class SeededRandom(uint seed)
{
    private uint state = seed == 0 ? 0x9E3779B9 : seed;

    /// <summary>The one source of every draw that names no other; seeded anew for runs that must repeat.</summary>
    public static SeededRandom Shared { get; set; } = new(20261);

    /// <summary>0 up to, but not including, 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216);
    }

    /// <summary>-1 to 1.</summary>
    public float Signed() => Next() * 2 - 1;

    /// <summary>A point in the ball of radius 1, all places alike.</summary>
    public Vector3 InBall()
    {
        while (true)
        {
            var point = new Vector3(Signed(), Signed(), Signed());
            if (point.LengthSquared() <= 1) return point;
        }
    }

    public float Range(float from, float to) => from + (to - from) * Next();

    /// <summary>From the first number up to, but not including, the second.</summary>
    public int Range(int from, int to) => from + (int)(Next() * (to - from));

    /// <summary>A direction of length 1; all are alike likely.</summary>
    public Vector3 OnSphere()
    {
        float height = Signed();
        var (sin, cos) = MathF.SinCos(Next() * MathF.Tau);
        float around = MathF.Sqrt(MathF.Max(0, 1 - height * height));
        return new Vector3(cos * around, height, sin * around);
    }

    /// <summary>A point within the circle of radius 1, evenly spread.</summary>
    public Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(Next() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Next());
    }
}
