/*
 * Builds an enemy as one rigid part, so hub, blades and guard ring turn together about the y axis.
 * Build shapes the hub, then makes a blade and its tip piece four times along x, turning both by
 * the same quarter steps before it adds the ring that joins them.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;

namespace Tarvik.Content.Models.Minions;

/// <summary>A propeller: four twisted blades in a guard ring round a glowing hub.</summary>
internal static class Propeller
{
    private static readonly MinionPaints C = new(Armour(0x149C94, .66f), Armour(0xB86A34, .72f, .7f), Palette.Steel, Lamp(0xB8FF3A, .55f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("propeller", null, Vector3.Zero);
        var rotor = Lathe(C.Second, 12, (0, -7.4f), (.5f, -6.6f), (1.2f, -3.6f), (2.4f, -1.6f), (2.7f, 0), (2.4f, 1.4f), (1.6f, 2.2f), (0, 2.2f));
        rotor.Add(Lathe(C.Light, 12, (1.6f, 2), (1.3f, 2.8f), (.7f, 3.4f), (0, 3.6f)), Lathe(C.Trim, 12, (2.6f, -.5f), (3.1f, -.3f), (3.1f, .3f), (2.6f, .5f)));
        for (int i = 0; i < 4; i++)
        {
            // Flat at the tip and steep at the root.
            var blade = Hull(C.Shell, .1f, new(2, 1.3f, -.8f), new(2, .8f, -1), new(2, -.8f, 1), new(2, -1.3f, .8f), new(6, 2.2f, -2.8f), new(6, -1.6f, 2.6f), new(6, 1.8f, -3), new(6, -2, 2.4f), new(9.8f, 1.8f, -3), new(9.8f, -1.1f, 2.2f), new(9.8f, 1.4f, -3), new(9.8f, -1.5f, 2.2f));
            // The blade's slope falls from about 1.17 at x 2 to .7 at x 6 and .56 at the tip. The
            // direction (0, 1, .6) is square to a slope of .6, so it picks the broad upper face.
            blade.Plate(new(0, 1, .6f), .5f, .16f).Seam(new(0, 1, .6f), Vector3.UnitX, .74f, .2f, C.Second);
            rotor.Add(blade.RotY(i * 90));
            // This piece spans x 9.2 to 11.2 and so bridges the gap between the blade's end at 9.8
            // and the ring, which starts at 9.9.
            rotor.Add(Hull(C.Second, .1f, new(9.2f, 2, -2.8f), new(9.2f, -1.4f, -2.8f), new(9.4f, 1.2f, 1.6f), new(9.4f, -.8f, 1.6f), new(11.2f, 2, -3.2f), new(11.2f, -1.4f, -3.2f), new(11, .8f, 2.4f), new(11, -.6f, 2.4f), new(9.6f, 0, 5), new(10.8f, 4, -5.6f), new(10.4f, 2.6f, -5)).Plate(Vector3.UnitX, .9f, .12f, C.Light).RotY(i * 90));
        }
        rotor.Add(Lathe(Iron, 32, (9.9f, -.3f), (10.5f, -.3f), (10.6f, 0), (10.5f, .3f), (9.9f, .3f), (9.9f, -.3f)));
        rig.Add("c0", "propeller", Vector3.Zero, rotor);
        return rig;
    }
}
