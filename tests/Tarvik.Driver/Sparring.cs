using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Boss.StateBoss;

namespace Tarvik.Driver;

/// <summary>Brings robot and boss together without the way to him, and tries his attacks one by one.</summary>
internal static class Sparring
{
    /// <summary>Who waits where, and where the robot hovers before him.</summary>
    /// <param name="Moves">What gets out of each of his attacks, as <see cref="Dodger"/> tells it.</param>
    internal readonly record struct Arena(short Boss, Vector3 Home, float Away, float Above, string Moves);

    public static readonly Dictionary<int, Arena> Arenas = new()
    {
        [10] = new(GameScript.ID_boss1, new(53968, 533.62f, 57856), 1098, 100, "WwW"),
        [20] = new(GameScript.ID_boss2, new(34806, 24, 25621), 549, 150, "wLL"),
        [30] = new(GameScript.ID_boss3, new(-485, 142, 55026), 457, 150, "uLL"),
        [40] = new(GameScript.ID_boss4, new(-21353, -22, 32449), 640, 250, "lLL"),
        [50] = new(GameScript.ID_boss5, new(10961, 160, 70758), 549, 350, "dLd"),
    };

    public const int Full = 160, Attacks = 3;

    public static Boss Opponent { get; private set; } = null!;

    public static HeroScript Robot => GameController.TheHeroScript!;

    /// <summary>The attack that runs, or -1.</summary>
    public static int Attack => Opponent.Etat is >= ETAT_shoot1 and <= ETAT_shoot3 ? Opponent.Etat - ETAT_shoot1 : -1;

    /// <summary>Into the arena of a level that has begun; the presentation is left out.</summary>
    public static void Enter(int level)
    {
        Devices.Feed = null;
        var arena = Arenas[level];
        GameScript.index = 1000;
        // From the way's end: from its start on, the search for the nearest point could stay in a bend.
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref Robot.pathData, 0.98f, 0);
        for (int i = 0; i < 2000; i++) GameController.pathManager.UpdatePathData(ref Robot.pathData, arena.Home);
        Robot.choisi_etat_flying();
        GameScript.CreateBoss(arena.Boss, arena.Home);
        Opponent = Array.Find(
            GameController.PoolEnemy, e => e is { IsActive: true } && e.GetComponent<Boss>() != null)!.GetComponent<Boss>()!;
        TakePlace(arena, 0);
        while (Opponent.Etat != ETAT_presentation_weak_point) Step();
        GameController.Heros_CanShoot = GameController.Heros_Draw_Overlay = GameController.Heros_Time_Is_On = true;
        GameController.BossSpr = 162;
        Robot.AutoPilotZ = 0;
        Opponent.choisi_etat_static();
    }

    public static void TakePlace(Arena arena, float higher)
    {
        var ahead = Vector3.Normalize(Opponent.Object.Forward with { Y = 0 });
        Robot.Object.Position = arena.Home + ahead * arena.Away + new Vector3(0, arena.Above + higher, 0);
        Robot.CurrentOrientation = Maths.LookRotation(-ahead);
    }

    /// <returns>The energy that this step has cost.</returns>
    public static int Step()
    {
        (GameController.Heros_Energy, GameController.Heros_Shield, GameController.Heros_TimeLeft) = (Full, 0, 600_000);
        World.Step();
        return Full - GameController.Heros_Energy;
    }

    /// <summary>One attack, until nothing of it is left.</summary>
    /// <returns>Whether it has struck.</returns>
    public static bool Undergo(Arena arena, int attack, char way, float higher, Action<int>? look = null)
    {
        TakePlace(arena, higher);
        // Who circles all the time has begun before.
        Devices.Feed = way is 'c' or 'C' ? new Dodger(way) : null;
        // It turns to the robot, but may not attack by itself.
        for (int i = 0; i < 60; i++)
        {
            if (i % 20 == 0) Opponent.choisi_etat_static();
            if (i % 12 == 11) Tilt();
            Step();
        }
        Devices.Feed ??= new Dodger(way);
        Opponent.choisi_etat_attack(attack);
        bool isStruck = false;
        for (int i = 1; Attack >= 0 || i < 270 || Boss1Script.BossMissileFlag > 0; i++)
        {
            isStruck |= Step() > 0 || Robot.HeroFrozen > 0;
            look?.Invoke(i);
            if (Attack < 0 && i % 20 == 0) Opponent.choisi_etat_static();
        }
        Robot.StopIce();
        return isStruck;
    }

    /// <summary>A boss is under fire: every hit tilts it, and its blows with it.</summary>
    private static void Tilt()
    {
        var weak = Opponent.Object.GetComponentInChildren<SphereCollider>()!.Object;
        Messages.ApplyDamage(weak, new ColInfo(1, weak.Position, weak));
    }

    /// <summary>How often an attack strikes who flies like that, from one height or another.</summary>
    /// <param name="way">As <see cref="Dodger"/> tells it; the boss's own move if null.</param>
    public static int CountHits(int level, int attack, char? way, int tries)
    {
        var arena = Arenas[level];
        int hits = 0;
        for (int i = 0; i < tries; i++)
        {
            if (Undergo(arena, attack, way ?? arena.Moves[attack], 30 * (i % 5 - 2))) hits++;
        }
        return hits;
    }
}
