/*
 * Models one robot as solids built from hulls, lathes, lofts and extrusions, and joins them into a
 * rig. Build calls one method per body part, pairs each result with a pivot point, adds flames
 * where there are jets, and letters the finished rig. Part methods return their solid in
 * whole-robot coordinates, with y up, +z ahead and x outwards from the middle; Gun and the shared
 * Hand stay at the wrist's origin until Build moves them. A change to a joint therefore touches
 * two places: the pivot in Build and the geometry that surrounds it.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Robots.RobotParts;

namespace Tarvik.Content.Models.Robots;

/// <summary>
/// The first robot: balanced. Long wedges that sweep back and end in a cut tip; pale shells over dark plates over a bare
/// frame. From behind: two nacelles between four blades.
/// </summary>
internal static class StandardRobot
{
    /// <summary>
    /// Must stay above the fields below. Static initialisers run in the order they are written, so
    /// a field that reads Paints before it is set would meet null, and the type would fail to
    /// initialise.
    /// </summary>
    private static readonly RobotPaints Paints = RobotPaints.Standard;
    private static readonly Paint Shell = Paints.Shell;
    private static readonly Paint Under = Paints.Under;
    private static readonly Paint Accent = Paints.Accent;
    /// <summary>
    /// The shell colour on a plain surface layer, without painted joints. The head uses it where
    /// the armour pattern would be too coarse for the size of the pieces.
    /// </summary>
    private static readonly Paint Small = Paints.Small;
    private static readonly Paint Light = Paints.Light;

    /// <summary>
    /// Runs in two stages. The body description takes a single solid for shoulder, arm, leg and
    /// wing, and ToRig turns it into a rig with separate joints for the two sides. Lettering that
    /// differs between the sides has to wait for that second stage.
    /// </summary>
    public static Rig Build()
    {
        // The first vector of a part is the point it turns about, in the same coordinates as its
        // geometry. Thigh turns at y = 9.1, the height of the hip hub in Pelvis; Shin at 5.5, the
        // height of the knee hub in Thigh; Forearm at 11, the height of the elbow hub in UpperArm.
        // Move a hub and its pivot together, or the limb swings about a point outside its joint.
        // The gun is turned by RotX(90) so that its barrel, modelled along +z, points down along
        // the hanging arm.
        var rig = new RobotBody
        {
            Pelvis = new(new(0, 10.3f, 0), Pelvis()),
            Chest = new(new(0, 11, 0), Chest()),
            Head = new(new(0, 15.1f, 0), Head()),
            Pack = new(new(0, 13.5f, -1.2f), Pack()),
            Jet = new(new(1.45f, 10.9f, -2.75f), Jet(), Flame(Paints, .62f, 7.5f).Move(1.45f, 11, -2.75f)),
            Wing = new(new(1.5f, 14.6f, -2.2f), Wing()),
            Shoulder = new(new(2.9f, 14.2f, 0), Shoulder()),
            UpperArm = new(new(3.7f, 13.8f, 0), UpperArm()),
            Forearm = new(new(4.05f, 11, 0), Forearm()),
            Fist = new(new(4.1f, 7.9f, 0), Hand(Shell, 1).Move(4.4f, 7.9f, 0)),
            OpenHand = new(new(4.1f, 7.9f, 0), Hand(Shell, .25f).Move(4.1f, 7.9f, 0)),
            Gun = Gun().RotX(90).Move(4.1f, 7.9f, 0),
            Thigh = new(new(1.35f, 9.1f, 0), Thigh()),
            Shin = new(new(1.55f, 5.5f, 0), Shin(), Flame(Paints, .26f, 1.7f).Move(1.65f, 3.1f, -2.05f)),
            Foot = new(new(1.65f, 1.5f, 0), Foot(), Flame(Paints, .3f, 1.5f).Move(1.67f, -.05f, .1f)),
            Flight = new()
            {
                ["BASSIN"] = new(46, 0, 0),
                ["TORSE"] = new(-4, -5, -4),
                ["TETE"] = new(-36, 5, 3),
                ["EPAULED"] = new(0, 0, 14),
                ["BRASD"] = new(-34, 0, 50),
                ["AVBRASD"] = new(-66, 0, -28),
                ["POIGNETD"] = new(-90, 0, 0),
                ["EPAULEG"] = new(0, 0, -8),
                ["BRASG"] = new(34, 0, -40),
                ["AVBRASG"] = new(-40, 0, 14),
                ["MAING"] = new(-14, 0, 0),
                ["TUYD"] = new(4, 0, 5),
                ["TUYG"] = new(4, 0, -5),
                ["CUISSED"] = new(6, 0, 10),
                ["JAMBED"] = new(14, 0, -3),
                ["PIEDD"] = new(24, 0, 0),
                ["CUISSEG"] = new(-50, 0, -10),
                ["JAMBEG"] = new(78, 0, 4),
                ["PIEDG"] = new(18, 0, 0),
            },
        }.ToRig("heros1");
        // Decal changes the shape in place, so its result is not needed. The vector names the side
        // to letter and has to follow the geometry: (.1, .75, .65) is also the direction of the
        // breast plate's seam in Chest.
        rig["TORSE"].Shape.Decal(new(.1f, .75f, .65f), Accent, "07", .34f, .06f, .1f);
        // The shoulders carry different texts, which is possible because the rig holds a shape for
        // each side by now.
        rig["EPAULED"].Shape.Decal(Ahead, Under, "AR", .55f, .10f);
        rig["EPAULEG"].Shape.Decal(Ahead, Under, "07", .62f, .11f);
        // The lettering takes the shell colour because the outer plate of the calf is painted
        // Under; on a shell-coloured plate it would vanish. The other leg is a mirror image, so
        // its outer side is found with -Outward.
        rig["JAMBED"].Shape.Decal(Outward, Shell, "07", .55f, .10f);
        rig["JAMBEG"].Shape.Decal(-Outward, Shell, "07", .55f, .10f);
        // Uses the direction of the shell-coloured plate in Pack, (0, .4, -1). Tilt that plate and
        // this vector has to follow.
        rig["DOS"].Shape.Decal(new(0, .4f, -1), Under, "AR-07", .2f, .04f, -.38f, .2f);
        return rig;
    }

    /// <summary>
    /// Lays plates over a dark core. Breast, flank, back and collar are modelled for positive x,
    /// given their seams and vents, and then doubled by Both, so that the details appear on both
    /// sides. Details added after Both would have to be placed for each side by hand.
    /// </summary>
    private static Solid Chest()
    {
        // SymHull takes the points of one half and supplies the other. This core reaches x = 2.35
        // and z = .95, less than the breast plates at 2.85 and 2.42, so it shows as dark frame in
        // the gaps between plates.
        var chest = SymHull(Frame, .12f,
            new(1.15f, 11, .75f), new(1.05f, 11, -.8f), new(2.35f, 13.9f, .95f), new(2.35f, 13.9f, -1.1f), new(1.9f, 14.9f, .6f), new(1.9f, 14.9f, -.9f));

        // Breast plates: the ridge climbs outwards and the underside is cut back, so that the light breaks in three.
        var breast = Hull(Shell, .07f,
            new(.5f, 14.95f, 1.05f), new(2.15f, 15.0f, .7f), new(2.75f, 14.55f, .75f), new(.55f, 13.95f, 2.28f), new(1.95f, 14.35f, 1.95f),
            new(2.85f, 14.2f, 1.1f), new(.55f, 13.15f, 2.42f), new(1.85f, 13.65f, 2.08f), new(2.8f, 13.55f, 1.2f), new(.5f, 12.55f, 1.6f),
            new(1.7f, 12.95f, 1.35f), new(.5f, 14.6f, .2f), new(2.5f, 14.5f, .2f), new(2.6f, 13.4f, .2f), new(.5f, 12.7f, .2f));
        breast.Seam(new(.1f, .75f, .65f), Outward, .62f);
        breast.Plate(new(.2f, .05f, 1), .13f, .06f);
        breast.Vent(new(.05f, -.75f, .6f), .10f, .16f, 4, Dark, Steel.Dim(.6f));
        breast.Vent(new(.8f, 0, .6f), .12f, .15f, 4, Dark, Frame);

        var flank = Hull(Under, .07f,
            new(.65f, 12.75f, 1.45f), new(2.2f, 12.95f, 1.15f), new(2.3f, 13.1f, -.5f), new(1.55f, 11.35f, .85f),
            new(1.5f, 11.35f, -.5f), new(.7f, 11.5f, 1.25f), new(.6f, 12.7f, 0));
        flank.Vent(new(.35f, -.3f, .9f), .13f, .16f, 3, Dark, Frame);

        var back = Hull(Shell, .08f,
            new(.2f, 14.95f, -1.0f), new(2.2f, 14.9f, -.9f), new(2.7f, 13.7f, -.9f), new(1.9f, 12.0f, -.9f), new(.2f, 11.8f, -.9f),
            new(.2f, 14.3f, -1.55f), new(2.0f, 14.2f, -1.5f), new(1.7f, 12.5f, -1.35f), new(.2f, 12.4f, -1.45f));
        back.Groove(Behind, .14f);

        var collar = Hull(Under, .07f,
            new(.72f, 15.0f, 1.15f), new(1.95f, 14.85f, .9f), new(2.1f, 14.85f, -1.1f), new(.7f, 15.75f, .55f),
            new(1.35f, 15.75f, .2f), new(1.5f, 16.15f, -1.15f), new(.85f, 16.2f, -1.2f), new(.7f, 14.9f, -1.2f));
        // Tints the faces that look up and slightly outwards, which gives the collar a coloured
        // rim without a further solid.
        collar.Repaint(new(.3f, 1, 0), Accent, .86f);
        chest.Add(breast.Both(), flank.Both(), back.Both(), collar.Both());

        // The keel with the reactor, a glowing chevron set in a dark one.
        chest.Add(SymHull(Under, .07f,
            new(.42f, 15.05f, 1.0f), new(.62f, 14.15f, 2.25f), new(.58f, 13.2f, 2.55f), new(.12f, 12.0f, 2.15f), new(.4f, 15, .2f), new(.3f, 12.2f, .4f)));
        // Leans a flat outline against the sloping front of the keel. At y = 13.4 a point moves
        // ahead by 2.5; at 14.02 by about 2.31, and at 12.85 by about 2.67. The slope of .30
        // follows the keel's own front edge, which runs from z = 2.25 at y = 14.15 to 2.55 at
        // 13.2. Reshape the keel and these numbers must change too.
        Vector3 OntoKeel(Vector3 p) => p with { Z = p.Z + 2.5f - (p.Y - 13.4f) * .30f };
        // Extruded, not hulled, because the outline has a notch at (0, 13.72) that a convex hull
        // would fill. It is warped before it joins the chest, since the warp would otherwise shift
        // the whole torso.
        chest.Add(Extrude(Dark, .24f, .04f, new(-.44f, 14.02f), new(-.3f, 13.35f), new(0, 12.85f), new(.3f, 13.35f), new(.44f, 14.02f), new(0, 13.72f)).Warp(OntoKeel));
        // Smaller in outline than the dark chevron but thicker, .30 against .24, so that it shows
        // in front of it with a dark border around it.
        chest.Add(Extrude(Light, .30f, .03f, new(-.31f, 13.86f), new(-.21f, 13.38f), new(0, 13.02f), new(.21f, 13.38f), new(.31f, 13.86f), new(0, 13.6f)).Warp(OntoKeel));

        // The belly: three overlapping bands.
        for (int i = 0; i < 3; i++)
        {
            // The bands start at y = 12.15, 11.63 and 11.11. In front a band reaches down .56
            // while the step is .52, so it overlaps the next by .04. Raise the step above .56 and
            // a gap opens across the belly.
            float y = 12.15f - i * .52f;
            float width = .95f - i * .07f;
            chest.Add(SymHull(i == 1 ? Under : Frame, .06f,
                new(width, y, 1.1f - i * .06f), new(width * .55f, y, 1.5f - i * .08f), new(width * .92f, y - .5f, 1.12f - i * .06f),
                new(width * .4f, y - .56f, 1.52f - i * .08f), new(width, y, 0), new(width * .9f, y - .5f, 0)));
        }
        // The neck belongs to the chest and stays still when the head turns about y = 15.1.
        chest.Add(Lathe(Frame, 10, (.72f, 15.0f), (.72f, 15.25f), (.62f, 15.4f), (.7f, 15.5f), (.6f, 15.7f)));
        // The hub runs from x = 2.2 to 3.4, across the shoulder's pivot at x = 2.9, and so fills
        // the gap between torso and shoulder armour.
        return chest.Add(Hub(Paints, .85f, 1.2f, new(2.2f, 14.0f, 0), 8).Both());
    }

    /// <summary>
    /// Works from the hood inwards and then out again: the mask fills the opening, brow, eyes and
    /// cheeks are built on one side and doubled, and mouth, crest and gem sit on the middle line
    /// and are added once.
    /// </summary>
    private static Solid Head()
    {
        // A hood swept back into a tail, a brow like a beak, narrow eyes in a black mask, cheek guards as a frame.
        var head = SymHull(Small, .06f,
            new(.16f, 17.34f, .45f), new(.20f, 17.42f, -.55f), new(.16f, 17.05f, -1.5f), new(.12f, 17.02f, 1.08f), new(.52f, 17.04f, .80f), new(.75f, 16.88f, .25f),
            new(.77f, 16.85f, -.65f), new(.77f, 16.45f, .1f), new(.72f, 16.1f, -.7f), new(.40f, 15.95f, -1.0f), new(.42f, 16.75f, -1.4f));
        // A seam goes to the side its vector names, even on a symmetrical hull, hence a second
        // call with x reversed. The mouth's vents below are paired for the same reason.
        head.Seam(new(.6f, .8f, 0), Ahead, .35f, .03f);
        head.Seam(new(-.6f, .8f, 0), Ahead, .35f, .03f);
        head.Vent(new(0, -.3f, -1), .10f, .1f, 4, Dark, Frame);

        head.Add(SymHull(Dark, .03f,
            new(.60f, 16.82f, .70f), new(.62f, 16.2f, .6f), new(.42f, 15.65f, .6f), new(0, 16.75f, 1.10f), new(0, 16.3f, 1.08f),
            new(.28f, 15.7f, .85f), new(.4f, 16.7f, 0), new(.4f, 15.7f, 0)));
        var brow = Hull(Small, .03f,
            new(0, 16.74f, 1.44f), new(.74f, 17.04f, .70f), new(.82f, 17.08f, .15f), new(0, 16.62f, 1.36f), new(.75f, 16.84f, .68f),
            new(.82f, 16.86f, .15f), new(.5f, 17.16f, .5f), new(0, 17.08f, 1.0f), new(0, 16.8f, .6f));
        // The first points stand slightly ahead of the mask, while the last two, at z = .9 and .7,
        // lie inside it. That anchors the eye, so no gap shows behind it from the side.
        var eye = Hull(Paints.Hot, .008f,
            new(.12f, 16.45f, 1.09f), new(.15f, 16.56f, 1.07f), new(.57f, 16.70f, .80f), new(.60f, 16.60f, .79f),
            new(.3f, 16.44f, 1.0f), new(.13f, 16.45f, .9f), new(.5f, 16.6f, .7f));
        var cheek = Hull(Under, .035f,
            new(.66f, 16.62f, .58f), new(.52f, 16.05f, 1.0f), new(.36f, 15.50f, 1.06f), new(.44f, 15.42f, .55f),
            new(.86f, 16.55f, -.1f), new(.82f, 15.95f, -.15f), new(.72f, 16.6f, .1f), new(.3f, 15.6f, .5f));
        cheek.Groove(new(.8f, 0, .6f), .08f, .025f);
        head.Add(brow.Both(), eye.Both(), cheek.Both());

        var mouth = SymHull(Small, .03f,
            new(0, 16.28f, 1.26f), new(.36f, 16.40f, .98f), new(.42f, 16.0f, .94f), new(0, 15.98f, 1.36f), new(.24f, 15.42f, 1.0f),
            new(0, 15.36f, 1.18f), new(.26f, 16.2f, .6f), new(.2f, 15.5f, .6f));
        mouth.Vent(new(.6f, 0, .8f), .055f, .05f, 3, Dark, Steel);
        mouth.Vent(new(-.6f, 0, .8f), .055f, .05f, 3, Dark, Steel);
        // Drawn as a side view: RotY(90) later turns its x into -z. The end at x = -1.15 becomes
        // the front at z = 1.15, and the one at 2.1 becomes the tail at z = -2.1.
        var crest = Extrude(Under, .13f, .04f,
            new(-1.15f, 16.98f), new(-.8f, 17.30f), new(-.1f, 17.54f), new(.9f, 17.60f), new(2.1f, 17.42f), new(1.5f, 17.1f), new(.6f, 17.1f));
        var gem = SymHull(Accent, .025f,
            new(.11f, 17.06f, 1.12f), new(0, 16.84f, 1.50f), new(.13f, 16.92f, 1.22f), new(0, 17.36f, 1.0f), new(.09f, 17.3f, .8f), new(.09f, 17.0f, .8f));
        head.Add(mouth, crest.RotY(90), gem);

        var ear = Lathe(Frame, 6, (0, 0), (.40f, 0), (.42f, .05f), (.36f, .24f), (.22f, .24f), (.20f, .18f), (0, .18f));
        // The order matters. The glowing faces are found while the lathe's axis still points up,
        // RotY(30) turns the hexagon about that axis, and only then does RotZ(-90) lay the axis
        // outwards.
        ear.Repaint(Up, Light, .97f).RotY(30).RotZ(-90).Move(.74f, 16.42f, -.25f);
        var blade = Extrude(Small, .10f, .035f,
            new(-.30f, 16.42f), new(.10f, 16.72f), new(.85f, 17.25f), new(2.25f, 17.98f), new(1.25f, 17.02f), new(.55f, 16.35f), new(.15f, 16.15f));
        blade.Seam(Ahead, new(1, .5f, 0), .62f, .03f, Accent).Seam(Behind, new(1, .5f, 0), .62f, .03f, Accent);
        // Sweeps the flat blade back, leans its top outwards about y = 16.4, and sets it beside
        // the head. The tip drawn at (2.25, 17.98) ends near (1.83, 17.80, -2.18). The seams come
        // first because their directions refer to the flat outline.
        blade.RotY(76).RotZ(-14, new(0, 16.4f, 0)).Move(.92f, 0, 0);
        return head.Add(ear.Both(), blade.Both());
    }

    /// <summary>
    /// The skirt plates at front, side and rear are part of this solid, so they keep still while
    /// the thighs swing beneath them. Leave room for that when changing their lower edges.
    /// </summary>
    private static Solid Pelvis()
    {
        // A lathe is round, so it is flattened afterwards: a radius of 1.15 becomes about 1.21
        // sideways and .98 from front to back.
        var pelvis = Lathe(Frame, 12, (1.15f, 10.1f), (1.0f, 10.3f), (1.12f, 10.5f), (.97f, 10.7f), (1.05f, 11.1f)).Scale(1.05f, 1, .85f);
        pelvis.Add(SymHull(Under, .08f,
            new(1.35f, 10.25f, .85f), new(1.35f, 10.25f, -.9f), new(.95f, 9.2f, .75f), new(.95f, 9.2f, -.8f), new(.35f, 8.3f, .5f),
            new(.35f, 8.3f, -.5f), new(.4f, 10.2f, 1.25f), new(.3f, 9.3f, 1.35f)).Groove(new(0, -.2f, 1), .1f));
        pelvis.Add(SymHull(Accent, .04f,
            new(.34f, 10.35f, 1.25f), new(.42f, 9.95f, 1.50f), new(.12f, 9.25f, 1.52f), new(.3f, 10.3f, .8f), new(.1f, 9.3f, .9f)));
        pelvis.Add(Hub(Paints, .72f, .9f, new(.85f, 9.1f, 0), 6).Both());

        var front = Hull(Shell, .06f,
            new(.48f, 10.3f, 1.05f), new(1.55f, 10.35f, .95f), new(.55f, 8.75f, 1.62f), new(1.6f, 8.2f, 1.55f), new(1.95f, 9.3f, 1.15f),
            new(.5f, 10.2f, .75f), new(1.5f, 10.2f, .65f), new(.6f, 8.8f, 1.36f), new(1.6f, 8.3f, 1.28f), new(1.9f, 9.3f, .9f));
        front.Plate(new(.1f, .3f, 1), .13f, .06f).Seam(new(.1f, .3f, 1), Up, .38f, .035f, Under);
        var side = Hull(Shell, .07f,
            new(1.75f, 10.35f, .75f), new(1.75f, 10.35f, -.85f), new(2.5f, 9.6f, .9f), new(2.5f, 9.6f, -1.05f), new(2.65f, 8.0f, .35f),
            new(2.7f, 7.6f, -.75f), new(1.9f, 9.5f, .8f), new(1.9f, 9.5f, -.9f), new(2.42f, 8.0f, .3f), new(2.42f, 7.7f, -.7f));
        side.Plate(Outward, .17f, .09f, Under);
        var rear = Hull(Under, .06f,
            new(.15f, 10.25f, -.95f), new(1.55f, 10.3f, -.85f), new(.25f, 8.7f, -1.75f), new(1.5f, 8.1f, -1.7f), new(1.8f, 9.2f, -1.3f),
            new(.2f, 10.1f, -.6f), new(1.5f, 10.1f, -.5f), new(.3f, 8.8f, -1.45f), new(1.5f, 8.2f, -1.42f));
        rear.Plate(new(0, .35f, -1), .15f, .07f, Shell);
        return pelvis.Add(front.Both(), side.Both(), rear.Both());
    }

    /// <summary>
    /// The points are written .26 too far out, and the last line draws the whole shoulder in. A
    /// point read off the finished model needs .26 added to its x before it is entered here.
    /// </summary>
    private static Solid Shoulder()
    {
        var shoulder = Hull(Shell, .10f,
            new(2.95f, 15.15f, 1.2f), new(2.95f, 15.15f, -1.25f), new(4.7f, 15.55f, 1.0f), new(4.8f, 15.6f, -1.25f), new(5.35f, 14.5f, 1.1f), new(5.45f, 14.5f, -1.45f),
            new(5.05f, 13.1f, .75f), new(5.1f, 13.0f, -1.0f), new(3.25f, 14.1f, 1.55f), new(3.25f, 14.1f, -1.6f), new(4.4f, 13.3f, 1.35f), new(4.4f, 13.2f, -1.45f));
        shoulder.Plate(new(.05f, .1f, 1), .16f, .06f).Plate(new(.05f, .1f, -1), .16f, .06f).Vent(new(1, -.3f, 0), .2f, .16f, 4, Dark, Frame);

        // The upper shell sweeps out and back into a cut tip.
        var wing = Hull(Under, .07f,
            new(2.75f, 15.42f, 1.0f), new(2.8f, 15.45f, -1.35f), new(4.85f, 15.95f, .95f), new(5.2f, 16.15f, -1.5f), new(5.75f, 15.25f, .6f), new(6.15f, 15.55f, -2.15f),
            new(5.6f, 14.95f, .65f), new(5.95f, 15.05f, -1.95f), new(2.8f, 15.1f, .95f), new(2.85f, 15.1f, -1.2f), new(4.7f, 15.45f, -1.2f));
        wing.Groove(new(-.1f, 1, 0), .16f);
        var edge = Hull(Accent, .04f,
            new(5.05f, 15.88f, .98f), new(5.45f, 15.98f, -1.3f), new(5.83f, 15.2f, .62f), new(6.12f, 15.4f, -1.5f),
            new(5.25f, 15.88f, .94f), new(5.62f, 15.95f, -1.3f), new(5.2f, 15.2f, .7f), new(5.5f, 15.3f, -1.3f));
        return shoulder.Add(wing, edge).Move(-.26f, 0, 0);
    }

    /// <summary>
    /// Carries the joints at both of its ends. The elbow hub runs from x = 3.38 to 4.73, so the
    /// forearm's pivot at 4.05 lies about in its middle.
    /// </summary>
    private static Solid UpperArm()
    {
        var arm = Hub(Paints, .72f, 1.5f, new(3.2f, 13.8f, 0));
        arm.Add(Loft(Frame, Ring(4.05f, 10.9f, 0, .95f, 1.0f), Ring(4.05f, 12.2f, 0, 1.15f, 1.2f), Ring(4.0f, 13.6f, 0, 1.0f, 1.1f)));
        var plate = Hull(Under, .07f,
            new(3.5f, 13.2f, .78f), new(4.85f, 13.2f, .72f), new(4.85f, 13.2f, -.75f), new(3.5f, 13.2f, -.8f), new(3.45f, 12.3f, .85f), new(4.95f, 12.2f, .8f),
            new(4.95f, 12.2f, -.85f), new(3.45f, 12.3f, -.85f), new(3.65f, 11.6f, .65f), new(4.7f, 11.45f, .6f), new(4.7f, 11.45f, -.65f), new(3.65f, 11.6f, -.65f));
        plate.Plate(Outward, .14f, .06f, Shell).Stripes(Outward, .10f, .34f, Accent).Seam(Ahead, Up, .62f).Seam(Behind, Up, .62f);
        return arm.Add(plate, Hub(Paints, .58f, 1.35f, new(3.38f, 11, 0)));
    }

    private static Solid Forearm()
    {
        var arm = Loft(Frame, Ring(4.1f, 7.8f, 0, .8f, .85f), Ring(4.08f, 9.5f, 0, 1.1f, 1.1f), Ring(4.05f, 11.1f, 0, .85f, .9f));
        var guard = Hull(Shell, .09f,
            new(3.42f, 10.55f, .8f), new(4.7f, 10.6f, .75f), new(4.8f, 10.8f, -.9f), new(3.45f, 10.7f, -.9f), new(3.25f, 9.9f, 1.0f), new(5.0f, 9.9f, .95f),
            new(5.1f, 10.0f, -1.15f), new(3.25f, 9.9f, -1.1f), new(3.55f, 8.1f, .7f), new(4.7f, 8.1f, .68f), new(4.7f, 8.1f, -.72f), new(3.55f, 8.1f, -.72f));
        guard.Plate(new(0, -.1f, 1), .15f, .06f).Seam(new(0, -.1f, 1), Up, .74f, .04f, Accent);
        guard.Vent(new(0, -.1f, -1), .2f, .14f, 5, Dark, Frame).Seam(new(-1, -.1f, 0), Up, .5f);
        arm.Add(guard, Lathe(Steel, 12, (.5f, 7.75f), (.62f, 7.82f), (.62f, 8.05f), (.5f, 8.12f)).Move(4.12f, 0, 0));

        // A blade that rises past the elbow.
        var blade = Hull(Under, .06f,
            new(4.92f, 10.3f, .75f), new(5.0f, 10.5f, -.95f), new(4.85f, 8.15f, .35f), new(4.85f, 8.0f, -.45f), new(5.35f, 10.2f, .45f), new(5.45f, 10.5f, -.85f),
            new(5.2f, 8.5f, .2f), new(5.2f, 8.4f, -.35f), new(5.3f, 12.0f, -1.5f), new(5.12f, 12.05f, -1.5f), new(5.0f, 11.0f, -1.35f));
        blade.Plate(Outward, .15f, .05f, Shell);
        var tip = Hull(Accent, .03f,
            new(4.88f, 8.35f, .40f), new(5.26f, 8.6f, .26f), new(4.88f, 7.85f, .36f), new(5.2f, 8.0f, .2f),
            new(4.88f, 7.75f, -.48f), new(5.2f, 7.9f, -.35f), new(4.88f, 8.3f, -.5f), new(5.27f, 8.5f, -.42f));
        return arm.Add(blade, tip);
    }

    /// <summary>A long rifle that looks to +z; the wrist is at the origin, the grip in the fist before it.</summary>
    private static Solid Gun()
    {
        // Height of the barrel's axis. The barrel, its coloured collar and the side lights share
        // it, so that they move together.
        const float barrel = 1.2f;
        var gun = Box(Dark, .03f, -.2f, .15f, .5f, .3f, 1.5f, .42f);
        var body = SymHull(Under, .06f,
            new(.34f, .8f, -1.2f), new(.34f, .75f, 2.4f), new(.3f, 1.5f, -1.5f), new(.26f, 1.7f, 1.6f), new(.24f, 1.4f, 2.9f));
        body.Plate(Outward, .13f, .06f, Shell).Plate(-Outward, .13f, .06f, Shell).Greeble(Up, 3, .3f, 3, Frame);
        gun.Add(body);
        // The profile climbs outside to 3.4 and then turns back inside to 3.1, which leaves a bore
        // .3 deep. RotX(90) turns the lathe's axis from y to +z, so the muzzle ends at z = 2.6 +
        // 3.4 = 6.
        gun.Add(Lathe(Steel, 12,
            (0, 0), (.17f, 0), (.17f, 2.4f), (.27f, 2.45f), (.29f, 2.6f), (.29f, 3.35f), (.22f, 3.4f), (.14f, 3.4f), (.12f, 3.1f), (0, 3.1f)).RotX(90).Move(0, barrel, 2.6f));
        gun.Add(Box(Frame, .05f, 0, .82f, 3.4f, .34f, .3f, 1.7f), Box(Accent, .04f, 0, barrel, 3.0f, .52f, .52f, .22f));
        gun.Add(Box(Dark, .05f, 0, .3f, 1.45f, .34f, 1.1f, .7f), Box(Frame, 0, 0, 1.25f, -1.8f, .26f, .3f, 1.2f));
        gun.Add(Block(Under, .06f, (0, .55f, -2.6f, .4f, .6f), (0, 1.5f, -2.4f, .42f, 1.2f)));
        gun.Add(Lathe(Dark, 10, (0, 0), (.16f, 0), (.2f, .1f), (.16f, .9f), (.2f, 1.0f), (.16f, 1.06f), (0, 1.0f)).RotX(90).Move(0, 1.92f, -.1f));
        return gun.Add(Box(Light, 0, .33f, barrel, 2.2f, .06f, .08f, .5f).Both());
    }

    /// <summary>
    /// The frame runs up to y = 9.2, into the hip hub, and down to 5.3, past the knee's pivot at
    /// 5.5, so that the joints stay filled when the leg bends.
    /// </summary>
    private static Solid Thigh()
    {
        var leg = Loft(Frame, Ring(1.55f, 5.3f, 0, .95f, 1.0f), Ring(1.5f, 7, 0, 1.35f, 1.45f), Ring(1.4f, 9.2f, 0, 1.1f, 1.2f));
        var plate = Hull(Paints.Thigh, .09f,
            new(.72f, 8.7f, .85f), new(2.15f, 8.8f, .8f), new(2.2f, 8.8f, -.85f), new(.75f, 8.7f, -.9f), new(.66f, 7.6f, 1.08f), new(2.38f, 7.7f, .95f),
            new(2.38f, 7.7f, -1.0f), new(.66f, 7.6f, -1.05f), new(.92f, 6.15f, .85f), new(2.15f, 6.05f, .8f), new(2.15f, 6.15f, -.75f), new(.92f, 6.25f, -.75f));
        plate.Seam(new(0, -.15f, 1), Up, .6f).Plate(new(1, -.1f, 0), .18f, .07f, Shell).Seam(new(0, -.15f, -1), Up, .5f);
        var front = Hull(Under, .05f,
            new(1.0f, 7.2f, 1.02f), new(2.05f, 7.2f, .98f), new(1.15f, 6.0f, .95f), new(1.95f, 5.95f, .92f),
            new(1.1f, 7.1f, 1.25f), new(1.95f, 7.1f, 1.2f), new(1.25f, 6.1f, 1.12f), new(1.85f, 6.05f, 1.1f));
        return leg.Add(plate, front, Hub(Paints, .64f, 1.5f, new(.82f, 5.5f, 0)));
    }

    private static Solid Shin()
    {
        var leg = Loft(Frame, Ring(1.65f, 1.2f, 0, .9f, 1.0f), Ring(1.62f, 3, -.1f, 1.2f, 1.3f), Ring(1.58f, 5.4f, 0, .8f, .9f));

        // The calf is widest high up and drawn in towards the ankle, where a cuff flares again.
        var calf = Hull(Shell, .08f,
            new(1.1f, 5.15f, .7f), new(2.1f, 5.15f, .7f), new(2.2f, 5.0f, -.8f), new(1.0f, 5.0f, -.8f), new(.70f, 4.1f, .85f), new(2.55f, 4.15f, .8f),
            new(2.78f, 3.9f, -1.15f), new(.66f, 3.9f, -1.2f), new(.95f, 3.7f, -1.75f), new(2.45f, 3.7f, -1.75f), new(1.0f, 1.9f, .75f), new(2.25f, 1.9f, .75f),
            new(2.35f, 1.9f, -.75f), new(.98f, 1.9f, -.75f), new(1.62f, 4.2f, 1.25f), new(1.62f, 2.0f, 1.0f));
        calf.Seam(new(-.4f, 0, 1), Up, .45f).Seam(new(.4f, 0, 1), Up, .45f).Seam(new(0, -.4f, -1), Up, .5f);
        calf.Plate(new(1, -.2f, 0), .2f, .08f, Under).Vent(new(-1, -.2f, 0), .28f, .14f, 4, Dark, Frame);
        var ridge = Hull(Under, .06f,
            new(1.3f, 4.5f, 1.1f), new(1.94f, 4.5f, 1.1f), new(1.62f, 4.4f, 1.50f), new(1.62f, 2.7f, 1.55f), new(1.15f, 2.9f, 1.05f),
            new(2.09f, 2.9f, 1.05f), new(1.62f, 1.3f, 1.50f), new(1.5f, 1.4f, 1.0f), new(1.74f, 1.4f, 1.0f));
        var cuff = Hull(Shell, .06f,
            new(1.0f, 2.35f, .85f), new(2.3f, 2.35f, .85f), new(2.35f, 2.5f, -.95f), new(.98f, 2.5f, -.95f),
            new(.72f, 1.45f, 1.15f), new(2.55f, 1.45f, 1.15f), new(2.72f, 1.15f, -1.45f), new(.68f, 1.15f, -1.45f));
        // Draws the coloured line around the cuff, one side at a time, while the cuff is still a
        // solid of its own; on the joined leg the same directions would also fit faces of the
        // calf.
        foreach (var side in new[] { Outward, -Outward, Behind, Ahead }) cuff.Seam(side, Up, .3f, .035f, Accent);
        leg.Add(calf, ridge, cuff);

        // Rises to y = 6.25, above the pivot at 5.5, to cover the joint from the front. It is part
        // of the shin and swings with it.
        var knee = Hull(Under, .06f,
            new(1.1f, 5.9f, .75f), new(2.1f, 5.9f, .75f), new(1.0f, 5.2f, .95f), new(2.2f, 5.2f, .95f), new(1.3f, 4.3f, 1.15f), new(1.95f, 4.3f, 1.15f),
            new(1.62f, 6.25f, 1.15f), new(1.62f, 5.3f, 1.62f), new(1.62f, 4.2f, 1.45f), new(1.2f, 5.5f, .4f), new(2.0f, 5.5f, .4f));
        var gem = Hull(Accent, .03f,
            new(1.36f, 5.42f, 1.42f), new(1.88f, 5.42f, 1.42f), new(1.62f, 6.0f, 1.36f), new(1.62f, 4.75f, 1.66f), new(1.62f, 5.35f, 1.76f), new(1.62f, 5.3f, 1.2f));
        var booster = Hull(Under, .06f,
            new(1.15f, 4.5f, -1.3f), new(2.15f, 4.5f, -1.3f), new(1.1f, 3.2f, -2.3f), new(2.2f, 3.2f, -2.3f),
            new(1.1f, 3.1f, -1.3f), new(2.2f, 3.1f, -1.3f), new(1.3f, 4.3f, -1.9f), new(2.0f, 4.3f, -1.9f));
        booster.Groove(new(0, .5f, -1), .12f);
        // The profile starts with the disc inside the nozzle, so the faces that look down include
        // its floor, and these glow.
        var nozzle = Lathe(Steel, 12, (0, 3.1f), (.22f, 3.1f), (.30f, 2.75f), (.38f, 2.7f), (.4f, 2.85f), (.33f, 3.2f)).Repaint(-Up, Light, .9f);
        return leg.Add(knee, gem, booster, nozzle.Move(1.65f, 0, -1.88f));
    }

    private static Solid Foot()
    {
        var foot = Hub(Paints, .5f, 1.1f, new(1.1f, 1.35f, 0), 6);
        foot.Add(Hull(Under, .07f,
            new(1.0f, 1.5f, .55f), new(2.3f, 1.5f, .55f), new(.85f, .35f, .9f), new(2.5f, .35f, .9f), new(1.05f, .3f, 2.5f), new(2.3f, .3f, 2.5f),
            new(1.2f, .72f, 2.3f), new(2.15f, .72f, 2.3f), new(.95f, .3f, -.7f), new(2.4f, .3f, -.7f), new(1.15f, 1.2f, -.6f), new(2.2f, 1.2f, -.6f)).Groove(new(0, .8f, .5f), .13f));
        foot.Add(Hull(Shell, .06f,
            new(1.05f, 1.75f, .75f), new(2.28f, 1.75f, .75f), new(.95f, 1.0f, 1.35f), new(2.4f, 1.0f, 1.35f), new(1.3f, 1.0f, 1.8f),
            new(2.05f, 1.0f, 1.8f), new(1.3f, 1.95f, 1.0f), new(2.0f, 1.95f, 1.0f), new(1.1f, 1.0f, .6f), new(2.2f, 1.0f, .6f)));
        foot.Add(Hull(Accent, .04f,
            new(1.0f, .05f, 2.0f), new(2.36f, .05f, 2.0f), new(1.2f, .05f, 2.95f), new(2.15f, .05f, 2.95f),
            new(1.05f, .6f, 2.1f), new(2.3f, .6f, 2.1f), new(1.25f, .35f, 2.85f), new(2.1f, .35f, 2.85f)));
        // The sole lies flat at y = 0 but is not the lowest part: the tread reaches -.07 and the
        // jet's rim -.12. Allow for that where the robot has to touch the ground.
        foot.Add(Hull(Dark, .04f,
            new(.9f, 0, -.6f), new(2.45f, 0, -.6f), new(.9f, 0, 2.1f), new(2.45f, 0, 2.1f),
            new(.88f, .38f, -.6f), new(2.48f, .38f, -.6f), new(.95f, .38f, 2.1f), new(2.4f, .38f, 2.1f)));
        foot.Add(Hull(Shell, .05f,
            new(1.2f, 1.4f, -.55f), new(2.15f, 1.4f, -.55f), new(1.25f, 0, -1.5f), new(2.1f, 0, -1.5f),
            new(1.3f, 0, -.6f), new(2.05f, 0, -.6f), new(1.35f, 1.0f, -1.25f), new(2.0f, 1.0f, -1.25f)));

        // The boot's jet: from behind, the soles are what the player sees.
        var jet = Lathe(Steel, 12, (0, .06f), (.34f, .06f), (.44f, -.12f), (.56f, -.12f), (.56f, .1f)).Repaint(-Up, Light, .97f).Move(1.67f, 0, .1f);
        var tread = Hull(Under, .03f,
            new(1.1f, -.07f, .95f), new(2.24f, -.07f, .95f), new(1.25f, -.07f, 1.85f), new(2.1f, -.07f, 1.85f),
            new(1.0f, .1f, .85f), new(2.34f, .1f, .85f), new(1.15f, .1f, 1.95f), new(2.2f, .1f, 1.95f));
        return foot.Add(jet, tread);
    }

    private static Solid Pack()
    {
        var pack = SymHull(Under, .10f,
            new(.95f, 15.3f, -1.2f), new(1.15f, 15.0f, -2.2f), new(.7f, 15.2f, -2.6f), new(1.2f, 12.6f, -1.2f),
            new(1.2f, 12.8f, -2.3f), new(.6f, 11.9f, -1.4f), new(.6f, 12.2f, -2.5f), new(.75f, 13.9f, -2.95f));
        pack.Plate(new(0, .4f, -1), .17f, .08f, Shell).Vent(new(0, -.35f, -1), .16f, .16f, 5, Dark, Steel.Dim(.6f));
        pack.Add(SymHull(Accent, .04f, new(.16f, 15.35f, -2.3f), new(.16f, 14.0f, -3.15f), new(.08f, 13.6f, -3.1f), new(.1f, 15.3f, -1.6f), new(.1f, 13.7f, -2.4f)));
        // A beam from x = -1.8 to 1.8. It runs into both nacelles, whose axes are at x = 1.45 on
        // either side, and so ties them to the pack.
        return pack.Add(Box(Frame, .1f, 0, 14.2f, -2.2f, 3.6f, .8f, .8f));
    }

    /// <summary>
    /// Built around the y axis, because a lathe turns about it, with heights already final; the
    /// last line moves it sideways and back. Build uses the same x and z, 1.45 and -2.75, for the
    /// pivot and the flame, so change them together.
    /// </summary>
    private static Solid Jet()
    {
        // A nacelle: housing, ribbed throat, flared bell with a hot inside.
        var jet = Lathe(Frame, 12, (.70f, 12.0f), (.60f, 12.12f), (.70f, 12.24f), (.62f, 12.4f));
        jet.Add(Lathe(Steel, 16, (0, 11.75f), (.45f, 11.75f), (.78f, 10.85f), (.86f, 10.82f), (.88f, 10.95f), (.70f, 11.6f), (.62f, 12.0f)).Repaint(-Up, Paints.Hot, .93f));
        // An open strip whose profile runs downwards, so that it faces the axis and is seen from
        // inside the bell. At y = 11.2 its radius is .62 and that of the bell's inner wall about
        // .65, which keeps it just clear of the wall.
        jet.Add(Lathe(Light, 16, (.44f, 11.78f), (.62f, 11.2f)));
        var shell = Loft(Shell,
            Ring(0, 12.5f, 0, 1.5f, 1.6f, .3f), Ring(0, 13.0f, 0, 1.85f, 1.95f, .3f), Ring(0, 14.6f, 0, 1.75f, 1.85f, .3f),
            Ring(0, 15.6f, -.12f, 1.1f, 1.1f, .3f), Ring(0, 15.95f, -.2f, .55f, .5f, .3f));
        shell.Seam(Behind, Up, .35f).Plate(Outward, .2f, .06f);
        shell.Vent(new(.7f, 0, -.7f), .12f, .08f, 5, Dark, Frame).Vent(new(-.7f, 0, -.7f), .12f, .08f, 5, Dark, Frame);
        shell.Seam(new(0, .5f, -1), Outward, .5f);
        // About .06 to .15 wider than the shell at the heights it covers, so it stands out as a
        // raised ring.
        var band = Loft(Accent, Ring(0, 12.72f, 0, 1.80f, 1.90f, .3f), Ring(0, 12.95f, 0, 1.92f, 2.02f, .3f), Ring(0, 13.12f, 0, 1.90f, 2.0f, .3f));
        return jet.Add(shell, band).Move(1.45f, 0, -2.75f);
    }

    /// <summary>
    /// Drawn flat with its root at the origin, swept back by RotY(28), then moved to the back.
    /// Moved first, it would swing around the robot's middle. The long blade's point at (6.3, 3.75)
    /// ends near (7.51, 18.1, -5.51).
    /// </summary>
    private static Solid Wing()
    {
        // Two blades: a long one up and out, a short one down.
        var upper = Extrude(Under, .22f, .07f,
            new(.2f, -.5f), new(1.4f, -.25f), new(3.6f, 1.35f), new(6.3f, 3.75f), new(5.9f, 3.95f), new(2.9f, 2.35f), new(.4f, .95f));
        upper.Plate(Behind, .17f, .04f, Shell).Plate(Ahead, .17f, .04f, Shell);
        // Thicker than the blade, .27 against .22, and slightly longer, so that it encloses the
        // end as a cap.
        var tip = Extrude(Accent, .27f, .05f, new(4.65f, 2.28f), new(6.38f, 3.78f), new(5.92f, 4.02f), new(4.25f, 3.12f));
        var lower = Extrude(Under, .18f, .06f, new(.3f, -.4f), new(1.5f, -.7f), new(3.9f, -2.3f), new(3.5f, -2.45f), new(1.2f, -1.6f), new(.2f, -1.1f));
        // The small shift sets the short blade back from the long one, so that their faces do not
        // lie in one plane where they overlap near the root.
        lower.Plate(Behind, .13f, .03f, Shell).Move(0, .2f, -.1f);
        return upper.Add(tip, lower, Hub(Paints, .38f, .7f, default, 8)).RotY(28).Move(1.95f, 14.35f, -2.55f);
    }
}
