using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The hover board of the fifth level. It bobs under the robot's feet, and its jets sputter when it scrapes along.</summary>
public sealed class SkateScript : Mount
{
    private static readonly Color Beacon = new(0.35f, 1, 0.75f);

    private Light l = null!;

    /// <summary>Radians of its bobbing.</summary>
    private float AngleAJ;

    protected override AudioClip EngineClip => GameController.GCO.SOUND_turbine;

    protected override AudioClip SkidClip => GameController.GCO.SOUND_electro;

    protected override float EngineVolume => 0.25f;

    protected override float RestHeight => 5;

    protected override HeroScript.StateRobot RidingState => HeroScript.StateRobot.ETAT_ROBOT_STATIC_SKATE;

    public override void Init(int romprog)
    {
        base.Init(romprog);
        SetJets(false);
        AngleAJ = 0;
    }

    public override void StartMotor()
    {
        base.StartMotor();
        SetJets(true);
    }

    public override void StopMotor()
    {
        base.StopMotor();
        SetJets(false);
    }

    public void SkateExplode(Vector3 sp, bool explode) => Explode(sp, explode);

    public void FreeSkate() => Free();

    protected override void Awake()
    {
        base.Awake();
        l = Object.GetComponentInChildren<Light>()!;
    }

    protected override void Step() => Advance();

    protected override void Prepare(float dt)
    {
        AngleAJ = (AngleAJ + 4 * dt) % MathF.Tau;
        if (IsFree) Shine();
    }

    /// <summary>Dark on the dark floor of the tube, nobody would find it: a pillar of light stands on it until it has its rider.</summary>
    private void Shine()
    {
        var place = Object.Position;
        var light = Color.Lerp(Beacon, Color.Black, 0.15f * (1 + MathF.Cos(AngleAJ)));
        EffectSprites.DrawGlow(place, 1.4f, 0.6f, light);
        EffectSprites.DrawGlow(place + new Vector3(0, 70, 0), 0.4f, 2.4f, light);
        EffectSprites.DrawGlow(place + new Vector3(0, 70, 0), 0.12f, 2.4f, light);
    }

    protected override void TakeRider() => Robot.choisi_etat_ride_skate();

    protected override Vector3 FollowRider(Vector3 p, float dt)
    {
        CurrentOrientation = Robot.Object.Rotation;
        return Etat == IsRidden ? Robot.Object.TransformPoint(new Vector3(0, -(2 * MathF.Cos(AngleAJ) + 15), 0)) : p;
    }

    protected override void Sputter(bool slides) => SetJets(MotorOn && (!slides || SeededRandom.Shared.Next() > 0.5f));

    private void SetJets(bool on)
    {
        cs.SetVisibleEngine(on);
        l.Enabled = on;
    }
}
