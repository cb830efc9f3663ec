/*
 * Builds a triangle surface as a growing list of points and a list of indices, three to a
 * triangle. Warp and its shorthands reshape the points in place, Add appends another skin, and
 * each returns this skin for chaining. ToMesh comes last: it derives normals from the points as
 * they then stand, so later changes don't reach a mesh already made.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>A surface that is soft all over: ground, cliffs, trunks, boulders, coral.</summary>
public sealed partial class Skin(Paint paint)
{
    public List<Vector3> Points { get; } = [];

    public List<int> Indices { get; } = [];

    /// <summary>
    /// Indices stay as they are, so a change that mirrors also flips the winding, and with it the
    /// normals.
    /// </summary>
    public Skin Warp(Func<Vector3, Vector3> change)
    {
        for (int i = 0; i < Points.Count; i++) Points[i] = change(Points[i]);
        return this;
    }

    public Skin Apply(Matrix4x4 matrix) => Warp(p => Vector3.Transform(p, matrix));

    public Skin Move(Vector3 by) => Warp(p => p + by);

    public Skin Add(Skin other)
    {
        // Taken before the points are appended: with 4 points here, the other's index 2 becomes 6.
        // Points that coincide aren't merged, so shading doesn't blend across the join.
        int first = Points.Count;
        Points.AddRange(other.Points);
        foreach (int index in other.Indices) Indices.Add(first + index);
        return this;
    }

    /// <summary>Triangles with soft normals.</summary>
    /// <param name="coat">From a point and its normal: the colour there, and how readily moss, snow or dust settles (0 to 1).</param>
    public Mesh ToMesh(Func<Vector3, Vector3, (Vector3 Color, float Cover)>? coat = null)
    {
        var normals = new Vector3[Points.Count];
        for (int i = 0; i < Indices.Count; i += 3)
        {
            int a = Indices[i], b = Indices[i + 1], c = Indices[i + 2];
            // Left unnormalised: its length is twice the triangle's area, so large triangles weigh
            // more in the shared normals.
            var area = Vector3.Cross(Points[b] - Points[a], Points[c] - Points[a]);
            normals[a] += area;
            normals[b] += area;
            normals[c] += area;
        }
        var vertices = new Vertex[Points.Count];
        // Each pass writes only its own vertex, but coat may run on several threads at once.
        Parallel.For(0, vertices.Length, i =>
        {
            // Points without triangles, or whose areas cancel out, look up; normalising zero would
            // give NaN.
            var normal = normals[i].LengthSquared() > 1e-12f ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
            var (color, cover) = coat?.Invoke(Points[i], normal) ?? (paint.Color, paint.Metal);
            vertices[i] = new Vertex
            {
                Position = Points[i],
                Normal = normal,
                Tangent = Vector3.UnitX,
                Uv = Surfaces.IsNatural(paint.Layer) ? new Vector2(paint.Tile, 0) : new Vector2(Points[i].X, Points[i].Z) / paint.Tile,
                Color = Mesh.Pack(color, 1),
                Surface = Mesh.PackSurface(paint with { Metal = cover }),
            };
        });
        return new Mesh(vertices, [.. Indices]);
    }

    /// <summary>Two triangles, cut along the shorter diagonal.</summary>
    private void Quad(int a, int b, int c, int d)
    {
        // Corners run around the quad in order; both cuts keep that winding, and a tie cuts from a
        // to c.
        if (Vector3.DistanceSquared(Points[a], Points[c]) <= Vector3.DistanceSquared(Points[b], Points[d]))
            Indices.AddRange([a, b, c, a, c, d]);
        else
            Indices.AddRange([a, b, d, b, c, d]);
    }
}
