using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// What ice crystals in the air make of a low sun: a ring 22 degrees around it, and a mock sun on either side. Belongs to
/// "SkySphereLevel2"; it goes along with the camera and looks the same from everywhere.
/// </summary>
public static class MockSuns
{
    private const float Distance = 9000;
    private const float RingAngle = 22;

    /// <summary>Red lies inside, towards the sun. Angle from the ring in degrees, linear colour, strength.</summary>
    private static readonly (float Off, Vector3 Light, float Strength)[] Rainbow =
    [
        (-1.1f, new(1, .35f, .12f), 0), (-.35f, new(1, .50f, .22f), .9f), (.1f, new(1, .86f, .58f), 1), (.8f, new(.75f, .95f, 1), .55f), (2.2f, new(.45f, .75f, 1), .22f), (5.5f, new(.35f, .65f, 1), 0),
    ];

    public static ModelData Build(Vector3 sun)
    {
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, sun));
        var top = Vector3.Cross(sun, side);
        byte glare = 60;
        void Corner(float radius, float turn, Vector3 light, float strength)
        {
            var (sin, cos) = MathF.SinCos(radius * MathF.PI / 180);
            var at = sun * cos + (side * MathF.Cos(turn) + top * MathF.Sin(turn)) * sin;
            vertices.Add(new Vertex
            {
                Position = at * Distance,
                Normal = -at,
                Tangent = Vector3.UnitX,
                Color = Kit.Mesh.Pack(Vector3.SquareRoot(light), Math.Clamp(strength, 0, 1)),
                Surface = new Color32(0, 255, 0, glare),
            });
        }
        void Sheet(int rows, int columns)
        {
            int first = vertices.Count - rows * columns;
            for (int i = 0; i + 1 < rows; i++)
            {
                for (int k = 0; k + 1 < columns; k++)
                {
                    int a = first + i * columns + k;
                    indices.AddRange([a, a + 1, a + columns + 1, a, a + columns + 1, a + columns]);
                }
            }
        }
        // The ring, brightest above the sun and faint near the ground.
        const int steps = 72;
        for (int i = 0; i <= steps; i++)
        {
            float turn = i * MathF.Tau / steps;
            foreach (var (off, light, strength) in Rainbow)
                Corner(RingAngle + off, turn, light, strength * (.26f + .16f * MathF.Max(0, MathF.Sin(turn))));
        }
        Sheet(steps + 1, Rainbow.Length);
        // The mock suns, with tails that point away from the sun.
        foreach (int hand in (int[])[0, 1])
        {
            const int height = 9;
            for (int i = 0; i < height; i++)
            {
                float up = i / (height - 1f) * 2 - 1, full = MathF.Pow(MathF.Cos(up * MathF.PI / 2), 2);
                foreach (var (off, light, strength) in Rainbow)
                    Corner(RingAngle + .3f + off * (off > 0 ? 1.5f : 1), hand * MathF.PI + up * .085f, light, strength * full);
            }
            Sheet(height, Rainbow.Length);
        }
        // The sun's own disc, and a pillar of light through it.
        glare = 255;
        (float Radius, float Strength)[] disc = [(.02f, 1), (.72f, 1), (.86f, .40f), (1.7f, .15f), (4.5f, .04f), (11, 0)];
        for (int i = 0; i <= 24; i++)
        {
            foreach (var (radius, strength) in disc) Corner(radius, i * MathF.Tau / 24, new(1, .95f, .84f), strength);
        }
        Sheet(25, disc.Length);
        (float Across, float Strength)[] pillar = [(-1.1f, 0), (-.35f, .5f), (0, 1), (.35f, .5f), (1.1f, 0)];
        for (int i = 0; i <= 12; i++)
        {
            float up = 7 - i * 2, strength = .10f * MathF.Exp(-MathF.Abs(up) / 7);
            foreach (var (across, share) in pillar)
                Corner(new Vector2(across, up).Length(), MathF.Atan2(up, across), new(1, .92f, .78f), i is 0 or 12 ? 0 : strength * share);
        }
        Sheet(13, pillar.Length);
        var mesh = new Kit.Mesh([.. vertices], [.. indices]);
        return ModelData.Of("Mock suns", mesh.ToData(SurfaceKind.Glow));
    }
}
