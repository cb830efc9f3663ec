using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const int ShotFrames = 600;
    private const ushort NoSbire = 0xFFFF;
    private const ushort QuiTrapShot = 128;

    /// <summary>From this depth on thrown parts shine in full.</summary>
    private const float FullyLitFrom = 120;

    /// <summary>Half of the robot's width, and from how far behind it the light of a shot reaches its back.</summary>
    private const float BackOfHeros = 10;
    private const float ShinesFrom = 350;

    /// <summary>How far ahead of the camera it flies, unless a hit throws it back.</summary>
    private const float HerosAhead = 45;

    /// <summary>The frame in which one has done so: a volley must not dazzle.</summary>
    private static int shoneIn;

    /// <summary>Owner codes with this bit are the world's: decor, vehicles, traps.</summary>
    private const int QuiWorldBit = 0x8000;

    /// <summary>A ball of a minion or a boss: a head with a tail, which bends toward where the robot was.</summary>
    public sealed class BALL_SBIRE_STRUCTURE
    {
        public readonly GV.SPRITE_3D[] sprite = [new(), new(), new(), new()];
        public int cpt;
        public Light? light;
        public float Coef_Pas;
        public Vector3 pas;
        public Vector3 old_pos_univers;
        public Vector3 target_heros_pos;
        public Vector3 target_heros_original_pas;

        /// <summary>-1 when it flies straight on.</summary>
        public int target_heros_cpt;
        public float target_heros_blending;
        public float target_heros_originale_speed;
        public readonly GV.OBJET_COLLISION Objet_Collision_Defensive = NewBody();
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
        public ushort Numero_Zone;
        public ushort Flag_Fumee;
        public ushort Sbire_ID;
    }

    /// <summary>A part of a boss, thrown as a glowing copy.</summary>
    public sealed class BALL_OBJET_STRUCTURE
    {
        public readonly OBJET_ADD objet_add = new();
        public SceneObject o = null!;
        public Vector3 pas;
        public int cpt;
        public float r;
        public float g;
        public float b;
        public Vector3 old_pos_univers;
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
    }

    /// <summary>A turret's short beam that flies to where the robot will be.</summary>
    public sealed class MISSILE_LASER_STRUCTURE
    {
        public Vector3 pos;
        public Vector3 old_pos_univers;
        public Vector3 pas;
        public Light? light;
        public int cpt;
        public Tvk1ArcElectric.ARC_ELECTRIQUE Laser = null!;
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
        public readonly GV.OBJET_COLLISION Objet_Collision_Defensive = NewBody();
        public ushort Numero_Zone;
    }

    // ---------- balls ----------

    /// <param name="rotx">With roty the turn off the source's own facing, in 4096ths.</param>
    /// <param name="rr">With gg and bb: which channels the head glows in.</param>
    /// <param name="speed">In hundredths.</param>
    public static void insert_ball_sbire(
        SBIRES_STRUCTURE sb, SceneObject source, float rotx, float roty, byte rr, byte gg, byte bb, byte flag_fumee, float speed)
    {
        float fast = GV.Difficulty_Speed * speed;
        // In a boss fight slow balls would hang in the air between the two.
        float units = GV.Boss_Energie >= 0 && fast < 250 ? 2.5f : fast * 0.01f;
        var step = Aimed(source.Rotation, rotx, roty, units);
        if (InsertEnemyBall(source.Position, step, units, 0.10f, rr, gg, bb, sb.Objet_Collision_Defensive.Qui) is not { } b) return;
        b.Coef_Pas = 0.5f;
        b.Flag_Fumee = flag_fumee;
        b.Sbire_ID = sb.Sbire_ID;
    }

    public static void insert_ball_boss(Vector3 pos, GV.OBJET_COLLISION defensive, float rotx, float roty, byte rr, byte gg, byte bb)
    {
        var step = Aimed(Maths.LookRotation(HerosPosition - pos), rotx, roty, 13 * GV.Difficulty_Speed_Boss);
        if (InsertEnemyBall(pos, step, 13 * GV.Difficulty_Speed, 0.30f, rr, gg, bb, defensive.Qui) is not { } b) return;
        b.Coef_Pas = 1;
        b.Flag_Fumee = 1;
        b.Sbire_ID = NoSbire;
    }

    private static BALL_SBIRE_STRUCTURE? InsertEnemyBall(
        Vector3 pos, Vector3 step, float aimSpeed, float size, byte rr, byte gg, byte bb, ushort qui)
    {
        if (Insert(process_ball_sbire, free_ball_sbire) is not { } o) return null;
        var b = RecordPool<BALL_SBIRE_STRUCTURE>.Take();
        o.mystruct = b;
        o.GraphicMode = ListAdditive;
        for (int i = 0; i < b.sprite.Length; i++)
        {
            float white = i / 3f;
            SetBallSprite(b.sprite[i], pos, new Color(rr != 0 ? 1 : white, gg != 0 ? 1 : white, bb != 0 ? 1 : white), size - 0.02f * i);
        }
        b.old_pos_univers = pos;
        b.Numero_Zone = 0xFFFF;
        b.pas = step;
        b.cpt = 0;
        b.light = Tvk1Dynamic.insert_dynlight(pos, 100, 1, b.sprite[0].color);
        b.target_heros_pos = HerosPosition;
        b.target_heros_cpt = 0;
        b.target_heros_blending = 0;
        b.target_heros_original_pas = step;
        b.target_heros_originale_speed = aimSpeed;
        PrepareBody(b.Objet_Collision_Offensive, 10, qui, 1, (uint)GV.Difficulty_Force);
        PrepareBody(b.Objet_Collision_Defensive, 10, qui, 1, 0);
        b.Objet_Collision_Defensive.Id = b.Objet_Collision_Offensive;
        return b;
    }

    public static byte process_ball_sbire(MyObject o)
    {
        var b = (BALL_SBIRE_STRUCTURE)o.mystruct!;
        var impact = b.old_pos_univers;
        var head = b.sprite[0].pos_univers;
        float cameraZ = Tvk1Camera.The_Camera.Pos_univers.Z;
        bool passed = head.Z < cameraZ - 20;
        b.old_pos_univers = head;
        if (head.Z - cameraZ < 40) b.target_heros_cpt = -1;
        NoteNearMiss(impact);
        if (b.target_heros_cpt >= 0) BendToTarget(b, head);
        if (b.Sbire_ID != NoSbire && GV.Liste_Sbire_ID[b.Sbire_ID] == 2)
        {
            insert_bonus(head, GV.BONUS_dolar, 1);
            o.destroy = true;
            return 0;
        }
        var step = b.pas * b.Coef_Pas;
        head += step;
        if (b.Flag_Fumee != 0 && EveryOtherFrame)
        {
            var c = b.sprite[0].color;
            insert_fumee_rgb(head, step * 0.1f, 7, b.sprite[0].scale.X, c.R, c.G, c.B, 0);
        }
        b.Coef_Pas = MathF.Min(1, b.Coef_Pas + 1 / 60f);
        for (int i = 3; i > 0; i--) b.sprite[i].pos_univers = b.sprite[i - 1].pos_univers;
        Tvk1Zonex.Find_Current_Path(head.Z);
        b.cpt++;
        Tvk1Heros.check_current_path_collision(ref head, ShotWalls);
        b.sprite[0].pos_univers = head;
        if (Bursts(b.Objet_Collision_Offensive, b.Objet_Collision_Defensive, head, ref b.Numero_Zone, impact))
        {
            SwitchOff(ref b.light);
            o.destroy = true;
            return 0;
        }
        if (passed || b.cpt > ShotFrames)
        {
            o.destroy = true;
            return 0;
        }
        // Half of the sprites in each frame: the tail flickers, and costs half.
        for (int i = Tarvik1GameController.VblCounter_Display & 1; i < 4; i += 2) DirectSprite(b.sprite[i], o.GraphicMode);
        ShineThroughHeros(head, b.sprite[0].color);
        PlaceBody(b.Objet_Collision_Defensive, head);
        PlaceBody(b.Objet_Collision_Offensive, head);
        if (b.light != null) b.light.Object.Position = head;
        Tvk1Collisio.record_objet_collision_defensive(b.Objet_Collision_Defensive);
        Tvk1Collisio.record_objet_collision_offensive(b.Objet_Collision_Offensive);
        return 0;
    }

    private static void BendToTarget(BALL_SBIRE_STRUCTURE b, Vector3 head)
    {
        if ((++b.target_heros_cpt & 7) != 0) return;
        if (head.Z <= b.target_heros_pos.Z + 1 || Vector3.Distance(head, b.target_heros_pos) <= 0.01f)
        {
            b.target_heros_cpt = -1;
            return;
        }
        var aim = Vector3.Transform(new Vector3(0, 0, b.target_heros_originale_speed), Maths.LookRotation(b.target_heros_pos - head));
        b.target_heros_blending += 0.1f;
        if (b.target_heros_blending > 1)
        {
            b.target_heros_blending = 1;
            b.target_heros_cpt = -1;
        }
        b.pas = aim * b.target_heros_blending + b.target_heros_original_pas * (1 - b.target_heros_blending);
    }

    /// <summary>
    /// What comes straight at the robot is hidden by it until it strikes: its light shines through, the brighter the nearer.
    /// </summary>
    private static void ShineThroughHeros(Vector3 shot, Color color)
    {
        var eye = Tarvik1GameController.TheCamera.Position;
        float strength = 1 - (Vector3.Distance(shot, eye) - Vector3.Distance(HerosPosition, eye)) / ShinesFrom;
        // Larger than the robot, whose light parts take no more light.
        if (strength > 0) ShineAtHeros(shot, -2 * BackOfHeros, 1 + 0.6f * strength, color, 0.5f + 0.5f * strength);
    }

    /// <summary>
    /// The robot hides an enemy that aims, fires a beam or comes rushing from right behind it: the light stands round the robot.
    /// </summary>
    /// <param name="strength">Up to 1.</param>
    internal static void ShineRoundHeros(Vector3 source, Color color, float strength) =>
        ShineAtHeros(source, BackOfHeros, 1.9f, color, 0.4f + 0.4f * strength);

    /// <param name="behind">How far behind the robot.</param>
    private static void ShineAtHeros(Vector3 source, float behind, float size, Color color, float light)
    {
        var eye = Tarvik1GameController.TheCamera.Position;
        var way = source - eye;
        float far = way.Length(), near = Vector3.Distance(HerosPosition, eye);
        if (shoneIn == Tarvik1GameController.VblCounter_Display || far <= near
            || Vector3.Distance(eye + way * (near / far), HerosPosition) > BackOfHeros)
        {
            return;
        }
        shoneIn = Tarvik1GameController.VblCounter_Display;
        // Arcs choose their list by themselves.
        cached_s.SetRenderingParametersIndex(last_spr_index = ListAdditive);
        // Round a robot that is thrown back to the camera, the light would fill the whole picture.
        float scale = MathF.Min(1, near / HerosAhead);
        size *= scale;
        light *= scale * scale;
        var place = eye + way * ((near + behind * scale) / far);
        cached_s.Insert3DSprite(
            place, new Vector3(size, size, 1), new Color(color.R * light, color.G * light, color.B * light),
            (int)EnumSprite.SPRtarvik1.SPR_LIGHT);
    }

    /// <summary>Shots that pass close count as dodged when they miss.</summary>
    private static void NoteNearMiss(Vector3 shot)
    {
        if (Vector3.Distance(shot, HerosPosition) < 100) GV.Heros_stat_dodge_bullet_in_progress = 2;
    }

    /// <summary>Dead, or safe behind its own bombs: nothing is left to shoot at.</summary>
    private static bool HerosIsGone => GV.The_Heros.playerState is GV.EtatRobot.ETAT_ROBOT_MORT or GV.EtatRobot.ETAT_ROBOT_MEGABOMB;

    private static bool HitHeros(GV.OBJET_COLLISION offensive) => offensive.Flag_Collision != 0 && offensive.Flag_Qui <= 1;

    /// <summary>Whether a shot ends here; then its impact is made.</summary>
    private static bool Bursts(GV.OBJET_COLLISION offensive, GV.OBJET_COLLISION defensive, Vector3 pos, ref ushort zone, Vector3 impact)
    {
        bool hit = HitHeros(offensive);
        bool hitWorld = defensive.Flag_Collision != 0 && (defensive.Flag_Qui & QuiWorldBit) != 0;
        if (!hit && !hitWorld && !HerosIsGone && !IsUnderGround(pos, ref zone)) return false;
        ShotImpact(impact, hit ? offensive.Pas_Deplacement : default, 1);
        return true;
    }

    private static void ShotImpact(Vector3 pos, Vector3 step, float volume)
    {
        insert_explosion(pos, ExplosionSprite, 0.4f, 0.4f, step, 1, 1, 1);
        ExplosionSound(pos, volume);
    }

    public static byte free_ball_sbire(MyObject o)
    {
        var b = (BALL_SBIRE_STRUCTURE)o.mystruct!;
        SwitchOff(ref b.light);
        RecordPool<BALL_SBIRE_STRUCTURE>.Give(b);
        free_struct(o.index);
        return 0;
    }

    // ---------- thrown parts ----------

    /// <param name="radius">Of the sphere that hurts, in hundredths.</param>
    /// <param name="mscale">Size of the copy.</param>
    public static void insert_ball_objet(
        SceneObject g, GV.OBJET_COLLISION defensive, float rotx, float roty, float rr, float gg, float bb, float radius, float mscale)
    {
        if (g.GetComponent<MeshRenderer>() is not { } source || Insert(process_ball_objet, free_ball_objet) is not { } slot) return;
        var b = new BALL_OBJET_STRUCTURE { r = rr, g = gg, b = bb };
        slot.mystruct = b;
        b.o = CopyOf(g, source, mscale, Tarvik1GameController.GCO.FlatColorAdd_shader, new Color(rr, gg, bb), b.objet_add);
        var pos = b.o.Position;
        b.old_pos_univers = pos;
        b.pas = Aimed(Maths.LookRotation(HerosPosition - pos), rotx, roty, 6);
        PrepareBody(
            b.Objet_Collision_Offensive, GV.Difficulty_Collision_Accuracy * radius * mscale * 0.01f, defensive.Qui, 1,
            (uint)GV.Difficulty_Force);
    }

    public static byte process_ball_objet(MyObject slot)
    {
        var b = (BALL_OBJET_STRUCTURE)slot.mystruct!;
        var old = b.o.Position;
        b.old_pos_univers = old;
        NoteNearMiss(old);
        var pos = old + b.pas;
        Tvk1Zonex.Find_Current_Path(pos.Z);
        b.cpt++;
        Tvk1Heros.check_current_path_collision(ref pos, 7);
        bool hit = HitHeros(b.Objet_Collision_Offensive);
        bool bursts = hit || HerosIsGone;
        if (bursts) ShotImpact(old, hit ? b.Objet_Collision_Offensive.Pas_Deplacement : default, 0.9f);
        if (bursts || old.Z < Tvk1Camera.The_Camera.Pos_univers.Z - 20 || b.cpt > ShotFrames)
        {
            slot.destroy = true;
            return 0;
        }
        // What misses the robot flies through the camera: it fades on the way, or the whole screen would flicker.
        float light = Math.Clamp(Tvk1Camera.GetPos_relative(pos).Z / FullyLitFrom, 0, 1);
        b.objet_add.rgb = EveryOtherFrame ? new Color(b.r * light, b.g * light, b.b * light) : new Color(light, light, light);
        Tint(b.objet_add);
        if ((b.cpt & 3) == 0) insert_objet_remanence(b.o, b.objet_add.rgb.R, b.objet_add.rgb.G * 0.5f, b.objet_add.rgb.B * 0.5f, 0.02f);
        ShineThroughHeros(pos, new Color(b.r, b.g, b.b));
        PlaceBody(b.Objet_Collision_Offensive, pos);
        Tvk1Collisio.record_objet_collision_offensive(b.Objet_Collision_Offensive);
        b.o.Position = pos;
        return 0;
    }

    public static byte free_ball_objet(MyObject slot)
    {
        var b = (BALL_OBJET_STRUCTURE)slot.mystruct!;
        b.o.DestroyAtOnce();
        b.objet_add.ArrayFlatMat = [];
        free_struct(slot.index);
        return 0;
    }

    // ---------- turret missiles ----------

    public static void insert_missile_laser(Vector3 pos, GV.OBJET_COLLISION defensive, float rr, float gg, float bb, float speed)
    {
        if (Insert(process_missile_laser, free_missile_laser) is not { } o) return;
        var m = new MISSILE_LASER_STRUCTURE { pos = pos, old_pos_univers = pos, Numero_Zone = 0xFFFF };
        o.mystruct = m;
        o.GraphicMode = ListAdditive;
        var aim = Maths.LookRotation(HerosPosition + 30 * GV.The_Heros.PasDeplacement - pos);
        m.pas = Vector3.Transform(new Vector3(0, 0, GV.Difficulty_Speed * speed), aim);
        m.light = Tvk1Dynamic.insert_dynlight(pos, 100, 1, new Color(rr, gg, bb));
        float radius = 15 * GV.Difficulty_Collision_Accuracy;
        PrepareBody(m.Objet_Collision_Offensive, radius, defensive.Qui, 1, (uint)GV.Difficulty_Force);
        PrepareBody(m.Objet_Collision_Defensive, radius, defensive.Qui, 1, 0);
        m.Objet_Collision_Defensive.Id = m.Objet_Collision_Offensive;
        m.Laser = Tvk1ArcElectric.request_arc_electrique(3, 1, rr, gg, bb);
        m.Laser.q = aim;
        Tvk1ArcElectric.set_key_arc_electrique(m.Laser, 0, 0, 0, 0);
        Tvk1ArcElectric.set_key_arc_electrique(m.Laser, 2, 0, 0, 40);
    }

    public static byte process_missile_laser(MyObject o)
    {
        var m = (MISSILE_LASER_STRUCTURE)o.mystruct!;
        bool passed = m.pos.Z < Tvk1Camera.The_Camera.Pos_univers.Z - 20;
        m.old_pos_univers = m.pos;
        NoteNearMiss(m.pos);
        m.pos += m.pas;
        if (m.light != null) m.light.Object.Position = m.pos;
        Tvk1Zonex.Find_Current_Path(m.pos.Z);
        m.cpt++;
        if (m.cpt > 10 && m.Objet_Collision_Offensive.Flag_Collision == 0 && m.Objet_Collision_Defensive.Flag_Collision == 0)
        {
            m.Objet_Collision_Offensive.Qui = QuiTrapShot;
            m.Objet_Collision_Defensive.Qui = QuiTrapShot;
        }
        Tvk1Heros.check_current_path_collision(ref m.pos, 7);
        if (Bursts(m.Objet_Collision_Offensive, m.Objet_Collision_Defensive, m.pos, ref m.Numero_Zone, m.old_pos_univers) || passed
            || m.cpt > ShotFrames)
        {
            o.destroy = true;
            return 0;
        }
        Tvk1ArcElectric.update_arc_electrique(m.Laser, m.pos, 0, 4);
        Tvk1ArcElectric.record_beam_electrique(m.Laser, true);
        if (EveryOtherFrame) insert_fumee_rgb(m.pos, m.pas * 0.1f, 7, 0.1f, m.Laser.rgb.R, m.Laser.rgb.G, m.Laser.rgb.B, 0);
        ShineThroughHeros(m.pos, m.Laser.rgb);
        PlaceBody(m.Objet_Collision_Offensive, m.pos);
        PlaceBody(m.Objet_Collision_Defensive, m.pos);
        Tvk1Collisio.record_objet_collision_defensive(m.Objet_Collision_Defensive);
        Tvk1Collisio.record_objet_collision_offensive(m.Objet_Collision_Offensive);
        return 0;
    }

    public static byte free_missile_laser(MyObject o)
    {
        var m = (MISSILE_LASER_STRUCTURE)o.mystruct!;
        SwitchOff(ref m.light);
        Tvk1ArcElectric.free_arc_electrique(m.Laser);
        free_struct(o.index);
        return 0;
    }
}
