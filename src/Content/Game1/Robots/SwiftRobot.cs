/*
 * Builds the rig of one winged robot from code-made solids. Build calls one method per body part,
 * pairs each result with a point on the body, turns the set into a rig and then stamps the numbers
 * on it. The part methods share one coordinate frame: y is up with the soles near 0, +z is ahead,
 * and arms, legs, wing and jet are modelled at positive x. The points and flame offsets in Build
 * therefore repeat numbers that also stand inside the part methods, and the two must be changed
 * together. Gun, wing and blades are shaped around their own origin first and carried into place
 * afterwards.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Directions;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Robots.RobotParts;

namespace Tarvik.Content.Models.Robots;

/// <summary>
/// The second robot: light and fast. A swallow: crescents that end in needles, hung on a body as slim as its engine.
/// From behind: one great jet between two sickle wings, and two tail streamers.
/// </summary>
internal static class SwiftRobot
{
    /// <summary>
    /// Must stay above the paints below: static fields are initialised in the order they are
    /// written, and the others read from this one.
    /// </summary>
    private static readonly RobotPaints Paints = RobotPaints.Swift;
    private static readonly Paint Red = Paints.Shell;
    private static readonly Paint White = Paints.Under;
    private static readonly Paint Coal = Paints.Thigh;
    private static readonly Paint Gold = Paints.Accent;
    private static readonly Paint Light = Paints.Light;

    /// <summary>
    /// Limbs are given once, yet the rig is asked for both JAMBED and JAMBEG below, so a change to
    /// Shin shows on both legs. The point of a limb lies at its joint: Forearm has y 11.1, the
    /// height of the elbow hub in UpperArm, and Shin has y 5.7, the height of the knee hub in
    /// Thigh. Moving a joint means changing the point, the hub and the ends of both neighbouring
    /// parts.
    /// </summary>
    public static Rig Build()
    {
        // Each flame is moved to the mouth of its nozzle by hand. The jet tube, for instance, ends
        // at y 10.9 and is shifted to x 1.7, z -1.9, and its flame starts at (1.7, 10.95, -1.9). A
        // nozzle moved alone leaves its flame hanging in the air. The gun is built looking to +z,
        // so the quarter turn about x points it down, along the hanging forearm, before it goes to
        // the hand. In Flight the x values of BASSIN, TORSE and TETE nearly cancel, 58 - 4 - 50 =
        // 4, which lets the body lie forward while the face looks ahead.
        var rig = new RobotBody
        {
            Pelvis = new(new(0, 10.3f, 0), Pelvis()),
            Chest = new(new(0, 11, 0), Chest()),
            Head = new(new(0, 15.0f, .1f), Head()),
            Pack = new(new(0, 13.5f, -1.0f), Pack(), Flame(Paints, .92f, 9.5f).Move(0, 10.75f, -2.35f)),
            Jet = new(new(1.7f, 10.9f, -1.9f), Jet(), Flame(Paints, .24f, 4.2f).Move(1.7f, 10.95f, -1.9f)),
            Wing = new(new(1.2f, 14.4f, -1.7f), Wing()),
            Shoulder = new(new(2.4f, 14.2f, 0), Shoulder()),
            UpperArm = new(new(2.95f, 13.9f, 0), UpperArm()),
            Forearm = new(new(3.2f, 11.1f, 0), Forearm()),
            Fist = new(new(3.25f, 7.9f, 0), Hand(White, 1).Scale(.9f).Move(3.5f, 7.9f, 0)),
            OpenHand = new(new(3.25f, 7.9f, 0), Hand(White, .25f).Scale(.9f).Move(3.25f, 7.9f, 0)),
            Gun = Gun().RotX(90).Move(3.25f, 7.9f, 0),
            Thigh = new(new(1.15f, 9.2f, 0), Thigh()),
            Shin = new(new(1.25f, 5.7f, 0), Shin()),
            Foot = new(new(1.3f, 1.7f, -.1f), Foot(), Flame(Paints, .2f, 2.2f).Move(1.3f, .35f, -.35f)),
            Flight = new()
            {
                ["BASSIN"] = new(58, 0, 0),
                ["TORSE"] = new(-4, 5, 4),
                ["TETE"] = new(-50, -4, -2),
                ["EPAULED"] = new(0, 0, 6),
                ["BRASD"] = new(-58, 0, 34),
                ["AVBRASD"] = new(-64, 0, -18),
                ["POIGNETD"] = new(-90, 0, 0),
                ["EPAULEG"] = new(0, 0, -6),
                ["BRASG"] = new(26, 0, -26),
                ["AVBRASG"] = new(-16, 0, 8),
                ["MAING"] = new(10, 0, 0),
                ["CUISSED"] = new(-38, 0, 7),
                ["JAMBED"] = new(52, 0, -3),
                ["PIEDD"] = new(34, 0, 0),
                ["CUISSEG"] = new(4, 0, -7),
                ["JAMBEG"] = new(10, 0, 3),
                ["PIEDG"] = new(40, 0, 0),
            },
        }.ToRig("heros2");
        // The numbers can only go on after ToRig, because they are addressed by bone name. Decal
        // works on the bone's shape in place, so its result is not needed.
        rig["TORSE"].Shape.Decal(new(.7f, .1f, .7f), Red, "22", .5f, .09f);
        rig["JAMBED"].Shape.Decal(Outward, Coal, "22", .42f, .08f, 0, .4f);
        // On this leg the outer side faces -x, hence the negated direction; with plain Outward the
        // number would land between the legs.
        rig["JAMBEG"].Shape.Decal(-Outward, Coal, "22", .42f, .08f, 0, .4f);
        return rig;
    }

    /// <summary>
    /// Works from the inside out: a dark core, the red keel, then white and coal armour, the
    /// collar, the waist and the shoulder hubs. Points of a SymHull are given for x of 0 or more
    /// and the other half follows from them, while a Hull lies on one side and needs Both to get
    /// its twin.
    /// </summary>
    private static Solid Chest()
    {
        var chest = SymHull(Frame, .1f,
            new(.7f, 11, .6f), new(.7f, 11, -.7f), new(1.75f, 13.8f, .7f), new(1.8f, 13.9f, -.9f), new(1.2f, 14.9f, .4f), new(1.2f, 14.9f, -.8f));

        // A breast like a bird's: the keel runs from the throat far forward and back to the waist.
        var keel = SymHull(Red, .06f,
            new(.5f, 15.0f, .5f), new(.95f, 14.4f, 1.1f), new(0, 14.3f, 2.1f), new(0, 13.2f, 2.55f), new(.75f, 13.0f, 1.7f), new(0, 11.7f, 1.35f), new(.4f, 11.8f, .9f), new(.4f, 14.8f, 0));
        // The keel is a single solid across the middle, so each flank needs its own seam with x
        // negated. The Hull parts below get their detail once, before Both, and the twin carries
        // it too.
        keel.Seam(new(.6f, .2f, 1), Up, .52f).Seam(new(-.6f, .2f, 1), Up, .52f);
        // The slit has to stand proud of the keel or it would be buried: its ridge reaches z 2.66
        // at y 13.25, where the keel comes to about 2.53.
        var slit = SymHull(Light, .01f, new(.07f, 13.9f, 2.1f), new(.07f, 12.6f, 2.2f), new(0, 14.05f, 2.24f), new(0, 13.25f, 2.66f), new(0, 12.4f, 2.08f));
        chest.Add(keel, slit);

        var vane = Hull(White, .06f,
            new(.85f, 14.75f, .9f), new(2.1f, 14.7f, .35f), new(2.35f, 14.2f, .55f), new(.95f, 13.9f, 1.75f), new(2.3f, 13.5f, .7f), new(.9f, 12.9f, 1.75f),
            new(1.5f, 12.5f, .9f), new(1.0f, 14.4f, .1f), new(2.1f, 13.6f, 0));
        vane.Vent(new(.2f, -.7f, .6f), .1f, .14f, 4, Dark, Steel.Dim(.6f)).Plate(new(.6f, .1f, .8f), .13f, .05f);
        var rib = Hull(Coal, .05f, new(.5f, 12.9f, 1.3f), new(1.6f, 12.9f, .7f), new(1.7f, 12.9f, -.6f), new(.5f, 11.3f, .85f), new(.95f, 11.3f, .5f), new(1.0f, 11.3f, -.5f));
        rib.Vent(new(.6f, -.2f, .7f), .13f, .12f, 4, Dark, Frame);
        var back = Hull(White, .06f,
            new(.1f, 14.95f, -.7f), new(1.6f, 14.8f, -.6f), new(2.1f, 13.9f, -.6f), new(1.3f, 12.0f, -.7f), new(.1f, 11.9f, -.7f),
            new(.1f, 14.2f, -1.25f), new(1.6f, 14.1f, -1.15f), new(1.0f, 12.4f, -1.1f));
        chest.Add(vane.Both(), rib.Both(), back.Both());

        // A high collar of two thin leaves.
        var collar = Hull(Red, .04f, new(.7f, 14.9f, .7f), new(1.5f, 14.8f, .3f), new(1.55f, 15.6f, -1.1f), new(1.2f, 14.8f, -1.2f), new(.95f, 15.3f, .2f), new(1.3f, 15.9f, -1.5f));
        // The ribbed neck and the collar belong to the chest, not to the head, so they stay still
        // when the head turns. The neck ends at y 15.6, a little above the chin at 15.36, which
        // hides the joint.
        chest.Add(collar.Both(), Lathe(Frame, 10, (.5f, 14.8f), (.55f, 15.1f), (.46f, 15.25f), (.52f, 15.4f), (.45f, 15.6f)));
        // Four waist bands, each .34 high at a step of .36, leave a thin gap of .02 between them.
        // The last runs from 10.82 down to 10.48 and so reaches into the pelvis, whose core ends
        // at 11.1; this overlap keeps the waist closed when the torso bends.
        for (int i = 0; i < 4; i++) chest.Add(SymHull(i % 2 == 0 ? Frame : Coal, .04f, new(.68f, 11.9f - i * .36f, .85f), new(.62f, 11.56f - i * .36f, .87f), new(.66f, 11.9f - i * .36f, -.6f), new(.6f, 11.56f - i * .36f, -.6f)));
        return chest.Add(Hub(Paints, .6f, 1.0f, new(1.7f, 14.05f, 0), 8).Both());
    }

    /// <summary>
    /// The face is layered: a dark visor lies in the helmet, the brow closes it from above and the
    /// mask from below. The eyes fill the opening that is left, roughly y 16.5 to 16.8, so shifting
    /// brow or mask also changes how much of the eyes is seen.
    /// </summary>
    private static Solid Head()
    {
        // A falcon's: the helmet runs out backwards, the brow overhangs the eyes and ends in a golden beak.
        var head = SymHull(Red, .04f,
            new(0, 17.35f, .35f), new(.30f, 17.25f, -.4f), new(.60f, 16.85f, .3f), new(.70f, 16.6f, -.5f), new(.62f, 16.0f, -.6f), new(.35f, 15.8f, -.9f),
            new(.34f, 16.9f, -1.5f), new(0, 17.1f, -2.3f), new(.25f, 16.4f, -1.6f), new(.5f, 16.1f, .2f));
        head.Seam(new(.7f, .7f, 0), Ahead, .5f, .03f).Seam(new(-.7f, .7f, 0), Ahead, .5f, .03f);
        head.Add(SymHull(Dark, .02f,
            new(0, 16.85f, 1.05f), new(.56f, 16.85f, .62f), new(.66f, 16.7f, 0), new(0, 16.2f, 1.0f), new(.50f, 16.2f, .60f), new(.58f, 16.3f, 0), new(.2f, 15.7f, .5f)));
        var brow = Hull(Red, .025f,
            new(0, 16.78f, 1.62f), new(0, 17.02f, 1.3f), new(0, 17.34f, .55f), new(.62f, 17.0f, .66f), new(.82f, 17.1f, .0f), new(.62f, 16.82f, .74f), new(.82f, 16.84f, .0f), new(.5f, 17.25f, .1f), new(0, 16.9f, .6f));
        var beak = SymHull(Gold, .015f, new(0, 16.60f, 1.86f), new(.13f, 16.80f, 1.50f), new(0, 16.98f, 1.46f), new(.10f, 16.72f, 1.36f), new(0, 16.7f, 1.2f));
        var eye = Hull(Paints.Hot, .006f, new(.10f, 16.50f, 1.03f), new(.12f, 16.60f, 1.04f), new(.60f, 16.80f, .66f), new(.64f, 16.70f, .60f), new(.36f, 16.52f, .88f), new(.3f, 16.6f, .7f));
        head.Add(brow.Both(), beak, eye.Both());

        var mask = SymHull(White, .025f,
            new(0, 16.38f, 1.22f), new(.30f, 16.46f, .98f), new(.40f, 16.1f, .84f), new(0, 16.05f, 1.36f), new(.20f, 15.5f, 1.02f), new(0, 15.36f, 1.16f), new(.25f, 16.2f, .5f), new(.15f, 15.5f, .5f));
        mask.Seam(new(.7f, 0, .7f), Up, .38f, .03f).Seam(new(-.7f, 0, .7f), Up, .38f, .03f);
        var cheek = Hull(Red, .025f,
            new(.60f, 16.66f, .58f), new(.46f, 16.1f, .90f), new(.28f, 15.42f, .98f), new(.36f, 15.36f, .5f), new(.80f, 16.7f, -.2f), new(.74f, 16.0f, -.3f), new(.3f, 15.6f, .4f));
        head.Add(mask, cheek.Both());

        // Feathers instead of horns, rising from the temples.
        for (int i = 0; i < 3; i++)
        {
            // Lengths are 2.9, 2.25 and 1.6 from the top feather to the lowest.
            float length = 2.9f - i * .65f;
            var feather = Blade(
                i == 1 ? Red : White, .07f, .018f, t => .34f * (1 - t * .8f),
                Curve(4, Vector2.Zero, new(length * .4f, .12f), new(length, .1f)));
            // Gilds the faces whose centre lies in the last 30 percent of the length. It compares
            // x along the feather's own axis, so it must run before the turns and the move below.
            feather.Repaint(f => f.Points.Average(p => p.X) > length * .7f ? Gold : f.Paint);
            // The feather is drawn along x. The first turn raises it by 44, 22 or 0 degrees, the
            // second swings it to point backwards and slightly outwards, and only then does it go
            // to the temple. In another order it would swing around the wrong centre.
            head.Add(feather.RotZ(44 - i * 22).RotY(78).Move(.74f, 16.62f - i * .22f, -.05f - i * .1f).Both());
        }
        return head;
    }

    /// <summary>
    /// The hip hubs sit at y 9.2, the height of the thigh's point in Build, and the ribbed core
    /// reaches up to 11.1 to meet the lowest waist band of the chest.
    /// </summary>
    private static Solid Pelvis()
    {
        var pelvis = Lathe(Frame, 10, (.75f, 10.0f), (.66f, 10.25f), (.74f, 10.5f), (.64f, 10.75f), (.7f, 11.1f));
        pelvis.Add(SymHull(Coal, .06f, new(1.0f, 10.2f, .6f), new(1.0f, 10.2f, -.7f), new(.75f, 9.3f, .6f), new(.75f, 9.3f, -.7f), new(0, 8.3f, .2f), new(.25f, 10.2f, .95f), new(.2f, 9.2f, 1.0f)));
        pelvis.Add(SymHull(Red, .04f, new(.32f, 10.35f, .95f), new(.36f, 9.9f, 1.2f), new(0, 8.5f, 1.1f), new(.25f, 10.3f, .6f), new(0, 8.7f, .6f)));
        pelvis.Add(Hub(Paints, .55f, .75f, new(.7f, 9.2f, 0), 6).Both());

        // Skirts like folded feathers, one over another.
        for (int i = 0; i < 3; i++)
        {
            // Each leaf starts .75 further back and hangs .85 lower than the one before. The
            // lowest points come to y 8.6, 7.75 and 6.9, with z .35, -.51 and -1.38, so the hem
            // falls towards the rear.
            float back = i * .75f, length = 1.5f + i * .85f;
            var leaf = Hull(i == 1 ? White : Red, .04f,
                new(1.15f + i * .12f, 10.3f, .75f - back), new(1.75f + i * .05f, 9.9f, .5f - back), new(1.25f, 10.2f, -.1f - back),
                new(1.75f, 10.1f - length, .35f - back * 1.15f), new(1.95f, 9.6f, -.1f - back), new(1.55f, 9.5f, .35f - back));
            pelvis.Add(leaf.Both());
        }
        return pelvis;
    }

    /// <summary>
    /// One cap over the joint and three scales that sweep back from it. The whole is modelled on
    /// one side, around the arm at x 2.35 and beyond.
    /// </summary>
    private static Solid Shoulder()
    {
        var shoulder = Hull(White, .07f,
            new(2.35f, 14.95f, .75f), new(2.35f, 14.95f, -.85f), new(3.5f, 14.9f, .6f), new(3.6f, 14.9f, -.8f), new(3.85f, 14.1f, .55f), new(3.95f, 14.1f, -.9f),
            new(3.6f, 13.2f, .35f), new(3.65f, 13.1f, -.5f), new(2.6f, 13.9f, .85f), new(2.6f, 13.9f, -.95f));
        shoulder.Plate(new(0, 0, 1), .14f, .05f).Vent(new(0, 0, -1), .14f, .1f, 3, Dark, Frame);

        // Scales like a folded wing: the uppermost is the longest, and each ends in a needle behind the arm.
        for (int i = 0; i < 3; i++)
        {
            var root = new Vector3(2.5f + i * .42f, 15.45f - i * .62f, .95f - i * .12f);
            // Both values shrink with i: back is 3.9, 3.15 and 2.4, and rise is .75, .25 and -.25.
            // The top scale thus sweeps up and far back, while the lowest dips.
            float back = 3.9f - i * .75f, rise = .75f - i * .5f;
            var scale = Hull(i == 1 ? White : Red, .045f,
                root, root + new Vector3(1.25f, -.25f, -.1f), root + new Vector3(1.75f, -.95f, -.5f), root + new Vector3(1.45f, .15f, -back * .45f),
                root + new Vector3(2.05f, -.75f, -back * .5f), root + new Vector3(.2f, .1f, -back * .4f), root + new Vector3(1.9f, rise - .35f, -back * .86f),
                root + new Vector3(.9f, -.45f, -.3f), root + new Vector3(1.3f, -.6f, -back * .45f));
            // The needle begins at 80 percent of back, inside the scale, whose own tip lies at 86
            // percent; the overlap hides the joint. For i = 0 the base is at z .95 - 3.12 = -2.17
            // and the point at -2.17 - 1.33 = -3.50.
            var end = root + new Vector3(1.88f, rise - .36f, -back * .80f);
            var needle = Hull(Gold, .02f,
                end + new Vector3(.22f, -.06f, 0), end + new Vector3(-.22f, .02f, 0), end + new Vector3(0, .2f, .1f), end + new Vector3(0, -.2f, .1f),
                end + new Vector3(.12f, .14f, -back * .34f));
            shoulder.Add(scale.Groove(new(.3f, 1, 0), .16f, .03f), needle);
        }
        return shoulder;
    }

    /// <summary>
    /// The core runs from y 11 to 13.7, just past the elbow at 11.1, so that no gap opens when the
    /// forearm bends. The elbow hub is part of this solid and stays with the upper arm.
    /// </summary>
    private static Solid UpperArm()
    {
        var arm = Hub(Paints, .52f, 1.1f, new(2.55f, 13.9f, 0));
        arm.Add(Loft(Frame, Ring(3.2f, 11, 0, .66f, .7f), Ring(3.15f, 12.3f, 0, .85f, .9f), Ring(3.1f, 13.7f, 0, .7f, .8f)));
        var plate = Hull(Coal, .05f,
            new(2.75f, 13.1f, .5f), new(3.7f, 13.2f, .45f), new(3.7f, 13.2f, -.5f), new(2.75f, 13.1f, -.5f), new(2.7f, 12.3f, .58f), new(3.82f, 12.4f, .5f),
            new(3.85f, 12.4f, -.6f), new(2.7f, 12.3f, -.6f), new(2.9f, 11.5f, .4f), new(3.55f, 11.4f, .38f), new(3.6f, 11.4f, -.4f), new(2.9f, 11.5f, -.4f));
        plate.Plate(Outward, .12f, .05f, Red);
        return arm.Add(plate, Hub(Paints, .44f, 1.0f, new(2.7f, 11.1f, 0)));
    }

    private static Solid Forearm()
    {
        var arm = Loft(Frame, Ring(3.25f, 7.8f, 0, .6f, .62f), Ring(3.22f, 9.6f, 0, .82f, .85f), Ring(3.2f, 11.1f, 0, .66f, .7f));
        var guard = Hull(White, .06f,
            new(2.75f, 10.5f, .55f), new(3.7f, 10.6f, .5f), new(3.75f, 10.8f, -.65f), new(2.75f, 10.6f, -.65f), new(2.62f, 9.7f, .72f), new(3.9f, 9.8f, .66f),
            new(3.95f, 9.9f, -.8f), new(2.62f, 9.7f, -.78f), new(2.9f, 8.1f, .48f), new(3.65f, 8.1f, .46f), new(3.65f, 8.1f, -.5f), new(2.9f, 8.1f, -.5f));
        guard.Seam(new(0, -.1f, 1), Up, .7f, .035f, Red).Seam(new(0, -.1f, -1), Up, .4f, .035f, Red).Plate(new(0, -.1f, 1), .13f, .05f);
        // A lathe turns its profile around the y axis at x 0, so the steel cuff has to be moved
        // out to the wrist at x 3.25.
        arm.Add(guard, Lathe(Steel, 12, (.36f, 7.75f), (.46f, 7.8f), (.46f, 8.0f), (.36f, 8.08f)).Move(3.25f, 0, 0));

        // A sickle along the arm that stands out far behind the elbow.
        var sickle = Blade(Red, .16f, .035f, t => .2f + 1.05f * MathF.Sin(MathF.PI * (.12f + .8f * t)), Curve(4, new Vector2(.25f, 8.0f), new(.3f, 9.6f), new(-.15f, 11.3f), new(-1.4f, 13.2f)));
        sickle.Repaint(f => f.Points.Average(p => p.Y) > 12.2f ? Gold : f.Paint);
        return arm.Add(sickle.RotY(-90).Move(4.05f, 0, 0));
    }

    /// <summary>A slender lance with two rails; it looks to +z, the wrist is at the origin.</summary>
    private static Solid Gun()
    {
        // Height of the barrel's axis above the wrist. The rails, the barrel and the light strip
        // take their place from it; the body, the grip block and the sight have fixed heights.
        const float barrel = 1.2f;
        var gun = Box(Dark, .03f, -.18f, .2f, .45f, .26f, 1.3f, .38f);
        var body = SymHull(Red, .05f, new(.24f, .85f, -.6f), new(.22f, .8f, 1.7f), new(.2f, 1.5f, -1.9f), new(.2f, 1.55f, 1.2f), new(.16f, 1.3f, 2.6f), new(0, 1.7f, -.4f));
        body.Plate(Outward, .1f, .04f, White).Plate(-Outward, .1f, .04f, White);
        var rail = SymHull(White, .03f, new(.1f, .2f, 0), new(.1f, .2f, 2.2f), new(.06f, .02f, 3.2f), new(.1f, -.05f, 0), new(.1f, -.02f, 2.2f)).Move(0, barrel + .12f, 2.5f);
        // The second rail is the first one turned half around the barrel. The first sits at y 1.2
        // + .12 = 1.32; the scaling takes this to -1.32, and adding 2.4 gives 1.08, just as far
        // below the axis. Two axes are negated, which is a half turn and not a mirror image, so
        // the faces keep their outer side. The copy is needed because scaling and moving change
        // the solid itself.
        gun.Add(body, rail, rail.Copy().Scale(-1, -1, 1).Move(0, barrel * 2, 0));
        // The last three profile points step back inside from 3.75 to 3.5, which gives the muzzle
        // a bore .25 deep. Turned forward and moved, the muzzle ends at z 2.25 + 3.75 = 6.
        gun.Add(Lathe(Steel, 10, (0, 0), (.1f, 0), (.1f, 3.4f), (.15f, 3.45f), (.15f, 3.75f), (.07f, 3.75f), (.06f, 3.5f), (0, 3.5f)).RotX(90).Move(0, barrel, 2.25f));
        gun.Add(Box(Light, 0, 0, barrel, 3.6f, .24f, .05f, 1.6f), Box(Coal, .04f, 0, .5f, 1.15f, .26f, .7f, .5f), Box(Gold, .02f, 0, 1.72f, .5f, .1f, .16f, .9f));
        return gun;
    }

    /// <summary>
    /// The core spans y 5.5 to 9.3 and so overshoots both the knee at 5.7 and the hip at 9.2, which
    /// keeps the leg closed when either bends. The knee hub moves with the thigh.
    /// </summary>
    private static Solid Thigh()
    {
        var leg = Loft(Frame, Ring(1.25f, 5.5f, 0, .66f, .7f), Ring(1.22f, 7.3f, 0, .95f, 1.05f), Ring(1.18f, 9.3f, 0, .8f, .85f));
        var plate = Hull(Coal, .06f,
            new(.72f, 8.8f, .62f), new(1.72f, 8.9f, .58f), new(1.75f, 8.9f, -.68f), new(.72f, 8.8f, -.7f), new(.66f, 7.8f, .8f), new(1.88f, 7.9f, .7f),
            new(1.9f, 7.9f, -.82f), new(.66f, 7.8f, -.82f), new(.9f, 6.2f, .5f), new(1.6f, 6.1f, .48f), new(1.62f, 6.1f, -.5f), new(.9f, 6.2f, -.5f));
        plate.Plate(new(1, -.05f, 0), .13f, .05f, White).Seam(new(0, -.1f, -1), Up, .5f);
        var front = Hull(Red, .04f, new(.85f, 8.3f, .75f), new(1.65f, 8.3f, .7f), new(1.25f, 5.9f, .75f), new(1.25f, 8.1f, 1.08f), new(1.25f, 6.4f, .92f), new(1.0f, 7.0f, .6f), new(1.55f, 7.0f, .6f));
        return leg.Add(plate, front, Hub(Paints, .46f, 1.05f, new(.73f, 5.7f, 0)));
    }

    private static Solid Shin()
    {
        // Long and thin, the calf high up, its rear drawn out into a fin.
        var leg = Loft(Frame, Ring(1.3f, 1.5f, -.1f, .55f, .6f), Ring(1.28f, 3.4f, -.1f, .78f, .85f), Ring(1.25f, 5.7f, 0, .6f, .65f));
        var calf = Hull(White, .06f,
            new(.9f, 5.4f, .45f), new(1.65f, 5.4f, .45f), new(1.7f, 5.2f, -.55f), new(.88f, 5.2f, -.55f), new(.7f, 4.3f, .6f), new(1.9f, 4.35f, .55f),
            new(1.95f, 4.2f, -.85f), new(.68f, 4.2f, -.85f), new(1.3f, 4.1f, -1.3f), new(1.0f, 1.8f, .4f), new(1.6f, 1.8f, .4f), new(1.6f, 1.8f, -.5f), new(1.0f, 1.8f, -.5f));
        calf.Seam(new(1, -.1f, 0), Up, .45f, .035f).Seam(new(-1, -.1f, 0), Up, .45f, .035f);
        // The knee guard climbs to y 6.6, .9 above the knee joint, so it covers the joint from the
        // front yet turns with the shin.
        var ridge = Hull(Red, .04f, new(1.0f, 5.5f, .55f), new(1.6f, 5.5f, .55f), new(1.3f, 6.6f, .75f), new(1.3f, 5.6f, 1.15f), new(1.3f, 3.8f, 1.0f), new(1.05f, 4.3f, .6f), new(1.55f, 4.3f, .6f), new(1.3f, 1.6f, .65f), new(1.3f, 1.9f, .4f));
        // Same build as the forearm's sickle, but its x values are positive and the turn is +90
        // degrees: x 2.5 at the low end becomes z -2.5. The width goes from about .53 through 1.15
        // to .47, and the faces centred below y 1.4 turn gold.
        var fin = Blade(Red, .14f, .03f, t => .25f + .9f * MathF.Sin(MathF.PI * (.1f + .82f * t)), Curve(4, new Vector2(.7f, 4.9f), new(1.0f, 3.6f), new(1.45f, 2.2f), new(2.5f, .6f)));
        fin.Repaint(f => f.Points.Average(p => p.Y) < 1.4f ? Gold : f.Paint);
        return leg.Add(calf, ridge, fin.RotY(90).Move(1.3f, 0, 0));
    }

    private static Solid Foot()
    {
        // A pointed foot; the sole carries a slit of light between two dark treads.
        var foot = Hub(Paints, .36f, .8f, new(.9f, 1.55f, -.1f), 6);
        foot.Add(Hull(Red, .05f,
            new(1.0f, 1.75f, .25f), new(1.6f, 1.75f, .25f), new(.85f, .5f, .5f), new(1.75f, .5f, .5f), new(1.3f, .1f, 3.0f), new(1.1f, .15f, 2.0f), new(1.5f, .15f, 2.0f),
            new(1.3f, .75f, 1.7f), new(.95f, .4f, -.5f), new(1.65f, .4f, -.5f), new(1.05f, 1.3f, -.45f), new(1.55f, 1.3f, -.45f)).Seam(new(.4f, .8f, .3f), Ahead, .6f, .03f, White).Seam(new(-.4f, .8f, .3f), Ahead, .6f, .03f, White));
        foot.Add(Hull(Dark, .03f, new(.9f, .12f, .0f), new(1.7f, .12f, .0f), new(1.3f, .02f, 2.6f), new(.95f, .5f, .0f), new(1.65f, .5f, 0), new(1.3f, .3f, 2.7f)));
        foot.Add(Box(Light, 0, 1.3f, .08f, 1.0f, .16f, .08f, 1.3f));
        // The profile closes at the top and flares towards the ground, so the face looking down is
        // the inner ceiling, and it gets the hot paint. The nozzle is moved to x 1.3, z -.35,
        // where Build places the foot's flame.
        foot.Add(Lathe(Steel, 12, (0, .55f), (.2f, .55f), (.27f, .3f), (.34f, .28f), (.34f, .6f)).Repaint(-Up, Paints.Hot, .9f).Move(1.3f, 0, -.35f));
        var heel = Hull(White, .03f, new(1.05f, 1.4f, -.5f), new(1.55f, 1.4f, -.5f), new(1.3f, 1.3f, -.8f), new(1.3f, -.6f, -1.35f), new(1.2f, .3f, -.75f), new(1.4f, .3f, -.75f));
        return foot.Add(heel);
    }

    /// <summary>
    /// Engine and shell are turned and lofted around x 0, z 0 and then pushed back together. The
    /// box and the streamers come after that push and have their own z.
    /// </summary>
    private static Solid Pack()
    {
        // The engine: a long body with an intake above and a great bell below, ringed by a white collar.
        var pack = Lathe(Frame, 14, (.9f, 12.3f), (.82f, 12.45f), (.92f, 12.6f), (.84f, 12.75f), (.94f, 12.9f));
        // The profile starts on the axis, forms a ceiling at y 12, runs down the inner wall to the
        // lip at 10.6 and returns up the outside. That makes the bell hollow, with its glowing
        // ceiling visible from below.
        pack.Add(Lathe(Steel, 18, (0, 12.0f), (.62f, 12.0f), (1.02f, 10.65f), (1.12f, 10.6f), (1.14f, 10.75f), (.95f, 11.8f), (.85f, 12.35f)).Repaint(-Up, Paints.Hot, .93f));
        var shell = Loft(Red,
            Ring(0, 12.75f, 0, 1.8f, 1.8f, .3f), Ring(0, 13.1f, 0, 2.15f, 2.15f, .3f), Ring(0, 14.5f, 0, 1.9f, 1.95f, .3f),
            Ring(0, 15.2f, .1f, 1.2f, 1.3f, .3f), Ring(0, 15.75f, .25f, .5f, .55f, .3f));
        shell.Plate(new(.7f, 0, -.7f), .14f, .05f, White).Plate(new(-.7f, 0, -.7f), .14f, .05f, White).Vent(Behind, .14f, .1f, 6, Dark, Frame);
        pack.Add(shell, Loft(Gold, Ring(0, 12.85f, 0, 2.08f, 2.08f, .3f), Ring(0, 13.05f, 0, 2.22f, 2.22f, .3f), Ring(0, 13.2f, 0, 2.18f, 2.18f, .3f)));
        // Move changes pack itself, so its place in the order counts. The box, added afterwards,
        // keeps z -1.3 and bridges the gap between the engine and the back of the chest.
        pack.Move(0, 0, -2.3f).Add(Box(Frame, .08f, 0, 13.9f, -1.3f, 2.6f, 1.0f, .8f));

        // Tail streamers.
        var streamer = Blade(White, .1f, .025f, t => .16f + .5f * MathF.Sin(MathF.PI * (.15f + .8f * t)), Curve(5, new Vector2(.9f, 13.0f), new(1.75f, 10.6f), new(2.1f, 7.6f), new(3.0f, 4.2f)));
        // Gilds the part below y 6.4. It has to come before the tilt, which changes the heights.
        streamer.Repaint(f => f.Points.Average(p => p.Y) < 6.4f ? Gold : f.Paint);
        // The tilt pivots at y 13, the height of the root, so the top stays put and only the tail
        // swings back. The tip, 8.8 below the pivot, goes back by 8.8 * sin 14, about 2.1, and the
        // move takes it to z -4.0.
        return pack.Add(streamer.RotX(14, new(0, 13, 0)).Move(0, 0, -1.9f).Both());
    }

    /// <summary>
    /// Two lathes that meet at radius .3, y 11.6: a hollow steel nozzle and a coal body closed at
    /// the top. Nozzle, body and bracket are joined around the origin and moved once at the end, so
    /// the bracket's x of -.3 puts it on the inner side, towards the engine.
    /// </summary>
    private static Solid Jet()
    {
        // A thin tube beside the engine.
        var jet = Lathe(Steel, 10, (0, 11.2f), (.2f, 11.2f), (.27f, 10.9f), (.33f, 10.9f), (.33f, 11.1f), (.27f, 11.5f), (.3f, 11.6f)).Repaint(-Up, Paints.Hot, .93f);
        jet.Add(Lathe(Coal, 10, (.3f, 11.6f), (.36f, 11.8f), (.36f, 13.6f), (.22f, 14.4f), (0, 14.7f)));
        return jet.Add(Box(Frame, .03f, -.3f, 12.8f, 0, .5f, .5f, .3f)).Move(1.7f, 0, -1.9f);
    }

    /// <summary>
    /// The spar starts at the origin, feathers are hung on it from root to tip, and the finished
    /// wing is then turned and moved to the back. Turning first keeps the root in place and sweeps
    /// the outer end about 2.4 further back.
    /// </summary>
    private static Solid Wing()
    {
        // A sickle of feathers: they fan out below a spar that climbs out of the back and falls to a needle.
        var spar = Curve(8, new Vector3(0, 0, 0), new(2.2f, 1.9f, -.2f), new(4.8f, 2.6f, -.7f), new(7.2f, 1.5f, -1.4f), new(8.8f, -1.2f, -2.2f));
        var wing = Tube(Coal, t => .36f * (1.15f - t), 8, spar);
        const int feathers = 8;
        for (int i = 0; i < feathers; i++)
        {
            // Takes the middle of each feather's share, from .0625 to .9375. As t stays below 1,
            // at is at most spar.Length - 2 and spar[at + 1] exists.
            float t = (i + .5f) / feathers;
            int at = (int)(t * (spar.Length - 1));
            var along = Vector3.Normalize(spar[at + 1] - spar[at]);
            // The inner ones hang down, the outer ones follow the spar.
            var down = Vector3.Normalize(Vector3.Lerp(new Vector3(.05f, -1, -.1f), along + new Vector3(-.1f, -.5f, 0), t * t));
            // Lengths rise from about 3.2 at the root to 4.9 at the sixth feather and fall to 4.6
            // at the last, which rounds the wing's outline.
            float length = 2.3f + 2.6f * MathF.Sin(MathF.PI * (.08f + .62f * t));
            // Each lies half over the next; short red ones cover their roots.
            var lift = new Vector3(0, 0, (i % 2 - .5f) * .1f);
            wing.Add(Feather(White, Gold, spar[at] + lift, down, along, length, .92f, .05f));
            // Less than half as long but almost three times as thick as the white one, so it
            // stands out on both faces and hides the root.
            wing.Add(Feather(Red, Red, spar[at] + lift, down, along, length * .46f, .80f, .14f));
        }
        return wing.Add(Hub(Paints, .34f, .6f, new(-.1f, 0, 0), 8)).RotY(16).Move(1.2f, 14.4f, -1.75f);
    }

    /// <summary>A narrow plate that ends in a slanted tip.</summary>
    private static Solid Feather(
        Paint paint, Paint tip, Vector3 root, Vector3 down, Vector3 along, float length, float halfWidth, float halfThickness)
    {
        // Takes away the part of along that runs with down, which leaves a direction square to the
        // feather. This needs down at unit length and along not parallel to it, since a zero
        // vector cannot be normalised.
        var side = Vector3.Normalize(along - down * Vector3.Dot(along, down)) * halfWidth;
        var thick = Vector3.Normalize(Vector3.Cross(side, down)) * halfThickness;
        // Maps outline values to space: t runs from 0 at the root to 1 at the full length, across
        // from -1 to 1 over the width.
        Vector3 At(float t, float across) => root + down * length * t + side * across;
        // Gives the flat outline its thickness by doubling the points, one set on either face.
        Vector3[] Both(params Vector3[] points) => [.. points.Select(p => p + thick), .. points.Select(p => p - thick)];
        var feather = Hull(paint, .025f, Both(At(.02f, -.3f), At(.02f, .3f), At(.32f, -.95f), At(.32f, 1), At(.78f, -.7f), At(.82f, .85f)));
        // The tip starts .01 of the length after the plate ends, at .79 and .83 against .78 and
        // .82, and its point reaches 1.06, so a feather is slightly longer than the length passed
        // in.
        return feather.Add(Hull(tip, 0, Both(At(.79f, -.66f), At(.83f, .82f), At(1.06f, .55f), At(.9f, -.35f))));
    }
}
