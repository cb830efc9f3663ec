/*
 * Builds the third robot's rig from solids made by one private method per body part. Build gives
 * them to a RobotBody together with pivots and a flight pose, lets ToRig turn that into named
 * parts, and then writes the decals on the result. Most parts are drawn where they stand on the
 * robot, so pivots and shapes share one set of coordinates and must be moved together; hands, gun
 * and wing are made at the origin and then placed. Limbs are modelled at positive x, and ToRig
 * yields both sides.
 */
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Robots.RobotParts;

namespace Tarvik.Content.Models.Robots;

/// <summary>
/// The third robot: a fortress that flies. Slabs with cut corners, bolted over barrels. From behind: a wall with four
/// jets, two mortars above it and two stabilisers like doors.
/// </summary>
internal static class HeavyRobot
{
    /// <summary>
    /// Static fields are set in the order they are written, so this one must stay above the paints
    /// that read from it.
    /// </summary>
    private static readonly RobotPaints Paints = RobotPaints.Heavy;
    private static readonly Paint Green = Paints.Shell;
    private static readonly Paint Deep = Paints.Under;
    private static readonly Paint Sand = Paints.Thigh;
    private static readonly Paint Yellow = Paints.Accent;
    private static readonly Paint Light = Paints.Light;

    public static Rig Build()
    {
        // The first value in a part is its pivot, and an optional last one is its flame. Joints
        // depend on numbers repeated in the methods below: the elbow's 10.6 and the knee's 5.2 are
        // also the heights of the hubs in UpperArm and Thigh. The flight pose is keyed by part
        // name and differs between left and right, so the robot flies in an uneven stance.
        var rig = new RobotBody
        {
            Pelvis = new(new(0, 9.6f, 0), Pelvis()),
            Chest = new(new(0, 10.3f, 0), Chest()),
            Head = new(new(0, 14.9f, .5f), Head()),
            Pack = new(new(0, 13, -1.8f), Pack()),
            Jet = new(new(1.65f, 10.7f, -3.95f), Jet(), JetFlames()),
            Wing = new(new(3.0f, 13.2f, -3.0f), Wing()),
            Shoulder = new(new(3.5f, 14.0f, 0), Shoulder()),
            UpperArm = new(new(4.3f, 13.4f, 0), UpperArm()),
            Forearm = new(new(4.7f, 10.6f, 0), Forearm()),
            Fist = new(new(4.8f, 7.2f, 0), Hand(Sand, 1).Scale(1.25f).Move(5.15f, 7.2f, 0)),
            OpenHand = new(new(4.8f, 7.2f, 0), Hand(Sand, .45f).Scale(1.25f).Move(4.8f, 7.2f, 0)),
            Gun = Gun().RotX(90).Move(4.8f, 7.2f, 0),
            Thigh = new(new(1.75f, 8.6f, 0), Thigh()),
            Shin = new(new(2.0f, 5.2f, 0), Shin()),
            Foot = new(new(2.15f, 1.5f, 0), Foot(), FootFlames()),
            Flight = new()
            {
                ["BASSIN"] = new(38, 0, 0),
                ["TORSE"] = new(-2, -3, -2),
                ["TETE"] = new(-30, 3, 0),
                ["EPAULED"] = new(0, 0, 6),
                ["BRASD"] = new(-26, 0, 30),
                ["AVBRASD"] = new(-66, 0, -14),
                ["POIGNETD"] = new(-90, 0, 0),
                ["EPAULEG"] = new(0, 0, -6),
                ["BRASG"] = new(6, 0, -34),
                ["AVBRASG"] = new(-52, 0, 20),
                ["MAING"] = new(-10, 0, 0),
                ["CUISSED"] = new(-6, 0, 8),
                ["JAMBED"] = new(26, 0, -2),
                ["PIEDD"] = new(20, 0, 0),
                ["CUISSEG"] = new(-36, 0, -10),
                ["JAMBEG"] = new(58, 0, 2),
                ["PIEDG"] = new(16, 0, 0),
            },
        }.ToRig("heros3");
        // Lettering waits until ToRig has made both sides; put on the shared shoulder shape, it
        // would be mirrored and read backwards on one of them.
        rig["EPAULED"].Shape.Decal(Ahead, Sand, "09", 1.0f, .18f);
        rig["EPAULEG"].Shape.Decal(Ahead, Sand, "09", 1.0f, .18f);
        rig["DOS"].Shape.Decal(new(0, 0, -1), Sand, "HEAVY", .34f, .06f, 0, 1.3f);
        // Outward is the +x side on which the arm was modelled, so on the opposite arm the outer
        // face looks the other way, hence the minus.
        rig["AVBRASG"].Shape.Decal(-Outward, Deep, "09", .9f, .16f);
        return rig;
    }

