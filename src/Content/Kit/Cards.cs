using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>Foliage: quads with a cut-out texture, lit as if they were one soft volume. For surfaces of the kind Foliage.</summary>
/// <param name="paint">Its layer is one of the foliage layers; its colour is not used.</param>
public sealed class Cards(Paint paint, int seed)
{
    private readonly List<Vertex> vertices = [];
    private readonly List<int> indices = [];
    private readonly Random random = new(seed);

    public Mesh ToMesh() => new([.. vertices], [.. indices]);

    /// <summary>A quad given by its middle and half sides. Normal and openness come from the caller, by place.</summary>
    public Cards Quad(Vector3 center, Vector3 x, Vector3 y, Vector3 color, Func<Vector3, Vector3> normal, Func<Vector3, float> open)
    {
        int first = vertices.Count;
        Span<Vector2> corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
        foreach (var corner in corners)
        {
            var point = center + x * corner.X + y * corner.Y;
            vertices.Add(new Vertex
            {
                Position = point,
                Normal = normal(point),
                Tangent = Vector3.UnitX,
                Uv = corner / 2 + new Vector2(.5f),
                Color = Mesh.Pack(color, open(point)),
                Surface = Mesh.PackSurface(paint),
            });
        }
        indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        return this;
    }

    /// <summary>A leafy mass: cards on and in an ellipsoid, darker towards its heart and its foot.</summary>
    public Cards Mass(Vector3 center, Vector3 radii, int count, float size, Vector3 tint)
    {
        for (int i = 0; i < count; i++)
        {
            var outward = Direction();
            var at = center + outward * radii * MathF.Pow(random.NextSingle(), .28f);
            var facing = Vector3.Normalize(outward + Direction() * .9f);
            var x = Vector3.Normalize(Vector3.Cross(facing, Direction()));
            var y = Vector3.Cross(facing, x);
            float half = size * Between(.7f, 1.25f);
            float light = Between(.82f, 1.15f);
            var color = tint * new Vector3(light * Between(.92f, 1.12f), light, light * .95f);
            Quad(at, x * half, y * half, color, p => Vector3.Normalize((p - center) / radii + Vector3.UnitY * .25f), p =>
            {
                var off = (p - center) / radii;
                return Math.Clamp(.22f + .5f * off.LengthSquared() + .30f * off.Y, .12f, 1);
            });
        }
        return this;
    }

    /// <summary>Upright or leaning blades around a point: ferns, grass, weed, fans.</summary>
    public Cards Tuft(Vector3 foot, int count, float width, float height, float lean, Vector3 tint)
    {
        float start = Between(0, MathF.Tau);
        for (int i = 0; i < count; i++)
        {
            float angle = start + i * MathF.Tau / count + Between(-.3f, .3f);
            var outward = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
            float length = height * Between(.75f, 1.2f);
            var y = Vector3.Normalize(Vector3.UnitY + outward * lean * Between(.6f, 1.3f)) * length / 2;
            var x = new Vector3(-outward.Z, 0, outward.X) * width / 2;
            Quad(foot + y * .92f + outward * width * .1f, x, y, tint * Between(.8f, 1.15f),
                _ => Vector3.Normalize(outward * .3f + Vector3.UnitY),
                p => Math.Clamp(.25f + .8f * (p.Y - foot.Y) / length, .15f, 1));
        }
        return this;
    }

    private float Between(float low, float high) => low + (high - low) * random.NextSingle();

    private Vector3 Direction()
    {
        float z = Between(-1, 1);
        float angle = Between(0, MathF.Tau);
        float radius = MathF.Sqrt(1 - z * z);
        return new Vector3(radius * MathF.Cos(angle), z, radius * MathF.Sin(angle));
    }
}
