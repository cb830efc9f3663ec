/*
 * Turns hits on a ground enemy into recoil, flight, fire and death. ApplyDamage only gathers what
 * strikes between two steps; TakeHits weighs the sum once, against the shield or the life, and
 * enters one state for it. Tumble, FlyOff, Burn and Fade then advance those states, ending in
 * Settle for one that lives on and in choisi_etat_mort and DeleteNMI for one that doesn't. The
 * timers lie in the same VarF slots as those of the attacks, so they must be set after the state
 * has been entered.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// How it is hurt, thrown and burnt, and how it ends.
public sealed partial class EnemyGroundScript
{
    // What hit it since its last step.
    private int CurrentDamage;
    /// <summary>
    /// The first three gather over the hits of a step; the missile flag tells of the latest hit
    /// alone.
    /// </summary>
    private bool CurrentDamageEject, CurrentDamageFlamme, CurrentDamageSlowMotion, CurrentDamageMissile;
    private Vector3 CurrentDamagePos;

    /// <summary>In the world, when a mount has run it over; the spin in degrees a second.</summary>
    private Vector3 SpeedEject, EjecteRotate;

    /// <summary>How high it burns in this step.</summary>
    private float flames;

    public void ApplyDamage(ColInfo data)
    {
        // Counted before the check, so a shot at an enemy that can't be hurt just now counts as
        // well.
        GameController.Check_Shoot_Accuracy();
        if (!Touchable) return;
        CurrentDamageMissile = data.missile;
        CurrentDamageSlowMotion |= (data.force & HitForce.SlowMotion) != 0;
        CurrentDamageEject |= (data.force & HitForce.Throws) != 0;
        CurrentDamageFlamme |= (data.force & HitForce.Flames) != 0;
        int damage = data.force & HitForce.Damage;
        if (Hero.OnBuggy || Hero.OnSkate)
        {
            CurrentDamagePos = (CurrentDamagePos + data.pos) / 2;
            // Being run over replaces the sum instead of adding to it, and the flames lead
            // TakeHits to throw the enemy burning.
            CurrentDamage = 1000 + damage;
            CurrentDamageFlamme = true;
            return;
        }
        // The first hit sets the place, later ones move it halfway: at 0, 10 and 20 it goes 0, 5,
        // 12.5, so the latest weighs most.
        CurrentDamagePos = CurrentDamage == 0 ? data.pos : (CurrentDamagePos + data.pos) / 2;
        CurrentDamage += damage;
    }

    private void ForgetHits()
    {
        CurrentDamage = CurrentOBJCollision = 0;
        CurrentDamageEject = CurrentDamageFlamme = CurrentDamageSlowMotion = CurrentDamageMissile = false;
    }

    private void TakeHits(Vector3 p, float dt)
    {
        // While it has at least 1 of energy the shield answers alone: hits on the body cost no
        // life.
        if (Shield_Energy >= 1)
        {
            if (TheShieldScript is { CurrentDamage: > 0 } shield) HitShield(shield);
            return;
        }
        // One without life is passed over, so its points are given and it is counted just once.
        if (CurrentDamage <= 0 || Life < 1) return;
        // Sinks by a fifth per hit, but not below half of TargetPriority: from 1 with a priority
        // of 1 it goes 0.8, 0.64, 0.512, 0.5.
        PriorityTarget = MathF.Max(0.8f * PriorityTarget, 0.5f * TargetPriority);
        GameController.record_hit_bonus();
        GameController.Add_Score(50);
        // At a step of 0.02 s a damage of 3 adds 3. Above 4, do_offensive drops its calm, so a
        // battered enemy strikes back sooner.
        Enerve = MathF.Min(8, Enerve + dt * 50 * CurrentDamage);
        Life = Math.Max(0, Life - CurrentDamage);
        Cry(p);
        if (Life == 0)
        {
            GameController.Add_Score(IsMounted ? 1000 : Points);
            GameController.Heros_stat_nmi_destroyed++;
        }
        if (CurrentDamageSlowMotion) ShowImpactPoint();
        // The order decides when several apply: fire before a throw, a throw before plain death. A
        // deadly hit without either still sends it flying, under half the gravity.
        if (CurrentDamageFlamme)
        {
            choisi_etat_ejecte_flamme(ForceEjecteZ, ForceEjecteGravityFlamme);
            if (FeetOnGround) Blast(p);
        }
        else if (CurrentDamageEject)
        {
            choisi_etat_ejecte(ForceEjecteZ, ForceEjecteGravityKick);
        }
        else if (Life < 1)
        {
            choisi_etat_ejecte_flamme(ForceEjecteZ, 0.5f * ForceEjecteGravityFlamme);
        }
        else
        {
            choisi_etat_impact(50);
        }
        Flat_R = Flat_G = Flat_B = 1;
        GameController.PlayExtra3D(p, GameController.GCO.SOUND_choc, 0.5f, 1);
    }

    private void HitShield(ShieldEffectScript shield)
    {
        GameController.record_hit_bonus();
        GameController.Add_Score(50);
        if (shield.CurrentDamageSlowMotion) ShowImpactPoint();
        choisi_etat_impact_shield(shield.CurrentDamageEject || shield.CurrentDamageFlamme ? 100 : 50);
        // Damage beyond what is left is lost and doesn't reach the life; the body is open from the
        // next step on.
        Shield_Energy = Math.Max(0, Shield_Energy - shield.CurrentDamage);
        GameController.PlayExtra3D(Object.Position, GameController.GCO.SOUND_shield_enemy, 0.5f, 1);
        PriorityTarget = MathF.Max(0.5f * PriorityTarget, 0.25f * TargetPriority);
    }

    private void Cry(Vector3 p)
    {
        // TakeHits has lowered the life already, so this is true for the blow that kills. Animals
        // cry at other hits too, humans only at this one.
        bool isDead = Life == 0;
        var clips = GameController.GCO;
        float chance = 0.5f * Dice.Next();
        if (kind.IsAnimal)
        {
            GameController.PlayExtra3D(
                p, throat.Of(clips.SOUND_monsterdead), isDead ? 0.8f : 0.5f, MathF.Min(SoundPITCH + (isDead ? 1.3f : 1.8f) + chance, 4));
        }
        else if (kind.IsHuman && isDead)
            GameController.PlayExtra3D(p, clips.SOUND_humandead, 0.8f, MathF.Min(SoundPITCH + 0.8f + chance, 4));
    }

    private const float SmokeReach = 70;

    /// <summary>A blow in slow motion is worth a look.</summary>
    public void ShowImpactPoint()
    {
        if (!CanBeCameraJumped) return;
        var from = new Vector3(0, kind.View.PresentationPosY, -100);
        // Time hardly passes in the shot: from within the smoke of a blast it would show nothing else.
        if (GameController.IsBlastNear(Object.Position + Vector3.Transform(from, GameController.TheHeros!.Rotation), SmokeReach)) return;
        // Spent only when the shot is really taken; one given up for smoke leaves the chance to a
        // later hit.
        CanBeCameraJumped = false;
        GameController.TheCameraScript.SetCameraJumper(from, new Vector3(0, kind.View.PresentationLookY, 0), -1, Object, 0, 36);
    }

    // ---------- recoil ----------

    public void choisi_etat_impact(float s)
    {
        // A second hit starts the recoil anew.
        anime.Stop();
        Recoil(s, 60);
        anime.Play(kind.Acts.ANIME_impact);
        // Noted by hand, as the clip was started on anime directly; choisi_etat_mort compares this
        // name.
        LastAnimationName = kind.Acts.ANIME_impact;
    }

    /// <summary>
    /// The body only flinches behind its shield: the same recoil with a smaller turn and no clip.
    /// </summary>
    public void choisi_etat_impact_shield(float s) => Recoil(s, 40);

    private void Recoil(float s, float degrees)
    {
        Begin(StateEnemy.ETAT_impact);
        Speed.Z = -s;
        ExtraRotation = Maths.Euler(0, IsOdds(0.5f) ? degrees : -degrees, 0);
    }

    private ref float FlamesLeft => ref VarF[0];

    private ref float TumbleRate => ref VarF[1];

    public void choisi_etat_ejecte(float s, float g)
    {
        Throw(StateEnemy.ETAT_ejecte, 0.8f);
        Speed.Z = -s;
        Gravity = g;
    }

    public void choisi_etat_ejecte_flamme(float s, float g)
    {
        Throw(IsMounted ? StateEnemy.ETAT_ejecte_flamme_bike : StateEnemy.ETAT_ejecte_flamme, 0.5f);
        // After Throw, whose Begin enters the state; Burn counts these two seconds down.
        FlamesLeft = 2;
        if (!IsMounted)
        {
            Gravity = g;
            Speed.Z = -s;
            return;
        }
        // Flung along the robot's own course at three times its speed over the ground. Its own
        // Speed is zeroed, so that FlyOff alone carries it.
        SpeedEject = 3 * Flat(Vector3.Transform(Hero.Speed, Hero.CurrentOrientation));
        Gravity = 150;
        Speed = Vector3.Zero;
        EjecteRotate = new Vector3(0, 720 * Dice.Next() - 360, 0);
    }

    /// <param name="turn">How far it turns to fly off ahead of the robot.</param>
    private void Throw(StateEnemy state, float turn)
    {
        Begin(state);
        // Turns it towards facing the robot, so that the negative Speed.Z of the callers drives it
        // away from there.
        CurrentOrientation = Maths.Blend(CurrentOrientation, Hero.CurrentOrientation * Maths.Euler(0, 180, 0), turn);
        TumbleRate = Dice.Range(5f, 20f);
        IsFlyingNow = false;
        AnimeCrossFade(kind.Acts.ANIME_dead1, 0.1f);
    }

    private void Tumble(float dt)
    {
        // ApplyDamage ignores hits from here on, so it can't be struck again in flight.
        Touchable = false;
        if (Gravity > 0)
        {
            // In degrees: 0.02 s at a gravity of 100 and a rate of 10 turn it by 20, and roll it
            // by 8.
            float n = dt * Gravity * TumbleRate;
            ExtraRotation = Quaternion.Normalize(ExtraRotation * Maths.Euler(0, n, 0.4f * n));
        }
        else
        {
            Straighten(2 * dt);
        }
        Glide(dt);
        if (!HasLanded) return;
        if (Life > 0) Settle();
        else choisi_etat_mort();
    }

    private void FlyOff(ref Vector3 p, float dt)
    {
        p += SpeedEject * dt;
        SpeedEject = Maths.Ease(SpeedEject, Vector3.Zero, dt);
        Straighten(2 * dt);
        CurrentOrientation = Quaternion.Normalize(CurrentOrientation * Maths.Euler(2 * dt * EjecteRotate));
        // The life isn't asked: whoever is thrown off a mount dies on landing.
        if (HasLanded) choisi_etat_mort();
    }

    private void Burn(Vector3 p, float dt)
    {
        Touchable = false;
        FlamesLeft -= dt;
        if (FlamesLeft <= 0) return;
        // Runs from 2 down to 0, but draw_flamme cuts it to 1: full flames for a second, then a
        // second of dying down.
        flames = FlamesLeft;
        Flat_R = 1 + flames;
        // Between yellow and red, but softly: it shines so bright that the whole picture glows with it.
        Flat_G = (1 + flames) * ((GameController.VblCounter_Display & 1) == 1 ? 0.5f : 0.4f);
        Flat_B = 0;
        Smoke(p);
    }

    private void Smoke(Vector3 p)
    {
        // One puff in eight calls, beginning with the first if Cpt is 0.
        if (Cpt++ % 8 != 0) return;
        var at = Dice.InDisc() * 5;
        GameController.myStructManager.insert_smoke(p + new Vector3(at.X, 0, at.Y), 0.04f * Radius, Vector3.Zero, 30, EffectList.Darkening);
    }

    private void Blast(Vector3 p)
    {
        GameController.myStructManager.insert_explosion2(p, 0.6f);
        Boom(p);
    }

    private static void Boom(Vector3 at)
    {
        GameController.PlayExtra3D(at, GameController.GCO.SOUND_explo, 1, 0.5f + 0.5f * Dice.Next());
        GameController.TheCameraScript.SetCameraChoc3D(at, 2, 2);
        GameController.myStructManager.insert_light(at, 1, 0.3f, 0.06f, 4, 200, 1);
    }

    public void draw_flamme(float level)
    {
        level = Math.Clamp(level, 0, 1);
        var light = new Color(level, level, level, level);
        foreach (var point in OffsetFlamme)
        {
            // The size is drawn anew per flame and call, which makes them flicker: 0.1 to 0.2 at
            // full level.
            float size = 2 * level * (0.05f + 0.05f * Dice.Next());
            EffectSprites.DrawFlame(Object.TransformPoint(point), size, size, light);
        }
    }

    // ---------- the end ----------

    private ref float Opacity => ref VarF[7];

    public void choisi_etat_mort()
    {
        Begin(StateEnemy.ETAT_dead1);
        // It fell in the air already, and doesn't get up to fall once more.
        if (LastAnimationName != kind.Acts.ANIME_dead1) AnimeCrossFade(IsOdds(0.5f) ? kind.Acts.ANIME_dead1 : kind.Acts.ANIME_dead2, 0.5f);
        var middle = Object.Position + new Vector3(0, TargetOffsetY, 0);
        GameController.InsertNewExplo(middle, IsOdds(0.5f) ? 0 : 2, 3);
        Boom(middle);
        GuardBaseY *= 0.8f;
        // Set after Begin; Fade takes it down to 0 and then removes the enemy.
        Opacity = 1;
        // Half of them leave nothing. The others leave POWER if it has been long enough in coming,
        // or else a bonus by chance.
        if (!IsOdds(0.5f)) return;
        var gift = GameController.PowerUp_Delay >= 900 ? BonusScript.BonusType.POWER : (BonusScript.BonusType)Dice.Range(0, 5);
        GameController.InsertBonus(Object.Position, gift, false);
    }

    /// <summary>Lies, then sinks into the ground and fades.</summary>
    /// <returns>False: it has gone.</returns>
    private bool Fade(Vector3 p, float dt)
    {
        Touchable = false;
        Flat_R = Flat_G = Flat_B = 0.2f;
        Slow(dt);
        Straighten(2 * dt);
        // Lies still until its clip has ended; out of view it doesn't wait for that.
        if (anime.IsPlaying && IsVisible) return true;
        StateTime += 3 * dt;
        GuardBaseY -= 6 * dt;
        // From 1 this takes two seconds, in which the body sinks by 12.
        Opacity -= 0.5f * dt;
        if (Opacity < 0)
        {
            Opacity = 0;
            // The caller learns of it by the false and should do nothing more with this enemy in
            // the step.
            DeleteNMI();
            return false;
        }
        if (StateTime < 4) Smoke(p);
        return true;
    }
}
