using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// The sky is the underside of a second sea: it still shows the rings of waves where the stars fell through it. The
/// picture goes over the look's own sky, as the sphere's "_BlendTex".
/// </summary>
internal static class AlienSky
{
    /// <summary>The picture covers these heights above the horizon, in degrees; the sphere shows it twice around.</summary>
    private const float Lowest = 1.5f;
    private const float Highest = 46;

    private const float Radius = 14000;

    /// <summary>The games keep the sphere's middle 600 below zero: so much lower, in degrees, all of it is seen from the course.</summary>
    private const float Sunk = 3.5f;

    private const int Width = 2048;
    private const int Height = 1024;

    /// <summary>Where a star fell through: azimuth in degrees, distance and reach in heights of that sea above us.</summary>
    private static readonly (float Azimuth, float Distance, float Reach, float Strength)[] Holes =
        [(92, 4.3f, 2.5f, 1), (38, 4.4f, 2.4f, 1), (150, 6.4f, 2.4f, .8f)];

    public static ModelData Sphere()
    {
        const int around = 48, up = 12;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        for (int j = -1; j <= up + 1; j++)
        {
            // Below and above the picture its clear rims are repeated.
            float height = j < 0 ? -90 : j > up ? 89 : float.Lerp(Lowest, Highest, (float)j / up) + Sunk;
            for (int i = 0; i <= around; i++)
            {
                var direction = Direction(360f * i / around, height);
                vertices.Add(new Vertex
                {
                    Position = direction * Radius,
                    Normal = -direction,
                    Uv = new Vector2(2f * i / around, Math.Clamp((float)j / up, .002f, .998f)),
                    Color = new Color32(255, 255, 255, 255),
                });
            }
        }
        for (int j = 0; j + 1 < up + 3; j++)
        {
            for (int i = 0; i < around; i++)
            {
                int a = j * (around + 1) + i, b = a + around + 1;
                indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
            }
        }
        var mesh = new MeshData([.. vertices], [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Solid)]);
        return ModelData.Of("SkySphereLevel5", mesh);
    }

    public static TextureData Picture()
    {
        var rgba = new byte[Width * Height * 4];
        Parallel.For(0, Height, y =>
        {
            float height = float.Lerp(Highest, Lowest, (y + .5f) / Height);
            float distance = 1 / MathF.Tan(height * MathF.PI / 180);
            // How much of that sea one row covers: thinner lines would flicker.
            float grain = distance * distance * (Highest - Lowest) / Height * MathF.PI / 180;
            float rim = Field.Step(Lowest, 5, height) * Field.Step(Highest, 34, height);
            for (int x = 0; x < Width; x++)
            {
                var light = Light(
                    Direction(180f * x / Width, height) * new Vector3(distance, 0, distance) / MathF.Cos(height * MathF.PI / 180),
                    grain) * rim;
                float strongest = MathF.Max(light.X, MathF.Max(light.Y, light.Z));
                float alpha = MathF.Min(1, strongest * 1.1f);
                var color = strongest > 0 ? light / strongest : Vector3.Zero;
                int at = (y * Width + x) * 4;
                rgba[at] = Color32.Round(color.X);
                rgba[at + 1] = Color32.Round(color.Y);
                rgba[at + 2] = Color32.Round(color.Z);
                rgba[at + 3] = Color32.Round(alpha);
            }
        });
        return new TextureData(Width, Height, rgba, Wrap.Repeat);
    }

    private static Vector3 Light(Vector3 place, float grain)
    {
        var light = Vector3.Zero;
        foreach (var (azimuth, distance, reach, strength) in Holes)
        {
            float off = Vector3.Distance(place, Direction(azimuth, 0) * distance);
            if (off > reach) continue;
            float share = off / reach;
            float length = reach * (.085f + .05f * share);
            float wave = MathF.Abs(off / length - MathF.Round(off / length)) * length;
            float width = reach * .010f + grain * .6f;
            float line = MathF.Exp(-wave * wave / (width * width)) * MathF.Min(1, reach * .016f / width);
            float fade = (1 - share) * (1 - share);
            light += strength * fade * (line * .8f + .10f)
                * Vector3.Lerp(new Vector3(1, .80f, .55f), new Vector3(.42f, .78f, 1), Field.Step(.02f, .30f, share));
            light += strength * MathF.Exp(-share * share * 260) * new Vector3(1, .86f, .62f);
        }
        return light;
    }

    private static Vector3 Direction(float azimuth, float height)
    {
        var (sin, cos) = MathF.SinCos(azimuth * MathF.PI / 180);
        var (rise, level) = MathF.SinCos(height * MathF.PI / 180);
        return new Vector3(cos * level, rise, sin * level);
    }
}
