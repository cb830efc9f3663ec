using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// How the first boss moves: heavily below, quickly above. Its claws carry it, so they leave the ground only to strike,
/// to step and to guard; the necks lead every attack and come to rest last.
/// </summary>
internal static class VelkaranMotions
{
    private const int Length = 1700;

    /// <summary>
    /// How a neck bends: forward and outward, each in its lower and its upper half. The head is turned against the horizon,
    /// not the neck: <c>Nod</c> looks down, <c>Tilt</c> leans outward.
    /// </summary>
    private readonly record struct Neck(
        float Low = 0, float High = 0, float LowOut = 0, float HighOut = 0, float Nod = 0, float Turn = LooksAhead, float Tilt = 0,
        float Jaw = 0);

    /// <summary>How an arm is raised: forward, outward; how far elbow and wrist bend, and how far the claws open.</summary>
    private readonly record struct Arm(
        float Forward = 0, float Out = 0, float Elbow = 0, float Wrist = 0, float Claws = 0, float Twist = 0);

    /// <summary>At rest the heads look past the robot; this turns them toward it.</summary>
    private const float LooksAhead = -27;

    public static KeyStrip Build()
    {
        var strip = new KeyStrip(Length);
        strip.Cycle(50, 200, Watch);
        strip.Range(Recoil(300));
        strip.Range(Spit(500, 54, isLeft: true));
        strip.Range(Spit(700, 36, isLeft: false));
        strip.Range(BreatheFire(900));
        strip.Range(FireFromChest(1100));
        strip.Range(Collapse(1200));
        strip.Range(Rise(1300));
        strip.Loop(Step(1410, toRight: true));
        strip.Loop(Step(1470, toRight: false));
        strip.Range(Guard(1530));
        return strip;
    }

    private static Pose Of(Vector3 skirt, Vector3 trunk, Neck right, Neck left, Arm rightArm, Arm leftArm)
    {
        var pose = new Pose { ["_BODY00"] = skirt, ["_BODY01"] = trunk };
        Add(pose, 'R', 1, right, rightArm, skirt + trunk);
        Add(pose, 'L', -1, left, leftArm, skirt + trunk);
        return pose;
    }

    private static void Add(Pose pose, char side, float sign, Neck neck, Arm arm, Vector3 lean)
    {
        for (int i = 1; i <= 3; i++) pose[$"{side}0{i}"] = new(neck.Low / 3, 0, -sign * neck.LowOut / 3);
        for (int i = 4; i <= 7; i++) pose[$"{side}0{i}"] = new(neck.High / 4, 0, -sign * neck.HighOut / 4);
        pose[$"{side}HEAD01"] = new(
            neck.Nod - 6 - lean.X - neck.Low - neck.High, sign * neck.Turn - lean.Y,
            sign * (neck.LowOut + neck.HighOut - neck.Tilt) - lean.Z);
        pose[$"{side}HEAD02"] = new(neck.Jaw, 0, 0);
        pose[$"{side}HAND01"] = new(-arm.Forward, sign * arm.Twist, sign * arm.Out);
        pose[$"{side}HAND02"] = new(-arm.Elbow, 0, 0);
        pose[$"{side}HAND03"] = new(-arm.Wrist, 0, 0);
        for (int i = 1; i <= 4; i++) pose[$"{side}FINGER0{i}"] = new(-arm.Claws, 0, 0);
    }

    /// <summary>The bellows go, the necks weave past each other, and the claws shift on the ground.</summary>
    private static Pose Watch(float phase)
    {
        float Sway(float degrees, float late, int times = 1) => degrees * MathF.Sin(MathF.Tau * (phase * times - late));
        Neck Weave(float late) => new(
            Low: Sway(7, late), High: Sway(9, late + .12f), LowOut: Sway(7, late + .25f), HighOut: -6 + Sway(10, late + .4f),
            Nod: 2 + Sway(6, late + .2f),
            Turn: LooksAhead + Sway(7, late + .3f), Tilt: Sway(9, late + .35f), Jaw: Sway(7, late, 2));
        Arm Lean(float late) =>
            new(Forward: Sway(2.4f, late), Elbow: Sway(-3.2f, late), Wrist: Sway(1.5f, late), Claws: Sway(5, late + .2f, 2));
        return Of(new(0, Sway(2, .3f), 0), new(3 + Sway(2.6f, 0, 2), Sway(-3, .4f), Sway(2, .1f)), Weave(0), Weave(.45f), Lean(.1f), Lean(.6f));
    }

