/*
 * Drops pick-ups into the level and hands their gain to the robot. insert_bonus takes an object
 * slot and registers process_bonus and free_bonus for it. A pick-up first drifts along the rail
 * inside the walls; once the robot is close enough it switches to flying in, and its gain is given
 * when the remaining offset reaches exactly zero. One that is still drifting when it falls behind
 * the camera is destroyed without being counted as collected.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public static partial class Tvk1Insert
{
    /// <summary>
    /// Distance from the centre at which the walls are felt, so the model does not sink into them.
    /// </summary>
    private const float WallMargin = 5.12f;
    private const float CatchDistance = 50;
    private const int MaxGold = 999;

    /// <summary>A pick-up.</summary>
    public sealed class BONUS_STRUCTURE
    {
        public SceneObject g = null!;
        public Tvk1FlatShader? script;
        public int Type;

        /// <summary>0 drifts along the rail, 1 flies into the robot.</summary>
        public int Etat;
        public int Cpt;
        public Vector3 rot;
        public float Direction_Path;

        /// <summary>Way left to the robot once it is caught.</summary>
        public Vector3 Dif;

        /// <summary>1 drifts ahead, 0 stays where it was dropped.</summary>
        public float coefSpeed;
    }

    /// <summary>Reads their models while the level is built: the first of each kind would make play stutter.</summary>
    public static void load_bonus()
    {
        // Relies on the kinds being numbered without gaps from BONUS_energie to BONUS_booster; a
        // kind outside that span would not be read ahead.
        for (int type = GV.BONUS_energie; type <= GV.BONUS_booster; type++) Assets.Model(TemplateOfBonus(type));
    }

    public static void insert_bonus(Vector3 pos, int type, float coefSpeed)
    {
        // With no slot to be had nothing is dropped, and the total below is not raised.
        if (Insert(process_bonus, free_bonus) is not { } o) return;
        var b = new BONUS_STRUCTURE { Type = type, coefSpeed = coefSpeed };
        o.mystruct = b;
        // Gold is left out here and in the collected count, so the two figures can be compared;
        // BONUS_dolar counts in both.
        if (type != GV.BONUS_gold) GV.Heros_stat_bonus_total++;
        b.g = Templates.Need(TemplateOfBonus(type), pos);
        b.rot = new Vector3(0, (GV.my_rand() & 63) / 4096f * 360, 0);
        b.g.LocalEuler = b.rot;
        b.script = b.g.GetComponentInChildren<Tvk1FlatShader>();
        // Sets GV.Current_Path, which the next line reads, so this must come first.
        Tvk1Zonex.Find_Current_Path(pos.Z);
        b.Direction_Path = GV.Current_Path.Angle_Y;
    }

    private static string TemplateOfBonus(int type)
    {
        var game = Tarvik1GameController.GCO;
        return type switch
        {
            GV.BONUS_energie => game.Tvk1BonusEnergyPrefab,
            GV.BONUS_gold => game.Tvk1BonusGoldPrefab,
            GV.BONUS_lock => game.Tvk1BonusLockPrefab,
            GV.BONUS_shield => game.Tvk1BonusShieldPrefab,
            GV.BONUS_power => game.Tvk1BonusPowerUpPrefab,
            GV.BONUS_dolar => game.Tvk1BonusDolarPrefab,
            _ => game.Tvk1BonusBoosterPrefab,
        };
    }

    public static byte process_bonus(MyObject o)
    {
        var b = (BONUS_STRUCTURE)o.mystruct!;
        // A full turn takes 128 steps.
        b.rot.Y += 2.8125f;
        b.Cpt++;
        if (GV.KillBonus != 0)
        {
            o.destroy = true;
            return 0;
        }
        var heros = HerosPosition;
        var pos = b.g.Position;
        var shownRotation = b.rot;
        if (b.Etat == 0)
        {
            pos = Drift(b, pos);
            // The distance limit is waived whenever Boss_Energie is zero or more: then a pick-up
            // is caught wherever it is. A robot without energy catches nothing.
            if (GV.The_Heros_Data.Energie > 0 && (Vector3.Distance(pos, heros) < CatchDistance || GV.Boss_Energie >= 0))
            {
                b.Etat = 1;
                b.Dif = pos - heros;
                if (b.Type != GV.BONUS_gold) GV.Heros_stat_bonus_collected++;
            }
        }
        else if (GV.The_Heros.CanProcessBonus != 0)
        {
            // The offset shrinks while the robot's present position is added back, so the pick-up
            // keeps up however fast the robot moves. The longest axis sets the time: an offset of
            // (30, -10, 45) takes 15 steps. While CanProcessBonus is 0 it hangs where it is.
            b.Dif = new Vector3(TowardZero(b.Dif.X), TowardZero(b.Dif.Y), TowardZero(b.Dif.Z));
            pos = heros + b.Dif;
            shownRotation.Y = 0;
            if (b.Dif == Vector3.Zero)
            {
                GiveBonus(b.Type);
                o.destroy = true;
            }
        }
        // Bits 1 to 4 are clear in two steps out of 32, which gives a short white blink.
        if ((b.Cpt & 30) == 0) b.script?.SetFlat(1, 1, 1);
        else b.script?.SetFlat(-1, -1, -1);
        // Only drifting ones are lost; one caught in this very step already has Etat 1 and is
        // kept.
        if (b.Etat == 0 && pos.Z < Tvk1Camera.The_Camera.Pos_univers.Z)
        {
            o.destroy = true;
            return 0;
        }
        b.g.Position = pos;
        b.g.LocalEuler = shownRotation;
        return 0;
    }

    /// <summary>Along the rail's heading, slower than the robot, and inside its walls.</summary>
    private static Vector3 Drift(BONUS_STRUCTURE b, Vector3 pos)
    {
        Tvk1Zonex.Find_Current_Path(pos.Z);
        // Eases the heading towards that of the rail by a factor of 0.125, so it does not snap
        // round where the rail bends.
        b.Direction_Path = Tvk1Camera.compense_delta_angle(b.Direction_Path, GV.Current_Path.Angle_Y, 0.125f);
        // A robot speed of 1000 gives 3.3 units a step; a coefSpeed of 0 keeps it in place.
        pos += AlongYaw(b.Direction_Path, new Vector3(0, 0, GV.The_Heros.speed * 0.01f * 0.33f)) * b.coefSpeed;
        return InsideWalls(InsideWalls(InsideWalls(InsideWalls(pos, Vector3.UnitY), -Vector3.UnitY), Vector3.UnitX), -Vector3.UnitX);
    }

    private static Vector3 InsideWalls(Vector3 pos, Vector3 side)
    {
        // Tests a point on the rim, lets the check push it back, then takes the margin off again.
        // Drift chains up, down, right and left, each starting from the last result.
        var edge = pos + side * WallMargin;
        Tvk1Heros.check_current_path_collision(ref edge, 15);
        return edge - side * WallMargin;
    }

    /// <summary>
    /// Steps by 3 but stops at zero: 7, 4, 1, 0. Without the stop the test against Vector3.Zero
    /// might not succeed.
    /// </summary>
    private static float TowardZero(float v) => v < 0 ? MathF.Min(0, v + 3) : MathF.Max(0, v - 3);

    private static void GiveBonus(int type)
    {
        var game = Tarvik1GameController.GCO;
        var data = GV.The_Heros_Data;
        switch (type)
        {
            case GV.BONUS_energie:
                data.Energie = MathF.Min(data.Energie + 1, data.Energie_Nb);
                break;
            case GV.BONUS_gold:
                data.Sac_Gold = Math.Min(data.Sac_Gold + 20, MaxGold);
                break;
            case GV.BONUS_lock:
                // Every gain is capped, so a surplus is lost: 10 locks with room for 12 become 12,
                // not 14.
                data.Lock = Math.Min(data.Lock + 4, data.Lock_Nb);
                break;
            case GV.BONUS_shield:
                data.Shield = Math.Min(data.Shield + 1, data.Shield_Nb);
                break;
            case GV.BONUS_power:
                data.Power_Up = Math.Min(data.Power_Up + 1, 2);
                break;
            case GV.BONUS_dolar:
                data.Sac_Gold = Math.Min(data.Sac_Gold + 2, MaxGold);
                break;
            case GV.BONUS_booster:
                Tvk1Heros.active_heros_booster();
                break;
        }
        if (type == GV.BONUS_power) Tarvik1GameController.PlayExtra2D(game.SAMPLE_power, 1, -4096, true);
        else if (type == GV.BONUS_booster) Tarvik1GameController.PlayExtra2D(game.SAMPLE_booster, 1, -4096, true);
        else Tarvik1GameController.PlayExtra2D(game.SAMPLE_glissand, 0.8f, -2048, false);
    }

    /// <summary>
    /// Removes the model before giving back the slot whose record holds it.
    /// </summary>
    public static byte free_bonus(MyObject o)
    {
        ((BONUS_STRUCTURE)o.mystruct!).g.DestroyAtOnce();
        free_struct(o.index);
        return 0;
    }
}
