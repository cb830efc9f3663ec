/*
 * Builds the third boss as a rig of named parts and gives it a resting pose. Build asks one method
 * per body part for a solid and hangs it on its parent at a joint. Limbs are modelled round the
 * origin and then moved to their joint, while Thorax, Abdomen and Eye come already in place. Tail
 * and legs are built straight, and Stance holds the turns that bend them. GrelmotMotions poses the
 * same part names, so names, joints and the order of parents must agree with it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// The third boss: the scorpion of the sanctuary. Everything on it is a sickle, from the feet to the pincers, drawn round
/// one green eye, and over it hangs the lantern chain of its tail.
/// </summary>
/// <remarks>The origin lies 77 above the ground.</remarks>
internal static class Grelmot
{
    /// <summary>
    /// Must stay above the fields that read it: static initialisers run in textual order, and
    /// Paints would still be null when Ivory asks for its Shell.
    /// </summary>
    private static readonly BeastPaints Paints = new(
        Armour(0xCFC2A6, .55f, .1f), Armour(0x272147, .62f, .35f), new Paint(0xB8683A, .70f, .8f, tile: 12),
        new Paint(0xE9DFC8, .62f, tile: 12),
        new Paint(0x7CFF5A, .5f, 0, .34f), new Paint(0xA8FF6A, .5f, 0, .48f), new Paint(0xE8FFC0, .5f, 0, .7f));

    private static readonly BeastParts Parts = new(Paints);
    private static readonly Paint Ivory = Paints.Shell;
    private static readonly Paint Night = Paints.Under;
    private static readonly Paint Copper = Paints.Trim;
    private static readonly Paint Edge = Paints.Horn;

    /// <summary>
    /// Must equal the number of bends in Stance and the constant of the same name in
    /// GrelmotMotions; a higher count here would run past the end of bends.
    /// </summary>
    private const int TailLinks = 11;

    public static Rig Build()
    {
        var rig = new Rig("R", "L") { Rest = Stance() };
        rig.Add("boss3", null, Vector3.Zero);
        rig.Add("BODDY00", "boss3", new(0, 0, 0), Thorax());
        rig.Add("BODDY01", "BODDY00", new(0, -8, -20), Abdomen());
        rig.Add("RED", "BODDY00", new(0, -12, 56), Eye());
        float y = 4;
        for (int i = 1; i <= TailLinks; i++)
        {
            // Links shrink toward the tip: the first is 25.3 long and the tenth 19. As y adds up
            // the lengths, the joints lie at 4, 29.3, 53.9 and so on, the last at 225.5.
            float radius = 23 - i * 1.05f, length = 26 - i * .7f;
            var link = i == TailLinks
                ? Sting()
                : Parts.Link(radius, length, i % 2 == 0 ? .5f : 0, i % 2 == 0 ? Ivory : Night, i % 2 == 0 ? Night : Ivory);
            // Here the tail breaks.
            if (i == 5) link.Add(Parts.Stump(radius * .52f, 18).Move(0, length - 2, 0));
            // The joint and the move take the same point, measured from the rig's origin and not
            // from the parent; if only one is changed, the link turns about a point outside its
            // own sleeve.
            rig.Add(Tail(i), i == 1 ? "BODDY01" : Tail(i - 1), new(0, y, -78), link.Move(0, y, -78));
            y += length;
        }
        // The star stands for the side letter, in the parent's name too, so one right-hand solid
        // serves RARM01A and LARM01A. The arm's joints lie 48 and then 44 apart along z, the
        // lengths of the lofts in UpperArm and Forearm.
        rig.Pair("*ARM01A", "BODDY00", new(36, -22, 34), UpperArm().Move(36, -22, 34));
        rig.Pair("*ARM01B", "*ARM01A", new(36, -22, 82), Forearm().Move(36, -22, 82));
        rig.Pair("*ARM01C", "*ARM01B", new(36, -22, 126), Pincer().Move(36, -22, 126));
        // Leg i becomes ARM02 to ARM04. The front pair hangs on BODDY00 and the others on BODDY01;
        // GrelmotMotions turns each leg back by just the parts it hangs on, so another parent here
        // would make the feet slide.
        for (int i = 0; i < 3; i++)
        {
            var hip = Hip(i);
            rig.Pair($"*ARM0{i + 2}B", i == 0 ? "BODDY00" : "BODDY01", hip, Thigh().Move(hip));
            rig.Pair($"*ARM0{i + 2}C", $"*ARM0{i + 2}B", hip + new Vector3(ThighLength, 0, 0), Sickle().Move(hip).Move(ThighLength, 0, 0));
        }
        return rig;
    }

    public static string Tail(int link) => $"SIPPO{link:00}";

    /// <summary>
    /// Swaps the side letter, so RARM01A gives LARM01A and back. RED starts with R but lies in the
    /// middle and must keep its name; names with another first letter pass unchanged. An empty name
    /// throws.
    /// </summary>
    public static string Twin(string part) => part[0] switch
    {
        'R' when part != "RED" => "L" + part[1..],
        'L' => "R" + part[1..],
        _ => part,
    };

    /// <summary>
    /// Sets both the knee joint in Build and the tube in Thigh. The plates and the spike of Thigh
    /// have fixed coordinates and do not follow it.
    /// </summary>
    private const float ThighLength = 70;

    /// <summary>Of the right legs, from the front one to the last.</summary>
    private static Vector3 Hip(int leg) => new(38 - leg * 3, -20 + leg * 2, 14 - leg * 30);

    /// <summary>
    /// Only the right side is written out; the left comes from mirroring it under the names that
    /// Twin gives.
    /// </summary>
    private static Pose Stance()
    {
        var right = new Pose
        {
            ["RARM01A"] = new(-4, 62, 0),
            ["RARM01B"] = new(10, -66, 0),
            ["RARM01C"] = new(-4, -18, 62),
            ["RARM02B"] = new(0, -28, 38),
            ["RARM02C"] = new(0, 0, -32),
            ["RARM03B"] = new(0, 8, 42),
            ["RARM03C"] = new(0, 0, -36),
            ["RARM04B"] = new(0, 42, 38),
            ["RARM04C"] = new(0, 0, -32),
        };
        var both = new Pose(right);
        foreach (var (part, turn) in right.Mirrored(Twin)) both[part] = turn;
        // Back and up, then over the head: the tip hangs down.
        float[] bends = [-48, -8, 8, 18, 24, 27, 28, 28, 30, 32, 32];
        // Each turn is carried on to the links above, so the angles add up: -48, -56, -48, -30,
        // -6, 21, 49, 77, 107, 139, 171. The last link is thus almost upside down, and a change to
        // one bend swings everything after it.
        for (int i = 0; i < TailLinks; i++) both[Tail(i + 1)] = new(bends[i], 0, 0);
        return both;
    }

    private static Solid Thorax()
    {
        var body = SymHull(Dark, 1.4f,
            new(30, 0, -20), new(38, -20, -18), new(26, -44, -14), new(30, 4, 20), new(40, -18, 24), new(28, -48, 24), new(18, -4, 46), new(24, -24, 50), new(16, -50, 46));
        // The carapace: a crescent whose horns reach past the eye.
        var shield = Hull(Ivory, 1.4f, new(0, 17, -22), new(0, 13, 34), new(26, 13, -22), new(24, 10, 38), new(46, -2, -16), new(47, -4, 26), new(0, 8, -20), new(0, 4, 32), new(44, -9, -12), new(44, -10, 22));
        // Plated while it is still the right half, so that the mirrored half gets a plate leaning
        // the other way. The points at x 0 let the two halves meet.
        shield.Plate(new(.3f, 1, 0), 3.4f, 1.2f, null, Copper);
        body.Add(shield.Both());
        body.Add(BeastParts.Spike(Edge, 8, 7, new(34, 1, 22), new(41, 3, 40), new(38, 0, 56), new(29, -5, 66)).Both());
        for (int i = 0; i < 3; i++) body.Add(Hull(i % 2 == 0 ? Night : Ivory, .9f, new(38, -9 - i * 9, -14), new(42, -9 - i * 9, 24), new(24, -8 - i * 9, 46), new(42, -20 - i * 9, -12), new(46, -20 - i * 9, 24), new(27, -19 - i * 9, 50), new(30, -14 - i * 9, 0)).Both());
        body.Add(Box(Paints.Heat, 0, 0, -26, 8, 84, 3, 34));
        // Four barrels under the eye, and the mandibles that hold them.
        foreach (var (x, y, size) in new[] { (18.6f, -42.2f, 5f), (10f, -52.1f, 4f) })
        {
            // The profile turns back inside the lip, from 25 down to 22, to leave a shallow bore.
            // Its floor is repainted while the barrel stands upright, because after RotX(90) it no
            // longer faces Up.
            var barrel = Lathe(Iron, 10, (0, 0), (size, 0), (size, 18), (size + 1, 19), (size + 1, 24), (size - .4f, 25), (size - 1.4f, 24), (size - 1.4f, 22), (0, 22)).Repaint(Up, new Paint(0xFF9A3A, .5f, 0, .5f), .97f);
            body.Add(barrel.RotX(90).Move(x, y, 40).Both());
        }
        body.Add(BeastParts.Spike(Copper, 5, 6, new(25, -38, 42), new(32, -47, 55), new(25, -55, 64), new(14, -58, 67)).Both());
        // Stumps point along +y, so RotZ(-90) turns this one outward along the thigh. It belongs
        // here because the front legs hang on this part.
        return body.Add(Parts.Stump(8, 12).RotZ(-90).Move(Hip(0).X - 4, Hip(0).Y, Hip(0).Z).Both());
    }

    /// <summary>Plates that narrow toward the tail, with light between them.</summary>
    private static Solid Abdomen()
    {
        var body = SymHull(Dark, 1.2f, new(30, 2, -16), new(32, -38, -16), new(22, 4, -80), new(20, -26, -80), new(38, -16, -40));
        body.Add(Box(Paints.Heat, 0, 0, 6, -50, 44, 8, 56), Box(Paints.Heat, 0, 0, -14, -50, 74, 4, 52));
        for (int i = 0; i < 4; i++)
        {
            // The front edges lie at z -18, -35, -52 and -69, one plate's depth apart. The rear
            // rim of the first reaches 21 high at z -35, where the second starts at 14.5, so each
            // plate covers the front of the next.
            float z = -18 - i * 17, w = 46 - i * 5, top = 19 - i * 1.5f;
            var plate = SymHull(i % 2 == 0 ? Night : Ivory, 1.1f,
                new(0, top - 3, z), new(w * .5f, top - 6, z), new(w - 3, -4, z), new(w - 5, -16, z), new(0, top + 2, z - 17), new(w * .55f, top - 2, z - 17), new(w, -2, z - 17), new(w - 1, -20, z - 15), new(0, top - 10, z - 8));
            // This hull is whole already, so the left and right slopes each need their own call.
            body.Add(plate.Plate(new(.5f, 1, .2f), 2.4f, .9f).Plate(new(-.5f, 1, .2f), 2.4f, .9f));
        }
        body.Add(Lathe(Copper, 12, (14, -3), (21, -2), (23, 2), (21, 6), (15, 7)).Move(0, 2, -78));
        // Starts at 1, since leg 0 has its stump in Thorax.
        for (int i = 1; i < 3; i++) body.Add(Parts.Stump(8, 12).RotZ(-90).Move(Hip(i).X - 4, Hip(i).Y, Hip(i).Z).Both());
        return body;
    }

    /// <summary>The eye with its slit, under a lid of two crescents.</summary>
    private static Solid Eye()
    {
        var eye = Lathe(Night, 16, (0, -12), (17, -12), (20, -8), (20, 0), (17, 3), (15, 3)).Add(Lathe(Copper, 16, (14, 0), (18, 2), (18, 5), (15, 6), (13, 4)));
        eye.Add(Lathe(Paints.Fire, 14, (14, 1), (12.4f, 6), (7.5f, 9.5f), (0, 11)), Hull(Dark, 0, new(-2, 6, -10), new(2, 6, -10), new(-2, 6, 10), new(2, 6, 10), new(-2.6f, 11.6f, 0), new(2.6f, 11.6f, 0), new(0, 9, -12), new(0, 9, 12)));
        // Eye and slit are drawn round the y axis and turned ahead together; the slit's ridge at
        // 11.6 just clears the glowing dome's top at 11. The move ends at the joint of RED. The
        // lids come later because they are drawn facing ahead from the start.
        eye.RotX(90).Move(0, -12, 56);
        // The sine is kept short of its zeros and 1.5 is added, so the lid swells from about 3.4
        // at its ends to 13.5 in the middle and never runs out to nothing.
        var lid = Blade(Ivory, 5, 1, t => 12 * MathF.Sin(MathF.PI * (t * .9f + .05f)) + 1.5f, Curve(3, new Vector2(-31, -20), new(-23, 4), new(0, 15), new(23, 4), new(31, -20)));
        eye.Add(lid.Move(0, -5, 63));
        return eye.Add(Blade(Copper, 4, .8f, t => 6 * MathF.Sin(MathF.PI * (t * .9f + .05f)) + 1.4f, Curve(3, new Vector2(-17, -20), new(0, -30), new(17, -20))).Move(0, -5, 62));
    }

    /// <summary>
    /// Modelled upright like the other links; at rest it hangs, the sickle pointing down and ahead, a gun on either side.
    /// </summary>
    private static Solid Sting()
    {
        var sting = Lathe(Iron, 10, (0, -3), (9, -3), (10, 2), (8, 6), (0, 6));
        sting.Add(SymHull(Ivory, 1, new(6, 4, -9), new(6, 4, 9), new(11, 14, -12), new(11, 14, 12), new(5, 30, -8), new(5, 30, 8), new(0, 16, -16), new(0, 16, 15), new(0, 32, -10)).Plate(Outward, 2, .8f).Plate(-Outward, 2, .8f));
        sting.Add(Lathe(Paints.Heat, 10, (9, 8), (12.6f, 10), (12.6f, 13), (9, 15)));
        var blade = Blade(Edge, 5, 1.2f, t => 13 * (1 - t) + 1.6f, Curve(4, new Vector2(0, 24), new(-3, 40), new(-14, 54), new(-30, 60)));
        // Swings the curve's sideways reach of -30 to z -30, behind the upright link. The 171
        // degrees that Stance adds up bring it round to point down and ahead, and the guns, turned
        // toward -z, likewise.
        sting.Add(blade.RotY(-90));
        var gun = Lathe(Iron, 10, (0, -12), (5, -12), (6, -9), (6, 8), (7, 9), (7, 15), (5.6f, 16), (4.4f, 14), (0, 14)).Repaint(Up, Paints.Fire, .97f).Add(Lathe(Copper, 10, (5, -4), (7, -3), (7, 1), (5, 2)));
        return sting.Add(gun.RotX(-90).Move(16.7f, 12.5f, 0).Both(), Box(Night, .8f, 0, 12.5f, 2, 28, 7, 9));
    }

    // Arms are modelled pointing ahead from the joint at the origin.

    private static Solid UpperArm()
    {
        var arm = Lathe(Copper, 12, (0, -12), (10, -12), (12, -9), (12, 9), (10, 12), (0, 12));
        arm.Add(Loft(Iron, Ring(0, 0, 0, 16, 16), Ring(0, 24, 0, 18, 18), Ring(0, 48, 0, 14, 14)).RotX(90));
        // Lies near the front end of the loft, inside the forearm, and shows once that is gone.
        arm.Add(Parts.Stump(7, 12).RotX(90).Move(0, 0, 46));
        return arm.Add(Hull(Night, 1, new(-9, 9, 10), new(9, 9, 10), new(-12, -8, 10), new(12, -8, 10), new(-12, 13, 28), new(12, 13, 28), new(-14, -11, 28), new(14, -11, 28), new(-7, 8, 42), new(7, 8, 42), new(-9, -8, 42), new(9, -8, 42)).Plate(Up, 2.4f, 1, Ivory).Plate(Outward, 2.4f, 1));
    }

    private static Solid Forearm()
    {
        var arm = Lathe(Copper, 12, (0, -12), (9, -12), (11, -9), (11, 9), (9, 12), (0, 12));
        arm.Add(Loft(Iron, Ring(0, 0, 0, 14, 14), Ring(0, 22, 0, 18, 18), Ring(0, 44, 0, 14, 14)).RotX(90));
        for (int i = 0; i < 2; i++)
        {
            // The first cuff ends at z 25 with a half width of 14, over the second, which starts
            // at z 23 with 13, so no gap shows between them.
            float z = 7 + i * 16, w = 12 + i * 4;
            arm.Add(Hull(i == 0 ? Ivory : Night, 1, new(-w + 3, w - 3, z), new(w - 3, w - 3, z), new(-w + 3, 3 - w, z), new(w - 3, 3 - w, z), new(-w - 2, w, z + 18), new(w + 2, w, z + 18), new(-w - 2, -w, z + 18), new(w + 2, -w, z + 18), new(0, w + 4, z + 20)).Plate(Outward, 2.2f, .9f));
        }
        return arm.Add(BeastParts.Spike(Edge, 5, 6, new(8, 8, 20), new(20, 14, 12), new(30, 16, -4)));
    }

    /// <summary>Two sickles with a light where they meet.</summary>
    private static Solid Pincer()
    {
        var hand = Lathe(Iron, 10, (0, -11), (9, -11), (10, -9), (10, 9), (9, 11), (0, 11));
        hand.Add(Hull(Ivory, 1.2f, new(-10, 10, 4), new(10, 10, 4), new(-12, -10, 4), new(12, -10, 4), new(-19, 12, 24), new(19, 12, 24), new(-20, -12, 24), new(20, -12, 24), new(-14, 8, 38), new(15, 8, 38), new(-14, -8, 38), new(15, -8, 38)).Plate(Up, 3, 1.2f, Night, Copper).Plate(Ahead, 3, -2, Paints.Heat));
        // Each line holds x and z as pairs. The outer sickle reaches z 100 and the inner one 86.
        foreach (var line in new Vector2[][] { [new(12, 26), new(27, 44), new(27, 68), new(15, 88), new(-2, 100)], [new(-12, 26), new(-25, 40), new(-24, 60), new(-14, 76), new(-2, 86)] })
        {
            var path = Curve(3, Array.ConvertAll(line, p => new Vector3(p.X, 0, p.Y)));
            // The 1.01 keeps a radius of about 0.4 at the tip and the base of the power above
            // zero.
            hand.Add(Tube(Ivory, t => 11.5f * MathF.Pow(1.01f - t, .75f), 8, path).Scale(1, .8f, 1));
            // Drawn flat in x and y, then turned by RotX(90) onto the tube's plane. The factor .82
            // draws the edge toward the middle, 27 becoming about 22, so that it shows on the
            // inner side of the claw.
            hand.Add(
                Blade(
                    Edge, 3, .8f, t => 15 * MathF.Pow(1 - t, .7f) + 2.6f, Curve(3, Array.ConvertAll(line, p => p with { X = p.X * .82f })))
                .RotX(90));
        }
        // Fangs hang along -y, so RotZ(-90) points them inward from the outer sickle at the other
        // one.
        for (int i = 0; i < 3; i++) hand.Add(Parts.Fang(new(0, 0, 0), 5, 9).RotZ(-90).Move(16 - i * .6f, 0, 50 + i * 10));
        return hand;
    }

    /// <summary>Points outward.</summary>
    private static Solid Thigh()
    {
        var leg = Lathe(Iron, 10, (0, -9), (8, -9), (9, -7), (9, 7), (8, 9), (0, 9)).RotX(90);
        leg.Add(Tube(Iron, t => 8 - 2 * t, 8, new(0, 0, 0), new(ThighLength / 2, 0, 0), new(ThighLength, 0, 0)));
        leg.Add(Hull(Ivory, 1, new(8, 10, 7), new(8, 10, -7), new(8, -6, 8), new(8, -6, -8), new(28, 14, 9), new(28, 14, -9), new(30, -8, 10), new(30, -8, -10), new(60, 11, 5), new(60, 11, -5), new(58, -6, 6), new(58, -6, -6)).Plate(Up, 2.2f, .9f, Night).Plate(Ahead, 2.2f, .9f, Night));
        return leg.Add(BeastParts.Spike(Copper, 4, 6, new(54, 8, 0), new(68, 20, 0), new(76, 34, 0)));
    }

    /// <summary>A shin like a scythe, its point on the ground.</summary>
    private static Solid Sickle()
    {
        var leg = Lathe(Copper, 10, (0, -9), (8, -9), (9.5f, -7), (9.5f, 7), (8, 9), (0, 9)).RotX(90);
        // The length suits the stance: the middle hip lies at -18, the thigh raised by 42 degrees
        // adds 47 and the shin takes off 105, which puts the point near -76, about the ground at
        // -77.
        var line = Curve(4, new Vector2(0, 2), new(15, -22), new(17, -56), new(4, -106));
        leg.Add(Blade(Night, 11, 2, t => 17 * MathF.Pow(1 - t, .6f) + 4, line));
        // The same line moved 1.5 outward, and wider all along, 27.4 against 21 at the knee and
        // 4.4 against 4 at the point, so that the edge stands out beyond the dark blade.
        return leg.Add(
            Blade(Edge, 4.6f, 1, t => 23 * MathF.Pow(1 - t, .55f) + 4.4f, Array.ConvertAll(line, p => p + new Vector2(1.5f, 0))));
    }
}