    /// <summary>The blow is already there: both heads are thrown back, then come down again.</summary>
    private static (float, Pose)[] Recoil(float from) => Placed(from,
    [
        (0, Of(new(0, 3, 0), new(-13, -6, 3), new(-30, -26, 14, 8, -50, 0, 20, 24), new(-24, -34, 20, 4, -56, -4, -14, 30), new(14, 10, -6, 0, 24), new(20, 14, -10, 0, 24))),
        (5, Of(new(0, -2, 0), new(-8, 5, -3), new(-16, 6, 6, 12, -14, -10, -16, 8), new(-20, -2, 8, 14, -20, -20, 14, 14), new(6, 6, 0), new(12, 4, -4))),
        (12, Of(default, new(7, -2, 1), new(12, 10, -4, -4, 12, -30, 4), new(8, 16, -2, -6, 14, -34, -4), new(-4, 0, 4), new(-2, 0, 2))),
        (20, Watch(0)),
    ]);

    /// <summary>One head rears back and up, strikes like a snake and spits; the other makes room.</summary>
    private static (float, Pose)[] Spit(float from, float at, bool isLeft)
    {
        Pose Turned(Vector3 trunk, Neck attacker, Neck other, Arm near, Arm far)
        {
            if (isLeft) return Of(default, trunk * new Vector3(1, -1, -1), other, attacker, far, near);
            return Of(default, trunk, attacker, other, near, far);
        }

        var rearing = Turned(new(-9, 10, -4), new(-34, -22, 4, -4, 8, -30, 6, 6), new(10, 6, 20, 10, 6, -26, 10), new(10, 4, -6, 0, 10), new(-4, 0, 3));
        var striking = Turned(new(12, -14, 4), new(34, 26, -12, -10, -4, -32, 0, 36), new(-12, -6, 26, 6, 0, -24, 14, 4), new(-8, 0, 8), new(8, 4, -6));
        return Placed(from,
        [
            (0, Watch(0)),
            (at * .55f, rearing),
            (at - 9, Turned(new(-11, 12, -5), new(-44, -30, 6, -4, -22, -30, 0, 14), new(12, 8, 22, 10, 6, -26, 12), new(12, 4, -8, 0, 12), new(-4, 0, 3))),
            (at - 1, striking),
            (at + 4, Turned(new(8, -10, 3), new(14, 10, -4, -6, -16, -32, 0, 40), new(-10, -4, 24, 6, 4, -24, 12), new(-4, 0, 4), new(6, 4, -4))),
            (at + 16, Turned(new(5, -4, 1), new(18, 16, -6, -8, 10, -30, 0, 10), new(-2, 4, 10, 2, 4, -26, 2), new(-3, 0, 3), new(2, 0, -2))),
            (100, Watch(0)),
        ]);
    }

