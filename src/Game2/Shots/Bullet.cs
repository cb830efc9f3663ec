using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A bolt that flies straight on, whoever fired it. It hurts all that it touches between two steps and bursts in the next
/// one. Its layer alone decides what it can touch.
/// </summary>
public abstract class Bullet : Component
{
    public int Force = 5;

    /// <summary>Units a second.</summary>
    public float Speed = 2048;

    /// <summary>Of its light, by type.</summary>
    public Color[] TheColor = new Color[4];

    /// <summary>Of its body, by type.</summary>
    public required Material[][] Looks;

    /// <summary>Seconds left.</summary>
    protected float Live;

    /// <summary>Where it stood before its last move.</summary>
    protected Vector3 PreviousPosition;

    /// <summary>The stream of sprites that follows it; -1 if it has none.</summary>
    protected int ParticuleID = -1;
    protected SphereCollider Col = null!;
    protected Light light = null!;
    private int LightID;
    private bool ModeGround;
    private bool Impacted;
    private MeshRenderer body = null!;
    private TrailRenderer ribbon = null!;

    protected override void Awake()
    {
        light = Object.GetComponentInChildren<Light>()!;
        Col = Object.GetComponentInChildren<SphereCollider>()!;
        body = Object.GetComponentInChildren<MeshRenderer>()!;
        ribbon = Object.GetComponentInChildren<TrailRenderer>()!;
    }

    protected void Launch(Vector3 pos, Quaternion rot, int force, float speed, float liv, Color color, Material[] look, float size = 1)
    {
        Object.SetPose(pos, rot);
        PreviousPosition = pos;
        Force = force;
        Speed = speed;
        Live = liv;
        LightID = GameController.OptimLightCpt++;
        light.Enabled = true;
        light.Color = color;
        body.SharedMaterials = look;
        body.Object.LocalScale = new Vector3(size);
        ribbon.Clear();
        ribbon.StartWidth = 7 * size;
        ribbon.StartColor = Color.Lerp(color, Color.White, 0.3f);
        ribbon.EndColor = color with { A = 0 };
        ModeGround = GameController.TheTerrainScript != null;
        Impacted = false;
    }

    /// <param name="from">How far before the bullet the stream begins.</param>
    /// <param name="to">Where it ends.</param>
    protected void Trail(float from, float to, int spr, float zoomstart, float zoomend, Color start, Color end, float turn, int nb) =>
        ParticuleID = GameController.myStructManager.insert_particule(
            Object, new Vector3(0, 0, from), new Vector3(0, 0, to), spr, zoomstart, zoomend, start, end, 0, turn, nb, 2);

    protected override void Step()
    {
        float dt = GameController.DeltaTimeFloat;
        PreviousPosition = Object.Position;
        // Only the newest bullet of all shines: streams of them would light up every wall.
        if (light.Enabled && LightID + 1 < GameController.OptimLightCpt) light.Enabled = false;
        var p = PreviousPosition + Object.Forward * (dt * Speed);
        Moved(p);
        Live -= dt;
        if (Live < 0)
        {
            Leave();
            return;
        }
        if (ModeGround)
        {
            float ground = GroundUnder(p);
            if (p.Y < ground)
            {
                p.Y = ground;
                Impacted = true;
            }
        }
        if (!Impacted)
        {
            Object.Position = p;
            return;
        }
        Blast.Spark((p + PreviousPosition) / 2, 0.2f);
        Leave();
    }

    /// <summary>Of what is seen of it; what hurts stays as it is.</summary>
    protected void Resize(float size) => body.Object.LocalScale = new Vector3(size);

    protected virtual void Moved(Vector3 p)
    {
    }

    protected abstract float GroundUnder(Vector3 p);

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        Messages.ApplyDamage(other.Object, new ColInfo(Force, (Object.Position + PreviousPosition) / 2, other.Object));
        Impacted = true;
    }

    private void Leave()
    {
        GameController.myStructManager.KillParticule(ParticuleID);
        ParticuleID = -1;
        Object.SetActiveWithChildren(false);
    }
}
