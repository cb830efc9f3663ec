/*
 * Sets out the city at dusk as data: course, scenery, minions, boss, fog by percent of the course,
 * and a script of ordered steps. The script raises the minions from 2 to 5, sets them to 0 with a
 * volley of pick-ups once 79 percent is reached, locks down at 85 and introduces the boss.
 * PlaceBoss is stored as a delegate, so it doesn't run when the table is built but when its step
 * comes, after the introduction and once the robot is flying again.
 */
using Tarvik.Content;
using static Tarvik.GV;
using static Tarvik.Tvk1Atmos;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The city at dusk.</summary>
internal static class CityLevel
{
    /// <summary>
    /// What a step leaves out keeps its last value: Force is given once, at 2 percent, and no later
    /// step changes it for the boss.
    /// </summary>
    public static readonly Tarvik1Level Level = new()
    {
        Course = Level1.Course,
        Room = "course1bprefab",
        Sky = "skycourse1prefab",
        Minions = [Sbire_STARTREK, Sbire_MINE, Sbire_5_TORCHES, Sbire_BOOMERANG],
        Boss = new("boss1prefab", tvk1boss1SpriteInfo.spriteInfo, "tvk1boss1Texture0"),
        Music = MUSIC.MUSIC_city,
        Sound = "PlaceDusk",
        Time = 16200,
        Sun = 0.8f,
        Look = CityLook.Dusk,
        Ambient = 0.5f,
        Air =
        [
            new(0, 9, 0, 600000, 20, 0, 20, Sky: 1),
            new(10, 19, 0, 600000, 80, 80, 128, Sky: 1),
            new(20, 39, 0, 600000, 0, 0, 16, Sky: 1),
            new(39, 55, 0, 600000, 80, 80, 128, Sky: 1),
            new(56, 69, 0, 600000, 0, 0, 16, Sky: 1),
            new(70, 99, 0, 600000, 80, 80, 128, Sky: 1),
        ],
        Script =
        [
            new() { MaxSpeed = 120 },
            new() { State = Flying, Do = Open },
            new() { From = 2, Minions = 2, Attackers = 1, Force = 1 },
            new() { From = 5, Boosters = 1 },
            new() { From = 12, Minions = 3, Attackers = 2, PowerUps = 1 },
            new() { From = 22, Minions = 4, Attackers = 2, PowerUps = 1 },
            new() { From = 30, Boosters = 1 },
            new() { From = 32, Minions = 5, Attackers = 1, PowerUps = 1 },
            new() { From = 42, Minions = 5, Attackers = 3, PowerUps = 1 },
            new() { From = 55, Boosters = 1 },
            new() { From = 72, Minions = 5, Attackers = 4, PowerUps = 1 },
            new() { From = 79 },
            new() { Volley = VolleyA, Minions = 0, Attackers = 0 },
            new() { From = 85, Do = LockDownForBoss },
            new() { State = Flying },
            new() { From = 88, KillBonus = 1 },
            new() { Introduction = 0 },
            new() { State = Flying, KillBonus = 0, Do = PlaceBoss, Minions = 1, Attackers = 1 },
        ],
    };

    private static void PlaceBoss()
    {
        Heros_Can_Megabomb = 1;
        // The first three numbers are the same as in the call of BOSS below; change them together.
        CAMERA_BOSS(0, -3500, 999050, 30000, 300, 5000);
        BOSS(0, -3500, 999050);
    }
}
