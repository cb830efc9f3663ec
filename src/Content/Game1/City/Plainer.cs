using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Makes stand-ins for the distance: whatever would be thinner than a pixel there is left out.</summary>
internal static class Plainer
{
    /// <param name="thinnest">Triangles with a smaller height than this go.</param>
    public static MeshData Of(MeshData piece, float thinnest)
    {
        var whole = new Mesh(piece.Vertices, piece.Indices);
        var kept = new List<(SurfaceKind, Mesh)>();
        foreach (var part in piece.Parts)
        {
            var corners = new List<int>();
            for (int i = part.Start; i < part.Start + part.Count; i += 3)
            {
                if (Height(piece, i) >= thinnest) corners.AddRange(piece.Indices.AsSpan(i, 3));
            }
            kept.Add((part.Kind, whole.Picked(corners)));
        }
        return Mesh.ToData(kept);
    }

    /// <summary>Of a triangle over its longest side.</summary>
    private static float Height(MeshData mesh, int first)
    {
        var a = mesh.Vertices[mesh.Indices[first]].Position;
        var b = mesh.Vertices[mesh.Indices[first + 1]].Position;
        var c = mesh.Vertices[mesh.Indices[first + 2]].Position;
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        return Vector3.Cross(b - a, c - a).Length() / MathF.Max(longest, 1e-6f);
    }
}
