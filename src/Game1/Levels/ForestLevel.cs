/*
 * Gives the forest its values and its order of events. Up to 19 percent the fog is green, ends at
 * 700 units and comes without shadows on the ground; from 20 on it is pale and ends at 2000. The
 * script brings up to seven minions at once, sets them to 0 with the volley at 84 percent and
 * locks down at 89. The boss is then introduced, and PlaceBoss runs when the robot is flying
 * again.
 */
using Tarvik.Content;
using static Tarvik.GV;
using static Tarvik.Tvk1Atmos;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The forest, where turrets stand and leaves are blown about.</summary>
internal static class ForestLevel
{
    /// <summary>
    /// ForestRays hold x and z, so the Y of each vector is a depth: the first ray lies at x 60.375
    /// and z 2985 units. Keep each script step on a line of its own, because its constructor
    /// records the caller's line number to name the step when something goes wrong.
    /// </summary>
    public static readonly Tarvik1Level Level = new()
    {
        Course = Level2.Course,
        Room = "course2bprefab",
        Minions = [Sbire_BOULE_POINTE, Sbire_STARTREK, Sbire_CRABE, Sbire_HELICE],
        Boss = new("boss2prefab", tvk1boss2SpriteInfo.spriteInfo, "tvk1boss2Texture0"),
        Music = MUSIC.MUSIC_forest,
        Sound = "PlaceForest",
        Time = 18000,
        Sun = 0.7f,
        FigureLight = new(1.4f, 1.4f, 1.4f),
        Look = ForestLook.Morning,
        Ambient = 0.3f,
        HasLeaves = true,
        ClearSight = 20,
        ForestRays =
        [
            new(6037.5f, 298500), new(-11962, 382500), new(-2837.5f, 498500), new(-52837.5f, 542500),
            new(73161.5f, 516500), new(41161.5f, 594500), new(1162, 696000), new(-24837.5f, 786500),
        ],
        Air =
        [
            new(0, 19, -20000, 70000, 0, 96, 0, ShadowsOff: 1),
            new(20, 99, -20000, 200000, 200, 200, 160),
        ],
        Script =
        [
            new() { MaxSpeed = 120 },
            new() { State = Flying, Do = Open, Minions = 4, Attackers = 3, Force = 2 },
            new() { From = 5, Boosters = 1 },
            new() { From = 20, Minions = 3, Attackers = 3, Force = 2, PowerUps = 1 },
            new() { From = 30, Minions = 3, Attackers = 3, Force = 2, PowerUps = 1, Boosters = 1 },
            new() { From = 40, Minions = 7, Attackers = 7, Force = 2, PowerUps = 1 },
            new() { From = 55, Boosters = 1 },
            new() { From = 60, Minions = 7, Attackers = 7, Force = 2, PowerUps = 1 },
            new() { From = 70, PowerUps = 1 },
            new() { From = 84, Volley = VolleyA, Minions = 0, Attackers = 0 },
            new() { From = 79 },
            new() { From = 89, Do = LockDownForBoss },
            new() { State = Flying },
            new() { From = 90, KillBonus = 1 },
            new() { Introduction = 1 },
            new() { State = Flying, KillBonus = 0, Do = PlaceBoss, Minions = 1, Attackers = 1 },
        ],
    };

    /// <summary>
    /// The order of the script puts the lockdown and the introduction before this.
    /// </summary>
    private static void PlaceBoss()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(68, -4369, 1025386, 35000, 300, 1024);
        BOSS(68, -4369, 1025386);
    }
}
