using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>The forest's floor: a trodden path, soil and moss, the bed of the brook.</summary>
internal static class ForestGround
{
    /// <summary>How far it is modelled to both sides of the course.</summary>
    private const float Reach = 560;
    private const float Before = -260;
    private const float Beyond = 2100;
    private const float Cell = 11.5f;

    private const float BedWidth = 48;
    private static readonly Vector3 Gravel = Paint.Hex(0x7E7A68);

    /// <summary>How far beside the course's middle the path runs.</summary>
    public static float PathAt(float z) =>
        (16 * MathF.Sin(z / 150) + 9 * MathF.Sin(z / 61 + 2)) * Field.Step(Level2.Ruins + 500, Level2.Ruins, z) + BesideBrook(z);

    /// <summary>
    /// 1 where the roof of leaves lets the sun through, 0 in its shade. Beams fall where it does, and goals always stand in light.
    /// </summary>
    public static float SunAt(float aside, float z)
    {
        float gap = Field.Step(-.10f, .10f, SpatialNoise.Layers(aside / 62, 21, z / 84, 2));
        foreach (var ring in ForestRuins.Rings)
            gap = MathF.Max(gap, Field.Step(150, 70, MathF.Abs(z - ring.Z)) * Field.Step(190, 90, MathF.Abs(aside)));
        // So does the place of the fight.
        var (arena, radius) = Level2.Course.Arena!.Value;
        float off = Vector2.Distance(new(Level2.Course.CenterAt(z).X + aside, z), new(arena.X, arena.Z));
        return MathF.Max(gap, Field.Step(radius * .8f, radius * .45f, off));
    }

    /// <summary>What is seen: the course's ground, with the brook's bed dug into it.</summary>
    public static float At(float aside, float z)
    {
        float height = Level2.Course.GroundAt(Level2.Course.CenterAt(z).X + aside, z);
        float wet = Level2.Wetness(z);
        return wet > 0 ? height - 6 * wet * Field.Step(BedWidth, BedWidth * .5f, MathF.Abs(aside - Level2.BrookAt(z))) : height;
    }

    /// <summary>A place on the ground, given beside the course's middle.</summary>
    public static Vector3 Place(float aside, float z, float above = 0) => new(Level2.Course.CenterAt(z).X + aside, At(aside, z) + above, z);

    public static IEnumerable<(float Z, Mesh Part)> Slices(float length)
    {
        var course = Level2.Course;
        var ground = Skin.Ground(ForestPaints.Soil, At, -Reach, Reach, Before, course.Length + Beyond, Cell, .016f)
            .Warp(p => p with { X = p.X + course.CenterAt(p.Z).X });
        var mesh = ground.ToMesh((p, n) => Coat(p.X - course.CenterAt(p.Z).X, p.Z));
        foreach (ref var v in mesh.Vertices.AsSpan())
            v.Uv.Y = .5f * (1 - SunAt(v.Position.X - course.CenterAt(v.Position.Z).X, v.Position.Z));
        return mesh.Slices(length);
    }

    private static float BesideBrook(float z) => Level2.Wetness(z) * (Level2.BrookAt(z) * .8f + 84);

    private static (Vector3 Color, float Cover) Coat(float aside, float z)
    {
        float ragged = 8 * SpatialNoise.At(aside / 9, 3, z / 9);
        float path = 1 - Field.Step(5, 20, MathF.Abs(aside - PathAt(z)) + ragged);
        float dark = .5f + .5f * SpatialNoise.Layers(aside / 50, 7, z / 50, 2);
        var soil = Vector3.Lerp(ForestPaints.Soil.Color, ForestPaints.DarkSoil, dark);
        float bed = Level2.Wetness(z) * (1 - Field.Step(38, 58, MathF.Abs(aside - Level2.BrookAt(z)) + ragged));
        // Moss doesn't cover everything: between its cushions lies brown litter.
        float bare = Field.Step(.12f, .5f, SpatialNoise.Layers(aside / 34, 11, z / 34, 3));
        return (Vector3.Lerp(Vector3.Lerp(soil, ForestPaints.Path, path), Gravel, bed), (1 - .8f * bare) * (1 - path * .85f) * (1 - bed * .95f));
    }
}
