using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The moving things of a level: 256 slots, each with a process and a free step of its kind. An insertion that finds no
/// slot or no model does nothing. The newest object runs first; one that is inserted by another starts in the next frame.
/// </summary>
public static partial class Tvk1Insert
{
    public const uint MAX_STRUCT = 256;

    /// <summary>Nothing that falls ever lands on this.</summary>
    private const float NoFloor = -1_000_000;

    internal const int ListAdditive = 1;
    private const int ListSubtractive = 2;
    private const int ShadowSprite = 5;
    private const float ShadowAboveGround = 0.64f;
    private const float FullShadowUpTo = 30;

    /// <summary>No shadow takes all light away.</summary>
    private const float ShadowDepth = 0.6f;

    public static MyObject[] List_Struct = [];
    public static int Debut_Struct_Libre = -1;
    public static int Debut_Struct_Utilise = -1;
    public static int Nb_Struct_Used;

    /// <summary>The list that the effect renderer draws into now; -1 when nobody has chosen one in this walk.</summary>
    public static int last_spr_index = -1;
    public static SpriteRendererTarvik1 cached_s = null!;

    public delegate byte Handler(MyObject o);

    /// <summary>One slot.</summary>
    public sealed class MyObject
    {
        public int precedent = -1;
        public int suivant;
        public int index;

        /// <summary>Set by the process step: the next walk frees the object.</summary>
        public bool destroy;

        /// <summary>The draw list of its sprites.</summary>
        public int GraphicMode;
        public object? mystruct;
        public Handler? FreePTR;
        public Handler? ProcessPTR;
    }

    /// <summary>A copy of a model part in a colour of its own.</summary>
    public sealed class OBJET_ADD
    {
        public Color rgb = Color.White;
        public Material[] ArrayFlatMat = [];
    }

    // ---------- the pool ----------

    public static void init_liste_structure()
    {
        List_Struct = new MyObject[MAX_STRUCT];
        for (int i = 0; i < List_Struct.Length; i++) List_Struct[i] = new MyObject { index = i, suivant = i + 1 };
        List_Struct[^1].suivant = -1;
        Debut_Struct_Libre = 0;
        Debut_Struct_Utilise = -1;
        Nb_Struct_Used = 0;
        FillPools();
    }

    /// <summary>As many records as the worst moment of a boss fight holds, so that play makes none.</summary>
    private static void FillPools()
    {
        RecordPool<EXPLOSION_STRUCTURE>.Fill((int)MAX_STRUCT);
        RecordPool<FUMEE_STRUCTURE>.Fill((int)MAX_STRUCT);
        RecordPool<EXPLOSION_GRAVITY_STRUCTURE>.Fill(64);
        RecordPool<FIRE_DRAGON_STRUCTURE>.Fill(64);
        RecordPool<BALL_STRUCTURE>.Fill(64);
        RecordPool<BALL_SBIRE_STRUCTURE>.Fill(64);
        RecordPool<FEUILLES_STRUCTURE>.Fill(32);
        RecordPool<MISSILE_STRUCTURE>.Fill(20);
        RecordPool<LIGNE_EXPLOSION_STRUCTURE>.Fill(16);
        // The first mention of a handler makes its delegate, which then serves for good: here, not in play.
        _ = (Handler[])
        [
            free_ball, free_ball_objet, free_ball_sbire, free_bonus, free_boss1, free_boss2, free_boss3, free_boss4, free_boss6,
            free_bubble, free_car, free_door, free_explosion, free_explosion_gravity, free_fire_dragon, free_fumee,
            free_laser_sbire, free_ligne_explosion, free_mboss, free_megabomb, free_missile, free_missile_laser, free_nid_feuille,
            free_objet_remanence, free_sbire, free_trap, process_ball, process_ball_objet, process_ball_sbire, process_bonus,
            process_boss1, process_boss2, process_boss3, process_boss4, process_boss6, process_bubble, process_car, process_door,
            process_explosion, process_explosion_gravity, process_explosion_rapide, process_fire_dragon, process_fumee,
            process_laser_sbire, process_ligne_explosion, process_mboss, process_megabomb, process_missile, process_missile_laser,
            process_nid_feuille, process_objet_explose, process_objet_explose_boss, process_objet_remanence, process_sbire,
            process_trap,
        ];
    }

