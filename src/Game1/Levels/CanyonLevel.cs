/*
 * Describes the canyon as one table of values, plus the one action that values alone can't
 * express. The script's steps are taken in order from the opening to 91 percent, where Dive takes
 * the place of a boss fight. The last step then waits for the state in which the dive is over and
 * leaves through GO_EXIT.
 */
using Tarvik.Content;
using static Tarvik.GV;
using static Tarvik.Tvk1Atmos;
using EtatRobot = Tarvik.GV.EtatRobot;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The canyon in the snow, which ends with a dive instead of a boss.</summary>
internal static class CanyonLevel
{
    /// <summary>
    /// Boss stays null, and so the script has no Introduction step. In the second band of air, 340f
    /// / 3 keeps its fraction, 113.33; whole numbers would give 113.
    /// </summary>
    public static readonly Tarvik1Level Level = new()
    {
        Course = Level4.Course,
        Room = "course4bprefab",
        Sky = "skycourse4prefab",
        Minions = [Sbire_SOUCOUPE, Sbire_CRABE, Sbire_OISEAU, Sbire_TRIANGLE],
        Music = MUSIC.MUSIC_canyon,
        Sound = "PlaceCanyon",
        Time = 10800,
        Sun = 0.5f,
        FigureLight = new(1.8f, 1.8f, 1.8f),
        Look = CanyonLook.Evening,
        HasSnow = true,
        Air =
        [
            new(0, 6, -30000, 50000, 0, 0, 0, Sky: 1),
            new(7, 99, -80000, 250000, 340f / 3, 140, 170, Sky: 1, Snow: 1),
        ],
        Script =
        [
            new() { MaxSpeed = 120 },
            new() { State = Flying, Do = Open, Minions = 0, Attackers = 3, Force = 3 },
            new() { From = 5, Boosters = 1 },
            new() { From = 11, Minions = 6, Attackers = 5, PowerUps = 1 },
            new() { From = 30, PowerUps = 1 },
            new() { From = 35, Boosters = 1 },
            new() { From = 50, PowerUps = 1 },
            new() { From = 55, Boosters = 1 },
            new() { From = 78, Minions = 6 },
            new() { From = 91, NeedsRobot = true, Do = Dive },
            new() { From = 91, NeedsRobot = true, Do = Dive },
            new() { State = EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI, Do = GO_EXIT },
        ],
    };

    /// <summary>
    /// NeedsRobot guards the steps that call this. The time flag and the booster are cleared before
    /// the dive begins.
    /// </summary>
    private static void Dive()
    {
        Time_Is_On = 0;
        The_Heros.Booster_Energie = 0;
        INTRODUCTION_PLONGE();
    }
}
