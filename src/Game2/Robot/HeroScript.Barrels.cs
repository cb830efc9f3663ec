/*
 * Moves the robot through picking up, holding, walking with and throwing a barrel, and through the
 * running punch. A choisi_ method enters a state and starts its animation; the matching private
 * method advances it by f.tf per call and picks the next state. Taking leads to standing, standing
 * to walking or throwing, walking back to standing, throwing to the ordinary static state.
 * StateTime times the steps, and index_RAMASSE tells whether a barrel is held.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// Carrying and throwing barrels, and the running punch. Nothing leads into these states yet.
public sealed partial class HeroScript
{
    /// <summary>The barrel that it carries, or -1.</summary>
    private int index_RAMASSE = -1;
    /// <summary>
    /// Means something only while index_RAMASSE is 0 or more; letting go leaves the old value here.
    /// </summary>
    private int id_RAMASSE = -1;
    private Vector3 position_RAMASSE;

    /// <summary>
    /// Starts with the robot's own position as its goal, so without a barrel in sight TakeBarrel
    /// holds it where it stands.
    /// </summary>
    public void choisi_etat_ramasse_bidon()
    {
        Enter(ETAT_ROBOT_RAMASSE_BIDON);
        StateTime = 0;
        position_RAMASSE = Object.Position;
        index_RAMASSE = -1;
        heros_animation_ramasse_bidon();
    }

    public void choisi_etat_static_bidon()
    {
        Enter(ETAT_ROBOT_STATIC_BIDON);
        heros_animation_static_bidon();
    }

    public void choisi_etat_marche_bidon()
    {
        Enter(ETAT_ROBOT_MARCHE_BIDON);
        heros_animation_marche_bidon();
    }

    public void choisi_etat_lance_bidon()
    {
        Enter(ETAT_ROBOT_LANCE_BIDON);
        StateTime = 0;
        heros_animation_lance_bidon();
    }

    /// <summary>
    /// Does nothing without a barrel, so a throw may call it after a pick-up that found none.
    /// </summary>
    private void LetGoOfBarrel()
    {
        if (index_RAMASSE < 0) return;
        MissileLockSystem!.SetAction(index_RAMASSE, id_RAMASSE, 1);
        index_RAMASSE = -1;
    }

    private void TakeBarrel(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        f.aimAtGroundTarget = true;
        f.turnRate = 1;
        var locks = MissileLockSystem!;
        LookForTarget();
        if (Valid_GROUND_TARGET && locks.GetWhatType(index_GROUND_TARGET, id_GROUND_TARGET) == 0)
        {
            var barrel = locks.GetPositionGROUND(index_GROUND_TARGET, id_GROUND_TARGET);
            // The goal lies 20 short of the barrel, measured flat: from z 0 toward a barrel at z
            // 100 it is z 80.
            position_RAMASSE = barrel - 20 * Maths.NormalizeOrZero((barrel - f.pos) with { Y = 0 });
        }
        f.pos.X = Maths.Ease(f.pos.X, position_RAMASSE.X, 2 * f.tf);
        f.pos.Z = Maths.Ease(f.pos.Z, position_RAMASSE.Z, 2 * f.tf);
        StateTime += f.tf;
        // The negative index lets the barrel be claimed once; at 1.25 seconds the state ends, with
        // or without one.
        if (StateTime > 0.75f && index_RAMASSE < 0 && Valid_GROUND_TARGET)
        {
            (index_RAMASSE, id_RAMASSE) = (index_GROUND_TARGET, id_GROUND_TARGET);
            locks.SetAction(index_RAMASSE, id_RAMASSE, 0);
        }
        if (StateTime > 1.25f) choisi_etat_static_bidon();
    }

    private void StandWithBarrel(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        f.turnRate = 0;
        f.targetHeightTolerance = 30;
        Speed = Maths.Ease(Speed, Vector3.Zero, 10 * f.tf);
        if (MayAct && UsePress(BUTTON_A)) choisi_etat_lance_bidon();
        else if (WalksWithBarrel) choisi_etat_marche_bidon();
    }

    /// <summary>
    /// Walking back needs room behind and walking ahead room in front, while stepping aside has no
    /// limit. Standing and walking test this same property in opposite senses, so they agree on
    /// when to switch.
    /// </summary>
    private bool WalksWithBarrel =>
        PullsBack && Heros_Progression > GroundZoneStart || PushesAhead && Heros_Progression < GroundZoneEnd || PushesAside;

    private void WalkWithBarrel(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        // The stick is negative when pushed ahead, so -1 gives a forward speed of 30.
        Speed.Z = -30 * AccUpDown;
        ManageSelfRotation(AccLeftRight);
        f.faceRunDirection = true;
        f.turnRate = MathF.Abs(AccLeftRight);
        if (!WalksWithBarrel) choisi_etat_static_bidon();
    }

    private void ThrowBarrel(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        Speed = Maths.Ease(Speed, Vector3.Zero, 10 * f.tf);
        StateTime += f.tf;
        // Cpt must be 0 on entry; setting it to 1 keeps the lunge and the release from repeating
        // in the second half.
        if (StateTime > 0.5f && Cpt == 0)
        {
            Cpt = 1;
            Speed.Z = 200;
            LetGoOfBarrel();
        }
        if (StateTime > 1) choisi_etat_static();
    }

    /// <summary>The running punch: a shoulder ahead until it meets somebody.</summary>
    private void Charge(ref Frame f)
    {
        f.hoverHeight = StandsAt;
        LookForTarget();
        bool struck = VCs != null && VCs.AllTimeCollided();
        Speed = Maths.Ease(Speed, Vector3.Zero, (struck ? 1 : 0.5f) * f.tf);
        manage_heros_gravity(f.tf);
        StateTime += f.tf;
        // HeatWaveFlag lets the first contact alone stop the robot and shake the camera.
        if (struck && !HeatWaveFlag)
        {
            HeatWaveFlag = true;
            Speed = Vector3.Zero;
            TheCameraScript.SetCameraChoc(2, 2);
        }
        if (StateTime < 1 && Speed.Z > 1) SetVirtualCollision(DummyWeapon.Position, HitForce.Throws | 2, 5, 0.1f, 0, 0, 0.1f);
        // Grows to 1 within the first second and then holds: at half a second the camera has swung
        // 22.5 degrees, to the side that Cpt chooses.
        float m = MathF.Min(StateTime, 1);
        TheCameraScript.SetCameraCinema(
            new Vector3(0, 20, -40), new Vector3(0, 0, 10 + 10 * m), Cpt == 1 ? 45 * m : -45 * m, 20, 20, NormalView);
        f.aimAtGroundTarget = true;
        f.turnRate = StateTime < 0.5f ? 5 : 1;
        if (StateTime <= 1.2f) return;
        choisi_etat_static();
        SetCameraGameGround();
    }
}
