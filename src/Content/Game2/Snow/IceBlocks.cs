using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Snow;

/// <summary>"Rocks01GPrefab", "Rocks02GPrefab" and "Rocks06WPrefab": floes that pressure has broken and stood on edge.</summary>
public static class IceBlocks
{
    /// <param name="slabs">How many stand in the heap.</param>
    public static ModelData Build(string name, int seed, int slabs, float size)
    {
        var random = new Random(seed);
        var heap = new Solid();
        for (int i = 0; i < slabs; i++)
        {
            float share = i / (float)slabs, turn = i * 2.4f + random.NextSingle();
            float large = size * (1 - .62f * share) * (.85f + .3f * random.NextSingle());
            var at = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * size * .62f * MathF.Sqrt(share);
            // They lean away from the wind, like a wave that has stopped.
            heap.Add(Shard(random, large).RotZ(-(8 + random.Next(36))).RotY(-45 + random.Next(-50, 50)).Move(at - Vector3.UnitY * 8));
        }
        // The drift that buries their feet.
        heap.Add(
            Solid.Hull(
                SnowPaints.Snow, 2, new(-size, -14, -size * .6f), new(size * .2f, -14, -size), new(size * 1.5f, -14, size * .9f),
                new(size * .8f, -14, size * 1.5f), new(-size * .7f, -14, size * .7f), new(-size * .2f, size * .2f, -size * .1f),
                new(size * .4f, size * .16f, size * .3f), new(0, size * .2f, size * .3f)));
        var mesh = Site.Shaded(heap, size * .4f, shade: .3f);
        return ModelData.Of(name, mesh.ToData());
    }

    /// <summary>A plate that stands on edge, its tip broken to a point.</summary>
    private static Solid Shard(Random random, float size)
    {
        float Any(float low, float high) => low + (high - low) * random.NextSingle();
        float half = size * Any(.34f, .52f), thick = size * Any(.10f, .17f), high = size * Any(1.1f, 1.6f), tip = Any(-.5f, .5f) * half;
        Vector3[] points =
        [
            new(-thick, 0, -half), new(thick, 0, -half), new(-thick, 0, half), new(thick, 0, half),
            new(-thick, high * Any(.4f, .7f), -half * 1.15f), new(thick, high * Any(.4f, .7f), -half * 1.1f), new(-thick * .9f, high * Any(.5f, .85f), half * 1.1f), new(thick * .9f, high * Any(.5f, .8f), half),
            new(-thick * .7f, high, tip), new(thick * .8f, high * .96f, tip + half * .15f),
        ];
        return Solid.Hull(SnowPaints.Slab, size * .014f, points);
    }

    /// <summary>A broken plate that lies flat, its middle at the origin.</summary>
    internal static Solid Slab(Random random, float size, float thickness)
    {
        const int corners = 5;
        var points = new Vector3[corners * 2];
        float start = random.NextSingle() * MathF.Tau;
        for (int i = 0; i < corners; i++)
        {
            float angle = start + (i + .6f * random.NextSingle()) * MathF.Tau / corners,
                radius = size * (.75f + .45f * random.NextSingle());
            points[i] = new(MathF.Cos(angle) * radius, -thickness / 2, MathF.Sin(angle) * radius * .8f);
            points[i + corners] = points[i] * new Vector3(.97f, -1, .97f);
        }
        return Solid.Hull(SnowPaints.Slab, 0, points);
    }
}
