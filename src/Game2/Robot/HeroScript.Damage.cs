/*
 * Turns hits, contacts, ice and the clock into lost energy, recoil and death. ApplyDamage and the
 * collision methods collect what happened during a step; TakeHits then spends it on the body or
 * the shield, or discards it, and TakeDamage chooses the reaction by mount, ground and force.
 * Death comes through DeadRobot or RunOutOfTime, which both shed the mounts. The shield keeps a
 * damage count of its own in TheShieldScript, which has to be cleared separately from the robot's.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// What others do to the robot. Messages are only noted down; the frame acts on them, and late in the same step they are
// forgotten.
public sealed partial class HeroScript
{
    /// <summary>How many solid things it can touch in one step.</summary>
    private const int MostContacts = 16;

    /// <summary>Energy to be lost in this step, and where it struck.</summary>
    private int CurrentDamage;
    /// <summary>
    /// In world space, and meaningful only while CurrentDamage is not 0; it is not cleared, since
    /// the first hit of a step overwrites it.
    /// </summary>
    private Vector3 CurrentDamagePos;
    private bool CurrentDamageEject;
    /// <summary>
    /// Comes with CurrentDamageEject, for flames also throw.
    /// </summary>
    private bool CurrentDamageFlamme;
    private bool CurrentDamageSlowMotion { get; set; }

    // Where each contact pushes the robot, and how deep it is, 0 to 1.
    private readonly Vector3[] CurrentOBJCollisionPos = new Vector3[MostContacts];
    /// <summary>
    /// Shares its index with CurrentOBJCollisionPos; only entries below CurrentOBJCollision belong
    /// to this step.
    /// </summary>
    private readonly float[] CurrentOBJCollisionPenetration = new float[MostContacts];
    private int CurrentOBJCollision;

    /// <summary>Something blocks the way, and how high its middle lies.</summary>
    private bool FrontOBJCollision;
    private float FrontOBJCollisionY;

    /// <summary>Milliseconds.</summary>
    public int Invicible;
    public bool Touchable;

    /// <summary>Seconds of ice.</summary>
    public float HeroFrozen;
    private HeroIceScript? TheHeroIceScript;

    // The smoke that follows it: steps left, kind and speed upwards.
    private int Smoke_Cpt;
    private int Smoke_Type;
    private int Smoke_Gravity;

    private int Time_Out_Cpt;

    /// <summary>It died because the time ran out.</summary>
    public bool Mort_Par_Timeout { get; private set; }

    /// <summary>
    /// data.force packs the plain damage together with marks for slow motion, throwing and flames.
    /// Flames plus 20, for instance, sets both eject and flame and leaves 20 as damage. Several
    /// hits in one step add up.
    /// </summary>
    public void ApplyDamage(ColInfo data)
    {
        // Force 0 sets no marks and costs nothing, but the touch itself is still recorded below.
        int force = TarvikDebug.IsInvincible ? 0 : data.force;
        // The marks are taken off from the largest down; tested the other way round, a larger mark
        // would pass for a smaller one.
        if (force >= HitForce.SlowMotion)
        {
            CurrentDamageSlowMotion = true;
            force -= HitForce.SlowMotion;
        }
        if (force >= HitForce.Throws)
        {
            CurrentDamageEject = true;
            force -= HitForce.Throws;
        }
        if (force >= HitForce.Flames)
        {
            CurrentDamageEject = CurrentDamageFlamme = true;
            force -= HitForce.Flames;
        }
        // Must come before the sum below, because CurrentDamage tells whether there was an earlier
        // hit. Later hits weigh more: after three, the last counts half and the first two a
        // quarter each.
        CurrentDamagePos = CurrentDamage != 0 ? (CurrentDamagePos + data.pos) / 2 : data.pos;
        // Each hit is reckoned alone, so two weak ones cost at least 2 however good the armour.
        CurrentDamage += EnergyLost(force & HitForce.Damage, jleveltolinear(J_Level), DataOption.GameCompleted, Heros_Skin_Defense);
        Heros_stat_dodge_collision = true;
    }

    /// <summary>The farther the campaign, the harder a hit; the better the armour, the less of it arrives. Whole numbers.</summary>
    private static int EnergyLost(int force, int level, bool isSecondCampaign, int armour)
    {
        // Without this, the rounding up below would make a harmless touch cost energy.
        if (force == 0) return 0;
        // Level 2 counts as 6, and everything from 4 up as 8.
        if (isSecondCampaign) level = Math.Min(level + 4, 8);
        // Force 20 at level 5 gives 20 + 3 + 1 = 24, then 24 * 5 * 4 / 100 = 4 more, so 28. Armour
        // 2 absorbs 5 of it and 23 arrive.
        int hurt = force + force / 6 + 1;
        hurt += hurt * level * 4 / 100;
        int absorbed = armour switch
        {
            1 => Math.Max(1, hurt / 10),
            2 => Math.Max(2, hurt / 5),
            3 => Math.Max(3, hurt * 30 / 100),
            _ => 0,
        };
        // Armour may absorb more than there is: force 1 at level 0 hurts 2, armour 3 takes 3, and
        // 1 is still lost.
        return Math.Max(1, hurt - absorbed);
    }

    /// <summary>
    /// data holds the thing's x, y and z, its radius, and a mark above 0 if the shield reported it.
    /// Both bodies are treated as spheres.
    /// </summary>
    public void LevelOBJCollision(float[] data)
    {
        // If the shield passed it on, the shield was touched.
        bool isShield = data[4] > 0 && TheShield != null && TheShieldScript != null;
        var middle = isShield ? TheShield!.TransformPoint(TheShieldScript!.ShieldCenter) : Object.TransformPoint(Center);
        float reach = (isShield ? TheShieldScript!.ShieldRadius : Radius) + data[3];
        var thing = new Vector3(data[0], data[1], data[2]);
        float distance = Vector3.Distance(thing, middle);
        // Checking the count here also keeps the arrays from overflowing; further contacts in the
        // step are dropped.
        if (distance > reach || CurrentOBJCollision == MostContacts) return;
        // The place where the robot's middle would just touch the thing. With reach 50 and the
        // middle 30 away, it lies 50 from the thing on the same side, and the depth is 1 - 30 / 50
        // = 0.4.
        CurrentOBJCollisionPos[CurrentOBJCollision] = thing + Maths.NormalizeOrZero(middle - thing) * reach;
        CurrentOBJCollisionPenetration[CurrentOBJCollision] = MathF.Max(0, 1 - distance / reach);
        CurrentOBJCollision++;
    }

    /// <summary>
    /// If called more than once in a step, the last height counts.
    /// </summary>
    public void FrontOBJCollisionProcess(float y)
    {
        FrontOBJCollision = true;
        FrontOBJCollisionY = y;
        Heros_stat_dodge_collision = true;
    }

    /// <summary>
    /// Ice is not noted down but starts at once, and lasts beyond the step.
    /// </summary>
    public void FrozeCollisionProcess() => StartIce();

    protected override void LateStep() => ForgetTouches();

    private void ForgetTouches()
    {
        ForgetDamage();
        CurrentOBJCollision = 0;
        FrontOBJCollision = false;
    }

    /// <summary>
    /// Leaves the shield's own count alone, so callers that drop all damage clear that too.
    /// </summary>
    private void ForgetDamage()
    {
        CurrentDamage = 0;
        CurrentDamageEject = CurrentDamageFlamme = CurrentDamageSlowMotion = false;
    }

    // ---------- hurt ----------

    /// <summary>
    /// A player who has just been shown something else can't know what is coming, nor what was under way before he met a boss.
    /// </summary>
    private bool IsShownOthers => TheCameraScript.JumpInProgress || PlayerState == ETAT_ROBOT_INTRODUCTION_BOSS;

    /// <summary>In scenes, on the way down and up, and while it calls a super weapon.</summary>
    private bool IsUntouchable => PlayerState
        is >= ETAT_ROBOT_MEGABOMB and <= ETAT_ROBOT_EXTRA_LASER
        or ETAT_ROBOT_LANDING or ETAT_ROBOT_TAKEOFF
        or >= ETAT_ROBOT_SUPER_EM and <= ETAT_ROBOT_CHOOSE_WEAPON;

    /// <summary>
    /// While the robot can't be hurt, hits are thrown away rather than kept for later, and the time
    /// can't run out.
    /// </summary>
    private void TakeHits(float maxSpeed, float tf)
    {
        if (!Heros_CanShoot || IsUntouchable)
        {
            ForgetDamage();
            TheShieldScript!.CurrentDamage = 0;
        }
        else
        {
            // Comes first and clears both damage counts, so a robot that has run out of time is
            // not also hit. The check on energy keeps it from dying again.
            if (Heros_Time_Is_On && Heros_Energy >= 1 && Heros_TimeLeft <= 0) RunOutOfTime();
            if (Heros_Shield < 1 && CurrentDamage >= 1) TakeDamage(maxSpeed, tf);
            if (Heros_Shield >= 1 && TheShieldScript!.CurrentDamage >= 1) TakeDamageOnShield(maxSpeed, tf);
        }
    }

    private void TakeDamage(float maxSpeed, float tf)
    {
        ForceGameCamera();
        var place = Object.Position;
        // Turned into the robot's own axes, so a positive X means struck on its right.
        var struck = Object.InverseTransformDirection(CurrentDamagePos - place);
        PlayExtra3D(place, GCO.SOUND_choc, 0.5f, 1);
        Heros_Energy -= CurrentDamage;
        reset_hit_bonus();
        if (Heros_PowerUp >= 1)
        {
            Heros_PowerUp--;
            Powerup_Tir = 0;
            if (Chance() > 0.7f) SayIfSilent(GCO.SOUND_ohno);
        }
        // Before the damage is forgotten, because DeadRobot takes the force of the throw from it.
        if (Heros_Energy < 1)
        {
            DeadRobot();
            return;
        }
        // Damage 30 gives -40. The heavier reactions below replace this with fixed speeds.
        if (!IsRiding && !Heros_Mode_ShootThemUp) Speed.Z = -10 - CurrentDamage;
        if (OnGround && OnBike) doBikeCollision(maxSpeed, tf, CurrentDamageEject);
        else if (OnGround && OnBuggy) doBuggyCollision(maxSpeed, tf, CurrentDamageEject);
        else if (OnGround && OnSkate) doSkateCollision(maxSpeed, tf, CurrentDamageEject);
        else if (OnGround && OnTourelle) doTourrelleCollision(maxSpeed, tf, false);
        else if (OnGround && CurrentDamageEject)
        {
            if (PlasmaGunEnergy > 0) SetPlasmaGun(false, PlasmaGunEnergy);
            if (Chance() > 0.7f) SayIfSilent(GCO.SOUND_ohno);
            PlayerState = ETAT_ROBOT_CHOC_FLAMME_GROUND;
            heros_animation_impactBig_GROUND();
            TheCameraScript.SetCameraChoc(2, 2);
            Speed.Z = -100;
            HerosGravity = 128;
            // FlameTime shares VarF[0] with other uses, so it has to be written even when nothing
            // burns, or an old value would set the robot alight.
            FlameTime = CurrentDamageFlamme ? 2 : 0;
            SetCameraGameGroundEject();
        }
        else if (OnGround)
        {
            PlayerState = ETAT_ROBOT_CHOC_GROUND;
            TheCameraScript.SetCameraChoc(1, 2);
        }
        else if (CurrentDamageEject)
        {
            PlayerState = ETAT_ROBOT_CHOC_FLAMME;
            heros_animation_impactBig();
            TheCameraScript.SetCameraChoc(2, 2);
            FlameTime = CurrentDamageFlamme ? 2 : 0;
            if (ModeBoss) Speed.Z = -400;
        }
        else
        {
            PlayerState = ETAT_ROBOT_CHOC;
            TheCameraScript.SetCameraChoc(1, 1);
            if (ModeBoss) Speed.Z = -100;
        }

        // It is thrown away from where it was struck.
        bool isLight = PlayerState is ETAT_ROBOT_CHOC or ETAT_ROBOT_CHOC_GROUND, onFoot = PlayerState == ETAT_ROBOT_CHOC_GROUND;
        // Close to the middle the sideways speed stays as it was; struck at X 20, it becomes -20.
        if (MathF.Abs(struck.X) > 8) Speed.X = -struck.X;
        if (MathF.Abs(struck.Y) > 4) Speed.Y = -struck.Y;
        // Thrown robots already have their clip; only light hits choose one by side.
        if (!isLight) return;
        if (struck.X > 8 && onFoot) heros_animation_impactR_GROUND();
        else if (struck.X > 8) heros_animation_impactR();
        else if (struck.X < -8 && onFoot) heros_animation_impactL_GROUND();
        else if (struck.X < -8) heros_animation_impactL();
        else if (onFoot) heros_animation_impact_GROUND();
        else heros_animation_impact();
    }

    private void TakeDamageOnShield(float maxSpeed, float tf)
    {
        if (OnBike) doBikeCollision(maxSpeed, tf, false);
        else if (OnBuggy) doBuggyCollision(maxSpeed, tf, false);
        else if (OnSkate) doSkateCollision(maxSpeed, tf, false);
        else if (OnTourelle) doTourrelleCollision(maxSpeed, tf, true);
        else if (!Heros_Mode_ShootThemUp) Speed.Z = -10;
        // One number serves both X and Y, so the push runs along a diagonal: a Chance of 0.8 gives
        // 6 each way.
        float aside = (Chance() - 0.5f) * 20;
        Speed += new Vector3(aside, aside, 0);
        // What exceeds the shield is not passed on to the energy: a shield of 5 hit by 8 ends at
        // 0.
        if (!TarvikDebug.IsInvincible) Heros_Shield = Math.Max(0, Heros_Shield - TheShieldScript!.CurrentDamage);
        TheCameraScript.SetCameraChoc(0.5f, 2);
        PlayExtra3D(Object.Position, GCO.SOUND_shield_hero, 0.5f, 1);
    }

    /// <summary>What stands in the way throws it back.</summary>
    private void BounceOff()
    {
        ForceGameCamera();
        PlayerState = ETAT_ROBOT_CHOC;
        TheCameraScript.SetCameraChoc(1, 1);
        heros_animation_impact();
        Speed.Z = -400;
        // Away from the middle of the obstacle: up if above it, otherwise down.
        Speed.Y = Object.Position.Y > FrontOBJCollisionY ? 400 : -400;
        PlayExtra3D(Object.Position, GCO.SOUND_choc, 0.5f, 1);
        if (!TarvikDebug.IsInvincible)
        {
            if (Heros_Shield >= 1) Heros_Shield--;
            else if (Heros_Energy > 0) Heros_Energy--;
            if (Heros_Energy == 0)
            {
                // The obstacle killed it, not a hit noted in the same step, so DeadRobot throws it
                // back with the bare 10.
                CurrentDamage = 0;
                DeadRobot();
            }
        }
    }

    // ---------- ice ----------

    public void StartIce()
    {
        // A second freeze neither restarts nor lengthens the first.
        if (IsFrozen) return;
        PlayExtra3D(Object.Position, GCO.SOUND_choc, 0.5f, 1);
        HeroFrozen = 3;
        Speed.Z = -100;
        SkySphereAjoutColor = new Color(0, 4, 4);
        MainLight.Color = new Color(0, 3, 3);
        // May yield nothing; the robot is then frozen all the same, only without the ice around
        // it.
        TheHeroIceScript ??= FromDynamic(IndexHeroIce, 1)?.GetComponent<HeroIceScript>();
        TheHeroIceScript?.Init();
    }

    public void StopIce()
    {
        HeroFrozen = 0;
        TheHeroIceScript?.Stop();
        TheHeroIceScript = null;
    }

    // ---------- booster ----------

    // ---------- death ----------

    private void RunOutOfTime()
    {
        LoseMounts();
        ForceGameCamera();
        Time_Out_Cpt = 1;
        Mort_Par_Timeout = true;
        // Also keeps TakeHits from coming here again, as that asks for at least 1.
        Heros_Energy = 0;
        TheCameraScript.SetCameraChoc(2, 2);
        heros_animation_dead();
        PlayerState = ETAT_ROBOT_TIME_OUT;
        ForgetDamage();
        TheShieldScript!.CurrentDamage = 0;
        SmokeAfterDeath();
    }

    public void DeadRobot()
    {
        RaiseGameEnd();
        // Before Speed is replaced, since the wrecks are given the robot's present velocity.
        LoseMounts();
        // The harder the last blow, the farther it is thrown back.
        Speed = new Vector3(0, 0, -10 - CurrentDamage);
        Mort_Par_Timeout = false;
        Heros_Energy = 0;
        TheCameraScript.SetCameraChoc(2, 2);
        heros_animation_dead();
        PlayerState = ETAT_ROBOT_MORT;
        StopCannon();
        if (IsFrozen) StopIce();
        // Passes 0, whereas a throw on the ground passes on the energy that is left.
        if (PlasmaGunEnergy > 0) SetPlasmaGun(false, 0);
        SmokeAfterDeath();
        StateTime = PieceTime = 0;
        SetEngine(false);
        PlayMusic(MUSIC.MUSIC_gameover, false);
        // Only now, after Speed was worked out from the damage.
        ForgetDamage();
        if (TheShieldScript != null) TheShieldScript.CurrentDamage = 0;
        HerosGravity = 0;
    }

    private void SmokeAfterDeath() => (Smoke_Gravity, Smoke_Cpt, Smoke_Type) = (40, 30, EffectList.Shining);

    /// <summary>Whatever it rides is left as a wreck, and the turret given back.</summary>
    private void LoseMounts()
    {
        // Read once, before any mount is gone, so that a wreck carries on with the speed of the
        // ride.
        var velocity = WorldVelocity;
        if (OnBike)
        {
            OnBike = false;
            TheChopperScript?.BikeExplode(velocity, true);
        }
        if (OnSkate)
        {
            OnSkate = false;
            TheSkateScript?.SkateExplode(velocity, true);
        }
        if (OnBuggy)
        {
            OnBuggy = false;
            TheBuggyScript?.BuggyExplode(velocity, true);
        }
        if (OnTourelle)
        {
            OnTourelle = false;
            TheTourelleScript?.TheEnd();
        }
    }
}
