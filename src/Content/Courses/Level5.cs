/*
 * Lays out the fifth course as a table of points along z, with the boss fixture at its deep end
 * and obstacles on the way. Relief shapes the ground from the distance aside and z, while Furnish
 * joins the pillars of Reef and the beams of Arches into one list when it is called.
 */
using System.Numerics;

namespace Tarvik.Content;

/// <summary>Under water: from the foot of the falls down a reef, past a sunken fleet, into the deep where the beast swims.</summary>
public static class Level5
{
    /// <summary>
    /// Shared by the last two course points and the boss fixture, so the boss at z 4696.75 stands
    /// on the level stretch between 4400 and 5250.
    /// </summary>
    private const float Deep = -735;

    public static readonly Course Course = new("Level5",
    [
        //    z       x    floor  line  ceiling  half
        new(0,       0,    -60,   55,   160,    110),
        new(700,    55,    -85,   55,   155,    100),
        new(1300,    0,   -135,   55,   155,    100),
        new(2000,   70,   -230,   55,   155,    100),
        new(2800,  220,   -370,   55,   155,    100),
        new(3500,  330,   -530,   58,   160,    105),
        new(4100,  390,   -690,   75,   190,    130),
        new(4400,  398,   Deep,   95,   230,    180),
        new(5250,  398,   Deep,   95,   230,    200),
    ])
    {
        Arena = (new Vector3(398.03f, -617.21f, 4696.75f), 300),
        Margin = 260,
        Water = 260,
        Relief = (aside, z) =>
        {
            // Flat out to 70 on either side, then rising with the square: at 100 aside the bank
            // adds 30 * 30 * 0.0022, about 2, and from z 4150 on only 0.7. The waves add at most 6
            // up or down.
            float slope = MathF.Max(0, MathF.Abs(aside) - 70);
            return 6 * MathF.Sin(aside * 0.04f + z * 0.013f) * MathF.Cos(z * 0.009f) + slope * slope * (z < 4150 ? 0.0022f : 0.0008f);
        },
        Fixtures = [new("boss4prefab", 398.03f, Deep, 4696.75f, 220)],
        Furnish = c => [.. Reef(c), .. Arches(c)],
    };

    private static IEnumerable<Obstacle> Reef(Course course)
    {
        (float Z, float Aside, float Height, float Radius)[] pillars =
        [
            (420, 72, 80, 12), (580, -66, 110, 10), (760, 64, 70, 14), (920, -74, 120, 11), (1100, 66, 130, 10), (1280, -64, 80, 13),
            (1460, 70, 110, 11), (1640, -68, 130, 10), (1830, 62, 90, 13), (2030, -72, 120, 11), (2240, 68, 130, 10), (2430, -64, 90, 14),
            (2620, 70, 120, 11), (2830, -66, 80, 13), (3030, 66, 130, 11), (3240, -72, 110, 12), (3450, 70, 90, 13), (3660, -68, 130, 11), (3860, 76, 110, 12),
        ];
        foreach (var p in pillars) yield return course.Pillar(p.Z, p.Aside, p.Height, p.Radius, foot: 10);
    }

    private static IEnumerable<Obstacle> Arches(Course course)
    {
        (float Z, float Left, float Right, float Slant)[] arches = [(1000, 126, 110, 30), (1740, 108, 130, -40), (2530, 130, 112, 50), (3340, 112, 134, -40)];
        // Each beam falls between two pillars of Reef, the first at 1000 between those at 920 and
        // 1100.
        foreach (var a in arches) yield return course.Beam(a.Z, a.Left, a.Right, 10, a.Slant);
    }
}
