using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tarvik.Engine;

/// <summary>
/// Answers where the solid triangles of a mesh are, for whoever touches it or looks past it. Leaves, light and water are air.
/// </summary>
public sealed class MeshSurface
{
    /// <summary>Triangles that share a box: neighbours in a mesh mostly follow each other.</summary>
    private const int Together = 12;

    private static readonly ConditionalWeakTable<MeshData, MeshSurface> Known = [];

    private readonly Vector3[] corners;
    private readonly Bounds[] boxes;

    private MeshSurface(MeshData mesh)
    {
        var found = new List<Vector3>();
        foreach (var part in mesh.Parts)
        {
            if (part.Kind is not (SurfaceKind.Solid or SurfaceKind.Detail)) continue;
            for (int i = part.Start; i < part.Start + part.Count; i++) found.Add(mesh.Vertices[mesh.Indices[i]].Position);
        }
        corners = [.. found];
        boxes = new Bounds[(corners.Length + 3 * Together - 1) / (3 * Together)];
        for (int b = 0; b < boxes.Length; b++)
        {
            var some = TrianglesOf(b);
            Vector3 low = some[0], high = low;
            foreach (var p in some) (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
            boxes[b] = Bounds.FromMinMax(low, high);
        }
    }

    public static MeshSurface Of(MeshData mesh) => Known.GetValue(mesh, static mesh => new MeshSurface(mesh));

    /// <summary>Looks for the place on it that lies nearest to a point.</summary>
    /// <param name="stands">How the mesh stands in the world.</param>
    /// <param name="reach">Nothing farther away counts; then how far away the nearest is.</param>
    /// <param name="nearest">Where it is, if there is one.</param>
    /// <param name="outward">The way out of the solid there.</param>
    /// <returns>Whether something lies within reach.</returns>
    public bool FindNearest(in Matrix4x4 stands, Vector3 point, ref float reach, ref Vector3 nearest, ref Vector3 outward)
    {
        // The boxes are met where they lie, so that nothing far from the point has to be brought into the world.
        if (!Matrix4x4.Invert(stands, out var back)) return false;
        var own = Vector3.Transform(point, back);
        var spread = Vector3.SquareRoot(
            Square(back.M11, back.M12, back.M13) + Square(back.M21, back.M22, back.M23) + Square(back.M31, back.M32, back.M33));
        bool isNear = false;
        for (int b = 0; b < boxes.Length; b++)
        {
            if (!boxes[b].Touches(new Bounds(own, spread * reach))) continue;
            var some = TrianglesOf(b);
            for (int i = 0; i < some.Length; i += 3)
            {
                Vector3 a = Vector3.Transform(some[i], stands), ab = Vector3.Transform(some[i + 1], stands) - a,
                    ac = Vector3.Transform(some[i + 2], stands) - a;
                var place = Nearest(point, a, ab, ac);
                float gap = Vector3.Distance(point, place);
                if (gap >= reach) continue;
                (reach, nearest, outward) = (gap, place, Maths.NormalizeOrZero(Vector3.Cross(ab, ac)));
                isNear = true;
            }
        }
        return isNear;
    }

    /// <summary>Whether it lies between two places, from whichever side.</summary>
    public bool IsBetween(in Matrix4x4 stands, Vector3 from, Vector3 to)
    {
        var way = to - from;
        var line = new Bounds((from + to) / 2, Vector3.Abs(way) / 2);
        for (int b = 0; b < boxes.Length; b++)
        {
            if (!MeshRenderer.Transformed(boxes[b], stands).Touches(line)) continue;
            var some = TrianglesOf(b);
            for (int i = 0; i < some.Length; i += 3)
            {
                Vector3 a = Vector3.Transform(some[i], stands), ab = Vector3.Transform(some[i + 1], stands) - a,
                    ac = Vector3.Transform(some[i + 2], stands) - a;
                if (IsCut(from - a, way, ab, ac)) return true;
            }
        }
        return false;
    }

    private static Vector3 Square(float x, float y, float z) => new(x * x, y * y, z * z);

    private ReadOnlySpan<Vector3> TrianglesOf(int box)
    {
        int first = 3 * Together * box;
        return corners.AsSpan(first, Math.Min(3 * Together, corners.Length - first));
    }

    private static bool IsCut(Vector3 from, Vector3 way, Vector3 ab, Vector3 ac)
    {
        var across = Vector3.Cross(way, ac);
        float size = Vector3.Dot(ab, across);
        if (size == 0) return false;
        float u = Vector3.Dot(from, across) / size;
        if (u is < 0 or > 1) return false;
        var other = Vector3.Cross(from, ab);
        float v = Vector3.Dot(way, other) / size;
        return v >= 0 && u + v <= 1 && Vector3.Dot(ac, other) / size is >= 0 and <= 1;
    }

    private static Vector3 Nearest(Vector3 p, Vector3 a, Vector3 ab, Vector3 ac)
    {
        var normal = Vector3.Cross(ab, ac);
        float size = normal.LengthSquared();
        if (size > 0)
        {
            float u = Vector3.Dot(Vector3.Cross(p - a, ac), normal) / size, v = Vector3.Dot(Vector3.Cross(ab, p - a), normal) / size;
            if (u >= 0 && v >= 0 && u + v <= 1) return a + u * ab + v * ac;
        }
        Vector3 x = OnLine(p, a, ab), y = OnLine(p, a, ac), z = OnLine(p, a + ab, ac - ab);
        float dx = Vector3.DistanceSquared(p, x), dy = Vector3.DistanceSquared(p, y), dz = Vector3.DistanceSquared(p, z);
        return dx <= dy && dx <= dz ? x : dy <= dz ? y : z;
    }

    private static Vector3 OnLine(Vector3 p, Vector3 from, Vector3 way) =>
        from + way * Math.Clamp(Vector3.Dot(p - from, way) / MathF.Max(way.LengthSquared(), float.Epsilon), 0, 1);
}
