/*
 * Advances the robot by one frame. gere_heros reads stick and buttons, runs down the counters,
 * turns the contacts found since the last recording into hits, lets the current state act, and
 * then moves the robot, records its bodies and sets the pose. The position is worked on in the
 * static field place, and other static fields carry the steering and permissions from step to
 * step. Lasting values live in GV.The_Heros and GV.The_Heros_Data. The order matters: hits must be
 * read before RecordBodies, which clears them, and the shield's hit must be handled before the
 * body's.
 */
using System.Numerics;
using Tarvik.Engine;
using EtatRobot = Tarvik.GV.EtatRobot;

namespace Tarvik;

// One frame of the robot, from top to bottom in the order in which it happens.
public static partial class Tvk1Heros
{
    /// <summary>Both change by that much a frame.</summary>
    private const float Friction = 4;
    private const float Acceleration = 4;

    /// <summary>
    /// Counted from the last frame in which the direction was held, since Recognize renews the
    /// window for as long as the key is down.
    /// </summary>
    private const int DoubleTapMilliseconds = 200;

    /// <summary>Seconds left when the clock turns red and the hurry-up runs.</summary>
    private const int HurryFrames = 30 * 60;

    /// <summary>The owner of the body that hit the robot.</summary>
    private const ushort Scenery = 0x8000;
    /// <summary>
    /// This and Scenery lie above 0x7FFF, so the range for enemies in TakeBodyHit doesn't catch
    /// them.
    /// </summary>
    private const ushort VehicleOrTrap = 0x8001;

    private const float WallDistance = 5.12f;
    /// <summary>
    /// The least height above the ground, except in boss mode, where Camera_Boss_MinH takes its
    /// place.
    /// </summary>
    private const float GroundDistance = 10.24f;
    private const float AimDistance = 409.6f;
    private const float BallSpeed = 20.48f;

    /// <summary>The key of the shooting motion at which the shot leaves the hand.</summary>
    private const float ShotKey = 355;

    /// <summary>The muzzle in the hand's own frame.</summary>
    private static readonly Vector3 Muzzle = new(0, -6, 1.2f);

    // What the parts of one frame hand on to each other.
    private static Vector3 place;
    private static float steerX;
    private static float steerY;
    /// <summary>
    /// This and the next two are switched off at the start of each frame, so they have to be
    /// granted anew in each frame that wants them.
    /// </summary>
    private static bool sideLaserAllowed;
    private static bool chargedLaserAllowed;
    private static bool leavesBubbles;

    /// <summary>
    /// Stays true until the flags are cleared or the body is recorded again.
    /// </summary>
    private static bool IsHit => GV.The_Heros.Objet_Collision_Defensive.Flag_Collision != 0;

    /// <summary>States in which the player or a hit moves the robot: the clock runs, and hits count.</summary>
    private static bool IsInAction => GV.The_Heros.playerState <= EtatRobot.ETAT_ROBOT_CHOC_FLAMME;

