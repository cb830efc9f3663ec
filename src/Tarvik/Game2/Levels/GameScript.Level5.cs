/*
 * Plays the last world: flights among waves of flyers, landings that end when the ground is clear,
 * a ride on the skate between 548 and 960, and the boss. Level5 hands the rows to RunLevel once a
 * frame, which wakes the level, counts down a delay, makes enemies and then tries the row in
 * index. Leaving a row undoes nothing, so what is set up for a fight or the ride has to be taken
 * back by a later row.
 */
using static Tarvik.BonusScript.BonusType;

namespace Tarvik;

// The last world: rolling balls, and a ride through a tube on the skate.
public static partial class GameScript
{
    /// <summary>
    /// Must stand above LevelFive: static fields are set in the order they are written, and
    /// Sky(AlienFlyers) takes the array while the rows are being built, so below them it would get
    /// null and fail at its foreach. Rows 1, 11, 16 and 25 share this one array, so a change here
    /// changes four waves.
    /// </summary>
    private static readonly (short, int)[] AlienFlyers =
    [
        (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship2, 3), (ID_sfship2, 4),
        (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 5), (ID_sfship3, 6), (ID_sfship3, 3), (ID_sfship3, 4),
    ];

    /// <summary>
    /// Terrain, Tube, Floor and NoFloor are made with Make, so CatchUp repeats them for a continued
    /// game. Going on at row 36 runs those of rows 0 to 35: the platform comes and goes (12 and
    /// 16), then row 28 hides the terrain and turns the tube on, and row 39 ends both as in an
    /// unbroken game. Row 36 also takes the speed back from 500 to 275, and its GroundBudget(0)
    /// cuts off what is left of the 300 allowed for the ride.
    /// </summary>
    private static readonly Command[][] LevelFive =
    [
        /*  0 */ [Attacks(1.5f, 2.5f), NoFlare(), Tint(0.2f, 0.2f, 0.2f), Colour(1, 1, 1), Sun(45, 300, 190), Is(Flying), CanShoot()],
        /*  1 */ [StartPlay(), Speed(275), Thunder(true), Reload(), Sky(AlienFlyers), Max(3)],
        /*  2 */ [Reached(110), Watcher(115, 120, 20, -5)],
        /*  3 */ [Reached(130), Mines(140, 200, 10, 2000)],
        /*  4 */ [Reached(217), Save(4, 217), Max(0), Zone(217, 240, 227, 0)],
        /*  5 */ [Is(Standing), Delay(60)],
        /*  6 */ [PlasmaGun(222), MaxGround(3), Ground(ID_l3worm, ID_l3worm, ID_l3worm, ID_l3worm, ID_trooper, ID_trooper, ID_trooper, ID_l3worm2, ID_l3worm2),
                  GroundBudget(12)],
        /*  7 */ [GroundIsClear(), Gate(217, 240, -1)],
        /*  8 */ [Reached(227), Gate(227, 240, 237), Sky((ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)],
        /*  9 */ [Kills(10), Max(0), Ground(ID_l3mecha, ID_l3mecha, ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper), GroundBudget(8)],
        /* 10 */ [GroundIsClear(), Gate(227, 240, -1), Spiral(23.8f, LIFE, 10, 20, 10, true, 20)],
        /* 11 */ [Is(Flying), Sky(AlienFlyers), Max(3), Sun(220, 0, 0), Colour(0.8f, 0.9f, 1)],
        /* 12 */ [Reached(286), Save(12, 286), Max(0), Watcher(288, 288, 100, 100), Floor(true, 500, -604, 1500, 23413, 1600)],
        /* 13 */ [Reached(290), Zone(289, 296, 291, 0)],
        /* 14 */ [Is(Standing), Delay(60)],
        /* 15 */ [Zone(289, 296, -1, 0)],
        /* 16 */ [Is(Flying), Sun(45, 300, 190), Colour(1, 1, 1), NoFloor(), Watcher(298, 300, 50, -400), Sky(AlienFlyers), Max(3)],
        /* 17 */ [Reached(390), Watcher(400, 402, -20, -5)],
        /* 18 */ [Reached(418), Save(18, 418), Max(0), Zone(418, 440, 427, 1)],
        /* 19 */ [Is(Standing), Delay(60)],
        /* 20 */ [MaxGround(4),
                  Ground(ID_enemyball, ID_enemyball, ID_enemyball, ID_l3mecha, ID_enemyball, ID_enemyball, ID_enemyball, ID_enemyball, ID_enemyball, ID_enemyball),
                  GroundBudget(10)],
        /* 21 */ [GroundIsClear(), Gate(418, 440, -1)],
        /* 22 */ [Reached(427), Gate(427, 440, 437), Sky((ID_sfship2, 3), (ID_sfship2, 3), (ID_sfship2, 4), (ID_sfship1, 4)), Max(3)],
        /* 23 */ [Kills(10), Max(0), Ground(ID_l3mecha, ID_l3mecha, ID_trooper2, ID_trooper2, ID_trooper2, ID_trooper, ID_trooper), GroundBudget(8)],
        /* 24 */ [GroundIsClear(), Gate(427, 440, -1), Spiral(43.8f, LOCK, 10, 20, 10, true, 20)],
        /* 25 */ [Is(Flying), Save(25, 440), Mines(445, 475, 5, 1000), Sky(AlienFlyers), Max(3)],
        /* 26 */ [Reached(530), Save(26, 530), Max(0)],
        /* 27 */ [Reached(540), Sun(220, 45, 0), Colour(1, 1, 1), Watcher(541, 548, -100, -5)],
        /* 28 */ [Reached(545), Terrain(false), Tube(true, 245, 550)],
        /* 29 */ [Reached(548), Zone(548, 960, 553, 0)],
        /* 30 */ [Is(Standing), Spiral(55.1f, GOLD, 10, 20, 10, true, 20), Skate(552)],
        /* 31 */ [Is(OnSkate), Gate(548, 960, -1), Speed(500), Ground(ID_trooper2, ID_trooper2, ID_l3worm, ID_l3worm, ID_l3worm, ID_trooper, ID_trooper),
                  GroundBudget(300)],
        /* 32 */ [FliesAt(300), MaxGround(4)],
        /* 33 */ [Reached(700), Ring(1600, LIFE, 10, 70, -130)],
        /* 34 */ [Reached(800), Ring(1600, LIFE, 10, 70, -130)],
        /* 35 */ [Reached(900), Ring(1600, LIFE, 10, 70, -130)],
        /* 36 */ [Is(Flying), Save(36, 960), Speed(275), Max(0), GroundBudget(0), Ring(1600, LIFE, 10, 100)],
        /* 37 */ [Reached(965), Ring(1600, LOCK, 10, 100)],
        /* 38 */ [Reached(970), Ring(1600, LIFE, 10, 100)],
        /* 39 */ [Reached(975), Terrain(true), Tube(false, 0, 0), Colour(1, 1, 1), Sun(45, 300, 190), SkyColour(1, 1, 1), Ring(1600, SHIELD, 10, 100)],
        /* 40 */ [Reached(990), Max(0), Thunder(false), Colour(0.63750005f, 0.67499995f, 0.75f), MeetsBoss()],
        /* 41 */ [IsNot(MeetingBoss), Boss(ID_boss5, 10961, 160, 70758)],
        /* 42 */ [BossIsDown(), Won()],
    ];

    /// <summary>
    /// Reload in row 1 looks up its rows by TimelineOf(J_Level), so J_Level has to be 50 while this
    /// is called.
    /// </summary>
    public static void Level5() => RunLevel(LevelFive, level5script.WakeUpStaticLevel);
}
