/*
 * Describes a level as measurements in one static Course. The table gives the corridor's sections
 * by rising z, and the initializer adds the arena, the uneven ground and the fixtures. Furnish
 * gets the course as its argument and joins two lists made by hand, standing and fallen trunks,
 * which the course's Pillar and Beam turn into obstacles. Fixtures have absolute positions, so
 * moving a section does not move them.
 */
using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// The forest: a path between old trunks, over clearings and through a hollow, up to the gate of a ruined wall.
/// The gate opens when the giant behind it wakes.
/// </summary>
public static class Level2
{
    /// <summary>
    /// Relief adds waves of at most 5 up or down to banks that begin 60 from the middle and grow
    /// with the square: 160 aside gives 0.0011 * 100 * 100 = 11. Some numbers must be kept in step
    /// by hand: the gate at z 9877.79 and the boss at 10253.86 stand at -76, the floor of the last
    /// three sections, and the boss's x and z are repeated in Arena.
    /// </summary>
    public static readonly Course Course = new("Level2",
    [
        //    z       x   floor  line  ceiling  half
        new(0,       0,    -78,   48,   150,    100),
        new(1200,   45,    -74,   48,   145,    100),
        new(2200,  -45,    -72,   48,   140,     95),
        new(3021,   25,    -68,   50,   140,    100),
        new(3790,    0,    -68,   50,   140,    100),
        new(4700,   50,    -80,   50,   150,    130),
        new(5450,   -5,    -90,   50,   160,    150),
        new(6012,   60,    -93,   50,   160,    140),
        new(6465,  165,    -95,   50,   155,    130),
        new(6900,  215,    -92,   50,   150,    120),
        new(7208,  215,    -98,   50,   150,    115),
        new(7700,  120,    -92,   50,   150,    115),
        new(8227,   25,    -82,   50,   150,    115),
        new(8750,   -5,    -90,   50,   150,    115),
        new(9300,    0,    -84,   52,   150,    120),
        new(9780,    0,    -76,   55,   190,    150),
        // Beyond the gate.
        new(9960,    0,    -76,   60,   230,    200),
        new(10560,   0,    -76,   60,   230,    220),
    ])
    {
        Arena = (new Vector3(0.68f, 43.69f, 10253.86f), 350),
        Margin = 260,
        Relief = (aside, z) => 5 * MathF.Sin(aside * 0.031f + z * 0.008f) * MathF.Sin(z * 0.0171f) + 0.0011f * MathF.Max(0, MathF.Abs(aside) - 60) * MathF.Max(0, MathF.Abs(aside) - 60),
        Fixtures =
        [
            new("jets", 46.37f, -67.68f, 3021.22f),
            new("jets", -18.36f, -67.68f, 3790.03f),
            new("jets", 35.08f, -93.31f, 6012.47f),
            new("jets", 344.56f, -96.46f, 6465.11f),
            new("turret", 139.11f, -78.35f, 6891.86f),
            new("jets", 254.59f, -101.58f, 7208.76f),
            new("turret", -267.46f, -90.38f, 7631.49f),
            new("jets", 34.7f, -80.1f, 8227.11f),
            new("turret", -197.05f, -100.61f, 8466.05f),
            new("turret", 226.31f, -99.58f, 9072.28f),
            new("doorl2prefab", 0, -76, 9877.79f, 100),
            new("boss2prefab", 0.68f, -76, 10253.86f, 240),
        ],
        Furnish = c => [.. Trunks(c), .. FallenTrunks(c)],
    };

    /// <summary>Old trees right and left of the path, the nearest well off its middle.</summary>
    private static IEnumerable<Obstacle> Trunks(Course course)
    {
        (float Z, float Aside, float Radius)[] trunks =
        [
            (520, -72, 9), (660, 64, 8), (840, -58, 7), (990, 82, 11), (1130, -80, 9), (1290, 60, 7), (1440, -66, 10),
            (1610, 74, 9), (1760, -84, 12), (1900, 58, 7), (2060, -62, 8), (2210, 72, 9), (2370, -76, 10), (2530, 66, 8),
            (2690, -60, 8), (2860, 78, 10), (3200, -70, 9), (3360, 62, 8), (3520, -78, 10), (3980, 72, 9), (4130, -64, 8),
            (4290, 80, 10), (4470, -92, 12), (4950, 104, 12), (5300, -110, 13), (5700, -96, 11), (5860, 112, 12),
            (6230, -82, 10), (6640, -90, 11), (7050, -84, 10), (7420, 86, 11), (7560, -74, 9), (7860, 78, 10),
            (8030, -80, 10), (8380, 76, 9), (8610, -72, 9), (8760, 84, 11), (8930, -86, 10), (9180, -78, 9), (9330, 84, 10),
        ];
        // The sign of Aside picks the side. Its size follows the corridor's half width: 58 to 84
        // up to z 2860, where half is 95 to 100, but 96 to 112 from 4950 to 5860, where it is at
        // least 130. Whoever changes the sections has to adjust these too.
        foreach (var t in trunks) yield return course.Pillar(t.Z, t.Aside, 190, t.Radius, foot: 10);
    }

    /// <summary>Trunks that fell against their neighbours: one flies below them.</summary>
    private static IEnumerable<Obstacle> FallenTrunks(Course course)
    {
        (float Z, float Left, float Right, float Slant)[] trunks =
            [(1040, 130, 96, 60), (2140, 98, 128, -40), (3440, 130, 100, 30), (4380, 104, 134, 50), (7780, 138, 102, -60), (8500, 102, 136, 40)];
        // Unequal Left and Right make the trunk lean. The smaller of the two is never under 96,
        // against a line of 48 to 50 on this stretch.
        foreach (var t in trunks) yield return course.Beam(t.Z, t.Left, t.Right, 8, t.Slant);
    }
}
