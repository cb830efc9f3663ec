/*
 * Runs a boss frame by frame, from its entrance to the end of its death. Process counts down anger
 * and protection, takes hits, runs the current state, paints the model and then records spheres
 * and lock targets. Position and angles travel through these steps in a Pose passed by ref. Etat
 * picks the state, Enter changes it and starts the matching animation, and HasEnded tells when
 * that has run through. GV.Boss_Energie also marks the stage of death: 0 while dying, -1 once the
 * level is won.
 */
using System.Numerics;
using Tarvik.Engine;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;

namespace Tarvik;

public abstract partial class Tvk1Boss
{
    /// <summary>
    /// The force that tells a missile from other shots. On its own target it gets through
    /// Invincible_Cpt and costs the boss 10 / 4, thus 2, of its energy.
    /// </summary>
    private const int MissileForce = 10;
    private const int HitFlashFrames = 4;
    private const int HitFlashRhythm = 24;

    /// <summary>Of the light that beats on a weak point, and how far before the part it hangs.</summary>
    private const float BeaconSize = 4.5f;
    private const float BeforeThePart = 30;

    /// <summary>Every other frame while nothing can harm it: so large a figure must not flash harder.</summary>
    private static readonly Color Shimmer = new(0.9f, 0.95f, 1.15f);

    /// <summary>One frame; true when the boss is to go.</summary>
    protected bool Process(BOSS_STRUCTURE b)
    {
        // A working copy: the steps below change the pose, and the model gets it at the end,
        // unless the frame returns true before that.
        var pose = new Pose { Position = b.ox.Position, Angles = b.ox.LocalEuler };
        b.script.SetGlobalVisibility(true);
        // Anger fades by 1 every 16th frame, protection by 1 every frame, so the 70 of one hit
        // last 1120 frames.
        if ((Frame & 15) == 0 && b.Enerve_Cpt > 0) b.Enerve_Cpt--;
        if (b.Invincible_Cpt > 0) b.Invincible_Cpt--;
        // A missile opens TakeHits even while Invincible_Cpt runs, but not during the entrance,
        // nor once the energy is below 1: a dying boss must not be hit and die again.
        bool missileHit = b.Etat != GV.ETAT_BOSS_ARRIVE && GV.Boss_Energie >= 1 && IsHitByMissile(b);
        // The integer halving comes first: a GaugeScale of 10 gives 40 of a full 120, one of 9
        // gives 32 of 108. It smokes in roughly the last third.
        if ((Frame & 15) == 0 && GV.Boss_Energie > 0 && GV.Boss_Energie < 8 * (GaugeScale / 2)) SmokeSomewhere(b);
        if (missileHit || b.Invincible_Cpt == 0) TakeHits(b, ref pose);
        Deflect(b.Objet_Collision_Defensive);

        // After the hits, so that a state entered by a hit runs its first frame at once, and
        // before Paint, since Reel sets the flash that Paint shows.
        RunState(b, ref pose);
        Tvk1Anime.apply_animation(b.Anime);
        Tvk1Anime.next_animation(b.Anime);
        Paint(b, in pose);
        if (GV.Boss_Energie > 0) Tvk1Boss1.process_broken_boss_arc(b.Broken, 2);
        var tint = GV.Current_Master_Track_RGB;
        // Perish sets the energy to -1, and the boss then stays until the tint is black as well.
        // Returning here leaves out its spheres and targets for this frame.
        if (tint.R == 0 && tint.G == 0 && tint.B == 0 && GV.Boss_Energie < 0) return true;

        Tvk1Collisio.record_objet_collision_defensive(b.Objet_Collision_Defensive);
        foreach (var weak in b.Objet_Collision_Defensive_Weak) Tvk1Collisio.record_objet_collision_defensive(weak);
        // In the frame of its death TakeHit has just freed the locks, and they must not be
        // recorded again.
        if (b.Etat != GV.ETAT_BOSS_MORT && b.Etat != GV.ETAT_BOSS_ARRIVE && !pose.JustDied) OfferTargets(b);
        b.ox.Position = pose.Position;
        b.ox.LocalEuler = pose.Angles;
        CastShadow(b, pose.Position);
        return false;
    }

    /// <summary>
    /// Asks for the force alone, not whether the missile was meant for this weak point; TakeHits
    /// settles that by the lock.
    /// </summary>
    private static bool IsHitByMissile(BOSS_STRUCTURE b)
    {
        foreach (var weak in b.Objet_Collision_Defensive_Weak)
        {
            if (weak.Flag_Collision != 0 && weak.Force >= MissileForce) return true;
        }
        return false;
    }

