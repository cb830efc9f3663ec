using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Land that no camera ever sees costs as much as any other: this leaves it out.</summary>
public static class Sight
{
    /// <summary>The mesh without triangles that are hidden from all eyes. What borders on the visible stays, too.</summary>
    /// <param name="blockers">What hides it; in the same frame, itself included.</param>
    /// <param name="eyes">The places from which a point might be seen. Called from many threads.</param>
    public static Mesh Trim(Mesh mesh, IReadOnlyList<Mesh> blockers, Func<Vector3, IEnumerable<Vector3>> eyes)
    {
        var tree = new RayTree(blockers);
        var isSeen = new bool[mesh.Vertices.Length];
        Parallel.For(0, isSeen.Length, i =>
        {
            var from = mesh.Vertices[i].Position + mesh.Vertices[i].Normal;
            foreach (var eye in eyes(from))
            {
                var way = eye - from;
                float distance = way.Length();
                if (Vector3.Dot(way, mesh.Vertices[i].Normal) < -.2f * distance) continue;
                if (tree.IsBlocked(from, way / distance, distance)) continue;
                isSeen[i] = true;
                return;
            }
        });
        // Twice round the visible points: a triangle can be seen between its corners.
        var isNear = (bool[])isSeen.Clone();
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            if (isSeen[a] || isSeen[b] || isSeen[c]) isNear[a] = isNear[b] = isNear[c] = true;
        }
        var kept = new List<int>();
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            if (isNear[a] || isNear[b] || isNear[c]) kept.AddRange([a, b, c]);
        }
        return mesh.Picked(kept);
    }
}
