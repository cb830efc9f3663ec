/*
 * Builds the avenue from its start to the harbour side, and the short quay street before the
 * underpass. MakeHouses has to run first: its array is handed to both Build and BuildQuayStreet,
 * so the same houses serve both streets. Build walks the side streets in order and lays road,
 * fronts and furniture block by block, while the quay street is a single block without side
 * streets or median. Both leave the pavements to Furnish.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The avenue where the course begins: shops, hotels and neon between high houses.</summary>
internal static class OldTown
{
    private const float From = -900;
    private const float To = 2160;

    /// <summary>Middles of the side streets.</summary>
    private static readonly float[] SideStreets = [-455, 275, 745, 1245, 1675];

    /// <summary>
    /// The index also feeds the seed (100 + i), so moving an entry changes the look of that house.
    /// </summary>
    private static readonly (HouseStyle Style, int Bays, int Storeys, int Crown)[] Kinds =
    [
        (HouseStyle.Stone, 8, 9, 0),
        (HouseStyle.Brick, 7, 7, 0),
        (HouseStyle.Pale, 10, 12, 5),
        (HouseStyle.Stone, 6, 14, 4),
        (HouseStyle.Brick, 9, 10, 0),
        (HouseStyle.Glass, 8, 16, 4),
        (HouseStyle.Pale, 7, 8, 0),
        (HouseStyle.Dark, 8, 18, 6),
        (HouseStyle.Brick, 6, 12, 3),
        (HouseStyle.Stone, 9, 11, 6),
        (HouseStyle.Pale, 8, 15, 0),
        (HouseStyle.Stone, 10, 8, 4),
    ];

    public static House[] MakeHouses()
    {
        var houses = new House[Kinds.Length];
        // Each pass fills only its own slot, and the call returns once all are filled, so the
        // array is complete when handed on.
        Parallel.For(
            0, houses.Length,
            i => houses[i] = HouseBuilder.Build(Kinds[i].Style, 100 + i, Kinds[i].Bays, Kinds[i].Storeys, Kinds[i].Crown));
        return houses;
    }

    public static void Build(StageSet city, House[] houses, Furniture furniture)
    {
        const float half = Blocks.SideStreet / 2;
        var blocks = new Blocks(city, houses, 11);
        float z = From;
        // The appended value stands for no street; less half it gives To, which closes the last
        // block at 2160. The test against To below then skips the side street.
        foreach (float street in SideStreets.Append(To + half))
        {
            float end = street - half;
            Roadway.Lay(city, z, end);
            Roadway.Mark(city, z + 12, end - 34, hasMedian: true);
            blocks.Fill(1, z, end);
            blocks.Fill(-1, z, end);
            Furnish(city, furniture, z, end);
            if (street < To) blocks.AddSideStreet(street);
            z = street + half;
        }
        Skyline.Add(city, 21, From, To + 200, 270, 700, 130, 420, 120, (aside, at) => SideStreets.Any(s => MathF.Abs(at - s) < half + 45));
    }

    /// <summary>The few houses between the bridge and the tunnel.</summary>
    public static void BuildQuayStreet(StageSet city, House[] houses, Furniture furniture)
    {
        Roadway.Lay(city, Harbour.To, Underpass.From);
        Roadway.Mark(city, Harbour.To, Underpass.From, hasMedian: false);
        var blocks = new Blocks(city, houses, 17);
        // Houses stop 12 before the underpass and furniture 20 before it, so the last signals
        // stand 24 short of it.
        foreach (int side in (ReadOnlySpan<int>)[1, -1]) blocks.Fill(side, Harbour.To, Underpass.From - 12);
        Furnish(city, furniture, Harbour.To, Underpass.From - 20, hasMedian: false);
    }

    /// <summary>Lamps, trees, stops and stands on both pavements, and troughs down the middle.</summary>
    private static void Furnish(StageSet city, Furniture f, float z0, float z1, bool hasMedian = true)
    {
        // The block's start is the seed, so its furniture comes out the same on each build.
        var random = new Random((int)z0);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            for (float z = z0 + 26; z < z1 - 10; z += 92) city.Place(f.Lamp, side, 107, CityPlan.PavementHeight, z, 800);
            for (float z = z0 + 72; z < z1 - 10; z += 92)
            {
                // Two places in three get a tree. The kind is drawn only when there is one, so the
                // odds here also affect the things drawn later.
                if (random.Next(3) > 0) city.Place(f.Trees[random.Next(3)], side, 106, CityPlan.PavementHeight, z, 620);
            }
            city.Place(f.Signal, side, 100.5f, CityPlan.PavementHeight, z1 - 4, 700);
            MeshData[] things = [f.Shelter, f.Vending, f.Kiosk, f.Booth, f.Bench, f.Bollards, f.Bins, f.Tables];
            // Starting at 48 with steps of 46, things fall between the lamps (26, 118) and the
            // trees (72, 164).
            for (float z = z0 + 48; z < z1 - 40; z += 46)
            {
                var thing = things[random.Next(things.Length)];
                float aside = thing == f.Vending ? 121 : thing == f.Tables ? 113 : thing == f.Bollards ? 99.5f : 107;
                city.Place(thing, side, aside, CityPlan.PavementHeight, z, 560);
            }
        }
        // Without a median the condition fails at once and no trough is placed.
        for (float z = z0 + 30; hasMedian && z < z1 - 50; z += 50) city.Place(f.LongPlanter, 1, 0, 0, z, 700);
    }
}
