/*
 * Scripts a hovering boss that does its own moving. Prepare clears the flags of the step, the
 * current state sets them, and Move and Finish read them, so they must run in that order. Attack
 * aims the beam and says whether it fires, but Finish switches it. The breath is a ring of 16
 * puffs, each paired by index with a collision sphere: Breathe fills it, and Finish moves and
 * draws it through RunFlame. Init and OnDisable both empty the ring, so that no flame outlives its
 * fight.
 */
using System.Numerics;
using Tarvik.Engine;
using Wrap = Tarvik.Engine.WrapMode;

namespace Tarvik;

/// <summary>
/// The boss of the fourth level: a porcelain dragon that guards three pearls. It breathes fire, lunges with its tail, and
/// burns with a beam from its brow.
/// </summary>
public sealed class Boss4Script : Boss
{
    // Its clips.
    private const string ANIME_fly = "fly", ANIME_mort = "death", ANIME_encaisse1 = "hit1", ANIME_encaisse2 = "hit2", ANIME_shoot1 = "shoot1",
        ANIME_shoot2 = "shoot2", ANIME_shoot3 = "shoot3", ANIME_parade = "takeoff";

    /// <summary>A ball of its breath.</summary>
    private struct Puff
    {
        /// <summary>
        /// False marks a free slot, which RunFlame skips.
        /// </summary>
        public bool IsAlive;
        public Vector3 Pos;
        /// <summary>
        /// Way per second: RunFlame multiplies it by the length of the step.
        /// </summary>
        public Vector3 Step;
        public Color Color;
        public float Scale;
    }

    /// <summary>What each of them covers of the picture at most in the plain look.</summary>
    private const float LargestFlame = 0.07f;

    /// <summary>
    /// The length is tied to the mask 15 in insert_flame and to the number of spheres below; change
    /// all three together, and keep a power of two.
    /// </summary>
    private readonly Puff[] flames = new Puff[16];
    private readonly HeldSphere[] FlameVC = [.. Enumerable.Range(0, 16).Select(_ => new HeldSphere())];
    private readonly LockedLoop hum = new();
    private int IndexFlame;
    /// <summary>
    /// Lets Finish skip RunFlame while no puff is left.
    /// </summary>
    private bool HasFlame;
    private LaserScript TheLaserScript = null!;
    private SceneObject TheLaser = null!;
    private SceneObject TheTail = null!;
    /// <summary>
    /// Kept from step to step, because AimLaser turns the beam on from here.
    /// </summary>
    private Quaternion LaserPreviousRotation;
    /// <summary>
    /// Whether the beam was on after the last step. Finish compares it with fires to find the
    /// moment of a change.
    /// </summary>
    private bool LaserStatus;
    private float turbinesound;
    /// <summary>
    /// Height of the ground under its home, read once in Init; Move keeps the boss 30 above it or
    /// higher.
    /// </summary>
    private float BaseY;

    /// <summary>Where it hovers.</summary>
    private Vector3 RomPosition;

    /// <summary>Where its tail strikes.</summary>
    private Vector3 AttackPosition;

    // What the state says about the rest of the step.
    private bool followsHeight;
    private bool fires;
    private bool lunges;

    protected override (string, Vector3, Vector3)[] WeakPoints =>
    [
        ("Bip01 HeadNub", new(100, -50, -200), default),
        ("Bip01 R Hand", new(0, 0, -260), new(0, 45, 0)),
        ("Bip01 L Hand", new(0, 0, -260), new(0, 45, 0)),
    ];

    protected override Clip[] Clips =>
    [
        new(ANIME_fly, Wrap.Loop, 1.5f), new(ANIME_mort, Wrap.ClampForever, 0.4f), new(ANIME_encaisse1, Wrap.PingPong), new(ANIME_encaisse2, Wrap.PingPong),
        new(ANIME_shoot1, Wrap.ClampForever), new(ANIME_shoot2, Wrap.ClampForever), new(ANIME_shoot3, Wrap.ClampForever), new(ANIME_parade, Wrap.ClampForever),
    ];

    protected override string[] Loose { get; } = ["ANTLERS", "Bip01 Spine18", "Bip01 Spine23", "Bip01 Spine13", "Bip01 Spine28", "Bip01 Spine16", "Bip01 Spine21", "Bip01 Spine11", "Bip01 Spine26", "Bip01 Spine9", "Bip01 Spine30", "Bip01 Spine15", "Bip01 Spine24", "Bip01 Spine19", "Bip01 Spine7", "Bip01 Spine32", "MANE"];

