/*
 * Runs the robot's booster, shock, shield and two lasers, which share one fuel gauge and one sound
 * voice. InstallWeapons makes the arcs, emitters and hit bodies once the skeleton exists, and
 * FreeWeapons gives them back. In play, the Step methods advance the counters and set the flash
 * colour, and DrawArcs draws shock and shield once the robot has its place. StepLasers starts a
 * laser from the hold count and the gauge, then calls gere_extra_laser or gere_opaii_laser, which
 * shape the beams and move a hit body along each. The state is kept in GV.The_Heros.
 */
using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik;

/// <summary>
/// Lasers, shield, shock and booster. Fire held for 41 frames lets out the side lasers once the gauge has charged to
/// 128, and the charged laser once it is full.
/// </summary>
public static partial class Tvk1Heros
{
    /// <summary>
    /// Compared with Joy_A_Cpt, which StepLasers clears when it refuses a laser and BurnFuel clears
    /// when the gauge runs dry, so the next start needs a whole new hold.
    /// </summary>
    private const int HoldToFire = 41;
    /// <summary>
    /// From here the side lasers may start, and charging slows from one unit in 8 frames to one in
    /// 32: 0 to 128 takes about 1024 frames, 128 to 142 about 448 more.
    /// </summary>
    private const int SideLaserFuel = 128;
    /// <summary>
    /// The side lasers start below this and the charged laser exactly at it, so no level of the
    /// gauge can start both.
    /// </summary>
    private const int FullFuel = 142;

    // The side lasers' emitters come in, fire and go out again.
    private const int LaserOff = 0;
    private const int LaserClosingIn = 1;
    private const int LaserFiring = 2;
    private const int LaserMovingOut = 3;

    // The charged laser fires or it doesn't.
    private const int ChargedLaserOn = 1;

    /// <summary>
    /// Coming in from 80 at 1.5 a frame, the emitters reach 9.5 after 47 frames and begin to fire;
    /// 47 frames outward bring them back to 80.
    /// </summary>
    private const float OrbitOutside = 80;
    private const float OrbitInside = 10;
    private const float OrbitSpeed = 1.5f;

    private const int BeamPoints = 9;
    /// <summary>
    /// The beam counters rise by 2 a frame up to this, so a beam is fully grown after 32 frames.
    /// </summary>
    private const int BeamGrowth = 64;
    private const float LaserBodyRadius = 50;
    private const float HumPitch = -800;

    /// <summary>Where the three charged beams run round the robot's axis.</summary>
    private static readonly Vector2[] ChargedBeams = [new(0, 10), new(10, -10), new(-10, -10)];

    /// <summary>
    /// Masks on this counter set the rhythms below: &amp; 3 is zero in one frame of four, &amp; 7
    /// in one of eight.
    /// </summary>
    private static int Frame => Tarvik1GameController.VblCounter_Display;

    private static bool IsOddFrame => (Frame & 1) != 0;

    /// <summary>Starts the booster.</summary>
    public static void active_heros_booster() => GV.The_Heros.Booster_Energie = 300;

    // ---------- making ----------

