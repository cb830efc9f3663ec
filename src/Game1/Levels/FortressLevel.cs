/*
 * Lays down the fortress, the one level in the list with a mid-boss on the way. MBOSS comes at 12
 * percent and HoldForMidBoss sets the camera for it at 18; later come the lockdown, the
 * introduction and PlaceBoss. Two more steps follow the placing of the boss: RiseAboveArena at 94
 * percent, and GO_EXIT once the robot reaches the state that ends its last sequence.
 */
using Tarvik.Content;
using static Tarvik.GV;
using static Tarvik.Tvk1Atmos;
using EtatRobot = Tarvik.GV.EtatRobot;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The fortress. The mid-boss holds the robot early on, and minions come from behind in stretches.</summary>
internal static class FortressLevel
{
    /// <summary>
    /// FromBehind holds until a step changes it: minions come from behind from 5 to 31 percent, 40
    /// to 49, 55 to 63, and from 69 on. Introduction counts from 0 over the levels that have a
    /// boss; the canyon has none, so this sixth level has 4 and not 5.
    /// </summary>
    public static readonly Tarvik1Level Level = new()
    {
        Course = Level6.Course,
        Room = "course6prefab",
        Minions = [Sbire_HELICE, Sbire_STARTREK, Sbire_5_TORCHES, Sbire_POISSON],
        Boss = new("boss6prefab", tvk1boss6SpriteInfo.spriteInfo, "tvk1boss6Texture0"),
        Music = MUSIC.MUSIC_final,
        Sound = "PlaceFortress",
        Time = 21600,
        Sun = 0.7f,
        Look = FortressLook.Night,
        HasMidBoss = true,
        Air =
        [
            new(0, 89, -20000, 150000, 0, 0, 64),
            new(90, 99, -20000, 100000, 0, 0, 64, ShadowsOff: 1),
        ],
        Script =
        [
            new() { MaxSpeed = 120 },
            new() { State = Flying, Do = Open, Minions = 6, Attackers = 6, Force = 3, PowerUps = 1 },
            new() { From = 5, Boosters = 1, FromBehind = 1 },
            new() { From = 12, Do = MBOSS },
            new() { From = 15, Minions = 1 },
            new() { From = 18, PowerUps = 1, Do = HoldForMidBoss },
            new() { From = 25, Minions = 6 },
            new() { From = 32, PowerUps = 1, FromBehind = 0 },
            new() { From = 35, Boosters = 1 },
            new() { From = 40, FromBehind = 1 },
            new() { From = 50, PowerUps = 1, FromBehind = 0 },
            new() { From = 55, Boosters = 1, FromBehind = 1 },
            new() { From = 64, PowerUps = 1, FromBehind = 0 },
            new() { From = 69, PowerUps = 1, FromBehind = 1 },
            new() { From = 86 },
            new() { Volley = VolleyA, Minions = 0, Attackers = 0 },
            new() { From = 90, Do = LockDownForBoss },
            new() { State = Flying },
            new() { From = 91, KillBonus = 1 },
            new() { Introduction = 4 },
            new() { State = Flying, KillBonus = 0, Do = PlaceBoss, Minions = 2, Attackers = 2 },
            new() { From = 94, Do = RiseAboveArena },
            new() { State = EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI, Do = GO_EXIT },
        ],
    };

    private static void PlaceBoss()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(28570, 6458, 1083610, 30000, 300, 1024);
        BOSS(28570, 6458, 1083610);
    }

    /// <summary>
    /// Belongs with HasMidBoss and the MBOSS step, which the script takes first.
    /// </summary>
    private static void HoldForMidBoss() => CAMERA_SEMI_BOSS(20000, 792, 262000, 35000, 300, 1024);

    /// <summary>
    /// Writes to the camera directly. The script's order lets this happen only after PlaceBoss has
    /// called CAMERA_BOSS.
    /// </summary>
    private static void RiseAboveArena() => Tvk1Camera.The_Camera.Camera_Boss_MinH = 170;
}
