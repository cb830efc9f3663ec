/*
 * Builds the rig and clips of a heavy enemy that goes on feet and fists. Build adds the parts from
 * the hips outwards, puts on the mask, breaks one half of it, and hands the finished rig to
 * AddMotions. There two Stance objects share the work, one for the legs and one that treats the
 * arms as a second pair of legs, and both are fed the same torso pose so that their results can be
 * joined. The three paints are the only state the class holds.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The troll of the lava: a guest who fell into the fire and came back. Basalt has grown over his coat, he walks on his
/// fists, and half of his mask is gone.
/// </summary>
internal static class FireGuest
{
    /// <summary>
    /// Basalt, Ash and Lava do not come from the livery, so stone and fire look alike whatever
    /// Livery is passed; that one colours the mask, hips, shins and the ring at the neck.
    /// </summary>
    private static readonly Paint Basalt = new(0x35323C, .45f, .1f, 0, Surfaces.Concrete, 14);
    private static readonly Paint Ash = new(0x6A6670, .3f, 0, 0, Surfaces.Concrete, 14);
    private static readonly Paint Lava = new(0xFF5A12, .5f, 0, .25f);

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01 Footsteps", name, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 14, -3), Hips(c));
        rig.Add("Bip01 Spine", "Bip01", new(0, 16, -2), Trunk(c));
        rig.Add("Bip01 Head", "Bip01 Spine", new(0, 30, 9), Head());
        Mask.Wear(rig, "Bip01 Head", new(0, 29.6f, 13), 1.05f, c, 10);
        // Has to follow Mask.Wear, which puts "Mask L" into the rig. Break edits that shape in
        // place and drops whole faces whose mean height lies under a wavy line between 27.8 and
        // 31: a face at 27 goes, one at 31.5 stays.
        Break(rig["Mask L"].Shape);
        rig.Pair("Bip01_*_UpperArm", "Bip01 Spine", new(11.4f, 30, 3), Limb(Basalt, new(11.4f, 30, 3), new(17, 19.6f, 4), 2.6f, 4.4f, .4f).Add(Lathe(Lava, 7, (2.4f, -1), (3.1f, 0), (2.4f, 1)).Move(16.8f, 20, 4)));
        // The pivots of the arm are elbow and wrist, the same points the limbs are drawn between.
        // Move one and the shape must follow, or the joint opens when it turns.
        rig.Pair("Bip01_*_Forearm", "Bip01_*_UpperArm", new(17, 19.6f, 4), Forearm());
        rig.Pair("Bip01_*_Hand", "Bip01_*_Forearm", new(17.6f, 7, 9), Fist());
        rig.Pair("Bip01 * Thigh", "Bip01", new(5, 14, -3), Limb(Basalt, new(5, 14, -3), new(6.6f, 8, 0), 2.2f, 3.6f, .4f));
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", new(6.6f, 8, 0), Limb(c.Stripe, new(6.6f, 8, 0), new(7, 2.4f, -3), 1.8f, 2.6f).Add(Lathe(Lava, 7, (1.8f, -.8f), (2.5f, 0), (1.8f, .8f)).Move(6.7f, 7.4f, -.2f)));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", new(7, 2.4f, -3), Hull(Basalt, .4f, new(4.4f, 0, -6), new(9.6f, 0, -6), new(4, 0, 3), new(10, 0, 3), new(5, 4, -5), new(9, 4, -5), new(5, 3, 1), new(9, 3, 1)));
        AddMotions(rig);
        return rig;
    }

    /// <summary>What shows where the mask is gone: a burnt skull with one eye.</summary>
    private static Solid Head()
    {
        var head = Hull(Basalt, .4f, new(-4.4f, 35, 12.6f), new(4.4f, 35, 12.6f), new(-5, 30, 12.8f), new(5, 30, 12.8f), new(-3, 24.6f, 12), new(3, 24.6f, 12), new(-4, 36, 6), new(4, 36, 6), new(-3.4f, 25, 6), new(3.4f, 25, 6));
        head.Add(Hull(Lava with { Emission = .45f }, 0, new(-1, 29.6f, 13), new(-4, 31, 12.8f), new(-3.6f, 29.4f, 12.8f), new(-2, 30.4f, 14)), Rock(5, 4, 4.4f).Move(0, 35.6f, 10));
        // Four teeth on the minus X side only, behind the half of the mask that is broken. Each is
        // .5 wide and they step by .8, which leaves gaps of .3; the roots climb from 27.6 to 28.2
        // towards the cheek.
        for (int i = 0; i < 4; i++) head.Add(Hull(Lava, 0, new(-.8f - i * .8f, 27.6f + i * .2f, 12.4f), new(-1.3f - i * .8f, 27.6f + i * .2f, 12.4f), new(-1 - i * .8f, 25.2f + i * .3f, 12.4f), new(-1 - i * .8f, 26.4f, 13.6f)));
        return head;
    }

    /// <summary>Six-sided, like all rock where he comes from.</summary>
    private static Solid Rock(float radius, float height, float tilt) =>
        Prism(Basalt, 6, radius, radius * .86f, height, .3f).Repaint(Vector3.UnitY, Ash, .8f).RotX(-tilt);

    /// <summary>
    /// The fan is centred on 270 degrees, straight down, and hangs behind the hips as a torn coat
    /// tail. Its length swings between 7 and 11; Sin takes radians, so 40 is a fast ripple and not
    /// a small angle.
    /// </summary>
    private static Solid Hips(Livery c) => Lantern(c.Coat, c.Stripe, 8, .12f, (0, 9.6f), (4, 10), (6.4f, 13), (5.6f, 17), (0, 18)).Move(0, 0, -3).Add(Fan(c, 6, 215, 325, t => 9 + 2 * MathF.Sin(t * 40), .1f).Move(0, 13, -7.4f));

    private static Solid Trunk(Livery c)
    {
        // Fire between plates of stone.
        var trunk = SymHull(Lava, 0, new(4, 15, 1), new(4, 15, -5), new(9.6f, 28, 6), new(9.4f, 29, -6), new(0, 18, 5), new(0, 27, 9), new(0, 33, -6), new(6, 34, 2));
        trunk.Add(SymHull(Basalt, .4f, new(.4f, 16.4f, 5.6f), new(4.8f, 18, 4.4f), new(5.8f, 26, 8), new(.4f, 25.8f, 10.2f), new(.4f, 18.6f, 3), new(5, 25, 4)));
        // Drawn for one side and doubled by Both, so the lava core shows between the flanks and
        // the chest plate.
        trunk.Add(Hull(Basalt, .4f, new(6, 18, 3.6f), new(6.4f, 18, -5), new(10.8f, 26, 7), new(11.4f, 26, -6), new(6, 25, 9), new(9.8f, 31, 4), new(10, 31, -5)).Both());
        // Columns grow from his back.
        foreach (var (x, y, z, r, h, tilt) in new[] { (0f, 29f, -5f, 4.4f, 15f, 24f), (7.4f, 28, -4, 3.9f, 12, 20), (3.9f, 26, -8.4f, 3.4f, 12, 34), (11.6f, 28, 0, 3.4f, 8, 8) })
        {
            // Tilted first and moved second, so the column leans about its own foot and still
            // stands at x, y, z.
            var column = Rock(r, h, tilt).Move(x, y, z);
            // The middle column is added once, as Both would lay a second one on top of it. The
            // others lean outwards about their foot, further the wider they stand: x = 7.4 gives
            // about 10 degrees, 11.6 about 16. That makes seven columns from four rows.
            trunk.Add(x == 0 ? column : column.RotZ(-x * 1.4f, new(x, y, z)).Both());
        }
        return trunk.Add(Lathe(c.Rib, 12, (5.4f, -.6f), (6.2f, 0), (5.4f, .8f)).Scale(1.1f, 1, .9f).RotX(40).Move(0, 27, 9.4f));
    }

    private static Solid Forearm()
    {
        var arm = Limb(Basalt, new(17, 19.6f, 4), new(17.6f, 7, 9), 2.6f, 4.2f, .55f, 6);
        // Spikes up the outside of the arm, smaller towards the elbow: radius 2.3, 2, 1.7 and
        // length 6, 5, 4, at heights 10.6, 13.2 and 15.8. RotZ tips them outwards, then RotY fans
        // them by 24 degrees each.
        for (int i = 0; i < 3; i++) arm.Add(Prism(Basalt, 6, 2.3f - i * .3f, 2 - i * .3f, 6 - i, .2f).Repaint(Vector3.UnitY, Ash, .8f).RotZ(-58).RotY(i * 24 - 20).Move(19, 10.6f + i * 2.6f, 7.6f - i));
        return arm.Add(Lathe(Lava, 7, (2.6f, -1), (3.3f, 0), (2.6f, 1)).RotX(-20).Move(17.6f, 7.4f, 8.8f));
    }

    private static Solid Fist()
    {
        // The top is level with the wrist pivot at 7 and the lowest points are at 0, so in the
        // rest pose the knuckles already touch the ground.
        var fist = Hull(Basalt, .5f, new(13.4f, 7, 6), new(21.6f, 7, 6), new(13.6f, 7, 13), new(21.4f, 7, 13), new(13, 1, 6.4f), new(22, 1, 6.4f), new(13, 1.6f, 14), new(22, 1.6f, 14), new(14, 0, 8), new(21, 0, 8), new(14, 0, 12.6f), new(21, 0, 12.6f));
        // Glowing cracks at x = 15.4, 17.5 and 19.6, even about 17.5, the middle of the fist.
        for (int i = 0; i < 3; i++) fist.Add(Box(Lava, 0, 15.4f + i * 2.1f, 4, 13.2f, .5f, 4.4f, 1.4f));
        return fist;
    }

    /// <summary>What is left of the other half: brow and eye.</summary>
    private static void Break(Solid half) =>
        half.Faces.RemoveAll(f => f.Points.Average(p => p.Y) < 29.4f + MathF.Sin(f.Points.Average(p => p.X) * 2.2f) * 1.6f);

    private static void AddMotions(Rig rig)
    {
        var legs = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        // Rooted at the spine, not the hips, because the arms hang from there and have to follow
        // its turns as well.
        var arms = new Stance(rig, "Bip01 Spine").Leg("Bip01_R_UpperArm", "Bip01_R_Forearm", "Bip01_R_Hand")
            .Leg("Bip01_L_UpperArm", "Bip01_L_Forearm", "Bip01_L_Hand");
        // Both walks call this with the same t, so the torso that the arms are fitted to is the
        // one that the legs carry.
        Pose Leaning(float t)
        {
            float wave = MathF.Sin(MathF.Tau * t);
            var pose = new Pose { ["Bip01"] = new(2, 8 * wave, 3 * wave), ["Bip01 Spine"] = new(4 + 2 * MathF.Cos(MathF.Tau * 2 * t), 6 * wave, -5 * wave), ["Bip01 Head"] = new(-6, -12 * wave, 0) };
            pose.Moves["Bip01"] = new(0, .6f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }
        // The phases of legs and arms are swapped, so each fist moves with the opposite foot.
        // Length must stay equal in both calls, or the keys paired below would belong to different
        // moments.
        var steps = legs.Walk(1.5f, 10, 4, [0, .5f], Leaning);
        var fists = arms.Walk(1.5f, 10, 5, [.5f, 0], Leaning);
        // Pairs the keys by position and fills the arm turns into the leg pose, which is changed
        // in place. TryAdd keeps what is already there, so hips, spine and head stay as the legs'
        // pose has them. Times come from the legs, and Moves is not merged.
        rig.Clip("walk", WrapMode.Loop, [.. steps.Zip(fists, (a, b) =>
        {
            foreach (var (part, turn) in b.Item2) a.Item2.TryAdd(part, turn);
            return a;
        })]);
        // The pose planted by the legs is the input for the arms, so one pose ends up with all
        // four limbs on the ground. The order can be turned round, as struck does below.
        var idle = arms.Plant(legs.Plant(Leaning(0), (new(1, 0, 1), 0), (new(-1, 0, -1), 0)), (new(1, 0, 2), 0), (new(0, 0, -1), 0));
        // The last key repeats the first, so the loop closes without a jump; the middle one shifts
        // the body over unmoved hands and feet.
        rig.Clip("idle", WrapMode.Loop, (0, idle), (1, arms.Plant(legs.Plant(Leaning(.1f), (new(1, 0, 1), 0), (new(-1, 0, -1), 0)), (new(1, 0, 2), 0), (new(0, 0, -1), 0))), (2, idle));
        // The arms are turned by hand here, not planted, since the fists leave the ground.
        var raised = new Pose
        {
            ["Bip01"] = new(-16, 0, 0), ["Bip01 Spine"] = new(-20, 0, 0), ["Bip01 Head"] = new(16, 0, 0), ["Bip01_R_UpperArm"] = new(-150, 0, 6), ["Bip01_R_Forearm"] = new(-20, 0, 0), ["Bip01_L_UpperArm"] = new(-150, 0, -6), ["Bip01_L_Forearm"] = new(-20, 0, 0),
        };
        raised.Moves["Bip01"] = new(0, 2, 0);
        raised = legs.Plant(Mask.Opened(raised, 1), (new(2, 0, 3), 0), (new(-2, 0, -3), 0));
        var struck = new Pose { ["Bip01"] = new(16, 0, 0), ["Bip01 Spine"] = new(22, 0, 0), ["Bip01 Head"] = new(-30, 0, 0) };
        struck.Moves["Bip01"] = new(0, -2.4f, 5);
        // Both fists are planted 13 ahead and 6 closer to the middle, so they land together in
        // front of him. Hips and spine bend 38 degrees forward, and the head takes back 30 to keep
        // the face on its target.
        struck = legs.Plant(arms.Plant(Mask.Opened(struck, 1), (new(-6, 0, 13), 0), (new(6, 0, 13), 0)), (new(2, 0, 3), 0), (new(-2, 0, -3), 30));
        // Half a second to rise, .2 held as warning, then only .2 to come down. PingPong takes him
        // back to idle the same way.
        rig.Clip("shoot1", WrapMode.PingPong, (0, idle), (.5f, raised), (.7f, raised), (.9f, struck), (1.4f, struck));
        var down = new Pose { ["Bip01"] = new(54, 0, 10), ["Bip01 Spine"] = new(14, 0, 6), ["Bip01 Head"] = new(-30, 30, 0), ["Bip01_R_UpperArm"] = new(-110, 0, 30), ["Bip01_L_UpperArm"] = new(-90, 0, -40) };
        down.Moves["Bip01"] = new(0, -8, 0);
        down = legs.Plant(Mask.Opened(down, .2f), (new(3, 0, -8), 60), (new(-3, 0, -10), 60));
        rig.Clip("death1", WrapMode.Once, (0, idle), (.8f, down), (1.3f, down));
    }
}