    /// <summary>Arcs, emitters and bodies of the weapons, made anew at level start.</summary>
    private static void InstallWeapons()
    {
        var heros = GV.The_Heros;
        // These arcs must exist before calcul_choc_arc_electrique_heros writes their keys. That
        // method also picks parts from heros.Anime.skeleton, so the robot's animation has to be
        // installed first.
        for (int i = 0; i < 8; i++) heros.Liste_Arc_Electrique[i] = Tvk1ArcElectric.request_arc_electrique(3, 0, 0, 0.5f, 1);
        calcul_choc_arc_electrique_heros();
        // The first four arcs take keys 0 to 12 for closed rings, the last two only keys 0 and 2
        // for straight axes; calcul_heros_shield and DrawArcs rely on this order.
        for (int i = 0; i < 6; i++)
        {
            heros.Shield_Arc_Electrique[i] = i < 4
                ? Tvk1ArcElectric.request_arc_electrique(13, 0, 1, 0.5f, 0)
                : Tvk1ArcElectric.request_arc_electrique(3, 0, 0.5f, 1, 0);
        }
        heros.Shield_Cpt = 0;
        heros.Shield_Pas = 0;
        // A channel below 0 means that no voice is held.
        heros.Channel_Shield = -1;
        heros.Channel_Laser = -1;
        for (int i = 0; i < 4; i++)
        {
            // Four emitters are made whatever the weapon level, because gere_extra_laser reads the
            // level anew each frame and shows as many as it asks for.
            var emitter = Templates.Instantiate("laserprefab")!;
            emitter.LocalScale = new Vector3(2);
            emitter.SetActive(false);
            heros.Liste_Extra_Laser[i] = emitter;
            heros.Extra_Laser_Collision[i] = RequestLaserBody(force: 3);
            heros.Liste_Extra_Laser_Arc[i] = Tvk1ArcElectric.request_arc_electrique(BeamPoints, 1, 0, 1, 0.5f);
            heros.Opaii_Laser_Collision[i] = RequestLaserBody(force: 4);
            heros.Liste_Opaii_Laser_Arc[i] = Tvk1ArcElectric.request_arc_electrique(BeamPoints, 1, 1, 1, 0.5f);
        }
        heros.Extra_Laser_Flag = LaserOff;
        heros.Extra_Laser_Fuel = 0;
        heros.Opaii_Laser_Flag = LaserOff;
    }

    /// <summary>
    /// Qui is 0 here as on the robot's own defensive bodies; only the force differs between the
    /// side lasers (3) and the charged one (4).
    /// </summary>
    private static GV.OBJET_COLLISION RequestLaserBody(uint force)
    {
        var body = Tvk1Collisio.request_objet_collision_directe(LaserBodyRadius, GV.TEXTURE_fer);
        body.Qui = 0;
        body.Peut_Toucher_Heros = 0;
        body.Force = force;
        return body;
    }

    /// <summary>
    /// Mirrors InstallWeapons in its counts: whatever is requested there has to be released here.
    /// </summary>
    private static void FreeWeapons()
    {
        var heros = GV.The_Heros;
        for (int i = 0; i < 4; i++)
        {
            heros.Liste_Extra_Laser[i].DestroyAtOnce();
            Tvk1Collisio.free_objet_collision(heros.Extra_Laser_Collision[i]);
            Tvk1Collisio.free_objet_collision(heros.Opaii_Laser_Collision[i]);
            Tvk1ArcElectric.free_arc_electrique(heros.Liste_Extra_Laser_Arc[i]);
            Tvk1ArcElectric.free_arc_electrique(heros.Liste_Opaii_Laser_Arc[i]);
        }
        foreach (var arc in heros.Liste_Arc_Electrique) Tvk1ArcElectric.free_arc_electrique(arc);
        foreach (var arc in heros.Shield_Arc_Electrique) Tvk1ArcElectric.free_arc_electrique(arc);
    }

    // ---------- booster, shock, shield ----------

    /// <summary>The countdown of the booster, at the beginning of the frame.</summary>
    private static void StepBooster()
    {
        var heros = GV.The_Heros;
        if (heros.Booster_Energie < 1) return;
        heros.Booster_Energie--;
        // Flash simply overwrites the colour, so a shock or shield flash set later in the same
        // frame replaces this red.
        if (IsOddFrame && GV.The_Heros_Data.Energie > 0) Flash(1, 0, 0);
    }

    /// <summary>The countdown, flash and sound of an electric shock, before the state's own work.</summary>
    private static void StepShock(Vector3 position)
    {
        var heros = GV.The_Heros;
        if (heros.Electrique_Cpt < 1) return;
        heros.Electrique_Cpt--;
        // New parts and directions are picked every fourth frame; in between, the same sparks stay
        // on their parts.
        if ((Frame & 3) == 0) calcul_choc_arc_electrique_heros();
        if (IsOddFrame && heros.Invincible == 0) Flash(0.25f, 0.5f, 1);
        if ((Frame & 7) == 0)
            Tarvik1GameController.PlayExtra3D(position, Tarvik1GameController.GCO.SAMPLE_impact, 1, -(3800 + (GV.my_rand() & 255)), false);
    }

