using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// The canyon in the snow: up over a pass, under a natural bridge, and down with the river to the edge where it falls
/// into the lake far below. There the robot dives.
/// </summary>
public static class Level4
{
    /// <summary>Where the river falls.</summary>
    private const float Edge = 6215;
    private const float LakeBed = -720;

    public static readonly Course Course = new("Level4",
    [
        //    z       x    floor  line  ceiling  half
        new(0,       0,    -30,   50,   170,    110),
        new(700,   -20,    -18,   50,   160,    100),
        new(1191,  -10,     -4,   50,   155,     95),
        new(1750,   40,     45,   50,   155,     92),
        new(2220,   40,     78,   50,   155,     92),
        new(2560,   10,     84,   50,   165,    100),
        new(3100,  -45,     74,   50,   150,     92),
        new(3742,    5,     60,   50,   150,     92),
        new(4200,   45,     48,   50,   150,     88),
        new(4655,   20,     33,   50,   150,     92),
        new(5300,  -30,      0,   50,   150,     92),
        new(5944,    0,    -37,   52,   160,    105),
        new(6188,    5,    -42,   55,   180,    120),
        new(6800,   30,    -46,   60,   220,    160),
    ])
    {
        Margin = 240,
        Water = -440,
        Relief = Walls,
        Fixtures =
        [
            new("turret", -53.87f, -0.73f, 1191.32f),
            new("turret", 83.53f, 85.93f, 2219.72f),
            new("turret", 45.13f, 61.02f, 3742.74f),
            new("turret", 0, 33.4f, 4655.19f),
            new("turret", 0, -37.94f, 5944.16f),
        ],
        // The natural bridge: one flies under its right side.
        Landmarks = [new(ObstacleKind.Beam, new Vector3(-210, 228, 2493), new Vector3(150, 176, 2614), 34)],
        Furnish = c => [.. Needles(c), .. Arches(c)],
    };

    /// <summary>The bed of the river, banks that rise to both sides, and nothing beyond the edge.</summary>
    private static float Walls(float aside, float z)
    {
        float bank = MathF.Max(0, MathF.Abs(aside) - 55);
        float height = bank * bank * 0.004f + 2.5f * MathF.Sin(z * 0.019f + aside * 0.03f);
        if (z <= Edge) return height;
        return MathF.Max(LakeBed, -14 * (z - Edge)) + height * 0.3f;
    }

    private static IEnumerable<Obstacle> Needles(Course course)
    {
        (float Z, float Aside, float Height, float Radius)[] needles =
        [
            (540, 70, 120, 11), (830, -66, 90, 12), (1010, 62, 130, 10), (1420, -70, 140, 12), (1600, 58, 80, 13), (1880, -62, 120, 11),
            (2060, 66, 100, 10), (2380, -72, 150, 12), (2820, 64, 90, 12), (3010, -60, 130, 11), (3260, 66, 140, 12), (3480, -64, 100, 11),
            (3950, 62, 130, 11), (4120, -60, 150, 12), (4400, 60, 90, 12), (4840, -66, 140, 12), (5040, 62, 120, 11), (5260, -60, 90, 13),
            (5480, 64, 140, 12), (5700, -68, 120, 12),
        ];
        foreach (var n in needles) yield return course.Pillar(n.Z, n.Aside, n.Height, n.Radius, foot: 12);
    }

    /// <summary>Smaller bridges of rock.</summary>
    private static IEnumerable<Obstacle> Arches(Course course)
    {
        (float Z, float Left, float Right, float Slant)[] arches = [(1300, 118, 138, 40), (3600, 140, 116, -50), (4980, 116, 136, 60), (5820, 138, 118, -30)];
        foreach (var a in arches) yield return course.Beam(a.Z, a.Left, a.Right, 14, a.Slant);
    }
}
