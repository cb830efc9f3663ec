using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>
/// The canyon in the snow. Out of a mine at last sun, over a valley with firs and up a gorge to a natural bridge; then down
/// past a village on the walls and through a glacier to a ruined fortress, where the river falls into a lake far below.
/// There the robot dives.
/// </summary>
public static class Level4
{
    // Where one place ends and the next begins.
    public const float Valley = 470;
    public const float Gorge = 1480;
    public const float Village = 2760;
    public const float Glacier = 4230;
    public const float Fortress = 5350;

    /// <summary>Where the river falls.</summary>
    public const float Edge = 6215;

    /// <summary>Of the round shaft behind the edge.</summary>
    public const float ShaftRadius = 330;

    /// <summary>The robot is just under water when the level ends.</summary>
    private const float Lake = -352;
    private const float LakeBed = -720;

    public static readonly Course Course = new("Level4",
    [
        //    z       x    floor  line  ceiling  half
        new(0,       0,    -30,   50,   158,    105),
        new(700,   -20,    -18,   50,   155,     86),
        new(1191,  -10,     -4,   50,   155,     86),
        new(1750,   40,     45,   50,   155,     92),
        new(2220,   40,     78,   50,   155,     92),
        // Under the natural bridge: whoever holds a height would be thrown back by it for ever.
        new(2330,   30,     80,   50,   155,     94),
        new(2480,   16,     83,   44,    82,     92),
        new(2620,    6,     84,   44,    78,     92),
        new(2760,   -8,     82,   50,   150,     94),
        new(3100,  -45,     74,   50,   150,     92),
        new(3742,    5,     60,   50,   150,     92),
        new(4200,   45,     48,   50,   150,     88),
        new(4655,   20,     33,   50,   150,     92),
        new(5300,  -30,      0,   50,   150,     92),
        new(5944,    0,    -37,   52,   160,    105),
        new(6188,    5,    -42,   55,   180,    108),
        new(6800,   30,    -46,   60,   220,    160),
    ])
    {
        Margin = 240,
        Water = Lake,
        Relief = Land,
        Fixtures =
        [
            new(FixtureKind.Turret, -5387, 73, 119132),
            new(FixtureKind.Turret, 8353, -8593, 221972),
            new(FixtureKind.Turret, 4513, -6102, 374274),
            new(FixtureKind.Turret, 0, -3340, 465519),
            new(FixtureKind.Turret, 0, 3794, 594416),
        ],
        // The natural bridge: one flies under its right side.
        Landmarks = [new(ObstacleKind.Beam, new Vector3(-210, 228, 2493), new Vector3(150, 176, 2614), 34)],
        Furnish = c => [.. Pillars(c), .. Beams(c)],
    };

    /// <summary>How far beside the line the middle of the frozen river runs. It comes from the left when the valley opens.</summary>
    public static float RiverAt(float z) =>
        (22 * MathF.Sin(z / 150) + 9 * MathF.Sin(z / 67)) * Field.Step(520, 760, z) - 330 * Field.Step(690, 430, z);

    /// <summary>How far a place lies outside the shaft's rim; negative over the open water.</summary>
    public static float BesideShaft(float aside, float z)
    {
        float along = z - Edge - ShaftRadius;
        return MathF.Sqrt(aside * aside + along * along) - ShaftRadius;
    }

    /// <summary>The bed of the river, hills or banks to both sides, and nothing beyond the edge.</summary>
    private static float Land(float aside, float z)
    {
        float height = Dry(aside, z);
        if (z <= Edge - 40) return height;
        float rim = BesideShaft(aside, z);
        return rim >= 0 ? height : MathF.Max(LakeBed, height + 14 * rim);
    }

    /// <summary>The land as if nothing fell down anywhere.</summary>
    public static float Dry(float aside, float z)
    {
        float off = MathF.Abs(aside);
        float bank = MathF.Max(0, off - 62);
        float banks = MathF.Min(bank * bank * 0.004f, 60)
            + 2.5f * SpatialNoise.Layers(aside / 60, 1, z / 60, 2) * Field.Step(Valley - 60, Valley, z);
        float inValley = Field.Step(Valley - 60, Valley + 120, z) * Field.Step(Gorge + 60, Gorge - 160, z);
        if (inValley > 0)
        {
            float hills = 74 * Field.Step(45, 330, off) * (0.55f + 0.6f * SpatialNoise.Layers(aside / 150, 1, z / 150, 2))
                + 15 * SpatialNoise.Layers(aside / 70, 1, z / 70, 2) * Field.Step(30, 110, off);
            banks += (hills - banks) * inValley;
        }
        float river = MathF.Abs(aside - RiverAt(z));
        return banks - 3.2f * Field.Step(34, 12, river) * Field.Step(Valley, Valley + 60, z);
    }

    /// <summary>
    /// Masts of the ore railway, needles of rock, chimneys, columns of ice and of the fortress. Many stand at the edge, where
    /// what flies in from there doesn't crash into them.
    /// </summary>
    private static Obstacle[] Pillars(Course course)
    {
        (float Z, float Aside, float Height, float Radius)[] pillars =
        [
            (640, -72, 190, 6), (880, -72, 190, 6), (1120, -72, 190, 6), (1360, -72, 190, 6),
            (770, 72, 90, 13), (1020, 66, 130, 12), (1260, 72, 100, 13),
            (1600, 64, 90, 13), (1880, -70, 120, 11), (2060, 66, 100, 10), (2380, -80, 150, 12),
            (2860, 76, 120, 8), (3060, -64, 130, 8), (3300, 77, 120, 8), (3520, -66, 130, 8), (3950, 75, 130, 8), (4110, -75, 120, 8),
            (4420, 68, 160, 12), (4560, -70, 160, 11), (4840, -71, 160, 13), (5040, 68, 160, 12), (5230, -60, 160, 11),
            (5480, 66, 110, 11), (5640, -68, 130, 11), (5800, 78, 90, 11),
        ];
        return Array.ConvertAll(pillars, p => course.Pillar(p.Z, p.Aside, p.Height, p.Radius, foot: 12));
    }

    /// <summary>Bridges of rock and ice, and those that people built.</summary>
    private static Obstacle[] Beams(Course course)
    {
        (float Z, float Left, float Right, float Radius, float Slant)[] beams =
        [
            (1740, 110, 123, 14, 40), (2190, 124, 110, 13, -40), (3180, 124, 124, 8, 0), (3620, 125, 125, 8, 0), (4020, 122, 122, 8, 0),
            (4940, 119, 106, 13, 60), (5700, 128, 128, 11, 0),
        ];
        return Array.ConvertAll(beams, b => course.Beam(b.Z, b.Left, b.Right, b.Radius, b.Slant));
    }
}
