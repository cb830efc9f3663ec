/*
 * Builds the dog's rig and its clips for idling, walking, leaping and dying. The hind legs hang
 * from the rump and the forelegs from the chest, so two Stance objects plant them separately, and
 * the motions join their results into one pose. The points of the paws are shared by the leg
 * shapes and the stances, which keeps the modelled feet and the planted ones together.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The dog: a court poodle of paper lanterns on needle legs. It prances; before it bites it crouches, its mane springs open,
/// and it leaps with the face ahead.
/// </summary>
internal static class Poodle
{
    /// <summary>
    /// The mane's fold at rest, in degrees; Tucked and Flare have to agree on it.
    /// </summary>
    private const float ManeFolded = 70;
    /// <summary>
    /// Where the right paws touch the ground, at y = 0. The left ones come from a factor of -1 on
    /// x.
    /// </summary>
    private static readonly Vector3 Paw = new(3.9f, 0, 8.6f);
    private static readonly Vector3 HindPaw = new(3.9f, 0, -11);

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01 Footsteps", name, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 15.4f, -8), Rump(c));
        rig.Add("Tail", "Bip01", new(0, 17.4f, -12), Tube(c.Coat, .6f, 5, new(0, 17, -11.4f), new(0, 21, -14), new(0, 25, -14)).Add(Pompon(c, 3).Move(0, 27, -14)));
        rig.Add("Bip01 Spine", "Bip01", new(0, 16, -3), Chest(c));
        rig.Add("Bip01 Head", "Bip01 Spine", new(0, 20, 8), Tube(c.Coat, 2, 7, new(0, 18.6f, 6), new(0, 24, 10)).Add(Lathe(c.Coat, 8, (0, -3.4f), (2.8f, -2.4f), (3.5f, .4f), (2.8f, 1)).RotX(90).Move(0, 24.6f, 12), Pompon(c, 3.2f).Move(0, 30.8f, 10)).Add(Fan(c, 3, 250, 292, t => 9, .12f).RotY(-50).RotZ(14).Move(2.8f, 27.8f, 10.4f).Both()));
        Mask.Wear(rig, "Bip01 Head", new(0, 24.6f, 13.4f), .84f, c, 6);
        rig.Pair("Mane *", "Bip01 Head", new(.5f, 24, 10), Fan(c, 6, -86, 78, Through(9.4f, 10.6f, 11, 10.6f, 9.4f), .3f).Tucked(ManeFolded).Move(.5f, 24, 10));
        // Forelegs hang from the chest, hind legs from the rump. The name with Hand is one that
        // the game looks for on this model.
        Leg(rig, c, "Bip01 Spine", "Bip01 * UpperArm", "Bip01 * Hand", new(3.4f, 15.4f, 5.4f), new(3.8f, 8.6f, 4), Paw);
        Leg(rig, c, "Bip01", "Bip01 * Thigh", "Bip01 * Calf", new(3.2f, 15.2f, -9), new(3.8f, 8.4f, -12.6f), HindPaw);
        AddMotions(rig);
        return rig;
    }

    /// <summary>
    /// The points at .7 and .75 of the radius lie about 1.03 radii from the middle, so a profile of
    /// only five points still reads as a ball.
    /// </summary>
    private static Solid Pompon(Livery c, float radius) =>
        Lantern(
            c.Coat, c.Stripe, 6, .16f, (0, -radius), (radius * .7f, -radius * .75f), (radius, 0), (radius * .7f, radius * .75f),
            (0, radius));

    private static Solid Rump(Livery c) => Lantern(c.Coat, c.Stripe, 8, .13f, (0, -6.6f), (3, -6), (5, -2), (4.6f, 2.4f), (2.6f, 5.4f), (0, 6)).RotX(90).Move(0, 16, -8).Add(Lathe(c.Rib, 8, (2.2f, 4), (3, 4.4f), (2.8f, 5.6f), (1.6f, 6)).RotX(90).Move(0, 16, -8));

    private static Solid Chest(Livery c)
    {
        var chest = Lathe(c.Coat, 9, (0, -5), (2, -4.6f), (3.2f, 1), (5, 6), (5.2f, 9), (3.6f, 12), (0, 12.6f)).Scale(.92f, 1, 1.12f).RotX(82).Move(0, 16.6f, -3);
        return chest.Add(Lathe(c.Rib, 10, (3, -.7f), (3.7f, -.3f), (3.7f, .4f), (3, .8f)).RotX(50).Move(0, 20, 7));
    }

    /// <summary>
    /// Takes hip, knee and paw of the right leg, and Pair makes the left. The paw is part of the
    /// lower piece, without an ankle, which is why the stances use Stilt with two parts.
    /// </summary>
    private static void Leg(Rig rig, Livery c, string body, string upper, string lower, Vector3 hip, Vector3 knee, Vector3 paw)
    {
        rig.Pair(upper, body, hip, Limb(c.Coat, hip, knee, 1, 2.4f, .3f).Add(Knob(c.Rib, knee, 1.2f, .9f)));
        // The shin stops at 85 percent of the way to the paw. On a foreleg that is 1.29 above the
        // ground, just below the 1.5 where the claw begins, so the two overlap.
        var shin = Limb(c.Cloth, knee, Vector3.Lerp(knee, paw, .85f), .6f, .9f).Add(Pompon(c, 2).Move(Vector3.Lerp(knee, paw, .55f)));
        rig.Pair(
            lower, upper, knee,
            shin.Add(
                Needle(c.Rib, 1.1f, 5, paw + new Vector3(0, 1.5f, -1), paw + new Vector3(0, 1.2f, 1.2f), paw + new Vector3(0, .1f, 4))));
    }

    private static void AddMotions(Rig rig)
    {
        var mirror = new Vector3(-1, 1, 1);
        var hind = new Stance(rig, "Bip01").Stilt("Bip01 R Thigh", "Bip01 R Calf", HindPaw)
            .Stilt("Bip01 L Thigh", "Bip01 L Calf", HindPaw * mirror);
        var fore = new Stance(rig, "Bip01 Spine").Stilt("Bip01 R UpperArm", "Bip01 R Hand", Paw)
            .Stilt("Bip01 L UpperArm", "Bip01 L Hand", Paw * mirror);
        // Plants all four paws under a moved body. Both paws of a pair get the same offset.
        Pose Stand(Pose pose, Vector3 move, Vector3 paws = default, Vector3 hinds = default)
        {
            // Must be set before planting: the chest follows the rump, so this move shifts all
            // four hips.
            pose.Moves["Bip01"] = move;
            // The result is dropped, so this counts on Plant writing the forelegs into the pose it
            // is given; the next line adds the hind legs to that same pose.
            fore.Plant(pose, (paws, 0), (paws, 0));
            return hind.Plant(pose, (hinds, 0), (hinds, 0));
        }
        var idle = Stand(new Pose { ["Tail"] = new(0, 0, 16), ["Bip01 Head"] = new(-4, 0, 12) }, default);
        rig.Clip(
            "idle", WrapMode.Loop, (0, idle),
            (.5f, Stand(new Pose { ["Tail"] = new(0, 0, -16), ["Bip01 Head"] = new(-4, 0, 12) }, new(0, -.6f, 0))), (1, idle));
        Pose Prancing(float t)
        {
            // The head turns against the body's pitch and, with 8 degrees against 5, a little
            // beyond it.
            var pose = new Pose { ["Bip01"] = new(5 * MathF.Sin(MathF.Tau * t), 0, 0), ["Bip01 Head"] = new(-8 * MathF.Sin(MathF.Tau * t), 0, 0), ["Tail"] = new(14 * MathF.Sin(MathF.Tau * 2 * t), 0, 0) };
            pose.Moves["Bip01"] = new(0, .8f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }
        var front = fore.Walk(.7f, 12, 6, [0, .5f], Prancing);
        // The phases are swapped against the forelegs, so the right forepaw moves with the left
        // hind paw, as in a trot. Duration must equal that of the front walk.
        var rear = hind.Walk(.7f, 12, 5, [.5f, 0], Prancing);
        // Pairs the keys by position and keeps the time of the first, so both walks need the same
        // number of keys at the same times.
        var walk = front.Zip(rear, (a, b) =>
        {
            // Adds only the turns that the front pose lacks, chiefly the hind legs. Body, head and
            // tail are in both, from the same Prancing, and TryAdd passes over them where Add
            // would throw.
            foreach (var (part, turn) in b.Item2) a.Item2.TryAdd(part, turn);
            return a;
        });
        rig.Clip("walk", WrapMode.Loop, [.. walk]);
        // The body sinks and slides back by 5 while the forepaws stay where they were, which
        // stretches the dog before its leap.
        var crouch = Flared(Stand(new Pose { ["Bip01"] = new(14, 0, 0), ["Bip01 Head"] = new(-26, 0, 0), ["Tail"] = new(-30, 0, 0) }, new(0, -2, -5), new(0, 0, 3)), 1);
        // Nothing is planted here: the paws leave the ground, so the legs are turned by hand,
        // slightly unequal to avoid a stiff look.
        var leap = Flared(new Pose
        {
            ["Bip01"] = new(-26, 0, 0), ["Bip01 Spine"] = new(-6, 0, 0), ["Bip01 Head"] = new(26, 0, 0), ["Tail"] = new(-50, 0, 0), ["Bip01 R UpperArm"] = new(-84, 0, 8), ["Bip01 L UpperArm"] = new(-70, 0, -8),
            ["Bip01 R Hand"] = new(40, 0, 0), ["Bip01 L Hand"] = new(20, 0, 0), ["Bip01 R Thigh"] = new(62, 0, 0), ["Bip01 L Thigh"] = new(50, 0, 0), ["Bip01 R Calf"] = new(-20, 0, 0), ["Bip01 L Calf"] = new(-20, 0, 0),
        }, 1);
        leap.Moves["Bip01"] = new(0, 9, 8);
        // PingPong plays the keys back again, so the return from leap to idle needs none of its
        // own. The equal pairs hold the crouch for .4 and the leap for .6.
        rig.Clip("shoot1", WrapMode.PingPong, (0, idle), (.5f, crouch), (.9f, crouch), (1.2f, leap), (1.8f, leap));
        var down = new Pose { ["Bip01"] = new(0, 0, 86), ["Bip01 Head"] = new(-16, 0, 0), ["Tail"] = new(30, 0, 0), ["Bip01 R UpperArm"] = new(-20, 0, 0), ["Bip01 L UpperArm"] = new(-44, 0, 0), ["Bip01 R Thigh"] = new(20, 0, 0), ["Bip01 L Thigh"] = new(44, 0, 0) };
        // Rolled on its side, the dog drops from a pivot height of 15.4 to 4.8, about the rump's
        // largest radius of 5, so it lies on the ground.
        down.Moves["Bip01"] = new(0, -10.6f, 0);
        rig.Clip("death1", WrapMode.Once, (0, idle), (.6f, Flared(down, .5f)), (1.1f, Flared(down, .5f)));
    }

    /// <summary>
    /// The share reaches only the mask, where .5 turns each half by 56 degrees; the mane is flared
    /// alike for all shares.
    /// </summary>
    private static Pose Flared(Pose pose, float share) => Mask.Opened(pose.Flare("Mane", ManeFolded), share);
}