    /// <summary>The countdown, flash and sound of the shield, before the robot moves.</summary>
    private static void StepShield()
    {
        var heros = GV.The_Heros;
        heros.Shield_Cpt += heros.Shield_Pas;
        if (heros.Shield_Cpt < 1)
        {
            // Holding the count at 0 keeps a negative Shield_Pas from driving it further down, so
            // a later positive step takes effect at once. ReleaseVoice does nothing once the
            // channel is -1, so it may run in each idle frame.
            heros.Shield_Cpt = 0;
            ReleaseVoice(ref heros.Channel_Shield);
            return;
        }
        if (heros.Channel_Shield < 0)
        {
            heros.Channel_Shield = Tarvik1GameController.get_channel_locked(false);
            Tarvik1GameController.PlayExtra2D(heros.Channel_Shield, Tarvik1GameController.GCO.SAMPLE_shieldx, 0.5f, 0.5f, false);
        }
        if (IsOddFrame && heros.Invincible == 0) Flash(1, 0.5f, 0);
    }

    /// <summary>Shock and shield arcs round the robot, when it has its place for this frame.</summary>
    private static void DrawArcs()
    {
        var heros = GV.The_Heros;
        if (heros.Electrique_Cpt >= 1)
        {
            for (int i = 0; i < 8; i++)
            {
                var arc = heros.Liste_Arc_Electrique[i];
                // The position is read anew each frame, so a spark follows its moving part until
                // the next pick.
                Tvk1ArcElectric.update_arc_electrique(arc, heros.Anime.skeleton.Ox[heros.Liste_Arc_Objet[i]].T.Position, 3, 0.5f);
                Tvk1ArcElectric.record_arc_electrique(arc);
            }
        }
        if (heros.Shield_Cpt < 1) return;
        calcul_heros_shield(heros.Shield_Cpt);
        for (int i = 0; i < 6; i++)
        {
            var arc = heros.Shield_Arc_Electrique[i];
            Tvk1ArcElectric.update_arc_electrique(arc, heros.ox.Position, 5, 1);
            if (i < 4) Tvk1ArcElectric.record_beam_electrique(arc, true);
            else Tvk1ArcElectric.record_arc_electrique(arc);
        }
    }

    /// <summary>A cage of four meridians and two axes that spins round the robot, and shrinks in its last 16 frames.</summary>
    public static void calcul_heros_shield(float radius)
    {
        var arcs = GV.The_Heros.Shield_Arc_Electrique;
        int n = Frame;
        // The steps are about 11.25 and 2.8 degrees a frame, so the two turns close after 32 and
        // 128 frames and the wrap of the masks shows no jump.
        var spin = Maths.Euler(0, (n & 31) * 128 * 360 / 4095f, (n & 127) * 32 * 360 / 4095f);
        // A count of 16 or more gives a radius of 11; a count of 8 gives 5.5.
        float r = MathF.Min(radius, 16) * 68.75f * 0.01f;
        for (int ring = 0; ring < 4; ring++)
        {
            arcs[ring].q = spin;
            // Even keys lie 60 degrees apart, and key 12 at 360 degrees meets key 0, which closes
            // the ring. The rings stand 45 degrees from one another.
            for (int k = 0; k <= 12; k += 2)
                SetKey(arcs[ring], k, Vector3.Transform(new Vector3(0, r, 0), Maths.Euler(k * 30, 45 * ring, 0)));
        }
        arcs[4].q = spin;
        SetKey(arcs[4], 0, new Vector3(r, 0, 0));
        SetKey(arcs[4], 2, new Vector3(-r, 0, 0));
        arcs[5].q = spin;
        SetKey(arcs[5], 0, new Vector3(0, r, 0));
        SetKey(arcs[5], 2, new Vector3(0, -r, 0));
    }

    /// <summary>Sparks of 5 to 10 units from random parts into random directions.</summary>
    public static void calcul_choc_arc_electrique_heros()
    {
        var heros = GV.The_Heros;
        for (int i = 0; i < 8; i++)
        {
            // The part number is kept in a byte, so a skeleton of more than 256 parts would have
            // some that are never picked.
            heros.Liste_Arc_Objet[i] = (byte)(GV.my_rand() % heros.Anime.skeleton.Ox.Length);
            float pitch = GV.my_frand() * 360;
            float yaw = GV.my_frand() * 360;
            var spark = new Vector3(0, 0, (GV.my_frand() * 500 + 500) * 0.01f);
            SetKey(heros.Liste_Arc_Electrique[i], 2, Vector3.Transform(spark, Maths.Euler(pitch, yaw, 0)));
        }
    }

