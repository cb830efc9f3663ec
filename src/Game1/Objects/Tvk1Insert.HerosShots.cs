/*
 * Flies the robot's three weapons: a ball that goes straight, a missile that follows a lock and a
 * bomb that drops on a slant. The insert methods hand a process and a free callback to Insert and
 * hang a record on mystruct; nothing is fired when Insert gives no object. A process call moves
 * the shot by one step and sets destroy when it is over, and the free callback gives back what the
 * shot held. Collision bodies are recorded again in the calls in which they may strike, and their
 * Flag_Collision is read in a later call.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const ushort QuiHeros = 0;
    private const ushort QuiNobody = 0xFFFF;
    /// <summary>
    /// A ball that meets nothing ends in its 40th call to process_ball, without a burst. At 20
    /// units a frame it is last drawn 39 steps out, 780 units from its start.
    /// </summary>
    private const int BallFrames = 40;

    /// <summary>From this speed on a ball bursts with a bang.</summary>
    private const float FastBall = 20.48f;

    /// <summary>Left, right and top hold a shot back and count as hits; the bottom is the ground's business.</summary>
    private const int ShotWalls =
        GV.BIT_TEST_PATH_LEFT | GV.BIT_TEST_PATH_RIGHT | GV.BIT_TEST_PATH_UP | GV.BIT_COLLISION_PATH_LEFT | GV.BIT_COLLISION_PATH_RIGHT
        | GV.BIT_COLLISION_PATH_UP;

    /// <summary>The robot's ball shot.</summary>
    public sealed class BALL_STRUCTURE
    {
        /// <summary>
        /// Entry 0 holds the true position and is blue; entry 1 is white, smaller and drawn an
        /// eighth of a step behind it.
        /// </summary>
        public readonly GV.SPRITE_3D[] sprite = [new(), new()];
        public int cpt;
        public Light? light;
        public float Speed;
        public float Coef_Pas;
        public Vector3 pas;
        public Vector3 old_pos_univers;
        public readonly GV.OBJET_COLLISION Objet_Collision_Defensive = NewBody();
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
        /// <summary>
        /// Goes by ref to the ground lookup. 0xFFFF means no zone, and the ground test is then left
        /// out.
        /// </summary>
        public ushort Numero_Zone;
    }

    /// <summary>The robot's homing missile. It flies until its target is gone.</summary>
    public sealed class MISSILE_STRUCTURE
    {
        public SceneObject missile = null!;
        public Light? light;
        public Vector3 old_pos_univers;
        public Vector3 pos;
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
        /// <summary>
        /// Null means the target is gone, and process_missile then blows the missile up. The lock
        /// points back through Missile_Ptr, so the two links are set and cleared together.
        /// </summary>
        public GV.LOCK_INFO? Lock;
        public Vector3 rot;
        public readonly GV.GRAVITIQUE Gravite = new();

        /// <summary>0 hops out of the launcher, 1 homes.</summary>
        public int etat;
        public int cpt;
        public float speed;
        public float speed_y;
        public ushort Numero_Zone;
    }

    public sealed class MEGABOMB_STRUCTURE
    {
        public Vector3 Pos_univers;
        public Vector3 pas;
        public SceneObject Shape = null!;
        public float base_y_sol;

        /// <summary>0 falls, 1 has gone off, 2 counts.</summary>
        public int Etat;
        /// <summary>
        /// Counts down during the fall; the sound plays when it stands at 1.
        /// </summary>
        public int Cpt_Sound;
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
    }

    // ---------- ball shot ----------

    /// <param name="speed">Units a frame.</param>
    public static void insert_ball(Vector3 pos, Vector3 dest, float speed)
    {
        if (Insert(process_ball, free_ball) is not { } o) return;
        // The record comes out of a pool and may have flown before, so what process_ball reads has
        // to be set here, the counter and the zone included.
        var b = RecordPool<BALL_STRUCTURE>.Take();
        o.mystruct = b;
        o.GraphicMode = ListAdditive;
        b.old_pos_univers = pos;
        b.Numero_Zone = 0xFFFF;
        SetBallSprite(b.sprite[0], pos, new Color(0, 0, 1), 0.20f);
        SetBallSprite(b.sprite[1], pos, Color.White, 0.16f);
        // A dest equal to pos gives a zero step; the ball then hangs in place until it is hit or
        // its frames run out.
        b.pas = Maths.NormalizeOrZero(dest - pos) * speed;
        b.Speed = speed;
        b.Coef_Pas = 1;
        b.cpt = 0;
        b.light = Tvk1Dynamic.insert_dynlight(pos, 100, 1, Color.White);
        PrepareBody(b.Objet_Collision_Offensive, 10, QuiHeros, 0, 1);
        PrepareBody(b.Objet_Collision_Defensive, 10, QuiNobody, 0, 0);
        b.Objet_Collision_Defensive.Id = b.Objet_Collision_Offensive;
        // EndBall takes this back by one, and a hit is credited only while the count is above
        // zero.
        GV.Heros_stat_shoot_in_progress++;
        // Each ball of a volley may hit: each counts as a shot.
        GV.Heros_stat_shoot_total++;
    }

    private static void SetBallSprite(GV.SPRITE_3D sprite, Vector3 pos, Color color, float scale)
    {
        sprite.pos_univers = pos;
        sprite.color = color;
        sprite.scale = new Vector3(scale, scale, 1);
        sprite.n = 0;
    }

    public static byte process_ball(MyObject o)
    {
        var b = (BALL_STRUCTURE)o.mystruct!;
        // Read before the next line overwrites it, this is where the ball stood one call before
        // its present place. With steps of 20, the third call tests 60 but bursts at 20, short of
        // what it met.
        var impact = b.old_pos_univers;
        b.old_pos_univers = b.sprite[0].pos_univers;
        var pos = b.old_pos_univers + b.pas * b.Coef_Pas;
        // The path has to be the one at the new Z before the wall test, which takes pos by ref and
        // may correct it.
        Tvk1Zonex.Find_Current_Path(pos.Z);
        b.cpt++;
        bool hitWall = Tvk1Heros.check_current_path_collision(ref pos, ShotWalls) != 0 || b.Objet_Collision_Defensive.Flag_Collision != 0;
        b.sprite[0].pos_univers = pos;
        b.sprite[1].pos_univers = pos - b.pas / 8;
        bool hitEnemy = b.Objet_Collision_Offensive.Flag_Collision != 0;
        if (hitEnemy && GV.Heros_stat_shoot_in_progress > 0) GV.Heros_stat_shoot_hit++;
        if (hitWall || hitEnemy || IsUnderGround(pos, ref b.Numero_Zone))
        {
            // On an enemy the burst takes over the Pas_Deplacement found in the body; on a wall or
            // the ground it gets no movement.
            var step = hitEnemy ? b.Objet_Collision_Offensive.Pas_Deplacement : default;
            SwitchOff(ref b.light);
            if (b.Speed >= FastBall) insert_explosion(impact, ExplosionSprite, 0.4f, 0.4f, step, 1, 1, 1);
            else insert_explosion_rapide(impact, ExplosionSprite, 0.1f, 0.1f, step);
            // A crack, or what really blows up could not be told from every hit.
            Tarvik1GameController.PlayExtra3D(impact, Tarvik1GameController.GCO.BallBursts, 1, -(3288 + (GV.my_rand() & 1023)), false);
            EndBall(o);
            return 0;
        }
        // Tested after the impacts, so a ball that hits in its last frame still bursts.
        if (b.cpt == BallFrames)
        {
            EndBall(o);
            return 0;
        }
        DirectSprite(b.sprite[0], o.GraphicMode);
        DirectSprite(b.sprite[1], o.GraphicMode);
        PlaceBody(b.Objet_Collision_Defensive, pos);
        PlaceBody(b.Objet_Collision_Offensive, pos);
        if (b.light != null) b.light.Object.Position = pos;
        Tvk1Collisio.record_objet_collision_defensive(b.Objet_Collision_Defensive);
        Tvk1Collisio.record_objet_collision_offensive(b.Objet_Collision_Offensive);
        return 0;
    }

    /// <summary>
    /// Both ends in process_ball, the burst and the timeout, come through here, so one ball lowers
    /// the count once. free_ball leaves the count alone.
    /// </summary>
    private static void EndBall(MyObject o)
    {
        if (GV.Heros_stat_shoot_in_progress > 0) GV.Heros_stat_shoot_in_progress--;
        o.destroy = true;
    }

    /// <summary>
    /// A point level with the ground is not yet under it. Where no zone is found the height is
    /// ignored, and the ball flies on.
    /// </summary>
    private static bool IsUnderGround(Vector3 pos, ref ushort zone)
    {
        float ground = Tvk1Zonex.get_info_zonex(pos.X, pos.Z, ref zone);
        return zone != 0xFFFF && ground > pos.Y;
    }

    /// <summary>
    /// After a burst the light has been switched off already, while a ball that ran out of frames
    /// still has it here. The record must not be touched once it is back in the pool.
    /// </summary>
    public static byte free_ball(MyObject o)
    {
        var b = (BALL_STRUCTURE)o.mystruct!;
        SwitchOff(ref b.light);
        RecordPool<BALL_STRUCTURE>.Give(b);
        free_struct(o.index);
        return 0;
    }

    // ---------- homing missile ----------

    /// <param name="roty">Heading of the launcher.</param>
    /// <param name="speed">In hundredths.</param>
    public static void insert_missile(Vector3 pos, GV.LOCK_INFO lck, float roty, float speed)
    {
        // The model is asked for first, so no object is taken from Insert when there is none to
        // show.
        if (Tvk1Dynamic.FromDynamic(Tvk1Dynamic.dyn_MISSILE) is not { } model || Insert(process_missile, free_missile) is not { } o) return;
        var m = RecordPool<MISSILE_STRUCTURE>.Take();
        o.mystruct = m;
        m.missile = model;
        m.light = Tvk1Dynamic.insert_dynlight(pos, 100, 1, new Color(1, 0.5f, 0.5f));
        model.Position = pos;
        model.LocalEuler = new Vector3(0, roty, 0);
        model.SetActiveWithChildren(true);
        model.GetComponentInChildren<Tvk1MissileScript>()!.init();
        m.pos = m.old_pos_univers = pos;
        m.Numero_Zone = 0xFFFF;
        m.Lock = lck;
        lck.Missile_Ptr = m;
        m.etat = 0;
        m.cpt = 0;
        m.Gravite.Gravity = 15 + 10 * GV.my_frand();
        m.Gravite.Poids = 3;
        // A my_frand of 0.5 keeps the launcher's heading, while 0 turns the missile 22 degrees
        // away from it, so several missiles fan out.
        m.rot = new Vector3(0, roty - 22 + 44 * GV.my_frand(), 0);
        // A speed of 500 gives 5.5 units a frame.
        m.speed = speed * 1.1f * 0.01f;
        m.speed_y = 0;
        PrepareBody(m.Objet_Collision_Offensive, 10, QuiHeros, 0, 10);
        // HitUnit compares this with the Missile_Ptr of its own lock, to tell whether the missile
        // that struck was the one sent after that unit.
        m.Objet_Collision_Offensive.Structure = m;
    }

    /// <summary>
    /// Walls and enemies do not end the missile; a null Lock does. The push along rot applies in
    /// both states, so it moves forward even while it hops.
    /// </summary>
    public static byte process_missile(MyObject o)
    {
        var m = (MISSILE_STRUCTURE)o.mystruct!;
        if (m.Lock == null)
        {
            MissileImpact(m.old_pos_univers, default);
            o.destroy = true;
            return 0;
        }
        m.old_pos_univers = m.pos;
        var pos = m.pos;
        if (m.etat == 0) HopMissile(m, ref pos);
        else SteerMissile(m, m.Lock.pos_univers, pos);
        pos += Vector3.Transform(new Vector3(0, 0, m.speed), Maths.Euler(m.rot));
        pos.Y += m.speed_y;
        m.cpt++;
        Tvk1Zonex.Find_Current_Path(pos.Z);
        Tvk1Heros.check_current_path_collision(ref pos, 15);
        float ground = Tvk1Zonex.get_info_zonex(pos.X, pos.Z, ref m.Numero_Zone);
        // With known ground at 40, a height of 43 becomes 50. The hop depends on this, as its own
        // gravity runs without a floor.
        if (m.Numero_Zone != 0xFFFF) pos.Y = MathF.Max(pos.Y, ground + 10);
        // A touch may last for many calls; the mask lets a blast through in one display frame out
        // of eight.
        if (m.Objet_Collision_Offensive.Flag_Collision != 0 && (Tarvik1GameController.VblCounter_Display & 7) == 0)
            MissileImpact(m.old_pos_univers, m.Objet_Collision_Offensive.Pas_Deplacement);
        m.pos = pos;
        m.missile.Position = pos;
        m.missile.LocalEuler = m.rot;
        if (m.light != null) m.light.Object.Position = pos;
        PlaceBody(m.Objet_Collision_Offensive, pos);
        Tvk1Collisio.record_objet_collision_offensive(m.Objet_Collision_Offensive);
        return 0;
    }

    /// <summary>Thrown up out of the launcher; it ignites as it falls.</summary>
    private static void HopMissile(MISSILE_STRUCTURE m, ref Vector3 pos)
    {
        gere_gravite(m.Gravite, ref pos, NoFloor);
        if (m.Gravite.Gravity >= -20) return;
        // From the next call on SteerMissile takes over, and etat does not go back to 0 in this
        // flight.
        m.etat = 1;
        Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_missileB, 1, 0.8f + 0.2f * GV.my_frand(), false);
        m.missile.GetComponentInChildren<Tvk1MissileScript>()!.launch();
    }

    /// <summary>
    /// Heading, height and pace are corrected separately. speed_y changes by 0.04 a call, so it
    /// takes about 32 calls from level flight to its limit. Within 11 degrees of the target the
    /// pace grows by 0.48: from 5.5, ten calls would give 10.3, which is cut to 10. Outside that
    /// angle it loses 0.16 a call until it is at 0.32 or below.
    /// </summary>
    private static void SteerMissile(MISSILE_STRUCTURE m, Vector3 target, Vector3 pos)
    {
        float heading = Tvk1Camera.calcul_angle_visee_vector(pos, target);
        if (EveryOtherFrame) m.rot.Y = Tvk1Camera.compense_delta_angle(m.rot.Y, heading, 0.25f);
        if (pos.Y > target.Y)
        {
            if (m.speed_y > -1.28f) m.speed_y -= 0.04f;
        }
        else if (m.speed_y < 1.28f)
        {
            m.speed_y += 0.04f;
        }
        // It brakes to turn, so that it never circles its target for long.
        if (MathF.Abs(Tvk1Camera.calcul_delta_angle(m.rot.Y - heading)) <= 11) m.speed = MathF.Min(10, m.speed + 0.48f);
        else if (m.speed > 0.32f) m.speed -= 0.16f;
    }

    /// <summary>
    /// Serves the passing hits as well as the end. It leaves the missile itself alone, so the
    /// caller has to set destroy where that is wanted.
    /// </summary>
    private static void MissileImpact(Vector3 pos, Vector3 step)
    {
        Tvk1Camera.Set_Camera_Choc(500, 5);
        insert_explosion(pos, ExplosionSprite, 0.4f, 0.4f, step, 1, 1, 1);
        ExplosionSound(pos, 1);
    }

    public static byte free_missile(MyObject o)
    {
        var m = (MISSILE_STRUCTURE)o.mystruct!;
        SwitchOff(ref m.light);
        // The model is only switched off, not destroyed, as it came from FromDynamic.
        m.missile.SetActiveWithChildren(false);
        // At the end of a level the target may still be there.
        if (m.Lock != null) m.Lock.Missile_Ptr = null;
        // Both links are gone before the record can be taken again; otherwise the old lock would
        // point at some other missile.
        m.Lock = null;
        RecordPool<MISSILE_STRUCTURE>.Give(m);
        free_struct(o.index);
        return 0;
    }

    // ---------- mega-bomb ----------

    /// <param name="ox">With oz where it lands, in the frame of the heading.</param>
    /// <param name="base_y_sol">The ground; the bomb goes off no deeper than 100 below the robot.</param>
    public static void insert_megabomb(Vector3 pos, float roty, float ox, float oz, float base_y_sol)
    {
        if (Insert(process_megabomb, free_megabomb) is not { } o) return;
        // With the robot at 150 and the ground at 20, the bomb goes off at 50.
        var b = new MEGABOMB_STRUCTURE { base_y_sol = MathF.Max(base_y_sol, pos.Y - 100) };
        o.mystruct = b;
        PrepareBody(b.Objet_Collision_Offensive, 300, QuiHeros, 0, 15);
        var target = (pos + AlongYaw(roty, new Vector3(ox, 0, oz))) with { Y = b.base_y_sol };
        int height = 8 + (GV.my_rand() & 15);
        // The start lies back along the slope of pas, 12.5 across for 25 up, so the fall ends on
        // the target. A height of 8 starts 200 up; at 3.5 a call it passes the ground in the 58th
        // call, and a height of 23 takes 165 calls.
        b.Pos_univers = target + AlongYaw(roty, new Vector3(12.5f * height, 25 * height, 0));
        b.Cpt_Sound = height;
        b.pas = AlongYaw(roty, new Vector3(-0.005f, -0.01f, 0));
        b.Shape = Templates.Need(Tarvik1GameController.GCO.Tvk1BombPrefab, b.Pos_univers, Maths.LookRotation(target - b.Pos_univers));
    }

    /// <summary>
    /// The call that reaches the ground shows the blast and sets Etat to 1, the next one records
    /// the body, and the one after that destroys the object. So the falling bomb strikes nothing,
    /// and its body is recorded just once.
    /// </summary>
    public static byte process_megabomb(MyObject o)
    {
        var b = (MEGABOMB_STRUCTURE)o.mystruct!;
        if (b.Etat == 2)
        {
            o.destroy = true;
            return 0;
        }
        if (b.Etat == 1)
        {
            b.Etat = 2;
            PlaceBody(b.Objet_Collision_Offensive, b.Pos_univers);
            Tvk1Collisio.record_objet_collision_offensive(b.Objet_Collision_Offensive);
        }
        else
        {
            b.Pos_univers += b.pas * 350;
            // This comes in the call whose number equals the height drawn, so a bomb from higher
            // up is heard later.
            if (b.Cpt_Sound == 1)
                Tarvik1GameController.PlayExtra3D(
                    b.Pos_univers, Tarvik1GameController.GCO.SAMPLE_banzai3, 1, -(3800 + 200 * GV.my_frand()), false);
            if (b.Cpt_Sound > 0) b.Cpt_Sound--;
            if (b.Pos_univers.Y < b.base_y_sol)
            {
                // The last step may go up to 3.5 too deep, and the blast, the body and the shape
                // all use this position.
                b.Pos_univers.Y = b.base_y_sol;
                BombBlast(b.Pos_univers);
                b.Etat = 1;
            }
        }
        b.Shape.Position = b.Pos_univers;
        return 0;
    }

    private static void BombBlast(Vector3 pos)
    {
        Tvk1Camera.Set_Camera_Choc_Force(1000, 10);
        ExplosionSound(pos, 1, 2800, 255);
        ExplosionSound(pos, 1, 2800, 255);
        Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_crac, 1, -(800 + (GV.my_rand() & 255)), false);
        insert_explosion(pos, ColumnSprite, 2.4f, 4, default, 1, 1, 1);
        insert_explosion(pos, ExplosionSprite, 0.8f, 0.8f, default, 1, 1, 1);
        insert_explosion_gravity(pos, 1.5f, 60, 2);
        float x = 0.3f * GV.my_frand();
        float z = 0.3f * GV.my_frand();
        float y = 0.2f + 0.2f * GV.my_frand();
        insert_fumee(pos, new Vector3(x, y, z), 31, 2, 0);
        FlashTrack();
    }

    /// <summary>
    /// The record was made with new, not taken from a pool, so only the shape and the object's slot
    /// are given back.
    /// </summary>
    public static byte free_megabomb(MyObject o)
    {
        ((MEGABOMB_STRUCTURE)o.mystruct!).Shape.DestroyAtOnce();
        free_struct(o.index);
        return 0;
    }
}
