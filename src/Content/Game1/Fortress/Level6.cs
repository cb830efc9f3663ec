using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// The last fortress: past two barriers and the four power units between them, along a shaft with three doors and an
/// iris, and out over the open crater where the winged one waits.
/// </summary>
public static class Level6
{
    /// <summary>One floor for all halls, so that a single mirror serves them.</summary>
    public const float Floor = -38;
    public const float Crater = -180;

    public static readonly Course Course = new("Level6",
    [
        //    z        x    floor  line  ceiling  half
        new(0,        0,    Floor,   62,   200,    120),
        new(900,     35,    Floor,   62,   200,    110),
        new(1922,   118,    Floor,   64,   196,    100),
        // The hall of the power units.
        new(2300,   180,    Floor,   70,   262,    125),
        new(2620,   205,    Floor,   72,   290,    140),
        new(2950,   240,    Floor,   70,   262,    130),
        new(3586,   322,    Floor,   62,   166,    100),
        new(4500,   300,    Floor,   60,   160,     95),
        // The shaft.
        new(5510,   286,    Floor,   56,   106,     82),
        new(6250,   250,    Floor,   54,   104,     82),
        new(7062,   286,    Floor,   54,   104,     80),
        new(7760,   322,    Floor,   54,   104,     82),
        new(8464,   286,    Floor,   54,   104,     80),
        new(9387,   286,    Floor,   54,   106,     80),
        new(9620,   286,    -45,     58,   135,     90),
        // The crater. Its lord is fought from above: the way already leads in at that height.
        new(10150,  286, Crater,    205,   290,    180),
        new(11000,  286, Crater,    205,   290,    200),
    ])
    {
        Arena = (new Vector3(285.7f, -64.58f, 10836.1f), 300),
        Margin = 240,
        Fixtures =
        [
            new(FixtureKind.Door, 28599.5f, -2457, 551058, "door1prefab") { Ground = Floor, Pad = 60 },
            new(FixtureKind.Door, 28586, -1891, 706280, "door2prefab") { Ground = Floor, Pad = 60 },
            new(FixtureKind.Door, 28581, -1891, 846456, "door3prefab") { Ground = Floor, Pad = 60 },
            new(FixtureKind.Wall, 11823, -6224, 192218, "wall1prefab") { Ground = Floor, Pad = 60 },
            new(FixtureKind.Wall, 32216, -4701, 358601, "wall2prefab") { Ground = Floor, Pad = 60 },
            new(FixtureKind.Iris, 28600, -1834, 938751, "door81prefab") { Ground = Floor, Pad = 60 },
            // The power units of the hall.
            new(FixtureKind.Figure, 29300, 0, 264800) { Ground = Floor },
            new(FixtureKind.Figure, 29400, 0, 275100) { Ground = Floor },
            new(FixtureKind.Figure, 11600, 0, 276600) { Ground = Floor },
            new(FixtureKind.Figure, 12200, 0, 265500) { Ground = Floor },
            new(FixtureKind.Figure, 28570, 0, 1083610) { Ground = Crater, Pad = 220 },
        ],
        Furnish = c => [.. Machines(c), .. Pipes(c)],
    };

    private static IEnumerable<Obstacle> Machines(Course course)
    {
        (float Z, float Aside, float Height, float Radius)[] machines =
        [
            (480, -76, 130, 10), (640, 70, 90, 12), (820, -68, 70, 13), (1040, 72, 140, 10), (1260, -70, 100, 12), (1500, 102, 130, 10),
            (3180, -74, 120, 11), (3340, 76, 140, 10), (3860, -97, 90, 12), (4060, 64, 130, 10), (4280, -96, 130, 10), (4520, 94, 80, 13),
            (4760, -95, 130, 10), (5000, 60, 110, 11),
            (5800, -81, 130, 7), (6020, 81, 130, 7), (6260, -81, 130, 7), (6500, 81, 130, 7), (6740, -54, 130, 7),
            (7330, 54, 130, 7), (7570, -81, 130, 7), (7810, 54, 130, 7), (8050, -81, 130, 7),
            (8720, 54, 130, 7), (8940, -80, 130, 7), (9140, 54, 130, 7),
        ];
        foreach (var m in machines) yield return course.Pillar(m.Z, m.Aside, m.Height, m.Radius);
    }

    private static IEnumerable<Obstacle> Pipes(Course course)
    {
        (float Z, float Left, float Right)[] pipes = [(1140, 110, 140), (1660, 138, 108), (3980, 108, 130), (4640, 130, 108), (6140, 116, 116), (6620, 116, 116), (7690, 116, 116), (8830, 116, 116)];
        foreach (var p in pipes) yield return course.Beam(p.Z, p.Left, p.Right, 6);
    }
}
