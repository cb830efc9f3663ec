/*
 * Keeps ready-made scene objects in fixed arrays and hands out one that is switched off whenever
 * play needs it. DynamicObject is one table cut into ranges: an Index field gives where a range
 * begins, and its getter passes that start and a fixed length to FromDynamic. Hit spheres and
 * enemies have arrays and searches of their own. A getter only finds an object and doesn't mark it
 * as taken, so the caller has to switch it on before anyone asks again. Null means that none is
 * free, and the caller must go without.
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
    /// <summary>
    /// One table for all the ranges below. An empty slot is null and is passed over in a search, so
    /// a range may be partly filled.
    /// </summary>
    public static readonly SceneObject?[] DynamicObject = new SceneObject?[2000];
    public static int NbDynamicObject;
    /// <summary>
    /// Searched as a ring from IndexVirtualCollision, not from slot 0 as the other pools are.
    /// </summary>
    public static readonly SceneObject?[] PoolVirtualCollision = new SceneObject?[64];
    /// <summary>
    /// The slot looked at last, not the next one to look at: the search steps on before it looks,
    /// so the first search after start-up begins at slot 1.
    /// </summary>
    public static int IndexVirtualCollision;
    public static readonly SceneObject?[] PoolEnemy = new SceneObject?[64];
    /// <summary>
    /// Runs side by side with PoolEnemy: entry i is the kind of the enemy in slot i. Whoever moves
    /// or replaces an enemy must change both arrays together.
    /// </summary>
    public static readonly short[] PoolEnemyType = new short[64];
    public static readonly int[] EnemyTypeDebris = new int[64];

    // Where each range of the table begins: first those that every level has, then the levels' own.
    public static int IndexMissile;
    /// <summary>
    /// Holds only the start. The length stands as a number in the getter, so the two must agree: a
    /// range laid out shorter than its getter reads would give out objects of the range after it.
    /// </summary>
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

    /// <summary>
    /// These three begin at -1, which can't be a slot of an array, while the range starts above
    /// begin at 0, which can.
    /// </summary>
    public static int AsteroidDebris = -1;
    public static int MineDebris = -1;
    public static int HeroIceDebris = -1;

    /// <summary>The first sleeping object of a range, or null.</summary>
    public static SceneObject? FromDynamic(int start, int nb)
    {
        // The range runs from start up to, but not including, start + nb: start 100 with nb 16
        // looks at slots 100 to 115. It must end within the 2000 slots, or the index throws. With
        // nb 0 the result is null.
        for (int i = start; i < start + nb; i++)
        {
            // The pattern fails for null as well as for an active object, so empty slots need no
            // check of their own. The lowest free slot wins, so low slots are used again and again
            // while high ones serve only in a crowd.
            if (DynamicObject[i] is { ActiveSelf: false } free) return free;
        }
        return null;
    }

    /// <summary>
    /// At most 16 can be in the air at once. A seventeenth request gets null until one of them
    /// switches itself off.
    /// </summary>
    public static SceneObject? GetMissileFromPool() => FromDynamic(IndexMissile, 16);

    /// <summary>
    /// Flying enemies ask twice for one salvo, once for each side, so a nearly empty range may give
    /// a single missile.
    /// </summary>
    public static SceneObject? GetMissileEnemyFromPool() => FromDynamic(IndexMissileEnnemy, 16);

    public static SceneObject? GetGreenBulletFromPool() => FromDynamic(IndexGreenBullet, 32);

    public static SceneObject? GetRedBulletFromPool() => FromDynamic(IndexRedBullet, 32);

    /// <summary>
    /// Each of the five bonus kinds has 64 slots of its own, 320 together, so running out of one
    /// kind doesn't touch the others.
    /// </summary>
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
    /// Reads from the same start as GetAsteroidFromPool but only the first 16 slots, so a level
    /// fills this range with one or the other. Moving IndexAsteroid moves both.
    /// </summary>
    public static SceneObject? GetLavaBallFromPool() => FromDynamic(IndexAsteroid, 16);

    /// <summary>
    /// The boss missiles also serve as the heavy missiles of flying enemies, so all who fire them
    /// share these four.
    /// </summary>
    public static SceneObject? GetMissileBoss1FromPool() => FromDynamic(IndexBoss1Missile, 4);

    public static SceneObject? GetFatMamaFromPool() => FromDynamic(IndexFatMama, 4);

    /// <summary>The next sleeping hit sphere; the search goes on where the last one ended.</summary>
    public static SceneObject? GetVirtualCollisionFromPool()
    {
        // Makes at most one full round, 64 tries, which ends on the slot where the last search
        // stopped. That slot is therefore looked at last, and a sphere just given back rests as
        // long as possible.
        for (int i = 0; i < PoolVirtualCollision.Length; i++)
        {
            // The remainder closes the ring: after slot 63 comes (63 + 1) % 64 = 0. The index is
            // kept even if nothing is found.
            IndexVirtualCollision = (IndexVirtualCollision + 1) % PoolVirtualCollision.Length;
            if (PoolVirtualCollision[IndexVirtualCollision] is { ActiveSelf: false } free) return free;
        }
        return null;
    }

    public static SceneObject? GetEnemyFromPool(short type)
    {
        for (int i = 0; i < PoolEnemy.Length; i++)
        {
            // The kind is compared first, then the slot must hold a sleeping enemy. A kind that
            // was never loaded gives null, just like one whose enemies are all in play.
            if (PoolEnemyType[i] == type && PoolEnemy[i] is { ActiveSelf: false } free) return free;
        }
        return null;
    }

    public static int InsertDynamic(string template, Vector3 pos, Quaternion q, bool active) => throw new NotImplementedException();

    public static int Add_EnemyPool(int index, short type, int nb, bool withdebris) => throw new NotImplementedException();

    public static void Delete_AllEnemyPoolBut(short type) => throw new NotImplementedException();

    // ---------- spawning ----------

    public static void InsertBonus(Vector3 pos, BonusScript.BonusType type, bool shouldmove) => throw new NotImplementedException();

    /// <param name="n">0 to 3: which of the explosions.</param>
    public static void InsertNewExplo(Vector3 pos, int n, float time) => throw new NotImplementedException();

    public static void InsertNewExploDebris(Vector3 pos, float time) => throw new NotImplementedException();

    public static void InsertRayStrike(bool fake) => throw new NotImplementedException();

    /// <param name="percentage">A fraction of the path.</param>
    public static void InsertStargate(float percentage) => throw new NotImplementedException();

    public static void InsertSnowBall() => throw new NotImplementedException();

    public static void InsertMine(int progression, float active) => throw new NotImplementedException();

    public static void InsertCruiser() => throw new NotImplementedException();

    public static void InsertBonusPlasmaGun(float progression, Vector3 p, float energy, bool arriving) => throw new NotImplementedException();

    /// <param name="percentage">Thousandths of the path.</param>
    public static void InsertRaylight(float percentage, int end, float hauteur_from_ground, float light_hauteur_from_ground, float light_range, float zx, float zy, int intensity) =>
        throw new NotImplementedException();

    public static void InsertJunk(float percentage) => throw new NotImplementedException();

    public static void InsertGroundGate() => throw new NotImplementedException();

    /// <summary>Nothing shows it.</summary>
    public static void InsertHeatWave(Vector3 pos, Quaternion q, int type, float speed, float scale1, float scale2, Vector3 slide)
    {
    }

    public static void InsertBonusCircle(float distance, BonusScript.BonusType type, int nb, float radius, bool shouldmove) => throw new NotImplementedException();

    public static void InsertBonusCircleCenter(float distance, BonusScript.BonusType type, int nb, float radius, bool shouldmove, Vector3 offset = default) =>
        throw new NotImplementedException();

    public static void InsertBonusSpirale(float percentage, BonusScript.BonusType type, int nb, float radius, int nbtotal, bool shouldmove, bool fromground, float pasz) =>
        throw new NotImplementedException();

    // ---------- collecting ----------

    public static void Apply_Bonus(BonusScript.BonusType type) => throw new NotImplementedException();

    /// <summary>
    /// Changes the real score at once; a negative n lowers it.
    /// </summary>
    public static void Add_Score(int n) => Heros_Score += n;

    /// <summary>
    /// Adds n just as it is given, the same sum as Add_Score; no bonus is worked out here.
    /// </summary>
    public static void Add_Score_Compensed(int n) => Heros_Score += n;

    /// <summary>Points with their bonus, in steps of five.</summary>
    public static int CompenseScore(int n) => throw new NotImplementedException();

    // ---------- accuracy ----------

    public static void Start_Shoot_Accuracy(float delay) => throw new NotImplementedException();

    public static void Check_Shoot_Accuracy() => throw new NotImplementedException();
}
