using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>The forest's floor: a trodden path, soil and moss.</summary>
internal static class ForestGround
{
    /// <summary>How far it is modelled to both sides of the course.</summary>
    public const float Reach = 520;
    private const float Before = -260;
    private const float Beyond = 2300;
    private const float Cell = 10;

    /// <summary>How far beside the course's middle the path runs.</summary>
    public static float PathAt(float z) => 16 * MathF.Sin(z / 150) + 9 * MathF.Sin(z / 61 + 2);

    public static IEnumerable<(float Z, Mesh Part)> Slices(Course course, float length)
    {
        float Height(float aside, float z) => course.GroundAt(course.CenterAt(z).X + aside, z);
        var ground = Skin.Ground(ForestPaints.Soil, Height, -Reach, Reach, Before, course.Length + Beyond, Cell, .012f)
            .Warp(p => p with { X = p.X + course.CenterAt(p.Z).X });
        return ground.ToMesh((p, n) => Coat(p.X - course.CenterAt(p.Z).X, p.Z)).Slices(length);
    }

    private static (Vector3 Color, float Cover) Coat(float aside, float z)
    {
        float off = MathF.Abs(aside - PathAt(z)) + 8 * SpatialNoise.At(aside / 9, 3, z / 9);
        float path = 1 - Field.Step(6, 22, off);
        float dark = .5f + .5f * SpatialNoise.Layers(aside / 50, 7, z / 50, 2);
        var soil = Vector3.Lerp(ForestPaints.Soil.Color, ForestPaints.DarkSoil, dark);
        return (Vector3.Lerp(soil, ForestPaints.Path, path), 1 - path * .85f);
    }
}
