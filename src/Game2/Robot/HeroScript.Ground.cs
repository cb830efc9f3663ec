/*
 * Moves the robot step by step through its states on foot, landing, taking off, dashing and
 * shooting. The state methods take the step's Frame by reference, write height, turning and aim
 * into it, set Speed, and hand over through the choisi_etat methods, Enter or PlayerState. Walking
 * and running first ask whether the zone ends, a button acts or a dash begins, and if so leave the
 * step at once. Cpt, StateTime and the slots of VarF change their meaning with the state, so a
 * state relies on their being set when it begins.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// The states on foot, but for hits and blows.
public sealed partial class HeroScript
{
    /// <summary>From the soles to the robot's own place.</summary>
    private const float StandsAt = 17;
    private const float RunSpeed = 80;
    private const float DashSpeed = 200;

    /// <summary>The stick counts beyond this.</summary>
    private const float Pushed = 0.5f;

    /// <summary>Seconds of walking: after a while it runs.</summary>
    private float CptBeforeRunning;

    /// <summary>Seconds of walking back since the last dash.</summary>
    public float CptBeforeDashArriere;

    /// <summary>Seconds for which it stands ready to strike.</summary>
    private float StaticFightCpt;
    /// <summary>
    /// Seconds of running with the stick neither ahead nor aside; Run sets it back to 0 as soon as
    /// either returns.
    /// </summary>
    private float WatchDogRun;

    /// <summary>
    /// The axis is negative ahead and positive back: -0.8 pushes ahead, 0.8 pulls back, and exactly
    /// -0.5 or 0.5 does neither.
    /// </summary>
    private bool PushesAhead => AccUpDown < -Pushed;

    private bool PullsBack => AccUpDown > Pushed;

    private bool PushesAside => MathF.Abs(AccLeftRight) > Pushed;

    private void Stand(ref Frame f)
    {
        ManageSelfRotation(0);
        if (PlayerState == ETAT_ROBOT_STATIC && StaticFightCpt > 0) choisi_etat_static_punch();
        else if (PlayerState == ETAT_ROBOT_STATIC_PUNCH && StaticFightCpt <= 0) choisi_etat_static();
        // Comes before check_heros_action_ground, which may copy the index and id found here when
        // a blow begins.
        LookForTarget();
        if (PlayerState == ETAT_ROBOT_ENDRUN)
        {
            Speed = Maths.Ease(Speed, Vector3.Zero, 2 * f.tf);
            if (MathF.Abs(Speed.Z) < 1) PlayerState = ETAT_ROBOT_STATIC;
        }
        else
        {
            Speed = Maths.Ease(Speed, Vector3.Zero, 10 * f.tf);
        }
        manage_heros_gravity(f.tf);
        // Buttons come before the stick: once an action has begun, Move must not choose another
        // state over it.
        if (!check_heros_action_ground(f.pos)) Move();
        f.faceRunDirection = true;
        f.turnRate = 0.1f;
        f.targetHeightTolerance = 30;
        f.hoverHeight = StandsAt;
    }

    /// <summary>From standing into whatever stick and shoulder buttons ask for.</summary>
    private void Move()
    {
        if (LeavesZone() || DashesAside()) return;
        // The number tells new_cpt_course the direction: 0 ahead, 1 right, 2 back, 3 left. Ahead
        // and back win over the sides, so a stick 0.8 ahead and 0.9 right asks only for direction
        // 0. A true answer starts a run or dash, a false one a walk; to the side that is the walk
        // ahead, which turns with the stick.
        if (PullsBack && new_cpt_course(2)) choisi_etat_decalage_arriere();
        else if (PullsBack) choisi_etat_marche_arriere();
        else if (PushesAhead && new_cpt_course(0)) choisi_etat_run();
        else if (PushesAhead) choisi_etat_marche_avant();
        else if (!PushesAside) return;
        else if (!new_cpt_course(AccLeftRight > 0 ? 1 : 3)) choisi_etat_marche_avant();
        else if (AccLeftRight > 0) choisi_etat_decalage_droit();
        else choisi_etat_decalage_gauche();
    }

    private bool DashesAside()
    {
        if (UsePress(BUTTON_TL)) choisi_etat_decalage_gauche();
        else if (UsePress(BUTTON_TR)) choisi_etat_decalage_droit();
        else return false;
        return true;
    }

    /// <summary>What may interrupt walking and running.</summary>
    private bool LeavesWalk(Vector3 pos) => LeavesZone() || check_heros_action_ground(pos) || DashesAside();

    /// <summary>Where the ground section ends, it takes off.</summary>
    private bool LeavesZone()
    {
        if (Heros_Progression < GroundZoneEnd) return false;
        choisi_etat_takeoff();
        return true;
    }

    /// <summary>
    /// With the stick only aside it turns on a slow curve at half the speed. Holding it ahead for
    /// 0.7 seconds without a break, about 35 steps of 0.02, makes it run.
    /// </summary>
    private void WalkAhead(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        CptGO = 2;
        manage_heros_gravity(f.tf);
        // Must come before Speed is written: a blow begun in here has set Speed.Z to its lunge of
        // 50, which the walking speed would overwrite.
        if (LeavesWalk(f.pos)) return;
        CptBeforeRunning = PushesAhead ? CptBeforeRunning + f.tf : 0;
        if (CptBeforeRunning >= 0.7f)
        {
            choisi_etat_run();
            return;
        }
        Speed.X = 0;
        Speed.Z = PushesAhead ? 40 : 20;
        ManageSelfRotation(AccLeftRight);
        f.turnRate = MathF.Abs(1.75f * AccLeftRight);
        f.faceRunDirection = true;
        if (!PushesAside && !PushesAhead) choisi_etat_static();
    }

    /// <summary>
    /// The speed follows the stick: 0.6 gives -24, 1 gives -40. Letting go ends the walk, even if
    /// the stick goes straight ahead; Stand then reads it afresh.
    /// </summary>
    private void WalkBack(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        manage_heros_gravity(f.tf);
        if (LeavesWalk(f.pos)) return;
        CptBeforeDashArriere += f.tf;
        Speed.X = 0;
        Speed.Z = -40 * AccUpDown;
        ManageSelfRotation(AccLeftRight);
        f.turnRate = MathF.Abs(1.75f * AccLeftRight);
        f.faceRunDirection = true;
        if (!PullsBack) choisi_etat_static();
    }

    /// <summary>Seconds since the last footfall, and since it began to run.</summary>
    private ref float FootfallTime => ref VarF[0];
    private ref float RunTime => ref VarF[7];

    private void Run(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        CptGO = 2;
        RunTime += f.tf;
        manage_heros_gravity(f.tf);
        if (LeavesWalk(f.pos))
        {
            f.turnRate = 0.1f;
            return;
        }
        Speed.X = 0;
        Speed.Z = RunSpeed;
        ManageSelfRotation(AccLeftRight);
        FootfallTime += f.tf;
        if (FootfallTime >= 0.45f)
        {
            // Subtracting keeps the remainder, so the beat does not drift: 0.47 leaves 0.02 for
            // the next footfall.
            FootfallTime -= 0.45f;
            Cpt = 1 - Cpt;
            PlayExtra3D(f.pos, GCO.SOUND_choc, 0.1f, 0.8f);
            TheCameraScript.SetCameraChocHautBas(0.5f, 2);
        }
        f.turnRate = MathF.Abs(1.55f * AccLeftRight);
        f.faceRunDirection = true;
        // A gap below 0.15 seconds is forgiven, so the stick can swing from one side to the other
        // without ending the run. Pulling back counts as letting go.
        WatchDogRun = PushesAside || PushesAhead ? 0 : WatchDogRun + f.tf;
        if (WatchDogRun >= 0.15f) choisi_etat_endrun();
    }

    // ---------- down and up ----------

    /// <summary>Seconds until it touches the ground, and since then.</summary>
    private ref float FallTime => ref VarF[0];
    /// <summary>
    /// Counts only once Cpt is 1. FallTime beside it lies in the slot that Run uses for footfalls,
    /// so both need their starting values when the landing begins.
    /// </summary>
    private ref float LandedTime => ref VarF[1];

    private void Land(ref Frame f)
    {
        CptGO = 2;
        BeLeftAlone(ref f);
        f.hoverHeight = StandsAt;
        Speed = Maths.Ease(Speed, Vector3.Zero, f.tf);
        ExtraRotation = Vector3.Zero;
        // Stopping at exactly 0 is what makes the comparison below reliable.
        FallTime = MathF.Max(0, FallTime - f.tf);
        if (FallTime == 0 && Cpt == 0)
        {
            Cpt = 1;
            Speed.Z = 100;
            TheCameraScript.SetCameraChoc(2, 2);
            PlayExtra3D(f.pos, GCO.SOUND_choc, 0.7f, 1);
            BlowDustAway();
        }
        if (Cpt == 1) LandedTime += f.tf;
        // The height comes from the time left, so it sinks 200 a second: half a second before
        // touching it is 117 above BaseY, and at 0 it stands at 17.
        f.pos.Y = BaseY + StandsAt + 200 * FallTime;
        if (LandedTime <= 1) return;
        PlayerState = ETAT_ROBOT_STATIC;
        SetEngine(false);
        SetCameraGameGround();
        Heros_Time_Is_On = Heros_Draw_Overlay = true;
        PlayMusic(MUSIC.MUSIC_level2_battle, false);
        SetHelpBar(4);
    }

    /// <summary>What its jets blow away to all sides when it comes down and when it leaves the ground.</summary>
    private SceneObject? LiftOffDust;

    private void BlowDustAway()
    {
        LiftOffDust!.SetActiveWithChildren(true);
        LiftOffDust.GetComponent<NewExplosionScript>()!.Init(Object.Position with { Y = BaseY + 4 }, 2);
    }

    /// <summary>Nearer to the camera that swings round it, its head or its legs would leave the picture.</summary>
    private const float RoomToRise = 58;

    private void TakeOff(ref Frame f)
    {
        CptGO = 2;
        Heros_CanProcessBonus = Touchable = false;
        Speed = Maths.Ease(Speed, Vector3.Zero, 2 * f.tf);
        ExtraRotation = Vector3.Zero;
        // At 0.05 seconds the rising height is only 10 above BaseY, less than the 17 at which it
        // stands, so it leaves level ground after about 0.085 seconds.
        StateTime += f.tf;
        // It may drift over the edge of what it stood on.
        f.pos.Y = MathF.Max(f.pos.Y, BaseY + 200 * StateTime);
        f.hoverHeight = 0;
        if (StateTime < 0.8f) return;
        Speed.Z = Maths.Ease(Speed.Z, f.maxSpeed, 5 * f.tf);
        Heros_Time_Is_On = true;
        if (StateTime >= 1)
        {
            choisi_etat_flying();
            SetHelpBar(1);
            MustBeOnGround = OnGround = false;
        }
        else if (TheCameraScript.CameraMode == CameraScript.PassingBy && GameScript.FilmIsNext())
        {
            // Nothing is to flash up between the two: the camera falls in behind it and sees it off.
            TheCameraScript.LookAtDamping = 40;
            var behind = Vector3.Transform(new Vector3(0, 8, -80), pathData.pathPlane.localToWorldRotation);
            TheCameraScript.WatcherMove(f.pos + behind, 20 * f.tf);
            var away = TheCameraScript.OffsetPosition - f.pos;
            // A camera too close is pushed out on the line from the robot: 29 away becomes 58 away
            // in the same direction.
            if (away.Length() < RoomToRise) TheCameraScript.OffsetPosition = f.pos + RoomToRise * Vector3.Normalize(away);
        }
        else
        {
            // It still rises fast: the camera rises with it.
            SetCameraGameFly();
            CutToRobot();
            Heros_Draw_Overlay = true;
        }
    }

    private void GetUp(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        Touchable = false;
        Speed = Vector3.Zero;
        StateTime += f.tf;
        manage_heros_gravity(f.tf);
        // The f makes this a division of floats, about 1.33 seconds; in integers 4 / 3 would be 1.
        if (StateTime < 4 / 3f) return;
        Invicible = 2000;
        choisi_etat_static();
        SetCameraGameGround();
    }

    // ---------- dashes ----------

    /// <param name="side">-1 left, 1 right.</param>
    private void DashAside(ref Frame f, int side)
    {
        if (f.pos.Y > BaseY + 200) f.pos.Y = Maths.Ease(f.pos.Y, BaseY + 200, f.tf);
        Speed.X = Maths.Ease(Speed.X, side * DashSpeed * JetCoefSpeed, 3 * f.tf);
        Speed.Z = 0;
        f.turnRate = 0.1f;
        f.aimAtGroundTarget = true;
        FightInDash(ref f);
    }

    private void DashBack(ref Frame f)
    {
        if (f.pos.Y > BaseY + 50) f.pos.Y = Maths.Ease(f.pos.Y, BaseY + 50, 8 * f.tf);
        Speed.X = 0;
        Speed.Z = Maths.Ease(Speed.Z, -DashSpeed * JetCoefSpeed, 3 * f.tf);
        FightInDash(ref f);
    }

    /// <summary>
    /// Both dash methods end here. Gravity is held at 0 and a target is sought during the first
    /// second only, after which the last result stands. A shot enters the shooting state and so
    /// ends the dash early.
    /// </summary>
    private void FightInDash(ref Frame f)
    {
        if (StateTime < 1) LookForTarget();
        StateTime += f.tf;
        HerosGravity = 0;
        f.fieldOfView = 50;
        f.hoverHeight = Cpt / 50 + StandsAt;
        if (MayAct && UsePress(BUTTON_B)) MissileLockSystem!.LockClosestLock(f.pos);
        if (!MayAct || !Pressed(BUTTON_A))
        {
            // Time runs only in steps without a missile or shot. At 16 ms a step the 63rd brings
            // 1008 and ends the dash, by then hovering about 20 higher.
            Cpt += f.ms;
            if (Cpt > 1000) choisi_etat_static();
        }
        else if (MissileLockSystem!.LaunchMissile(Object, this))
        {
            Consume(BUTTON_A);
        }
        else
        {
            ShootFromTheHip();
        }
    }

    // ---------- shooting ----------

    /// <summary>An enemy stands ahead; it is near enough for a blow.</summary>
    private bool Valid_GROUND_TARGET;
    private bool Valid_GROUND_TARGET_punch;
    /// <summary>
    /// Each search may overwrite index and id, so a blow works with the copies taken when it
    /// begins.
    /// </summary>
    private int index_GROUND_TARGET;
    private int id_GROUND_TARGET;
    private Quaternion q_GROUND_TARGET = Quaternion.Identity;
    private float q_GROUND_ORIENTATION_COEF;

    public float MinDistanceOffensive = 1000;

    private void LookForTarget() => Valid_GROUND_TARGET = MissileLockSystem!.DoWeHaveTargetGROUND(
        0, MinDistanceOffensive, MinAngle, ref index_GROUND_TARGET, ref id_GROUND_TARGET, ref q_GROUND_TARGET, ref q_GROUND_ORIENTATION_COEF);

    private void ShootOnFoot(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        LookForTarget();
        if (PushesAside)
        {
            ManageSelfRotation(AccLeftRight);
            f.faceRunDirection = true;
            f.turnRate = MathF.Abs(AccLeftRight);
        }
        else
        {
            f.aimAtGroundTarget = true;
            f.turnRate = 3;
        }
        Speed = Maths.Ease(Speed, Vector3.Zero, 2 * f.tf);
        StateTime += f.tf;
        if (PlasmaGunEnergy > 0) FirePlasma(f.tf);
        else FireRifle(ref f);
    }

    /// <summary>For as long as the button is held.</summary>
    private void FirePlasma(float tf)
    {
        var gun = ThePlasmaGunScript!;
        if (Cpt == 0)
        {
            if (StateTime <= 0.1f) return;
            gun.StartPlasma(500, 500);
            Cpt = 1;
            return;
        }
        gun.Active();
        PlasmaGunEnergy = MathF.Max(0, PlasmaGunEnergy - 7 * tf);
        if (PlasmaGunEnergy == 0)
        {
            gun.StopPlasma();
            // No state is chosen here. With the energy at 0 the next step goes to FireRifle,
            // which, with Cpt still 1, fires nothing and returns to standing once StateTime is
            // beyond 0.34.
            SetPlasmaGun(false, 0);
        }
        else if (!Pressed(BUTTON_A) && StateTime > 0.5f)
        {
            // Even a short tap keeps the plasma going until StateTime is past 0.5, about 0.4
            // seconds of fire.
            gun.StopPlasma();
            choisi_etat_static();
        }
    }

    private void FireRifle(ref Frame f)
    {
        // Cpt allows one shot for each stay in the state. A long step from 0.05 to 0.4 still fires
        // here before the state ends below.
        if (Cpt == 0 && StateTime > 0.1f)
        {
            Cpt = 1;
            StartMuzzleFlash();
            f.fireRifle = true;
        }
        if (Cpt == 1) DrawMuzzleFlash(f.tf);
        if (StateTime > 0.34f)
        {
            f.fireRifle |= Cpt == 0;
            choisi_etat_static();
        }
        if (f.fireRifle && Heros_Progression > GroundZoneStart) Speed.Z = -15;
    }
}
