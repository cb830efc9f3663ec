/*
 * Lays out the six levels as tables of steps, with the small actions those steps call. A step
 * names a moment, through From, State or Frames, and what changes then: speed, numbers of minions
 * and attackers, boosters, power-ups, or a method in Do. In the levels with a boss, Open starts
 * the clock and allows the megabomb, LockDownForBoss takes both away, and a PlaceBoss method gives
 * back the megabomb alone. The actions work through shared GV state, so their order in the tables
 * matters.
 */
using static Tarvik.GV;
using EtatRobot = Tarvik.GV.EtatRobot;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The scripts of the six levels.</summary>
public static partial class Tvk1Atmos
{
    private const EtatRobot Flying = EtatRobot.ETAT_ROBOT_FLYING;

    /// <summary>
    /// Eleven bonuses, 2000 apart in depth: four of energy from 18000, three shields from 26000 and
    /// four locks from 32000 to 38000. The tables send it in the step that sets minions and
    /// attackers to 0, ahead of the boss.
    /// </summary>
    private static readonly (float Depth, int Kind)[] VolleyA =
    [
        (18000, BONUS_energie), (20000, BONUS_energie), (22000, BONUS_energie), (24000, BONUS_energie),
        (26000, BONUS_shield), (28000, BONUS_shield), (30000, BONUS_shield),
        (32000, BONUS_lock), (34000, BONUS_lock), (36000, BONUS_lock), (38000, BONUS_lock),
    ];

    /// <summary>Nearer, for the slow flight under water.</summary>
    private static readonly (float Depth, int Kind)[] VolleyB =
    [
        (10000, BONUS_energie), (12000, BONUS_energie), (14000, BONUS_energie), (16000, BONUS_energie),
        (18000, BONUS_shield), (20000, BONUS_shield), (22000, BONUS_shield),
        (24000, BONUS_lock), (26000, BONUS_lock), (28000, BONUS_lock), (30000, BONUS_lock),
    ];

