using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A manta ray: one wide wing with rolled lobes at its mouth, rows of light below and a whip of a tail.</summary>
internal static class MantaRay
{
    private static readonly MinionPaints C = new(Armour(0x5A2F9E, .68f), Armour(0xD9CCE8, .6f), Palette.Brass, Lamp(0x6CFF7A));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("manta", null, Vector3.Zero);
        var body = SymHull(C.Shell, .15f, new(0, 1, 4), new(2.6f, .8f, 4), new(3.8f, 1.4f, -1), new(0, 3.9f, -1), new(2, 2.2f, -8), new(0, 2.5f, -9), new(3, -.7f, 2), new(3, -.8f, -4), new(0, -1, -8));
        body.Repaint(-Vector3.UnitY, C.Second);
        body.Plate(new(.4f, 1, 0), .5f, .2f).Plate(new(-.4f, 1, 0), .5f, .2f);
        // The wing rises from the body and falls to its tip.
        static float Drop(int plate) => plate * (plate * .95f - 2.7f);
        // Its plates overlap from the body outwards.
        for (int i = 0; i < 4; i++)
        {
            float x0 = 2.2f + i * 2.7f, x1 = x0 + 3.5f, drop = Drop(i), next = Drop(i + 1);
            float front0 = 3.4f - i * 1.2f, front1 = front0 - 1.6f, back0 = -7 - i * .35f + i * i * .2f, back1 = back0 + (i == 3 ? -1.5f : .3f);
            var plate = Hull(i % 2 == 0 ? C.Second : C.Shell, .1f,
                new(x0, 1.3f - drop, front0 - .6f), new(x0, .3f - drop, front0), new(x0, .9f - drop, back0), new(x0, .4f - drop, back0),
                new(x1, .8f - next, front1 - .5f), new(x1, .2f - next, front1), new(x1, .5f - next, back1), new(x1, .1f - next, back1));
            plate.Repaint(Vector3.UnitY, i % 2 == 0 ? C.Shell : C.Shell.Dim(.7f), .6f);
            body.Add(plate.Seam(Vector3.UnitY, Vector3.UnitZ, .78f, .14f, C.Second).Both());
            body.Add(Box(C.Light, 0, x1 - .4f, .42f - next, (front1 + back1) / 2 - .4f, .3f, .9f, 4 - i * .7f).Both());
        }
        // Lobes that roll inward beside the mouth, and the eyes on them.
        body.Add(Tube(C.Second, t => 1.1f * (1.05f - .75f * t), 7, Curve(3, new Vector3(3, .4f, 2.6f), new(3.4f, .2f, 5.6f), new(2.4f, -.6f, 7.8f))).Both());
        body.Add(Eye(C, .8f).RotY(28).Move(4, .8f, 3.4f).Both());
        body.Add(Tube(C.Trim, t => .7f * (1.05f - t), 6, Curve(3, new Vector3(0, .8f, -8), new(0, 2.6f, -12), new(0, 5.4f, -15), new(0, 9.4f, -17))));
        body.Add(Jet(C.Second, 1.1f, 2.4f).Move(2.4f, .4f, -9.4f).Both());
        rig.Add("c0", "manta", Vector3.Zero, body);
        return rig;
    }
}
