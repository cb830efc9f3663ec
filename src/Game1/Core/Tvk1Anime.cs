/*
 * Reads key-frame animations into the slots of GV.Liste_Struct_Anime and turns the parts of models
 * along them. installe_anime() fills a slot, BuildSkx() lists a model's parts, and
 * assigne_animation_skeleton() matches parts to tracks by name. init_animation() and then
 * choose_animation() set up a GV.DATA_ANIME; after that next_animation() moves its frame and
 * apply_animation() writes the rotations for it. The pose that a cross-fade starts from is kept in
 * each track's oldq.
 */
using System.Numerics;
using System.Text;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Moves models made of rigid parts: it plays stretches of key-frame animations on them, with cross-fades between.
/// Models that don't move use its part lists to find parts by name.
/// </summary>
public static class Tvk1Anime
{
    /// <summary>
    /// A buffer shared by the calls of BuildSkx(), which empties it again so that it holds on to no
    /// model.
    /// </summary>
    private static readonly List<MeshRenderer> FoundMeshes = [];

    // ---------- animations ----------

    public static void installe_anime(byte[] asset, ushort slot)
    {
        // The old animation goes first and the slot is filled last, so data that ends too early
        // throws and leaves the slot empty, not half read.
        free_struct_anime(slot);
        using var reader = new BinaryReader(new MemoryStream(asset));
        var anime = new GV.STRUCT_ANIME { Nb_Objet = reader.ReadInt32(), Nb_Frame = reader.ReadInt32() };
        anime.Data_Anime = new GV.O_ANIME[anime.Nb_Objet];
        for (int i = 0; i < anime.Nb_Objet; i++) anime.Data_Anime[i] = ReadTrack(reader);
        GV.Liste_Struct_Anime[slot] = anime;
    }

    public static void free_struct_anime(ushort slot)
    {
        if (GV.Liste_Struct_Anime[slot] is not { } anime) return;
        // The object is emptied as well as dropped, since skeletons may still hold it. Their track
        // numbers then point at nothing, so they need assigne_animation_skeleton() with another
        // animation before the next apply_animation().
        anime.Nb_Frame = 0;
        anime.Data_Anime = [];
        GV.Liste_Struct_Anime[slot] = null;
    }

    public static void free_all_struct_anime()
    {
        for (ushort slot = 0; slot < GV.MAX_STRUCT_ANIME; slot++) free_struct_anime(slot);
    }

    /// <summary>
    /// Sets only the frame counts to 0; slots and tracks stay, unlike in free_all_struct_anime().
    /// </summary>
    public static void clear_liste_struct_anime()
    {
        foreach (var anime in GV.Liste_Struct_Anime)
        {
            if (anime != null) anime.Nb_Frame = 0;
        }
    }

    // ---------- skeletons ----------

    /// <summary>All visible mesh parts of a model, the model itself first.</summary>
    public static GV.SKELETON BuildSkx(SceneObject model)
    {
        FoundMeshes.Clear();
        // A part that is inactive at this moment gets no entry, so it can't be found by name or
        // animated through this skeleton later.
        model.GetComponentsInChildren(FoundMeshes, includeInactive: false);
        var parts = new GV.OBJET_SKELETON[FoundMeshes.Count];
        for (int i = 0; i < parts.Length; i++)
        {
            var part = FoundMeshes[i].Object;
            parts[i] = new GV.OBJET_SKELETON { Name = part.Name, Parent = part.Parent?.Name ?? "", T = part };
        }
        FoundMeshes.Clear();
        return new GV.SKELETON { Ox = parts };
    }

    public static void FreeSkx(GV.SKELETON skx) => skx.Ox = [];

    /// <summary>
    /// Looks the names up once, so that apply_animation() can go by number. It has to run before
    /// that method, which relies on skx.anime being set. Parts without a track get -1 and are
    /// skipped there.
    /// </summary>
    public static void assigne_animation_skeleton(GV.STRUCT_ANIME a, GV.SKELETON skx)
    {
        skx.anime = a;
        foreach (var part in skx.Ox) part.Remap_Animation = find_remap_animation(part.Name, a);
    }

    /// <summary>The track of that name, or -1.</summary>
    public static int find_remap_animation(string name, GV.STRUCT_ANIME a)
    {
        for (int i = 0; i < a.Data_Anime.Length; i++)
        {
            if (mdl_same_name(a.Data_Anime[i].Name, name)) return i;
        }
        return -1;
    }

