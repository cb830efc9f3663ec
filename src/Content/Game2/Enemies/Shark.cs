/*
 * Builds a flying shark as a rig around the part "Body", which Flyer.Start makes from the trunk
 * and on which the other parts hang. Build gives Moved a swimming pose computed from t and a fixed
 * pose for the bite. Snout and Jaw turn about pivots at the back of the mouth, so teeth and eyes
 * move with the solids to which they are added.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// A shark that carries the face in its open mouth. Tall and narrow from ahead; it steers with its tail, and before it bites
/// the jaws gape.
/// </summary>
internal static class Shark
{
    public static Rig Build(string name, Livery c)
    {
        var rig = Flyer.Start(name, Trunk(c));
        Mask.Wear(rig, "Body", new(0, .6f, 9), 1.3f, c);
        rig.Add("Snout", "Body", new(0, 9, -2), Snout(c));
        rig.Add("Jaw", "Body", new(0, -8, -2), Jaw(c));
        rig.Add("Dorsal", "Body", new(0, 8, -6), Crest(c, 5, 22, 100, Through(15, 17, 21, 26, 25), .16f).Move(0, 8.4f, -7));
        // The wing is modelled drooping by 30 degrees, so the 52 degrees of the bite raise it to
        // 22 above level. There the two fins turn with opposite signs and rise together; in
        // swimming the signs are equal, so one rises while the other sinks.
        rig.Pair("Fin *", "Body", new(6.5f, -2, -1), Wing(c, 5, 12, 62, Through(26, 25, 21, 17, 13)).RotZ(-30).Move(6.5f, -2.4f, -1));
        rig.Add("Tail", "Body", new(0, 2, -27), Crest(c, 3, 34, 74, Through(15, 20, 22)).Add(Crest(c, 3, -66, -30, Through(17, 15, 11))).Add(Needle(c.Coat, 3, 7, new(0, 0, 2), new(0, 0, -9))).Move(0, 2, -27));
        rig.Jets(c, 2, 14, new Vector3(5.4f, -4.6f, -15));
        return rig.Moved(1.2f, t => new Pose
        {
            ["Tail"] = new(0, 24 * Flyer.Wave(t), 0), ["Body"] = new(0, -5 * Flyer.Wave(t, .15f), 3 * Flyer.Wave(t, .3f)),
            ["Fin R"] = new(0, 0, 5 * Flyer.Wave(t, .2f)), ["Fin L"] = new(0, 0, 5 * Flyer.Wave(t, .2f)),
        }, new Pose { ["Snout"] = new(-30, 0, 0), ["Jaw"] = new(26, 0, 0), ["Fin R"] = new(0, 0, 52), ["Fin L"] = new(0, 0, -52), ["Tail"] = new(0, 14, 0) });
    }

    private static Solid Trunk(Livery c)
    {
        Vector3[] spine = Curve(2, new Vector3(0, 0, 5), new(0, .4f, -4), new(0, 1.2f, -16), new(0, 2, -28));
        float[] radii = [6.6f, 8.8f, 9.4f, 8.4f, 6.4f, 4.2f, 2.6f];
        // The index runs from 0 to 6 as t goes from 0 to 1, so the factor must stay one less than
        // the number of radii. Rounding keeps a t just short of a step from picking the radius
        // before it.
        var trunk = Tube(c.Coat, t => radii[(int)MathF.Round(t * 6)], 10, spine).Scale(.84f, 1.05f, 1);
        // Paints the belly before gills and struts are added, so that those keep their own
        // colours.
        trunk.Repaint(f => f.Normal.Y < -.45f ? c.Rib : f.Paint);
        // Gills with light behind them.
        for (int i = 0; i < 3; i++) trunk.Add(Box(Livery.Ember, 0, 7.7f - i * .3f, 1, -5 - i * 2.8f, .8f, 7.6f - i, .8f).RotX(-14, new(0, 1, -5 - i * 2.8f)).Both());
        // The struts end just ahead of the jets set in Build at (5.4, -4.6, -15); move both
        // together.
        return trunk.Add(Tube(c.Coat, 1.5f, 6, new(4, -2, -11), new(5.4f, -4.6f, -14)).Both());
    }

    /// <summary>Modelled half open, so that the face shows.</summary>
    private static Solid Snout(Livery c)
    {
        var snout = SymHull(c.Coat, .4f,
            new(0, 11.4f, 26), new(3.4f, 10, 21), new(7.6f, 8, 8), new(8, 6.6f, -2), new(0, 9.4f, 25), new(6, 13.2f, 4), new(0, 15, 8), new(0, 14.4f, -4), new(5.4f, 11.6f, -4));
        snout.Plate(new(.6f, 1, .2f), .8f, .25f, c.Cloth).Plate(new(-.6f, 1, .2f), .8f, .25f, c.Cloth).Repaint(-Vector3.UnitY, c.Lining, .8f);
        return snout.Add(Teeth(c, new(1.2f, 9.6f, 23.6f), new(7.4f, 7.4f, 7), -4.2f), Eye(c));
    }

    private static Solid Jaw(Livery c)
    {
        var jaw = SymHull(c.Coat, .4f, new(0, -10, 19), new(3, -9.6f, 16), new(6.8f, -7, 6), new(7, -5.6f, -3), new(0, -11.8f, 17), new(5, -11.4f, 3), new(0, -13, 4), new(0, -10.6f, -5));
        // Downward faces take the rib colour and steep upward ones the lining, while the sides
        // stay as they are.
        jaw.Repaint(f => f.Normal.Y < -.4f ? c.Rib : f.Normal.Y > .75f ? c.Lining : f.Paint);
        return jaw.Add(Teeth(c, new(1.2f, -9.7f, 17), new(6.6f, -7, 6), 3.6f));
    }

    private static Solid Teeth(Livery c, Vector3 from, Vector3 to, float length)
    {
        var teeth = new Solid();
        for (int i = 0; i < 5; i++)
        {
            var at = Vector3.Lerp(from, to, i / 4f);
            // The sign of the length says where the teeth point: -4.2 hangs them from the snout,
            // 3.6 stands them on the jaw. The root is set .6 the other way, into the gum, and
            // sizes fall from 3.6 to about 2 at the fifth tooth.
            float size = length * (1 - .11f * i), up = -MathF.Sign(length) * .6f;
            teeth.Add(
                Hull(
                    c.Rib, 0, at + new Vector3(-.7f, up, .8f), at + new Vector3(.5f, up, -1), at + new Vector3(.7f, up, .7f),
                    at + new Vector3(0, size, .4f)));
        }
        return teeth.Both();
    }

    private static Solid Eye(Livery c) =>
        Hull(Livery.Ember, 0, new(6.4f, 11.2f, 7), new(5.4f, 11.9f, 11.4f), new(6.8f, 10.2f, 8), new(5.9f, 10.9f, 11.6f), new(5, 10.6f, 9)).Both().Add(Hull(c.Rib, .1f, new(5.9f, 12.5f, 5), new(7.3f, 11.2f, 5.6f), new(4.9f, 12.6f, 13), new(5.9f, 11.4f, 13), new(5, 11.4f, 8)).Both());
}
