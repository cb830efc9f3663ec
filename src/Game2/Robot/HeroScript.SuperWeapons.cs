/*
 * Runs the weapon menu and the two super weapons frame by frame, with Cpt as the step and
 * StateTime as the clock. ChooseWeapon brings the icons in, lets the player pick, then undoes what
 * the menu's entry changed and starts the chosen weapon. CallVortex and CallStrikes hold the robot
 * still under a cinema camera while a hum grows, and both finish through EndSuperWeapon before
 * they raise their end event. The vortex lasts as long as its own script says, the strikes ten
 * seconds.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

// The weapon menu and the two weapons that take the robot out of play while they gather. All three run by real time.
public sealed partial class HeroScript
{
    public static event Action? OnEMPBlastStart;
    public static event Action? OnEMPBlastEnd;
    public static event Action? OnSkarnWrathStart;
    public static event Action? OnSkarnWrathEnd;

    private SceneObject? GroundVortex;
    /// <summary>
    /// Must be set before CallVortex runs: its Etat decides when that state ends.
    /// </summary>
    private GroundVortexScript? GVs;

    private void ChooseWeapon(ref Frame f)
    {
        float t = DeltaTimeFloatReal;
        HoldStill(ref f, t);
        Heros_Draw_Weapon = true;
        StateTime += t;
        PulseTime += t;

        bool isReady = true;
        for (int icon = 0; icon < BackIcon; icon++)
        {
            // The last one comes first.
            float place = 248 + 384 * icon;
            // Icon 2 sets out after 0.2 s, icon 1 after 0.4 and icon 0 after 0.6. One that still
            // waits keeps the menu from being ready.
            if (StateTime <= (3 - icon) * 0.2f)
            {
                isReady = false;
                continue;
            }
            ref float x = ref IconPlace(icon);
            x = Maths.Ease(x, place, 4 * t);
            isReady &= MathF.Abs(x - place) < 1;
            draw_icon_weapon(x, icon, Cpt);
        }
        // From here the buttons count and the time runs; until then the display stays at the full
        // 12 seconds.
        if (isReady && Cpt == 0) Cpt = 1;
        if (Cpt == 1 && !HasSuperWeapon) DrawEmptyStock();
        if (Cpt <= 1) draw_icon_time(640, 64, (int)ChoiceTime);
        if (Cpt >= 1) ChoiceTime -= t;
        if (Cpt == 1)
        {
            draw_icon_back(209, 700, 1);
            if (UsePress(BUTTON_LEFT)) previous_icon_choice();
            if (UsePress(BUTTON_RIGHT)) next_icon_choice();
            // Leading back sets ChoiceTime to 0, so the menu closes in this same frame. A weapon
            // sets Cpt to 2 and leaves 1.5 seconds for the blinking.
            if (UsePress(BUTTON_A)) SelectWeapon();
        }
        TheCameraScript.SetCameraCinema(new Vector3(0, 10, 30), Vector3.Zero, 270 - 3 * StateTime, 20, 20, NormalView);
        if (ChoiceTime > 0) return;

        SlowMotion = Heros_Draw_Weapon = false;
        SetNormalMusicVolume();
        SetHelpBar(-1);
        JoyRebond = uint.MaxValue;
        // Rest comes before the weapon starts: the cannons have no state of their own, so the
        // robot stays in this one while they come.
        choisi_etat_repos();
        if (IsFrozen) StopIce();
        VirtualControllerManager.AllowPlayerControl(true);
        // Still -1 when the player went back or let the time run out: nothing is spent.
        if (WeaponChoice < 0) return;
        // Taken only now. If SelectWeapon took the last one, draw_icon_weapon would find a stock
        // of 0 and the chosen icon wouldn't blink.
        Heros_Super_Weapon[WeaponChoice]--;
        switch (WeaponChoice)
        {
            case 0: choisi_etat_super_em(); break;
            case 1: choisi_etat_super_lightning(); break;
            case 2: StartCannon(); break;
        }
    }

    // ---------- vortex ----------

    private void CallVortex(ref Frame f)
    {
        float t = DeltaTimeFloatReal;
        HoldStill(ref f, t);
        Heros_Draw_Cinema = true;
        StateTime += t;
        if (Cpt == 0) StartHum();
        Hum();
        if (IsEvery(16) && Chance() < 0.7f)
            PlayExtra3D(f.pos, GCO.SOUND_electro, 0.3f * StateTime, StateTime + (Chance() < 0.5f ? 0.5f : 1));
        float glow = MathF.Min(StateTime, 1);
        if (IsPulse && GVs!.Etat <= 1) Flash(glow, glow, glow);
        TheCameraScript.SetCameraCinema(
            new Vector3(0, 5 * StateTime - 20, 5 * StateTime + 40), Vector3.Zero, 50 * StateTime, 20, 20, NormalView);
        if (GVs!.Etat < 2) return;
        EndSuperWeapon(f.pos);
        OnEMPBlastEnd?.Invoke();
    }

    // ---------- strikes from the sky ----------

    private void CallStrikes(ref Frame f)
    {
        float t = DeltaTimeFloatReal;
        HoldStill(ref f, t);
        Heros_Draw_Cinema = true;
        StateTime += t;
        if (Cpt == 0) StartHum();
        if (Cpt == 1)
        {
            Hum();
            TheCameraScript.SetCameraCinema(
                new Vector3(0, 4 * StateTime - 20, -50), Vector3.Zero, 270 - 50 * StateTime, 20, 20, NormalView);
            // The gathering ends after 5 seconds: the hum stops, the play camera returns, and Cpt
            // 2 lets a strike fall every 8 display frames until second 10.
            if (StateTime > 5)
            {
                Cpt = 2;
                laudio.Volume = 0;
                laudio.Stop();
                HalfSlowMotion = false;
                if (OnGround) SetCameraGameGround();
                else SetCameraGameFly();
            }
        }
        // The first strikes are only for show.
        if (Cpt == 2 && IsEvery(8)) InsertRayStrike(StateTime < 6.5f);
        float glow = MathF.Min(StateTime, 1);
        if (IsPulse) Flash(0.5f * glow, 0.5f * glow, glow);
        if (StateTime < 10) return;
        EndSuperWeapon(f.pos);
        OnSkarnWrathEnd?.Invoke();
    }

    // ---------- what both share ----------

    private void StartHum()
    {
        // Keeps the callers from starting the clip anew in each frame.
        Cpt = 1;
        laudio.Clip = GCO.SOUND_loop20;
        laudio.Loop = true;
        laudio.Pitch = 0.5f;
        laudio.Volume = 0;
        laudio.Play();
    }

    /// <summary>Louder and higher by the second.</summary>
    private void Hum()
    {
        // After 2 seconds this is 0.6 of the player's volume at pitch 2.5; the pitch stops rising
        // at 3, after 2.5 seconds.
        laudio.Volume = 0.3f * StateTime * DataOption.SfxVolume;
        laudio.Pitch = MathF.Min(StateTime + 0.5f, 3);
    }

    private void EndSuperWeapon(Vector3 pos)
    {
        laudio.Stop();
        Say(GCO.SOUND_explo);
        Invicible = 2000;
        VirtualControllerManager.AllowPlayerControl(true);
        HalfSlowMotion = false;
        choisi_etat_repos();
        TheCameraScript.SetCameraChoc3D(pos, 3, 3);
        // The callers set this in each of their frames, so it can be cleared only when the state
        // is over.
        Heros_Draw_Cinema = false;
    }
}