    private void SmokeSomewhere(BOSS_STRUCTURE b)
    {
        var part = b.Anime.skeleton.Ox[GV.my_rand() % b.Nb_O];
        float x = 0.3f * GV.my_frand();
        float z = 0.3f * GV.my_frand();
        SmokeFrom(b, part, new Vector3(x, 0.01f * (-20 * GV.my_frand() - 20), z));
    }

    private void Paint(BOSS_STRUCTURE b, in Pose pose)
    {
        // The shimmer goes before the flash: while it lasts, a white flash in the pose is not
        // shown.
        bool shimmers = b.Invincible_Cpt > 0 && b.Etat != GV.ETAT_BOSS_MORT && b.Etat != GV.ETAT_BOSS_ARRIVE;
        b.script.SetShade(shimmers && (Frame & 1) != 0 ? Shimmer : Color.White);
        if (!shimmers && pose.Flash is { } flash) b.script.SetFlat(flash.R, flash.G, flash.B);
        else b.script.SetFlat(-1, -1, -1);
    }

    private void OfferTargets(BOSS_STRUCTURE b)
    {
        for (int k = 0; k < b.Lock.Length; k++)
        {
            var part = b.Objet_Collision_Defensive_Weak[k].Liste_Objet[0].Objet3D!;
            // A weak point that is out of sight gets neither lock nor beacon, so the player isn't
            // sent after it.
            if (!b.script.GetLocalVisibility(part.Name)) continue;
            Tvk1Lock.update_lock_info(part.T.Position, part.T, b.Lock[k]);
            Tvk1Lock.record_lock_info(b.Lock[k]);
            Beat(b.Beacons[k], part.T.Position);
        }
    }

    /// <summary>Shows where shots do harm.</summary>
    private static void Beat(GV.SPRITE_3D beacon, Vector3 place)
    {
        var way = Tarvik1GameController.TheCamera.Position - place;
        float strength = 0.6f + 0.4f * GV.my_sin((uint)(64 * Frame));
        // Moved towards the camera so that the part doesn't hide the light; with the camera right
        // at the part it stays in place.
        beacon.pos_univers = place + Maths.NormalizeOrZero(way) * BeforeThePart;
        beacon.scale = new Vector3(BeaconSize, BeaconSize, 1);
        beacon.color = new Color(strength, 0.6f * strength, 0.2f * strength);
        beacon.n = (int)EnumSprite.SPRtarvik1.SPR_LIGHT;
        Tvk1Insert.DirectSprite(beacon, AdditiveLayer);
    }

    /// <summary>What strikes the armour flies off it in sparks: it does no harm there.</summary>
    private static void Deflect(GV.OBJET_COLLISION armour)
    {
        if (armour.Flag_Collision == 0 || armour.Flag_Qui != 0) return;
        var shot = armour.Collision_Sphere_Decor;
        var away = 2 * Maths.NormalizeOrZero(shot - armour.Collision_Sphere_Defensive) + new Vector3(0, 1, 0);
        for (int side = -1; side <= 1; side++)
            Tvk1Insert.insert_explosion_rapide(shot, Tvk1Insert.ExplosionSprite, 0.1f, 0.1f, away + new Vector3(2 * side, 0, 0));
    }

    // ---------- hits ----------

    private void TakeHits(BOSS_STRUCTURE b, ref Pose pose)
    {
        for (int k = 0; k < b.Objet_Collision_Defensive_Weak.Length; k++)
        {
            var weak = b.Objet_Collision_Defensive_Weak[k];
            if (weak.Flag_Collision == 0) continue;
            // A missile whose lock matches keeps its force of 10 and the lock is made ready again;
            // any other is put to 0 and dropped by the test below.
            if (weak.Force == MissileForce)
            {
                // A missile counts only on the weak point that it was sent to.
                if (b.Lock[k].Missile_Ptr != null && b.Lock[k].Missile_Ptr == weak.Structure) RearmLock(b.Lock[k]);
                else weak.Force = 0;
            }
            // What is left: a force of 1 or 2 on a boss with anger above 256 costs no energy but
            // provokes an attack. Otherwise it goes to TakeHit.
            if (weak.Force == 0) continue;
            // The other weak point may just have been its death: it must not fight on with no energy.
            if (weak.Force <= 2 && b.Enerve_Cpt > Angry && GV.Boss_Energie > 0) ChooseAttack(b);
            else TakeHit(b, (int)weak.Force, ref pose);
        }
    }

