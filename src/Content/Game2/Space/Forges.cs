/*
 * Builds the models for the burning world: a burst moon, a crucible, a warship for either side and
 * the shots they fire. Solid shapes go into meshes and light into an Air, and SightParts.Finish
 * joins the two; the salvo is light alone and becomes a glowing mesh directly. The methods don't
 * call one another and keep nothing between calls, so their order is free.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>Over the world of fire the chain itself is cast, and ships fight over it.</summary>
internal static class Forges
{
    private static readonly Paint Crust = new(0x3E3436, .35f, .1f, 0, Surfaces.Rock, 70);
    private static readonly Paint Melt = new(0xFF7424, .5f, 0, .30f);
    private static readonly Paint Rebel = new(0x9FB4C8, .6f, .3f, 0, Surfaces.HullPanels, 60);
    private static readonly Vector3 Fire = new(1, .32f, .07f);

    /// <summary>A moon that burst: its crust floats round the heart.</summary>
    public static MeshData BurstMoon()
    {
        var parts = new List<Mesh> { Skin.Boulder(Melt, 5, new Vector3(165)).ToMesh() };
        const int plates = 15;
        for (int i = 0; i < plates; i++)
        {
            // Steps y evenly from .93 down to -.93 while i * 2.39996 turns by the golden angle,
            // which spreads the plates over the sphere without rows. The half step keeps y off the
            // poles, so the root stays above zero.
            float y = 1 - (i + .5f) * 2 / plates, flat = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            var way = new Vector3(flat * cos, y, flat * sin);
            // A few have gone farther than the others.
            float far = i % 5 == 2 ? 390 : 215 + i % 4 * 14;
            // Taking away 45 percent of the extent along way leaves a slab that faces the heart.
            // This has to come before Move, because the warp measures from the plate's own middle.
            parts.Add(
                Skin.Boulder(Crust, 60 + i, new Vector3(104, 96, 100) * (i % 5 == 2 ? .62f : 1), 2)
                .Warp(p => p - way * Vector3.Dot(p, way) * .45f).Move(way * far).ToMesh());
        }
        return SightParts.Finish(70, new Air().Ball(Vector3.Zero, 330, Fire, .22f, 2).Ball(Vector3.Zero, 250, Fire, .3f, 2), [.. parts]);
    }

    /// <summary>A crucible between its cranes. One looks down into the melt, which runs out over its lip.</summary>
    public static MeshData Crucible()
    {
        // Pairs are radius and height: up the outer wall, over the rim at 66 and down inside to
        // 10, where the wall stops. The melt at 24 to 26 covers that opening.
        var pot = Solid.Lathe(Hull, 20, (0, -150), (90, -140), (165, -60), (180, 40), (192, 48), (192, 66), (166, 66), (158, 30), (150, 10));
        pot.Add(Solid.Lathe(Melt, 20, (156, 24), (0, 26)), Solid.Lathe(Red, 20, (184, 0), (190, 2), (190, 18), (184, 20)));
        for (int i = 0; i < 4; i++)
        {
            var crane = Solid.Box(Hull, 4, 250, 20, 0, 60, 150, 70).Add(Solid.Beam(Pale, new(240, 90, 0), new(120, 170, 0), 18), Solid.Beam(Core, new(122, 168, 0), new(122, 50, 0), 7));
            crane.Add(Solid.Box(Cabins, 2, 256, 108, 0, 44, 30, 46), Solid.Box(Beacon, 0, 120, 184, 0, 9, 9, 9), Solid.Beam(Deck, new(180, -20, 0), new(232, -20, 0), 34));
            // Built on the x axis and then turned to 45, 135, 225 and 315 degrees, the cranes
            // leave the -z side free for the melt that pours there.
            pot.Add(crane.RotY(45 + i * 90));
        }
        pot.Add(Solid.Tube(Melt, t => 17 - 9 * t, 7, Solid.Curve(4, new Vector3(0, 40, -150), new(0, 60, -200), new(0, -40, -250), new(0, -330, -270), new(0, -700, -275))));
        var air = new Air().Disc(new(0, 42, 0), Vector3.UnitY, 250, Fire, 1.1f).Shaft(new(0, 20, 0), new(0, 330, 0), 270, 130, Fire, .5f).Shaft(new(0, 60, -240), new(0, -760, -275), 90, 50, Fire, 1.1f);
        return SightParts.Finish(60, air, Mesh.From(pot, 0, .2f));
    }

    /// <summary>Long, red and of iron; or pale, of those who fight for their world.</summary>
    public static MeshData Frigate(bool isRebel)
    {
        var (main, other) = isRebel ? (Rebel, Paint.Hex(0x2E6AB0)) : (Hull, Paint.Hex(0x9A2A22));
        var mark = main with { Color = other };
        var ship = Solid.SymHull(main, 4, new(34, 0, -190), new(44, 6, -60), new(12, 0, 230), new(22, 30, -170), new(18, 28, 20), new(20, -26, -170), new(14, -22, 60));
        ship.Add(Solid.SymHull(mark, 2, new(8, 28, -160), new(8, 28, -40), new(4, 62, -170), new(4, 54, -120)));
        ship.Add(Solid.Extrude(mark, 9, 2, new(30, -150), new(120, -210), new(128, -170), new(40, -40)).RotX(90).Both());
        // The barrels reach out to +x and slightly forward, on this side only. Their mounts drop
        // from 26 to 20 as z grows, following the hull down to the bow.
        for (int i = 0; i < 3; i++) ship.Add(Solid.Prism(Pale, 8, 13, 10, 12, 1).Add(Solid.Beam(Pipe, new(0, 8, 0), new(44, 12, 16), 5)).Move(14, 26 - i * 3, i * 56 - 30));
        ship.Add(Solid.Box(Cabins, 2, 0, 38, -84, 30, 20, 40));
        var jet = isRebel ? new Vector3(.3f, .7f, 1) : FurnaceLight;
        var air = new Air();
        foreach (float x in new[] { -18f, 18 }) air.Shaft(new(x, 0, -176), new(x, 0, -340), 32, 6, jet, 3);
        return SightParts.Finish(40, air, Mesh.From(ship, 0, .2f));
    }

    /// <summary>A salvo along x, and where it strikes.</summary>
    public static MeshData Salvo(bool isRebel)
    {
        var light = isRebel ? new Vector3(.25f, .75f, 1) : new Vector3(1, .55f, .12f);
        var air = new Air();
        // Every bolt is 150 long and starts at the x where the last one ended, but 34 further
        // along z: 60 to 210, 210 to 360, and so on to 660, short of the burst near 780.
        for (int i = 0; i < 4; i++) air.Shaft(new(60 + i * 150, 20, i * 34 - 50), new(210 + i * 150, 14, i * 34 - 48), 9, 9, light, 5, 2);
        air.Ball(new(780, 0, 0), 62, new(1, .6f, .25f), 1.6f).Ball(new(770, 14, 20), 34, new(1, .9f, .7f), 2.6f);
        return air.ToMesh().ToData(SurfaceKind.Glow);
    }
}
