using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// How the third boss moves: still, then too fast to follow. The feet hold their ground while the body rocks between them,
/// and the tail is always half a beat behind.
/// </summary>
internal static class GrelmotMotions
{
    private const int Length = 1190;
    private const int TailLinks = 11;

    /// <summary>An arm: raised and turned outward at the shoulder, bent inward and up at the elbow, then the pincer.</summary>
    private readonly record struct Arm(float Raise = 0, float Out = 0, float Bend = 0, float Lift = 0, float Wrist = 0, float Roll = 0);

    /// <summary>
    /// The tail: rolled up (or, below 0, straightened) in its lower and its upper half, and bent to the right. The guns at
    /// its tip are turned against the horizon: <c>Aim</c> looks down.
    /// </summary>
    private readonly record struct Tail(float Low = 0, float High = 0, float Side = 0, float SideHigh = 0, float Aim = 0);

    /// <summary>How far each leg is lifted: the front one, the middle one, the last.</summary>
    private readonly record struct Legs(float Front = 0, float Middle = 0, float Back = 0);

    public static KeyStrip Build()
    {
        var strip = new KeyStrip(Length);
        strip.Cycle(50, 150, Watch);
        strip.Range(ThrowClaw(200, isRight: true));
        strip.Range(ThrowClaw(250, isRight: false));
        strip.Range(SprayFromTail(300));
        strip.Range(FireLasers(400));
        strip.Range(Guard(550));
        strip.Range(Recoil(650));
        strip.Range(Collapse(800));
        strip.Range(Unfold(1000));
        strip.Loop(Scuttle(1100, toRight: false));
        strip.Loop(Scuttle(1150, toRight: true));
        return strip;
    }

    private static Pose Of(Vector3 body, Vector3 abdomen, Arm right, Arm left, Tail tail, Legs rightLegs = default, Legs leftLegs = default)
    {
        var pose = new Pose { ["BODDY00"] = body, ["BODDY01"] = abdomen };
        AddSide(pose, 'R', 1, right, rightLegs, body, abdomen);
        AddSide(pose, 'L', -1, left, leftLegs, body, abdomen);
        for (int i = 1; i < TailLinks; i++)
        {
            // Upright below, level above: what bends it aside differs.
            bool isLow = i <= 5;
            pose[Grelmot.Tail(i)] = isLow ? new(tail.Low / 5, 0, -tail.Side / 5) : new(tail.High / 5, tail.SideHigh / 5, 0);
        }
        pose[Grelmot.Tail(TailLinks)] = new(tail.Aim - tail.Low - tail.High - body.X - abdomen.X, -tail.SideHigh - body.Y - abdomen.Y, 0);
        return pose;
    }

    private static void AddSide(Pose pose, char side, float sign, Arm arm, Legs legs, Vector3 body, Vector3 abdomen)
    {
        pose[$"{side}ARM01A"] = new(-arm.Raise, sign * arm.Out, 0);
        pose[$"{side}ARM01B"] = new(-arm.Lift, -sign * arm.Bend, 0);
        pose[$"{side}ARM01C"] = new(-arm.Wrist, 0, sign * arm.Roll);
        AddLeg(2, legs.Front, body);
        AddLeg(3, legs.Middle, body + abdomen);
        AddLeg(4, legs.Back, body + abdomen);

        // Turned back by as much as the body turns, so that the feet stay.
        void AddLeg(int leg, float lift, Vector3 turned)
        {
            pose[$"{side}ARM0{leg}B"] = new Vector3(0, 0, sign * lift) - turned;
            pose[$"{side}ARM0{leg}C"] = new(0, 0, -sign * lift * .5f);
        }
    }

    /// <summary>Low and level; the pincers open and close in turn, the tail draws a slow eight.</summary>
    private static Pose Watch(float phase)
    {
        float Sway(float degrees, float late, int times = 1) => degrees * MathF.Sin(MathF.Tau * (phase * times - late));
        Arm Weaving(float late) =>
            new(
                Raise: 4 + Sway(4, late), Out: Sway(4, late + .2f), Bend: Sway(6, late + .3f), Lift: Sway(5, late + .15f),
                Wrist: Sway(5, late + .35f), Roll: Sway(9, late + .4f));
        return Of(new(Sway(1.6f, 0, 2), Sway(1.5f, .1f), Sway(1.6f, .2f)), new(Sway(-1.5f, .1f, 2), 0, 0), Weaving(0), Weaving(.5f), new(Sway(6, .1f, 2), Sway(9, .25f, 2), Sway(12, .2f), Sway(10, .35f), 4 + Sway(5, .4f, 2)));
    }