    /// <summary>
    /// Starts from a plain inner frame and hangs armour on it, so that gaps between the slabs show
    /// the frame and not empty space. Pieces drawn for one side go through Both, while the gate,
    /// light and bars sit on the centre line.
    /// </summary>
    private static Solid Chest()
    {
        var chest = SymHull(Frame, .14f,
            new(1.7f, 10.3f, 1.2f), new(1.7f, 10.3f, -1.2f), new(3.0f, 13.6f, 1.4f), new(3.0f, 13.6f, -1.7f), new(2.6f, 14.9f, .9f), new(2.6f, 14.9f, -1.6f));

        // Two breast slabs leave a gate in the middle, with the reactor behind bars.
        var slab = Hull(Green, .11f,
            new(.75f, 15.0f, 1.3f), new(2.9f, 15.1f, 1.0f), new(3.5f, 14.4f, 1.1f), new(.75f, 14.3f, 2.7f), new(2.7f, 14.3f, 2.6f), new(3.55f, 13.8f, 1.8f),
            new(.75f, 12.6f, 2.9f), new(2.6f, 12.7f, 2.75f), new(3.4f, 13.0f, 1.8f), new(.75f, 12.1f, 2.2f), new(2.4f, 12.2f, 2.0f), new(.75f, 13, .4f), new(3.2f, 13.5f, .3f));
        slab.Plate(new(.05f, 0, 1), .2f, .1f).Vent(new(.05f, -.8f, .6f), .14f, .2f, 3, Dark, Steel.Dim(.6f)).Seam(new(.1f, .8f, .6f), Outward, .5f, .05f, Yellow);
        // The slabs begin at x .75, which leaves an opening 1.5 wide. The gate is .85 to either
        // side, so its edges tuck .1 behind them, and its front at z 2.4 stays back from theirs at
        // 2.9.
        var gate = SymHull(Deep, .06f, new(.85f, 15.0f, 1.2f), new(.85f, 14.3f, 2.3f), new(.85f, 12.3f, 2.4f), new(.6f, 11.6f, 1.8f), new(.8f, 14.8f, .3f), new(.6f, 11.8f, .3f));
        chest.Add(slab.Both(), gate, Box(Light, .04f, 0, 13.35f, 2.3f, 1.0f, 1.5f, .3f));
        // Bars stand at heights 13.95, 13.55, 13.15 and 12.75, evenly about 13.35, the middle of
        // the light they cover.
        for (int i = 0; i < 4; i++) chest.Add(Box(Steel, .04f, 0, 13.95f - i * .4f, 2.5f, 1.3f, .16f, .22f));

        var flank = Hull(Deep, .08f, new(.7f, 12.2f, 2.0f), new(2.5f, 12.3f, 1.8f), new(2.7f, 12.4f, -1.1f), new(.8f, 10.5f, 1.75f), new(1.9f, 10.5f, 1.4f), new(1.95f, 10.5f, -1.0f), new(.7f, 11, 0));
        flank.Plate(new(.3f, -.2f, 1), .18f, .08f, Green).Vent(new(1, -.3f, 0), .25f, .2f, 3, Dark, Frame);
        chest.Add(flank.Both());
        // The two belts are .65 high and .7 apart, which leaves a slit of .05 between them.
        for (int i = 0; i < 2; i++) chest.Add(SymHull(i == 0 ? Sand : Frame, .07f, new(1.0f, 11.7f - i * .7f, 1.9f), new(.95f, 11.05f - i * .7f, 1.85f), new(1.0f, 11.7f - i * .7f, 0), new(.9f, 11.05f - i * .7f, 0)));

        // A collar as high as the head: slabs on three sides.
        var collar = Hull(Green, .09f, new(1.25f, 14.9f, 1.3f), new(2.4f, 14.9f, 1.0f), new(2.5f, 14.9f, -1.5f), new(1.3f, 16.2f, .7f), new(1.9f, 16.2f, .4f), new(2.0f, 16.6f, -1.6f), new(1.3f, 16.7f, -1.6f), new(1.3f, 14.9f, -1.6f));
        collar.Repaint(new(.2f, 1, 0), Yellow, .8f).Plate(Outward, .2f, .08f);
        chest.Add(collar.Both(), Box(Deep, .1f, 0, 15.5f, -1.6f, 3.2f, 1.6f, .6f), Lathe(Frame, 10, (.85f, 14.8f), (.9f, 15.1f), (.75f, 15.3f), (.85f, 15.5f), (.7f, 15.7f)));
        return chest.Add(Hub(Paints, 1.05f, 1.3f, new(2.8f, 13.6f, 0), 8).Both());
    }

