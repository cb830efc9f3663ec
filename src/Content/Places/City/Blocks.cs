using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Rows of houses along the street, with side streets between them.</summary>
internal sealed class Blocks(CitySet city, House[] houses, int seed)
{
    /// <summary>Width of a side street, and how far it is modelled.</summary>
    public const float SideStreet = 70;
    private const float SideReach = 620;

    private readonly Random random = new(seed);

    /// <summary>Fills one side of the street with houses, wall to wall.</summary>
    /// <param name="z1">At least 120 beyond <paramref name="z0"/>; the last few units stay free.</param>
    public void Fill(int side, float z0, float z1)
    {
        int last = -1;
        z1 = z0 + MathF.Floor((z1 - z0) / CityPlan.Storey) * CityPlan.Storey;
        for (float z = z0; z < z1 - 1;)
        {
            float left = z1 - z;
            int kind = random.Next(houses.Length);
            float rest = left - houses[kind].Width;
            if (kind == last || rest < 0 || rest is > 1 and < 60 or > 100 and < 120) continue;
            last = kind;
            city.Place(houses[kind], side, z + houses[kind].Width / 2);
            z += houses[kind].Width;
        }
    }

    /// <summary>A side street to both sides, with crossings before and behind it.</summary>
    /// <param name="z">Its middle.</param>
    public void AddSideStreet(float z)
    {
        const float half = SideStreet / 2, front = CityPlan.FrontAside;
        Roadway.Lay(city, z - half, z + half, hasPavement: false);
        Roadway.AddCrossing(city, z - half - 26);
        var ground = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            ground.Add(
                Roadway.Sided(CityPaints.Road, side, CityPlan.KerbAside, front + SideReach, 0, z - half + 12, z + half - 12),
                Roadway.Sided(CityPaints.Pavement, side, CityPlan.KerbAside + 12, front + SideReach, CityPlan.PavementHeight, z - half, z - half + 12),
                Roadway.Sided(CityPaints.Pavement, side, CityPlan.KerbAside + 12, front + SideReach, CityPlan.PavementHeight, z + half - 12, z + half));
            // Behind the corner houses the street goes on between others.
            for (int row = 0; row < 4; row++)
            {
                foreach (int end in (ReadOnlySpan<int>)[1, -1])
                {
                    var house = houses[random.Next(houses.Length)];
                    var at = CityPlan.At(side * (front + 150 + row * 105), 0, z + end * half);
                    city.Place(house, at, end > 0 ? -90 : 90, hasDetail: row < 1);
                }
            }
        }
        city.Join(ground);
    }
}
