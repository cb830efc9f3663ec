using System.Numerics;
using Tarvik.Engine;
using Wrap = Tarvik.Engine.WrapMode;

namespace Tarvik;

/// <summary>
/// How every boss fights: it arrives, shows its weak points, watches, attacks, reels, parries, and takes its time to die.
/// Only hits on its weak points count. Here are its fields and its step; each boss adds its body, its ways and its weapons.
/// </summary>
public abstract partial class Boss : Component, IActor
{
    public enum StateBoss
    {
        ETAT_arrive,
        ETAT_static,
        ETAT_mort,
        ETAT_encaisse,
        ETAT_shoot1,
        ETAT_shoot2,
        ETAT_shoot3,
        ETAT_parade,
        ETAT_presentation_weak_point,
        ETAT_rire,
    }

    /// <summary>How fast a boss turns while it watches, and while its blow is on its way: hardly.</summary>
    protected const float Committed = 0.12f;

    /// <summary>How a clip is played.</summary>
    protected readonly record struct Clip(string Name, Wrap Wrap, float Speed = 1);

    public int TheLife = 1000;

    public StateBoss Etat { get; private set; }
    protected ChangeShaderCollider cs = null!;
    protected ClipPlayer? anime;

    /// <summary>Its heading, without the recoil.</summary>
    protected Quaternion CurrentOrientation = Quaternion.Identity;

    /// <summary>Degrees by which hits have tilted it.</summary>
    protected Vector3 ExtraRotation;

    /// <summary>The state's step.</summary>
    protected int Cpt;

    /// <summary>The state's timers, in seconds.</summary>
    protected readonly float[] VarF = new float[8];

    protected ref float StateTime => ref VarF[0];

    /// <summary>Since the last shot or laugh of several.</summary>
    protected ref float BeatTime => ref VarF[1];

    /// <summary>Hits count.</summary>
    protected bool Touchable;

    /// <summary>Anger: each step with hits adds 1, and it dies away. Beyond 8 the boss defends itself.</summary>
    protected float Enerve;

    /// <summary>Seconds.</summary>
    protected float Invincible;

    // What the state says about the rest of the step.
    protected bool IsTarget;
    protected float TurnRate;

    /// <summary>Where it stood when the step began.</summary>
    protected Vector3 P;

    /// <summary>The blow of the present attack has touched something.</summary>
    protected bool HasImpacted;

    private readonly HeldSphere blow = new();

    /// <summary>Steps for which the blow outlives its last renewal.</summary>
    private int VirtualCollisionTimeoutCpt;
    private WeakSpot[] WeakPoint = [];
    private int NbWeakPoint => WeakPoint.Length;
    private SceneObject[] parts = [];
    private int Life;

    /// <summary>With which this fight began.</summary>
    private int TheLifeCopy;
    private int TotalDamage;
    private float[] AnimeSpeed = [];
    private bool AnimePaused;

    // ---------- what each boss is ----------

    /// <summary>Name, where the camera shows it from, and what it looks at.</summary>
    protected abstract (string Name, Vector3 Offset, Vector3 LookAt)[] WeakPoints { get; }

    protected abstract Clip[] Clips { get; }

    /// <summary>Its name in the display.</summary>
    protected abstract int Label { get; }

    protected abstract string Idle { get; }

    /// <summary>Three hits, three attacks, the guard and the death.</summary>
    protected abstract string[] Hits { get; }

    protected abstract string[] Attacks { get; }

    protected abstract string Guard { get; }

    protected abstract string Death { get; }

    /// <summary>How many ways it has to take a hit in slow motion.</summary>
    protected virtual int HitsInFilm => Hits.Length;

    protected virtual string Arrival => Clips[0].Name;

    protected virtual string Presentation => Idle;

    /// <summary>Of the glow where it was hit; its alpha says how long it lasts.</summary>
    protected virtual Color HitColor => new(1, 0.5f, 0, 2);

    /// <summary>Of that glow, in radii of the weak point.</summary>
    protected virtual float ImpactMultiplicateur => 1.5f;

