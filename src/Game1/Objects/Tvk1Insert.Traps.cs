/*
 * Runs a level's traps: turrets, rows of flame jets and falling blocks. insert_trap takes a slot,
 * builds the model, its bodies and its lock record, and leaves process_trap and free_trap as the
 * slot's handlers. In each walk process_trap copies the model's place into a TrapFrame, lets
 * RunTurret, RunJets or RunBlock change it, then draws, records what the frame asks for and writes
 * the place back. Lasting state sits in TRAP_STRUCTURE, whose counters mean something else for
 * each type. A trap ends by setting destroy; the next walk then calls free_trap.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const int TrapTurret = 0;
    /// <summary>
    /// Types above this one are blocks: 2 and 3 load different templates and then behave alike.
    /// </summary>
    private const int TrapJets = 1;

    /// <summary>Frames before a turret has reloaded in which its muzzle begins to glow; it glows on while the head turns.</summary>
    private const int TurretGlow = 24;
    private const int JetRhythm = 50;
    /// <summary>
    /// Has to stay below JetRhythm, since one counter and one sprite serve all nozzles. A flame lit
    /// on frame 50 ends on frame 96, and the row rests for three frames before the next one at 100.
    /// </summary>
    private const int FlameFrames = 48;
    private const int Nozzles = 5;

    /// <summary>Frames for which a block shakes before it falls.</summary>
    private const int ShakeFrames = 61;

    public static readonly string[] TrapTemplates = ["trap0prefab", "trap1prefab", "trap2prefab", "trap3prefab"];

    /// <summary>A turret, a row of jets, or a falling block.</summary>
    public sealed class TRAP_STRUCTURE
    {
        public int Type;

        /// <summary>Turret: 0 active, 1 in the air, 2 a wreck. Block: 0 waits, 1 shakes, 2 falls.</summary>
        public int Etat;

        /// <summary>0 for good once the robot is past.</summary>
        public int Active_Offensive = 1;
        /// <summary>
        /// Turret: counts down from 200, and at 0 it may fire. Jets: counts up to JetRhythm and
        /// starts over.
        /// </summary>
        public int Reload_Cpt;

        /// <summary>Turret: frame of the muzzle flash. Jets: the nozzle in use. Block: frames of shaking.</summary>
        public int Cpt1;

        /// <summary>Frame of the flame.</summary>
        public int Cpt2;
        public GV.SKELETON o = null!;
        public Tvk1FlatColorShader script = null!;
        public readonly GV.LOCK_INFO Lock = new();
        public readonly GV.GRAVITIQUE Gravite = new();
        /// <summary>
        /// Floor handed to gere_gravite: a turret's own starting height, or for a block a level 10
        /// above the path.
        /// </summary>
        public float base_y_sol;
        public int Vie = 5;
        /// <summary>
        /// Null for a block, so process_trap and free_trap test it first.
        /// </summary>
        public GV.OBJET_COLLISION? Objet_Collision_Defensive;
        public GV.OBJET_COLLISION Objet_Collision_Offensive = null!;

        /// <summary>The sphere that climbs the flame.</summary>
        public GV.OBJET_COLLISION? Objet_Collision_Fake;
        public readonly GV.SPRITE_3D sprite = new();

        /// <summary>The fire that gathers before a turret's shot.</summary>
        public readonly GV.SPRITE_3D Gathering = new();
    }

    /// <summary>What a trap's step wants of the rest of the frame.</summary>
    private struct TrapFrame
    {
        public Vector3 Position;
        public Vector3 Angles;
        public float Depth;
        /// <summary>
        /// Upward speed before this frame's gravity; RunTurret compares it with the speed
        /// afterwards to find the top of the flight.
        /// </summary>
        public float Rising;
        public Color? Flash;
        public bool CanBeLocked;
        /// <summary>
        /// Stays false unless the step sets it, so a block that waits or shakes has no body
        /// recorded.
        /// </summary>
        public bool Collides;
    }

    /// <summary>Hundredths of a unit, y down.</summary>
    public static void insert_trap(int type, float x, float y, float z)
    {
        // The slot comes first: when the list is full, no model has been built that would need
        // freeing.
        if (Insert(process_trap, free_trap) is not { } o) return;
        var pos = new Vector3(x, -y, z) * 0.01f;
        bool isBlock = type > TrapJets;
        var model = Templates.Need(TrapTemplates[type], isBlock ? pos - new Vector3(0, 5, 0) : pos);
        var t = new TRAP_STRUCTURE { Type = type, script = model.GetComponent<Tvk1FlatColorShader>()!, o = Tvk1Anime.BuildSkx(model), base_y_sol = pos.Y };
        t.script.SetShade(Tarvik1Levels.Current.FigureLight);
        o.mystruct = t;
        o.GraphicMode = ListAdditive;
        t.Gravite.Poids = 2;
        t.Gravite.Flag_Sur_Sol = 1;
        // First and last model part handed to PropBody. The block's part 0 is also the one that
        // ShakeBlock jolts.
        var (first, last) = type switch
        {
            TrapTurret => (4, 5),
            TrapJets => (4, 8),
            _ => (0, 0),
        };
        t.Objet_Collision_Offensive = PropBody(QuiVehicle, isBlock ? 1 : ContactForce, t.o, first, last, useBoxes: false);
        Tvk1Lock.init_lock_info(t.Lock, 1, 0, type == TrapTurret ? 20 : 0, 0, 50);
        if (isBlock)
        {
            // Has to run before GV.Current_Path is read. Lower corners at 2 and 4 then give a
            // floor of 3 + 10 = 13.
            Tvk1Zonex.Find_Current_Path(pos.Z);
            t.base_y_sol = (GV.Current_Path.Bas_Gauche.Y + GV.Current_Path.Bas_Droite.Y) / 2 + 10;
            return;
        }
        t.Objet_Collision_Defensive = PropBody(QuiVehicle, 0, t.o, first, last, useBoxes: false);
        t.Objet_Collision_Defensive.Flag_Test_Decor = 0;
        t.Objet_Collision_Defensive.Id = t.Objet_Collision_Offensive;
        if (type != TrapJets) return;
        t.sprite.color = new Color(1, 1, 0);
        t.Objet_Collision_Fake = NewBody();
        // Each level leaves its force to the next one's flames; whoever continues a saved game has not come through there.
        PrepareBody(t.Objet_Collision_Fake, 30, QuiTrapShot, 1, (uint)Math.Max(GV.Difficulty_Force, GV.J_Level));
    }

    public static byte process_trap(MyObject o)
    {
        var tint = GV.Current_Master_Track_RGB;
        // While the track's colour is wholly black the trap stands still: no counter runs and no
        // body or lock is recorded.
        if (tint.R == 0 && tint.G == 0 && tint.B == 0) return 0;
        var t = (TRAP_STRUCTURE)o.mystruct!;
        var model = t.script.Object;
        // -1 means no sprite in this frame; a step that wants its flash or flame drawn sets a
        // picture number.
        t.sprite.n = -1;
        var frame = new TrapFrame
        {
            Position = model.Position,
            Angles = model.LocalEuler,
            Depth = Tvk1Camera.GetPos_relative(model.Position).Z,
            Rising = t.Gravite.Gravity,
        };
        switch (t.Type)
        {
            case TrapTurret:
                RunTurret(t, ref frame);
                break;
            case TrapJets:
                RunJets(t, ref frame);
                break;
            default:
                RunBlock(o, t, ref frame);
                break;
        }
        Show(t.script, frame.Position, frame.Flash);
        // Depth was measured before the step ran. The lock goes at once, the rest when the next
        // walk sees destroy.
        if (frame.Depth < -100)
        {
            Tvk1Lock.free_lock_info(t.Lock);
            o.destroy = true;
            return 0;
        }
        if (frame.CanBeLocked)
        {
            var head = t.o.Ox[1].T;
            Tvk1Lock.update_lock_info(head.Position, head, t.Lock);
            Tvk1Lock.record_lock_info(t.Lock);
        }
        if (t.sprite.n >= 0) DirectSprite(t.sprite, o.GraphicMode);
        if (frame.Collides)
        {
            if (t.Objet_Collision_Defensive != null) Tvk1Collisio.record_objet_collision_defensive(t.Objet_Collision_Defensive);
            Tvk1Collisio.record_objet_collision_offensive(t.Objet_Collision_Offensive);
        }
        // On a flame's last frame RunJets has already put Cpt2 back to 0: the picture is still
        // drawn, but its sphere no longer hits. Active_Offensive is tested as well because a row
        // that goes out in mid-flame keeps its Cpt2 above 0.
        if (t.Objet_Collision_Fake != null && t.Cpt2 >= 1 && t.Active_Offensive >= 1)
            Tvk1Collisio.record_objet_collision_offensive(t.Objet_Collision_Fake);
        // The step worked on copies; the model moves only now, so head and nozzle positions read
        // during the step belong to the frame before.
        model.Position = frame.Position;
        model.LocalEuler = frame.Angles;
        return 0;
    }

    // ---------- turret ----------

    private static void RunTurret(TRAP_STRUCTURE t, ref TrapFrame frame)
    {
        // Runs in each state and before Flag_Sur_Sol is read, for it clears the flag and sets it
        // again only on the floor. A standing turret sinks by 1/16 and is put back in every frame.
        gere_gravite(t.Gravite, ref frame.Position, t.base_y_sol);
        if (t.Reload_Cpt > 0) t.Reload_Cpt--;
        frame.Collides = true;
        int counter = Tarvik1GameController.VblCounter_Display;
        switch (t.Etat)
        {
            case 0:
                frame.CanBeLocked = true;
                if (t.Objet_Collision_Defensive!.Flag_Collision != 0) HitTurret(t, ref frame);
                // Vie is tested because HitTurret may have emptied it a moment ago.
                if (t.Vie >= 1 && frame.Depth > 100 && frame.Depth < 1000 && t.Active_Offensive >= 1 && GV.The_Heros_Data.Energie > 0
                    && Tvk1Sbire.check_sbire_visible(frame.Position))
                    AimTurret(t, ref frame);
                break;
            case 1:
                // True in the one frame where the speed passes from above zero to zero or below,
                // so the bonus appears at the top of the arc.
                if (frame.Rising > 0 && t.Gravite.Gravity <= 0) insert_bonus(frame.Position, GV.BONUS_lock, 0);
                if ((counter & 7) == 0)
                {
                    var place = frame.Position + RandomOffset(20);
                    float size = (50 * GV.my_frand() + 50) * 0.01f;
                    insert_explosion(place, ExplosionSprite, size, size, default, 1, 1, 1);
                    Tvk1Camera.Set_Camera_Choc(300, 10);
                    ExplosionSound(place, 1);
                }
                frame.Angles += new Vector3(-1.05f, 1.05f, 0);
                if (t.Gravite.Flag_Sur_Sol == 0) break;
                Tvk1Camera.Set_Camera_Choc(400, 10);
                t.Etat = 2;
                break;
            default:
                if ((counter & 7) != 0) break;
                float x = 0.3f * GV.my_frand();
                float y = 0.2f + 0.2f * GV.my_frand();
                insert_fumee(frame.Position, new Vector3(x, y, 0.3f * GV.my_frand()), 31, 0.4f, 1);
                break;
        }
    }

    private static void HitTurret(TRAP_STRUCTURE t, ref TrapFrame frame)
    {
        // A hop, started only from the floor so that quick hits do not add up. From 10 the steps
        // are 9/16, 8/16 and so on: about 2.8 units high, and down again after some 19 frames.
        if (t.Gravite.Flag_Sur_Sol >= 1) t.Gravite.Gravity = 10;
        t.Vie -= (int)t.Objet_Collision_Defensive!.Force;
        frame.Flash = Color.White;
        if (t.Vie > 0) return;
        t.Vie = 0;
        t.Etat = 1;
        // Takes back what RunTurret asked for earlier in this frame, or process_trap would record
        // a lock on a turret already blown up.
        frame.CanBeLocked = false;
        BlowUpProp(t.Gravite, frame.Position, t.Lock, t.script);
    }

    private static void AimTurret(TRAP_STRUCTURE t, ref TrapFrame frame)
    {
        var head = t.o.Ox[1].T;
        float wanted = Tvk1Camera.calcul_angle_visee_vector(frame.Position, HerosPosition);
        var angles = head.Euler;
        angles.Y = Tvk1Camera.compense_delta_angle(angles.Y, wanted, 0.0625f);
        head.Euler = angles;
        // Taken after the head has turned, so glow, flash and missile share its new heading.
        var muzzle = head.Position + head.TransformDirection(new Vector3(0, 57, 35));
        // A Reload_Cpt of 12 gives strength 0.5, and 0 the full glow, which holds until the head
        // is on target.
        if (t.Reload_Cpt < TurretGlow) Gather(t.Gathering, muzzle, 1 - t.Reload_Cpt / (float)TurretGlow, 3, new Color(1, 0.5f, 0.5f));
        // Measures what is left of the turn after this frame's step: 32 of 4096 parts of a circle,
        // about 2.8 degrees.
        if (MathF.Abs(Tvk1Camera.calcul_delta_angle(wanted - angles.Y)) * 4096 / 360 < 32 && t.Reload_Cpt == 0)
        {
            t.Reload_Cpt = 200;
            t.sprite.pos_univers = muzzle;
            t.sprite.scale = new Vector3(3, 3, 1);
            t.sprite.color = new Color(1, 0.5f, 0.5f);
            t.Cpt1 = 1;
            insert_missile_laser(muzzle, t.Objet_Collision_Defensive!, 1, 0.5f, 0, 8);
            Tarvik1GameController.PlayExtra3D(frame.Position, Tarvik1GameController.GCO.SAMPLE_laser2, 1, -3096, false);
            frame.Flash = new Color(1, 0, 0);
        }
        if (t.Cpt1 == 0) return;
        // Cpt1 runs from 1 to 5 and gives pictures 33, 34, 34, 33, 32; then it returns to 0, which
        // is idle.
        t.sprite.n = 32 + (t.Cpt1 < 3 ? t.Cpt1 : 5 - t.Cpt1);
        t.Cpt1 = (t.Cpt1 + 1) % 6;
    }

    // ---------- jets ----------

    private static void RunJets(TRAP_STRUCTURE t, ref TrapFrame frame)
    {
        frame.Collides = true;
        // Out for good, even in mid-flame: nothing here sets the flag back to 1.
        if (frame.Position.Z - HerosPosition.Z < 20) t.Active_Offensive = 0;
        if (t.Active_Offensive == 0 || frame.Depth <= -200 || frame.Depth >= 700 || GV.The_Heros_Data.Energie <= 0) return;
        // The first flame comes on the 50th frame in range. Cpt1 moves on before it is used, so
        // the nozzles fire in the order 1, 2, 3, 4, 0.
        if (++t.Reload_Cpt == JetRhythm)
        {
            t.Reload_Cpt = 0;
            t.Cpt2 = 1;
            t.Cpt1 = (t.Cpt1 + 1) % Nozzles;
            ExplosionSound(frame.Position, 1, 1800, 255);
        }
        if (t.Cpt2 == 0) return;
        t.Cpt2++;
        // Four frames to a picture: a Cpt2 of 47 gives number 11. 48 / 4 would be one too far, so
        // the last frame repeats 11.
        t.sprite.n = t.Cpt2 < FlameFrames ? ColumnSprite + t.Cpt2 / 4 : ColumnSprite + 11;
        t.sprite.scale = new Vector3(1, 0.08f * t.Cpt2, 1);
        t.sprite.pos_univers = t.o.Ox[t.Cpt1].T.Position - Vector3.UnitX;
        // The height goes from 0 to 70 in tens and starts again every eight frames, so one sphere
        // sweeps the column several times in a flame.
        PlaceBody(t.Objet_Collision_Fake!, t.sprite.pos_univers + new Vector3(0, (t.Cpt2 & 7) * 10, 0));
        if (t.Cpt2 == FlameFrames) t.Cpt2 = 0;
        if (EveryOtherFrame) insert_fumee_rgb(t.sprite.pos_univers - new Vector3(0, 5, 0), new Vector3(0, 5, 0), 7, 1, 0.5f, 0.4f, 0, 0);
    }

    // ---------- falling block ----------

    private static void RunBlock(MyObject o, TRAP_STRUCTURE t, ref TrapFrame frame)
    {
        int counter = Tarvik1GameController.VblCounter_Display;
        switch (t.Etat)
        {
            case 0:
                var heros = HerosPosition;
                // Disarms only a block that still waits; one that shakes no longer looks at the
                // flag and comes down in any case.
                if (frame.Position.Z - heros.Z < 10) t.Active_Offensive = 0;
                if (frame.Depth > 40 && t.Active_Offensive >= 1 && Tvk1Camera.calcul_distance_entre_vecteur_2D(heros, frame.Position) < 200)
                {
                    t.Etat = 1;
                    t.Cpt1 = 0;
                }
                break;
            case 1:
                ShakeBlock(t, ref frame, counter);
                break;
            default:
                frame.Collides = true;
                gere_gravite(t.Gravite, ref frame.Position, t.base_y_sol);
                frame.Angles.X += 1.4f;
                if ((counter & 3) == 0) insert_fumee_rgb(frame.Position, default, 7, 1, 0.2f, 0.4f, 0.7f, 0);
                if (t.Gravite.Flag_Sur_Sol == 0) break;
                float size = (50 * GV.my_frand() + 50) * 0.01f;
                insert_explosion(frame.Position, ExplosionSprite, size, size, default, 1, 1, 1);
                Tvk1Camera.Set_Camera_Choc(300, 10);
                ExplosionSound(frame.Position, 1);
                CrackSound(frame.Position);
                Tvk1Lock.free_lock_info(t.Lock);
                // Collides is still true, so the block can hit once more in its landing frame.
                o.destroy = true;
                break;
        }
    }

    private static void ShakeBlock(TRAP_STRUCTURE t, ref TrapFrame frame, int counter)
    {
        // Only this part is jolted; frame.Position stays put, and the fall starts from there.
        var part = t.o.Ox[0].T;
        t.Cpt1++;
        // Ever redder: so large and near, it would flicker over a good part of the picture.
        frame.Flash = new Color(0.25f + 0.75f * t.Cpt1 / ShakeFrames, 0, 0);
        if ((t.Cpt1 & 3) == 0)
        {
            float x = (512 * GV.my_frand() - 256) * 0.01f;
            part.LocalPosition = new Vector3(x, part.LocalPosition.Y, (512 * GV.my_frand() - 256) * 0.01f);
        }
        if (t.Cpt1 >= ShakeFrames)
        {
            // Without this the offset of frame 60 would stay, and the block would fall beside its
            // own position.
            part.LocalPosition = new Vector3(0, part.LocalPosition.Y, 0);
            t.Etat = 2;
            CrackSound(frame.Position);
        }
        if ((counter & 3) != 0) return;
        float dx = (1024 * GV.my_frand() - 512) * 0.01f;
        float dz = (1024 * GV.my_frand() - 512) * 0.01f;
        insert_fumee_rgb(frame.Position + new Vector3(dx, 0, dz), new Vector3(0, -1.6f, 0), 14, 0.6f, 1, 0.5f, 0, 0);
    }

    private static void CrackSound(Vector3 pos) =>
        Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_crac, 0.9f, -(1800 + (GV.my_rand() & 255)), false);

    public static byte free_trap(MyObject o)
    {
        var t = (TRAP_STRUCTURE)o.mystruct!;
        if (t.Objet_Collision_Defensive != null) Tvk1Collisio.free_objet_collision(t.Objet_Collision_Defensive);
        Tvk1Collisio.free_objet_collision(t.Objet_Collision_Offensive);
        // Perhaps for the second time, after process_trap or RunBlock; but the end of the level
        // also frees traps that never got that far.
        Tvk1Lock.free_lock_info(t.Lock);
        t.script.Object.DestroyAtOnce();
        Tvk1Anime.FreeSkx(t.o);
        // Last, because it clears mystruct and puts the slot back on the free list.
        free_struct(o.index);
        return 0;
    }
}
