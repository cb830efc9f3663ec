/*
 * Fills the stretch from the second rising wall to the first door with bays 94 long. Build makes
 * one floor, one roof and four walls a single time, then lays them bay after bay, with the walls
 * shifted between the two sides. Each wall starts from Back, gets its machine and goes through
 * Finish, which bakes the shade and adds the glow; floor and roof skip that. In a wall, heights
 * count from the foot and x grows away from the way.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.FortressShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>The works: furnaces, wheels and presses on both sides, metal that runs in gutters, smoke-dark roof.</summary>
internal static class Foundry
{
    private const float From = Gates.Second + 22;
    /// <summary>
    /// An array's entry is no constant, so this cannot be const like From; it comes to 5488.6.
    /// </summary>
    private static readonly float To = Gates.Doors[0] - 22;
    private const float Bay = 94;
    private const float Roof = 196;

    private static readonly Paint Melt = new(0xFF8A30, .5f, 0, .60f);

    public static void Build(StageSet place)
    {
        MeshData[] walls = [MakeFurnace(), MakeWheels(), MakePress(), MakeTanks()];
        var floor = MakeFloor();
        var roof = MakeRoof();
        int i = 0;
        // The 10 keeps out a sliver of a bay: from 3608 the twentieth bay ends at 5488, and a
        // plain z < To would start one more there for the last .6 and run it through the door.
        for (float z = From; z < To - 10; z += Bay, i++)
        {
            place.Lay(floor, z, Bay, 0);
            place.Lay(roof, z, Bay, 0);
            place.LayWall(walls[i % 4], 1, 19, z, Bay, 0);
            // Two steps ahead of the other side, so no machine faces its own kind: the furnace is
            // on side 1 in bay 0 and on side -1 in bay 2. The lamp's sign below follows it.
            place.LayWall(walls[(i + 2) % 4], -1, 19, z, Bay, 0);
            if (i % 2 == 0) place.AddLamp(place.Way.At(i % 4 == 0 ? 60 : -60, 96, z + 40), new Vector3(1.5f, .55f, .18f), 190);
        }
    }

    private static MeshData MakeFloor()
    {
        const float half = 124, length = Bay + 2;
        var s = CityShapes.Sheet(Floor, -half, half, 0, 0, length);
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // Gutters of molten metal under bars.
            s.Add(
                CityShapes.Sheet(Melt, side * 84 - 6, side * 84 + 6, .5f, 0, length),
                Box(Armour, .5f, side * 76, 1.6f, length / 2, 3.4f, 3.4f, length),
                Box(Armour, .5f, side * 92, 1.6f, length / 2, 3.4f, 3.4f, length));
            for (float z = 6; z < length; z += 15) s.Add(Box(Dark, 0, side * 84, 2.8f, z, 14, 1.2f, 2.4f));
            light.Pool(new Vector3(side * 84, 1, 24), Vector3.UnitY, 40, EmberLight, .5f)
                .Pool(new Vector3(side * 84, 1, 70), Vector3.UnitY, 40, EmberLight, .5f);
            s.Add(Box(Plate, 0, side * 30, .8f, length / 2, 44, 1.6f, length - 8));
        }
        s.Add(CityShapes.Sheet(Amber, -1, 1, 1, 0, length));
        return Mesh.ToData((SurfaceKind.Solid, Mesh.From(s)), (SurfaceKind.Glow, light.ToMesh()));
    }

    private static MeshData MakeRoof()
    {
        const float half = 130, length = Bay + 2;
        var s = new Solid();
        // The corners run so that the face looks down, by the same turn that makes the walls of
        // Folded look towards -x.
        s.Faces.Add(
            new Face(
                [new(-half, Roof, length), new(-half, Roof, 0), new(half, Roof, 0), new(half, Roof, length)], DarkHull.Dim(.6f),
                new SmoothGroup()));
        for (int i = 0; i < 2; i++) s.Add(
            Box(Armour, 0, 0, Roof - 8, 10 + i * Bay / 2, half * 2, 14, 8),
            Box(Amber, 0, -34 + i * 68, Roof - 15.6f, 10 + i * Bay / 2, 26, 1, 3));
        foreach (
            var (x, r, paint) in (ReadOnlySpan<(float, float, Paint)>)[
                (-96, 9, Copper), (-74, 6, Steel), (-20, 7, Steel), (22, 10, Copper), (70, 6, Steel), (92, 8, Copper)])
            s.Add(
                Tube(paint, r, 8, new Vector3(x, Roof - 24, 0), new(x, Roof - 24, length)),
                Lathe(Armour, 8, (r, 0), (r + 2, 0), (r + 2, 5), (r, 5)).RotX(90).Move(x, Roof - 24, 30));
        // Chains with hooks.
        foreach (float x in (ReadOnlySpan<float>)[-104, 108]) s.Add(
            Box(Dark, 0, x, Roof - 42, 60, 1.6f, 52, 1.6f),
            Extrude(Gold, 3, .3f, new(-1, 0), new(3, 0), new(4, -10), new(0, -18), new(-9, -15), new(-10, -8), new(-6, -10), new(-1, -12)).Move(x, Roof - 66, 60));
        // The hook's point, the lowest thing here, is at 112, far above the gradient from 0 to 1;
        // what tells surfaces apart is Shaded's factor of .6 for faces that look down.
        return Shaded(Mesh.From(s), 0, 1, .8f).ToData();
    }

    /// <summary>The wall behind the machines, with its ribs.</summary>
    private static Solid Back()
    {
        // Folded negates the distance, so -34 sets the wall back to x = 34 and leaves a niche for
        // the machines between heights 26 and 150. The first entry is just the foot: its paint
        // colours no step.
        const float end = Bay + 1.5f;
        var s = Folded(
            0, end, (0, 0, Plating), (-4, 22, Plating), (-30, 26, Dark), (-34, 150, DarkHull), (-4, 162, Armour), (0, 168, Crimson), (0, 176, Gold),
            (8, Roof, Armour));
        s.Add(Talon(Armour, 158, 34, 13));
        return s;
    }

    private static MeshData Finish(Solid s, Air light)
    {
        var mesh = Mesh.From(s, 52);
        // The floor sheet takes part in the bake only, to shade the foot of the wall, and runs 20
        // past both ends; it is not in the result.
        Occlusion.Bake([mesh, Mesh.From(CityShapes.Sheet(Floor, -90, 4, 0, -20, Bay + 20))], 32, 24, .2f);
        return Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>A mouth with teeth, fire in its throat.</summary>
    private static MeshData MakeFurnace()
    {
        var s = Back();
        const float z = 50;
        s.Add(Hull(Armour, 1.6f, new(4, 0, 16), new(4, 0, 84), new(4, 128, 28), new(4, 128, 72), new(28, 0, 12), new(28, 0, 88), new(28, 140, 24), new(28, 140, 76)));
        s.Add(Hull(Crimson, 1.2f, new(4, 92, 20), new(4, 92, 80), new(4, 128, 30), new(4, 128, 70), new(-8, 96, 26), new(-8, 96, 74), new(-6, 118, 34), new(-6, 118, 66)));
        s.Add(Box(Melt, 0, 3, 54, z, 2, 62, 44), Box(Gold, .4f, 0, 88, z, 6, 5, 54), Box(Gold, .4f, 0, 20, z, 8, 6, 54));
        // The teeth stand at z 32 to 68, even about the furnace's middle of 50; the upper row ends
        // at 62 and the lower at 44, which leaves 18 of fire between them.
        for (int i = 0; i < 5; i++) s.Add(
            Hull(Armour, .6f, new(1, 84, 32 + i * 9 - 4), new(1, 84, 32 + i * 9 + 4), new(-5, 84, 32 + i * 9), new(1, 62, 32 + i * 9)),
            Hull(Armour, .6f, new(1, 24, 32 + i * 9 - 4), new(1, 24, 32 + i * 9 + 4), new(-5, 24, 32 + i * 9), new(1, 44, 32 + i * 9)));
        // Metal runs out into the gutter.
        s.Add(Hull(Melt, 0, new(-2, 22, 46), new(-2, 22, 54), new(-26, 3, 46), new(-26, 3, 54), new(-2, 18, 46), new(-26, 1, 54)));
        return Finish(
            s,
            new Air().Pool(new Vector3(-6, 54, z), -Vector3.UnitX, 74, EmberLight, .8f)
            .Pool(new Vector3(-30, 1, z), Vector3.UnitY, 66, EmberLight, .7f));
    }

    private static MeshData MakeWheels()
    {
        var s = Back();
        s.Add(Wheel(44, 14, Copper).Move(-2, 66, 52), Wheel(24, 10, Gold).Move(-4, 128, 24), Wheel(18, 8, Steel).Move(-6, 26, 14));
        // A glowing panel at x 29, close before the niche's back at 30 to 34, shows between the
        // spokes.
        s.Add(Box(Ember.Lit(.4f), 0, 29, 80, 50, 1, 100, 70));
        return Finish(s, new Air().Pool(new Vector3(2, 80, 50), -Vector3.UnitX, 60, EmberLight, .4f));
    }

    /// <summary>A cogwheel that turns about x.</summary>
    private static Solid Wheel(float radius, int teeth, Paint paint)
    {
        // The wheel is built lying flat, about y, so that teeth and spokes can be spread with
        // RotY; the RotZ at the end then sets its axle along x.
        var wheel = Lathe(
            paint, 20, (radius * .72f, -5), (radius, -5), (radius, 5), (radius * .72f, 5), (radius * .72f, -5)).Add(Lathe(Armour, 10, (0, -8), (radius * .24f, -8), (radius * .24f, 8), (0, 9)));
        // 360f keeps the fractions: 14 teeth step by 25.7 degrees, where whole-number division
        // would give 25.
        for (int i = 0; i < teeth; i++) wheel.Add(
            Hull(
                paint, .3f, new(radius - 1, -4, -radius * .12f), new(radius - 1, -4, radius * .12f), new(radius - 1, 4, -radius * .12f),
                new(radius - 1, 4, radius * .12f), new(radius * 1.13f, -3, -radius * .07f), new(radius * 1.13f, -3, radius * .07f),
                new(radius * 1.13f, 3, -radius * .07f), new(radius * 1.13f, 3, radius * .07f)).RotY(i * 360f / teeth));
        for (int i = 0; i < 5; i++) wheel.Add(Box(paint.Dim(.8f), .3f, radius * .46f, 0, 0, radius * .62f, 5, radius * .14f).RotY(i * 72));
        return wheel.RotZ(90);
    }

    private static MeshData MakePress()
    {
        var s = Back();
        foreach (float z in (ReadOnlySpan<float>)[30, 70])
        {
            // The upper block's height takes in z, so the two presses stand at different strokes:
            // its middle is at 75 for z 30 and at 87 for z 70.
            s.Add(
                Box(Armour, 1, 10, 14, z, 40, 28, 32), Box(Melt.Lit(.5f), 0, 8, 29, z, 22, 3, 20),
                Box(Crimson, 1.2f, 10, 66 + z * .3f, z, 36, 26, 30), Box(Gold, 0, -8.6f, 58 + z * .3f, z, 1, 3, 30));
            // The rod starts at 78, inside either block (62 to 88 and 74 to 100), so no gap opens
            // at its lower end.
            s.Add(Lathe(Steel, 10, (7, 78), (7, 150)).Move(10, 0, z), Lathe(Ribbed, 10, (12, 118), (12, 160)).Move(10, 0, z), Box(Amber, 0, -8.8f, 14, z, .8f, 3, 22));
        }
        return Finish(
            s,
            new Air().Pool(new Vector3(-12, 30, 30), -Vector3.UnitX, 34, EmberLight, .5f).Pool(new Vector3(-12, 30, 70), -Vector3.UnitX, 34, EmberLight, .5f));
    }

    private static MeshData MakeTanks()
    {
        var s = Back();
        for (int i = 0; i < 3; i++)
        {
            float z = 22 + i * 27;
            s.Add(
                Lathe(i == 1 ? Copper : Steel, 12, (0, 12), (8, 12), (12, 18), (12, 96 + i * 8), (8, 104 + i * 8), (0, 106 + i * 8)).Move(12, 0, z),
                Lathe(Ember, 12, (12.2f, 40), (12.8f, 41), (12.8f, 45), (12.2f, 46)).Move(12, 0, z),
                Lathe(Gold, 12, (12.2f, 74), (13.4f, 75), (13.4f, 79), (12.2f, 80)).Move(12, 0, z));
            // The pipe starts inside the tank's cap, at 104, 112 or 120. That has to stay below
            // the fixed second point at 126, or the pipe would first run downwards.
            s.Add(
                Tube(Copper, 2.6f, 6, Curve(3, new Vector3(12, 104 + i * 8, z), new(10, 126, z), new(0, 136, z + 6), new(-6, 150, z + 8))),
                Box(Armour, .5f, 10, 6, z, 28, 12, 24));
        }
        s.Add(Box(Plate, 0, -8, 62, 47, 18, 2, 94), Box(Gold, 0, -16.6f, 70, 47, .8f, .8f, 94));
        for (float z = 4; z < 94; z += 10) s.Add(Box(Gold, 0, -16.6f, 66, z, .6f, 7, .6f));
        return Finish(s, new Air().Pool(new Vector3(-4, 44, 48), -Vector3.UnitX, 46, EmberLight, .3f));
    }
}
