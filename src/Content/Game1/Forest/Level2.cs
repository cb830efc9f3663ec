using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>
/// The forest: out of a thicket between the roots of giants, along a brook, through ruins, up to the gate of an old wall.
/// The gate opens when the one behind it wakes.
/// </summary>
public static class Level2
{
    // Where one part of the forest passes into the next.
    public const float Giants = 2150;
    public const float Brook = 4650;
    public const float Ruins = 6450;
    public const float Avenue = 8900;

    private const float JetPad = 80;

    private static readonly SmoothCurve BankHeight = new(
        [0, 2000, 2500, 4500, 4950, 6200, 6650, 8600, 9300, 10500],
        [55, 55, 85, 85, 125, 125, 45, 45, 80, 100]);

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
        new(6012,   83,    -93,   50,   160,    140),
        new(6465,  193,    -95,   50,   155,    200),
        // Wide enough for the turrets, which stand far apart.
        new(6900,  208,    -90,   50,   150,    135),
        new(7208,  116,    -98,   50,   150,    190),
        new(7631,  -21,    -92,   50,   150,    254),
        new(8050,  -59,    -86,   50,   150,    150),
        new(8466,  -60,    -96,   50,   150,    155),
        new(8750,    5,    -95,   50,   150,    130),
        new(9072,   85,    -97,   50,   150,    165),
        // A knock ends in the middle of the way: there one should see the boss's weak point straight ahead.
        new(9400,   30,    -86,   75,   150,    130),
        new(9780,    0,    -76,  138,   190,    150),
        // Beyond the gate.
        new(9960,    0,    -76,  141,   230,    200),
        new(10560,   0,    -76,  141,   230,    220),
    ])
    {
        Arena = (new Vector3(0.68f, 43.69f, 10253.86f), 350),
        Margin = 260,
        Relief = Land,
        Fixtures =
        [
            new(FixtureKind.Gate, 0, -13750, 987779, "doorl2prefab") { Ground = -76, Pad = 100 },
            new(FixtureKind.Turret, 13911, 7835, 689186),
            new(FixtureKind.Turret, -26746, 9038, 763149),
            new(FixtureKind.Turret, -19705, 10061, 846605),
            new(FixtureKind.Turret, 22631, 9958, 907228),
            new(FixtureKind.Jets, 3508, 9331, 601247) { Pad = JetPad },
            new(FixtureKind.Jets, 34456, 9646, 646511) { Pad = JetPad },
            new(FixtureKind.Jets, 25459, 10158, 720876) { Pad = JetPad },
            new(FixtureKind.Jets, 3470, 8010, 822711) { Pad = JetPad },
            new(FixtureKind.Jets, 4637, 6768, 302122) { Pad = JetPad },
            new(FixtureKind.Jets, -1836, 6768, 379003) { Pad = JetPad },
            new(FixtureKind.Figure, 68, 7600, 1025386) { Pad = 240 },
        ],
        Furnish = c => [.. Trunks(c), .. Columns(c), .. FallenTrunks(c)],
    };

    /// <summary>How far beside the course's middle the brook runs.</summary>
    public static float BrookAt(float z) => 36 * MathF.Sin(z / 118) + 9 * MathF.Sin(z / 41);

    /// <summary>1 where the brook runs, 0 where there is none.</summary>
    public static float Wetness(float z) => Field.Step(Brook - 40, Brook + 120, z) * Field.Step(Ruins - 30, Ruins - 130, z);

    private static float Land(float aside, float z)
    {
        float half = Course.SectionAt(z).Half;
        float hummocks = 5 * MathF.Sin(aside * 0.031f + z * 0.008f) * MathF.Sin(z * 0.0171f);
        float bank = BankHeight[z] * Field.Step(half - 15, half + 270, MathF.Abs(aside));
        // The woods climb a hillside that closes the view behind the arena.
        float hill = 170 * Field.Step(10650, 11500, z);
        if (Wetness(z) is not (> 0 and var wet)) return hummocks + bank + hill;
        float toBrook = MathF.Abs(aside - BrookAt(z));
        return hummocks * (1 - 0.8f * wet * Field.Step(140, 50, toBrook)) + bank - 9 * wet * Field.Step(95, 10, toBrook);
    }

    /// <summary>Old trees right and left of the path, the nearest well off its middle.</summary>
    private static IEnumerable<Obstacle> Trunks(Course course)
    {
        (float Z, float Aside, float Radius)[] trunks =
        [
            (520, -72, 9), (660, 64, 8), (840, -58, 7), (990, 82, 11), (1130, -80, 9), (1290, 60, 7), (1440, -100, 10),
            (1610, 74, 9), (1760, -84, 12), (1900, 97, 7), (2060, -62, 8), (2210, 72, 9), (2370, -76, 10), (2530, 97, 8),
            (2690, -60, 8), (2860, 78, 10), (3200, -70, 9), (3360, 62, 8), (3520, -78, 10), (3980, 72, 9), (4130, -64, 8),
            (4290, 80, 10), (4470, -92, 12), (4950, 104, 12), (5300, -110, 13), (5700, -96, 11), (5860, 112, 12),
            (6230, -152, 10), (7420, 215, 11), (8030, -148, 10),
        ];
        foreach (var t in trunks) yield return course.Pillar(t.Z, t.Aside, 190, t.Radius, foot: 10);
    }

    /// <summary>
    /// What still stands of an avenue; the tallest are whole. Most line its edge, where what flies in from there doesn't crash into them.
    /// </summary>
    private static IEnumerable<Obstacle> Columns(Course course)
    {
        (float Z, float Aside, float Height)[] columns =
        [
            (6640, -148, 128), (6640, 148, 70), (6780, -84, 44), (6780, 84, 128), (7050, -152, 128), (7050, 152, 90), (7330, -200, 128),
            (7560, -98, 60), (7560, 108, 128), (7700, 92, 52), (7860, -192, 128), (7860, 192, 128), (8030, 78, 76),
            (8380, 146, 128), (8560, -80, 84), (8610, 136, 128), (8760, -80, 128), (8930, 146, 58),
        ];
        foreach (var c in columns) yield return course.Pillar(c.Z, c.Aside, c.Height, 8);
    }

    /// <summary>Trunks that fell against their neighbours, with room to fly below and above them.</summary>
    private static IEnumerable<Obstacle> FallenTrunks(Course course)
    {
        (float Z, float Left, float Right, float Slant)[] trunks =
            [(1040, 118, 90, 60), (2140, 92, 116, -40), (3440, 116, 90, 30), (4380, 98, 122, 50), (7780, 126, 98, -60)];
        foreach (var t in trunks) yield return course.Beam(t.Z, t.Left, t.Right, 8, t.Slant);
    }
}