    // ---------- lasers ----------

    /// <summary>Both lasers, before the model is moved. Each state says which of them may run.</summary>
    private static void StepLasers(bool sideAllowed, bool chargedAllowed)
    {
        var heros = GV.The_Heros;
        bool clockRuns = GV.Time_Is_On >= 1;
        // Either refusal, here or for the charged laser below, clears the one hold count that both
        // lasers use. The playerState test keeps a button still held from starting the laser again
        // in each frame.
        if (!sideAllowed || !clockRuns)
        {
            stop_extra_laser();
            TheJoyScript.Joy_A_Cpt = 0;
        }
        else if (TheJoyScript.Joy_A_Cpt >= HoldToFire && heros.playerState != EtatRobot.ETAT_ROBOT_EXTRA_LASER
            && heros.Extra_Laser_Fuel is >= SideLaserFuel and < FullFuel)
        {
            Tarvik1GameController.JoyRebond = 0;
            heros.PlayerState = EtatRobot.ETAT_ROBOT_EXTRA_LASER;
            heros_animation_flying();
            demarre_extra_laser();
        }

        // The gauge charges only while the emitters are put away; coming in and going out neither
        // burn nor charge it.
        if (heros.Extra_Laser_Flag != LaserOff)
        {
            gere_extra_laser();
            // Tested after gere_extra_laser, which may have just switched to firing.
            if (heros.Extra_Laser_Flag == LaserFiring) BurnFuel();
        }
        else if (clockRuns && heros.Extra_Laser_Fuel < FullFuel && (Frame & (heros.Extra_Laser_Fuel < SideLaserFuel ? 7 : 31)) == 0)
        {
            heros.Extra_Laser_Fuel++;
        }

        if (!chargedAllowed || !clockRuns)
        {
            stop_opaii_laser();
            TheJoyScript.Joy_A_Cpt = 0;
        }
        else if (TheJoyScript.Joy_A_Cpt >= HoldToFire && heros.playerState != EtatRobot.ETAT_ROBOT_OPAII_LASER
            && heros.Extra_Laser_Fuel == FullFuel)
        {
            Tarvik1GameController.JoyRebond = 0;
            heros.PlayerState = EtatRobot.ETAT_ROBOT_OPAII_LASER;
            heros_animation_opaii_laser();
            demarre_opaii_laser();
        }
        // The charged laser has no time limit here: it runs until stop_opaii_laser is called, as
        // above when its state or the clock no longer allows it.
        if (heros.Opaii_Laser_Flag == LaserOff) return;
        gere_opaii_laser();
        // Emptied in each frame of the charged laser, which also undoes the unit that the charging
        // step above may have added.
        heros.Extra_Laser_Fuel = 0;
    }

    /// <summary>
    /// Burns on even frames only, 2 units from 80 up and 1 below. From 128, 25 burns lead to 78 and
    /// 78 more to 0, about 206 frames in all.
    /// </summary>
    private static void BurnFuel()
    {
        var heros = GV.The_Heros;
        if (!IsOddFrame) heros.Extra_Laser_Fuel = Math.Max(0, heros.Extra_Laser_Fuel - (heros.Extra_Laser_Fuel >= 80 ? 2 : 1));
        if (heros.Extra_Laser_Fuel > 0) return;
        stop_extra_laser();
        TheJoyScript.Joy_A_Cpt = 0;
    }

    public static void demarre_extra_laser()
    {
        var heros = GV.The_Heros;
        // Only an approach already under way is left alone; emitters that are going out start
        // again from the outside.
        if (heros.Extra_Laser_Flag == LaserClosingIn) return;
        heros.Extra_Laser_Flag = LaserClosingIn;
        heros.Extra_Laser_Distance_From_Body = OrbitOutside;
        heros.Extra_Laser_Rotation = 0;
        heros.Extra_Laser_Cpt = 0;
        StartHum();
    }

