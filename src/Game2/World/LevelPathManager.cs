using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The course of a level. Everything that moves asks it where it is, how far it has come, and whether it is still inside
/// the box in which the level is played.
/// </summary>
public sealed partial class LevelPathManager
{
    /// <summary>So near to the end of a stretch the next one is looked at.</summary>
    public const float PATH_CHECK_NEXT_ITEM_EPSILON = 0.1f;

    public static readonly Vector3 cachedUpVector = Vector3.UnitY;

    public MovementPath levelPath;

    /// <summary>Sides of the box that were touched.</summary>
    [Flags]
    public enum CollidingPlane : uint
    {
        None = 0,
        Left = 1,
        Right = 2,
        Up = 4,
        Down = 8,
    }

    /// <param name="path">A built path, or null for an empty one.</param>
    /// <param name="scaley">Makes the box higher.</param>
    public LevelPathManager(byte[]? path, float scaley)
    {
        levelPath.Clear();
        if (path == null) return;
        using var reader = new BinaryReader(new MemoryStream(path));
        levelPath.Read(reader, scaley);
    }

    public float GetTotalPathLength() => levelPath.pathPoints[^1].pathPlane.distanceOnPath;

    // ---------- finding a place ----------

    public void CalculatePathPlaneAtPathPercentage(ref MovementPathData pathPlane, float percentage, int startingIndex) =>
        Find(ref pathPlane, percentage, 1, startingIndex, byDistance: false);

    public void CalculatePathPlaneAtDistance(ref MovementPathData pathPlane, float distance, int startingIndex) =>
        Find(ref pathPlane, distance, GetTotalPathLength(), startingIndex, byDistance: true);

    /// <param name="place">Of the whole path's <paramref name="end"/>.</param>
    private void Find(ref MovementPathData found, float place, float end, int startingIndex, bool byDistance)
    {
        var points = levelPath.pathPoints;
        if (IsAtEnd(ref found, place, end)) return;
        int front = Math.Clamp(startingIndex, 0, points.Length - 1);
        if (At(front) > place)
        {
            while (front > 0 && At(front) >= place) front--;
            front++;
        }
        else
        {
            while (front < points.Length - 1 && At(front) <= place) front++;
        }
        float behind = At(front - 1), gap = At(front) - behind;
        InterpolatePlane(points[front - 1], points[front], front - 1, front, gap > 0 ? (place - behind) / gap : 0, ref found);

        float At(int point) => byDistance ? points[point].pathPlane.distanceOnPath : points[point].pathPlane.percentage;
    }

    public void InterpolatePlane(
        in MovementPathData pathPointBehind, in MovementPathData pathPointInFront, int behindIndex, int frontIndex, float percentage,
        ref MovementPathData interpolatedPathPoint)
    {
        ref readonly var a = ref pathPointBehind.pathPlane;
        ref readonly var b = ref pathPointInFront.pathPlane;
        float t = Math.Clamp(percentage, 0, 1);
        interpolatedPathPoint = new MovementPathData
        {
            indexToLeftPathPlane = behindIndex,
            pathPlane = new MovementPathPlane
            {
                planeCenter = a.planeCenter + t * (b.planeCenter - a.planeCenter),
                localToWorldRotation = Maths.Blend(a.localToWorldRotation, b.localToWorldRotation, t),
                worldToLocalRotation = Maths.Blend(a.worldToLocalRotation, b.worldToLocalRotation, t),
                radiusX = a.radiusX + t * (b.radiusX - a.radiusX),
                radiusY = a.radiusY + t * (b.radiusY - a.radiusY),
                percentage = a.percentage + t * (b.percentage - a.percentage),
                distanceOnPath = a.distanceOnPath + t * (b.distanceOnPath - a.distanceOnPath),
            },
        };
    }

    /// <summary>Has a place follow a point. It looks for it from where it was, and on only while it gets nearer.</summary>
    public void UpdatePathData(ref MovementPathData pathData, Vector3 point)
    {
        var points = levelPath.pathPoints;
        int behind = Math.Clamp(pathData.indexToLeftPathPlane, 0, points.Length - 2), cameFrom = -1;
        var closest = Vector3.Zero;
        float t = Project(behind, point, ref closest), distance = Vector3.DistanceSquared(point, closest);
        // Once it has left its stretch, it goes on for as long as the next one is nearer.
        bool hasLeft = t <= PATH_CHECK_NEXT_ITEM_EPSILON || t >= 1 - (double)PATH_CHECK_NEXT_ITEM_EPSILON;
        while (hasLeft)
        {
            int next = t <= PATH_CHECK_NEXT_ITEM_EPSILON ? behind - 1 : behind + 1;
            if (next < 0 || next > points.Length - 2 || next == cameFrom) break;
            float nextT = Project(next, point, ref closest), nextDistance = Vector3.DistanceSquared(point, closest);
            if (!(nextDistance < distance)) break;
            cameFrom = behind;
            (behind, t, distance) = (next, nextT, nextDistance);
        }
        InterpolatePlane(points[behind], points[behind + 1], behind, behind + 1, t, ref pathData);
    }