    /// <summary>By which the ground shakes more than under others when it is hit.</summary>
    protected virtual float Weight => 1;

    /// <summary>What its looks are switched on.</summary>
    protected virtual SceneObject Body => Object;

    protected static HeroScript Robot => GameController.TheHeroScript!;

    protected static Vector3 RobotPosition => GameController.TheHeros!.Position;

    protected static float Any => SeededRandom.Shared.Next();

    /// <summary>A whole number from 0 up to, but not including, that one.</summary>
    protected static int AnyOf(int count) => SeededRandom.Shared.Range(0, count);

    /// <summary>Effects come in every eighth step, or every 32nd.</summary>
    protected static bool IsBeat => (GameController.VblCounter_Display & 7) == 0;

    protected static bool IsSlowBeat => (GameController.VblCounter_Display & 31) == 0;

    protected Vector3 Head => WeakPoint[0].Center;

    protected Vector3 HeadPosition => WeakPoint[0].Point.Position;

    protected Vector3 CenterOf(int weakPoint) => WeakPoint[weakPoint].Center;

    protected SceneObject PointOf(int weakPoint) => WeakPoint[weakPoint].Point;

    protected float RadiusOf(int weakPoint) => WeakPoint[weakPoint].Radius;

    public SceneObject? GetChild(string name) => Object.Find(name);

    protected SceneObject Part(string name) =>
        GetChild(name) ?? throw new ArgumentException($"The boss \"{Object.Name}\" has no part \"{name}\".");

    // ---------- the fight begins ----------

    protected override void Awake()
    {
        throat = new OwnVoice(Object.Name);
        cs = new ChangeShaderCollider(Body, GetType().Name, 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);
        cs.PreCalculBossImpactMaterial(ChangeShaderCollider.ShaderType.BOSSBSRIMPACT, ChangeShaderCollider.ShaderType.BOSSBSIMPACT, ChangeShaderCollider.ShaderType.BOSSLDIMPACT);
        anime = Object.GetComponentInChildren<ClipPlayer>();
        foreach (var clip in Clips)
        {
            anime!.Require(clip.Name);
            var state = anime[clip.Name]!;
            state.Wrap = clip.Wrap;
            state.Speed = clip.Speed;
        }
        WeakPoint = Array.ConvertAll(WeakPoints, w => new WeakSpot(Part(w.Name), w.Offset, w.LookAt));
        var all = new List<SceneObject>();
        Gather(Object, all);
        parts = [.. all];
        lamps = [.. all.Where(part => part.Name == BossTemplates.LampName).Select(part => part.GetComponent<Light>()!)];
        body = [.. all.Select(part => part.GetComponent<MeshRenderer>()).OfType<MeshRenderer>()];
        loose = Array.ConvertAll(Loose, name => Part(name).GetComponent<MeshRenderer>() ?? throw new ArgumentException($"There is nothing to break off at \"{name}\"."));
    }

    /// <summary>Faces the robot that comes along the path, and holds it in the arena.</summary>
    protected void Begin(Vector3 pivot, float maxup, float maxdown, float maxangle, float rayon, float lookh, bool lateral = false)
    {
        var place = new MovementPathData();
        Robot.CopyPathData(ref place);
        GameController.pathManager!.UpdatePathData(ref place, pivot);
        var back = Vector3.Transform(new Vector3(0, 0, -100), place.pathPlane.localToWorldRotation);
        CurrentOrientation = Maths.LookRotation(back with { Y = 0 });
        Object.Rotation = CurrentOrientation;
        Robot.SetBossMode(pivot, maxup, maxdown, CurrentOrientation, maxangle, rayon, lookh, lateral, lateral);
        choisi_etat_arrive();
        ReleaseVirtualCollision(true);
        Restore(TheLife);
        GameController.Heros_stat_nmi_total++;
        // The robot always hovers before it, and would hide where to aim.
        GameController.TheCameraScript.KeptInSight = WeakPoint[0].Point;
    }

