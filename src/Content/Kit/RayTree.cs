using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Triangles in a tree of boxes, to be asked what a ray meets.</summary>
public sealed class RayTree
{
    private const int LeafSize = 4;

    private readonly record struct Triangle(Vector3 Corner, Vector3 Edge1, Vector3 Edge2);

    /// <summary>A leaf holds triangles First to End; a branch (End = 0) has its two children at First and Second.</summary>
    private record struct Node(Vector3 Low, Vector3 High, int First, int Second, int End);

    private readonly List<Node> nodes = [];
    private readonly Triangle[] triangles;

    public RayTree(params IEnumerable<Mesh> meshes)
    {
        var list = new List<Triangle>();
        foreach (var mesh in meshes)
        {
            for (int i = 0; i < mesh.Indices.Length; i += 3)
            {
                var corner = mesh.Vertices[mesh.Indices[i]].Position;
                list.Add(new Triangle(corner, mesh.Vertices[mesh.Indices[i + 1]].Position - corner, mesh.Vertices[mesh.Indices[i + 2]].Position - corner));
            }
        }
        triangles = [.. list];
        if (triangles.Length > 0) Split(0, triangles.Length);
    }

    /// <summary>The nearest hit within reach, or reach itself; tells whether a face was met from behind.</summary>
    public float Trace(Vector3 origin, Vector3 direction, float reach, out bool fromBehind) => Trace(origin, direction, reach, anyHit: false, out fromBehind);

    public bool IsBlocked(Vector3 origin, Vector3 direction, float reach) => Trace(origin, direction, reach, anyHit: true, out _) < reach;

    private float Trace(Vector3 origin, Vector3 direction, float reach, bool anyHit, out bool fromBehind)
    {
        fromBehind = false;
        if (nodes.Count == 0) return reach;
        var inverse = Vector3.One / new Vector3(NotZero(direction.X), NotZero(direction.Y), NotZero(direction.Z));
        var tree = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(nodes);
        Span<int> open = stackalloc int[64];
        int count = 1;
        open[0] = 0;
        float nearest = reach;
        while (count > 0)
        {
            ref var node = ref tree[open[--count]];
            var t0 = (node.Low - origin) * inverse;
            var t1 = (node.High - origin) * inverse;
            var near = Vector3.Min(t0, t1);
            var far = Vector3.Max(t0, t1);
            float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
            float leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, nearest));
            if (enter > leave) continue;
            if (node.End == 0)
            {
                open[count++] = node.First;
                open[count++] = node.Second;
                continue;
            }
            for (int i = node.First; i < node.End; i++)
            {
                ref var triangle = ref triangles[i];
                var h = Vector3.Cross(direction, triangle.Edge2);
                float determinant = Vector3.Dot(triangle.Edge1, h);
                if (MathF.Abs(determinant) < 1e-9f) continue;
                float scale = 1 / determinant;
                var offset = origin - triangle.Corner;
                float u = scale * Vector3.Dot(offset, h);
                if (u is < 0 or > 1) continue;
                var q = Vector3.Cross(offset, triangle.Edge1);
                float v = scale * Vector3.Dot(direction, q);
                if (v < 0 || u + v > 1) continue;
                float distance = scale * Vector3.Dot(triangle.Edge2, q);
                if (distance <= 1e-4f || distance >= nearest) continue;
                nearest = distance;
                fromBehind = determinant < 0;
                if (anyHit) return nearest;
            }
        }
        return nearest;
    }

    private static float NotZero(float x) => x == 0 ? 1e-9f : x;

    private int Split(int first, int end)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue), middleLow = low, middleHigh = high;
        for (int i = first; i < end; i++)
        {
            var (a, b, c) = Corners(triangles[i]);
            low = Vector3.Min(low, Vector3.Min(a, Vector3.Min(b, c)));
            high = Vector3.Max(high, Vector3.Max(a, Vector3.Max(b, c)));
            middleLow = Vector3.Min(middleLow, (a + b + c) / 3);
            middleHigh = Vector3.Max(middleHigh, (a + b + c) / 3);
        }
        int me = nodes.Count;
        nodes.Add(new Node(low, high, first, 0, end));
        if (end - first <= LeafSize) return me;

        var extent = middleHigh - middleLow;
        int axis = extent.X > extent.Y && extent.X > extent.Z ? 0 : extent.Y > extent.Z ? 1 : 2;
        var keys = new float[end - first];
        for (int i = first; i < end; i++)
        {
            var (a, b, c) = Corners(triangles[i]);
            keys[i - first] = a[axis] + b[axis] + c[axis];
        }
        keys.AsSpan().Sort(triangles.AsSpan(first, end - first));
        int half = (first + end) / 2;
        int left = Split(first, half);
        int right = Split(half, end);
        nodes[me] = new Node(low, high, left, right, 0);
        return me;
    }

    private static (Vector3 A, Vector3 B, Vector3 C) Corners(in Triangle t) => (t.Corner, t.Corner + t.Edge1, t.Corner + t.Edge2);
}
