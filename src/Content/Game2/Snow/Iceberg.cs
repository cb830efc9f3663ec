using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Snow;

/// <summary>Table icebergs that froze in: long, flat and sheer. They give the plain its far shapes and stay clear of the course.</summary>
public static class Iceberg
{
    public static ModelData Build(string name, int seed, float length, float width, float height)
    {
        const int around = 30;
        // From the foot up: how far out, how high.
        ReadOnlySpan<(float Out, float Up)> rings = [(1.22f, -.12f), (1.03f, .07f), (1, .45f), (.965f, .93f), (.93f, 1), (.55f, 1.03f)];
        var skin = new Skin(SnowPaints.Cliff);
        float Rim(float angle) => 1 + .34f * SpatialNoise.Layers(MathF.Cos(angle) * 1.7f, MathF.Sin(angle) * 1.7f, seed, 3);
        foreach (var (reach, up) in rings)
        {
            for (int i = 0; i < around; i++)
            {
                float angle = i * MathF.Tau / around;
                // Straight faces where pieces have calved, with buttresses between them.
                float broken = up is > .05f and < .95f ? 1 + .05f * SpatialNoise.At(i * .9f, 3, seed) : 1;
                float tilt = 1 + .30f * MathF.Cos(angle + seed) + .10f * SpatialNoise.At(i * .4f, 8, seed);
                skin.Points.Add(
                    new Vector3(MathF.Cos(angle) * length / 2, 0, MathF.Sin(angle) * width / 2) * Rim(angle) * reach * broken
                    + Vector3.UnitY * height * up * (up > .3f ? tilt : 1));
            }
        }
        skin.Points.Add(new Vector3(0, height * 1.06f, 0));
        for (int ring = 0; ring < rings.Length; ring++)
        {
            for (int i = 0; i < around; i++)
            {
                int next = (i + 1) % around, a = ring * around + i, b = ring * around + next;
                if (ring + 1 < rings.Length) skin.Indices.AddRange([a, a + around, b + around, a, b + around, b]);
                else skin.Indices.AddRange([a, skin.Points.Count - 1, b]);
            }
        }
        var mesh = skin.ToMesh((p, n) => (Vector3.Lerp(SnowPaints.OldIce, SnowPaints.Cliff.Color, Math.Clamp(p.Y / height, 0, 1)), 1));
        Occlusion.Bake([mesh], height * .6f, 24, .4f);
        return ModelData.Of(name, mesh.ToData());
    }
}