    /// <summary>A free slot, now the first to run; -1 when there is none.</summary>
    public static int request_struct()
    {
        if (Nb_Struct_Used == MAX_STRUCT || Debut_Struct_Libre < 0) return -1;
        int s = Debut_Struct_Libre;
        var slot = List_Struct[s];
        Debut_Struct_Libre = slot.suivant;
        slot.precedent = -1;
        slot.suivant = Debut_Struct_Utilise;
        if (Debut_Struct_Utilise >= 0) List_Struct[Debut_Struct_Utilise].precedent = s;
        Debut_Struct_Utilise = s;
        slot.destroy = false;
        Nb_Struct_Used++;
        return s;
    }

    /// <summary>The last act of every free step.</summary>
    public static void free_struct(int s)
    {
        var slot = List_Struct[s];
        slot.FreePTR = null;
        slot.ProcessPTR = null;
        slot.mystruct = null;
        if (slot.precedent < 0) Debut_Struct_Utilise = slot.suivant;
        else List_Struct[slot.precedent].suivant = slot.suivant;
        if (slot.suivant >= 0) List_Struct[slot.suivant].precedent = slot.precedent;
        slot.suivant = Debut_Struct_Libre;
        Debut_Struct_Libre = s;
        Nb_Struct_Used--;
    }

    /// <summary>One frame of every used object; they record their bodies and lock-on targets.</summary>
    public static void process_liste_structure(float tf)
    {
        GV.Last_Nb_Nmi_Attack = GV.Nb_Nmi_Attack;
        GV.Nb_Nmi_Attack = 0;
        GV.Shoot_Door_Flag = 0;
        last_spr_index = -1;
        cached_s = Tarvik1PlayScript.SpriteEffect;
        for (int s = Debut_Struct_Utilise; s >= 0;)
        {
            var slot = List_Struct[s];
            s = slot.suivant;
            if (slot.destroy) slot.FreePTR?.Invoke(slot);
            else slot.ProcessPTR?.Invoke(slot);
        }
    }

    /// <summary>Frees everything at the end of the level.</summary>
    public static void clear_liste_structure()
    {
        cached_s = Tarvik1PlayScript.SpriteEffect;
        for (int s = Debut_Struct_Utilise; s >= 0;)
        {
            var slot = List_Struct[s];
            s = slot.suivant;
            slot.FreePTR?.Invoke(slot);
        }
        cached_s = null!;
    }

    /// <summary>Takes a slot for an object with this record, or null.</summary>
    private static MyObject? Insert(Handler process, Handler free)
    {
        int s = request_struct();
        if (s < 0) return null;
        var slot = List_Struct[s];
        slot.ProcessPTR = process;
        slot.FreePTR = free;
        return slot;
    }

    // ---------- what several kinds share ----------

    /// <summary>One frame of falling; it ends on the floor.</summary>
    public static void gere_gravite(GV.GRAVITIQUE g, ref Vector3 pos, float base_y_sol)
    {
        g.Flag_Sur_Sol = 0;
        g.Gravity -= g.Poids * 0.5f;
        pos.Y += g.Gravity * 0.0625f;
        if (g.Gravity >= 0 || pos.Y > base_y_sol) return;
        pos.Y = base_y_sol;
        g.Gravity = 0;
        g.Flag_Sur_Sol = 1;
    }

    /// <summary>Draws a round shadow on the ground under a point.</summary>
    /// <param name="tx">Half its width.</param>
    /// <param name="tz">Half its depth.</param>
    /// <param name="ll">Its strength, 0 to 1.</param>
    public static void calcul_ombre(Vector3 axe, float tx, float tz, GV.SPRITE_3D_SHADOW s, float ll)
    {
        if (GV.Flag_Shadow == 1) return;
        s.pos_univers[0] = new Vector3(axe.X - tx, 0, axe.Z + tz);
        s.pos_univers[1] = new Vector3(axe.X - tx, 0, axe.Z - tz);
        s.pos_univers[2] = new Vector3(axe.X + tx, 0, axe.Z - tz);
        s.pos_univers[3] = new Vector3(axe.X + tx, 0, axe.Z + tz);
        int found = 0;
        float sum = 0;
        for (int i = 0; i < 4; i++)
        {
            ref var corner = ref s.pos_univers[i];
            float ground = Tvk1Zonex.get_info_zonex(corner.X, corner.Z, ref s.Numero_Zone) + ShadowAboveGround;
            if (s.Numero_Zone == 0xFFFF)
            {
                corner.Y = s.Safe_Y;
                continue;
            }
            corner.Y = ground;
            sum += ground;
            found++;
        }
        if (found == 4) s.Safe_Y = sum / 4;
        s.n = ShadowSprite;
        cached_s.SetRenderingParametersIndex(ListSubtractive);
        last_spr_index = ListSubtractive;
        // Below large figures light comes in from the sides: a full shadow would look like a pit.
        cached_s.Insert3DSpriteShadow(s.pos_univers, ShadowSprite, ll * ShadowDepth * MathF.Min(1, FullShadowUpTo / tx));
    }