    /// <summary>
    /// tf is in seconds and goes to RecognizeDoubleTaps alone; the counters stepped here run in
    /// frames, whatever time these take.
    /// </summary>
    public static void gere_heros(float tf)
    {
        var heros = GV.The_Heros;
        // start keeps the position from before the move, for the hits and for the average step at
        // the end; place is what the steps below change.
        var start = place = heros.ox.Position;
        steerX = TheJoyScript.LastDirJoy.Y;
        steerY = GV.Operator_Reverse_UpDown >= 1 ? TheJoyScript.LastDirJoy.Z : -TheJoyScript.LastDirJoy.Z;
        sideLaserAllowed = chargedLaserAllowed = leavesBubbles = false;

        RecognizeDoubleTaps(tf, Tarvik1GameController.Joy);
        heros.Joy = Tarvik1GameController.Joy;
        // Without Can_Joy the three buttons are masked and their counters emptied, while the
        // directions go on steering.
        if (heros.Can_Joy == 0)
        {
            heros.Joy &= ~(TheJoyScript.JOY_A | TheJoyScript.JOY_B | TheJoyScript.JOY_C);
            TheJoyScript.Joy_A_Cpt = TheJoyScript.Joy_B_Cpt = TheJoyScript.Joy_C_Cpt = 0;
        }
        DropStaleRequests();

        // Negative red means no flat colour. A step that wants the robot to flash must set the
        // colour again in each frame, before SetFlat is called at the end.
        heros.flat_red = -1;
        heros.Shield_Pas = -1;
        if (heros.Action_Offensive != 0) heros.Action_Offensive--;
        StepBooster();

        Tvk1Zonex.Find_Current_Path(start.Z);
        // In boss mode the turn toward the arena's pivot comes on top of this one, with a factor
        // of 0.125 against 1/256 here.
        heros.Path_rot_y = Tvk1Camera.compense_delta_angle(heros.Path_rot_y, GV.Current_Path.Angle_Y, 1f / 256);
        if (Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss) get_path_rotxy(start);
        heros.deplacement_lateral = Tvk1Camera.compense_delta_fl2(heros.deplacement_lateral, 0, Friction);
        heros.deplacement_haut_bas = Tvk1Camera.compense_delta_fl2(heros.deplacement_haut_bas, 0, Friction);

        // Touchable is granted afresh in each frame and then taken away by the cases below;
        // RecordBodies reads what is left of it.
        heros.Touchable = 1;
        // A value of 60 keeps the robot out of the contact lists for 60 frames, as the frame that
        // counts down to 0 is still covered.
        if (heros.Invincible >= 1)
        {
            heros.Invincible--;
            heros.Touchable = 0;
        }
        if (IsInAction)
        {
            // At zero energy the clock stands still, so a destroyed robot can't run out of time as
            // well.
            if (GV.Time_Is_On >= 1 && GV.The_Heros_Data.Energie > 0) StepClock();
        }
        else
        {
            heros.Touchable = 0;
            // Outside the action, contacts from the last frame are dropped here, before the two
            // hit tests below would see them.
            heros.Objet_Collision_Defensive.Flag_Collision = 0;
            heros.Objet_Collision_Defensive_Shield.Flag_Collision = 0;
        }
        // The shield goes first: TakeShieldHit sets Shield_Cpt to 32, and TakeBodyHit spares the
        // energy while that is 16 or more. In the other order the first blow would go through a
        // full shield. Contacts without force don't use the shield up.
        if (heros.Objet_Collision_Defensive_Shield is { Flag_Collision: not 0, Force: not 0 }) TakeShieldHit(start);
        if (IsHit) TakeBodyHit(start);
        if (heros.Extra_Fumee_Cpt >= 1) StepDamageSmoke();
        StepShock(start);

        heros.CanProcessBonus = 1;
        // The state acts before Move, so the speeds it sets already count in this frame.
        StepState();

        Tvk1Anime.apply_animation(heros.Anime);
        Tvk1Anime.next_animation(heros.Anime);
        StepShield();
        var road = Move();
        heros.Decalage_Lateral = place - GV.Current_Path.Centre;
        // A full turn has 4096 units, so a drift of 128 leans the robot by 11.25 degrees.
        float lean = heros.deplacement_lateral * 360 / 4096;
        heros.Ajout_Rot_Y = Tvk1Camera.compense_delta_fl2(heros.Ajout_Rot_Y, lean, 0.18f);
        var turn = Maths.Euler(
            heros.OrientationX_Robot + heros.Ajout_Rot_X, heros.Path_rot_y + heros.Ajout_Rot_Y, 0.5f * heros.Ajout_Rot_Y);
        Part(heros.id_bassin).LocalPosition = new Vector3(0, GV.my_sin((uint)Tarvik1GameController.VblCounter_Display * 32), 0);
        // This and the recording come after Move, so that the aim and the shield's sphere start
        // from the new position.
        calcul_pos_cible(road, ref place);
        RecordBodies();
        heros.Total_Progression = Tvk1Zonex.get_total_progression();
        heros.Current_Progression = Tvk1Zonex.get_current_progression(place);
        heros.Percent_Progression = Tvk1Zonex.get_percentage_progression(heros.Total_Progression, heros.Current_Progression);
        if (leavesBubbles) LeaveBubble();
        if (heros.Gunflare_Cpt >= 1) DrawMuzzleFlash();
        StepLasers(sideLaserAllowed, chargedLaserAllowed);
        heros.ox.SetPose(place, turn);
        HerosFlatShaderScript?.SetFlat(heros.flat_red, heros.flat_green, heros.flat_blue);
        // A running average of the step: each frame closes a thirtieth of the gap. At a steady
        // step of 3 it goes from 0 to 0.1, then to about 0.197.
        heros.PasDeplacement += (place - start - heros.PasDeplacement) / 30;
        DrawArcs();
    }

