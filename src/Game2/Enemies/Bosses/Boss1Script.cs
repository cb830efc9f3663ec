/*
 * Runs the first boss as a wide bridge whose eye slides along it, tilts at the robot and uses one
 * of three weapons. A step works through shared fields: Prepare clears followRate and fires and
 * sets place to the present position, the method of the current state overwrites what it needs,
 * Move turns this into a pose, and Finish drives the beams and their sound. That order matters,
 * because a request left over from the step before would otherwise still be obeyed. Init has to
 * run before a fight, since it sets the heights and clears the counters.
 */
using System.Numerics;
using Tarvik.Engine;
using Wrap = Tarvik.Engine.WrapMode;

namespace Tarvik;

/// <summary>
/// The boss of the first level: the harbour bridge flies, and the lamp house that runs along it looks for the robot. Only its
/// eye can be hurt. It burns with three beams, sends four heavy missiles, or fires red bolts; meanwhile the sun wanders.
/// </summary>
public sealed class Boss1Script : Boss
{
    // Its clips.
    private const string ANIME_arrive = "idle", ANIME_static = "idle", ANIME_mort = "idle", ANIME_encaisse1 = "hit1", ANIME_encaisse2 = "hit2",
        ANIME_shoot1 = "shoot", ANIME_shoot2 = "shoot2", ANIME_shoot3 = "shoot3", ANIME_parade = "block";

    private const string Eye = "oeil";

    /// <summary>
    /// Furthest that ZeSphere may slide from the middle of the bridge, to either side, in local
    /// units.
    /// </summary>
    private const float SideReach = 250;

    /// <summary>Half the length of the bridge, where it smokes.</summary>
    private const float SmokeAt = 480;

    /// <summary>
    /// Euler angles of the main light. Prepare moves to the next entry about every 15 seconds,
    /// beginning with index 1, so the first entry is only set at about 45 seconds.
    /// </summary>
    private static readonly Vector3[] Lights = [new(58, 206, 3), new(0, 100, 0), new(-100, 0, 0)];

    /// <summary>
    /// Tube is an index into tubes, so 1 means the part "missile2". Turn is applied on top of the
    /// eye's rotation and makes the four missiles fan out.
    /// </summary>
    private static readonly (int Tube, Vector3 Turn)[] Salvo = [(1, new(-36, -24, 10)), (0, new(-30, 21, -7)), (3, new(24, -36, 11)), (2, new(34, 25, 8))];

    /// <summary>
    /// Offsets along the axes of TheGun. Shoot takes them in turn by Cpt, while Attack announces
    /// all three.
    /// </summary>
    private static readonly Vector3[] Muzzles = [new(6.94f, 67.05f, -78.77f), new(-74.25f, -44.65f, -73.42f), new(61.48f, -52.35f, -74.49f)];

    /// <summary>Heavy missiles in the air keep it at 10; it is counted down by one a step, and no attack begins before 0.</summary>
    public static short BossMissileFlag;

    private readonly SceneObject[] tubes = new SceneObject[4];
    private readonly LaserScript[] lasers = new LaserScript[3];
    private readonly LockedLoop whine = new();
    private ChangeShaderCollider csbarre = null!;
    private SceneObject TheBarre = null!;
    private SceneObject ZeSphere = null!;
    private SceneObject TheRoll = null!;
    private SceneObject TheGun = null!;
    /// <summary>
    /// The angle of the roll adds up here from step to step; Move writes it to the part.
    /// </summary>
    private Quaternion CurrentOrientationRoll;
    private Vector3 OriginalPosition;

    /// <summary>The least height, over the ground.</summary>
    private float BaseY;

    /// <summary>How much higher than the robot it hovers.</summary>
    private float OffsetY;
    /// <summary>
    /// True while the gap to the robot was over 50 in the last step, so the sound of moving starts
    /// once for each chase.
    /// </summary>
    private bool SoundMove;
    private float ChangeAtmosphereCpt;
    private int CurrentAtmosphere;
    /// <summary>
    /// What fires was in the last step. Finish compares the two to start and stop the beams only on
    /// a change.
    /// </summary>
    private bool LaserStatus;
    private float turbinesound;

    // What the state says about the rest of the step.
    private float? followRate;
    private bool fires;
    private Vector3 place;