    /// <summary>The claw goes back over the shoulder and is flung from it at key 18.</summary>
    private static (float, Pose)[] ThrowClaw(float from, bool isRight)
    {
        Pose Thrown(Vector3 body, Arm thrower, Arm other, Tail tail)
        {
            if (isRight) return Of(body, default, thrower, other, tail);
            return Of(body * new Vector3(1, -1, -1), default, other, thrower, tail with { Side = -tail.Side, SideHigh = -tail.SideHigh });
        }

        return Placed(from,
        [
            (0, Watch(0)),
            (9, Thrown(new(-6, 12, 5), new(58, 22, 20, 70, 30, 20), new(-4, -8, 10), new(-10, 8, 10, 8))),
            (13, Thrown(new(-8, 15, 6), new(66, 26, 16, 84, 40, 24), new(-6, -10, 12), new(-14, 10, 14, 10))),
            (18, Thrown(new(9, -15, -4), new(8, -40, -44, -6, -10, 0), new(10, 12, 0), new(14, -6, -14, -12))),
            (22, Thrown(new(7, -12, -3), new(16, -30, -36, 6, 20, 0), new(8, 10, 0), new(10, 6, -10, -4))),
            (40, Watch(0)),
        ]);
    }

    /// <summary>The tail is rolled up behind it, trembling, and cracks like a whip at key 54.</summary>
    private static (float, Pose)[] SprayFromTail(float from)
    {
        var low = new Arm(-8, 22, 14, -6, 10);
        return Placed(from,
        [
            (0, Watch(0)),
            (14, Of(new(8, 0, 0), new(-12, 0, 0), low, low, new(-44, 20, 6, 0, -20))),
            (26, Of(new(10, 3, 1), new(-14, 0, 0), low, low, new(-56, 34, -14, -16, -26))),
            (36, Of(new(10, -3, -1), new(-14, 0, 0), low, low, new(-60, 40, 14, 16, -26))),
            (46, Of(new(12, 0, 0), new(-16, 0, 0), low with { Out = 28 }, low with { Out = 28 }, new(-66, 46, 0, 0, -30))),
            (53, Of(new(-5, 0, 0), new(8, 0, 0), new(14, 26, 0, 10, 20), new(14, 26, 0, 10, 20), new(34, -46, 0, 0, 6))),
            (56, Of(new(-6, 0, 0), new(8, 0, 0), new(16, 28, 0, 12, 20), new(16, 28, 0, 12, 20), new(30, -30, 0, 0, -14))),
            (60, Of(new(-3, 0, 0), new(4, 0, 0), new(10, 16), new(10, 16), new(14, -10, 0, 0, -6))),
        ]);
    }

    /// <summary>The arms open, the body is braced low behind the four barrels and shakes.</summary>
    private static (float, Pose)[] FireLasers(float from)
    {
        var open = new Arm(16, 34, 4, 14, 20, 20);
        var keys = new List<(float, Pose)> { (0, Of(new(-10, 0, 0), default, new(4, 10), new(4, 10), new(-10, -6))), (6, Of(new(4, 0, 0), default, open, open, new(-20, -30, 0, 0, -10))) };
        for (int i = 0; i < 15; i++)
        {
            float shake = i % 2 == 0 ? 1 : -1;
            var arm = open with { Raise = 16 + shake * 2, Roll = 20 + shake * 5 };
            keys.Add((9 + i * 3.4f, Of(new(3 + shake * .9f, shake * .7f, shake * .8f), default, arm, arm with { Raise = 16 - shake * 2 }, new(-22 + shake * 3, -30, shake * 4, 0, -10))));
        }
        keys.Add((70, Watch(0)));
        return Placed(from, [.. keys]);
    }

    private static (float, Pose)[] Guard(float from)
    {
        // Both pincers shut before the eye, the tail laid over them.
        var shut = new Arm(14, -34, 22, 26, 14, 60);
        return Placed(from,
        [
            (0, Watch(0)),
            (7, Of(new(6, 0, 0), default, shut, shut with { Lift = 32 }, new(20, 4, 0, 0, 20))),
            (30, Of(new(7, 4, 1), default, shut, shut with { Lift = 32 }, new(22, 4, 12, 8, 20))),
            (52, Of(new(6, -4, -1), default, shut, shut with { Lift = 32 }, new(22, 4, -12, -8, 20))),
            (66, Of(new(9, 0, 0), default, shut, shut with { Lift = 32 }, new(24, 6, 0, 0, 24))),
            (74, Of(new(-9, 0, 0), default, new(30, 36, -10, 30, 30, 10), new(30, 36, -10, 30, 30, 10), new(-30, -20, 0, 0, -20))),
            (90, Watch(0)),
        ]);
    }

    private static (float, Pose)[] Recoil(float from) => Placed(from,
    [
        (0, Of(new(-13, 6, 5), new(6, 0, 0), new(34, 26, -10, 40, 30, 30), new(20, 34, 0, 30, 20, 40), new(-30, -40, 20, 20, -40), new(12, 0, 0), new(16, 0, 0))),
        (8, Of(new(-6, -4, -3), new(2, 0, 0), new(14, 10, 0, 14, 0, 10), new(20, 14, 0, 20, 10, 10), new(10, 24, -18, -20, 10))),
        (18, Of(new(5, 2, 1), default, new(-2, 0, 4), new(0, 0, 4), new(10, -6, 8, 8, 10))),
        (30, Watch(0)),
    ]);

