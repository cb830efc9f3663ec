/*
 * Runs the buggy and the skate from getting on, through driving, jumping, shooting or crashing,
 * back to their static riding states. Each state method takes one step of f.tf, changes the frame
 * and Speed, and chooses the next state when its time or condition is met. StateTime and Cpt carry
 * the progress within a state, and BuggyLateralCollision serves both vehicles as the wall timer.
 * The vehicle's script must exist before its state methods run, and mounting, landing and spinning
 * out lean on helpers shared with the bike.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// Driving the buggy freely, and riding the skate through its tube.
public sealed partial class HeroScript
{
    /// <summary>How the buggy lies on the ground.</summary>
    private Quaternion BuggyRotation = Quaternion.Identity;

    /// <summary>Seconds since a wall was touched, counted down.</summary>
    private float BuggyLateralCollision;

    /// <summary>How far up the tube's side the skate is, -1 to 1.</summary>
    private float SkareRotateZ;

    private void MountBuggy(ref Frame f)
    {
        WaitMounting();
        f.hoverHeight = 0;
        var buggy = TheBuggyScript!;
        // Set outright here, so that the blending in DriveBuggy starts from how the buggy really
        // lies.
        BuggyRotation = Maths.LookRotation(buggy.LookVector, buggy.AverageNormalGround);
        // Runs from 1 down to 0 over MountSeconds: at 1.5 seconds it is 0.5, which puts the camera
        // at z -75 and 180 degrees round.
        float left = MathF.Max(0, 1 - StateTime / MountSeconds);
        TheCameraScript.SetCameraCinema(
            new Vector3(0, 30, -100 + 50 * left), new Vector3(0, 20 - 10 * left, 0), 360 * left, 10, 10, NormalView);
        StateTime += f.tf;
        if (StateTime >= 2) StartEngine(buggy);
        // StartEngine sets Cpt to 1, so control is handed over only after the engine has started.
        if (Cpt != 1 || StateTime <= MountSeconds) return;
        buggy.SlideCpt = 4;
        BuggyGear = 0;
        choisi_etat_static_buggy();
        SetHelpBar(3);
        Heros_Time_Is_On = Heros_Draw_Overlay = true;
    }

    private void DriveBuggy(ref Frame f)
    {
        var buggy = TheBuggyScript!;
        // Seen through the window it is a dark shape.
        Flash(0, 0, 0);
        FireBuggy(f.pos);
        manage_heros_gravity(f.tf);
        // Gears pull ahead only; while the player pulls back, the reverse branch below sets the
        // speed instead.
        if (!PullsBack) manage_gear_buggy(2 * f.maxSpeed, f.tf, true);
        ExtraRotation = Maths.Ease(ExtraRotation, Vector3.Zero, 2 * f.tf);
        BuggyRotation = Maths.Blend(BuggyRotation, Maths.LookRotation(buggy.LookVector, buggy.AverageNormalGround), 4 * f.tf);
        buggy.Volant = 30 * AccLeftRight;
        buggy.Amorto = FeetOnGround ? Speed.Z : 0;
        if (FeetOnGround) HerosGravity = 0;
        ManageSelfRotationBuggy(AccLeftRight, f.tf);
        // Reversing against a wall stops the buggy dead; otherwise it eases toward -100.
        if (PullsBack && BuggyLateralCollision > 0)
        {
            Speed = Vector3.Zero;
        }
        else if (PullsBack)
        {
            Speed.Z = Maths.Ease(Speed.Z, -100, 2 * f.tf);
            ShiftDown(2 * f.maxSpeed, f.tf);
        }
        f.turnRate = MathF.Abs(1.5f * AccLeftRight);
        // Comes after the stick's turn rate and overrides it for as long as the wall timer runs.
        // Unless the player pulls back, the speed keeps at least a quarter of f.maxSpeed, so 50 of
        // 200, and the buggy can't stick to the wall.
        if (BuggyLateralCollision > 0)
        {
            // The wall turns it back toward the path.
            ref readonly var plane = ref pathData.pathPlane;
            var ahead = plane.planeCenter + Vector3.Transform(new Vector3(0, 0, 100), plane.localToWorldRotation);
            RunDirection = Maths.Blend(RunDirection, FlatLook(ahead - f.pos), 0.5f);
            BuggyLateralCollision = MathF.Max(0, BuggyLateralCollision - f.tf);
            if (!PullsBack) Speed.Z = MathF.Max(Maths.Ease(Speed.Z, f.maxSpeed, 0.5f * f.tf), 0.25f * f.maxSpeed);
            ShiftDown(2 * f.maxSpeed, f.tf);
            f.turnRate = 1;
        }
        f.hoverHeight = 0;
        f.faceRunDirection = true;
        // Asked before the jump, so a step that leaves the zone neither uses up the press nor
        // changes to the jump state.
        if (LeavesZone()) return;
        if (MayAct && UsePress(BUTTON_B))
        {
            // A positive value is the push upward; JumpBuggy reads its sign to tell rising from
            // falling.
            HerosGravity = 200;
            choisi_etat_jump_buggy();
            SetEngine(true);
        }
    }

    private void JumpBuggy(ref Frame f)
    {
        var buggy = TheBuggyScript!;
        FireBuggy(f.pos);
        manage_heros_gravity(f.tf);
        ManageSelfRotationBuggy(0, f.tf);
        ExtraRotation.Y = Maths.Ease(ExtraRotation.Y, 0, 2 * f.tf);
        ExtraRotation.Z = Maths.Ease(ExtraRotation.Z, 0, 2 * f.tf);
        buggy.Amorto = 0;
        // Equal parts of height and depth aim the nose 45 degrees up while rising and 45 degrees
        // down afterwards.
        BuggyRotation = Maths.Blend(BuggyRotation, Maths.LookRotation(new Vector3(0, HerosGravity > 0 ? 100 : -100, 100)), 0.5f * f.tf);
        f.faceRunDirection = true;
        // True only on the ground and inside the zone; by then ComesDown has already cut the
        // forward speed to 0.8 of itself.
        if (!ComesDown(ref f, buggy)) return;
        choisi_etat_static_buggy();
        buggy.SlideCpt = 0.5f;
    }

    private void CrashBuggy(ref Frame f)
    {
        var buggy = TheBuggyScript!;
        BuggyRotation = Maths.Blend(BuggyRotation, Maths.LookRotation(new Vector3(0, 0, 25), buggy.AverageNormalGround), 4 * f.tf);
        if (!SpinsOut(ref f, buggy, 0)) return;
        choisi_etat_static_buggy();
        // The spin eases toward 720 degrees. Without this reset DriveBuggy would ease that angle
        // back to zero and unwind the turns in view.
        ExtraRotation.Y = ExtraRotation.Z = 0;
    }

    /// <summary>One shot a press, at most five a second.</summary>
    private void FireBuggy(Vector3 pos)
    {
        // UsePress comes last because it consumes the press. A button held through the reload is
        // therefore still unused and fires once the cannon is ready.
        if (!MayAct || TheBuggyScript!.ReloadCpt >= 0.01f || !UsePress(BUTTON_A)) return;
        Start_Shoot_Accuracy(2);
        PlayExtra3D(pos, GCO.SOUND_bullet, 1.5f, 1);
        PlayExtra3D(pos, GCO.SOUND_choc2, 0.7f, 0.4f);
        TheCameraScript.SetCameraChocHautBas(1, 8);
        TheBuggyScript.CannonFire(100, -1);
    }

    // ---------- skate ----------

    private void MountSkate(ref Frame f)
    {
        manage_heros_gravity(f.tf);
        WaitMounting();
        f.hoverHeight = StandsAt;
        float left = MathF.Max(0, 1 - StateTime / MountSeconds);
        TheCameraScript.SetCameraCinema(new Vector3(0, 20, -50), new Vector3(0, 10 - 20 * left, 0), 270 * left, 10, 10, NormalView);
        StateTime += f.tf;
        // Cpt makes the jolt, motor and animation happen once, a second in, and also opens the way
        // to the hand-over below.
        if (StateTime >= 1 && Cpt == 0)
        {
            Cpt = 1;
            TheCameraScript.SetCameraChoc(2, 2);
            PlayExtra3D(Object.Position, GCO.SOUND_choc, 0.7f, 1);
            TheSkateScript!.StartMotor();
            heros_animation_static_skate();
        }
        if (Cpt != 1 || StateTime <= MountSeconds) return;
        TheSkateScript!.SlideCpt = 4;
        choisi_etat_static_skate();
        SetHelpBar(5);
        Heros_Time_Is_On = Heros_Draw_Overlay = true;
    }

    private void RideSkate(ref Frame f)
    {
        Glide(ref f);
        if (LeavesZone()) return;
        if (MayAct && UsePress(BUTTON_A))
        {
            // A launched missile takes the press for itself; the rifle's shooting state follows
            // only when none was launched.
            if (MissileLockSystem!.LaunchMissile(Object, this)) return;
            heros_animation_shoot_skate();
            Enter(ETAT_ROBOT_SHOOT_SKATE);
            StateTime = 0;
            Action_Offensive = 1000;
        }
        else if (MayAct && UsePress(BUTTON_B))
        {
            MissileLockSystem!.LockeBestLock(PosAim);
        }
    }

    private void ShootOnSkate(ref Frame f)
    {
        Glide(ref f);
        StateTime += f.tf;
        // The rifle fires once, just after 0.1 seconds; Cpt then keeps the flash drawn until the
        // state ends after 0.3.
        if (Cpt == 0 && StateTime > 0.1f)
        {
            Cpt = 1;
            StartMuzzleFlash();
            f.fireRifle = true;
        }
        if (Cpt == 1) DrawMuzzleFlash(f.tf);
        if (LeavesZone()) return;
        if (StateTime > 0.3f)
        {
            f.fireRifle |= Cpt == 0;
            choisi_etat_static_skate();
        }
    }

    /// <summary>The tube leads: it leans with its side, and slides across the faster it goes.</summary>
    private void Glide(ref Frame f)
    {
        TheSkateScript!.MotorPitch = Speed.Z / 300 + 0.2f * Chance();
        f.pos.Y = Maths.Ease(f.pos.Y, BaseY, f.tf);
        HerosGravity = Speed.Y = 0;
        // Follows the tube directly, without easing: halfway up a side, at 0.5, the skate leans 40
        // degrees.
        ExtraRotation.Z = 80 * SkareRotateZ;
        Speed.Z = Maths.Ease(Speed.Z, f.maxSpeed, f.tf);
        // Uses the forward speed just eased: at f.maxSpeed a full stick aims for 120 sideways, at
        // a standstill for none.
        Speed.X = Maths.Ease(Speed.X, Speed.Z * 240 * AccLeftRight / (2 * f.maxSpeed), 20 * f.tf);
        if (BuggyLateralCollision > 0)
        {
            // Equal signs mean that it still moves toward the side it is on, and that is braked.
            // With 0.5 and a speed of 60 it slows; with -60 it may slide away freely.
            if (SkareRotateZ * Speed.X > 0) Speed.X = Maths.Ease(Speed.X, 0, 2 * f.tf);
            BuggyLateralCollision -= f.tf;
        }
        f.turnRate = 10;
        f.hoverHeight = StandsAt;
    }

    private void CrashSkate(ref Frame f)
    {
        f.pos.Y = BaseY;
        HerosGravity = 0;
        // Unlike the buggy, the skate doesn't come to rest but eases toward half its top speed.
        Speed = Maths.Ease(Speed, new Vector3(0, 0, 0.5f * CurrentMaxSpeedZ), f.tf);
        f.turnRate = 1;
        f.hoverHeight = StandsAt;
        if (LeavesZone()) return;
        ShakeAlong(f.pos with { Y = BaseY });
        // Counts double, so the limit of 2 is passed after one second, while the fire burns down
        // at the normal pace.
        StateTime += 2 * f.tf;
        BurnDown(f.tf);
        if (StateTime <= 2) return;
        Invicible = 2000;
        choisi_etat_static_skate();
    }
}
