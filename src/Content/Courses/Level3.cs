/*
 * Describes a level as measurements in one static Course: sections by rising z, then the arena,
 * the jets and the furnishing. Furnish joins four runs of paired columns, each with its own
 * spacing and distance from the middle, and a short list of leaning ones. The runs are computed by
 * Columns, while the leaning ones are placed by hand.
 */
using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// The sanctuary: down the stairs of a temple whose ceiling sinks with them, through the hall of columns,
/// and down again into the pit of the scorpion.
/// </summary>
public static class Level3
{
    /// <summary>
    /// Both the floor of the hall's sections and the height of the jets, so the two move together.
    /// </summary>
    private const float Hall = -112.2f;
    /// <summary>
    /// Arena's height is written out separately, about 51 above this, and does not follow a change
    /// here.
    /// </summary>
    private const float Pit = -425;

    public static readonly Course Course = new("Level3",
    [
        //    z        x    floor  line  ceiling  half
        new(0,        0,    -20,   50,   150,    115),
        new(1300,    30,    -20,   50,   150,    110),
        new(2500,     0,    -22,   50,   150,    110),
        // The stairs.
        new(2829,     5,    -32,   50,   146,    110),
        new(3540,   -20,    -76,   50,   146,    110),
        new(4280,     0,   -108,   50,   140,    115),
        // The hall.
        new(4852,    20,   Hall,   52,   146,    130),
        new(5824,     0,   Hall,   52,   146,    135),
        new(6600,    -5,   Hall,   52,   146,    135),
        new(7400,    30,   Hall,   52,   146,    135),
        new(8300,    45,   Hall,   52,   146,    135),
        // Down to the pit.
        new(8700,    30,   -125,   55,   150,    130),
        new(9500,    10,   -300,   55,   160,    130),
        new(10050,    0,   -405,   60,   180,    140),
        new(10400,    0,    Pit,   75,   220,    190),
        new(11700,    0,    Pit,   75,   220,    220),
    ])
    {
        Arena = (new Vector3(0, -373.97f, 10877.15f), 350),
        Margin = 200,
        Fixtures =
        [
            new("jets", 106.07f, Hall, 4852),
            new("jets", 102.02f, Hall, 5824.82f),
            new("jets", -103.08f, Hall, 6485.43f),
            new("jets", 63.9f, Hall, 7006.11f),
            new("jets", -31.08f, Hall, 7482.08f),
            new("jets", 2.6f, Hall, 7789.75f),
            new("jets", -92.38f, Hall, 8064.1f),
            new("jets", 81.12f, Hall, 8299.48f),
        ],
        Furnish = c =>
        [
            .. Columns(c, 420, 2600, 310, 78),
            .. Columns(c, 2760, 4400, 330, 82),
            .. Columns(c, 4980, 8250, 365, 96),
            .. Columns(c, 8620, 9900, 320, 90),
            .. BrokenColumns(c),
        ],
    };

    private static IEnumerable<Obstacle> Columns(Course course, float from, float to, float step, float aside)
    {
        // The end counts only if a step lands on it: 8620 to 9900 by 320 has a last pair at 9900,
        // but 4980 to 8250 by 365 stops at 7900. The step must be above zero, or the loop would
        // not end.
        for (float z = from; z <= to; z += step)
        {
            yield return course.Pillar(z, -aside, 160, 8);
            yield return course.Pillar(z, aside, 160, 8);
        }
    }

    /// <summary>Columns that lean across the way.</summary>
    private static IEnumerable<Obstacle> BrokenColumns(Course course)
    {
        (float Z, float Left, float Right)[] columns = [(1560, 96, 140), (2330, 140, 98), (3700, 140, 96), (5330, 98, 144), (6930, 144, 98), (9080, 98, 150)];
        // The order of Left and Right decides which way a column leans: 96 and 140 at z 1560, but
        // 140 and 98 at 2330.
        foreach (var c in columns) yield return course.Beam(c.Z, c.Left, c.Right, 7, 40);
    }
}
