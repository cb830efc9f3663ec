using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Triangles that can be drawn: a modelled <see cref="Mesh"/> or a <see cref="DynamicMesh"/>.</summary>
public abstract class Geometry : GpuResource
{
    /// <summary>In the mesh's own frame.</summary>
    public Bounds Bounds { get; set; }
}

/// <summary>A modelled mesh. Its triangles stay readable: bodies are measured and burst by them.</summary>
public sealed class Mesh : Geometry
{
    public Mesh(MeshData data)
    {
        Data = data;
        Bounds = data.Bounds;
    }

    public MeshData Data { get; }
}

/// <summary>
/// A mesh that code rewrites while playing: positions, texture coordinates and colours in plain arrays, and indices
/// that are given once. Call <see cref="Changed"/> after writing.
/// </summary>
public sealed class DynamicMesh : Geometry
{
    public DynamicMesh(int vertices, int[] indices)
    {
        Positions = new Vector3[vertices];
        Uvs = new Vector2[vertices];
        Colors = new Color32[vertices];
        Indices = indices;
        IndexCount = indices.Length;
    }

    public Vector3[] Positions { get; }

    public Vector2[] Uvs { get; }

    public Color32[] Colors { get; }

    public int[] Indices { get; }

    /// <summary>How many of the indices are drawn.</summary>
    public int IndexCount { get; set; }

    /// <summary>To be called after writing: the vertices that the drawn indices reach are uploaded again.</summary>
    public void Changed() => Version++;

    /// <summary>Indices of separate quads: (a, a+1, a+2) and (a+2, a+1, a+3) unless another pattern is given.</summary>
    public static int[] QuadIndices(int quads, params ReadOnlySpan<int> pattern)
    {
        if (pattern.IsEmpty) pattern = [0, 1, 2, 2, 1, 3];
        var indices = new int[quads * pattern.Length];
        for (int i = 0; i < indices.Length; i++) indices[i] = i / pattern.Length * 4 + pattern[i % pattern.Length];
        return indices;
    }
}
