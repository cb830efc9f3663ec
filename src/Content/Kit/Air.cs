using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>
/// Light in the air and on the ground, added on top of the picture. For surfaces of the kind Glow, which fade where they
/// are seen edge on: so crossing sheets look like volumes from every side.
/// </summary>
public sealed class Air
{
    /// <summary>The shader multiplies emission by this; strengths are given as what is seen.</summary>
    private const float Strongest = 6;

    private readonly List<Vertex> vertices = [];
    private readonly List<int> indices = [];

    public Mesh ToMesh() => new([.. vertices], [.. indices]);

    /// <summary>A beam of light, brightest in its middle and faded at both ends.</summary>
    /// <param name="light">Linear colour; <paramref name="strength"/> is at most 6.</param>
    public Air Shaft(Vector3 from, Vector3 to, float widthFrom, float widthTo, Vector3 light, float strength, int sheets = 3)
    {
        const int steps = 6;
        ReadOnlySpan<(float Across, float Brightness)> profile = [(-1, 0), (-.45f, .62f), (.1f, 1), (.5f, .5f), (1, 0)];
        var along = Vector3.Normalize(to - from);
        var side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        for (int sheet = 0; sheet < sheets; sheet++)
        {
            var across = Vector3.Transform(side, Quaternion.CreateFromAxisAngle(along, sheet * MathF.PI / sheets));
            var normal = Vector3.Cross(along, across);
            int first = vertices.Count;
            for (int i = 0; i <= steps; i++)
            {
                float t = (float)i / steps;
                var middle = Vector3.Lerp(from, to, t);
                float half = (widthFrom + (widthTo - widthFrom) * t) / 2;
                float brightness = MathF.Sin(MathF.PI * MathF.Pow(t, .7f));
                foreach (var (offset, share) in profile)
                    Vertex(middle + across * half * offset, normal, light, share * brightness, strength / sheets * 1.6f, 0);
            }
            for (int i = 0; i < steps; i++)
            {
                for (int k = 0; k + 1 < profile.Length; k++)
                {
                    int a = first + i * profile.Length + k, b = a + profile.Length;
                    indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
                }
            }
        }
        return this;
    }

    /// <summary>A soft disc that looks in a direction: light pools under lamps, halos, screens of haze.</summary>
    /// <param name="sides">Ten will do for what is never near.</param>
    /// <param name="ring">0 is brightest in the middle, 1 has a dark middle and a bright rim.</param>
    public Air Disc(Vector3 center, Vector3 facing, float radius, Vector3 light, float strength, float ring = 0, int sides = 18)
    {
        facing = Vector3.Normalize(facing);
        var x = Vector3.Normalize(Vector3.Cross(facing, MathF.Abs(facing.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var y = Vector3.Cross(facing, x);
        ReadOnlySpan<(float Radius, float Brightness)> rings = ring > 0
            ? [(.5f, 1 - ring), (.85f, 1), (1, 0)]
            : [(.3f, .72f), (.6f, .26f), (1, 0)];
        int middle = vertices.Count;
        Vertex(center, facing, light, 1 - ring, strength, 1);
        foreach (var (share, brightness) in rings)
        {
            for (int i = 0; i < sides; i++)
            {
                float angle = i * MathF.Tau / sides;
                Vertex(center + (x * MathF.Cos(angle) + y * MathF.Sin(angle)) * radius * share, facing, light, brightness, strength, 1);
            }
        }
        for (int i = 0; i < sides; i++)
        {
            int j = (i + 1) % sides;
            indices.AddRange([middle, middle + 1 + i, middle + 1 + j]);
            for (int k = 0; k + 1 < rings.Length; k++)
            {
                int inner = middle + 1 + k * sides, outer = inner + sides;
                indices.AddRange([inner + i, outer + i, outer + j, inner + i, outer + j, inner + j]);
            }
        }
        return this;
    }

    /// <summary>Light around something that shines, the same from every side. Several within each other show no rim.</summary>
    public Air Ball(Vector3 center, float radius, Vector3 light, float strength, int fineness = 1)
    {
        // Strength is stored in coarse steps: what is faint is told by its colour.
        const float step = Strongest / 255;
        float stored = MathF.Max(MathF.Ceiling(strength / step), 4) * step;
        int first = vertices.Count;
        var ball = Skin.Blob(default, fineness, _ => radius).Move(center).ToMesh();
        foreach (var vertex in ball.Vertices) Vertex(vertex.Position, vertex.Normal, light * strength / stored, 1, stored, 0);
        foreach (int index in ball.Indices) indices.Add(first + index);
        return this;
    }

    /// <summary>A glowing speck that looks the same from everywhere.</summary>
    public Air Mote(Vector3 center, float radius, Vector3 light, float strength)
    {
        ReadOnlySpan<Vector3> ends = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ];
        int first = vertices.Count;
        foreach (var end in ends) Vertex(center + end * radius, end, light, 1, strength, 0);
        for (int octant = 0; octant < 8; octant++)
        {
            int x = (octant & 1) * 3, y = 1 + (octant >> 1 & 1) * 3, z = 2 + (octant >> 2) * 3;
            indices.AddRange([first + x, first + y, first + z]);
        }
        return this;
    }

    private void Vertex(Vector3 at, Vector3 normal, Vector3 light, float brightness, float strength, float evenness)
    {
        // The shader squares colours.
        var color = Vector3.SquareRoot(light);
        vertices.Add(new Vertex
        {
            Position = at,
            Normal = normal,
            Tangent = Vector3.UnitX,
            Color = Mesh.Pack(color, brightness),
            Surface = new Color32(0, Color32.Round(evenness), 0, Color32.Round(strength / Strongest)),
        });
    }
}
