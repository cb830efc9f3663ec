using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;

namespace Tarvik.Content.Models.Minions;

/// <summary>What marks all minions as one make: the slit eye in its ring, and the jets.</summary>
internal static class MinionParts
{
    /// <summary>Looks ahead from the origin.</summary>
    public static Solid Eye(MinionPaints c, float radius)
    {
        float r = radius;
        var eye = Lathe(c.Trim, 14, (0, -r * .7f), (r * 1.15f, -r * .7f), (r * 1.35f, -r * .2f), (r * 1.3f, r * .22f), (r * 1.1f, r * .34f), (r * .95f, r * .3f), (r * .9f, 0), (0, 0));
        eye.Add(Lathe(c.Light, 14, (r * .9f, 0), (r * .74f, r * .2f), (r * .4f, r * .34f), (0, r * .38f)));
        eye.Add(Hull(Dark, 0, new(-r * .13f, r * .3f, 0), new(r * .13f, r * .3f, 0), new(0, r * .2f, -r * .66f), new(0, r * .2f, r * .66f), new(-r * .1f, r * .44f, 0), new(r * .1f, r * .44f, 0)));
        for (int i = 0; i < 8; i++) eye.Add(Box(Iron, 0, 0, 0, r * 1.33f, r * .3f, r * .4f, r * .2f).RotY(i * 45 + 22.5f));
        return eye.RotX(90);
    }

    /// <summary>A nozzle that blows backwards from the origin.</summary>
    public static Solid Jet(Paint shell, float radius, float length)
    {
        float r = radius, l = length;
        var jet = Lathe(shell, 12, (0, -l), (r * .7f, -l), (r, -l * .75f), (r * 1.08f, -l * .35f), (r * .9f, -l * .3f));
        jet.Add(Lathe(Iron, 12, (r * .9f, -l * .3f), (r * .98f, -l * .1f), (r * .86f, 0), (r * .76f, 0), (r * .68f, -l * .2f), (0, -l * .2f)).Repaint(Vector3.UnitY, Hot, .99f));
        return jet.RotX(-90);
    }

    /// <summary>A pointed tube: spikes, talons, horns.</summary>
    public static Solid Spike(Paint paint, float radius, int sides, params Vector3[] through) =>
        Tube(paint, t => radius * (1.03f - t), sides, Curve(3, through));
}
