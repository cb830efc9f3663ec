/*
 * Puts the robot into its states. The choisi_etat methods set PlayerState and the step counter Cpt
 * through Enter, reset the counters that the state's behaviour reads, and start its clip; a few
 * also move the camera, stop the music or tell listeners. None of them runs the behaviour: Behave
 * picks that by PlayerState once a frame. They choose by flags such as OnGround, OnSkate and
 * StaticFightCpt, so these must be right before the call.
 */
using System.Numerics;
using static Tarvik.GameController;
using static Tarvik.HeroScript.StateRobot;

namespace Tarvik;

// How each state is entered. The behaviour of a state that begins in the middle of a step begins with the next one.
public sealed partial class HeroScript
{
    /// <summary>
    /// Cpt is the step within a state. It has to go back to 0 with the state: ShootInFlight, for
    /// one, fires its volley only while Cpt is still 0, and a leftover 1 would swallow the shot.
    /// FlyOn and BeginRoll set PlayerState directly and leave Cpt as it was.
    /// </summary>
    private void Enter(StateRobot state, int cpt = 0)
    {
        Cpt = cpt;
        PlayerState = state;
    }

    /// <summary>Back to what it does when it does nothing.</summary>
    public void choisi_etat_repos()
    {
        // Only OnGround decides, so a caller that changes it must do so first. On the ground this
        // can still end in the punch stance, if StaticFightCpt hasn't run out.
        if (OnGround)
        {
            choisi_etat_static();
            SetCameraGameGround();
        }
        else
        {
            choisi_etat_flying();
            SetCameraGameFly();
        }
    }

    // ---------- scripted ----------

    public void choisi_etat_introduction()
    {
        Enter(ETAT_ROBOT_INTRODUCTION);
        // Where the camera is at each second, in degrees round the robot.
        ReadOnlySpan<float> turns = [0, 90, 100, 190, 200, 290];
        // CopyTo throws if VarF has fewer than six places; places after the sixth keep their old
        // values.
        turns.CopyTo(VarF);
        // Phase 0 also switches the text on: Step calls affiche_intro_text as long as the phase is
        // 5 or less.
        IntroText_cpt = IntroText_phase = 0;
        IntroText_voice = -1;
        SetEngine(false);
        heros_animation_introduction();
    }

    /// <summary>The boss comes: doors close over the picture.</summary>
    /// <returns>False if it can't be now; the level asks again.</returns>
    public bool choisi_etat_introduction_boss()
    {
        // Tested before anything is changed, so a refusal leaves no trace. As SlowMotion is set
        // right below, a second call is refused too until somebody clears it.
        if (Heros_Energy <= 0 || SlowMotion || HalfSlowMotion) return false;
        SlowMotion = true;
        Enter(ETAT_ROBOT_INTRODUCTION_BOSS);
        MeetingTime = 0;
        DoorGap = 1000;
        DoorShake = 0;
        SignScale = 4;
        StandStill();
        // With no energy left the triple speed and the pull of the ring stop; RunTimers hides the
        // trails in its next pass.
        Invicible = Booster_Energy = 0;
        PlayMusic(MUSIC.MUSIC_none, false);
        PlayExtra3D(Object.Position, GCO.SOUND_door, 1, 0.5f);
        PlayExtra3D(Object.Position, GCO.SOUND_door, 1, 0.75f);
        return true;
    }

    /// <summary>The level is won.</summary>
    public void choisi_etat_introduction_gagne()
    {
        KeepWonLevel();
        VirtualControllerManager.AllowPlayerControl(false);
        Booster_Energy = 0;
        ForgetDamage();
        StopCannon();
        LoseIceAndPlasma();
        Enter(ETAT_ROBOT_INTRODUCTION_GAGNE);
        PlayMusic(MUSIC.MUSIC_none, false);
        // After the last boss it has raised its arm already.
        if (anime[Salute] is not { IsPlaying: true }) heros_animation_arrival();
        WinnersTurn = 100;
        WordsTime = 0;
        WinFrames = 0;
        SetEngine(false);
    }

    // ---------- flight ----------

    public void choisi_etat_flying()
    {
        // Unlike FlyOn, which only goes back to the flying clip and state, this resets Cpt and
        // starts the engine.
        Enter(ETAT_ROBOT_FLYING);
        SetEngine(true);
        heros_animation_flying();
    }

