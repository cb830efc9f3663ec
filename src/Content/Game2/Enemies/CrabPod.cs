/*
 * Assembles a crab-like flyer as a rig of named parts and gives it its motion. Build hangs the
 * mask, shell halves and arms on the body, and the claps on the arms, so that these follow when an
 * arm turns. The poses address parts by the same names, with R or L in place of the star, so a
 * renamed part must be renamed there as well.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// A crab that dances with castanets: two fans that clap at the end of each arm. Its shell stands folded behind it and
/// opens like a rising sun before it shoots.
/// </summary>
internal static class CrabPod
{
    /// <summary>
    /// Shared by Tucked, which folds the shell's mesh away, and Flare, which turns it back; with
    /// two different angles the shell would not open into its modelled place.
    /// </summary>
    private const float Folded = 76;

    public static Rig Build(string name, Livery c)
    {
        var rig = Flyer.Start(name, Pot(c));
        Mask.Wear(rig, "Body", new(0, .6f, 10), 1.35f, c, -4);
        rig.Pair("Shell *", "Body", new(1, -2, -2), Fan(c, 6, -4, 90, Through(22, 24, 25, 26), .3f).Tucked(Folded).Move(1, -1, -2));
        rig.Pair("Arm *", "Body", new(8.5f, -2, 2), Arm(c));
        // The hinge and the mesh's move are the same point, which is also the arm's last knob, so
        // the fans turn about the wrist.
        rig.Pair("Upper Clap *", "Arm *", new(20, 3, 10), Clap(c, 6, 62).Move(20, 3, 10));
        rig.Pair("Lower Clap *", "Arm *", new(20, 3, 10), Clap(c, -52, -6).Move(20, 3, 10));
        rig.Jets(c, 1.9f, 11, new Vector3(5, -3, -9));
        // The upper and lower fans swing by opposite angles, which makes them clap. The shift in
        // late reaches only the left arm and its fans, so the two sides fall out of step.
        Pose Clapping(float t, float late) => new()
        {
            ["Arm R"] = new(12 * Flyer.Wave(t), 0, 10 * Flyer.Wave(t, .25f)), ["Arm L"] = new(12 * Flyer.Wave(t, late), 0, -10 * Flyer.Wave(t, .25f + late)),
            ["Upper Clap R"] = new(-8 * Flyer.Wave(t), 0, 0), ["Lower Clap R"] = new(8 * Flyer.Wave(t), 0, 0),
            ["Upper Clap L"] = new(-8 * Flyer.Wave(t, late), 0, 0), ["Lower Clap L"] = new(8 * Flyer.Wave(t, late), 0, 0),
        };
        // Flare adds the shell to the second pose: "Shell R" turns by (180, 76, 0) and "Shell L"
        // by (180, -76, 0).
        return rig.Moved(1, t => Clapping(t, .5f), new Pose
        {
            ["Arm R"] = new(-34, 0, 34), ["Arm L"] = new(-34, 0, -34),
            ["Upper Clap R"] = new(-26, 0, 0), ["Lower Clap R"] = new(26, 0, 0), ["Upper Clap L"] = new(-26, 0, 0), ["Lower Clap L"] = new(26, 0, 0),
        }.Flare("Shell", Folded));
    }

    private static Solid Pot(Livery c)
    {
        var pot = Lantern(c.Coat, c.Stripe, 9, .1f, (0, -9), (5, -8.4f), (9.4f, -4.5f), (10.2f, 0), (8.6f, 4.4f), (4.5f, 7), (0, 7.4f)).Scale(1.08f, 1, .92f);
        // The band needs the same scale as the lantern to stay even around it: its radius of 10.9
        // stands .7 proud of the widest row, 10.2.
        pot.Add(Lathe(c.Rib, 18, (10, -.8f), (10.9f, -.4f), (10.9f, .6f), (10, 1)).Scale(1.08f, 1, .92f));
        // Thin legs that trail.
        for (int i = 0; i < 3; i++) pot.Add(Needle(c.Coat, 1, 5, new(7.4f - i, -5, 2 - i * 4), new(12 - i, -10, -1 - i * 4), new(10.6f - i, -18 + i, -6 - i * 4)).Repaint(f => f.Points.Min(p => p.Y) < -12 ? c.Rib : f.Paint).Both());
        return pot.Add(Tube(c.Coat, .7f, 5, new(3, 6, 2), new(4.4f, 11, 4)).Add(Lathe(Livery.Ember, 7, (0, -1.3f), (1.2f, 0), (0, 1.3f)).Move(4.5f, 12, 4.2f)).Both());
    }

    /// <summary>
    /// Models the right arm in the body's coordinates, from shoulder over elbow to wrist. Its last
    /// point has to stay on the claps' hinge in Build.
    /// </summary>
    private static Solid Arm(Livery c)
    {
        var arm = Knob(Livery.Joint, new(9, -2, 2), 1.9f, 1.6f).Add(Limb(c.Coat, new(9, -2, 2), new(18, -4, 3), 1.1f, 2.2f), Knob(c.Rib, new(18, -4, 3), 1.7f, 1.2f));
        return arm.Add(Limb(c.Coat, new(18, -4, 3), new(20, 3, 10), 1.1f, 2), Knob(c.Rib, new(20, 3, 10), 1.6f, 1.6f));
    }

    /// <summary>One half of a castanet, pointing ahead.</summary>
    private static Solid Clap(Livery c, float from, float to) =>
        Fan(c, 4, from, to, Through(14, 15, 14), .1f).Warp(p => p with { Z = p.Z - (p.X * p.X + p.Y * p.Y) * .01f }).RotY(-90);
}
