using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

// Riding the bike, which never brakes, and manning the big turret.
public sealed partial class HeroScript
{
    /// <summary>Getting on takes so long; the player watches.</summary>
    private const float MountSeconds = 3;

    /// <summary>The lock type of the turret's heavy missiles.</summary>
    private const int HeavyMissile = 100;

    /// <summary>How far the bike rears up, 0 to 1.</summary>
    private float BikeRoueArriere;

    /// <summary>How far the turret's barrel is raised, -20 to 200.</summary>
    public float TourrelRotX;

    /// <summary>Seconds since the last heavy missile was seen, counted down from 2.</summary>
    public float TourelleMissileInProgress;

    private void MountBike(ref Frame f)
    {
        WaitMounting();
        f.hoverHeight = 0;
        float left = MathF.Max(0, 1 - StateTime / MountSeconds);
        TheCameraScript.SetCameraCinema(new Vector3(0, 30, -40), new Vector3(0, 20 - 10 * left, 20), 270 * left, 10, 10, NormalView);
        StateTime += f.tf;
        if (StateTime >= 2) StartEngine(TheChopperScript!);
        if (Cpt != 1 || StateTime <= MountSeconds) return;
        TheChopperScript!.SlideCpt = 4;
        BikeGear = 0;
        choisi_etat_static_bike();
        SetHelpBar(2);
        Heros_Time_Is_On = Heros_Draw_Overlay = true;
    }

    private void RideBike(ref Frame f)
    {
        manage_heros_gravity(f.tf);
        float before = Speed.Z;
        manage_gear_bike(2 * f.maxSpeed, f.tf, true);

        // What the low gears pull lifts the front wheel.
        float lifts = BikeGear < 2 ? Speed.Z - before : 0;
        BikeRoueArriere = Math.Clamp(BikeRoueArriere + lifts - 16 * f.tf, 0, 1);
        f.hoverHeight = 10 * BikeRoueArriere;
        if (f.hoverHeight > 0) HerosGravity = 0;

        float pace = Speed.Z / (2 * f.maxSpeed), lean = -10 * AccLeftRight * pace;
        ExtraRotation.X = Maths.Ease(ExtraRotation.X, -35 * BikeRoueArriere, 2 * f.tf);
        ExtraRotation.Y = Maths.Ease(ExtraRotation.Y, -0.1f * lean, 5 * f.tf);
        ExtraRotation.Z = Maths.Ease(ExtraRotation.Z, lean, 5 * f.tf);
        Speed.X = Maths.Ease(Speed.X, 240 * AccLeftRight * pace, 20 * f.tf);
        f.turnRate = 5;
        if (LeavesZone()) return;
        if (MayAct && UsePress(BUTTON_B))
        {
            HerosGravity = 200;
            choisi_etat_jump_bike();
            SetEngine(true);
        }
        else if (MayAct && Pressed(BUTTON_A))
        {
            choisi_etat_slide_bike(Chance() > 0.5f ? 1 : 0);
        }
    }

    private void JumpBike(ref Frame f)
    {
        manage_heros_gravity(f.tf);
        // The nose rises, then dips.
        ExtraRotation = Maths.Ease(ExtraRotation, new Vector3(HerosGravity > 0 ? -30 : 30, 0, 0), 2 * f.tf);
        Speed.X = Maths.Ease(Speed.X, 0, 20 * f.tf);
        if (!ComesDown(ref f, TheChopperScript!)) return;
        choisi_etat_static_bike();
        TheChopperScript!.SlideCpt = 0.5f;
    }