    private static void RearmLock(GV.LOCK_INFO target)
    {
        Tvk1Lock.free_lock_info(target);
        Tvk1Lock.init_lock_info(target, 1, 0, 0, 0, 50);
    }

    private void TakeHit(BOSS_STRUCTURE b, int force, ref Pose pose)
    {
        b.Cpt = 0;
        // Before the energy falls, so parts drop with the hit after the one that passed their
        // threshold.
        BreakUp(b);
        Enter(b, GV.ETAT_BOSS_CHOC);
        Groan(pose.Position);
        Tvk1Camera.Set_Camera_Choc(200, 10);
        // From calm, four quick hits bring 280 and pass Angry, 256; three bring only 210.
        b.Enerve_Cpt += AngerOfAHit;
        Tvk1Tableau.record_hit_bonus();
        GV.The_Heros_Data.Score += GV.Point250;
        // The division is an integer one: a force of 3 gives 0 and still counts as 1, a missile's
        // 10 gives 2.
        GV.Boss_Energie -= Math.Max(1, force / 4);
        // A robot without energy can't win: the boss is held at 1 or more and doesn't die.
        if (GV.The_Heros_Data.Energie <= 0) GV.Boss_Energie = Math.Max(1, GV.Boss_Energie);
        if (GV.Boss_Energie >= 1) return;

        foreach (var target in b.Lock) Tvk1Lock.free_lock_info(target);
        Tvk1Camera.Set_Camera_Choc_Force(2000, 10);
        // Exactly 0, however far the hit went below: Perish waits for 0 to end the level, and -1
        // has its own meaning.
        GV.Boss_Energie = 0;
        Roar(pose.Position, Game.SAMPLE_drag4, b.Boss_Channel);
        b.Invincible_Cpt = 100;
        b.Cpt_Bonus_Gold = 0;
        Enter(b, GV.ETAT_BOSS_MORT);
        pose.JustDied = true;
        GV.Difficulty_Nb_Sbire = 0;
        GV.The_Heros.Can_Joy = 0;
        GV.The_Heros_Data.Score += GV.Point5000;
        Tarvik1GameController.cdda_stop(0);
        GV.Time_Is_On = 0;
        Tvk1Heros.compte_time_bonus();
        Tarvik1GameController.KeepWonLevel();
    }

    // ---------- breaking up ----------

    /// <summary>Drops every level whose threshold the energy was below before this hit.</summary>
    protected void BreakUp(BOSS_STRUCTURE b)
    {
        var broken = b.Broken;
        if (broken.Current_Broken_Level == broken.Nb_Broken_Level) return;
        int full = 12 * GaugeScale;
        int step = full / (broken.Nb_Broken_Level + 1);
        int threshold;
        do
        {
            // With a GaugeScale of 10 and three levels, step is 30 and the thresholds are 90, 60
            // and 30. At energy 50 the loop breaks two levels and stops at 30; an energy equal to
            // a threshold breaks nothing. After the third level the threshold is 120 - 4 * 30 = 0,
            // which ends the loop.
            threshold = full - (broken.Current_Broken_Level + 1) * step;
            if (GV.Boss_Energie < threshold) BreakLevel(b);
        }
        while (GV.Boss_Energie < threshold);
    }

    private void BreakLevel(BOSS_STRUCTURE b)
    {
        var broken = b.Broken;
        if (broken.Current_Broken_Level < Breakages.Length)
        {
            var breakage = Breakages[broken.Current_Broken_Level];
            for (int i = 0; i < breakage.Parts.Length; i++)
            {
                var part = Part(b, PartIndex(b, breakage.Parts[i]));
                Tvk1Boss1.boss_perds(b.script, b.Objet_Collision_Defensive, part);
                if (i == 0) Tvk1Boss1.insert_broken_boss_arc(broken, part, breakage.ArcScale);
            }
            if (breakage.FreedLock >= 0) Tvk1Lock.free_lock_info(b.Lock[breakage.FreedLock]);
        }
        broken.Current_Broken_Level++;
        Roar(b.ox.Position, Game.SAMPLE_drag4, b.Boss_Channel);
        // Comes after the increment, so with three levels the values are about 0.83, 0.67 and 0.5.
        b.script.SetIntensite(1 - 0.5f * broken.Current_Broken_Level / broken.Nb_Broken_Level);
        foreach (var part in b.Anime.skeleton.Ox)
        {
            Tvk1Insert.insert_explosion_gravity(part.T.Position, 1.5f, 60, 2);
            float x = 0.3f * GV.my_frand();
            float y = 0.01f * (20 * GV.my_frand() + 20);
            Tvk1Insert.insert_fumee(part.T.Position, new Vector3(x, y, 0.3f * GV.my_frand()), 31, 1.5f, 1);
        }
        Tvk1Camera.Set_Camera_Choc_Force(500, 10);
    }

