/*
 * Runs the lasers that minions fire, each as an object of its own beside the minion.
 * insert_laser_sbire reads the row of its type in LaserShapes, requests the arcs and prepares a
 * collision body for each. process_laser_sbire then advances the clock each frame, sets the arcs
 * at the minion and moves the damage along them. Laser and minion point to each other: the minion
 * ends the laser through Etat, and a laser whose time is up clears the minion's Structure_Laser.
 * free_laser_sbire hands the arcs back.
 */
using System.Numerics;
using ARC_ELECTRIQUE = Tarvik.Tvk1ArcElectric.ARC_ELECTRIQUE;

namespace Tarvik;

public static partial class Tvk1Insert
{
    /// <summary>
    /// These three are row numbers of LaserShapes that are treated apart below, so moving a row
    /// means changing them too.
    /// </summary>
    private const int LaserForks = 1;
    private const int LaserCage = 3;
    private const int LaserVein = 8;

    /// <summary>A minion's laser: up to eight arcs fixed to its model.</summary>
    public sealed class LASER_SBIRE_STRUCTURE
    {
        public SBIRES_STRUCTURE sbire = null!;

        /// <summary>Its shape, 0 to 9.</summary>
        public int Type;

        /// <summary>The minion sets 1 to end it.</summary>
        public int Etat;
        public float Cpt;
        public int Nb_Arc;
        public readonly ARC_ELECTRIQUE[] Liste_Arc = new ARC_ELECTRIQUE[8];
        public readonly GV.OBJET_COLLISION[] Liste_Collision = new GV.OBJET_COLLISION[8];
    }

    /// <param name="Style">0 an electric line, 1 a beam.</param>
    /// <param name="FixedPoint">The point that <paramref name="Fixed"/> gives for each arc.</param>
    /// <param name="Grows">The first of the points that run ahead; 0 when none does.</param>
    /// <param name="Reach">How far ahead they run, in units for each count of the clock.</param>
    private readonly record struct LaserShape(
        int Arcs, int Points, int Style, float R, float G, float B, int FixedPoint, Vector3[] Fixed, float Jitter, float Thickness,
        int Grows, float Reach);

    /// <summary>
    /// The row number is the type. A row with Fixed points needs one for each arc, no row may have
    /// more than the eight arcs that the lists hold, and a row that grows needs nine points, as
    /// ShapeLaser sets keys up to 8.
    /// </summary>
    private static readonly LaserShape[] LaserShapes =
    [
        new(1, 9, 0, 0, 1, 0.5f, 0, [], 2, 2, 2, 5 / 9f),
        new(4, 5, 0, 0, 0.5f, 1, 2, [new(-10, 0, 0), new(0, -10, 0), new(10, 0, 0), new(0, 10, 0)], 2, 1.5f, 0, 0),
        new(2, 9, 0, 1, 0, 0, 0, [new(-10, 0, 0), new(10, 0, 0)], 1, 1, 2, 5 / 9f),
        new(8, 2, 1, 0, 0.5f, 1, 1, [new(6, -6, 6), new(6, 6, 6), new(-6, -6, 6), new(-6, 6, 6), new(6, -6, -6), new(6, 6, -6), new(-6, -6, -6), new(-6, 6, -6)], 0, 1.5f, 0, 0),
        new(1, 9, 1, 0, 0.5f, 1, 0, [], 0, 2, 2, 5 / 9f),
        new(2, 9, 0, 0, 0, 1, 2, [new(-10, 0, 0), new(10, 0, 0)], 1, 1, 4, 5 / 9f),
        new(1, 9, 1, 1, 0.5f, 0, 0, [], 1, 1, 2, 500 / 9f),
        new(1, 9, 0, 1, 0, 0.5f, 0, [], 2, 2, 2, 5 / 9f),
        new(1, 9, 1, 1, 0, 0, 0, [], 0, 3, 2, 5 / 9f),
        new(2, 9, 0, 0, 1, 0, 0, [new(-10, -3, 0), new(10, -3, 0)], 1, 1, 2, 5 / 9f),
    ];

    public static void insert_laser_sbire(int type, SBIRES_STRUCTURE sbire)
    {
        if (Insert(process_laser_sbire, free_laser_sbire) is not { } o) return;
        var l = new LASER_SBIRE_STRUCTURE { Type = type, sbire = sbire };
        o.mystruct = l;
        sbire.Structure_Laser = l;
        if (type >= LaserShapes.Length) return;
        ref readonly var shape = ref LaserShapes[type];
        l.Nb_Arc = shape.Arcs;
        for (int i = 0; i < shape.Arcs; i++)
        {
            var arc = Tvk1ArcElectric.request_arc_electrique(shape.Points, shape.Style, shape.R, shape.G, shape.B);
            if (shape.Fixed.Length > 0) SetKey(arc, shape.FixedPoint, shape.Fixed[i]);
            l.Liste_Arc[i] = arc;
            l.Liste_Collision[i] = NewBody();
            // The body carries the minion's own Qui, so a hit by the laser counts as one by that
            // minion's kind.
            PrepareBody(
                l.Liste_Collision[i], 20 * GV.Difficulty_Collision_Accuracy, sbire.Objet_Collision_Defensive.Qui, 1,
                (uint)GV.Difficulty_Force);
        }
    }

