/*
 * Builds the jointed model of a boss with two necks, together with the pose it rests in. Build
 * hangs named parts in a tree, and private methods shape the solids for them. Joints stand in one
 * common space, not relative to their parent, so a solid modelled round the origin has to be moved
 * to its joint, while the solids of the body are already modelled in place. Necks and limbs are
 * shaped once, on the side of positive x, and Pair adds them for both sides; Stance likewise
 * writes the turns of one side and lets Twin name the other.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// The first boss: a blast furnace that got up. A bell of green copper on two huge claws, and out of its shoulders two
/// necks that open like a lyre, with ram's horns round glowing mouths.
/// </summary>
/// <remarks>The origin lies 35 above the ground on which it stands.</remarks>
internal static class Velkaran
{
    /// <summary>
    /// Static fields are set in the order in which they are written, so this one has to stay above
    /// Parts and the four paints, which read it.
    /// </summary>
    private static readonly BeastPaints Paints = new(
        Armour(0x3F7568, .60f, .4f), Armour(0x33272A, .5f, .35f), new Paint(0xC98E3C, .66f, .7f, tile: 12),
        new Paint(0xD9CBAE, .5f, tile: 12),
        new Paint(0xFF5A22, .5f, 0, .42f), new Paint(0xFF7A2A, .5f, 0, .62f), new Paint(0xFFE08A, .5f, 0, .85f));

    private static readonly BeastParts Parts = new(Paints);
    private static readonly Paint Copper = Paints.Shell;
    private static readonly Paint Bronze = Paints.Under;
    private static readonly Paint Brass = Paints.Trim;
    private static readonly Paint Horn = Paints.Horn;

    public static Rig Build()
    {
        // The two letters take the place of the star in the names given to Pair: "*01" becomes R01
        // and L01, the names that Stance and Twin work with.
        var rig = new Rig("R", "L") { Rest = Stance() };
        rig.Add("boss1", null, Vector3.Zero);
        rig.Add("_BODY00", "boss1", new(0, -12, 0), Skirt());
        // The plates are a part of their own: what stops shots is the slim core, so that the furnace stands free before it.
        rig.Add("_BODY01", "_BODY00", new(0, 4, 0), Core());
        // Has the same joint as the core and hangs from it, so the plates turn with it about the
        // same point.
        rig.Add("HULL", "_BODY01", new(0, 4, 0), Plates());
        // Hangs from the root and not from the skirt, so the slabs stay where they are when the
        // body turns.
        rig.Add("RUBBLE", "boss1", Vector3.Zero, Rubble());
        rig.Add("RED", "_BODY01", new(0, 46, 50), Furnace());
        // Link 1 sits on the core and every later one on the link before it, so a turn low in the
        // neck carries along what is above.
        for (int i = 1; i <= 7; i++)
        {
            // Tapers the neck from 15.2 at the first link to 10.4 at the seventh.
            float radius = 16 - i * .8f;
            var link = Parts.Link(radius, 14, i % 2 == 1 ? .6f : 0, i % 3 == 0 ? Bronze : Copper, i % 3 == 1 ? Bronze : Copper);
            // The last link but one shows its inside when the head is torn off.
            if (i == 6) link.Add(Parts.Stump(radius * .52f, 14).Move(0, 13, 0));
            // Joints 14 apart, from 84 up to 168; the head's joint at 182 carries on the same
            // step, so a change of spacing or count has to move the head too.
            float y = 84 + (i - 1) * 14;
            rig.Pair($"*0{i}", i == 1 ? "_BODY01" : $"*0{i - 1}", new(20, y, -6), link.Move(20, y, -6));
        }
        // Scaled before it is moved: the other way round, the height of 182 would grow as well and
        // the skull would leave its joint.
        rig.Pair("*HEAD01", "*07", new(20, 182, -6), Skull().Scale(1.35f).Move(20, 182, -6));
        // The jaw is modelled in the skull's own coordinates and so gets the skull's scale and
        // move, not its own joint. The joint lies 6 lower and 2 further ahead, and that is where
        // the mouth hinges.
        rig.Pair("*HEAD02", "*HEAD01", new(20, 176, -4), Jaw().Scale(1.35f).Move(20, 182, -6));
        rig.Pair("*HAND01", "_BODY01", Shoulder, UpperArm().Move(Shoulder));
        rig.Pair("*HAND02", "*HAND01", Elbow, Forearm().Move(Elbow));
        rig.Pair("*HAND03", "*HAND02", Wrist, Palm().Scale(1.15f).Move(Wrist));
        // Three fingers in front and one behind, measured from the wrist. These offsets are final:
        // the palm's scale of 1.15 does not reach them.
        Vector3[] roots = [new(-15, -19, 10), new(0, -19, 16), new(15, -19, 10), new(-14, -16, -10)];
        for (int i = 0; i < 4; i++)
        {
            // The front three are turned by -26, 0 and 26 degrees, which spreads them the way
            // their roots lie, and the fourth by -140, to the back. The turn comes before the
            // move, so that each talon turns on its own root.
            rig.Pair(
                $"*FINGER0{i + 1}", "*HAND03", Wrist + roots[i],
                Talon().Scale(1.15f).RotY(i == 3 ? -140 : (i - 1) * 26).Move(Wrist + roots[i]));
        }
        return rig;
    }

    /// <summary>On its claws, the heads turned outward.</summary>
    private static Pose Stance()
    {
        // Turns add up along a chain. The neck's third angles, with the head's, come to -36 - 12 +
        // 6 + 14 + 16 + 10 + 6 - 4 = 0: the neck bows outward, yet the head ends about upright. In
        // the arm, -26 + 8 + 18 and 36 - 34 - 2 are both 0, which keeps the palm about level.
        // Change one of them and another has to make up for it.
        var right = new Pose
        {
            ["R01"] = new(-16, 0, -36),
            ["R02"] = new(-6, 0, -12),
            ["R03"] = new(4, 0, 6),
            ["R04"] = new(10, 0, 14),
            ["R05"] = new(14, 0, 16),
            ["R06"] = new(16, 0, 10),
            ["R07"] = new(14, 0, 6),
            ["RHEAD01"] = new(-20, 33.7f, -4),
            ["RHEAD02"] = new(16, 0, 0),
            ["RHAND01"] = new(-26, 0, 36),
            ["RHAND02"] = new(8, 0, -34),
            ["RHAND03"] = new(18, 0, -2),
        };
        var both = new Pose(right);
        foreach (var (part, turn) in right.Mirrored(Twin)) both[part] = turn;
        return both;
    }

    /// <summary>
    /// Swaps the first letter, so R01 gives L01 and back again. RED is excepted because it is the
    /// furnace in the middle, which has no twin. The name must not be empty, as its first character
    /// is read.
    /// </summary>
    public static string Twin(string part) => part[0] switch
    {
        'R' when part != "RED" => "L" + part[1..],
        'L' => "R" + part[1..],
        _ => part,
    };

    private static Solid Skirt()
    {
        // A drum that turns in the ground, under a bell of tiles in two tiers.
        var skirt = Prism(Iron, 14, 40, 36, 48, 2).Move(0, -46, 0);
        // Nine tiles 40 degrees apart go once round. The lower tier is turned by a further 20, so
        // its tiles lie under the gaps of the upper one. At its widest a lower tile reaches 19 to
        // the side at 53 from the axis, almost 20 degrees, so neighbours nearly touch.
        for (int i = 0; i < 9; i++)
        {
            var lower = Hull(i % 3 == 0 ? Copper : Bronze, 1.4f,
                new(-14, -10, 40), new(14, -10, 40), new(-13, -8, 32), new(13, -8, 32), new(-19, -30, 53), new(19, -30, 53), new(-15, -45, 58), new(15, -45, 58), new(0, -47, 62), new(-15, -42, 44), new(15, -42, 44));
            // The plate goes on while the tile still faces ahead, since its direction is given for
            // that position; only then is the tile turned to its place.
            skirt.Add(lower.Plate(new(0, .5f, 1), 3.4f, 1.2f).RotY(i * 40 + 20));
            var upper = Hull(i % 3 == 1 ? Bronze : Copper, 1.2f,
                new(-11, 8, 30), new(11, 8, 30), new(-10, 8, 22), new(10, 8, 22), new(-16, -8, 44), new(16, -8, 44), new(-9, -19, 49), new(9, -19, 49), new(0, -22, 50), new(-12, -14, 36), new(12, -14, 36));
            skirt.Add(upper.Plate(new(0, .5f, 1), 2.8f, 1).RotY(i * 40));
        }
        return skirt;
    }

    /// <summary>The road through which it broke, in slabs round its foot.</summary>
    private static Solid Rubble()
    {
        var road = Palette.Road with { Tile = 30 };
        var concrete = Palette.RawConcrete;
        var rubble = new Solid();
        // The fixed seed gives the same rubble at every build. The draws are taken in turn from
        // one sequence, so adding, dropping or reordering one changes the slabs that come after
        // it.
        var random = new Random(7);
        for (int i = 0; i < 15; i++)
        {
            float Draw(float from, float to) => from + (to - from) * random.NextSingle();
            float w = Draw(9, 15), d = Draw(7, 13), skew = Draw(-4, 4);
            var slab = Hull(
                concrete, .5f, new(-w, 0, -d), new(w, 0, -d + skew), new(w - 3, 0, d), new(-w + 2, 0, d - skew), new(-w, -5, -d),
                new(w, -5, -d + skew), new(w - 3, -5, d), new(-w + 2, -5, d - skew));
            // Has to come before the tilting, while the top of the slab still faces up.
            slab.Repaint(Up, road, .9f);
            if (i % 5 == 1) slab.Seam(Up, Outward, .3f, .2f).Add(Box(Palette.YellowLine, 0, 2, .1f, -1, 2.4f, .4f, d * 1.3f));
            // The slab is tilted about its own middle, then pushed out, then swung round the foot.
            // The heights lie about the ground at -35, and 15 steps of 24 degrees close the
            // circle; with up to 6 degrees of scatter either way, neighbours stay at least 12
            // apart.
            rubble.Add(slab.RotX(Draw(-58, -22)).RotZ(Draw(-14, 14)).Move(0, Draw(-38, -31), Draw(56, 68)).RotY(i * 24 + Draw(-6, 6)));
        }
        return rubble;
    }

    private static Solid Core()
    {
        var core = SymHull(Dark, 1.5f,
            new(0, 92, -22), new(24, 90, -16), new(38, 76, -20), new(42, 40, -20), new(30, 2, -20), new(0, 92, 14), new(24, 88, 14), new(34, 66, 22), new(34, 34, 24), new(26, 2, 22), new(0, 40, -32));
        // The glowing part starts at 17 from the middle, about where the gate of the furnace ends,
        // and fills the flank behind the ribs.
        return core.Add(Hull(Paints.Heat, .6f, new(17, 80, 22), new(17, 12, 28), new(36, 74, 16), new(38, 16, 20), new(17, 46, 36), new(37, 46, 27), new(20, 46, 10)).Both());
    }

    private static Solid Plates()
    {
        // Ribs that close round the furnace; the heat of the core shows between them.
        var trunk = new Solid();
        for (int i = 0; i < 5; i++)
        {
            // Ribs start at 80, 64.5, 49, 33.5 and 18. Next to the gate a rib is 13 high on a step
            // of 15.5, which leaves a slit of 2.5 for the glow; further out it is 16 high and the
            // slit closes. The first and last are set back by 5, so the chest bulges in the
            // middle.
            float y = 80 - i * 15.5f, out1 = i is 0 or 4 ? -5 : 0;
            var rib = Hull(i % 2 == 0 ? Copper : Bronze, 1,
                new(19, y, 35 + out1), new(36, y + 5, 27 + out1), new(50, y + 9, 4), new(17, y - 10, 42 + out1), new(36, y - 7, 35 + out1), new(54, y - 3, 6),
                new(18, y - 13, 38 + out1), new(36, y - 11, 31 + out1), new(52, y - 7, 2), new(30, y, 12), new(40, y, 0));
            trunk.Add(rib.Seam(new(.2f, .1f, 1), new(-1, 0, .2f), .86f, .5f, Brass).Both());
        }
        // A gorget between the necks, and the neck rings.
        trunk.Add(SymHull(Bronze, 1, new(15, 92, 14), new(12, 80, 34), new(0, 74, 42), new(0, 94, 24), new(18, 84, 20), new(0, 90, 0), new(14, 88, 0)).Plate(new(0, .6f, 1), 2.6f, 1, Brass));
        trunk.Add(Lathe(Brass, 12, (11, 76), (17, 79), (19, 84), (17, 89), (12, 90)).RotZ(-14).Move(39, -5, -6).Both());
        // The back is tiled like a kiln.
        for (int i = 0; i < 5; i++)
        {
            float y = 84 - i * 16;
            trunk.Add(SymHull(i % 2 == 0 ? Copper : Bronze, 1, new(0, y + 9, -30), new(26, y + 8, -24), new(38, y + 6, -10), new(0, y - 11, -41), new(30, y - 10, -32), new(46, y - 9, -12), new(0, y, -20)));
        }
        return trunk;
    }

    /// <summary>The gate on its chest, with the fire behind bars.</summary>
    private static Solid Furnace()
    {
        var gate = SymHull(Brass, 1, new(10, 74, 38), new(18, 64, 38), new(18, 32, 40), new(9, 18, 38), new(8, 70, 50), new(15, 61, 53), new(15, 34, 55), new(7, 24, 52));
        gate.Plate(Ahead, 2.2f, -4, Paints.Fire, Bronze);
        // Six bars from 62 down to 32, each 2.2 thick on a step of 6, so 3.8 stays open between
        // them.
        for (int i = 0; i < 6; i++) gate.Add(Hull(Dark, .3f, new(-13, 62 - i * 6, 50), new(13, 62 - i * 6, 50), new(-13, 59.8f - i * 6, 50), new(13, 59.8f - i * 6, 50), new(0, 61.2f - i * 6, 57), new(0, 60.2f - i * 6, 57)));
        foreach (float way in new[] { 1f, -1f })
        {
            // Teeth above and below: the chest is a third mouth.
            var tooth = Hull(Horn, .3f, new(-2.4f, 26, 54), new(2.4f, 26, 54), new(-2.4f, 26, 58), new(2.4f, 26, 58), new(0, 12, 59));
            // The copy leaves the first tooth as it was for the next round. Turned by 180 degrees
            // and moved by 48 instead of 44, the lower row mirrors the upper about a height of 46:
            // the middle teeth reach from 70 down to 56 and from 22 up to 36. The outer ones are
            // shorter and set back by 1.
            for (int i = -1; i <= 1; i++) gate.Add(tooth.Copy().Scale(1, i == 0 ? 1 : .75f, 1).Move(i * 8, i == 0 ? 0 : 6, i == 0 ? 0 : -1).RotZ(way > 0 ? 0 : 180).Move(0, way > 0 ? 44 : 48, 0));
            gate.Add(SymHull(Bronze, .8f, new(9, 30, 50), new(11, 25, 46), new(6, 22, 56), new(6, 27, 58), new(0, 20, 57), new(0, 29, 59), new(0, 24, 44)).RotZ(way > 0 ? 0 : 180).Move(0, way > 0 ? 44 : 48, 0));
        }
        return gate;
    }

    /// <summary>Looks along +z from the joint at the origin.</summary>
    private static Solid Skull()
    {
        var skull = SymHull(Copper, .8f,
            new(0, 13, -9), new(8, 10, -9), new(10, 1, -8), new(0, 15, 4), new(8, 12, 5), new(11, 4, 6), new(8.5f, -1, 9), new(0, 9, 24), new(4.5f, 7.5f, 24), new(6, 2, 23), new(0, 0, 25));
        skull.Plate(new(.35f, 1, .2f), 1.4f, .6f).Plate(new(-.35f, 1, .2f), 1.4f, .6f);
        // Heavy brows over slanting eyes.
        skull.Add(Hull(Bronze, .4f, new(2.5f, 12, 18), new(6.5f, 10, 18), new(4, 15.5f, 4), new(12.5f, 12.5f, 2), new(13, 9.5f, 6), new(8, 8.6f, 15), new(5, 9, 6)).Both());
        skull.Add(Hull(Paints.Eye, 0, new(5.4f, 9.4f, 17.2f), new(11.6f, 9, 7), new(11.4f, 6, 8), new(6.6f, 6.6f, 16.4f), new(7, 7.4f, 8)).Both());
        skull.Add(Hull(Bronze, .4f, new(9, 5, 9), new(7.6f, -2, 12), new(13, 3, -5), new(13, -5, -9), new(8, -6, -4), new(8, 0, -6)).Both());
        // Throat and gum, both glowing.
        skull.Add(SymHull(Paints.Fire, 0, new(5.5f, 1, 10), new(6, -2, 2), new(0, -5, 0), new(4, .5f, 20), new(0, .5f, 8)));
        // From the front of the mouth to the back, fangs 6.4, 3.8, 3.4 and 3 long, set wider apart
        // as the snout broadens.
        for (int i = 0; i < 4; i++) skull.Add(Parts.Fang(new(5.2f + i * .9f, 2.2f - i * .8f, 22.5f - i * 4.2f), 2, i == 0 ? 6.4f : 4.2f - i * .4f).Both());
        skull.Add(Hull(Dark, .2f, new(1.2f, 6, 23), new(3.6f, 5.4f, 23), new(1.2f, 4.6f, 25.6f), new(3.2f, 4.2f, 25.2f), new(2, 7.4f, 20)).Both());
        // Ram's horns: out, back, and round the cheek to the front.
        Vector3[] curl = [new(7, 10, -2), new(12, 15, -5), new(18, 14, -10), new(20.5f, 7, -12), new(20, -2, -9), new(18, -7, -2), new(16.5f, -6, 6), new(17, -1, 12)];
        // The radius shrinks from about 4.5 at the root to under .2 at the tip; 1.04 instead of 1
        // keeps it above zero. The sine runs through about eight waves (50 / 2π) and makes the
        // ridges of the horn.
        skull.Add(Tube(Horn, t => 4.3f * (1.04f - t) * (1 + .10f * MathF.Sin(t * 50)), 7, Curve(4, curl)).Both());
        return skull.Add(Hull(Brass, .2f, new(-1.2f, 12, 12), new(1.2f, 12, 12), new(-1.4f, 13, -8), new(1.4f, 13, -8), new(0, 21, -6), new(0, 18, 1)));
    }

    private static Solid Jaw()
    {
        var jaw = SymHull(Bronze, .5f, new(9, -3, -4), new(8, -9, -1), new(4, -11, 4), new(5, -3.2f, 20), new(3.4f, -7, 20), new(0, -9, 17), new(0, -4, 22));
        jaw.Add(SymHull(Paints.Heat, 0, new(5.6f, -2.4f, 3), new(3.6f, -2.4f, 17), new(0, -5, 8), new(0, -2, 10)));
        // The negative lengths make these fangs stand up, against the upper ones. Each row starts
        // at 4.4 where the skull's starts at 5.2 and widens by the same .9, so the lower fangs
        // close inside the upper.
        for (int i = 0; i < 4; i++) jaw.Add(Parts.Fang(new(4.4f + i * .9f, -3.6f, 19 - i * 4), 1.8f, i == 0 ? -5 : -3.2f).Both());
        return jaw.Add(BeastParts.Spike(Brass, 1.8f, 6, new(0, -8, 16), new(0, -14, 16), new(0, -19, 12)));
    }

    // The limbs are modelled hanging down from the joint at the origin.

    private static readonly Vector3 Shoulder = new(50, 80, -2);
    /// <summary>
    /// The upper arm is 48 long and the forearm 49. Their solids are modelled down to -46 and -47,
    /// so whoever moves a joint has to change those lengths as well.
    /// </summary>
    private static readonly Vector3 Elbow = new(50, 32, -2);
    private static readonly Vector3 Wrist = new(50, -17, -2);

    private static Solid UpperArm()
    {
        // The profile is turned round the upright axis; RotZ(90) lays the drum across, along the
        // axis on which the joint bends.
        var arm = Lathe(Iron, 12, (0, -15), (14, -15), (16, -12), (16, 12), (14, 15), (0, 15)).RotZ(90);
        arm.Add(Loft(Iron, Ring(0, -46, 0, 18, 18), Ring(0, -26, 0, 24, 24), Ring(0, 0, 0, 20, 22)));
        // Turned over, because here the open end is at the bottom, unlike in the neck.
        arm.Add(Parts.Stump(9, 15).RotZ(180).Move(0, -44, 0));
        // A pauldron of three tiles.
        for (int i = 0; i < 3; i++)
        {
            // Each tile starts 15 lower and 3.5 further out than the one above. The first hangs
            // down to -1 while the second begins at 13, so they overlap like shingles.
            float y = 24 - i * 15, x = 2 + i * 3.5f;
            var tile = Hull(i % 2 == 0 ? Copper : Bronze, 1.2f,
                new(x - 16, y + 4, 14), new(x - 16, y + 4, -18), new(x + 8, y + 4, 17), new(x + 8, y + 4, -21), new(x + 23, y - 11, 21), new(x + 23, y - 11, -25), new(x + 25, y - 25, 14), new(x + 25, y - 25, -18),
                new(x + 10, y - 20, 24), new(x + 10, y - 20, -28), new(x - 10, y - 9, 20), new(x - 10, y - 9, -24));
            tile.Seam(new(1, .6f, 0), new(1, -1, 0), .84f, .5f, Brass).Plate(new(1, .7f, 0), 3, 1.1f);
            arm.Add(tile.Seam(new(.2f, 0, 1), new(.7f, -1, 0), .82f, .5f, Brass));
        }
        // Chimneys, like the pipes of an organ.
        for (int i = 0; i < 3; i++)
        {
            float height = 46 - i * 9;
            // The profile turns inward at the rim and ends in a floor 6 below it, which is what
            // glows. The repaint comes before the pipe is tilted, while that floor still faces up.
            var pipe = Lathe(Iron, 10, (5, 0), (5, height - 8), (6.4f, height - 7), (6.4f, height - 1), (5.4f, height), (4.2f, height - 1), (4.2f, height - 6), (0, height - 6)).Repaint(Up, Paints.Heat, .97f);
            // Pipes of 46, 37 and 28 lean outward by 9, 16 and 23 degrees, so they fan out as they
            // get shorter.
            arm.Add(pipe.Add(Lathe(Brass, 10, (5, height * .55f), (5.8f, height * .57f), (5.8f, height * .65f), (5, height * .67f))).RotZ(-9 - i * 7).RotX(-8).Move(-4 + i * 12, 12 - i * 3, -14));
        }
        var sleeve = Hull(Copper, 1, new(-12, -16, 13), new(12, -16, 13), new(-12, -16, -13), new(12, -16, -13), new(-13, -30, 15), new(13, -30, 15), new(-13, -30, -15), new(13, -30, -15), new(-9, -40, 11), new(9, -40, 11), new(-9, -40, -11), new(9, -40, -11));
        return arm.Add(sleeve.Plate(Ahead, 2.4f, .8f, Bronze));
    }

    private static Solid Forearm()
    {
        var arm = Lathe(Brass, 12, (0, -15), (10, -15), (12, -12), (12, 12), (10, 15), (0, 15)).RotZ(90);
        arm.Add(Loft(Iron, Ring(0, -47, 0, 20, 20), Ring(0, -20, 0, 22, 22), Ring(0, 0, 0, 15, 15)));
        arm.Add(Parts.Stump(9, 14).RotZ(180).Move(0, -44, 0));
        // A gauntlet that widens to the claw, in three overlapping rings.
        for (int i = 0; i < 3; i++)
        {
            // Rings start at -4, -17 and -30, with w at 15, 18.5 and 22. The first is 17 to the
            // side at its lower edge and the second 14.5 at its top, so each lower ring slips
            // under the one above.
            float y = -4 - i * 13, w = 15 + i * 3.5f;
            var ring = Hull(i % 2 == 0 ? Copper : Bronze, 1.1f,
                new(-w + 4, y, w - 3), new(w - 4, y, w - 3), new(-w + 4, y, 3 - w), new(w - 4, y, 3 - w), new(-w - 2, y - 13, w), new(w + 2, y - 13, w), new(-w - 2, y - 13, -w), new(w + 2, y - 13, -w),
                new(0, y - 16, w + 4), new(0, y - 2, w));
            ring.Seam(Ahead, -Up, .82f, .5f, i == 2 ? Brass : null).Seam(Outward, -Up, .82f, .5f, i == 2 ? Brass : null);
            // The glowing slab is 1.7 w wide and the ring's lower edge 2 w + 4, for the first ring
            // 25.5 against 34, so it stays under the rim and shows only from below.
            arm.Add(ring, Box(Paints.Heat, 0, 0, y - 14, 0, w * 1.7f, 2, w * 1.7f));
        }
        return arm.Add(BeastParts.Spike(Horn, 6, 7, new(0, -2, -10), new(2, 14, -20), new(4, 32, -22)));
    }

    private static Solid Palm()
    {
        var palm = Lathe(Iron, 10, (0, -14), (10, -14), (12, -11), (12, 11), (10, 14), (0, 14)).RotZ(90);
        var back = Hull(Copper, 1.2f,
            new(-14, -2, 14), new(14, -2, 14), new(-14, -2, -14), new(14, -2, -14), new(-20, -12, 17), new(20, -12, 17), new(-18, -12, -17), new(18, -12, -17), new(-17, -21, 14), new(17, -21, 14), new(-14, -21, -14), new(14, -21, -14));
        return palm.Add(back.Plate(Ahead, 2.4f, 1, Bronze).Plate(Outward, 2.4f, 1, Bronze));
    }

    /// <summary>A hooked claw that reaches ahead and down from the joint at the origin.</summary>
    private static Solid Talon()
    {
        var talon = Lathe(Iron, 8, (0, -5), (5, -5), (6, -4), (6, 4), (5, 5), (0, 5)).RotZ(90);
        talon.Add(Hull(Bronze, .6f, new(-5, 5, 1), new(5, 5, 1), new(-5, -3, 0), new(5, -3, 0), new(-4, 6, 15), new(4, 6, 15), new(-4.6f, -3, 16), new(4.6f, -3, 16)));
        // The horn starts at 13, inside the knuckle that reaches to 16, so no gap shows; it runs
        // ahead to 30 and hooks down to -12.
        return talon.Add(BeastParts.Spike(Horn, 5.4f, 7, new(0, 1, 13), new(0, -1, 24), new(0, -12, 30)));
    }
}
