/*
 * Lays the avenue's road and lines both sides with houses. A few kinds are built once and then
 * placed again and again, wall to wall, in a random order that is the same on each run.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The avenue where the course begins: shops, hotels and neon between high houses.</summary>
internal static class OldTown
{
    private const float From = -900;
    private const float To = 11500;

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
    ];

    public static void Build(CitySet city)
    {
        var houses = new House[Kinds.Length];
        // The tasks share no slot, and the seed comes from the index, not from the order in which
        // they run.
        Parallel.For(0, houses.Length, i => houses[i] = HouseBuilder.Build(Kinds[i].Style, 100 + i, Kinds[i].Bays, Kinds[i].Storeys, Kinds[i].Crown));
        Roadway.Lay(city, From, To);
        Roadway.Mark(city, From, To, hasMedian: true);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            var random = new Random(side + 5);
            int last = -1;
            for (float z = From; z < To;)
            {
                int kind = random.Next(houses.Length);
                // Draws again without moving on, so no kind stands beside itself; this needs at
                // least two kinds.
                if (kind == last) continue;
                last = kind;
                float width = houses[kind].Width;
                // Place takes the middle: a house 80 wide at -900 is set at -860, and the next
                // begins at -820.
                city.Place(houses[kind], side, z + width / 2);
                z += width;
            }
        }
    }
}