    public static void stop_extra_laser()
    {
        var heros = GV.The_Heros;
        // Called in each frame that refuses the side lasers, so it must return here before
        // ReleaseVoice: the charged laser may be holding the shared voice.
        if (heros.Extra_Laser_Flag is LaserOff or LaserMovingOut) return;
        ReleaseVoice(ref heros.Channel_Laser);
        heros.Extra_Laser_Flag = LaserMovingOut;
        // Zero stops the beams at once, while the emitters still need frames to move out.
        heros.Extra_Laser_Cpt = 0;
    }

    /// <summary>Two to four emitters, by the weapon level, circle the robot and fire forward.</summary>
    public static void gere_extra_laser()
    {
        var heros = GV.The_Heros;
        // A reference, so the steps below change the robot's own field.
        ref float distance = ref heros.Extra_Laser_Distance_From_Body;
        switch (heros.Extra_Laser_Flag)
        {
            case LaserClosingIn:
                if (distance > OrbitInside) distance -= OrbitSpeed;
                if (distance <= OrbitInside) heros.Extra_Laser_Flag = LaserFiring;
                break;
            case LaserMovingOut:
                if (distance < OrbitOutside) distance += OrbitSpeed;
                if (distance < OrbitOutside) break;
                // Hides all the emitters, not just as many as the present weapon level would show.
                foreach (var emitter in heros.Liste_Extra_Laser)
                {
                    FlatOf(emitter).SetFlat(-1, 0, 0);
                    emitter.SetActive(false);
                }
                heros.Extra_Laser_Flag = LaserOff;
                return;
        }
        // Read after the switch, so the frame that reaches the inner orbit already fires.
        bool isFiring = heros.Extra_Laser_Flag == LaserFiring;
        if (isFiring && heros.Extra_Laser_Cpt < BeamGrowth) heros.Extra_Laser_Cpt += 2;
        // Power_Up 0, 1 and 2 give 2, 3 and 4 emitters; the clamp keeps the index within the four
        // that were made.
        int count = Math.Clamp(GV.The_Heros_Data.Power_Up, 0, 2) + 2;
        heros.Extra_Laser_Rotation += 5.6f;
        var road = Maths.Euler(0, heros.Path_rot_y, 0);
        for (int i = 0; i < count; i++)
        {
            var emitter = heros.Liste_Extra_Laser[i];
            FlatOf(emitter).SetFlat(isFiring && !IsOddFrame ? 0 : -1, 1, 0.5f);
            emitter.SetActive(true);
            // Emitters are spread evenly, 120 degrees apart for three, and the whole ring turns
            // 5.6 degrees a frame, a full turn in about 64 frames.
            var orbit = Maths.Euler(0, heros.Path_rot_y, 360f / count * i - heros.Extra_Laser_Rotation);
            emitter.SetPose(heros.ox.Position + Vector3.Transform(new Vector3(0, distance, 0), orbit), road);
            if (heros.Extra_Laser_Cpt > 0) FireSideBeam(heros, i, emitter, road);
        }
    }

    private static void FireSideBeam(GV.HEROS heros, int i, SceneObject emitter, Quaternion road)
    {
        var body = heros.Extra_Laser_Collision[i];
        // The hit is handled before MoveBodyAlong shifts the sphere, so the explosion appears
        // where the body was last placed.
        if (body.Flag_Collision != 0) ExplodeAt(body);
        var beam = heros.Liste_Extra_Laser_Arc[i];
        // A new random yaw of up to 11 degrees to either side makes the beam waver about the
        // road's direction.
        beam.q = Maths.Euler(0, SeededRandom.Shared.Range(-11f, 11f), 0) * road;
        ShapeBeam(beam, 0, 0, heros.Extra_Laser_Cpt);
        Tvk1ArcElectric.update_arc_electrique(beam, emitter.Position, 0, 2.5f);
        Tvk1ArcElectric.record_arc_electrique_extended(beam, 2);
        MoveBodyAlong(beam, body);
    }

    public static void demarre_opaii_laser()
    {
        var heros = GV.The_Heros;
        if (heros.Opaii_Laser_Flag == ChargedLaserOn) return;
        heros.Opaii_Laser_Flag = ChargedLaserOn;
        heros.Opaii_Laser_Cpt = 0;
        StartHum();
    }

    /// <summary>
    /// Unlike the side lasers, it goes straight to off, as it has no emitters to bring out.
    /// </summary>
    public static void stop_opaii_laser()
    {
        var heros = GV.The_Heros;
        if (heros.Opaii_Laser_Flag == LaserOff) return;
        ReleaseVoice(ref heros.Channel_Laser);
        heros.Opaii_Laser_Flag = LaserOff;
        heros.Opaii_Laser_Cpt = 0;
    }

