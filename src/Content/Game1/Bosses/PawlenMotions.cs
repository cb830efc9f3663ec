using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// How the fourth boss moves: as heavy as a ship, carried by the water. It draws back before it strikes, drifts on when it
/// has struck, and its screw tells how much it wants to.
/// </summary>
internal static class PawlenMotions
{
    private const int Length = 1120;

    /// <summary>Where the whole beast is, in units from its place, and how it lies in the water.</summary>
    private readonly record struct Swim(float Ahead = 0, float Right = 0, float Up = 0, float Pitch = 0, float Yaw = 0, float Roll = 0);

    /// <summary>An arm raised and swung forward at the shoulder, and the same for the anchor, which can also be twisted.</summary>
    private readonly record struct Arm(float Raise = 0, float Forward = 0, float Bend = 0, float Reach = 0, float Twist = 0);

    /// <summary>The tail lifted over the back and bent to the right, and how far the screw has turned.</summary>
    private readonly record struct Tail(float Lift = 0, float Side = 0, float Screw = 0);

    /// <summary>The lantern's rod bowed forward and to the right.</summary>
    private readonly record struct Rod(float Nod = 0, float Side = 0);

    public static KeyStrip Build()
    {
        var strip = new KeyStrip(Length);
        strip.Cycle(10, 80, t => Watch(t));
        strip.Range(StrikeGround(100));
        strip.Range(Spit(200));
        strip.Range(ThrowScrew(300));
        strip.Range(BreatheLight(400));
        strip.Range(Guard(500));
        strip.Range(Recoil(650));
        strip.Range(Sink(700));
        strip.Range(Emerge(830));
        strip.Loop(Paddle(1000, toRight: true));
        strip.Loop(Paddle(1060, toRight: false));
        return strip;
    }

    private static Pose Of(Swim at, float jaw, Arm right, Arm left, Tail tail, Rod rod = default)
    {
        static float Turn(float way) => MathF.Asin(way / Pawlen.Lever) * 180 / MathF.PI;
        var drift = new Vector3(Turn(at.Ahead), 0, -Turn(at.Right));
        var swell = new Vector3(-Turn(at.Up), 0, 0);
        var pose = new Pose
        {
            ["DRIFT"] = drift,
            ["SWELL"] = swell,
            // What carries it must not tilt it.
            ["DEFAULT13"] = new Vector3(at.Pitch, at.Yaw, at.Roll) - drift - swell,
            ["DEFAULT01"] = new(jaw, 0, 0),
            ["ROD"] = new(rod.Nod, 0, -rod.Side),
            ["LAMP"] = new(rod.Nod * .6f, 0, -rod.Side * .6f),
            ["DEFAULT17"] = new(tail.Lift / 5, -tail.Side / 5, 0),
            ["DEFAULT02"] = new(0, 0, tail.Screw),
        };
        for (int i = 1; i <= Pawlen.TailLinks; i++) pose[Pawlen.Tail(i)] = new(tail.Lift / 5, -tail.Side / 5, 0);
        AddArm(pose, "DEFAULT06", "DEFAULT07", 1, right);
        AddArm(pose, "DEFAULT04", "DEFAULT05", -1, left);
        return pose;
    }

    private static void AddArm(Pose pose, string upper, string anchor, float side, Arm arm)
    {
        pose[upper] = new(0, -side * arm.Forward, side * arm.Raise);
        pose[anchor] = new(arm.Twist, -side * arm.Reach, side * arm.Bend);
    }

    /// <summary>It treads water: the arms row in turn, the lantern swings late, the jaw breathes.</summary>
    private static Pose Watch(float phase, float strength = 1, int turns = 1)
    {
        float Sway(float size, float late, int times = 1) => strength * size * MathF.Sin(MathF.Tau * (phase * times - late));
        return Of(
            new(Sway(5, .1f), Sway(7, 0), Sway(8, .05f, 2), Sway(2.4f, .2f, 2), Sway(3, .1f), Sway(3, .25f)),
            4 + Sway(5, .3f, 2),
            new(Sway(10, .1f, 2), Sway(9, .3f), Sway(12, .25f, 2), Sway(8, .4f)),
            new(Sway(10, .15f, 2), Sway(9, .8f), Sway(12, .3f, 2), Sway(8, .9f)),
            new(Sway(12, .2f, 2), Sway(26, .35f), 360 * turns * phase),
            new(Sway(7, .35f, 2), Sway(13, .3f)));
    }

