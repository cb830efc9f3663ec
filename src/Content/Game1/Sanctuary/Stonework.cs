using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// What the old people built, in the forest and in their sanctuary: blocks with worn edges, on which moss settles by
/// itself. Feet stand at y = 0.
/// </summary>
internal static class Stonework
{
    public static readonly Paint Stone = new(0x9C9484, .3f, 1, 0, Surfaces.Masonry, 26);
    public static readonly Paint Smooth = new(0xB0A692, .35f, .8f, 0, Surfaces.Rock, 30);
    public static readonly Paint Carved = new(0xA89E8A, .4f, 0, 0, Surfaces.CarvedStone, 22);

    /// <summary>The light of the old people, which still burns in some of their signs.</summary>
    public static readonly Paint Rune = new(0x5CFFC8, .5f, 0, .36f);

    /// <summary>Base, drums that are slightly out of line, and a capital; a broken one ends in a slanted drum.</summary>
    public static Solid Column(int seed, float height, float radius, bool isWhole = true)
    {
        var random = new Random(seed);
        float Any() => random.NextSingle() - .5f;
        var column = Solid.Box(Stone, radius * .12f, 0, radius * .3f, 0, radius * 3.1f, radius * .7f, radius * 3.1f);
        column.Add(
            Solid.Lathe(
                Smooth, 12, (radius * 1.4f, radius * .6f), (radius * 1.45f, radius * .85f), (radius * 1.15f, radius * 1.1f),
                (radius, radius * 1.25f)));
        float y = radius * 1.1f;
        float end = isWhole ? height - radius * 1.9f : height;
        float drum = (end - y) / MathF.Max(1, MathF.Round((end - y) / (radius * 2.3f)));
        while (y < end - 1)
        {
            float below = radius * (1 - .16f * y / height), above = radius * (1 - .16f * (y + drum) / height), joint = radius * .07f;
            var part = Solid.Lathe(Smooth, 12, (below - joint, 0), (below, joint), (above, drum - joint), (above - joint, drum), (0, drum))
                .RotY(random.Next(30)).Move(Any() * radius * .1f, y, Any() * radius * .1f);
            y += drum;
            if (!isWhole && y >= end - 1)
            {
                part.Warp(
                    p => p.Y > y - drum / 2
                    ? p with { Y = p.Y - drum * .6f * (.5f + .5f * MathF.Sin(p.X / radius * 2 + p.Z / radius + seed)) }
                    : p);
            }
            column.Add(part);
        }
        if (!isWhole) return column;
        column.Add(
            Solid.Lathe(
                Smooth, 12, (radius * .84f, y), (radius * .95f, y + radius * .1f), (radius * 1.3f, y + radius * .75f),
                (radius * 1.3f, y + radius)));
        column.Add(Solid.Box(Stone, radius * .12f, 0, y + radius * 1.4f, 0, radius * 3, radius * .95f, radius * 3));
        return column;
    }

    /// <summary>Wedge stones between two angles in degrees, in the plane z = 0 around the origin.</summary>
    public static Solid Arch(
        Paint paint, float inner, float outer, float depth, int stones, float from = 0, float to = 180, int seed = 1, float bevel = .5f)
    {
        var arch = new Solid();
        var random = new Random(seed);
        for (int i = 0; i < stones; i++)
        {
            float a = (from + (to - from) * (i + .02f) / stones) * MathF.PI / 180;
            float b = (from + (to - from) * (i + .98f) / stones) * MathF.PI / 180;
            float rim = outer * (1 + .02f * random.NextSingle());
            float half = depth / 2 * (1 + .06f * random.NextSingle());
            Vector3 P(float angle, float radius, float z) => new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius, z);
            arch.Add(Solid.Hull(paint, bevel,
                P(a, inner, -half), P(b, inner, -half), P(a, rim, -half), P(b, rim, -half),
                P(a, inner, half), P(b, inner, half), P(a, rim, half), P(b, rim, half)));
        }
        return arch;
    }

    /// <summary>Courses of blocks along x with a ragged top.</summary>
    /// <param name="ruin">0 is whole, 1 is gone here and there down to the ground.</param>
    public static Solid Wall(int seed, float width, float height, float depth, float ruin, float course = 9)
    {
        var random = new Random(seed);
        var wall = new Solid();
        for (float y = 0; y < height - 1; y += course)
        {
            for (float x = -width / 2; x < width / 2;)
            {
                float length = MathF.Min(course * (1.4f + 1.2f * random.NextSingle()), width / 2 - x);
                float top = height * (1 - ruin * (.5f + .5f * SpatialNoise.At((x + length / 2) / 19, seed, 1)));
                if (y < top && length > 2)
                {
                    wall.Add(
                        Solid.Box(
                            Stone, .5f, x + length / 2, y + course / 2, (random.NextSingle() - .5f) * .9f, length - .15f, course - .1f,
                            depth * (1 + .07f * random.NextSingle())));
                }
                x += length;
            }
        }
        return wall;
    }

    /// <summary>A piece for a place, with the plain shapes that stand for it in the distance.</summary>
    /// <inheritdoc cref="Baked"/>
    public static MeshData Piece(
        Arrangement room, Solid solid, float reach = 22, float maxEdge = 16, float halfFloor = 90, float plainFrom = 460)
    {
        var piece = Baked(solid, reach, maxEdge, halfFloor).ToData();
        room.FromAfar(piece, Baked(solid.Plain(9), reach, maxEdge * 2, halfFloor).ToData(), plainFrom);
        return piece;
    }

    /// <summary>Triangles with baked shade, as if the thing stood on the ground.</summary>
    /// <param name="reach">How far its parts shade each other.</param>
    public static Mesh Baked(Solid solid, float reach = 22, float maxEdge = 16, float halfFloor = 90)
    {
        var mesh = Occlusion.Cull(Mesh.From(solid, maxEdge, .18f));
        var floor = Skin.Ground(Stone, (_, _) => 0, -halfFloor, halfFloor, -halfFloor, halfFloor, halfFloor / 4).ToMesh();
        Occlusion.Bake([mesh, floor], reach, 32, .2f, 1.2f);
        return mesh;
    }
}
