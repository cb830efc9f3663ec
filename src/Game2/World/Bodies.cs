using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Gives scenery the colliders that its shape asks for: balls round rocks, towers and arches, boxes for houses. They are found
/// once for each kind, from its meshes; leaves and light don't count. Shots stop at them; who touches one is measured against
/// the meshes themselves, so they reach around all of it.
/// </summary>
internal static class Bodies
{
    /// <summary>What a house's box leaves out at its top.</summary>
    private const float Rim = 20;

    /// <summary>Cells a side into which a house is cut.</summary>
    private const int Across = 6;

    /// <summary>Balls that one thing may take.</summary>
    private const int MostBalls = 20;

    private static readonly Dictionary<string, (Vector3 Middle, Vector3 Half)[]> Known = [];

    /// <summary>Balls that cover it, the largest first.</summary>
    public static void AddBalls(SceneObject model, string kind)
    {
        foreach (var (middle, half) in Find(kind, () => Balls(Surface(model))))
            model.AddComponent(new SphereCollider { Center = middle, Radius = half.X });
    }

    /// <summary>Boxes side by side, each as high as the house is there, and one above the other where one can fly between.</summary>
    public static void AddBoxes(SceneObject model, string kind)
    {
        foreach (var (middle, half) in Find(kind, () => Boxes(Surface(model))))
            model.AddComponent(new BoxCollider { Center = middle, Size = half * 2 });
    }

    private static (Vector3 Middle, Vector3 Half)[] Find(string kind, Func<(Vector3, Vector3)[]> make)
    {
        if (!Known.TryGetValue(kind, out var found)) Known[kind] = found = make();
        return found;
    }

    private static (Vector3, Vector3)[] Balls(List<Vector3> surface)
    {
        if (surface.Count == 0) return [];
        var (low, high) = Around(surface);
        var size = high - low;
        var middle = (low + high) / 2;
        float longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z)), radius = (size.X + size.Y + size.Z) / 6 * .92f;
        var balls = new List<(Vector3, Vector3)>();
        if (IsFull(surface, middle, radius))
        {
            balls.Add((middle, new Vector3(radius)));
            surface = surface.FindAll(p => Vector3.Distance(p, middle) > radius * 1.08f);
        }
        for (int pieces = 8; surface.Count > 0; pieces--)
        {
            float step = longest / pieces;
            var cells = surface.GroupBy(p => ((int)((p.X - low.X) / step), (int)((p.Y - low.Y) / step), (int)((p.Z - low.Z) / step)))
                .ToList();
            if (balls.Count + cells.Count > MostBalls && pieces > 1) continue;
            balls.AddRange(cells.Select(cell =>
            {
                var (from, to) = Around([.. cell]);
                var at = (from + to) / 2;
                return (at, new Vector3(MathF.Max(cell.Max(p => Vector3.Distance(p, at)), step * .1f)));
            }).OrderByDescending(ball => ball.Item2.X));
            break;
        }
        return [.. balls];
    }

    /// <summary>Whether a ball in its middle would lie below its faces, but perhaps for the side on which it stands.</summary>
    private static bool IsFull(List<Vector3> surface, Vector3 middle, float radius)
    {
        int open = 0;
        for (int x = -1; x <= 1; x++)
        {
            for (int y = 0; y <= 1; y++)
            {
                for (int z = -1; z <= 1; z++)
                {
                    if (x == 0 && y == 0 && z == 0) continue;
                    var place = middle + Vector3.Normalize(new Vector3(x, y, z)) * radius;
                    if (!surface.Exists(p => Vector3.Distance(p, place) < 0.4f * radius)) open++;
                }
            }
        }
        return open <= 3;
    }

    private static (Vector3, Vector3)[] Boxes(List<Vector3> surface)
    {
        if (surface.Count == 0) return [];
        var (low, high) = Around(surface);
        var size = high - low;
        float longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z)), step = MathF.Max(size.X, size.Z) / Across, passage = 0.15f * longest,
            thin = 0.01f * longest;
        var boxes = new List<(Vector3, Vector3)>();
        foreach (var cell in surface.GroupBy(p => ((int)((p.X - low.X) / step), (int)((p.Z - low.Z) / step))))
        {
            var column = cell.OrderBy(p => p.Y).ToList();
            for (int first = 0, i = 1; i <= column.Count; i++)
            {
                if (i < column.Count && column[i].Y - column[i - 1].Y < passage) continue;
                var (from, to) = Around(column.GetRange(first, i - first));
                first = i;
                // There are fights on roofs: a rim round them mustn't take the shots that fly low, however thin the roof is.
                bool isRoof = i == column.Count && to.Y - low.Y > 10 * Rim;
                if (isRoof) to.Y -= Rim;
                Vector3 middle = (from + to) / 2, half = Vector3.Max((to - from) / 2, new Vector3(thin));
                if (isRoof) middle.Y = to.Y - half.Y;
                boxes.Add((middle, half));
            }
        }
        // The middle of the first decides whether a robot that runs into it is thrown up or down.
        return [.. boxes.OrderByDescending(box => box.Item2.X * box.Item2.Y * box.Item2.Z)];
    }

    /// <summary>Places all over its solid faces, in the frame of the model, which stands at the origin.</summary>
    private static List<Vector3> Surface(SceneObject model)
    {
        var renderers = new List<MeshRenderer>();
        model.GetComponentsInChildren(renderers);
        var points = new List<Vector3>();
        foreach (var renderer in renderers)
        {
            var mesh = renderer.Mesh.Data;
            var place = renderer.Object.LocalToWorld;
            float fine = mesh.Bounds.Extents.Length() / 14;
            foreach (var part in mesh.Parts)
            {
                if (part.Kind is not (SurfaceKind.Solid or SurfaceKind.Detail)) continue;
                for (int i = part.Start; i + 2 < part.Start + part.Count; i += 3)
                {
                    Vector3 Corner(int k) => Vector3.Transform(mesh.Vertices[mesh.Indices[i + k]].Position, place);
                    Vector3 a = Corner(0), b = Corner(1) - a, c = Corner(2) - a;
                    int steps = Math.Clamp((int)(MathF.Max(b.Length(), c.Length()) / fine), 1, 24);
                    for (int u = 0; u <= steps; u++)
                    {
                        for (int v = 0; u + v <= steps; v++) points.Add(a + b * u / steps + c * v / steps);
                    }
                }
            }
        }
        return points;
    }

    private static (Vector3 Low, Vector3 High) Around(List<Vector3> points)
    {
        Vector3 low = points[0], high = points[0];
        foreach (var p in points) (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        return (low, high);
    }
}