    // ---------- states ----------

    private void RunState(BOSS_STRUCTURE b, ref Pose pose)
    {
        switch (b.Etat)
        {
            case GV.ETAT_BOSS_STATIC:
                Breathe(b);
                Watch(b, ref pose);
                break;
            case GV.ETAT_BOSS_CHOC:
                Reel(b, ref pose);
                break;
            case GV.ETAT_BOSS_MORT:
                Perish(b, ref pose);
                break;
            case GV.ETAT_BOSS_ARRIVE:
                ComeIn(b, ref pose);
                break;
            case GV.ETAT_BOSS_TOURNE_DROITE or GV.ETAT_BOSS_TOURNE_GAUCHE:
                Breathe(b);
                Turn(b, ref pose);
                break;
            case GV.ETAT_BOSS_PARADE:
                Breathe(b);
                b.Invincible_Cpt = 10;
                pose.TurnToHeros(b, 1 / 64f);
                if (HasEnded(b)) Enter(b, GV.ETAT_BOSS_STATIC);
                break;
            default:
                Attack(b, b.Etat - GV.ETAT_BOSS_ATTACK1, ref pose);
                if (!HasEnded(b)) break;
                Enter(b, GV.ETAT_BOSS_STATIC);
                b.Cpt = 0;
                // An attack that runs to its end spends the anger, and the protection that
                // SetAttack gave an angry boss.
                b.Invincible_Cpt = 0;
                b.Enerve_Cpt = 0;
                break;
        }
    }

    /// <summary>
    /// 32 of the 4096 parts of a turn are about 2.8 degrees to either side.
    /// </summary>
    private static bool IsAimed(float bearing) => bearing is > -32 and < 32;

    /// <summary>A fired-at boss may see it coming.</summary>
    private static void DodgeNowAndThen(BOSS_STRUCTURE b)
    {
        // Tried on every 32nd frame while the robot attacks. 161 to 255 are 95 of 256 values, so a
        // good third of the tries bring protection.
        if ((Frame & 31) == 0 && GV.The_Heros.Action_Offensive != 0 && (GV.my_rand() & 255) >= 161) b.Invincible_Cpt = 30;
    }

    private void Watch(BOSS_STRUCTURE b, ref Pose pose)
    {
        Idle(b);
        DodgeNowAndThen(b);
        b.Cpt++;
        float bearing = pose.Bearing;
        if (IsAimed(bearing) && GV.The_Heros.Touchable > 0 && (GV.my_rand() & 255) > 128)
        {
            ChooseAttack(b);
            return;
        }
        if (b.Anime.key_current > b.Anime.key_start_animation + 1)
        {
            if (bearing < -32) Enter(b, GV.ETAT_BOSS_TOURNE_GAUCHE);
            else if (bearing > 32) Enter(b, GV.ETAT_BOSS_TOURNE_DROITE);
        }
        RoarNowAndThen(b, pose.Position);
    }

    private void Turn(BOSS_STRUCTURE b, ref Pose pose)
    {
        // Taken before TurnToHeros, so the tests below go by the facing at the start of the frame.
        float bearing = pose.Bearing;
        DodgeNowAndThen(b);
        b.Cpt++;
        RoarNowAndThen(b, pose.Position);
        pose.TurnToHeros(b, 1 / 16f);
        if (IsAimed(bearing) && GV.The_Heros.Touchable > 0 && (b.Enerve_Cpt > Angry || (GV.my_rand() & 128) != 0))
        {
            ChooseAttack(b);
            return;
        }
        if (!HasEnded(b)) return;
        Stomp(pose.Position);
        Tvk1Camera.Set_Camera_Choc_Force(300, 10);
        // HasEnded reads this count: without the reset the boss would stomp again in the very next
        // frame. If still off the mark, it turns for another cycle.
        b.Anime.nb_cycle_animation = 0;
        if (IsAimed(bearing)) Enter(b, GV.ETAT_BOSS_STATIC);
    }

