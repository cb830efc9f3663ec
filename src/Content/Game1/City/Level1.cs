using System.Numerics;

namespace Tarvik.Content;

/// <summary>
/// The city at dusk: a street between towers, twice through a covered avenue, once over the high bridge,
/// and out onto the great square, where the beast breaks through the pavement.
/// </summary>
public static class Level1
{
    private const float Bridge = 95.5f;

    /// <summary>
    /// How far the columns of the covered avenues stand from the middle: at the edge, where what flies in from there doesn't crash into
    /// them.
    /// </summary>
    public const float ColumnAside = 84;

    /// <summary>
    /// Middle of the lower beam of the bridges of signs, above the street: well over whoever comes out of a covered avenue right under its
    /// roof.
    /// </summary>
    public const float GantryHeight = 128;

    public static readonly float[] Gantries = [620, 1180, 1720, 5000, 7760, 8080, 8620, 8900];

    public static readonly Course Course = new("Level1",
    [
        //    z       x     floor  line  ceiling  half
        new(0,       0,       0,   45,   180,     92),
        new(900,     0,       0,   45,   180,     92),
        new(1900,   10,       0,   45,   170,     92),
        // The first covered avenue.
        new(2180,    5,       0,   45,   108,     90),
        new(2800,  -10,       0,   45,   105,     90),
        new(3500,   60,       0,   45,   105,     88),
        new(4050,   10,       0,   45,   108,     90),
        new(4290,    0,       0,   45,   108,     92),
        // Over the bridge.
        new(4490,    0,      48,   45,   165,     92),
        new(4690,    0,  Bridge,   45,   170,     94),
        new(5200,  -30,  Bridge,   45,   170,     86),
        new(5650,  -15,       0,   45,   170,     92),
        // The second covered avenue.
        new(5960,    0,       0,   45,   108,     92),
        new(6200,    0,       0,   45,   108,     92),
        new(6800,   60,       0,   45,   105,     86),
        new(7380,  110,       0,   45,   110,     86),
        new(7620,  110,       0,   45,   175,     92),
        new(8400,  -50,       0,   50,   180,     92),
        new(9100,    0,       0,   60,   200,     92),
        new(9420,    0,       0,   72,   215,     94),
        // The square.
        new(9600,    0,       0,   75,   230,    180),
        new(10600,   0,       0,   75,   230,    200),
    ])
    {
        Arena = (new Vector3(0, 35, 9990.5f), 300),
        Margin = 300,
        Fixtures =
        [
            new(FixtureKind.Car, -6500, 0, 426300, "bus1prefab") { Pad = 30 },
            new(FixtureKind.Car, 6900, 0, 614900, "bus2prefab"),
            new(FixtureKind.Car, -1900, 0, 151050, "sed1prefab"),
            new(FixtureKind.Car, 8000, 0, 181150, "sed2prefab"),
            new(FixtureKind.Car, 3800, 0, 423350, "sed3prefab"),
            new(FixtureKind.Car, 7700, 0, 610700, "sed4prefab"),
            new(FixtureKind.Car, 8800, 0, 85350, "tra1prefab"),
            new(FixtureKind.Car, -3900, 0, 154350, "tra2prefab"),
            new(FixtureKind.Car, -5300, 0, 420250, "tra3prefab"),
            new(FixtureKind.Car, 600, 0, 618750, "tra4prefab"),
            new(FixtureKind.Car, -7550, 0, 612600, "wag1prefab"),
            new(FixtureKind.Car, 3350, 0, 426900, "wag2prefab") { Pad = 30 },
            new(FixtureKind.Car, -5300, 0, 149450, "wag3prefab"),
            new(FixtureKind.Car, -7450, 0, 280800, "tan1prefab"),
            new(FixtureKind.Car, 8800, -9550, 472650, "tan2prefab"),
        ],
        Furnish = c => [.. Columns(c, 2260, 3980, 215), .. Columns(c, 6260, 7340, 180), .. Beams(c)],
    };

    /// <summary>Two rows of columns that carry the roof; the middle of the avenue stays free.</summary>
    private static IEnumerable<Obstacle> Columns(Course course, float from, float to, float step)
    {
        for (float z = from; z <= to; z += step)
        {
            var across = Across(course, z);
            foreach (int side in (int[])[-1, 1])
            {
                var foot = course.CenterAt(z) with { Y = course.GroundAt(course.CenterAt(z).X, z) } + across * ColumnAside * side;
                yield return new Obstacle(ObstacleKind.Pillar, foot - new Vector3(0, 4, 0), foot + new Vector3(0, 112, 0), 5);
            }
        }
    }

    /// <summary>Bridges of signs across the street, above the traffic; each is two beams high.</summary>
    private static IEnumerable<Obstacle> Beams(Course course)
    {
        foreach (float z in Gantries)
        {
            // Square to the street, which may bend.
            float slant = Across(course, z).Z * 204;
            yield return course.Beam(z, GantryHeight, GantryHeight, 5, slant);
            yield return course.Beam(z, GantryHeight + 10, GantryHeight + 10, 5, slant);
        }
    }

    /// <summary>To the right, square to the street.</summary>
    private static Vector3 Across(Course course, float z)
    {
        var along = course.CenterAt(z + 12) - course.CenterAt(z - 12);
        return Vector3.Normalize(new Vector3(along.Z, 0, -along.X));
    }
}
