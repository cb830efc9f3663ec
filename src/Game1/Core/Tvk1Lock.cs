using System.Numerics;
using Tarvik.Engine;
using SPRtarvik1 = Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik;

/// <summary>
/// Lock-on: everything that can be locked lists itself once a frame. One button sets a marker on the target nearest to
/// the aim point, the other sends a missile to each target that its marker has reached.
/// </summary>
public static class Tvk1Lock
{
    /// <summary>Frames of a closing marker, and the value of a target that is locked.</summary>
    private const int Locked = 32;
    private const float Nearest = 5;
    private const float Farthest = 819.2f;
    private const float OutOfRange = -1000;
    private const int MarkerLayer = 1;
    private const int MessageFrames = 80;

    // ---------- for the targets ----------

    /// <param name="o_view_z">How far the marker is drawn in front of the target; the target must be deeper than that.</param>
    public static void init_lock_info(GV.LOCK_INFO p, float scale, float ox, float oy, float oz, float o_view_z)
    {
        p.Is_Locked = 0;
        p.scale = scale;
        p.Lock_Id = GV.Lock_Unique_Id++;
        p.offset = new Vector3(ox, oy, oz);
        p.Cible_View_OffsetZ = o_view_z;
        p.Missile_Ptr = null;
    }

    /// <param name="m">The part that turns the offset; without one, the offset doesn't count.</param>
    public static void update_lock_info(Vector3 position, SceneObject? m, GV.LOCK_INFO p) =>
        p.pos_univers = m == null ? position : position + m.TransformDirection(p.offset);

    /// <summary>Lists a target for this frame.</summary>
    public static void record_lock_info(GV.LOCK_INFO p)
    {
        if (GV.Nb_Lock_Info < GV.MAX_LOCK_INFO) GV.Liste_Lock_Info[GV.Nb_Lock_Info++] = p;
    }

    /// <summary>The target is gone, and so is the missile on its way there.</summary>
    public static void free_lock_info(GV.LOCK_INFO p)
    {
        if (p.Missile_Ptr is Tvk1Insert.MISSILE_STRUCTURE missile) missile.Lock = null;
        p.Missile_Ptr = null;
    }

    // ---------- for the play phase ----------

    public static void clear_lock_info() => GV.Nb_Lock_Info = 0;

    /// <summary>Finds what is in range, moves the markers on and draws them.</summary>
    public static void gere_lock()
    {
        GV.The_Heros.Cible_Attack = 0;
        if (GV.Nb_Lock_Info == 0) return;
        Tarvik1PlayScript.SpriteEffect.renderParamsIdx = MarkerLayer;
        for (int i = 0; i < GV.Nb_Lock_Info; i++)
        {
            var target = GV.Liste_Lock_Info[i];
            if (IsInRange(target))
            {
                GV.The_Heros.Cible_Attack = 1;
                target.Can_Be_Locked = 1;
                target.Cible_2d = convert3D2D(target.pos_univers);
            }
            else
            {
                target.Can_Be_Locked = 0;
                target.Cible_2d.Z = OutOfRange;
            }
            if (target.Is_Locked >= 1 && target.Cible_2d.Z > target.Cible_View_OffsetZ + Nearest) MoveMarker(target);
        }
    }

    /// <summary>Draws what the robot aims at.</summary>
    public static void gere_cible()
    {
        if (Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_cinema) return;
        var color = GV.The_Heros.Cible_Attack >= 1 ? new Color(0.5f, 0, 0, 0.8f) : new Color(0, 0.5f, 0, 0.8f);
        var effects = Tarvik1PlayScript.SpriteEffect;
        effects.renderParamsIdx = MarkerLayer;
        effects.Insert3DSprite(GV.The_Heros.Pos_Cible, new Vector3(0.3f, 0.3f, 1), color, (int)SPRtarvik1.SPR_TARGET_ROUGE);
    }

    // ---------- for the robot, which sees the targets of the last frame ----------

