/*
 * Lets copies of model parts outlive the figure's own frame: burning wrecks that fly off the robot
 * or a boss, and afterimages that fade. Each insertion takes a slot, has CopyOf build a separate
 * object, and leaves a process step that runs once per walk. Wrecks move through Fall and end by
 * their counter, the robot's also when its state changes; afterimages stand still and end when
 * their colour is black. Both kinds keep the same record, so free_objet_remanence serves them all.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const int WreckFrames = 120;

    /// <summary>A copy of a model part: a falling wreck, or an afterimage.</summary>
    public sealed class OBJET_REMANENCE2_STRUCTURE
    {
        public readonly OBJET_ADD objet_add = new();
        public SceneObject o = null!;
        public readonly GV.GRAVITIQUE Gravite = new();
        /// <summary>
        /// Sideways step of a wreck in each frame; afterimages use neither this nor Gravite and
        /// Cpt.
        /// </summary>
        public Vector3 Pas;
        public int Cpt;
        public float speed;
    }

    /// <summary>A piece of the robot that falls burning until the player continues.</summary>
    public static void insert_objet_explose(SceneObject g) => InsertWreck(g, process_objet_explose);

    /// <summary>A piece torn off a boss.</summary>
    public static void insert_objet_explose_boss(SceneObject g) => InsertWreck(g, process_objet_explose_boss);

    private static void InsertWreck(SceneObject g, Handler process)
    {
        // The renderer is asked for first, so a part without one takes no slot.
        if (g.GetComponent<MeshRenderer>() is not { } source || Insert(process, free_objet_remanence) is not { } slot) return;
        var w = new OBJET_REMANENCE2_STRUCTURE();
        slot.mystruct = w;
        w.o = CopyOf(g, source, 1, Tarvik1GameController.GCO.Tvk1TrackColor_shader, new Color(0.2f, 0.2f, 0.2f), w.objet_add);
        // A start between 0 and 15 puts pieces torn off together out of step: they burn in
        // different frames and last 105 to 120.
        w.Cpt = GV.my_rand() & 15;
        // With Poids 1 the speed drops by 0.5 a frame: from 15 a piece climbs for 30 frames, about
        // 13.6 units, and then falls.
        w.Gravite.Gravity = 10 + 10 * GV.my_frand();
        w.Gravite.Poids = 1;
        w.Pas = AlongYaw(GV.my_frand() * 360, Vector3.UnitZ);
    }

    /// <summary>One part alone, in the place of the original, with materials of its own.</summary>
    private static SceneObject CopyOf(SceneObject g, MeshRenderer source, float size, Shader? shader, Color color, OBJET_ADD tint)
    {
        // Copies, because recolouring shared materials would tint the other figures that use them.
        var materials = Array.ConvertAll(source.SharedMaterials, m => m.Copy());
        foreach (var material in materials)
        {
            if (shader != null) material.Shader = shader;
            material.Color = color;
        }
        tint.rgb = color;
        tint.ArrayFlatMat = materials;
        // World values go into local fields, which holds only while the copy has no parent.
        var copy = new SceneObject(g.Name) { Tag = g.Tag, Layer = g.Layer, LocalPosition = g.Position, LocalRotation = g.Rotation, LocalScale = g.WorldScale * size };
        copy.AddComponent(new MeshRenderer(source.Mesh) { Materials = materials });
        return copy;
    }

    public static byte process_objet_explose(MyObject slot)
    {
        var w = (OBJET_REMANENCE2_STRUCTURE)slot.mystruct!;
        var pos = Fall(w);
        // A robot that the clock has beaten bursts, too, before the question of a continue.
        if (w.Cpt == WreckFrames || GV.The_Heros.playerState is not (GV.EtatRobot.ETAT_ROBOT_MORT or GV.EtatRobot.ETAT_ROBOT_TIME_OUT))
        {
            slot.destroy = true;
            return 0;
        }
        // On every eighth count, and then in 127 of 256 cases; the sound stops once the robot's
        // own counter reaches 64.
        if ((w.Cpt & 7) == 0 && (GV.my_rand() & 255) > 128) BurnWreck(pos, GV.The_Heros.Cpt < 64);
        w.o.Position = pos;
        return 0;
    }

    public static byte process_objet_explose_boss(MyObject slot)
    {
        var w = (OBJET_REMANENCE2_STRUCTURE)slot.mystruct!;
        var pos = Fall(w);
        // Equality is enough: Cpt starts at 15 or less and grows by one a frame.
        if (w.Cpt == WreckFrames)
        {
            slot.destroy = true;
            return 0;
        }
        if ((w.Cpt & 15) == 0 && (GV.my_rand() & 255) > 128) BurnWreck(pos, true);
        w.o.Position = pos;
        return 0;
    }

    /// <summary>
    /// Advances speed and counter but only returns the new place; the caller writes it, or drops it
    /// when the wreck ends.
    /// </summary>
    private static Vector3 Fall(OBJET_REMANENCE2_STRUCTURE w)
    {
        var pos = w.o.Position;
        gere_gravite(w.Gravite, ref pos, NoFloor);
        w.Cpt++;
        // The with binds tighter than the plus, so the step loses its height and the position
        // keeps its own.
        return pos + w.Pas with { Y = 0 };
    }

    private static void BurnWreck(Vector3 pos, bool loud)
    {
        if (loud) ExplosionSound(pos, 1);
        insert_explosion_gravity(pos, 0.5f, 20, 1);
    }

    // ---------- afterimages ----------

    /// <param name="speed">How much colour it loses in a frame.</param>
    public static void insert_objet_remanence(SceneObject g, float rr, float gg, float bb, float speed)
    {
        if (g.GetComponent<MeshRenderer>() is not { } source || Insert(process_objet_remanence, free_objet_remanence) is not { } slot)
            return;
        var w = new OBJET_REMANENCE2_STRUCTURE { speed = speed };
        slot.mystruct = w;
        w.o = CopyOf(g, source, 1, null, new Color(rr, gg, bb), w.objet_add);
    }

    public static byte process_objet_remanence(MyObject slot)
    {
        var w = (OBJET_REMANENCE2_STRUCTURE)slot.mystruct!;
        w.objet_add.rgb = Faded(w.objet_add.rgb, w.speed);
        // The colour alone decides the end, so speed sets how long an afterimage lasts.
        if (IsBlack(w.objet_add.rgb)) slot.destroy = true;
        else Tint(w.objet_add);
        return 0;
    }

    private static void Tint(OBJET_ADD copy)
    {
        foreach (var material in copy.ArrayFlatMat) material.Color = copy.rgb;
    }

    public static byte free_objet_remanence(MyObject slot)
    {
        var w = (OBJET_REMANENCE2_STRUCTURE)slot.mystruct!;
        w.o.DestroyAtOnce();
        w.objet_add.ArrayFlatMat = [];
        // Last, as it clears mystruct and frees the slot for the next insertion.
        free_struct(slot.index);
        return 0;
    }
}