    /// <summary>Lies on its side and passes under whatever blocks the way.</summary>
    private void SlideBike(ref Frame f)
    {
        if (TheTerrainScript != null) f.pos.Y = TheTerrainScript.GetBaseY(f.pos);
        HerosGravity = 0;
        manage_heros_gravity(f.tf);
        TheChopperScript!.SlideCpt = 1;
        float side = Cpt != 0 ? -40 : 40;
        ExtraRotation = Maths.Ease(ExtraRotation, new Vector3(0, side, -side), 6 * f.tf);
        Speed.X = Maths.Ease(Speed.X, 0, 20 * f.tf);
        Speed.Z = MathF.Max(Maths.Ease(Speed.Z, f.maxSpeed, 0.5f * f.tf), 0.25f * f.maxSpeed);
        ShiftDown(2 * f.maxSpeed, f.tf);
        StateTime += f.tf;
        f.turnRate = 1;
        f.hoverHeight = 0;

        // A slide of the level's own lasts as long as its shot.
        if (TheCameraScript.CameraMode == CameraScript.PassingBy) return;
        if (LeavesZone()) return;
        ShakeAlong(f.pos);
        if (Pressed(BUTTON_A) && StateTime <= 2) return;
        Consume(BUTTON_A);
        choisi_etat_static_bike();
    }

    private void CrashBike(ref Frame f)
    {
        if (!SpinsOut(ref f, TheChopperScript!, -40)) return;
        choisi_etat_static_bike();
        ExtraRotation.Y = ExtraRotation.Z = 0;
    }

    // ---------- turret ----------

    private void MountTurret(ref Frame f)
    {
        WaitMounting();
        f.hoverHeight = 0;
        f.collidePath = false;
        float left = MathF.Max(0, 1 - StateTime / MountSeconds);
        if (TheTourelleScript != null) f.pos = TheTourelleScript.TheCannon.TransformPoint(new Vector3(0, 7.5f - 16.5f * left, -20));
        TheCameraScript.SetCameraCinema(
            new Vector3(0, 40 - 40 * left, 10 * left - 50), new Vector3(0, 20 - 10 * left, 20), 90 * left, 20, 20, NormalView);
        StateTime += f.tf;
        if (StateTime >= 2 && Cpt == 0)
        {
            Cpt = 1;
            TheCameraScript.SetCameraChoc(1, 2);
            SetEngine(false);
            PlayExtra3D(f.pos, GCO.SOUND_robotpresence, 1, 1);
        }
        if (Cpt != 1 || StateTime <= MountSeconds) return;
        choisi_etat_static_tourrelle();
        SetCameraGameGroundTourrelle();
        SetHelpBar(6);
        TheTourelleScript?.SetVisibilityTourelle(false, pathData.pathPlane.localToWorldRotation);
        Heros_Time_Is_On = Heros_Draw_Overlay = true;
        ServoStick = 0;
        // The fight is called once more.
        IntroText_cpt = 5000;
        IntroText_phase = 5;
        IntroText_voice = -1;
        TourelleMissileInProgress = 2;
    }

    /// <summary>Where the stick was when the turret's servo sounded last.</summary>
    private ref int ServoStick => ref VarI[0];

    private void ManTurret(ref Frame f)
    {
        f.hoverHeight = 0;
        f.faceRunDirection = true;
        f.collidePath = false;
        Speed = Vector3.Zero;
        if (TheTourelleScript is not { } turret)
        {
            choisi_etat_takeoff();
            return;
        }
        var locks = MissileLockSystem!;
        locks.LockBestLockType(f.pos, HeavyMissile);
        if (CrashFire > 0)
        {
            Touchable = false;
            CrashFire = MathF.Max(0, CrashFire - f.tf);
            draw_flamme(CrashFire);
            FlashInFire(StateTime + 0.5f);
        }

        int stick = AccLeftRight < -0.1f ? 4 : AccLeftRight > 0.1f ? 2 : AccUpDown > 0.1f ? 3 : AccUpDown < -0.1f ? 1 : 0;
        if (stick != ServoStick && IntroText_phase > 5)
        {
            ServoStick = stick;
            // A hand that trembles doesn't make the servo stutter.
            if (stick != 0 && !(laudio.IsPlaying && laudio.Clip == GCO.SOUND_robotpresence && laudio.Time < 0.4f))
                Say(GCO.SOUND_robotpresence, 1.2f);
        }
        ManageSelfRotationTourrelle(AccLeftRight, Climb);
        f.turnRate = MathF.Max(MathF.Abs(AccLeftRight), MathF.Abs(AccUpDown));

        // A shot pulls the barrel toward the missile that it was meant for.
        if (turret.recoil > 0.1f)
        {
            Valid_GROUND_TARGET = locks.DoWeHaveTargetGROUNDType(
                0, 8000, 30, ref index_GROUND_TARGET, ref id_GROUND_TARGET, ref q_GROUND_TARGET, ref q_GROUND_ORIENTATION_COEF, HeavyMissile);
            if (Valid_GROUND_TARGET)
            {
                RunDirection = Maths.Blend(RunDirection, q_GROUND_TARGET, 0.5f);
                f.turnRate = 0.75f;
            }
        }
        f.pos = Maths.Ease(f.pos, turret.TheCannon.TransformPoint(new Vector3(0, 5, -20)), 100 * f.tf);
        if (MayAct && turret.recoil < 0.2f && UsePress(BUTTON_A)) turret.Shoot();
        TourelleMissileInProgress -= f.tf;
        if (TourelleMissileInProgress < 0 && turret.TotalMissile <= 0) choisi_etat_takeoff();
    }

