/*
 * Models the crab as a rig in which "c0" carries shell, legs, eyes and jets, and two pincers hang
 * from it as nodes of their own. Build places the right pincer at its shoulder and mirrors it for
 * the left. The jaws of a pincer share one solid, so the rig can only turn it as a whole about its
 * joint.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A crab: a broad shell on crooked legs, eyes on stalks, and two pincers that open and close.</summary>
internal static class Crab
{
    private static readonly MinionPaints C = new(Armour(0xD0341E, .68f), Armour(0x1D4C58, .6f, .3f), Palette.Brass, Lamp(0x58A8FF, .55f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("crab", null, Vector3.Zero);
        var body = SymHull(C.Second, .14f, new(0, -1.6f, 2), new(4, -1.4f, 1.4f), new(5.8f, 0, -2.6f), new(3.4f, -1.4f, -6), new(0, -1.6f, -7), new(4.6f, .6f, 1.4f), new(0, .6f, 2.4f));
        body.Add(SymHull(C.Shell, .16f, new(0, .4f, 3), new(4.4f, .2f, 2.2f), new(7.2f, .2f, -2), new(5, .4f, -6.4f), new(0, .4f, -7.6f), new(0, 4.9f, -1.4f), new(3.4f, 4.1f, -1.4f), new(0, 3.9f, -5.2f), new(2.6f, 3.3f, -5))
            .Plate(new(.7f, 1, .3f), .5f, .2f).Plate(new(-.7f, 1, .3f), .5f, .2f).Plate(new(0, 1, -.4f), .5f, .2f, C.Second));
        // The middle spike is set further out, since the shell is widest there, at z = -2.
        for (int i = 0; i < 3; i++) body.Add(Spike(C.Trim, .5f, 5, new(5 + (i == 1 ? 1.2f : 0), .6f, 1 - i * 3), new(7.4f + (i == 1 ? 1 : 0), 1.6f, .6f - i * 3.2f)).Both());
        // Legs that fold back in flight.
        for (int i = 0; i < 3; i++)
        {
            // Legs start at -.6, -2.8 and -5, and their knees draw in from x = 8.4 to 7.2 towards
            // the back. The lower part begins at the knee and covers the end of the tube.
            float z = -.6f - i * 2.2f;
            var leg = Tube(C.Shell, .55f, 6, new(4, -.8f, z), new(8.4f - i * .6f, 1.4f, z - 1.6f)).Add(Spike(C.Second, .6f, 6, new(8.4f - i * .6f, 1.6f, z - 1.6f), new(10.4f - i * .8f, -1.6f, z - 3.4f), new(9.2f - i * .8f, -5, z - 5)));
            body.Add(leg.Both());
        }
        body.Add(Tube(Iron, .3f, 6, new(1.5f, 1, 2), new(2.1f, 4.6f, 3.4f)).Add(Eye(C, .9f).Move(2.1f, 5, 3.8f)).Both());
        body.Add(Jet(C.Second, 1.2f, 2.4f).Move(2, -.2f, -8.4f).Both());
        rig.Add("c0", "crab", Vector3.Zero, body);
        var shoulder = new Vector3(5, -.2f, 2);
        var pincer = Pincer().Move(shoulder);
        // The solid is already moved to the shoulder, and the same point is given as the joint;
        // the two must agree or the pincer would swing about empty space. "c2" uses the pincer
        // next, so Mirrored has to leave it unchanged.
        rig.Add("c1", "c0", shoulder with { X = -shoulder.X }, pincer.Mirrored());
        rig.Add("c2", "c0", shoulder, pincer);
        return rig;
    }

    /// <summary>The right one, reaching ahead from its joint at the origin.</summary>
    private static Solid Pincer()
    {
        // The round hub is centred on the origin, where the joint lies, so it stays in place as
        // the arm turns.
        var arm = Lathe(Iron, 8, (0, -.9f), (1, -.9f), (1, .9f), (0, .9f)).Add(Tube(Iron, .6f, 6, new(0, 0, 0), new(2.6f, 0, 2.6f)));
        arm.Add(Hull(C.Shell, .12f, new(1.4f, -1.7f, 2), new(1.4f, 1.7f, 2), new(4.6f, -2, 2.4f), new(4.6f, 2, 2.4f), new(.8f, -1.6f, 5), new(.8f, 1.6f, 5), new(5.8f, -1.6f, 5.6f), new(5.8f, 1.6f, 5.6f)).Plate(Vector3.UnitY, .35f, .2f, C.Second).Plate(Vector3.UnitX, .3f, .15f));
        // Two crescents whose tips meet.
        arm.Add(Blade(C.Shell, 2.8f, .16f, t => 2.3f * (1 - t * .8f), Curve(3, new Vector2(4.8f, 4.6f), new(6.6f, 7.6f), new(5.4f, 10.6f), new(2.6f, 12))).RotX(90));
        // Drawn flat with y as the way ahead, which the quarter turn changes to z. The width
        // tapers from 1.8 to .45 at the tip.
        arm.Add(Blade(C.Trim, 2.2f, .12f, t => 1.8f * (1 - t * .75f), Curve(3, new Vector2(1.6f, 4.6f), new(.6f, 6.8f), new(.6f, 9), new(1.8f, 11))).RotX(90));
        return arm.Add(Box(C.Light, 0, 3.2f, 0, 5.4f, 1.8f, 1.8f, .8f));
    }
}
