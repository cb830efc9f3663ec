using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Triangles in a tree of boxes, to be asked what a ray meets.</summary>
public sealed class RayTree
{
    private const int LeafSize = 4;

    private readonly record struct Triangle(Vector3 Corner, Vector3 Edge1, Vector3 Edge2);

    /// <summary>A leaf holds triangles First to End; a branch (End = 0) has its two children at First and Second.</summary>
    private record struct Node(Vector3 Low, Vector3 High, int First, int Second, int End);

    private readonly Node[] nodes;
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
        var made = new List<Node>();
        if (triangles.Length > 0) Split(made, 0, triangles.Length);
        nodes = [.. made];
    }

    /// <summary>The nearest hit within reach, or reach itself; tells whether a face was met from behind.</summary>
    public float Trace(Vector3 origin, Vector3 direction, float reach, out bool fromBehind) => Trace(origin, direction, reach, anyHit: false, out fromBehind);

    public bool IsBlocked(Vector3 origin, Vector3 direction, float reach) => Trace(origin, direction, reach, anyHit: true, out _) < reach;

    private float Trace(Vector3 origin, Vector3 direction, float reach, bool anyHit, out bool fromBehind)
    {
        fromBehind = false;
        if (nodes.Length == 0) return reach;
        var inverse = Vector3.One / new Vector3(NotZero(direction.X), NotZero(direction.Y), NotZero(direction.Z));
        Span<(int Node, float Enter)> open = stackalloc (int, float)[64];
        int count = 0;
        float nearest = reach;
        if (Enter(nodes[0], origin, inverse, nearest) is var first and < float.MaxValue) open[count++] = (0, first);
        while (count > 0)
        {
            var (index, enter) = open[--count];
            if (enter >= nearest) continue;
            ref readonly var node = ref nodes[index];
            if (node.End == 0)
            {
                // The nearer child is looked at first: what it hits often spares the other.
                float left = Enter(nodes[node.First], origin, inverse, nearest);
                float right = Enter(nodes[node.Second], origin, inverse, nearest);
                bool isLeftFirst = left <= right;
                var (near, far) = isLeftFirst ? ((node.First, left), (node.Second, right)) : ((node.Second, right), (node.First, left));
                if (far.Item2 < float.MaxValue) open[count++] = far;
                if (near.Item2 < float.MaxValue) open[count++] = near;
                continue;
            }
            for (int i = node.First; i < node.End; i++)
            {
                ref readonly var triangle = ref triangles[i];
                var h = Vector3.Cross(direction, triangle.Edge2);
                float determinant = Vector3.Dot(triangle.Edge1, h);
                if (determinant is > -1e-9f and < 1e-9f) continue;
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

    /// <summary>Where a ray enters a box; the largest number when it misses.</summary>
    private static float Enter(in Node node, Vector3 origin, Vector3 inverse, float nearest)
    {
        var t0 = (node.Low - origin) * inverse;
        var t1 = (node.High - origin) * inverse;
        var near = Vector3.Min(t0, t1);
        var far = Vector3.Max(t0, t1);
        float enter = near.X > near.Y ? near.X : near.Y;
        enter = enter > near.Z ? enter : near.Z;
        enter = enter > 0 ? enter : 0;
        float leave = far.X < far.Y ? far.X : far.Y;
        leave = leave < far.Z ? leave : far.Z;
        leave = leave < nearest ? leave : nearest;
        return enter > leave ? float.MaxValue : enter;
    }

    private static float NotZero(float x) => x == 0 ? 1e-9f : x;

    private int Split(List<Node> made, int first, int end)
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
        int me = made.Count;
        made.Add(new Node(low, high, first, 0, end));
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
        int left = Split(made, first, half);
        int right = Split(made, half, end);
        made[me] = new Node(low, high, left, right, 0);
        return me;
    }

    private static (Vector3 A, Vector3 B, Vector3 C) Corners(in Triangle t) => (t.Corner, t.Corner + t.Edge1, t.Corner + t.Edge2);
}
