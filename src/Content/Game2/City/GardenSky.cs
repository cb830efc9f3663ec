/*
 * Builds a sky sphere and the cloud picture for it from one shared mapping. Sphere and Clouds both
 * call Toward to turn a picture position into a direction, so a change there moves mesh and clouds
 * together. For each pixel Clouds asks Cover how dense and how brightly lit the sheet is in that
 * direction. No state is kept between calls.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.City;

/// <summary>The sphere of the level's sky, and the small clouds that drift over it in rows.</summary>
internal static class GardenSky
{
    private const float Radius = 14000;

    /// <summary>The clouds' picture reaches from below the horizon to the zenith.</summary>
    private const float Lowest = -.4f;

    public static ModelData Sphere()
    {
        const int around = 32, rings = 12;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        for (int k = 0; k <= rings; k++)
        {
            float v = (float)k / rings;
            for (int i = 0; i <= around; i++)
            {
                var uv = new Vector2((float)i / around, v);
                vertices.Add(new Vertex { Position = Toward(uv) * Radius, Uv = uv, Color = new Color32(255, 255, 255, 255) });
                // The last column repeats the first one's place with u = 1, or the picture would
                // run backwards across the seam. It and the top ring start no quads: 33 × 13
                // vertices give 32 × 12 quads.
                if (i == around || k == rings) continue;
                int a = k * (around + 1) + i, b = a + around + 1;
                indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
            }
        }
        var mesh = new Kit.Mesh([.. vertices], [.. indices]);
        return ModelData.Of("Sky", mesh.ToData());
    }

    public static TextureData Clouds()
    {
        const int width = 2048, height = 512;
        var rgba = new byte[width * height * 4];
        // Rows can run in parallel because each writes only its own bytes.
        Parallel.For(0, height, row =>
        {
            for (int column = 0; column < width; column++)
            {
                var toward = Toward(new Vector2((column + .5f) / width, 1 - (row + .5f) / height));
                float cover = Cover(toward, out float lit);
                var color = Vector3.Lerp(new Vector3(.62f, .58f, .90f), new Vector3(1, .93f, .84f), lit);
                int at = (row * width + column) * 4;
                rgba[at] = (byte)(color.X * 255);
                rgba[at + 1] = (byte)(color.Y * 255);
                rgba[at + 2] = (byte)(color.Z * 255);
                rgba[at + 3] = (byte)(cover * 255);
            }
        });
        return new TextureData(width, height, rgba, Wrap.Repeat);
    }

    private static Vector3 Toward(Vector2 uv)
    {
        // Even steps of angle from -.4 to π/2, which puts the horizon at v = .4 / 1.97, about .2.
        float height = Lowest + uv.Y * (MathF.PI / 2 - Lowest);
        var (sin, cos) = MathF.SinCos(uv.X * MathF.Tau);
        return new Vector3(sin * MathF.Cos(height), MathF.Sin(height), cos * MathF.Cos(height));
    }

    /// <summary>Rows of flakes on a level sheet high up, gathered in a few fields.</summary>
    private static float Cover(Vector3 toward, out float lit)
    {
        lit = 0;
        if (toward.Y <= .01f) return 0;
        // Dividing by height lays the direction on a level sheet, so flakes crowd together towards
        // the horizon. The added .07 keeps the divisor above .08 there, and the sheet within about
        // 12.5 units.
        float x = toward.X / (toward.Y + .07f), z = toward.Z / (toward.Y + .07f);
        float field = SpatialNoise.Layers(x * .34f + 5, 1, z * .34f, 3);
        float bend = SpatialNoise.At(x * .5f, 7, z * .5f) * 1.6f;
        float rows = .5f + .5f * MathF.Sin((x * .8f + z * .45f + bend) * 7);
        float flakes = SpatialNoise.Layers(x * 3.2f, 3, z * 3.2f, 3) + .55f * rows;
        float cover = Field.Step(.06f, .42f, field) * Field.Step(.05f, .62f, flakes);
        lit = Math.Clamp(.35f + flakes * .8f, 0, 1);
        return cover * Field.Step(.02f, .16f, toward.Y) * .72f;
    }
}
