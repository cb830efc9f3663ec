/*
 * Builds a four-legged table with a mask below its top and gives it its clips. Hip, Knee and Tip
 * describe the front right leg only; Build and AddMotions both get the other legs by flipping x or
 * z, so the drawn points and the feet that the stance plants stay together. The two cloth halves
 * are bones of their own, which lets the poses throw them up. Offsets and phases for the legs are
 * listed in the order of the Stilt calls.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The four-legged one: a laid table on stilts, candles and all, with the face looking out from under the cloth. It tiptoes;
/// before it shoots it ducks between its knees and the cloth flies up.
/// </summary>
internal static class WalkingTable
{
    private static readonly Vector3 Hip = new(6.6f, 25.5f, 5.4f);
    /// <summary>
    /// Higher than the hip and the table top, so the legs rise first and then drop to the ground.
    /// </summary>
    private static readonly Vector3 Knee = new(17.4f, 35, 13.4f);
    private static readonly Vector3 Tip = new(22.4f, 0, 17);

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 24, 0), Body(c));
        Mask.Wear(rig, "Bip01", new(0, 21, 9.4f), 1.15f, c, 2);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The halves of the cloth hang on the middle of the table.
            var cloth = Fan(c, 8, -92, 92, t => 16, .06f, .05f).Warp(p => Hung(p)).RotX(90).Move(0, 31, 0);
            rig.Add(side > 0 ? "Cloth R" : "Cloth L", "Bip01", new(0, 31, 0), side > 0 ? cloth : cloth.Mirrored());
        }
        for (int i = 0; i < 2; i++)
        {
            var flip = new Vector3(1, 1, i == 0 ? 1 : -1);
            Vector3 hip = Hip * flip, knee = Knee * flip, tip = Tip * flip;
            string leg = i == 0 ? "Front" : "Rear";
            rig.Pair($"{leg} Thigh *", "Bip01", hip, Limb(c.Coat, hip, knee, 1, 2.2f, .4f).Add(Knob(Livery.Joint, hip, 1.8f, 1.6f)));
            // The upper half is a limb and the rest a needle, which starts at .44 and so overlaps
            // it; the ring at .47 hides the joint.
            var shin = Limb(c.Coat, knee, Vector3.Lerp(knee, tip, .5f), 1, 1.9f, .3f)
                .Add(
                    Knob(c.Rib, knee, 1.9f, 1.5f),
                    Needle(c.Rib, 1.1f, 5, Vector3.Lerp(knee, tip, .44f), Vector3.Lerp(knee, tip, .7f), tip));
            rig.Pair(
                $"{leg} Shin *", $"{leg} Thigh *", knee,
                shin.Add(Lathe(c.Stripe, 7, (1, -.9f), (1.7f, -.5f), (1.7f, .5f), (1, .9f)).Move(Vector3.Lerp(knee, tip, .47f))));
        }
        AddMotions(rig);
        return rig;
    }

    /// <summary>Flat on the table, then falling from its edge.</summary>
    private static Vector3 Hung(Vector3 p)
    {
        const float edge = 11;
        float radius = new Vector2(p.X, p.Y).Length();
        if (radius <= edge) return p;
        float over = radius - edge, kept = (edge + over * .35f) / radius;
        return new(p.X * kept, p.Y * kept, p.Z + over * .95f);
    }

    private static Solid Body(Livery c)
    {
        var body = Lantern(c.Coat, c.Stripe, 9, .1f, (0, 15.8f), (2.8f, 16.2f), (5.8f, 19), (7, 23), (6.6f, 27.6f), (5, 30), (0, 30)).Scale(1, 1, .96f);
        body.Add(Lathe(c.Cloth, 16, (0, 29.6f), (10, 29.8f), (10.4f, 30.4f), (10, 30.9f), (0, 30.9f)), Lathe(c.Rib, 12, (2.6f, 31), (3, 31.3f), (2.6f, 32), (0, 32)));
        // A candlestick with three arms, and glasses that never spill.
        body.Add(Lathe(c.Rib, 7, (1.8f, 31.8f), (.8f, 32.8f), (.7f, 39), (1.4f, 39.6f), (0, 40)), Tube(c.Rib, .55f, 5, new(0, 35, 0), new(3.6f, 34.4f, 0), new(5.4f, 37, 0)).Both());
        // The heights are the tops of the holder's three arms, on which the candles stand; change
        // them with the candlestick.
        foreach (var (x, y) in new[] { (0f, 39.6f), (5.4f, 37f), (-5.4f, 37f) })
            body.Add(Lathe(c.Face, 6, (.95f, y), (.95f, y + 4), (0, y + 4)).Move(x, 0, 0), Lathe(Livery.Fire, 5, (0, y + 4), (.8f, y + 5.2f), (0, y + 7.6f)).Move(x, 0, 0));
        // Moved out first and then turned, so the four glasses stand in a ring at 45, 135, 225 and
        // 315 degrees.
        for (int i = 0; i < 4; i++) body.Add(Lathe(c.Lining, 6, (.8f, 31), (.3f, 31.4f), (.3f, 33), (1.1f, 34.6f), (1, 36), (0, 35.4f)).Move(0, 0, 7.6f).RotY(45 + i * 90));
        return body;
    }

    private static void AddMotions(Rig rig)
    {
        var back = new Vector3(1, 1, -1);
        var mirror = new Vector3(-1, 1, 1);
        // The tips come from the same constant as the needles in Build, flipped in the same way.
        var stance = new Stance(rig, "Bip01").Stilt("Front Thigh R", "Front Shin R", Tip)
            .Stilt("Front Thigh L", "Front Shin L", Tip * mirror)
            .Stilt("Rear Thigh R", "Rear Shin R", Tip * back).Stilt("Rear Thigh L", "Rear Shin L", Tip * back * mirror);
        Pose Swaying(float t)
        {
            var pose = new Pose { ["Bip01"] = new(4 * MathF.Sin(MathF.Tau * 2 * t), 0, 5 * MathF.Sin(MathF.Tau * t)) };
            pose.Moves["Bip01"] = new(0, 1.4f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }
        // The phases follow the stilts: front right at 0 goes nearly with rear left at .1, and
        // front left at .5 with rear right at .6, so crossing pairs step together.
        rig.Clip("walk fw", WrapMode.Loop, stance.Walk(1.2f, 13, 9, [0, .5f, .6f, .1f], Swaying));
        var idle = stance.Plant(Swaying(0));
        rig.Clip("idle", WrapMode.PingPong, (0, idle), (1, stance.Plant(Swaying(.12f))));
        // The halves hang on opposite sides, so they need opposite signs for both to fly up.
        var duck = new Pose { ["Bip01"] = new(10, 0, 0), ["Cloth R"] = new(0, 0, 66), ["Cloth L"] = new(0, 0, -66) };
        duck.Moves["Bip01"] = new(0, -9, 2);
        // Planted last, once the body has gone from 24 down to 15; the feet stay and the knees
        // stand out above it.
        duck = stance.Plant(Mask.Opened(duck, 1));
        rig.Clip("shoot", WrapMode.Once, (0, duck), (.8f, duck));
        var down = new Pose { ["Bip01"] = new(26, 14, 20), ["Cloth R"] = new(0, 0, 40), ["Cloth L"] = new(0, 0, -14) };
        down.Moves["Bip01"] = new(0, -15, 0);
        // Each foot slides outward to its own corner, by uneven amounts, as the body drops to 9.
        down = stance.Plant(Mask.Opened(down, .4f), (new(9, 0, 9), 0), (new(-8, 0, 6), 0), (new(12, 0, -8), 0), (new(-9, 0, -9), 0));
        rig.Clip("death1", WrapMode.Once, (0, idle), (.7f, down), (1.2f, down));
    }
}