    /// <summary>The part of that name, or -1.</summary>
    public static int find_numero_objet_by_name_skeleton(string name, GV.SKELETON skx)
    {
        for (int i = 0; i < skx.Ox.Length; i++)
        {
            if (mdl_same_name(skx.Ox[i].Name, name)) return i;
        }
        return -1;
    }

    /// <summary>
    /// Case doesn't count, and where names occur twice, both searches above return the first.
    /// </summary>
    public static bool mdl_same_name(string a, string b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);

    // ---------- playing ----------

    public static void init_animation(GV.DATA_ANIME a, GV.SKELETON skx)
    {
        // Sets no stretch of frames; choose_animation() has to do that before the first step.
        a.skeleton = skx;
        a.key_current = 0;
        a.key_speed = 0.5f;
    }

    /// <summary>Starts a stretch of frames.</summary>
    /// <param name="speed">Frames a step.</param>
    /// <param name="key_transition">-n fades over from the present pose during n frames, 0 switches at once.</param>
    public static void choose_animation(
        GV.DATA_ANIME a, float key_start, float key_end, float key_start_loop, float speed, float key_transition)
    {
        a.key_start_animation = key_start;
        a.key_end_animation = key_end;
        a.key_start_loop_animation = key_start_loop;
        a.key_current = key_start;
        a.key_speed = speed;
        a.nb_cycle_animation = 0;
        a.key_transition = key_transition;
        // The length of the fade as a positive number. key_transition itself counts up from -n to
        // 0, while this stays n, so that the two give the share of the fade that is done.
        a.key_transition_rom = -key_transition;
        a.first_interpolation = 1;
    }

    /// <summary>One step on. While a cross-fade runs, the frame stands still.</summary>
    public static void next_animation(GV.DATA_ANIME a)
    {
        bool ended;
        if (a.key_speed > 0)
        {
            // Outside a fade this goes from 0 to key_speed and is added to the frame in full. In a
            // fade it uses up the waiting time first, and only what is left over moves the frame:
            // from -0.25 at speed 0.75 the frame advances by 0.5.
            a.key_transition += a.key_speed;
            if (a.key_transition >= 0)
            {
                a.key_current += a.key_transition;
                a.key_transition = 0;
            }
            ended = a.key_current >= a.key_end_animation;
        }
        else
        {
            // Speeds of zero or below have no cross-fade: the pose switches at once, and the end
            // is reached from above.
            a.key_transition = 0;
            a.key_current += a.key_speed;
            ended = a.key_current <= a.key_end_animation;
        }
        if (!ended) return;
        // What went past the end is dropped: with end 20 and loop start 5, a frame of 20.25
        // becomes 5. The end frame itself jumps too, and the cycle count tells that the stretch
        // has run through.
        a.key_current = a.key_start_loop_animation;
        a.nb_cycle_animation++;
    }

    /// <summary>Turns every part that has a track.</summary>
    public static void apply_animation(GV.DATA_ANIME a)
    {
        var anime = a.skeleton.anime!;
        // Keeps the frame within the animation even if the chosen stretch ends beyond it.
        float key = MathF.Min(a.key_current, anime.Nb_Frame - 1);
        var parts = a.skeleton.Ox;
        for (int i = 0; i < parts.Length; i++)
        {
            if (parts[i].Remap_Animation < 0) continue;
            var track = anime.Data_Anime[parts[i].Remap_Animation];
            if (a.key_transition != 0)
                apply_animation_rotation_avec_transition(track, key, a.key_transition, a.key_transition_rom, parts[i]);
            else apply_animation_rotation(track, key, parts[i]);
        }
        a.first_interpolation = 0;
    }

    public static void apply_animation_rotation(GV.O_ANIME track, float key, GV.OBJET_SKELETON part)
    {
        // Needs a track of at least two keys, as the key after the found one is read too. Between
        // keys at 10 and 20, frame 12.5 gives t = 0.25.
        int at = FindKey(track, key);
        var from = track.tcb_rot_key_buffer[at];
        float t = (key - from.numero_key) / (from.numero_key_suivante - from.numero_key);
        // Kept for a later fade, which starts from the last rotation stored here.
        track.oldq = Maths.Blend(from.q, track.tcb_rot_key_buffer[at + 1].q, t);
        part.T.LocalRotation = track.oldq;
    }

