/*
 * Moves targetObject along a course by a fixed length each Step, and turns and scales it to fit
 * the course there. Assigning pathManager starts the flight from the beginning, so targetObject
 * must be set first. Each Step aims a little ahead on the course, moves towards that point and
 * looks up the path data for the new place.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>For those who lay out levels: flies an object along a course, as large as the box is there.</summary>
public sealed class AutoPilotPath : Component
{
    public const float PATH_PERCENTAGE_LOOK_AHEAD = 0.00125f;

    private LevelPathManager? paths;
    private bool initialized;

    public SceneObject targetObject = null!;
    public Vector3 objectAdditionalRotation;
    public MovementPathData pathDataForPreviousPosition;
    public MovementPathData pathDataForCurrentPosition;

    /// <summary>Units a step.</summary>
    public float speed;
    public Vector3 scale;

    public LevelPathManager? pathManager
    {
        get => paths;
        set
        {
            paths = value;
            initialized = true;
            ResetPositionToPathStart();
        }
    }

    public void ResetPositionToPathStart() => ResetPositionToPathPercentage(0);

    public void ResetPositionToPathPercentage(float percentage)
    {
        // The pattern also fails for null, so a missing manager and a course without points both
        // leave everything as it is.
        if (paths is not { levelPath.numPathPoints: > 0 }) return;
        paths.CalculatePathPlaneAtPathPercentage(ref pathDataForCurrentPosition, percentage, 0);
        // Both are made equal, so that a jump doesn't look like a movement between them.
        pathDataForPreviousPosition = pathDataForCurrentPosition;
        targetObject.Position = pathDataForCurrentPosition.pathPlane.planeCenter;
    }

    protected override void Step()
    {
        if (!initialized) return;
        // Copied before the check for the end, so that previous and current agree once the object
        // has arrived.
        pathDataForPreviousPosition = pathDataForCurrentPosition;
        float percentage = pathDataForCurrentPosition.pathPlane.percentage;
        if (percentage == 1 || paths is not { levelPath.numPathPoints: > 0 }) return;
        var ahead = default(MovementPathData);
        paths.CalculatePathPlaneAtPathPercentage(
            ref ahead, percentage + PATH_PERCENTAGE_LOOK_AHEAD, pathDataForCurrentPosition.indexToLeftPathPlane);
        // The direction is taken from the object's own place, not from the course, so each step
        // also pulls it back towards the middle. At 0.5 it aims for the middle at 0.50125.
        var p = targetObject.Position + Maths.NormalizeOrZero(ahead.pathPlane.planeCenter - targetObject.Position) * speed;
        paths.UpdatePathData(ref pathDataForCurrentPosition, p);
        paths.RotateObjectForwardOnPath(pathDataForCurrentPosition, ref targetObject, objectAdditionalRotation, false, 0);
        scale = new Vector3(pathDataForCurrentPosition.pathPlane.radiusX, pathDataForCurrentPosition.pathPlane.radiusY, 10);
        targetObject.Position = p;
        targetObject.LocalScale = scale;
    }
}