    public static void gere_opaii_laser()
    {
        var heros = GV.The_Heros;
        if (heros.Opaii_Laser_Cpt < BeamGrowth) heros.Opaii_Laser_Cpt += 2;
        for (int i = 0; i < ChargedBeams.Length; i++)
        {
            // As with the side beams, a hit is answered at the sphere's old place, before it moves
            // on.
            var body = heros.Opaii_Laser_Collision[i];
            if (body.Flag_Collision != 0)
            {
                ExplodeAt(body);
                Tarvik1GameController.PlayExtra3D(
                    body.Liste_Objet[0].DirectPos, Tarvik1GameController.GCO.SAMPLE_explode1, 1, -(3288 + (GV.my_rand() & 1023)), false);
            }
            var beam = heros.Liste_Opaii_Laser_Arc[i];
            beam.q = Maths.Euler(0, heros.Path_rot_y, 0);
            ShapeBeam(beam, ChargedBeams[i].X, ChargedBeams[i].Y, heros.Opaii_Laser_Cpt);
            Tvk1ArcElectric.update_arc_electrique(beam, heros.ox.Position, 6, 3);
            Tvk1ArcElectric.record_arc_electrique_extended(beam, 2);
            MoveBodyAlong(beam, body);
        }
    }

    // ---------- what both lasers share ----------

    private static void ShapeBeam(Tvk1ArcElectric.ARC_ELECTRIQUE beam, float x, float y, int growth)
    {
        // Sets keys 2, 4, 6 and 8 at distances that grow with the counter: at 64, key 8 lies about
        // 455 units ahead.
        for (int key = 2; key < BeamPoints; key += 2) SetKey(beam, key, new Vector3(x, y, growth * 8 / 9f * key));
    }

    /// <summary>The body that hits is one sphere; it runs along the beam, a point a frame.</summary>
    private static void MoveBodyAlong(Tvk1ArcElectric.ARC_ELECTRIQUE beam, GV.OBJET_COLLISION body)
    {
        // With 9 points, frame 20 puts the sphere on point 2, and each point is visited once in 9
        // frames. Both callers update the beam first.
        body.Liste_Objet[0].DirectPos = beam.Point[Frame % beam.Nb_Point].pos_univers;
        Tvk1Collisio.record_objet_collision_offensive(body);
    }

    private static void ExplodeAt(GV.OBJET_COLLISION body) =>
        Tvk1Insert.insert_explosion(body.Liste_Objet[0].DirectPos, Tvk1Insert.ExplosionSprite, 0.4f, 0.4f, body.Pas_Deplacement, 1, 1, 1);

    private static void StartHum()
    {
        var heros = GV.The_Heros;
        // One looping voice serves both lasers; if it is already held, the hum just goes on.
        if (heros.Channel_Laser >= 0) return;
        heros.Channel_Laser = Tarvik1GameController.get_channel_locked(true);
        Tarvik1GameController.PlayExtra2D(heros.Channel_Laser, Tarvik1GameController.GCO.SAMPLE_shield, 1, HumPitch, true);
    }

    private static void ReleaseVoice(ref short channel)
    {
        if (channel < 0) return;
        Tarvik1GameController.StopVoiceSFX(channel);
        Tarvik1GameController.free_channel_locked(channel);
        // Marks the voice as given back, so that a second call can't stop or free a channel that
        // may have gone to another sound.
        channel = -1;
    }

    private static Tvk1FlatShader FlatOf(SceneObject emitter) => emitter.GetComponentInChildren<Tvk1FlatShader>()!;

    private static void SetKey(Tvk1ArcElectric.ARC_ELECTRIQUE arc, int key, Vector3 at) =>
        Tvk1ArcElectric.set_key_arc_electrique(arc, key, at.X, at.Y, at.Z);

    /// <summary>The model's colour for this frame.</summary>
    private static void Flash(float r, float g, float b)
    {
        GV.The_Heros.flat_red = r;
        GV.The_Heros.flat_green = g;
        GV.The_Heros.flat_blue = b;
    }
}
