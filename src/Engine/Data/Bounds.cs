/*
 * Keeps a box as centre and half size, which reduces distance and overlap tests to one subtraction
 * an axis.
 */
using System.Numerics;

namespace Tarvik.Engine;

/// <summary>An axis-aligned box: its middle and half its size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public Vector3 Min => Center - Extents;

    public Vector3 Max => Center + Extents;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, (max - min) / 2);

    public static Bounds Around(ReadOnlySpan<Vertex> vertices)
    {
        // No vertices give a box of no size at the origin.
        if (vertices.IsEmpty) return default;
        Vector3 min = vertices[0].Position, max = min;
        foreach (ref readonly var v in vertices)
        {
            min = Vector3.Min(min, v.Position);
            max = Vector3.Max(max, v.Position);
        }
        return FromMinMax(min, max);
    }

    /// <summary>From the nearest place of the box; 0 inside.</summary>
    public float DistanceTo(Vector3 place) => Vector3.Max(Vector3.Abs(place - Center) - Extents, Vector3.Zero).Length();

    public bool Touches(in Bounds other)
    {
        // Gap on each axis, negative where they overlap: centres 3 apart with half sizes 1 and 2
        // give 0, which still counts as touching.
        var off = Vector3.Abs(Center - other.Center) - Extents - other.Extents;
        return MathF.Max(off.X, MathF.Max(off.Y, off.Z)) <= 0;
    }
}
