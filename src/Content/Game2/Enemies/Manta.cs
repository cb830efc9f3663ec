/*
 * Builds the ray's rig: a hull for the trunk, with mask, wings, horns, tail and jets hung from it,
 * then a slow beat of the wings and the pose held before a shot. Right-hand shapes are modelled at
 * +x and Pair supplies the left ones, while the poses name both sides and mirror their turns by
 * hand.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// A ray: two fans with a face between them, the widest and flattest guest. It beats its wings slowly, and before it shoots
/// it holds them up like a tent.
/// </summary>
internal static class Manta
{
    public static Rig Build(string name, Livery c)
    {
        var rig = Flyer.Start(name, Trunk(c));
        Mask.Wear(rig, "Body", new(0, 0, 11), 1.25f, c, 6);
        // The warp lifts a point by the square of its distance from the shoulder: .4 at 10 out,
        // 3.6 at 30. It has to run before Move, which would shift x by 5.5.
        rig.Pair("Wing *", "Body", new(5.5f, 0, 0), Wing(c, 10, -16, 84, Through(30, 35, 33, 27, 22, 19, 17.5f, 17, 18, 21), .14f, .018f, .05f).Warp(p => p with { Y = p.Y + p.X * p.X * .004f }).Move(5.5f, .4f, 1));
        rig.Pair("Horn *", "Body", new(6, 0, 8), Needle(c.Coat, 2.1f, 7, new(6, -1, 7), new(10, -1, 15), new(9.4f, .6f, 22), new(6.4f, 2.4f, 25)).Repaint(f => f.Normal.X < -.3f ? c.Stripe : f.Paint));
        // The tail begins at z -15, ahead of its pivot at -17 and inside the trunk, which keeps
        // the joint covered when it turns.
        rig.Add("Tail", "Body", new(0, 1, -17), Needle(c.Coat, 1.8f, 6, new(0, 1, -15), new(0, 2, -27), new(0, 6, -38), new(0, 5, -50)).Add(Crest(c, 3, 30, 150, Through(3, 6, 6, 3)).Move(0, 5.4f, -40)));
        rig.Jets(c, 1.7f, 13, new Vector3(4, .4f, -14));
        // Turns about x are equal on both wings, those about z opposite, so the wings rise
        // together.
        return rig.Moved(2.4f, t => new Pose
        {
            ["Wing R"] = new(6 * Flyer.Wave(t, .25f), 0, 4 + 20 * Flyer.Wave(t)), ["Wing L"] = new(6 * Flyer.Wave(t, .25f), 0, -4 - 20 * Flyer.Wave(t)),
            ["Tail"] = new(12 * Flyer.Wave(t, .4f), 10 * Flyer.Wave(t, .2f), 0),
        }, new Pose { ["Wing R"] = new(-26, 0, 50), ["Wing L"] = new(-26, 0, -50), ["Tail"] = new(-36, 0, 0), ["Horn R"] = new(0, 30, 0), ["Horn L"] = new(0, -30, 0) });
    }

    private static Solid Trunk(Livery c)
    {
        var trunk = SymHull(c.Coat, .4f,
            new(0, 5.4f, 7), new(5, 4, 8), new(7.4f, .6f, 8), new(5, -3.6f, 8), new(0, -5, 7), new(8, .6f, -3), new(0, 6, -3), new(4.6f, 4, -6), new(4, .4f, -15), new(0, 2.6f, -16), new(0, -2, -14), new(5, -2.4f, -5));
        // The underside is repainted last, by normal; other faces keep the paint they have by
        // then.
        trunk.Plate(new(.4f, 1, 0), .7f, .3f, c.Cloth).Plate(new(-.4f, 1, 0), .7f, .3f, c.Cloth).Repaint(f => f.Normal.Y < -.5f ? c.Rib : f.Paint);
        // Bones along the back.
        for (int i = 0; i < 4; i++) trunk.Add(SymHull(c.Rib, .1f, new(0, 7.6f - i * .9f, 2 - i * 4.4f), new(1.5f, 5.2f - i * .8f, 4 - i * 4.2f), new(0, 5 - i * .9f, 5 - i * 4.2f), new(1, 4.6f - i * .8f, -i * 4.2f), new(0, 8.4f - i, -1.6f - i * 4.2f)));
        return trunk;
    }
}
