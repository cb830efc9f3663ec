/*
 * Fills and searches the pools from which play takes its objects. FillPools lays ranges of one
 * kind each end to end in DynamicObject through FillRange and InsertDynamic, and notes where each
 * begins; the getters then scan one range for an object that is switched off. Hit spheres and
 * enemies lie in tables of their own, the enemies sorted by a type kept beside them. A getter
 * doesn't mark what it returns, so the caller has to switch the object on before asking again, or
 * it may get the same one.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Nothing is made during play: it waits in pools, is set up and switched on, and gives itself back by switching itself
/// off.
/// </summary>
public sealed partial class GameController
{
    public static readonly SceneObject?[] DynamicObject = new SceneObject?[2000];
    /// <summary>
    /// Count of places used, and so the next one to fill. Ranges begin wherever it stands when
    /// FillRange is called.
    /// </summary>
    public static int NbDynamicObject;
    public static readonly SceneObject?[] PoolVirtualCollision = new SceneObject?[64];
    public static int IndexVirtualCollision;
    public static readonly SceneObject?[] PoolEnemy = new SceneObject?[64];
    /// <summary>
    /// Runs parallel to PoolEnemy, slot by slot; a type only counts where that slot holds an
    /// object.
    /// </summary>
    public static readonly short[] PoolEnemyType = new short[64];
    /// <summary>
    /// Indexed by enemy type, not by slot. -1 means that the kind has no pieces yet; any other
    /// value, 0 included, keeps Add_EnemyPool from cutting it.
    /// </summary>
    public static readonly int[] EnemyTypeDebris = new int[64];

    // Where each range of the table begins: first those that every level has, then the levels' own.
    public static int IndexMissile;
    public static int IndexMissileEnnemy;
    public static int IndexGreenBullet;
    public static int IndexRedBullet;
    public static int IndexBonusGOLD;
    public static int IndexBonusLIFE;
    public static int IndexBonusLOCK;
    public static int IndexBonusSHIELD;
    public static int IndexBonusPOWER;
    public static int IndexPlasmaGun;
    public static int IndexBonusPlasmaGun;
    public static int IndexShieldEnemy;
    public static int IndexShieldEnemyGround;
    public static int IndexLight;
    public static int IndexExplo1;
    public static int IndexExplo2;
    public static int IndexExplo3;
    public static int IndexExplo4;
    public static int IndexExplo5;
    public static int IndexHeatWave;
    public static int IndexStargate;
    public static int IndexRayStrike;
    public static int IndexCruiser;
    public static int IndexAsteroid;
    public static int IndexBoss1Missile;
    public static int IndexChopper;
    public static int IndexBuggy;
    public static int IndexSnowBall;
    public static int IndexMine;
    public static int IndexRaylight;
    public static int IndexFatMama;
    public static int IndexHeroIce;

    public static int AsteroidDebris = -1;
    public static int MineDebris = -1;
    public static int HeroIceDebris = -1;

    /// <summary>The first sleeping object of a range, or null.</summary>
    /// <param name="start">Below 0 the level has none of them.</param>
    public static SceneObject? FromDynamic(int start, int nb)
    {
        if (start < 0) return null;
        for (int i = start; i < start + nb; i++)
        {
            // Empty places and objects in use are both passed over. The scan starts at the front
            // each time, so low places are reused first.
            if (DynamicObject[i] is { ActiveSelf: false } free) return free;
        }
        return null;
    }

    /// <summary>
    /// The length must match the one in FillPools: a larger one would run into the next range and
    /// hand out a different kind.
    /// </summary>
    public static SceneObject? GetMissileFromPool() => FromDynamic(IndexMissile, 16);

    public static SceneObject? GetMissileEnemyFromPool() => FromDynamic(IndexMissileEnnemy, 16);

    public static SceneObject? GetGreenBulletFromPool() => FromDynamic(IndexGreenBullet, 32);

    public static SceneObject? GetRedBulletFromPool() => FromDynamic(IndexRedBullet, 32);

    public static SceneObject? GetBonusGOLDFromPool() => FromDynamic(IndexBonusGOLD, 64);

    public static SceneObject? GetBonusLIFEFromPool() => FromDynamic(IndexBonusLIFE, 64);

    public static SceneObject? GetBonusLOCKFromPool() => FromDynamic(IndexBonusLOCK, 64);

    public static SceneObject? GetBonusSHIELDFromPool() => FromDynamic(IndexBonusSHIELD, 64);

    public static SceneObject? GetBonusPOWERFromPool() => FromDynamic(IndexBonusPOWER, 64);

    public static SceneObject? GetShieldEnemy() => FromDynamic(IndexShieldEnemy, 16);

    public static SceneObject? GetShieldEnemyGround() => FromDynamic(IndexShieldEnemyGround, 16);

    public static SceneObject? GetLightFromPool() => FromDynamic(IndexLight, 8);

    public static SceneObject? GetAsteroidFromPool() => FromDynamic(IndexAsteroid, 32);

    /// <summary>
    /// Searches the first 16 places of the range that GetAsteroidFromPool uses too, so it returns
    /// whatever the level has put there.
    /// </summary>
    public static SceneObject? GetLavaBallFromPool() => FromDynamic(IndexAsteroid, 16);

    public static SceneObject? GetMissileBoss1FromPool() => FromDynamic(IndexBoss1Missile, 4);

    public static SceneObject? GetFatMamaFromPool() => FromDynamic(IndexFatMama, 4);

    /// <summary>The next sleeping hit sphere; the search goes on where the last one ended.</summary>
    public static SceneObject? GetVirtualCollisionFromPool()
    {
        for (int i = 0; i < PoolVirtualCollision.Length; i++)
        {
            // Steps on before looking, and wraps: after 63 comes 64 % 64 = 0. The sphere given out
            // last is thus looked at last.
            IndexVirtualCollision = (IndexVirtualCollision + 1) % PoolVirtualCollision.Length;
            if (PoolVirtualCollision[IndexVirtualCollision] is { ActiveSelf: false } free) return free;
        }
        return null;
    }

    public static SceneObject? GetEnemyFromPool(short type)
    {
        for (int i = 0; i < PoolEnemy.Length; i++)
        {
            if (PoolEnemyType[i] == type && PoolEnemy[i] is { ActiveSelf: false } free) return free;
        }
        return null;
    }

    // ---------- filling ----------

    /// <summary>Puts a new object into the table.</summary>
    /// <returns>Its place there, or -1 if the table is full.</returns>
    public static int InsertDynamic(string template, Vector3 pos, Quaternion q, bool active)
    {
        if (NbDynamicObject == DynamicObject.Length)
        {
            Log.Error($"[GameController] The level has more than {DynamicObject.Length} objects: \"{template}\" is left out.");
            return -1;
        }
        var made = Make(template, pos, q);
        if (!active) made?.SetActiveWithChildren(false);
        // A missing template still uses up its place, so ranges keep their length and later starts
        // stay right. A returned index therefore doesn't prove that an object is there.
        DynamicObject[NbDynamicObject] = made;
        return NbDynamicObject++;
    }

    /// <summary>A place whose template is missing stays empty, and the log says so.</summary>
    private static SceneObject? Make(string template, Vector3 pos, Quaternion q)
    {
        if (Templates.Instantiate(template, pos, q) is { } made) return made;
        // Filling a range of 64 with a missing template logs one line, not 64. Only the last name
        // is remembered, so two missing ones in turn are logged each time.
        if (lastMissing != template) Log.Error($"[GameController] There is no template \"{template}\".");
        lastMissing = template;
        return null;
    }

    private static string? lastMissing;

    /// <returns>Where the range begins.</returns>
    private static int FillRange(string template, int nb)
    {
        // Taken before the loop moves the count on. From an empty table the missiles begin at 0,
        // the enemy's at 16, green bullets at 32 and red ones at 64.
        int start = NbDynamicObject;
        for (int i = 0; i < nb; i++) InsertDynamic(template, Vector3.Zero, Quaternion.Identity, false);
        return start;
    }

    /// <summary>What every level has. The order of the ranges is the same everywhere.</summary>
    private static void FillPools()
    {
        // The last level's own things are gone, and others lie in their places.
        IndexCruiser = IndexAsteroid = IndexBoss1Missile = IndexChopper = IndexBuggy = IndexSnowBall = IndexMine = IndexRaylight = IndexFatMama = IndexHeroIce = -1;
        AsteroidDebris = MineDebris = HeroIceDebris = -1;
        IndexMissile = FillRange(GCO.MissilePrefab, 16);
        IndexMissileEnnemy = FillRange(GCO.MissileEnemyPrefab, 16);
        IndexGreenBullet = FillRange(GCO.BulletWeapon0Prefab, 32);
        IndexRedBullet = FillRange(GCO.BulletRedPrefab, 32);
        IndexBonusGOLD = FillRange(GCO.BonusGoldPrefab, 64);
        IndexBonusLIFE = FillRange(GCO.BonusLifePrefab, 64);
        IndexBonusLOCK = FillRange(GCO.BonusLockPrefab, 64);
        IndexBonusSHIELD = FillRange(GCO.BonusShieldPrefab, 64);
        IndexBonusPOWER = FillRange(GCO.BonusPowerPrefab, 64);
        IndexPlasmaGun = FillRange(GCO.PlasmaGunPrefab, 1);
        IndexBonusPlasmaGun = FillRange(GCO.BonusPlasmaGunPrefab, 1);
        // These stay outside DynamicObject and don't raise its count.
        for (int i = 0; i < PoolVirtualCollision.Length; i++)
        {
            PoolVirtualCollision[i] = Make(GCO.VirtualCollisionPrefab, Vector3.Zero, Quaternion.Identity);
            PoolVirtualCollision[i]?.SetActiveWithChildren(false);
        }
        IndexShieldEnemy = FillRange(GCO.ShieldEnemyPrefab, 16);
        IndexShieldEnemyGround = FillRange(GCO.ShieldEnemyGroundPrefab, 16);
        IndexLight = FillRange(GCO.DynLightPrefab, 8);
        IndexExplo1 = FillRange(GCO.Explosion1Prefab, 8);
        IndexExplo2 = FillRange(GCO.Explosion2Prefab, 8);
        IndexExplo3 = FillRange(GCO.Explosion3Prefab, 8);
        // The numbers part ways here: IndexExplo4 holds the big form of explosion 2, and
        // IndexExplo5 holds explosion 4.
        IndexExplo4 = FillRange(GCO.Explosion2BigPrefab, 8);
        IndexExplo5 = FillRange(GCO.Explosion4Prefab, 8);
        IndexHeatWave = FillRange(GCO.HeatWavePrefab, 8);
        IndexStargate = FillRange(GCO.StargatePrefab, 8);
        IndexRayStrike = FillRange(GCO.RayStrikePrefab, 8);
    }

    /// <summary>Makes enemies of a kind for the places from <paramref name="index"/> on.</summary>
    /// <returns>The next free place.</returns>
    public static int Add_EnemyPool(int index, short type, int nb, bool withdebris)
    {
        // Calls are chained by the result: 10 enemies from place 0 return 10, where the next kind
        // starts. The last place must stay below PoolEnemy.Length.
        for (int slot = index; slot < index + nb; slot++)
        {
            // A missing template leaves the slot as it was, yet the slot still counts in the
            // returned place.
            if (Make(GameScript.Enemies[type].Template, Vector3.Zero, Quaternion.Identity) is not { } made) continue;
            // Each kind is cut into pieces once.
            if (withdebris && EnemyTypeDebris[type] == -1) EnemyTypeDebris[type] = TheDMG!.GenerateDebris(made, 3, null);
            made.SetActiveWithChildren(false);
            PoolEnemy[slot] = made;
            PoolEnemyType[slot] = type;
        }
        return index + nb;
    }

    /// <summary>Makes room before a boss: sleeping enemies of all other kinds go.</summary>
    public static void Delete_AllEnemyPoolBut(short type)
    {
        for (int i = 0; i < PoolEnemy.Length; i++)
        {
            // Read before the slot is cleared, since the debris below is looked up by this type.
            short other = PoolEnemyType[i];
            // An enemy that is awake keeps its slot and type, so it can be handed out again once
            // it switches off.
            if (other == type || PoolEnemy[i] is not { ActiveSelf: false } asleep) continue;
            asleep.DestroyAtOnce();
            PoolEnemy[i] = null;
            PoolEnemyType[i] = -1;
            // One of them may be alive yet. It bursts without pieces.
            if (EnemyTypeDebris[other] != -1) TheDMG?.DoneWithDebris(EnemyTypeDebris[other]);
            // Further sleepers of this kind now skip the release, and Add_EnemyPool can cut the
            // kind anew.
            EnemyTypeDebris[other] = -1;
        }
    }

    public static void InsertJunk(float percentage)
    {
        var random = SeededRandom.Shared;
        // Gives 1 to 3, to match the template names: a draw of 500 leaves 2, and so Junk3Prefab.
        int kind = random.Range(0, 512) % 3 + 1;
        var path = new MovementPathData();
        pathManager!.CalculatePathPlaneAtPathPercentage(ref path, percentage, 0);
        ref var plane = ref path.pathPlane;
        // A draw of 0 lies 0.7 of the radius to one side, 0.5 in the centre, 1 as far to the
        // other. The offset is along the world's X and Y, whichever way the path turns.
        var aside = new Vector3((1.4f * random.Next() - 0.7f) * plane.radiusX, (1.4f * random.Next() - 0.7f) * plane.radiusY, 0);
        InsertDynamic($"Junk{kind}Prefab", plane.planeCenter + aside, Quaternion.Identity, true);
    }

    public static void InsertGroundGate()
    {
        int at = InsertDynamic(GCO.GroundGatePrefab, Vector3.Zero, Quaternion.Identity, true);
        // With a full table the index is -1 and the script reference stays as it was; with a
        // missing template it becomes null.
        if (at >= 0) TheGroundGateScript = DynamicObject[at]?.GetComponent<GroundGateScript>();
    }
}
