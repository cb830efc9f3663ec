/*
 * Builds a two-legged figure as a rig of jointed solids and gives it the clips idle, walk fw,
 * shoot and death1. Build hangs each part on its parent with a pivot and a solid, then calls
 * AddMotions last, since the motions look the legs up by name. For standing poses AddMotions sets
 * the body first and lets Stance bend the legs under it. Pivots and solids share the coordinates
 * of the whole figure, with the ground at 0 and the face towards positive Z.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The hunter: a bird on two legs with a long tail, whose hands are fans of knives. It tilts its head like a curious hen,
/// then the frill springs open and it slashes with both hands.
/// </summary>
internal static class Raptor
{
    /// <summary>
    /// Degrees by which the frill is tucked in Build and flared in Flared; both must use the same
    /// angle, or the frill would not open to its modelled spread.
    /// </summary>
    private const float FrillFolded = 78;

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 21, -3), Pelvis(c));
        rig.Add("Tail", "Bip01", new(0, 22, -8), Needle(c.Coat, 3.2f, 7, new(0, 22, -7), new(0, 22.6f, -15), new(0, 24, -24), new(0, 28, -32)).Add(Crest(c, 4, -24, 40, Through(8, 11, 12, 10)).Move(0, 26, -27)));
        rig.Add("Bip01 Spine", "Bip01", new(0, 21.5f, -1), Chest(c));
        rig.Add("Bip01 Head", "Bip01 Spine", new(0, 27.5f, 8.5f), Head(c));
        Mask.Wear(rig, "Bip01 Head", new(0, 35, 15), .82f, c, 8);
        rig.Pair("Frill *", "Bip01 Head", new(.6f, 34, 11), Fan(c, 7, -78, 84, Through(9, 12.5f, 14, 13.5f, 11), .24f).Tucked(FrillFolded).Move(.6f, 34, 11));
        // The arm is modelled with the shoulder at the origin, slanted there and only then moved
        // to its pivot. Its lower end at -7.4 so lands near (7.1, 18.7, 3), beside the elbow at
        // (7.2, 18.4, 3); other angles or lengths would part the two.
        rig.Pair("Bip01 * UpperArm", "Bip01 Spine", new(4.6f, 25, 6), Lantern(c.Coat, c.Stripe, 6, .15f, (.9f, -7.4f), (2.1f, -5.6f), (2.7f, -3), (1.8f, -.2f), (.6f, .8f)).RotX(24).RotZ(22).Move(4.6f, 25, 6));
        // The elbow stands here as pivot, start of the limb and centre of the knob, and the limb
        // ends on the pivot of the hand. Move a joint in all these places together.
        rig.Pair("Bip01 * Forearm", "Bip01 * UpperArm", new(7.2f, 18.4f, 3), Limb(c.Cloth, new(7.2f, 18.4f, 3), new(8.2f, 17, 11.4f), .8f, 1.5f).Add(Knob(c.Rib, new(7.2f, 18.4f, 3), 1.2f, 1)));
        rig.Pair("Bip01 * Hand", "Bip01 * Forearm", new(8.2f, 17, 11.4f), Claws(c));
        rig.Pair("Bip01 * Thigh", "Bip01", new(3.6f, 20.6f, -3), Drumstick(c));
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", new(4.8f, 13.4f, 3.6f), Limb(c.Cloth, new(4.8f, 13.4f, 3.6f), new(5, 7.4f, -4.6f), .9f, 1.9f).Add(Knob(c.Rib, new(4.8f, 13.4f, 3.6f), 1.5f, 1.2f)));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", new(5, 7.4f, -4.6f), Foot(c));
        AddMotions(rig);
        return rig;
    }

    private static Solid Pelvis(Livery c) =>
        SymHull(c.Coat, .3f, new(0, 25.4f, -1), new(3.8f, 23, -1), new(3.6f, 19, -1), new(0, 17.6f, -1.6f), new(3, 23, -7), new(0, 24.6f, -8), new(2.6f, 20, -7.4f), new(0, 19, -7)).Plate(Vector3.UnitY, .6f, .2f, c.Cloth);

    private static Solid Chest(Livery c)
    {
        var chest = SymHull(c.Coat, .35f,
            new(0, 25.6f, -2.4f), new(3.4f, 23.4f, -2), new(0, 18, -1), new(5, 26, 5), new(5, 22, 5), new(0, 17.8f, 6), new(0, 30, 5), new(3, 29.4f, 7.6f), new(2.6f, 22, 10), new(0, 21, 10.6f), new(0, 29, 9));
        // Plate changes the chest itself, as its result is dropped here. It comes before the ribs,
        // so that it meets only the bare hull.
        chest.Plate(new(1, .2f, 0), .7f, .25f, c.Cloth).Plate(new(-1, .2f, 0), .7f, .25f, c.Cloth);
        // Ribs.
        for (int i = 0; i < 4; i++) chest.Add(Tube(c.Rib, .3f, 4, new(.2f, 18.6f + i * .5f, 3 + i * 2.1f), new(3.6f, 20 + i * .6f, 2.2f + i * 2), new(5.3f - i * .2f, 24, 1 + i * 1.8f)).Both());
        for (int i = 0; i < 3; i++) chest.Add(SymHull(c.Rib, 0, new(.5f, 26.6f + i * 1.2f, -1 + i * 2.6f), new(0, 26 + i * 1.2f, 1.4f + i * 2.6f), new(0, 30.4f + i * 1.1f, -3.4f + i * 2.4f), new(0, 26 + i, -1.6f + i * 2.6f)));
        return chest;
    }

    private static Solid Head(Livery c)
    {
        var head = new Solid();
        for (int i = 0; i < 4; i++)
        {
            float y = 28 + i * 1.9f, z = 8.4f + i * .9f;
            head.Add(Lathe(i % 2 == 0 ? c.Coat : c.Stripe, 7, (0, -1.4f), (2.6f - i * .2f, -1.4f), (2.1f - i * .2f, 1.2f), (0, 1.2f)).RotX(28).Move(0, y, z));
        }
        head.Add(SymHull(c.Coat, .25f, new(0, 39.8f, 13), new(2.8f, 38.4f, 13), new(3.4f, 35, 13.4f), new(2, 31, 14), new(0, 30.2f, 14), new(0, 38.6f, 8), new(2.4f, 36, 8.4f), new(1.6f, 32.6f, 9.4f)));
        // Quills that sweep back.
        foreach (var (x, y, z) in new[] { (0f, 45f, -4f), (3.4f, 43, -2), (6f, 39.6f, 0) })
        {
            // A face with a point behind Z 1 takes the rib colour. The quills end at -4, -2 and 0,
            // so each gets a coloured tip, while the part between root and bend keeps its coat.
            var quill = Needle(c.Coat, 1, 5, new(x * .4f, 38.6f - x * .2f, 11), new(x * .8f, y, 5), new(x, y - .6f, z))
                .Repaint(f => f.Points.Min(p => p.Z) < 1 ? c.Rib : f.Paint);
            head.Add(x == 0 ? quill : quill.Both());
        }
        return head;
    }

    /// <summary>Four knives with cloth between them.</summary>
    private static Solid Claws(Livery c)
    {
        var hand = Hull(c.Coat, .2f, new(7, 17.8f, 11), new(9.4f, 17.8f, 11), new(7, 15.8f, 11), new(9.4f, 15.8f, 11), new(7.2f, 18, 14), new(9.2f, 18, 14), new(7.2f, 15.4f, 14), new(9.2f, 15.4f, 14));
        var knives = Fan(c, 3, -44, 26, _ => 8.4f, .1f, .05f, .03f);
        // The blades stand at -44, -20.7, 2.6 and 25.9 degrees, a third of the cloth's 70 degrees
        // apart, so the outer ones lie on its edges.
        for (int i = 0; i < 4; i++) knives.Add(Needle(c.Rib, .62f, 5, new(2, 0, -.3f), new(8, .7f, -.4f), new(13.4f, -1.6f, -.3f)).RotZ(-44 + i * 23.3f));
        return hand.Add(knives.RotY(-90).Move(8.2f, 16.8f, 13));
    }

    private static Solid Drumstick(Livery c)
    {
        var thigh = Hull(c.Coat, .3f, new(2.4f, 22.6f, -5.4f), new(5.6f, 22.4f, -5), new(2.4f, 22.8f, -1), new(5.8f, 22.4f, -.6f), new(2.6f, 17, -3.6f), new(6.4f, 17, -3.4f), new(2.8f, 17.8f, 2.6f), new(6.6f, 17.8f, 2.6f), new(3.8f, 12.6f, 3), new(5.8f, 12.6f, 3), new(3.8f, 14.2f, 5), new(5.8f, 14.2f, 5));
        return thigh.Plate(new(1, .1f, 0), .7f, .25f, c.Stripe).Plate(new(0, .3f, 1), .6f, .2f, c.Cloth);
    }

    private static Solid Foot(Livery c)
    {
        var foot = Limb(c.Coat, new(5, 7.6f, -4.8f), new(5.1f, 1.8f, -.6f), 1, 1.3f).Add(Knob(c.Rib, new(5, 7.4f, -4.6f), 1.2f, 1));
        foot.Add(Needle(c.Rib, .8f, 5, new(5, 7.6f, -5), new(5, 8, -7.4f), new(5, 6.6f, -9.6f)));
        // The toes are turned about the origin and moved under the ankle afterwards; in the other
        // order they would swing around the middle of the figure.
        foreach (float angle in (ReadOnlySpan<float>)[-24, 0, 24]) foot.Add(Needle(c.Rib, .95f, 5, new(0, 1.6f, -.6f), new(0, 2, 2.8f), new(0, .1f, 6.6f)).RotY(angle).Move(5.1f, 0, -.4f));
        return foot.Add(Needle(c.Rib, .7f, 5, new(5.1f, 1.6f, -.8f), new(5.1f, 1.4f, -3), new(5.1f, .1f, -4.6f)));
    }

    private static void AddMotions(Rig rig)
    {
        // The right leg is named first, so the first step given to Plant and the first phase given
        // to Walk are its own.
        var stance = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        // One round of t holds two steps: the hips, tail and arms sway once, while head and height
        // go through two waves, one for each step. Plant writes into the pose it gets, so every
        // call makes a new one.
        Pose Prowling(float t, float tilt)
        {
            float wave = MathF.Sin(MathF.Tau * t);
            var pose = new Pose
            {
                ["Bip01"] = new(2, 7 * wave, 3 * wave), ["Bip01 Spine"] = new(4, -10 * wave, 0), ["Bip01 Head"] = new(-4 + 8 * MathF.Cos(MathF.Tau * 2 * t), 4 * wave, tilt), ["Tail"] = new(-4, -16 * wave, 0),
                ["Bip01 R UpperArm"] = new(14 * wave, 0, 8), ["Bip01 L UpperArm"] = new(-14 * wave, 0, -8), ["Bip01 R Hand"] = new(26, 0, 0), ["Bip01 L Hand"] = new(26, 0, 0),
            };
            pose.Moves["Bip01"] = new(0, -1.4f + MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }
        var idle = stance.Plant(Prowling(0, 24), (new(.8f, 0, -3), 0), (new(-.8f, 0, 3.4f), 0));
        // Both poses use the same foot shifts, so the feet stay put while the head snaps over in
        // .2 seconds. The last key is the first pose again, which closes the loop without a jump.
        rig.Clip("idle", WrapMode.Loop, (0, idle), (.9f, idle), (1.1f, stance.Plant(Prowling(.1f, -26), (new(.8f, 0, -3), 0), (new(-.8f, 0, 3.4f), 0))), (2, stance.Plant(Prowling(.1f, -26), (new(.8f, 0, -3), 0), (new(-.8f, 0, 3.4f), 0))), (2.2f, idle));
        rig.Clip("walk fw", WrapMode.Loop, stance.Walk(.9f, 17, 6, [0, .5f], t => Prowling(t, 0)));

        // It rears with spread hands and open frill, then cuts downward crosswise.
        var rear = new Pose
        {
            ["Bip01"] = new(-20, 0, 0), ["Bip01 Spine"] = new(-14, 0, 0), ["Bip01 Head"] = new(26, 0, 0), ["Tail"] = new(24, 0, 0),
            ["Bip01 R UpperArm"] = new(-84, 0, 52), ["Bip01 R Forearm"] = new(-20, 0, 0), ["Bip01 R Hand"] = new(-20, 0, 0), ["Bip01 L UpperArm"] = new(-84, 0, -52), ["Bip01 L Forearm"] = new(-20, 0, 0), ["Bip01 L Hand"] = new(-20, 0, 0),
        };
        rear.Moves["Bip01"] = new(0, 0, -3);
        // The body's shift is already in the pose, as Plant measures the legs from where the hips
        // end up; set later, it would drag the feet along.
        rear = stance.Plant(Flared(rear, 1), (new(2, 0, 2), 0), (new(-2, 0, -4), 0));
        var cut = new Pose
        {
            ["Bip01"] = new(16, 18, 0), ["Bip01 Spine"] = new(12, 14, 0), ["Bip01 Head"] = new(-22, -24, 0), ["Tail"] = new(-30, -10, 0),
            ["Bip01 R UpperArm"] = new(-52, -26, 4), ["Bip01 R Forearm"] = new(14, 0, 0), ["Bip01 R Hand"] = new(28, 0, 0), ["Bip01 L UpperArm"] = new(30, 0, -40), ["Bip01 L Forearm"] = new(0, 0, 0),
        };
        cut.Moves["Bip01"] = new(0, -4.5f, 7);
        cut = stance.Plant(Flared(cut, 1), (new(2, 0, 10), 0), (new(-2, 0, -8), 24));
        // The blow falls in .2 seconds between two held poses. PingPong then runs it backwards, so
        // the way back to idle needs no keys.
        rig.Clip("shoot", WrapMode.PingPong, (0, idle), (.35f, rear), (.7f, rear), (.9f, cut), (1.5f, cut));

        var down = new Pose
        {
            ["Bip01"] = new(6, 20, 82), ["Bip01 Spine"] = new(-16, 0, 0), ["Bip01 Head"] = new(-34, 0, -20), ["Tail"] = new(10, 30, 0), ["Bip01 R UpperArm"] = new(-40, 0, 40), ["Bip01 L UpperArm"] = new(-20, 0, -10),
            ["Bip01 R Thigh"] = new(-30, 0, 14), ["Bip01 R Calf"] = new(30, 0, 0), ["Bip01 L Thigh"] = new(20, 0, 0), ["Bip01 L Calf"] = new(-20, 0, 0), ["Bip01 L Foot"] = new(40, 0, 0),
        };
        // The hips' pivot is at 21, so this leaves it 6 above the ground, with the body rolled
        // onto its side.
        down.Moves["Bip01"] = new(0, -15, 0);
        rig.Clip("death1", WrapMode.Once, (0, idle), (.3f, rear), (.9f, Flared(down, .7f)), (1.4f, Flared(down, .7f)));
    }

    /// <summary>
    /// The frill gets its full angle whatever the share is; the share goes only to Mask.Opened, 1
    /// for the blow and .7 for the fall.
    /// </summary>
    private static Pose Flared(Pose pose, float share) => Mask.Opened(pose.Flare("Frill", FrillFolded), share);
}