    // ---------- buttons ----------

    /// <summary>A direction pressed again soon after its release, with nothing else held.</summary>
    private static void RecognizeDoubleTaps(float tf, uint buttons)
    {
        // Cleared first, so a double tap shows for one frame.
        DoubleLeft = DoubleRight = false;
        GV.Heros_stat_dodge_bullet_in_progress = MathF.Max(0, GV.Heros_stat_dodge_bullet_in_progress - tf);
        // The fraction is cut off: a sixtieth of a second counts as 16 milliseconds, so the window
        // lasts about 13 frames.
        int milliseconds = (int)(tf * 1000);
        DoubleLeftCpt = Math.Max(0, DoubleLeftCpt - milliseconds);
        DoubleRightCpt = Math.Max(0, DoubleRightCpt - milliseconds);
        // With another button down both windows close, so a press in this frame can open a new
        // window but not complete a double tap.
        if ((buttons & ~(TheJoyScript.JOY_LEFT | TheJoyScript.JOY_RIGHT)) != 0)
        {
            DoubleLeftCpt = DoubleRightCpt = 0;
            DoubleLeftRebond = DoubleRightRebond = true;
        }
        Recognize(
            (buttons & TheJoyScript.JOY_LEFT) != 0, ref DoubleLeft, ref DoubleLeftCpt, ref DoubleLeftRebond, ref DoubleRight,
            ref DoubleRightCpt);
        Recognize(
            (buttons & TheJoyScript.JOY_RIGHT) != 0, ref DoubleRight, ref DoubleRightCpt, ref DoubleRightRebond, ref DoubleLeft,
            ref DoubleLeftCpt);
    }

    /// <summary>
    /// Works on one direction and closes the other's window, so left then right is no double tap.
    /// While held, the window is set back to 200. Released for two frames of 16 ms and pressed in
    /// the third, it still has 152 left and the key wasn't held before, so twice becomes true. The
    /// window then drops to 0, so that one press isn't counted two times.
    /// </summary>
    private static void Recognize(bool isHeld, ref bool twice, ref int window, ref bool wasHeld, ref bool otherTwice, ref int otherWindow)
    {
        if (isHeld)
        {
            otherWindow = 0;
            otherTwice = false;
            if (window < 1 || wasHeld)
            {
                window = DoubleTapMilliseconds;
            }
            else
            {
                twice = true;
                window = 0;
            }
        }
        wasHeld = isHeld;
    }

    /// <summary>A tap on the touch overlay that comes too late must not answer the next question.</summary>
    private static void DropStaleRequests()
    {
        if (!IsContinueOffered) forceContinueGame = forceGameOver = false;
        if (GV.The_Heros.playerState is not (EtatRobot.ETAT_ROBOT_INTRODUCTION or EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS))
            forceSkipIntro = false;
    }

    /// <summary>
    /// Reads the robot's own copy of the buttons, so those masked by Can_Joy count as not pressed.
    /// </summary>
    private static bool Pressed(uint button) => (GV.The_Heros.Joy & button) != 0;

    /// <summary>The button counts again only after its release.</summary>
    private static void Consume(uint buttons) => Tarvik1GameController.JoyRebond |= buttons;

    // ---------- clock and hits ----------

    private static void StepClock()
    {
        var heros = GV.The_Heros;
        if (GV.Delay_Power_Up >= 1) GV.Delay_Power_Up--;
        if (GV.Delay_Booster >= 1) GV.Delay_Booster--;
        // Time out is handled once, in the frame in which Time falls from 1 to 0; later calls end
        // here.
        if (heros.Time < 1) return;
        heros.Time--;
        // Time falls by one a frame, so this equality holds once on the way down, at 1800.
        if (heros.Time == HurryFrames) GV.Time_Hurry_Cpt = 1;
        if (heros.Time > 0) return;

        GV.Time_Out_Cpt = 1;
        GV.Mort_Par_Timeout = 1;
        heros.PlayerState = EtatRobot.ETAT_ROBOT_TIME_OUT;
        heros_animation_dead_flying();
        explose_heros();
        // Touchable was set to 1 earlier in this frame; without this the destroyed robot would be
        // recorded as a target again.
        heros.Touchable = 0;
        heros.Cpt = 0;
        GV.The_Heros_Data.Energie = 0;
        // Drops a hit from the same frame, which would otherwise put the shock state in place of
        // the time out.
        heros.Objet_Collision_Defensive.Flag_Collision = 0;
        ShowDestruction();
        Tarvik1GameController.cdda_stop(0);
    }

