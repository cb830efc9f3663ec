/*
 * Builds the jointed model of this boss from simple solids. Build makes the tree of joints, hangs
 * a solid on nearly every one, and sets the rest pose from Stance, which is written for one side
 * and mirrored through Twin. The part methods mostly model around their own joint at the origin,
 * and Build then moves them to where the joint stands; hips, cuirass and sun are already in place
 * when they are returned. Rows supplies the laced plates for skirt and shoulder shields, and
 * Commas the sign on sun and drums. The paints and joint places are shared by all of it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// The second boss: the guardian of the forest's gate. A warrior in rows of red lacquer, a long-nosed mask that throws
/// lightning, and behind its shoulders a wheel of drums.
/// </summary>
/// <remarks>The origin lies in the hips, 120 above the ground.</remarks>
internal static class Sunva
{
    private static readonly BeastPaints Paints = new(
        Armour(0xA62A1C, .70f, .1f), Armour(0x1F2433, .62f, .3f), new Paint(0xD2A03C, .72f, .8f, tile: 12),
        new Paint(0xE8DCC4, .5f, tile: 12),
        new Paint(0xFF9A2A, .5f, 0, .30f), new Paint(0xFF3A20, .5f, 0, .36f), new Paint(0xFFE9A0, .5f, 0, .50f));

    /// <summary>
    /// Static fields are set in the order they are written, so this and the four names below must
    /// stay after Paints; above it they would read null.
    /// </summary>
    private static readonly BeastParts Parts = new(Paints);
    private static readonly Paint Lacquer = Paints.Shell;
    private static readonly Paint Ink = Paints.Under;
    private static readonly Paint Gold = Paints.Trim;
    private static readonly Paint Ivory = Paints.Horn;

    /// <summary>
    /// Joint places for one side, measured from the model's origin and not from the joint before.
    /// The limb solids are cut to these distances: hip to knee is 57 and the thigh's loft ends at
    /// -57, knee to ankle is 52 and the shin's ends at -52. Whoever moves a joint has to change the
    /// matching loft.
    /// </summary>
    private static readonly Vector3 Shoulder = new(46, 56, -4);
    private static readonly Vector3 Elbow = new(46, 10, -4);
    private static readonly Vector3 Wrist = new(46, -36, -4);
    private static readonly Vector3 Hip = new(18, -6, 0);
    private static readonly Vector3 Knee = new(18, -63, 0);
    private static readonly Vector3 Ankle = new(18, -115, 0);

    /// <summary>
    /// Parents are added before the joints that name them. The place given for a joint and the Move
    /// of its solid are the same point, so the solid turns about its own origin.
    /// </summary>
    public static Rig Build()
    {
        var rig = new Rig("MI", "HI") { Rest = Stance() };
        // The root carries no solid; it only gives the whole figure one joint to be moved by.
        rig.Add("boss2", null, Vector3.Zero);
        rig.Add("KOSI", "boss2", Vector3.Zero, Hips());
        rig.Add("MUNE", "KOSI", new(0, 12, 0), Cuirass());
        rig.Add("RED", "MUNE", new(0, 42, 38), Sun());
        // The mask is widened and heightened but not deepened, so the nose keeps its length. The
        // heights are split at the mask's own zero, which is why Warp has to come before Move: 20
        // becomes 21.4, and the beard's -18 becomes -21.6.
        rig.Add("KAO", "MUNE", new(0, 68, 2), Mask().Warp(p => p with { X = p.X * 1.2f, Y = p.Y > 0 ? p.Y * 1.2f - 2.6f : p.Y * 1.2f }).Move(0, 68, 2));
        rig.Add("HALO", "MUNE", new(0, 74, -34), Drums().Move(0, 74, -34));
        // The star is filled by the two prefixes given to the rig, so this makes the MIKATA and
        // HIKATA that Stance and Twin speak of. The solid is modelled for one side only.
        rig.Pair("*KATA", "MUNE", Shoulder, UpperArm().Move(Shoulder));
        rig.Pair("*UDE", "*KATA", Elbow, Forearm().Move(Elbow));
        // Scaled while the wrist is still at the origin; after the move, the scaling would push
        // the hand away from its joint.
        rig.Pair("*TE", "*UDE", Wrist, Hand().Scale(1.3f).Move(Wrist));
        rig.Pair("*MOMO", "KOSI", Hip, Thigh().Move(Hip));
        rig.Pair("*SUNE", "*MOMO", Knee, Shin().Move(Knee));
        rig.Pair("*ASHI", "*SUNE", Ankle, Foot().Scale(1.15f, 1, 1.15f).Move(Ankle));
        return rig;
    }

    /// <summary>
    /// Swaps the two side prefixes, so MIKATA gives HIKATA and the other way round; other names
    /// come back unchanged. A joint in the middle must therefore not begin with MI or HI, or its
    /// turn would be handed to a joint that does not exist.
    /// </summary>
    public static string Twin(string part) =>
        part.StartsWith("MI", StringComparison.Ordinal) ? "HI" + part[2..]
        : part.StartsWith("HI", StringComparison.Ordinal) ? "MI" + part[2..]
        : part;

    /// <summary>Legs apart, arms hanging wide.</summary>
    private static Pose Stance()
    {
        // Only the MI side is written out. A change here shows on both sides, which keeps the
        // stance even.
        var right = new Pose
        {
            ["MIKATA"] = new(-4, 0, 20),
            ["MIUDE"] = new(-22, 0, -8),
            ["MITE"] = new(6, 0, -4),
            ["MIMOMO"] = new(-16, 16, 21),
            ["MISUNE"] = new(22, 0, -11),
            ["MIASHI"] = new(-6, 0, -9),
        };
        // Starts from the written side and adds the mirrored one. The turns are written to both
        // while right is only read, so the list is not changed while it is being walked.
        var both = new Pose(right);
        foreach (var (part, turn) in right.Mirrored(Twin)) both[part] = turn;
        return both;
    }

    /// <summary>Rows of laced plates, each overlapping the one below: the pattern of the whole armour.</summary>
    /// <param name="spread">How much wider and farther out the lowest row hangs.</param>
    private static Solid Rows(int count, float width, float height, float spread, Paint first, Paint second)
    {
        // Built from the top down, facing +z, with the upper edge near the origin, so callers can
        // tilt it there like something hung from a belt. A count of zero gives an empty solid.
        var rows = new Solid();
        float h = height / count;
        for (int i = 0; i < count; i++)
        {
            // Rows step outward evenly, but the lowest one stops one step short of the full
            // spread. With 4 rows, width 17, height 40 and spread 5, the last has y -30, half
            // width 12.25 and z 2.6.
            float y = -i * h, w = width / 2 + spread * i / count, z = spread * .7f * i / count;
            // A plate begins 1 above its line and its front reaches 1.15 of a row down, so it
            // covers the top of the next. At a row height of 10 the overlap is 2.5. The lower edge
            // stands forward, which makes the plates look laid over one another.
            var row = Hull(i % 2 == 0 ? first : second, .8f,
                new(-w + 1, y + 1, z), new(w - 1, y + 1, z), new(-w - 1, y - h * 1.15f, z + 2.2f), new(w + 1, y - h * 1.15f, z + 2.2f),
                new(-w + 1, y + 1, z - 3.4f), new(w - 1, y + 1, z - 3.4f), new(-w - 1, y - h * 1.1f, z - 2), new(w + 1, y - h * 1.1f, z - 2));
            // The lowest row alone gets a gold seam, set toward its bottom edge; the others are
            // parted in the middle.
            rows.Add(i == count - 1 ? row.Seam(Ahead, -Up, .78f, .5f, Gold) : row.Seam(Ahead, Outward, .5f, .4f));
        }
        return rows;
    }

    private static Solid Hips()
    {
        var hips = Loft(Iron, Ring(0, -14, 0, 34, 26), Ring(0, 0, 0, 40, 30), Ring(0, 14, 0, 30, 24));
        hips.Add(SymHull(Gold, .8f, new(21, 4, 16), new(23, 4, -17), new(0, 3, 21), new(0, 4, -20), new(21, 11, 15), new(22, 11, -16), new(0, 11, 20), new(0, 11, -19)));
        // A skirt of seven hanging panels.
        hips.Add(Rows(4, 17, 40, 5, Lacquer, Ink).RotX(-10).Move(0, 4, 21));
        // The tilt comes before the turn, so a panel leans out in its own direction and not toward
        // the front. Three mirrored pairs and the single front panel make the seven.
        hips.Add(Rows(3, 16, 34, 6, Lacquer, Ink).RotX(-20).RotY(52).Move(21, 4, 13).Both());
        hips.Add(Rows(3, 17, 36, 6, Ink, Lacquer).RotX(-22).RotY(102).Move(24, 4, -5).Both());
        hips.Add(Rows(4, 20, 40, 6, Lacquer, Ink).RotX(-14).RotY(162).Move(11, 4, -19).Both());
        return hips.Add(SymHull(Gold, .5f, new(5, 13, 21), new(7, 7, 23), new(0, 1, 24), new(0, 15, 23), new(4, 8, 18)));
    }

    private static Solid Cuirass()
    {
        // The dark body under the rows; it closes the gaps that would otherwise show between them.
        var chest = SymHull(Dark, 1.2f,
            new(22, 10, 14), new(22, 10, -14), new(34, 34, 20), new(36, 36, -20), new(32, 62, 12), new(34, 64, -16), new(14, 70, 10), new(16, 70, -16));
        // Five rows round the belly and the breast, wider upwards.
        for (int i = 0; i < 5; i++)
        {
            // Rows are 10 apart but 12 high, from y - 1 to y + 11, so neighbours overlap by 2. The
            // half width grows from 21 to 34.6 and the depth from 18 to 26.4.
            float y = 12 + i * 10, w = 21 + i * 3.4f, d = 18 + i * 2.1f;
            var row = SymHull(i % 2 == 0 ? Ink : Lacquer, .9f,
                new(w, y + 11, d - 5), new(w + 3, y - 1, d - 4), new(w * .5f, y + 11, d + 3), new(w * .5f, y - 1, d + 5), new(0, y + 11, d + 5), new(0, y - 1, d + 7),
                new(w + 1, y + 11, -d + 4), new(w + 3, y - 1, -d + 3), new(0, y + 11, -d), new(0, y - 1, -d - 2));
            // The front is folded along the middle, where it stands 2 farther out, so its two
            // halves face slightly aside and need a seam each. The third call is for the back.
            chest.Add(row.Seam(new(.6f, 0, 1), Outward, .5f, .5f).Seam(new(-.6f, 0, 1), Outward, .5f, .5f).Seam(new(0, 0, -1), Outward, .5f, .5f));
        }
        // Breast plate with its gold rim, and straps over the shoulders.
        var breast = Hull(Lacquer, 1, new(7, 66, 20), new(30, 64, 14), new(37, 54, 14), new(34, 44, 24), new(22, 40, 30), new(8, 60, 26), new(20, 58, 8), new(30, 46, 8));
        chest.Add(breast.Plate(new(.3f, .2f, 1), 2.4f, .9f, null, Gold).Both());
        chest.Add(Hull(Ink, .8f, new(12, 72, 14), new(26, 70, 12), new(12, 74, -18), new(30, 72, -20), new(12, 65, 18), new(28, 63, 16), new(12, 62, -20), new(32, 60, -22)).Plate(Up, 2, .8f, Lacquer).Both());
        chest.Add(Lathe(Iron, 12, (10, 60), (13, 66), (11, 70), (9, 74)));
        // The mount of the wheel.
        return chest.Add(Box(Iron, .8f, 0, 60, -26, 12, 20, 14), Box(Gold, .8f, 0, 74, -29, 8, 12, 8));
    }

    /// <summary>The red sun on its breast, framed like a mirror.</summary>
    private static Solid Sun()
    {
        // Turned on an upright axis, like the other lathed pieces, as pairs of radius and height.
        // Everything on the disc is therefore laid out looking up, and the last line of the method
        // tips it forward.
        var sun = Lathe(Gold, 16, (0, -8), (17, -8), (20, -5), (20.5f, 0), (18, 3), (15.5f, 3), (15, 0), (0, 0)).Repaint(Ink);
        sun.Add(Lathe(Gold, 16, (15, -2), (19.5f, 1), (19.5f, 3.5f), (17, 5.5f), (15, 4.5f), (14.4f, 0)));
        sun.Add(Lathe(Paints.Fire, 14, (14.2f, 0), (12.5f, 4), (8, 7), (0, 8)), Commas(Dark, 13).Move(0, 7.4f, 0));
        // Eight rays, 45 apart; the half step of 22.5 puts the middle of a gap, not a ray, at the
        // top and the sides.
        for (int i = 0; i < 8; i++) sun.Add(Hull(Gold, .3f, new(-2.4f, 3, 18), new(2.4f, 3, 18), new(-2.4f, 0, 18), new(2.4f, 0, 18), new(0, 2, 26), new(0, 0, 25)).RotY(i * 45 + 22.5f));
        // The quarter turn about X brings up to +z. The sun moves itself into place, so Build adds
        // it without a Move.
        return sun.RotX(90).Move(0, 42, 36);
    }

    /// <summary>Three commas that chase each other, level, for a round face that looks up.</summary>
    private static Solid Commas(Paint paint, float radius)
    {
        var commas = new Solid();
        for (int i = 0; i < 3; i++)
        {
            // The width shrinks along the curve from .5 of the radius to .1, which gives a thick
            // head and a thin tail: 6.5 to 1.3 at radius 13.
            var comma = Blade(
                paint, .9f, 0, t => radius * (.50f - .40f * t),
                Curve(
                    2, new Vector2(0, -radius * .42f), new(radius * .36f, -radius * .5f), new(radius * .72f, -radius * .3f),
                    new(radius * .88f, radius * .12f)));
            // The comma is turned to its third of the circle while still standing in the plane it
            // was drawn in, and only then laid flat. The other way round, the turn would tip it
            // out of the face.
            commas.Add(comma.RotZ(i * 120).RotX(-90));
        }
        return commas;
    }

    /// <summary>Looks along +z from the neck at the origin. The nose ends where the lightning starts.</summary>
    private static Solid Mask()
    {
        var head = SymHull(Ink, .8f, new(11, 26, 8), new(12, 26, -10), new(14, 10, 8), new(14, 8, -12), new(8, 0, 8), new(9, 0, -10), new(0, 31, 2), new(0, 29, -12));
        var face = SymHull(Lacquer, .6f,
            new(12, 20, 11), new(13, 12, 10), new(10, 2, 12), new(6, -3, 14), new(0, 20, 16), new(6, 16, 17), new(9, 9, 16), new(5, 1, 18), new(0, -3, 18), new(8, 10, 4));
        head.Add(face);
        // The nose: a rod of rings, thick at its root.
        head.Add(Tube(Lacquer, t => 4.4f - 2.2f * t, 8, new(0, 13, 14), new(0, 14, 23), new(0, 15.2f, 33)));
        // Three rings along the nose at z 21, 26 and 31, with radii 5.2, 4.5 and 3.8 to follow its
        // taper. They are turned by 85 and not 90 because the nose rises a little toward its tip.
        for (int i = 0; i < 3; i++) head.Add(Lathe(Gold, 8, (2, -.8f), (5.2f - i * .7f, -.8f), (5.2f - i * .7f, .8f), (2, .8f)).RotX(85).Move(0, 13.8f + i * .5f, 21 + i * 5));
        head.Add(Lathe(Paints.Eye, 8, (0, -2.6f), (2.6f, -1), (3, .6f), (2, 2.2f), (0, 3)).RotX(90).Move(0, 15.5f, 35));
        // Brows, eyes and moustache.
        head.Add(Hull(Ivory, .3f, new(1.5f, 18, 18), new(2, 15.4f, 19), new(8, 21.6f, 17), new(8, 18.4f, 18), new(15, 27, 10), new(13, 22, 11), new(6, 18, 13)).Both());
        head.Add(Hull(Paints.Eye, 0, new(2.6f, 14.4f, 18), new(9, 18, 17), new(10, 14.6f, 16.4f), new(4, 12.6f, 18.4f), new(6, 15, 12)).Both());
        head.Add(Hull(Ivory, .3f, new(1, 6.5f, 18.6f), new(1, 3.8f, 18.6f), new(8, 5, 18), new(8, 1, 17.6f), new(17, -6, 12), new(7, 3, 13)).Both());
        head.Add(SymHull(Paints.Heat, 0, new(5, 1.4f, 18.4f), new(4, -.4f, 18.8f), new(0, 2, 19), new(0, -.6f, 19), new(3, 0, 15)));
        head.Add(SymHull(Ivory, .3f, new(5, -3, 16), new(3, -4, 18), new(0, -3, 19), new(0, -18, 16), new(2, -14, 16), new(0, -6, 12)));
        // Helmet: bowl, peak, neck guard in three rows, and a crescent.
        head.Add(Lathe(Ink, 12, (15.6f, 20), (15.4f, 25), (12.5f, 31), (7, 35), (2.4f, 36), (1.6f, 38), (0, 38.4f)).Scale(1, 1, 1.08f).Move(0, 0, -2));
        // Five ribs at -68, -34, 0, 34 and 68 degrees, so one runs down the middle of the brow.
        // They take about the same stretch in depth and the same shift back as the bowl they lie
        // on.
        for (int i = 0; i < 5; i++) head.Add(Hull(Gold, .2f, new(-.7f, 21, 14.4f), new(.7f, 21, 14.4f), new(-.7f, 32, 10), new(.7f, 32, 10), new(-.5f, 36, 3), new(.5f, 36, 3), new(0, 28, 6)).Scale(1, 1, 1.1f).RotY((i - 2) * 34).Move(0, 0, -2));
        head.Add(SymHull(Lacquer, .4f, new(14, 20, 12), new(8, 21, 20), new(0, 21.5f, 22), new(14, 23, 11), new(8, 24, 16), new(0, 25, 17), new(12, 20, 6)));
        for (int i = 0; i < 3; i++)
        {
            // A row starts 6 below the last and is 7 high, which leaves an overlap of 1. Its
            // radius grows from 16 to 22.8, so the guard flares toward the shoulders.
            float y = 20 - i * 6, r = 16 + i * 3.4f;
            for (int k = -2; k <= 2; k++)
            {
                // A plate is modelled in front and then turned behind the head. The five reach
                // from 96 to 264 degrees and leave the face free.
                head.Add(Hull(i % 2 == 0 ? Lacquer : Ink, .4f, new(-r * .4f, y, r), new(r * .4f, y, r), new(-r * .46f, y - 7, r + 4), new(r * .46f, y - 7, r + 4), new(-r * .4f, y, r - 2.4f), new(r * .4f, y, r - 2.4f), new(-r * .44f, y - 7, r + 1.4f), new(r * .44f, y - 7, r + 1.4f))
                    .RotY(180 + k * 42));
            }
        }
        // The width is a sine hump over a base of 1.6: about 10.1 in the middle and 2.4 at the
        // horns. Squeezing t into .03 to .97 keeps both tips blunt and equal.
        var crescent = Blade(Gold, 2.4f, .5f, t => 8.5f * MathF.Sin(MathF.PI * Math.Clamp(t * .94f + .03f, 0, 1)) + 1.6f, Curve(4, new Vector2(-20, 46), new(-15, 35), new(0, 28), new(15, 35), new(20, 46)));
        return head.Add(crescent.RotX(-6, new(0, 28, 14)).Move(0, 0, 14));
    }

    /// <summary>A wheel of nine drums in the plane z = 0.</summary>
    private static Solid Drums()
    {
        // The first point of the profile is repeated at its end to close the ring's section; it
        // has a hole in the middle, so it never meets the axis.
        var wheel = Lathe(Iron, 36, (45.5f, -1.6f), (48.5f, -1.6f), (48.5f, 1.6f), (45.5f, 1.6f), (45.5f, -1.6f)).RotX(90);
        for (int i = 0; i < 9; i++)
        {
            // The striking face lies at 4.4, a little below the rim at 5, so the drum has an edge
            // around its skin.
            var drum = Lathe(Lacquer, 12, (0, -5), (9, -5), (10.5f, -3.6f), (11, 0), (10.5f, 3.6f), (9, 5), (8.4f, 4.4f), (0, 4.4f));
            // Finds the skin by its shape: it looks up, and only where a lathed profile meets the
            // axis do its faces become triangles. This must come before commas and hoops are
            // added, or their upward triangles could be painted as well.
            drum.Repaint(f => f.Normal.Y > .95f && f.Points.Length == 3 ? Paints.Heat : f.Paint);
            drum.Add(Commas(Ink, 8).Move(0, 4.4f, 0), Lathe(Gold, 12, (9, -5.4f), (11.4f, -4.6f), (11.4f, -3), (10, -2.6f)), Lathe(Gold, 12, (10, 2.6f), (11.4f, 3), (11.4f, 4.6f), (8.6f, 5.4f)));
            // The drum is tipped to face ahead, lifted to 47, the middle of the iron ring, and
            // then carried round. Nine steps of 40 fill the circle, with about 32 between
            // neighbouring centres for drums nearly 23 wide.
            wheel.Add(drum.RotX(90).Move(0, 47, 0).RotZ(i * 40));
        }
        // The spokes stand at 60, 180 and 300 degrees, each halfway between two drums, so they
        // meet the ring where it is bare.
        for (int i = 0; i < 3; i++) wheel.Add(Tube(Iron, 1.7f, 6, new(0, 0, 2), new(0, 46, 0)).RotZ(i * 120 + 60));
        return wheel.Add(Lathe(Gold, 12, (0, -3), (6, -3), (7, 0), (6, 3), (0, 3)).RotX(90));
    }

    // Limbs hang from the joint at the origin.

    private static Solid UpperArm()
    {
        // The quarter turn about Z lays the lathed drum crosswise, so it reads as the hinge of the
        // joint. The other limbs begin the same way.
        var arm = Lathe(Iron, 12, (0, -11), (10, -11), (12, -9), (12, 9), (10, 11), (0, 11)).RotZ(90);
        arm.Add(Loft(Iron, Ring(0, -44, 0, 15, 15), Ring(0, -26, 0, 20, 20), Ring(0, 0, 0, 17, 18)));
        arm.Add(Parts.Stump(8, 14).RotZ(180).Move(0, -43, 0));
        arm.Add(Hull(Ink, .9f, new(-10, -14, 11), new(10, -14, 11), new(-10, -14, -11), new(10, -14, -11), new(-12, -28, 13), new(12, -28, 13), new(-12, -28, -13), new(12, -28, -13), new(-9, -38, 10), new(9, -38, 10), new(-9, -38, -10), new(9, -38, -10)).Plate(Ahead, 2, .8f, Lacquer));
        // The shoulder shield: as tall as the chest, six rows.
        arm.Add(Hull(Gold, .8f, new(-8, 15, 16), new(-8, 15, -16), new(14, 14, 18), new(14, 14, -18), new(17, 8, 18), new(17, 8, -18), new(-6, 9, 15), new(-6, 9, -15)).Plate(Up, 2, .8f, Lacquer));
        // The rows are turned to look outward, then tipped by 8 so that their lower edge stands
        // off from the arm: 50 down, that is about 7 farther out.
        return arm.Add(Rows(6, 36, 50, 7, Lacquer, Ink).RotY(90).RotZ(8).Move(16, 11, 0));
    }

    private static Solid Forearm()
    {
        var arm = Lathe(Gold, 12, (0, -12), (8, -12), (9.5f, -10), (9.5f, 10), (8, 12), (0, 12)).RotZ(90);
        arm.Add(Loft(Iron, Ring(0, -44, 0, 16, 16), Ring(0, -20, 0, 20, 20), Ring(0, 0, 0, 13, 13)));
        arm.Add(Parts.Stump(8, 12).RotZ(180).Move(0, -42, 0));
        var guard = Hull(Lacquer, 1.1f,
            new(-9, -6, 11), new(9, -6, 11), new(-9, -6, -11), new(9, -6, -11), new(-15, -24, 15), new(15, -24, 15), new(-15, -24, -15), new(15, -24, -15), new(-13, -43, 13), new(13, -43, 13), new(-13, -43, -13), new(13, -43, -13));
        // Seams are cut into the guard itself, so the loop can drop what they return. The side
        // toward the back is left plain.
        foreach (var face in new[] { Ahead, Outward, -Outward }) guard.Seam(face, -Up, .84f, .5f, Gold).Seam(face, -Up, .5f, .5f, Ink);
        // Three fins on the outer side, each 9 below the one before.
        for (int i = 0; i < 3; i++) guard.Add(Hull(Ink, .5f, new(13, -14 - i * 9, 5), new(13, -14 - i * 9, -5), new(17, -21 - i * 9, 7), new(17, -21 - i * 9, -7), new(12, -22 - i * 9, 7), new(12, -22 - i * 9, -7), new(19, -16 - i * 9, 0)));
        return arm.Add(guard);
    }

    /// <summary>Half open, ready to grip.</summary>
    private static Solid Hand()
    {
        var hand = Lathe(Iron, 10, (0, -9), (7, -9), (8, -7), (8, 7), (7, 9), (0, 9)).RotZ(90);
        hand.Add(Hull(Ink, .9f, new(-8, -3, 11), new(8, -3, 11), new(-8, -3, -11), new(8, -3, -11), new(-10, -12, 14), new(10, -12, 14), new(-10, -12, -13), new(10, -12, -13), new(-8, -20, 13), new(8, -20, 13), new(-8, -20, -12), new(8, -20, -12)).Plate(Outward, 2, .9f, Lacquer));
        for (int i = 0; i < 4; i++)
        {
            // Four fingers across the palm, at z 10, 3.4, -3.2 and -9.8.
            float z = 10 - i * 6.6f;
            // The claw is bent by 34 at the end of the finger before the finger as a whole is bent
            // by 30, so it curls inward by 64 in all.
            var tip = Hull(Ivory, .3f, new(-2.4f, 0, z + 2.4f), new(2.4f, 0, z + 2.4f), new(-2.4f, 0, z - 2.4f), new(2.4f, 0, z - 2.4f), new(0, -11, z), new(-2, -9, z)).Move(0, -11, 0).RotZ(-34, new(0, -11, z));
            var finger = Box(Lacquer, .7f, 0, -5.5f, z, 6, 12, 5.8f).Add(tip).RotZ(-30);
            hand.Add(finger.Move(5, -19, 0));
        }
        return hand.Add(Hull(Lacquer, .7f, new(-8, -8, 10), new(-2, -8, 14), new(-9, -14, 9), new(-4, -14, 16), new(-12, -20, 15), new(-8, -21, 19), new(-12, -25, 16), new(-8, -24, 18)));
    }

    private static Solid Thigh()
    {
        var leg = Lathe(Iron, 10, (0, -10), (10, -10), (11, -8), (11, 8), (10, 10), (0, 10)).RotZ(90);
        leg.Add(Loft(Iron, Ring(0, -57, 0, 18, 18), Ring(0, -28, 0, 24, 26), Ring(0, 0, 0, 20, 22)));
        // The guard reaches a little farther on its +x side, 16 against 14 at its widest. That is
        // the outer side, and the pairing mirrors it for the other leg.
        var guard = Hull(Ink, 1, new(-11, -16, 14), new(12, -16, 14), new(-11, -16, -13), new(13, -16, -13), new(-14, -38, 18), new(16, -38, 17), new(-14, -38, -15), new(16, -38, -15), new(-10, -54, 14), new(12, -54, 14), new(-10, -54, -10), new(12, -54, -10));
        return leg.Add(guard.Plate(Ahead, 2.4f, 1, Lacquer).Plate(Outward, 2.4f, 1, Lacquer));
    }

    private static Solid Shin()
    {
        var leg = Lathe(Gold, 12, (0, -12), (9, -12), (10.5f, -10), (10.5f, 10), (9, 12), (0, 12)).RotZ(90);
        leg.Add(Loft(Iron, Ring(0, -52, 0, 15, 16), Ring(0, -22, 0, 22, 23), Ring(0, 0, 0, 15, 16)));
        var guard = Hull(Lacquer, 1,
            new(-8, 10, 12), new(8, 10, 12), new(0, 15, 11), new(-12, -6, 16), new(12, -6, 16), new(-16, -24, 15), new(16, -24, 15), new(-14, -49, 13), new(14, -49, 13), new(0, -20, 22), new(0, -50, 17), new(-13, -18, -4), new(13, -18, -4), new(-11, -49, -4), new(11, -49, -4));
        // The shin guard is folded along a ridge in the middle, so its two front faces look
        // slightly aside and are seamed one after the other. The upright seams at .55 and .45 lie
        // evenly about the middle.
        foreach (float side in new[] { .4f, -.4f })
        {
            var face = new Vector3(side, 0, 1);
            guard.Seam(face, -Up, .84f, .5f, Gold).Seam(face, -Up, .62f, .5f, Ink).Seam(face, Outward, side > 0 ? .55f : .45f, .5f);
        }
        leg.Add(guard);
        // A second plate covers the calf, since the front guard ends shortly behind the leg's
        // middle.
        leg.Add(Hull(Ink, .9f, new(-10, -8, -6), new(10, -8, -6), new(-11, -24, -15), new(11, -24, -15), new(-9, -47, -12), new(9, -47, -12), new(-10, -47, -2), new(10, -47, -2), new(0, -12, -14)));
        return leg.Add(Hull(Gold, .6f, new(-7, 3, 15), new(7, 3, 15), new(0, 14, 14), new(0, -8, 20), new(0, 4, 21), new(-6, 2, 10), new(6, 2, 10), new(0, 10, 8)));
    }

    /// <summary>On high clogs.</summary>
    private static Solid Foot()
    {
        var foot = Lathe(Iron, 10, (0, -9), (7, -9), (8, -7), (8, 7), (7, 9), (0, 9)).RotZ(90);
        foot.Add(Hull(Ink, .9f, new(-8, 3, 8), new(8, 3, 8), new(-8, 3, -10), new(8, 3, -10), new(-10, -9, 20), new(10, -9, 20), new(-10, -9, -13), new(10, -9, -13), new(-9, -3, 18), new(9, -3, 18)).Plate(new(0, 1, .8f), 2, .8f, Lacquer));
        // Three claws that fan out: the outer two start 6.4 from the middle and end at 7.6.
        for (int i = -1; i <= 1; i++) foot.Add(BeastParts.Spike(Ivory, 3, 6, new(i * 6.4f, -6, 18), new(i * 7.2f, -5.4f, 24), new(i * 7.6f, -9, 28)));
        // Wood is used nowhere else on the figure, so it is mixed here and not among the shared
        // paints.
        var wood = new Paint(0x4A3220, .4f, tile: 12);
        // A flat sole on two crosswise teeth, one under the front of the foot and one under the
        // heel.
        return foot.Add(Box(wood, .6f, 0, -10.4f, 3, 22, 3, 38), Box(wood, .6f, 0, -14, 11, 21, 6, 6), Box(wood, .6f, 0, -14, -7, 21, 6, 6));
    }
}
