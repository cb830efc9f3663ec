/*
 * Ties bosses to the object list and defines the records they keep. Inserting one reserves a slot
 * with its process and free handlers, then stores the record the boss class creates. Each process
 * handler runs one step of that class and turns its result into the destroy flag. All bosses share
 * one release routine, because what must be freed is held in the common base record; the derived
 * records add part indexes and, for one boss, a lantern sprite.
 */
using System.Numerics;
using Tarvik.Engine;
using ARC_ELECTRIQUE = Tarvik.Tvk1ArcElectric.ARC_ELECTRIQUE;

namespace Tarvik;

public static partial class Tvk1Insert
{
    /// <summary>
    /// Sizes the two arrays below, but the sprite list is written out by hand and must be brought
    /// to the same length.
    /// </summary>
    private const int MaxBrokenArcs = 6;

    /// <summary>How far a boss has come apart, and the arcs that crackle on its stumps.</summary>
    public sealed class BROKEN_STRUCTURE
    {
        public int Current_Broken_Level;
        public int Nb_Broken_Level;
        /// <summary>
        /// Slots may be empty, so FreeBoss tests each one for null.
        /// </summary>
        public readonly ARC_ELECTRIQUE?[] Arc = new ARC_ELECTRIQUE?[MaxBrokenArcs];
        public readonly SceneObject?[] Parent_Arc = new SceneObject?[MaxBrokenArcs];
        public readonly GV.SPRITE_3D[] Sprite = [new(), new(), new(), new(), new(), new()];
        public int Nb_Arc;
    }

    /// <summary>What all bosses keep.</summary>
    public abstract class BOSS_STRUCTURE
    {
        /// <summary>
        /// The null! members hold nothing until the boss class fills them; the record must not be
        /// processed or freed before that.
        /// </summary>
        public SceneObject ox = null!;
        public readonly GV.DATA_ANIME Anime = new();
        public Tvk1FlatColorShader script = null!;
        public int Etat;
        public int Cpt;
        public float Cptf;

        /// <summary>When it last began to flash white.</summary>
        public int Flash_Frame = int.MinValue / 2;
        public int Boss_Channel;
        public int Cpt_Bonus_Gold;

        /// <summary>The armour: it stops shots and feels nothing.</summary>
        public GV.OBJET_COLLISION Objet_Collision_Defensive = null!;

        /// <summary>One body for each weak point; the lock-on record of the same number is on the same part.</summary>
        public GV.OBJET_COLLISION[] Objet_Collision_Defensive_Weak = [];
        public int Invincible_Cpt;
        public int Enerve_Cpt;
        public int Old_Attack;
        public int Nb_O;
        public GV.LOCK_INFO[] Lock = [];

        /// <summary>The lights on the weak points.</summary>
        public GV.SPRITE_3D[] Beacons = [];
        public ARC_ELECTRIQUE[] Laser = [];
        /// <summary>
        /// Freed on its own in FreeBoss, apart from the lasers in Laser.
        /// </summary>
        public GV.OBJET_COLLISION[] Laser_Collision = [];
        public Vector3 Laser_Rot;

        /// <summary>The fire that gathers before a shot.</summary>
        public readonly GV.SPRITE_3D Gathering = new();
        public readonly BROKEN_STRUCTURE Broken = new();
        public readonly GV.SPRITE_3D_SHADOW Shadow = new();
    }

    public sealed class BOSS1_STRUCTURE : BOSS_STRUCTURE
    {
        /// <summary>
        /// As in the other derived records, an ID is the index of a model part and not a reference
        /// to it. It is 0 until set, which is a valid index too, so a missed assignment would point
        /// at the first part without an error.
        /// </summary>
        public int ID_red;
        public int ID_lhead01;
        public int ID_rhead01;
    }

    public sealed class BOSS2_STRUCTURE : BOSS_STRUCTURE
    {
        public int ID_tete;
        public int ID_maing;
        public int ID_maind;
        public int ID_red;
    }

    public sealed class BOSS3_STRUCTURE : BOSS_STRUCTURE
    {
        public int ID_pince_gauche;
        public int ID_pince_droite;
        public int ID_queue;
        public int ID_red;
        public int ID_body;
    }

    public sealed class BOSS4_STRUCTURE : BOSS_STRUCTURE
    {
        /// <summary>
        /// Drawn during the arrival only, when the beast is too far off to be seen.
        /// </summary>
        public readonly GV.SPRITE_3D Lantern = new();
        public int ID_red;
        public int ID_eye_gauche;
        public int ID_eye_droite;
        public int ID_bouche;
        public int ID_queue1;
        public int ID_queue2;
    }

    public sealed class BOSS6_STRUCTURE : BOSS_STRUCTURE
    {
        public int ID_red;
        public int ID_tete;
        public int ID_main_droite;
        public int ID_tete_dragon;
        public int ID_aile_droite;
        public int ID_aile_gauche;
    }

