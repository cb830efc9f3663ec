using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What the robot rides: it falls from the sky, waits, carries its rider, and ends as a wreck or quietly. While it is
/// ridden, the robot drives and the mount follows; here are its engine, its skids and its end.
/// </summary>
public abstract class Mount : Component
{
    protected const int Falls = 0, Waits = 1, IsMounted = 2, IsRidden = 3, IsWreck = 4;

    private const float DropHeight = 500;

    /// <summary>Over the ground: higher than any of them.</summary>
    private const float MarkHeight = 48;

    /// <summary>The robot gets on from so near.</summary>
    private const float Reach = 50;

    /// <summary>Where it stands, in thousandths of the path.</summary>
    public int RomProgression;

    /// <summary>How far it has fallen, 0 to 1; seconds as a wreck.</summary>
    public float Cptf;

    /// <summary>0 falling, 1 waiting, 2 being mounted, 3 ridden, 4 a wreck.</summary>
    public int Etat;

    public Quaternion CurrentOrientation = Quaternion.Identity;

    /// <summary>The pitch that the engine's sound goes to.</summary>
    public float MotorPitch;

    public float CurrentMotorPitch;

    /// <summary>How hard it slides: the rider raises it, it dies away by itself.</summary>
    public float SlideCpt;

    private readonly MountMark mark = new();
    protected ChangeShaderCollider cs = null!;
    protected AudioSource? laudio;
    protected bool MotorOn;
    private readonly LockedLoop skid = new();

    /// <summary>Of the wreck.</summary>
    private Vector3 Speed;
    private bool SoundPaused;

    /// <summary>Of the skid, which never sounds even.</summary>
    private float skidPitch;

    protected static HeroScript Robot => GameController.TheHeroScript!;

    /// <summary>It waits for a rider, or is about to.</summary>
    public bool IsFree => Object.IsActive && Etat <= Waits;

    // ---------- how the mounts differ ----------

    protected abstract AudioClip EngineClip { get; }

    protected abstract AudioClip SkidClip { get; }

    protected abstract float EngineVolume { get; }

    /// <summary>The robot's state while it drives.</summary>
    protected abstract HeroScript.StateRobot RidingState { get; }

    /// <summary>Over the ground, where it waits.</summary>
    protected virtual float RestHeight => 0;

    protected abstract void TakeRider();

    /// <summary>One step with its rider getting on, or on.</summary>
    protected abstract Vector3 FollowRider(Vector3 p, float dt);

    protected virtual float WreckHeight(Vector3 p) => p.Y;

    protected virtual void DrawShadow(Vector3 p)
    {
    }

    /// <summary>Smoke where it slides.</summary>
    protected virtual void Smoke(float scale, Vector3 drift) => Puff(Object.Position, scale, drift);

    protected virtual void Sputter(bool slides)
    {
    }

    // ---------- what the robot does with it ----------