    /// <summary>Whole and calm.</summary>
    protected void Restore(int life)
    {
        Enerve = Invincible = 0;
        foreach (var weak in WeakPoint) weak.Reset();
        PutTogether();
        ExtraRotation = Vector3.Zero;
        TotalDamage = 0;
        Life = TheLifeCopy = life;
        GameController.BossEnergieMax = GameController.BossEnergieCurrent = life;
    }

    protected override void OnDisable() => ReleaseVirtualCollision(true);

    // ---------- its step ----------

    protected override void Step()
    {
        if (PauseScript.Holds(anime, ref AnimeSpeed, ref AnimePaused)) return;
        float dt = GameController.DeltaTimeFloat;
        P = Object.Position;
        Enerve = MathF.Max(0, Enerve - 1.5f * dt);
        Invincible = MathF.Max(0, Invincible - dt);
        ExtraRotation = Maths.Ease(ExtraRotation, Vector3.Zero, dt);
        ReleaseVirtualCollision(false);
        Prepare(dt);
        TakeDamage(TakeHits(dt));
        if (Life == 0 && Etat != StateBoss.ETAT_mort && CanDie) choisi_etat_mort();
        IsTarget = false;
        TurnRate = 0;
        switch (Etat)
        {
            case StateBoss.ETAT_arrive:
                Arrive(dt);
                KeepInView(dt);
                break;
            case StateBoss.ETAT_presentation_weak_point:
                Present(dt);
                KeepInView(dt);
                break;
            case StateBoss.ETAT_static: Watch(dt); break;
            case StateBoss.ETAT_encaisse: Reel(dt); break;
            case StateBoss.ETAT_parade: Parry(dt); break;
            case StateBoss.ETAT_rire: Laugh(dt); break;
            case StateBoss.ETAT_mort:
                Die(dt);
                FallApart(StateTime);
                KeepInView(dt);
                break;
            default:
                StateTime += dt;
                Enerve = MathF.Min(Enerve, 5);
                IsTarget = true;
                Attack(Etat - StateBoss.ETAT_shoot1, StateTime, dt);
                break;
        }
        if (Etat is not StateBoss.ETAT_arrive and not StateBoss.ETAT_presentation_weak_point and not StateBoss.ETAT_mort) StayInView(dt);
        Move(dt);
        Paint(dt);
        ShowWhereToAim();
        Finish(dt);
        foreach (var weak in WeakPoint)
        {
            weak.KeepLock(IsTarget);
            weak.Forget();
        }
        GameController.BossEnergieCurrent = Life;
    }

    /// <summary>Before the hits are counted.</summary>
    protected virtual void Prepare(float dt)
    {
    }

    /// <summary>After everything stands in its place: beams, flames, sounds, shadows.</summary>
    protected virtual void Finish(float dt)
    {
    }

    /// <param name="n">0 to 2.</param>
    /// <param name="t">Seconds since it began.</param>
    protected abstract void Attack(int n, float t, float dt);

    /// <summary>Turns towards the robot and takes its place.</summary>
    protected virtual void Move(float dt)
    {
        TurnTo(RobotPosition, dt);
        Object.Rotation = CurrentOrientation * Maths.Euler(ExtraRotation);
    }

    /// <summary>Brings its head to look there, as fast as the state allows.</summary>
    protected void TurnTo(Vector3 target, float dt)
    {
        if (TurnRate > 0) CurrentOrientation = Maths.Blend(CurrentOrientation, Maths.LookRotation(target - HeadPosition), dt * TurnRate);
    }

    /// <summary>It falls only before a robot that flies and lives.</summary>
    private static bool CanDie =>
        !GameController.TheCameraScript.JumpInProgress && GameController.Heros_Energy >= 1
            && Robot.PlayerState == HeroScript.StateRobot.ETAT_ROBOT_FLYING;

    private static void Gather(SceneObject part, List<SceneObject> into)
    {
        into.Add(part);
        foreach (var child in part.Children) Gather(child, into);
    }
}