    /// <summary>
    /// Each boss number must keep its own Self, process and free together: the process handler
    /// casts the record to that boss's type and throws on a mismatch.
    /// </summary>
    public static void insert_boss1(float x, float y, float z) => InsertBoss(Tvk1Boss1.Self, process_boss1, free_boss1, x, y, z);

    public static void insert_boss2(float x, float y, float z) => InsertBoss(Tvk1Boss2.Self, process_boss2, free_boss2, x, y, z);

    public static void insert_boss3(float x, float y, float z) => InsertBoss(Tvk1Boss3.Self, process_boss3, free_boss3, x, y, z);

    public static void insert_boss4(float x, float y, float z) => InsertBoss(Tvk1Boss4.Self, process_boss4, free_boss4, x, y, z);

    public static void insert_boss6(float x, float y, float z) => InsertBoss(Tvk1Boss6.Self, process_boss6, free_boss6, x, y, z);

    /// <summary>
    /// The argument is evaluated first, so the boss has finished its whole step before the destroy
    /// flag is written.
    /// </summary>
    public static byte process_boss1(MyObject o) => ProcessBoss(o, Tvk1Boss1.process_boss1((BOSS1_STRUCTURE)o.mystruct!));

    public static byte process_boss2(MyObject o) => ProcessBoss(o, Tvk1Boss2.process_boss2((BOSS2_STRUCTURE)o.mystruct!));

    public static byte process_boss3(MyObject o) => ProcessBoss(o, Tvk1Boss3.process_boss3((BOSS3_STRUCTURE)o.mystruct!));

    public static byte process_boss4(MyObject o) => ProcessBoss(o, Tvk1Boss4.process_boss4((BOSS4_STRUCTURE)o.mystruct!));

    public static byte process_boss6(MyObject o) => ProcessBoss(o, Tvk1Boss6.process_boss6((BOSS6_STRUCTURE)o.mystruct!));

    /// <summary>
    /// Same routine for each boss, since it needs no more than the base record.
    /// </summary>
    public static byte free_boss1(MyObject o) => FreeBoss(o);

    public static byte free_boss2(MyObject o) => FreeBoss(o);

    public static byte free_boss3(MyObject o) => FreeBoss(o);

    public static byte free_boss4(MyObject o) => FreeBoss(o);

    public static byte free_boss6(MyObject o) => FreeBoss(o);

    /// <summary>
    /// Resets the progress and forgets the arcs without freeing them, so any that are live must be
    /// freed beforehand. Parent_Arc and Sprite keep their old contents; Nb_Arc at 0 marks them as
    /// unused.
    /// </summary>
    public static void init_broken(BROKEN_STRUCTURE b, int nb)
    {
        b.Current_Broken_Level = 0;
        b.Nb_Broken_Level = nb;
        b.Nb_Arc = 0;
        Array.Clear(b.Arc);
    }

    private static void InsertBoss(Tvk1Boss boss, Handler process, Handler free, float x, float y, float z)
    {
        // The slot comes first: if there is none, Create does not run and no model, body or
        // channel is left without an owner. The record must be in place before the first process
        // or free call, as both cast it unchecked for null.
        if (Insert(process, free) is { } o) o.mystruct = boss.Create(new Vector3(x, y, z));
    }

    private static byte ProcessBoss(MyObject o, bool isOver)
    {
        // Overwrites the flag at each step, so a destroy request set elsewhere before this call is
        // lost unless the boss is over as well.
        o.destroy = isOver;
        return 0;
    }

    private static byte FreeBoss(MyObject o)
    {
        var b = (BOSS_STRUCTURE)o.mystruct!;
        // The model is switched off with its children here, not destroyed.
        b.ox.SetActiveWithChildren(false);
        Tvk1Anime.FreeSkx(b.Anime.skeleton);
        // The voice channel belongs to the boss for its whole life; kept locked, it could not
        // serve other sounds.
        Tarvik1GameController.free_channel_locked((short)b.Boss_Channel);
        Tvk1Collisio.free_objet_collision(b.Objet_Collision_Defensive);
        // Weak points, laser spheres and arcs are separate requests, so each must be given back
        // one by one.
        foreach (var weak in b.Objet_Collision_Defensive_Weak) Tvk1Collisio.free_objet_collision(weak);
        foreach (var sphere in b.Laser_Collision) Tvk1Collisio.free_objet_collision(sphere);
        foreach (var laser in b.Laser) Tvk1ArcElectric.free_arc_electrique(laser);
        foreach (var arc in b.Broken.Arc)
        {
            if (arc != null) Tvk1ArcElectric.free_arc_electrique(arc);
        }
        // Comes last, when everything the record refers to has been released.
        free_struct(o.index);
        return 0;
    }
}
