/*
 * Describes the level under water, whose script governs the robot's speed as well as its enemies.
 * The top speed starts at 60, half of what the other levels give, falls to 10 with the lockdown at
 * 81 percent and rises to 120 only 800 frames after the step that places the boss. The volley sets
 * the minions to 0, and since the PlaceBoss step names no number, they stay at 0 until that last
 * step allows two.
 */
using Tarvik.Content;
using static Tarvik.GV;
using static Tarvik.Tvk1Atmos;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>Under water, where everything is slow.</summary>
internal static class SeaLevel
{
    /// <summary>
    /// The empty new() takes this file's path through CallerFilePath, which names the level when
    /// something goes wrong. After the lockdown the kill bonus waits for 200 frames and not for a
    /// percentage. The last water ray is half as high as the others and twice as long.
    /// </summary>
    public static readonly Tarvik1Level Level = new()
    {
        Course = Level5.Course,
        Room = "course5prefab",
        Minions = [Sbire_RAIE_MANTA, Sbire_POISSON, Sbire_BOULE_POINTE, Sbire_SOUCOUPE],
        Boss = new("boss4prefab", tvk1boss4SpriteInfo.spriteInfo, "tvk1boss4Texture0"),
        Music = MUSIC.MUSIC_canyon2,
        Sound = "PlaceDeep",
        Time = 18000,
        Sun = 0.2f,
        Look = SeaLook.Noon,
        IsUnderWater = true,
        ClearSight = 20,
        WaterRays =
        [
            new(20490, 20, 150), new(44129, 20, 150), new(68342, 20, 150), new(116822, 20, 150), new(165406, 20, 150), new(203019, 20, 150),
            new(266144, 20, 150), new(291151, 20, 150), new(346984, 20, 150), new(415048, 20, 150), new(512095, 10, 300),
        ],
        Air =
        [
            new(0, 80, -30000, 80000, 0, 96, 80, ShadowsOff: 1),
            new(81, 99, -60000, 80000, 0, 96, 80, ShadowsOff: 1),
        ],
        Script =
        [
            new() { MaxSpeed = 60 },
            new() { State = Flying, Do = Open, Minions = 5, Attackers = 4, Force = 3 },
            new() { From = 5, Boosters = 1 },
            new() { From = 10, PowerUps = 1 },
            new() { From = 20, PowerUps = 1 },
            new() { From = 30, PowerUps = 1 },
            new() { From = 35, Boosters = 1 },
            new() { From = 40, PowerUps = 1 },
            new() { From = 50, PowerUps = 1 },
            new() { From = 55, Minions = 5, Attackers = 4, Boosters = 1 },
            new() { From = 60, PowerUps = 1 },
            new() { From = 71 },
            new() { Volley = VolleyB, Minions = 0, Attackers = 0 },
            new() { From = 81, MaxSpeed = 10, Do = LockDownForBoss },
            new() { State = Flying },
            new() { Frames = 200, KillBonus = 1 },
            new() { Introduction = 3, MaxSpeed = 10 },
            new() { State = Flying, KillBonus = 0, Do = PlaceBoss },
            new() { Frames = 800, MaxSpeed = 120, Minions = 2, Attackers = 1, Force = 3 },
        ],
    };

    private static void PlaceBoss()
    {
        Heros_Can_Megabomb = 1;
        // Starts with the same three numbers as BOSS, so moving the boss means changing both
        // calls.
        CAMERA_BOSS(39803, 61721, 469675, 30000, 300, 1024);
        BOSS(39803, 61721, 469675);
    }
}
