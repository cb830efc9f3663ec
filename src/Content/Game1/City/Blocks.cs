using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Rows of houses along the street, with side streets between them.</summary>
internal sealed class Blocks(StageSet city, House[] houses, int seed)
{
    /// <summary>Width of a side street, and how far it is modelled.</summary>
    public const float SideStreet = 70;
    private const float SideReach = 620;

    private readonly Random random = new(seed);

    /// <summary>Fills one side of the street with houses, wall to wall; where none fits, a passage stays free at the end.</summary>
    public void Fill(int side, float z0, float z1)
    {
        int left = (int)((z1 - z0) / CityPlan.Storey);
        var canFill = new bool[left + 1];
        canFill[0] = true;
        for (int i = 1; i <= left; i++) canFill[i] = houses.Any(h => Bays(h) <= i && canFill[i - Bays(h)]);
        while (!canFill[left]) left--;
        House? last = null;
        while (left > 0)
        {
            var fitting = houses.Where(h => Bays(h) <= left && canFill[left - Bays(h)]).ToList();
            // No two alike side by side, if it can be helped.
            if (fitting.Count > 1) fitting.Remove(last!);
            last = fitting[random.Next(fitting.Count)];
            city.Place(last, side, z0 + last.Width / 2);
            z0 += last.Width;
            left -= Bays(last);
        }
    }

    private static int Bays(House house) => (int)MathF.Round(house.Width / CityPlan.Storey);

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
                CityPlan.Way.Sided(CityPaints.Road, side, CityPlan.KerbAside, front + SideReach, 0, z - half + 12, z + half - 12),
                CityPlan.Way.Sided(CityPaints.Pavement, side, CityPlan.KerbAside + 12, front + SideReach, CityPlan.PavementHeight, z - half, z - half + 12),
                CityPlan.Way.Sided(
                    CityPaints.Pavement, side, CityPlan.KerbAside + 12, front + SideReach, CityPlan.PavementHeight, z + half - 12,
                    z + half));
            // Behind the corner houses the street goes on between others.
            for (int row = 0; row < 4; row++)
            {
                foreach (int end in (ReadOnlySpan<int>)[1, -1])
                {
                    var house = houses[random.Next(houses.Length)];
                    var at = CityPlan.At(side * (front + 150 + row * 105), 0, z + end * half);
                    city.Place(house, at, end > 0 ? -90 : 90, row < 1 ? House.DetailReach : 0);
                }
            }
        }
        city.Join(ground);
    }
}
