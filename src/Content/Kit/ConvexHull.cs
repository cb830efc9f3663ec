/*
 * Turns a cloud of points into hull faces by working with planes and computing corners last. Build
 * shifts the points so that their bounding box is centred on the origin, finds the planes that
 * have all points on one side, merges those of similar direction, appends a chamfer plane per
 * edge, and lets Cells cut each plane down to its polygon. Cells returns its polygons at the
 * indices of the sides, so a side's place in the list is its identity throughout. Tolerances are
 * shares of the box diagonal, which makes the result independent of scale.
 */
using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>
/// The convex hull of a few points as planes, so that edges can be chamfered and hand-typed corners made flat.
/// </summary>
internal static class ConvexHull
{
    /// <summary>
    /// A plane holding the points p with Dot(Normal, p) = Distance; the hull lies where the product
    /// is smaller. Normal has length 1 and Distance counts from the centred origin.
    /// </summary>
    private readonly record struct Side(Vector3 Normal, float Distance);

    /// <summary>
    /// Nearly parallel sides become one. The first rule that leaves no spike is taken: cosines of the angles that still merge.
    /// </summary>
    private static readonly float[] MergeRules = [.965f, .985f, .996f, .9997f];

    /// <summary>The faces of the hull, each with its corners in order, and whether it is a chamfer on a sharp edge.</summary>
    public static List<(Vector3[] Points, bool SharpChamfer)> Build(Vector3[] points, float bevel)
    {
        // Needs at least one point.
        Vector3 low = points[0], high = points[0];
        foreach (var point in points)
        {
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }
        var middle = (low + high) / 2;
        float size = Vector3.Distance(low, high);
        // Cells lays its starting squares around the foot of the origin on each plane, so the
        // origin has to be near the points.
        var centred = Array.ConvertAll(points, p => p - middle);

        var exact = SupportingSides(centred, size);
        var sides = exact;
        foreach (float rule in MergeRules)
        {
            // Each try starts again from the exact sides. The rules go from about 15 degrees down
            // to 1.4; if none keeps the overshoot below 5% of the size, the last and strictest
            // result stands.
            sides = Merged(exact, centred, size, rule);
            if (Overshoot(sides, exact, size) < size * .05f) break;
        }
        // Taken before chamfers are appended: indices from here on are chamfers.
        int mainSides = sides.Count;
        var sharp = new HashSet<int>();
        if (bevel > 0) AddChamfers(sides, bevel, size, sharp);

        var faces = new List<(Vector3[], bool)>();
        var cells = Cells(sides, size);
        for (int i = 0; i < cells.Length; i++)
        {
            if (cells[i] is { } cell) faces.Add((Array.ConvertAll(cell, p => p + middle), i >= mainSides && sharp.Contains(i)));
        }
        return faces;
    }

    private static List<Side> SupportingSides(Vector3[] points, float size)
    {
        float tolerance = size * 2e-4f;
        var sides = new List<Side>();
        for (int i = 0; i < points.Length; i++)
        {
            for (int j = i + 1; j < points.Length; j++)
            {
                for (int k = j + 1; k < points.Length; k++)
                {
                    var normal = Vector3.Cross(points[j] - points[i], points[k] - points[i]);
                    float length = normal.Length();
                    // The length is twice the triangle's area. With size 100, anything below 0.1
                    // is too thin to give a reliable direction.
                    if (length < size * size * 1e-5f) continue;
                    normal /= length;
                    float distance = Vector3.Dot(normal, points[i]);
                    float most = float.MinValue, least = float.MaxValue;
                    foreach (var point in points)
                    {
                        float off = Vector3.Dot(normal, point) - distance;
                        most = MathF.Max(most, off);
                        least = MathF.Min(least, off);
                    }
                    if (most > tolerance)
                    {
                        // Points on both sides mean that the plane cuts through the hull. With
                        // points only in front, the plane is turned round.
                        if (least < -tolerance) continue;
                        normal = -normal;
                        distance = -distance;
                    }
                    // Four corners of a flat face yield four triples with the same plane; one is
                    // kept.
                    if (!sides.Exists(s => Vector3.Dot(s.Normal, normal) > .9997f && MathF.Abs(s.Distance - distance) < tolerance * 4))
                        sides.Add(new Side(normal, distance));
                }
            }
        }
        return sides;
    }

