/*
 * Builds street furniture out of simple solids, with one public method for each kind of model. A
 * method starts a Solid, grows it in place with Add, which also hands it back for chaining, and
 * turns the result into ModelData. Single does this last step for one mesh and Pieces for
 * separately named parts, while Median and Hedge call ModelData.Of themselves because their leaves
 * need a Foliage surface. The methods here share only readonly paints, so none depends on another
 * having run. Parts are turned about the origin first and moved into place afterwards.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>What keeps a city running, dressed for the festival: lines, lanterns, pipes, signs and signals.</summary>
internal static class StreetWorks
{
    private static readonly Paint Flame = new(0xFFC45A, .5f, 0, .75f);
    private static readonly Paint Glow = new(0xF4C074, .5f, 0, .2f);
    private static readonly Paint Go = new(0x4FE0A0, .5f, 0, .9f);
    private static readonly Paint Stop = new(0xFF5A3C, .5f, 0, .9f);
    private static readonly Paint Dark = new(0x20242E, .6f);

    /// <summary>A line across the street.</summary>
    private static Vector3[] Line(float half, float sag, int steps)
    {
        var line = new Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            // Runs evenly from -1 to 1, so steps must be at least 1. The parabola is 0 at both
            // ends and -1 in the middle: with half 300 and sag 46, t = 0.5 gives x 150 and y
            // -34.5.
            float t = i * 2f / steps - 1;
            line[i] = new Vector3(t * half, sag * (t * t - 1), 0);
        }
        return line;
    }

    /// <summary>The short line with pennants, for lanes.</summary>
    public static ModelData ShortPennants()
    {
        var line = Line(300, 46, 9);
        var cable = Tube(Iron, 1.6f, 3, line);
        for (int i = 1; i < 9; i++)
        {
            // The tip's z is 8 + (i * 3) % 5, which gives 11, 9, 12, 10, 8 for i from 1 to 5, so
            // neighbours lean out unevenly.
            Vector3 a = line[i] + new Vector3(-11, -2, 0), b = line[i] + new Vector3(11, -2, 0), c = line[i] + new Vector3(2, -44, 8 + i * 3 % 5);
            var paint = i % 3 == 0 ? White : i % 3 == 1 ? Vermilion : Cloth;
            cable.Faces.Add(new Face([a, b, c], paint, new SmoothGroup()));
            // The same triangle with its corners reversed faces the other way, so the pennant has
            // a front on both sides.
            cable.Faces.Add(new Face([c, b, a], paint, new SmoothGroup()));
        }
        return Single("CableAS", cable.Add(PaperBalloon.Pair(300, 30, 14)));
    }

    /// <summary>Paper suns with a lamp inside, still burning in the morning.</summary>
    public static ModelData Lanterns(string name, float half, float sag, int count)
    {
        // One step more than there are lanterns leaves exactly count points between the two ends;
        // with count 0 the cable is straight and bare.
        var line = Line(half, sag, count + 1);
        var cable = Tube(Iron, 1.6f, 3, line);
        for (int i = 1; i <= count; i++)
        {
            // Even lanterns hang 34 below the cable and odd ones 22. The wire ends 14 above the
            // lantern's origin, where its profile closes, so it is 20 or 8 long.
            var at = line[i] - new Vector3(0, i % 2 == 0 ? 34 : 22, 0);
            cable.Add(Tube(Iron, .8f, 3, line[i], at + new Vector3(0, 14, 0)));
            cable.Add(Lathe(i % 3 == 0 ? Vermilion : LanternPaper, 8, (0, -15), (9, -11), (14, 0), (9, 11), (0, 14)).Move(at));
            cable.Add(Lathe(Brass, 8, (4, -17), (6, -13), (0, -12)).Move(at));
        }
        return Single(name, cable.Add(PaperBalloon.Pair(half, 36, 14)));
    }

    /// <summary>
    /// A paper lantern that somebody let go on the eve of the festival, with the city's leaf cut into it. It still hovers.
    /// </summary>
    public static ModelData SkyLantern()
    {
        var lantern = Lathe(Glow, 8, (15, -34), (23, -20), (27, 8), (24, 32), (13, 44), (0, 47));
        // Keeps about 1 outside the paper, which is some 23.7 wide at height -15 against 24.6
        // here; a smaller radius would sink the band into it.
        lantern.Add(Lathe(Vermilion, 8, (24.6f, -15), (27.4f, -4), (28, 6), (27.4f, 14)));
        lantern.Add(Lathe(Brass, 8, (12, -37), (16.5f, -37), (16.5f, -32), (12, -32)));
        lantern.Add(Tube(Iron, .8f, 3, new(0, -36, 0), new(0, -70, 0)));
        lantern.Add(SymHull(Cloth, 1, new(7, -70, -1), new(7, -70, 1), new(1, -96, -1), new(1, -96, 1)));
        return Single("Ebox", lantern);
    }

    /// <summary>A board with the programme of the festival, on two balloons; it looks towards -z.</summary>
    public static ModelData Board()
    {
        var frame = Box(Brass, 3, 0, 0, -9, 240, 84, 12).Add(PaperBalloon.Pair(92, 46, 30).Move(0, 42, -9), Box(Vermilion, 1, 0, 0, -2.4f, 226, 70, 3));
        var board = Box(Vermilion, 1, 0, 0, -15.6f, 226, 70, 3);
        // The middle plate, i == 2, lies at x 0 and is larger than its neighbours. All reach back
        // to z -16.6, half a unit into the board's face at -17.1, so that no gap shows.
        for (int i = 0; i < 5; i++) board.Add(Box(i == 2 ? Flame : Cloth, .5f, -84 + i * 42, i == 2 ? 4 : -4, -17.6f, i == 2 ? 30 : 22, i == 2 ? 44 : 20, 2));
        return Pieces("PancarteH", ("Frame", frame), ("SignAd", board));
    }

    /// <summary>Its arm reaches over the road, towards -x.</summary>
    public static ModelData TrafficLight()
    {
        var light = Lathe(Stone, 8, (13, 0), (13, 16), (7, 22), (0, 22));
        light.Add(Tube(Verdigris, 4, 6, new(0, 18, 0), new(0, 118, 0), new(-8, 134, 0), new(-26, 142, 0), new(-88, 142, 0)));
        light.Add(Lathe(Brass, 8, (6, 136), (3, 150), (0, 166)));
        foreach (float x in (ReadOnlySpan<float>)[-56, -86])
        {
            light.Add(Box(Dark, 2, x, 124, 0, 15, 38, 11));
            for (int i = 0; i < 3; i++)
            {
                // A lathe turns its profile about y; RotX(-90) points that axis to -z, out of the
                // box's face at -5.5. From the top the lenses sit at 135, 123.5 and 112, and only
                // the middle one is dark.
                light.Add(Lathe(i == 0 ? Stop : i == 2 ? Go : Dark, 8, (0, 0), (4.6f, 0), (4, 2), (0, 2.6f)).RotX(-90).Move(x, 135 - i * 11.5f, -5.6f));
            }
        }
        return Single("TrafficLight", light);
    }

    /// <summary>Warm water for the roofs: two pipes with their loops, 520 long, on low feet.</summary>
    public static ModelData Pipes()
    {
        var pipes = new Solid();
        foreach (var (z, radius, paint) in (ReadOnlySpan<(float, float, Paint)>)[(-14, 13, Verdigris), (18, 9, Brass)])
        {
            pipes.Add(Tube(paint, radius, 8, new(-260, 4, z), new(-250, 26, z), new(-60, 26, z), new(-46, 58, z), new(46, 58, z), new(60, 26, z), new(250, 26, z), new(260, 4, z)));
            // The ring's inner radius is the pipe's own. RotZ(90) lays it along x, and the four
            // places lie on the level stretches at height 26, clear of the loop between -60 and
            // 60.
            foreach (float x in (ReadOnlySpan<float>)[-216, -120, 120, 216])
                pipes.Add(Lathe(Iron, 8, (radius, -4), (radius + 4, -4), (radius + 4, 4), (radius, 4)).RotZ(90).Move(x, 26, z));
        }
        // The feet end at 5 + 8 = 13, just where the thick pipe's underside lies (26 - 13); change
        // its height or radius and they must follow.
        foreach (float x in (ReadOnlySpan<float>)[-180, -80, 80, 180]) pipes.Add(Box(Iron, 1, x, 5, 0, 9, 16, 62));
        return Single("pipeline", pipes);
    }

    /// <summary>A kerb with trees in the middle of the avenue, 1100 long.</summary>
    public static ModelData Median()
    {
        var kerb = Box(Frieze, 3, 0, 0, 0, 1100, 40, 76);
        // Radius 38 is half the kerb's depth of 76, so the round ends run on flush from its sides
        // and add 38 to each end of the 1100.
        foreach (float x in (ReadOnlySpan<float>)[-550, 550]) kerb.Add(Lathe(Frieze, 12, (38, -20), (38, 20), (0, 20)).Move(x, 0, 0));
        kerb.Add(Box(Lawn, 0, 0, 20.5f, 0, 1086, 2, 62));
        var trees = new Grove(71);
        for (int i = 0; i < 11; i++) trees.Crown(new Vector3(-500 + i * 100, 38, i % 2 * 16 - 8), 22, 5);
        return ModelData.Of("Border", Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(kerb)), (SurfaceKind.Foliage, trees.ToMesh())));
    }

    /// <summary>An iron hedge round a square, 700 along z.</summary>
    public static ModelData Hedge()
    {
        const float half = 350;
        var fence = new Solid();
        for (int i = 0; i <= 7; i++) fence.Add(Box(Stone, 1, 0, 36, -half + i * 100, 16, 72, 16), Lathe(Brass, 6, (7, 72), (5, 80), (0, 92)).Move(0, 0, -half + i * 100));
        for (int i = 0; i < 35; i++)
        {
            // Starts 10 past a post and goes on by 20, so five bars fit each gap of 100 and the
            // nearest stay clear of the posts, which reach 8 from their middle. The factor 1.26 is
            // close to a fifth of a full turn, so the wave of the tops repeats with each gap, from
            // 62 down to about 51.
            float z = -half + 10 + i * 20;
            fence.Add(Tube(Iron, 1.3f, 3, new Vector3(0, 6, z), new Vector3(0, 56 + 6 * MathF.Cos(i * 1.26f), z)));
        }
        foreach (float y in (ReadOnlySpan<float>)[12, 48]) fence.Add(Box(Iron, 0, 0, y, 0, 3, 4, half * 2));
        var leaves = new Grove(72).Drift(new(12, 4, -half), new(12, 4, half), 60, 90, 14);
        return ModelData.Of("fence", Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(fence)), (SurfaceKind.Foliage, leaves.ToMesh())));
    }

    /// <summary>The long rail at the end of the avenue.</summary>
    public static ModelData LongRail()
    {
        const float half = 800;
        var rail = new Solid();
        for (int i = 0; i <= 16; i++) rail.Add(Block(Stone, 1, (-half + i * 100, -14, 0, 20, 16), (-half + i * 100, 24, 0, 12, 9)));
        // At z -6 the rails are partly sunk into the posts, which narrow upwards: their front lies
        // near -6.3 at the lower rail and -5.1 at the upper.
        foreach (float y in (ReadOnlySpan<float>)[4, 17]) rail.Add(Box(Brass, .6f, 0, y, -6, half * 2, 5, 4));
        return Single("guardRail", rail);
    }

    /// <summary>
    /// The root has parent -1 and no mesh; each piece hangs from it by index 0, so the root must
    /// stay first in the list.
    /// </summary>
    private static ModelData Pieces(string name, params (string Name, Solid Shape)[] pieces) =>
        new([new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One),
            .. pieces.Select(p => new NodeData(p.Name, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, Kit.Mesh.From(p.Shape).ToData()))], []);

    private static ModelData Single(string name, Solid solid) => ModelData.Of(name, Kit.Mesh.From(solid).ToData());
}
