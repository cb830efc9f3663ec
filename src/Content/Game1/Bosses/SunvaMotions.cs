using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// How the second boss moves: like a dancer in a mask. It freezes before every blow and after it; its feet stay where they
/// are unless they step; the wheel of drums tells its temper.
/// </summary>
internal static class SunvaMotions
{
    private const int Length = 1220;

    // Of a leg from hip to knee and from knee to ankle, and how they stand at rest: degrees backward from straight down.
    private const float Thigh = 57, Shin = 52, ThighRest = -16, ShinRest = 6;

    /// <summary>How an arm is raised: forward, outward; how far it is turned inward, and how far elbow and wrist bend.</summary>
    private readonly record struct Arm(float Forward = 0, float Out = 0, float Turn = 0, float Elbow = 0, float Wrist = 0);

    /// <summary>A leg that has left the ground: thigh forward and outward, knee bent.</summary>
    private readonly record struct Lifted(float Forward = 0, float Out = 0, float Knee = 0);

    /// <param name="Down">How far the game lets the whole figure sink, and <c>Back</c> how far it slides: the feet stay.</param>
    private sealed record Stance(
        Vector3 Hips, Vector3 Chest, Vector3 Head, Arm Right, Arm Left, float Wheel = 0, float Down = 0, float Back = 0)
    {
        public Lifted? RightLeg { get; init; }

        public Lifted? LeftLeg { get; init; }

        public Pose ToPose()
        {
            var pose = new Pose { ["KOSI"] = Hips, ["MUNE"] = Chest, ["KAO"] = Head, ["HALO"] = new(0, 0, Wheel) };
            AddArm(pose, "MI", 1, Right);
            AddArm(pose, "HI", -1, Left);
            AddLeg(pose, "MI", 1, RightLeg);
            AddLeg(pose, "HI", -1, LeftLeg);
            return pose;
        }

        /// <summary>For the other side.</summary>
        public Stance Mirrored()
        {
            var flip = new Vector3(1, -1, -1);
            return new Stance(Hips * flip, Chest * flip, Head * flip, Left, Right, Wheel, Down, Back) { RightLeg = LeftLeg, LeftLeg = RightLeg };
        }

        private static void AddArm(Pose pose, string side, float sign, Arm arm)
        {
            pose[side + "KATA"] = new(-arm.Forward, -sign * arm.Turn, sign * arm.Out);
            pose[side + "UDE"] = new(-arm.Elbow, 0, 0);
            pose[side + "TE"] = new(-arm.Wrist, 0, 0);
        }

        private void AddLeg(Pose pose, string side, float sign, Lifted? lifted)
        {
            if (lifted is { } leg)
            {
                pose[side + "MOMO"] = new(-leg.Forward - Hips.X, -Hips.Y, sign * leg.Out - Hips.Z);
                pose[side + "SUNE"] = new(leg.Knee, 0, 0);
                pose[side + "ASHI"] = new(leg.Forward * .5f - leg.Knee * .4f, 0, 0);
                return;
            }
            // From the hip to where the ankle stands: the two bones make a triangle, with the knee ahead.
            float down = Thigh * Cos(ThighRest) + Shin * Cos(ShinRest) - Down;
            float ahead = -Thigh * Sin(ThighRest) - Shin * Sin(ShinRest) + Back;
            float reach = MathF.Min(MathF.Sqrt(down * down + ahead * ahead), Thigh + Shin - .01f);
            float toAnkle = -Degrees(MathF.Atan2(ahead, down));
            float atHip = Degrees(MathF.Acos((Thigh * Thigh + reach * reach - Shin * Shin) / (2 * Thigh * reach)));
            float atKnee = 180 - Degrees(MathF.Acos((Thigh * Thigh + Shin * Shin - reach * reach) / (2 * Thigh * Shin)));
            float thigh = toAnkle - atHip;
            pose[side + "MOMO"] = new(thigh - ThighRest - Hips.X, -Hips.Y, -Hips.Z);
            pose[side + "SUNE"] = new(atKnee - (ShinRest - ThighRest), 0, 0);
            pose[side + "ASHI"] = new(ShinRest - thigh - atKnee, 0, 0);
        }

        private static float Sin(float degrees) => MathF.Sin(degrees * MathF.PI / 180);

        private static float Cos(float degrees) => MathF.Cos(degrees * MathF.PI / 180);

        private static float Degrees(float radians) => radians * 180 / MathF.PI;
    }

