/*
 * Lays out the snow world as rows of commands and plays them a frame at a time. RunSteps holds at
 * the row in index until its questions say yes, then goes straight on to the next, so several rows
 * can pass in one frame. A fight on the ice takes a run of rows: Zone lands the robot,
 * GroundIsClear waits for the wave to end, and Gate with -1 opens the way. Progress is kept in the
 * static index and DelayFrame, not in the rows.
 */
using static Tarvik.BonusScript.BonusType;

namespace Tarvik;

// The snow: fights on the ice, and two tunnels.
public static partial class GameScript
{
    /// <summary>
    /// A row's place is its saved number: Save(15, 590) stands in row 15, and IsCheckpoint looks
    /// for 590 in just that row, so a row put in above means renumbering the saves below. Delay(60)
    /// in row 3 doesn't hold back row 4, which fills the ground bag in the same frame; it keeps
    /// CreateEnemyGround and the question in row 5 asleep for the next 60 frames. GroundBudget(8)
    /// must come before that question, or a wave that never came would count as beaten.
    /// </summary>
    private static readonly Command[][] LevelTwo =
    [
        /*  0 */ [Attacks(1.9f, 2.9f), NoFlare(), Snow(1), Sun(50, -30, 0), Is(Flying), Colour(0.8f, 1, 1), Sun(0, 100, 0), CanShoot()],
        /*  1 */ [StartPlay(), Speed(275), Reload(),
                  Sky((ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4),
                      (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 3), (ID_sfship3, 4)),
                  Max(3), Mines(120, 140, 10, 1000)],
        /*  2 */ [Reached(160), Save(2, 160), Zone(160, 183, 170, 1), SnowBalls(160, 180), Sun(51, 130, 16), Max(0)],
        /*  3 */ [Is(Standing), Delay(60)],
        /*  4 */ [MaxGround(3), Ground(ID_trooper, ID_trooper, ID_trooper, ID_crawler, ID_crawler), GroundBudget(8)],
        /*  5 */ [GroundIsClear(), Gate(160, 183, 180), Reached(170),
                  Ground(ID_raptor, ID_raptor, ID_raptor, ID_raptor, ID_raptor2, ID_raptor2, ID_raptor2, ID_raptor2, ID_crawler, ID_crawler), GroundBudget(10),
                  MaxGround(4), Gate(169, 183, 180)],
        /*  6 */ [GroundIsClear(), Sky((ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)],
        /*  7 */ [Kills(6), Gate(160, 183, -1), Max(0)],
        /*  8 */ [Is(Flying), Ring(1800, LIFE, 10, 50),
                  Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 3), (ID_sfship3, 4)),
                  Colour(0.8f, 1, 1), Max(3), Sun(0, 100, 0)],
        /*  9 */ [Reached(330), Max(0)],
        /* 10 */ [Reached(340), Watcher(347, 354, 20, -5)],
        /* 11 */ [Reached(365), Terrain(false), Snow(-1), Sun(80, 112, 181), Colour255(165, 244, 0), Spiral(37.3f, GOLD, 10, 40, 25, false, 100), Blinking(true),
                  Speed(400)],
        /* 12 */ [Reached(406), Terrain(true), Colour(0.8f, 1, 1), Snow(0.1f), Sun(0, 100, 0), Blinking(false), Speed(275)],
        /* 13 */ [Reached(413), Watcher(413, 430, -5, -5)],
        /* 14 */ [Reached(430),
                  Sky((ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4),
                      (ID_sfship3, 3), (ID_sfship3, 4), (ID_sfship3, 3), (ID_sfship3, 4), (ID_sfship3, 3), (ID_sfship3, 4), (ID_sfship3, 3), (ID_sfship3, 4)),
                  Max(3), Ring(1300, SHIELD, 10, 50)],
        /* 15 */ [Reached(590), Save(15, 590), Max(0), Zone(590, 615, 600, 2), Colour(0.8f, 1, 1), Sun(78, 37, 241)],
        /* 16 */ [Is(Standing), Delay(60)],
        /* 17 */ [MaxGround(3), Ground(ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper, ID_crawler), GroundBudget(8)],
        /* 18 */ [GroundIsClear(), Gate(590, 615, 613), Reached(600), PlasmaGun(607), Ground(ID_mecha, ID_crawler, ID_crawler), GroundBudget(7), MaxGround(4),
                  Gate(599, 615, 613)],
        /* 19 */ [GroundIsClear(), Gate(590, 615, -1)],
        /* 20 */ [Is(Flying),
                  Sky((ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship1, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 3), (ID_sfship3, 3), (ID_sfship3, 4)),
                  Colour(0.8f, 1, 1), Max(3), Sun(0, 100, 0), Ring(1300, GOLD, 10, 50)],
        /* 21 */ [Reached(670), Watcher(675, 677, -20, -5)],
        /* 22 */ [Reached(677)],
        /* 23 */ [Reached(710), Watcher(727, 728, 20, -5), Max(0)],
        /* 24 */ [Reached(731)],
        /* 25 */ [Reached(733), Terrain(false), Snow(-1), Sun(62, 324, 324), Colour255(165, 244, 0), Mines(745, 780, 5, 1000), Blinking(true), Speed(400)],
        /* 26 */ [Reached(781), Terrain(true), Colour(0.8f, 1, 1), Snow(0.1f), Sun(0, 100, 0), Blinking(false), Speed(275)],
        /* 27 */ [Reached(840), Save(27, 840), Ring(1300, LIFE, 10, 100)],
        /* 28 */ [Reached(860), Ring(1300, LOCK, 10, 100)],
        /* 29 */ [Reached(880), Ring(1300, LIFE, 10, 100)],
        /* 30 */ [Reached(900), Ring(1300, SHIELD, 10, 100)],
        /* 31 */ [Reached(920), Ring(1300, LOCK, 10, 100)],
        /* 32 */ [Reached(970), MeetsBoss()],
        /* 33 */ [IsNot(MeetingBoss), Boss(ID_boss2, 34806, 24, 25621)],
        /* 34 */ [BossIsDown(), Sun(21, 148, 2.4f), Colour255(255, 174, 56), Won()],
    ];

    /// <summary>
    /// Needs J_Level to be 20, as Reload in row 1 catches up on the rows found by
    /// TimelineOf(J_Level), not on those passed here. After row 34 index is 35 and RunSteps has
    /// nothing left to do, while the waking and CreateEnemy still go on.
    /// </summary>
    public static void Level2() => RunLevel(LevelTwo, level2script.WakeUpStaticLevel);
}
