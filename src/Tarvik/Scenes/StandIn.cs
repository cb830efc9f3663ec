/*
 * Builds placeholder models from boxes that carry the part names the caller passes in. Build lays
 * the parts out in a row along x under a new root, and BoxOf supplies the cube mesh that they
 * show. Meshes are kept by size, so parts of equal size share one mesh, across calls too.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Boxes in a loud colour for models that aren't built yet, so that the game runs without them.</summary>
internal static class StandIn
{
    /// <summary>
    /// Entries are never removed, and a change to one of these meshes would show in all boxes of
    /// that size.
    /// </summary>
    private static readonly Dictionary<float, Mesh> Boxes = [];

    /// <summary>A root with one box for each part: the first one at the root's place, the others stacked round it.</summary>
    public static SceneObject Build(float size, string[] parts)
    {
        var root = new SceneObject("stand-in");
        for (int i = 0; i < parts.Length; i++)
        {
            // Integer division gives 0, 1, 1, 2, 2 and the sign alternates, so parts 0 to 4 stand
            // at 0, -1, 1, -2, 2; steps of 1.1 sizes leave a gap of a tenth between boxes.
            float side = (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);
            var part = new SceneObject(parts[i], root) { LocalPosition = new Vector3(side * size * 1.1f, 0, 0) };
            part.AddComponent(new MeshRenderer(BoxOf(size)));
        }
        return root;
    }

    private static Mesh BoxOf(float size)
    {
        if (Boxes.TryGetValue(size, out var known)) return known;
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var normal in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            // Rotating the coordinates of an axis gives another at right angles to it: (1, 0, 0)
            // becomes (0, 0, 1).
            var tangent = new Vector3(normal.Y, normal.Z, normal.X);
            var other = Vector3.Cross(normal, tangent);
            int first = vertices.Count;
            foreach (var (a, b) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            {
                // Faces share no corners, because each needs its own normal: 6 times 4 makes 24
                // vertices.
                vertices.Add(new Vertex
                {
                    Position = (normal + a * tangent + b * other) * size / 2,
                    Normal = normal,
                    Tangent = tangent,
                    Uv = new Vector2(a + 1, b + 1) / 2,
                    Color = new Color32(255, 0, 200, 255),
                });
            }
            // Clockwise from outside.
            bool isClockwise = Vector3.Dot(Vector3.Cross(vertices[first + 1].Position - vertices[first].Position, vertices[first + 2].Position - vertices[first].Position), normal) > 0;
            // Either order makes the cross product of a triangle's first two edges point along the
            // normal, so all faces are wound alike.
            indices.AddRange(isClockwise ? [first, first + 1, first + 2, first, first + 2, first + 3] : [first, first + 2, first + 1, first, first + 3, first + 2]);
        }
        var data = new MeshData([.. vertices], [.. indices], [new SubMesh(0, indices.Count, SurfaceKind.Solid)]);
        return Boxes[size] = new Mesh(data);
    }
}
