/*
 * Builds the models for ice being hauled away: a netted berg, a loaded barge and a comet. All
 * three shape their ice with Skin.Boulder and one shared paint, add ironwork or light where
 * needed, and hand the parts to SightParts.Finish. The methods are independent and hold no state,
 * and the travelling ones face +z, so exhaust and tail run towards -z.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>The frozen world is carried off in pieces: netted bergs, barges full of ice, and what escapes as a comet.</summary>
internal static class IceHarvest
{
    private static readonly Paint Ice = new(0x8CC8EA, .85f, .2f, .03f, Surfaces.Ice, 90);

    /// <summary>A berg in a net whose knots are lamps.</summary>
    public static MeshData Berg()
    {
        var size = new Vector3(190, 170, 240);
        var berg = Skin.Boulder(Ice, 71, size, 3).Warp(p => p * (.86f + .26f * SpatialNoise.Ridges(p.X / 190, p.Y / 190, p.Z / 190, 3)));
        // The net is modelled round a ball of radius 1 and only stretched to the berg's size at
        // the end. A knot at (.9, .47, 0) so lands at about (171, 80, 0); sizes written here are
        // fractions, not stage units.
        var net = new Solid();
        for (int i = 0; i < 3; i++) net.Add(SightParts.Hoop(Core, 1, .016f, 20).RotX(90).RotY(i * 60));
        // A ring of radius .9 at height .45 lies almost exactly on the unit ball, since .81 +
        // .2025 is about 1. The knots below use the same radius at steps of 60 degrees, where the
        // upright hoops cross the upper ring.
        foreach (float y in new[] { -.45f, .45f }) net.Add(SightParts.Hoop(Core, .9f, .016f, 20).Move(0, y, 0));
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 3);
            net.Add(Solid.Box(i % 2 == 0 ? Lamp : Beacon, 0, cos * .9f, .47f, sin * .9f, .06f, .06f, .06f));
        }
        net.Add(Solid.Prism(Hull, 8, .16f, .11f, .13f, .01f).Move(0, .97f, 0), Solid.Prism(Red, 8, .07f, .05f, .1f, .01f).Move(0, 1.08f, 0));
        return SightParts.Finish(60, null, berg.ToMesh(), Mesh.From(net.Scale(size.X, size.Y, size.Z), 0, .2f));
    }

    /// <summary>Open ribs over blocks of ice, a house at the stern, fire behind it.</summary>
    public static MeshData Barge()
    {
        var ship = Solid.SymHull(Hull, 5, new(58, 0, -250), new(62, 0, 210), new(30, -46, -240), new(30, -46, 190), new(16, -4, 290));
        ship.Add(Solid.Box(Deck, 0, 0, 2, -20, 100, 4, 430));
        for (int i = 0; i < 6; i++)
        {
            float z = i * 78 - 180;
            ship.Add(
                Solid.Beam(i % 3 == 0 ? Red : Pale, new(-60, 0, z), new(-50, 66, z), 8),
                Solid.Beam(Pale, new(-50, 66, z), new(50, 66, z), 6),
                Solid.Beam(i % 3 == 0 ? Red : Pale, new(60, 0, z), new(50, 66, z), 8));
        }
        ship.Add(Solid.Box(Cabins, 3, 0, 36, -224, 92, 70, 46), Solid.Box(Red, 2, 0, 76, -226, 50, 12, 30), Solid.Box(Beacon, 0, 0, 86, -226, 8, 8, 8));
        var air = new Air();
        var blocks = new List<Mesh> { Mesh.From(ship, 0, .2f) };
        // Starting at -141 puts the five blocks midway between the six ribs, which start at -180
        // with the same step of 78. Change one spacing and the other must follow.
        for (int i = 0; i < 5; i++) blocks.Add(Skin.Boulder(Ice, 20 + i, new Vector3(47, 42, 42), 1).Move(new(0, 32, i * 78 - 141)).ToMesh());
        foreach (float x in new[] { -34f, 34 })
        {
            // The shallow disc is turned to face backwards and set just behind the hull's end at
            // -250, where it would otherwise be buried. The jet starts a little inside the hull.
            blocks.Add(Mesh.From(Solid.Lathe(Furnace, 10, (0, 0), (15, .1f)).RotX(-90).Move(x, -16, -252), 0));
            air.Shaft(new(x, -16, -240), new(x, -16, -420), 36, 8, new(.35f, .65f, 1), 2.6f);
        }
        return SightParts.Finish(40, air, [.. blocks]);
    }

    /// <summary>Flies along z, its tail behind it.</summary>
    public static MeshData Comet()
    {
        var air = new Air().Ball(Vector3.Zero, 120, new(.48f, .78f, 1), .9f, 2);
        // The tail begins at 160, ahead of the rock's nose at about 78, so the light wraps the
        // head before widening from 130 to 400.
        air.Shaft(new(0, 0, 160), new(0, 0, -1900), 130, 400, new(.36f, .68f, 1), 2.4f, 2);
        return SightParts.Finish(20, air, Skin.Boulder(Ice with { Emission = .16f }, 44, new Vector3(66, 56, 78)).ToMesh());
    }
}
