/*
 * Holds the measures of the third level: where its parts begin, the course through them, and what
 * stands in the way. The room builders read the constants, LooseStones and Course to set their
 * stone where the course runs. Course carries a table of cross-sections along z, the arena, the
 * fixtures, and two functions: Land shapes the ground aside of the path, and Furnish yields the
 * pillars and fallen columns. SanctuaryRoom later stands a visible column at each obstacle, so
 * play and picture come from the same numbers.
 */
using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// The sanctuary: down the stairs of a gorge at night, through a gallery whose ceiling sinks, the hall of columns and a
/// crypt, to the round temple of the scorpion.
/// </summary>
public static class Level3
{
    // Where one part of the sanctuary passes into the next.
    public const float Gallery = 2600;
    /// <summary>
    /// SinkingGallery fills the way from Gallery to here with 15 bays of 150, and HallOfColumns the
    /// way on to Crypt with 23. Move these only by whole bays.
    /// </summary>
    public const float Hall = 4850;
    public const float Crypt = 8300;
    /// <summary>
    /// RoundTemple sets its entrance arch 52 beyond this, but centres the room on the pivot of
    /// Arena below; the two have to move together.
    /// </summary>
    public const float Temple = 10350;

    /// <summary>
    /// SanctuaryLook.Night repeats this number as MirrorHeight, so a new floor height has to be
    /// entered there too.
    /// </summary>
    public const float HallFloor = -112.2f;
    /// <summary>
    /// RoundTemple puts this in place of the height of the arena's pivot, which lies about 51 above
    /// the floor.
    /// </summary>
    public const float TempleFloor = -425;

    /// <summary>Where stones hang loose in the ceiling: the game puts them there.</summary>
    public static readonly Vector3[] LooseStones =
    [
        new(42.78f, 115.75f, 2829.15f), new(-2.21f, 99.95f, 3079.95f), new(-72.21f, 70.95f, 3539.95f), new(42.78f, 49.45f, 3879.95f), new(-37.21f, 24.35f, 4279.95f),
        new(-49.09f, 34.75f, 5487.47f), new(-45.09f, 34.75f, 5807.47f), new(-45.09f, 34.75f, 6179.47f), new(-0.09f, 34.75f, 6394.47f), new(88.91f, 34.75f, 6819.47f),
        new(44.91f, 34.75f, 7244.47f), new(39.91f, 34.75f, 7404.47f), new(89.91f, 34.75f, 7834.47f), new(134.91f, 34.75f, 8204.47f),
    ];

    /// <summary>
    /// The Slab and Block fixtures repeat LooseStones in hundredths, with the sign of the height
    /// turned: the stone at (42.78, 115.75, 2829.15) is the slab 4278, -11575, 282915. The first
    /// five stones are slabs, the other nine blocks. A stone moved in one list has to be moved in
    /// the other, or its socket hangs elsewhere. Furnish hands the course on as an argument, since
    /// this field is still null while its own initializer runs.
    /// </summary>
    public static readonly Course Course = new("Level3",
    [
        //    z        x      floor      line  ceiling  half
        new(0,        0,       92,        50,   150,    115),
        new(500,     20,       92,        50,   150,    110),
        new(650,     25,       64,        50,   150,    110),
        new(1080,    35,       64,        50,   150,    110),
        new(1230,    28,       36,        50,   150,    110),
        new(1660,   -20,       36,        50,   150,    110),
        new(1810,   -24,        8,        50,   150,    110),
        new(2240,    -4,        8,        50,   150,    110),
        new(2390,     0,      -18,        50,   150,    108),
        new(Gallery,  0,      -18,        50,   146,    110),
        new(2760,     0,      -25,        50,   143,    120),
        // The ceiling sinks with the stairs, but faster.
        new(3125,     0,      -41.5f,     50,   134,    120),
        new(3650,     0,      -65,        50,   125,    120),
        new(4280,     0,      -93.3f,     50,   113,    120),
        new(4700,     0,      HallFloor,  50,   130,    125),
        new(Hall,     0,      HallFloor,  52,   142,    145),
        new(Crypt,    0,      HallFloor,  52,   142,    145),
        new(8420,     0,      HallFloor,  52,   142,    125),
        new(8700,     0,     -135,        55,   144,    120),
        new(9500,     0,     -305,        55,   150,    120),
        new(10050,    0,     -408,        60,   170,    120),
        new(10400,    0,      TempleFloor, 75,  220,    190),
        new(11700,    0,      TempleFloor, 75,  220,    220),
    ])
    {
        Arena = (new Vector3(0, -373.97f, 10877.15f), 350),
        Margin = 240,
        Relief = Land,
        Fixtures =
        [
            new(FixtureKind.Jets, 10607, 11220, 485200),
            new(FixtureKind.Jets, 10202, 11220, 582482),
            new(FixtureKind.Jets, -10308, 11220, 648543),
            new(FixtureKind.Jets, 6390, 11220, 700611),
            new(FixtureKind.Jets, -3108, 11220, 748208),
            new(FixtureKind.Jets, 260, 11220, 778975),
            new(FixtureKind.Jets, -9238, 11220, 806410),
            new(FixtureKind.Jets, 8112, 11220, 829948),
            new(FixtureKind.Block, -4909, -3475, 548747) { Pad = 0 },
            new(FixtureKind.Block, -4509, -3475, 580747) { Pad = 0 },
            new(FixtureKind.Block, -4509, -3475, 617947) { Pad = 0 },
            new(FixtureKind.Block, -9, -3475, 639447) { Pad = 0 },
            new(FixtureKind.Block, 8891, -3475, 681947) { Pad = 0 },
            new(FixtureKind.Block, 4491, -3475, 724447) { Pad = 0 },
            new(FixtureKind.Block, 3991, -3475, 740447) { Pad = 0 },
            new(FixtureKind.Block, 8991, -3475, 783447) { Pad = 0 },
            new(FixtureKind.Block, 13491, -3475, 820447) { Pad = 0 },
            new(FixtureKind.Slab, 4278, -11575, 282915) { Pad = 0 },
            new(FixtureKind.Slab, -221, -9995, 307995) { Pad = 0 },
            new(FixtureKind.Slab, -7221, -7095, 353995) { Pad = 0 },
            new(FixtureKind.Slab, 4278, -4945, 387995) { Pad = 0 },
            new(FixtureKind.Slab, -3721, -2435, 427995) { Pad = 0 },
        ],
        Furnish = c => [.. Pillars(c), .. FallenColumns(c)],
    };

