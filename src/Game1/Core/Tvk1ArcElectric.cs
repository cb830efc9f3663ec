using System.Numerics;
using Tarvik.Engine;
using SPRtarvik1 = Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik;

/// <summary>
/// Electric arcs and beams: lines through a few key points, crackling afresh every frame in between. An owner requests
/// one once, updates and records it in every frame in which it is to be seen, and frees it at the end.
/// </summary>
public static class Tvk1ArcElectric
{
    private const int GlowLayer = 1;

    public struct POINT_ARC
    {
        /// <summary>In the arc's own frame.</summary>
        public Vector3 pos;
        public Vector3 pos_univers;

        /// <summary>1: its owner places it; 0: it lies somewhere between the nearest that are placed.</summary>
        public byte flag;
    }

    public sealed class ARC_ELECTRIQUE
    {
        public SceneObject g = null!;
        public Tvk1LaserScript script = null!;
        public POINT_ARC[] Point = [];
        public int Nb_Point;
        public Color rgb = Color.White;

        /// <summary>Colour of the glows.</summary>
        public Color rgbSpr = Color.White;

        /// <summary>0 an electric line, anything else a beam.</summary>
        public int Spr;
        public Quaternion q = Quaternion.Identity;
        public float Epaisseur;
    }

    /// <summary>A new arc, hidden until it is recorded. Its first point is a key at its origin; the last must become one.</summary>
    public static ARC_ELECTRIQUE request_arc_electrique(int nb_point, int spr, float r, float g, float b)
    {
        var a = new ARC_ELECTRIQUE
        {
            Spr = spr,
            Nb_Point = nb_point,
            Point = new POINT_ARC[nb_point],
            g = Templates.Instantiate(Tarvik1GameController.GCO.Tvk1LaserPrefab)!,
        };
        change_color_arc_electrique(a, r, g, b);
        set_key_arc_electrique(a, 0, 0, 0, 0);
        a.script = a.g.GetComponentInChildren<Tvk1LaserScript>()!;
        a.g.SetActiveWithChildren(false);
        return a;
    }

    public static void set_key_arc_electrique(ARC_ELECTRIQUE a, int key, float x, float y, float z)
    {
        if (key >= a.Nb_Point) return;
        a.Point[key].pos = new Vector3(x, y, z);
        a.Point[key].flag = 1;
    }

    /// <summary>Places and shapes the arc for this frame.</summary>
    /// <param name="random">How far the free points stray.</param>
    /// <param name="epaisseur">Half the width of the line.</param>
    public static void update_arc_electrique(ARC_ELECTRIQUE a, Vector3 depart, float random, float epaisseur)
    {
        a.Epaisseur = epaisseur;
        a.g.SetPose(depart, a.q);
        for (int i = 0; i < a.Nb_Point; i++)
        {
            if (a.Point[i].flag != 0) continue;
            int b = find_key_avant_arc(a, i);
            int c = find_key_apres_arc(a, i);
            float t = Math.Clamp((i - b) / (float)(c - b), 0, 1);
            var pos = a.Point[b].pos + (a.Point[c].pos - a.Point[b].pos) * t;
            pos.X += random * (2 * GV.my_frand() - 1);
            pos.Y += random * (2 * GV.my_frand() - 1);
            pos.Z += random * (2 * GV.my_frand() - 1);
            a.Point[i].pos = pos;
        }
        var toWorld = a.g.LocalToWorld;
        for (int i = 0; i < a.Nb_Point; i++) a.Point[i].pos_univers = Vector3.Transform(a.Point[i].pos, toWorld);
        a.script.UpdateArcElectrique(a);
    }

    /// <summary>Shows the arc in this frame with a glow at every point.</summary>
    public static void record_arc_electrique(ARC_ELECTRIQUE s) => Record(s, 0, 1, 0.1f);

    /// <summary>Shows it with larger glows at every ajout-th point.</summary>
    public static void record_arc_electrique_extended(ARC_ELECTRIQUE s, int ajout) => Record(s, 0, ajout, 0.4f);

    /// <summary>Shows it with at most one glow, at its end.</summary>
    public static void record_beam_electrique(ARC_ELECTRIQUE s, bool withSPR) => Record(s, withSPR ? s.Nb_Point - 1 : s.Nb_Point, 1, 0.1f);

    /// <summary>The line takes the colour at the next update.</summary>
    public static void change_color_arc_electrique(ARC_ELECTRIQUE a, float r, float g, float b)
    {
        a.rgb = new Color(r, g, b, a.rgb.A);
        a.rgbSpr = new Color(0.25f * r + 0.2f, 0.25f * g + 0.2f, 0.25f * b + 0.2f, a.rgbSpr.A);
    }

    public static void free_arc_electrique(ARC_ELECTRIQUE a)
    {
        a.g.DestroyAtOnce();
        a.script = null!;
        a.Point = [];
    }

    public static int find_key_avant_arc(ARC_ELECTRIQUE a, int key)
    {
        while (key > 0 && a.Point[key].flag == 0) key--;
        return key;
    }

    public static int find_key_apres_arc(ARC_ELECTRIQUE a, int key)
    {
        while (key < a.Nb_Point - 1 && a.Point[key].flag == 0) key++;
        return key;
    }

    private static void Record(ARC_ELECTRIQUE s, int firstGlow, int step, float size)
    {
        s.script.RecordArcElectrique(s);
        var glows = Tarvik1PlayScript.SpriteEffect;
        glows.renderParamsIdx = GlowLayer;
        // Smoke that comes next would be added to the picture instead of taken from it.
        Tvk1Insert.last_spr_index = GlowLayer;
        size *= (0.5f + 0.5f * GV.my_frand()) * s.Epaisseur;
        for (int i = firstGlow; i < s.Nb_Point; i += step)
        {
            if (Tvk1Camera.PresenceAt(s.Point[i].pos_univers) < 1) continue;
            glows.Insert3DSprite(s.Point[i].pos_univers, new Vector3(size, size, 1), s.rgbSpr, (int)SPRtarvik1.SPR_LASER2);
        }
    }
}
