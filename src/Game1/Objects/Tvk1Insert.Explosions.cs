/*
 * Runs three effects from slots of the shared list: single explosions, sparks that trail
 * explosions, and rows of blasts that hurt. The insert methods take a record from a pool and fill
 * it, the process methods advance it by a frame and set o.destroy when it is over, and the free
 * methods give record and slot back. Sparks and blasts make their fire through insert_explosion,
 * which looks through the list for explosions nearby and takes over a light from them. A light
 * therefore has one owner at a time, and the owner switches it off.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    internal const int ExplosionSprite = (int)EnumSprite.SPRtarvik1.SPR_EXPLOSION;
    private const int ColumnSprite = 20;
    /// <summary>
    /// Two frames for each picture, so base_spr + 0 to base_spr + 11 are shown.
    /// </summary>
    private const int ExplosionFrames = 24;
    private const int FastExplosionFrames = 12;

    /// <summary>Far enough for the walls beside it: one that lit the whole course would make it flicker as fast as shots strike.</summary>
    private const float ExplosionLightRange = 250;

    /// <summary>Explosions nearer to each other than this share one light.</summary>
    private const float SharedLightReach = 150;

    /// <summary>Explosions nearer to each other than this burn as one fire.</summary>
    private const float SharedFireReach = 60;

    /// <summary>So long an explosion begins white and blinding.</summary>
    private const int WhiteFrames = 4;

    /// <summary>How much a shared light may brighten in a frame.</summary>
    private const float SharedLightRise = 0.04f;

    public sealed class EXPLOSION_STRUCTURE
    {
        public readonly GV.SPRITE_3D sprite = new();
        public Vector3 pas;
        public int cpt;
        public int base_spr;
        /// <summary>
        /// Null in quick explosions and in those whose light a later one took over.
        /// </summary>
        public Light? light;
    }

    /// <summary>A spark that leaves smaller and smaller explosions behind.</summary>
    public sealed class EXPLOSION_GRAVITY_STRUCTURE
    {
        public Vector3 Pos_univers;
        public Vector3 Pas;
        public readonly GV.GRAVITIQUE Gravite = new();
        public int Cpt;
        /// <summary>
        /// Size of the next explosion it leaves, not of the spark itself.
        /// </summary>
        public float Scale;
    }

    /// <summary>Blasts that march over the ground.</summary>
    public sealed class LIGNE_EXPLOSION_STRUCTURE
    {
        public int cpt;
        /// <summary>
        /// Blasts still to come, with the current one counted.
        /// </summary>
        public int nb;
        public Vector3 pos;
        public Vector3 pas;
        public readonly GV.OBJET_COLLISION Objet_Collision_Offensive = NewBody();
    }

    public static void insert_explosion(Vector3 pos, int base_spr, float scalex, float scaley, Vector3 pas, float rr, float gg, float bb)
    {
        // Where one explosion follows another, as under a steady beam, fire and light burn on: a new flash for each would
        // make all around flicker.
        bool burnsOn = false;
        Light? light = null;
        // The search must come before InsertExplosion: the new explosion would otherwise find
        // itself at distance 0 and count as burning on.
        for (int i = Debut_Struct_Utilise; i >= 0; i = List_Struct[i].suivant)
        {
            if (List_Struct[i].mystruct is not EXPLOSION_STRUCTURE before) continue;
            burnsOn |= Vector3.DistanceSquared(before.sprite.pos_univers, pos) < SharedFireReach * SharedFireReach;
            if (light != null || before.light == null) continue;
            // Measured from the light, which stays where it was lit while explosions hand it on; a
            // row that gets more than 150 away from it needs another.
            if (Vector3.DistanceSquared(before.light.Object.Position, pos) > SharedLightReach * SharedLightReach) continue;
            light = before.light;
            // The older explosion must let go, or it would go on dimming the light and switch it
            // off when it ends.
            before.light = null;
        }
        if (InsertExplosion(process_explosion, pos, base_spr, scalex, scaley, pas, new Color(rr, gg, bb)) is not { } e)
        {
            // The light has already been taken from its owner, so without a slot nobody else would
            // switch it off.
            SwitchOff(ref light);
            return;
        }
        // Skips the white start and leaves 20 of the 24 frames.
        if (burnsOn) e.cpt = WhiteFrames;
        e.light = light ?? Tvk1Dynamic.insert_dynlight(pos, ExplosionLightRange, 2, new Color(1, 0.5f, 0, 1));
    }

    /// <summary>Twice as quick, white and without light.</summary>
    public static void insert_explosion_rapide(Vector3 pos, int base_spr, float scalex, float scaley, Vector3 pas) =>
        InsertExplosion(process_explosion_rapide, pos, base_spr, scalex, scaley, pas, Color.White);

    private static EXPLOSION_STRUCTURE? InsertExplosion(
        Handler process, Vector3 pos, int base_spr, float scalex, float scaley, Vector3 pas, Color color)
    {
        // The process method sets the pace, while both kinds share free_explosion, which therefore
        // also meets records without a light.
        if (Insert(process, free_explosion) is not { } o) return null;
        var e = RecordPool<EXPLOSION_STRUCTURE>.Take();
        o.mystruct = e;
        o.GraphicMode = ListAdditive;
        e.sprite.pos_univers = pos;
        e.sprite.scale = new Vector3(scalex, scaley, 1);
        e.sprite.color = color;
        e.pas = pas;
        e.cpt = 0;
        e.base_spr = base_spr;
        // A record from the pool may have served before, so its fields are set anew; sprite.n is
        // left to the process methods, which set it before they draw.
        e.light = null;
        return e;
    }

    public static byte process_explosion(MyObject o)
    {
        var e = (EXPLOSION_STRUCTURE)o.mystruct!;
        // The ceiling falls from 255/128, about 2, by 10/128 a frame. A light taken over at 1.0
        // climbs to 1.04 and 1.08 until it meets that ceiling, instead of jumping to 1.68 at cpt
        // 4.
        if (e.light != null) e.light.Intensity = MathF.Min((255 - 10 * e.cpt) / 128f, e.light.Intensity + SharedLightRise);
        e.sprite.n = e.base_spr + e.cpt / 2;
        AgeExplosion(o, e, ExplosionFrames);
        return 0;
    }

    public static byte process_explosion_rapide(MyObject o)
    {
        var e = (EXPLOSION_STRUCTURE)o.mystruct!;
        e.sprite.n = e.base_spr + e.cpt;
        AgeExplosion(o, e, FastExplosionFrames);
        return 0;
    }

    private static void AgeExplosion(MyObject o, EXPLOSION_STRUCTURE e, int frames)
    {
        e.sprite.pos_univers += e.pas;
        // The test is for equality, so cpt must start below frames. The frame that reaches the
        // limit draws nothing more.
        if (++e.cpt == frames) o.destroy = true;
        else DirectPuff(e.sprite, o.GraphicMode);
    }

    public static byte free_explosion(MyObject o)
    {
        var e = (EXPLOSION_STRUCTURE)o.mystruct!;
        // Before the record goes back to the pool, so that it does not take its light along.
        SwitchOff(ref e.light);
        RecordPool<EXPLOSION_STRUCTURE>.Give(e);
        free_struct(o.index);
        return 0;
    }

    // ---------- sparks ----------

    /// <param name="gravity">Upward speed at the start, in sixteenths of a unit a frame.</param>
    /// <param name="speed">Sideways, in a random direction.</param>
    public static void insert_explosion_gravity(Vector3 pos, float scale, float gravity, float speed)
    {
        if (Insert(process_explosion_gravity, free_explosion_gravity) is not { } o) return;
        var e = RecordPool<EXPLOSION_GRAVITY_STRUCTURE>.Take();
        o.mystruct = e;
        e.Pos_univers = pos;
        e.Scale = scale;
        e.Cpt = 0;
        e.Gravite.Gravity = gravity;
        e.Gravite.Poids = 2;
        e.Pas = AlongYaw(GV.my_frand() * 360, new Vector3(0, 0, speed));
    }

    public static byte process_explosion_gravity(MyObject o)
    {
        var e = (EXPLOSION_GRAVITY_STRUCTURE)o.mystruct!;
        // Only the sideways part; gere_gravite alone changes the height.
        e.Pos_univers += e.Pas with { Y = 0 };
        gere_gravite(e.Gravite, ref e.Pos_univers, NoFloor * 100);
        // Starts with the first frame, then every fourth. From a scale of 1.5 the spark leaves ten
        // explosions, the last at about 0.2, and ends when the next would be 0.16.
        if ((e.Cpt & 3) == 0)
        {
            insert_explosion(e.Pos_univers, ExplosionSprite, e.Scale, e.Scale, default, 1, 1, 1);
            e.Scale *= 0.8f;
            if (e.Scale < 0.2f)
            {
                o.destroy = true;
                return 0;
            }
        }
        e.Cpt++;
        return 0;
    }

    public static byte free_explosion_gravity(MyObject o)
    {
        RecordPool<EXPLOSION_GRAVITY_STRUCTURE>.Give((EXPLOSION_GRAVITY_STRUCTURE)o.mystruct!);
        free_struct(o.index);
        return 0;
    }

    // ---------- blasts over the ground ----------

    /// <param name="nb">How many follow each other, toward where the robot is now.</param>
    public static void insert_ligne_explosion(Vector3 depart, GV.OBJET_COLLISION defensive, int nb)
    {
        if (Insert(process_ligne_explosion, free_ligne_explosion) is not { } o) return;
        var e = RecordPool<LIGNE_EXPLOSION_STRUCTURE>.Take();
        o.mystruct = e;
        ushort zone = 0xFFFF;
        // The ground is looked up just here; later blasts keep this height.
        e.pos = depart with { Y = Tvk1Zonex.get_info_zonex(depart.X, depart.Z, ref zone) + 5 };
        e.cpt = 0;
        e.nb = nb;
        var aim = Vector3.Zero;
        Tvk1Camera.calcul_angle_alignement_vector_2_angles(e.pos, HerosPosition, ref aim, 0);
        // Only the yaw is used, and only once: the row goes straight on in steps of 40, even if
        // the robot moves away.
        e.pas = AlongYaw(aim.Y, new Vector3(0, 0, 40));
        PrepareBody(e.Objet_Collision_Offensive, 40, defensive.Qui, 1, (uint)GV.Difficulty_Force);
    }

    public static byte process_ligne_explosion(MyObject o)
    {
        var e = (LIGNE_EXPLOSION_STRUCTURE)o.mystruct!;
        // Counts as a near miss in each frame, without the test of distance that NoteNearMiss
        // makes.
        GV.Heros_stat_dodge_bullet_in_progress = 2;
        if (e.cpt == 0) GroundBlast(e.pos);
        // A blast takes eight frames. With nb = 3 they go off in frames 1, 9 and 17, and the row
        // ends in frame 24.
        if (++e.cpt == 8)
        {
            e.cpt = 0;
            // nb must start at 1 or more: from 0 it would count on below zero, and the row would
            // end only with the robot's energy.
            if (e.nb-- == 1 || GV.The_Heros_Data.Energie <= 0)
            {
                o.destroy = true;
                return 0;
            }
            e.pos += e.pas with { Y = 0 };
        }
        // The flames climb: whoever flies over the blast is hit a little later.
        PlaceBody(e.Objet_Collision_Offensive, e.pos + new Vector3(0, 40 * (e.cpt & 7), 0));
        // When cpt has just gone back to 0, the body already lies on the ground at the next place,
        // one frame before the blast there.
        Tvk1Collisio.record_objet_collision_offensive(e.Objet_Collision_Offensive);
        return 0;
    }

    private static void GroundBlast(Vector3 pos)
    {
        var game = Tarvik1GameController.GCO;
        var color = Tarvik1Levels.Current.IsUnderWater ? new Color(0.5f, 1, 0.8f) : Color.White;
        Tvk1Camera.Set_Camera_Choc(1000, 10);
        ExplosionSound(pos, 0.9f, 2800, 255);
        ExplosionSound(pos, 0.9f, 2800, 255);
        // The mask keeps the random part within 0 to 255, so the value lies between -1055 and
        // -800.
        Tarvik1GameController.PlayExtra3D(pos, game.SAMPLE_crac, 0.9f, -(800 + (GV.my_rand() & 255)), false);
        // Comes first, so the explosion after it finds this one at distance 0, takes over its
        // light and skips the white start. From the second blast on the column skips it too, as
        // the blast before is 40 away and still burns.
        insert_explosion(pos, ColumnSprite, 2.4f, 4, default, color.R, color.G, color.B);
        insert_explosion(pos, ExplosionSprite, 0.8f, 0.8f, default, color.R, color.G, color.B);
        insert_explosion_gravity(pos, 1.5f, 60, 2);
        float x = 0.3f * GV.my_frand();
        float y = 0.2f + 0.2f * GV.my_frand();
        float z = 0.3f * GV.my_frand();
        insert_fumee(pos, new Vector3(x, y, z), 31, 2, 0);
        FlashTrack();
    }

    /// <summary>The whole course lights up for a moment.</summary>
    private static void FlashTrack() => GV.Current_Master_Track_RGB = new Color(0.5f, 0.5f, 0, GV.Current_Master_Track_RGB.A);

    public static byte free_ligne_explosion(MyObject o)
    {
        RecordPool<LIGNE_EXPLOSION_STRUCTURE>.Give((LIGNE_EXPLOSION_STRUCTURE)o.mystruct!);
        free_struct(o.index);
        return 0;
    }
}
