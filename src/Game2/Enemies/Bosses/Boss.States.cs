using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// What all bosses do alike, state by state. A boss with a way of his own replaces the state.
public abstract partial class Boss
{
    /// <summary>Degrees off the line between the two within which it attacks.</summary>
    private const float FacesRobotWithin = 14;

    /// <summary>A stamp or a roar of the arrival.</summary>
    protected readonly record struct Stamp(float Time, bool Roars, float Volume, float Pitch);

    protected virtual Stamp[] Stamps => [];

    /// <summary>When the dying boss strikes the ground, and how loud.</summary>
    protected virtual (float Time, float Volume)[] Falls { get; } = [(7.5f, 1)];

    protected virtual float ArrivalLasts => 8;

    protected virtual float DeathLasts => 18;

    // ---------- the ways into the states ----------

    /// <param name="clip">Null goes on with the present one.</param>
    private void Enter(StateBoss state, string? clip, float fade)
    {
        Etat = state;
        Cpt = 0;
        StateTime = 0;
        if (clip != null) anime?.CrossFade(clip, fade);
    }

    public virtual void choisi_etat_arrive()
    {
        Enter(StateBoss.ETAT_arrive, Arrival, 0);
        anime?.Play(Arrival);
        anime?.Sample();
        Touchable = false;
    }

    public void choisi_etat_presentation_weak_point() => Enter(StateBoss.ETAT_presentation_weak_point, Presentation, 0.5f);

    public virtual void choisi_etat_static() => Enter(StateBoss.ETAT_static, Idle, 0.5f);

    public virtual void choisi_etat_attack(int n)
    {
        Enter(StateBoss.ETAT_shoot1 + n, Attacks[n], 0.25f);
        HasImpacted = hasSwung = false;
        BeatTime = 0;
    }

    /// <param name="type">Which of its hits it shows; beyond them it doesn't flinch.</param>
    public virtual void choisi_etat_encaisse(int type)
    {
        Enter(StateBoss.ETAT_encaisse, type < Hits.Length ? Hits[type] : null, 0.1f);
        sound_voice(true);
        sound_voice2(true);
    }

    public void choisi_etat_parade()
    {
        Enter(StateBoss.ETAT_parade, Guard, 0.1f);
        Invincible = 0.5f;
    }

    public void choisi_etat_rire(string clip)
    {
        Enter(StateBoss.ETAT_rire, clip, 0.1f);
        BeatTime = 0;
    }

    public virtual void choisi_etat_mort()
    {
        Enter(StateBoss.ETAT_mort, Death, 0.5f);
        lostBefore = lost;
        GameController.TheCameraScript.KeptInSight = null;
        SetControl(false);
        Enerve = Invincible = 0;
        GameController.PlayMusic(GameController.MUSIC.MUSIC_none, false);
        GameController.Heros_stat_nmi_destroyed++;
        GameController.KeepWonLevel();
    }

    /// <summary>After an attack.</summary>
    protected virtual void Rest()
    {
        Invincible = 0;
        choisi_etat_static();
    }

    // ---------- the states ----------

    protected virtual void Arrive(float dt)
    {
        Touchable = false;
        SetControl(false);
        Robot.AutoPilotZ = 400;
        float before = StateTime;
        StateTime += dt;
        float t = StateTime;
        var at = Appear(before, t);
        if (t <= 5 && IsBeat) Rumble(at, 3 + 2 * Any);
        if (t < 7 && IsBeat) ArrivalSmoke();
        if (Cpt < Stamps.Length && t > Stamps[Cpt].Time)
        {
            var stamp = Stamps[Cpt++];
            if (stamp.Roars) sound_voice(true);
            if (stamp.Volume > 0) GameController.PlayExtra3D(at, GameController.GCO.SOUND_choc, stamp.Volume, stamp.Pitch);
            Shake(at, 8, 4);
        }
        if (t > ArrivalLasts) choisi_etat_presentation_weak_point();
    }

    /// <param name="before">Seconds at the beginning of the step.</param>
    /// <returns>Where it is now.</returns>
    protected virtual Vector3 Appear(float before, float t) => P;

    protected virtual void ArrivalSmoke() => GroundSmoke();

