/*
 * Runs a boss of four units that glide up and down in electric pillars and share one energy gauge.
 * insert_mboss builds them from mbc; process_mboss wakes them when the camera comes near, runs
 * them through RunUnit and adds up their life in GV.Boss_Energie. RunUnit first lets HitUnit take
 * the damage, then acts on Etat, and records the body and the lock for later calls. The boss ends
 * when no life is left or the camera has passed it, and free_mboss gives everything back.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    private const ushort QuiMidBoss = 0x5000;
    private const int QuiMidBossGauge = 5;
    private const int UnitLife = 72;
    /// <summary>
    /// Reload is compared before it is raised and so runs from 0 to 33: a healthy unit gets its
    /// chance to fire once in 34 calls.
    /// </summary>
    private const int UnitReload = 33;

    /// <summary>Four rows of x, top y, z and bottom y in hundredths, y down; the fifth belongs to nobody.</summary>
    public static readonly float[] mbc =
    [
        29300, -17100, 264800, 0,
        29400, -23600, 275100, -2300,
        11600, -24650, 276600, -3750,
        12200, -17050, 265500, 550,
        19800, -14750, 260100, 4750,
    ];

    /// <summary>Four power units, each in its electric pillar, on one gauge.</summary>
    public sealed class MBOSS_STRUCTURE
    {
        /// <summary>0 asleep, 1 woke in this frame, 2 awake.</summary>
        public int Active;
        public readonly List<MBOSS> Liste_MBOSS = [];
    }

    /// <summary>One unit.</summary>
    public sealed class MBOSS
    {
        public GV.SKELETON o = null!;
        public Tvk1FlatColorShader script = null!;
        public Vector3 Bas;
        public Vector3 Haut;
        public int Vie = UnitLife;

        /// <summary>0 at the top of its travel, 1 at the bottom.</summary>
        public float Coef;
        /// <summary>
        /// At this rate a healthy unit goes from 0.1 to 0.9 in about 400 calls.
        /// </summary>
        public float Coef_Ajout = 0.002f;

        /// <summary>0 well, 1 hit, 2 destroyed.</summary>
        public int Etat;
        /// <summary>
        /// Counts down from 16 after a hit, and up to 192 after destruction.
        /// </summary>
        public int Cpt;
        public int Reload;

        /// <summary>The next time it has reloaded, if it is awake then.</summary>
        public bool Will_Fire;
        public readonly GV.SPRITE_3D Gathering = new();
        public Tvk1ArcElectric.ARC_ELECTRIQUE Laser = null!;
        public readonly GV.LOCK_INFO Lock = new();
        public GV.OBJET_COLLISION Objet_Collision_Defensive = null!;
    }

    public static void insert_mboss()
    {
        if (Insert(process_mboss, free_mboss) is not { } o) return;
        var m = new MBOSS_STRUCTURE();
        o.mystruct = m;
        for (int i = 0; i < 4; i++)
        {
            // When no model is left, the boss goes on with the units made so far; the later loops
            // go by the list.
            if (Tvk1Dynamic.GetMBOSS() is not { } model) return;
            m.Liste_MBOSS.Add(MakeUnit(model, i * 4));
        }
    }

    /// <summary>
    /// row is the index of the first number of a row in mbc. The table's y is negated, so row 0
    /// gives Haut (293, 171, 2648) and Bas (293, 0, 2648).
    /// </summary>
    private static MBOSS MakeUnit(SceneObject model, int row)
    {
        model.SetActiveWithChildren(true);
        var u = new MBOSS
        {
            o = Tvk1Anime.BuildSkx(model),
            script = model.GetComponentInChildren<Tvk1FlatColorShader>()!,
            Haut = new Vector3(mbc[row], -mbc[row + 1], mbc[row + 2]) * 0.01f,
            Bas = new Vector3(mbc[row], -mbc[row + 3], mbc[row + 2]) * 0.01f,
        };
        model.LocalEuler = new Vector3(0, 360 * GV.my_frand(), 0);
        u.Coef = 0.1f + 0.7f * GV.my_frand();
        u.Laser = Tvk1ArcElectric.request_arc_electrique(9, 0, 0.5f, 0.5f, 1);
        // The pillar covers the travel and 160 more. Row 0 gives (171 - 0 + 160) / 8 = 41.375, so
        // keys 2 to 8 go from 82.75 up to 331.
        float step = (u.Haut.Y - u.Bas.Y + 160) / 8;
        for (int k = 2; k <= 8; k += 2) Tvk1ArcElectric.set_key_arc_electrique(u.Laser, k, 0, k * step, 0);
        u.Objet_Collision_Defensive = PropBody(QuiMidBoss, 0, u.o, 0, 0);
        u.Objet_Collision_Defensive.Flag_Test_Decor = 0;
        Tvk1Lock.init_lock_info(u.Lock, 1, 0, 0, 0, 50);
        return u;
    }

    public static byte process_mboss(MyObject o)
    {
        var tint = GV.Current_Master_Track_RGB;
        // While the track's tint is black the whole call is skipped: units neither move nor record
        // bodies and locks.
        if (tint.R == 0 && tint.G == 0 && tint.B == 0) return 0;
        var m = (MBOSS_STRUCTURE)o.mystruct!;
        // Taken before Active may change below, so in the call that wakes the boss its units still
        // act asleep, and the gauge starts one call later.
        bool awake = m.Active > 0;
        if (awake)
        {
            GV.Boss_Energie_Nb = 24;
            GV.Boss_Qui = QuiMidBossGauge;
            // Added up anew in the loop; four units at full life give 288.
            GV.Boss_Energie = 0;
            m.Active = 2;
        }
        float farthest = -100000;
        for (int i = 0; i < m.Liste_MBOSS.Count; i++)
        {
            var u = m.Liste_MBOSS[i];
            RunUnit(u, i, awake);
            farthest = MathF.Max(farthest, u.Bas.Z - Tvk1Camera.The_Camera.Pos_univers.Z);
            if (awake) GV.Boss_Energie += u.Vie;
        }
        // With all four units the farthest stands at Z 2766, so the boss wakes once the camera is
        // past 1866 and, if still alive, ends once it is past 2866.
        if (farthest < 900 && m.Active == 0)
        {
            m.Active = 1;
            GV.Middle_Boss_Flag = 300;
        }
        if (!awake || (farthest >= -100 && GV.Boss_Energie != 0)) return 0;
        Tvk1Camera.The_Camera.Camera_Mode = Tvk1Camera.CAMERA_MODE_game;
        GV.Boss_Qui = -1;
        GV.Boss_Energie = -1;
        o.destroy = true;
        return 0;
    }

    private static void RunUnit(MBOSS u, int i, bool awake)
    {
        var model = u.script.Object;
        var pos = Vector3.Lerp(u.Haut, u.Bas, u.Coef);
        var angles = model.LocalEuler;
        // Done before the switch, so a hit already changes what the unit does in this call.
        // Sleeping units record their bodies but lose no life.
        if (awake && u.Vie > 0 && u.Objet_Collision_Defensive.Flag_Collision != 0) HitUnit(u, pos);
        switch (u.Etat)
        {
            case 0:
                RunHealthyUnit(u, i, awake, pos);
                angles.Y += 1.23f;
                break;
            case 1:
                SinkUnit(u);
                // It goes on reloading where it was, and may fire at once: what it holds back trembles.
                GlowBeforeFire(u, awake, pos, EveryOtherFrame ? 0.9f : 1);
                // Cpt is 16 only in the call that took the hit, so one hit gives one blast.
                if (u.Cpt == 16) UnitBlast(pos, 3, 1.5f, 200);
                ShowPillar(u);
                if (--u.Cpt == 0)
                {
                    u.Etat = 0;
                    Tvk1ArcElectric.change_color_arc_electrique(u.Laser, 0.5f, 0.5f, 1);
                }
                u.script.SetGlobalVisibility(true);
                if (((Tarvik1GameController.VblCounter_Display + i) & 1) == 0) u.script.SetFlat(1, 0, 0);
                else u.script.SetFlat(-1, -1, -1);
                break;
            default:
                SinkUnit(u);
                if (u.Cpt <= 191) u.Cpt++;
                // Blasts come at 4, 8 and so on up to 60, fifteen in all. The unit shows until 64,
                // flickers until 191 and is hidden at 192, where the count stops.
                if (u.Cpt is > 0 and <= 60 && (u.Cpt & 3) == 0) UnitBlast(pos, 4, 2.5f, 400);
                u.script.SetFlat(-1, -1, -1);
                u.script.SetGlobalVisibility(u.Cpt <= 64 || (u.Cpt <= 191 && EveryOtherFrame));
                break;
        }
        // A destroyed unit records neither body nor lock, so it offers no new target.
        if (u.Vie > 0)
        {
            Tvk1Collisio.record_objet_collision_defensive(u.Objet_Collision_Defensive);
            Tvk1Lock.update_lock_info(pos, model, u.Lock);
            Tvk1Lock.record_lock_info(u.Lock);
        }
        model.Position = pos;
        model.LocalEuler = angles;
    }

    private static void HitUnit(MBOSS u, Vector3 pos)
    {
        var body = u.Objet_Collision_Defensive;
        // Force 10 counts only when it comes from the missile sent after this unit; from another
        // one it is set to 0 and does nothing. The lock is freed and set up again at once, so the
        // unit can be aimed at anew.
        if (body.Force == 10)
        {
            if (u.Lock.Missile_Ptr != null && u.Lock.Missile_Ptr == body.Structure)
            {
                Tvk1Lock.free_lock_info(u.Lock);
                Tvk1Lock.init_lock_info(u.Lock, 1, 0, 0, 0, 50);
            }
            else
            {
                body.Force = 0;
            }
        }
        int force = (int)body.Force;
        if (force == 0) return;
        // A unit still reeling takes a quarter, but at least 1: a force of 15 costs it 3, and a
        // force of 1 still costs 1.
        if (u.Etat == 1) force = Math.Max(1, force / 4);
        // A force equal to the life left destroys the unit.
        if (force < u.Vie)
        {
            Tvk1Tableau.record_hit_bonus();
            GV.The_Heros_Data.Score += GV.Point50;
            u.Etat = 1;
            u.Cpt = 16;
            Tvk1ArcElectric.change_color_arc_electrique(u.Laser, 1, 0, 0);
            u.Vie -= force;
            return;
        }
        GV.The_Heros_Data.Score += GV.Point1000;
        Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_pforme2, 1, -4096, false);
        Tvk1Lock.free_lock_info(u.Lock);
        u.Vie = 0;
        u.Etat = 2;
        u.Cpt = 0;
        u.script.SetIntensite(0.3f);
    }

    private static void RunHealthyUnit(MBOSS u, int i, bool awake, Vector3 pos)
    {
        int frame = Tarvik1GameController.VblCounter_Display;
        // A healthy unit below full life gains one point in 64 display frames, asleep or awake.
        if ((frame & 63) == 0 && u.Vie < UnitLife) u.Vie++;
        u.Coef += u.Coef_Ajout;
        if (u.Coef is < 0.1f or > 0.9f)
        {
            u.Coef = Math.Clamp(u.Coef, 0.1f, 0.9f);
            u.Coef_Ajout = -u.Coef_Ajout;
        }
        // Each unit has its own frame out of eight, and 65 of 256 draws pass, so it sounds about
        // once in 32 frames.
        if ((frame & 7) == i && (GV.my_rand() & 255) >= 191)
            Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_impact, 1, -(2800 + (GV.my_rand() & 255)), false);
        ShowPillar(u);
        GlowBeforeFire(u, awake, pos);
        if (u.Reload++ >= UnitReload)
        {
            u.Reload = 0;
            // Uses the draw made one reload earlier, so it must come before the new one. That lead
            // gives GlowBeforeFire time to announce the shot.
            bool fires = u.Will_Fire && awake && GV.The_Heros_Data.Energie > 0;
            // 57 of 128 draws pass, a little under half.
            u.Will_Fire = (GV.my_rand() & 127) > 70;
            if (fires)
            {
                Tarvik1GameController.PlayExtra3D(pos, Tarvik1GameController.GCO.SAMPLE_missileB, 0.9f, -3096, false);
                insert_ball_boss(pos, u.Objet_Collision_Defensive, 0, 0, 1, 1, 1);
            }
        }
        u.script.SetFlat(-1, -1, -1);
        u.script.SetGlobalVisibility(true);
    }

    private static void GlowBeforeFire(MBOSS u, bool awake, Vector3 pos, float size = 1)
    {
        if (u.Will_Fire && awake && GV.The_Heros_Data.Energie > 0)
            Gather(u.Gathering, pos, u.Reload / (float)UnitReload, 5 * size, Color.White);
    }

    /// <summary>
    /// From 0.5 the unit is down at 0.9 after ten calls.
    /// </summary>
    private static void SinkUnit(MBOSS u) => u.Coef = MathF.Min(u.Coef + 0.04f, 0.9f);

    /// <summary>
    /// Has to be called in each frame that shows the pillar; RunUnit leaves it out for a destroyed
    /// unit.
    /// </summary>
    private static void ShowPillar(MBOSS u)
    {
        Tvk1ArcElectric.update_arc_electrique(u.Laser, u.Bas - new Vector3(0, 78 + 4 * GV.my_frand(), 0), 35, 15);
        Tvk1ArcElectric.record_arc_electrique(u.Laser);
    }

    private static void UnitBlast(Vector3 pos, float size, float spark, float shake)
    {
        insert_explosion(pos, ExplosionSprite, size, size, default, 1, 1, 1);
        insert_explosion_gravity(pos, spark, 60, 2);
        ExplosionSound(pos, 1);
        Tvk1Camera.Set_Camera_Choc(shake, 10);
    }

    /// <summary>
    /// Gives back what MakeUnit obtained for each unit. The lock of a destroyed unit was already
    /// freed in HitUnit, so free_lock_info meets it a second time here.
    /// </summary>
    public static byte free_mboss(MyObject o)
    {
        var m = (MBOSS_STRUCTURE)o.mystruct!;
        foreach (var u in m.Liste_MBOSS)
        {
            // Units that are merely passed by may still have a missile after them.
            Tvk1Lock.free_lock_info(u.Lock);
            u.script.Object.SetActiveWithChildren(false);
            Tvk1Anime.FreeSkx(u.o);
            Tvk1Collisio.free_objet_collision(u.Objet_Collision_Defensive);
            Tvk1ArcElectric.free_arc_electrique(u.Laser);
        }
        free_struct(o.index);
        return 0;
    }
}
