using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Gives scenery the colliders that its shape asks for: balls round rocks, towers and arches, boxes for houses. They are found
/// once for each kind, from its meshes; leaves and light don't count.
/// </summary>
internal static class Bodies
{
    /// <summary>What a house's box leaves out at its top.</summary>
    private const float Rim = 20;

    private static readonly Dictionary<string, (Vector3 Middle, Vector3 Half)[]> Known = [];

    /// <summary>Balls that cover it, the largest first.</summary>
    /// <param name="most">How many it may take.</param>
    public static void AddBalls(SceneObject model, string kind, int most = 9)
    {
        foreach (var (middle, half) in Find(kind, () => Balls(Surface(model), most)))
            model.AddComponent(new SphereCollider { Center = middle, Radius = half.X });
    }

    /// <summary>Boxes side by side, each as high as the house is there.</summary>
    public static void AddBoxes(SceneObject model, string kind, int across = 3)
    {
        foreach (var (middle, half) in Find(kind, () => Boxes(Surface(model), across)))
            model.AddComponent(new BoxCollider { Center = middle, Size = half * 2 });
    }

    private static (Vector3 Middle, Vector3 Half)[] Find(string kind, Func<(Vector3, Vector3)[]> make)
    {
        if (!Known.TryGetValue(kind, out var found)) Known[kind] = found = make();
        return found;
    }

    private static (Vector3, Vector3)[] Balls(List<Vector3> surface, int most)
    {
        if (surface.Count == 0) return [];
        var (low, high) = Around(surface);
        var size = high - low;
        float longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z)), shortest = MathF.Min(size.X, MathF.Min(size.Y, size.Z));
        if (longest < shortest * 1.9f) return [((low + high) / 2, new Vector3((size.X + size.Y + size.Z) / 6 * .92f))];
        for (int pieces = 6; ; pieces--)
        {
            float step = longest / pieces;
            var cells = surface.GroupBy(p => ((int)((p.X - low.X) / step), (int)((p.Y - low.Y) / step), (int)((p.Z - low.Z) / step))).ToList();
            if (cells.Count > most && pieces > 1) continue;
            return [.. cells.Select(cell =>
            {
                var (from, to) = Around([.. cell]);
                var half = (to - from) / 2;
                return ((from + to) / 2, new Vector3(MathF.Max((half.X + half.Y + half.Z) / 3 * 1.1f, step * .12f)));
            }).OrderByDescending(ball => ball.Item2.X)];
        }
    }

    private static (Vector3, Vector3)[] Boxes(List<Vector3> surface, int across)
    {
        if (surface.Count == 0) return [];
        var (low, high) = Around(surface);
        var step = (high - low) / across;
        // A thin wall is one box along its length.
        int ColumnOf(float at, float from, float size) => size < 40 ? 0 : Math.Clamp((int)((at - from) / size), 0, across - 1);
        var boxes = new List<(Vector3, Vector3)>();
        foreach (var cell in surface.GroupBy(p => (ColumnOf(p.X, low.X, step.X), ColumnOf(p.Z, low.Z, step.Z))))
        {
            var (from, to) = Around([.. cell]);
            // There are fights on roofs: a rim round them mustn't take the shots that fly low.
            if (to.Y - from.Y > 10 * Rim) to.Y -= Rim;
            if (to.Y - from.Y > 4) boxes.Add(((from + to) / 2, (to - from) / 2));
        }
        return [.. boxes];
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
            float fine = MathF.Max(mesh.Bounds.Extents.Length() / 10, 4);
            foreach (var part in mesh.Parts)
            {
                if (part.Kind is not (SurfaceKind.Solid or SurfaceKind.Detail)) continue;
                for (int i = part.Start; i + 2 < part.Start + part.Count; i += 3)
                {
                    Vector3 Corner(int k) => Vector3.Transform(mesh.Vertices[mesh.Indices[i + k]].Position, place);
                    Vector3 a = Corner(0), b = Corner(1) - a, c = Corner(2) - a;
                    int steps = Math.Clamp((int)(MathF.Max(b.Length(), c.Length()) / fine), 1, 10);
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