    // ---------- staying in the box ----------

    /// <param name="relXY">How far it is to the nearer sides, and where it stands across the box, -1 to 1.</param>
    /// <param name="percPath">The share of the box that may be used.</param>
    public CollidingPlane CollidePathInfo(in MovementPathData pathData, ref Vector3 pathPos, ref Vector4 relXY, float percPath)
    {
        relXY = Margins(pathData, pathPos);
        return Clamp(pathData, ref pathPos, percPath, hasFloor: true);
    }

    /// <summary>The ground is the floor.</summary>
    public CollidingPlane CollidePathInfoGROUND(in MovementPathData pathData, ref Vector3 pathPos, ref Vector4 relXY, float percPath)
    {
        relXY = Margins(pathData, pathPos);
        return Clamp(pathData, ref pathPos, percPath, hasFloor: false);
    }

    public CollidingPlane CollidePathInfoFlying(in MovementPathData pathData, ref Vector3 pathPos, ref Vector4 relXY, float percPath) =>
        CollidePathInfoGROUND(pathData, ref pathPos, ref relXY, percPath);

    public CollidingPlane CollidePathInfoSimple(in MovementPathData pathData, ref Vector3 pathPos, float percPath) =>
        Clamp(pathData, ref pathPos, percPath, hasFloor: true);

    public CollidingPlane CollidePathInfoSimpleGROUND(in MovementPathData pathData, ref Vector3 pathPos, float percPath) =>
        Clamp(pathData, ref pathPos, percPath, hasFloor: false);

    private static Vector3 ToPlane(in MovementPathPlane plane, Vector3 point) =>
        Vector3.Transform(point - plane.planeCenter, plane.worldToLocalRotation);

    private static Vector3 FromPlane(in MovementPathPlane plane, Vector3 local) =>
        plane.planeCenter + Vector3.Transform(local, plane.localToWorldRotation);

    private static Vector4 Margins(in MovementPathData pathData, Vector3 position)
    {
        ref readonly var plane = ref pathData.pathPlane;
        var local = ToPlane(plane, position);
        return new Vector4(
            Margin(local.X, plane.radiusX), Margin(local.Y, plane.radiusY), local.X / plane.radiusX, local.Y / plane.radiusY);
    }

    /// <summary>To the nearer side, negative toward the left or the bottom; 0 outside.</summary>
    private static float Margin(float at, float radius)
    {
        float left = radius - MathF.Abs(at);
        return left < 0 ? 0 : at < 0 ? -left : left;
    }

    private static CollidingPlane Clamp(in MovementPathData pathData, ref Vector3 position, float share, bool hasFloor)
    {
        ref readonly var plane = ref pathData.pathPlane;
        var local = ToPlane(plane, position);
        float halfX = plane.radiusX * share, halfY = plane.radiusY * share;
        var touched = CollidingPlane.None;
        if (local.X < -halfX) (local.X, touched) = (-halfX, touched | CollidingPlane.Left);
        if (local.X > halfX) (local.X, touched) = (halfX, touched | CollidingPlane.Right);
        if (hasFloor && local.Y < -halfY) (local.Y, touched) = (-halfY, touched | CollidingPlane.Down);
        if (local.Y > halfY) (local.Y, touched) = (halfY, touched | CollidingPlane.Up);
        if (touched != CollidingPlane.None) position = FromPlane(plane, local);
        return touched;
    }

    private float Project(int behind, Vector3 point, ref Vector3 closest)
    {
        var points = levelPath.pathPoints;
        return MathFcns.GetClosetPointOnALine(
            points[behind].pathPlane.planeCenter, points[behind + 1].pathPlane.planeCenter, point, ref closest);
    }

    /// <summary>A place that is no number counts as the start.</summary>
    private bool IsAtEnd(ref MovementPathData pathPlane, float place, float end)
    {
        int index = place >= end ? levelPath.pathPoints.Length - 1 : 0;
        if (place > 0 && place < end) return false;
        pathPlane = levelPath.pathPoints[index];
        pathPlane.indexToLeftPathPlane = index;
        return true;
    }
}