    /// <summary>The legs fold one after the other, the tail beats about and falls over the head; at the burst all legs cramp.</summary>
    private static (float, Pose)[] Collapse(float from)
    {
        var slack = new Arm(-14, 14, 20, -14, -10, 20);
        return Placed(from,
        [
            (0, Of(new(-12, 6, 4), default, new(34, 26, -10, 40, 30, 30), new(20, 34, 0, 30, 20, 40), new(-34, -40, 20, 20, -30), new(14), new(10))),
            (9, Of(new(4, -6, 9), default, new(10, 0, 20, 10), new(40, 20, 0, 50, 20), new(20, 30, -40, -30, 10), new(4, -14, 0), new(20, 10, 0))),
            (19, Of(new(8, 6, -8), new(-4, 0, 0), new(44, 10, 0, 40, 30, 40), slack, new(-50, 10, 44, 40, -20), new(18, 8, 0), new(-10, -16, 0))),
            (29, Of(new(12, -3, 5), new(-8, 0, 0), slack, new(30, 20, 10, 20, 20), new(10, -50, -30, -40, 20), new(-14, -10, 8), new(10, 0, -16))),
            (40, Of(new(15, 2, -3), new(-9, 0, 0), slack, slack, new(-20, 30, 24, 20, 10), new(4, -12, -14), new(-14, 4, -10))),
            (50, Of(new(17, 0, 2), new(-10, 0, 0), slack, slack, new(30, 26, -10, 0, 40), new(-12, -12, -12), new(-12, -12, -12))),
            (55, Of(new(-16, 0, 0), new(-10, 0, 0), new(60, 10, 10, 60, 40), new(60, 10, 10, 60, 40), new(-70, -60, 0, 0, -40), new(26, 8, 16), new(22, 12, 10))),
            (60, Of(new(19, 0, 4), new(-8, 0, 0), slack, slack, new(46, 30, 8, 0, 60), new(-6, 4, 0), new(0, -4, 4))),
        ]);
    }

    /// <summary>A ball of plates and sickles: the legs stretch, the pincers open like a gate, the tail rises and roars.</summary>
    private static (float, Pose)[] Unfold(float from)
    {
        var hidden = new Arm(6, -44, 40, 10, 20, 70);
        var wide = new Arm(36, 34, -14, 36, 26, 10);
        return Placed(from,
        [
            (0, Of(new(14, 0, 0), new(-8, 0, 0), hidden, hidden with { Lift = 18 }, new(60, 50, 0, 0, 60), new(34, 38, 34), new(34, 38, 34))),
            (10, Of(new(14, 0, 0), new(-8, 0, 0), hidden, hidden with { Lift = 18 }, new(60, 50, 0, 0, 60), new(10, 38, 34), new(34, 10, 34))),
            (22, Of(new(8, -5, 3), new(-4, 0, 0), hidden with { Out = -30 }, hidden, new(44, 40, 10, 0, 40), new(0, 14, 10), new(14, 0, 14))),
            (34, Of(new(4, 5, -3), default, new(10, 0, 10, 20), hidden with { Out = -20 }, new(10, 30, -20, -10, 20), new(12, 0, 0), new(0, 10, 0))),
            (44, Of(new(6, 0, 0), default, new(0, 0, 10), new(0, 0, 10), new(-50, 30, 0, 0, 0))),
            (51, Of(new(-13, 0, 0), default, wide, wide, new(-30, -44, 0, 0, -30), new(18), new(18))),
            (58, Of(new(-14, 4, 2), default, wide with { Roll = 40 }, wide, new(-24, -44, 16, 14, -30), new(20), new(14))),
            (65, Of(new(-13, -4, -2), default, wide, wide with { Roll = 40 }, new(-24, -44, -16, -14, -30), new(14), new(20))),
            (70, Of(new(7, 0, 0), default, new(-4, 4, 4), new(-4, 4, 4), new(16, 10, 0, 0, 10))),
            (80, Watch(0)),
        ]);
    }

    /// <summary>Two sets of three legs change over: while one carries, the other steps aside.</summary>
    private static (float, Pose)[] Scuttle(float from, bool toRight)
    {
        float way = toRight ? 1 : -1;
        Pose At(float turn, float roll, Legs right, Legs left) =>
            Of(
                new(2, way * turn, roll), new(0, way * -turn * .4f, 0), new(6, way * 6, 0, 4), new(6, way * -6, 0, 4),
                new(4, 4, way * -12, way * -14, 6), right, left);
        return Placed(from,
        [
            (0, At(4, 0, default, default)),
            (8, At(0, 2, new(36, 0, 36), new(0, 36, 0))),
            (15, At(4, 0, default, default)),
            (23, At(0, -2, new(0, 36, 0), new(36, 0, 36))),
            (30, At(4, 0, default, default)),
        ]);
    }

    private static (float, Pose)[] Placed(float from, (float Key, Pose Pose)[] keys) => Array.ConvertAll(keys, k => (from + k.Key, k.Pose));
}
