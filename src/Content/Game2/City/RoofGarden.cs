/*
 * Dresses a roof with floor patterns, planters, skylights and pennants, and returns it all as one
 * Arrangement. Build fills three Solids, floor, things and masts, and one Grove; Roundel, Strip
 * and Pennants add to the Solid they are handed and return nothing. Both long sides come from one
 * loop over side, -1 and 1. At the end the Solids become meshes, and the parts are added one by
 * one.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>
/// What makes a garden of a roof on which the robot fights, 810 along z and 360 across: mosaics in the deck, planters along its
/// rails and pennants above them. All that stands up stands outside the rails, or it would hide the robot.
/// </summary>
internal static class RoofGarden
{
    /// <summary>
    /// Half is half the length along z. Outside is the distance from the middle to planters and
    /// masts, 10 beyond a rail at 180.
    /// </summary>
    private const float Half = 392, Outside = 190;

    /// <summary>Two steps upwards from the deck, or the layers would flicker from afar.</summary>
    private const float Low = .9f, High = 1.5f;

    public static ModelData Build()
    {
        var floor = new Solid();
        Roundel(floor, 0, 116);
        foreach (float z in (ReadOnlySpan<float>)[-268, 268]) Roundel(floor, z, 66);
        var things = new Solid();
        var masts = new Solid();
        var leaves = new Grove(61);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            Strip(floor, Inlay, side * 122, 14, Low);
            Strip(floor, Brass, side * 112, 2.4f, Low);
            for (int i = 0; i < 5; i++)
            {
                float z = (i - 2) * 156;
                things.Add(
                    Block(Frieze, 1, (side * Outside, -4, z, 22, 104), (side * Outside, 17, z, 26, 108)),
                    Box(Stone, .6f, side * Outside, 17, z, 29, 3, 111));
                // Where the roof ends at the rail, they hang on the wall.
                foreach (float end in (ReadOnlySpan<float>)[-38, 38])
                    things.Add(Beam(Brass, new(side * (Outside + 9), -3, z + end), new(side * (Outside - 18), -34, z + end), 5));
                // The + binds tighter than the &, so the size depends on i + k: 26 when odd, 22
                // when even. For -1 the & gives 1, where % would give -1, so the crowns at k = -1
                // and 1 are equally high, at 39.
                for (int k = -1; k <= 1; k++) leaves.Crown(new Vector3(side * Outside, 34 + 5 * (k & 1), z + k * 33), 22 + 4 * (i + k & 1), 7);
            }
            foreach (float end in (ReadOnlySpan<float>)[-1, 0, 1])
            {
                masts.Add(
                    Tube(
                        White, t => 3 - 1.2f * t, 6, new Vector3(side * Outside, -44, end * Half),
                        new Vector3(side * Outside, 158, end * Half)));
                masts.Add(Lathe(Brass, 7, (0, 0), (4, 4), (0, 13)).Move(side * Outside, 157, end * Half));
            }
            // Each call spans one Half, from mast to mast, so the two reach from -392 to 392.
            Pennants(masts, side, -Half);
            Pennants(masts, side, 0);
            // A skylight in each corner: the house below is awake.
            foreach (float end in (ReadOnlySpan<float>)[-1, 1])
                things.Add(Box(Stone, 1, side * 92, 4, end * 366, 66, 8, 40), Hull(ShopGlass, 0, new(side * 92 - 29, 8, end * 366 - 16), new(side * 92 + 29, 8, end * 366 - 16), new(side * 92 - 29, 8, end * 366 + 16), new(side * 92 + 29, 8, end * 366 + 16), new(side * 92 - 18, 18, end * 366), new(side * 92 + 18, 18, end * 366)));
        }
        leaves.Drift(new(-118, High, -Half), new(-118, High, Half), 44, 26, 8)
            .Drift(new(118, High, Half), new(118, High, -Half), 44, 26, 8);
        var mesh = Mesh.From(things, 60, .12f);
        // Must come before ToData reads the mesh below. Floor, masts and leaves are left out of
        // it.
        Occlusion.Bake([mesh], 40, 24, .25f);
        // Apart, for whatever comes between the camera and the robot is drawn with gaps.
        return new Arrangement("RoofGarden")
            .Add(Mesh.From(floor).ToData(), default)
            .Add(Mesh.ToData((SurfaceKind.Solid, mesh), (SurfaceKind.Foliage, leaves.ToMesh())), default)
            .Add(Mesh.From(masts).ToData(), default)
            .Build();
    }

    /// <summary>
    /// The corners go round so that the face looks up by the right-hand rule; Roundel keeps the
    /// same order.
    /// </summary>
    private static void Strip(Solid floor, Paint paint, float x, float width, float height) =>
        Flat(
            floor, paint, new(x - width / 2, height, Half), new(x + width / 2, height, Half), new(x + width / 2, height, -Half),
            new(x - width / 2, height, -Half));

    /// <summary>A sun of tiles between two rings.</summary>
    private static void Roundel(Solid floor, float z, float radius)
    {
        const int rays = 12;
        // turn counts rays, not degrees: 0 points to +z, 1 is 30 degrees on towards +x, and 3 lies
        // on +x.
        Vector3 At(float turn, float far, float height)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau / rays);
            return new Vector3(sin * far, height, z + cos * far);
        }
        for (int i = 0; i < 2 * rays; i++)
        {
            float a = i / 2f, b = a + .5f;
            Flat(floor, Inlay, At(a, radius * .86f, Low), At(a, radius, Low), At(b, radius, Low), At(b, radius * .86f, Low));
            Flat(floor, Brass, At(a, radius * .80f, Low), At(a, radius * .83f, Low), At(b, radius * .83f, Low), At(b, radius * .80f, Low));
            Flat(floor, Inlay, new(0, Low, z), At(a, radius * .30f, Low), At(b, radius * .30f, Low));
        }
        // Long and short rays in turn, .78 and .62 of the radius, stay between the middle disc at
        // .30 and the brass ring at .80. Each spans .84 of its share, which leaves a gap to the
        // next.
        for (int i = 0; i < rays; i++)
        {
            var paint = i % 2 == 0 ? Vermilion.Dim(.75f) : Cloth.Dim(.85f);
            Flat(
                floor, paint, At(i - .42f, radius * .36f, High), At(i, radius * (i % 2 == 0 ? .78f : .62f), High),
                At(i + .42f, radius * .36f, High));
        }
    }

    private static void Pennants(Solid things, float side, float from)
    {
        const int count = 12;
        var line = new Vector3[count + 1];
        for (int i = 0; i <= count; i++)
        {
            float t = i * 2f / count - 1;
            // A parabola: 152 at both masts, where t is -1 and 1, and 122 in the middle.
            line[i] = new Vector3(side * Outside, 152 - 30 * (1 - t * t), from + Half * i / count);
        }
        things.Add(Tube(Iron, .7f, 3, line));
        // The first and last points are left out, as a mast stands there.
        for (int i = 1; i < count; i++)
        {
            var paint = i % 3 == 0 ? White : i % 3 == 1 ? Vermilion : Cloth;
            Vector3 a = line[i] + new Vector3(0, 0, 7), b = line[i] - new Vector3(0, 0, 7), tip = line[i] + new Vector3(5, -22, 2);
            // Added twice with the corners in opposite order, so that the cloth has a face towards
            // either side.
            Flat(things, paint, a, b, tip);
            Flat(things, paint, b, a, tip);
        }
    }

    private static void Flat(Solid to, Paint paint, params Vector3[] corners) => to.Faces.Add(new Face(corners, paint, new SmoothGroup()));
}