    private static void TakeShieldHit(Vector3 at)
    {
        var heros = GV.The_Heros;
        var stock = GV.The_Heros_Data;
        Tvk1Camera.Set_Camera_Choc_Robot(300, 10);
        PlaySlowed(at, Tarvik1GameController.GCO.SAMPLE_impact, 1, 3800, 255);
        // Well above the 16 that TakeBodyHit asks for, so a body hit in the same frame is taken by
        // the shield, even if this blow uses up the stock.
        heros.Shield_Cpt = 32;
        int damage = TarvikDebug.IsInvincible ? 0 : (int)heros.Objet_Collision_Defensive_Shield.Force;
        stock.Shield = Math.Max(0, stock.Shield - damage);
        if (stock.Shield == 0) Tvk1Tableau.record_message_warning("WARNING-NO SHIELD", 120);
        else if (stock.Shield <= 5) Tvk1Tableau.record_message_warning("WARNING shield is LOW", 120);
    }

    private static void TakeBodyHit(Vector3 at)
    {
        var heros = GV.The_Heros;
        var stock = GV.The_Heros_Data;
        var body = heros.Objet_Collision_Defensive;
        Tvk1Camera.Set_Camera_Choc_Robot(300, 10);
        // The shield's counter decides here, not its stock, so the cover can outlast the last
        // point of shield.
        if (heros.Shield_Cpt >= 16)
        {
            // The shield takes the damage, but solid things still throw the robot back.
            if (body.Flag_Qui == Scenery)
            {
                choisi_heros_choc_animation();
                heros.PlayerState = EtatRobot.ETAT_ROBOT_CHOC;
            }
            else if (body.Flag_Qui == VehicleOrTrap)
            {
                heros.deplacement_haut_bas = 256;
                heros_animation_choc_bas();
                heros.PlayerState = EtatRobot.ETAT_ROBOT_CHOC;
            }
            // Comes last so that the flames replace the shock chosen above. A piercing hit costs
            // no energy on this path, since the method returns before the damage.
            if (body.Flag_Perce_Shield != 0) CatchFire();
            return;
        }

        // The default for a hit; CatchFire replaces it further down when an enemy was the cause.
        heros.PlayerState = EtatRobot.ETAT_ROBOT_CHOC;
        // Looks at the energy before this hit is taken off. With Energie_Nb at 90, 30 gives no
        // smoke yet and 29 does, for 180 frames.
        if (stock.Energie < stock.Energie_Nb / 3) heros.Extra_Fumee_Cpt = 180;
        // Invincibility in debugging removes the damage but not the shock, so hits can still be
        // watched.
        float damage = TarvikDebug.IsInvincible ? 0 : stock.Shock_Coef * body.Force;
        stock.Energie = MathF.Max(0, stock.Energie - damage);
        Tvk1Tableau.reset_hit_bonus();
        PlaySlowed(at, Tarvik1GameController.GCO.SAMPLE_chocboss, 1, 600, 255);
        // Owners 0 and 1, and those above 0x8001, match no case: they cost energy and set the
        // shock state, but choose no throw.
        switch (body.Flag_Qui)
        {
            case Scenery:
                // Scenery can touch without force, and then there are no arcs. Unlike the two
                // cases below, this one gives no invincible frames.
                if (damage > 0) heros.Electrique_Cpt = 90;
                choisi_heros_choc_animation();
                break;
            case VehicleOrTrap:
                heros.Electrique_Cpt = 90;
                heros.Invincible = 60;
                heros.deplacement_haut_bas = 256;
                heros_animation_choc_bas();
                break;
            case >= 2 and <= 0x7FFF:
                CatchFire();
                heros.Invincible = 120;
                if (stock.Power_Up >= 1) stock.Power_Up--;
                break;
        }
    }

