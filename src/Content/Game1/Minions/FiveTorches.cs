/*
 * Builds an enemy in two parts so that its wheel can turn while the eye stays still. Build makes
 * the core "c0" with eye, fins and jet, then the wheel "c1" as its child, with the same pivot at
 * the origin. Both are modelled round the z axis.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>Five torches on a wheel that rolls round an eye.</summary>
internal static class FiveTorches
{
    private static readonly MinionPaints C = new(Armour(0x8E1626, .66f), Armour(0xD69A32, .7f, .6f), Palette.Brass, Lamp(0xFF8A28, .6f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("torches", null, Vector3.Zero);
        var core = Lathe(C.Shell, 10, (0, -7), (1.2f, -7), (2.4f, -5), (3.4f, -1.4f), (3.2f, .2f), (2.4f, .8f), (0, .8f)).RotX(90);
        for (int i = 0; i < 5; i++) core.Add(Hull(C.Second, .08f, new(-.5f, 3, 0), new(.5f, 3, 0), new(-.4f, 2.8f, -3), new(.4f, 2.8f, -3), new(0, 4.4f, -5), new(0, 2, -5.5f)).RotZ(i * 72 + 36));
        rig.Add("c0", "torches", Vector3.Zero, core.Add(Eye(C, 2).Move(0, 0, 1.2f), Jet(C.Second, 1.4f, 2).Move(0, 0, -8.4f)));

        // The profile ends on its first point, which closes it into a hoop. With 25 sides a fifth
        // of a turn spans five whole facets, so the torches all meet the hoop alike.
        var wheel = Lathe(C.Second, 25, (5.3f, -.5f), (6, -.6f), (6.2f, 0), (6, .6f), (5.3f, .5f), (5.1f, 0), (5.3f, -.5f)).RotX(90);
        for (int i = 0; i < 5; i++)
        {
            // A handle, a basket of five staves and the flame within.
            var torch = Tube(Iron, .5f, 6, new(0, 2.6f, -1), new(0, 7, -.4f));
            torch.Add(Lathe(C.Shell, 10, (.6f, 5.2f), (1.3f, 6.6f), (2.2f, 8), (2.3f, 8.6f), (1.7f, 8.6f), (0, 7.8f)));
            for (int k = 0; k < 5; k++) torch.Add(Hull(C.Second, 0, new(-.3f, 7.6f, 1.9f), new(.3f, 7.6f, 1.9f), new(-.3f, 7.6f, 2.4f), new(.3f, 7.6f, 2.4f), new(0, 10.8f, 2.5f), new(0, 10.4f, 2)).RotY(k * 72));
            torch.Add(Lathe(C.Light, 8, (1.2f, 8), (1.8f, 9.2f), (1.5f, 10.6f), (.7f, 12), (0, 13.2f)));
            // The torch stands along y until here because its staves are spread with RotY round
            // its own axis; turning it earlier would scatter them.
            wheel.Add(torch.RotZ(i * 72));
        }
        rig.Add("c1", "c0", Vector3.Zero, wheel);
        return rig;
    }
}