    /// <summary>Rubble at the feet of the gorge's walls; indoors the floor is level.</summary>
    private static float Land(float aside, float z)
    {
        // The ground goes level 60 before the gallery begins, so no rubble reaches its floor.
        if (z > Gallery - 60) return 0;
        // Distance past the strip of 105 to each side of the middle, which stays flat.
        float beyond = MathF.Abs(aside) - 105;
        // The square lifts the ground slowly, by 2.56 at 40 past the strip. The waves of up to 3
        // grow from nothing over the same 40, so there is no step at the edge of the strip.
        return beyond <= 0 ? 0 : 0.0016f * beyond * beyond + 3 * MathF.Sin(z * 0.021f + aside * 0.05f) * MathF.Min(1, beyond / 40);
    }

    /// <summary>
    /// Pillars stand in pairs at the same z, one to each side. SanctuaryRoom.SetUpObstacles works
    /// out from an obstacle's height whether to show a whole column or a broken one, so a new
    /// height can change the look as well as the size.
    /// </summary>
    private static IEnumerable<Obstacle> Pillars(Course course)
    {
        (float Z, float Aside, float Height)[] pillars =
        [
            // Steles on the terraces.
            (380, -72, 92), (380, 72, 92), (820, -74, 92), (820, 74, 48), (960, -74, 60), (960, 74, 92), (1370, -72, 92), (1370, 72, 92),
            (1540, -72, 40), (1540, 72, 92), (1950, -74, 92), (1950, 74, 92), (2100, -74, 92), (2100, 74, 56),
            // Columns in the nave.
            (5000, -90, 160), (5000, 90, 160), (5300, -90, 160), (5300, 90, 160), (5600, -90, 160), (5600, 90, 160), (6050, -90, 160), (6050, 90, 160),
            (6350, -90, 160), (6350, 90, 160), (6650, -90, 160), (6650, 90, 160), (7100, -90, 160), (7100, 90, 160), (7320, -90, 160), (7320, 90, 160),
            (7600, -90, 160), (7600, 90, 160), (7950, -90, 160), (7950, 90, 160),
            // And in the crypt.
            (8640, -78, 170), (8640, 78, 170), (8920, -78, 170), (8920, 78, 170), (9200, -78, 170), (9200, 78, 170), (9480, -78, 170), (9480, 78, 170), (9760, -78, 170), (9760, 78, 170),
        ];
        foreach (var p in pillars) yield return course.Pillar(p.Z, p.Aside, p.Height, 8);
    }

    /// <summary>Columns that lean across the way.</summary>
    private static IEnumerable<Obstacle> FallenColumns(Course course)
    {
        (float Z, float Left, float Right, float Slant)[] columns =
            [(900, 98, 126, 50), (2030, 126, 98, -60), (3350, 88, 106, 40), (5450, 92, 116, 60), (6200, 118, 92, -50), (7180, 92, 118, 40), (9060, 96, 124, 30)];
        // The two heights of a column differ, so that it slopes. Each z lies clear of the pillars,
        // as 5450 does between the pairs at 5300 and 5600.
        foreach (var c in columns) yield return course.Beam(c.Z, c.Left, c.Right, 7, c.Slant);
    }
}
