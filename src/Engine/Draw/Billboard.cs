using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Quads that face the camera and stand near the ground.</summary>
public static class Billboard
{
    /// <summary>No corner comes nearer than this part of its way; the picture on the quad would be squeezed too much.</summary>
    private const float Nearest = 0.25f;

    /// <summary>How much is left of a cloud that comes so near that it would hide all the rest: 1 to 0.</summary>
    /// <param name="at">Seen from the eye.</param>
    /// <param name="half">Half its size.</param>
    public static float Clearness(Vector3 at, float half)
    {
        float near = Math.Clamp((half / MathF.Max(at.Length(), 0.1f) - 0.3f) / 0.5f, 0, 1);
        return 1 - near * near * (3 - 2 * near);
    }

    /// <summary>
    /// A corner below the ground comes toward the eye until it lies on it: it keeps its place on the picture, and nothing
    /// cuts the quad off.
    /// </summary>
    /// <param name="corner">Seen from the eye.</param>
    /// <param name="height">The corner's, above the eye.</param>
    /// <param name="ground">The ground's, above the eye; it counts only below it.</param>
    public static Vector3 OverGround(Vector3 corner, float height, float ground) =>
        ground < 0 && height < ground ? corner * MathF.Max(ground / height, Nearest) : corner;
}
