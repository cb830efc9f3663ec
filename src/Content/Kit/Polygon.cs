using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Operations on loops of points that the shapes and details share.</summary>
internal static class Polygon
{
    /// <summary>Keeps the part of a convex polygon on the inner side of a plane.</summary>
    public static List<Vector3> Cut(List<Vector3> points, Vector3 normal, float distance)
    {
        var kept = new List<Vector3>(points.Count + 1);
        for (int i = 0; i < points.Count; i++)
        {
            var a = points[i];
            var b = points[(i + 1) % points.Count];
            float da = Vector3.Dot(a, normal) - distance;
            float db = Vector3.Dot(b, normal) - distance;
            if (da <= 0) kept.Add(a);
            if (da < 0 && db > 0 || da > 0 && db < 0) kept.Add(a + (b - a) * (da / (da - db)));
        }
        return kept;
    }

    /// <summary>Drops corners that lie closer than a tolerance to the one before them.</summary>
    public static List<Vector3> Clean(List<Vector3> points, float tolerance)
    {
        var kept = new List<Vector3>(points.Count);
        foreach (var point in points)
        {
            if (kept.Count == 0 || Vector3.Distance(point, kept[^1]) > tolerance) kept.Add(point);
        }
        while (kept.Count > 1 && Vector3.Distance(kept[0], kept[^1]) <= tolerance) kept.RemoveAt(kept.Count - 1);
        return kept;
    }

    /// <summary>Moves every side of a loop inwards by the same distance.</summary>
    public static Vector3[] Inset(Vector3[] points, Vector3 normal, float distance)
    {
        var moved = new Vector3[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            var before = Vector3.Normalize(points[i] - points[(i + points.Length - 1) % points.Length]);
            var after = Vector3.Normalize(points[(i + 1) % points.Length] - points[i]);
            var a = Vector3.Cross(normal, before);
            var b = Vector3.Cross(normal, after);
            // The mitre of a very sharp corner would shoot far out: it is held back.
            moved[i] = points[i] + (a + b) / MathF.Max(.25f, 1 + Vector3.Dot(a, b)) * distance;
        }
        return moved;
    }

    /// <summary>Cuts a flat outline open to take in a hole, which runs the other way round: what results has one border.</summary>
    public static void JoinHole(List<Vector3> outline, Vector3[] hole)
    {
        var (from, to) = (0, 0);
        float shortest = float.MaxValue;
        for (int i = 0; i < outline.Count; i++)
        {
            for (int k = 0; k < hole.Length; k++)
            {
                float length = Vector3.DistanceSquared(outline[i], hole[k]);
                if (length >= shortest || !IsInside(outline, i, hole[k]) || IsCrossed(outline, outline[i], hole[k])
                    || IsCrossed(hole, outline[i], hole[k]))
                {
                    continue;
                }
                shortest = length;
                (from, to) = (i, k);
            }
        }
        var way = new List<Vector3>(hole.Length + 2);
        for (int k = 0; k <= hole.Length; k++) way.Add(hole[(to + k) % hole.Length]);
        way.Add(outline[from]);
        outline.InsertRange(from + 1, way);
    }

    /// <summary>
    /// Whether the way from a corner of an outline to a point begins on the inner side. Where cuts meet, several corners share a place.
    /// </summary>
    private static bool IsInside(List<Vector3> outline, int corner, Vector3 point)
    {
        var (before, at, after) = (outline[(corner + outline.Count - 1) % outline.Count], outline[corner], outline[(corner + 1) % outline.Count]);
        bool isLeftOfBoth = Side(before, at, point) >= 0 && Side(at, after, point) >= 0;
        return Side(before, at, after) >= 0 ? isLeftOfBoth : Side(before, at, point) >= 0 || Side(at, after, point) >= 0;
    }

    private static float Side(Vector3 a, Vector3 b, Vector3 p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);

    private static bool IsCrossed(IReadOnlyList<Vector3> loop, Vector3 a, Vector3 b)
    {
        for (int i = 0; i < loop.Count; i++)
        {
            var (p, q) = (loop[i], loop[(i + 1) % loop.Count]);
            if (Side(a, b, p) * Side(a, b, q) < 0 && Side(p, q, a) * Side(p, q, b) < 0) return true;
        }
        return false;
    }

    /// <summary>Splits a polygon, which may be concave, into triangles; the plumpest ears go first.</summary>
    public static List<(int A, int B, int C)> Triangles(Vector3[] points, Vector3 normal)
    {
        var triangles = new List<(int, int, int)>(points.Length - 2);
        var left = new List<int>(points.Length);
        for (int i = 0; i < points.Length; i++) left.Add(i);
        while (left.Count > 3)
        {
            int best = 0;
            float bestShape = -1;
            for (int i = 0; i < left.Count; i++)
            {
                int a = left[(i + left.Count - 1) % left.Count], b = left[i], c = left[(i + 1) % left.Count];
                var cross = Vector3.Cross(points[b] - points[a], points[c] - points[b]);
                if (Vector3.Dot(cross, normal) <= 0) continue;
                float shape = cross.Length() / (Vector3.DistanceSquared(points[a], points[c]) + 1e-6f);
                if (shape <= bestShape || HoldsAnother(points, left, a, b, c, normal)) continue;
                bestShape = shape;
                best = i;
            }
            triangles.Add((left[(best + left.Count - 1) % left.Count], left[best], left[(best + 1) % left.Count]));
            left.RemoveAt(best);
        }
        triangles.Add((left[0], left[1], left[2]));
        return triangles;
    }

    private static bool HoldsAnother(Vector3[] points, List<int> candidates, int a, int b, int c, Vector3 normal)
    {
        foreach (int i in candidates)
        {
            if (i == a || i == b || i == c) continue;
            var p = points[i];
            if (IsLeft(points[a], points[b], p, normal) && IsLeft(points[b], points[c], p, normal)
                && IsLeft(points[c], points[a], p, normal))
            {
                return true;
            }
        }
        return false;
    }

    private static bool IsLeft(Vector3 from, Vector3 to, Vector3 point, Vector3 normal) =>
        Vector3.Dot(Vector3.Cross(to - from, point - from), normal) > 0;
}
