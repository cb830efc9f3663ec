/*
 * Builds two decorations for the street, a row of four stalls and a pair of masts with lines
 * between them. Stalls and Masts each gather their hard parts in a Solid and their leaves in a
 * Grove, and hand both to Made, which shades the solid and joins the two into one named model.
 * AddCloth serves both for thin fabric that is seen from either side.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>
/// The leaf festival on squares and along streets, left as it was when everybody ran: stalls, and lanterns from mast to mast.
/// </summary>
internal static class Fair
{
    private static readonly Paint Flame = new(0xFFC45A, .5f, 0, .6f);

    /// <summary>Four stalls in a row along z that sell to -x; what was on their tables rolls about.</summary>
    public static ModelData Stalls()
    {
        var stalls = new Solid();
        // The fixed seed scatters the goods the same way at each build; another draw in between
        // would move all that follow.
        var random = new Random(4);
        for (int i = 0; i < 4; i++)
        {
            float z = (i - 1.5f) * 104;
            foreach (float x in (ReadOnlySpan<float>)[-26, 30])
            {
                // The posts end at 66 and 88, some 2 to 3 below the sloping cloth at their places,
                // so they don't poke through it.
                foreach (float side in (ReadOnlySpan<float>)[-40, 40])
                    stalls.Add(Tube(Bark, 2.2f, 4, new Vector3(x, -2, z + side), new Vector3(x, x < 0 ? 66 : 88, z + side)));
            }
            for (int k = 0; k < 6; k++)
            {
                // Striped cloth that falls towards the street and hangs over the front.
                var paint = k % 2 == 0 ? i % 2 == 0 ? Vermilion : Cloth : White;
                // Six stripes of 15.4 make a roof 92.4 wide. With stalls 104 apart, that leaves a
                // gap of about 12.
                float a = z - 46 + k * 15.4f, b = a + 15.4f;
                AddCloth(stalls, paint, new(36, 92, a), new(36, 92, b), new(-40, 64, b), new(-40, 64, a));
                AddCloth(stalls, paint, new(-40, 64, a), new(-40, 64, b), new(-42, 50, (a + b) / 2));
            }
            stalls.Add(Box(Frieze, 1, -10, 17, z, 34, 34, 82), Box(White, .5f, -12, 35, z, 42, 2.4f, 88));
            for (int k = 0; k < 7; k++)
            {
                // Five of the seven lie on the table, centred at 41 since they reach 5 down to its
                // top at about 36. The last two lie in the street, centred at 5 so that they touch
                // the ground.
                bool hasFallen = k > 4;
                var at = hasFallen
                    ? new Vector3(-60 - random.Next(50), 5, z + random.Next(-40, 40))
                    : new Vector3(-14 + random.Next(-8, 9), 41, z - 32 + k * 15);
                stalls.Add(Lathe(k % 3 == 0 ? Vermilion : Cloth, 7, (0, -5), (6, -3), (7, 1), (3, 5), (0, 5)).Move(at));
            }
            stalls.Add(Lathe(Flame, 8, (0, -9), (7, -6), (9, 0), (6, 7), (0, 9)).Move(-34, 52, z - 47));
        }
        return Made("LV1Stalls", stalls, new Grove(23).Drift(new Vector3(-60, 2, -200), new Vector3(-60, 2, 200), 60, 22, 13));
    }

    /// <summary>Two masts with golden wreaths, and paper suns and pennants on two lines between them, across the street.</summary>
    public static ModelData Masts()
    {
        const float half = 330, high = 392;
        var masts = new Solid();
        var wreaths = new Grove(29);
        foreach (int side in (int[])[-1, 1])
        {
            masts.Add(
                Prism(Frieze, 8, 26, 18, 30, 2).Move(side * half, -4, 0),
                Tube(White, t => 7 - 3 * t, 7, new Vector3(side * half, 20, 0), new Vector3(side * half, high + 30, 0)));
            masts.Add(Lathe(Brass, 8, (0, 0), (10, 8), (0, 30)).Move(side * half, high + 28, 0));
            // The small square is 3 thick against the banner's 1.6, so it stands out on both faces
            // and doesn't flicker.
            masts.Add(Box(Vermilion, 0, side * (half - 24), high - 70, 0, 34, 130, 1.6f), Box(Cloth, 0, side * (half - 24), high - 40, 0, 20, 20, 3));
            wreaths.Crown(new Vector3(side * half, high + 8, 0), 26, 7).Crown(new Vector3(side * half, 44, 0), 34, 8);
        }
        for (int row = 0; row < 2; row++)
        {
            var line = new Vector3[13];
            for (int i = 0; i < line.Length; i++)
            {
                // Runs from -1 at one mast to 1 at the other. The parabola lets the line sag by
                // 52: the upper one hangs at 382 at its ends and 330 in the middle, the lower one
                // 34 below.
                float t = i / 6f - 1;
                line[i] = new Vector3(t * half, high - 10 - row * 34 + 52 * (t * t - 1), row * 12);
            }
            masts.Add(Tube(Iron, 1.2f, 3, line));
            // Leaves out points 0 and 12, which lie in the masts themselves.
            for (int i = 1; i < 12; i++)
            {
                if (row == 0) masts.Add(Lathe(i % 3 == 0 ? Vermilion : LanternPaper, 8, (0, -13), (8, -10), (12, 0), (8, 10), (0, 13)).Move(line[i] - new Vector3(0, 18, 0)));
                else
                {
                    AddCloth(
                        masts, i % 2 == 0 ? Vermilion : Cloth, line[i] + new Vector3(12, 0, 0), line[i] - new Vector3(12, 0, 0),
                        line[i] + new Vector3(2, -38, 6));
                }
            }
        }
        return Made("LV1Masts", masts, wreaths);
    }

    /// <summary>
    /// Adds the same polygon twice, with its corners in opposite order, so that it has a face to
    /// each side. Array.Reverse works in place, hence the copy: the array that the front face was
    /// made from must keep its order.
    /// </summary>
    private static void AddCloth(Solid to, Paint paint, params Vector3[] corners)
    {
        to.Faces.Add(new Face(corners, paint, new SmoothGroup()));
        var back = (Vector3[])corners.Clone();
        Array.Reverse(back);
        to.Faces.Add(new Face(back, paint, new SmoothGroup()));
    }

    private static ModelData Made(string name, Solid solid, Grove leaves)
    {
        // The shading is baked into the solid mesh before it is turned into data, so the order
        // matters. The leaves join afterwards and take no part in it.
        var mesh = Kit.Mesh.From(solid, 90, .12f);
        Occlusion.Bake([mesh], 60, 24, .2f);
        return ModelData.Of(name, Kit.Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Foliage, leaves.ToMesh())));
    }
}
