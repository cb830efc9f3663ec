/*
 * Measures positions against a cross-section of the path and converts points and directions
 * between that plane and the world. The limit tests take a position through ToPlane and compare
 * its X and Y with the plane's radii times a fraction; the one that corrects the position goes
 * back through FromPlane. Results leave through return values and ref parameters. The caller
 * supplies pathData, whose pathPlane must already be calculated.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What tools that lay out and inspect courses ask of the path.</summary>
public sealed partial class LevelPathManager
{
    /// <summary>
    /// The percentage of the plane is a fraction: 0.456 gives 45.6, and 1.2 is held at 100.
    /// </summary>
    public static float GetHumanReadablePercentage(in MovementPathData plane) => Math.Clamp(plane.pathPlane.percentage * 100, 0, 100);

    /// <summary>
    /// The factor is about 100 / 99, so 99 already reads as practically 100, and 50 as 50.5. The
    /// clamp cuts off what goes beyond.
    /// </summary>
    public static float GetAdjustedHumanReadablePercentage(in MovementPathData plane) =>
        Math.Clamp(GetHumanReadablePercentage(plane) * 1.010101f, 0, 100);

    /// <summary>
    /// Returns true only if the position had to be moved; otherwise both ref values stay as they
    /// came.
    /// </summary>
    public bool ClampPositionToPathSquare(
        in MovementPathData pathData, ref Vector3 pathPos, ref Quaternion outRotationToIntersection, float percPathX, float percPathY)
    {
        ref readonly var plane = ref pathData.pathPlane;
        var local = ToPlane(plane, pathPos);
        // Math.Clamp throws if its lower limit is above the upper one, so the absolute values keep
        // -x and x in order even for a negative fraction. With radiusX 100 and percPathX 0.5, an X
        // of 80 comes back to 50.
        float x = MathF.Abs(plane.radiusX * percPathX), y = MathF.Abs(plane.radiusY * percPathY);
        var held = local with { X = Math.Clamp(local.X, -x, x), Y = Math.Clamp(local.Y, -y, y) };
        // Clamp returns a value within its limits unchanged, so an exact comparison will do. Z is
        // not limited.
        if (held == local) return false;
        MathFcns.GetRotationTowardPoint(
            plane.planeCenter, held, Vector3.Transform(cachedUpVector, plane.localToWorldRotation), ref outRotationToIntersection);
        pathPos = FromPlane(plane, held);
        return true;
    }

    /// <summary>
    /// Here pathPos comes by value and is not moved, and the rotation is written even for a
    /// position within the limit. The result tells whether X or Y, each taken alone, exceeds
    /// radiusX times percPath.
    /// </summary>
    public bool ClampPositionToPathCircle(
        in MovementPathData pathData, Vector3 pathPos, ref Quaternion outRotationToIntersection, float percPath)
    {
        ref readonly var plane = ref pathData.pathPlane;
        var local = ToPlane(plane, pathPos);
        float r = MathF.Abs(plane.radiusX * percPath);
        MathFcns.GetRotationTowardPoint(
            plane.planeCenter, plane.planeCenter + local, Vector3.Transform(cachedUpVector, plane.localToWorldRotation),
            ref outRotationToIntersection);
        return MathF.Abs(local.X) > r || MathF.Abs(local.Y) > r;
    }

    /// <summary>
    /// Each axis has its own limit, and a position exactly on the edge does not collide. With
    /// radiusX 100 and percPath 0.8, an X of 80 is still free and -81 collides.
    /// </summary>
    public bool CollidesWithPathEdgeSquare(in MovementPathData pathData, Vector3 pathPos, float percPath)
    {
        var local = ToPlane(pathData.pathPlane, pathPos);
        return MathF.Abs(local.X) > pathData.pathPlane.radiusX * percPath || MathF.Abs(local.Y) > pathData.pathPlane.radiusY * percPath;
    }

    /// <summary>
    /// The result is a ratio of squares, not of lengths: a local position of (30, 40, 0) with
    /// radiusFromPos 0 and r 100 gives 2500 / 10000 = 0.25, though it lies halfway out. Z counts,
    /// too. If r is 0 the float division gives infinity or NaN and does not throw.
    /// </summary>
    public float GetPercentageFromPathCenterCircle(in MovementPathData pathData, Vector3 pathPos, float radiusFromPos, float percPath)
    {
        float r = pathData.pathPlane.radiusX * percPath;
        return (ToPlane(pathData.pathPlane, pathPos).LengthSquared() + radiusFromPos * radiusFromPos) / (r * r);
    }

    /// <summary>
    /// The results keep their sign and are not clamped. A local X of 40 with radiusFromPosX 10,
    /// radiusX 100 and percPathX 0.5 gives 50 / 50 = 1.
    /// </summary>
    public void GetPercentageFromPathCenterSquare(
        in MovementPathData pathData, Vector3 pathPos, float radiusFromPosX, float radiusFromPosY, float percPathX, float percPathY,
        ref float outPercX, ref float outPercY)
    {
        var local = ToPlane(pathData.pathPlane, pathPos);
        outPercX = (local.X + radiusFromPosX) / (pathData.pathPlane.radiusX * percPathX);
        outPercY = (local.Y + radiusFromPosY) / (pathData.pathPlane.radiusY * percPathY);
    }

    /// <summary>
    /// It only turns the point; planeCenter is not taken off, so the result is still measured from
    /// the world's origin.
    /// </summary>
    public void ConvertPointToPlaneSpace(in MovementPathData pathData, Vector3 universePos, ref Vector3 planeSpacePos) =>
        planeSpacePos = Vector3.Transform(universePos, pathData.pathPlane.worldToLocalRotation);

    /// <summary>
    /// Gives the way from pos2 to pos1 along the axes of the plane.
    /// </summary>
    public void SubtractPointsInPlaneSpace(in MovementPathData pathData, Vector3 pos1, Vector3 pos2, ref Vector3 planeSpacePos) =>
        planeSpacePos = ToPlane(pathData.pathPlane, pos1) - ToPlane(pathData.pathPlane, pos2);

    /// <summary>
    /// Takes the centre off first, because FromPlane is given an offset from it.
    /// </summary>
    public void MapAbsolutePathPositionToUniversePosition(in MovementPathData pathData, Vector3 currentPathPos, ref Vector3 universePos) =>
        universePos = FromPlane(pathData.pathPlane, currentPathPos - pathData.pathPlane.planeCenter);

    /// <summary>
    /// For a position that is already relative to the plane's centre; one that still contains the
    /// centre belongs in MapAbsolutePathPositionToUniversePosition.
    /// </summary>
    public void MapPathPositionRelativePlaneToUniversePosition(
        in MovementPathData pathData, Vector3 currentPathPos, ref Vector3 universePos) =>
        universePos = FromPlane(pathData.pathPlane, currentPathPos);

    /// <summary>
    /// Turns without moving, so it suits directions and speeds, whose length stays the same.
    /// </summary>
    public void AlignVectorForwardOnPath(in MovementPathData pathData, Vector3 pathVector, ref Vector3 universeVector) =>
        universeVector = Vector3.Transform(pathVector, pathData.pathPlane.localToWorldRotation);

    /// <summary>
    /// The speeds run along the plane's own axes, with speedZ along the path's normal.
    /// </summary>
    public void GetVelocityVectorFromPath(in MovementPathData pathData, float speedX, float speedY, float speedZ, ref Vector3 outVel) =>
        AlignVectorForwardOnPath(pathData, new Vector3(speedX, speedY, speedZ), ref outVel);

    public void GetMovementPathNormal(in MovementPathData pathData, ref Vector3 outNormal) =>
        AlignVectorForwardOnPath(pathData, Vector3.UnitZ, ref outNormal);

    public float GetPercentageBetweenPathPoints(in MovementPathData behind, in MovementPathData front, Vector3 position) =>
        MathFcns.GetClosetPointOnALine(behind.pathPlane.planeCenter, front.pathPlane.planeCenter, position);

    /// <summary>
    /// Works out the fraction from the position between the two centres and passes it to the
    /// overload that does the blending.
    /// </summary>
    public void InterpolatePlane(
        in MovementPathData behind, in MovementPathData front, int behindIndex, int frontIndex, Vector3 position,
        ref MovementPathData interpolated) =>
        InterpolatePlane(behind, front, behindIndex, frontIndex, GetPercentageBetweenPathPoints(behind, front, position), ref interpolated);

    /// <summary>Turns something the way ahead.</summary>
    public void RotateObjectForwardOnPath(
        in MovementPathData pathData, ref SceneObject transform, Vector3 additionalRotation, bool interpolateCurrent,
        float interpolatePercentage)
    {
        var ahead = pathData.pathPlane.localToWorldRotation;
        // Blend starts from the path's rotation, so 0 turns the object fully ahead and values
        // toward 1 keep more of its present rotation.
        transform.LocalRotation = interpolateCurrent ? Maths.Blend(ahead, transform.LocalRotation, interpolatePercentage) : ahead;
        // Comes after the assignment above, which would otherwise wipe out the extra turn.
        if (additionalRotation != Vector3.Zero) transform.Turn(additionalRotation.X, additionalRotation.Y, additionalRotation.Z);
    }
}
