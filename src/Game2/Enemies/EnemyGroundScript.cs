/*
 * Runs one walking enemy from a pool: Awake gathers its parts, Init readies it for a new fight,
 * Step drives it, and DeleteNMI takes it out of play. Init has to come before Step, which reads
 * the path data, life and shield that it sets. A step looks for a place, takes hits and lets the
 * present state decide, then moves, turns, flashes and fires. The phases share fields such as
 * Flat_R and Touchable, which are reset before the state runs and read after it. LateStep then
 * drops the hits.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.ChangeShaderCollider;

namespace Tarvik;

/// <summary>
/// An enemy on foot. It drops from the sky or digs itself out, keeps looking for a good place around the robot, attacks from
/// there when it is its turn, and burns, falls and sinks into the ground when it is beaten.
/// </summary>
public sealed partial class EnemyGroundScript : Component, IActor
{
    private const int MaxContacts = 16;

    /// <summary>How fast the robot turns to it.</summary>
    private const float OrientationCoef = 0.25f;

    /// <summary>A fall faster than this is heard and felt.</summary>
    private const float HardLanding = -64;

    public enum StateEnemy
    {
        ETAT_static = 0,
        ETAT_marche_avant = 1,
        ETAT_marche_arriere = 2,
        ETAT_course_avant = 3,
        ETAT_course_arriere = 4,
        ETAT_decalage_gauche = 5,
        ETAT_decalage_droit = 6,
        ETAT_jump = 7,
        ETAT_ejecte = 8,
        ETAT_ejecte_flamme = 9,
        ETAT_ejecte_flamme_bike = 10,
        ETAT_ejecte_arrive = 11,
        ETAT_impact = 12,
        ETAT_shoot = 13,
        ETAT_shoot_rafale = 14,
        ETAT_shoot_rafale2 = 15,
        ETAT_shoot_missile = 16,
        ETAT_reload_trooper = 17,
        ETAT_dead1 = 18,
        ETAT_dead2 = 19,
        ETAT_kick = 20,
        ETAT_laser = 21,
        ETAT_coup_de_boule = 22,
        ETAT_run_fou = 23,
        ETAT_disapear_to_undeground = 24,
        ETAT_appear_from_undeground = 25,
    }

    private ChangeShaderCollider cs = null!;
    private ClipPlayer anime = null!;
    private OwnVoice throat = null!;
    private float[] AnimeSpeed = [];
    private bool AnimePaused;
    /// <summary>
    /// The clip asked for last, queued ones included. Init clears it, so that the first clip of a
    /// new life starts even when the last life ended on the same one.
    /// </summary>
    private string LastAnimationName = "";
    private LevelPathManager pm = null!;
    private MovementPathData pathData, pathDataDestination;

    /// <summary>Its body as a ball, in its own frame.</summary>
    private float Radius = 1;
    private Vector3 Center;
    private readonly Vector3[] OffsetFlamme = new Vector3[16];
    private readonly SceneObject?[] TheGun = new SceneObject?[2];
    private readonly SceneObject?[] TheBoneKicks = new SceneObject?[2];
    private SceneObject? FootStep;
    private readonly float[] KickBonesDuree = new float[2];
    private LaserScript? TheLaserScript;
    private Light? l;
    private Color lightbasecolor;
    private float lcpt;
    private Vector2 UVScroll;
    private float CopyGuardBaseY;

    private StateEnemy Etat;

    /// <summary>In its own frame: x sideways, z ahead.</summary>
    private Vector3 Speed;
    private float Gravity;
    private Quaternion CurrentOrientation = Quaternion.Identity;

    /// <summary>What a hit turns it by, on top of where it faces.</summary>
    private Quaternion ExtraRotation = Quaternion.Identity;
    private Vector3 LastVectorUP = Vector3.UnitY;
    private int Cpt;

    /// <summary>Timers and settings of the present state.</summary>
    private readonly float[] VarF = new float[8];

    /// <summary>
    /// Another name for VarF[0]: a state that writes that slot for its own use also changes this
    /// timer.
    /// </summary>
    private ref float StateTime => ref VarF[0];
    private bool CanTeleportV;
    private bool IsFlyingNow;
    private float BaseY;
    private bool FeetOnGround;
    private int Progression;
    /// <summary>
    /// Measured on the ground plane, so an enemy still 500 up and straight above the robot has 0
    /// here.
    /// </summary>
    private float DistanceToHero;
    /// <summary>
    /// Above 3 it sets off a leap in LoseTemper, which then puts it back to 0.
    /// </summary>
    private float CoinceCPT;

    /// <summary>How angry its wounds have made it, up to 8.</summary>
    private float Enerve;
    private float PriorityTarget;
    private readonly HeldLock mark = new();
    private bool Touchable;
    private bool AlreadyCounted;
    private bool CanBeCameraJumped;

    /// <summary>The camera shows it with its name: it holds still.</summary>
    private bool TheOnePresented;

    /// <summary>Of the flash in this step; red below 0 is none.</summary>
    private float Flat_R, Flat_G, Flat_B;
    private int Optim;
    private ShieldEffectScript? TheShieldScript;
    /// <summary>
    /// At 1 or more the shield's colliders stand in for those of the body.
    /// </summary>
    private int Shield_Energy;
    private int Life;

    private static SeededRandom Dice => SeededRandom.Shared;

    private static HeroScript Hero => GameController.TheHeroScript!;

    private static bool IsMounted => Hero.OnBike || Hero.OnBuggy || Hero.OnSkate;

    /// <summary>
    /// True for the top share of the draw: a chance of 0.1 needs a number above 0.9.
    /// </summary>
    private static bool IsOdds(float chance) => Dice.Next() > 1 - chance;

    public StateEnemy State => Etat;

    public int Energy => Life;

    public bool IsVisible { get; private set; }

    protected override void Awake()
    {
        // Without a ball the body keeps a radius of 1 around its own origin.
        if (Object.GetComponentInChildren<SphereCollider>() is { } ball) (Radius, Center) = (ball.Radius, ball.Center);
        cs = new ChangeShaderCollider(Object, "enemy", 0, ShaderType.LITEDDIFFUSESPECULAR);
        throat = new OwnVoice(Object.Name);
        l = Object.GetComponentInChildren<Light>();
        TheLaserScript = Object.GetComponentInChildren<LaserScript>();
        // The lamp of a beam is the beam's own.
        if (l != null && l.Object == TheLaserScript?.Object) l = null;
        if (l != null) lightbasecolor = l.Color;
        TakeKind();
        CurrentOrientation = Object.Rotation;
        for (int i = 0; i < OffsetFlamme.Length; i++) OffsetFlamme[i] = Dice.InBall() * Radius + new Vector3(0, TargetOffsetY, 0);
        // Init puts the guard height back from this copy at every reuse, whatever the last life
        // left in GuardBaseY.
        CopyGuardBaseY = GuardBaseY;
    }

    /// <summary>Brings a pooled enemy to where the robot fights; the caller switches it on afterwards.</summary>
    public void Init()
    {
        pm = GameController.pathManager!;
        cs.ResetGlobalVar();
        GameController.Heros_stat_nmi_total++;
        if (Hero.OnSkate) UseNormalTerrain = true;
        LastAnimationName = "";
        GuardBaseY = CopyGuardBaseY;
        // The robot's place on the path serves at first as the enemy's own and as its goal's.
        // Progression is that place in thousandths: a quarter of the path gives 250.
        Hero.CopyPathData(ref pathData);
        pathDataDestination = pathData;
        Progression = (int)(pathData.pathPlane.percentage * 1000);
        choose_destination_arrive();

        CanTeleportV = CanTeleport && !IsMounted;
        // It starts 30 under its destination to dig itself out, or above it to drop: 100 up when
        // the robot is mounted, otherwise 500 to 600.
        float height;
        if (CanTeleportV && IsKnown)
        {
            choisi_etat_appear_from_undeground();
            height = -30;
        }
        else
        {
            choisi_etat_ejecte_arrive();
            height = IsMounted ? 100 : 500 + 100 * Dice.Next();
        }
        // The height of the destination itself; the start height goes only into the pose.
        BaseY = Destination.Y;
        CurrentOrientation = ExtraRotation = Quaternion.Identity;
        Object.SetPose(Destination + new Vector3(0, height, 0), CurrentOrientation);

        TargetValidCpt = 0;
        PriorityTarget = TargetPriority;
        Gravity = CptSoundPresence = CptSoundRun = 0;
        Speed = Vector3.Zero;
        cs.SetVisible(true);
        cs.ActiveNormalCollider();
        cs.SetShader(ShaderType.ORIGINAL, Color.White, true);
        ForgetHits();
        RaiseShield();
        // Each step of level adds 5: at level 7 it has 35 more than StartLife.
        Life = StartLife + 5 * LevelStep(GameController.J_Level);
        FeetOnGround = AlreadyCounted = IsFlyingNow = TheOnePresented = false;
        mark.Forget();
        Enerve = CoinceCPT = 0;
        TheLaserScript?.Stop();
        sphere.GiveBack();
        VirtualCollisionTimeoutCpt = 0;
        GameController.Global_Nb_Enenmy_Ground++;
        LastVectorUP = Vector3.UnitY;
        CanBeCameraJumped = true;
        // The low three bits of a running count hand out 0 to 7 in turn: a count of 13 gives 5,
        // and 16 gives 0 again.
        Optim = GameController.OptimEnemy++ & 7;
        UVScroll = Dice.InDisc();
    }

    /// <summary>
    /// Below 10 the level counts whole; from 10 on, only the full tens above the first: 9 gives 9,
    /// 10 gives 0 and 35 gives 2.
    /// </summary>
    private static int LevelStep(int level) => level < 10 ? level : (level - 10) / 10;

    /// <summary>
    /// The energy stays 0 unless a shield was really obtained. SwitchColliders relies on this when
    /// it uses the shield without a null check.
    /// </summary>
    private void RaiseShield()
    {
        Shield_Energy = 0;
        TheShieldScript = kind.HasShield && !IsMounted
            ? ShieldEffectScript.Raise(GameController.GetShieldEnemyGround(), Object, Center, Radius)
            : null;
        if (TheShieldScript != null) Shield_Energy = Dice.Range(10, 30);
    }

    /// <summary>
    /// Can be called when there is no shield: SwitchColliders does so in every touchable step
    /// without shield energy.
    /// </summary>
    private void DropShield()
    {
        TheShieldScript?.Drop();
        TheShieldScript = null;
    }

    // ---------- the frame ----------

    protected override void Step()
    {
        // While the pause holds, nothing below runs, so movement and state timers stand still.
        if (PauseScript.Holds(anime, ref AnimeSpeed, ref AnimePaused)) return;
        float dt = GameController.DeltaTimeFloat;
        var p = Object.Position;
        // Each step starts with no flash and open to hits; whatever wants otherwise has to say so
        // again in every step.
        Flat_R = -1;
        Touchable = true;
        if (GameController.TheHeros is not { } robot) return;
        var robotPlace = robot.Position;
        manageExtra(dt);
        DistanceToHero = Flat(robotPlace - p).Length();
        IsVisible = cs.IsVisible();
        // Anger fades by a tenth a step, however long the step is: 4 goes to 3.6, 3.24 and 2.92,
        // and so is under LoseTemper's limit of 3 after three steps.
        Enerve = MathF.Max(0, 0.9f * Enerve);
        PriorityTarget = Maths.Ease(PriorityTarget, TargetPriority, dt);
        // Checked before anything is decided, so that an enemy on its way out neither moves nor
        // fires.
        if (!GameController.MustBeOnGround || IsLeftBehind(p))
        {
            DeleteNMI();
            return;
        }
        ReleaseVirtualCollision(false);
        LookForPlace(p, robot, dt);
        // Comes before TakeHits because it may set CurrentDamage to 0: an outburst takes away the
        // damage of its step.
        if (Life >= 1) LoseTemper();
        TakeHits(p, dt);

        // Orders to fire last one step, so a state has to give them anew each time.
        wantsBullet = wantsMissile = wantsBeam = false;
        flames = 0;
        // False ends the step here, without movement, flash, lock or shot.
        if (!StepState(ref p, dt)) return;
        Move(ref p, dt);
        Face(p, robotPlace, dt);
        Flash();
        SwitchColliders();
        HoldLock();
        EffectSprites.DrawShadow(p, 20, 0.5f, above: 1);
        // Comes after Move and Face, so the place and heading of this step are settled before
        // anything is fired.
        FireWhatIsDue();
    }

    /// <summary>
    /// Runs after Step, so that a hit is there for one Step to take and is not counted again by the
    /// next.
    /// </summary>
    protected override void LateStep() => ForgetHits();

    private static Vector3 Flat(Vector3 v) => v with { Y = 0 };

    /// <summary>The mounted robot has ridden past it.</summary>
    private bool IsLeftBehind(Vector3 p) =>
        IsMounted && pathData.pathPlane.percentage * 1000 <= GameController.Heros_Progression
            && GameController.TheCamera.InverseTransformPoint(p).Z < -10;

    /// <summary>Pressed against a fence for long, or hurt too much, it does something about it.</summary>
    private void LoseTemper()
    {
        if (Etat == StateEnemy.ETAT_coup_de_boule)
        {
            // Only what is heavier stops a leap.
            if (!CurrentDamageMissile && !CurrentDamageSlowMotion) CurrentDamage = 0;
            return;
        }
        // Being stuck is enough by itself. Otherwise anger above 3 is needed and the distance
        // decides: beyond 200 it digs or leaps; nearer, only one that can dig may strike, at one
        // chance in ten.
        if (CoinceCPT > 3) choisi_etat_coup_deboule();
        else if (Enerve <= 3) return;
        else if (DistanceToHero > 200)
        {
            if (CanTeleportV)
            {
                choose_new_destination();
                calcul_destination();
                choisi_etat_disapear_undeground();
            }
            else
            {
                choisi_etat_coup_deboule();
            }
        }
        else if (!CanTeleportV) return;
        else if (IsOdds(0.1f)) do_offensive();
        // Also reached when that one chance in ten fails: a digger that is near and angry sheds
        // the step's damage and its anger either way, while one that cannot dig has returned and
        // keeps both.
        CurrentDamage = 0;
        CoinceCPT = Enerve = 0;
    }

    private void Flash()
    {
        // A camera jump holds the flash back as well. A dying enemy gets a blended colour that
        // carries Opacity, the others a flat one.
        if (Flat_R < 0 || GameController.TheCameraScript.JumpInProgress) cs.SetShader(ShaderType.ORIGINAL, Color.White, false);
        else if (Etat == StateEnemy.ETAT_dead1)
            cs.SetShader(ShaderType.LITEDDIFFUSECOLORBLEND, new Color(Flat_R, Flat_G, Flat_B, Opacity), true);
        else cs.SetShader(ShaderType.FLATCOLOR, new Color(Flat_R, Flat_G, Flat_B), true);
    }

    private void SwitchColliders()
    {
        // Body and shield are both switched off, but the shield is not dropped: TurnON brings it
        // back once the enemy can be touched again.
        if (!Touchable)
        {
            cs.ActiveNoneCollider();
            TheShieldScript?.TurnOFF();
            return;
        }
        CanBeCameraJumped = true;
        if (Shield_Energy < 1)
        {
            cs.ActiveNormalCollider();
            DropShield();
            return;
        }
        cs.ActiveNoneCollider();
        TheShieldScript!.TurnON();
    }

    private void HoldLock()
    {
        // While it drops in or dies it gives its lock back; Keep takes it up again in the first
        // step of another state.
        if (Etat is StateEnemy.ETAT_ejecte_arrive or StateEnemy.ETAT_dead1)
        {
            mark.GiveBack();
            return;
        }
        if (DistanceToHero < 100 && DistanceToHero > Hero.EnemyAreClose) Hero.EnemyAreClose = DistanceToHero;
        mark.Keep(Object, TargetScale, 0.5f * PriorityTarget, TargetOffsetY, TargetOffsetZ, false, OrientationCoef, IsVisible);
    }

    /// <summary>Leaves play: beaten, left behind, or the robot has gone.</summary>
    public void DeleteNMI()
    {
        mark.GiveBack();
        ReleaseVirtualCollision(true);
        TheLaserScript?.Stop();
        // Counts it out once per life, however often this is called; Init clears the flag.
        if (!AlreadyCounted)
        {
            AlreadyCounted = true;
            GameController.Global_Nb_Enenmy_Ground--;
            GameController.EnemyCountedGround++;
        }
        DropShield();
        Object.SetActiveWithChildren(false);
    }

    // ---------- clips ----------

    public void AnimeCrossFade(string name, float v)
    {
        anime.CrossFade(name, v);
        LastAnimationName = name;
    }

    /// <summary>
    /// Can be called in every step: a clip that was the last one asked for is not started again.
    /// </summary>
    public void AnimeCrossFadeDifferent(string name, float v)
    {
        if (name != LastAnimationName) AnimeCrossFade(name, v);
    }

    /// <summary>
    /// The name is noted as soon as it is queued, so AnimeCrossFadeDifferent takes this clip for
    /// the current one even before it plays.
    /// </summary>
    public void AnimeCrossFadeQueued(string name, float v)
    {
        anime.QueueCrossFade(name, v);
        LastAnimationName = name;
    }

    private string SomeIdle => IsOdds(0.5f) ? kind.Gait.ANIME_static : kind.Gait.ANIME_static2;
}