    protected override int Label => 165;

    protected override string Idle => ANIME_fly;

    protected override string[] Hits { get; } = [ANIME_encaisse1, ANIME_encaisse2];

    /// <summary>One of three leaves it unmoved.</summary>
    protected override int HitsInFilm => 3;

    protected override string[] Attacks { get; } = [ANIME_shoot1, ANIME_shoot2, ANIME_shoot3];

    protected override string Guard => ANIME_parade;

    protected override string Death => ANIME_mort;

    protected override Color HitColor => new(0.7f, 1, 0, 2);

    protected override float ImpactMultiplicateur => 2;

    protected override (float, float)[] Falls { get; } = [(4, 1), (7.5f, 1), (13, 1)];

    /// <summary>
    /// The hit clips run back and forth without an end of their own, so the time in the state
    /// decides.
    /// </summary>
    protected override bool IsOverHit => StateTime > 0.8f;

    /// <summary>
    /// Needs the beam that Awake looks up. It clears the beam, the hum and the flames too, so that
    /// an object used again starts without traces of its last fight.
    /// </summary>
    public void Init(Vector3 pos)
    {
        BaseY = GameController.TheTerrainScript!.GetBaseY(pos);
        var ground = pos with { Y = BaseY };
        Begin(ground, 300, -300, 0.8f, 700, 150);
        RomPosition = ground + new Vector3(0, 1200, 0);
        // It starts 1200 above the ground, and Move then eases it down. Later only X and Z of
        // RomPosition count.
        Object.Position = RomPosition;
        TheLaserScript.Stop();
        LaserStatus = false;
        turbinesound = 0;
        hum.Forget();
        PutOutFlames();
    }

    protected override void Awake()
    {
        base.Awake();
        TheLaser = Part("LaserEnemy");
        TheLaserScript = TheLaser.GetComponent<LaserScript>()!;
        TheTail = Part("Bip01 Tail5");
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        hum.Stop();
        PutOutFlames();
    }

    /// <summary>
    /// A state that sets nothing gets the defaults: follow the robot's height, no beam, no lunge.
    /// That is also how a beam ends when a hit breaks off the attack.
    /// </summary>
    protected override void Prepare(float dt)
    {
        followsHeight = true;
        fires = lunges = false;
    }

    // ---------- states ----------

    protected override void Arrive(float dt)
    {
        base.Arrive(dt);
        // Set after the base call, so that this rate holds whatever the base has chosen; the other
        // states do the same.
        TurnRate = 5;
    }

    protected override void Present(float dt)
    {
        base.Present(dt);
        TurnRate = 5;
    }

    protected override void Watch(float dt)
    {
        base.Watch(dt);
        TurnRate = 0.5f;
    }

    protected override void Reel(float dt)
    {
        base.Reel(dt);
        TurnRate = 0.5f;
        // Move now aims at 30 above the ground instead of the robot's height, so the boss sinks
        // while it reels.
        followsHeight = false;
    }

    protected override void Parry(float dt)
    {
        base.Parry(dt);
        TurnRate = 0.5f;
        ExtraRotation = Maths.Ease(ExtraRotation, new Vector3(30, 0, 0), 2 * dt);
    }

    protected override void Die(float dt)
    {
        base.Die(dt);
        TurnRate = 0.5f;
        followsHeight = false;
    }

    public override void choisi_etat_attack(int n)
    {
        base.choisi_etat_attack(n);
        // Puts the beam straight onto the robot. Otherwise it would start from the direction in
        // which the last attack left it and swing across.
        if (n == 2) AimLaser(1);
    }

    protected override void Attack(int n, float t, float dt)
    {
        Touchable = t >= 2;
        TurnRate = 5;
        switch (n)
        {
            case 0:
                Announce(HeadPosition, 1 - t);
                if (t is > 1 and < 3) Breathe(t);
                if (t > 3) Rest();
                break;
            case 1:
                SwingTail(t, dt);
                break;
            default:
                AimLaser(2 * dt);
                // Only a wish for this step; Finish lights the beam when this turns true and stops
                // it when it turns false.
                fires = t is >= 0.35f and < 2.7f;
                // It shines on until the beam is as long as the way to a robot that hides it.
                if (t < 0.9f) Announce(HeadPosition, MathF.Max(0.35f - t, 0.01f));
                // Rises with the attack, 0.8 after one second, and stays at 1.5 from 1.875 on.
                // Once the beam is off, Finish lets it fade.
                if (fires) turbinesound = MathF.Min(0.8f * t, 1.5f);
                if (t > 3) Rest();
                break;
        }
    }