    /// <summary>Its wreck has hit the ground.</summary>
    private bool hasCrashed;

    protected override (string, Vector3, Vector3)[] WeakPoints => [(Eye, new(200, -100, -600), new(0, 0, -100))];

    protected override Clip[] Clips =>
    [
        new(ANIME_static, Wrap.ClampForever, 0.4f), new(ANIME_encaisse1, Wrap.Once), new(ANIME_encaisse2, Wrap.Once),
        new(ANIME_shoot1, Wrap.Once), new(ANIME_shoot2, Wrap.Once), new(ANIME_shoot3, Wrap.Once), new(ANIME_parade, Wrap.ClampForever),
    ];

    protected override string[] Loose { get; } = ["TRAFFIC", "CABLE1", "GALLERY", "CABLE2", "DOME", "TRUSS", "PYLON L", "gun"];

    protected override float LastBlast => 7;

    protected override int Label => 162;

    protected override string Idle => ANIME_static;

    /// <summary>
    /// Shares its clip with the beam attack, but no beam burns, because only Attack sets fires.
    /// </summary>
    protected override string Presentation => ANIME_shoot1;

    protected override string[] Hits { get; } = [ANIME_encaisse1, ANIME_encaisse2];

    protected override string[] Attacks { get; } = [ANIME_shoot1, ANIME_shoot2, ANIME_shoot3];

    protected override string Guard => ANIME_parade;

    /// <summary>
    /// The same clip as Idle, so the fall and the darkening of the wreck come from Die.
    /// </summary>
    protected override string Death => ANIME_mort;

    protected override string Arrival => ANIME_arrive;

    protected override Color HitColor => new(1, 1, 0, 2);

    protected override float ImpactMultiplicateur => 1.25f;

    protected override float Weight => 1.5f;

    protected override SceneObject Body => ZeSphere;

    protected override bool MustFaceRobot => false;

    protected override bool MayAttack => BossMissileFlag == 0;

    protected override bool IsOverHit => StateTime > 0.5f;

    /// <summary>
    /// BossMissileFlag is static and outlives a single boss, so it is cleared here; a leftover
    /// count would hold back the first attacks. The lasers are stopped together with LaserStatus,
    /// so that Finish sees the next burst as a new one.
    /// </summary>
    public void Init(Vector3 pos)
    {
        OriginalPosition = pos;
        BaseY = GameController.TheTerrainScript!.GetBaseY(pos) + 80;
        Begin(pos, 600, BaseY - pos.Y, 0.16f, 1200, 150, lateral: true);
        // It starts 1000 above its place, and Arrive brings it down.
        Object.Position = pos + new Vector3(0, 1000, 0);
        CurrentOrientationRoll = TheRoll.Rotation;
        OffsetY = 0;
        SoundMove = false;
        ChangeAtmosphereCpt = 0;
        CurrentAtmosphere = 0;
        BossMissileFlag = 0;
        foreach (var laser in lasers) laser.Stop();
        LaserStatus = false;
        turbinesound = 0;
        whine.Forget();
    }