    /// <summary>It draws breath with both heads high, then leans into the blast while it lasts.</summary>
    private static (float, Pose)[] BreatheFire(float from)
    {
        var inhaling = Of(default, new(-16, 0, 0), new(-26, -34, 10, -8, -34, -20, 0, 20), new(-26, -34, 10, -8, -34, -20, 0, 20), new(-14, 12, 18, 0, 14), new(-14, 12, 18, 0, 14));
        var keys = new List<(float, Pose)> { (0, Watch(0)), (26, inhaling), (38, Of(default, new(-19, 0, 0), new(-32, -38, 12, -6, -20, -18, 0, 8), new(-32, -38, 12, -6, -20, -18, 0, 8), new(-16, 14, 20, 0, 20), new(-16, 14, 20, 0, 20))) };
        for (int i = 0; i < 9; i++)
        {
            float shake = i % 2 == 0 ? 1 : -1, sweep = MathF.Sin(i * .78f) * 12;
            Neck Blast(float way) =>
                new(22 + shake * 2, 24 - shake * 3, -6, -14 + way * sweep, 2 + shake * 3, -32 + way * sweep * .6f, shake * 4 * way, 44 - i);
            keys.Add((47 + i * 7, Of(default, new(14 + shake, sweep * .3f, shake), Blast(1), Blast(-1), new(-6, 6, 8, 0, -6), new(-6, 6, 8, 0, -6))));
        }
        var spent = new Neck(24, 34, 4, 6, 42, -24, 8, 18);
        keys.Add((126, Of(default, new(16, 0, 0), spent, spent, new(-8, 2, 10), new(-8, 2, 10))));
        keys.Add((146, Of(default, new(9, 0, 0), new(14, 18, 4, 2, 20, -26, 10, 8), new(18, 22, 4, 2, 28, -26, -10, 10), new(-4, 0, 5), new(-4, 0, 5))));
        keys.Add((170, Watch(0)));
        return Placed(from, [.. keys]);
    }

    /// <summary>The necks bend aside, the claws pull the chest up, and it is held against the thrust of the beam.</summary>
    private static (float, Pose)[] FireFromChest(float from)
    {
        var aside = new Neck(-16, -10, 34, 22, -8, -24, 24, 4);
        var keys = new List<(float, Pose)>
        {
            (0, Of(default, new(13, 0, 0), new(-4, 4, 20, 10, 14, -30, 10), new(-4, 4, 20, 10, 14, -30, 10), new(4, 4, -6), new(4, 4, -6))),
            (7, Of(default, new(-13, 0, 0), aside, aside, new(-30, 22, 30, 10, 24), new(-30, 22, 30, 10, 24))),
        };
        for (int i = 0; i < 15; i++)
        {
            float shake = i % 2 == 0 ? 1 : -1;
            var held = aside with { Low = -16 - shake * 3, HighOut = 22 + shake * 3, Tilt = 24 + shake * 5, Jaw = 14 + shake * 6 };
            keys.Add((10 + i * 3.6f, Of(new(0, shake * .6f, 0), new(-11 + shake * 1.5f, 0, shake * .8f), held, held, new(-28, 22, 28 + shake * 2, 10, 24), new(-28, 22, 28 - shake * 2, 10, 24))));
        }
        keys.Add((68, Of(default, new(10, 0, 0), new(14, 20, 8, 2, 24, -26, 0, 10), new(14, 20, 8, 2, 24, -26, 0, 10), new(-4, 0, 5), new(-4, 0, 5))));
        keys.Add((80, Watch(0)));
        return Placed(from, [.. keys]);
    }

