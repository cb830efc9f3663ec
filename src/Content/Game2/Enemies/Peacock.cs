/*
 * Builds the walker's rig from the ground up: root, body, neck with mask, guns, train and legs,
 * then the clips for walking, idling, shooting and dying. Each part hangs from one added before
 * it, with its pivot in the coordinates of the whole figure. AddMotions comes last because its
 * Stance refers to the finished legs by name. The train is modelled open, stored folded and spread
 * again by the poses that flare it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The walker of the city: a peacock with organ pipes for feathers, the tallest on the ground. It steps like a heron. Its train hangs
/// behind it until it wants to fire a rocket.
/// </summary>
internal static class Peacock
{
    /// <summary>
    /// Degrees by which the train is folded at rest. Tucked and both calls of Flare must use the
    /// same value, or the opened train would not return to the shape that Pipes models.
    /// </summary>
    private const float TailFolded = 74;

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01 Footsteps", name, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 25, -2), Body(c));
        rig.Add("Bip01 Head", "Bip01", new(0, 28, 6), Neck(c));
        Mask.Wear(rig, "Bip01 Head", new(0, 40.4f, 11.4f), .78f, c, 6);
        // The guns have names without a common pattern for right and left, so they cannot go
        // through Pair and are mirrored by hand.
        foreach (var (part, side) in new[] { ("Object02", 1), ("Object03", -1) })
        {
            var gun = Gun(c, 1.7f, 11.4f).Move(8.2f, 24, 4).Add(Knob(Livery.Joint, new(6.6f, 24.4f, 2), 1.6f, 1.6f));
            rig.Add(part, "Bip01", new(side * 8.2f, 24, 4), side > 0 ? gun : gun.Mirrored());
        }
        rig.Pair("Train *", "Bip01", new(.8f, 27, -8), Pipes(c).Tucked(TailFolded).Move(.8f, 27, -8));
        rig.Pair("Bip01 * Thigh", "Bip01", new(4, 23.6f, -2), Lantern(c.Coat, c.Stripe, 7, .14f, (1, -8.4f), (2.4f, -6.4f), (3.4f, -3), (2.8f, .4f), (1, 2)).RotX(-18).Move(4.4f, 23.4f, -2.4f));
        // Each pivot repeats the end of the limb above it: knee at (4.6, 15.4, 1.4), ankle at
        // (4.8, 8.6, -4.4). Move one and the other mentions have to follow.
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", new(4.6f, 15.4f, 1.4f), Limb(c.Cloth, new(4.6f, 15.4f, 1.4f), new(4.8f, 8.6f, -4.4f), .7f, 1.3f).Add(Knob(c.Rib, new(4.6f, 15.4f, 1.4f), 1.4f, 1.1f)));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", new(4.8f, 8.6f, -4.4f), Foot(c));
        AddMotions(rig);
        return rig;
    }

    private static Solid Body(Livery c)
    {
        var body = Lantern(c.Coat, c.Stripe, 9, .1f, (0, -9.4f), (3.4f, -8.6f), (6, -3), (6.6f, 2), (4.8f, 7), (2.4f, 9), (0, 9.4f)).RotX(72).Move(0, 25.4f, -1.4f);
        return body.Add(Tube(c.Rib, .5f, 5, new(0, 19, 4), new(4.6f, 21, 2.6f), new(6.4f, 25, 0), new(5.6f, 29.6f, -2.4f), new(0, 32.4f, -3.4f)).Both());
    }

    private static Solid Neck(Livery c)
    {
        var neck = new Solid();
        Vector3[] way = Curve(3, new Vector3(0, 27, 5.4f), new(0, 31, 9.4f), new(0, 36, 7.4f), new(0, 39.6f, 7.6f));
        for (int i = 0; i + 1 < way.Length; i++)
        {
            // Each piece runs a fifth past its end to cover the bend. It narrows by .3 while the
            // next starts only .1 thinner, which gives the look of stacked cups.
            neck.Add(
                Tube(i % 2 == 0 ? c.Coat : c.Stripe, t => 2.3f - i * .1f - t * .3f, 7, way[i], way[i + 1] + (way[i + 1] - way[i]) * .2f));
        }
        neck.Add(Lathe(c.Coat, 8, (0, -3.6f), (2.3f, -2.6f), (3.3f, .2f), (2.6f, .8f)).RotX(90).Move(0, 40.6f, 10.4f));
        // A crown of pins.
        for (int i = -1; i <= 1; i++) neck.Add(Tube(c.Rib, .22f, 4, new(i * .6f, 43.4f, 9), new(i * 2.4f, 47.6f, 7.6f)), Lathe(c.Lining, 6, (0, -.9f), (.9f, 0), (0, .9f)).Move(i * 2.5f, 48, 7.5f));
        return neck;
    }

    /// <summary>Half of the train: cloth with rockets in it, each with its eye.</summary>
    private static Solid Pipes(Livery c)
    {
        var pipes = Fan(c, 4, 14, 90, Through(17, 20, 22, 23, 23), .12f, .03f);
        for (int i = 0; i < 4; i++)
        {
            float reach = 19 + i * 1.6f;
            // The repaint picks faces that look up and lie wholly above reach - 1, which is the
            // mouth of the pipe. It must run before the pipe is tilted, as it tests the pipe's own
            // y.
            var pipe = Lathe(
                Livery.Joint, 7, (0, 4), (.9f, 4.4f), (1.3f, reach - 3), (1.7f, reach - 2.4f), (1.7f, reach + .6f), (1.2f, reach + .6f),
                (0, reach - .6f))
                .Repaint(f => f.Normal.Y > .4f && f.Points.Min(p => p.Y) > reach - 1 ? Livery.Ember : f.Paint);
            // A pipe stands along y, so these turns put the four at 23.5, 42.5, 61.5 and 80.5
            // degrees from x. Those are the middles of four pleats of 19 degrees between 14 and
            // 90; a change to the fan has to change them too.
            pipes.Add(pipe.RotZ(-66.5f + i * 19).Move(0, 0, .9f));
        }
        return pipes;
    }

    private static Solid Foot(Livery c)
    {
        var foot = Limb(c.Coat, new(4.8f, 8.8f, -4.6f), new(5, 1.6f, -.4f), .7f, 1.1f).Add(Knob(c.Rib, new(4.8f, 8.6f, -4.4f), 1.1f, .9f));
        // Three toes spread forward and a shorter one points back. They are turned about the
        // origin first and then moved under the ankle.
        foreach (float angle in (ReadOnlySpan<float>)[-28, 0, 28, 180]) foot.Add(Needle(c.Rib, .85f, 5, new(0, 1.4f, -.4f), new(0, 1.6f, 3), new(0, .1f, angle == 180 ? 4.4f : 7.4f)).RotY(angle).Move(5, 0, -.4f));
        return foot;
    }

    private static void AddMotions(Rig rig)
    {
        // The right leg is added first, so the first phase in Walk and the first tuple in Plant
        // belong to it.
        var stance = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        Pose Stepping(float t)
        {
            // The body sways once in a cycle, while the nod and the moves below run twice, once
            // for each step. The head leans against the body's sway to stay nearly upright.
            var pose = new Pose { ["Bip01"] = new(0, 0, 5 * MathF.Sin(MathF.Tau * t)), ["Bip01 Head"] = new(10 * MathF.Sin(MathF.Tau * 2 * t), 0, -5 * MathF.Sin(MathF.Tau * t)) };
            pose.Moves["Bip01"] = new(0, -.6f + MathF.Cos(MathF.Tau * 2 * t), 0);
            pose.Moves["Bip01 Head"] = new(0, 0, 1.4f * MathF.Cos(MathF.Tau * 2 * t));
            return pose;
        }
        rig.Clip("walk", WrapMode.Loop, stance.Walk(1.3f, 15, 9, [0, .5f], Stepping));
        // The right foot stands and the left is held 9 above the ground, like a heron's.
        var idle = stance.Plant(Stepping(0), (new(0, 0, 1), 0), (new(1, 9, 3), 46));
        // The first and last keys are the same pose, so the loop closes without a jump.
        rig.Clip("idle", WrapMode.Loop, (0, idle), (1, stance.Plant(Stepping(.1f), (new(0, 0, 1), 0), (new(1, 8, 3), 40))), (2, idle));
        var display = new Pose { ["Bip01"] = new(8, 0, 0), ["Bip01 Head"] = new(-4, 0, 0), ["Object02"] = new(-8, 0, 0), ["Object03"] = new(-8, 0, 0) }.Flare("Train", TailFolded);
        // The body is lowered before Plant is called, so that the legs are bent for the lower
        // height.
        display.Moves["Bip01"] = new(0, -3, 0);
        display = stance.Plant(Mask.Opened(display, 1), (new(2, 0, 4), 0), (new(-2, 0, -4), 0));
        // Two equal keys hold the pose for the length of the clip.
        rig.Clip("shoot2", WrapMode.Once, (0, display), (1.1f, display));
        var down = new Pose { ["Bip01"] = new(34, 10, 24), ["Bip01 Head"] = new(50, 20, 0) }.Flare("Train", TailFolded);
        down.Moves["Bip01"] = new(0, -17, 2);
        // A share of .3 leaves the mask ajar, each half turned by 33.6 degrees.
        down = stance.Plant(Mask.Opened(down, .3f), (new(7, 0, 7), 0), (new(-5, 0, -6), 0));
        rig.Clip("death1", WrapMode.Once, (0, idle), (.8f, down), (1.3f, down));
    }
}
