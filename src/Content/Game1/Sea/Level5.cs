using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>
/// Under water: over a coral reef and through a forest of kelp to a sunken city, past a sunken fleet, and down into the
/// deep where the beast swims among glowing vents.
/// </summary>
public static class Level5
{
    // Where one place ends and the next begins.
    public const float Kelp = 930;
    public const float City = 1900;
    public const float Fleet = 3060;
    public const float Abyss = 4080;

    private const float Deep = -735;

    public static readonly Course Course = new("Level5",
    [
        //    z       x    floor  line  ceiling  half
        new(0,       0,    -60,   55,   160,    110),
        new(700,    55,    -85,   55,   155,     90),
        new(1300,    0,   -135,   55,   155,     82),
        new(2000,   70,   -230,   55,   155,     96),
        new(2800,  220,   -370,   55,   155,    100),
        new(3500,  330,   -530,   58,   160,    105),
        new(4100,  390,   -690,   75,   175,    125),
        // At the height of the beast's heart, for a knock ends in the middle of the way.
        new(4400,  398,   Deep,  185,   230,    180),
        new(5250,  398,   Deep,  190,   230,    200),
    ])
    {
        Arena = (new Vector3(398.03f, -617.21f, 4696.75f), 300),
        Margin = 260,
        Water = 170,
        Relief = Bed,
        Fixtures = [new(FixtureKind.Figure, 39803, 0, 469675) { Ground = Deep, Pad = 220 }],
        Furnish = c => [.. Pillars(c), .. Arches(c)],
    };

    /// <summary>A channel of sand between banks; the city's streets and the deep are wide and level.</summary>
    public static float Bed(float aside, float z)
    {
        float off = MathF.Abs(aside);
        float inCity = Field.Step(City - 60, City + 120, z) * Field.Step(Fleet + 40, Fleet - 120, z);
        float inDeep = Field.Step(Abyss - 100, Abyss + 250, z);
        float banks = 62 * Field.Step(60 + 60 * inCity + 130 * inDeep, 260 + 40 * inCity + 200 * inDeep, off) * (.7f + .5f * SpatialNoise.Layers(aside / 110, 1, z / 110, 2));
        float dunes = 11 * SpatialNoise.Layers(aside / 95, 3, z / 95, 2) * (1 - .75f * inCity);
        return banks * (1 - .45f * inDeep) + dunes;
    }

    /// <summary>
    /// Stacks of the reef and the kelp forest, columns of the city, masts and funnels, vents. Most stand at the corridor's
    /// edge, where what swims in from there doesn't crash into them.
    /// </summary>
    private static Obstacle[] Pillars(Course course)
    {
        (float Z, float Aside, float Height, float Radius)[] pillars =
        [
            (420, 72, 80, 12), (580, -94, 110, 11), (760, 64, 70, 14),
            (920, -87, 120, 11), (1100, 84, 130, 11), (1280, -82, 80, 13), (1460, 84, 110, 11), (1640, -68, 130, 11), (1830, 92, 90, 13),
            (2030, -94, 120, 10), (2240, 97, 120, 10), (2430, -98, 90, 10), (2620, 70, 120, 10), (2830, -100, 80, 10),
            (3140, 68, 120, 8), (3360, -104, 110, 8), (3560, 70, 120, 8), (3800, -113, 110, 8),
            (3990, 76, 90, 12),
        ];
        return Array.ConvertAll(pillars, p => course.Pillar(p.Z, p.Aside, p.Height, p.Radius, foot: 10));
    }

    private static Obstacle[] Arches(Course course)
    {
        (float Z, float Left, float Right, float Slant)[] arches = [(1000, 126, 110, 30), (1740, 184, 196, -40), (2530, 188, 188, 0), (3460, 190, 204, -40)];
        return Array.ConvertAll(arches, a => course.Beam(a.Z, a.Left, a.Right, 10, a.Slant));
    }
}
