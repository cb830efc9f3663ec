/*
 * Builds the rig and clips of an enemy that both walks and flies. Build joins body, tail, head,
 * wings and limbs, and AddMotions then makes one set of clips for the ground and one for the air.
 * On the ground the legs are fitted by a Stance; in the air and in death they are turned by hand,
 * as there is no footing to keep. Wing turns go through one local helper, which mirrors them for
 * the left side.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The one that leaves the ground: a bat in a high collar. Sitting it hides in its wings like a closed umbrella; it opens them
/// to fly, and holds them wide before it stoops.
/// </summary>
internal static class Gargoyle
{
    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01 Footsteps", name, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 15, -2), Lantern(c.Coat, c.Stripe, 7, .12f, (0, 11), (2.6f, 11.6f), (4, 14), (3.4f, 17), (0, 18)).Move(0, 0, -2));
        // The crosswise tip is built round the needle's last point, (0, 18, -24), so the two must
        // be moved together.
        rig.Add("Tail", "Bip01", new(0, 14, -5), Needle(c.Coat, 1.3f, 6, new(0, 14, -5), new(0, 10, -13), new(0, 12, -21), new(0, 18, -24)).Add(Hull(c.Rib, 0, new(-2, 18, -24), new(2, 18, -24), new(0, 16.6f, -23.4f), new(0, 23, -25.4f), new(0, 18, -25))));
        rig.Add("Bip01 Spine", "Bip01", new(0, 17, -1.4f), Chest(c));
        rig.Add("Bip01 Head", "Bip01 Spine", new(0, 28, 4), Head(c));
        Mask.Wear(rig, "Bip01 Head", new(0, 32, 8.2f), .84f, c, 8);
        // The pivot equals the Move at the end of Wing, which is where the wing's root lands. If
        // they differ, the wing swings about a point beside its shoulder.
        rig.Pair("Wing *", "Bip01 Spine", new(3, 27.4f, -2.6f), Wing(c));
        rig.Pair("Bip01 * UpperArm", "Bip01 Spine", new(5, 26.4f, 1.6f), Limb(c.Coat, new(5, 26.4f, 1.6f), new(8.4f, 18.4f, 2), 1, 2));
        rig.Pair("Bip01 * Forearm", "Bip01 * UpperArm", new(8.4f, 18.4f, 2), Limb(c.Cloth, new(8.4f, 18.4f, 2), new(8.8f, 10, 6), .8f, 1.5f).Add(Knob(c.Rib, new(8.4f, 18.4f, 2), 1.1f, 1)));
        rig.Pair("Bip01 * Hand", "Bip01 * Forearm", new(8.8f, 10, 6), Claws(c));
        rig.Pair("Bip01 * Thigh", "Bip01", new(3.6f, 14, -2), Limb(c.Coat, new(3.6f, 14, -2), new(5.2f, 9.4f, 4), 1.2f, 2.8f, .35f));
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", new(5.2f, 9.4f, 4), Limb(c.Cloth, new(5.2f, 9.4f, 4), new(5.4f, 4.4f, -2.6f), .8f, 1.4f).Add(Knob(c.Rib, new(5.2f, 9.4f, 4), 1.2f, 1)));
        var foot = Limb(c.Coat, new(5.4f, 4.6f, -2.8f), new(5.5f, 1.2f, 0), .8f, 1);
        // The claws are modelled at the origin, fanned by RotY and only then moved to the foot;
        // the other order would swing them round the middle of the body. The cast gives the list a
        // type, which foreach needs.
        foreach (float angle in (ReadOnlySpan<float>)[-26, 0, 26]) foot.Add(Needle(c.Rib, .8f, 5, new(0, 1.2f, -.6f), new(0, 1.6f, 2), new(0, .1f, 5)).RotY(angle).Move(5.5f, 0, 0));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", new(5.4f, 4.4f, -2.6f), foot);
        AddMotions(rig);
        return rig;
    }

    private static Solid Chest(Livery c)
    {
        var chest = SymHull(c.Coat, .3f, new(0, 16.4f, .6f), new(2.6f, 17, 0), new(2.4f, 17, -3.4f), new(5, 25, 3), new(5.2f, 26.6f, -2), new(0, 23, 5), new(3, 28.6f, 2), new(2.6f, 28.6f, -3), new(0, 24, -4.6f));
        // Three ribs a side, each higher and further forward at the breastbone: the first starts
        // at height 19.6, the last at 23.6. The outer ends rise by 1.8 instead of 2, so the ribs
        // draw together there.
        for (int i = 0; i < 3; i++) chest.Add(Tube(c.Rib, .28f, 4, new(.2f, 19.6f + i * 2, 3 + i * .7f), new(2.6f + i * .4f, 20.6f + i * 2, 2 + i * .7f), new(4 + i * .4f, 22.6f + i * 1.8f, 0)).Both());
        // A collar that stands up to the ears.
        return chest.Add(Fan(c, 4, 30, 96, Through(9, 10, 11, 11), .3f).RotX(-14).RotY(34).Move(1, 25.6f, .6f).Both());
    }

    private static Solid Head(Livery c)
    {
        // The neck begins at 27, below the head's pivot at 28, so it stays sunk in the chest when
        // the head turns. RotX(90) points the skull ahead; its profile stops at radius 2.8 without
        // closing, and the mask sits just in front at z = 8.2.
        var head = Tube(c.Coat, 1.7f, 6, new(0, 27, 2), new(0, 31, 5)).Add(Lathe(c.Coat, 8, (0, -3.6f), (2.6f, -2.8f), (3.5f, .2f), (2.8f, .8f)).RotX(90).Move(0, 32.2f, 7));
        return head.Add(Needle(c.Rib, 1.3f, 6, new(2, 35.6f, 5), new(4.8f, 39.4f, 4), new(4, 44, 5.6f)).Both(), Hull(c.Coat, .1f, new(3, 34.6f, 5), new(3.4f, 32, 5), new(3, 33, 3.6f), new(8.6f, 37.4f, 1.6f), new(8, 36.4f, 1.4f)).Both());
    }

    /// <summary>Modelled half open: four long fingers and the cloth between them.</summary>
    private static Solid Wing(Livery c)
    {
        // Dark from ahead; it turns them over to strike.
        var wing = Fan(c with { Cloth = c.Lining, Lining = c.Cloth }, 6, -58, 58, Through(21, 23, 27, 32, 37, 40, 41, 38), .1f, .03f).RotY(18);
        // The arm of the wing starts close to the origin, because up to the last line the wing is
        // modelled round its own root.
        wing.Add(Needle(c.Coat, 1.7f, 6, new(0, 0, -.4f), new(12, 18, -4), new(20, 32, -6)));
        // Move acts on what Add returns, the whole wing, and not just on this claw.
        return wing.Add(Needle(c.Rib, 1, 5, new(18, 29, -5.6f), new(21, 34, -5), new(20, 38, -3))).Move(3, 27.4f, -2.6f);
    }

    private static Solid Claws(Livery c)
    {
        var hand = Hull(c.Coat, .2f, new(7.6f, 10.4f, 5), new(10, 10.4f, 5), new(7.6f, 10.4f, 7.2f), new(10, 10.4f, 7.2f), new(7.6f, 7.6f, 5.4f), new(10, 7.6f, 5.4f), new(7.6f, 7.6f, 8), new(10, 7.6f, 8));
        // Roots are .75 apart and tips 1.2, so the fingers spread: they run from x = 7.7 to 9.95
        // at the palm and from 7 to 10.6 at the ends.
        for (int i = 0; i < 4; i++) hand.Add(Needle(c.Rib, .6f, 5, new(7.7f + i * .75f, 8, 7), new(7 + i * 1.2f, 4.4f, 9.4f), new(7 + i * 1.2f, .4f, 8.4f)));
        return hand;
    }

    private static void AddMotions(Rig rig)
    {
        var legs = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        // Writes both wings into the pose it is given and returns that same pose, so a caller who
        // wants to keep the old one must pass a copy. The left wing keeps the X turn and has Y and
        // Z negated, which is the mirror image: (0, 62, -24) becomes (0, -62, 24).
        Pose Wings(Pose pose, Vector3 turn)
        {
            pose["Wing R"] = turn;
            pose["Wing L"] = turn * new Vector3(1, -1, -1);
            return pose;
        }
        // Closed about the body like an umbrella.
        var idle = legs.Plant(Wings(new Pose { ["Bip01"] = new(12, 0, 0), ["Bip01 Head"] = new(-12, 0, 14), ["Bip01 R UpperArm"] = new(-18, 0, 4), ["Bip01 L UpperArm"] = new(-18, 0, -4) }, new(0, 62, -24)));
        // The middle key works on a copy, or Wings would also change idle, which serves as first
        // and last key here and opens two later clips. The copy keeps the planted legs; only the
        // head tips over and the wings loosen a little.
        rig.Clip(
            "idle", WrapMode.Loop, (0, idle), (1, Wings(new Pose(idle) { ["Bip01 Head"] = new(-12, 0, -14) }, new(0, 56, -22))), (2, idle));
        // On foot it waddles in its folded wings.
        rig.Clip("walk", WrapMode.Loop, legs.Walk(1, 9, 4, [0, .5f], t =>
        {
            float wave = MathF.Sin(MathF.Tau * t);
            // The head undoes the hips' turn on all three axes, so the face stays steady while the
            // body rocks under it.
            var pose = Wings(new Pose { ["Bip01"] = new(16, 6 * wave, 7 * wave), ["Bip01 Head"] = new(-16, -6 * wave, -7 * wave), ["Tail"] = new(0, -14 * wave, 0), ["Bip01 R UpperArm"] = new(-18, 0, 4), ["Bip01 L UpperArm"] = new(-18, 0, -4) }, new(0, 58, -24));
            pose.Moves["Bip01"] = new(0, .7f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }));
        // One wing beat for t from 0 to 1. The body lies 46 degrees forward and the head bends
        // back by as much, so it looks where it flies.
        Pose Flying(float t)
        {
            float beat = MathF.Sin(MathF.Tau * t);
            var pose = Wings(new Pose
            {
                ["Bip01"] = new(46, 0, 0), ["Bip01 Spine"] = new(4 * beat, 0, 0), ["Bip01 Head"] = new(-46, 0, 0), ["Tail"] = new(-20 + 10 * beat, 0, 0), ["Bip01 R UpperArm"] = new(-10, 0, 10), ["Bip01 L UpperArm"] = new(-10, 0, -10),
                ["Bip01 R Thigh"] = new(56, 0, 0), ["Bip01 L Thigh"] = new(64, 0, 0), ["Bip01 R Foot"] = new(40, 0, 0), ["Bip01 L Foot"] = new(40, 0, 0),
            }, new(-24, -14, 6 + 34 * beat));
            // Body against wings: at t = .25 the wings are highest, at 6 + 34 = 40 degrees, and
            // the body is 2.4 low; at .75 they are at -28 and it is 2.4 high.
            pose.Moves["Bip01"] = new(0, -2.4f * beat, 0);
            return pose;
        }
        var keys = new (float, Pose)[7];
        // Seven keys for six steps: i % 6 sends the last key back to t = 0, so the loop closes at
        // .8 seconds. Dividing by 6f matters, as whole numbers would give 0 for every key.
        for (int i = 0; i < keys.Length; i++) keys[i] = (.8f * i / 6, Flying(i % 6 / 6f));
        rig.Clip("flyFast", WrapMode.Loop, keys);
        // The X turn of 180 flips the wings over. Wing swaps cloth and lining, so this is what
        // brings the other side to the front.
        var stoop = Mask.Opened(Wings(new Pose
        {
            ["Bip01"] = new(-12, 0, 0), ["Bip01 Head"] = new(10, 0, 0), ["Bip01 R UpperArm"] = new(-100, 0, 34), ["Bip01 L UpperArm"] = new(-100, 0, -34), ["Bip01 R Thigh"] = new(-50, 0, 10), ["Bip01 L Thigh"] = new(-40, 0, -10), ["Bip01 R Foot"] = new(60, 0, 0), ["Bip01 L Foot"] = new(60, 0, 0), ["Tail"] = new(20, 0, 0),
        }, new(180, -16, -44)), 1);
        // Starts at Flying(0), the first key of "flyFast", so the two clips meet in the same pose.
        // The stoop is held from .4 to 1.2 seconds.
        rig.Clip("shoot3fly", WrapMode.PingPong, (0, Flying(0)), (.4f, stoop), (1.2f, stoop));
        // Standing it throws its wings open and claws with both hands.
        var spread = legs.Plant(Mask.Opened(Wings(new Pose { ["Bip01"] = new(-14, 0, 0), ["Bip01 Head"] = new(12, 0, 0), ["Bip01 R UpperArm"] = new(-130, 0, 40), ["Bip01 L UpperArm"] = new(-130, 0, -40) }, new(180, -10, -30)), 1), (new(1, 0, 2), 0), (new(-1, 0, -2), 0));
        // The wings stay at 180 as in spread, so they do not flip again during the blow. The right
        // foot is planted 4 further ahead than before and the left 3 further back, a lunge to
        // carry the body's swing from -14 to 26.
        var claw = legs.Plant(Mask.Opened(Wings(new Pose { ["Bip01"] = new(26, 0, 0), ["Bip01 Head"] = new(-24, 0, 0), ["Bip01 R UpperArm"] = new(-62, -16, 6), ["Bip01 L UpperArm"] = new(-62, 16, -6) }, new(180, 6, -20)), 1), (new(1, 0, 6), 0), (new(-1, 0, -5), 20));
        rig.Clip("shoot1", WrapMode.PingPong, (0, idle), (.35f, spread), (.55f, spread), (.75f, claw), (1.2f, claw));
        var down = Mask.Opened(Wings(new Pose { ["Bip01"] = new(76, 0, 0), ["Bip01 Head"] = new(-30, 30, 0), ["Bip01 R UpperArm"] = new(-100, 0, 30), ["Bip01 L UpperArm"] = new(-130, 0, -20), ["Bip01 R Thigh"] = new(30, 0, 10), ["Bip01 L Thigh"] = new(50, 0, 0) }, new(4, -10, -24)), .3f);
        // Lowers the hips from 15 to 4. The legs were turned by hand above, so nothing has to be
        // fitted to the new height.
        down.Moves["Bip01"] = new(0, -11, 0);
        // Falls within .7 seconds and then holds the same pose to 1.2, so the clip ends at rest.
        rig.Clip("death1", WrapMode.Once, (0, idle), (.7f, down), (1.2f, down));
    }
}