    /// <summary>The robot reaches a ground section and comes down.</summary>
    public void choisi_etat_landing()
    {
        Booster_Energy = 0;
        // RunTimers sets both again in each frame before the state behaves, so these values last
        // only until then.
        Touchable = Heros_CanProcessBonus = false;
        // Set in the middle of Step when Fly calls this: walls and ground already treat the robot
        // as on foot in the same frame.
        OnGround = true;
        // HerosGravity is the vertical speed on the ground, so the fall starts from rest;
        // StaticFightCpt at 0 keeps an old fight from choosing the punch stance.
        HerosGravity = StaticFightCpt = 0;
        FallTime = 1;
        LandedTime = 0;
        LoseIceAndPlasma();
        Enter(ETAT_ROBOT_LANDING);
        Speed = Vector3.Zero;
        heros_animation_landing();
        heros_animation_static_after_landing_queued();
        // The offset is in the path's own directions, 30 to the left and 30 ahead. With a terrain
        // the height is replaced by 30 above the ground at that spot.
        var place = Object.Position + Vector3.Transform(new Vector3(-30, 0, 30), pathData.pathPlane.localToWorldRotation);
        if (TheTerrainScript is { } terrain)
        {
            place.Y = terrain.GetBaseY(place) + 30;
            terrain.SetDetailScale(64, true);
        }
        TheCameraScript.SetCameraPassingBy(place, Vector3.Zero, 5, 7, 36);
        PlayExtra3D(Object.Position, GCO.SOUND_missile, 0.7f, 1);
        Heros_Time_Is_On = Heros_Draw_Overlay = false;
    }

    /// <summary>The ground section ends; whatever it rides is left behind as a wreck.</summary>
    public void choisi_etat_takeoff()
    {
        // OnGround isn't changed in this method, so the rules for the ground hold on while the
        // take-off state begins.
        StateTime = 0;
        LoseIceAndPlasma();
        Enter(ETAT_ROBOT_TAKEOFF);
        heros_animation_takeoff();
        HerosGravity = Speed.Y = 0;
        ExtraRotation = Vector3.Zero;
        SetEngine(true);
        index_RAMASSE = -1;
        // Over the skate there is no room: from behind one sees it fly out through the tube's last gate.
        var place = Object.Position
            + Vector3.Transform(OnSkate ? new Vector3(-30, 0, -110) : new Vector3(-10, 0, 0), pathData.pathPlane.localToWorldRotation);
        if (TheTerrainScript is { } terrain)
        {
            place.Y = terrain.GetBaseY(place) + (OnSkate ? 60 : 200);
            terrain.SetDetailScale(24, false);
        }
        TheCameraScript.SetCameraPassingBy(place, Vector3.Zero, 7, 7, 36);
        PlayExtra3D(Object.Position, GCO.SOUND_missile, 1, 1);
        BlowDustAway();
        GroundZoneCheckPoint = -1;
        PlayStageMusic(true);
        Heros_Time_Is_On = Heros_Draw_Overlay = false;
        // Comes after the camera's place was worked out, since that depends on OnSkate.
        LoseMounts();
        TheTourelleScript = null;
        // Half of the speed is carried into the air; its Y part is 0 already.
        Speed /= 2;
    }

    /// <summary>
    /// Tests first, so that the two stop calls run only when there is ice or plasma to end.
    /// </summary>
    private void LoseIceAndPlasma()
    {
        if (IsFrozen) StopIce();
        if (PlasmaGunEnergy > 0) SetPlasmaGun(false, 0);
    }

    // ---------- on foot ----------

    public void choisi_etat_static()
    {
        // StaticFightCpt holds seconds: FindOpponent sets it to 2 while a foe is in kicking range
        // and Travel counts it down. Within two seconds of such a foe the robot stands ready to
        // punch instead of idling.
        if (StaticFightCpt > 0)
        {
            choisi_etat_static_punch();
            return;
        }
        Enter(ETAT_ROBOT_STATIC);
        if (Chance() < 0.5f) heros_animation_static1();
        else heros_animation_static2();
        SetEngine(false);
    }

    public void choisi_etat_static_punch()
    {
        Enter(ETAT_ROBOT_STATIC_PUNCH);
        heros_animation_static_punch();
        SetEngine(false);
    }

