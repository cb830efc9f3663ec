/*
 * Builds an enemy from a core and two bladed rings, all three hung directly on the root so that
 * none carries another along. Build makes the horned core itself and calls Ring twice, swapping
 * the two main colours. The rings come out level and are then tipped on different axes, which sets
 * them at right angles.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;

namespace Tarvik.Content.Models.Minions;

/// <summary>A mine: a horned core that never looks away, in two rings that turn about each other.</summary>
internal static class Mine
{
    private static readonly MinionPaints C = new(Armour(0xC8231E, .6f), Armour(0x3B4149, .55f, .5f), Palette.Steel, Lamp(0xFFD028, .56f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("mine", null, Vector3.Zero);
        var core = Lathe(C.Second, 12, (0, -4.4f), (1.8f, -4.2f), (3.6f, -2.6f), (4.4f, -.5f), (4.4f, .5f), (3.6f, 2.6f), (1.8f, 4.2f), (0, 4.4f));
        core.Add(Lathe(C.Light, 12, (4.2f, -.4f), (4.6f, -.3f), (4.6f, .3f), (4.2f, .4f)));
        for (int i = 0; i < 6; i++)
        {
            // The test reads heights in the horn's own frame, so it has to run before the horn is
            // turned; faces that start above 5.1 glow.
            var horn = Lathe(C.Shell, 8, (0, 3.6f), (1.2f, 3.6f), (1, 5), (.6f, 5.2f), (.5f, 6.2f), (0, 6.4f)).Repaint(f => f.Points[0].Y > 5.1f ? C.Light : f.Paint);
            // Angles of 55 and 125 lie 35 degrees above and below the equator, which keeps the
            // horns off the light band.
            core.Add(horn.RotZ(i % 2 == 0 ? 55 : 125).RotY(i * 60));
        }
        rig.Add("c0", "mine", Vector3.Zero, core);
        rig.Add("c1", "mine", Vector3.Zero, Ring(8.2f, C.Second, C.Shell).RotZ(90));
        rig.Add("c2", "mine", Vector3.Zero, Ring(10.6f, C.Shell, C.Second).RotX(90));
        return rig;
    }

    /// <summary>Level, with eight blades on its outside.</summary>
    private static Solid Ring(float radius, Paint paint, Paint blades)
    {
        float r = radius;
        var ring = Lathe(paint, 28, (r - .5f, -.8f), (r + .3f, -.8f), (r + .6f, 0), (r + .3f, .8f), (r - .5f, .8f), (r - .7f, 0), (r - .5f, -.8f));
        for (int i = 0; i < 8; i++)
        {
            // Long and short points alternate: at radius 8.2 they reach 10.8 and 9.3. Roots sit at
            // 7.4, clear of the core's horn tips at 6.4.
            ring.Add(Hull(i % 2 == 0 ? blades : C.Trim, .08f, new(-1.3f, -.9f, r - .8f), new(1.3f, -.9f, r - .8f), new(-1.3f, .9f, r - .8f), new(1.3f, .9f, r - .8f), new(-.9f, -.7f, r + .9f), new(.9f, -.7f, r + .9f), new(-.9f, .7f, r + .9f), new(.9f, .7f, r + .9f), new(0, 0, r + (i % 2 == 0 ? 2.6f : 1.1f))).RotY(i * 45));
        }
        return ring;
    }
}
