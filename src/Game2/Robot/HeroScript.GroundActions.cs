using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// What the three buttons do on foot, and the sphere with which blows hit.
public sealed partial class HeroScript
{
    /// <summary>Steps for which the sphere stays after its last use.</summary>
    private const int SphereStays = 2;

    /// <param name="pos">Where it aims.</param>
    /// <returns>Whether something began.</returns>
    public bool check_heros_action_ground(Vector3 pos)
    {
        var buttons = Valid_GROUND_TARGET_punch ? CombatButtonMode.Tarvik2GroundMelee : CombatButtonMode.Tarvik2GroundRanged;
        // Asked only for a change: every request leaves a note, and this is looked at in every step.
        if (TouchControlUI.ButtonMode is >= CombatButtonMode.Tarvik2Air and <= CombatButtonMode.Tarvik2GroundMelee
            && TouchControlUI.ButtonMode != buttons)
            TouchControlUI.ChangeButtonMode(buttons);
        if (!MayAct) return false;
        if (UsePress(BUTTON_B) && MissileLockSystem!.LockClosestLock(pos)) return true;
        if (!TheCameraScript.JumpInProgress && UsePress(BUTTON_C))
        {
            choisi_etat_choose_weapon();
            return true;
        }
        if (!Pressed(BUTTON_A)) return false;
        if (MissileLockSystem!.LaunchMissile(Object, this))
        {
            Consume(BUTTON_A);
            return true;
        }
        // Pulling the stick back fires even at somebody in reach.
        if (AccUpDown <= 0.5f && (Valid_GROUND_TARGET_punch || StaticFightCpt > 0))
        {
            id_GROUND_TARGET_lock_on = Valid_GROUND_TARGET_punch ? id_GROUND_TARGET : -1;
            index_GROUND_TARGET_lock_on = Valid_GROUND_TARGET_punch ? index_GROUND_TARGET : -1;
            Strike();
            Consume(BUTTON_A);
            return true;
        }
        ShootFromTheHip();
        return true;
    }

    /// <summary>Punches and kicks by chance, but never two rows of kicks after each other.</summary>
    private void Strike()
    {
        if (Chance() > 0.5f || LastWasKick)
        {
            if (Chance() > 0.4f) choisi_etat_punch();
            else choisi_etat_punch2();
            LastWasKick = false;
        }
        else
        {
            choisi_etat_kick();
            LastWasKick = true;
        }
        Action_Offensive = 1000;
        Start_Shoot_Accuracy(3);
    }

    private void ShootFromTheHip()
    {
        // The plasma gun fires for as long as the button is held.
        if (PlasmaGunEnergy == 0) Consume(BUTTON_A);
        heros_animation_shoot_ground();
        Enter(ETAT_ROBOT_SHOOT_GROUND);
        StateTime = 0;
        Action_Offensive = 1000;
    }

    // ---------- blows ----------

    /// <summary>The blow of the row, whether the player wants the next one, and whether this one struck.</summary>
    private int NumeroKick;
    private bool WantEnchainement;
    private bool EnchainementCollided;
    private bool LastWasKick = true;

    /// <summary>The blow has shaken the camera.</summary>
    private bool HeatWaveFlag;

    /// <summary>At whom the blows are aimed, or -1.</summary>
    private int index_GROUND_TARGET_lock_on = -1;
    private int id_GROUND_TARGET_lock_on = -1;

    public void choisi_etat_punch()
    {
        BeginBlows(ETAT_ROBOT_PUNCH, 50);
        heros_animation_punch1();
        ReleaseVirtualCollision(true);
    }

    public void choisi_etat_punch2()
    {
        BeginBlows(ETAT_ROBOT_PUNCH2, 50);
        heros_animation_punch1b();
        ReleaseVirtualCollision(true);
    }

    public void choisi_etat_kick()
    {
        BeginBlows(ETAT_ROBOT_KICK, 50);
        heros_animation_kick1();
        ReleaseVirtualCollision(true);
    }

    public void choisi_etat_run_punch()
    {
        BeginBlows(ETAT_ROBOT_RUN_PUNCH, 100);
        Cpt = Chance() > 0.5f ? 1 : 0;
        heros_animation_run_punch();
        SetEngine(true);
        ReleaseVirtualCollision(true);
        PlayExtra3D(Object.Position, GCO.SOUND_fouit, 0.4f, 0.5f);
        sound_hu();
    }

    private void BeginBlows(StateRobot state, float lunge)
    {
        Enter(state);
        StateTime = 0;
        NumeroKick = 0;
        WantEnchainement = EnchainementCollided = HeatWaveFlag = VirtualHasRun = false;
        Speed.Z = lunge;
    }

    // ---------- the sphere ----------

    private SceneObject? VC;
    private VirtualCollisionScript? VCs;
    private int VirtualCollisionTimeoutCpt;
    private bool VirtualHasRun;

    public void SetVirtualCollision(Vector3 pos, int force, float radius, float delay, int sound, int typeimpact, float scale)
    {
        if (VCs == null)
        {
            if (GetVirtualCollisionFromPool() is not { } free) return;
            VC = free;
            VCs = free.GetComponent<VirtualCollisionScript>()!;
            free.SetActiveWithChildren(true);
            VCs.Init(LAYERMASK.HEROS_OFFENSIF, pos, radius, force, delay, sound, typeimpact, scale);
        }
        VCs.Run(pos, radius, true);
        VirtualCollisionTimeoutCpt = SphereStays;
    }

    /// <param name="now">Rather than when its time is up.</param>
    public void ReleaseVirtualCollision(bool now)
    {
        if (VirtualCollisionTimeoutCpt <= 0 && !now) return;
        VirtualCollisionTimeoutCpt = now ? 0 : VirtualCollisionTimeoutCpt - 1;
        if (VirtualCollisionTimeoutCpt > 0 || VCs == null) return;
        VCs.Stop();
        VCs = null;
        VC!.SetActiveWithChildren(false);
        VC = null;
        VirtualHasRun = false;
    }

    public void sound_hu() => PlayExtra3D(Object.Position, Chance() >= 0.5f ? GCO.SOUND_hu1 : GCO.SOUND_hu2, 0.5f, 0.8f + 0.1f * Chance());
}
