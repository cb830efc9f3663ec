/*
 * Builds four stages from one pattern: Stage sets the questions, light, asteroids and pick-ups,
 * and each field adds two attack waits and seven bags of flyers. The rows are built once, when the
 * class is set up, and RunStage then goes through them frame by frame with the shared index. There
 * is no Save among them, so IsCheckpoint says no for levels 0 to 3.
 */
using static Tarvik.BonusScript.BonusType;

namespace Tarvik;

// The four stages in space between the worlds: one timeline, with other enemies in each.
public static partial class GameScript
{
    /// <summary>
    /// The waits 2 and 3 are the longest of the four stages; each later one takes 0.1 off both. The
    /// crab first comes with the sixth bag, at 600.
    /// </summary>
    private static readonly Command[][] StageA = Stage(
        2, 3,
        [(ID_shark, 9)],
        [(ID_shark, 9), (ID_shark, 9), (ID_manta, 9)],
        [(ID_manta, 9)],
        [(ID_shark, 10), (ID_shark, 11)],
        [(ID_shark, 9), (ID_shark, 10), (ID_manta, 9), (ID_manta, 10)],
        [(ID_shark, 9), (ID_manta, 9), (ID_crab, 9)],
        [(ID_crab, 9)]);

    private static readonly Command[][] StageB = Stage(
        1.9f, 2.9f,
        [(ID_sfship2, 9)],
        [(ID_sfship1, 9), (ID_sfship1, 9), (ID_crab, 9)],
        [(ID_sfship2, 9)],
        [(ID_sfship1, 10), (ID_crab, 11)],
        [(ID_sfship1, 9), (ID_sfship1, 10), (ID_sfship2, 9), (ID_sfship2, 10)],
        [(ID_crab, 9), (ID_sfship1, 9), (ID_sfship2, 9)],
        [(ID_sfship2, 9)]);

    private static readonly Command[][] StageC = Stage(
        1.8f, 2.8f,
        [(ID_sfship2, 9)],
        [(ID_sfship2, 9), (ID_sfship2, 9), (ID_shark, 9)],
        [(ID_sfship3, 9)],
        [(ID_sfship2, 10), (ID_shark, 11)],
        [(ID_sfship2, 9), (ID_sfship2, 10), (ID_sfship3, 9), (ID_sfship3, 10)],
        [(ID_shark, 9), (ID_sfship2, 9), (ID_sfship3, 9)],
        [(ID_sfship3, 9)]);

    private static readonly Command[][] StageD = Stage(
        1.7f, 2.7f,
        [(ID_manta, 9)],
        [(ID_helico, 9), (ID_helico, 9), (ID_sfship3, 9)],
        [(ID_sfship3, 9)],
        [(ID_helico, 10), (ID_helico, 11)],
        [(ID_sfship3, 9), (ID_sfship3, 10), (ID_manta, 9), (ID_manta, 10)],
        [(ID_helico, 9), (ID_manta, 9), (ID_sfship3, 9)],
        [(ID_manta, 9)]);

    public static void Level0A() => RunStage(StageA);

    public static void Level0B() => RunStage(StageB);

    public static void Level0C() => RunStage(StageC);

    public static void Level0D() => RunStage(StageD);

    /// <summary>
    /// The bags a to g go in at 20, 100, 300, 350, 500, 600 and 800. Row 8 asks twice: from 400 on
    /// it sets its first light anew in every frame, and only at 500 goes on to bag e and the second
    /// light, so only what can be repeated may stand before the second question. Row 6 is empty and
    /// is passed in the same frame. Bag d sets no Max of its own and keeps the 4 of row 5.
    /// </summary>
    private static Command[][] Stage(
        float attack, float laser, (short, int)[] a, (short, int)[] b, (short, int)[] c, (short, int)[] d, (short, int)[] e, (short, int)[] f, (short, int)[] g) =>
    [
        /*  0 */ [Attacks(attack, laser), Sun(50, -30, 0), Is(Flying), Colour(1, 1, 1), CanShoot()],
        /*  1 */ [StartPlay(), Stars(1), Circle(1000, LOCK, 10, 50)],
        /*  2 */ [Reached(20), Sky(a), Max(3), Circle(1000, GOLD, 10, 50)],
        /*  3 */ [Reached(100), Sky(b), Circle(1000, GOLD, 10, 50), Max(4), Cruiser()],
        /*  4 */ [Reached(200), Sun(0, -100, 0), Colour255(255, 174, 56), Max(0), Asteroids(30, 20)],
        /*  5 */ [Reached(300), Max(4), Sky(c)],
        /*  6 */ [],
        /*  7 */ [Reached(350), Sun(80, -200, 0), Colour(1, 1, 1), Sky(d)],
        /*  8 */ [Reached(400), Sun(50, -30, 0), Colour255(200, 230, 255), Reached(500), Sky(e), Max(3), Circle(1000, LIFE, 10, 50), Sun(80, -200, 0),
                  Colour(1, 1, 1)],
        /*  9 */ [Reached(600), Sky(f), Max(3), Asteroids(70, 20), Sun(0, -100, 0), Colour255(255, 174, 56)],
        /* 10 */ [Reached(700), Max(4), Cruiser()],
        /* 11 */ [Reached(800), Sun(50, -30, 0), Colour(1, 1, 1), Circle(1000, LOCK, 10, 50), Sky(g)],
        /* 12 */ [Reached(900), Max(0), Circle(500, GOLD, 10, 50), Circle(1200, GOLD, 10, 50), Circle(1900, GOLD, 10, 50)],
        /* 13 */ [Reached(1000), Sun(21, 148, 2.4f), Colour255(255, 174, 56), Stars(0), Won()],
    ];
}
