using System.Numerics;

namespace Tarvik;

public struct BoundingSphere
{
    public Vector3 center;
    private float sphereRadius;

    public float radius
    {
        readonly get => sphereRadius;
        set
        {
            sphereRadius = value;
            radiusSquared = value * value;
        }
    }

    public float radiusSquared { get; private set; }

    public readonly bool Contains(Vector3 point) => Vector3.DistanceSquared(center, point) < radiusSquared;

    /// <summary>Strict: the squares of the radii count, not the square of their sum.</summary>
    public readonly bool Intersects(BoundingSphere sphere) =>
        Vector3.DistanceSquared(center, sphere.center) < radiusSquared + sphere.radiusSquared;

    public readonly bool Intersects(Vector3 point, float radius) =>
        Vector3.DistanceSquared(center, point) < radius * radius + radiusSquared;
}
