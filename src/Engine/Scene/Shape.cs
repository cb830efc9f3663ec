using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A collider's shape in the world, as one pass of the triggers sees it.</summary>
/// <param name="Move">How it came here since the last pass, if it is swept.</param>
internal readonly record struct Shape(Vector3 Center, Vector3 Move, float Radius, Vector3 Extents, Quaternion Rotation, bool IsBox)
{
    public static Shape Of(Collider collider)
    {
        var center = collider.WorldCenter;
        var move = collider.IsSwept && collider.LastCenter is { } last ? center - last : Vector3.Zero;
        return collider is BoxCollider box
            ? new Shape(center, move, 0, box.WorldExtents, box.Object.Rotation, true)
            : new Shape(center, move, ((SphereCollider)collider).WorldRadius, Vector3.Zero, Quaternion.Identity, false);
    }

    /// <summary>Whether the two touch, or touched on their way here.</summary>
    public static bool Touch(in Shape a, in Shape b)
    {
        if (a.IsBox && b.IsBox) return BoxesTouch(a, b);
        // Seen from b, a moves by the difference of both moves and ends where it stands.
        var to = a.Center - b.Center;
        var from = to - (a.Move - b.Move);
        if (a.IsBox) return SphereTouchesBox(-from, -to, b.Radius, a);
        if (b.IsBox) return SphereTouchesBox(from, to, a.Radius, b);
        float reach = a.Radius + b.Radius;
        return NearestToOrigin(from, to).LengthSquared() <= reach * reach;
    }

    /// <summary>Whether a straight way leads through it, from outside to outside.</summary>
    /// <param name="center">Its middle in the world.</param>
    /// <param name="part">Of its size that counts.</param>
    public static bool IsCrossed(Collider collider, Vector3 center, Vector3 from, Vector3 to, float part)
    {
        from -= center;
        to -= center;
        if (collider is SphereCollider ball)
        {
            var nearest = NearestToOrigin(from, to);
            if (nearest == from || nearest == to) return false;
            float reach = part * ball.WorldRadius;
            return nearest.LengthSquared() < reach * reach && MathF.Min(from.LengthSquared(), to.LengthSquared()) > reach * reach;
        }
        var box = (BoxCollider)collider;
        var back = Quaternion.Conjugate(box.Object.Rotation);
        from = Vector3.Transform(from, back);
        var way = Vector3.Transform(to, back) - from;
        var half = part * box.WorldExtents;
        float enters = 0, leaves = 1;
        for (int axis = 0; axis < 3; axis++)
        {
            float a = (-half[axis] - from[axis]) / way[axis], b = (half[axis] - from[axis]) / way[axis];
            enters = MathF.Max(enters, MathF.Min(a, b));
            leaves = MathF.Min(leaves, MathF.Max(a, b));
        }
        return enters > 0 && leaves < 1 && enters < leaves;
    }

    private static Vector3 NearestToOrigin(Vector3 from, Vector3 to)
    {
        var way = to - from;
        float length = way.LengthSquared();
        return length < 1e-12f ? to : from + way * Math.Clamp(-Vector3.Dot(from, way) / length, 0, 1);
    }

    /// <summary>The sphere's way is given from the box's middle.</summary>
    private static bool SphereTouchesBox(Vector3 from, Vector3 to, float radius, in Shape box)
    {
        var back = Quaternion.Conjugate(box.Rotation);
        from = Vector3.Transform(from, back);
        to = Vector3.Transform(to, back);
        if (Outside(to, box.Extents) <= radius * radius) return true;
        if (from == to) return false;
        // Along a line the distance to a box falls and then rises: close in on its lowest point.
        float low = 0;
        float high = 1;
        for (int i = 0; i < 24; i++)
        {
            float third = (high - low) / 3;
            if (Outside(Vector3.Lerp(from, to, low + third), box.Extents) < Outside(Vector3.Lerp(from, to, high - third), box.Extents))
                high -= third;
            else low += third;
        }
        return Outside(Vector3.Lerp(from, to, (low + high) / 2), box.Extents) <= radius * radius;
    }

    /// <summary>The square of a point's distance to a box around the origin.</summary>
    private static float Outside(Vector3 point, Vector3 extents) =>
        Vector3.Max(Vector3.Abs(point) - extents, Vector3.Zero).LengthSquared();

    /// <summary>Two boxes are apart if and only if they are so along a face's normal or a normal to an edge of each.</summary>
    private static bool BoxesTouch(in Shape a, in Shape b)
    {
        Span<Vector3> axesA = [Vector3.Transform(Vector3.UnitX, a.Rotation), Vector3.Transform(Vector3.UnitY, a.Rotation), Vector3.Transform(Vector3.UnitZ, a.Rotation)];
        Span<Vector3> axesB = [Vector3.Transform(Vector3.UnitX, b.Rotation), Vector3.Transform(Vector3.UnitY, b.Rotation), Vector3.Transform(Vector3.UnitZ, b.Rotation)];
        var between = b.Center - a.Center;
        for (int i = 0; i < 3; i++)
        {
            if (Apart(axesA[i], between, a, axesA, b, axesB) || Apart(axesB[i], between, a, axesA, b, axesB)) return false;
            for (int j = 0; j < 3; j++)
            {
                var axis = Vector3.Cross(axesA[i], axesB[j]);
                if (axis.LengthSquared() > 1e-6f && Apart(axis, between, a, axesA, b, axesB)) return false;
            }
        }
        return true;
    }

    private static bool Apart(Vector3 axis, Vector3 between, in Shape a, Span<Vector3> axesA, in Shape b, Span<Vector3> axesB)
    {
        float reach = 0;
        for (int i = 0; i < 3; i++)
            reach += MathF.Abs(Vector3.Dot(axesA[i], axis)) * a.Extents[i] + MathF.Abs(Vector3.Dot(axesB[i], axis)) * b.Extents[i];
        return MathF.Abs(Vector3.Dot(between, axis)) > reach;
    }
}