    private static void CatchFire()
    {
        GV.The_Heros.PlayerState = EtatRobot.ETAT_ROBOT_CHOC_FLAMME;
        // Backward by 2.6 units a frame, as Move takes speed in hundredths. Move's booster and
        // arena brakes act on positive speed, so they leave this alone.
        GV.The_Heros.speed = -260;
        heros_animation_choc_haut();
    }

    /// <summary>Throws the robot away from what it ran into.</summary>
    public static void choisi_heros_choc_animation()
    {
        var heros = GV.The_Heros;
        var body = heros.Objet_Collision_Defensive;
        // Points from the robot's sphere to what it hit, along the world's axes. The squares
        // compare the axes without their signs: (3, 1, -2) gives 9, 1 and 4, so the throw goes
        // sideways, and as X is positive the drift is -128, away from the obstacle. If no axis is
        // clearly largest, the vertical throw is taken.
        var way = body.Collision_Sphere_Decor - body.Collision_Sphere_Defensive;
        var far = way * way;
        if (far.Z > far.X && far.Z > far.Y)
        {
            // A blow along Z throws the robot backward whichever sign it has.
            heros.speed = -160;
            heros_animation_choc_frontal();
        }
        else if (far.X > far.Y)
        {
            heros.deplacement_lateral = way.X < 0 ? 128 : -128;
            if (way.X < 0) heros_animation_choc_gauche();
            else heros_animation_choc_droite();
        }
        else
        {
            heros.deplacement_haut_bas = way.Y > 0 ? -128 : 128;
            if (way.Y > 0) heros_animation_choc_haut();
            else heros_animation_choc_bas();
        }
    }

    private static void StepDamageSmoke()
    {
        var heros = GV.The_Heros;
        heros.Extra_Fumee_Cpt--;
        // One frame in four gives a puff, so the 180 frames after a heavy hit make about 45, each
        // at a part picked by chance.
        if ((Frame & 3) != 0) return;
        var part = Part(GV.my_rand() % heros.Anime.skeleton.Ox.Length);
        var drift = new Vector3(GV.my_frand() * 0.3f, GV.my_frand() * 0.2f, heros.speed * 0.005f);
        Tvk1Insert.insert_fumee(part.Position, drift, 3, 0.2f, 0);
    }

    // ---------- motion ----------

    /// <summary>Moves the robot along the rail and within it.</summary>
    /// <returns>The rotation along the rail.</returns>
    private static Quaternion Move()
    {
        var heros = GV.The_Heros;
        var camera = Tvk1Camera.The_Camera;
        place.Y += heros.deplacement_haut_bas * 0.01f;
        // Climbing lifts the nose and sinking lowers it: a drift of 256 aims at -45 degrees, which
        // is approached slowly.
        heros.Ajout_Rot_X = Tvk1Camera.compense_delta_fl2(heros.Ajout_Rot_X, -2 * heros.deplacement_haut_bas * 360 / 4096, 1f / 256);
        // Thrown backward, the robot keeps its full speed. The booster comes first so that the
        // arena's brake acts on the doubled speed too; the braked value is stored in speed itself,
        // not just used for this step.
        if (heros.speed > 0)
        {
            if (heros.Booster_Energie >= 1) heros.speed = 2 * heros.max_speed;
            if (camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss) heros.speed *= coef_speed_boss_radius(place);
            else if (camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_semi_boss) heros.speed *= coef_speed_semi_boss_radius(place);
        }

        var road = Maths.Euler(0, heros.Path_rot_y, 0);
        var step = Vector3.Transform(new Vector3(0, 0, heros.speed * 0.01f), road);
        // Holds the way along the rail without the sideways drift added below; a contact passes it
        // on to the attacker.
        heros.Objet_Collision_Defensive.Pas_Deplacement = step;
        if (heros.deplacement_lateral != 0)
        {
            if (camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss)
                heros.deplacement_lateral *= coef_speed_boss_radius_lateral(heros.deplacement_lateral);
            step += Vector3.Transform(new Vector3(heros.deplacement_lateral * 0.01f, 0, 0), road);
        }
        // Height isn't touched here, since place.Y was already moved above.
        place.X += step.X;
        place.Z += step.Z;

        // In these states neither walls nor ground hold the robot, so the scene can take it
        // outside the path.
        if (heros.playerState is EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE or EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI
            or EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE or EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI) return road;
        KeepWithinWalls(ref place, WallDistance);
        float ground = Tvk1Zonex.get_info_zonex(place.X, place.Z, ref heros.Numero_Zone);
        // Where no zone is found the last known ground stays valid, so the least height doesn't
        // jump.
        if (heros.Numero_Zone != 0xFFFF) heros.Base_Y_Sol = ground;
        place.Y = MathF.Max(
            place.Y, heros.Base_Y_Sol + (camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss ? camera.Camera_Boss_MinH : GroundDistance));
        return road;
    }

