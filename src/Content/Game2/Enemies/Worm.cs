/*
 * Builds a worm as a chain of tapering links, each the child of the one below, and gives it its
 * clips. Build stacks the links with a running height, and AddHead closes the chain with skull,
 * mask and hood. AddMotions poses it through Curved, which reaches the links by Name just as Build
 * does. Because turns add up along the chain, a few degrees on each link bend the whole body far.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The worm: a string of paper lanterns that rises out of the ground like a snake to a flute. It sways; before it strikes
/// its hood opens, then the whole string whips down.
/// </summary>
internal static class Worm
{
    /// <summary>
    /// The last link is the head. The radius below shrinks by .38 a link, so more than 22 links
    /// would make it negative.
    /// </summary>
    private const int Links = 14;

    /// <summary>
    /// Used both to tuck the hood and to flare it; the two must agree.
    /// </summary>
    private const float HoodFolded = 72;

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        float y = 0;
        for (int i = 1; i <= Links; i++)
        {
            float radius = 8.4f - i * .38f, height = 4.1f - i * .08f;
            // Links 3, 6, 9 and 12 wear a ruff; the others below the head get a thorn on the back.
            bool isRuff = i % 3 == 0;
            var link = Lantern(
                c.Coat, c.Stripe, 7, .12f, (0, -.5f), (radius * .72f, -.4f), (radius, height * .45f), (radius * .7f, height + .3f),
                (0, height + .4f));
            if (isRuff) link.Add(Fan(c, 9, 0, 360, _ => radius * 1.5f, .5f, .05f).RotX(90).Move(0, height * .5f, 0));
            else if (i < Links)
            {
                link.Add(
                    Needle(
                        c.Rib, .9f, 5, new(0, height * .5f, -radius * .9f), new(0, height, -radius - 3),
                        new(0, height * 1.6f, -radius - 4.4f)));
            }
            // Only the first link carries the earth, and Curved starts at the second, so the mound
            // stays level while the worm sways.
            if (i == 1) link.Add(Mound(c));
            // The link is made about its own foot and moved up to y, the height of its joint.
            if (i < Links) rig.Add(Name(i), i == 1 ? name : Name(i - 1), new(0, y, 0), link.Move(0, y, 0));
            else AddHead(rig, c, y);
            y += height;
        }
        AddMotions(rig);
        return rig;
    }

    private static string Name(int link) => $"bone{link:00}";

    private static void AddHead(Rig rig, Livery c, float y)
    {
        var skull = Lathe(c.Coat, 9, (0, -5), (3.4f, -4), (4.6f, 0), (3.6f, 1)).RotX(90).Move(0, y + 4, 2);
        rig.Add(Name(Links), Name(Links - 1), new(0, y, 0), skull.Add(Tube(c.Coat, 2.6f, 7, new(0, y - .6f, 0), new(0, y + 3, 0))));
        Mask.Wear(rig, Name(Links), new(0, y + 4, 3.6f), 1.1f, c, 4);
        rig.Pair("Hood *", Name(Links), new(.6f, y + 2.6f, -.6f), Fan(c, 7, -96, 76, Through(16, 17, 16, 15, 14, 13), .25f).Tucked(HoodFolded).Move(.6f, y + 2.6f, -.6f));
    }

    /// <summary>What it has thrown up.</summary>
    private static Solid Mound(Livery c)
    {
        var mound = new Solid();
        // Nine clods stand 40 degrees apart, with odd ones turned 7 more and the heights varied by
        // remainder, so the ring looks rough but comes out the same each time. Their feet lie at
        // -.6, below the ground.
        for (int i = 0; i < 9; i++) mound.Add(Hull(c.Cloth, 0, new(-2.4f, -.6f, 8), new(2.4f, -.6f, 8), new(-1.6f, -.6f, 13.4f), new(1.8f, -.6f, 13), new(-1, 2 + i % 3, 9.4f), new(1.2f, 1.4f + i % 2 * 1.6f, 10)).RotY(i * 40 + i % 2 * 7));
        return mound;
    }

    private static void AddMotions(Rig rig)
    {
        // How far each link leans ahead, from the foot to the neck, and sideways.
        Pose Curved(float low, float middle, float high, float side, float late, float nod)
        {
            var pose = new Pose();
            for (int i = 2; i < Links; i++)
            {
                float t = (i - 2f) / (Links - 3);
                float ahead = t < .5f ? float.Lerp(low, middle, t * 2) : float.Lerp(middle, high, t * 2 - 1);
                pose[Name(i)] = new(ahead, 0, side * MathF.Sin(MathF.Tau * (t * .8f - late)));
            }
            pose[Name(Links)] = new(nod, 0, 0);
            return pose;
        }
        var keys = new (float, Pose)[7];
        // Seven keys lie half a second apart. The remainder sets the last one's phase back to 0,
        // equal to the first, so the loop has no jump.
        for (int i = 0; i < keys.Length; i++) keys[i] = (3f * i / 6, Curved(-9, 2, 12, 7, i % 6 / 6f, -28));
        rig.Clip("idle", WrapMode.Loop, keys);
        rig.Clip("walk", WrapMode.Loop, keys);
        var rear = Flared(Curved(-12, -6, 14, 0, 0, 8), 1);
        var strike = Flared(Curved(10, 14, 4, 0, 0, -66), 1);
        // Ping-pong takes the worm back from the strike through the rearing pose to where it
        // began.
        rig.Clip("shoot", WrapMode.PingPong, (0, keys[0].Item2), (.4f, rear), (.6f, rear), (.8f, strike), (1.2f, strike));
        var down = Flared(Curved(18, 8, -8, 10, .3f, -10), .6f);
        rig.Clip("death", WrapMode.Once, (0, keys[0].Item2), (.3f, rear), (1, down), (1.5f, down));
    }

    /// <summary>
    /// Only the mask heeds the share; the hood gets its full angle each time.
    /// </summary>
    private static Pose Flared(Pose pose, float share) => Mask.Opened(pose.Flare("Hood", HoodFolded), share);
}