    /// <summary>On the way from the pose before the fade to the first one of the new stretch.</summary>
    public static void apply_animation_rotation_avec_transition(
        GV.O_ANIME track, float key, float key_transition, float key_transition_rom, GV.OBJET_SKELETON part)
    {
        // Runs from 0 to 1: with a fade of 10 frames, -10 gives 0 and -4 gives 0.6. The divisor
        // can't be 0 here, since a fade of length 0 is never chosen by apply_animation(). oldq
        // isn't written, so the start of the fade stays fixed.
        float t = (key_transition + key_transition_rom) / key_transition_rom;
        part.T.LocalRotation = Maths.Blend(track.oldq, track.tcb_rot_key_buffer[FindKey(track, key)].q, t);
    }

    // ---------- rotations of the files ----------

    public static Quaternion axis2quaternion(float x, float y, float z, float angle)
    {
        // The angle is in radians, and a quaternion holds the sine and cosine of its half.
        var (s, c) = MathF.SinCos(angle / 2);
        return NormalizeOrIdentity(new Quaternion(s * x, s * y, s * z, c));
    }

    public static void quaternion2axis(Quaternion q, out Vector3 axis, out float angle)
    {
        q = NormalizeOrIdentity(q);
        // Rounding can leave W slightly beyond 1, for which Acos would return NaN.
        float w = Math.Clamp(q.W, -1, 1);
        angle = 2 * MathF.Acos(w);
        float s = MathF.Sqrt(1 - w * w);
        // Near no rotation the sine is too small to divide by. The axis then stays almost zero and
        // isn't of unit length; identity gives axis (0, 0, 0) and angle 0, which axis2quaternion()
        // turns back into identity.
        if (s < 0.0005f) s = 1;
        axis = new Vector3(q.X, q.Y, q.Z) / s;
    }

    /// <summary>
    /// float.Epsilon is the smallest positive float, so only a length of exactly 0 becomes
    /// identity; dividing by it would give NaN.
    /// </summary>
    private static Quaternion NormalizeOrIdentity(Quaternion q) =>
        q.Length() < float.Epsilon ? Quaternion.Identity : Quaternion.Normalize(q);

    /// <summary>The key that a frame follows; there is always one after it.</summary>
    private static int FindKey(GV.O_ANIME track, float key)
    {
        var keys = track.tcb_rot_key_buffer;
        // The search stops at the last key but one, so that at + 1 exists. With keys at 0, 10 and
        // 20, frame 10 already belongs to the second key, and so does frame 25.
        int at = 0;
        while (at < keys.Length - 2 && keys[at].numero_key_suivante <= key) at++;
        return at;
    }

    private static GV.O_ANIME ReadTrack(BinaryReader reader)
    {
        byte[] name = reader.ReadBytes(32);
        // The name ends at its first zero byte, or fills all 32 bytes if there is none.
        int length = Array.IndexOf(name, (byte)0);
        var track = new GV.O_ANIME { Name = Encoding.Latin1.GetString(name, 0, length < 0 ? name.Length : length), nb_rot_key = reader.ReadInt32() };
        track.tcb_rot_key_buffer = new GV.TCB_QUAT_ROT_KEY[track.nb_rot_key];
        for (int i = 0; i < track.nb_rot_key; i++)
        {
            // The order of these reads is the layout of the data: initialisers and arguments are
            // evaluated as written, so moving one would shift all that follows.
            var key = new GV.TCB_QUAT_ROT_KEY { numero_key = reader.ReadSingle(), numero_key_suivante = reader.ReadSingle() };
            // In effect this negates Y and normalises: (0, 0.6, 0, 0.8) becomes (0, -0.6, 0, 0.8).
            quaternion2axis(
                new Quaternion(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()), out var axis,
                out float angle);
            // The files have another handedness.
            key.q = axis2quaternion(axis.X, -axis.Y, axis.Z, angle);
            track.tcb_rot_key_buffer[i] = key;
        }
        track.nb_pos_key = reader.ReadInt32();
        track.tcb_pos_key_buffer = new GV.TCB_POS_KEY[track.nb_pos_key];
        // The playing methods above only turn parts, but these keys have to be read all the same,
        // because the next track begins right after them.
        for (int i = 0; i < track.nb_pos_key; i++)
        {
            track.tcb_pos_key_buffer[i] = new GV.TCB_POS_KEY
            {
                numero_key = reader.ReadSingle(),
                numero_key_suivante = reader.ReadSingle(),
                pos = new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
                ajout = new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
            };
        }
        return track;
    }
}
