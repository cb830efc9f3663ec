/*
 * Builds the open trench before the first gate and the land on both sides of it. Build models four
 * walls, a floor, a battery and a rib once, then repeats them bay by bay, following the width of
 * the course. AddLand afterwards joins the ground and its scattered spires straight into the stage
 * as far scenery. Walls are modelled for the right side, with negative x facing the way, and the
 * side passed on placement serves the left.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.FortressShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>The outer trench: ribs like talons, batteries on the rims, spires in the dusk beyond.</summary>
internal static class Trench
{
    private const float From = -480;
    private const float To = Gates.First - 18;
    private const float Bay = 80;

    /// <summary>Height of the land that the trench is cut into.</summary>
    private const float Rim = 150;

    /// <summary>
    /// Can be run again with the same result, since the only random choices come from a fixed seed
    /// in AddLand.
    /// </summary>
    public static void Build(StageSet place)
    {
        MeshData[] walls = [MakeWall(0), MakeWall(1), MakeWall(2), MakeWall(3)];
        var floor = MakeFloor();
        var battery = MakeBattery();
        var rib = Shaded(Mesh.From(Talon(Armour, 196, 52, 12), 60), 0, 150).ToData();
        int i = 0;
        for (float z = From; z < To; z += Bay, i++)
        {
            // Width is sampled at the middle of the bay, and the rib and battery both use it. The
            // 14 is the same margin that LayWall is given below, so a change to one needs the
            // other.
            float half = place.Way.Course.SectionAt(z + Bay / 2).Half + 14;
            place.Lay(floor, z, Bay, 0);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                // The right side runs through kinds 0, 3, 2, 1 and the left through 2, 1, 0, 3, so
                // facing walls are never alike and any four in a row show all kinds.
                place.LayWall(walls[(i * 3 + (side > 0 ? 0 : 2)) % 4], side, 14, z, Bay, 0);
                place.Place(rib, side, half - 2, 0, z, 0);
                // Right at i = 1, left at i = 3, then again every four bays. Both cases fall on
                // wall kind 3, so batteries stand above the galleries; changing either formula
                // breaks that pairing.
                if (i % 4 == (side > 0 ? 1 : 3)) place.Place(battery, side, half + 34, Rim, z + Bay / 2, 0);
            }
        }
        AddLand(place);
    }

    private static MeshData MakeFloor()
    {
        const float half = 140, length = Bay + 2;
        var s = new Solid();
        // A flat quad at height y. Keep x0 below x1: swapping them reverses the winding and the
        // strip would face down. The defaults cover the whole bay and its overlap of 2.
        void Strip(Paint paint, float x0, float x1, float y, float z0 = 0, float z1 = length) =>
            s.Faces.Add(new Face([new(x0, y, z0), new(x0, y, z1), new(x1, y, z1), new(x1, y, z0)], paint, new SmoothGroup()));
        Strip(Floor, -half, half, 0);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            float x = side * 30;
            // Lifted by .4 because a strip at the floor's own height would flicker against it.
            Strip(Ember, x - 1.2f, x + 1.2f, .4f);
            s.Add(Box(Armour, .4f, x + side * 5, .8f, length / 2, 5, 1.8f, length), Box(Armour, .4f, x - side * 5, .8f, length / 2, 5, 1.8f, length));
            s.Add(Box(Plate, 0, side * 78, 1.2f, length / 2, 40, 2.4f, length - 12), Box(Gold, 0, side * 57, 1.4f, length / 2, 1, 2.8f, length - 12));
        }
        // A grating with fire under it.
        Strip(Ember.Lit(.34f), -12, 12, .3f, 18, 62);
        // Nine bars, at 20 to 60, all within the glowing strip from 18 to 62 and slightly wider
        // than it, so its long edges are covered at each bar.
        for (float z = 20; z < 62; z += 5) s.Add(Box(Dark, 0, 0, .8f, z, 26, 1.4f, 2.2f));
        var light = new Air().Pool(new Vector3(0, .8f, 40), Vector3.UnitY, 44, EmberLight, .5f)
            .Pool(new Vector3(30, .8f, 40), Vector3.UnitY, 34, EmberLight, .26f).Pool(
            new Vector3(-30, .8f, 40), Vector3.UnitY, 34, EmberLight, .26f);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(s)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>A stretch of the right wall.</summary>
    private static MeshData MakeWall(int kind)
    {
        const float end = Bay + 1.5f;
        var s = Folded(
            0, end, (0, 0, Plating), (-2, 40, Plating), (-8, 42, Dark), (-8, 47, Ember), (-2, 49, Dark), (-6, 104, DarkHull), (8, 112, Armour), (8, 126, Crimson), (4, 128, Gold), (4, 132, Gold), (-2, Rim, Armour), (-40, Rim + 2, Plate));
        // Shared by all kinds and set level with the ember groove, which runs between heights 42
        // and 47; the eye adds a second pool of its own.
        var light = new Air().Pool(new Vector3(-1, 46, Bay / 2), -Vector3.UnitX, 40, EmberLight, .34f);
        switch (kind)
        {
            case 0: // vents with heat behind them
                for (int i = 0; i < 3; i++)
                {
                    float z = 20 + i * 20;
                    s.Add(Box(Armour, .8f, 0, 76, z, 8, 38, 14), Box(Ember.Lit(.36f), 0, -4.1f, 76, z, .4f, 32, 9));
                    // Slats from 62 to 90.8 stay within the glowing panel, which spans 60 to 92,
                    // and stand half a unit nearer the way.
                    for (int k = 0; k < 7; k++) s.Add(Box(Dark, 0, -4.6f, 62 + k * 4.8f, z, 1.4f, 2.2f, 11));
                }
                break;
            case 1: // pipes that climb out of the ground
                for (int i = 0; i < 4; i++)
                {
                    float z = 16 + i * 15;
                    // Tops climb from 66 to 90 in steps of 8. Each pipe ends at x = 8, behind the
                    // wall's surface, so its open end is hidden.
                    s.Add(Tube(i % 2 == 0 ? Steel : Copper, 3.6f, 8, new Vector3(-6, 0, z), new(-6, 50 + i * 8, z), new(-2, 62 + i * 8, z), new(8, 66 + i * 8, z)));
                    // The collar is modelled at heights 20 to 25 and raised by 5 for each pipe, so
                    // the last one sits at 35 to 40.
                    s.Add(Lathe(Armour, 8, (5, 20), (5, 25)).Move(-6, i * 5, z));
                }
                break;
            case 2: // an eye in a crimson lid
                // The raised face comes out at x = -14, from -2 less the height of 12. The eye
                // below is centred at -13.8 and one thick, so it stands out by .3; a change of
                // height has to move it too.
                s.Add(Lid(Crimson, new(-2, 52, 10), new(-2, 102, 22), new(-2, 102, 58), new(-2, 52, 70), 12));
                s.Add(
                    Box(Dark, 0, -12.6f, 78, 40, 2, 15, 40), Box(Eye, 0, -13.8f, 78, 40, 1, 5, 32), Box(Gold, 0, -12.4f, 88, 40, 2, 1.6f, 36),
                    Box(Gold, 0, -12.4f, 68, 40, 2, 1.6f, 44));
                light.Pool(new Vector3(-15, 78, 40), -Vector3.UnitX, 34, new Vector3(1, .12f, .06f), .5f);
                break;
            default: // galleries with lit slots
                for (int row = 0; row < 3; row++)
                {
                    s.Add(Box(Plate, 0, -4, 56 + row * 17, 40, 12, 1.6f, 64), Box(Gold, 0, -10, 60 + row * 17, 40, .6f, .6f, 64));
                    for (int k = 0; k < 6; k++) s.Add(Box(Amber.Lit(.34f), 0, 2.2f, 63 + row * 17, 14 + k * 10.4f, 1, 6, 5));
                }
                break;
        }
        var mesh = Mesh.From(s, 46);
        // The sheet stands in for the floor during the bake, so that the wall's foot darkens. It
        // is not returned, and the real floor is laid separately.
        Occlusion.Bake([mesh, Mesh.From(CityShapes.Sheet(Floor, -90, 4, 0, -20, Bay + 20))], 30, 24, .22f);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>A raised plate over four corners of the wall.</summary>
    private static Solid Lid(Paint paint, Vector3 a, Vector3 b, Vector3 c, Vector3 d, float height)
    {
        var middle = (a + b + c + d) / 4;
        // Draws a corner 16% of the way to the middle and lifts it towards the way. For the eye,
        // (-2, 52, 10) with middle (-2, 77, 40) becomes (-14, 56, 14.8).
        Vector3 Raised(Vector3 p) => Vector3.Lerp(p, middle, .16f) - Vector3.UnitX * height;
        return Hull(paint, 1, a, b, c, d, Raised(a), Raised(b), Raised(c), Raised(d));
    }

    /// <summary>Two long barrels on a turning base, laid on whoever comes up the trench.</summary>
    private static MeshData MakeBattery()
    {
        var s = Lathe(Armour, 14, (34, 0), (34, 6), (26, 12), (26, 18), (0, 18));
        s.Add(Lathe(Gold, 14, (34.4f, 4), (35, 5), (34.4f, 6.4f)), Lathe(Ember, 14, (26.2f, 13), (26.6f, 14), (26.2f, 15)));
        s.Add(
            Hull(
                Crimson, 1.4f, new(-18, 18, -20), new(18, 18, -20), new(-20, 18, 24), new(20, 18, 24), new(-14, 44, -10), new(14, 44, -10),
                new(-13, 48, 18), new(13, 48, 18), new(-22, 28, -6), new(22, 28, -6)));
        s.Add(Box(Dark, .4f, 0, 36, -16, 18, 5, 8), Box(Eye, 0, 0, 36, -20.4f, 14, 2, .8f));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Pairs are radius and height. The last two points turn back inside the muzzle, giving
            // a bore 22 deep instead of a flat end.
            var barrel = Lathe(Armour, 10, (5.4f, 0), (5.4f, 26), (3.8f, 28), (3.8f, 78), (5.4f, 80), (5.4f, 92), (3.4f, 92), (3.2f, 70));
            barrel.Add(Lathe(Gold, 10, (5.6f, 18), (6.4f, 19), (5.6f, 22)), Lathe(Ember, 10, (3.9f, 40), (4.2f, 41), (4.2f, 44), (3.9f, 45)));
            // Barrels are modelled upright, so a tilt of 72 degrees leaves them 18 above level,
            // with the muzzles at a height of about 60. The tilt must precede the move, or it
            // would swing the barrel's foot away.
            s.Add(barrel.RotX(-72).Move(side * 15, 32, -8));
        }
        var mesh = Mesh.From(s, 0, .15f);
        Occlusion.Bake([mesh], 18, 24, .25f);
        return mesh.ToData();
    }

    /// <summary>Behind the rims: plated land with towers that lean towards the way.</summary>
    private static void AddLand(StageSet place)
    {
        // One seeded sequence feeds both sides and MakeSpire. Adding, removing or reordering a
        // draw changes every spire after it.
        var random = new Random(3);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The ground runs 100 further than the last row of spires can start, which leaves room
            // for their shift of up to 49 along z.
            place.Join(place.Way.Sided(DarkHull with { Tile = 120 }, side, 150, 1500, Rim + 1, From, To + 300), Rank.Far);
            for (float z = From + 60; z < To + 200; z += 84)
            {
                for (int row = 0; row < 3; row++)
                {
                    if (random.Next(4) == 0) continue;
                    // The rows fill separate bands, 210 to 319, 400 to 509 and 590 to 699. Heights
                    // are 60 to 179, and one spire in five gets 220 more.
                    float aside = 210 + row * 190 + random.Next(110), height = 60 + random.Next(120) + (random.Next(5) == 0 ? 220 : 0);
                    // The spire stands at Rim while the ground lies one higher, so its base is
                    // sunk and shows no gap. MakeSpire's draws come before the one for z.
                    place.Join(
                        Shaded(Mesh.From(MakeSpire(random, height, side)), 0, height * .6f)
                        .Move(place.Way.At(side * aside, Rim, z + random.Next(50))),
                        Rank.Far);
                }
            }
        }
    }

    public static Solid MakeSpire(Random random, float height, int side)
    {
        // w is half the width, 18 to 43. The tip shifts against the side, towards the way: a
        // right-hand spire 200 high leans by -32.
        float w = 18 + random.Next(26), lean = -side * height * .16f;
        var spire = Hull(
            random.Next(3) == 0 ? Crimson : Armour, 0, new(-w, 0, -w * .7f), new(w, 0, -w * .7f), new(-w, 0, w * .7f), new(w, 0, w * .7f),
            new(-w * .8f, height * .5f, 0), new(w * .8f, height * .5f, 0), new(lean, height, -2), new(lean, height, 2));
        spire.Add(Box(Eye, 0, lean * .2f, height * .34f, -w * .62f, w * .9f, 3, 2), Box(Ember, 0, 0, height * .12f, -w * .7f, w * 1.2f, 2, 2));
        return spire;
    }
}
