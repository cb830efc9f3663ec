/*
 * Builds the hall that begins behind the first rising wall, in bays 108 long. Build makes two
 * kinds of wall, a floor, a roof and a rib once and lays them bay by bay, then sets a socket and a
 * pike at each entry of Pillars. The bays' pieces count heights from the floor, but Pillars holds
 * places in the world, so that last step has to reckon with Level6.Floor.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.FortressShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The hall of the power units: cells of blue fire between ribs as high as houses, four pillars that wait for the current.
/// </summary>
internal static class ReactorHall
{
    private const float From = Gates.First + 22;
    private const float To = Gates.Second - 18;
    private const float Bay = 108;
    private const float Roof = 366;

    /// <summary>Where the units float: place, and the height of the current's upper end.</summary>
    private static readonly (float X, float Z, float Top)[] Pillars = [(293, 2648, 251), (294, 2751, 316), (116, 2766, 326), (122, 2655, 250)];

    public static void Build(StageSet place)
    {
        MeshData[] walls = [MakeWall(0), MakeWall(1)];
        var floor = MakeFloor();
        var roof = MakeRoof();
        var rib = Shaded(Mesh.From(Talon(Armour, 290, 92, 18), 80), 0, 220).ToData();
        int i = 0;
        for (float z = From; z < To; z += Bay, i++)
        {
            // The course's width changes along the hall, so the ribs ask for it in each bay. The
            // 16 is the same margin that LayWall gets, and the two belong together; 2 less puts
            // the rib a little before the wall.
            float half = place.Way.Course.SectionAt(z + Bay / 2).Half + 16;
            place.Lay(floor, z, Bay, 0);
            place.Lay(roof, z, Bay, 0);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                // Opposite walls are one kind apart: bay 0 has kind 0 on side 1 and kind 1 on side
                // -1, bay 1 the reverse.
                place.LayWall(walls[(i + (side > 0 ? 0 : 1)) % 2], side, 16, z, Bay, 0);
                place.Place(rib, side, half - 2, 0, z, 0);
            }
            if (i % 2 == 0) place.AddLamp(place.Way.At(0, 230, z), new Vector3(.26f, .38f, .85f), 280);
        }
        foreach (var (x, z, top) in Pillars)
        {
            // The places repeat the four power units of Level6.Fixtures, there in hundredths:
            // 29300 and 264800 for 293 and 2648. Move both together.
            place.Join(Mesh.From(MakeSocket()).Move(new Vector3(x, Level6.Floor, z)));
            // The upper end is a world height while Roof counts from the floor, so the roof is at
            // 366 - 38 = 328; the first pike, from 251, gets a length of 77.
            place.Join(Mesh.From(MakePike(Roof + Level6.Floor - top)).Move(new Vector3(x, top, z)));
        }
    }

    private static MeshData MakeFloor()
    {
        const float half = 176, length = Bay + 2;
        var s = CityShapes.Sheet(Floor, -half, half, 0, 0, length);
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            s.Add(
                CityShapes.Sheet(Charge, side * 40 - 1.3f, side * 40 + 1.3f, .4f, 0, length),
                CityShapes.Sheet(Charge.Lit(.4f), side * 92 - .8f, side * 92 + .8f, .4f, 0, length));
            s.Add(
                Box(Armour, .4f, side * 46, .9f, length / 2, 6, 2, length),
                Box(Plate, 0, side * 112, 1.4f, length / 2, 26, 2.8f, length - 16),
                Box(Gold, 0, side * 98.4f, 1.6f, length / 2, 1, 3.2f, length - 16));
        }
        s.Add(
            Lathe(Armour, 24, (25, 0), (25, 1.6f), (21, 2.2f), (21, 0)).Move(0, 0, length / 2),
            Lathe(Charge.Lit(.34f), 24, (20, .4f), (0, .5f)).Move(0, 0, length / 2));
        // Each bar crosses the whole disc, so six of them over half a turn give twelve spokes.
        // They are turned before they are moved, since RotY turns about the origin.
        for (int i = 0; i < 6; i++) s.Add(Box(Dark, 0, 0, 1, 0, 44, 1.6f, 2).RotY(i * 30).Move(0, 0, length / 2));
        var light = new Air().Pool(new Vector3(0, .9f, length / 2), Vector3.UnitY, 52, ChargeLight, .3f)
            .Pool(new Vector3(40, .9f, length / 2), Vector3.UnitY, 40, ChargeLight, .24f).Pool(
            new Vector3(-40, .9f, length / 2), Vector3.UnitY, 40, ChargeLight, .24f);
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(s)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>A stretch of the right wall with a cell of the reactor in an alcove.</summary>
    private static MeshData MakeWall(int kind)
    {
        const float end = Bay + 1.5f, middle = Bay / 2;
        var s = Folded(
            0, end, (0, 0, Plating), (0, 26, Plating), (-44, 30, Dark), (-48, 214, DarkHull), (0, 226, Armour), (4, 232, Gold), (4, 236, Gold), (-2, 300, Plating), (26, Roof, Armour));
        var light = new Air();
        var fire = Charge.Lit(kind == 0 ? .38f : .32f);
        // The cell: a column of light in a cage.
        var cell = Lathe(fire, 12, (14, 44), (16, 70), (14, 120), (16, 170), (14, 196));
        cell.Add(Lathe(Armour, 12, (30, 26), (30, 34), (22, 42), (18, 46)), Lathe(Armour, 12, (18, 194), (22, 200), (30, 210), (30, 222)));
        foreach (float y in (ReadOnlySpan<float>)[80, 120, 160]) cell.Add(Lathe(Gold, 12, (19, y - 4), (23, y - 3), (23, y + 3), (19, y + 4), (19, y - 4)));
        // 1.047 is a third of pi: Cos and Sin take radians, unlike RotY, and six steps make one
        // turn. The bars are only shifted, not turned, so they stay square to the wall.
        for (int i = 0; i < 6; i++) cell.Add(Box(Armour, 0, 21 * MathF.Cos(i * 1.047f), 120, 21 * MathF.Sin(i * 1.047f), 3.4f, 156, 3.4f));
        // Moved by 16, the column at its widest radius of 16 just touches the wall's plane at x =
        // 0, and the cage stands out before it.
        s.Add(cell.Move(16, 0, middle));
        light.Pool(new Vector3(-8, 120, middle), -Vector3.UnitX, 96, ChargeLight, .32f)
            .Pool(new Vector3(-20, 1, middle), Vector3.UnitY, 52, ChargeLight, .3f);
        foreach (int way in (ReadOnlySpan<int>)[1, -1])
        {
            float z = middle + way * 36;
            // The comparison gives each wall one crimson pier: the one at z 90 for kind 0, the one
            // at z 18 for kind 1.
            s.Add(
                Box(Armour, 1, 16, 120, z, 34, 190, 10),
                Box(way > 0 == (kind == 0) ? Crimson : Plating, .8f, 2, 120, z, 8, 150, 14),
                Box(Gold, 0, -2.4f, 120, z, .8f, 150, 2),
                Box(Charge, 0, -2.6f, 54, z, .8f, 3, 9), Box(Charge, 0, -2.6f, 186, z, .8f, 3, 9));
            // The pipes end at y -2, under the floor, so no open end shows.
            s.Add(
                Tube(
                    Copper, 4, 7,
                    Curve(
                        3, new Vector3(16, 44, middle + way * 18), new(-4, 40, middle + way * 26), new(-6, 12, middle + way * 34),
                        new(-6, -2, middle + way * 34))));
        }
        // A gallery with lit slots above.
        s.Add(Box(Plate, 0, -6, 240, middle, 16, 2.4f, end), Box(Gold, 0, -13.6f, 247, middle, .8f, .8f, end));
        // The slots run from z 9 to 99, which just clears the ribs, 9 to each side of the seams at
        // 0 and 108.
        for (int i = 0; i < 8; i++) s.Add(Box(ColdTube.Lit(.32f), 0, -1, 258, 12 + i * 12, 2, 9, 6));
        var mesh = Mesh.From(s, 64);
        Occlusion.Bake([mesh, Mesh.From(CityShapes.Sheet(Floor, -110, 4, 0, -20, Bay + 20))], 44, 24, .22f);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    private static MeshData MakeRoof()
    {
        const float half = 190, length = Bay + 2;
        var s = new Solid();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            Vector3[] slope = [new(side * half, Roof - 50, 0), new(side * half, Roof - 50, length), new(side * 30, Roof, length), new(side * 30, Roof, 0)];
            // Mirroring a face turns its corner order round; without the reversal the slope on
            // side -1 would look up instead of into the hall.
            if (side < 0) Array.Reverse(slope);
            s.Faces.Add(new Face(slope, DarkHull, new SmoothGroup()));
            // The girder covers the seam at 30, where the slope meets the flat middle.
            s.Add(
                Box(Armour, 0, side * 30, Roof - 8, length / 2, 10, 18, length),
                Box(Charge, 0, side * 24.4f, Roof - 12, length / 2, .8f, 3, length),
                Tube(Steel, 5, 7, new Vector3(side * 110, Roof - 34, 0), new(side * 110, Roof - 34, length)));
        }
        s.Faces.Add(
            new Face(
                [new(-30, Roof, length), new(-30, Roof, 0), new(30, Roof, 0), new(30, Roof, length)], Charge.Lit(.24f), new SmoothGroup()));
        for (float z = 4; z < length; z += 13) s.Add(Box(Dark, 0, 0, Roof - 3, z, 60, 4, 5));
        // With least at 1 the height has no effect; only Shaded's factor of .6 for faces that look
        // down remains.
        return Shaded(Mesh.From(s), 0, 1, 1).ToData();
    }

    /// <summary>Where a pillar of current rises from the floor.</summary>
    private static Solid MakeSocket()
    {
        var s = Lathe(Armour, 18, (44, 0), (44, 4), (34, 9), (26, 9), (22, 4), (0, 3)).Add(
            Lathe(Gold, 18, (44.4f, 2), (45.6f, 3), (44.4f, 5)), Lathe(Charge, 18, (22, 4.6f), (0, 4.8f)));
        for (int i = 0; i < 5; i++) s.Add(Extrude(Crimson, 7, .8f, new(24, 4), new(46, 2), new(42, 7), new(28, 11), new(14, 14), new(22, 9)).RotY(i * 72));
        return s;
    }

    /// <summary>Where it ends: a pike from the roof, its tip at the origin.</summary>
    private static Solid MakePike(float length)
    {
        // Built upwards from the tip, so that moving it to the current's upper end puts the tip
        // there; the last point, at length, comes out at the roof's height.
        var s = Lathe(Armour, 12, (0, 0), (4, 6), (9, 26), (18, 30), (18, 40), (12, 46), (16, length)).Add(
            Lathe(Charge, 12, (9.6f, 24), (10.6f, 25), (9.6f, 27)), Lathe(Gold, 12, (18.4f, 32), (19.6f, 35), (18.4f, 38)));
        for (int i = 0; i < 4; i++) s.Add(Extrude(Crimson, 5, .6f, new(14, 44), new(26, 50), new(24, 20), new(12, -2), new(17, 24)).RotY(i * 90 + 45));
        return s;
    }
}