    /// <summary>
    /// A name for slot 1 of the inherited VarF; anything else that writes this slot during the
    /// lunge would disturb it.
    /// </summary>
    private ref float LungeTime => ref VarF[1];

    private void SwingTail(float t, float dt)
    {
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        // Cpt lets this happen once. The target is fixed here, 60 percent of the way to the robot,
        // and doesn't follow when the robot moves on.
        if (t > 1 && Cpt == 0)
        {
            Cpt = 1;
            AttackPosition = Vector3.Lerp(P, RobotPosition, 0.6f) with { Y = RobotPosition.Y - 60 };
            LungeTime = 0;
        }
        if (Cpt == 1)
        {
            Swing(TheTail);
            LungeTime += dt;
            // The share grows while the starting point is already the moved one, so the lunge
            // gathers speed; after one second the share is 1 and it is there.
            P = Vector3.Lerp(P, AttackPosition, Math.Clamp(LungeTime, 0, 1));
            lunges = true;
            SetVirtualCollision(TheTail.Position, HitForce.Flames | 30, 30);
        }
        // Y and Z turn back to 0 while X stays as it is; the next line then bends X alone towards
        // -100, harder as t grows: the share is 0.5 at 1.5.
        ExtraRotation = Maths.Ease(ExtraRotation, ExtraRotation with { Y = 0, Z = 0 }, dt);
        ExtraRotation.X = Maths.Ease(ExtraRotation.X, -100, t / 3);
        if (t <= 2.5f && !HasImpacted) return;
        // The sphere of the tail is let go before the attack ends, whether it ended by time or by
        // a hit.
        ReleaseVirtualCollision(true);
        Rest();
    }

    // ---------- where it is ----------

    protected override void Move(float dt)
    {
        var pos = P;
        // During a lunge the pull back to its home is left out, or it would work against
        // SwingTail. The height is still eased below.
        if (!lunges) pos = Maths.Ease(pos, RomPosition with { Y = pos.Y }, dt);
        // Ten below the robot, but not under 30 above the ground: with the ground at 0, a robot at
        // 100 gives 90 and a robot at 20 gives 30.
        float height = followsHeight ? MathF.Max(RobotPosition.Y - 10, BaseY + 30) : BaseY + 30;
        pos.Y = Maths.Ease(pos.Y, height, dt);
        TurnTo(RobotPosition, dt);
        Object.SetPose(pos, CurrentOrientation * Maths.Euler(ExtraRotation));
    }

    // ---------- weapons ----------

    protected override void Finish(float dt)
    {
        // Fire is called only in the step in which the beam comes on, and Stop only in the step in
        // which it goes off.
        if (fires)
        {
            GameController.Heros_stat_dodge_bullet_in_progress = 1;
            if (!LaserStatus) TheLaserScript.Fire(1800, 600, HitForce.Throws | HitForce.Flames | 16, false);
        }
        else if (LaserStatus)
        {
            TheLaserScript.Stop();
        }
        LaserStatus = fires;
        if (HasFlame) RunFlame(dt);
        if (turbinesound > 0.1f) hum.Play(GameController.GCO.SOUND_turbine, TheLaser.Position, MathF.Min(turbinesound, 1), turbinesound);
        else hum.Stop();
        // While the beam is on, Attack sets this anew in each step. Afterwards it sinks, and the
        // hum stops once it is 0.1 or less.
        turbinesound = Maths.Ease(turbinesound, 0, 2 * dt);
    }

    /// <param name="part">Of the way to the robot; the beam is slower than who flees.</param>
    private void AimLaser(float part)
    {
        var aim = Maths.LookRotation(RobotPosition - HeadPosition);
        // A share of 1 or more takes the aim as it is. During the attack the share is twice the
        // step, 0.04 for a step of 0.02, so the beam lags behind the robot.
        LaserPreviousRotation = part >= 1 ? aim : Maths.Blend(LaserPreviousRotation, aim, part);
        TheLaser.SetPose(HeadPosition, LaserPreviousRotation);
    }