    /// <summary>
    /// The head is uneven by intent of its geometry: shell, slit and jaw are symmetrical hulls,
    /// whereas the finder and the antenna are added without Both and so appear on one side each.
    /// </summary>
    private static Solid Head()
    {
        // A low turret with one wide slit; a range finder on its right, an antenna on its left.
        var head = SymHull(Green, .07f,
            new(.55f, 17.0f, .9f), new(.65f, 17.1f, -.6f), new(.95f, 16.6f, 1.0f), new(1.05f, 16.6f, -.8f), new(.5f, 16.7f, 1.45f), new(.95f, 15.9f, .9f), new(1.0f, 15.8f, -.8f), new(.6f, 15.7f, -1.0f));
        head.Plate(Up, .14f, .07f).Vent(new(0, 0, -1), .14f, .1f, 3, Dark, Frame);
        head.Add(SymHull(Dark, .02f, new(.92f, 16.58f, 1.0f), new(.4f, 16.6f, 1.48f), new(.92f, 16.2f, 1.0f), new(.4f, 16.15f, 1.48f), new(.6f, 16.4f, .2f)));
        // The glowing strip stands .05 in front of the dark one and is lower, 16.31 to 16.47
        // against 16.15 to 16.6 at the front, so a dark border stays visible above and below.
        head.Add(SymHull(Paints.Hot, .01f, new(.90f, 16.46f, 1.06f), new(.4f, 16.47f, 1.53f), new(.90f, 16.32f, 1.06f), new(.4f, 16.31f, 1.53f), new(.6f, 16.4f, .5f)));
        var jaw = SymHull(Sand, .05f, new(.5f, 16.18f, 1.6f), new(1.0f, 16.2f, .95f), new(.42f, 15.4f, 1.45f), new(.85f, 15.4f, .85f), new(.95f, 16.2f, .1f), new(.8f, 15.5f, .1f));
        jaw.Vent(Ahead, .1f, .08f, 4, Dark, Steel, along: true);
        head.Add(jaw);
        // The lens is the flat end at 1.15, sunk .15 below the rim at 1.3. Up finds it because the
        // tube still stands upright; RotX(90) then points it ahead.
        var finder = Lathe(Deep, 10, (0, 0), (.3f, 0), (.34f, .1f), (.34f, 1.2f), (.26f, 1.3f), (.22f, 1.15f), (0, 1.15f)).Repaint(Up, Light, .95f);
        head.Add(finder.RotX(90).Move(1.15f, 16.85f, -.2f), Box(Frame, .04f, 1.05f, 16.6f, .1f, .4f, .3f, .7f));
        return head.Add(Tube(Steel, t => .07f * (1.2f - t), 6, new(-1.0f, 16.8f, -.5f), new(-1.15f, 18.0f, -.9f), new(-1.25f, 19.0f, -1.5f)), Box(Yellow, .02f, -1.27f, 19.1f, -1.55f, .14f, .3f, .14f));
    }

