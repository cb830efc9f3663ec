using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The order in which enemies come. The timeline of a level fills two bags, one with flyers and one with fighters on the ground, and says
/// how many of them may be there at once and how many come in all; enemies are drawn from the bags in turn.
/// </summary>
public static partial class GameScript
{
    public const int BagSize = 32;

    /// <summary>The step of the timeline that is waited for.</summary>
    public static int index;

    /// <summary>What is in the bags: flyers with the way they fly, and fighters on the ground.</summary>
    public static readonly short[] table_enemy = new short[BagSize];
    public static readonly int[] table_pattern = new int[BagSize];
    public static readonly short[] table_enemy_ground = new short[BagSize];

    /// <summary>The enemy that is drawn next, and how many there are to draw from.</summary>
    public static int indexBag;
    public static int bagNB;
    public static int indexBagGround;
    public static int bagNBGround;

    /// <summary>How many may still come.</summary>
    public static int groundMAXtoCome;
    public static int skyMAXtoCome;

    /// <summary>Seconds before the next fighter on the ground.</summary>
    public static float groundDelayCreation;

    /// <summary>Frames for which everything here waits.</summary>
    public static int DelayFrame;

    /// <summary>A level begins.</summary>
    public static void ResetIndex()
    {
        index = DelayFrame = 0;
        indexBag = bagNB = indexBagGround = bagNBGround = 0;
        groundMAXtoCome = 0;
    }

    /// <summary>Empties both bags, and counts kills anew.</summary>
    public static void resetbag()
    {
        indexBag = bagNB = indexBagGround = bagNBGround = 0;
        groundMAXtoCome = 0;
        skyMAXtoCome = 5000;
        GameController.EnemyCounted = GameController.EnemyCountedGround = 0;
    }

    public static void addbag(short enemy, int pattern)
    {
        if (!HasRoom(bagNB)) return;
        table_enemy[bagNB] = enemy;
        table_pattern[bagNB++] = pattern;
    }

    public static void addbagground(short enemy)
    {
        if (HasRoom(bagNBGround)) table_enemy_ground[bagNBGround++] = enemy;
    }

    private static bool HasRoom(int used)
    {
        if (used < BagSize) return true;
        Log.Error($"[GameScript] A bag holds no more than {BagSize} enemies.");
        return false;
    }

    public static bool heros_state_equal(HeroScript.StateRobot s) => GameController.TheHeroScript!.PlayerState == s;

    public static bool wait_percent(int n) => GameController.Heros_Progression >= n * 10;

    public static bool wait_percent1000(int n) => GameController.Heros_Progression >= n;

    // ---------- spawning ----------

    /// <summary>Sends a flyer, if one may come. One whose kind is all in use is passed over.</summary>
    public static void CreateEnemy()
    {
        if (bagNB == 0) return;
        if (GameController.Enemy_Extern_Only != 0)
        {
            GameController.Enemy_Extern_Only--;
            return;
        }
        if (GameController.Global_Nb_Enemy >= GameController.Maximum_Nb_Enemy || GameController.Heros_Energy < 1 || skyMAXtoCome < 1)
            return;
        short id = table_enemy[indexBag];
        if (GameController.GetEnemyFromPool(id) is { } free)
        {
            free.SetActiveWithChildren(true);
            free.GetComponent<EnemyScript>()!.Init(
                Vector3.Zero, Quaternion.Identity, id, table_pattern[indexBag], Vector3.Zero, GameController.EnemyTypeDebris[id]);
            skyMAXtoCome--;
        }
        indexBag = (indexBag + 1) % bagNB;
    }

    /// <summary>Sends a fighter on the ground, one a second at most. One whose kind is all in use counts as come.</summary>
    public static void CreateEnemyGround()
    {
        groundDelayCreation = MathF.Max(0, groundDelayCreation - GameController.DeltaTimeFloat);
        if (bagNBGround == 0 || !GameController.MustBeOnGround || groundDelayCreation > 0) return;
        if (GameController.Global_Nb_Enenmy_Ground >= GameController.Maximum_Nb_Enemy_Ground || GameController.Heros_Energy < 1
            || groundMAXtoCome < 1)
        {
            return;
        }
        short id = table_enemy_ground[indexBagGround];
        if (GameController.GetEnemyFromPool(id) is { } free)
        {
            if (id == ID_enemyball) free.GetComponent<L5EnemyballScript>()!.Init();
            else free.GetComponent<EnemyGroundScript>()!.Init();
            free.SetActiveWithChildren(true);
            groundDelayCreation = 1;
        }
        indexBagGround = (indexBagGround + 1) % bagNBGround;
        groundMAXtoCome--;
    }

    public static void CreateBoss(short ID, Vector3 pos)
    {
        if (GameController.GetEnemyFromPool(ID) is not { } boss) return;
        switch (ID)
        {
            case ID_boss1: boss.GetComponent<Boss1Script>()!.Init(pos); break;
            case ID_boss2: boss.GetComponent<Boss2Script>()!.Init(pos); break;
            case ID_boss3: boss.GetComponent<Boss3Script>()!.Init(pos); break;
            case ID_boss4: boss.GetComponent<Boss4Script>()!.Init(pos); break;
            case ID_boss5: boss.GetComponent<Boss5Script>()!.Init(pos); break;
            default: return;
        }
        boss.SetActiveWithChildren(true);
    }

    /// <summary>Enemies wait less long between attacks the farther the robot has come.</summary>
    public static float CoefDifAdapative(float delay)
    {
        int difficulty = GameController.DataOption.DifficultyLevelAdapative;
        return difficulty == 3 ? 0.2f : delay - 0.1f * difficulty;
    }
}
