/*
 * Projects points onto the stretch between two others, turns toward a point, squares distances and
 * wraps a value, all without stored state. The projection comes in two forms, one by the squared
 * length and one by a unit direction, both held to the ends of the stretch. LevelPathManager uses
 * the first: the share it returns decides whether a place looks at the next stretch.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Vector tools of the course.</summary>
public static class MathFcns
{
    /// <summary>How far along the line from one point to the other the closest one lies, 0 to 1.</summary>
    public static float GetClosetPointOnALine(Vector3 leftPoint, Vector3 rightPoint, Vector3 searchPt, ref Vector3 outClosestPoint)
    {
        float t = GetClosetPointOnALine(leftPoint, rightPoint, searchPt);
        outClosestPoint = leftPoint + (rightPoint - leftPoint) * t;
        return t;
    }

    public static float GetClosetPointOnALine(Vector3 leftPoint, Vector3 rightPoint, Vector3 searchPt)
    {
        var line = rightPoint - leftPoint;
        float t = Vector3.Dot(searchPt - leftPoint, line), squared = line.LengthSquared();
        // Two equal points leave 0 in both values, and dividing them would give NaN. From x = 0 to
        // x = 10, a point at x = 4 gives 40 / 100 = 0.4.
        if (squared > 0) t /= squared;
        return t < 0 ? 0 : MathF.Min(t, 1);
    }

    public static float GetClosetPointOnALine2(Vector3 leftPoint, Vector3 rightPoint, Vector3 searchPt, ref Vector3 outClosestPoint)
    {
        float length = Vector3.Distance(leftPoint, rightPoint);
        var direction = Maths.NormalizeOrZero(rightPoint - leftPoint);
        // This is a length in units, not a share, so it is held between 0 and the whole length and
        // divided only on return.
        float along = Math.Clamp(Vector3.Dot(searchPt - leftPoint, direction), 0, length);
        outClosestPoint = leftPoint + direction * along;
        return length > 0 ? along / length : 0;
    }

    public static float GetClosetPointOnALine2(Vector3 leftPoint, Vector3 rightPoint, Vector3 searchPt)
    {
        var closest = Vector3.Zero;
        return GetClosetPointOnALine2(leftPoint, rightPoint, searchPt, ref closest);
    }

    public static void GetRotationTowardPoint(Vector3 fromPoint, Vector3 toPoint, Vector3 upVector, ref Quaternion outQuat) =>
        outQuat = Maths.LookRotation(toPoint - fromPoint, upVector);

    public static float CalculateDistanceNoSqrt(Vector3 lhs, Vector3 rhs) => Vector3.DistanceSquared(lhs, rhs);

    public static float CalculateDistanceNoSqrt(float deltax, float deltay, float deltaz) =>
        deltax * deltax + deltay * deltay + deltaz * deltaz;

    public static void Cycle(ref float val, float cycleBy)
    {
        // Cuts off the whole cycles at once: 7.5 by 2 loses 3 * 2 and leaves 1.5. With a positive
        // cycleBy, negative values stay as they are.
        if (val >= cycleBy) val -= (int)(val / cycleBy) * cycleBy;
    }
}
