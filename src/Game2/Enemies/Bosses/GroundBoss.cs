using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A boss on legs. It comes from above or from below to its home, casts a shadow there, glides to wherever its attack takes
/// it and back, and walks on the spot while it turns.
/// </summary>
public abstract class GroundBoss : Boss
{
    private const float ShadowRadius = 240, ShadowLight = 0.6f;

    /// <summary>Degrees off the robot from which on it walks.</summary>
    private const float WalksFrom = 20;

    /// <summary>Where it goes in this step.</summary>
    public Vector3 BossGoPos;

    /// <summary>Where its attack takes it.</summary>
    public Vector3 BossGoAttackPos;

    protected Vector3 OriginalPos;
    private SceneObject Bassin = null!;
    private Vector3 StartPos;
    private float NeedShadow;
    private float NeedShadowLight;
    private bool iswalking;

    /// <summary>Seconds that it goes on walking once it faces the robot.</summary>
    private float keepwalkingcpt;

    protected abstract string Pelvis { get; }

    protected abstract string Walking { get; }

    protected virtual float WalksOn => 0;

    /// <summary>Above its home, or below.</summary>
    protected abstract float StartsAt { get; }

    /// <summary>What it turns to, in the robot's axes; null while it doesn't turn.</summary>
    protected Vector3? LookOffset { get; set; }

    protected void BeginAt(Vector3 pos)
    {
        OriginalPos = pos;
        StartPos = pos + new Vector3(0, StartsAt, 0);
        Object.Position = StartPos;
        NeedShadow = 0;
    }

    protected override void Awake()
    {
        base.Awake();
        Bassin = Part(Pelvis);
    }

    protected override void Prepare(float dt)
    {
        BossGoPos = OriginalPos;
        LookOffset = Vector3.Zero;
    }

    protected override Vector3 Appear(float before, float t)
    {
        NeedShadow = MathF.Min(60 * before, ShadowRadius);
        NeedShadowLight = MathF.Min(0.1f * before, ShadowLight);
        BossGoPos = Vector3.Lerp(StartPos, OriginalPos, Math.Clamp(before / 5, 0, 1));
        if (t > ArrivalLasts)
        {
            (NeedShadow, NeedShadowLight) = (ShadowRadius, ShadowLight);
            BossGoPos = OriginalPos;
        }
        // It stands exactly there.
        return P = BossGoPos;
    }

    protected override void ArrivalSmoke() => FieryGround(Bassin.Position);

    public override void choisi_etat_static()
    {
        base.choisi_etat_static();
        iswalking = false;
        keepwalkingcpt = 0;
    }

    protected override void Walk(float off, float dt)
    {
        if (off > WalksFrom)
        {
            keepwalkingcpt = WalksOn;
            if (!iswalking) anime!.CrossFade(Walking, 0.5f);
            iswalking = true;
        }
        else
        {
            keepwalkingcpt = MathF.Max(0, keepwalkingcpt - dt);
            if (iswalking && keepwalkingcpt == 0)
            {
                iswalking = false;
                anime!.CrossFade(Idle, 0.5f);
            }
        }
        if (iswalking) TurnRate = 1;
    }

    protected override void Move(float dt)
    {
        if (LookOffset is { } offset) TurnTo(GameController.TheHeros!.TransformPoint(offset), dt);
        Object.SetPose(Maths.Ease(P, BossGoPos, 2 * dt), CurrentOrientation * Maths.Euler(ExtraRotation));
    }

    protected override void Finish(float dt)
    {
        if (NeedShadow > 0) EffectSprites.DrawShadow(Bassin.Position, NeedShadow, NeedShadowLight, above: 20);
    }

    /// <summary>A share of the way to the robot, at the height of its home.</summary>
    protected void AimLeap(float share) => BossGoAttackPos = Vector3.Lerp(OriginalPos, RobotPosition, share) with { Y = OriginalPos.Y };

    /// <summary>It jumps, and strikes the ground twice on its way.</summary>
    /// <returns>Whether its feet or its shoulder hit now.</returns>
    protected bool Leap(float t, float share, float pitch)
    {
        if (t > 0.3f && Cpt == 0)
        {
            Cpt = 1;
            AimLeap(share);
        }
        if (Cpt >= 1)
        {
            BossGoPos = BossGoAttackPos;
            LookOffset = null;
        }
        if ((Cpt == 1 && t >= 0.58f) || (Cpt == 2 && t >= 1.1f))
        {
            Cpt++;
            GameController.PlayExtra3D(P, GameController.GCO.SOUND_choc, 1, pitch);
            Shake(P, 8, 2);
        }
        return t is >= 0.38f and < 1.3f;
    }

    protected Vector3 Hips => Bassin.Position;

    protected SceneObject PelvisObject => Bassin;
}