    /// <summary>Four points typed by hand are never quite flat: sides that look almost the same way become one clean side.</summary>
    private static List<Side> Merged(List<Side> sides, Vector3[] points, float size, float cosine)
    {
        var cells = Cells(sides, size);
        var open = new List<(Vector3 Normal, float Area)>();
        for (int i = 0; i < sides.Count; i++)
        {
            if (cells[i] is { } cell) open.Add((sides[i].Normal, new Face(cell, default, null!).Area.Length()));
        }
        // The largest face left leads each group, so slivers don't decide which directions belong
        // together.
        open = [.. open.OrderByDescending(o => o.Area)];
        var merged = new List<Side>();
        while (open.Count > 0)
        {
            var first = open[0].Normal;
            var sum = Vector3.Zero;
            foreach (var (normal, area) in open)
            {
                // Compared with the leader, not the running sum, so a group can't creep round a
                // curve. Weighting by area keeps the result close to the large faces.
                if (Vector3.Dot(normal, first) > cosine) sum += normal * area;
            }
            open.RemoveAll(o => Vector3.Dot(o.Normal, first) > cosine);
            sum = Vector3.Normalize(sum);
            // Pushed out to the furthest point, so merging cuts no point off; it can only add
            // volume, which Overshoot measures.
            merged.Add(new Side(sum, points.Max(p => Vector3.Dot(p, sum))));
        }
        return merged;
    }

    /// <summary>How far the corners of the merged hull stand out of the exact one.</summary>
    private static float Overshoot(List<Side> merged, List<Side> exact, float size)
    {
        float most = 0;
        foreach (var cell in Cells(merged, size))
        {
            if (cell == null) continue;
            foreach (var corner in cell)
            {
                foreach (var side in exact) most = MathF.Max(most, Vector3.Dot(corner, side.Normal) - side.Distance);
            }
        }
        return most;
    }

    private static void AddChamfers(List<Side> sides, float bevel, float size, HashSet<int> sharp)
    {
        var cells = Cells(sides, size);
        // Fixed before the loop appends to the list, so chamfers get no chamfers themselves.
        int count = sides.Count;
        for (int i = 0; i < count; i++)
        {
            if (cells[i] is not { } cell) continue;
            for (int j = i + 1; j < count; j++)
            {
                var (a, b) = (sides[i], sides[j]);
                float cosine = Vector3.Dot(a.Normal, b.Normal);
                if (cosine > .965f) continue;
                // Corners of this face that also lie on the other plane; two of them make a common
                // edge, one is a mere touch.
                var shared = Array.FindAll(cell, p => MathF.Abs(Vector3.Dot(p, b.Normal) - b.Distance) < size * 4e-4f);
                if (shared.Length < 2) continue;
                var normal = Vector3.Normalize(a.Normal + b.Normal);
                // The sine of half the angle between the normals, which makes bevel the width
                // taken from each face. On a cube edge the cosine is 0 and the sine .707: with
                // bevel 1 the plane sinks by .707 and meets both faces 1 away from the edge.
                float halfAngle = MathF.Sqrt(MathF.Max(0, (1 - cosine) / 2));
                // The count is the index that the side added next will get, so this must come
                // first. Below .78 the normals are more than about 39 degrees apart.
                if (cosine < .78f) sharp.Add(sides.Count);
                sides.Add(new Side(normal, Vector3.Dot(normal, shared[0]) - bevel * halfAngle));
            }
        }
    }

    /// <summary>The polygon that the other sides leave of each side; null where nothing is left.</summary>
    private static Vector3[]?[] Cells(List<Side> sides, float size)
    {
        var cells = new Vector3[]?[sides.Count];
        for (int i = 0; i < sides.Count; i++)
        {
            var (normal, distance) = sides[i];
            // The helper axis changes for steep normals, because a cross product with a nearly
            // parallel axis would vanish.
            var u = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < .8f ? Vector3.UnitY : Vector3.UnitX)) * size * 1.5f;
            var v = Vector3.Cross(normal, u);
            var foot = normal * distance;
            // In this order the corners turn so that Cross(b - a, c - a) points along the normal,
            // as Face expects.
            var polygon = new List<Vector3> { foot - u - v, foot + u - v, foot + u + v, foot - u + v };
            for (int j = 0; j < sides.Count && polygon.Count > 2; j++)
            {
                if (j != i) polygon = Polygon.Cut(polygon, sides[j].Normal, sides[j].Distance);
            }
            polygon = Polygon.Clean(polygon, size * 4e-4f);
            if (polygon.Count > 2) cells[i] = [.. polygon];
        }
        return cells;
    }
}