    /// <summary>It rears with both anchors over its head, and drives them into the sea floor at key 37.</summary>
    private static (float, Pose)[] StrikeGround(float from)
    {
        var high = new Arm(58, 18, 62, 10);
        var low = new Arm(-46, 46, -24, 34);
        return Placed(from,
        [
            (0, Watch(0)),
            (20, Of(new(-46, 0, 34, -26), -2, high, high, new(-30, 0, 180), new(-24))),
            (30, Of(new(-54, 0, 42, -32), 0, high with { Raise = 66, Bend = 70 }, high with { Raise = 66, Bend = 70 }, new(-40, 0, 270), new(-32))),
            (36.6f, Of(new(58, 0, -34, 30), 34, low, low, new(50, 0, 720), new(34))),
            (42, Of(new(62, 0, -40, 27), 38, low, low, new(44, 0, 900), new(20))),
            (56, Of(new(44, 0, -30, 18), 20, low with { Raise = -30 }, low with { Raise = -30 }, new(10, 0, 990), new(-8))),
            (90, Of(default, 4, default, default, new(0, 0, 1080))),
        ]);
    }

    /// <summary>It swims up and bloats, spits at key 28, and lets itself fall to the ground as the range ends.</summary>
    private static (float, Pose)[] Spit(float from)
    {
        var folded = new Arm(-40, 50, -30, 40);
        var open = new Arm(30, -24, 40, -20);
        return Placed(from,
        [
            (0, Watch(0)),
            (16, Of(new(-36, 0, 46, -20, 0, 4), -10, folded, folded, new(30, 0, 360), new(-26))),
            (23, Of(new(-44, 0, 58, -24, 0, -3), -12, folded, folded, new(40, 0, 450), new(-34))),
            (28, Of(new(24, 0, 62, 6), 42, open, open, new(-30, 0, 720), new(30))),
            (34, Of(new(14, 0, 66, 0), 44, open, open, new(-34, 0, 810), new(22))),
            (52, Of(new(0, 0, 70, -12), 16, new(50, 0, 50), new(50, 0, 50), new(-10, 0, 990), new(-10))),
            (64, Of(new(0, 0, 56, -16), 8, new(60, 10, 54), new(60, 10, 54), new(20, 0, 1080), new(-16))),
            (80, Of(new(0, 0, -38, 12), 26, new(-16, 10, -20), new(-16, 10, -20), new(-30, 0, 1440), new(24))),
        ]);
    }

    /// <summary>The tail is drawn back while the screw races, then lashes over the bell at key 45.</summary>
    private static (float, Pose)[] ThrowScrew(float from)
    {
        var braced = new Arm(-10, 30, -10, 20);
        return Placed(from,
        [
            (0, Watch(0)),
            (20, Of(new(-20, 26, 6, -14, 26, 8), -6, braced, braced, new(-90, -30, 540), new(-10, 16))),
            (36, Of(new(-28, 34, 8, -18, 34, 10), -8, braced, braced, new(-120, -44, 1620), new(-14, 20))),
            (45, Of(new(30, -12, -8, 36, -10, -6), 24, new(-30, 10, -20), new(-30, 10, -20), new(84, 14, 2520), new(40, -10))),
            (51, Of(new(34, -14, -10, 40, -12, -6), 28, new(-34, 10, -24), new(-34, 10, -24), new(96, 18, 2700), new(30, -14))),
            (64, Of(new(16, -4, -4, 16, -4, -2), 10, new(-10), new(-10), new(40, 6, 2790), new(-6, -4))),
            (80, Of(default, 4, default, default, new(0, 0, 2880))),
        ]);
    }

