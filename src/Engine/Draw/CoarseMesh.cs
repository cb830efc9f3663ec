using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tarvik.Engine;

/// <summary>
/// Stand-ins for weak machines: corners that lie close together move to one place, and the triangles that lose their
/// area by it go. The grid is that of the mesh's own frame, so neighbours that were made on the same one still meet.
/// </summary>
internal static class CoarseMesh
{
    /// <summary>Meshes with fewer triangles are cheap enough.</summary>
    private const int WorthIt = 200;

    private const float CardGrowth = 1.35f;

    /// <summary>Side of the finest grid's cells; each next one has half as much again.</summary>
    private const float Cell = 6;

    /// <summary>How many grids there are.</summary>
    private const int Steps = 3;

    /// <summary>The second grid serves from so many times as far as the first: by then nobody can tell them apart.</summary>
    private const float NextFrom = 2;

    /// <summary>Only things that reach farther than this have stand-ins.</summary>
    public const float LeastSize = 150;

    private static readonly ConditionalWeakTable<Mesh, Mesh[]> Made = [];

    /// <summary>
    /// Whether a mesh can have stand-ins, too, as large as it was made: a figure drawn many times its size would lose its shape.
    /// </summary>
    public static bool CanServe(Mesh mesh) => mesh.Bounds.Extents.Length() > LeastSize / 2;

    /// <summary>Cuts them on all cores, for everything that may need one.</summary>
    public static void Prepare(IEnumerable<MeshRenderer> renderers)
    {
        var meshes = new HashSet<Mesh>();
        foreach (var renderer in renderers)
        {
            if (!CanServe(renderer.Mesh) || renderer.Mesh.Bounds.Extents.Length() * MaxOf(renderer.Object.WorldScale) <= LeastSize)
                continue;
            meshes.Add(renderer.Mesh);
            if (renderer.PlainMesh != null) meshes.Add(renderer.PlainMesh);
        }
        Parallel.ForEach(meshes, static mesh => AllOf(mesh));
    }

    private static float MaxOf(Vector3 scale) => MathF.Max(MathF.Abs(scale.X), MathF.Max(MathF.Abs(scale.Y), MathF.Abs(scale.Z)));

    /// <param name="distance">As a multiple of the distance from which stand-ins serve.</param>
    public static Mesh Of(Mesh mesh, float distance)
    {
        int step = 0;
        for (float next = NextFrom; step < Steps - 1 && distance > next; next *= 2) step++;
        return AllOf(mesh)[step];
    }

    private static Mesh[] AllOf(Mesh mesh)
    {
        if (Made.TryGetValue(mesh, out var known)) return known;
        var made = new Mesh[Steps];
        for (int i = 0; i < Steps; i++)
        {
            var finer = i == 0 ? mesh : made[i - 1];
            made[i] = finer.Data.Indices.Length < WorthIt * 3 ? finer : new Mesh(Simplified(finer.Data, Cell * MathF.Pow(1.5f, i)));
        }
        Made.Add(mesh, made);
        return made;
    }

    private static MeshData Simplified(MeshData data, float cell)
    {
        var vertices = (Vertex[])data.Vertices.Clone();
        var indices = new List<int>(data.Indices.Length / 2);
        var parts = new SubMesh[data.Parts.Length];
        var places = new Dictionary<(int, int, int), Vector3>();
        for (int p = 0; p < parts.Length; p++)
        {
            var part = data.Parts[p];
            int start = indices.Count;
            bool isBody = part.Kind is SurfaceKind.Solid or SurfaceKind.Detail;
            for (int i = part.Start; i < part.Start + part.Count; i += 3)
            {
                // Leaves are cards of two triangles: every second one goes, and its neighbour fills the gap.
                if (part.Kind == SurfaceKind.Foliage && (i - part.Start) % 12 == 0 && i + 12 <= part.Start + part.Count)
                {
                    Grow(data.Indices.AsSpan(i, 6));
                    indices.AddRange(data.Indices.AsSpan(i, 6));
                    i += 9;
                    continue;
                }
                int a = data.Indices[i], b = data.Indices[i + 1], c = data.Indices[i + 2];
                // What shines are signs, which somebody reads.
                if (isBody && data.Vertices[a].Surface.A == 0)
                {
                    var (atA, atB, atC) = (Shared(a), Shared(b), Shared(c));
                    if (atA == atB || atB == atC || atC == atA) continue;
                }
                indices.Add(a);
                indices.Add(b);
                indices.Add(c);
            }
            parts[p] = new SubMesh(start, indices.Count - start, part.Kind);
        }
        return new MeshData(KeepUsed(vertices, indices), [.. indices], parts);

        void Grow(ReadOnlySpan<int> card)
        {
            var middle = Vector3.Zero;
            foreach (int corner in card) middle += data.Vertices[corner].Position / card.Length;
            foreach (int corner in card) vertices[corner].Position = middle + (data.Vertices[corner].Position - middle) * CardGrowth;
        }

        Vector3 Shared(int corner)
        {
            var at = data.Vertices[corner].Position;
            var key = ((int)MathF.Round(at.X / cell), (int)MathF.Round(at.Y / cell), (int)MathF.Round(at.Z / cell));
            if (!places.TryGetValue(key, out var place)) places.Add(key, place = at);
            vertices[corner].Position = place;
            return place;
        }
    }

    private static Vertex[] KeepUsed(Vertex[] vertices, List<int> indices)
    {
        int[] places = new int[vertices.Length];
        var kept = new List<Vertex>(vertices.Length / 2);
        for (int i = 0; i < indices.Count; i++)
        {
            int from = indices[i];
            if (places[from] == 0)
            {
                kept.Add(vertices[from]);
                places[from] = kept.Count;
            }
            indices[i] = places[from] - 1;
        }
        return [.. kept];
    }
}
