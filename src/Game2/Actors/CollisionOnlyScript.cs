using Tarvik.Engine;

namespace Tarvik;

/// <summary>Scenery that blocks the way. Its collider is live only near the camera.</summary>
public sealed class CollisionOnlyScript : Component
{
    public Collider COL { get; private set; } = null!;

    /// <summary>Height of the collider's middle.</summary>
    public float YCOL { get; private set; }

    public bool Active { get; private set; }

    /// <summary>In which of two frames it looks where the camera is.</summary>
    public int Optim { get; private set; }

    /// <summary>Depth before or behind the camera.</summary>
    public float ActivationDistance { get; set; } = 4000;

    protected override void Awake()
    {
        COL = Object.GetComponent<Collider>() ?? throw new InvalidOperationException($"{Object.Name} blocks the way without a collider.");
        YCOL = COL.WorldBounds.Center.Y;
        COL.Enabled = false;
        Optim = GameController.MultiOptimCpt++ & 1;
    }

    protected override void Step()
    {
        // Half of them in one frame, half in the next.
        if ((GameController.VblCounter_Display & 1) == Optim) return;
        bool near = MathF.Abs(GameController.TheCamera.InverseTransformPoint(Object.Position).Z) <= ActivationDistance;
        if (near == Active) return;
        Active = near;
        COL.Enabled = near;
    }

    protected override void OnTriggerStay(Collider own, Collider other) => Messages.FrontOBJCollisionProcess(other.Object, YCOL);
}