    /// <summary>It breathes in, tips the lantern out of the way, and is pushed back by its own beam from key 30 to 75.</summary>
    private static (float, Pose)[] BreatheLight(float from)
    {
        var gripping = new Arm(-24, 54, 20, 44, 20);
        var keys = new List<(float, Pose)>
        {
            (0, Watch(0)),
            (16, Of(new(-30, 0, 10, -22), -12, gripping, gripping, new(20, 0, 180), new(-30, 30))),
            (25, Of(new(-40, 0, 14, -28), -14, gripping with { Raise = -30 }, gripping with { Raise = -30 }, new(30, 0, 270), new(-40, 44))),
        };
        var wide = new Arm(18, 8, 34, 6);
        for (int i = 0; i < 12; i++)
        {
            float shake = i % 2 == 0 ? 1 : -1;
            keys.Add((30 + i * 4, Of(new(34 - i * 3, shake * 2, shake * 2, 4 + shake, shake * 1.2f, shake * 1.6f), 46 + shake * 3, wide with { Bend = 34 + shake * 5 }, wide with { Bend = 34 - shake * 5 }, new(10 + shake * 5, shake * 8, 360 + i * 180), new(-44, 54 + shake * 6))));
        }
        keys.Add((90, Of(default, 4, default, default, new(0, 0, 2520))));
        return Placed(from, [.. keys]);
    }

    /// <summary>Both anchors are crossed before the eyes, and the lantern is drawn in behind them.</summary>
    private static (float, Pose)[] Guard(float from)
    {
        var crossed = new Arm(26, 78, 46, 62, 80);
        return Placed(from,
        [
            (0, Watch(0)),
            (10, Of(new(-14, 0, 0, 10), -12, crossed, crossed with { Bend = crossed.Bend + 14, Reach = crossed.Reach - 8 }, new(-20, 0, 90), new(-46))),
            (40, Of(new(-18, 6, 4, 12, 4, 2), -12, crossed, crossed with { Bend = crossed.Bend + 14, Reach = crossed.Reach - 8 }, new(-24, 16, 270), new(-50, 6))),
            (70, Of(new(-18, -6, -2, 12, -4, -2), -12, crossed, crossed with { Bend = crossed.Bend + 14, Reach = crossed.Reach - 8 }, new(-24, -16, 450), new(-50, -6))),
            (84, Of(new(-24, 0, 0, 15), -12, crossed, crossed with { Bend = crossed.Bend + 14, Reach = crossed.Reach - 8 }, new(-30, 0, 540), new(-54))),
            (92, Of(new(20, 0, 10, -14), 36, new(20, -30, 40, -20), new(20, -30, 40, -20), new(30, 0, 900), new(30))),
            (110, Of(default, 4, default, default, new(0, 0, 1080))),
        ]);
    }

    private static (float, Pose)[] Recoil(float from) => Placed(from,
    [
        (0, Of(new(-34, 10, 10, -26, 10, 12), 40, new(40, -20, 50, -10), new(20, -10, 30), new(40, 30, 60), new(-50, -30))),
        (9, Of(new(-20, -6, 2, 8, -10, -8), 16, new(-14, 10, -10), new(24, 0, 20), new(-30, -30, 120), new(40, 24))),
        (19, Of(new(-6, 2, -2, 5, 3, 4), 8, new(4), new(-6), new(14, 14, 240), new(-16, -12))),
        (30, Of(default, 4, default, default, new(0, 0, 360))),
    ]);

    /// <summary>It snaps about itself, heels over, swells once more at the burst, and goes down by the head.</summary>
    private static (float, Pose)[] Sink(float from) => Placed(from,
    [
        (0, Of(new(-34, 10, 10, -26, 10, 12), 44, new(50, -20, 60), new(20, -10, 30), new(50, 30), new(-50, -30))),
        (10, Of(new(20, -24, 14, 18, -26, -20), 6, new(-30, 30, -20), new(60, -20, 70), new(-50, -50, 200), new(44, 30))),
        (21, Of(new(-14, 26, 4, -22, 24, 26), 46, new(56, 10, 50), new(-30, 30, -30), new(60, 44, 440), new(-40, -44))),
        (32, Of(new(10, -12, -8, 10, -18, -34), 10, new(-20, 0, -40), new(40, 0, 50), new(-30, -40, 600), new(30, 40))),
        (44, Of(new(-8, 10, -18, -10, 10, 30), 34, new(20, 0, 20), new(-20, 10, -30), new(40, 30, 700), new(-20, -30))),
        (58, Of(new(0, -4, -24, 6, -6, -38), 14, new(-24, 0, -30), new(-10, 0, -20), new(-20, -14, 750), new(20, 20))),
        (72, Of(new(0, 0, -30, 2, 0, 34), 20, new(-30, 0, -34), new(-24, 0, -34), new(0, 8, 770), new(10, -10))),
        (79, Of(new(-10, 0, -6, -40, 0, 10), 52, new(60, -20, 70), new(60, -20, 70), new(70, 0, 780), new(-60))),
        (90, Of(new(20, 0, -66, 44, 10, 48), 30, new(-34, 0, -40), new(-30, 10, -36), new(-50, 20, 790), new(46, 30))),
    ]);