    /// <summary>
    /// The waist and hip block form the core, and three kinds of skirt plate are doubled into six
    /// round it. They belong to the pelvis, so they do not follow the thighs when the legs swing.
    /// </summary>
    private static Solid Pelvis()
    {
        // Scale comes before the additions and so squeezes the waist alone: a radius of 1.6
        // becomes 1.68 across and 1.44 deep.
        var pelvis = Lathe(Frame, 12, (1.6f, 9.3f), (1.45f, 9.55f), (1.6f, 9.8f), (1.45f, 10.05f), (1.55f, 10.4f)).Scale(1.05f, 1, .9f);
        pelvis.Add(SymHull(Deep, .1f, new(1.75f, 9.6f, 1.2f), new(1.75f, 9.6f, -1.3f), new(1.3f, 8.3f, 1.1f), new(1.3f, 8.3f, -1.2f), new(.5f, 7.3f, .7f), new(.5f, 7.3f, -.7f), new(.7f, 9.6f, 1.7f)));
        var tongue = SymHull(Yellow, .05f, new(.5f, 9.7f, 1.75f), new(.6f, 9.2f, 2.0f), new(.35f, 7.6f, 1.85f), new(.45f, 9.6f, 1.2f), new(.3f, 7.7f, 1.3f));
        // The hip hubs sit at height 8.6, the same as the thigh's pivot in Build; the front plates
        // begin at x .65, just clear of the tongue's .6.
        pelvis.Add(tongue.Seam(new(0, 0, 1), Up, .5f, .06f, Deep), Hub(Paints, .9f, 1.1f, new(1.1f, 8.6f, 0), 6).Both());
        var front = Hull(Green, .08f,
            new(.65f, 9.7f, 1.4f), new(2.2f, 9.75f, 1.25f), new(.7f, 7.5f, 2.2f), new(2.2f, 7.4f, 2.1f), new(2.6f, 8.4f, 1.6f), new(.7f, 9.6f, 1.0f),
            new(2.1f, 9.6f, .9f), new(.75f, 7.6f, 1.85f), new(2.15f, 7.5f, 1.8f), new(2.5f, 8.4f, 1.3f));
        front.Plate(new(.1f, .3f, 1), .2f, .09f);
        var side = Hull(Green, .09f,
            new(2.3f, 9.8f, 1.2f), new(2.3f, 9.8f, -1.3f), new(3.2f, 9.0f, 1.3f), new(3.2f, 9.0f, -1.5f), new(3.4f, 6.8f, .9f), new(3.4f, 6.8f, -1.3f), new(2.5f, 8.9f, 1.1f), new(2.5f, 8.9f, -1.3f), new(3.1f, 6.8f, .8f), new(3.1f, 6.8f, -1.2f));
        side.Plate(Outward, .24f, .12f, Sand).Stripes(Outward, .22f, .5f, Deep);
        var rear = Hull(Deep, .08f,
            new(.2f, 9.7f, -1.3f), new(2.1f, 9.75f, -1.2f), new(.3f, 7.3f, -2.2f), new(2.1f, 7.1f, -2.2f), new(2.4f, 8.4f, -1.7f), new(.25f, 9.5f, -.9f), new(2.0f, 9.5f, -.8f), new(.35f, 7.4f, -1.8f), new(2.0f, 7.2f, -1.8f));
        rear.Plate(new(0, .35f, -1), .2f, .1f, Green);
        return pelvis.Add(front.Both(), side.Both(), rear.Both());
    }

    /// <summary>
    /// One hull makes the shield, and plates, seam and bolts are laid on it before the whole is
    /// shifted.
    /// </summary>
    private static Solid Shoulder()
    {
        // A shield as tall as the chest, with cut corners and a bolted rim.
        var shoulder = Hull(Green, .14f,
            new(3.5f, 15.6f, 1.5f), new(3.5f, 15.6f, -1.6f), new(5.6f, 16.2f, 1.7f), new(5.6f, 16.2f, -1.8f), new(6.5f, 15.3f, 2.1f), new(6.5f, 15.3f, -2.2f),
            new(6.7f, 12.7f, 1.9f), new(6.7f, 12.7f, -2.0f), new(6.3f, 11.8f, 1.2f), new(6.3f, 11.8f, -1.3f), new(5.4f, 12.2f, 1.5f), new(5.4f, 12.2f, -1.6f), new(3.7f, 14.2f, 1.8f), new(3.7f, 14.2f, -1.9f));
        shoulder.Plate(new(1, -.05f, 0), .3f, .14f, Deep).Plate(new(.1f, 0, 1), .2f, .08f).Plate(new(.1f, 0, -1), .2f, .08f);
        shoulder.Seam(new(-.3f, 1, 0), Outward, .72f, .06f, Yellow);
        foreach (float z in new[] { -1.2f, 1.2f })
        {
            // RotZ(-90) turns a bolt's axis from y to +x so that its head faces out. At x 6.74 it
            // lies just past the shield's outermost corners at 6.7.
            foreach (float y in new[] { 13.0f, 15.0f }) shoulder.Add(Lathe(Steel, 6, (.2f, 0), (.2f, .08f), (.14f, .13f), (0, .13f)).RotZ(-90).Move(6.74f, y, z));
        }
        // The shift of .2 towards the body comes last, so that the bolts travel with the shield.
        return shoulder.Move(-.2f, 0, 0);
    }

    /// <summary>
    /// An inner limb is lofted through three rings from bottom to top, with a boxy sleeve round it.
    /// The hub at 13.4 matches this part's own pivot and the one at 10.6 the forearm's, so the
    /// joints stay covered while the arm bends.
    /// </summary>
    private static Solid UpperArm()
    {
        var arm = Hub(Paints, .95f, 1.7f, new(3.7f, 13.4f, 0));
        arm.Add(Loft(Frame, Ring(4.7f, 10.4f, 0, 1.3f, 1.35f), Ring(4.7f, 11.8f, 0, 1.55f, 1.6f), Ring(4.6f, 13.2f, 0, 1.3f, 1.4f)));
        var plate = Hull(Sand, .08f,
            new(3.9f, 12.8f, 1.0f), new(5.6f, 12.8f, .95f), new(5.6f, 12.8f, -1.0f), new(3.9f, 12.8f, -1.05f), new(3.9f, 11.3f, 1.05f), new(5.65f, 11.2f, 1.0f), new(5.65f, 11.2f, -1.05f), new(3.9f, 11.3f, -1.1f));
        plate.Seam(Ahead, Up, .5f, .05f).Seam(Behind, Up, .5f, .05f);
        return arm.Add(plate, Hub(Paints, .8f, 1.7f, new(3.85f, 10.6f, 0)));
    }

