/*
 * Turns a solid's faces into a mesh in two passes. The first records, per smooth group, which face
 * normals meet at a spot and how far the group reaches in height; the second derives each corner's
 * normal, texture coordinates and colour from these records and cuts the face into triangles for
 * the welder. The records and the welder are filled but not cleared, so one instance serves one
 * call of Build.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>Turns the faces of a solid into triangles with normals, texture coordinates and painted shade.</summary>
internal sealed class SolidMesher(Solid solid, float maxEdge, float shade, float crease)
{
    /// <summary>Corners closer than this are one place when normals are shared.</summary>
    private const float Grain = 1 / 400f;

    private readonly Dictionary<(int, int, int, SmoothGroup), List<(Vector3 Normal, float Area)>> meetings = [];
    private readonly Dictionary<SmoothGroup, (float Low, float High)> heights = [];
    private readonly Mesh.Welder welder = new();

    public Mesh Build()
    {
        // Every face must be noted before the first is added, because a corner's normal and shade
        // depend on faces that may come later in the list.
        foreach (var face in solid.Faces) Note(face);
        foreach (var face in solid.Faces) Add(face);
        return welder.ToMesh();
    }

    /// <summary>
    /// Rounding sorts points into cells: x = .5 and .501 both give 200, .502 gives 201. The group
    /// belongs to the key, so normals of different groups do not mix even where corners coincide.
    /// </summary>
    private static (int, int, int, SmoothGroup) Place(Vector3 point, SmoothGroup group) =>
        ((int)MathF.Round(point.X / Grain), (int)MathF.Round(point.Y / Grain), (int)MathF.Round(point.Z / Grain), group);

    private void Note(Face face)
    {
        var area = face.Area;
        float size = area.Length();
        // Add skips faces by the same limit. If it let through a face that was skipped here,
        // SoftNormal and Shade could miss their key and throw.
        if (size < 1e-8f) return;
        var (low, high) = heights.GetValueOrDefault(face.Group, (float.MaxValue, float.MinValue));
        foreach (var point in face.Points)
        {
            low = MathF.Min(low, point.Y);
            high = MathF.Max(high, point.Y);
            var place = Place(point, face.Group);
            if (!meetings.TryGetValue(place, out var list)) meetings[place] = list = [];
            list.Add((area / size, size));
        }
        heights[face.Group] = (low, high);
    }

    private void Add(Face face)
    {
        var area = face.Area;
        if (area.Length() < 1e-8f) return;
        var normal = Vector3.Normalize(area);
        var (tangent, up) = TextureAxes(normal);
        var paint = face.Paint;
        var corners = new Vertex[face.Points.Length];
        // Natural layers carry the tile size itself as coordinate. Others divide the position by
        // it: 3 units along the tangent with a tile of 2 give 1.5.
        for (int i = 0; i < corners.Length; i++)
        {
            var point = face.Points[i];
            corners[i] = new Vertex
            {
                Position = point,
                Normal = SoftNormal(point, face.Group, normal),
                Tangent = tangent,
                Uv = Surfaces.IsNatural(paint.Layer)
                    ? new Vector2(paint.Tile, 0)
                    : new Vector2(Vector3.Dot(point, tangent), Vector3.Dot(point, up)) / paint.Tile,
                Color = Mesh.Pack(paint.Emission == 0 ? paint.Color * Shade(point, face.Group) : paint.Color, 1),
                Surface = Mesh.PackSurface(paint),
            };
        }
        foreach (var (a, b, c) in Polygon.Triangles(face.Points, normal)) Split(corners[a], corners[b], corners[c]);
    }

    /// <summary>Textures are laid on from the side that a face looks to most.</summary>
    private static (Vector3 Tangent, Vector3 Up) TextureAxes(Vector3 normal)
    {
        var size = Vector3.Abs(normal);
        Vector3 axis;
        if (size.Y >= size.X && size.Y >= size.Z) axis = new Vector3(0, MathF.Sign(normal.Y), 0);
        else if (size.X > size.Z) axis = new Vector3(MathF.Sign(normal.X), 0, 0);
        else axis = new Vector3(0, 0, MathF.Sign(normal.Z));
        var up = axis.Y != 0 ? -Vector3.UnitZ : Vector3.UnitY;
        return (Vector3.Cross(up, axis), up);
    }

    private Vector3 SoftNormal(Vector3 point, SmoothGroup group, Vector3 normal)
    {
        var sum = Vector3.Zero;
        foreach (var (other, area) in meetings[Place(point, group)])
        {
            // Larger faces weigh more. The crease is a cosine: with .5, normals within 60 degrees
            // blend and a right-angled edge stays sharp.
            if (Vector3.Dot(other, normal) > crease) sum += other * area;
        }
        return Vector3.Normalize(sum);
    }

    private Vector3 Shade(Vector3 point, SmoothGroup group)
    {
        if (shade == 0) return Vector3.One;
        var (low, high) = heights[group];
        // The added .6 keeps the divisor above zero for a flat group. In a group 2.4 high the top
        // gets 2.4 / 3 = .8, so a little shade remains even there.
        float height = (point.Y - low) / (high - low + .6f);
        var foot = Vector3.One - shade * new Vector3(1.1f, .95f, .75f);
        return Vector3.Lerp(foot, Vector3.One, MathF.Sqrt(height));
    }

    /// <summary>
    /// Halves the longest side until all are short enough. Neighbours split their common side alike, so no cracks appear.
    /// </summary>
    private void Split(in Vertex a, in Vertex b, in Vertex c)
    {
        float ab = Vector3.DistanceSquared(a.Position, b.Position);
        float bc = Vector3.DistanceSquared(b.Position, c.Position);
        float ca = Vector3.DistanceSquared(c.Position, a.Position);
        float longest = MathF.Max(ab, MathF.Max(bc, ca));
        // Lengths are squared, hence the squared limit; a maxEdge of zero or less turns splitting
        // off.
        if (maxEdge <= 0 || longest <= maxEdge * maxEdge)
        {
            welder.Triangle(a, b, c);
        }
        else if (longest == ab)
        {
            var middle = Between(a, b);
            Split(a, middle, c);
            Split(middle, b, c);
        }
        else if (longest == bc)
        {
            var middle = Between(b, c);
            Split(a, b, middle);
            Split(a, middle, c);
        }
        else
        {
            var middle = Between(c, a);
            Split(a, b, middle);
            Split(middle, b, c);
        }
    }

    /// <summary>
    /// Tangent and surface are taken from a, which is enough because Add gives all corners of a
    /// face the same ones.
    /// </summary>
    private static Vertex Between(in Vertex a, in Vertex b) => a with
    {
        Position = (a.Position + b.Position) / 2,
        Normal = Vector3.Normalize(a.Normal + b.Normal),
        Uv = (a.Uv + b.Uv) / 2,
        Color = new Color32(Mean(a.Color.R, b.Color.R), Mean(a.Color.G, b.Color.G), Mean(a.Color.B, b.Color.B), 255),
    };

    private static byte Mean(byte a, byte b) => (byte)((a + b) / 2);
}