    /// <summary>One arm gives way, then the other; the necks fight on, whip up once more at the burst, and fall.</summary>
    private static (float, Pose)[] Collapse(float from) => Placed(from,
    [
        (0, Of(default, new(-14, 8, 0), new(-30, -30, 14, 0, 10, -10, 10, 36), new(-24, -36, 20, 4, 0, -20, -10, 30), new(10, 10, -6, 0, 20), new(16, 20, -10, 0, 24))),
        (8, Of(new(0, 8, 0), new(4, -10, 8), new(10, 30, 24, -20, 20, -20, -20, 8), new(-20, -30, 30, 26, -10, -10, 20, 34), new(-6, 10, 20), new(8, 4, 0, 0, 10))),
        (18, Of(new(0, 12, 3), new(12, -6, 14), new(-18, -20, 30, 30, -20, 0, 10, 36), new(24, 30, 10, -30, 24, -30, 0, 10), new(-30, 24, 50, 20, 10), new(0, 4, 6))),
        (28, Of(new(2, 6, 4), new(18, 10, 6), new(20, 34, 24, -10, 10, -30, -20, 14), new(-10, -30, 34, 20, -24, 0, 20, 38), new(-36, 26, 60, 24, 0), new(-20, 10, 36, 10))),
        (40, Of(new(5, 0, 0), new(28, -8, -6), new(-6, 24, 40, 30, -10, -10, 20, 30), new(30, 36, 26, 0, 20, -20, -10, 12), new(-40, 28, 64, 24, 0), new(-34, 20, 56, 20))),
        (52, Of(new(6, -4, 0), new(32, 4, 4), new(34, 40, 30, 10, 10, -20, 10, 16), new(24, 44, 34, 10, 14, -20, -10, 20), new(-42, 30, 66, 24, -10), new(-40, 26, 64, 24, -10))),
        (60, Of(new(-2, 0, 0), new(4, 0, 0), new(-40, -40, 24, 10, -30, 10, 0, 44), new(-46, -34, 30, 4, -34, 10, 0, 44), new(0, 44, 40, 20, 30), new(0, 48, 36, 20, 30))),
        (66, Of(new(6, 0, 0), new(34, 3, 0), new(44, 50, 26, 16, 20, -20, 10, 30), new(48, 46, 30, 10, 20, -20, -10, 30), new(-30, 30, 54, 20, 0), new(-30, 34, 54, 20, 0))),
        (75, Of(new(8, 0, 2), new(44, 2, 4), new(50, 44, 30, 30, 24, -10, 20, 26), new(54, 40, 34, 26, 28, -10, -20, 20), new(-40, 30, 60, 20, -16), new(-40, 34, 60, 20, -16))),
    ]);

    /// <summary>
    /// Folded up like a bud while it breaks through the ground; then the necks burst open with a roar, the claws go up, and
    /// come down.
    /// </summary>
    private static (float, Pose)[] Rise(float from)
    {
        var folded = Of(new(0, -50, 0), new(26, 0, 0), new(18, 52, -40, -30, 30, -40, 0, 0), new(26, 60, -30, -26, 30, -40, 0, 0), new(44, 4, 70, 20, -20), new(44, 4, 70, 20, -20));
        var roaring = new Neck(-26, -24, 16, 6, -44, -8, 8, 46);
        return Placed(from,
        [
            (0, folded),
            (30, new Pose(folded) { ["_BODY00"] = new(0, -14, 0), ["_BODY01"] = new(30, 4, 0) }),
            (42, Of(default, new(22, 0, 0), new(24, 48, -20, -20, 24, -30), new(30, 52, -14, -20, 24, -30), new(50, 10, 76, 24, 0), new(50, 10, 76, 24, 0))),
            (50, Of(default, new(-14, 0, 0), roaring, roaring, new(20, 50, 40, 10, 34), new(20, 50, 40, 10, 34))),
            (60, Of(default, new(-17, 3, 0), roaring with { Tilt = 24, HighOut = 12 }, roaring with { Tilt = -12, HighOut = 0 }, new(30, 56, 36, 10, 38), new(30, 56, 36, 10, 38))),
            (68, Of(default, new(-16, -3, 0), roaring with { Tilt = -12, HighOut = 0 }, roaring with { Tilt = 24, HighOut = 12 }, new(40, 52, 40, 10, 38), new(40, 52, 40, 10, 38))),
            (80, Of(default, new(-20, 0, 0), new(-24, 0, 10, 0, -8, -20, 0, 14), new(-24, 0, 10, 0, -8, -20, 0, 14), new(110, 34, 30, 20, 40), new(110, 34, 30, 20, 40))),
            (92, Of(default, new(-24, 0, 0), new(-28, 0, 10, 0, 0, -20, 0, 10), new(-28, 0, 10, 0, 0, -20, 0, 10), new(128, 26, 30, 20, 40), new(128, 26, 30, 20, 40))),
            (98, Of(default, new(18, 0, 0), new(20, 26, -4, -6, 4, -30, 0, 40), new(20, 26, -4, -6, 4, -30, 0, 40), new(-4, 4, 8, 0, -8), new(-4, 4, 8, 0, -8))),
            (100, Of(default, new(20, 0, 0), new(24, 30, -4, -6, 8, -30, 0, 42), new(24, 30, -4, -6, 8, -30, 0, 42), new(-6, 4, 10, 0, -8), new(-6, 4, 10, 0, -8))),
        ]);
    }

