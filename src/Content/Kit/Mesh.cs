using System.Numerics;
using System.Runtime.InteropServices;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>Indexed triangles on their way into a model.</summary>
public sealed class Mesh(Vertex[] vertices, int[] indices)
{
    public static readonly Mesh Empty = new([], []);

    public Vertex[] Vertices { get; } = vertices;

    public int[] Indices { get; } = indices;

    public int Triangles => Indices.Length / 3;

    /// <summary>Triangles of a solid.</summary>
    /// <remarks>
    /// Normals are weighted by the area of the faces that meet: large faces stay flat, chamfers turn into soft highlights.
    /// </remarks>
    /// <param name="maxEdge">Longer sides are halved, so that baked occlusion has somewhere to be stored; 0 leaves all as they are.</param>
    /// <param name="shade">How much darker and cooler every shape is painted towards its foot, which sets stacked plates apart.</param>
    /// <param name="crease">Cosine of the angle up to which neighbours are soft.</param>
    public static Mesh From(Solid solid, float maxEdge = 0, float shade = 0, float crease = .5f) =>
        new SolidMesher(solid, maxEdge, shade, crease).Build();

    public static Mesh Join(params IEnumerable<Mesh> meshes)
    {
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var mesh in meshes)
        {
            int first = vertices.Count;
            vertices.AddRange(mesh.Vertices);
            foreach (int index in mesh.Indices) indices.Add(first + index);
        }
        return new Mesh([.. vertices], [.. indices]);
    }

    /// <summary>A moved, turned or scaled copy; mirroring keeps the faces outside.</summary>
    public Mesh Apply(Matrix4x4 matrix)
    {
        var moved = Array.ConvertAll(Vertices, v =>
        {
            v.Position = Vector3.Transform(v.Position, matrix);
            v.Normal = Vector3.Normalize(Vector3.TransformNormal(v.Normal, matrix));
            v.Tangent = Vector3.Normalize(Vector3.TransformNormal(v.Tangent, matrix));
            return v;
        });
        var turned = (int[])Indices.Clone();
        if (matrix.GetDeterminant() < 0) Array.Reverse(turned);
        return new Mesh(moved, turned);
    }

    public Mesh Move(Vector3 by) => Apply(Matrix4x4.CreateTranslation(by));

    /// <summary>Cuts a long scene into pieces along z, nearest first, so that what is out of view costs nothing.</summary>
    public IEnumerable<(float Z, Mesh Part)> Slices(float length)
    {
        var bins = new SortedDictionary<int, List<int>>();
        for (int i = 0; i < Indices.Length; i += 3)
        {
            float middle = (Vertices[Indices[i]].Position.Z + Vertices[Indices[i + 1]].Position.Z + Vertices[Indices[i + 2]].Position.Z)
                / 3;
            int bin = (int)MathF.Floor(middle / length);
            if (!bins.TryGetValue(bin, out var list)) bins[bin] = list = [];
            list.AddRange([Indices[i], Indices[i + 1], Indices[i + 2]]);
        }
        foreach (var (bin, list) in bins) yield return (bin * length, Picked(list));
    }

    /// <summary>The mesh with only some of its triangles and no vertex that they don't use.</summary>
    /// <param name="corners">Indices, three a triangle.</param>
    public Mesh Picked(List<int> corners)
    {
        var places = new int[Vertices.Length];
        var used = new List<Vertex>();
        var indices = new int[corners.Count];
        for (int i = 0; i < indices.Length; i++)
        {
            ref int place = ref places[corners[i]];
            if (place == 0)
            {
                used.Add(Vertices[corners[i]]);
                place = used.Count;
            }
            indices[i] = place - 1;
        }
        return new Mesh([.. used], indices);
    }

    public MeshData ToData(SurfaceKind kind = SurfaceKind.Solid) => ToData((kind, this));

    /// <summary>One mesh of several kinds of surface; empty ones are left out.</summary>
    public static MeshData ToData(params IEnumerable<(SurfaceKind Kind, Mesh Mesh)> surfaces)
    {
        var parts = new List<SubMesh>();
        var filled = surfaces.Where(s => s.Mesh.Triangles > 0).OrderBy(s => s.Kind).ToList();
        int start = 0;
        foreach (var same in filled.GroupBy(s => s.Kind))
        {
            int count = same.Sum(s => s.Mesh.Indices.Length);
            parts.Add(new SubMesh(start, count, same.Key));
            start += count;
        }
        var all = Join(filled.Select(s => s.Mesh));
        return new MeshData(all.Vertices, all.Indices, [.. parts]);
    }

    internal static Color32 Pack(Vector3 color, float alpha) =>
        new(Color32.Round(color.X), Color32.Round(color.Y), Color32.Round(color.Z), Color32.Round(alpha));

    internal static Color32 PackSurface(Paint paint) =>
        new((byte)paint.Layer, Color32.Round(paint.Gloss), Color32.Round(paint.Metal), Color32.Round(paint.Emission));

    /// <summary>Gathers triangles; equal corners become one vertex.</summary>
    internal sealed class Welder
    {
        private readonly Dictionary<Vertex, int> known = new(new BytesComparer());
        private readonly List<Vertex> vertices = [];
        private readonly List<int> indices = [];

        public void Triangle(in Vertex a, in Vertex b, in Vertex c)
        {
            int i = IndexOf(a), j = IndexOf(b), k = IndexOf(c);
            if (i != j && j != k && k != i) indices.AddRange([i, j, k]);
        }

        public Mesh ToMesh() => new([.. vertices], [.. indices]);

        private int IndexOf(in Vertex vertex)
        {
            if (known.TryGetValue(vertex, out int index)) return index;
            known[vertex] = index = vertices.Count;
            vertices.Add(vertex);
            return index;
        }

        private sealed class BytesComparer : IEqualityComparer<Vertex>
        {
            public bool Equals(Vertex a, Vertex b) =>
                MemoryMarshal.AsBytes(new ReadOnlySpan<Vertex>(in a)).SequenceEqual(MemoryMarshal.AsBytes(new ReadOnlySpan<Vertex>(in b)));

            public int GetHashCode(Vertex v) => HashCode.Combine(v.Position, v.Normal, v.Color);
        }
    }
}
