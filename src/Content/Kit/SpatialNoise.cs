/*
 * Makes noise by hashing the corners of a unit grid and blending the eight around a point, which
 * Layers and Ridges sum at scales each about twice as fine and half as strong as the last.
 */
using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Smooth noise in space; the same everywhere and always.</summary>
public static class SpatialNoise
{
    /// <summary>-1 to 1, with features about one unit wide.</summary>
    public static float At(float x, float y, float z)
    {
        // Floor, unlike a plain cast, also rounds down below zero: -.3 lies in cell -1 at .7, so
        // the pattern runs on across zero.
        float fx = MathF.Floor(x), fy = MathF.Floor(y), fz = MathF.Floor(z);
        int ix = (int)fx, iy = (int)fy, iz = (int)fz;
        float u = Soft(x - fx), v = Soft(y - fy), w = Soft(z - fz);
        float Row(int dy, int dz) => Mix(Hash(ix, iy + dy, iz + dz), Hash(ix + 1, iy + dy, iz + dz), u);
        return Mix(Mix(Row(0, 0), Row(1, 0), v), Mix(Row(0, 1), Row(1, 1), v), w);
    }

    public static float At(Vector3 p) => At(p.X, p.Y, p.Z);

    /// <summary>Several sizes of noise on top of each other, about -1 to 1.</summary>
    public static float Layers(float x, float y, float z, int count = 4)
    {
        // Four layers weigh .5 + .25 + .125 + .0625 = .9375, so the sum stays within -1 to 1.
        float sum = 0, weight = .5f;
        for (int i = 0; i < count; i++)
        {
            sum += weight * At(x, y, z);
            (x, y, z) = (x * 2.03f + 17, y * 2.03f + 5, z * 2.03f + 31);
            weight *= .5f;
        }
        return sum;
    }

    /// <summary>Sharp crests, 0 to 1.</summary>
    public static float Ridges(float x, float y, float z, int count = 4)
    {
        float sum = 0, weight = .5f;
        for (int i = 0; i < count; i++)
        {
            // The crest is highest where the noise passes through zero; squaring narrows it.
            float crest = 1 - MathF.Abs(At(x, y, z));
            sum += weight * crest * crest;
            (x, y, z) = (x * 2.07f + 11, y * 2.07f + 3, z * 2.07f + 23);
            weight *= .5f;
        }
        return sum;
    }

    private static float Hash(int x, int y, int z)
    {
        // The products may exceed an int, for z from 2 on, and must wrap around; in a checked
        // context they would throw.
        uint h = (uint)(x * 374761393 + y * 668265263 + z * 1440662683);
        h = (h ^ h >> 13) * 1274126177;
        return (h >> 8 & 0xFFFF) / 32767.5f - 1;
    }

    /// <summary>
    /// The slope is zero at both ends, so neighbouring cells join without a kink; .25 gives .156.
    /// </summary>
    private static float Soft(float t) => t * t * (3 - 2 * t);

    private static float Mix(float a, float b, float t) => a + (b - a) * t;
}
