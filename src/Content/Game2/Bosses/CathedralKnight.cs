/*
 * Builds the rig of a walking cathedral: Build names the parts, gives them parent and pivot, and
 * takes their solids from the private methods below. Pivots are joints in model space, with y up,
 * +z ahead and the right side at +x. Solids are modelled round their own joint and moved onto it,
 * so a joint can be shifted without touching the shape, though the lengths of the limbs are
 * written into the shapes. The middle methods, from Lancet to Rose, are building blocks which the
 * body parts share. Paired limbs are described once for the right side and mirrored, but the hands
 * are added one by one, as they hold different things. The stance is set with the rig, and
 * CathedralKnightMotions gets it last.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Bosses;

/// <summary>
/// The boss of level five: a cathedral that has taken up its sword. Its shoulders are the two west towers, its helm the
/// steeple, its shield and its heart are rose windows: whatever is glass can be broken.
/// </summary>
/// <remarks>The origin lies on the ground between its feet.</remarks>
internal static class CathedralKnight
{
    /// <summary>
    /// Stone and Shade differ in colour alone, so that parts which alternate between them still
    /// look like one masonry.
    /// </summary>
    private static readonly Paint Stone = new(0x8B90A6, .46f, 0, 0, Surfaces.Paving, 44);
    private static readonly Paint Shade = new(0x454B62, .46f, 0, 0, Surfaces.Paving, 44);
    private static readonly Paint Roof = new(0x2F7A70, .60f, .25f, 0, Surfaces.Tiles, 22);
    private static readonly Paint Lead = new(0x20242F, .55f, .4f, 0, Surfaces.Armour, 30);
    private static readonly Paint Gilding = new(0xC99B3E, .74f, .8f);
    private static readonly Paint Steel = new(0xDCE2F0, .80f, .25f);
    private static readonly Paint RoseGlass = new(0xFF2468, .5f, 0, .35f);
    private static readonly Paint VioletGlass = new(0x7038FF, .5f, 0, .33f);
    private static readonly Paint DarkGlass = new(0x121A34, .95f, .2f);
    private static readonly Paint AmberGlass = new(0xFFA030, .5f, 0, .44f);

    /// <summary>
    /// Joints of the figure before the stance is applied, measured from the ground. Those with an x
    /// are for the right side; the left is had by changing its sign.
    /// </summary>
    private static readonly Vector3 Pelvis = new(0, 188, 0);
    private static readonly Vector3 Spine = new(0, 212, 0);
    private static readonly Vector3 Neck = new(0, 322, 2);
    private static readonly Vector3 Shoulder = new(66, 292, 0);
    private static readonly Vector3 Elbow = new(70, 212, 0);
    private static readonly Vector3 Wrist = new(70, 136, 0);
    private static readonly Vector3 Hip = new(33, 186, 0);
    private static readonly Vector3 Knee = new(35, 102, 4);
    /// <summary>
    /// The sole in Foot lies 18 below this joint, so the foot stands on the ground at y = 0. Change
    /// one and the other has to follow.
    /// </summary>
    private static readonly Vector3 Ankle = new(36, 18, 0);

    /// <summary>
    /// Distances along the sword from the grip. Blade builds its steps from them and Build places
    /// the pivot of the blade and the points where it hits by them.
    /// </summary>
    private const float BladeFoot = 26, BladeTip = 300;

    public static Rig Build()
    {
        var rig = new Rig("R", "L") { Rest = Stance() };
        rig.Add("KnightPrefab", null, Vector3.Zero);
        rig.Add("Bip01 Pelvis", "KnightPrefab", Pelvis, Belt().Move(Pelvis));
        // The panel stands on its own origin and is 100 tall, so moved down by 104 its top comes
        // to -4, next to the pivot at -6: it swings from its upper edge.
        rig.Add("PORTAL", "Bip01 Pelvis", Pelvis + new Vector3(0, -6, 24), Portal(44, 100, 2).Move(Pelvis + new Vector3(0, -104, 30)));
        // The tilt about x comes first and leans the top back; the turn about y then points the
        // panel outward, so that its foot flares away from the leg.
        rig.Pair(
            "PORTAL *", "Bip01 Pelvis", Pelvis + new Vector3(36, -4, 0),
            Portal(40, 84, 2).RotX(-7).RotY(76).Move(Pelvis + new Vector3(56, -86, -2)));
        rig.Add("APSE", "Bip01 Pelvis", Pelvis + new Vector3(0, -4, -24), Apse().Move(Pelvis));
        rig.Add("Bip01 Spine1", "Bip01 Pelvis", Spine, Chest().Move(Spine));
        // Pivot and offset are the same point, so the window turns and scales about its own
        // middle.
        rig.Add("ROSE", "Bip01 Spine1", Spine + new Vector3(0, 52, 36), Rose(31, 12).Move(Spine + new Vector3(0, 52, 36)));
        // Scaled before it is moved, so it grows from the neck and stays seated there.
        rig.Add("Bip01 Head", "Bip01 Spine1", Neck, Helm().Scale(1.22f).Move(Neck));
        rig.Pair("BUTTRESS *", "Bip01 Spine1", Spine + new Vector3(22, 50, -28), Buttress().Move(Spine + new Vector3(18, 0, -34)));
        // A child of the spine and not of the arm: the belfry stays upright on the chest while the
        // arm swings below it. The solid sits 12 farther out than its pivot.
        rig.Pair("TOWER *", "Bip01 Spine1", Shoulder, Tower().Move(Shoulder + new Vector3(12, 0, 0)));
        rig.Pair("Bip01 * UpperArm", "Bip01 Spine1", Shoulder, UpperArm().Move(Shoulder));
        // The star is replaced in the parent's name too, so the right forearm hangs from the right
        // upper arm and the left from the left.
        rig.Pair("Bip01 * Forearm", "Bip01 * UpperArm", Elbow, Forearm().Move(Elbow));
        rig.Add("Bip01 R Hand", "Bip01 R Forearm", Wrist, Fist().Move(Wrist)).IsSteady = true;
        // The hilt is modelled with its cross guard along y; the quarter turn lays it along x. The
        // offset of -10 puts the grip in the middle of the fist, which reaches from 2 to -23.
        rig.Add("knight_sword", "Bip01 R Hand", Wrist + new Vector3(0, -10, 0), Sword().RotZ(90).Move(Wrist + new Vector3(0, -10, 0)));
        // The pivot lies at the foot of the blade, but the solid is moved only to the grip,
        // because Blade already counts its z from there. It needs the same quarter turn as the
        // hilt.
        rig.Add("BLADE", "knight_sword", Wrist + new Vector3(0, -10, BladeFoot), Blade().RotZ(90).Move(Wrist + new Vector3(0, -10, 0)));
        // The blade hits at these two: together they cover its outer half, where the robot hovers.
        rig.Add("SwordDummy1", "knight_sword", Wrist + new Vector3(0, -10, BladeTip - 100));
        // At the very tip, 100 beyond the first point.
        rig.Add("SwordDummy2", "knight_sword", Wrist + new Vector3(0, -10, BladeTip));
        // The left hand is mirrored here by hand: the pivot by a factor of -1 in x, the solid by
        // Mirrored. Leave out one and the fist and its joint end up on different sides.
        rig.Add("Bip01 L Hand", "Bip01 L Forearm", Wrist * new Vector3(-1, 1, 1), Fist().Move(Wrist).Mirrored()).IsSteady = true;
        // The (4, -8, 26) repeats the offset at the end of Shield, which makes the middle of the
        // window the pivot. Change them together.
        rig.Add("SHIELD", "Bip01 L Hand", (Wrist + new Vector3(4, -8, 26)) * new Vector3(-1, 1, 1), Shield().Move(Wrist).Mirrored());
        rig.Pair("Bip01 * Thigh", "Bip01 Pelvis", Hip, Thigh().Move(Hip));
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", Knee, Calf().Move(Knee));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", Ankle, Foot().Move(Ankle));
        CathedralKnightMotions.Add(rig);
        return rig;
    }

    /// <summary>The shield ahead, the sword low at its side, one foot before the other.</summary>
    private static Pose Stance() => new()
    {
        ["Bip01 Spine1"] = new(3, -8, 0),
        ["Bip01 Head"] = new(8, 8, 0),
        ["Bip01 R UpperArm"] = new(-16, 0, 42),
        ["Bip01 R Forearm"] = new(-66, 0, -30),
        ["Bip01 R Hand"] = new(-78, 10, 0),
        ["Bip01 L UpperArm"] = new(-34, 0, -40),
        ["Bip01 L Forearm"] = new(-62, 24, 0),
        ["Bip01 L Hand"] = new(-6, 6, 0),
        ["Bip01 R Thigh"] = new(8, 0, 15),
        ["Bip01 R Calf"] = new(8, 0, -4),
        ["Bip01 R Foot"] = new(-16, 0, -11),
        ["Bip01 L Thigh"] = new(-16, 0, -14),
        ["Bip01 L Calf"] = new(14, 0, 4),
        ["Bip01 L Foot"] = new(2, 0, 10),
    };

    // ---------- what cathedrals are made of ----------

    /// <summary>A pointed arch that stands on the origin, counter-clockwise.</summary>
    private static Vector2[] Lancet(float width, float height, int steps = 3)
    {
        // The two arcs have the width as radius and meet over the middle, .866 of the width above
        // the spring. For width 8 and height 40 the straight sides end at about 33.1. The height
        // must exceed .866 of the width, or the spring falls below the foot.
        float half = width / 2, spring = height - width * .866f;
        var outline = new List<Vector2> { new(-half, 0), new(half, 0) };
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 3 * i / steps);
            // The right arc, centred on the left side: it starts at (half, spring) and after 60
            // degrees, where the cosine is .5, reaches the tip at (0, height).
            outline.Add(new(-half + width * cos, spring + width * sin));
        }
        // Starts one step below the tip, which the first arc has already added, since a point
        // given twice would make an edge without length. With 3 steps the outline has 2 + 4 + 3 =
        // 9 points.
        for (int i = steps - 1; i >= 0; i--)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 3 * i / steps);
            outline.Add(new(half - width * cos, spring + width * sin));
        }
        return [.. outline];
    }

    private static Vector2[] Moved(Vector2[] outline, float x, float y) => Array.ConvertAll(outline, p => p + new Vector2(x, y));

    /// <summary>A frame round a pointed opening, which looks ahead.</summary>
    private static Solid ArchFrame(Paint paint, float width, float height, float rim, float depth)
    {
        // The opening keeps one rim at the sides, .6 at the foot and 1.6 at the tip. For width 44,
        // height 100 and rim 5.6 it is 32.8 wide and goes from 3.4 to 91.
        var hole = Moved(Lancet(width - rim * 2, height - rim * 2.2f), 0, rim * .6f);
        // A hole runs the other way round than the outline, which is counter-clockwise. Reversing
        // in place is harmless, as Moved has made a new array.
        Array.Reverse(hole);
        return Extrude(paint, depth, 0, Lancet(width, height), [hole]);
    }

    /// <summary>A glowing pane of that shape.</summary>
    private static Solid Pane(Paint glass, float width, float height) => Extrude(glass, 1, 0, Lancet(width, height, 2));

    /// <summary>A pinnacle: a square shaft with a steep roof and a knob.</summary>
    private static Solid Pinnacle(float width, float shaft, float roof)
    {
        float w = width;
        var pinnacle = Box(Stone, w * .06f, 0, shaft / 2, 0, w, shaft, w);
        pinnacle.Add(Box(Gilding, 0, 0, shaft, 0, w * 1.3f, w * .22f, w * 1.3f));
        // The roof narrows to a short ridge a tenth of the width long, not to a point.
        pinnacle.Add(
            Hull(
                Roof, w * .04f, new(-w * .5f, shaft, -w * .5f), new(w * .5f, shaft, -w * .5f), new(w * .5f, shaft, w * .5f),
                new(-w * .5f, shaft, w * .5f), new(-w * .05f, shaft + roof, 0), new(w * .05f, shaft + roof, 0)));
        // The knob is set by shares of the roof, so the whole pinnacle is shaft + 1.08 * roof
        // tall: for (12, 26, 46) about 75.7.
        return pinnacle.Add(Lathe(Gilding, 6, (0, shaft + roof * .93f), (w * .17f, shaft + roof * .98f), (0, shaft + roof * 1.08f)));
    }

    /// <summary>A rose window that looks ahead: panes in two rings round a bright heart, with tracery before them.</summary>
    private static Solid Rose(float radius, int petals)
    {
        // The stone rim goes out to 1.2 times the radius, so Rose(31, 12) really reaches 37.2.
        // Leave room for that when placing one.
        var rose = new Solid();
        Vector3 At(float share, float angle, float z) => new(MathF.Cos(angle) * radius * share, MathF.Sin(angle) * radius * share, z);
        float step = MathF.Tau / petals;
        for (int i = 0; i < petals; i++)
        {
            float a = i * step;
            void Glass(Paint paint, float inner, float outer, float turn)
            {
                // Counter-clockwise seen from ahead, so the pane faces +z and has no back of its
                // own; whoever shows a rose from behind must cover it. The middle of the outer
                // edge bulges by 4 percent to follow the circle.
                var points = new[] { At(inner, a + turn - step * .5f, 0), At(outer, a + turn - step * .5f, 0), At(outer * 1.04f, a + turn, 0), At(outer, a + turn + step * .5f, 0), At(inner, a + turn + step * .5f, 0) };
                rose.Faces.Add(new Face(points, paint, new SmoothGroup()));
            }
            // The outer panes end at .90, or .936 at the bulge, and so tuck under the stone rim
            // that starts at .90.
            Glass(i % 2 == 0 ? RoseGlass : VioletGlass, .56f, .90f, 0);
            // The inner ring is turned by half a step, which sets its joints against the middle of
            // the outer panes.
            Glass(i % 2 == 0 ? AmberGlass : RoseGlass, .26f, .56f, step / 2);
            // A wedge of lead that is a point at the heart and .06 radians wide at .92. It covers
            // the joint between two outer panes and crosses the middle of an inner one.
            rose.Add(Hull(Lead, 0, At(.24f, a + step / 2, 2), At(.92f, a + step / 2 - .03f, 2), At(.92f, a + step / 2 + .03f, 2), At(.24f, a + step / 2, -1), At(.92f, a + step / 2 - .03f, -1), At(.92f, a + step / 2 + .03f, -1)));
        }
        // A closed profile whose outer and inner edges are bevelled over the last 30 percent of
        // the depth. The turn about x points that depth ahead.
        Solid Hoop(Paint paint, float inner, float outer, float depth, int sides) =>
            Lathe(
                paint, sides, (radius * inner, 0), (radius * outer, 0), (radius * outer, depth * .7f), (radius * (outer - .03f), depth),
                (radius * (inner + .02f), depth), (radius * inner, depth * .7f), (radius * inner, 0))
            .RotX(90);
        // The lead hoop hides the joint at .56 where the two rings of panes meet; the gilded one
        // hides the inner edge at .26.
        rose.Add(Hoop(Lead, .53f, .59f, 2.4f, petals * 2), Hoop(Gilding, .21f, .28f, 3.4f, 12));
        rose.Add(Hoop(Stone, .90f, 1.14f, radius * .16f, 24), Hoop(Gilding, 1.13f, 1.20f, radius * .11f, 24));
        return rose.Add(Lathe(AmberGlass, 12, (radius * .23f, 0), (radius * .18f, radius * .08f), (0, radius * .12f)).RotX(90));
    }

    // ---------- the body ----------

    private static Solid Belt()
    {
        // The sizes of a ring are full widths: the widest, 78, reaches 39 to either side, so the
        // stone laid over it at 44 stands out.
        var belt = Loft(Lead, Ring(0, -30, 0, 62, 44), Ring(0, -8, 0, 78, 54), Ring(0, 12, 0, 66, 46), Ring(0, 30, 0, 52, 38));
        belt.Add(Hull(Stone, 1.2f, new(-44, -6, 30), new(44, -6, 30), new(-44, -6, -30), new(44, -6, -30), new(-38, 12, 26), new(38, 12, 26), new(-38, 12, -26), new(38, 12, -26)));
        // Three units wider than the stone on all four sides, so it shows as a band round its
        // lower edge.
        belt.Add(Box(Gilding, .4f, 0, -6, 0, 94, 4, 66));
        return belt.Add(Rose(9, 8).Move(0, 4, 31));
    }

    /// <summary>A hanging panel: a church door in a nest of arches, under a gable.</summary>
    private static Solid Portal(float width, float height, int arches)
    {
        // The back wall, 8 narrower than the outer arch, so that its edge hides behind the frame.
        var portal = Extrude(Lead, 4, 0, Lancet(width - 8, height - 6));
        // More than four arches won't work, as the depth 15 - 4 * i would drop below zero at the
        // fifth.
        for (int i = 0; i < arches; i++)
        {
            // An arch is 5 narrower per side than the one round it, while the rim is 5.6: the
            // frames overlap by .6 and leave no slit. Deeper-set arches are also less deep, which
            // gives the stepped look.
            float shrink = i * 10f;
            portal.Add(
                ArchFrame(i % 2 == 0 ? Stone : Shade, width - shrink, height - shrink * 1.1f, 5.6f, 15 - i * 4)
                .Move(0, shrink * .25f, 4 - i * 1.5f));
        }
        // For Portal(44, 100, 2) this leaves 44 - 20 - 4 = 20 for the doors, which are 62 tall.
        float inner = width - arches * 10 - 4, door = height * .62f;
        // One leaf and its mirror image: at a width of 20 they are 7.2 wide and centred 5 from the
        // middle. That leaves a gap of 2.8, where the gilded bar stands.
        portal.Add(Pane(DarkGlass, inner * .36f, door).Move(inner * .25f, 10, 2.4f).Both());
        portal.Add(Box(Gilding, .3f, 0, door * .5f, 3, 2.4f, door, 3));
        // The panel ends in a point, like a banner.
        return portal.Add(Hull(Stone, .8f, new(-width / 2, 2, 6), new(width / 2, 2, 6), new(-width / 2, 2, -4), new(width / 2, 2, -4), new(-width * .1f, -18, 2), new(width * .1f, -18, 2)));
    }

    /// <summary>The back of the skirt: ribs that fan out below a lead roof.</summary>
    private static Solid Apse()
    {
        var apse = new Solid();
        // Five panels from -48 to 48 degrees. For negative odd numbers the remainder is -1, which
        // the test for 0 still sorts rightly, so the colours alternate on both sides.
        for (int i = -2; i <= 2; i++)
        {
            var panel = Hull(i % 2 == 0 ? Roof : Shade, 1, new(-10, 0, -25), new(10, 0, -25), new(-16, -124, -46), new(16, -124, -46), new(-10, 0, -20), new(10, 0, -20), new(-16, -124, -41), new(16, -124, -41), new(0, -142, -46));
            // The panel leans out from z = -25 to -46 over a height of 124, which is about 9.6
            // degrees; the rod is tilted by nearly the same angle, so that it lies along the
            // slope. The turn about y comes last and fans out panel and rod together.
            apse.Add(panel.Add(Box(Gilding, .3f, 0, 0, 0, 2.4f, 124, 3).RotX(9.5f).Move(0, -62, -37)).RotY(i * 24));
        }
        return apse;
    }

    private static Solid Chest()
    {
        // Heights count from the spine joint. The body is broadest at 84, under the shoulder
        // joints, which lie 80 above the spine.
        var chest = Loft(Lead, Ring(0, -6, 0, 50, 36), Ring(0, 26, 0, 62, 44), Ring(0, 84, 0, 96, 50), Ring(0, 102, 0, 52, 36));
        // The west front: a flat wall with the great window, between two piers.
        chest.Add(Hull(Stone, 1.6f, new(-30, 4, 24), new(30, 4, 24), new(-46, 40, 34), new(46, 40, 34), new(-50, 84, 32), new(50, 84, 32), new(-34, 96, 24), new(34, 96, 24), new(-30, 4, 10), new(30, 4, 10), new(-50, 84, 4), new(50, 84, 4)));
        chest.Add(Hull(Shade, 1.4f, new(-28, 4, -20), new(28, 4, -20), new(-46, 80, -28), new(46, 80, -28), new(-32, 98, -20), new(32, 98, -20), new(-28, 4, 0), new(28, 4, 0), new(-48, 80, 0), new(48, 80, 0)));
        // The shafts end at 22 + 62 = 84, level with the foot of the gable; roofs and knobs rise
        // beside it.
        foreach (float x in new[] { 44f }) chest.Add(Pinnacle(9, 62, 34).Move(x, 22, 35).Both());
        // A row of kings' niches below, a gable above.
        for (int i = -2; i <= 2; i++) chest.Add(Pane(DarkGlass, 7, 15).Move(i * 10.4f, 3, 28.6f + MathF.Abs(i) * -.6f));
        chest.Add(Extrude(Stone, 7, .6f, new Vector2(-38, 84), new(38, 84), new(0, 110)).Move(0, 0, 30));
        // An outline bent like a roof, with a notch from below. It is extruded because a hull
        // would fill the notch and hide the gable; it is deeper than the gable, so it stands out
        // from it.
        chest.Add(Extrude(Gilding, 9, 0, new Vector2(-41, 83), new(-36, 83), new(0, 107), new(36, 83), new(41, 83), new(0, 114)).Move(0, 0, 30));
        return chest.Add(Rose(7, 8).Move(0, 94, 34));
    }

    /// <summary>The steeple: an eight-sided lantern with tall windows for eyes under a spire.</summary>
    private static Solid Helm()
    {
        // Heights count from the neck and are enlarged by 1.22 in Build: the finial at 158 ends
        // about 193 above the joint.
        var helm = Lathe(Lead, 10, (0, -8), (19, -8), (17, 8), (0, 8));
        // Points are given for the +x half; SymHull supplies the other.
        helm.Add(SymHull(Stone, 1.2f, new(12, 2, 25), new(21, 4, 14), new(24, 4, -8), new(14, 4, -22), new(13, 46, 24), new(23, 48, 13), new(26, 48, -8), new(15, 48, -24), new(0, -6, 30), new(0, 46, 28)));
        // Three tall windows are its eyes.
        helm.Add(Pane(AmberGlass, 8, 40).Move(0, 4, 28.6f), Pane(RoseGlass, 7.5f, 31).RotY(30).Move(13.4f, 8, 25.6f).Both());
        helm.Add(Box(Gilding, .4f, 0, 49, 0, 56, 4, 56));
        helm.Add(Hull(Roof, 1, new(-27, 51, 12), new(27, 51, 12), new(-27, 51, -12), new(27, 51, -12), new(-12, 51, 27), new(12, 51, 27), new(-12, 51, -27), new(12, 51, -27), new(-1, 132, -2), new(1, 132, -2)));
        // Moved out first and turned afterwards, so the pinnacles stand on a circle at the four
        // corners, and not on the sides, where the dormers are.
        for (int i = 0; i < 4; i++) helm.Add(Pinnacle(6, 12, 24).Move(23, 46, 0).RotY(45 + i * 90));
        helm.Add(Hull(Gilding, 0, new(0, 126, -2), new(3, 136, -2), new(-3, 136, -2), new(0, 136, 1), new(0, 136, -5), new(0, 158, -2)));
        // Dormers break the roof.
        for (int i = 0; i < 4; i++) helm.Add(Hull(Stone, .4f, new(-4, 58, 24), new(4, 58, 24), new(-4, 58, 10), new(4, 58, 10), new(0, 76, 21), new(0, 76, 10)).RotY(i * 90));
        return helm;
    }

    /// <summary>A shoulder is a belfry: open arches, four pinnacles, a tall spire.</summary>
    private static Solid Tower()
    {
        // Built square round its own middle; Build then shifts it outward from the shoulder.
        var tower = Hull(Lead, 1, new(-22, -16, 22), new(24, -16, 22), new(-22, -16, -22), new(24, -16, -22), new(-20, 34, 20), new(20, 34, 20), new(-20, 34, -20), new(20, 34, -20));
        tower.Add(Hull(Stone, 1.4f, new(-25, -22, 25), new(30, -24, 25), new(-25, -22, -25), new(30, -24, -25), new(-24, -6, 24), new(26, -6, 24), new(-24, -6, -24), new(26, -6, -24)));
        // One side is built at +z and turned in quarter turns. The corner post and its pinnacle
        // stand at (21, 21), so four turns put one on each corner and none twice.
        for (int side = 0; side < 4; side++)
        {
            // Panes 11 wide at 8.5 from the middle leave 6 between them, where the pier of the
            // next line stands.
            for (int i = -1; i <= 1; i += 2) tower.Add(Pane(DarkGlass, 11, 34).Move(i * 8.5f, -3, 21.4f).RotY(side * 90));
            tower.Add(Box(Stone, .5f, 0, 14, 21.5f, 4, 40, 5).RotY(side * 90));
            tower.Add(Box(Stone, .8f, 21, 14, 21, 8, 44, 8).RotY(side * 90));
            tower.Add(Pinnacle(6.5f, 12, 26).Move(21, 34, 21).RotY(side * 90));
            tower.Add(Extrude(Stone, 4, 0, new Vector2(-18, 34), new(18, 34), new(0, 58)).Move(0, 0, 21).RotY(side * 90));
        }
        tower.Add(Box(Gilding, .4f, 0, 35, 0, 50, 4, 50));
        tower.Add(Hull(Roof, 1, new(-19, 37, 8), new(19, 37, 8), new(-19, 37, -8), new(19, 37, -8), new(-8, 37, 19), new(8, 37, 19), new(-8, 37, -19), new(8, 37, -19), new(-1, 122, 0), new(1, 122, 0)));
        // The turn applies to the whole belfry and leans it outward: at the tip, 130 up, by about
        // 16. The mirrored one leans the other way.
        return tower.Add(Lathe(Gilding, 8, (0, 118), (2.6f, 122), (0, 130))).RotZ(-7);
    }

    /// <summary>Two flights of arches that lean against the back like a cape.</summary>
    private static Solid Buttress()
    {
        var buttress = new Solid();
        void Flight(float x, float foot, float spring, float top, float width)
        {
            // A quarter arch from the pier up to the wall.
            var line = new Vector2[8];
            for (int i = 0; i < line.Length; i++)
            {
                // A quarter of an ellipse: the first point is (x, spring) on the pier, the last
                // (0, top) at the wall. It leaves the pier upright and arrives level.
                var (sin, cos) = MathF.SinCos(MathF.PI / 2 * i / (line.Length - 1));
                line[i] = new(x * cos, spring + (top - spring) * sin);
            }
            // Named with its class because the method Blade below would hide the one brought in by
            // the static using. The arch thins from 1.15 to .85 of the width along its line.
            buttress.Add(Solid.Blade(Stone, 9, .5f, t => width * (1.15f - .3f * t), line));
            buttress.Add(Solid.Blade(Roof, 12, 0, t => width * .34f, [new(x, spring + width * 1.3f), new(0, top + width * .95f)]));
            // The pier fills the height from foot to spring, so foot must be the lower of the two;
            // it is centred 4 beyond the end of the arch.
            buttress.Add(Box(Stone, 1, x + 4, (foot + spring) / 2, 0, 15, spring - foot, 17));
            buttress.Add(Pinnacle(12, 26, 46).Move(x + 4, spring, 0));
            // The pier stands on nothing, so its underside runs out into a point 26 lower.
            buttress.Add(
                Hull(
                    Stone, .8f, new(x - 6, foot, 9), new(x + 14, foot, 9), new(x - 6, foot, -9), new(x + 14, foot, -9),
                    new(x + 4, foot - 26, 0)));
        }
        // A short flight high up and a longer one below it, both ending at the wall at x = 0.
        Flight(118, 52, 74, 108, 12);
        Flight(168, -12, 12, 78, 13);
        // Sweeps the outer ends back, by about 29 at 168, so the flights trail behind the
        // shoulders.
        return buttress.RotY(10);
    }

    private static Solid UpperArm()
    {
        // A round joint about the shoulder, which stays covered however the arm turns.
        var arm = Lathe(Lead, 10, (0, -14), (14, -12), (17, 0), (14, 12), (0, 14));
        // A bundle of shafts with a capital.
        for (int i = 0; i < 6; i++) arm.Add(Prism(i % 2 == 0 ? Stone : Shade, 6, 5.6f, 5.6f, 56, .6f).Move(9.5f, -66, 0).RotY(i * 60));
        arm.Add(Lathe(Gilding, 12, (13, -30), (17, -28), (17, -24), (13, -22)));
        // The capital ends at -78, just above the elbow joint, which lies 80 below the shoulder.
        return arm.Add(Lathe(Stone, 8, (12, -78), (20, -74), (21, -68), (15, -60)));
    }

    private static Solid Forearm()
    {
        // The drum is laid along x, the axis about which the elbow bends, so bending doesn't
        // change its outline.
        var arm = Lathe(Lead, 12, (0, -14), (12, -14), (14, -11), (14, 11), (12, 14), (0, 14)).RotZ(90);
        var guard = Hull(Stone, 1.2f, new(-13, -12, 15), new(13, -12, 15), new(-13, -12, -13), new(13, -12, -13), new(-17, -34, 18), new(17, -34, 18), new(-16, -34, -16), new(16, -34, -16), new(-11, -72, 12), new(11, -72, 12), new(-11, -72, -11), new(11, -72, -11));
        arm.Add(guard);
        arm.Add(Pane(Lead, 10, 32).Move(0, -66, 14.5f).RotX(3), Pane(Lead, 9, 30).RotY(90).Move(14.2f, -66, 0));
        arm.Add(Hull(Roof, .8f, new(-8, -6, 16), new(8, -6, 16), new(-8, -24, 20), new(8, -24, 20), new(0, 22, 20), new(-6, -6, 8), new(6, -6, 8)));
        // The gilded band at -71 closes the guard; the wrist joint is at -76, where the cuff of
        // the fist takes over.
        return arm.Add(Box(Gilding, .4f, 0, -71, 0, 27, 4, 27));
    }

    private static Solid Fist()
    {
        var fist = Hull(Stone, 1.2f, new(-12, 2, 12), new(12, 2, 12), new(-12, 2, -12), new(12, 2, -12), new(-14, -12, 14), new(14, -12, 14), new(-13, -12, -13), new(13, -12, -13), new(-11, -23, 11), new(11, -23, 11), new(-10, -23, -10), new(10, -23, -10));
        // Four fingers 5 thick and 6 apart, on the outer side of the fist, with a gap of 1 between
        // them.
        for (int i = 0; i < 4; i++) fist.Add(Box(Shade, .8f, 14, -16, -9 + i * 6, 6, 13, 5));
        return fist.Add(Lathe(Lead, 8, (9, 6), (11, 0), (9, -4)));
    }

    /// <summary>The hilt, along +z; the grip lies at the origin.</summary>
    private static Solid Sword()
    {
        var sword = Lathe(Lead, 8, (3.6f, -24), (4.4f, -10), (4.4f, 8), (3.6f, 22)).RotX(90);
        for (int i = 0; i < 4; i++) sword.Add(Lathe(Gilding, 8, (4.2f, 0), (5.4f, 1), (4.2f, 2)).RotX(90).Move(0, 0, -19 + i * 9));
        // Two roses back to back, since a rose has panes on its front alone. The shift by -1
        // before the turn and by 1 after it cancel out, so both sets of panes lie in the plane x =
        // 0 and look away from each other.
        sword.Add(Rose(10, 8).Move(0, 0, -1).RotY(90).Move(1, 0, -33), Rose(10, 8).Move(0, 0, -1).RotY(-90).Move(-1, 0, -33));
        // The cross guard, with clover ends.
        sword.Add(Hull(Gilding, .8f, new(-5, -38, 26), new(5, -38, 26), new(-5, 38, 26), new(5, 38, 26), new(-6, -9, 18), new(6, -9, 18), new(-6, 9, 18), new(6, 9, 18), new(-4, -34, 20), new(4, 34, 20), new(0, 0, 36)));
        foreach (float end in new[] { 1f, -1f })
        {
            // The guard's ends reach 46 from the grip, in y here and in x once Build has turned
            // the hilt.
            sword.Add(Hull(Stone, .8f, new(-6, end * 32, 16), new(6, end * 32, 16), new(-6, end * 32, 30), new(6, end * 32, 30), new(-5, end * 46, 23), new(5, end * 46, 23), new(0, end * 38, 34), new(0, end * 38, 12)));
        }
        return sword;
    }

    /// <summary>A blade like a steeple, with windows in it.</summary>
    private static Solid Blade()
    {
        var sword = new Solid();
        // Diamond in section; it narrows in steps, as towers do.
        (float Z, float Width)[] steps = [(BladeFoot, 25), (BladeFoot + 96, 22), (BladeFoot + 101, 18), (BladeFoot + 186, 15), (BladeFoot + 191, 11), (BladeTip, .6f)];
        // Six sections make five pieces. The even ones are long and steel, the odd ones are 5 long
        // and gilded, where the blade steps from 22 to 18 and from 15 to 11.
        for (int i = 0; i + 1 < steps.Length; i++)
        {
            var (a, b) = (steps[i], steps[i + 1]);
            // Widths are half widths, so the blade is 50 wide at its foot. Thickness is .36 of
            // that but at most 5: at 25 the limit holds, at 11 it is 3.96, and at the tip .2.
            float thickA = MathF.Min(5, a.Width * .36f), thickB = MathF.Min(5, b.Width * .36f);
            sword.Add(
                Hull(
                    i % 2 == 0 ? Steel : Gilding, .3f, new(0, a.Width, a.Z), new(0, -a.Width, a.Z), new(thickA, 0, a.Z),
                    new(-thickA, 0, a.Z), new(0, b.Width, b.Z), new(0, -b.Width, b.Z), new(thickB, 0, b.Z), new(-thickB, 0, b.Z)));
        }
        foreach (float side in new[] { 1f, -1f })
        {
            // The first turn lays the window along the blade, the second points it to this side.
            // It covers z from 40 to 112, inside the first steel piece, which ends at 122.
            sword.Add(Pane(VioletGlass, 9, 72).RotX(90).RotZ(side * 90).Move(side * 4.6f, 0, BladeFoot + 14));
            // From 134 to 196, inside the second steel piece, which goes from 127 to 212.
            sword.Add(Pane(VioletGlass, 7, 62).RotX(90).RotZ(side * 90).Move(side * 3.9f, 0, BladeFoot + 108));
        }
        return sword;
    }

    /// <summary>A rose window on the back of the hand; it looks ahead when the arm is bent.</summary>
    private static Solid Shield()
    {
        // The dish behind closes the back, as the panes face ahead only.
        var shield = Rose(37, 12).Add(Lathe(Lead, 24, (0, -6), (36, -6), (42, 0)).RotX(90));
        for (int i = 0; i < 8; i++) shield.Add(Pinnacle(5.4f, 8, 20).Move(0, 42, 1).RotZ(i * 45));
        // Away from the wrist and ahead of the fist. Build repeats this offset for the pivot.
        return shield.Move(4, -8, 26);
    }

    private static Solid Thigh()
    {
        var thigh = Lathe(Lead, 10, (0, -12), (15, -10), (18, 2), (14, 14), (0, 14));
        // The stone ends at -66, though the knee lies 84 below the hip; the peak of the knee guard
        // in Calf rises 32 above the knee and overlaps it.
        return thigh.Add(Hull(Shade, 1.4f, new(-16, -6, 17), new(17, -6, 17), new(-15, -6, -16), new(17, -6, -16), new(-15, -66, 18), new(16, -66, 18), new(-13, -66, -14), new(14, -66, -14)));
    }

    /// <summary>A pier that grows outward in steps, each with its little roof.</summary>
    private static Solid Calf()
    {
        var calf = Lathe(Lead, 12, (0, -15), (13, -15), (15, -12), (15, 12), (13, 15), (0, 15)).RotZ(90);
        calf.Add(Hull(Stone, 1.2f, new(-13, 14, 16), new(13, 14, 16), new(0, 32, 17), new(-16, -10, 19), new(16, -10, 19), new(0, -22, 22), new(-11, 10, 4), new(11, 10, 4)));
        for (int i = 0; i < 3; i++)
        {
            // Gives heights of -14, -34 and -54 and half widths of 15, 18.4 and 21.8.
            float y = -14 - i * 20, w = 15 + i * 3.4f;
            // A block goes from y + 4 down to y - 22, which is 26 for a step of 20: so it runs 6
            // into the next one, whose sloping top shows as a ledge.
            calf.Add(Hull(i % 2 == 0 ? Stone : Shade, 1, new(-w, y - 4, w), new(w, y - 4, w), new(-w, y - 4, -w), new(w, y - 4, -w), new(-w + 3, y + 4, w - 3), new(w - 3, y + 4, w - 3), new(-w + 3, y + 4, 3 - w), new(w - 3, y + 4, 3 - w), new(-w, y - 22, w), new(w, y - 22, w), new(-w, y - 22, -w), new(w, y - 22, -w)));
        }
        return calf.Add(Pane(Lead, 13, 40).Move(0, -68, 19.5f), Box(Gilding, .4f, 0, -74, 0, 46, 4, 46));
    }

    private static Solid Foot()
    {
        var foot = Lathe(Lead, 10, (0, -9), (11, -9), (12, -7), (12, 7), (11, 9), (0, 9)).RotZ(90);
        // The flat sole at -18 meets the ground, and the toe runs out to 54 while the heel ends at
        // -22, so the foot points ahead.
        foot.Add(Hull(Stone, 1.2f, new(-19, -18, 40), new(19, -18, 40), new(-21, -18, -22), new(21, -18, -22), new(-17, -8, 40), new(17, -8, 40), new(-18, 4, 14), new(18, 4, 14), new(-18, 4, -18), new(18, 4, -18), new(0, -18, 54), new(0, -10, 52)));
        return foot.Add(Box(Gilding, .4f, 0, -15, 6, 46, 3, 64));
    }
}
