using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>Three ships that fly in most levels: a bud that opens, a parasol, and a dragonfly.</summary>
internal static class Ships
{
    private const float Closed = 86;

    /// <summary>
    /// The large fighter. Four fans lie along its hull like the petals of a bud; before it shoots they open to a disc as wide as a
    /// street.
    /// </summary>
    public static Rig Bud(string name, Livery c)
    {
        var hull = Lathe(c.Coat, 10, (0, -30), (2.6f, -30), (4, -25), (6.4f, -10), (7.6f, 2), (7, 8), (5, 9)).RotX(90);
        for (int i = 0; i < 3; i++) hull.Add(Lathe(i == 0 ? c.Rib : c.Stripe, 10, (6.9f - i * .9f, -i * 7 - 1), (8 - i * .9f, -i * 7), (8 - i * .9f, -i * 7 + 1.4f), (6.9f - i * .9f, -i * 7 + 2.4f)).RotX(90));
        for (int i = 0; i < 4; i++) hull.Add(Needle(c.Rib, .9f, 5, new(6, 0, 4), new(10, 0, 10), new(9.6f, 0, 24)).RotZ(45 + i * 90));
        var rig = Flyer.Start(name, hull);
        Mask.Wear(rig, "Body", new(0, .8f, 11.4f), 1.6f, c);
        var petal = Fan(c, 6, -44, 44, Through(24, 29, 31, 29, 24), .1f).Warp(p => p with { Z = p.Z + .006f * (p.X * p.X + p.Y * p.Y) });
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            rig.Add(
                $"Petal {i}", "Body", new Vector3(cos, sin, 0) * 6.5f + new Vector3(0, 0, 3),
                petal.Copy().Tucked(Closed).Move(6.5f, 0, 3).RotZ(i * 90));
        }
        rig.Jets(c, 2.1f, 18, new Vector3(2.4f, 0, -29));
        Pose Bent(float degrees) => new() { ["Petal 0"] = new(0, -degrees, 0), ["Petal 1"] = new(degrees, 0, 0), ["Petal 2"] = new(0, degrees, 0), ["Petal 3"] = new(-degrees, 0, 0) };
        return rig.Moved(1.6f, t =>
        {
            var pose = Bent(3 + 3 * Flyer.Wave(t));
            pose["Body"] = new(0, 0, 12 * Flyer.Wave(t, .2f));
            return pose;
        }, new Pose
        {
            // Each turns over about its own middle line.
            ["Petal 0"] = new(180, Closed, 0), ["Petal 1"] = new(Closed, 180, 0), ["Petal 2"] = new(180, -Closed, 0), ["Petal 3"] = new(-Closed, 180, 0),
        });
    }

    /// <summary>
    /// The hover craft: a face under a parasol. It sways like a walker on a rope, and tips the parasol back before it shoots.
    /// </summary>
    public static Rig Parasol(string name, Livery c)
    {
        var body = Lantern(c.Coat, c.Stripe, 8, .12f, (0, -16), (1.6f, -15.6f), (4.6f, -12), (7, -5), (7.4f, 1), (5.6f, 6.4f), (2.4f, 9), (0, 9));
        body.Add(Lathe(c.Rib, 12, (2.2f, 8.6f), (3.6f, 9), (3.4f, 10), (0, 10.4f)), Tube(c.Rib, .7f, 6, new(0, 9, 0), new(0, 24, 0)));
        body.Add(Needle(c.Rib, 1.4f, 6, new(0, -15, 0), new(0, -22, 0), new(0, -31, 0)));
        // Tassels.
        for (int i = 0; i < 6; i++) body.Add(Needle(c.Stripe, .8f, 4, new(0, -9, 6.2f), new(0, -14, 8), new(0, -20, 7.4f)).RotY(30 + i * 60));
        var rig = Flyer.Start(name, body);
        Mask.Wear(rig, "Body", new(0, -1.4f, 9.2f), 1.35f, c);
        var canopy = Fan(c, 14, 0, 360, _ => 28, .03f, .05f).Warp(p => p with { Z = p.Z + .0115f * (p.X * p.X + p.Y * p.Y) }).RotX(90);
        canopy.Add(Needle(c.Rib, 1.3f, 6, new(0, -1, 0), new(0, 3, 0), new(0, 9, 0)));
        rig.Add("Canopy", "Body", new(0, 14, 0), canopy.Move(0, 22, 0));
        rig.Jets(c, 1.5f, 9, new Vector3(4.6f, -7, -5));
        return rig.Moved(2.2f, t => new Pose { ["Body"] = new(4 * Flyer.Wave(t, .25f), 0, 9 * Flyer.Wave(t)), ["Canopy"] = new(0, 0, -7 * Flyer.Wave(t, .1f)) },
            new Pose { ["Body"] = new(6, 0, 0), ["Canopy"] = new(-62, 0, 0) });
    }

    /// <summary>The small fighter: a needle with four narrow wings that stand like a cross. They turn over before it shoots, and the
    /// cross is red.</summary>
    public static Rig Dragonfly(string name, Livery c)
    {
        var hull = SymHull(c.Coat, .3f, new(0, 5, 7), new(4.4f, 2.4f, 7), new(4, -3, 7), new(0, -5.6f, 6), new(4.6f, 1, -2), new(0, 5.6f, -3), new(3, -3, -5), new(2.2f, 1, -10), new(0, 3, -10), new(0, -1.6f, -9));
        hull.Plate(new(.5f, 1, 0), .5f, .2f, c.Cloth).Plate(new(-.5f, 1, 0), .5f, .2f, c.Cloth);
        for (int i = 0; i < 5; i++) hull.Add(Lathe(i % 2 == 0 ? c.Coat : c.Stripe, 7, (0, -2.6f), (1.5f - i * .15f, -2.6f), (2.2f - i * .22f, 2), (0, 2.2f)).RotX(90).Move(0, 1 + i * .3f, -11 - i * 4.4f));
        hull.Add(Needle(c.Rib, 1.1f, 5, new(0, 2.4f, -31), new(0, 3, -35), new(0, 1, -41)), Tube(Livery.Joint, .9f, 6, new(2.6f, -5, 0), new(2.6f, -6, 19)).Both());
        var rig = Flyer.Start(name, hull);
        Mask.Wear(rig, "Body", new(0, 0, 9), 1.2f, c);
        foreach (var (part, angle) in new[] { ("Upper Wing *", 33f), ("Lower Wing *", -33f) })
            rig.Pair(part, "Body", new(3.6f, MathF.Sign(angle) * 2, -1), Fan(c, 3, -10, 10, Through(30, 32, 33, 29), .14f, .02f).RotX(180).RotY(24).RotZ(angle).Move(3.6f, MathF.Sign(angle) * 2, -1));
        rig.Jets(c, 1.3f, 15, new Vector3(3, 0, -9));
        Pose Winged(float upper, float lower, float over) => new()
        {
            ["Upper Wing R"] = new(over, 0, upper), ["Upper Wing L"] = new(over, 0, -upper), ["Lower Wing R"] = new(over, 0, lower), ["Lower Wing L"] = new(over, 0, -lower),
        };
        return rig.Moved(.5f, t => Winged(9 * Flyer.Wave(t), 9 * Flyer.Wave(t, .4f), 0), Winged(0, 0, 180));
    }
}
