/*
 * Shapes the boss's body and joins it into a rig of parts that PawlenMotions poses. Build gives
 * each shape a name, a parent and a pivot; Stance supplies the rest pose. Pivots and finished
 * shapes share one space, with Y up, Z ahead and the beast's right at positive X, so a shape drawn
 * about the origin must be moved to its pivot before it is added. Left limbs are right ones, moved
 * first and mirrored last. Part names, Lever and TailLinks are shared with PawlenMotions, so a
 * change to them reaches both classes.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// The fourth boss: an angler of the deep, grown from a diving bell. Portholes for eyes, anchors for hands, a ship's screw
/// at the end of its tail, and before its needle teeth a green lantern.
/// </summary>
/// <remarks>The origin lies in the bell, 118 above the sea floor.</remarks>
internal static class Pawlen
{
    /// <summary>
    /// Has to stay above the fields below: static initialisers run in the order they are written,
    /// and Parts, Bronze, Deep, Copper and Bone read Paints while they are being set.
    /// </summary>
    private static readonly BeastPaints Paints = new(
        Armour(0xF6BE46, .64f, .12f), Armour(0x22606E, .62f, .2f), new Paint(0xF07A46, .66f, .25f, tile: 12),
        new Paint(0xF6F2E2, .6f, tile: 12),
        new Paint(0x38FFB4, .5f, 0, .34f), new Paint(0x86FF58, .5f, 0, .5f), new Paint(0xF2FFB8, .5f, 0, .74f));

    private static readonly BeastParts Parts = new(Paints);
    private static readonly Paint Bronze = Paints.Shell;
    private static readonly Paint Deep = Paints.Under;
    private static readonly Paint Copper = Paints.Trim;
    private static readonly Paint Bone = Paints.Horn;

    /// <summary>Between the tail's root and the screw.</summary>
    public const int TailLinks = 4;

    private const float LinkLength = 25;

    /// <summary>
    /// Joints of the right arm; the left negates X. Elbow lies 112 - 60 = 52 further out than
    /// Shoulder, which is the length of the iron tube in UpperArm, so moving either one means
    /// redrawing that tube.
    /// </summary>
    private static readonly Vector3 Shoulder = new(60, -10, 6);
    private static readonly Vector3 Elbow = new(112, -10, 6);
    private static readonly Vector3 Rod = new(0, 55, 30);
    private static readonly Vector3 Sight = new(32, 30, 66);

    public static Rig Build()
    {
        var rig = new Rig { Rest = Stance() };
        rig.Add("boss4", null, Vector3.Zero);
        // Parts can only turn. Small turns about far points, below and behind, carry the whole beast.
        rig.Add("DRIFT", "boss4", new(0, -Lever, 0), Weight());
        // PawlenMotions turns a wanted distance into an angle with asin(distance / Lever): 26
        // units become asin(.1), about 5.7 degrees, and a distance beyond 260 gives NaN. DRIFT,
        // pivoted below, carries the beast ahead or sideways; SWELL, pivoted behind, lifts and
        // sinks it.
        rig.Add("SWELL", "DRIFT", new(0, 0, -Lever), Weight());
        rig.Add("DEFAULT13", "SWELL", Vector3.Zero, Bell());
        rig.Add("DEFAULT01", "DEFAULT13", new(0, -16, 22), Jaw());
        rig.Add("DEFAULT09", "DEFAULT13", Sight, Pupil());
        rig.Add("DEFAULT08", "DEFAULT13", Sight with { X = -Sight.X }, Pupil().Mirrored());
        rig.Add("ROD", "DEFAULT13", Rod, LowerRod().Move(Rod));
        // The joint sits 46 above the rod's foot, just past the top sleeve of LowerRod, which ends
        // at 45. The halo goes 52 further ahead, to the centre of the cage at (0, 101, 82).
        rig.Add("LAMP", "ROD", Rod + new Vector3(0, 46, 0), Lamp().Move(Rod).Move(0, 46, 0), Halo().Move(Rod).Move(0, 46, 52));
        rig.Add("DEFAULT03", "LAMP", Rod + new Vector3(0, 46, 52), Flame().Move(Rod).Move(0, 46, 52));
        rig.Add("DEFAULT14", "DEFAULT13", new(0, 50, -14), Sail());
        rig.Add("DEFAULT06", "DEFAULT13", Shoulder, UpperArm().Move(Shoulder));
        rig.Add("DEFAULT07", "DEFAULT06", Elbow, Anchor().Move(Elbow));
        rig.Add("DEFAULT04", "DEFAULT13", Shoulder with { X = -Shoulder.X }, UpperArm().Move(Shoulder).Mirrored());
        rig.Add("DEFAULT05", "DEFAULT04", Elbow with { X = -Elbow.X }, Anchor().Move(Elbow).Mirrored());

        float z = -88;
        // The half turn comes first, about the link's own Y; the quarter turn then lays Y back
        // along -Z, the way the tail runs.
        Solid Link(float radius, int i) =>
            Parts.Link(radius, LinkLength, i % 2 == 0 ? .8f : .4f, i % 2 == 0 ? Bronze : Deep, i % 2 == 0 ? Deep : Bronze).RotY(180)
            .RotX(-90);
        // The root sits on the bell's last row, at Z -88 and lifted by 2. The links after it have
        // their pivots at -113, -138, -163 and -188, and the shaft at -213.
        rig.Add("DEFAULT17", "DEFAULT13", new(0, 2, z), Link(21, 0).Move(0, 2, z));
        string last = "DEFAULT17";
        for (int i = 1; i <= TailLinks; i++)
        {
            z -= LinkLength;
            var link = Link(21 - i * 2.6f, i);
            // Added before the link is moved, so the offset is the link's own: 23 behind its
            // joint, 2 short of the shaft's. It belongs to the tail and not to the screw.
            if (i == TailLinks) link.Add(Parts.Stump(6.5f, 14).RotX(-90).Move(0, 0, 2 - LinkLength));
            // The assignment inside the call keeps last at the newest link, so after the loop it
            // is TAIL4 and the shaft hangs from the tail's end.
            rig.Add(last = Tail(i), i == 1 ? "DEFAULT17" : Tail(i - 1), new(0, 2, z), link.Move(0, 2, z));
        }
        z -= LinkLength;
        // The shaft is never turned itself, so that the screw spins about it whatever the tail does.
        rig.Add("SHAFT", last, new(0, 2, z), Tube(Iron, 5, 8, new(0, 2, z + 4), new(0, 2, z - 8))).TurnsAxes = true;
        // Screw and shaft share one pivot on the hub's axis, so the turn about Z that
        // PawlenMotions gives DEFAULT02 spins the blades in place.
        rig.Add("DEFAULT02", "SHAFT", new(0, 2, z), Screw().Move(0, 2, z)).TurnsAxes = true;
        return rig;
    }

    /// <summary>How far away the points lie about which the whole beast is swung.</summary>
    public const float Lever = 260;

    /// <summary>
    /// Spells the link names for Build, Stance and PawlenMotions alike. Links count from 1 to
    /// TailLinks; Tail(0) would name a part that Build does not add.
    /// </summary>
    public static string Tail(int link) => $"TAIL{link}";

    /// <summary>
    /// Swaps left and right, and undoes itself when applied twice. Parts on the centre line fall
    /// through to their own name; so would a new paired part without both its cases, and its
    /// mirrored turn would then overwrite its own.
    /// </summary>
    public static string Twin(string part) => part switch
    {
        "DEFAULT06" => "DEFAULT04",
        "DEFAULT04" => "DEFAULT06",
        "DEFAULT07" => "DEFAULT05",
        "DEFAULT05" => "DEFAULT07",
        "DEFAULT09" => "DEFAULT08",
        "DEFAULT08" => "DEFAULT09",
        _ => part,
    };

    private static Pose Stance()
    {
        // Holds the right arm alone, since this is the pose that gets mirrored: the rod's sideways
        // turn of -14, set just after, must stay one-sided.
        var right = new Pose
        {
            ["DEFAULT06"] = new(0, -16, 24),
            ["DEFAULT07"] = new(0, -26, -66),
        };
        var both = new Pose(right) { ["DEFAULT01"] = new(12, 0, 0), ["ROD"] = new(16, -14, 0), ["LAMP"] = new(16, 0, 0) };
        foreach (var (part, turn) in right.Mirrored(Twin)) both[part] = turn;
        // The tail goes back, round to the left and up, where it can be seen over the bell.
        both["DEFAULT17"] = new(14, 18, 0);
        // Each link turns on top of the one before, so the angles add up: 14 + 4 * 25 = 114
        // degrees of lift over the whole tail. The sideways bend is mostly in the first two links.
        for (int i = 1; i <= TailLinks; i++) both[Tail(i)] = new(25, i < 3 ? 16 : 2, 0);
        both["SHAFT"] = new(18, -14, 0);
        return both;
    }

    /// <summary>Hidden inside the bell: only what has a shape can be turned.</summary>
    private static Solid Weight() => Box(Dark, 0, 0, 0, -20, 4, 4, 4);

    private static Solid Bell()
    {
        // Bands of plates from the gills to the tail, each over the front of the next.
        var bell = new Solid();
        (float Z, float Width, float Height, float Lift)[] rows = [(24, 62, 54, 2), (-8, 64, 57, 0), (-38, 54, 48, 0), (-64, 38, 35, 1), (-88, 23, 22, 2)];
        for (int i = 0; i + 1 < rows.Length; i++)
        {
            var (a, b) = (rows[i], rows[i + 1]);
            // Widens a band's rear edge past the front of the next. At Z -8 the first band ends 64
            // + 3 = 67 wide, while the second begins at 64 * .97, about 62, and so slips under it.
            float flare = i == 0 ? 3 : 5;
            var band = SymHull(i % 2 == 0 ? Bronze : Deep, 1.4f,
                new(0, a.Lift + a.Height, a.Z), new(a.Width * .62f, a.Lift + a.Height * .80f, a.Z), new(a.Width * .97f, a.Lift + a.Height * .28f, a.Z), new(a.Width * .97f, a.Lift - a.Height * .30f, a.Z), new(a.Width * .60f, a.Lift - a.Height * .82f, a.Z), new(0, a.Lift - a.Height, a.Z),
                new(0, b.Lift + b.Height + flare, b.Z), new(b.Width * .64f + flare, b.Lift + b.Height * .82f, b.Z), new(b.Width + flare, b.Lift + b.Height * .28f, b.Z), new(b.Width + flare, b.Lift - b.Height * .30f, b.Z), new(b.Width * .62f + flare, b.Lift - b.Height * .84f, b.Z), new(0, b.Lift - b.Height - flare, b.Z));
            foreach (var way in new[] { new Vector3(.5f, 1, 0), new(-.5f, 1, 0), new(1, .1f, 0), new(-1, .1f, 0) }) band.Plate(way, 3.4f, 1.1f);
            if (i == 0) band.Repaint(Ahead, Dark, .9f);
            bell.Add(band);
            // Gill slits of light between the bands.
            if (i < 3) bell.Add(Box(Paints.Heat, 0, b.Width + 3.4f, b.Lift + 2, b.Z + 1, 3, b.Height * .7f, 3).Both());
        }

        // The brow: a visor over the mouth, with a rim of copper.
        var brow = SymHull(Bronze, 1.4f,
            new(0, 57, 20), new(38, 45, 20), new(60, 18, 18), new(61, 3, 20), new(0, 50, 48), new(31, 42, 50), new(53, 16, 50), new(54, 4, 50), new(0, 30, 74), new(22, 26, 72), new(40, 11, 64), new(40, 4, 64), new(0, 12, 80), new(20, 9, 76));
        bell.Add(brow.Plate(new(0, .5f, 1), 4, 1.4f, Deep).Plate(new(.3f, 1, .2f), 4, 1.2f).Plate(new(-.3f, 1, .2f), 4, 1.2f));
        Vector3[] lip = [new(60, 2, 16), new(56, 2, 46), new(41, 3, 65), new(21, 7, 77), new(0, 10, 82), new(-21, 7, 77), new(-41, 3, 65), new(-56, 2, 46), new(-60, 2, 16)];
        bell.Add(Tube(Copper, 3.6f, 8, Curve(2, lip)));
        // Lifted to a radius of about 50 first and turned about Z after, so that the rivets spread
        // over an arc instead of turning in place: i = 0 stands at -65 degrees, 5 at the top and
        // 10 at 65.
        for (int i = 0; i < 11; i++) bell.Add(Lathe(Copper, 6, (2.4f, 0), (2.2f, 1.6f), (0, 2.4f)).RotX(14).Move(0, 50.4f - i * .3f, 44).RotZ((i - 5) * 13).Move(0, 0, 1));

        // The palate, and needles of all lengths.
        bell.Add(SymHull(Dark, 0, new(50, 4, 10), new(50, 4, 44), new(34, 5, 60), new(0, 8, 72), new(40, -30, 4), new(0, -36, 2), new(44, -10, 8)));
        bell.Add(Lathe(Paints.Heat, 14, (22, 0), (20, 3), (0, 4)).Add(Lathe(Dark, 14, (26, 0), (27, 4), (22, 9), (17, 9), (17, 3))).RotX(90).Scale(1.2f, 1, 1).Move(0, -18, 24));
        float[] needles = [26, 15, 30, 17, 24, 13, 20];
        for (int i = 0; i < needles.Length; i++)
        {
            // Runs from .06 to .91, and the foot with it from the front, at X 4.8 and Z 75.8,
            // round to the side, at X 54.9 and Z 31.1. Without the offset the first needle would
            // stand on the centre line and coincide with its mirrored copy.
            float along = (i + .4f) / needles.Length;
            var foot = new Vector3(56 * MathF.Sin(along * 1.5f), 5 - 3 * along, 20 + 56 * MathF.Cos(along * 1.5f));
            float length = needles[i];
            bell.Add(
                BeastParts.Spike(Bone, 2.5f, 6, foot, foot + new Vector3(1, -length * .6f, 2.5f), foot + new Vector3(-1.5f, -length, 0))
                .Both());
        }

        bell.Add(Porthole().Both());
        // Where the limbs break.
        bell.Add(Lathe(Iron, 14, (0, -6), (16, -5), (18, 0), (15, 4), (0, 4)).RotZ(-90).Move(Shoulder.X - 2, Shoulder.Y, Shoulder.Z).Both());
        bell.Add(Parts.Stump(9, 14).RotZ(-90).Move(Shoulder.X, Shoulder.Y, Shoulder.Z).Both(), Parts.Stump(8, 13).Move(0, 52, -14));
        // What grew on it.
        foreach (var (x, y, z, size) in new[] { (40f, 44f, -22f, 6f), (30f, 50f, -30f, 4f), (48f, 36f, -14f, 4f), (-34f, 46f, -44f, 6f), (-42f, 38f, -36f, 4f), (-44f, 44f, 0f, 5f), (26f, -48f, -20f, 6f), (-30f, -46f, -26f, 5f) })
        {
            var shell = Lathe(
                Bone, 7, (size, -2), (size * .62f, size * .9f), (size * .34f, size), (size * .2f, size * .4f), (0, size * .3f));
            // Leans each shell away from the bell's axis. With X first, Atan2 measures from
            // straight up: (40, 44) gives about 42 degrees to the right, and (26, -48) about 152,
            // which points it down.
            bell.Add(shell.RotZ(-MathF.Atan2(x, y) * 180 / MathF.PI).Move(x, y, z));
        }
        return bell;
    }

    /// <summary>The frame of the right eye; the pupil in it is a part of its own.</summary>
    private static Solid Porthole()
    {
        var frame = Lathe(Copper, 16, (10, -14), (19, -12), (20, 0), (17.5f, 3), (14, 3), (13, 0), (13, -3), (0, -3));
        // Darkens the disc behind the glass: where the profile closes on the axis the lathe leaves
        // triangles, and these face up. It must run before the rivets are added, since their caps
        // are upward triangles too.
        frame.Repaint(f => f.Points.Length == 3 && f.Normal.Y > .5f ? Dark : f.Paint);
        frame.Add(Lathe(Paints.Heat, 16, (13.4f, -2), (12.8f, .6f), (9, .4f), (8.6f, -3)));
        for (int i = 0; i < 8; i++) frame.Add(Lathe(Iron, 6, (2, 2), (1.8f, 4.4f), (0, 4.8f)).Move(16.6f, 0, 0).RotY(i * 45));
        // A heavy lid, low on the inner side, gives it its temper.
        frame.Add(Hull(Deep, .8f, new(-22, 6, -3), new(23, 7, -11), new(-17, 4, -21), new(17, 4, -23), new(-22, -10, -4), new(23, -10, -12), new(0, -12, -26), new(0, 9, -11)).Plate(Up, 2.4f, .8f, Bronze));
        // The frame was drawn lying face up. This turn brings Y ahead and -Z up, which is why the
        // lid, listed at negative Z, ends above the glass.
        return AtEye(frame.RotX(90));
    }

    private static Solid Pupil() => AtEye(Lathe(Paints.Eye, 10, (0, -3), (2.4f, -2.4f), (3.4f, -1), (2.4f, .6f), (0, 1.2f)).RotX(90));

    /// <summary>From looking ahead at the origin to the place of the right eye.</summary>
    private static Solid AtEye(Solid part) => part.RotX(-16).RotY(22).Move(Sight);

    /// <summary>A scoop of plates that juts out beyond the brow.</summary>
    private static Solid Jaw()
    {
        var jaw = SymHull(Deep, 1.2f, new(0, -50, 84), new(26, -49, 74), new(46, -46, 40), new(46, -44, 8), new(0, -64, 62), new(26, -62, 52), new(32, -60, 12), new(0, -62, 10), new(0, -46, 76), new(38, -42, 40));
        var cheek = Hull(Bronze, 1.2f, new(58, -12, 10), new(58, -14, 34), new(50, -24, 60), new(52, -48, 44), new(50, -50, 10), new(50, -12, 8), new(50, -14, 34), new(42, -24, 56), new(42, -48, 42), new(40, -50, 10));
        jaw.Add(cheek.Plate(Outward, 3, 1.2f).Both());
        var chin = Hull(Bronze, 1.2f, new(49, -24, 60), new(28, -26, 83), new(0, -27, 92), new(0, -50, 86), new(28, -50, 76), new(50, -48, 52), new(42, -25, 56), new(24, -27, 74), new(0, -28, 82), new(0, -52, 76));
        jaw.Add(chin.Plate(new(.4f, 0, 1), 3, 1.2f, Deep).Both());
        Vector3[] lip = [new(57, -12, 12), new(57, -14, 34), new(48, -23, 60), new(27, -25, 82), new(0, -26, 91), new(-27, -25, 82), new(-48, -23, 60), new(-57, -14, 34), new(-57, -12, 12)];
        jaw.Add(Tube(Copper, 3.2f, 8, Curve(2, lip)));
        float[] needles = [15, 32, 18, 28, 14, 24, 15];
        for (int i = 0; i < needles.Length; i++)
        {
            float along = (i + .5f) / needles.Length;
            var foot = new Vector3(53 * MathF.Sin(along * 1.5f), -24 + 8 * along, 22 + 64 * MathF.Cos(along * 1.5f));
            float length = needles[i];
            jaw.Add(
                BeastParts.Spike(Bone, 2.7f, 6, foot, foot + new Vector3(2, length * .6f, 4), foot + new Vector3(-1.5f, length, 2)).Both());
        }
        // Barbels, and the hinge at the side.
        jaw.Add(Tube(Copper, t => 2 * (1.05f - t), 5, Curve(3, new Vector3(14, -60, 66), new(18, -76, 74), new(16, -92, 66))).Both());
        // Centred on Y -16 and Z 22, the pivot of DEFAULT01, so the hinge keeps its place as the
        // jaw opens.
        return jaw.Add(Lathe(Iron, 10, (0, 0), (9, 0), (10, 2), (9, 5), (0, 5)).RotZ(-90).Move(56, -16, 22).Both());
    }

    private static Solid LowerRod()
    {
        var rod = Lathe(Iron, 10, (0, -8), (8, -7), (9, 0), (6, 4), (0, 4));
        for (int i = 0; i < 4; i++) rod.Add(Lathe(i % 2 == 0 ? Copper : Deep, 8, (3, i * 11), (4.8f - i * .5f, i * 11 + 1), (3.6f - i * .4f, i * 11 + 11), (2, i * 11 + 12)));
        return rod;
    }

    /// <summary>The rod's upper half, which reaches ahead, and the cage that hangs from it.</summary>
    private static Solid Lamp()
    {
        var lamp = Tube(Copper, t => 3.4f - t, 8, Curve(3, new Vector3(0, 0, 0), new(0, 14, 14), new(0, 18, 34), new(0, 12, 52)));
        lamp.Add(Lathe(Bronze, 12, (2, 13), (4, 12), (9, 7), (10, 5), (8, 5), (0, 6)).Move(0, 0, 52), Lathe(Bronze, 12, (0, -12), (5, -11), (9, -7), (9, -5.4f), (0, -5.4f)).Move(0, 0, 52));
        // Turned about the cage's axis first and moved ahead after; the other way round, the bars
        // would circle the rod. Build sets halo and flame at the same 52, so the three distances
        // change together.
        for (int i = 0; i < 6; i++) lamp.Add(Tube(Copper, .9f, 5, Curve(2, new Vector3(8, 6, 0), new(11, 0, 0), new(8, -6.4f, 0))).RotY(i * 60 + 30).Move(0, 0, 52));
        return lamp.Add(BeastParts.Spike(Copper, 1.8f, 5, new(0, -10, 52), new(0, -20, 54), new(0, -27, 50)));
    }

    private static Solid Flame() =>
        Lathe(Paints.Eye with { Color = Paints.Fire.Color }, 10, (0, -3.4f), (2.2f, -2.4f), (3.2f, 0), (2.2f, 2.4f), (0, 3.4f));

    private static Solid Halo() => Lathe(Paints.Fire with { Emission = .16f }, 14, (0, -9), (5, -7.6f), (8.4f, -3.4f), (9, 0), (8.4f, 3.4f), (5, 7.6f), (0, 9));

    /// <summary>A sail of six rays on its back.</summary>
    private static Solid Sail()
    {
        var sail = Hull(Iron, .8f, new(-5, 46, 8), new(5, 46, 8), new(-5, 42, -56), new(5, 42, -56), new(-3, 56, 4), new(3, 56, 4), new(-3, 48, -54), new(3, 48, -54));
        (float Z, float Tip, float Height)[] rays = [(4, 16, 96), (-7, -4, 112), (-18, -28, 114), (-29, -52, 106), (-40, -72, 90), (-50, -88, 70)];
        for (int i = 0; i < rays.Length; i++)
        {
            var (z, tip, height) = rays[i];
            sail.Add(BeastParts.Spike(Copper, 3, 6, new(0, 50, z), new(0, (50 + height) / 2, (z + tip) / 2 + 4), new(0, height + 8, tip)));
            if (i + 1 == rays.Length) break;
            var next = rays[i + 1];
            // Maps a spot on the web to space: t runs from this ray to the next, up from the root
            // to the edge. The sine lets the edge sag by 12 midway: in the first gap At(.5, 1, x)
            // has a height of 104 - 12 = 92 and a Z of 6.
            Vector3 At(float t, float up, float x) =>
                new(
                    x, float.Lerp(50, float.Lerp(height, next.Height, t) - 12 * MathF.Sin(MathF.PI * t), up),
                    float.Lerp(float.Lerp(z, next.Z, t), float.Lerp(tip, next.Tip, t), up));
            for (int k = 0; k < 3; k++)
            {
                float low = k / 3f + .02f, high = (k + 1) / 3f - .02f;
                sail.Add(
                    Hull(
                        k % 2 == 0 ? Deep : Bronze, 0, At(.06f, low, -1), At(.06f, low, 1), At(.94f, low, -1), At(.94f, low, 1),
                        At(.06f, high, -.8f), At(.06f, high, .8f), At(.94f, high, -.8f), At(.94f, high, .8f), At(.5f, high, .8f)));
                // Fills the gap of .04 between two panels, from .29 to .37 for the first, and so
                // reaches .02 into the panel on either side. Being thinner than they are, it shows
                // just in the gap.
                if (k < 2) sail.Add(Hull(Paints.Heat, 0, At(.05f, high - .02f, -.4f), At(.05f, high - .02f, .4f), At(.95f, high - .02f, -.4f), At(.95f, high - .02f, .4f), At(.05f, high + .06f, 0), At(.95f, high + .06f, 0)));
            }
        }
        return sail;
    }

    // Arms point outward from the joint at the origin.

    private static Solid UpperArm()
    {
        var arm = Lathe(Copper, 12, (0, -13), (11, -13), (13, -10), (13, 10), (11, 13), (0, 13)).RotX(90);
        arm.Add(Tube(Iron, 8, 8, new(0, 0, 0), new(52, 0, 0)));
        for (int i = 0; i < 3; i++)
        {
            // Sleeves 15 long, set 13 apart, overlap by 2. The first ends at X 25 with a
            // half-height of 17; the second starts at 23 with 15.4 - 4 = 11.4, tucked inside it.
            float x = 10 + i * 13, r = 17 - i * 1.6f;
            arm.Add(Hull(i % 2 == 0 ? Bronze : Deep, 1, new(x, r - 4, r - 4), new(x, r - 4, 4 - r), new(x, 4 - r, r - 4), new(x, 4 - r, 4 - r), new(x + 15, r, r - 2), new(x + 15, r, 2 - r), new(x + 15, -r, r - 2), new(x + 15, -r, 2 - r), new(x + 12, 0, r + 3), new(x + 12, 0, -r - 3)).Plate(Up, 2.4f, .9f).Plate(Ahead, 2.4f, .9f));
        }
        // Rays of the fin behind the arm.
        for (int i = 0; i < 3; i++) arm.Add(Hull(i % 2 == 0 ? Deep : Copper, .5f, new(12 + i * 12, 2, -8), new(22 + i * 12, 2, -8), new(12 + i * 12, -2, -8), new(22 + i * 12, -2, -8), new(20 + i * 16, 1, -40 - i * 5), new(28 + i * 16, 0, -36 - i * 5), new(26 + i * 16, -1, -50 - i * 6)));
        return arm;
    }

    private static Solid Anchor()
    {
        var anchor = Lathe(Iron, 12, (0, -12), (10, -12), (12, -9), (12, 9), (10, 12), (0, 12)).RotX(90);
        anchor.Add(Hull(Bronze, 1.1f, new(2, 7, 6), new(2, -7, 6), new(2, 7, -6), new(2, -7, -6), new(60, 6, 5), new(60, -6, 5), new(60, 6, -5), new(60, -6, -5), new(20, 9, 7), new(20, -9, 7), new(20, 9, -7), new(20, -9, -7)).Plate(Ahead, 2, .8f, Deep).Plate(-Ahead, 2, .8f, Deep));
        // The stock across, and the arms with their flukes.
        anchor.Add(Tube(Copper, t => 4.4f - 2.6f * MathF.Abs(t * 2 - 1), 8, new(18, 0, -28), new(18, 0, 0), new(18, 0, 28)));
        var arms = Blade(Bronze, 9, 1.6f, t => 15 - 10 * MathF.Abs(t * 2 - 1), Curve(4, new Vector2(34, 46), new(56, 34), new(66, 0), new(56, -34), new(34, -46)));
        anchor.Add(arms);
        foreach (float side in new[] { 1f, -1f })
        {
            var fluke = Hull(Bone, .8f, new(44, 34, 9), new(44, 34, -9), new(54, 44, 0), new(24, 54, 0), new(38, 42, 11), new(38, 42, -11), new(40, 36, 0));
            // The shank runs along X, so a half turn about X carries the fluke to the other arm.
            // Its points are even in Z, which makes the result equal to a mirrored one.
            anchor.Add(side > 0 ? fluke : fluke.RotX(180));
        }
        anchor.Add(Lathe(Paints.Heat, 10, (0, -6.4f), (5, -6), (5, 6), (0, 6.4f)).RotX(90).Move(62, 0, 0));
        // A few links of its chain, wound about the shank.
        for (int i = 0; i < 3; i++) anchor.Add(Lathe(Iron, 10, (8.6f, -2), (11, -1.6f), (11, 1.6f), (8.6f, 2)).RotZ(90 + (i % 2 == 0 ? 16 : -16)).Move(30 + i * 7, 0, 0));
        return anchor;
    }

    /// <summary>Four blades whose shaft points back.</summary>
    private static Solid Screw()
    {
        var screw = Lathe(Copper, 12, (0, -4), (9, -4), (11, 2), (11, 12), (8, 20), (3, 26), (0, 27));
        for (int i = 0; i < 4; i++)
        {
            var blade = Hull(Bronze, 1, new(8, 3, -5), new(8, 12, 5), new(24, 2, -15), new(24, 14, 13), new(40, 4, -14), new(40, 13, 13), new(48, 8, 0), new(24, 4, -15), new(24, 16, 13), new(8, 6, -5), new(8, 15, 5));
            blade.Plate(Up, 2.6f, .8f, null, Copper).Plate(-Up, 2.6f, .8f);
            screw.Add(blade.RotY(i * 90 + 45));
        }
        // Turned last, with hub, blades and ring together: drawn upright along Y, the screw now
        // points back along -Z, the axis that DEFAULT02 spins about.
        return screw.Add(Lathe(Paints.Heat, 12, (10.6f, 5), (11.8f, 6), (11.8f, 8), (10.6f, 9))).RotX(-90);
    }
}