    public static void DirectSprite(GV.SPRITE_3D sprite, int mode_index)
    {
        if (last_spr_index != mode_index)
        {
            cached_s.SetRenderingParametersIndex(mode_index);
            last_spr_index = mode_index;
        }
        float presence = Tvk1Camera.PresenceAt(sprite.pos_univers);
        if (presence > 0) cached_s.Insert3DSprite(sprite.pos_univers, sprite.scale, sprite.color * presence, sprite.n);
    }

    /// <summary>
    /// A figure in its own materials or in one flat colour; nearer to the camera than the robot, only a shimmer is left of it.
    /// </summary>
    private static void Show(Tvk1FlatColorShader figure, Vector3 pos, Color? flash)
    {
        float presence = Tvk1Camera.PresenceAt(pos);
        if (presence < 1) figure.SetFlatAdd(0.22f * presence, 0.25f * presence, 0.3f * presence);
        else if (flash is { } color) figure.SetFlat(color.R, color.G, color.B);
        else figure.SetFlat(-1, -1, -1);
    }

    /// <summary>Fire and smoke.</summary>
    private static void DirectPuff(GV.SPRITE_3D sprite, int mode_index)
    {
        var (color, scale) = (sprite.color, sprite.scale);
        sprite.color *= cached_s.LeftOfPuff(sprite.pos_univers, ref sprite.scale, sprite.n);
        DirectSprite(sprite, mode_index);
        (sprite.color, sprite.scale) = (color, scale);
    }

    /// <summary>A glow that grows where a shot is about to leave, and is seen past the robot too.</summary>
    /// <param name="strength">Up to 1, when it leaves.</param>
    internal static void Gather(GV.SPRITE_3D glow, Vector3 from, float strength, float size, Color color)
    {
        float scale = size * (0.375f + 0.625f * strength);
        glow.pos_univers = from;
        glow.scale = new Vector3(scale, scale, 1);
        glow.color = new Color(color.R * strength, color.G * strength, color.B * strength);
        glow.n = (int)EnumSprite.SPRtarvik1.SPR_LIGHT;
        DirectSprite(glow, ListAdditive);
        ShineRoundHeros(from, color, strength);
    }

    public static SceneObject? findByName(SceneObject go, string name) => go.Find(name);

    /// <summary>A body of one sphere; <see cref="PrepareBody"/> gives it its values.</summary>
    private static GV.OBJET_COLLISION NewBody() => Tvk1Collisio.request_objet_collision_directe(0, GV.TEXTURE_fer);

    /// <summary>A ready-made sphere for an object that comes back from the record pool.</summary>
    private static void PrepareBody(GV.OBJET_COLLISION body, float radius, ushort qui, ushort peutToucherHeros, uint force)
    {
        var sphere = body.Liste_Objet[0];
        sphere.Radius = radius;
        sphere.Radius_Square = radius * radius;
        body.Flag_Test_Decor = 1;
        body.Qui = qui;
        body.Peut_Toucher_Heros = peutToucherHeros;
        body.Force = force;
        body.Flag_Collision = 0;
        body.Flag_Qui = 0;
        body.Pas_Deplacement = default;
        body.Id = null;
        body.Structure = null;
    }

    private static void PlaceBody(GV.OBJET_COLLISION body, Vector3 position) => body.Liste_Objet[0].DirectPos = position;

    private static void SwitchOff(ref Light? light)
    {
        light?.Object.SetActiveWithChildren(false);
        light = null;
    }

    private static Vector3 HerosPosition => GV.The_Heros.ox.Position;

    private static bool EveryOtherFrame => (Tarvik1GameController.VblCounter_Display & 1) == 0;

    /// <summary>The big bang of this world, at a speed of its own each time.</summary>
    private static void ExplosionSound(Vector3 pos, float volume, int slowest = 3288, int spread = 1023) =>
        Tarvik1GameController.PlayExtra3D(
            pos, Tarvik1GameController.GCO.SAMPLE_explode1, volume, -(slowest + (GV.my_rand() & spread)), false);

    /// <summary>Turns a direction by an aim's pitch and heading, then to the aim itself.</summary>
    private static Vector3 Aimed(Quaternion aim, float rotx, float roty, float speed) =>
        Vector3.Transform(new Vector3(0, 0, speed), aim * Maths.Euler(rotx * -360 / 4096, roty * -360 / 4096, 0));

    private static Vector3 AlongYaw(float yaw, Vector3 v) => Vector3.Transform(v, Maths.Euler(0, yaw, 0));
}