    /// <summary>Turns the robot toward the middle of the arena.</summary>
    public static void get_path_rotxy(Vector3 pos)
    {
        float heading = Tvk1Camera.calcul_angle_visee_vector(pos, Tvk1Camera.The_Camera.Camera_Boss_Pivot);
        GV.The_Heros.Path_rot_y = Tvk1Camera.compense_delta_angle(GV.The_Heros.Path_rot_y, heading, 0.125f);
    }

    /// <summary>The last ten units before the arena's circle slow the robot down to a stop.</summary>
    public static float coef_speed_boss_radius(Vector3 pos)
    {
        var camera = Tvk1Camera.The_Camera;
        // With a radius of 50, a robot 54 units from the pivot gets 0.4, from 60 on it keeps its
        // full speed, and at 50 or nearer it gets 0. Height doesn't count.
        return Math.Clamp(Tvk1Camera.calcul_distance_entre_vecteur_2D(pos, camera.Camera_Boss_Pivot) - camera.Camera_Boss_Radius, 0, 10)
            / 10;
    }

    public static float coef_speed_semi_boss_radius(Vector3 pos)
    {
        var camera = Tvk1Camera.The_Camera;
        // The same brake measured along Z alone, for an arena ahead: pivot at 200, radius 50 and
        // robot at 145 leave 5 units, so 0.5.
        return Math.Clamp(camera.Camera_Boss_Pivot.Z - pos.Z - camera.Camera_Boss_Radius, 0, 10) / 10;
    }

    /// <summary>Beyond the arena's limit the robot can only fly back.</summary>
    public static float coef_speed_boss_radius_lateral(float speed)
    {
        float heading = Tvk1Camera.calcul_delta_angle(GV.The_Heros.Path_rot_y);
        // Drift with the same sign as the heading is free. With a limit of 45 and a heading of
        // -50, a drift of -128 passes and one of 128 is stopped.
        if ((speed > 0 && heading >= 0) || (speed < 0 && heading <= 0)) return 1;
        return MathF.Abs(heading) < Tvk1Camera.The_Camera.Camera_Boss_Limit ? 1 : 0;
    }

    /// <summary>The point that shots and the lock-on aim at.</summary>
    public static void calcul_pos_cible(Quaternion qroad, ref Vector3 pos)
    {
        var camera = Tvk1Camera.The_Camera;
        // In boss mode the point lies just short of the pivot for a robot on the arena's circle
        // that faces it.
        float ahead = camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_boss ? 0.9f * camera.Camera_Boss_Radius : AimDistance;
        GV.The_Heros.Pos_Cible = pos + Vector3.Transform(new Vector3(0, 0, ahead), qroad);
    }

    // ---------- what others see of it ----------

    private static void RecordBodies()
    {
        var heros = GV.The_Heros;
        var shield = heros.Objet_Collision_Defensive_Shield;
        if (GV.The_Heros_Data.Shield < 1)
        {
            // An unrecorded body doesn't get its flags cleared by the recording, so it is done by
            // hand; otherwise an old hit would be read again in the next frame. The body below
            // follows the same rule.
            shield.Flag_Collision = 0;
        }
        else
        {
            // The shield is a sphere without a part and has to be placed by hand before the
            // contacts are resolved.
            shield.Liste_Objet[0].DirectPos = place;
            Tvk1Collisio.record_objet_collision_defensive(shield);
        }
        if (heros.Touchable < 1) heros.Objet_Collision_Defensive.Flag_Collision = 0;
        else Tvk1Collisio.record_objet_collision_defensive(heros.Objet_Collision_Defensive);
    }

    /// <summary>The robot flies too high to throw a shadow.</summary>
    public static void calcul_ombre(SceneObject axe, float tx, float tz, GV.SPRITE_3D_SHADOW s)
    {
    }

