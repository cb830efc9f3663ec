using System.Numerics;
using System.Runtime.InteropServices;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>One piece of a model.</summary>
public sealed class DebrisMesh
{
    /// <summary>Its middle lies at the origin.</summary>
    public Mesh? debrisMesh;
    public Material[] originalMeshMaterials = [];

    /// <summary>What is nearest to it belongs to this piece.</summary>
    internal Vector3 referencePoint;

    /// <summary>Where the triangles given to it begin among the indices of the source.</summary>
    internal List<int> copyTrianglesList = [];

    /// <summary>The box around its vertices and its model's origin.</summary>
    public Bounds debrisBounds { get; private set; }

    /// <summary>Where the piece sits in its object.</summary>
    public Vector3 debrisBoundsCenter => debrisBounds.Center;

    /// <summary>Copies the triangles given to it out of the source.</summary>
    /// <param name="place">Of the part in the object that bursts.</param>
    /// <returns>How many vertices were gone through.</returns>
    internal int Build(MeshData source, in Matrix4x4 place)
    {
        int[] triangles = new int[3 * copyTrianglesList.Count];
        int[] verticesCopiedList = new int[triangles.Length];
        int verticesCopiedListLen = 0;
        var parts = new List<SubMesh>();
        for (int i = 0; i < triangles.Length; i++)
        {
            int from = copyTrianglesList[i / 3] + i % 3;
            GetCopyToPos(source.Indices[from], ref verticesCopiedList, ref verticesCopiedListLen, out triangles[i]);
            if (i % 3 == 2) Extend(parts, i - 2, KindAt(source, from));
        }

        var vertices = new Vertex[verticesCopiedListLen];
        Vector3 min = Vector3.Zero, max = Vector3.Zero;
        for (int i = 0; i < vertices.Length; i++)
        {
            var vertex = source.Vertices[verticesCopiedList[i]];
            vertex.Position = Vector3.Transform(vertex.Position, place);
            vertex.Normal = Maths.NormalizeOrZero(Vector3.TransformNormal(vertex.Normal, place));
            vertex.Tangent = Maths.NormalizeOrZero(Vector3.TransformNormal(vertex.Tangent, place));
            vertices[i] = vertex;
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        debrisBounds = Bounds.FromMinMax(min, max);
        foreach (ref var vertex in vertices.AsSpan()) vertex.Position -= debrisBoundsCenter;
        debrisMesh = new Mesh(new MeshData(vertices, triangles, [.. parts]));
        copyTrianglesList = [];
        return triangles.Length + 2 * vertices.Length;
    }

    public static void AddToList(int id, ref int[] idList, ref int idListLen) => idList[idListLen++] = id;

    /// <summary>The place of a vertex in a list, which takes it if it has not been there.</summary>
    public static bool GetCopyToPos(int vertexId, ref int[] triangleIdxList, ref int currLen, out int idxInList)
    {
        idxInList = PlaceInList(vertexId, triangleIdxList, currLen);
        if (idxInList >= 0) return true;
        idxInList = currLen;
        AddToList(vertexId, ref triangleIdxList, ref currLen);
        return false;
    }

    public static bool IsInList(int vertexId, int[] triangleIdxList, int currLen) => PlaceInList(vertexId, triangleIdxList, currLen) >= 0;

    /// <summary>Neighbours stand near the end.</summary>
    private static int PlaceInList(int vertexId, int[] triangleIdxList, int currLen) =>
        triangleIdxList.AsSpan(0, currLen).LastIndexOf(vertexId);

    private static SurfaceKind KindAt(MeshData source, int index)
    {
        foreach (var part in source.Parts)
        {
            if (index >= part.Start && index < part.Start + part.Count) return part.Kind;
        }
        return SurfaceKind.Solid;
    }

    private static void Extend(List<SubMesh> parts, int start, SurfaceKind kind)
    {
        var last = parts.Count == 0 ? default : parts[^1];
        if (parts.Count == 0 || last.Kind != kind) parts.Add(new SubMesh(start, 3, kind));
        else CollectionsMarshal.AsSpan(parts)[^1] = last with { Count = last.Count + 3 };
    }
}