    private void Breathe(float t)
    {
        GameController.Heros_stat_dodge_bullet_in_progress = 1;
        int frame = GameController.VblCounter_Display;
        // Only odd frames give a puff. Bit 4 then sorts them: of eight frames, 1 and 3 are fire, 5
        // and 7 smoke.
        if ((frame & 1) == 0) return;
        var way = Maths.NormalizeOrZero(RobotPosition - HeadPosition);
        bool isSmoke = (frame & 4) != 0;
        if (isSmoke && (frame & 16) != 0) GameController.PlayExtra3D(HeadPosition, GameController.GCO.SOUND_missile, 1, 1.5f + 0.5f * Any);
        // Speed and size shrink as the breath runs out: at 1 second a puff flies at 800, at 2.5
        // seconds at 200. Fire is twice as large as smoke.
        insert_flame(HeadPosition, way * (400 * (3 - t)), isSmoke ? new Color(0.5f, 0.5f, 0.5f) : Color.White, (3 - t) * (isSmoke ? 1 : 2));
    }

    /// <summary>
    /// Sphere and puff share one slot. When the ring has gone round, the seventeenth puff takes the
    /// place of the first, even if that one still glows.
    /// </summary>
    public void insert_flame(Vector3 pos, Vector3 step, Color c, float scale)
    {
        FlameVC[IndexFlame].Take(GameController.LAYERMASK.ENEMY_OFFENSIF, pos, 40, HitForce.Flames | 5, delay: 1);
        flames[IndexFlame] = new Puff { IsAlive = true, Pos = pos, Step = step, Color = c, Scale = scale };
        IndexFlame = (IndexFlame + 1) & 15;
        HasFlame = true;
    }

    public void RunFlame(float tf)
    {
        // Set again by each puff found alive. One that fades out in this step still counts, and
        // the next run finds the ring empty.
        HasFlame = false;
        var sprites = GameController.SpriteEffect!;
        sprites.SetRenderingParametersIndex(EffectList.Shining);
        for (int i = 0; i < flames.Length; i++)
        {
            ref var puff = ref flames[i];
            if (!puff.IsAlive) continue;
            HasFlame = true;
            puff.Pos += puff.Step * tf;
            puff.Color = Color.Lerp(puff.Color, Color.Black, Math.Clamp(tf, 0, 1));
            // The brightest channel tells its age. Below 0.2 the puff stops hurting but is still
            // drawn, below 0.1 it is gone. White fades to these in roughly 1.6 and 2.3 seconds,
            // grey sooner.
            float light = MathF.Max(puff.Color.R, MathF.Max(puff.Color.G, puff.Color.B));
            // Runs again in each step until the puff is gone, so GiveBack has to bear repeated
            // calls.
            if (light < 0.2f) FlameVC[i].GiveBack();
            if (light < 0.1f)
            {
                puff.IsAlive = false;
                continue;
            }
            // Ten of them a second rush past the camera. They hurt, so the plain look shows each of them, however small.
            var scale = new Vector3(puff.Scale, puff.Scale, 1);
            // A copy: the dimming for the camera must not get into the stored color, which also
            // measures the puff's age.
            var color = puff.Color;
            if (RenderSettings.IsFullLook) color *= sprites.LeftOfFlash(puff.Pos, ref scale, 46);
            else scale.X = scale.Y = sprites.AtMost(LargestFlame, puff.Pos, puff.Scale, 46);
            sprites.Insert3DSprite(puff.Pos, scale, color, 46);
            // The sphere follows its puff; without a script there is nothing to move.
            FlameVC[i].Script?.Run(puff.Pos, 40, true);
        }
    }

    /// <summary>
    /// Goes through all the slots, not only the living ones, so no sphere stays taken.
    /// </summary>
    private void PutOutFlames()
    {
        for (int i = 0; i < flames.Length; i++)
        {
            flames[i].IsAlive = false;
            FlameVC[i].GiveBack();
        }
        HasFlame = false;
        IndexFlame = 0;
    }

    /// <summary>Sparks and glowing smoke.</summary>
    protected override void GroundSmoke()
    {
        float size = 1 + 1.5f * Any;
        GameController.myStructManager.insert_smoke_color(
            BesideOnGround(P, 200), size, size, Vector3.Zero, 50 * Any, EffectList.Shining, new Color(1, 0.5f, 0), new Color(0.5f, 0, 0));
    }
}
