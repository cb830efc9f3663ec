/*
 * Holds the sanctuary's table and the action that sets up its boss. Attackers grow from two to all
 * six minions at 40 percent and drop back to two at 70, before the volley at 82 sets both numbers
 * to 0. Lockdown and kill bonus follow at 86 and 87, then the introduction, and PlaceBoss runs
 * once the robot is flying again.
 */
using Tarvik.Content;
using static Tarvik.GV;
using static Tarvik.Tvk1Atmos;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The sanctuary, whose ceiling falls.</summary>
internal static class SanctuaryLevel
{
    /// <summary>
    /// Both ends of a band of air count, so 0 to 79 and 80 to 99 cover the whole progress without
    /// gap or overlap. The second band moves the end of the fog from 1600 to 2500 units.
    /// </summary>
    public static readonly Tarvik1Level Level = new()
    {
        Course = Level3.Course,
        Room = "course3prefab",
        Minions = [Sbire_MINE, Sbire_5_TORCHES, Sbire_BOOMERANG, Sbire_OISEAU],
        Boss = new("boss3prefab", tvk1boss3SpriteInfo.spriteInfo, "tvk1boss3Texture0"),
        Music = MUSIC.MUSIC_sanctuary,
        Sound = "PlaceTemple",
        Time = 19800,
        Sun = 0.35f,
        Look = SanctuaryLook.Night,
        Air =
        [
            new(0, 79, -20000, 160000, 0, 0, 0),
            new(80, 99, -40000, 250000, 0, 0, 0),
        ],
        Script =
        [
            new() { MaxSpeed = 120 },
            new() { State = Flying, Do = Open, Minions = 5, Attackers = 2, Force = 2 },
            new() { From = 5, Boosters = 1 },
            new() { From = 20, Minions = 5, Attackers = 3, Force = 2, PowerUps = 1 },
            new() { From = 30, PowerUps = 1 },
            new() { From = 35, Boosters = 1 },
            new() { From = 40, Minions = 6, Attackers = 6, Force = 2, PowerUps = 1 },
            new() { From = 50, PowerUps = 1 },
            new() { From = 55, Boosters = 1 },
            new() { From = 60, PowerUps = 1 },
            new() { From = 70, Minions = 4, Attackers = 2, Force = 2, PowerUps = 1 },
            new() { From = 82, Volley = VolleyA, Minions = 0, Attackers = 0 },
            new() { From = 86, Do = LockDownForBoss },
            new() { From = 87, KillBonus = 1 },
            new() { Introduction = 2 },
            new() { State = Flying, KillBonus = 0, Do = PlaceBoss, Minions = 4, Attackers = 2, Force = 2 },
        ],
    };

    private static void PlaceBoss()
    {
        Heros_Can_Megabomb = 1;
        // The second number is 2629 more than the one given to BOSS, so the two calls don't share
        // one point here.
        CAMERA_BOSS(0, 37397, 1087715, 35000, 300, 1024);
        BOSS(0, 34768, 1087715);
    }
}