    private void Reel(BOSS_STRUCTURE b, ref Pose pose)
    {
        b.Cpt++;
        // However fast the hits follow each other, so large a figure turns white less than three times a second.
        bool isStruck = b.Cpt <= HitFlashFrames;
        // A hit at frame 100 shows white from 100 to 103. One at 110 shows nothing, as only 10
        // frames have passed. One at 122 is still within its four frames at 124, when the 24 are
        // over, and shows white at 124 and 125.
        if (isStruck && Frame - b.Flash_Frame >= HitFlashRhythm) b.Flash_Frame = Frame;
        if (isStruck && Frame - b.Flash_Frame < HitFlashFrames) pose.Flash = Color.White;
        if ((Frame & 63) == 0 && GV.The_Heros.Action_Offensive != 0 && (GV.my_rand() & 255) >= 161)
        {
            b.Invincible_Cpt = 30;
            Enter(b, GV.ETAT_BOSS_PARADE);
        }
        else if (HasEnded(b))
        {
            Enter(b, GV.ETAT_BOSS_STATIC);
        }
    }

    private void ComeIn(BOSS_STRUCTURE b, ref Pose pose)
    {
        b.Invincible_Cpt = 60;
        b.Cpt++;
        Tvk1Tableau.record_message_error("HOLD YOUR FIRE", 10);
        Arrive(b, ref pose);
        if (Passes(b, RoarKey)) Roar(pose.Position, Game.SAMPLE_drag1, b.Boss_Channel);
        if (!HasEnded(b)) return;
        Enter(b, GV.ETAT_BOSS_STATIC);
        b.Cpt = 0;
        GV.Time_Is_On = 1;
    }

    // ---------- death ----------

    private void Perish(BOSS_STRUCTURE b, ref Pose pose)
    {
        b.script.SetIntensite(DeathBrightness);
        // Renewed in each frame, so ordinary shots don't reach TakeHits during the death.
        b.Invincible_Cpt = 100;
        Die(b, ref pose);
        if (GV.Boss_Energie < 0) return;
        if ((Frame & 31) == 0 && (GV.my_rand() & 255) > 128 && b.Anime.key_current < RattleKey) Groan(pose.Position);
        if ((Frame & 3) == 0 && !HasEnded(b) && (GV.my_rand() & 255) > 128) ExplodeNextPart(b, pose.Position);
        if (Passes(b, BurstKey)) Burst(b, pose.Position);
        // Needs the animation to be over, the energy to be still 0, so that this happens once, and
        // a robot with energy left. Without that the level isn't won and the boss stays.
        if (!HasEnded(b) || GV.Boss_Energie != 0 || GV.The_Heros_Data.Energie <= 0) return;
        GV.Boss_Energie = -1;
        EndOfLevel();
    }

    private static void ExplodeNextPart(BOSS_STRUCTURE b, Vector3 position)
    {
        Flash(1, 0, 0);
        // Successive calls go through the parts in turn, with a roar each time part 0 comes up.
        int index = b.Cpt++ % b.Nb_O;
        if (index == 0) Roar(position, Game.SAMPLE_drag4, b.Boss_Channel);
        var pos = Part(b, index).Position;
        Tvk1Insert.insert_explosion(pos, Tvk1Insert.ExplosionSprite, 3, 3, default, 1, 1, 1);
        Tvk1Insert.insert_explosion_gravity(pos, 1.5f, 60, 2);
        // Every fourth explosion drops gold; TakeHit set the counter to 0.
        if ((++b.Cpt_Bonus_Gold & 3) == 0) Tvk1Insert.insert_bonus(pos, GV.BONUS_gold, 1);
        float x = 0.3f * GV.my_frand();
        float z = 0.3f * GV.my_frand();
        Tvk1Insert.insert_fumee(pos, new Vector3(x, 0.01f * (20 * GV.my_frand() + 20), z), 31, 2, 1);
        Tarvik1GameController.PlayExtra3D(pos, Game.SAMPLE_explode1, 1, -(3800 + (GV.my_rand() & 1023)), false);
        Tvk1Camera.Set_Camera_Choc_Force(500, 10);
    }

    private static void Burst(BOSS_STRUCTURE b, Vector3 position)
    {
        Roar(position, Game.SAMPLE_drag4, b.Boss_Channel);
        for (int i = 1; i < b.Nb_O; i++)
        {
            float x = 0.9f * GV.my_frand();
            float z = 0.9f * GV.my_frand();
            Tvk1Insert.insert_fumee(Part(b, i).Position, new Vector3(x, 0.4f + 0.4f * GV.my_frand(), z), 15, 3.2f, 1);
        }
        Tvk1Camera.Set_Camera_Choc_Force(1000, 10);
        Tarvik1GameController.PlayExtra3D(position, Game.SAMPLE_chocboss, 1, -500, false);
    }
}
