/*
 * Builds three large set pieces from profiles and formulas. Each public method stands alone and
 * keeps no state between calls: it gathers lathed, tubed and extruded shapes in one Solid, then
 * turns that into named ModelData. The dome and the bridge also fill a Grove, which goes in as a
 * second surface of kind Foliage.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;

namespace Tarvik.Content.Game2.City;

/// <summary>What streets lead to.</summary>
internal static class Landmarks
{
    /// <summary>
    /// Follows the brass profile in Dome a few units further out, as (424, 540) beside (420, 540),
    /// so a change to one must be made in the other.
    /// </summary>
    private static readonly Vector3[] DomeRib =
        [new(0, 540, -424), new(0, 640, -412), new(0, 762, -370), new(0, 863, -299), new(0, 934, -198), new(0, 968, -92)];

    /// <summary>The end of the first street: a brass dome as high as the houses round it, on a ring of arches.</summary>
    public static ModelData Dome()
    {
        var solid = new Solid();
        // Each tier starts at or below the height where the last one ends, as 450 under 460 and
        // 950 under 964, so raising one means raising all above it.
        solid.Add(Solid.Lathe(Stone, 16, (560, -20), (560, 130), (500, 130), (500, 150)));
        solid.Add(Solid.Lathe(WhiteWall, 16, (430, 130), (430, 460)));
        solid.Add(Solid.Lathe(Stone, 16, (460, 450), (470, 480), (430, 500), (420, 540)));
        solid.Add(Solid.Lathe(Brass, 16, (420, 540), (408, 640), (366, 760), (296, 860), (196, 930), (92, 964)));
        solid.Add(Solid.Lathe(Stone, 8, (92, 950), (86, 1070), (104, 1080), (96, 1094)));
        solid.Add(Solid.Lathe(Brass, 8, (90, 1094), (60, 1150), (12, 1180), (8, 1290), (0, 1360)));
        for (int i = 0; i < 16; i++)
        {
            // A sixteenth of a ring 430 out is about 171 wide (860 * tan 11.25°), so panels of 172
            // just close it. The extra 11.25 puts them between the ribs.
            solid.Add(HouseFront.Arches(Stone, -86, 86, 140, 450, 1, 14, 36).Move(0, 0, -430).RotY(i * 22.5f + 11.25f));
            // Ribs that catch the light.
            solid.Add(Solid.Tube(White, 9, 4, DomeRib).RotY(i * 22.5f));
        }
        var woods = new Grove(41);
        for (int i = 0; i < 30; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 30);
            woods.Crown(new Vector3(sin * 525, 170, cos * 525), 44, 8);
        }
        return ModelData.Of("Dome", Mesh.ToData((SurfaceKind.Solid, Mesh.From(solid)), (SurfaceKind.Foliage, woods.ToMesh())));
    }

    /// <summary>Seen from every roof: two white blades that hold a brass sun over the city.</summary>
    public static ModelData Monument()
    {
        // ring is the height of the sun's centre. The blades' point at that height is 250 out,
        // which clears the hoop's radius of 190.
        const float ring = 1500, radius = 190;
        var solid = Solid.Lathe(Frieze, 12, (300, -20), (300, 60), (240, 60), (240, 110), (0, 130));
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3[] line = Solid.Curve(
                3, new Vector3(side * 60, 60, 0), new(side * 150, 500, 0), new(side * 190, 1000, 0), new(side * 250, ring, 0),
                new(side * 180, 1840, 0));
            solid.Add(Solid.Tube(Stone, t => 78 * (1 - t * .96f), 6, line));
        }
        // 25 points over 24 steps: the last falls on the first and closes the hoop.
        var hoop = new Vector3[25];
        for (int i = 0; i < hoop.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (hoop.Length - 1));
            hoop[i] = new Vector3(sin * radius, ring + cos * radius, 0);
        }
        solid.Add(Solid.Tube(Brass, 26, 6, hoop));
        solid.Add(Solid.Lathe(SunLight, 16, (0, -70), (50, -50), (70, 0), (50, 50), (0, 70)).Move(0, ring, 0));
        return ModelData.Of("Monument", Mesh.From(solid).ToData());
    }

    private static readonly Paint SunLight = new(0xFFD070, .5f, 0, .42f);

    /// <summary>A planted arch over the street, high enough to fly below.</summary>
    public static ModelData PedBridge()
    {
        const int steps = 10;
        const float half = 520, rise = 70, deck = 470, width = 62;
        var solid = new Solid();
        static float Deck(float x) => deck + rise * (1 - x * x / (half * half));
        // Abs is needed, as Pow gives NaN for a negative base with a power of 2.4. The slab is 18
        // thick at mid-span, about 43 halfway out and 148 at the ends.
        static float Belly(float x) => Deck(x) - 18 - 130 * MathF.Pow(MathF.Abs(x) / half, 2.4f);
        var outline = new List<Vector2>();
        for (int i = 0; i <= steps; i++)
        {
            float x = -half + i * half * 2 / steps;
            outline.Add(new Vector2(x, Deck(x)));
        }
        // Back from right to left, so that both edges make one closed outline.
        for (int i = steps; i >= 0; i--)
        {
            float x = -half + i * half * 2 / steps;
            outline.Add(new Vector2(x, Belly(x)));
        }
        solid.Add(Solid.Extrude(Stone, width * 2, 0, [.. outline]));
        var woods = new Grove(42);
        foreach (float z in (ReadOnlySpan<float>)[-width, width])
        {
            for (int i = 0; i < steps; i++)
            {
                // The same steps as the outline, so the straight rails stay 22 above the slab's
                // straight edges.
                float x = -half + i * half * 2 / steps, next = x + half * 2 / steps;
                solid.Add(Solid.Tube(Brass, 2.5f, 4, new Vector3(x, Deck(x) + 22, z), new Vector3(next, Deck(next) + 22, z)));
            }
            woods.Row(new Vector3(-half * .9f, deck + 34, z * .8f), new Vector3(half * .9f, deck + 34, z * .8f), 62, 34, 8, .9f);
        }
        return ModelData.Of("PedBridge", Mesh.ToData((SurfaceKind.Solid, Mesh.From(solid)), (SurfaceKind.Foliage, woods.ToMesh())));
    }
}
