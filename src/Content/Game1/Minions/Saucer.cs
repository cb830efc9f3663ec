/*
 * Builds an enemy as a single part, turned about y, so that the whole body spins as one. Build
 * stacks the disc, the dome and a lower light, then goes round in eight steps of 45 degrees,
 * setting teeth on the step and ribs and lamps halfway between.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;

namespace Tarvik.Content.Models.Minions;

/// <summary>A saucer: a bright dome on a disc with a saw's edge, which turns.</summary>
internal static class Saucer
{
    private static readonly MinionPaints C = new(Armour(0xF07A1C, .62f), Armour(0xAEB6BE, .74f, .6f), Palette.Steel, Lamp(0x62FF6A));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("saucer", null, Vector3.Zero);
        var disc = Lathe(C.Second, 24, (0, -2.6f), (2.8f, -2.4f), (3.2f, -1.9f), (8.6f, -.8f), (9.6f, -.2f), (9.6f, .3f), (8.4f, .9f), (4.4f, 2), (4, 1.8f), (0, 1.8f));
        disc.Add(Lathe(C.Light, 16, (3.9f, 1.7f), (4, 3.4f), (3.2f, 5.3f), (1.7f, 6.5f), (0, 6.9f)));
        disc.Add(Lathe(C.Light, 12, (0, -6.6f), (.8f, -6), (1.4f, -3.8f), (2.4f, -2.4f)));
        for (int i = 0; i < 8; i++)
        {
            // The tip leans to x 3.4, which gives the saw its direction. Roots are 5.2 wide at z
            // 6.4, about 44 of the 45 degrees, so neighbours almost meet there, hidden inside the
            // disc.
            var tooth = Hull(i % 2 == 0 ? C.Shell : Iron, .12f, new(-2.6f, .9f, 6.4f), new(2.6f, .9f, 6.4f), new(-2.6f, -1.1f, 6.4f), new(2.6f, -1.1f, 6.4f), new(-2.8f, .5f, 9.6f), new(2.4f, .5f, 9.6f), new(-2.8f, -.5f, 9.6f), new(2.4f, -.5f, 9.6f), new(3.4f, 0, 12.4f), new(2.2f, 0, 12.2f));
            disc.Add(tooth.Plate(Vector3.UnitY, .4f, .15f).RotY(i * 45));
            disc.Add(Hull(C.Shell, .08f, new(-.35f, 1.6f, 4.2f), new(.35f, 1.6f, 4.2f), new(-.3f, 4.6f, 3.8f), new(.3f, 4.6f, 3.8f), new(0, 7.2f, 1.6f), new(0, 5.4f, 1.4f)).RotY(i * 45 + 22.5f));
            disc.Add(Box(C.Light, 0, 0, .95f, 8, .8f, .7f, .6f).RotY(i * 45 + 22.5f), Box(C.Light, 0, 0, -1.2f, 6.4f, 1, .6f, .6f).RotY(i * 45 + 22.5f));
        }
        rig.Add("c0", "saucer", Vector3.Zero, disc);
        return rig;
    }
}
