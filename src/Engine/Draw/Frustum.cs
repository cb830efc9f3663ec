/*
 * Takes six planes from a camera's combined matrix once, then tests boxes against them. A box
 * fails as soon as it lies wholly outside one plane, so a large box near a corner can pass though
 * none of it is seen.
 */
using System.Numerics;

namespace Tarvik.Engine;

/// <summary>The space that a camera sees.</summary>
public readonly struct Frustum
{
    private readonly Vector4 left;
    private readonly Vector4 right;
    private readonly Vector4 bottom;
    private readonly Vector4 top;
    private readonly Vector4 near;
    private readonly Vector4 far;

    private Frustum(in Matrix4x4 m)
    {
        // Points are row vectors, so each column yields one clip coordinate. Inside means -w <= x
        // <= w and the same for y, but 0 <= z <= w, hence near is z alone.
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        left = w + x;
        right = w - x;
        bottom = w + y;
        top = w - y;
        near = z;
        far = w - z;
    }

    public static Frustum Of(Camera camera) => new(camera.WorldToCamera * camera.Projection);

    public bool Touches(Bounds box) =>
        Inside(left, box) && Inside(right, box) && Inside(bottom, box) && Inside(top, box) && Inside(near, box) && Inside(far, box);

    /// <summary>Whether any of it may be touched by a box that moves by that way, as a shadow does from what throws it.</summary>
    public bool Touches(Bounds box, Vector3 way) =>
        Inside(left, box, way) && Inside(right, box, way) && Inside(bottom, box, way) && Inside(top, box, way) && Inside(near, box, way)
            && Inside(far, box, way);

    private static bool Inside(Vector4 plane, Bounds box, Vector3 way = default)
    {
        // Only the box's corner furthest along the normal counts, and a way leading outwards adds
        // nothing. The sign decides, so planes needn't be normalised.
        var normal = new Vector3(plane.X, plane.Y, plane.Z);
        return Vector3.Dot(normal, box.Center) + Vector3.Dot(Vector3.Abs(normal), box.Extents) + MathF.Max(0, Vector3.Dot(normal, way))
            + plane.W >= 0;
    }
}
