namespace Tarvik.Engine;

/// <summary>How the triangles of one stretch of a mesh are drawn.</summary>
public enum SurfaceKind : byte
{
    /// <summary>Lit and fogged; the bulk of every model.</summary>
    Solid,

    /// <summary>Added to the picture, fading towards the silhouette: jets, halos, light pools.</summary>
    Glow,

    /// <summary>Lit, seen from both sides, its outline cut from the texture: leaves, grass, weed. Sways.</summary>
    Foliage,

    /// <summary>Moving water surface.</summary>
    Water,

    /// <summary>Lit and fogged like the bulk, but too small or too flat to throw a shadow worth its price: signs, fittings.</summary>
    Detail,
}

/// <summary>A run of indices that is drawn in one go.</summary>
public readonly record struct SubMesh(int Start, int Count, SurfaceKind Kind);

/// <summary>
/// Indexed triangles. Front faces wind clockwise seen from outside in our left-handed world,
/// so that <c>Cross(b - a, c - a)</c> points outward.
/// </summary>
public sealed record MeshData(Vertex[] Vertices, int[] Indices, SubMesh[] Parts)
{
    public Bounds Bounds { get; } = Bounds.Around(Vertices);
}
