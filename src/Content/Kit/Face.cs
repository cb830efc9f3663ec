using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Faces that carry the same group share soft normals where they meet.</summary>
public sealed class SmoothGroup;

/// <summary>
/// A flat, or nearly flat, polygon. Its corners run clockwise seen from outside in our left-handed world,
/// so that <c>Cross(b - a, c - a)</c> points outward.
/// </summary>
public sealed record Face(Vector3[] Points, Paint Paint, SmoothGroup Group)
{
    /// <summary>Points outward, as long as the face is large.</summary>
    public Vector3 Area
    {
        get
        {
            var sum = Vector3.Zero;
            for (int i = 1; i + 1 < Points.Length; i++) sum += Vector3.Cross(Points[i] - Points[0], Points[i + 1] - Points[0]);
            return sum / 2;
        }
    }

    public Vector3 Normal => Vector3.Normalize(Area);
}