    public virtual void Init(int romprog)
    {
        cs.ResetGlobalVar();
        ShowItself();
        RomProgression = romprog;
        var place = new MovementPathData();
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref place, romprog / 1000f, 0);
        var p = place.pathPlane.planeCenter;
        p.Y = GameController.TheTerrainScript!.GetBaseY(p) + DropHeight;
        CurrentOrientation = Quaternion.Identity;
        Object.SetPose(p, CurrentOrientation);
        Cptf = 0;
        Etat = Falls;
        skid.Forget();
        skidPitch = 1.5f;
        SlideCpt = 0;
        SoundPaused = false;
    }

    public virtual void StartMotor()
    {
        MotorPitch = CurrentMotorPitch = 0.5f;
        MotorOn = true;
        if (laudio == null) return;
        laudio.Clip = EngineClip;
        laudio.Loop = true;
        laudio.Pitch = CurrentMotorPitch;
        laudio.Volume = GameController.DataOption.SfxVolume * EngineVolume;
        laudio.Play();
    }

    public virtual void StopMotor()
    {
        laudio?.Stop();
        MotorOn = false;
    }

    /// <param name="sp">How fast the wreck goes on.</param>
    protected void Explode(Vector3 sp, bool explode)
    {
        if (!explode)
        {
            Free();
            return;
        }
        Speed = sp with { Y = 0 };
        Cptf = 0;
        Etat = IsWreck;
        SlideCpt = 1;
    }

    protected void Free()
    {
        skid.Stop();
        StopMotor();
        Object.SetActiveWithChildren(false);
    }

    // ---------- its step ----------

    protected override void Awake()
    {
        cs = new ChangeShaderCollider(Object, "mount");
        laudio = Object.GetComponentInChildren<AudioSource>();
    }

    protected void Advance()
    {
        if (PauseScript.Holds(laudio, ref SoundPaused)) return;
        float dt = GameController.DeltaTimeFloat;
        Prepare(dt);
        var p = Object.Position;
        switch (Etat)
        {
            case Falls:
                p = Fall(p, dt);
                break;
            case Waits:
                Wait(p, dt);
                break;
            case IsMounted:
                p = FollowRider(p, dt);
                if (Robot.PlayerState == RidingState) Etat = IsRidden;
                break;
            case IsRidden:
                p = FollowRider(p, dt);
                break;
            case IsWreck:
                p = Skid(p, dt);
                if (Cptf <= 1) break;
                End(p);
                return;
        }
        if (MotorOn)
        {
            CurrentMotorPitch += (MotorPitch - CurrentMotorPitch) * Math.Clamp(3 * dt, 0, 1);
            if (laudio != null) laudio.Pitch = CurrentMotorPitch;
        }
        Object.SetPose(p, CurrentOrientation);
        if (Etat != IsWreck) DrawShadow(p);
        if (IsFree) mark.Draw(p with { Y = GameController.TheTerrainScript!.GetBaseY(p) + MarkHeight });
        Slide();
    }

    protected virtual void Prepare(float dt)
    {
    }

    protected void Puff(Vector3 at, float scale, Vector3 drift) =>
        GameController.myStructManager.insert_smoke(at + new Vector3(0, 5, 0), scale, drift, 0, EffectList.Shining);

    private Vector3 Fall(Vector3 p, float dt)
    {
        Cptf += (1.1f - Cptf) * Math.Clamp(dt, 0, 1);
        if (Cptf > 1)
        {
            Cptf = 1;
            Etat = Waits;
        }
        Spin(dt);
        return p with { Y = GameController.TheTerrainScript!.GetBaseY(p) + RestHeight + DropHeight * (1 - Cptf) };
    }

    private void Wait(Vector3 p, float dt)
    {
        Spin(dt);
        if ((GameController.VblCounter_Display & 15) == 0) cs.SetShader(ChangeShaderCollider.ShaderType.FLATCOLOR, Color.White, false);
        else ShowItself();
        bool isOpen = GameController.GroundZoneCheckPoint == -1 || GameController.GroundZoneCheckPoint >= RomProgression;
        // A robot that is choosing a weapon finishes that first, or time would stay slow for good.
        if (!isOpen || GameController.SlowMotion || GameController.HalfSlowMotion || GameController.Heros_Energy <= 0
            || Vector3.Distance(p, GameController.TheHeros!.Position) >= Reach)
        {
            return;
        }
        Etat = IsMounted;
        TakeRider();
        ShowItself();
    }

    private Vector3 Skid(Vector3 p, float dt)
    {
        p += Speed * dt;
        p.Y = WreckHeight(p);
        Speed -= Speed * Math.Clamp(0.25f * dt, 0, 1);
        Cptf += dt;
        MotorPitch = 1 + 0.3f * SeededRandom.Shared.Next();
        CurrentOrientation = Maths.Euler(0, -12 * Cptf, 12 * Cptf);
        return p;
    }

    private void End(Vector3 p)
    {
        GameController.InsertNewExplo(p, 3, 3);
        Blast.Sound(p);
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_glass, 0.8f, 0.8f);
        Blast.Shake(p);
        Free();
    }

    private void Slide()
    {
        if (SlideCpt <= 0.1f)
        {
            skid.Stop();
            skidPitch = 1.5f;
            Sputter(slides: false);
            return;
        }
        float force = MathF.Min(SlideCpt, 1);
        bool isBeat = (GameController.VblCounter_Display & 3) == 0;
        if (isBeat && skid.IsPlaying) skidPitch = 1 + 0.5f * SeededRandom.Shared.Next();
        skid.Play(SkidClip, Object.Position, force, skidPitch);
        SlideCpt -= SlideCpt * Math.Clamp(2 * GameController.DeltaTimeFloatReal, 0, 1);
        if (!isBeat) return;
        Smoke(0.1f * force + 0.1f, Vector3.Transform(Robot.Speed * 0.5f, Robot.CurrentOrientation));
        Sputter(slides: true);
    }

    private void Spin(float dt) => CurrentOrientation = Quaternion.Normalize(CurrentOrientation * Maths.AngleAxis(90 * dt, Vector3.UnitY));

    private void ShowItself() => cs.SetShader(ChangeShaderCollider.ShaderType.ORIGINAL, Color.White, false);
}
