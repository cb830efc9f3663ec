/*
 * Samples the first clip of a ClipPlayer and turns the motion into a MovementPath. RegneratePath
 * finds the player, GetPathDistance measures the way, and BuildPathPlanes goes through the clip
 * again to lay the planes. Both sample through At, which really moves this object, so it doesn't
 * keep its pose.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>For those who lay out levels: makes a course of the way that a clip moves this object.</summary>
public sealed class PathAssetCreator : Component
{
    private const float SampleTime = 1f / 30;

    public MovementPath generatedPath;
    public float distanceBetweenSegments = 2000;
    public Color drawColor = Color.White;
    public string pathName = "Path";

    /// <summary>Here or on the nearest object above that has one.</summary>
    public ClipPlayer? pathAnimation;

    protected override void Start() => RegneratePath();

    public void RegneratePath()
    {
        // Cleared before anything can return, so a missing player or clip doesn't leave the former
        // course behind.
        generatedPath.Clear();
        for (var o = Object; o != null && pathAnimation == null; o = o.Parent) pathAnimation = o.GetComponent<ClipPlayer>();
        if (pathAnimation is not { States: [var clip, ..] } player) return;
        player.Enabled = true;
        float total = GetPathDistance(player, clip);
        // A clip that doesn't move the object has length 0, by which the spacing would be divided.
        if (total > 0) BuildPathPlanes(player, clip, total);
        player.Enabled = false;
    }

    private float GetPathDistance(ClipPlayer player, ClipState clip)
    {
        float total = 0;
        var last = At(player, clip, 0);
        // Rounded up so that the end is included: 1.01 seconds take 31 samples, and At holds the
        // last one to the clip's end.
        for (int i = 1; i <= (int)MathF.Ceiling(clip.Length / SampleTime); i++)
        {
            var now = At(player, clip, i * SampleTime);
            total += Vector3.Distance(now, last);
            last = now;
        }
        return total;
    }

    private void BuildPathPlanes(ClipPlayer player, ClipState clip, float total)
    {
        // Even in time, so the distance between planes is right only on average. For a way of 9000
        // and a clip of 5 seconds the step is 1.11 seconds, which gives 6 planes, the last held to
        // the end.
        float step = distanceBetweenSegments / total * clip.Length;
        int count = (int)MathF.Ceiling(clip.Length / step) + 1;
        var half = Object.GetComponentInChildren<Renderer>()?.WorldBounds.Extents ?? Vector3.One;
        generatedPath.numPathPoints = count;
        generatedPath.pathPoints = new MovementPathData[count];
        for (int i = 0; i < count; i++)
        {
            ref var point = ref generatedPath.pathPoints[i];
            point.indexToLeftPathPlane = i;
            // Has to come first: At poses the object, and the rotation and scale below are read
            // from that pose.
            point.pathPlane.planeCenter = At(player, clip, i * step);
            point.pathPlane.localToWorldRotation = Object.LocalRotation;
            point.pathPlane.worldToLocalRotation = Quaternion.Inverse(Object.LocalRotation);
            point.pathPlane.radiusX = half.X * Object.WorldScale.X;
            point.pathPlane.radiusY = half.Y * Object.WorldScale.Y;
        }
        generatedPath.RecalculatePlaneDistances();
        generatedPath.UpdatePathPercentages();
    }

    private Vector3 At(ClipPlayer player, ClipState clip, float time)
    {
        clip.Time = MathF.Min(time, clip.Length);
        player.Sample();
        return Object.LocalPosition;
    }
}