    private static readonly Arm Ready = new(6, 4, 10, 16);

    public static KeyStrip Build()
    {
        var strip = new KeyStrip(Length);
        strip.Cycle(10, 100, Watch);
        strip.Range(ThrowFist(200));
        strip.Range(StrikeGround(300));
        strip.Range(Lightning(400, isFanned: false));
        strip.Range(Lightning(500, isFanned: true));
        strip.Range(Recoil(600));
        strip.Range(Guard(640));
        strip.Range(FallOver(760));
        strip.Range(Awake(850));
        strip.Loop(Step(1050, toRight: true));
        strip.Loop(Step(1150, toRight: false));
        return strip;
    }

    private static Pose Watch(float phase) => WatchStance(phase).ToPose();

    /// <summary>It weighs the robot: a slow sway, the mask tilted to one side and the other, the hands opening.</summary>
    private static Stance WatchStance(float phase)
    {
        float Sway(float degrees, float late, int times = 1) => degrees * MathF.Sin(MathF.Tau * (phase * times - late));
        Arm Hanging(float late) => Ready with { Forward = 6 + Sway(3, late), Out = 4 + Sway(2.5f, late + .1f), Elbow = 16 + Sway(4, late + .2f), Wrist = Sway(6, late + .3f) };
        return new Stance(new(0, Sway(2, 0), Sway(1.6f, .1f)), new(4 + Sway(1.8f, .2f, 2), Sway(-3, .05f), Sway(-2, .15f)), new(-3, Sway(3, .2f), Sway(7, .3f)), Hanging(.15f), Hanging(.6f), 120 * phase);
    }

    private static (float, Pose)[] Recoil(float from) => Placed(from,
    [
        (0, new(new(-6, 4, 0), new(-20, 10, 4), new(-24, 8, 10), new(-20, 34, 0, 30, 20), new(24, 40, 0, 40, 10))),
        (8, new(new(-4, -2, 0), new(-12, -8, -3), new(10, -10, -8), new(10, 20, 0, 24), new(-10, 24, 0, 20), 20)),
        (18, new(new(4, 0, 0), new(12, 2, 0), new(6, 4, 4), new(14, 2, 14, 30), new(10, 4, 14, 28), 80)),
        (30, WatchStance(0) with { Wheel = 120 }),
    ]);

    /// <summary>The left arm is drawn back like a bow; the fist leaves it at key 33.</summary>
    private static (float, Pose)[] ThrowFist(float from)
    {
        var drawn = new Stance(new(0, -14, 0), new(-6, -38, 4), new(0, 46, -4), new(70, 10, 20, 20, 10), new(34, 46, -10, 96, -20), 40);
        var thrown = new Stance(new(4, 14, 0), new(14, 36, -4), new(-14, -44, 0), new(-30, 24, 0, 50), new(84, -6, 10, -12, 0), 240);
        return Placed(from,
        [
            (0, WatchStance(0)),
            (17, drawn),
            (27, drawn with { Hips = new(-2, -18, 0), Chest = new(-10, -44, 5), Left = new(30, 52, -10, 106, -24), Wheel = 70 }),
            (33, thrown),
            (38, thrown with { Chest = new(8, 28, -3), Left = new(96, 0, 10, -6, 20), Wheel = 280 }),
            (52, thrown with { Chest = new(10, 30, -3), Left = new(80, 0, 10, 0, 0), Wheel = 330 }),
            (80, WatchStance(0) with { Wheel = 360 }),
        ]);
    }

    /// <summary>The right fist goes up as high as it can, and comes down on the ground at key 45.</summary>
    private static (float, Pose)[] StrikeGround(float from)
    {
        var high = new Stance(new(-4, 10, 0), new(-18, 18, 0), new(-2, -24, 6), new(172, 0, 0, 20, 10), new(50, 20, 0, 30), 60);
        var down = new Stance(new(34, -10, 0), new(44, -16, 0), new(-52, 24, 0), new(52, -2, 0, -14, 10), new(-50, 40, 0, 30), 300);
        return Placed(from,
        [
            (0, WatchStance(0)),
            (22, high),
            (36, high with { Hips = new(-7, 12, 0), Chest = new(-22, 20, 0), Right = new(182, 4, 0, 34, 20), Wheel = 100 }),
            (44.5f, down),
            (47, down with { Hips = new(32, -9, 0), Chest = new(41, -15, 0), Wheel = 310 }),
            (54, down with { Wheel = 330 }),
            (70, WatchStance(0) with { Wheel = 360 }),
        ]);
    }

