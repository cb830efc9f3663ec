/*
 * Covers the forest's floor with ferns and stones, slice by slice along the course. In each slice
 * places are scattered, turned down where the path or other conditions forbid them, and made into
 * two meshes that are placed together at the slice's start. Places hold their distance aside from
 * the course's centre line until they become world positions. Seeds come from the slice's depth,
 * so they differ from slice to slice but not from run to run.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>What grows and lies on the forest's floor, in short slices that are drawn only from near by.</summary>
internal static class Undergrowth
{
    private const float Slice = 125;
    private const float Reach = 300;

    /// <summary>Beyond it, the undergrowth isn't seen from the course.</summary>
    private const float Aside = 240;

    /// <param name="ferns">How thickly they stand at a depth, 0 to 1.</param>
    public static void Strew(Arrangement room, Course course, Func<float, float> ferns)
    {
        for (float z = -125; z < course.Length + 500; z += Slice)
        {
            var origin = new Vector3(0, 0, z);
            // The mesh is built in world positions, so it is moved back by the origin it will be
            // placed at.
            var fern = Ferns(course, z, ferns).Move(-origin);
            var stones = Stones(course, z).Move(-origin);
            room.Add(Mesh.ToData((SurfaceKind.Foliage, fern), (SurfaceKind.Solid, stones)), origin, reach: Reach);
        }
    }

    private static Mesh Ferns(Course course, float from, Func<float, float> thickness)
    {
        var cards = new Cards(ForestPaints.Fern, (int)from + 1000);
        var places = Scatter.Points((int)from + 2000, 3500, new(-Aside, from), new(Aside, from + Slice), 8.3f, (aside, z) =>
        {
            float off = MathF.Abs(aside - ForestGround.PathAt(z));
            // Noise has to exceed .75 where the thickness is 0, 0 where it is .5, and -.75 where
            // it is 1.
            bool isThick = SpatialNoise.At(aside / 30, 8, z / 30) > .75f - 1.5f * thickness(z);
            return off > 14 && isThick && !IsWet(aside, z) ? Ground(course, aside, z) : null;
        });
        foreach (var p in places)
        {
            bool isNear = MathF.Abs(p.X) < 120;
            float shade = .5f + .5f * SpatialNoise.At(p.X / 30, 2, p.Z / 30);
            float light = .78f + .22f * ForestGround.SunAt(p.X, p.Z);
            // Only here does the distance aside become a world x; noise, path and sun above need
            // it without the course's bend.
            var foot = p with { X = p.X + course.CenterAt(p.Z).X, Y = p.Y - .4f };
            cards.Tuft(
                foot, isNear ? 6 : 4, isNear ? 4.4f : 5.5f, isNear ? 9 : 11, 1.1f,
                Vector3.Lerp(Paint.Hex(0x5E8A34), Paint.Hex(0xA8BA50), shade) * light);
        }
        return cards.ToMesh();
    }

    private static Mesh Stones(Course course, float from)
    {
        var stones = new List<Mesh>();
        foreach (var p in Scatter.Points((int)from + 3000, 34, new(-Aside, from), new(Aside, from + Slice), 17, (aside, z) =>
            MathF.Abs(aside - ForestGround.PathAt(z)) > 20 ? Ground(course, aside, z) : null))
        {
            int seed = (int)(p.X * 13 + p.Z * 7);
            // Squaring favours small stones: a noise of .5 gives 3.2, one of 1 gives 8.1. The size
            // also picks the boulder's detail below.
            float size = 1.6f + 6.5f * MathF.Pow(MathF.Abs(SpatialNoise.At(p.X, 1, p.Z)), 2);
            var place = p with { X = p.X + course.CenterAt(p.Z).X, Y = p.Y + size * .2f };
            stones.Add(Skin.Boulder(ForestPaints.Rock, seed, new Vector3(size * 1.4f, size, size * 1.2f), size > 6 ? 2 : size > 2.6f ? 1 : 0)
                .Apply(Matrix4x4.CreateRotationY(seed) * Matrix4x4.CreateTranslation(place)).ToMesh());
        }
        return Mesh.Join(stones);
    }

    private static bool IsWet(float aside, float z) => Level2.Wetness(z) > .2f && MathF.Abs(aside - Level2.BrookAt(z)) < 56;

    private static float Ground(Course course, float aside, float z) => course.GroundAt(course.CenterAt(z).X + aside, z);
}
