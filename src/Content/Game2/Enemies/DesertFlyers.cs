using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>The two guests that only come to the desert: a moon and a feast.</summary>
internal static class DesertFlyers
{
    /// <summary>The fighter: the face lies in a crescent moon and trails a long veil. The horns close round it before it shoots.</summary>
    public static Rig Moon(string name, Livery c)
    {
        var hull = SymHull(c.Coat, .3f, new(0, 6, 7), new(5.4f, 3, 7), new(5, -5, 7), new(0, -8, 6), new(6, -2, -1), new(0, 5.4f, -5), new(3, 1, -13), new(0, 2.6f, -13), new(0, -5, -9), new(4, -5, -3));
        hull.Plate(new(.4f, 1, -.2f), .6f, .25f, c.Cloth).Plate(new(-.4f, 1, -.2f), .6f, .25f, c.Cloth);
        hull.Add(Crest(c, 4, 20, 70, Through(10, 13, 14, 12)).Move(0, 4, -3));
        var rig = Flyer.Start(name, hull);
        Mask.Wear(rig, "Body", new(0, .4f, 9), 1.45f, c);
        rig.Pair("Horn *", "Body", new(5, -5, 0), Horn(c));
        for (int i = 0; i < 3; i++) rig.Add($"Veil {i}", i == 0 ? "Body" : $"Veil {i - 1}", new(0, 0, -11 - i * 9), Veil(c, i));
        rig.Jets(c, 1.7f, 13, new Vector3(4.4f, -3, -9));
        return rig.Moved(1.4f, t => new Pose
        {
            ["Body"] = new(0, 0, 14 * Flyer.Wave(t)), ["Horn R"] = new(0, 4 * Flyer.Wave(t, .2f), 0), ["Horn L"] = new(0, 4 * Flyer.Wave(t, .2f), 0),
            ["Veil 0"] = new(10 * Flyer.Wave(t), 0, 0), ["Veil 1"] = new(18 * Flyer.Wave(t, .2f), 0, 0), ["Veil 2"] = new(22 * Flyer.Wave(t, .4f), 0, 0),
        }, new Pose { ["Horn R"] = new(0, -34, 30), ["Horn L"] = new(0, 34, -30), ["Veil 0"] = new(-24, 0, 0) });
    }

    /// <summary>A folded paper moon, its sharp edge inside.</summary>
    private static Solid Horn(Livery c)
    {
        var outer = Curve(5, new Vector2(0, -9), new(14, -13), new(27, -6), new(33, 8), new(28.6f, 25));
        var inner = Curve(5, new Vector2(0, -1), new(11, -4), new(20, 1), new(26, 11), new(28.2f, 25));
        var horn = Pleated(c with { Lining = c.Cloth, Cloth = c.Lining }, outer, inner, .11f, .16f);
        Vector3[] rim = Array.ConvertAll(outer, p => new Vector3(p, 0));
        horn.Add(Tube(c.Coat, t => 1.7f - 1.35f * t, 6, rim));
        for (int i = 0; i < 4; i++) horn.Add(Lathe(Livery.Ember, 6, (0, -.9f), (.9f, 0), (0, .9f)).Move(new(outer[3 + i * 4], 1.7f - i * .25f)));
        return horn.Warp(p => p with { Z = p.Z + (p.X - 4) * .16f });
    }

    private static Solid Veil(Livery c, int i) =>
        Fan(c, 3, -16 + i * 3, 16 - i * 3, Through(12, 13, 12), .1f, .03f, i == 2 ? .2f : .02f).RotX(90).RotY(90).Move(0, 0, -11 - i * 9);

    /// <summary>
    /// The bomber: three lanterns under an awning, a feast that comes flying. Its bombs are little faces that hang in a row. It
    /// is slow, and it drops one of them each time it laughs.
    /// </summary>
    public static Rig Feast(string name, Livery c)
    {
        var lanterns = Lantern(c.Coat, c.Stripe, 9, .1f, (0, -21), (5, -20.4f), (10, -13), (11.6f, -2), (9.6f, 7), (7, 9), (0, 9)).RotX(90);
        lanterns.Add(Lathe(c.Rib, 16, (8, 7.6f), (9.6f, 7.8f), (9, 9.6f), (7, 9.8f)).RotX(90));
        var side = Lantern(c.Stripe, c.Coat, 7, .1f, (0, -15), (3.4f, -14.6f), (6.6f, -9), (7.4f, -1), (5.6f, 6), (3, 8), (0, 8)).RotX(90).Add(Lathe(c.Rib, 12, (3, 7.2f), (4.6f, 7.4f), (4.2f, 8.8f), (0, 9.4f)).RotX(90));
        lanterns.Add(side.Add(Needle(c.Rib, 1, 5, new(0, 0, 8), new(0, 0, 12), new(0, 0, 17))).Move(23, 1, 0).Both());
        lanterns.Add(Tube(Livery.Joint, 1.2f, 6, new(8, 7, -2), new(16, 10, -2), new(23, 8, -2)).Both());
        var rig = Flyer.Start(name, lanterns);
        Mask.Wear(rig, "Body", new(0, -.4f, 12), 1.75f, c);
        rig.Add("Bombs", "Body", new(0, -8, 0), Bombs(c));
        rig.Pair("Awning *", "Body", new(2, 12.6f, -2), Wing(c, 9, -62, 62, Through(20, 27, 33, 36, 37, 36, 33, 27, 20), .05f, .03f).RotZ(-8).Move(2, 13, -2));
        rig.Jets(c, 2.6f, 16, new Vector3(23, 1, -14), new Vector3(4.4f, 0, -20));
        return rig.Moved(3, t => new Pose { ["Body"] = new(2 * Flyer.Wave(t, .2f), 0, 4 * Flyer.Wave(t)), ["Bombs"] = new(7 * Flyer.Wave(t, .3f), 0, -4 * Flyer.Wave(t, .1f)), ["Awning R"] = new(0, 0, 5 * Flyer.Wave(t, .3f)), ["Awning L"] = new(0, 0, -5 * Flyer.Wave(t, .3f)) },
            new Pose { ["Body"] = new(-8, 0, 0), ["Awning R"] = new(-22, 0, 34), ["Awning L"] = new(-22, 0, -34) });
    }

    /// <summary>They hang on a string; the middle one where the game lets them fall.</summary>
    private static Solid Bombs(Livery c)
    {
        var bombs = Tube(Livery.Joint, .6f, 5, new(-26, -7, 0), new(-12, -12, 0), new(0, -13.4f, 0), new(12, -12, 0), new(26, -7, 0));
        return bombs.Add(Bomb(c).Move(0, -19, 0), Bomb(c).Move(12, -17.5f, 0).Both(), Bomb(c).Move(23, -14, 0).Both());
    }

    private static Solid Bomb(Livery c)
    {
        var bomb = Lathe(c.Coat, 8, (0, -4.4f), (3, -3.2f), (4.2f, 0), (3.2f, 3), (1, 4.4f), (1, 5.6f), (0, 5.6f));
        return bomb.Add(Mask.Token(c).Scale(.62f).Move(0, 0, 3.1f));
    }
}