    private static void SetKey(ARC_ELECTRIQUE arc, int key, Vector3 point) =>
        Tvk1ArcElectric.set_key_arc_electrique(arc, key, point.X, point.Y, point.Z);

    public static byte process_laser_sbire(MyObject o)
    {
        var l = (LASER_SBIRE_STRUCTURE)o.mystruct!;
        if (l.Etat >= 1)
        {
            o.destroy = true;
            return 0;
        }
        l.Cpt += GV.Difficulty_Speed;
        // For the forks, clock and end both scale with Difficulty_Speed, so they last about 256
        // frames at any steady speed. The others end sooner the higher it is: after 64 frames at
        // 1, after 32 at 2. The cage has no end of its own and waits for Etat.
        float end = l.Type switch
        {
            LaserForks => 256 * GV.Difficulty_Speed,
            LaserCage => float.MaxValue,
            _ => 64,
        };
        if (l.Cpt >= end)
        {
            l.sbire.Structure_Laser = null;
            o.destroy = true;
            return 0;
        }
        int frame = Tarvik1GameController.VblCounter_Display;
        var origin = l.sbire.sbire.Position;
        var rotation = l.Type == LaserCage && l.sbire.c0 != null ? l.sbire.c0.Rotation : l.sbire.sbire.Rotation;
        for (int i = 0; i < l.Nb_Arc; i++)
        {
            ref readonly var shape = ref LaserShapes[l.Type];
            var arc = l.Liste_Arc[i];
            arc.q = rotation;
            ShapeLaser(l, in shape, arc, i);
            Tvk1ArcElectric.update_arc_electrique(arc, origin, shape.Jitter, shape.Thickness);
            // Chosen by type, not by Style: types 4 and 6 have style 1 too, yet are recorded as
            // arcs.
            if (l.Type is LaserCage or LaserVein) Tvk1ArcElectric.record_beam_electrique(arc, true);
            else Tvk1ArcElectric.record_arc_electrique(arc);
            // Points count from 0: this is the last but one of the forks' five, and the last of
            // nine for the others. The cage has only two, so it crackles at its origin below.
            if ((frame & 7) == 0 && l.Type != LaserCage) Crackle(arc.Point[l.Type == LaserForks ? 3 : 8].pos_univers);
            // The damage runs along the arc, one point a frame.
            PlaceBody(l.Liste_Collision[i], arc.Point[frame % arc.Nb_Point].pos_univers);
            Tvk1Collisio.record_objet_collision_offensive(l.Liste_Collision[i]);
        }
        ShineRoundHeros(origin, l.Liste_Arc[0].rgb, 1);
        if ((frame & 7) == 0 && l.Type == LaserCage) Crackle(origin);
        return 0;
    }

    private static void ShapeLaser(LASER_SBIRE_STRUCTURE l, in LaserShape shape, ARC_ELECTRIQUE arc, int i)
    {
        if (l.Type == LaserForks)
        {
            // Key 4, the last of the five points, is drawn anew for each arc in each frame, while
            // key 2 stays where insert_laser_sbire put it.
            float y = 20 * GV.my_frand() - 10;
            SetKey(arc, 4, new Vector3(0, y, 10 * GV.my_frand() + 25));
            return;
        }
        if (shape.Grows == 0) return;
        // Twin beams run parallel from their muzzles; those that only start apart meet in the middle.
        var side = shape.Fixed.Length > 0 && shape.FixedPoint == 0 ? shape.Fixed[i] : default;
        // Each key lies ahead in proportion to its number, so the keys stay evenly spaced while
        // the beam lengthens. With a Reach of 5/9 and the clock at 9, keys 2, 4, 6 and 8 lie 10,
        // 20, 30 and 40 ahead.
        for (int k = shape.Grows; k <= 8; k += 2) SetKey(arc, k, side + new Vector3(0, 0, l.Cpt * shape.Reach * k));
    }

    private static void Crackle(Vector3 pos) =>
        Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_impact, 0.9f, -(2800 + (GV.my_rand() & 255)), false);

    public static byte free_laser_sbire(MyObject o)
    {
        var l = (LASER_SBIRE_STRUCTURE)o.mystruct!;
        for (int i = 0; i < l.Nb_Arc; i++) Tvk1ArcElectric.free_arc_electrique(l.Liste_Arc[i]);
        free_struct(o.index);
        return 0;
    }
}
