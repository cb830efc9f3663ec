/*
 * Builds a flying armoured figure with wings, lance, shield and a dragon's head as a rig of parts
 * that turn about pivots. Build adds each parent before its children, and pivots are given in the
 * coordinates of the whole figure. Torso, robe and wings are drawn straight in those coordinates;
 * limbs, helm and the dragon are drawn about their joint and then moved to it. Paired limbs and
 * wings are drawn for the right side, at positive X, and mirrored for the left. Everything is
 * modelled straight, and Stance then bends it into the resting pose, so a change to a shape's
 * built-in turn may need a matching change there.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// The last boss: the lord of the fortress. A black knight who flies on wings of crimson swords, a lance in the right hand,
/// and out of the left shoulder grows a dragon.
/// </summary>
/// <remarks>The origin lies 115 above the crater's floor, below the hips.</remarks>
internal static class Rostiva
{
    private static readonly BeastPaints Paints = new(
        Armour(0xA81E2C, .68f, .15f), Armour(0x2C2A3C, .72f, .45f), new Paint(0xDCA63E, .72f, .8f, tile: 12),
        new Paint(0xECE2CE, .58f, tile: 12),
        new Paint(0xFF8A2A, .5f, 0, .32f), new Paint(0xFF3426, .5f, 0, .5f), new Paint(0xFFE6A8, .5f, 0, .66f));

    /// <summary>
    /// Static fields are set in the order they are written. Parts and the four paints below read
    /// Paints, so they must stay after it.
    /// </summary>
    private static readonly BeastParts Parts = new(Paints);
    private static readonly Paint Crimson = Paints.Shell;
    private static readonly Paint Black = Paints.Under;
    private static readonly Paint Gold = Paints.Trim;
    private static readonly Paint Bone = Paints.Horn;

    private static readonly Vector3 Hips = new(0, 36, 0);
    private static readonly Vector3 Neck = new(0, 112, 0);
    /// <summary>
    /// The arm is drawn hanging straight down: 38 from shoulder to elbow and 40 from elbow to
    /// wrist. The lowest rings in UpperArm and Forearm, at -38 and -40, repeat these lengths and
    /// have to change with them.
    /// </summary>
    private static readonly Vector3 Shoulder = new(40, 96, 0);
    private static readonly Vector3 Elbow = new(40, 58, 0);
    private static readonly Vector3 Wrist = new(40, 18, 0);

    // Of the right wing, from the back outward.
    private static readonly Vector3 WingRoot = new(17, 92, -24);
    /// <summary>
    /// Serves both as a pivot and as an end of the spars, so moving it keeps spar and joint
    /// together. The sword tips are fixed figure coordinates and do not follow.
    /// </summary>
    private static readonly Vector3 WingElbow = new(56, 124, -36);
    private static readonly Vector3 WingWrist = new(94, 158, -40);

    /// <summary>Links of the dragon's neck.</summary>
    public const int NeckLinks = 5;

    /// <summary>
    /// Used both as the length of a link's shape and as the distance between pivots; if the two
    /// differed, the neck would gap or overlap.
    /// </summary>
    private const float LinkLength = 17;
    private static readonly Vector3 DragonRoot = new(-30, 100, -18);

    /// <summary>How far away the points lie about which the whole figure is swung.</summary>
    public const float Lever = 300;

    public static Rig Build()
    {
        // The parts below are laid out unbent; this pose is what bends arms, neck and jaw.
        var rig = new Rig { Rest = Stance() };
        rig.Add("boss6", null, Vector3.Zero);
        // Parts can only turn. Small turns about far points, below and behind, carry the whole figure.
        rig.Add("DRIFT", "boss6", new(0, -Lever, 0), Weight());
        // With the pivot 300 behind, a small turn about X lifts or lowers the figure: one degree
        // moves it by about 5.2. In the same way DRIFT, 300 below, shifts it sideways or fore and
        // aft.
        rig.Add("SWELL", "DRIFT", new(0, 50, -Lever), Weight());
        // Belt, robe, core and cuirass are already drawn in figure coordinates, so they are not
        // moved to their pivots as the limbs are.
        rig.Add("DEFAULT09", "SWELL", Hips, Belt());
        rig.Add("ROBE", "DEFAULT09", Hips, Robe());
        // The cuirass is a part of its own: what stops shots is the slim core, so that the heart stands free before it.
        rig.Add("DEFAULT06", "DEFAULT09", Hips + new Vector3(0, 8, 0), Core());
        rig.Add("CUIRASS", "DEFAULT06", Hips + new Vector3(0, 8, 0), Cuirass());
        rig.Add("DEFAULT10", "DEFAULT06", new(0, 78, 30), Heart());
        rig.Add("DEFAULT", "DEFAULT06", Neck, Helm().Move(Neck));

        rig.Add("DEFAULT07", "DEFAULT06", Shoulder, UpperArm().Move(Shoulder));
        rig.Add("FOREARM", "DEFAULT07", Elbow, Forearm().Move(Elbow));
        // The lance's direction is written in the figure's axes, although the arm above it is bent
        // by the stance. The part has no entry of its own there.
        rig.Add("DEFAULT08", "FOREARM", Wrist, Lance().Move(Wrist)).IsSteady = true;
        // Multiplying by this flips X alone: the shoulder (40, 96, 0) becomes (-40, 96, 0).
        var left = new Vector3(-1, 1, 1);
        // The shape is moved to the right shoulder first and mirrored last, which carries it to
        // the left one. The stump, on this arm only, is turned upside down and begins at -34, 4
        // above the elbow, so the forearm's joint covers it.
        rig.Add(
            "DEFAULT03", "DEFAULT06", Shoulder * left,
            UpperArm().Add(Parts.Stump(6.5f, 11).RotZ(180).Move(0, -34, 0)).Move(Shoulder).Mirrored());
        rig.Add("DEFAULT05", "DEFAULT03", Elbow * left, Forearm().Move(Elbow).Mirrored());
        rig.Add("DEFAULT04", "DEFAULT05", Wrist * left, Shield().Move(Wrist).Mirrored());

        AddWing(rig, "WING", "DEFAULT13", "DEFAULT14", "DEFAULT11", isLeft: false);
        AddWing(rig, "DEFAULT16", "DEFAULT17", "DEFAULT18", "DEFAULT15", isLeft: true);

        // Each link hangs on the one before, so a turn low in the neck carries all that is above
        // it. The first hangs on the torso.
        string last = "DEFAULT06";
        for (int i = 1; i <= NeckLinks; i++)
        {
            // The pivot is the link's lower end: heights 100, 117, 134, 151 and 168 for links 1 to
            // 5.
            var at = DragonRoot + new Vector3(0, (i - 1) * LinkLength, 0);
            // The first argument falls from 16.1 at the first link to 12.5 at the fifth, so the
            // neck tapers towards the head.
            var link = Parts.Link(17 - i * .9f, LinkLength, .8f, Black, Bone);
            // The stump sits on the last link alone, 1 below its upper end, where the nape begins.
            if (i == NeckLinks) link.Add(Parts.Stump(6.5f, 12).Move(0, LinkLength - 1, 0));
            rig.Add(Link(i), last, at, link.Move(at));
            last = Link(i);
        }
        // One link beyond the last pivot, which gives (-30, 185, -18).
        var head = DragonRoot + new Vector3(0, NeckLinks * LinkLength, 0);
        // The game has the fire leave a little beside the skull's pivot, to its left: so the pivot lies in the mouth, and its left is
        // ahead.
        rig.Add("NAPE", last, head, Box(Dark, 0, head.X, head.Y, head.Z, 4, 4, 4));
        // The skull reaches 46 * 1.5 = 69 ahead of the head joint, so a pivot 50 ahead lies inside
        // the mouth.
        var mouth = head + new Vector3(0, -2, 50);
        // Scaling comes first, about the skull's own joint. The shape is then set relative to the
        // mouth, given a quarter turn there and moved out to the pivot. The stance turns KAO1 by
        // 90 the other way, so the skull looks ahead again; the two angles must change together.
        rig.Add("KAO1", "NAPE", mouth, Skull().Scale(1.5f).Move(head - mouth).RotY(-90).Move(mouth)).TurnsAxes = true;
        // A child of the nape and not of the skull, so the skull's quarter turn does not reach it.
        // The jaw is drawn about the same joint as the skull and needs the same scale; the pivot,
        // 6 below and 4.5 ahead, is its hinge.
        rig.Add("KAO2", "NAPE", head + new Vector3(0, -6, 4.5f), Jaw().Scale(1.5f).Move(head));
        return rig;
    }

    /// <summary>
    /// Counts from 1 to NeckLinks. Stance writes these names out by hand, so a new format or number
    /// of links has to be carried over there.
    /// </summary>
    public static string Link(int link) => $"NECK{link}";

    /// <summary>
    /// Takes the four part names from the body outward. The arm hangs on the root and both fans on
    /// the arm, at one pivot, so each fan can open or fold by itself.
    /// </summary>
    private static void AddWing(Rig rig, string root, string arm, string outer, string lower, bool isLeft)
    {
        // Pivot and shape are flipped together for the left; flipping one alone would tear the
        // part from its joint.
        void Add(string name, string parent, Vector3 pivot, Solid shape) =>
            rig.Add(name, parent, isLeft ? pivot with { X = -pivot.X } : pivot, isLeft ? shape.Mirrored() : shape);
        Add(root, "DEFAULT06", WingRoot, WingBase());
        Add(arm, root, WingElbow, WingArm());
        Add(outer, arm, WingWrist, OuterFan());
        Add(lower, arm, WingWrist, LowerFan());
    }

    /// <summary>
    /// Turns in degrees about X, Y and Z, keyed by part name. The sideways turns of the two arms
    /// have opposite signs, as the sides mirror each other. The neck's turns about X add up to 86,
    /// and the nape takes back 62, so the head ends roughly 24 degrees down instead of facing the
    /// floor.
    /// </summary>
    private static Pose Stance() => new()
    {
        ["DEFAULT07"] = new(-8, 0, 26),
        ["FOREARM"] = new(-26, 0, -4),
        ["DEFAULT03"] = new(-10, 0, -24),
        ["DEFAULT05"] = new(-34, 0, 6),
        ["DEFAULT04"] = new(16, 0, 4),
        ["NECK1"] = new(-6, 0, 30),
        ["NECK2"] = new(10, 0, 6),
        ["NECK3"] = new(24, 0, -10),
        ["NECK4"] = new(32, 0, -14),
        ["NECK5"] = new(26, 0, -10),
        ["NAPE"] = new(-62, -16, 4),
        ["KAO1"] = new(0, 90, 0),
        ["KAO2"] = new(16, 0, 0),
    };

    /// <summary>Hidden inside the robe: only what has a shape can be turned.</summary>
    private static Solid Weight() => Box(Dark, 0, 0, 30, 0, 4, 4, 4);

    /// <summary>A sword: diamond in section, broad near its root, with a hot edge where it is set in.</summary>
    private static Solid Sword(Vector3 root, Vector3 tip, float width, Paint paint)
    {
        // Root and tip must differ, and the sword must not run exactly along Ahead: either would
        // normalize a zero vector and fill the shape with NaN.
        var along = Vector3.Normalize(tip - root);
        // Square to both the blade and Ahead, so the flat of the sword faces forward.
        var side = Vector3.Normalize(Vector3.Cross(along, Ahead)) * width;
        var thick = Vector3.Normalize(Vector3.Cross(side, along)) * width * .16f;
        // Takes t as a share of the length, s in widths and u in thicknesses. For a width of 17,
        // At(.22f, .56f, 0) lies 22 percent along and 9.5 to the side, and one thickness is 2.72.
        Vector3 At(float t, float s, float u) => Vector3.Lerp(root, tip, t) + side * s + thick * u;
        // Broadest at .22 of the length, where the edges lie at .56 and -.5, and then drawn in to
        // a point. The uneven edges keep the blade from looking symmetrical.
        var sword = Hull(paint, width * .05f, At(0, .34f, 0), At(0, -.34f, 0), At(0, 0, 1), At(0, 0, -1), At(.22f, .56f, 0), At(.22f, -.5f, 0), At(.22f, 0, 1.2f), At(.22f, 0, -1.2f), At(.82f, .36f, 0), At(.8f, -.3f, 0), At(.82f, 0, .8f), At(.82f, 0, -.8f), At(1, .06f, 0));
        foreach (float face in new[] { 1f, -1f })
        {
            sword.Seam(thick * face + side * .3f, along, .72f, width * .1f, Gold)
                .Seam(thick * face - side * .3f, along, .72f, width * .1f, Gold);
        }
        // Reaches 1.5 thicknesses out where the blade has at most 1.2, so the glow breaks through
        // both faces. It ends halfway along.
        return sword.Add(Hull(Paints.Heat, 0, At(.03f, .1f, 1.5f), At(.03f, -.1f, 1.5f), At(.5f, .04f, 1.4f), At(.5f, -.04f, 1.4f), At(.03f, .1f, -1.5f), At(.03f, -.1f, -1.5f), At(.5f, 0, -1.4f)));
    }

    /// <summary>
    /// Draws a bone that thins to 70 percent of its radius, with armour along its upper side. The
    /// ends must differ and must not lie along Ahead, or the normalized cross product is NaN.
    /// </summary>
    private static Solid Spar(Vector3 from, Vector3 to, float radius)
    {
        var bone = Tube(Iron, t => radius * (1 - .3f * t), 8, from, Vector3.Lerp(from, to, .5f), to);
        var along = to - from;
        var over = Vector3.Normalize(Vector3.Cross(Ahead, along));
        // The cross product points down for a spar that runs towards negative X; the flip keeps
        // the armour on top. The wing spars, running outward to positive X, do not need it.
        if (over.Y < 0) over = -over;
        // Here along keeps its full length, so t is a share of the spar, while o and z count in
        // radii.
        Vector3 At(float t, float o, float z) => from + along * t + over * radius * o + Ahead * radius * z;
        return bone.Add(Hull(Black, .7f, At(.12f, .6f, 1.2f), At(.12f, .6f, -1.2f), At(.12f, 1.5f, .6f), At(.12f, 1.5f, -.6f), At(.5f, 1.9f, .7f), At(.5f, 1.9f, -.7f), At(.5f, .3f, 1.4f), At(.5f, .3f, -1.4f), At(.94f, 1.3f, .4f), At(.94f, 1.3f, -.4f), At(.94f, .4f, .9f), At(.94f, .4f, -.9f)).Plate(Ahead, 1.4f, .6f, Crimson).Plate(over, 1.2f, .6f, Gold));
    }

    private static Solid Joint(Vector3 at, float radius) =>
        Lathe(
            Gold, 12, (0, -radius * 1.1f), (radius * .8f, -radius * 1.1f), (radius, -radius * .8f), (radius, radius * .8f),
            (radius * .8f, radius * 1.1f), (radius * .5f, radius), (0, radius))
        .RotX(90).Move(at);

    /// <summary>
    /// Draws the inner wing from root to elbow. Its swords start 45 and 80 percent along the spar
    /// and belong to this part, so they swing with it.
    /// </summary>
    private static Solid WingBase()
    {
        var wing = Spar(WingRoot, WingElbow, 7).Add(Joint(WingRoot, 9));
        for (int i = 0; i < 2; i++)
        {
            wing.Add(
                Sword(
                    Vector3.Lerp(WingRoot, WingElbow, .45f + i * .35f), new(46 + i * 18, 34 - i * 6, -34), 13,
                    i % 2 == 0 ? Crimson : Black));
        }
        return wing;
    }

    private static Solid WingArm()
    {
        var wing = Spar(WingElbow, WingWrist, 6)
            .Add(
                Joint(WingElbow, 8),
                BeastParts.Spike(Bone, 3.6f, 6, WingElbow, WingElbow + new Vector3(-4, 12, 3), WingElbow + new Vector3(-3, 26, 9)));
        for (int i = 0; i < 3; i++)
        {
            // The roots lie 12, 46 and 80 percent along. Each tip is 16 further out, 4 lower and 1
            // further forward than the last, and the dimmed crimson sets neighbours apart.
            wing.Add(
                Sword(
                    Vector3.Lerp(WingElbow, WingWrist, .12f + i * .34f), new(82 + i * 16, 22 - i * 4, -40 + i), 15,
                    i % 2 == 0 ? Crimson : Crimson.Dim(.72f)));
        }
        return wing;
    }

    private static Solid OuterFan()
    {
        var fan = Joint(WingWrist, 8);
        fan.Add(
            BeastParts.Spike(Bone, 4, 7, WingWrist, WingWrist + new Vector3(2, 16, 5), WingWrist + new Vector3(12, 34, 14)),
            BeastParts.Spike(Bone, 3, 6, WingWrist, WingWrist + new Vector3(-7, 10, 6), WingWrist + new Vector3(-9, 24, 14)));
        // From the highest sword to the lowest; the loop's roots step down and back in the same
        // order, so the blades lie in layers instead of one plane.
        Vector3[] tips = [new(164, 214, -50), new(186, 180, -52), new(190, 138, -50), new(182, 96, -48)];
        for (int i = 0; i < tips.Length; i++)
            fan.Add(Sword(WingWrist + new Vector3(3, 2 - i * 2.4f, -1 - i), tips[i], 17, i % 2 == 0 ? Crimson : Crimson.Dim(.72f)));
        return fan;
    }

    private static Solid LowerFan()
    {
        // Starts empty because OuterFan already draws the joint at this wrist. The roots here lie
        // 5 to 7 behind it and those of the outer fan 1 to 4, which keeps this fan at the back.
        var fan = new Solid();
        Vector3[] tips = [new(170, 58, -46), new(152, 28, -44), new(132, 8, -42)];
        for (int i = 0; i < tips.Length; i++)
            fan.Add(Sword(WingWrist + new Vector3(2 - i * 2, -4, -5 - i), tips[i], 17, i % 2 == 0 ? Crimson : Crimson.Dim(.72f)));
        return fan;
    }

    private static Solid Belt()
    {
        var belt = Loft(Iron, Ring(0, 24, 0, 26, 20), Ring(0, 36, 0, 30, 24), Ring(0, 46, 0, 22, 18));
        // The points describe the right half and are mirrored. The two plates face a little to
        // either side, one for each slope of the front.
        belt.Add(SymHull(Gold, .7f, new(17, 34, 12), new(18, 34, -12), new(0, 30, 17), new(0, 33, -16), new(16, 41, 11), new(17, 41, -11), new(0, 42, 15), new(0, 41, -15)).Plate(new(.4f, 0, 1), 1.2f, .5f, Black).Plate(new(-.4f, 0, 1), 1.2f, .5f, Black));
        return belt.Add(Lathe(Paints.Heat, 8, (0, -2), (4.4f, -1), (3.4f, 2), (0, 3)).RotX(90).Move(0, 36, 17));
    }

    /// <summary>Long blades in two tiers, and between them two legs that end in talons.</summary>
    private static Solid Robe()
    {
        var robe = new Solid();
        for (int i = 0; i < 9; i++)
        {
            // Blades are drawn facing ahead and turned from there: the first stands at 24 degrees
            // and the ninth at 336. That leaves 48 degrees open at the front against 39 between
            // the others.
            float turn = 24 + i * 39;
            // The two blades beside the front opening are 112 long. The rest are longest at the
            // back: 124 for i = 4, at 180 degrees, down to 115 for i = 1 and 7.
            float length = i is 0 or 8 ? 112 : 124 - MathF.Abs(i - 4) * 3;
            var blade = Hull(i % 2 == 0 ? Black : Crimson, .8f,
                new(-8, 0, 12), new(8, 0, 12), new(-8, 0, 9), new(8, 0, 9), new(-13, -length * .45f, 25), new(13, -length * .45f, 25), new(-12, -length * .45f, 21), new(12, -length * .45f, 21), new(0, -length * .45f, 29),
                new(-9, -length * .8f, 33), new(9, -length * .8f, 33), new(0, -length * .8f, 36), new(0, -length, 38));
            blade.Seam(new(.4f, .2f, 1), -Up, .9f, .7f, Gold).Seam(new(-.4f, .2f, 1), -Up, .9f, .7f, Gold);
            robe.Add(blade.RotY(turn).Move(0, 34, 0));
            // The short upper tier takes the other colour and is turned by a further 19.5, half a
            // step, so it covers the gaps between the long blades.
            robe.Add(Hull(i % 2 == 0 ? Crimson : Black, .7f, new(-8, 2, 14), new(8, 2, 14), new(-7, 2, 10), new(7, 2, 10), new(-10, -24, 23), new(10, -24, 23), new(0, -42, 28), new(0, -20, 27), new(0, -20, 18)).Plate(new(0, .2f, 1), 1.6f, .6f, null, Gold).RotY(turn + 19.5f).Move(0, 34, 0));
        }
        var leg = Tube(Iron, t => 8 - 3 * t, 8, new(9, 30, 0), new(11, -20, 4), new(11, -74, -2));
        leg.Add(Hull(Black, .9f, new(4, -16, 12), new(18, -16, 12), new(4, -18, -6), new(18, -18, -6), new(3, -34, 15), new(19, -34, 15), new(6, -74, 6), new(16, -74, 6), new(6, -74, -8), new(16, -74, -8), new(11, -10, 15)).Plate(Ahead, 1.8f, .8f, Crimson));
        // Three talons ahead and one behind. Their roots are drawn in to 60 percent of the
        // distance from the leg's middle at x = 11, so x = 5 starts at 7.4 and spreads downward.
        // They end at -97, below the longest blade, which ends at -90.
        foreach (var (x, z) in new[] { (5f, 14f), (11f, 18f), (17f, 14f), (11f, -16f) }) leg.Add(BeastParts.Spike(Bone, 2.8f, 6, new(11 + (x - 11) * .6f, -74, z * .4f), new(x, -84, z * .8f), new(x, -97, z * .7f)));
        return robe.Add(leg.Both());
    }

    /// <summary>
    /// Its front ends at z = 10, while the heart's setting begins at z = 19.
    /// </summary>
    private static Solid Core() => SymHull(Dark, 1, new(12, 46, 9), new(12, 46, -10), new(20, 76, 10), new(20, 76, -14), new(14, 98, 6), new(14, 98, -12));

    private static Solid Cuirass()
    {
        var chest = new Solid();
        // Three rows over the belly, then the breast in two halves with the heart between them.
        for (int i = 0; i < 3; i++)
        {
            // Rows are 8 apart but 9 high, so each overlaps the next by 1 and no gap shows. They
            // widen upward: 15, 17.2, 19.4.
            float y = 44 + i * 8, w = 15 + i * 2.2f;
            chest.Add(SymHull(i % 2 == 0 ? Black : Crimson, .6f, new(w, y, 8), new(w + 1, y + 9, 8), new(0, y - 1, 15 + i), new(0, y + 9, 14 + i), new(w * .7f, y, 13 + i), new(w * .7f, y + 9, 12 + i), new(w, y, -10), new(w + 1, y + 9, -10), new(0, y, -14), new(0, y + 9, -15)));
        }
        // The right half begins at x = 12. Mirrored, it leaves a gap 24 wide, which the heart's
        // setting of radius 13 bridges.
        var breast = Hull(Black, 1, new(12, 68, 21), new(12, 90, 19), new(28, 70, 17), new(34, 86, 12), new(30, 100, 8), new(12, 103, 11), new(22, 62, 14), new(32, 78, -6), new(14, 66, 4), new(26, 101, -6));
        // Mirroring comes last, so the left half gets its plates too.
        chest.Add(breast.Plate(new(.3f, .1f, 1), 2, .8f, Crimson, Gold).Plate(new(.4f, 1, .2f), 2, .8f).Both());
        chest.Add(Tube(Gold, 1.7f, 6, Curve(2, new Vector3(13, 100, 13), new(16, 88, 22), new(17, 76, 25), new(12, 63, 21), new(0, 57, 19))).Both());
        // The back, with the sockets of the wings.
        chest.Add(SymHull(Crimson, 1, new(0, 100, -12), new(24, 98, -10), new(30, 80, -12), new(18, 54, -12), new(0, 50, -14), new(0, 94, -25), new(16, 92, -23), new(14, 64, -20), new(0, 62, -22)).Plate(new(0, .1f, -1), 3, -1.4f, Black));
        // Turned to open backward and set 8 ahead of the wing's pivot, so the wing's joint sits in
        // it.
        chest.Add(Lathe(Iron, 12, (12, -3), (13, 0), (11, 4), (0, 4)).RotX(-90).Move(WingRoot.X, WingRoot.Y, WingRoot.Z + 8).Both());
        // On the left alone, leaning outward by 48 degrees, nearly along the left wing's spar, so
        // that the wing covers it.
        chest.Add(Parts.Stump(6, 14).RotZ(48).Move(-WingRoot.X, WingRoot.Y, WingRoot.Z));
        chest.Add(Lathe(Gold, 12, (9, 98), (13, 101), (12, 106), (8, 109), (0, 109)));
        // A collar of blades that frames the helm.
        for (int i = 0; i < 3; i++) chest.Add(Hull(i % 2 == 0 ? Gold : Black, .4f, new(12 + i * 4, 100, -4 - i * 4), new(18 + i * 4, 99, -6 - i * 4), new(12 + i * 4, 99, -9 - i * 4), new(18 + i * 4, 98, -10 - i * 4), new(19 + i * 5, 124 - i * 3, -12 - i * 4), new(22 + i * 5, 118 - i * 3, -13 - i * 4)).Both());
        // Where the dragon breaks out of the armour.
        chest.Add(Lathe(Crimson, 9, (12, -10), (18, -8), (19, -2), (16, 3), (12, 2)).RotZ(24).Move(DragonRoot));
        // The shards are spread round an upright axis first and tilted together afterwards, by the
        // same 24 degrees as the crimson collar, so they stay in a ring around it.
        for (int i = 0; i < 6; i++) chest.Add(Hull(Black, .3f, new(-4, -4, 15), new(4, -4, 15), new(-4, -6, 18), new(4, -6, 18), new(0, 10, 21), new(0, 4, 17)).RotY(i * 60).RotZ(24).Move(DragonRoot));
        return chest;
    }

    /// <summary>A red stone in a star of four points: the lasers start between them.</summary>
    private static Solid Heart()
    {
        var heart = Lathe(Gold, 16, (0, -8), (10, -8), (13, -4), (13, 0), (11, 2), (9.6f, 1), (9, -1), (0, -1)).Add(Lathe(Paints.Fire, 12, (9.4f, 0), (8, 4), (4.6f, 7), (0, 8)));
        for (int i = 0; i < 4; i++) heart.Add(Hull(Black, .4f, new(-3.4f, -4, 11), new(3.4f, -4, 11), new(-3, 2, 11), new(3, 2, 11), new(0, 0, 20), new(0, -3, 19), new(0, 5, 9.5f)).RotY(45 + i * 90));
        // Stone and setting are drawn facing up; this quarter turn makes them face ahead. The
        // setting then starts at z = 19 and the stone reaches z = 35.
        return heart.RotX(90).Move(0, 78, 27);
    }

    /// <summary>A closed helm with a slit, crowned with blades and two great horns.</summary>
    private static Solid Helm()
    {
        var helm = SymHull(Black, .7f, new(0, 30, -2), new(9, 26, 0), new(11, 12, 2), new(8, 0, 6), new(0, 31, -10), new(10, 26, -12), new(11, 6, -10), new(0, 20, 14), new(6, 18, 13), new(6, 2, 13), new(0, -4, 15));
        helm.Add(Hull(Crimson, .5f, new(1.2f, 12, 16), new(10, 14, 9), new(11, 6, 8), new(6, -5, 12), new(1, -8, 16), new(1.2f, 4, 19), new(9, 8, 0), new(8, -2, 2)).Plate(new(.5f, 0, 1), 1, .4f).Both());
        helm.Add(Hull(Paints.Eye, 0, new(1.6f, 13.2f, 16), new(10.5f, 17, 9), new(10.5f, 14.4f, 9.4f), new(1.8f, 11.8f, 16.4f), new(5, 14, 6)).Both());
        helm.Add(Hull(Gold, .4f, new(0, 16.4f, 17), new(0, 20, 16), new(11.6f, 21, 8), new(12.4f, 18, 8), new(12.6f, 24, -8), new(12.8f, 19, -8), new(0, 22, 10)).Both());
        // The blades stand further out, lower and further back as i grows: heights 46, 40 and 34.
        for (int i = 0; i < 3; i++) helm.Add(Hull(Gold, .2f, new(i * 4.4f - 1.6f, 20, 13 - i * 2.6f), new(i * 4.4f + 1.6f, 20, 13 - i * 2.6f), new(i * 4.4f - 1.4f, 22, 9 - i * 2.6f), new(i * 4.4f + 1.4f, 22, 9 - i * 2.6f), new(i * 5.4f, 46 - i * 6, 7 - i * 3)).Both());
        // The radius runs from 4.33 at the root to 0.13 at the end: 1.03 instead of 1 keeps the
        // tip from shrinking to nothing.
        helm.Add(Tube(Bone, t => 4.2f * (1.03f - t), 7, Curve(3, new Vector3(10, 18, -4), new(22, 24, -8), new(30, 38, -6), new(29, 54, 4), new(24, 62, 10))).Both());
        return helm.Add(Lathe(Iron, 10, (8, -10), (9, -4), (8, 2), (0, 2)));
    }

    // Limbs hang from the joint at the origin.

    private static Solid UpperArm()
    {
        // The lathe turns about an upright axis, so a quarter turn lays the joint crosswise like a
        // hinge pin.
        var arm = Lathe(Gold, 10, (0, -9), (7, -9), (9, -7), (9, 7), (7, 9), (0, 9)).RotZ(90);
        arm.Add(Loft(Iron, Ring(0, -38, 0, 11, 11), Ring(0, -18, 0, 14, 14), Ring(0, 0, 0, 12, 12)));
        for (int i = 0; i < 3; i++)
        {
            // Pauldron: three blades that sweep up and outward.
            float y = 12 - i * 10, x = 2 + i * 2;
            // The blades sit 10 lower and 2 further out each time, with their tips at heights 20,
            // 7 and -6.
            arm.Add(Hull(i % 2 == 0 ? Crimson : Black, .8f, new(x - 9, y, 12), new(x - 9, y, -13), new(x + 6, y + 2, 14), new(x + 6, y + 2, -15), new(x + 15, y - 8, 13), new(x + 15, y - 8, -14), new(x + 25, y + 8 - i * 3, 0), new(x + 13, y - 13, 10), new(x + 13, y - 13, -11), new(x - 6, y - 7, 13), new(x - 6, y - 7, -14)).Plate(new(.4f, 1, 0), 1.8f, .7f, null, Gold));
        }
        return arm;
    }

    private static Solid Forearm()
    {
        var arm = Lathe(Gold, 10, (0, -8), (6, -8), (7.5f, -6), (7.5f, 6), (6, 8), (0, 8)).RotZ(90);
        arm.Add(Loft(Iron, Ring(0, -40, 0, 10, 10), Ring(0, -16, 0, 14, 14), Ring(0, 0, 0, 10, 10)));
        arm.Add(Hull(Black, .9f, new(-7, -5, 8), new(7, -5, 8), new(-7, -5, -8), new(7, -5, -8), new(-11, -18, 11), new(12, -18, 11), new(-11, -18, -11), new(12, -18, -11), new(-8, -38, 9), new(9, -38, 9), new(-8, -38, -9), new(9, -38, -9)).Plate(Outward, 1.8f, .8f, Crimson).Plate(Ahead, 1.8f, .8f, Crimson));
        return arm.Add(BeastParts.Spike(Bone, 3, 6, new(8, -12, -4), new(17, -2, -10), new(20, 12, -15)));
    }

    /// <summary>
    /// Shared by Lance and Shield, with the wrist at the origin. The four fingers lie on the inner
    /// side, towards the body.
    /// </summary>
    private static Solid Fist()
    {
        var fist = Hull(Black, .8f, new(-6, 2, 6), new(6, 2, 6), new(-6, 2, -6), new(6, 2, -6), new(-9, -8, 9), new(9, -8, 9), new(-9, -8, -8), new(9, -8, -8), new(-7, -15, 8), new(7, -15, 8), new(-7, -15, -7), new(7, -15, -7)).Plate(Outward, 1.6f, .7f, Crimson);
        for (int i = 0; i < 4; i++) fist.Add(Box(Gold, .5f, -7, -12, 6.4f - i * 4.3f, 8, 5, 3.8f));
        return fist;
    }

    /// <summary>The lance points down and outward, to where its volleys start; its own frame is that of the figure.</summary>
    private static Solid Lance()
    {
        var tip = new Vector3(42, -80.5f, 21);
        // About 93.2. The lance is drawn upright to this length, so moving the tip changes both
        // its way and its size. It must stay above 54, or the black profile would run back below
        // its point at height 32.
        float length = tip.Length();
        var lance = Lathe(Gold, 10, (0, -46), (2, -44), (4, -38), (2.6f, -32), (2.6f, -10), (4, -8), (4, 8), (2.8f, 10));
        lance.Add(Lathe(Black, 10, (2.8f, 8), (17, 13), (18, 17), (14, 21), (10, 32), (8, length - 22), (7, length - 18)).Add(Lathe(Gold, 10, (15, 19), (19, 16), (19.5f, 18), (15.4f, 22))));
        for (int i = 0; i < 4; i++)
        {
            // Four ridges stand at 45 degrees to the glowing strips, which fill the spaces
            // between. Their points reach 12 past the length, beyond the fire, which ends 15 short
            // of it.
            lance.Add(Hull(Crimson, .6f, new(-3, 24, 9), new(3, 24, 9), new(-2.4f, 24, 16), new(2.4f, 24, 16), new(-2, length - 14, 6), new(2, length - 14, 6), new(0, length + 12, 9), new(0, length - 18, 12)).Seam(new(1, 0, .4f), Up, .72f, .8f, Gold).RotY(i * 90 + 45));
            lance.Add(Box(Paints.Heat, 0, 0, 40, 8.6f, 1.8f, 34, 2).RotY(i * 90));
        }
        lance.Add(Lathe(Paints.Fire, 10, (7, length - 19), (4, length - 16), (0, length - 15)));
        // From upright to the lance's own way.
        var way = Vector3.Normalize(tip);
        // Turning about the line square to both Up and the way carries one onto the other, by
        // about 150 degrees here. A tip straight above or below would make this axis NaN.
        var axis = Vector3.Normalize(Vector3.Cross(Up, way));
        // This angle is in radians, unlike those of RotX, RotY and RotZ. The lance is turned about
        // the wrist and then moved into the fist, which itself stays unturned.
        return Fist().Add(lance.Apply(Matrix4x4.CreateFromAxisAngle(axis, MathF.Acos(way.Y))).Move(-2, -8, 0));
    }

    /// <summary>For the right side, like the arm: a tall shield on the back of the hand.</summary>
    private static Solid Shield()
    {
        var shield = Hull(Black, 1.2f, new(12, 30, 12), new(12, 30, -12), new(12, 18, 22), new(12, 18, -22), new(12, -20, 19), new(12, -20, -19), new(13, -58, 0), new(17, 32, 0), new(19, 10, 14), new(19, 10, -14), new(20, -16, 0), new(17, 24, 10), new(17, 24, -10));
        shield.Plate(new(1, 0, .3f), 3, 1, Crimson, Gold).Plate(new(1, 0, -.3f), 3, 1, Crimson, Gold).Plate(new(1, -.2f, 0), 3, 1, Crimson, Gold);
        // Turned so that the boss points outward, along positive X, from the shield's face.
        shield.Add(Lathe(Gold, 12, (0, 0), (9, 0), (8, 3), (5, 4), (0, 4)).Add(Lathe(Paints.Heat, 10, (5, 3.6f), (3, 6), (0, 7))).RotZ(-90).Move(18, 4, 0));
        foreach (float side in new[] { 1f, -1f })
            shield.Add(BeastParts.Spike(Bone, 3, 6, new(14, 22, 14 * side), new(18, 34, 20 * side), new(16, 48, 20 * side)));
        return Fist().Add(shield);
    }

    /// <summary>Looks along +z from the joint at the origin.</summary>
    private static Solid Skull()
    {
        var skull = SymHull(Black, .7f,
            new(0, 11, -10), new(8, 9, -9), new(10, 0, -8), new(0, 14, 5), new(8, 11, 7), new(11, 3, 8), new(9, -1, 12), new(0, 9, 30), new(5, 7, 32), new(6.4f, 1.6f, 34), new(0, 6, 44), new(4, 4, 44), new(4.6f, 0, 43), new(0, 0, 46));
        skull.Plate(new(.4f, 1, .25f), 1.4f, .6f, Crimson).Plate(new(-.4f, 1, .25f), 1.4f, .6f, Crimson);
        skull.Add(Hull(Crimson, .4f, new(3, 11.4f, 24), new(7, 8.6f, 25), new(5, 15, 6), new(13, 12, 3), new(14, 8, 5), new(9, 7.6f, 20), new(6, 8, 10)).Both());
        skull.Add(Hull(Paints.Eye, 0, new(6.4f, 8.4f, 22), new(12.2f, 8.4f, 9), new(12, 5.4f, 10), new(7.4f, 5.6f, 21), new(7, 6, 12)).Both());
        skull.Add(Hull(Crimson, .4f, new(9, 5, 12), new(8, -2, 16), new(13, 3, -6), new(13, -6, -10), new(8, -6, -4), new(8, 0, -6)).Plate(Outward, 1.2f, .5f, Black).Both());
        skull.Add(SymHull(Paints.Fire, 0, new(5, 0, 12), new(5, -3, 3), new(0, -5, 2), new(4, .4f, 30), new(0, 0, 10)));
        // Six teeth a side, from z = 42 back to 16, with the first and fourth longer. In the jaw
        // the length is negative and the second and fifth are longer, so the two rows point at
        // each other and the long fangs pass.
        for (int i = 0; i < 6; i++) skull.Add(Parts.Fang(new(3.6f + i * .75f, 1.2f - i * .3f, 42 - i * 5.2f), 1.9f, i is 0 or 3 ? 6.4f : 4).Both());
        skull.Add(Hull(Paints.Heat, 0, new(1.6f, 7, 40), new(3.4f, 6, 40), new(1.6f, 5.8f, 43.6f), new(3, 5, 43), new(2.4f, 5, 38)).Both());
        skull.Add(Tube(Bone, t => 3.8f * (1.03f - t), 7, Curve(3, new Vector3(7, 10, -2), new(13, 18, -14), new(15, 22, -32), new(12, 32, -46))).Both());
        // The cheek spikes are doubled to both sides; the nose horn lies on the middle line and is
        // added once.
        skull.Add(BeastParts.Spike(Bone, 2.6f, 6, new(11, 0, -6), new(19, -2, -14), new(23, 2, -26)).Both(), BeastParts.Spike(Gold, 1.8f, 5, new(0, 6, 40), new(0, 11, 41), new(0, 16, 37)));
        for (int i = 0; i < 3; i++) skull.Add(Hull(Gold, .2f, new(-.9f, 12 - i, 6 + i * 7), new(.9f, 12 - i, 6 + i * 7), new(-1, 12, -2 + i * 7), new(1, 12, -2 + i * 7), new(0, 21 - i * 3, -6 + i * 7)));
        return skull;
    }

    /// <summary>
    /// Drawn from the skull's joint, not from its own hinge, so that teeth and lips meet those of
    /// the skull while both share one scale.
    /// </summary>
    private static Solid Jaw()
    {
        var jaw = SymHull(Black, .5f, new(9, -3, -2), new(8, -9, 0), new(4, -11, 6), new(5, -2.6f, 30), new(4, -6.4f, 32), new(0, -8, 26), new(0, -3, 40), new(3, -3, 39));
        jaw.Add(SymHull(Paints.Heat, 0, new(5.4f, -2.2f, 5), new(3.6f, -2, 32), new(0, -5, 10), new(0, -1.8f, 16)));
        for (int i = 0; i < 6; i++) jaw.Add(Parts.Fang(new(3.2f + i * .8f, -3, 37 - i * 5), 1.7f, i is 1 or 4 ? -5.4f : -3.2f).Both());
        return jaw.Add(BeastParts.Spike(Gold, 1.8f, 6, new(0, -6, 32), new(0, -11, 33), new(0, -17, 28)));
    }
}
