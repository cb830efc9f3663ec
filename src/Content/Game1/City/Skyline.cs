/*
 * Fills the background with simple towers in rows along both sides of the street. Add walks a
 * loose grid, skips places that isFree reports, has Tower build each mesh round the origin and
 * then moves it to its place, joined as Rank.Far. One seeded Random runs through both methods, so
 * a seed repeats its skyline, and an added or dropped draw changes the towers after it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>Towers behind the first row of houses: a few faces each, windows do the rest.</summary>
internal static class Skyline
{
    /// <summary>
    /// Glazing is listed twice, so it is picked two times in six and the others once.
    /// </summary>
    private static readonly Paint[] Walls = [
        CityPaints.Sandstone, CityPaints.Glazing, CityPaints.Limestone, CityPaints.DarkGlazing, CityPaints.BlueGlazing, CityPaints.Glazing];

    /// <summary>Rows of towers on both sides of a stretch of the street.</summary>
    /// <param name="inner">Distance from the street's middle to the nearest of them.</param>
    /// <param name="foot">Height of the ground that they stand on.</param>
    /// <param name="isFree">Places where none may stand, such as side streets.</param>
    public static void Add(
        StageSet city, int seed, float z0, float z1, float inner, float outer, float lowest, float highest, float gap = 95, Func<float,
        float,
        bool>? isFree = null, float foot = 0)
    {
        var random = new Random(seed);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // gap should be positive: the random part of the step can be 0, and then gap alone
            // moves the loop on.
            for (float aside = inner; aside < outer; aside += gap + random.Next(4) * 10)
            {
                for (float z = z0 + random.Next(8) * 10; z < z1; z += gap + random.Next(9) * 10)
                {
                    float at = side * (aside + random.Next(4) * 10);
                    if (isFree != null && isFree(at, z)) continue;
                    // The product of two draws favours low towers. Between 60 and 300, two draws
                    // of .5 give a rise of .5125 and a height of 183, before snapping.
                    float rise = .35f + .65f * random.NextSingle() * random.NextSingle();
                    float height = Snap(lowest + (highest - lowest) * rise);
                    city.Join(Tower(random, height).Move(CityPlan.At(at, foot, z)), Rank.Far);
                }
            }
        }
    }

    /// <summary>A tower of one to three steps, its foot at the origin.</summary>
    public static Mesh Tower(Random random, float height)
    {
        var wall = Walls[random.Next(Walls.Length)];
        wall = wall with { Color = wall.Color * (.75f + .35f * random.NextSingle()), Emission = wall.Emission - .12f + .16f * random.NextSingle() };
        float w = Snap(50 + random.Next(5) * 10), d = Snap(50 + random.Next(4) * 10), y = 0;
        var tower = new Solid();
        int steps = height < 160 ? 1 : 1 + random.Next(3);
        for (int i = 0; i < steps; i++)
        {
            // The last step ends at the full height; an earlier one takes 55 to 80 percent of what
            // is left.
            float top = i == steps - 1 ? height : Snap(y + (height - y) * (.55f + .25f * random.NextSingle()));
            tower.Add(Crate(wall, -w / 2, y, -d / 2, w / 2, top, d / 2, CityPaints.Plates));
            (w, d, y) = (Snap(w * .7f), Snap(d * .7f), top);
        }
        switch (random.Next(4))
        {
            case 0:
                float mast = 20 + random.Next(50);
                tower.Add(Block(CityPaints.Iron, 0, (0, y, 0, 3, 3), (0, y + mast, 0, .8f, .8f)), Box(CityPaints.Beacon, 0, 0, y + mast, 0, 2.4f, 2.4f, 2.4f));
                break;
            case 1:
                // The loop has already shrunk w and d once more. A top step 100 wide leaves w at
                // 70, and .72 to each side makes 100.8, so the band just stands out from the wall,
                // snapping aside.
                tower.Add(
                    Crate(
                        CityPaints.Neon[random.Next(CityPaints.Neon.Length)].Lit(.42f), -w * .72f, y - 4, -d * .72f, w * .72f, y - 2,
                        d * .72f));
                break;
            case 2:
                tower.Add(Crate(CityPaints.Plates, -w / 3, y, -d / 3, w / 3, y + 10, d / 3), Box(CityPaints.Beacon, 0, w / 3, y + 11, -d / 3, 2.4f, 2.4f, 2.4f));
                break;
        }
        var mesh = Mesh.From(tower);
        var shift = new Vector2(random.Next(40) * 3, random.Next(40) * 3);
        foreach (ref var v in mesh.Vertices.AsSpan())
        {
            v.Uv += shift;
            // Heights still count from the tower's own foot here, because Add moves the mesh only
            // afterwards.
            v.Color = v.Color with { A = Engine.Color32.Round(.35f + .65f * Field.Step(20, 200, v.Position.Y)) };
        }
        return mesh;
    }

    private static float Snap(float length) => MathF.Round(length / CityPlan.Storey) * CityPlan.Storey;
}