    /// <summary>One claw reaches to the side and is set down as the loop ends; the other pushes, and the bell grinds round.</summary>
    private static (float, Pose)[] Step(float from, bool toRight)
    {
        Pose Turned(Vector3 skirt, Vector3 trunk, Neck near, Neck far, Arm reaching, Arm pushing)
        {
            if (toRight) return Of(skirt, trunk, near, far, reaching, pushing);
            var flip = new Vector3(1, -1, -1);
            return Of(skirt * flip, trunk * flip, far, near, pushing, reaching);
        }

        var down = Turned(new(0, 3, 0), new(7, 5, -4), new(8, 10, 8, 0, 8, -22), new(8, 12, -10, -8, 8, -36), new(2, 8, -2, 0, -6), new(-10, 0, 12, -2));
        return Placed(from,
        [
            (0, down),
            (12, Turned(new(0, -2, 0), new(3, -4, 2), new(2, 4, 6, 2, 0, -20, 4), new(4, 8, -4, -4, 0, -36, 4), new(4, 4, 2), new(-4, 0, 5))),
            (30, Turned(new(0, -6, 0), new(-2, 6, 7), new(-4, 2, 14, 6, 4, -10, 8, 6), new(2, 4, -8, -6, 0, -44, 6), new(36, 34, 16, 14, 30), new(-2, -2, 0))),
            (42, Turned(new(0, 0, 0), new(2, 10, 3), new(0, 6, 14, 4, 0, -12, 6, 10), new(4, 6, -12, -8, 0, -42, 4), new(34, 30, 0, 0, 30), new(-8, -2, 8))),
            (50, down),
        ]);
    }

    /// <summary>Both arms close before the furnace, the heads duck behind them and look out; then it throws them open.</summary>
    private static (float, Pose)[] Guard(float from)
    {
        var closed = Of(default, new(12, 0, 0), new(-20, 40, 10, -10, 10, -34, 0, 4), new(-16, 44, 10, -10, 6, -34, 0, 4), new(30, -30, 66, 10, -12, -24), new(36, -28, 60, 10, -12, -24));
        return Placed(from,
        [
            (0, Watch(0)),
            (10, closed),
            (40, new Pose(closed) { ["_BODY01"] = new(14, 4, 1), ["RHEAD01"] = new(4, -30, 6) }),
            (75, new Pose(closed) { ["_BODY01"] = new(12, -4, -1), ["LHEAD01"] = new(2, 30, 8), ["RHEAD02"] = new(16, 0, 0) }),
            (105, new Pose(closed) { ["_BODY01"] = new(16, 0, 0) }),
            (118, Of(default, new(-12, 0, 0), new(-14, -16, 14, 4, -30, -20, 0, 44), new(-14, -16, 14, 4, -30, -20, 0, 44), new(30, 46, 30, 10, 34), new(30, 46, 30, 10, 34))),
            (132, Of(default, new(-10, 0, 0), new(-10, -10, 16, 6, -20, -20, 12, 38), new(-10, -10, 16, 6, -24, -20, -12, 38), new(24, 40, 26, 10, 30), new(24, 40, 26, 10, 30))),
            (146, Of(default, new(9, 0, 0), new(14, 12, 0, 0, 14, -28), new(14, 12, 0, 0, 14, -28), new(-4, 2, 6), new(-4, 2, 6))),
            (160, Watch(0)),
        ]);
    }

    /// <summary>Puts keys that count from 0 to their place on the strip.</summary>
    private static (float, Pose)[] Placed(float from, (float Key, Pose Pose)[] keys) => Array.ConvertAll(keys, k => (from + k.Key, k.Pose));
}
