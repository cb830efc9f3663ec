/*
 * Builds an enemy from a round core and three equal sides, all in one part. Build models the lower
 * side complete with its light, spike and bracket, then turns that group about z in steps of 120
 * degrees. The eye and the jet go on last, on the axis.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A triangle: three blades that chase each other round an eye.</summary>
internal static class Triangle
{
    private static readonly MinionPaints C = new(Armour(0xE02A86, .68f), Armour(0x20222C, .6f, .3f), Palette.Steel, Lamp(0x50F0FF, .55f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("triangle", null, Vector3.Zero);
        var body = Lathe(C.Second, 9, (0, -6), (1.6f, -5.6f), (3.2f, -3), (3.6f, -.8f), (3, .6f), (0, .6f)).RotX(90);
        for (int i = 0; i < 3; i++)
        {
            // One side of the triangle, from its thick corner to where it meets the next.
            var side = Hull(C.Shell, .14f, new(-11.6f, -5.6f, -2.4f), new(-9.6f, -3, -1), new(-9, -5.8f, .6f), new(-7.8f, -3.4f, -3), new(-8.6f, -6.4f, -2.8f), new(8, -5.4f, -.6f), new(8, -4.4f, -1.6f), new(8, -5.6f, -1.8f), new(2, -3.4f, -.6f), new(2, -5.8f, .2f));
            side.Plate(Vector3.UnitZ, .35f, .2f, C.Second).Plate(-Vector3.UnitZ, .35f, .2f);
            side.Add(Box(C.Light, 0, -1, -4.6f, .1f, 8, .5f, .7f), Spike(C.Trim, .9f, 5, new(-10, -4.8f, -1), new(-12, -6, 0), new(-13.4f, -7.4f, 1.6f)));
            // The bracket runs from y -2, inside the core, to y -4.4 in the blade, and so ties the
            // side to the middle.
            side.Add(Hull(Iron, .08f, new(-.9f, -2, -2.6f), new(.9f, -2, -2.6f), new(-.9f, -2, -1), new(.9f, -2, -1), new(-1.2f, -4.4f, -1), new(1.2f, -4.4f, -1), new(-1, -4.4f, -2.2f), new(1, -4.4f, -2.2f)));
            // Turned by 120 degrees, the thick corner at (-9, -5.8) lands near (9.5, -4.9), beside
            // the thin end of the side before it at x 8.
            body.Add(side.RotZ(i * 120));
        }
        rig.Add("c0", "triangle", Vector3.Zero, body.Add(Eye(C, 2).Move(0, 0, .8f), Jet(C.Shell, 1.8f, 2.6f).Move(0, 0, -7.6f)));
        return rig;
    }
}
