using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>In the object's own frame.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Full width, height and depth in the object's own frame.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    public override Vector3 WorldCenter => Object.TransformPoint(Center);

    public override Bounds WorldBounds => MeshRenderer.Transformed(new Bounds(Center, Size / 2), Object.LocalToWorld);

    /// <summary>Half the size in the world, along the box's own axes.</summary>
    internal Vector3 WorldExtents => Vector3.Abs(Size / 2 * Object.WorldScale);
}