    /// <summary>
    /// Layers go from the inside out: lofted limb, guard, yellow cuff and shield. The shield runs
    /// from y 11.6 to 6.7, past both the elbow at 10.6 and the wrist at 7.2, so it swings beyond
    /// the joints when the forearm turns.
    /// </summary>
    private static Solid Forearm()
    {
        var arm = Loft(Frame, Ring(4.8f, 7.1f, 0, 1.1f, 1.15f), Ring(4.75f, 9, 0, 1.5f, 1.5f), Ring(4.7f, 10.7f, 0, 1.2f, 1.25f));
        var guard = Hull(Green, .11f,
            new(3.8f, 10.2f, 1.2f), new(5.8f, 10.3f, 1.15f), new(5.9f, 10.5f, -1.3f), new(3.8f, 10.3f, -1.3f), new(3.6f, 9.4f, 1.5f), new(6.1f, 9.4f, 1.4f),
            new(6.2f, 9.5f, -1.6f), new(3.6f, 9.4f, -1.6f), new(3.85f, 7.3f, 1.15f), new(5.8f, 7.3f, 1.1f), new(5.8f, 7.3f, -1.2f), new(3.85f, 7.3f, -1.2f));
        guard.Plate(new(0, -.1f, 1), .2f, .09f).Vent(new(0, -.1f, -1), .26f, .2f, 4, Dark, Frame).Seam(new(-1, -.1f, 0), Up, .5f);
        var cuff = Hull(Yellow, .05f,
            new(3.75f, 7.7f, 1.2f), new(5.9f, 7.7f, 1.15f), new(5.9f, 7.7f, -1.25f), new(3.75f, 7.7f, -1.25f), new(3.8f, 7.15f, 1.2f), new(5.85f, 7.15f, 1.15f), new(5.85f, 7.15f, -1.25f), new(3.8f, 7.15f, -1.25f));

        // A small shield, wider than the arm.
        var shield = Hull(Deep, .08f,
            new(6.15f, 11.6f, .9f), new(6.15f, 11.6f, -1.1f), new(6.2f, 10.6f, 1.8f), new(6.2f, 10.6f, -2.0f), new(6.15f, 7.9f, 1.7f), new(6.15f, 7.9f, -1.9f), new(6.05f, 6.7f, .7f), new(6.05f, 6.7f, -.9f),
            new(6.6f, 11.0f, .7f), new(6.6f, 11.0f, -.9f), new(6.65f, 7.6f, .8f), new(6.65f, 7.6f, -1.0f));
        shield.Plate(Outward, .22f, .08f, Sand);
        // The wrist ring is already at its height in the profile, so it needs just the move to x
        // 4.8, where the hand sits.
        return arm.Add(guard, cuff, shield, Lathe(Steel, 12, (.7f, 7.0f), (.85f, 7.08f), (.85f, 7.4f), (.7f, 7.5f)).Move(4.8f, 0, 0));
    }

