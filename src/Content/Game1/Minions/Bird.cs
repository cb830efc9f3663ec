/*
 * Models the bird as a rig of two nodes: an empty root and one child, "c0", that holds all the
 * geometry. Parts are added to a single body, and those off the middle are built on the right and
 * doubled by Both. The bird faces +z, with its wings spread along x, so feathers and tail are
 * drawn towards -z.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A bird of prey: spread blades for feathers, a hooked beak and talons drawn up.</summary>
internal static class Bird
{
    private static readonly MinionPaints C = new(Armour(0xECE6DA, .58f), Armour(0xB02030, .66f), Palette.Brass, Lamp(0xFFA030, .55f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("bird", null, Vector3.Zero);
        var body = SymHull(C.Shell, .14f, new(0, 1.8f, 2), new(1.7f, 1, 2), new(2.4f, .6f, -1.4f), new(0, 2.4f, -1.6f), new(1.6f, .4f, -6), new(0, 1, -6.6f), new(0, -1.8f, 0), new(1.6f, -1.2f, .6f), new(0, -1, -5));
        body.Plate(new(.5f, 1, 0), .4f, .18f, C.Second).Plate(new(-.5f, 1, 0), .4f, .18f, C.Second);
        // The head looks down along its beak.
        body.Add(SymHull(C.Second, .1f, new(0, 3, 2.4f), new(1.3f, 2.4f, 2.2f), new(1.6f, 1, 2.6f), new(0, 2.9f, 4.6f), new(1.1f, 2.3f, 4.6f), new(1.2f, .8f, 4.4f), new(0, .4f, 3)));
        body.Add(Hull(C.Trim, .06f, new(-.8f, 2.2f, 4.4f), new(.8f, 2.2f, 4.4f), new(-.7f, 1, 4.4f), new(.7f, 1, 4.4f), new(0, 2, 6.6f), new(0, -.2f, 7.4f), new(0, .8f, 6)));
        body.Add(Hull(C.Light, 0, new(.9f, 2.3f, 4.8f), new(1.4f, 2.5f, 3.2f), new(1.5f, 1.8f, 3.2f), new(1, 1.7f, 4.9f), new(.6f, 2, 4)).Both());
        body.Add(Hull(C.Second, .05f, new(-.2f, 2.8f, 3.6f), new(.2f, 2.8f, 3.6f), new(-.2f, 2.4f, 1), new(.2f, 2.4f, 1), new(0, 5, -1.4f), new(0, 4, -.4f)));
        // Wing: an arm that carries seven feathers, the outer ones longest and highest.
        var wing = Hull(C.Second, .12f, new(1.4f, 1.6f, 1.8f), new(1.4f, .4f, 2), new(1.4f, 1.2f, -2.6f), new(6.4f, 3.8f, 2.4f), new(6.4f, 3, 2.6f), new(6.4f, 3.6f, -.8f), new(10, 3.4f, .6f), new(10, 3, .4f), new(9.6f, 3.4f, -1)).Plate(new(-.4f, 1, 0), .4f, .18f, C.Trim);
        for (int i = 0; i < 7; i++)
        {
            // Runs from 0 at the shoulder to 1 at the tip, and drives each feather's length, from
            // 6.5 to 11.1, as well as its turn and place.
            float t = i / 6f;
            float length = 6.5f + 4.6f * t;
            var feather = Hull(i % 2 == 0 ? C.Shell : C.Shell.Dim(.86f), .07f, new(-.9f, .15f, 0), new(.9f, .15f, 0), new(-.9f, -.15f, 0), new(.9f, -.15f, 0), new(-1.05f, .12f, -length * .75f), new(1.05f, .12f, -length * .6f), new(-1.05f, -.1f, -length * .75f), new(1.05f, -.1f, -length * .6f), new(-.2f, 0, -length));
            // Directions are in the feather's own axes, so the seam has to be cut before the turns
            // below.
            feather.Seam(Vector3.UnitY, -Vector3.UnitZ, .72f, .12f, C.Second);
            // Feathers turn about their root at the origin and are moved last. The squared terms
            // keep the inner ones nearly parallel and fan the outer ones: the swing about y grows
            // from -8 to -66 degrees.
            wing.Add(feather.RotX(-30 + 14 * t).RotZ(10 - 16 * t).RotY(-8 - 58 * t * t).RotZ(34 * t * t).Move(2.2f + 7.4f * t, 1.2f + 2.4f * MathF.Sin(t * 1.9f), -.6f + .6f * t));
        }
        // The pivot is the lamp's own centre, so it tilts without shifting. The 24 degrees match
        // the rise of the arm's front edge.
        wing.Add(Box(C.Light, 0, 4.2f, 2.4f, 2.3f, 3.4f, .5f, .5f).RotZ(24, new(4.2f, 2.4f, 2.3f)));
        // Narrowing comes before the lift, so it shortens the wing along its own span: the last
        // feather's root goes from x = 9.6 to 6.9.
        body.Add(wing.Scale(.72f, 1, 1).RotZ(24, new(1.4f, 1, 0)).Both());
        for (int i = -1; i <= 1; i++) body.Add(Hull(i == 0 ? C.Second : C.Shell, .07f, new(-.8f, .9f, -5), new(.8f, .9f, -5), new(-.8f, .6f, -5), new(.8f, .6f, -5), new(-1.2f, .7f, -10), new(1.2f, .7f, -10), new(0, .6f, -11.6f), new(0, .4f, -10)).RotY(i * 22, new(0, 0, -4)));
        // Three toes share one root and spread to tips at x = .4, 1.2 and 2 on each foot.
        for (int i = -1; i <= 1; i++) body.Add(Spike(C.Trim, .35f, 5, new(1.1f, -1.4f, -.6f), new(1.2f + i * .5f, -2.8f, .8f), new(1.2f + i * .8f, -3.6f, -.4f)).Both());
        rig.Add("c0", "bird", Vector3.Zero, body.Add(Jet(C.Second, .9f, 2).Move(1.6f, -.2f, -6.8f).Both()));
        return rig;
    }
}