    // ---------- what riders share ----------

    private void WaitMounting()
    {
        Heros_CanProcessBonus = Touchable = false;
        Speed = ExtraRotation = Vector3.Zero;
    }

    /// <summary>A jolt when the rider sits, then the engine revs.</summary>
    private void StartEngine(Mount mount)
    {
        if (Cpt == 0)
        {
            TheCameraScript.SetCameraChoc(2, 2);
            Cpt = 1;
            mount.StartMotor();
        }
        if (IsEvery(8)) mount.MotorPitch = mount.MotorPitch > 0.5f ? 0.5f : 0.7f + 0.2f * Chance();
    }

    /// <summary>After a jump, with the jets' push on the way up.</summary>
    /// <returns>Whether it is on its wheels again.</returns>
    private bool ComesDown(ref Frame f, Mount mount)
    {
        if (HerosGravity < 0) SetEngine(false);
        mount.MotorPitch = 1.4f;
        f.turnRate = 1;
        f.hoverHeight = 0;
        if (LeavesZone() || !FeetOnGround) return false;
        Speed.Z *= 0.8f;
        ShiftDown(f.maxSpeed, f.tf);
        return true;
    }

    /// <summary>A crash on wheels: it turns round and round and burns until it stands.</summary>
    /// <param name="lean">Degrees to its side.</param>
    /// <returns>Whether it can drive on.</returns>
    private bool SpinsOut(ref Frame f, Mount mount, float lean)
    {
        manage_heros_gravity(f.tf);
        if (FeetOnGround && Cpt == 0)
        {
            mount.SlideCpt = MathF.Max(0, 3 - StateTime);
            Cpt = 1;
        }
        ExtraRotation.X = Maths.Ease(ExtraRotation.X, 0, 6 * f.tf);
        ExtraRotation.Y = Maths.Ease(ExtraRotation.Y, 720, f.tf);
        ExtraRotation.Z = Maths.Ease(ExtraRotation.Z, lean, 6 * f.tf);
        Speed = Maths.Ease(Speed, Vector3.Zero, f.tf);
        ShiftDown(2 * f.maxSpeed, f.tf);
        f.turnRate = 1;
        f.hoverHeight = 0;
        if (LeavesZone()) return false;
        ShakeAlong(f.pos);
        StateTime += f.tf;
        BurnDown(0.5f * f.tf);
        if (!FeetOnGround || StateTime <= 3) return false;
        Invicible = 2000;
        return true;
    }

    private static void ShakeAlong(Vector3 pos)
    {
        if (IsEvery(8)) TheCameraScript.SetCameraChoc3D(pos, 2 + Chance(), 3);
    }

    private void BurnDown(float by)
    {
        CrashFire -= by;
        if (CrashFire > 0) draw_flamme(CrashFire);
    }
}
