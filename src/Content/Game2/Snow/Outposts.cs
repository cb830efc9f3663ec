/*
 * Builds the level's guyed masts and its bunker out of simple solids and bakes them into model
 * data. Each method gathers its solids, shades them through Site.Shaded and converts the result;
 * they share no state. A mast hangs down from its pivot, so nearly all of its heights are
 * negative, and its head is a second node at that same pivot. The bunker is one mesh, joined from
 * steel and snow.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>What watches over the oil: masts and bunkers, black and signal red like the rigs.</summary>
public static class Outposts
{
    /// <summary>
    /// "Antenna1Prefab", "Antenna2Prefab": a guyed mast. Its pivot is the head, high up, as the placed heights want it; the foot is far
    /// below.
    /// </summary>
    public static ModelData Mast(string name, float height, bool hasDish)
    {
        var mast = new Solid();
        // The mast's radius at a height: 3 down to 80% of the way, then widening to 6 at y =
        // -height and 7 at the foot of a mast of 300.
        float Half(float y) => 3 + 3 * MathF.Max(0, -y / height - .8f) * 5;
        // Starts 20 below the nominal height, so the foot reaches into the ground. The last
        // section is cut off at -6, under the head's box.
        for (float y = -height - 20; y < -6; y += height / 9)
        {
            float next = MathF.Min(y + height / 9, -6);
            for (int i = 0; i < 3; i++)
            {
                Vector3 At(int corner, float at) =>
                    new(Half(at) * MathF.Cos(corner * MathF.Tau / 3), at, Half(at) * MathF.Sin(corner * MathF.Tau / 3));
                // The + 1 keeps the lowest section, which starts below -height, at index 0. White
                // then falls on sections 0, 3, 6 and 9, with two red ones between.
                var paint = (int)((y + height) / (height / 9) + 1) % 3 == 0 ? SnowPaints.White : SnowPaints.Signal;
                mast.Add(Tube(paint, .9f, 3, At(i, y), At(i, next)));
                // Corner 3 is a full turn and so falls on corner 0, which closes the lattice
                // without a modulo.
                mast.Add(Tube(paint, .5f, 3, At(i, y), At(i + 1, next)));
            }
        }
        for (int i = 0; i < 3; i++)
        {
            // 2.094 is a third of a turn in radians, so the three guys pull evenly.
            var outward = new Vector3(MathF.Cos(i * 2.094f + .5f), 0, MathF.Sin(i * 2.094f + .5f));
            mast.Add(
                Tube(Palette.Cable, .35f, 3, new Vector3(0, -height * .15f, 0), outward * height * .42f - Vector3.UnitY * (height + 10)));
        }
        var head = new Solid().Add(Box(SnowPaints.Iron, .5f, 0, 0, 0, 9, 9, 9), Tube(SnowPaints.Lattice, .5f, 3, new(0, 4, 0), new(0, 34, 0)), Box(Palette.TailLight, 0, 0, 35, 0, 2, 2, 2));
        if (hasDish) head.Add(Lathe(SnowPaints.White, 12, (0, 4), (12, 7), (20, 14), (19, 14.6f), (11, 8.4f), (0, 5.6f)).RotX(70), Tube(SnowPaints.Signal, .6f, 3, new(0, 4, 0), new(0, 8, 20)));
        else for (int i = 0; i < 4; i++) head.Add(Tube(SnowPaints.White, .7f, 3, new(-14 + i, 10 + i * 6, 0), new(14 - i, 10 + i * 6, 0)));
        return new ModelData(
        [
            new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, Site.Shaded(mast, 6).ToData()),
            new NodeData("Head", 0, Vector3.Zero, Quaternion.Identity, Vector3.One, Site.Shaded(head, 6).ToData()),
        ], []);
    }

    /// <summary>"BunkerPrefab": a bow of steel that parts the drifts, with one lit slit. It looks to +z.</summary>
    public static ModelData Bunker()
    {
        var bunker = SymHull(SnowPaints.Tar, 1.4f,
            new(0, -14, 74), new(46, -14, 20), new(52, -14, -44), new(30, -14, -60),
            new(0, 16, 58), new(38, 20, 16), new(43, 22, -38), new(24, 22, -52),
            new(0, 30, 20), new(26, 36, -4), new(28, 36, -32));
        // This band and the slit after it stand slightly proud of the hull; their points at z = 40
        // lie inside it, so no back shows.
        bunker.Add(SymHull(SnowPaints.Signal, .6f, new(0, 20, 54), new(39, 23, 13), new(0, 23, 53), new(38.4f, 26, 12), new(0, 20, 40), new(0, 23, 40)));
        bunker.Add(SymHull(SnowPaints.Hot, 0, new(0, 14, 60), new(40, 17, 17), new(0, 17, 58.6f), new(39.4f, 20, 16), new(0, 14, 40), new(0, 17, 40)));
        bunker.Add(Lathe(SnowPaints.Iron, 10, (13, 34), (13, 42), (9, 47), (0, 48)).Move(0, 0, -16));
        foreach (int side in (int[])[-1, 1]) bunker.Add(Tube(SnowPaints.Iron, 1.8f, 5, new(side * 5, 43, -6), new(side * 5, 45, 34)));
        bunker.Add(Tube(SnowPaints.Lattice, .6f, 3, new(22, 34, -40), new(22, 92, -40)));
        var snow = SymHull(SnowPaints.Snow, 1.5f, new(60, -14, 10), new(70, -14, -60), new(0, -14, -130), new(47, 14, -40), new(22, 37.5f, -44), new(28, 37.5f, -10), new(0, 20, -84), new(0, 37.5f, -50));
        // Snow is shaded apart, with shade 0, and only then joined to the steel.
        return ModelData.Of("BunkerPrefab", Kit.Mesh.Join(Site.Shaded(bunker, 16), Site.Shaded(snow, 16, shade: 0)).ToData());
    }
}
