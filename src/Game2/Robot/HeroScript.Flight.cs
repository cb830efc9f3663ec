using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// The states in the air.
public sealed partial class HeroScript
{
    private const float SteerSpeed = 160;
    private const float RollSpeed = 256;

    /// <summary>Up is positive, whichever way the player likes his stick.</summary>
    private float Climb => DataOption.ReverseYAxis ? AccUpDown : -AccUpDown;

    private void Fly(ref Frame f)
    {
        if (LandsIfItMust()) return;
        Cruise(f);
        Bank(f.tf);
        if (StartsRoll()) return;
        Steer(SteerSpeed, SteerSpeed, 10 * f.tf);
        if (!MayAct) return;
        if (!TheCameraScript.JumpInProgress && UsePress(BUTTON_C)) choisi_etat_choose_weapon();
        else if (UsePress(BUTTON_A)) FireInFlight();
        if (UsePress(BUTTON_B)) MissileLockSystem!.LockeBestLock(PosAim);
    }

    /// <summary>One volley; the clip's end frees the trigger.</summary>
    private void ShootInFlight(ref Frame f)
    {
        Cruise(f);
        Bank(f.tf);
        if (StartsRoll()) return;
        Steer(SteerSpeed, SteerSpeed, 10 * f.tf);
        if (Cpt == 0)
        {
            StateTime += f.tf;
            if (StateTime > 0.01f)
            {
                Cpt = 1;
                StartMuzzleFlash();
                f.fireRifle = true;
            }
        }
        if (Cpt == 1) DrawMuzzleFlash(f.tf);
        if (!ClipEnded) return;
        // However short the clip: the volley is never lost.
        f.fireRifle |= Cpt == 0;
        FlyOn();
    }

    /// <param name="side">-1 rolls to the left, 1 to the right.</param>
    private void Roll(ref Frame f, int side)
    {
        if (LandsIfItMust()) return;
        Cruise(f);
        Bank(f.tf);
        Speed.X = Maths.Ease(Speed.X, side * RollSpeed * JetCoefSpeed, 10 * f.tf);
        if (MayAct && UsePress(BUTTON_A))
        {
            FireInFlight();
            if (PlayerState == ETAT_ROBOT_SHOOT) CountDodge();
            return;
        }
        if (MayAct && UsePress(BUTTON_B))
        {
            MissileLockSystem!.LockeBestLock(PosAim);
            return;
        }
        if (!ClipEnded) return;
        FlyOn();
        CountDodge();
    }

    /// <summary>A roll that ends without a hit was a dodge, also if a shot cuts it short.</summary>
    private static void CountDodge()
    {
        if (!Heros_stat_dodge_collision) Heros_stat_dodge_ok++;
    }

    private void HitInFlight(ref Frame f)
    {
        Cruise(f);
        Steer(128, 96, 5 * f.tf);
        if (ClipEnded) FlyOn();
    }

    /// <summary>Thrown by a heavy hit, perhaps in flames.</summary>
    private void ThrownInFlight(ref Frame f)
    {
        Touchable = false;
        FlameTime -= f.tf;
        if (FlameTime > 0) Burn(FlameTime);
        Cruise(f);
        Steer(128, 96, f.tf);
        if (!ClipEnded) return;
        FlyOn();
        if (!ModeBoss) (Smoke_Gravity, Smoke_Cpt, Smoke_Type) = (0, 90, EffectList.Darkening);
    }

    // ---------- what they share ----------

    private void FlyOn()
    {
        heros_animation_flying();
        PlayerState = ETAT_ROBOT_FLYING;
    }

    private bool LandsIfItMust()
    {
        if (!MustBeOnGround || OnGround) return false;
        choisi_etat_landing();
        return true;
    }

    private void Cruise(in Frame f) => Speed.Z = Maths.Ease(Speed.Z, f.maxSpeed * JetCoefSpeed, ModeBoss ? f.tf : 5 * f.tf);

    private void Bank(float tf) =>
        ExtraRotation = Maths.Ease(ExtraRotation, new Vector3(-10 * Climb, 15 * AccLeftRight, -15 * AccLeftRight), tf);

    private void Steer(float aside, float up, float rate)
    {
        Speed.X = Maths.Ease(Speed.X, aside * JetCoefSpeed * AccLeftRight, rate);
        Speed.Y = Maths.Ease(Speed.Y, up * JetCoefSpeed * Climb, rate);
    }

    private void FireInFlight()
    {
        if (MissileLockSystem!.LaunchMissile(Object, this)) return;
        heros_animation_shoot();
        Enter(ETAT_ROBOT_SHOOT);
        StateTime = 0;
        Action_Offensive = 1000;
    }

    private bool StartsRoll()
    {
        if (Booster_Energy > 0) return false;
        // A frozen robot uses the press up without rolling.
        bool right = UsePress(BUTTON_TR) || DoubleRight;
        if (!right && !UsePress(BUTTON_TL) && !DoubleLeft || IsFrozen) return false;
        int side = right ? 1 : -1;
        SayIfSilent(GCO.SOUND_flip);
        BeginRoll(side);

        // Only a roll in a new direction counts as an attempt to dodge the shots that are in the air.
        bool isDodge = Heros_stat_dodge_bullet_in_progress > 0 && Heros_stat_dodge_last_direction != side;
        if (isDodge)
        {
            Heros_stat_dodge_total++;
            Heros_stat_dodge_last_direction = (short)side;
        }
        Heros_stat_dodge_collision = !isDodge;
        return true;
    }

    private void BeginRoll(int side)
    {
        PlayerState = side > 0 ? ETAT_ROBOT_FLIP_RIGHT : ETAT_ROBOT_FLIP_LEFT;
        if (side > 0) heros_animation_flip_right();
        else heros_animation_flip_left();
    }

    // ---------- booster ----------

    /// <summary>Milliseconds.</summary>
    public int Booster_Energy;
    private Vector3 BoosterPos;
    private Quaternion BoosterQuat = Quaternion.Identity;
    private float BoosterDistance;
    private float BoosterText;

    /// <summary>A ring was flown through: it makes the robot three times as fast.</summary>
    /// <param name="pathdistance">Before that place it draws the robot to itself.</param>
    public void Active_Booster(Vector3 pos, Quaternion q, float pathdistance)
    {
        if (PlayerState is >= ETAT_ROBOT_MEGABOMB and <= ETAT_ROBOT_EXTRA_LASER or >= ETAT_ROBOT_SUPER_EM and <= ETAT_ROBOT_CHOOSE_WEAPON)
            return;
        reset_hit_bonus();
        BoosterPos = pos;
        BoosterQuat = q;
        BoosterDistance = pathdistance;
        BoosterText = 0;
        Booster_Energy = 3000;
        Say(GCO.SOUND_booster);
        if (!BoosterTrail) ShowTrails(true);
    }
}