    /// <summary>The mask is thrust forward and the wheel races while the lightning lasts; for the fan, the arms hold the wheel.</summary>
    private static (float, Pose)[] Lightning(float from, bool isFanned)
    {
        var arms = isFanned ? new Arm(60, 70, 0, 70, 20) : new Arm(-40, 34, -10, 10, -20);
        var aiming = new Stance(new(6, 0, 0), new(isFanned ? 6 : 20, 0, 0), new(isFanned ? -8 : -22, 0, 0), arms, arms);
        var keys = new List<(float, Stance)> { (0, aiming with { Hips = new(-4, 0, 0), Chest = new(-14, 0, 0), Head = new(10, 0, 0) }), (6, aiming with { Wheel = 90 }) };
        for (int i = 0; i < 17; i++)
        {
            float shake = i % 2 == 0 ? 1 : -1;
            keys.Add((10 + i * 4, aiming with
            {
                Chest = aiming.Chest + new Vector3(shake * 1.4f, shake, 0),
                Head = aiming.Head + new Vector3(-shake * 1.4f, -shake, shake * 2),
                Right = arms with { Out = arms.Out + shake * 3 },
                Left = arms with { Out = arms.Out - shake * 3 },
                Wheel = 90 + (i + 1) * 72,
            }));
        }
        keys.Add((90, WatchStance(0) with { Wheel = 1440 }));
        return Placed(from, [.. keys]);
    }

    /// <summary>Both forearms before the sun, the shoulder shields turned to the front.</summary>
    private static (float, Pose)[] Guard(float from)
    {
        var closed = new Stance(new(4, 0, 0), new(10, 0, 0), new(6, 0, 0), new(44, -4, 42, 92, 10), new(52, -4, 42, 88, 10));
        return Placed(from,
        [
            (0, WatchStance(0)),
            (8, closed with { Wheel = 10 }),
            (40, closed with { Chest = new(12, 5, 1), Head = new(4, -10, 8), Wheel = 40 }),
            (74, closed with { Chest = new(10, -5, -1), Head = new(4, 10, -8), Wheel = 80 }),
            (84, closed with { Chest = new(15, 0, 0), Wheel = 90 }),
            (92, new(new(-3, 0, 0), new(-14, 0, 0), new(-10, 0, 0), new(30, 62, 0, 30, 20), new(30, 62, 0, 30, 20), 220)),
            (110, WatchStance(0) with { Wheel = 360 }),
        ]);
    }

    /// <summary>The knees give way while it still reaches for the robot; then it topples over backwards and lies.</summary>
    private static (float, Pose)[] FallOver(float from) => Placed(from,
    [
        (0, new(new(-4, 6, 0), new(-18, 12, 4), new(-20, 0, 10), new(-10, 50, 0, 40), new(40, 40, 0, 40))),
        (9, new(new(2, -6, 0), new(14, -10, -6), new(16, 10, -10), new(20, 10, 20, 60), new(-20, 30, 0, 20), 50, Down: 5)),
        (18, new(new(0, 6, 0), new(-12, 14, 6), new(-24, -10, 14), new(60, 20, 0, 30), new(10, 40, 0, 50), 90, Down: 10)),
        (27, new(new(6, -4, 0), new(20, -8, -4), new(10, 10, -10), new(90, 0, 10, 10, -20), new(-30, 20, 0, 20), 120, Down: 16)),
        (36, new(new(8, 4, 0), new(26, 8, 6), new(24, 0, 16), new(70, 6, 10, 20, -30), new(20, 12, 20, 40), 136, Down: 21)),
        (45, new(new(10, 0, 0), new(30, 0, 0), new(30, 0, 6), new(10, 14, 10, 20), new(10, 14, 10, 20), 140, Down: 26)),
        (52, new(new(-26, 0, 0), new(-10, 4, 0), new(-24, 0, 0), new(80, 40, 0, 20), new(90, 40, 0, 30), 144, Down: 48, Back: 22)),
        (60, new(new(-56, 0, 0), new(-14, 0, 0), new(-20, 0, 0), new(120, 50, 0, 20), new(130, 44, 0, 30), 146, Down: 73, Back: 48)),
        (70, new(new(-84, 0, 0), new(-4, 0, 0), new(10, 6, 0), new(90, 70, 0, 10), new(100, 66, 0, 16), 148, Down: 95, Back: 63)),
        (80, new(new(-90, 0, 0), new(2, 0, 0), new(16, 14, 10), new(40, 74, 0, 10), new(46, 70, 0, 20), 148, Down: 112, Back: 78)),
    ]);

