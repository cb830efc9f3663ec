/*
 * Builds the model of one enemy kind from hulls, lathes, spikes and curved blades. Build gathers
 * them in a single solid that runs back along z: four shrinking rings first, then head, teeth and
 * eyes, then fins and a jet. The solid hangs as "c0" under the root "fish", and that part name
 * must agree with the one MinionModels expects. Pieces that lie off the middle are drawn at
 * positive x and doubled with Both.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A fish: tall and thin, all jaw in front and all fins behind.</summary>
internal static class Fish
{
    private static readonly MinionPaints C = new(Armour(0xF0552A, .7f), Armour(0xF2E3C4, .6f), Palette.Brass, Lamp(0xFF3A30, .55f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("fish", null, Vector3.Zero);
        // Four rings of scales, each covering the front of the next.
        var body = new Solid();
        for (int i = 0; i < 4; i++)
        {
            // Half-height h runs 5.6, 4.88, 3.32, .92 and half-width w runs 3, 2.5, 2, 1.5. A ring
            // is up to 4.2 long but the step is 3.4, so the first one's flared rear, 3.45 wide,
            // laps over the next front at 2.5. A fifth ring would get a negative height.
            float z = 2 - i * 3.4f, h = 5.6f - i * i * .42f - i * .3f, w = 3 - i * .5f;
            body.Add(SymHull(i % 2 == 0 ? C.Shell : C.Second, .14f,
                new(0, h, z - .6f), new(w * .7f, h * .66f, z), new(w, 0, z), new(w * .7f, -h * .66f, z), new(0, -h, z - .6f),
                new(0, h * .96f + .7f, z - 4.2f), new(w * .9f, h * .6f, z - 4), new(w * 1.15f, 0, z - 4), new(w * .9f, -h * .6f, z - 4), new(0, -h * .96f - .5f, z - 4.2f)));
            body.Add(Box(C.Light, 0, w * 1.08f, h * .3f, z - 4.1f, .4f, h * .5f, .5f).Both());
        }
        // The head: brow and jaw stand open round the muzzle.
        body.Add(SymHull(C.Shell, .12f, new(0, 5.6f, 1.6f), new(2.6f, 4, 1.6f), new(3, 1.4f, 1.4f), new(0, 3.6f, 7.4f), new(1.2f, 2.8f, 7.2f), new(1.8f, 1.6f, 5.6f), new(0, 1.5f, 6.6f)).Plate(new(.6f, 1, .5f), .35f, .18f).Plate(new(-.6f, 1, .5f), .35f, .18f));
        body.Add(SymHull(C.Second, .12f, new(0, -5.4f, 1.4f), new(2.5f, -3.6f, 1.4f), new(2.8f, -1.2f, 1.2f), new(0, -3.8f, 7.8f), new(1.3f, -3, 7.4f), new(1.8f, -1.6f, 5.4f), new(0, -2.6f, 8)));
        body.Add(Lathe(C.Light, 10, (2, 0), (1.4f, .6f), (0, .9f)).RotX(90).Move(0, 0, 1.8f));
        for (int i = 0; i < 3; i++)
        {
            body.Add(Spike(C.Second, .36f, 5, new(.7f + i * .5f, 1.9f, 6.6f - i * 1.5f), new(.7f + i * .5f, .2f, 6.7f - i * 1.5f)).Both());
            body.Add(Spike(C.Trim, .36f, 5, new(.7f + i * .5f, -2.2f, 7 - i * 1.5f), new(.7f + i * .5f, -.5f, 7.1f - i * 1.5f)).Both());
        }
        body.Add(Eye(C, .95f).RotY(68).Move(2.7f, 2.7f, 3).Both());
        // Fins: a sail on the back, blades at the sides and the fork of the tail.
        Solid Fin(Paint paint, params Vector2[] line) => Blade(paint, .5f, .1f, t => 3.6f * (1 - t * .82f), Curve(3, line)).RotY(-90);
        // Fin draws in the xy plane and then turns by -90 degrees, so an x of -6 here ends up at z
        // -6. Roots step back by 2.3 and tips drop from 10.6 to 6.4.
        for (int i = 0; i < 4; i++) body.Add(Fin(i % 2 == 0 ? C.Second : C.Shell, new(-1 - i * 2.3f, 4), new(-2.4f - i * 2.3f, 8 - i * .8f), new(-6 - i * 2, 10.6f - i * 1.4f)));
        body.Add(Fin(C.Shell, new(-10, 1), new(-13, 5), new(-17, 9)), Fin(C.Shell, new(-10, -1), new(-13, -4), new(-16, -8)));
        var side = Hull(C.Second, .08f, new(2, 0, 0), new(2, -.4f, 0), new(2.2f, -.2f, -4), new(10.6f, -2.6f, -6), new(10.4f, -2.9f, -6.6f), new(8.4f, -2.2f, -9)).Seam(Vector3.UnitY, Vector3.UnitX, .4f, .14f, C.Shell);
        // The nozzle's mouth is at z -13.4 and it reaches 2.6 forward to -10.8, inside the last
        // ring, which ends at -12.4.
        body.Add(side.Both(), Jet(C.Second, 1.2f, 2.6f).Move(0, 0, -13.4f));
        rig.Add("c0", "fish", Vector3.Zero, body);
        return rig;
    }
}