    /// <summary>The pilots speak with any voice that is free: none is kept for them.</summary>
    public static void lock_channel_speaker()
    {
    }

    /// <summary>
    /// Has nothing to give back, as lock_channel_speaker takes nothing.
    /// </summary>
    public static void free_channel_speaker()
    {
    }

    /// <summary>Hands and feet in turn.</summary>
    private static void LeaveBubble()
    {
        var heros = GV.The_Heros;
        // Each limb gets its turn once in eight frames, and the odd frames in between give -1, no
        // bubble.
        int number = (Frame & 7) switch { 0 => heros.id_piedd, 2 => heros.id_piedg, 4 => heros.id_maind, 6 => heros.id_maing, _ => -1 };
        // 127 of the 256 values pass, so just under half of the turns leave a bubble.
        if (number < 0 || (GV.my_rand() & 255) < 129) return;
        Tvk1Insert.insert_bubble(Part(number).Position, 0, (GV.my_frand() * 20 + 10) * 0.01f, 0, 10, 0.1f);
    }

    private static void DrawMuzzleFlash()
    {
        var heros = GV.The_Heros;
        // The counter runs from 1 to 5 and shows pictures 1, 2, 2, 1, 0: the flash swells and
        // fades. After 5 it returns to 0, which means no flash.
        int frame = heros.Gunflare_Cpt < 3 ? heros.Gunflare_Cpt : 5 - heros.Gunflare_Cpt;
        var effects = Tarvik1PlayScript.SpriteEffect;
        effects.renderParamsIdx = Tvk1Insert.ListAdditive;
        effects.Insert3DSprite(
            Part(heros.id_maind).TransformPoint(Muzzle), heros.Gunflare.scale, (int)EnumSprite.SPRtarvik1.SPR_GUNFLARE + frame);
        if (++heros.Gunflare_Cpt > 5) heros.Gunflare_Cpt = 0;
    }

    private static SceneObject Part(int number) => GV.The_Heros.Anime.skeleton.Ox[number].T;

    /// <summary>A sound somewhat below its speed, a little different each time.</summary>
    /// <param name="pitch">In 4096ths.</param>
    /// <param name="spread">One less than a power of two: up to that much is added.</param>
    private static void PlaySlowed(Vector3 at, AudioClip clip, float volume, int pitch, int spread) =>
        Tarvik1GameController.PlayExtra3D(at, clip, volume, -(pitch + (GV.my_rand() & spread)), false);

    // ---------- destruction ----------

    /// <summary>The model bursts; what is left of it is a power-up for the next try.</summary>
    public static void explose_heros()
    {
        var heros = GV.The_Heros;
        // Without this, SetFlat at the end of gere_heros would paint the robot again in the same
        // frame.
        heros.flat_red = -1;
        HerosFlatShaderScript?.SetFlat(-1, 0, 0);
        // The parts are handed over in their own materials and before the model is hidden, so both
        // neighbouring steps must keep their places.
        foreach (var part in heros.Anime.skeleton.Ox) Tvk1Insert.insert_objet_explose(part.T);
        HerosFlatShaderScript?.SetGlobalVisibility(false);
        // SetGlobalVisibility returns early if the model is hidden already, so the jets are put
        // out by a call of their own.
        HerosFlatShaderScript?.SetEngine(false);
        // Starts 70 units along Z from the camera, and is then checked against all four sides of
        // the path, which may shift it before the bonus is placed.
        var rest = Tvk1Camera.The_Camera.Pos_univers + new Vector3(0, 0, 70);
        check_current_path_collision(
            ref rest, GV.BIT_TEST_PATH_LEFT | GV.BIT_TEST_PATH_RIGHT | GV.BIT_TEST_PATH_UP | GV.BIT_TEST_PATH_DOWN);
        Tvk1Insert.insert_bonus(rest, GV.BONUS_power, 1);
    }

    private static void ShowDestruction()
    {
        Tarvik1GameController.PlayExtra3D(place, Tarvik1GameController.GCO.SAMPLE_pforme2, 1, 1, false);
        Tvk1Camera.Set_Camera_Choc_Robot(1000, 10);
        // Notes the music that is playing; StepClock stops it only after this call.
        Tarvik1GameController.LastCurrentMusic = Tarvik1GameController.CurrentMusic;
    }
}