    /// <summary>A cannon with six barrels and a drum; it looks to +z, the wrist is at the origin.</summary>
    private static Solid Gun()
    {
        // Height of the axis that the six barrels and their three clamps share; both loops use it,
        // so the cluster moves as one. Build later turns the gun by RotX(90), which points it down
        // along the hanging arm.
        const float barrel = 1.2f;
        var gun = Box(Dark, .04f, -.2f, .15f, .6f, .36f, 1.5f, .5f);
        var body = SymHull(Green, .09f, new(.55f, .75f, -1.6f), new(.55f, .7f, 2.4f), new(.6f, 1.8f, -1.8f), new(.55f, 1.9f, 2.2f), new(.3f, 2.1f, -1.0f));
        gun.Add(body.Plate(Outward, .18f, .08f, Sand).Plate(-Outward, .18f, .08f, Sand).Vent(Up, .14f, .1f, 5, Dark, Frame));
        // RotZ(90) lays the drum across the gun with its length towards -x, and the move by .55,
        // half of its 1.1, centres it.
        gun.Add(Lathe(Deep, 14, (0, 0), (.85f, 0), (.95f, .1f), (.95f, 1.0f), (.85f, 1.1f), (0, 1.1f)).RotZ(90).Move(.55f, .35f, -.4f));
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            // Six barrels on a circle of .34 have their centres .34 apart, and they are .26 thick,
            // so .08 stays free between neighbours. The profile turns back from 3.4 to 3.2 to
            // hollow the muzzle.
            gun.Add(Lathe(Steel, 8, (.13f, 0), (.13f, 3.35f), (.08f, 3.4f), (.07f, 3.2f), (0, 3.2f)).RotX(90).Move(cos * .34f, barrel + sin * .34f, 2.4f));
        }
        // Comparing with 4 is exact here, since z comes straight from the literals and 4 has an
        // exact float value; it marks the middle clamp in yellow.
        foreach (float z in new[] { 2.5f, 4.0f, 5.2f }) gun.Add(Lathe(z == 4 ? Yellow : Frame, 14, (.3f, 0), (.52f, 0), (.56f, .05f), (.56f, .25f), (.52f, .3f), (.3f, .3f)).RotX(90).Move(0, barrel, z));
        return gun.Add(Box(Dark, .05f, 0, .2f, 1.7f, .5f, 1.1f, .6f));
    }

    /// <summary>
    /// Built like the upper arm: lofted limb, sleeve and a hub for the next joint. The hub's height
    /// of 5.2 is the shin's pivot, so the two must change together.
    /// </summary>
    private static Solid Thigh()
    {
        var leg = Loft(Frame, Ring(2.0f, 5.0f, 0, 1.3f, 1.4f), Ring(1.95f, 6.8f, 0, 1.8f, 1.9f), Ring(1.85f, 8.7f, 0, 1.5f, 1.6f));
        var plate = Hull(Sand, .1f,
            new(1.0f, 8.2f, 1.1f), new(2.9f, 8.3f, 1.1f), new(2.95f, 8.3f, -1.2f), new(1.0f, 8.2f, -1.2f), new(.9f, 7.2f, 1.4f), new(3.1f, 7.3f, 1.3f),
            new(3.1f, 7.3f, -1.4f), new(.9f, 7.2f, -1.4f), new(1.1f, 5.6f, 1.15f), new(2.9f, 5.5f, 1.1f), new(2.9f, 5.6f, -1.1f), new(1.1f, 5.7f, -1.1f));
        plate.Seam(Ahead, Up, .5f, .05f).Plate(Outward, .24f, .1f, Green).Seam(Behind, Up, .5f, .05f);
        return leg.Add(plate, Hub(Paints, .9f, 2.0f, new(1.0f, 5.2f, 0)));
    }

    /// <summary>
    /// The tower widens from 1.7 at the top to about 3.05 at the bottom. The knee plate spans y 5.9
    /// to 4, across the joint at 5.2, but it belongs to the shin and so swings with it.
    /// </summary>
    private static Solid Shin()
    {
        // A tower that flares towards the ground.
        var leg = Loft(Frame, Ring(2.15f, 1.2f, 0, 1.3f, 1.4f), Ring(2.1f, 3, 0, 1.7f, 1.8f), Ring(2.0f, 5.1f, 0, 1.2f, 1.3f));
        var tower = Hull(Green, .12f,
            new(1.2f, 4.9f, 1.1f), new(2.9f, 4.9f, 1.1f), new(3.0f, 4.8f, -1.3f), new(1.1f, 4.8f, -1.3f), new(.85f, 3.6f, 1.4f), new(3.4f, 3.6f, 1.35f), new(3.5f, 3.5f, -1.8f), new(.8f, 3.5f, -1.8f),
            new(.75f, 1.7f, 1.6f), new(3.6f, 1.7f, 1.55f), new(3.75f, 1.4f, -2.1f), new(.7f, 1.4f, -2.1f));
        tower.Plate(new(1, .1f, 0), .28f, .12f, Deep).Plate(new(0, .1f, 1), .2f, .08f).Vent(new(0, .1f, -1), .3f, .2f, 4, Dark, Frame).Seam(new(-1, .1f, 0), Up, .5f, .05f);
        var knee = Hull(Deep, .08f,
            new(1.3f, 5.9f, 1.0f), new(2.8f, 5.9f, 1.0f), new(1.1f, 5.2f, 1.4f), new(3.0f, 5.2f, 1.4f), new(1.4f, 4.0f, 1.6f), new(2.7f, 4.0f, 1.6f), new(1.5f, 5.6f, 1.9f), new(2.6f, 5.6f, 1.9f), new(1.5f, 4.6f, 2.1f), new(2.6f, 4.6f, 2.1f), new(1.4f, 5.4f, .5f), new(2.7f, 5.4f, .5f));
        knee.Plate(Ahead, .14f, .08f, Yellow);
        // The band repeats the tower's lower outline a little larger, 3.8 against 3.75 at the
        // outer rear corner, so that it shows instead of sinking into the green.
        var band = Hull(Yellow, .05f,
            new(.72f, 1.95f, 1.62f), new(3.64f, 1.95f, 1.58f), new(3.74f, 1.8f, -2.08f), new(.70f, 1.8f, -2.08f), new(.72f, 1.55f, 1.66f), new(3.68f, 1.55f, 1.62f), new(3.80f, 1.4f, -2.15f), new(.66f, 1.4f, -2.15f));
        return leg.Add(tower, knee, band);
    }

    /// <summary>
    /// Ankle hub, upper shell, toe cap and sole are stacked from the joint down. The flames are not
    /// part of this solid; FootFlames makes them for the same nozzle positions.
    /// </summary>
    private static Solid Foot()
    {
        var foot = Hub(Paints, .7f, 1.6f, new(1.35f, 1.3f, 0), 6);
        foot.Add(Hull(Deep, .1f,
            new(1.1f, 1.5f, .9f), new(3.2f, 1.5f, .9f), new(.8f, .4f, 1.2f), new(3.5f, .4f, 1.2f), new(1.0f, .35f, 3.2f), new(3.3f, .35f, 3.2f), new(1.2f, .95f, 2.9f), new(3.1f, .95f, 2.9f),
            new(.8f, .35f, -1.6f), new(3.5f, .35f, -1.6f), new(1.1f, 1.2f, -1.4f), new(3.2f, 1.2f, -1.4f)).Plate(new(0, .9f, .4f), .2f, .08f, Green));
        foot.Add(Hull(Yellow, .05f, new(.95f, .08f, 2.9f), new(3.35f, .08f, 2.9f), new(1.15f, .08f, 3.6f), new(3.15f, .08f, 3.6f), new(1.0f, .8f, 2.95f), new(3.3f, .8f, 2.95f), new(1.2f, .5f, 3.5f), new(3.1f, .5f, 3.5f)));

        // The sole: a slab with four nozzles, which is what the player sees.
        foot.Add(Hull(Dark, .06f, new(.75f, 0, -1.7f), new(3.55f, 0, -1.7f), new(.75f, 0, 2.9f), new(3.55f, 0, 2.9f), new(.75f, .42f, -1.7f), new(3.55f, .42f, -1.7f), new(.75f, .42f, 2.9f), new(3.55f, .42f, 2.9f)));
        // The limit of .97 lights faces that look almost straight down and leaves the sloping
        // walls in steel. The lips reach .14 below the sole's underside at y 0.
        foreach (var (x, z) in Soles) foot.Add(Lathe(Steel, 10, (0, .04f), (.26f, .04f), (.34f, -.14f), (.44f, -.14f), (.44f, .1f)).Repaint(-Up, Light, .97f).Move(x, 0, z));
        return foot.Add(Box(Green, .04f, 2.15f, -.05f, 1.95f, 2.0f, .18f, .9f));
    }

    /// <summary>
    /// Nozzle positions in x and z, shared by Foot and FootFlames so that a flame cannot drift from
    /// its nozzle. The x values lie evenly about 2.15, the foot's pivot.
    /// </summary>
    private static readonly (float X, float Z)[] Soles = [(1.45f, -.9f), (2.85f, -.9f), (1.45f, .55f), (2.85f, .55f)];

    /// <summary>
    /// Makes the flames as a separate solid, since Build passes them beside the foot's shape. They
    /// start at y -.1, just inside the nozzle lips at -.14.
    /// </summary>
    private static Solid FootFlames()
    {
        var flames = new Solid();
        foreach (var (x, z) in Soles) flames.Add(Flame(Paints, .22f, 1.1f).Move(x, -.1f, z));
        return flames;
    }

    /// <summary>
    /// The box and its vents lie on the centre line. A mortar and its bracket are made once at x
    /// 1.95 and doubled.
    /// </summary>
    private static Solid Pack()
    {
        var pack = SymHull(Green, .14f,
            new(2.3f, 15.2f, -1.6f), new(2.6f, 14.6f, -3.0f), new(1.8f, 15.3f, -3.0f), new(2.6f, 11.6f, -1.6f), new(2.6f, 11.8f, -3.1f), new(2.0f, 10.9f, -1.8f), new(2.0f, 11.1f, -2.9f), new(2.2f, 13.4f, -3.5f));
        pack.Plate(Behind, .3f, .12f, Deep).Vent(new(0, 1, -.1f), .3f, .25f, 4, Dark, Frame);

        // Two mortars over the shoulders.
        var mortar = Lathe(Deep, 12, (0, 0), (.62f, 0), (.70f, .1f), (.70f, 1.7f), (.55f, 1.8f), (.55f, 3.6f), (.68f, 3.65f), (.68f, 4.1f), (.60f, 4.2f), (.40f, 4.2f), (.36f, 3.7f), (0, 3.7f));
        mortar.Add(Lathe(Yellow, 12, (.5f, 3.7f), (.70f, 3.72f), (.70f, 3.95f), (.5f, 3.97f)));
        // The result is not kept, so this line relies on the calls changing the mortar itself. A
        // turn of 66 degrees leaves the tube 24 above level, pointing ahead; from its base at y
        // 16.3 and z -2.9 the muzzle comes to about y 18 and z .9. The turn precedes the move so
        // that it pivots on the base.
        mortar.RotX(66).Move(1.95f, 16.3f, -2.9f);
        return pack.Add(mortar.Both(), Box(Frame, .1f, 1.95f, 15.5f, -2.3f, .9f, 1.4f, 1.1f).Both());
    }

    /// <summary>
    /// Feet of the two barrels on one half of the back, read by Jet and JetFlames alike. Their x
    /// values average 1.65, the pivot of the jet in Build.
    /// </summary>
    private static readonly (float X, float Y, float Z)[] Barrels = [(.95f, 10.6f, -4.0f), (2.35f, 10.9f, -3.9f)];

    private static Solid Jet()
    {
        // Two barrels side by side on each half of the back.
        var jet = new Solid();
        foreach (var (x, y, z) in Barrels)
        {
            // The hot colour goes on before the barrel is added, so it stays within the bell. The
            // bell's top at 1.3 overlaps the barrel's start at 1.2, which hides the joint.
            var bell = Lathe(Steel, 14, (0, .85f), (.40f, .85f), (.60f, .05f), (.68f, 0), (.70f, .14f), (.58f, .95f), (.5f, 1.3f)).Repaint(-Up, Paints.Hot, .93f);
            var barrel = Lathe(Sand, 12, (.5f, 1.2f), (.66f, 1.3f), (.70f, 1.45f), (.70f, 3.9f), (.5f, 4.5f), (.2f, 4.7f), (0, 4.7f));
            barrel.Add(Lathe(Yellow, 12, (.6f, 1.6f), (.74f, 1.62f), (.74f, 1.9f), (.6f, 1.92f)), Lathe(Deep, 12, (.6f, 3.2f), (.75f, 3.22f), (.75f, 3.6f), (.6f, 3.62f)));
            jet.Add(bell.Add(barrel).Move(x, y, z));
        }
        // The crossbeam is placed once, after the loop, and ties both barrels together.
        return jet.Add(Box(Frame, .08f, 1.6f, 13.2f, -3.6f, 2.4f, .7f, .7f));
    }

    /// <summary>
    /// Repeats the walk over Barrels and sets each flame .1 above the foot of its bell, so that it
    /// begins within the mouth.
    /// </summary>
    private static Solid JetFlames()
    {
        var flames = new Solid();
        foreach (var (x, y, z) in Barrels) flames.Add(Flame(Paints, .46f, 5.6f).Move(x, y + .1f, z));
        return flames;
    }

    /// <summary>
    /// The panel is drawn flat in the xy plane with its hinge near the origin, then swung and put
    /// in place.
    /// </summary>
    private static Solid Wing()
    {
        // A stabiliser like an open door.
        var wing = Extrude(Green, .34f, .09f, new(.1f, -1.5f), new(2.9f, -2.4f), new(4.4f, -1.7f), new(4.6f, 1.2f), new(3.7f, 2.1f), new(.1f, 1.3f));
        wing.Plate(Behind, .3f, .08f, Deep).Plate(Ahead, .3f, .08f, Deep);
        // The yellow edge is .42 thick against the panel's .34, so it stands out by .04 on either
        // face.
        wing.Add(Extrude(Yellow, .42f, .05f, new(4.0f, -1.9f), new(4.5f, -1.66f), new(4.7f, 1.25f), new(4.2f, 1.7f)));
        // The turn comes before the move so that the panel swings about its hinge: 24 degrees
        // carry the outer edge, 4.6 away, about 1.9 to the rear.
        return wing.Add(Hub(Paints, .45f, .8f, new(-.3f, 0, 0), 8)).RotY(24).Move(2.9f, 13.4f, -3.0f);
    }
}
