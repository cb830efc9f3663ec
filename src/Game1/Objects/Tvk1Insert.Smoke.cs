/*
 * Makes and runs short-lived sprites: smoke, bubbles and the puffs of a fire breath. Each insert
 * takes a record from a RecordPool and sets its step, size and colour; the process method moves,
 * dims and draws it each frame until it marks the object for destruction, and the free method
 * gives the record back. Smoke and bubbles share TakePuff and MovePuff but differ in their
 * pictures and in when they end. Fire has a record of its own with a collision body, and can hurt.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const int SmokeSprite = 37;
    private const int SmokePictures = 7;
    private const int BubbleSprite = 52;
    private const int BubblePictures = 8;
    private const int MaxBubbles = 60;
    private const int FireSprite = 50;

    /// <summary>Smoke and bubbles.</summary>
    public sealed class FUMEE_STRUCTURE
    {
        public readonly GV.SPRITE_3D sprite = new();
        public Vector3 Pas_Progression;
        public float fade;
        public float scale;
        public ushort Vitesse;
        public ushort Frame;
        public ushort Cpt;
        public ushort Type;
    }

    public sealed class FIRE_DRAGON_STRUCTURE
    {
        public readonly GV.SPRITE_3D sprite = new();
        public int cpt;
        public Vector3 pas;
        /// <summary>
        /// Stays with the record when that goes back to the pool, so insert_fire_dragon must
        /// prepare it anew for each puff.
        /// </summary>
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
    }

    /// <param name="vitesse">How slowly it passes, from 1 on.</param>
    /// <param name="type">0 for light smoke, others for dark.</param>
    public static void insert_fumee(Vector3 pos, Vector3 pas, ushort vitesse, float zoom, ushort type) =>
        insert_fumee_rgb(pos, pas, vitesse, zoom, 1, 1, 1, type);

    public static void insert_fumee_rgb(Vector3 pos, Vector3 pas, ushort vitesse, float zoom, float r, float g, float b, ushort type)
    {
        if (Insert(process_fumee, free_fumee) is not { } o) return;
        o.GraphicMode = type == 0 ? ListAdditive : ListSubtractive;
        TakePuff(o, pos, pas, vitesse, zoom, new Color(r, g, b), SmokePictures);
    }

    /// <summary>Rises through the water; no more than sixty at once.</summary>
    public static void insert_bubble(Vector3 pos, float pasx, float pasy, float pasz, ushort vitesse, float zoom)
    {
        // The limit is tested first, so that a full count takes no object. Each bubble inserted
        // must end in free_bubble, or the count stays too high and new ones are refused.
        if (GV.Nb_Bubble == MaxBubbles || Insert(process_bubble, free_bubble) is not { } o) return;
        GV.Nb_Bubble++;
        o.GraphicMode = ListAdditive;
        TakePuff(o, pos, new Vector3(pasx, pasy, pasz), vitesse, zoom, new Color(0.5f, 0.5f, 0.5f), BubblePictures);
    }

    private static void TakePuff(MyObject o, Vector3 pos, Vector3 pas, ushort vitesse, float zoom, Color color, int pictures)
    {
        var f = RecordPool<FUMEE_STRUCTURE>.Take();
        o.mystruct = f;
        // A vitesse of 8 gives 4, and 0 to 3 give 1. The step is doubled below in return, so
        // halving the time does not shorten the way.
        ushort slowness = vitesse <= 1 ? (ushort)1 : (ushort)(vitesse / 2);
        float life = pictures * slowness;
        f.Vitesse = slowness;
        f.sprite.pos_univers = pos;
        f.sprite.scale = new Vector3(zoom, zoom, 1);
        f.sprite.color = color;
        f.sprite.flag_return = 1;
        f.Pas_Progression = pas * 2;
        // With 7 pictures and a slowness of 4, life is 28: white turns black in 28 frames, and the
        // size loses an eighth in the same time.
        f.fade = 1 / life;
        f.scale = zoom * 0.125f / life;
        f.Frame = 0;
        f.Cpt = 0;
    }

    public static byte process_fumee(MyObject o)
    {
        var f = (FUMEE_STRUCTURE)o.mystruct!;
        // Black adds nothing in the one list and takes nothing away in the other, so dimming makes
        // light and dark smoke alike disappear.
        f.sprite.color = Faded(f.sprite.color, f.fade);
        MovePuff(o, f, SmokeSprite, SmokePictures);
        return 0;
    }

    public static byte process_bubble(MyObject o)
    {
        var f = (FUMEE_STRUCTURE)o.mystruct!;
        var c = f.sprite.color;
        // Tested on the colour before it fades: the bubble ends once all channels are less than
        // one step from black. With a slowness of 4 a step is 1/32, so 0.5 is used up after 16
        // frames and the bubble goes in the 17th.
        bool gone = c.R < f.fade && c.G < f.fade && c.B < f.fade;
        f.sprite.color = Faded(c, f.fade);
        if (gone) o.destroy = true;
        else MovePuff(o, f, BubbleSprite, BubblePictures);
        return 0;
    }

    private static void MovePuff(MyObject o, FUMEE_STRUCTURE f, int firstSprite, int pictures)
    {
        f.sprite.pos_univers += f.Pas_Progression;
        f.sprite.scale -= new Vector3(f.scale, f.scale, 0);
        f.sprite.n = firstSprite + f.Frame;
        // The count must exceed Vitesse, so a picture stays for Vitesse + 1 frames. With 4, seven
        // pictures take 35 frames, and in the last of them the puff is destroyed without being
        // drawn.
        if (++f.Cpt > f.Vitesse)
        {
            f.Cpt = 0;
            if (f.Frame++ == pictures - 1)
            {
                o.destroy = true;
                return;
            }
        }
        DirectPuff(f.sprite, o.GraphicMode);
    }

    /// <summary>Each channel less by that much, down to black.</summary>
    private static Color Faded(Color c, float by) =>
        new(MathF.Max(0, c.R - by), MathF.Max(0, c.G - by), MathF.Max(0, c.B - by), c.A);

    private static bool IsBlack(Color c) => c.R <= 0 && c.G <= 0 && c.B <= 0;

    public static byte free_fumee(MyObject o)
    {
        RecordPool<FUMEE_STRUCTURE>.Give((FUMEE_STRUCTURE)o.mystruct!);
        free_struct(o.index);
        return 0;
    }

    public static byte free_bubble(MyObject o)
    {
        GV.Nb_Bubble--;
        return free_fumee(o);
    }

    // ---------- fire breath ----------

    /// <summary>What each puff of it covers of the picture at most in the plain look: at the robot, no less than what hurts.</summary>
    private const float LargestFire = 0.11f;

    /// <summary>One puff, thrown out of a mouth and drawn toward the robot.</summary>
    /// <param name="ox">With oy and oz the mouth in the head's frame, in hundredths, y down.</param>
    /// <param name="speed">In hundredths.</param>
    public static void insert_fire_dragon(
        Vector3 pos, GV.OBJET_COLLISION defensive, Quaternion orientation, float ox, float oy, float oz, float speed, float rr, float gg,
        float bb, float scale)
    {
        if (Insert(process_fire_dragon, free_fire_dragon) is not { } o) return;
        var f = RecordPool<FIRE_DRAGON_STRUCTURE>.Take();
        o.mystruct = f;
        o.GraphicMode = ListAdditive;
        var offset = Vector3.Transform(new Vector3(ox, -oy, oz), orientation);
        f.sprite.pos_univers = pos + offset * 0.01f;
        f.sprite.n = FireSprite;
        f.sprite.color = new Color(rr, gg, bb);
        f.sprite.scale = new Vector3(scale * 0.01f, scale * 0.01f, 1);
        f.cpt = 0;
        var outward = Maths.NormalizeOrZero(offset) * GV.Difficulty_Speed_Boss * speed;
        var aim = Vector3.Zero;
        Tvk1Camera.calcul_angle_alignement_vector_2_angles(f.sprite.pos_univers, HerosPosition, ref aim, 0);
        var towardHeros = Vector3.Transform(new Vector3(0, 0, speed), Maths.Euler(aim));
        // Set only once: the puff flies straight, at where the robot was when it left the mouth,
        // and does not follow it. With a speed of 100, a Difficulty_Speed_Boss of 1 and the mouth
        // facing the robot, the step is 0.1 + 0.9 = 1 unit.
        f.pas = (0.1f * outward + 0.9f * towardHeros) * 0.01f;
        PrepareBody(f.Objet_Collision_Offensive, GV.Difficulty_Collision_Accuracy * 15, defensive.Qui, 1, (uint)GV.Difficulty_Force);
    }

    public static byte process_fire_dragon(MyObject o)
    {
        var f = (FIRE_DRAGON_STRUCTURE)o.mystruct!;
        f.sprite.pos_univers += f.pas;
        PlaceBody(f.Objet_Collision_Offensive, f.sprite.pos_univers);
        f.sprite.color = Faded(f.sprite.color, 1 / 64f);
        // A channel that starts at 1 or less is black within 64 frames, well before the limit of
        // 128.
        if (++f.cpt == 128 || IsBlack(f.sprite.color))
        {
            o.destroy = true;
            return 0;
        }
        // It hurts, so it also shows where it reaches the robot, right before the camera.
        var scale = f.sprite.scale;
        float size = cached_s.AtMostWhenPlain(LargestFire, f.sprite.pos_univers, scale.X, f.sprite.n);
        f.sprite.scale = new Vector3(size, size, 1);
        DirectSprite(f.sprite, o.GraphicMode);
        // The cap is for this one drawing; if it stayed, a puff once made smaller would remain so
        // in the frames that follow.
        f.sprite.scale = scale;
        var c = f.sprite.color;
        // Once its mean brightness is down to 0.1 the puff no longer hurts, though it is still
        // drawn: a white one stops hurting in its 58th frame and is gone in the 64th.
        if ((c.R + c.G + c.B) / 3 > 0.1f) Tvk1Collisio.record_objet_collision_offensive(f.Objet_Collision_Offensive);
        return 0;
    }

    public static byte free_fire_dragon(MyObject o)
    {
        RecordPool<FIRE_DRAGON_STRUCTURE>.Give((FIRE_DRAGON_STRUCTURE)o.mystruct!);
        free_struct(o.index);
        return 0;
    }
}