    /// <summary>
    /// The end shows the pattern of the boss levels: a volley with the minions cleared, the
    /// lockdown, KillBonus set to 1, the introduction, and then a Flying step that puts KillBonus
    /// back to 0 and places the boss. Introduction counts the bosses from 0 and not the levels, so
    /// Level5 uses 3 and Level6 uses 4.
    /// </summary>
    private static readonly Step[] Level1 =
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
        new() { State = Flying, KillBonus = 0, Do = PlaceBoss1, Minions = 1, Attackers = 1 },
    ];

    /// <summary>
    /// The crowd peaks at seven minions and seven attackers, at From 40 and again at 60. The boss
    /// then fights with one of each, as in Level1.
    /// </summary>
    private static readonly Step[] Level2 =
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
        new() { State = Flying, KillBonus = 0, Do = PlaceBoss2, Minions = 1, Attackers = 1 },
    ];

    /// <summary>
    /// KillBonus follows the lockdown directly, without the Flying step that Level1 and Level2 put
    /// between them. The boss keeps four minions and two attackers around it, so this step also
    /// states Force.
    /// </summary>
    private static readonly Step[] Level3 =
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
        new() { State = Flying, KillBonus = 0, Do = PlaceBoss3, Minions = 4, Attackers = 2, Force = 2 },
    ];

    /// <summary>No boss: the level ends with a dive.</summary>
    private static readonly Step[] Level4 =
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
        new() { From = 91, Do = Dive },
        new() { From = 91, Do = Dive },
        new() { State = EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI, Do = GO_EXIT },
    ];

    /// <summary>Under water everything is slow.</summary>
    private static readonly Step[] Level5 =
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
        new() { State = Flying, KillBonus = 0, Do = PlaceBoss4 },
        new() { Frames = 800, MaxSpeed = 120, Minions = 2, Attackers = 1, Force = 3 },
    ];

    /// <summary>The mid-boss holds the robot early on, and minions come from behind in stretches.</summary>
    private static readonly Step[] Level6 =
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
        new() { State = Flying, KillBonus = 0, Do = PlaceBoss6, Minions = 2, Attackers = 2 },
        new() { From = 94, Do = RiseAboveArena },
        new() { State = EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI, Do = GO_EXIT },
    ];

    /// <summary>
    /// Every table calls this from its second step, which waits for the Flying state, so the clock
    /// and the megabomb are not switched on by the opening step.
    /// </summary>
    private static void Open()
    {
        Time_Is_On = 1;
        Heros_Can_Megabomb = 1;
    }

    /// <summary>
    /// Stops the clock for the rest of the level, since the PlaceBoss methods do not turn
    /// Time_Is_On back on. The megabomb is barred only until the boss is placed. Emptying the
    /// booster ends any energy left from a boost picked up on the way.
    /// </summary>
    private static void LockDownForBoss()
    {
        Time_Is_On = 0;
        Heros_Can_Megabomb = 0;
        The_Heros.Booster_Energie = 0;
        PLAY_MUSIC(MUSIC.MUSIC_boss);
    }

    /// <summary>
    /// The camera call and the boss call repeat the same position, so move both together. The last
    /// camera value is 5000 here and 1024 for the other bosses.
    /// </summary>
    private static void PlaceBoss1()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(0, -3500, 999050, 30000, 300, 5000);
        BOSS1(0, -3500, 999050);
    }

    private static void PlaceBoss2()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(68, -4369, 1025386, 35000, 300, 1024);
        BOSS2(68, -4369, 1025386);
    }

    /// <summary>
    /// The one boss whose camera point is not its own position: the camera gets y 37397 and the
    /// boss 34768, a gap of 2629 to keep when moving them.
    /// </summary>
    private static void PlaceBoss3()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(0, 37397, 1087715, 35000, 300, 1024);
        BOSS3(0, 34768, 1087715);
    }

    /// <summary>
    /// Used by Level5, whose step for it sets no minions, so the zeros from the volley step stand
    /// until the next step, 800 frames on, brings two minions and one attacker.
    /// </summary>
    private static void PlaceBoss4()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(39803, 61721, 469675, 30000, 300, 1024);
        BOSS4(39803, 61721, 469675);
    }

    /// <summary>
    /// Placed in Level6 after introduction 4. A later step, at From 94, changes the camera's lower
    /// bound through RiseAboveArena.
    /// </summary>
    private static void PlaceBoss6()
    {
        Heros_Can_Megabomb = 1;
        CAMERA_BOSS(28570, 6458, 1083610, 30000, 300, 1024);
        BOSS6(28570, 6458, 1083610);
    }

    /// <summary>
    /// Sets only the camera; the mid-boss itself is called by MBOSS in an earlier step, at From 12.
    /// There is no lockdown here, so the clock and the megabomb stay as Open left them.
    /// </summary>
    private static void HoldForMidBoss() => CAMERA_SEMI_BOSS(20000, 792, 262000, 35000, 300, 1024);

    /// <summary>
    /// Changes this one camera bound and leaves the rest of what CAMERA_BOSS set in PlaceBoss6. It
    /// therefore belongs after that step, as a later camera call could set the bound again.
    /// </summary>
    private static void RiseAboveArena() => Tvk1Camera.The_Camera.Camera_Boss_MinH = 170;

    /// <summary>
    /// Ends Level4 in place of a boss: it stops the clock and empties the booster as the lockdown
    /// does, but leaves the megabomb and the music alone. The table's last step then waits for the
    /// state ETAT_ROBOT_INTRODUCTION_PLONGE_FINI before it calls GO_EXIT.
    /// </summary>
    private static void Dive()
    {
        Time_Is_On = 0;
        The_Heros.Booster_Energie = 0;
        INTRODUCTION_PLONGE();
    }
}
