/*
 * Builds a two-legged walker with two masked heads, a tail and two guns, and gives it its clips.
 * Build runs the paired parts through small tables in which side is 1 or -1, so a shape is made
 * once for positive x and mirrored for the other. It then calls AddMotions, which poses the same
 * bones by name. The suffix that Mask.Wear gets for each face is the link between the two:
 * Mask.Opened needs the same suffix to open the right one.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The walker of the desert: one body with a laughing and a weeping face, and a sting above them. When the laughing one
/// opens, bullets come; when the weeping one opens, the sting fires its beam.
/// </summary>
internal static class TwoFaces
{
    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01 Footsteps", name, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 21, -2), Body(c));
        // The first face has an empty suffix and the second has " 2"; the shooting poses below
        // count on this.
        foreach (var (side, mood, suffix) in new[] { (1, Mood.Laughing, ""), (-1, Mood.Weeping, " 2") })
        {
            string head = side > 0 ? "Laughing Head" : "Weeping Head";
            var cowl = Lathe(side > 0 ? c.Coat : c.Cloth, 9, (0, -7), (4, -6), (6.6f, -1), (6, 1), (4.8f, 1.6f)).RotX(90).Add(Lathe(c.Rib, 12, (5.6f, .4f), (6.9f, .8f), (6.7f, 2), (5.4f, 2)).RotX(90));
            cowl.Add(Fan(c, 4, 34, 108, Through(10, 11.6f, 12, 11), .5f).RotX(-24).Move(0, 0, -1));
            // The cowl is mirrored while still at the origin, then turned and moved by side.
            // Mirrored after the move, it would land on the wrong side.
            rig.Add(head, "Bip01", new(side * 7.6f, 27, 2), (side > 0 ? cowl : cowl.Mirrored()).RotY(side * 16).Move(side * 7.8f, 29, 6));
            // The mask takes the same turn of 16 as its cowl, so the two stay in line. The with
            // expression dims the weeping face in a copy and leaves the livery as it was.
            Mask.Wear(
                rig, head, new Vector3(side * 8.4f, 29, 8), 1.1f, side > 0 ? c : c with { Face = c.Face.Dim(.62f) }, 2, mood, side * 16,
                suffix);
        }
        rig.Add("Sting", "Bip01", new(0, 29, -8), Sting(c));
        foreach (var (part, side) in new[] { ("Object05", 1), ("Object04", -1) })
        {
            // The gun is modelled in place, with its mount, at the joint's own position; mirroring
            // the whole then brings it to the joint at -11.6.
            var gun = Gun(c, 2.1f, 13).Move(11.6f, 18.4f, 2);
            gun.Add(Tube(Livery.Joint, 1.1f, 6, new(7, 21, 0), new(11.6f, 18.4f, 1)));
            rig.Add(part, "Bip01", new(side * 11.6f, 18.4f, 2), side > 0 ? gun : gun.Mirrored());
        }
        rig.Pair("Bip01 * Thigh", "Bip01", new(6, 20, -3), Hull(c.Coat, .3f, new(4.2f, 22.4f, -7), new(8.8f, 21.6f, -7), new(4.4f, 22.4f, -.6f), new(9, 21.6f, -.6f), new(5.6f, 13.6f, 1), new(9.2f, 13.6f, 1), new(5.6f, 14.8f, 4.4f), new(9.2f, 14.8f, 4.4f), new(5, 16, -5)).Plate(Vector3.UnitX, .7f, .25f, c.Stripe));
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", new(7.4f, 14, 2.6f), Limb(c.Cloth, new(7.4f, 14, 2.6f), new(7.8f, 8, -5.4f), 1.2f, 2.3f).Add(Knob(c.Rib, new(7.4f, 14, 2.6f), 2.1f, 1.9f)));
        var foot = Limb(c.Coat, new(7.8f, 8, -5.6f), new(8, 2, -.4f), 1.3f, 1.8f).Add(Knob(c.Rib, new(7.8f, 8, -5.4f), 1.7f, 1.4f));
        // Two toes point ahead and a shorter one back, 4.6 against 7.6. They are turned before the
        // move; the other way round they would swing about the middle of the body and not about
        // the foot.
        foreach (float angle in (ReadOnlySpan<float>)[-32, 32, 180]) foot.Add(Needle(c.Rib, 1.5f, 5, new(0, 1.8f, -.6f), new(0, 2.2f, 3), new(0, .1f, angle == 180 ? 4.6f : 7.6f)).RotY(angle).Move(8, 0, -.4f));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", new(7.8f, 8, -5.4f), foot);
        AddMotions(rig);
        return rig;
    }

    private static Solid Body(Livery c)
    {
        var body = Lantern(c.Coat, c.Stripe, 9, .1f, (0, -10), (4, -9.2f), (7.6f, -4), (8.4f, 2), (6.4f, 7), (0, 8)).RotX(78).Scale(1.12f, 1, 1).Move(0, 24.6f, -3);
        // The belt gets the same tilt and widening as the body, or it would cut through it.
        return body.Add(Lathe(c.Rib, 16, (8, -.8f), (9, -.4f), (9, .4f), (8, .8f)).RotX(78).Scale(1.12f, 1, 1).Move(0, 24.8f, -1.6f));
    }

    /// <summary>A tail that bows over both heads.</summary>
    private static Solid Sting(Livery c)
    {
        var sting = new Solid();
        Vector3[] way = Curve(3, new Vector3(0, 28, -8), new(0, 38, -15), new(0, 48, -10), new(0, 49, 0));
        for (int i = 0; i + 1 < way.Length; i++)
        {
            // Each piece runs a quarter of its length past its end, which covers the gap at the
            // bend. The first narrows from 2.9 to 2.2 and the next starts again at 2.74, so the
            // tail looks jointed.
            sting.Add(
                Tube(i % 2 == 0 ? c.Coat : c.Stripe, t => 2.9f - i * .16f - t * .7f, 7, way[i], way[i + 1] + (way[i + 1] - way[i]) * .25f));
        }
        sting.Add(Lathe(c.Coat, 8, (0, -3), (2.4f, -2), (2.9f, .6f), (1.4f, 3), (0, 3)).RotX(96).Move(0, 48.4f, 2), Needle(c.Rib, 1.3f, 6, new(0, 48, 4.4f), new(0, 47, 8), new(0, 44.6f, 10.4f)));
        return sting.Add(Lathe(Livery.Fire, 7, (0, -1), (1, 0), (0, 1)).Move(0, 46.4f, 6.4f));
    }

    private static void AddMotions(Rig rig)
    {
        var stance = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        // The heads nod against each other, one by 8 while the other goes by -8. Everything
        // repeats after t = 1, so the walk closes without a jump.
        Pose Quarrelling(float t)
        {
            float wave = MathF.Sin(MathF.Tau * t);
            var pose = new Pose { ["Bip01"] = new(2, 5 * wave, -5 * wave), ["Laughing Head"] = new(8 * wave, 0, 8), ["Weeping Head"] = new(-8 * wave, 0, 8), ["Sting"] = new(4 * MathF.Cos(MathF.Tau * t), 0, 6 * wave) };
            pose.Moves["Bip01"] = new(0, -.8f + .8f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }
        rig.Clip("walk", WrapMode.Loop, stance.Walk(1.3f, 13, 6, [0, .5f], Quarrelling));
        var idle = stance.Plant(Quarrelling(0), (new(1, 0, -2), 0), (new(-1, 0, 2), 0));
        // Ping-pong plays the way back too, so the second pose can differ from the first; at .12
        // the heads have nodded about 5.5.
        rig.Clip("idle", WrapMode.PingPong, (0, idle), (1, stance.Plant(Quarrelling(.12f), (new(1, 0, -2), 0), (new(-1, 0, 2), 0))));
        // Sinks the body by 3.4 before planting, so that the knees bend and the feet stay down. It
        // replaces any move the pose had.
        Pose Braced(Pose pose)
        {
            pose.Moves["Bip01"] = new(0, -3.4f, 0);
            return stance.Plant(pose, (new(3, 0, 4), 0), (new(-3, 0, -4), 0));
        }
        // The body turns by -14 against the head's own 16, so the open face looks almost straight
        // ahead; the other head bows out of the way.
        var laugh = Braced(
            Mask.Opened(new Pose { ["Bip01"] = new(0, -14, 0), ["Laughing Head"] = new(-12, 0, 0), ["Weeping Head"] = new(20, 10, 0) }, 1));
        // Both keys hold one pose: the clip is a pause with the face open, and contains no
        // movement into it.
        rig.Clip("shoot4", WrapMode.Once, (0, laugh), (.75f, laugh));
        // The mirror case: the turn is 14, and " 2" opens the weeping face.
        var weep = Braced(Mask.Opened(new Pose { ["Bip01"] = new(8, 14, 0), ["Laughing Head"] = new(20, -10, 0), ["Weeping Head"] = new(-12, 0, 0), ["Sting"] = new(22, 0, 0) }, 1, " 2"));
        rig.Clip("shoot2", WrapMode.Once, (0, weep), (.8f, weep));
        var down = new Pose { ["Bip01"] = new(24, 16, 14), ["Laughing Head"] = new(24, 0, 0), ["Weeping Head"] = new(10, 0, 14), ["Sting"] = new(40, 0, 30) };
        // Brings the hips from 21 down to 8.4; Plant then folds the legs under them.
        down.Moves["Bip01"] = new(0, -12.6f, 3);
        down = stance.Plant(down, (new(6, 0, 5), 0), (new(-6, 0, -5), 0));
        rig.Clip("death3", WrapMode.Once, (0, idle), (.8f, down), (1.3f, down));
    }
}
