/*
 * Builds the skeleton, solids and animation clips of a two-legged gunner. Build hangs each solid
 * on a bone at its joint, then hands the rig to AddMotions, which calls the same bones by name, so
 * a renamed bone must change in both. Trunk, limbs and hood are modelled at their height in the
 * whole figure, so joint and solid have to be raised or stretched together. In the standing poses
 * the body and arms are set first, then the gun hand is aimed, and the feet are planted last.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The soldier: a jester on long legs, with puffed sleeves and a blunderbuss. It struts, and bows before it shoots; in the
/// bow its ruff springs open.
/// </summary>
internal static class Trooper
{
    private const string Hand = "Bip01 R Hand";

    /// <summary>
    /// Build tucks the ruff by this angle and Flared hands the same angle to Flare, so folding and
    /// opening cancel only while both use it.
    /// </summary>
    private const float RuffFolded = 74;

    /// <summary>The legs are modelled shorter and then stretched; all above them moves up.</summary>
    private const float Stretch = 1.17f;
    /// <summary>
    /// Matches Stretch at the hip: the thigh joint goes from 19.4 to 19.4 * 1.17 = 22.7, and 19.4 +
    /// 3.3 is 22.7 too. Change one without the other and the legs part from the trunk.
    /// </summary>
    private const float Lift = 3.3f;

    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        // Joints above the hip use this and their solids get Move(0, Lift, 0), so Bip01 at 20
        // lands at 23.3 along with its pelvis.
        static Vector3 High(float x, float y, float z) => new(x, y + Lift, z);
        // Leg joints are scaled from the ground up, so height 0 stays 0 while the knee goes from
        // 11 to 12.87.
        static Vector3 Long(float x, float y, float z) => new(x, y * Stretch, z);
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01", name, High(0, 20, 0), Pelvis(c).Move(0, Lift, 0));
        rig.Add("Bip01 Spine", "Bip01", High(0, 21, 0), Doublet(c).Move(0, Lift, 0));
        rig.Add("Bip01 Head", "Bip01 Spine", High(0, 31, -.4f), Hood(c).Move(0, Lift, 0));
        Mask.Wear(rig, "Bip01 Head", High(0, 36.2f, .6f), .8f, c);
        var neck = High(.5f, 34.6f, -1.4f);
        // The fan is made about the origin and then moved to the neck, which is also its joint, so
        // it opens about its own root. Its radius swells from 10.2 at the ends to 11 in the
        // middle.
        rig.Pair(
            "Ruff *", "Bip01 Head", neck,
            Fan(c, 7, -88, 88, t => 10.2f + .8f * MathF.Sin(t * MathF.PI), .3f).Tucked(RuffFolded).Move(neck));
        // The star becomes R and L, the two names given to the Rig; positions are for the R side,
        // where x is positive.
        rig.Pair("Bip01 * UpperArm", "Bip01 Spine", High(4.9f, 29.2f, -.2f), Sleeve(c).Move(0, Lift, 0));
        rig.Pair("Bip01 * Forearm", "Bip01 * UpperArm", High(6, 22.6f, -.2f), Forearm(c).Move(0, Lift, 0));
        // The hands are added one by one because only the right holds the gun. The gun is moved to
        // the fist before both are lifted, which puts its axis at 14.6 + 3.3 = 17.9.
        rig.Add(Hand, "Bip01 R Forearm", High(6.3f, 15.4f, 0), Fist(c).Add(Blunderbuss(c).Move(6.3f, 14.6f, 0)).Move(0, Lift, 0));
        rig.Add("Bip01 L Hand", "Bip01 L Forearm", High(-6.3f, 15.4f, 0), Fist(c).Mirrored().Move(0, Lift, 0));
        // The hose is modelled around x = 3, and the scale of .9 brings it to 2.7, the x of the
        // joint.
        rig.Pair("Bip01 * Thigh", "Bip01", Long(2.7f, 19.4f, 0), Hose(c).Scale(.9f, Stretch, .9f));
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", Long(3.1f, 11, .5f), Stocking(c).Scale(1, Stretch, 1));
        // The shoe isn't stretched: its sole already lies at 0, and only its joint rises, from 2.4
        // to 2.81.
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", Long(3.3f, 2.4f, -.7f), Shoe(c));
        AddMotions(rig);
        return rig;
    }

    private static Solid Pelvis(Livery c)
    {
        var pelvis = SymHull(c.Coat, .2f, new(2.6f, 21.4f, 1.4f), new(2.6f, 21.4f, -1.6f), new(3.4f, 18.8f, 1.2f), new(3.4f, 18.8f, -1.6f), new(0, 17.6f, 1.4f), new(0, 17.6f, -1.4f));
        pelvis.Add(Lathe(c.Rib, 10, (2.9f, 20.7f), (3.2f, 20.9f), (3.2f, 21.5f), (2.9f, 21.7f)).Scale(1, 1, .72f));
        // Coat tails hang apart behind the legs.
        pelvis.Add(Fan(c, 4, 262, 314, t => 13.5f - 2.5f * t, .1f).RotX(16).Move(.6f, 20.4f, -1.8f).Both());
        return pelvis;
    }

    private static Solid Doublet(Livery c)
    {
        var doublet = SymHull(c.Coat, .28f,
            new(0, 20.4f, 2.6f), new(2.5f, 21.2f, 1.3f), new(2.5f, 21.2f, -1.5f), new(0, 27, 3.9f), new(4.5f, 28.6f, 1.9f), new(4.7f, 29.2f, -1.8f),
            new(2.6f, 31.2f, 1), new(2.6f, 31.2f, -1.9f), new(0, 28, -2.9f), new(0, 21, -2));
        doublet.Plate(new(.5f, .1f, 1), .35f, .14f, c.Cloth).Plate(new(-.5f, .1f, 1), .35f, .14f, c.Cloth).Plate(-Vector3.UnitZ, .5f, .14f, c.Cloth);
        // Frogging like bare ribs, closed by small lamps.
        for (int i = 0; i < 4; i++)
        {
            // The rows climb from y 22.6, z 3 to y 28.3, z 3.96 and so follow the chest, which
            // swells from z 2.6 at the waist to 3.9 at height 27. A changed chest needs new steps
            // here.
            float y = 22.6f + i * 1.9f, z = 3 + i * .32f;
            doublet.Add(Tube(c.Rib, .24f, 4, new(.2f, y, z + .2f), new(1.6f + i * .22f, y + .5f, z - .25f), new(2.7f + i * .5f, y + 1.3f, z - 1.7f)).Both());
            doublet.Add(Box(Livery.Ember, 0, 0, y, z + .35f, .6f, .6f, .4f));
        }
        return doublet.Add(Lathe(c.Rib, 10, (1.7f, 30.8f), (2.6f, 31), (2.8f, 31.5f), (1.7f, 31.9f)), Knob(Livery.Joint, new(4.6f, 29.2f, -.2f), 1.1f, .8f), Knob(Livery.Joint, new(-4.6f, 29.2f, -.2f), 1.1f, .8f));
    }

    /// <summary>A cap with two drooping horns that end in bells.</summary>
    private static Solid Hood(Livery c)
    {
        var hood = Tube(Livery.Joint, 1.2f, 7, new(0, 30.6f, -.6f), new(0, 33.4f, -.6f));
        hood.Add(SymHull(c.Coat, .25f, new(0, 40.9f, -.6f), new(2.7f, 40, -.4f), new(3.3f, 37, -.2f), new(2.2f, 32.6f, -.4f), new(0, 31.6f, -.6f), new(0, 40.6f, -3.4f), new(2.2f, 38.4f, -4), new(1.6f, 33.4f, -3.4f)));
        Vector3[] droop = [new(1.3f, 39.6f, -1.6f), new(4.4f, 43.4f, -2), new(8, 42.6f, -2.8f), new(9.4f, 38.6f, -3.2f)];
        // The horn thins from a radius of 2 to .36. Its underside is striped before Both, so the
        // second horn gets the stripe as well.
        hood.Add(
            Tube(c.Coat, t => 1.9f * (1.05f - t * .86f), 6, Curve(2, droop)).Repaint(f => f.Normal.Y < -.1f ? c.Stripe : f.Paint).Both());
        // The bell is .95 high above its middle, so at 37.6 its top reaches 38.55, just where the
        // horn ends at 38.6.
        return hood.Add(Bell(c).Move(9.5f, 37.6f, -3.2f).Both());
    }

    private static Solid Bell(Livery c) => Lathe(c.Rib, 7, (0, -.95f), (.8f, -.6f), (1, 0), (.7f, .7f), (0, .95f));

    private static Solid Sleeve(Livery c) =>
        Lantern(c.Coat, c.Stripe, 7, .17f, (1.1f, 22.6f), (2.5f, 24), (3.1f, 26.4f), (2.5f, 29), (.9f, 30.2f)).Move(5.9f, 0, -.2f).Add(Lathe(c.Rib, 8, (1, 22.2f), (1.5f, 22.4f), (1.5f, 23), (1, 23.2f)).Move(6, 0, -.2f));

    private static Solid Forearm(Livery c)
    {
        var arm = Knob(Livery.Joint, new(6, 22.4f, -.2f), .9f, .9f).Add(Limb(Livery.Joint, new(6, 22.4f, -.2f), new(6.3f, 15.8f, 0), .7f, 1));
        // The cuff of a gauntlet.
        return arm.Add(Lathe(c.Coat, 8, (.9f, -.4f), (1.2f, 0), (2, 4), (1.7f, 4), (1, 1)).Move(6.25f, 16.2f, 0), Lathe(c.Rib, 8, (1.95f, 3.8f), (2.15f, 4), (1.95f, 4.3f)).Move(6.25f, 16.2f, 0));
    }

    private static Solid Fist(Livery c) =>
        Hull(c.Rib, .18f, new(5.5f, 15.9f, -.9f), new(7.1f, 15.9f, -.9f), new(5.5f, 15.9f, .9f), new(7.1f, 15.9f, .9f), new(5.4f, 13.6f, -1), new(7.2f, 13.6f, -1), new(5.4f, 13.6f, 1.1f), new(7.2f, 13.6f, 1.1f)).Repaint(-Vector3.UnitY, Livery.Ink);

    /// <summary>Looks ahead from the fist at the origin.</summary>
    private static Solid Blunderbuss(Livery c)
    {
        // The profile runs along the barrel, out over the lip at 15 and back inside to the axis at
        // 12, which leaves an open bore. RotX(90) then lays it along z, muzzle ahead.
        var gun = Lathe(Livery.Joint, 9, (.8f, 0), (.95f, 1), (.8f, 1.4f), (.75f, 9), (1.1f, 11.6f), (2.3f, 14.4f), (2.5f, 15), (2.1f, 15), (1, 12.4f), (0, 12)).RotX(90);
        // Finds the bottom of the bore by position: only the ring at z 12.4 with radius 1 and the
        // centre at z 12 pass. The outer ring at z 11.6 with radius 1.1 fails, so these limits
        // must move with the profile above.
        gun.Repaint(f => f.Points.All(p => p.Z < 12.6f && p.Z > 11.9f && new Vector2(p.X, p.Y).Length() < 1.05f) ? Livery.Fire : f.Paint);
        gun.Add(Lathe(c.Rib, 9, (2.4f, 14.6f), (2.75f, 14.9f), (2.4f, 15.3f)).RotX(90), Lathe(c.Rib, 8, (.9f, 5), (1.15f, 5.2f), (1.15f, 5.8f), (.9f, 6)).RotX(90));
        gun.Add(SymHull(c.Coat, .14f, new(.6f, .6f, 2.5f), new(.6f, -.9f, 2.5f), new(.7f, .9f, -1.5f), new(.7f, -1, -1.5f), new(.6f, -.2f, -7), new(.6f, -3.4f, -7.6f)));
        return gun;
    }

    private static Solid Hose(Livery c) =>
        Lantern(c.Coat, c.Stripe, 7, .17f, (1.2f, 10.8f), (3, 12.4f), (3.8f, 15.4f), (3.1f, 18.6f), (1.2f, 20.2f)).Move(3, 0, .1f).Add(Lathe(c.Rib, 8, (1.2f, 10.5f), (1.8f, 10.7f), (1.8f, 11.3f), (1.2f, 11.5f)).Move(3.1f, 0, .3f));

    private static Solid Stocking(Livery c)
    {
        var shin = Knob(Livery.Joint, new(3.1f, 10.7f, .5f), 1.1f, 1).Add(Limb(c.Cloth, new(3.1f, 10.6f, .4f), new(3.3f, 2.6f, -.7f), .7f, 1.5f, .32f));
        return shin.Add(Hull(c.Rib, .1f, new(2.3f, 9.8f, 1.3f), new(3.9f, 9.8f, 1.3f), new(3.1f, 10.6f, 2.2f), new(3.1f, 4.4f, .8f), new(2.5f, 9, 1), new(3.7f, 9, 1), new(3.1f, 5, 0)));
    }

    private static Solid Shoe(Livery c)
    {
        var shoe = Hull(c.Coat, .14f, new(2.3f, 0, -2.2f), new(4.3f, 0, -2.2f), new(2.5f, 2.4f, -2), new(4.1f, 2.4f, -2), new(2.1f, 0, 2.4f), new(4.5f, 0, 2.4f), new(2.7f, 2.2f, .6f), new(3.9f, 2.2f, .6f));
        return shoe.Add(Tube(c.Coat, t => 1.15f * (1.05f - t * .9f), 6, Curve(2, new Vector3(3.3f, 1, 1.4f), new(3.3f, .8f, 4.4f), new(3.3f, 2.2f, 7), new(3.3f, 4.2f, 6.6f))), Lathe(c.Rib, 8, (1, 2), (1.5f, 2.2f), (1.4f, 2.8f), (.9f, 3)).Move(3.3f, 0, -.7f));
    }

    /// <summary>
    /// Must run after the bones are in the rig, since the stance is made from it. Plant and Turn
    /// change the pose they are given as well as returning it; some calls below drop the result and
    /// rely on that.
    /// </summary>
    private static void AddMotions(Rig rig)
    {
        var stance = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        (Vector3, float)[] stand = [(new(1.4f, 0, -2.5f), 0), (new(-1.2f, 0, 3), 0)];
        // A sway of 1 turns the hips by 9 and the spine by -16 against them, and swings the free
        // arm to -44; a sway of -1 swings it to 24. The gun arm keeps its angles, and the aim is
        // set last.
        Pose Carried(float sway) => Armed(stance, new Pose
        {
            ["Bip01"] = new(0, sway * 9, sway * 4), ["Bip01 Spine"] = new(-5, -sway * 16, -sway * 6), ["Bip01 Head"] = new(6, sway * 8, sway * 9),
            ["Bip01 R UpperArm"] = new(14, 0, 16), ["Bip01 R Forearm"] = new(-72, -18, 0), ["Bip01 L UpperArm"] = new(-10 - sway * 34, 0, -20), ["Bip01 L Forearm"] = new(-46, 20, 0),
        }, new(-38, -14, 0));

        // It struts: knees high, toes ahead, the head nods from side to side.
        rig.Clip("walk fw", WrapMode.Loop, stance.Walk(1.2f, 13, 6.5f, [0, .5f], t =>
        {
            var pose = Carried(MathF.Sin(MathF.Tau * t));
            // The body bobs twice in each cycle, once for each leg: -.2 at t = 0, -2.4 at .25, -.2
            // again at .5.
            pose.Moves["Bip01"] = new(0, -1.3f + 1.1f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }));
        // This pose also starts reload and death1 and ends shoot and reload, so a change here
        // moves the joins of them all.
        var idle = stance.Plant(Carried(.3f), stand);
        rig.Clip("idle", WrapMode.Loop, (0, idle), (1, stance.Plant(Sunk(Carried(-.4f), -.8f), stand)), (2, idle));

        // The bow: one leg back, the ruff opens, the face splits, the gun comes up.
        var bow = Flared(Armed(stance, Sunk(new Pose
        {
            ["Bip01"] = new(14, 22, 0), ["Bip01 Spine"] = new(16, -8, -4), ["Bip01 Head"] = new(-28, -12, 6),
            ["Bip01 R UpperArm"] = new(-46, 0, 22), ["Bip01 R Forearm"] = new(-44, -10, 0), ["Bip01 L UpperArm"] = new(34, 0, -66), ["Bip01 L Forearm"] = new(-18, 0, -16),
        }, -4.4f, -1), new(2, 0, 0)), 1);
        // The body has been sunk by now; moving it after this would carry the feet off the ground,
        // as the legs hang on it.
        stance.Plant(bow, (new(2.4f, 0, -8), 30), (new(-2, 0, 6), 0));
        // Taken from the planted bow, so the legs needn't be set again.
        var kick = new Pose(bow) { ["Bip01 R UpperArm"] = new(-52, 0, 22), ["Bip01 Spine"] = new(6, -14, -4) };
        // The upper arm has changed, so the hand must be aimed anew; the negative angle throws the
        // muzzle up.
        Armed(stance, kick, new(-20, 0, 0));
        // Then he looks where it went: that is the time to strike back.
        rig.Clip(
            "shoot", WrapMode.Once, (0, bow), (.1f, kick), (.35f, bow), (.8f, idle), (1.3f, stance.Plant(Sunk(Carried(-.4f), -.8f), stand)),
            (1.9f, idle));

        // Muzzle up, and the free hand stuffs it.
        Pose Stuffing(float down) => stance.Plant(Armed(stance, new Pose
        {
            ["Bip01 Head"] = new(18, 0, -8), ["Bip01 R UpperArm"] = new(-20, 0, 12), ["Bip01 R Forearm"] = new(-66, -24, 0), ["Bip01 L UpperArm"] = new(-76 + down * 40, 0, -8), ["Bip01 L Forearm"] = new(-50, 46, 0),
        }, new(-78, -20, 0)), stand);
        rig.Clip(
            "reload", WrapMode.Once, (0, idle), (.25f, Stuffing(0)), (.4f, Stuffing(1)), (.55f, Stuffing(0)), (.7f, Stuffing(1)),
            (1, idle));

        // Struck down, it sinks to its knees and falls on its face; the ruff stays open like a flower.
        var knees = Flared(stance.Plant(Sunk(new Pose
        {
            ["Bip01"] = new(-14, 10, 0), ["Bip01 Spine"] = new(-20, 0, 8), ["Bip01 Head"] = new(-26, 10, 16),
            ["Bip01 R UpperArm"] = new(10, 0, 58), ["Bip01 R Forearm"] = new(-20, 0, 0), ["Bip01 L UpperArm"] = new(20, 0, -50), ["Bip01 L Forearm"] = new(-24, 0, 0),
        }, -9), (new(1, 0, -7), 66), (new(-1, 0, -5), 60)), .5f);
        // Lying down, the legs get their angles by hand instead of being planted. The hips, at
        // 23.3 in Build, come down by 16.5 to 6.8.
        var down = Flared(Sunk(new Pose
        {
            ["Bip01"] = new(84, 14, 0), ["Bip01 Spine"] = new(4, 0, 4), ["Bip01 Head"] = new(-22, 26, 10), ["Bip01 R UpperArm"] = new(-150, 0, 40), ["Bip01 R Forearm"] = new(-20, 0, 0),
            ["Bip01 L UpperArm"] = new(-120, 0, -60), ["Bip01 L Forearm"] = new(-30, 0, 0), ["Bip01 R Thigh"] = new(4, 0, 10), ["Bip01 R Calf"] = new(18, 0, 0), ["Bip01 L Thigh"] = new(-10, 0, -12), ["Bip01 L Calf"] = new(34, 0, 0),
        }, -16.5f, 6), .9f);
        Armed(stance, down, new(2, 50, 0));
        rig.Clip("death1", WrapMode.Once, (0, idle), (.5f, knees), (.8f, knees), (1.3f, down), (1.6f, down));
    }

    /// <summary>
    /// Replaces the whole move of the body in the pose it was given; an earlier bob or sink is
    /// lost, not added to.
    /// </summary>
    private static Pose Sunk(Pose pose, float by, float ahead = 0)
    {
        pose.Moves["Bip01"] = new(0, by, ahead);
        return pose;
    }

    /// <summary>
    /// Call it after the arm angles are final, because the hand hangs at the end of the arm.
    /// </summary>
    private static Pose Armed(Stance stance, Pose pose, Vector3 aim) => stance.Turn(pose, Hand, aim);

    /// <summary>
    /// The share goes to the mask alone. The ruff gets its full angle whether the share is .5 or 1.
    /// </summary>
    private static Pose Flared(Pose pose, float share) => Mask.Opened(pose.Flare("Ruff", RuffFolded), share);
}