    /// <summary>
    /// At first only the lantern is seen, weaving from side to side through the dark; then it stops, roars at key 134 and
    /// drops on both anchors at key 140.
    /// </summary>
    private static (float, Pose)[] Emerge(float from)
    {
        var keys = new List<(float, Pose)>();
        for (int i = 0; i <= 12; i++)
        {
            // Two long strokes of both arms; the body follows each like a wave.
            float phase = i / 6f;
            float Wave(float size, float late) => size * MathF.Sin(MathF.Tau * (phase - late));
            float aside = 150 * MathF.Cos(i * MathF.PI / 4) * (1 - i / 13f);
            var stroke = new Arm(Wave(26, 0), 10 + Wave(44, .25f), Wave(24, .1f), Wave(30, .35f));
            keys.Add((i * 9, Of(new(Wave(14, .4f), aside, 40 - i * 3 + Wave(18, .2f), 8 + Wave(9, .1f), aside * -.08f, aside * -.1f + Wave(5, .3f)), -10 + Wave(3, 0), stroke, stroke, new(Wave(34, .5f), Wave(24, .3f), i * 240), new(20 + Wave(14, .5f), Wave(8, .2f)))));
        }
        var wide = new Arm(54, -24, 60, -10);
        keys.Add((120, Of(new(-30, 0, 30, 16), -14, new(-30, 50, -20, 40), new(-30, 50, -20, 40), new(-30, 0, 3000), new(-40))));
        keys.Add((134, Of(new(20, 0, 48, -24), 50, wide, wide, new(30, 0, 3420), new(-10))));
        keys.Add((137, Of(new(22, 0, 50, -24, 0, 4), 52, wide, wide, new(34, 0, 3480), new(-20))));
        keys.Add((140, Of(new(20, 0, -36, 18), 30, new(-30, 20, -26, 10), new(-30, 20, -26, 10), new(-30, 0, 3540), new(40))));
        keys.Add((150, Of(default, 4, default, default, new(0, 0, 3600))));
        return Placed(from, [.. keys]);
    }

    /// <summary>The outer anchor is thrown ahead and pulls it round; the loop ends on the pull.</summary>
    private static (float, Pose)[] Paddle(float from, bool toRight)
    {
        Pose At(Swim swim, Arm outer, Arm inner, Tail tail, float side)
        {
            if (toRight) return Of(swim, 4, inner, outer, tail, new(0, side));
            return Of(
                swim with { Right = -swim.Right, Yaw = -swim.Yaw, Roll = -swim.Roll }, 4, outer, inner, tail with { Side = -tail.Side },
                new(0, -side));
        }
        var pulled = At(new(10, 8, -8, 4, 10, -8), new(-16, -30, -10, -20), new(4, 10), new(0, -30), -16);
        return Placed(from,
        [
            (0, pulled),
            (16, At(new(-8, -4, 8, -4, 2, 4), new(34, 0, 30), new(10, -6, 10), new(10, 14, 180), 8)),
            (32, At(new(-12, -8, 12, -6, -4, 8), new(30, 50, 20, 40), new(14, -14, 14), new(14, 34, 360), 18)),
            (42, At(new(2, 0, 2, 0, 4, 0), new(6, 30, 0, 20), new(10, 0, 6), new(8, 10, 520), 4)),
            (50, At(new(10, 8, -8, 4, 10, -8), new(-16, -30, -10, -20), new(4, 10), new(0, -30, 720), -16)),
        ]);
    }

    private static (float, Pose)[] Placed(float from, (float Key, Pose Pose)[] keys) => Array.ConvertAll(keys, k => (from + k.Key, k.Pose));
}