    /// <summary>A statue with crossed arms and bowed head that shakes off the years, roars, and stamps.</summary>
    private static (float, Pose)[] Awake(float from)
    {
        var statue = new Stance(default, new(8, 0, 0), new(34, 0, 0), new(36, -2, 50, 100, 20), new(44, -2, 50, 96, 20));
        var roaring = new Stance(new(-4, 0, 0), new(-20, 0, 0), new(-20, 0, 0), new(24, 78, 0, 34, 30), new(24, 78, 0, 34, 30));
        return Placed(from,
        [
            (0, statue),
            (22, statue with { Chest = new(10, 2, 1), Head = new(33, 2, 2) }),
            (32, statue with { Chest = new(7, -2, -1), Head = new(30, -3, -3) }),
            (46, statue with { Chest = new(9, 3, 1), Head = new(12, 8, 6), Wheel = 10 }),
            (60, statue with { Chest = new(6, -3, -1), Head = new(-2, -10, -12), Wheel = 30 }),
            (78, statue with { Chest = new(16, 0, 0), Head = new(8, 0, 0), Right = new(20, 6, 40, 80), Left = new(20, 6, 40, 80), Wheel = 60 }),
            (98, roaring with { Wheel = 240 }),
            (108, roaring with { Chest = new(-22, 5, 2), Head = new(-22, -10, 8), Wheel = 480 }),
            (118, roaring with { Chest = new(-20, -5, -2), Head = new(-20, 10, -8), Wheel = 720 }),
            (128, new(new(0, 0, -3), new(-6, 10, 8), new(0, -10, 0), new(60, 40, 0, 50), new(20, 50, 0, 40), 840) { RightLeg = new(66, 22, 84) }),
            (134, new(new(0, 0, -3), new(-8, 10, 9), new(0, -10, 0), new(66, 40, 0, 50), new(20, 54, 0, 40), 880) { RightLeg = new(72, 24, 88) }),
            (139, new(new(4, 0, 0), new(18, -6, 0), new(-10, 6, 0), new(20, 16, 10, 40), new(30, 20, 10, 40), 920)),
            (150, WatchStance(0) with { Wheel = 960 }),
        ]);
    }

    /// <summary>One foot is lifted and set down to the side, the other follows; the loop ends on the stamp.</summary>
    private static (float, Pose)[] Step(float from, bool toRight)
    {
        Stance Seen(Stance s) => toRight ? s : s.Mirrored() with { Wheel = s.Wheel };
        var planted = new Stance(new(2, 4, 0), new(8, 6, 0), new(-4, 4, 0), new(12, 6, 10, 24), new(6, 8, 10, 20));
        return Placed(from,
        [
            (0, Seen(planted)),
            (14, Seen(new(new(0, 0, -3), new(3, 8, 4), new(-2, 6, 0), new(2, 14, 0, 20), new(20, 8, 10, 24), 30) { RightLeg = new(40, 16, 52) })),
            (24, Seen(new(new(0, 8, -2), new(3, 10, 2), new(-2, 8, 0), new(0, 18, 0, 20), new(24, 8, 10, 26), 50) { RightLeg = new(30, 24, 30) })),
            (31, Seen(planted with { Hips = new(3, 8, 0), Chest = new(10, 2, 0), Wheel = 62 })),
            (44, Seen(new(new(0, 4, 3), new(3, 4, -4), new(-2, 6, 0), new(20, 8, 10, 24), new(2, 14, 0, 20), 88) { LeftLeg = new(40, 6, 54) })),
            (54, Seen(new(new(0, 2, 2), new(4, 6, -2), new(-2, 6, 0), new(18, 8, 10, 24), new(0, 16, 0, 20), 108) { LeftLeg = new(24, 2, 28) })),
            (60, Seen(planted with { Wheel = 120 })),
        ]);
    }

    private static (float, Pose)[] Placed(float from, (float Key, Stance Stance)[] keys) =>
        Array.ConvertAll(keys, k => (from + k.Key, k.Stance.ToPose()));
}
