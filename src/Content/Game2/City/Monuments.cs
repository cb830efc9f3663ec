/*
 * Builds larger city pieces in code, from an arch to a water tank. Each public method works alone
 * and keeps no state: it adds shapes to one Solid, mirrors or repeats them in loops over signs and
 * angles, and hands back named ModelData. The arch, the hall and the road also fill a Grove and
 * end in WithLeaves; the others turn their Solid into a single mesh. Sizes named half, inner,
 * outer or deep are measured from the middle, so the full width is twice as much.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.City.GardenCityPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.City;

/// <summary>Places in the far half of the city: the arch, the fountains, the market halls, the high road, and what works there.</summary>
internal static class Monuments
{
    private static readonly Paint Flame = new(0xFFD070, .5f, 0, .5f);

    /// <summary>The arch that the parade would have gone through: one can fly through it too. Its way runs along z.</summary>
    public static ModelData Arch()
    {
        const float inner = 330, outer = 520, spring = 330, deep = 110;
        // One outline serves for wall and opening: the way through is open at the ground, so the
        // line runs round the outside, then up and over the inner edge.
        var outline = new List<Vector2> { new(-outer, -20), new(-outer, 800), new(outer, 800), new(outer, -20), new(inner, -20), new(inner, spring) };
        // Eleven points at steps of 15 degrees, right to left. Steps 0 and 12 would repeat the two
        // points at the height of spring, which are added by hand. The top comes at 330 + 330 *
        // .92 = 633.6.
        for (int i = 1; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 12);
            outline.Add(new Vector2(cos * inner, spring + sin * inner * .92f));
        }
        outline.Add(new Vector2(-inner, spring));
        outline.Add(new Vector2(-inner, -20));
        var arch = Extrude(Stone, deep * 2, 4, [.. outline]);
        foreach (float z in (ReadOnlySpan<float>)[-1, 1])
        {
            float face = z * deep;
            arch.Add(Solid.Box(Frieze, 4, 0, 770, face, outer * 2 + 50, 60, 40));
            foreach (float x in (ReadOnlySpan<float>)[-1, 1])
            {
                arch.Add(Lathe(White, 10, (38, 40), (30, 60), (28, 560), (40, 600), (46, 620), (0, 620)).Move(x * (inner + outer) / 2, 0, face + z * 26));
                arch.Add(Solid.Box(Frieze, 4, x * (inner + outer) / 2, 12, face + z * 26, 120, 64, 70));
            }
            arch.Add(Solid.Box(Frieze, 3, 0, 690, face, outer * 2 + 16, 26, 24), Solid.Box(Brass, 2, 0, 806, face, outer * 2 + 60, 12, 52));
            foreach (float x in (ReadOnlySpan<float>)[-232, 232])
            {
                arch.Add(Extrude(Vermilion, 2, 0, new(x - 34, 680), new(x + 34, 680), new(x + 34, 500), new(x, 470), new(x - 34, 500)).Move(0, 0, face + z * 16));
                arch.Add(Lathe(Cloth, 10, (0, 0), (20, 0), (0, 3)).RotX(z * 90).Move(x, 600, face + z * 18));
            }
            // The keystone carries the sun.
            arch.Add(Lathe(Flame, 14, (0, 0), (62, 0), (50, 16), (0, 24)).RotX(z * 90).Move(0, spring + inner * .92f + 50, face + z * 4));
            for (int i = 0; i < 9; i++)
            {
                // Nine rays spread from -1.44 to 1.44 radians, about 82 degrees to each side of
                // upright. They start 70 from the sun's centre, just outside its radius of 62, and
                // repeat the sum for its height, so both must move together.
                var (sin, cos) = MathF.SinCos((i - 4) * .36f);
                arch.Add(
                    Tube(
                        Brass, t => 9 * (1 - t * .8f), 4, new Vector3(sin * 70, spring + inner * .92f + 50 + cos * 70, face + z * 8),
                        new Vector3(sin * 128, spring + inner * .92f + 50 + cos * 128, face + z * 8)));
            }
        }
        var woods = new Grove(81);
        // The z term gives -30 and 30 in turn, so the crowns stand in a zigzag from x = -480 to
        // 466.
        for (int i = 0; i < 12; i++) woods.Crown(new Vector3(-outer + 40 + i * 86, 850, i % 2 * 60 - 30), 50, 9);
        return WithLeaves("Arcdetriomphe", arch, woods);
    }

    /// <summary>Three basins, one above the other, that run over.</summary>
    public static ModelData Fountain()
    {
        var fountain = Lathe(Frieze, 20, (240, -10), (240, 34), (224, 42), (214, 34), (214, 18), (0, 18));
        fountain.Add(Lathe(Pool, 20, (214, 30), (0, 30)));
        fountain.Add(Lathe(Stone, 12, (46, 18), (30, 60), (26, 110), (40, 130), (120, 150), (128, 164), (116, 160), (0, 158)));
        fountain.Add(Lathe(Pool, 16, (116, 161), (0, 161)));
        fountain.Add(Lathe(Stone, 10, (22, 158), (16, 220), (60, 240), (64, 250), (56, 247), (0, 246)), Lathe(Brass, 8, (14, 246), (8, 300), (26, 322), (0, 350)));
        var water = new Paint(0xDCEEFF, .9f, 0, .25f);
        for (int i = 0; i < 16; i++)
        {
            float turn = i * 22.5f;
            // Starts at the lip of the middle basin and ends at 32, just above the lowest water at
            // 30, so a change to either basin must be followed here.
            fountain.Add(Tube(water, 3.4f, 4, Curve(3, new Vector3(0, 162, 126), new(0, 150, 150), new(0, 92, 168), new(0, 32, 176))).RotY(turn));
            // Half as many from the top bowl. The extra 11 degrees put them about midway between
            // the lower streams, which are 22.5 apart.
            if (i % 2 == 0) fountain.Add(Tube(water, 2.4f, 4, Curve(3, new Vector3(0, 249, 63), new(0, 240, 78), new(0, 200, 90), new(0, 162, 95))).RotY(turn + 11));
        }
        return ModelData.Of("FountainA", Kit.Mesh.From(fountain).ToData());
    }

    /// <summary>A market hall: three vaults of brass and glass on white arcades, 900 along x.</summary>
    public static ModelData Hall()
    {
        const float half = 450, deep = 300, wall = 190;
        var hall = Solid.Box(Frieze, 4, 0, 4, 0, half * 2 + 40, 34, deep * 2 + 40);
        hall.Add(Solid.Box(WhiteWall, 2, 0, wall / 2, 0, half * 2, wall, deep * 2));
        foreach (float z in (ReadOnlySpan<float>)[-1, 1])
        {
            // Turned round on the +z side, so that the same face of the arcade looks outwards on
            // both.
            hall.Add(HouseFront.Arches(Stone, -half + 10, half - 10, 20, 170, 6, 12, 30).RotY(z < 0 ? 0 : 180).Move(0, 0, z * (deep + 6)));
            hall.Add(Solid.Box(Brass, 2, 0, wall + 6, z * deep, half * 2 + 24, 14, 26));
        }
        for (int i = -1; i <= 1; i++)
        {
            var vault = new Vector2[11];
            for (int k = 0; k < vault.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * k / (vault.Length - 1));
                // Half an ellipse from right to left, its two ends at wall height. Vaults are 288
                // wide and 300 apart, which leaves 12 between them.
                vault[k] = new Vector2(cos * 144, wall + sin * 150);
            }
            hall.Add(Extrude(BlueGlass, deep * 2 - 8, 0, vault).Move(i * 300, 0, 0));
            foreach (float z in (ReadOnlySpan<float>)[-deep, -deep / 3, deep / 3, deep])
            {
                // Scaled about the vault's own middle before the shift by i * 300, or the outer
                // ribs would slide off their vaults. A rib reaches 146.9 by 154.5 where the glass
                // has 144 by 150.
                var rib = Array.ConvertAll(vault, v => new Vector3(v.X * 1.02f + i * 300, wall + (v.Y - wall) * 1.03f, z));
                hall.Add(Tube(Brass, 9, 5, rib));
            }
        }
        var garland = new Grove(83);
        foreach (float z in (ReadOnlySpan<float>)[-deep - 30, deep + 30])
            garland.Row(new(-half, wall + 20, z), new(half, wall + 20, z), 70, 30, 8);
        return WithLeaves("BuildWareHouse", hall, garland);
    }

    /// <summary>The high road that crosses the avenue far above it; it runs along z.</summary>
    public static ModelData HighRoad()
    {
        const float half = 1500, deck = 560;
        var road = Solid.Box(Stone, 6, 0, deck, 0, 260, 44, half * 2);
        // Runs from 581 to 587, so it starts 1 inside the deck, whose top is 582, and the two tops
        // do not share a plane.
        road.Add(Solid.Box(Pavement, 0, 0, deck + 24, 0, 220, 6, half * 2));
        foreach (float x in (ReadOnlySpan<float>)[-124, 124]) road.Add(Solid.Box(Frieze, 2, x, deck + 38, 0, 12, 34, half * 2));
        foreach (float z in (ReadOnlySpan<float>)[-1380, -460, 460, 1380])
        {
            // Shaft, head and deck overlap by 2: the shaft ends at 470 and the head begins at 468,
            // then reaches 540 where the deck's underside is 538.
            road.Add(Block(Stone, 4, (0, -20, z, 170, 90), (0, deck - 90, z, 90, 60)), Block(Stone, 4, (0, deck - 92, z, 90, 60), (0, deck - 20, z, 250, 200)));
        }
        for (int i = 0; i < 3; i++)
        {
            float from = -1380 + i * 920;
            var line = new Vector3[9];
            for (int k = 0; k < line.Length; k++)
            {
                // t runs from -1 to 1 over nine points. The line is at 534 in mid-span and falls
                // to 474 at its ends, 40 from the middle of each pier.
                float t = k / 4f - 1;
                line[k] = new Vector3(0, deck - 26 - 60 * t * t, from + 460 + t * 420);
            }
            foreach (float x in (ReadOnlySpan<float>)[-90, 90]) road.Add(Tube(Brass, 8, 5, Array.ConvertAll(line, p => p with { X = x })));
        }
        var woods = new Grove(84);
        foreach (float x in (ReadOnlySpan<float>)[-108, 108]) woods.Row(new(x, deck + 56, -half), new(x, deck + 56, half), 110, 34, 7);
        return WithLeaves("Highway", road, woods);
    }

    /// <summary>What carries a crane from the street up to the roofs.</summary>
    public static ModelData CraneFoot()
    {
        const float height = 1012, step = 92;
        var foot = Solid.Box(Stone, 4, 0, 10, 0, 150, 40, 150);
        foreach (float x in (ReadOnlySpan<float>)[-24, 24])
            foreach (float z in (ReadOnlySpan<float>)[-24, 24]) foot.Add(Beam(Vermilion, new(x, 20, z), new(x, height, z), 6));
        for (int i = 0; i < 10; i++)
        {
            float y = 60 + i * step;
            // s flips at each step, so a brace starts at the corner where the one below ended. Ten
            // steps of 92 from 60 end at 980, below the legs' top at 1012.
            int s = i % 2 == 0 ? 1 : -1;
            foreach (float side in (ReadOnlySpan<float>)[-24, 24])
            {
                foot.Add(
                    Beam(Vermilion, new(-24 * s, y, side), new(24 * s, y + step, side), 3.5f),
                    Beam(Vermilion, new(side, y, 24 * s), new(side, y + step, -24 * s), 3.5f));
            }
        }
        return ModelData.Of("Crane foot", Kit.Mesh.From(foot).ToData());
    }

    /// <summary>As high as the roofs; its arm lies along x, far above who stands there.</summary>
    public static ModelData Crane()
    {
        const float height = 420;
        var crane = Solid.Box(Stone, 3, 0, 12, 0, 96, 24, 96);
        foreach (float x in (ReadOnlySpan<float>)[-22, 22])
            foreach (float z in (ReadOnlySpan<float>)[-22, 22]) crane.Add(Beam(Vermilion, new(x, 20, z), new(x, height, z), 5));
        for (int i = 0; i < 8; i++)
        {
            // Eight steps of 49 from 24 end at 416, just under the legs' top, so a new height
            // needs a new step or count.
            float y = 24 + i * 49;
            int s = i % 2 == 0 ? 1 : -1;
            crane.Add(Beam(Vermilion, new(-22 * s, y, -22), new(22 * s, y + 49, -22), 3), Beam(Vermilion, new(-22 * s, y, 22), new(22 * s, y + 49, 22), 3));
            crane.Add(Beam(Vermilion, new(-22, y, 22 * s), new(-22, y + 49, -22 * s), 3), Beam(Vermilion, new(22, y, 22 * s), new(22, y + 49, -22 * s), 3));
        }
        crane.Add(Beam(Vermilion, new(-150, height + 4, -12), new(430, height + 4, -12), 5), Beam(Vermilion, new(-150, height + 4, 12), new(430, height + 4, 12), 5), Beam(Vermilion, new(-90, height + 34, 0), new(420, height + 26, 0), 5));
        // The struts leave the two lower bars in turn and meet the upper one at z = 0. The last
        // runs from x = 384 to 406, inside that bar's end at 420.
        for (int i = 0; i < 12; i++) crane.Add(Beam(Vermilion, new(-100 + i * 44, height + 4, i % 2 * 24 - 12), new(-78 + i * 44, height + 31, 0), 2.5f));
        crane.Add(Solid.Box(White, 2, 30, height - 18, 0, 36, 40, 40), Solid.Box(Iron, 2, -128, height - 14, 0, 48, 44, 40));
        // Ropes as thick as can be seen from the roofs, where the arm is above the picture: the load would float.
        crane.Add(Tube(Iron, 3.2f, 5, new(330, height, 0), new(330, height - 146, 0)), Solid.Box(Brass, 2, 330, height - 148, 0, 16, 18, 12), Solid.Box(Cloth, 2, 330, height - 214, 0, 70, 44, 44));
        foreach (float x in (ReadOnlySpan<float>)[-33, 33])
        {
            // The four ropes end at 227, 1 below the load's top, and 2 inside its edges, so they
            // meet the cloth without a gap.
            foreach (float z in (ReadOnlySpan<float>)[-20, 20])
                crane.Add(Tube(Iron, 2, 4, new(330, height - 152, 0), new(330 + x, height - 193, z)));
        }
        return ModelData.Of("crane", Kit.Mesh.From(crane).ToData());
    }

    /// <summary>Water for the gardens, in a copper drum on legs. Bursts into three pieces.</summary>
    public static ModelData Tank()
    {
        var tank = new Solid();
        // One leg, repeated at turns of 60 degrees. It leans from 40 out to 30 out, and its top at
        // 64 ends inside the drum.
        for (int i = 0; i < 6; i++) tank.Add(Beam(Iron, new Vector3(0, 0, 40), new Vector3(0, 64, 30), 6).RotY(i * 60));
        tank.Add(Lathe(Verdigris, 14, (0, 52), (30, 56), (46, 66), (46, 128), (30, 150), (0, 158)));
        // The hoops start and end on the drum's radius of 46, so they fit only where its side is
        // straight, from 66 to 128.
        foreach (float y in (ReadOnlySpan<float>)[72, 98, 124]) tank.Add(Lathe(Brass, 14, (46, y - 2), (48.5f, y), (46, y + 2)));
        tank.Add(Tube(Brass, 4, 6, new(0, 54, 0), new(0, 20, 0), new(26, 8, 0), new(60, 6, 0)));
        tank.Add(Solid.Box(Vermilion, .6f, 0, 98, -46.4f, 26, 20, 2));
        return ModelData.Of("TankVille", Kit.Mesh.From(tank).ToData());
    }

    /// <summary>
    /// Puts both in one model as two surfaces, so that the leaves keep a kind of their own.
    /// </summary>
    private static ModelData WithLeaves(string name, Solid solid, Grove leaves) =>
        ModelData.Of(name, Kit.Mesh.ToData((SurfaceKind.Solid, Kit.Mesh.From(solid)), (SurfaceKind.Foliage, leaves.ToMesh())));
}