    /// <param name="cut">Without a blend.</param>
    public void choisi_etat_static_fast(bool cut)
    {
        if (StaticFightCpt > 0)
        {
            choisi_etat_static_punch();
            return;
        }
        Enter(ETAT_ROBOT_STATIC);
        // One draw picks the clip, and cut only picks its variant; drawing again in each branch
        // would upset the even odds.
        bool first = Chance() < 0.5f;
        if (cut && first) heros_animation_static1_fast_cut();
        else if (cut) heros_animation_static2_fast_cut();
        else if (first) heros_animation_static1_fast();
        else heros_animation_static2_fast();
        SetEngine(false);
    }

    public void choisi_etat_releve()
    {
        Enter(ETAT_ROBOT_RELEVE);
        StateTime = 0;
        heros_animation_releve();
    }

    public void choisi_etat_marche_avant()
    {
        Enter(ETAT_ROBOT_MARCHE_AVANT);
        CptBeforeRunning = 0;
        heros_animation_marche();
    }

    public void choisi_etat_marche_arriere()
    {
        Enter(ETAT_ROBOT_MARCHE_ARRIERE);
        CptBeforeDashArriere = 0;
        heros_animation_marche_arriere();
    }

    public void choisi_etat_run()
    {
        Enter(ETAT_ROBOT_RUN);
        FootfallTime = 0.4f;
        RunTime = WatchDogRun = 0;
        heros_animation_run();
    }

    public void choisi_etat_endrun()
    {
        Enter(ETAT_ROBOT_ENDRUN);
        heros_animation_endrun();
        // Stand handles ETAT_ROBOT_ENDRUN just as the static state, so no change of state is
        // needed: an idle clip simply waits behind the last steps.
        if (Chance() < 0.5f) heros_animation_static1_queued();
        else heros_animation_static2_queued();
    }

    public void choisi_etat_decalage_gauche() => Dash(ETAT_ROBOT_DECALAGE_GAUCHE);

    public void choisi_etat_decalage_droit() => Dash(ETAT_ROBOT_DECALAGE_DROIT);

    public void choisi_etat_decalage_arriere()
    {
        Dash(ETAT_ROBOT_DECALAGE_ARRIERE);
        CptBeforeDashArriere = 0;
    }

    /// <summary>
    /// The direction lies only in the state: Behave hands DashAside -1 or 1 by it. The landing clip
    /// serves for all three dashes.
    /// </summary>
    private void Dash(StateRobot state)
    {
        Enter(state);
        StateTime = 0;
        SetEngine(true);
        DashSounds();
        heros_animation_landing();
    }

    private void DashSounds()
    {
        PlayExtra3D(Object.Position, GCO.SOUND_flip, 1, 0.7f);
        PlayExtra3D(Object.Position, GCO.SOUND_missile, 0.5f, 1.5f);
    }

    /// <summary>Its pose while a scene holds it.</summary>
    private void StandStill()
    {
        // Changes the clip alone; PlayerState stays what the caller entered.
        if (OnGround) heros_animation_static2_fast_cut();
        else heros_animation_flying();
    }

    // ---------- super weapons ----------

    public void choisi_etat_super_em()
    {
        // While this is set, choisi_etat_introduction_boss refuses, so the boss can't arrive in
        // the middle of the weapon.
        HalfSlowMotion = true;
        Enter(ETAT_ROBOT_SUPER_EM);
        StateTime = 0;
        heros_animation_charge();
        GVs!.StartVortex();
        Invicible = Booster_Energy = 0;
        OnEMPBlastStart?.Invoke();
        VirtualControllerManager.AllowPlayerControl(false);
    }

    public void choisi_etat_super_lightning()
    {
        HalfSlowMotion = true;
        Enter(ETAT_ROBOT_SUPER_LIGHTNING);
        StateTime = 0;
        heros_animation_charge();
        Invicible = Booster_Energy = 0;
        OnSkarnWrathStart?.Invoke();
        VirtualControllerManager.AllowPlayerControl(false);
    }

    // ---------- what the states share ----------

    public void manage_heros_gravity(float tf) => HerosGravity -= (OnBuggy || OnSkate ? 384 : 256) * tf;

    /// <summary>
    /// Looked up in Tarvik2Levels by PlayStageMusic; a number that isn't found leaves the music as
    /// it is.
    /// </summary>
    private int StageLevel;

    /// <param name="cont">Goes on where it was interrupted.</param>
    public void PlayStageMusic(bool cont)
    {
        if (Tarvik2Levels.Find(StageLevel) is { } level) PlayMusic(level.Music, cont);
    }
}