    /// <summary>Locks the free target nearest to the aim point, for one unit of lock energy.</summary>
    public static void lock_best_lock_info()
    {
        if (GV.The_Heros.Cible_Attack == 0)
        {
            Tvk1Tableau.record_message_error("NO TARGET IN RANGE", MessageFrames);
            return;
        }
        if (GV.The_Heros_Data.Lock == 0)
        {
            Tvk1Tableau.record_message_error("LOCK ENERGY TOO LOW", MessageFrames);
            return;
        }
        var aim = convert3D2D(GV.The_Heros.Pos_Cible);
        GV.LOCK_INFO? best = null;
        float bestDistance = float.MaxValue;
        int inRange = 0;
        int locked = 0;
        for (int i = 0; i < GV.Nb_Lock_Info; i++)
        {
            var target = GV.Liste_Lock_Info[i];
            if (target.Can_Be_Locked > 0) inRange++;
            if (target.Is_Locked > 0) locked++;
            if (target.Is_Locked != 0 || target.Can_Be_Locked != 1 || !IsInRange(target)) continue;
            var at = convert3D2D(target.pos_univers);
            float distance = (at.X - aim.X) * (at.X - aim.X) + (at.Y - aim.Y) * (at.Y - aim.Y);
            if (distance >= bestDistance) continue;
            bestDistance = distance;
            best = target;
        }
        if (best == null)
        {
            Tvk1Tableau.record_message_error(inRange == locked ? "NO NEW TARGET(S) IN RANGE" : "NEW TARGET(S) OUT OF RANGE", MessageFrames);
            return;
        }
        Tarvik1GameController.PlayExtra2D(Tarvik1GameController.GCO.SAMPLE_missileA, 0.5f, 1, false);
        GV.The_Heros_Data.Lock--;
        start_lock(best);
    }

    /// <summary>Sends a missile to every locked target that has none.</summary>
    /// <returns>1 if there was such a target.</returns>
    public static int missile_for_lock(Vector3 position, float roty, float speed)
    {
        int found = 0;
        for (int i = 0; i < GV.Nb_Lock_Info; i++)
        {
            var target = GV.Liste_Lock_Info[i];
            if (target.Is_Locked != Locked || target.Missile_Ptr != null) continue;
            Tvk1Insert.insert_missile(position, target, roty, speed);
            found = 1;
        }
        return found;
    }

    // ---------- conversions ----------

    /// <summary>The place of a point on the virtual screen, and its depth.</summary>
    public static Vector3 convert3D2D(Vector3 inp)
    {
        var at = Tarvik1GameController.TheCamera.GetComponent<Camera>()!.WorldToScreen(inp);
        return new Vector3(at.X / Display.Width * 1280, 800 - at.Y / Display.Height * 800, at.Z);
    }

    /// <summary>A point moved toward the camera.</summary>
    public static Vector3 adjust3D(Vector3 inp, float z)
    {
        var way = Tarvik1GameController.TheCamera.Position - inp;
        float distance = way.Length();
        return distance <= 0.00001f ? inp : inp + way * (z / distance);
    }

    private static bool IsInRange(GV.LOCK_INFO target)
    {
        float depth = Tvk1Camera.GetPos_relative(target.pos_univers).Z;
        return depth > target.Cible_View_OffsetZ + Nearest && depth < Farthest;
    }

    /// <summary>Markers come in from beside the camera, in turn from the right and from the left.</summary>
    public static void start_lock(GV.LOCK_INFO l)
    {
        l.Is_Locked = 1;
        l.Cible_Depart = Tarvik1GameController.TheCamera.TransformPoint(new Vector3((l.Lock_Id & 1) != 0 ? 300 : -300, 30, 10));
        l.Scale_Depart = 1;
        l.Cpt = 0;
    }

    private static void MoveMarker(GV.LOCK_INFO target)
    {
        if (target.Is_Locked < Locked && ++target.Is_Locked == Locked)
            Tarvik1GameController.PlayExtra2D(Tarvik1GameController.GCO.SAMPLE_targtok, 0.5f, 1, false);
        float t = target.Is_Locked / (float)Locked;
        var at = adjust3D(target.Cible_Depart + t * (target.pos_univers - target.Cible_Depart), target.Cible_View_OffsetZ);
        // The same size on the screen at any distance, but darker far away.
        float depth = target.Cible_2d.Z;
        float grey = MathF.Max(1 - 0.00025f * depth, 0.3f);
        Tarvik1PlayScript.SpriteEffect.Insert3DSprite(
            at, new Vector3(0.0007f * depth, 0.0007f * depth, 1), new Color(grey, grey, grey), target.Cpt * 360f / 4096,
            (int)SPRtarvik1.SPR_TARGET_BLEUE);
        target.Cpt += 48;
    }
}
