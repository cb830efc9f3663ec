using System.Numerics;

namespace Tarvik.Engine;

public sealed class SphereCollider : Collider
{
    /// <summary>In the object's own frame.</summary>
    public Vector3 Center { get; set; }

    /// <summary>In the object's own frame; the largest of its scales makes it larger.</summary>
    public float Radius { get; set; } = 1;

    public override Vector3 WorldCenter => Object.TransformPoint(Center);

    public float WorldRadius
    {
        get
        {
            var scale = Vector3.Abs(Object.WorldScale);
            return Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        }
    }

    public override Bounds WorldBounds => new(WorldCenter, new Vector3(WorldRadius));
}
