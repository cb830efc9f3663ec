using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A station among the worlds that shows itself as a boss does, and can be locked on afterwards. It stands still, is solid,
/// and takes no harm.
/// </summary>
public sealed class SpaceStationScript : Boss
{
    /// <summary>From there on it takes the player's control, and from there it shows itself.</summary>
    private const float HoldsFrom = 2000, ShowsFrom = 1300;

    /// <summary>Not used.</summary>
    public float ZDistanceFade = 1000;

    private readonly float[] contact = new float[5];
    private Vector3 Center;
    private float Radius = 1;

    protected override (string, Vector3, Vector3)[] WeakPoints
    {
        get
        {
            var middle = Object.GetComponent<Collider>()!.WorldCenter - Object.Position;
            return [(Object.Name, middle - new Vector3(0, 0, 500), middle)];
        }
    }

    protected override Clip[] Clips => [];

    protected override int Label => 163;

    protected override string Arrival => "";

    protected override string Idle => "";

    protected override string[] Hits => [];

    protected override string[] Attacks => [];

    protected override string Guard => "";

    protected override string Death => "";

    protected override float ImpactMultiplicateur => 1;

    public void Init()
    {
        cs.ResetGlobalVar();
        choisi_etat_arrive();
        Restore(TheLife);
        var scale = Object.LocalScale;
        Radius *= MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
    }

    /// <summary>Nothing hurts it.</summary>
    public override void ApplyDamage(ColInfo data)
    {
    }

    protected override void Awake()
    {
        base.Awake();
        if (Object.GetComponentInChildren<SphereCollider>() is not { } ball) return;
        Radius = ball.Radius;
        Center = ball.Center;
    }

    protected override void OnTriggerStay(Collider own, Collider other)
    {
        var center = Object.TransformPoint(Center);
        (contact[0], contact[1], contact[2], contact[3], contact[4]) = (center.X, center.Y, center.Z, Radius, 0);
        Messages.LevelOBJCollision(other.Object, contact);
    }

    /// <summary>It waits for the robot.</summary>
    protected override void Arrive(float dt)
    {
        float distance = Vector3.Distance(RobotPosition, P);
        if (distance >= HoldsFrom) return;
        SetControl(false);
        Robot.AutoPilotZ = 400;
        if (distance < ShowsFrom && Robot.ModeBoss) choisi_etat_presentation_weak_point();
    }

    protected override void Watch(float dt) => IsTarget = true;

    protected override void Attack(int n, float t, float dt)
    {
    }

    protected override void Move(float dt)
    {
    }
}