    /// <summary>The camera goes from weak point to weak point; each blinks while it is shown.</summary>
    protected virtual void Present(float dt)
    {
        Touchable = false;
        if (GameController.TheCameraScript.JumpInProgress)
        {
            if (Cpt > 0)
                WeakPoint[Cpt - 1].ImpactShaderColor = new Color(1, 0, 0, (GameController.VblCounter_Display & 16) != 0 ? 1 : 0.1f);
            return;
        }
        if (Cpt > 0) WeakPoint[Cpt - 1].ImpactShaderColor.A = 0;
        if (Cpt == NbWeakPoint)
        {
            SetControl(true);
            Robot.AutoPilotZ = 0;
            // The last word of the introduction once more: fight.
            Robot.IntroText_cpt = 5000;
            Robot.IntroText_phase = 5;
            Robot.IntroText_voice = -1;
            GameController.BossSpr = Label;
            choisi_etat_static();
            return;
        }
        StateTime += dt;
        if (StateTime <= 0.5f) return;
        var next = WeakPoint[Cpt];
        GameController.TheCameraScript.SetCameraJumper(next.WeakPointOffset, next.WeakPointLookAt, -1, next.Point, 0, 36);
        Cpt++;
        StateTime = 0;
    }

    protected virtual void Watch(float dt)
    {
        StateTime += dt;
        Touchable = true;
        IsTarget = true;
        TurnRate = Committed;
        if (IsSlowBeat && Robot.Action_Offensive >= 1 && Any > 0.8f)
        {
            choisi_etat_parade();
            return;
        }
        if (IsSlowBeat && Any > 0.3f) Rumble(P, Weight * (1 + Any), always: true);
        float off = 180 - Maths.Angle(CurrentOrientation, Robot.CurrentOrientation);
        Walk(off, dt);
        if ((off <= FacesRobotWithin || !MustFaceRobot) && MayAttack && StateTime >= 0.5f && Robot.Touchable
            && GameController.Heros_Energy >= 1 && Any > 0.5f)
            choisi_etat_attack(AnyOf(3));
    }

    /// <summary>Turns on its feet while the robot is elsewhere.</summary>
    /// <param name="off">Degrees by which the two do not face each other.</param>
    protected virtual void Walk(float off, float dt)
    {
    }

    protected virtual bool MustFaceRobot => true;

    protected virtual bool MayAttack => true;

    protected virtual void Reel(float dt)
    {
        Touchable = true;
        IsTarget = true;
        TurnRate = Committed;
        if (Enerve > 8)
        {
            if (Any > 0.5f) choisi_etat_parade();
            else StrikeBack();
        }
        StateTime += dt;
        if (IsBeat) GroundSmoke();
        if (IsOverHit) choisi_etat_static();
    }

    /// <summary>Asked in the state of the hit, and in the one that it has just led to.</summary>
    protected virtual bool IsOverHit => !anime!.IsPlaying;

    protected virtual void Parry(float dt)
    {
        Touchable = false;
        Invincible = 0.5f;
        IsTarget = true;
        TurnRate = Committed;
        StateTime += dt;
        if (StateTime <= 2) return;
        if (Enerve < 8) choisi_etat_static();
        else if (IsBeat && Any > 0.8f) StrikeBack();
    }

    protected virtual void StrikeBack()
    {
        choisi_etat_attack(AnyOf(2));
        Invincible = 2;
    }

    /// <summary>At whom it has struck.</summary>
    private void Laugh(float dt)
    {
        Touchable = true;
        IsTarget = true;
        TurnRate = Committed;
        StateTime += dt;
        BeatTime += dt;
        if (BeatTime > 0.5f && StateTime < 2.5f)
        {
            BeatTime = 0;
            sound_voice_rire(1.3f - 0.07f * Cpt);
            Cpt++;
        }
        if (StateTime <= 3) return;
        if (GameController.Heros_Energy > 0) GameController.PlayComment(GameController.GCO.SOUND_payforthis);
        choisi_etat_static();
    }

    protected virtual void Die(float dt)
    {
        Touchable = true;
        TurnRate = Committed;
        StateTime += dt;
        float t = StateTime;
        float light = MathF.Max(1 - 0.1f * t, 0.4f);
        cs.SetShader(ChangeShaderCollider.ShaderType.LITEDDIFFUSECOLOR, new Color(light, light, light), true);
        if (t <= 16 && IsBeat)
        {
            if (Rumble(P, 3 + 2 * Any) && t < 7) sound_voice2(false);
            if (Any > 0.7f) ExploseRandomPoint();
        }
        if (Cpt < Falls.Length && Falls[Cpt] is var (time, volume) && t > time)
        {
            Cpt++;
            for (int i = 0; i < 5; i++) GroundSmoke();
            GameController.PlayExtra3D(P, GameController.GCO.SOUND_choc, volume, 0.5f);
            Shake(P, 8, 2);
        }
        if (t is > 7 and <= 16 && IsBeat) GroundSmoke();
        if (t > DeathLasts) GameController.BossSpr = -100;
    }

    /// <summary>Whether the player fights; otherwise he watches.</summary>
    protected static void SetControl(bool on) =>
        GameController.Heros_Time_Is_On = GameController.Heros_Draw_Overlay = GameController.Heros_CanShoot = on;
}
