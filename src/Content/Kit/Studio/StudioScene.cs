/*
 * Flattens posed figures into one list of world-space vertices and triangles, and builds two ray
 * trees for the light. The constructor does all the work: it places the meshes, shifts their
 * indices into the shared list and passes triangles to Add, which works out normal and texture
 * density. Meet later finds where a ray hits the plane of one of these triangles.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>All triangles of a picture in one world.</summary>
internal sealed class StudioScene
{
    /// <param name="TexelDensity">Texture tiles per unit.</param>
    public readonly record struct Triangle(int A, int B, int C, SurfaceKind Kind, Vector3 Normal, float TexelDensity, float Key);

    /// <summary>
    /// Triangles refer to this list by position, so entries must not be moved or removed.
    /// </summary>
    public List<Vertex> Vertices { get; } = [];

    /// <summary>
    /// Triangles without area are left out, so positions here don't match those in the model.
    /// </summary>
    public List<Triangle> Triangles { get; } = [];

    /// <summary>What throws shadows.</summary>
    public RayTree Blockers { get; }

    /// <summary>What only dims the sun.</summary>
    public RayTree Leaves { get; }

    public StudioScene(IReadOnlyList<StudioFigure> figures)
    {
        var blockers = new List<Mesh>();
        var leaves = new List<Mesh>();
        foreach (var figure in figures)
        {
            var places = figure.Places();
            for (int i = 0; i < places.Length; i++)
            {
                if (figure.Model.Nodes[i].Mesh is not { } data) continue;
                var mesh = new Mesh(data.Vertices, data.Indices).Apply(places[i]);
                // A mirroring placement reverses the winding. Without the swap of b and c below,
                // normals would point inwards and Render would drop the visible side.
                bool isMirrored = places[i].GetDeterminant() < 0;
                // Mesh indices start at 0 for each mesh: with 300 vertices already listed, index 5
                // becomes 305.
                int first = Vertices.Count;
                Vertices.AddRange(mesh.Vertices);
                foreach (var part in data.Parts)
                {
                    if (part.Kind == SurfaceKind.Glow && !figure.ShowsGlow) continue;
                    var indices = data.Indices.AsSpan(part.Start, part.Count);
                    // Expects the part's count to be a multiple of three.
                    for (int k = 0; k < indices.Length; k += 3)
                    {
                        int a = first + indices[k], b = first + indices[k + 1], c = first + indices[k + 2];
                        if (isMirrored) (b, c) = (c, b);
                        Add(a, b, c, part.Kind, figure.Key);
                    }
                    // The trees get the mesh's own vertices, so these indices stay unshifted. Glow
                    // enters neither tree and casts no shadow.
                    if (part.Kind == SurfaceKind.Solid) blockers.Add(new Mesh(mesh.Vertices, indices.ToArray()));
                    if (part.Kind == SurfaceKind.Foliage) leaves.Add(new Mesh(mesh.Vertices, indices.ToArray()));
                }
            }
        }
        Blockers = new RayTree(blockers);
        Leaves = new RayTree(leaves);
    }

    private void Add(int a, int b, int c, SurfaceKind kind, float key)
    {
        var (va, vb, vc) = (Vertices[a], Vertices[b], Vertices[c]);
        var area = Vector3.Cross(vb.Position - va.Position, vc.Position - va.Position);
        // The cross product is twice the triangle's area.
        float size = area.Length();
        // Also protects the divisions by size below.
        if (size < 1e-12f) return;
        float density;
        if (Surfaces.IsNatural(va.Surface.R))
        {
            // On natural surfaces Uv.X acts as the size of a tile in units: 20 gives .05 tiles per
            // unit, and anything under 4 counts as 4.
            density = 1 / MathF.Max(va.Uv.X, 4);
        }
        else
        {
            var (p, q) = (vb.Uv - va.Uv, vc.Uv - va.Uv);
            // Both areas are doubled, so the factor cancels. A texture area four times the world
            // area gives 2 tiles per unit.
            density = MathF.Sqrt(MathF.Abs(p.X * q.Y - p.Y * q.X) / size);
        }
        Triangles.Add(new Triangle(a, b, c, kind, area / size, density, key));
    }

    /// <summary>The weights of a triangle's corners where a ray meets its plane, and how far away that is.</summary>
    public (Vector3 Weights, float Distance) Meet(in Triangle triangle, Vector3 eye, Vector3 ray)
    {
        var corner = Vertices[triangle.A].Position;
        var edge1 = Vertices[triangle.B].Position - corner;
        var edge2 = Vertices[triangle.C].Position - corner;
        var h = Vector3.Cross(ray, edge2);
        // The ray must not run parallel to the triangle, or this divides by zero.
        float scale = 1 / Vector3.Dot(edge1, h);
        var offset = eye - corner;
        float u = scale * Vector3.Dot(offset, h);
        var q = Vector3.Cross(offset, edge1);
        float v = scale * Vector3.Dot(ray, q);
        // The weights add up to 1, but one turns negative when the hit lies outside the triangle.
        // The distance counts lengths of the ray, so for Render's rays it is the depth.
        return (new Vector3(1 - u - v, u, v), scale * Vector3.Dot(edge2, q));
    }
}
