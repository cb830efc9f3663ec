using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>
/// Pieces that several models are made of, such as the links of a chain whose stretches are models of their own: in memory and on
/// the graphics card each stands once, and so do the stand-ins that weak machines cut of it.
/// </summary>
internal static class SharedMeshes
{
    private static readonly Dictionary<(int Vertices, int Indices, Bounds), List<WeakReference<Mesh>>> Known = [];

    /// <summary>A mesh with that content: one that is there already, or a new one. Safe to call from worker threads.</summary>
    public static Mesh Of(MeshData data)
    {
        lock (Known)
        {
            ref var alike = ref CollectionsMarshal.GetValueRefOrAddDefault(Known, (data.Vertices.Length, data.Indices.Length, data.Bounds), out _);
            alike ??= [];
            alike.RemoveAll(static entry => !entry.TryGetTarget(out _));
            foreach (var entry in alike)
            {
                if (entry.TryGetTarget(out var mesh) && !mesh.IsFreed && IsSame(mesh.Data, data)) return mesh;
            }
            var made = new Mesh(data);
            alike.Add(new WeakReference<Mesh>(made));
            return made;
        }
    }

    private static bool IsSame(MeshData a, MeshData b) =>
        ReferenceEquals(a, b) || a.Indices.AsSpan().SequenceEqual(b.Indices) && a.Parts.AsSpan().SequenceEqual(b.Parts)
        && MemoryMarshal.AsBytes(a.Vertices.AsSpan()).SequenceEqual(MemoryMarshal.AsBytes(b.Vertices.AsSpan()));
}
