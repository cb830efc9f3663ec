/*
 * Builds three vehicles from simple solids, each in its own public method that returns finished
 * ModelData. All share the helpers at the end: Pane for glass, Lamp for headlights and Axle for a
 * pair of wheels; SunDisc serves the lorry, and Trunk the car. Most parts are described for the
 * side of positive x only and mirrored with Both or SymHull, so x is the distance from the middle
 * line. Wheels stand on y = 0, z points ahead, and the plants of the lorry and the jeep are
 * gathered in a Grove that becomes a separate Foliage surface.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>
/// What was left standing when the festival was called off, packed in a hurry and with its lamps on. All look towards +z.
/// Each bursts into three pieces.
/// </summary>
internal static class Vehicles
{
    private static readonly Paint Enamel = new(0x3E9C96, .7f, .1f);
    private static readonly Paint Leather = new(0x8A4E2C, .45f);
    private static readonly Paint HeadLight = new(0xFFE8C0, .5f, 0, .55f);

    /// <summary>A lorry dressed as the festival's sun, 110 long.</summary>
    public static ModelData Lorry()
    {
        // Both lie just ahead of the cab's sloping front. Negating X gives the opposite corners,
        // so the four go round the windscreen in order, as Pane needs.
        Vector3 sill = new(15.6f, 23, 54.4f), brow = new(13, 38.6f, 45);
        var lorry = SymHull(White, 1, new(17, 6, 54), new(17, 22, 54), new(14, 40, 44), new(14, 40, 26), new(17, 6, 26));
        lorry.Add(Pane(.4f, sill, brow, brow with { X = -brow.X }, sill with { X = -sill.X }));
        lorry.Add(Pane(.2f, new(17, 22.6f, 51.5f), new(14.5f, 37, 44.6f), new(14.5f, 37, 33), new(17, 22.6f, 33)).Both());
        lorry.Add(Box(Vermilion, .6f, 0, 19.4f, 54.2f, 34.6f, 3, 1.2f), Box(Iron, .6f, 0, 5.6f, 54.4f, 36, 5, 4), Box(Cloth, .5f, 0, 41.4f, 40, 20, 3, 5));
        for (int i = 0; i < 4; i++) lorry.Add(Box(Steel, 0, 0, 10 + i * 2.2f, 54.4f, 16, .9f, 1));
        lorry.Add(Lamp(3, 12.6f, 12.6f, 54).Both(), Box(Iron, 0, 19.4f, 28, 50, 2.4f, 8, 1.6f).Both());
        for (int i = 0; i < 3; i++) lorry.Add(Box(HeadLight, 0, -6 + i * 6, 41.4f, 42.6f, 3, 1.6f, .6f));

        lorry.Add(Box(Iron, .5f, 0, 8, -8, 24, 4, 90), Box(Vermilion, 1, 0, 15, -16, 38, 13, 78), Box(Cloth, .5f, 0, 23, -16, 41, 4, 81));
        for (int i = 0; i < 6; i++) lorry.Add(Box(White, 0, 19.6f, 14, -48 + i * 13, 1.2f, 8, 5).Both());
        for (int i = 0; i < 5; i++) lorry.Add(Box(White, 0, -14 + i * 7, 15, -55.4f, 3.4f, 8, 1.2f));
        lorry.Add(Box(Iron, .4f, 0, 6.6f, -55, 36, 3.6f, 3), Box(Palette.TailLight, 0, 14, 6.8f, -56.8f, 5, 2, .8f).Both());
        // The two rear axles lie 19 apart. Each arch is 2 * 1.12 * 8 = 17.92 across, so they just
        // miss each other; larger wheels would need more room.
        foreach (float z in (ReadOnlySpan<float>)[40, -18, -37]) lorry.Add(Axle(17, z, 8, 3));
        // The deck's cloth ends at 23 + 2 = 25, and the flat edge of the half disc stands right on
        // it, in the middle of the bed.
        lorry.Add(SunDisc().Move(0, 25, -16));
        var garland = new Grove(61);
        foreach (float x in (ReadOnlySpan<float>)[-17, 17]) garland.Row(new(x, 24, 20), new(x, 24, -54), 13, 9, 4);
        return ModelData.Of("camion", Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(lorry)), (SurfaceKind.Foliage, garland.ToMesh())));
    }

    /// <summary>
    /// Half a sun in the x-y plane, with its flat edge on y = 0, so that the caller can set it down
    /// on a surface.
    /// </summary>
    private static Solid SunDisc()
    {
        const int rays = 9;
        var sun = new Solid();
        var half = new Vector2[rays + 3];
        for (int i = 0; i < half.Length; i++)
        {
            // Dividing by one less than the number of points makes the last angle exactly half a
            // turn, which closes the half circle at both ends.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (half.Length - 1));
            half[i] = new Vector2(cos, sin) * 24;
        }
        sun.Add(Extrude(Brass, 5, .8f, half));
        for (int i = 0; i < rays; i++)
        {
            // The half step puts the nine rays at 10, 30 and so on to 170 degrees, evenly about
            // the upright.
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + .5f) / rays);
            Vector2 along = new(cos, sin), side = new(-sin, cos);
            float length = i % 2 == 0 ? 50 : 40;
            // Each ray starts at 25, just outside the disc's 24. A half base of 4.4 there spans
            // about 10 degrees, half the step between rays, so neighbouring bases meet and the
            // outermost ones rest on y = 0. Another number of rays needs another 4.4.
            sun.Add(Extrude(i % 2 == 0 ? Cloth : Vermilion, 2.4f, 0, along * 25 - side * 4.4f, along * length, along * 25 + side * 4.4f));
        }
        return sun;
    }

    /// <summary>Round as a drop, 44 long, with somebody's whole household on its roof.</summary>
    public static ModelData Car()
    {
        var car = SymHull(Enamel, .8f, new(8.6f, 3.4f, 20), new(9.6f, 8, 17), new(9.8f, 9, -15), new(8.4f, 4, -22), new(6, 11, 10), new(7, 11.5f, -18));
        car.Add(SymHull(Enamel, .5f, new(8.2f, 10.4f, 8), new(6.2f, 17, 1), new(6.4f, 17, -9), new(8.2f, 10.4f, -17)));
        car.Add(SymHull(White, .5f, new(6.2f, 16.6f, 1.4f), new(6.4f, 16.6f, -9.6f), new(5, 18, -.5f), new(5, 18, -8)));
        // These corners follow the slopes of the cabin hull above; if the hull changes, they must
        // move too, or the glass sinks in or floats.
        Vector3 front = new(7.6f, 11.2f, 7.2f), brow = new(5.9f, 16.4f, 1.6f), back = new(7.4f, 11.6f, -15.8f), tail = new(5.9f, 16.2f, -10);
        car.Add(
            Pane(.4f, front, brow, brow with { X = -brow.X }, front with { X = -front.X }),
            Pane(.6f, back, tail, tail with { X = -tail.X }, back with { X = -back.X }));
        car.Add(
            Pane(.2f, new(8, 11, 6.2f), new(6.4f, 16.4f, .8f), new(6.4f, 16.4f, -3.2f), new(8, 11, -3.2f)).Both(),
            Pane(.2f, new(8, 11, -4.4f), new(6.5f, 16.4f, -4.4f), new(6.6f, 16.4f, -8.8f), new(8, 11, -14.8f)).Both());
        // A line of brass from lamp to lamp, handles, mirrors.
        car.Add(Tube(Brass, .28f, 4, new(9.2f, 8.6f, 16.4f), new(9.9f, 9, 2), new(9.95f, 9.1f, -14.6f)).Both(), Box(Steel, 0, 9.9f, 7.8f, -2, .5f, .6f, 2).Both(), Box(Enamel, 0, 9.6f, 12.2f, 5, 2, 1.8f, 1).Both());
        car.Add(Lamp(2.1f, 6.6f, 7.2f, 17.4f).Both());
        // Each bar is 1.1 higher and .65 further back, roughly following the nose, which recedes
        // by 3 over a rise of 4.6.
        for (int i = 0; i < 3; i++) car.Add(Box(Steel, 0, 0, 5.2f + i * 1.1f, 19.5f - i * .65f, 7, .5f, .9f));
        car.Add(
            Tube(Steel, .7f, 5, new(9.4f, 4, 17.6f), new(7.4f, 3.9f, 20.8f), new(-7.4f, 3.9f, 20.8f), new(-9.4f, 4, 17.6f)),
            Tube(Steel, .7f, 5, new(9.2f, 4.4f, -19.6f), new(7.4f, 4.3f, -22.4f), new(-7.4f, 4.3f, -22.4f), new(-9.2f, 4.4f, -19.6f)));
        car.Add(Box(Palette.TailLight, 0, 6.4f, 8, -20.6f, 3, 1.8f, 1.4f).Both(), Box(White, 0, 0, 7.2f, -21, 5.4f, 1.9f, .8f));
        foreach (float z in (ReadOnlySpan<float>)[12.5f, -13]) car.Add(Axle(9.2f, z, 4.6f, 1.6f));

        car.Add(Box(Steel, 0, 5, 18.6f, -4, .5f, .5f, 10).Both(), Box(Steel, 0, 0, 18.4f, -1, 10.4f, .4f, .5f), Box(Steel, 0, 0, 18.4f, -7, 10.4f, .4f, .5f));
        // The lower two rest at 18.9, just over the rack's rails, which end at 18.85. The third
        // starts at 21.9, exactly where the leather one ends, so a change to that one's height
        // must lift it as well.
        car.Add(Trunk(Leather, new(-1.2f, 20.4f, -5.6f), new(7.4f, 3, 5)), Trunk(Vermilion, new(.6f, 20.1f, -.6f), new(8, 2.4f, 3.8f)), Trunk(Cloth, new(-.8f, 22.9f, -5.4f), new(5, 2, 3.6f)));
        return ModelData.Of("car", Kit.Mesh.From(car).ToData());
    }

    /// <summary>The gardeners' open car, full of baskets.</summary>
    public static ModelData Jeep()
    {
        var jeep = SymHull(Vermilion, .8f, new(9, 7, 29), new(9, 17.4f, 28.4f), new(10.4f, 18.6f, 8), new(10.4f, 7, 8));
        // The tub: a floor, sides with a step to climb in, and a back.
        jeep.Add(Box(Iron, .4f, 0, 8, -10, 23, 4, 37));
        // The outline dips to 12 between z 1 and -8 for the step. It is concave, so it has to be
        // extruded; a convex hull would fill the dip.
        jeep.Add(SymSide(new(-28, 8), new(8, 8), new(8, 18.6f), new(4, 18.4f), new(1, 12), new(-8, 12), new(-11, 18), new(-28, 18)));
        jeep.Add(Box(Vermilion, .5f, 0, 13, -27.4f, 24, 10.4f, 1.8f), Box(Iron, .3f, 0, 16, 7, 20, 5, 1.6f));
        jeep.Add(Box(Leather, .8f, 5.4f, 11.6f, -4, 8, 3.4f, 8).Both(), Box(Leather, .8f, 5.4f, 17, -8.4f, 8, 10, 2.2f).Both());
        // The profile returns to its first point and never touches the axis, which makes a closed
        // ring with a hole: the steering wheel, before the seat at the same x.
        jeep.Add(Lathe(Iron, 10, (2.6f, -.4f), (3.2f, 0), (2.6f, .4f), (2.6f, -.4f)).RotX(64).Move(5.4f, 18.4f, 2.6f));
        // Wings over the wheels, a face, the screen in its frame.
        foreach (float z in (ReadOnlySpan<float>)[20, -19]) jeep.Add(SymHullOf(z));
        for (int i = 0; i < 5; i++) jeep.Add(Box(Iron, 0, -4 + i * 2, 12.4f, 28.9f, 1, 6.4f, .8f));
        jeep.Add(Lamp(2.2f, 6.9f, 13.4f, 28.2f).Both(), Box(Steel, .5f, 0, 7, 31, 25, 3, 1.8f), Box(Palette.TailLight, 0, 9.6f, 15.4f, -28.6f, 2.4f, 2, .8f).Both());
        Vector3 sill = new(10.4f, 18.8f, 7.6f), brow = new(9.6f, 29, 3.6f);
        jeep.Add(
            Pane(.6f, sill, brow, brow with { X = -brow.X }, sill with { X = -sill.X }),
            Tube(Iron, .6f, 4, sill, brow, brow with { X = -brow.X }, sill with { X = -sill.X }));
        jeep.Add(Tube(Steel, .9f, 5, new(-11, 17, -11), new(-10.4f, 31, -12), new(10.4f, 31, -12), new(11, 17, -11)));
        foreach (float z in (ReadOnlySpan<float>)[20, -19]) jeep.Add(Axle(11.4f, z, 7.4f, 2.6f));
        // The hub is added before the turn so that it goes along with the tyre. RotX(-90) points
        // both backwards, and z -28 sinks them slightly into the back panel, which ends at -28.3.
        jeep.Add(Lathe(Palette.Rubber, 12, (0, 0), (6, 0), (6.6f, 1), (6.6f, 2.4f), (5.8f, 3.2f), (3.4f, 3.2f)).Add(Lathe(Brass, 12, (3.4f, 3.2f), (2.6f, 2.4f), (0, 2.8f))).RotX(-90).Move(0, 14.4f, -28));

        // The baskets stand on the tub's floor, whose top is at 10. Their profiles end in the
        // middle 1 below the rim, and the crowns are centred 3 above it.
        jeep.Add(Lathe(Bark, 8, (5, 10), (7, 24), (0, 23)).Move(-5, 0, -20), Lathe(Bark, 8, (5, 10), (7, 23), (0, 22)).Move(6, 0, -18));
        var leaves = new Grove(86);
        leaves.Crown(new Vector3(-5, 27, -20), 8, 4);
        leaves.Crown(new Vector3(6, 26, -18), 8, 4);
        return ModelData.Of("Jeep", Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(jeep)), (SurfaceKind.Foliage, leaves.ToMesh())));

        // Drawn as seen from the side, z and y.
        static Solid SymSide(params Vector2[] outline) => Extrude(Vermilion, 1.6f, .3f, outline).RotY(-90).Move(11.4f, 0, 0).Both();
        static Solid SymHullOf(float z) => Hull(Vermilion, .5f, new(9, 15.6f, z + 8), new(14.4f, 15.6f, z + 8), new(14.4f, 17, z + 5), new(14.4f, 17, z - 6), new(14.4f, 14, z - 10), new(9, 17.4f, z + 5), new(9, 17.4f, z - 6), new(9, 14, z - 10)).Both();
    }

    /// <summary>Glass over the face between some corners, smaller than it by a margin.</summary>
    private static Solid Pane(float margin, params Vector3[] corners)
    {
        // Corners must go round the pane, with the first, second and last not in one line, or the
        // cross product is zero and normalizing it fails. Which way round does not matter, since
        // the glass is thickened by .35 to both sides. Each corner moves towards the centre by
        // margin, measured along that line: one that lies 10 away ends at 9.6 with a margin of .4.
        var centre = corners.Aggregate(Vector3.Zero, (a, b) => a + b) / corners.Length;
        var away = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[^1] - corners[0])) * .35f;
        var inner = corners.Select(c => c + Vector3.Normalize(centre - c) * margin);
        return Hull(Palette.Glass, 0, [.. inner.Select(c => c + away), .. inner.Select(c => c - away)]);
    }

    /// <summary>A round lamp that looks ahead.</summary>
    private static Solid Lamp(float radius, float x, float y, float z) =>
        Lathe(Steel, 10, (radius * .6f, -2), (radius, -.4f), (radius, 1), (radius * .8f, 1.2f)).Add(Lathe(HeadLight, 10, (radius * .8f, 1), (radius * .5f, 1.5f), (0, 1.7f))).RotX(90).Move(x, y, z);

    /// <summary>Two wheels with brass hubs, each before a dark arch.</summary>
    private static Solid Axle(float half, float z, float radius, float width)
    {
        // Built about y with the outer side up. RotZ(-90) then turns up into +x, Move lifts the
        // centre to radius so that the tyre touches y = 0, and Both comes last so that the
        // opposite hub faces outwards too.
        var wheel = Lathe(
            Palette.Rubber, 12, (radius * .9f, -width), (radius, -width * .5f), (radius, width * .5f), (radius * .9f, width),
            (radius * .6f, width));
        wheel.Add(Lathe(Brass, 12, (radius * .6f, width), (radius * .46f, width * .6f), (radius * .2f, width * .7f), (0, width)));
        // The shift of -.12 radius along x becomes a lift after the turn. The arch of 1.12 radius
        // thus ends level with the tyre at the ground and stands .24 radius above its top, 1.92
        // for the lorry's wheels of 8.
        wheel.Add(
            Lathe(Iron, 12, (radius * 1.12f, -width), (radius * 1.12f, width * .35f), (radius * .9f, width * .35f))
            .Move(radius * -.12f, 0, 0));
        return wheel.RotZ(-90).Move(half, radius, z).Both();
    }

    /// <summary>Luggage with two straps.</summary>
    private static Solid Trunk(Paint paint, Vector3 at, Vector3 size)
    {
        var trunk = Box(paint, .35f, at, size);
        foreach (float x in (ReadOnlySpan<float>)[-.28f, .28f])
            trunk.Add(Box(Brass, 0, at + new Vector3(x * size.X, 0, 0), new Vector3(.5f, size.Y + .24f, size.Z + .24f)));
        // The straps sit 28 percent of the width to either side of the middle and are .24 larger
        // in height and depth, so they stand out by .12 on each face instead of lying in it.
        return trunk;
    }
}
