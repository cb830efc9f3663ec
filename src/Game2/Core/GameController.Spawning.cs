/*
 * Brings pick-ups, explosions, hazards and shafts of light into play by waking objects from fixed
 * ranges of a shared pool. Each insert routine asks FromDynamic for a free object in its range,
 * then runs that object's Init and switches it on with its children; which of the two comes first
 * differs by kind. The formations work out places on planes of the path and call InsertBonus once
 * for each pick-up, so a pool that runs out leaves a ring or screw with gaps. Placing along the
 * path needs pathManager, and mostly TheHeroScript too. The remaining methods keep the shared
 * static counters for collected pick-ups, score and shot accuracy.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Wakes what waits in the pools. Where a range is all in use, nothing comes, and nobody is told.</summary>
public sealed partial class GameController
{
    public static void InsertBonus(Vector3 pos, BonusScript.BonusType type, bool shouldmove)
    {
        // Any type without a case of its own draws from the POWER range, so a new type needs its
        // own case and range here.
        int start = type switch
        {
            BonusScript.BonusType.GOLD => IndexBonusGOLD,
            BonusScript.BonusType.LOCK => IndexBonusLOCK,
            BonusScript.BonusType.SHIELD => IndexBonusSHIELD,
            BonusScript.BonusType.LIFE => IndexBonusLIFE,
            _ => IndexBonusPOWER,
        };
        if (FromDynamic(start, 64) is not { } free) return;
        free.GetComponent<BonusScript>()!.Init(pos, type, shouldmove);
        free.SetActiveWithChildren(true);
        // Counted only after a free object was found, so pick-ups dropped for lack of room don't
        // weigh on the statistics.
        Heros_stat_bonus_total++;
        // The delay restarts only when a power pick-up really came into play; with the range full,
        // the method has already returned.
        if (type == BonusScript.BonusType.POWER) PowerUp_Delay = 0;
    }

    /// <param name="n">0 to 3: which of the explosions.</param>
    public static void InsertNewExplo(Vector3 pos, int n, float time)
    {
        int start = n switch { 0 => IndexExplo1, 1 => IndexExplo2, 2 => IndexExplo3, 3 => IndexExplo4, _ => -1 };
        // A number outside 0 to 3 gives -1 and ends here, before a negative index could reach the
        // pool.
        if (start >= 0) Explode(start, pos, time);
    }

    public static void InsertNewExploDebris(Vector3 pos, float time) => Explode(IndexExplo5, pos, time);

    private static void Explode(int start, Vector3 pos, float time)
    {
        if (FromDynamic(start, 8) is not { } free) return;
        free.SetActiveWithChildren(true);
        free.GetComponent<NewExplosionScript>()!.Init(pos, time);
    }

    /// <summary>A large explosion still burns within that distance.</summary>
    public static bool IsBlastNear(Vector3 place, float distance)
    {
        // Debris explosions, the fifth range, count as blasts too.
        foreach (int start in (ReadOnlySpan<int>)[IndexExplo1, IndexExplo2, IndexExplo3, IndexExplo4, IndexExplo5])
        {
            // The 8 must match the range size that Explode searches; a smaller number here would
            // overlook burning explosions.
            for (int i = start; i < start + 8; i++)
            {
                // Slots that are empty or switched off are skipped. The distance runs to the
                // object's position and must be strictly smaller, so a blast exactly at the limit
                // doesn't count.
                if (DynamicObject[i] is { ActiveSelf: true } blast && Vector3.Distance(blast.Position, place) < distance) return true;
            }
        }
        return false;
    }

    public static void InsertRayStrike(bool fake)
    {
        if (FromDynamic(IndexRayStrike, 8) is not { } free) return;
        free.SetActiveWithChildren(true);
        free.GetComponent<RayStrickScript>()!.Init(fake);
    }

    /// <param name="percentage">A fraction of the path.</param>
    public static void InsertStargate(float percentage)
    {
        if (FromDynamic(IndexStargate, 8) is not { } free) return;
        free.GetComponent<StargateScript>()!.Init(percentage);
        free.SetActiveWithChildren(true);
    }

    public static void InsertSnowBall()
    {
        if (FromDynamic(IndexSnowBall, 4) is not { } free) return;
        free.GetComponent<SnowBallScript>()!.Init();
        free.SetActiveWithChildren(true);
    }

    public static void InsertMine(int progression, float active)
    {
        if (FromDynamic(IndexMine, 16) is not { } free) return;
        free.GetComponent<MineScript>()!.Init(progression, MineDebris, active);
        free.SetActiveWithChildren(true);
    }

    public static void InsertCruiser()
    {
        // A range of one: while a cruiser is in use, another request does nothing.
        if (FromDynamic(IndexCruiser, 1) is not { } free) return;
        free.GetComponent<CruiserScript>()!.Init();
        free.SetActiveWithChildren(true);
    }

    /// <param name="progression">Thousandths of the path, where the pick-up arrives by itself.</param>
    /// <param name="p">Where it lies if it doesn't.</param>
    public static void InsertBonusPlasmaGun(float progression, Vector3 p, float energy, bool arriving)
    {
        if (!TegraMode || FromDynamic(IndexBonusPlasmaGun, 1) is not { } free) return;
        if (arriving)
        {
            var path = new MovementPathData();
            // Thousandths become a fraction, so a progression of 250 asks for 0.25 of the path.
            // The result replaces the caller's p, which counts only when the pick-up doesn't
            // arrive by itself.
            pathManager!.CalculatePathPlaneAtPathPercentage(ref path, progression / 1000, TheHeroScript!.pathData.indexToLeftPathPlane);
            p = path.pathPlane.planeCenter;
        }
        free.SetActiveWithChildren(true);
        free.GetComponent<BonusPlasmaGunScript>()!.Init(p, energy, arriving);
    }

    /// <param name="percentage">Thousandths of the path.</param>
    public static void InsertRaylight(
        float percentage, int end, float hauteur_from_ground, float light_hauteur_from_ground, float light_range, float zx, float zy,
        int intensity)
    {
        if (FromDynamic(IndexRaylight, 8) is not { } free) return;
        var path = new MovementPathData();
        pathManager!.CalculatePathPlaneAtPathPercentage(ref path, percentage / 1000, 0);
        var foot = path.pathPlane.planeCenter;
        // The plane's centre is brought down to the ground here, so both heights passed to Init
        // are measured from the ground and not from the middle of the path.
        foot.Y = TheTerrainScript!.GetBaseY(foot);
        var edge = new Color(0.5f, 0.5f, 0.4f, 0.5f);
        free.GetComponent<RaylightScript>()!.Init(
            foot + new Vector3(0, hauteur_from_ground, 0),
            foot + new Vector3(0, light_hauteur_from_ground, 0),
            light_range, path.pathPlane.localToWorldRotation, end, zx, zx, zy, new Color(1, 1, 0.8f), edge, edge, intensity, false);
        free.SetActiveWithChildren(true);
    }

    /// <summary>Nothing shows it.</summary>
    public static void InsertHeatWave(Vector3 pos, Quaternion q, int type, float speed, float scale1, float scale2, Vector3 slide)
    {
    }

    // ---------- formations of pick-ups ----------

    /// <summary>A ring round the line on which the robot flies.</summary>
    public static void InsertBonusCircle(float distance, BonusScript.BonusType type, int nb, float radius, bool shouldmove)
    {
        var place = TheHeroScript!.pathRelativeXY;
        var path = PathAhead(distance);
        // Z and W scale the radii of the plane ahead, not of the one where the robot is: 0.5 with
        // a radiusX of 40 moves the ring 20 sideways.
        var offset = new Vector3(path.pathPlane.radiusX * place.Z, path.pathPlane.radiusY * place.W, 0);
        InsertBonusRing(path.pathPlane, type, nb, radius, shouldmove, offset);
    }

    /// <summary>A ring round the middle of the path.</summary>
    public static void InsertBonusCircleCenter(
        float distance, BonusScript.BonusType type, int nb, float radius, bool shouldmove, Vector3 offset = default) =>
        InsertBonusRing(PathAhead(distance).pathPlane, type, nb, radius, shouldmove, offset);

    /// <summary>A screw along the path.</summary>
    /// <param name="percentage">Where on the path, in per cent.</param>
    /// <param name="nb">So many make a full turn.</param>
    /// <param name="pasz">How far apart they are.</param>
    public static void InsertBonusSpirale(
        float percentage, BonusScript.BonusType type, int nb, float radius, int nbtotal, bool shouldmove, bool fromground, float pasz)
    {
        var path = new MovementPathData();
        pathManager!.CalculatePathPlaneAtPathPercentage(ref path, percentage / 100, TheHeroScript!.pathData.indexToLeftPathPlane);
        var center = path.pathPlane.planeCenter;
        for (int i = 0; i < nbtotal; i++)
        {
            // The lowest pick-up of a turn hangs one radius below the centre, so on a level plane
            // this keeps it 10 above the ground. It is worked out anew for each pick-up, and the
            // screw follows the terrain.
            if (fromground) center.Y = TheTerrainScript!.GetBaseY(center) + radius + 10;
            var turn = path.pathPlane.localToWorldRotation;
            InsertBonus(center + Vector3.Transform(OnRing(i, nb, radius), turn), type, shouldmove);
            center += Vector3.Transform(new Vector3(0, 0, pasz), turn);
            // Brings the path data to the new centre, so that the next pass turns and steps by the
            // plane found there. With nb 8 and pasz 5, a full turn is 40 long.
            pathManager.UpdatePathData(ref path, center);
        }
    }

    /// <summary>
    /// Measures from the robot's own distance on the path, in the path's units and not as a
    /// fraction.
    /// </summary>
    private static MovementPathData PathAhead(float distance)
    {
        var path = new MovementPathData();
        ref var hero = ref TheHeroScript!.pathData;
        pathManager!.CalculatePathPlaneAtDistance(ref path, hero.pathPlane.distanceOnPath + distance, hero.indexToLeftPathPlane);
        return path;
    }

    private static void InsertBonusRing(
        in MovementPathPlane plane, BonusScript.BonusType type, int nb, float radius, bool shouldmove, Vector3 offset)
    {
        for (int i = 0; i < nb; i++)
        {
            // The offset is added before the rotation, so it is in the plane's own axes: X across
            // the path, Y up the plane.
            InsertBonus(
                plane.planeCenter + Vector3.Transform(offset + OnRing(i, nb, radius), plane.localToWorldRotation), type, shouldmove);
        }
    }

    /// <summary>The first is at the top.</summary>
    private static Vector3 OnRing(int i, int nb, float radius)
    {
        // With nb 4, i 1 gives a quarter turn and the point (radius, 0). An i of nb or more simply
        // goes round again, which the screw relies on; nb must not be 0.
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / nb);
        return new Vector3(sin * radius, cos * radius, 0);
    }

    // ---------- collecting ----------

    /// <summary>The robot has collected something.</summary>
    public static void Apply_Bonus(BonusScript.BonusType type)
    {
        const int Worth = 4;
        Heros_stat_bonus_collected++;
        switch (type)
        {
            // Each counter stops at its cap: 998 gold becomes 999, not 1002.
            case BonusScript.BonusType.GOLD: Heros_Gold = Math.Min(Heros_Gold + Worth, 999); break;
            case BonusScript.BonusType.LOCK: Heros_Lock = Math.Min(Heros_Lock + Worth, Heros_Lock_nb); break;
            case BonusScript.BonusType.SHIELD: Heros_Shield = Math.Min(Heros_Shield + Worth, Heros_Shield_nb); break;
            case BonusScript.BonusType.LIFE: Heros_Energy = Math.Min(Heros_Energy + Worth, Heros_Energy_nb); break;
            case BonusScript.BonusType.POWER:
                // At 2 or more the pick-up changes nothing and makes no sound, though it has
                // already been counted as collected.
                if (Heros_PowerUp > 1) return;
                Heros_PowerUp++;
                TheHeroScript!.Powerup_Tir = 0;
                PlayComment(GCO.SOUND_powerup);
                // Leaves before the common sound, since the power-up has its own.
                return;
        }
        PlayBonus(GCO.SOUND_get_bonus);
    }

    public static void Add_Score(int n) => Heros_Score += n;

    public static void Add_Score_Compensed(int n) => Heros_Score += n;

    /// <summary>Points with three tenths on top, in steps of five.</summary>
    public static int CompenseScore(int n)
    {
        if (n == 0) return 0;
        // Integer division would leave less than 3 for an n below 10, so the extra is at least 3.
        int extra = 30 * n > 299 ? 30 * n / 100 : 3;
        // Only the extra is rounded up to a multiple of five: 70 gives 21, then 25, so 95 in all;
        // 10 gives 3, then 5, so 15.
        return n + (extra + 4) / 5 * 5;
    }

    // ---------- accuracy ----------

    /// <summary>A shot counts as a hit if one of its kind strikes within so many seconds.</summary>
    public static void Start_Shoot_Accuracy(float delay)
    {
        Heros_stat_shoot_total++;
        // A short delay never cuts an earlier, longer one: with 1.5 left, a new 0.8 leaves 1.5.
        Heros_stat_shoot_in_progress = MathF.Max(Heros_stat_shoot_in_progress, delay);
    }

    public static void Check_Shoot_Accuracy()
    {
        if (Heros_stat_shoot_in_progress <= 0) return;
        // Closing the window lets one strike count for all shots that share it: three shots and
        // two strikes within one window give a total of 3 and 1 hit.
        Heros_stat_shoot_in_progress = 0;
        Heros_stat_shoot_hit++;
    }
}