    protected override void Awake()
    {
        // Body returns this field, so it is fetched before base.Awake, where a read of Body would
        // otherwise give null.
        ZeSphere = Part("ZeSphere");
        base.Awake();
        TheBarre = Part("Boss01_Bar");
        csbarre = new ChangeShaderCollider(TheBarre, "bar", 0, ChangeShaderCollider.ShaderType.LITEDDIFFUSE);
        TheRoll = Part("roll");
        TheGun = Part("gun");
        for (int i = 0; i < tubes.Length; i++)
        {
            tubes[i] = Part($"missile{i + 1}");
            // The tubes only mark where missiles start; the missiles themselves come from a pool.
            if (tubes[i].GetComponent<MeshRenderer>() is { } shown) shown.Enabled = false;
        }
        for (int i = 0; i < lasers.Length; i++)
        {
            lasers[i] = Part($"LaserEnemy{i + 1}").GetComponent<LaserScript>()!;
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        whine.Stop();
    }

    protected override void Prepare(float dt)
    {
        if (BossMissileFlag > 0) BossMissileFlag--;
        ChangeAtmosphereCpt += dt;
        if (ChangeAtmosphereCpt > 15)
        {
            ChangeAtmosphereCpt = 0;
            CurrentAtmosphere = (CurrentAtmosphere + 1) % Lights.Length;
            GameController.MainLightRotationTarget = Maths.Euler(Lights[CurrentAtmosphere]);
        }
        // With these defaults a state that asks for nothing stays where it is, without following
        // or firing. They also end the beams when a hit interrupts the attack.
        followRate = null;
        fires = false;
        place = P;
    }

    // ---------- states ----------

    protected override void Arrive(float dt)
    {
        Touchable = false;
        SetControl(false);
        Robot.AutoPilotZ = 400;
        StateTime += dt;
        place = Maths.Ease(P, OriginalPosition, 0.25f * dt);
        if (IsBeat)
        {
            Rumble(place, Weight * (4 + 2 * Any), cries: false);
            // Smoke begins once it has sunk the first 300 of its 1000 units.
            if (place.Y < OriginalPosition.Y + 700) SmokeFromEnd(place, 1);
        }
        if (StateTime > 9) choisi_etat_presentation_weak_point();
    }

    public override void choisi_etat_static()
    {
        base.choisi_etat_static();
        // Follow still limits the height: with the robot at the level of BaseY, -400 ends at BaseY
        // + 100.
        OffsetY = AnyOf(3) switch { 0 => 0, 1 => 400, _ => -400 };
    }

    public override void choisi_etat_attack(int n)
    {
        base.choisi_etat_attack(n);
        OffsetY = 600 * Any - 300;
    }

    protected override void Watch(float dt)
    {
        followRate = 1;
        base.Watch(dt);
    }

    protected override void Reel(float dt)
    {
        followRate = 1;
        if (IsBeat) Rumble(P, Weight * (1 + 2 * Any));
        base.Reel(dt);
    }

    /// <summary>It strikes back with anything, once its missiles are gone.</summary>
    protected override void StrikeBack()
    {
        if (!MayAttack) return;
        choisi_etat_attack(AnyOf(3));
        Invincible = 2;
    }

    protected override void Attack(int n, float t, float dt)
    {
        // The eye cannot be hurt in the first two seconds of any attack.
        Touchable = t >= 2;
        switch (n)
        {
            case 0:
                // It aims quickly for one second and then lags, so the robot can outrun the beams.
                // At 0.02 seconds a step it closes 10% of the gap each step, later 2%.
                followRate = t < 1 ? 5 : 1;
                fires = t is >= 0.35f and < 2.5f;
                foreach (var laser in lasers) Announce(laser.Object.Position, 0.35f - t);
                // Rises from about 0.25 to 1.75 during the burst. Afterwards nothing renews it,
                // and Finish lets it fade.
                if (fires) turbinesound = 0.7f * t;
                break;
            case 1:
                // It holds still for the salvo.
                followRate = t < 1 ? 5 : 0;
                // Cpt lets the salvo go once, in the first step from one second on; it must be 0
                // when the attack begins.
                if (Cpt > 0 || t < 1) break;
                Cpt = 1;
                foreach (var (tube, turn) in Salvo) shoot_missile(tubes[tube], turn);
                break;
            default:
                followRate = 5;
                foreach (var muzzle in Muzzles) Announce(TheGun.Position + TheGun.TransformDirection(muzzle), 2 - t);
                if (t is <= 2 or >= 4) break;
                // The time over 0.1 is dropped at each shot. With steps of 0.03 seconds it shoots
                // on every fourth, 0.12 seconds apart.
                BeatTime += dt;
                if (BeatTime <= 0.1f) break;
                BeatTime = 0;
                Shoot();
                break;
        }
        // The clip decides when the attack ends, so one shorter than the times above cuts the
        // weapon off.
        if (!anime!.IsPlaying) Rest();
    }

    protected override void Die(float dt)
    {
        Touchable = true;
        StateTime += dt;
        // Falls evenly to a tenth at nine seconds; at five seconds it is 0.5.
        float t = StateTime, light = MathF.Max(0.1f, 1 - 0.1f * t);
        var body = ZeSphere.Position;
        cs.SetShader(ChangeShaderCollider.ShaderType.LITEDDIFFUSECOLOR, new Color(light, light, light), true);
        csbarre.SetShader(ChangeShaderCollider.ShaderType.LITEDDIFFUSECOLOR, new Color(light, light, light), true);
        if (t <= 15 && IsBeat)
        {
            Rumble(body, Weight * (1 + 2 * Any), cries: false);
            if (Any > 0.7f) ExploseRandomPoint();
        }
        if (P.Y > BaseY)
        {
            // followRate stays null here, so Move takes this height as it is. From BaseY + 800,
            // the top of Follow's range, the fall takes 16 seconds, just inside the 17 below.
            place.Y = P.Y - 50 * dt;
            if (IsBeat) SmokeFromEnd(place, 2);
        }
        // The wreck stays under BaseY from now on, so hasCrashed keeps the crash to a single step.
        if (place.Y < BaseY && !hasCrashed)
        {
            hasCrashed = true;
            for (int i = 0; i < 5; i++) Smoke(body + 200 * SeededRandom.Shared.OnSphere(), EffectList.Shining);
            GameController.PlayExtra3D(body, GameController.GCO.SOUND_choc, 1, 0.5f);
            Shake(body, 4, 2);
        }
        if (t is > 7 and <= 15 && IsBeat) Smoke(body + 200 * SeededRandom.Shared.OnSphere(), EffectList.Darkening);
        if (t > 17) GameController.BossSpr = -100;
    }

    public override void choisi_etat_mort()
    {
        base.choisi_etat_mort();
        hasCrashed = false;
    }

    // ---------- where it is ----------

    protected override void Move(float dt)
    {
        // Follow changes place.Y and therefore comes before SetPose. Without it SoundMove is
        // cleared, so the next chase can be heard again.
        if (followRate is { } rate) Follow(rate, dt);
        else SoundMove = false;
        Object.SetPose(place, CurrentOrientation * Maths.Euler(ExtraRotation));
        TheRoll.Rotation = CurrentOrientationRoll;
    }

    /// <summary>The lamp house slides along the bridge to stay before the robot, and tilts to look at it.</summary>
    private void Follow(float rate, float dt)
    {
        var robot = RobotPosition;
        // The limit of 1 keeps a long step from overshooting: 0.3 seconds at rate 5 would give
        // 1.5.
        float part = Math.Clamp(dt * rate, 0, 1);
        // Its own x runs against the arena's.
        var slide = ZeSphere.LocalPosition;
        float wanted = Object.InverseTransformPoint(robot).X;
        // Only the slide is limited, not wanted. With the robot at 400 the eye stops at 250 and a
        // gap of 150 remains, so the roll goes on turning.
        slide.X = Math.Clamp(slide.X + part * (wanted - slide.X), -SideReach, SideReach);
        ZeSphere.LocalPosition = slide;
        var way = Object.InverseTransformPoint(robot) - slide;
        // Without x the eye only tilts up and down; the slide takes care of the sideways part.
        ZeSphere.LocalRotation = Maths.Blend(ZeSphere.LocalRotation, Maths.LookRotation(way with { X = 0 }), 2 * dt * rate);
        // Kept between 100 and 800 over BaseY, however high the robot is and whatever OffsetY
        // asks.
        float height = Math.Clamp(robot.Y + OffsetY, BaseY + 100, BaseY + 800);
        place.Y = P.Y + part * (height - P.Y);
        float gap = MathF.Max(MathF.Abs(slide.X - wanted), MathF.Abs(P.Y - height));
        if (gap > 50 && !SoundMove) sound_voice4(gap);
        SoundMove = gap > 50;
        // The further it has to go, the faster it rolls. Normalizing stops rounding errors from
        // piling up over many products.
        CurrentOrientationRoll = Quaternion.Normalize(CurrentOrientationRoll * Maths.AngleAxis(2 * gap * dt, Vector3.UnitX));
    }

    // ---------- weapons ----------

    protected override void Finish(float dt)
    {
        if (fires)
        {
            GameController.Heros_stat_dodge_bullet_in_progress = 1;
            if (!LaserStatus)
            {
                // Fired only in the first step of a burst; the beams then last until fires drops
                // and they are stopped below.
                foreach (var laser in lasers) laser.Fire(2000, 600, HitForce.Throws | HitForce.Flames | 8, false);
            }
        }
        else if (LaserStatus)
        {
            foreach (var laser in lasers) laser.Stop();
        }
        LaserStatus = fires;
        if (turbinesound > 0.1f) whine.Play(GameController.GCO.SOUND_turbine, ZeSphere.Position, MathF.Min(turbinesound, 1), turbinesound);
        else whine.Stop();
        // While the beams burn, Attack sets the value anew each step, so this easing only counts
        // after them; below 0.1 the sound ends.
        turbinesound = Maths.Ease(turbinesound, 0, 2 * dt);
    }

    public void shoot_missile(SceneObject tube, Vector3 turn)
    {
        // With an empty pool this missile is left out and the rest of the salvo still goes.
        if (GameController.GetMissileBoss1FromPool() is not { } missile) return;
        missile.SetActiveWithChildren(true);
        missile.GetComponent<Boss1MissileScript>()!.Init(
            tube.Position, ZeSphere.Rotation * Maths.Euler(turn), HitForce.Throws | HitForce.Flames | 8, 2, 1600, 8, Vector3.Zero);
    }

    private void Shoot()
    {
        if (GameController.GetRedBulletFromPool() is not { } bullet) return;
        bullet.SetActiveWithChildren(true);
        var muzzle = TheGun.Position + TheGun.TransformDirection(Muzzles[Cpt]);
        // Advanced only after a bullet was found, so an empty pool does not skip a muzzle. The
        // order is 0, 1, 2, 0.
        Cpt = (Cpt + 1) % Muzzles.Length;
        // Halfway between where it looks and where the robot is.
        var aim = (ZeSphere.Position + ZeSphere.TransformDirection(new Vector3(0, 0, 1200)) + RobotPosition) / 2;
        // The direction is taken from the muzzle, not the eye, so bolts from all three muzzles
        // meet at aim.
        bullet.GetComponent<BulletScript>()!.InitBoss(
            muzzle, Maths.LookRotation(aim - muzzle), HitForce.Throws | HitForce.Flames | 4, 1500, -1, 1, 0, 30);
        FlashOfShot(muzzle);
        GameController.PlayExtra3D(muzzle, GameController.GCO.SOUND_bullet_enemy, 0.7f, 0.5f);
    }

    // ---------- effects ----------

    public override void sound_voice(bool force)
    {
        if (force || Any > 0.5f) Cry(GameController.GCO.SOUND_robotpresence, 0.5f + 0.5f * Any, force);
    }

    /// <param name="v">How far it has to go.</param>
    public void sound_voice4(float v) => Voice(GameController.GCO.SOUND_robotpresence, Math.Clamp(v / 100, 0.5f, 3));

    public override void sound_voice2(bool force)
    {
        if (force || Any > 0.5f) Cry(GameController.GCO.SOUND_robotpresence, 0.6f + 0.5f * Any, force);
    }

    protected override void GroundSmoke() => SmokeFromEnd(P, EffectList.Shining);

    /// <summary>It lights up the arena.</summary>
    public override void ExplosePoint(int i)
    {
        // The light is put a tenth of the way towards the camera, which brings it out in front of
        // the point.
        base.ExplosePoint(i);
        GameController.myStructManager.insert_light(
            Vector3.Lerp(CenterOf(i), GameController.TheCamera.Position, 0.1f), 1, 0.3f, 0.06f, 6, 600, 1);
    }

    public override void ExploseRandomPoint()
    {
        // A negative z is turned positive below, so (50, 0, -190) becomes (50, 0, 190).
        var side = 200 * SeededRandom.Shared.OnSphere();
        // On the side that the robot sees.
        var at = ZeSphere.Position + Object.TransformDirection(side with { Z = MathF.Abs(side.Z) });
        Burst(at, 2);
        GameController.InsertBonus(at, BonusScript.BonusType.GOLD, false);
        GameController.myStructManager.insert_light(at, 1, 0.3f, 0.06f, 6, 600, 1);
    }

    /// <summary>From the two ends of the bridge in turns.</summary>
    private void SmokeFromEnd(Vector3 middle, int mode) =>
        Smoke(
            middle + Object.TransformDirection(new Vector3((GameController.VblCounter_Display & 8) == 0 ? -SmokeAt : SmokeAt, 0, 0)), mode);

    private static void Smoke(Vector3 at, int mode) =>
        GameController.myStructManager.insert_smoke(at, 1 + 2 * Any, Vector3.Zero, 50 * Any, mode);
}
