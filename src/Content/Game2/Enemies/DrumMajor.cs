/*
 * Builds the rig of one walking enemy together with the clips it plays. Build is the way in: it
 * adds parts parent before child, takes their shapes from the private makers below, and calls
 * AddMotions last, because the clips pose those parts by name. Shapes are modelled where they
 * stand on the whole figure, right side first, and the vector given with a part is the point it
 * turns about. Nothing is kept between calls; the rig is what passes from step to step.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// The walker: all belly, and the belly is a face. A drum of guns hangs at each side. It waddles, leans back before it
/// fires, and the fans before its muzzles fly open.
/// </summary>
internal static class DrumMajor
{
    public static Rig Build(string name, Livery c)
    {
        var rig = new Rig("R", "L");
        rig.Add(name, null, Vector3.Zero);
        rig.Add("Bip01 Footsteps", name, Vector3.Zero);
        rig.Add("Bip01", name, new(0, 15, 0), Hips(c));
        rig.Add("Bip01 Spine", "Bip01", new(0, 16.5f, 0), Belly(c));
        Mask.Wear(rig, "Bip01 Spine", new(0, 28.6f, 14.4f), 1.7f, c, -3);
        rig.Add("Hat", "Bip01 Spine", new(0, 41, 0), Hat(c));
        foreach (var (part, side) in new[] { ("gun_right", 1), ("gun_left", -1) })
        {
            // The fan is folded by 80 round its own root and only then moved, so the root lands on
            // the pivot of the Shield part and it opens on the spot. The poses in AddMotions flare
            // it by the same 80; change both together.
            var (gun, shield) = (Gun(c), Fan(c, 6, -84, 84, Through(9, 10.5f, 11, 10.5f, 9), .42f).Tucked(80).Move(18.4f, 27, 13));
            rig.Add(part, "Bip01 Spine", new(side * 15, 29, 0), side > 0 ? gun : gun.Mirrored());
            rig.Add($"Shield {(side > 0 ? 'R' : 'L')}", part, new(side * 18.4f, 27, 13), side > 0 ? shield : shield.Mirrored());
        }
        rig.Pair("Bip01 * Thigh", "Bip01", new(6, 14.6f, 0), Lantern(c.Coat, c.Stripe, 7, .14f, (1.6f, -7), (3.4f, -5.6f), (4.6f, -2.6f), (4, .6f), (1.8f, 2.4f)).RotZ(14).Move(6.4f, 14.6f, .8f));
        // Runs from knee to ankle. The knob sits on the knee pivot, so it covers the joint however
        // far the leg bends.
        rig.Pair("Bip01 * Calf", "Bip01 * Thigh", new(8, 8, 2), Limb(c.Cloth, new(8, 8.4f, 2), new(8.6f, 3, -.6f), 1.8f, 2.8f).Add(Knob(c.Rib, new(8, 8, 2), 2.2f, 2)));
        rig.Pair("Bip01 * Foot", "Bip01 * Calf", new(8.6f, 3, -.6f), Boot(c));
        AddMotions(rig);
        return rig;
    }

    private static Solid Hips(Livery c) =>
        Lathe(c.Coat, 10, (0, 11.6f), (4.6f, 12), (7, 14), (6.6f, 16.4f), (0, 17)).Add(Lathe(c.Rib, 10, (6.6f, 13.4f), (7.4f, 13.8f), (7.4f, 14.6f), (6.6f, 15)));

    private static Solid Belly(Livery c)
    {
        // The profile is pairs of radius and height, and it closes the barrel by starting and
        // ending at radius 0. Add changes the solid in place and also returns it, which is why the
        // loops can drop the result.
        var belly = Lantern(c.Coat, c.Stripe, 11, .08f, (0, 15.6f), (5.6f, 16), (10.4f, 20), (12.6f, 26), (12.4f, 31), (10, 36.6f), (6, 40), (0, 40.6f));
        // Hoops of a barrel.
        foreach (var (y, r) in new[] { (19.6f, 10.2f), (37, 9.9f) }) belly.Add(Lathe(c.Rib, 18, (r, y - .8f), (r + .9f, y - .5f), (r + .9f, y + .5f), (r, y + .8f)));
        // Epaulettes, and pipes that smoke on its back.
        belly.Add(Wing(c, 6, -70, 70, Through(8, 10, 11, 10, 8), .2f).RotZ(-16).Move(10.4f, 37, 0).Both());
        // Two pipes a side, four after Both. They start at the same height of 24, but the inner
        // one ends at 45 and the outer one, with i = 1, at 40.
        for (int i = 0; i < 2; i++) belly.Add(Tube(Livery.Joint, 1.7f, 8, new(3.4f + i * 3.8f, 24, -11 + i), new(3.6f + i * 4, 36 - i * 4, -12 + i), new(3.6f + i * 4, 45 - i * 5, -13 + i)).Repaint(Vector3.UnitY, Livery.Ember, .8f).Both());
        // Stub axles out to x = 15.5, just past the gun pivot at 15, so the guns seem to turn on
        // them.
        return belly.Add(Tube(Livery.Joint, 2, 8, new(10, 30, 0), new(15.5f, 29, 0)).Both());
    }

    private static Solid Hat(Livery c)
    {
        var hat = Lathe(c.Cloth, 12, (4, 39.8f), (8.4f, 40.6f), (8.2f, 41.3f), (4.2f, 41.3f), (3.6f, 43), (4.4f, 47.4f), (0, 47.8f)).Scale(1, 1, .9f);
        // Needs the same .9 in depth as the hat, or the band would no longer fit round the crown.
        hat.Add(Lathe(c.Lining, 12, (4.1f, 41.2f), (4.3f, 41.6f), (4, 43), (3.6f, 43)).Scale(1, 1, .9f));
        return hat.Add(Crest(c, 4, 46, 126, Through(6, 8, 9, 8), .1f).RotZ(18).Move(3, 43, 0));
    }

    private static Solid Gun(Livery c)
    {
        var gun = Knob(c.Coat, new(15.6f, 29, 0), 3.8f, 2.6f).Add(Knob(c.Rib, new(18, 29, 0), 2.2f, .9f));
        // A lathe spins its profile round Y, so RotX(90) lays the drum along Z and heights become
        // depth: -8 to 7.4 ends up at -6 to 9.4. The bands, barrels and front ring below repeat
        // this turn and move, and must change with it.
        gun.Add(Lathe(c.Coat, 10, (0, -8), (3.4f, -7.6f), (4.9f, -5), (4.9f, 6), (4.2f, 7.4f), (0, 7.4f)).RotX(90).Move(18.4f, 27, 2));
        gun.Add(Lathe(c.Rib, 10, (4.7f, -3), (5.4f, -2.6f), (5.4f, -1.6f), (4.7f, -1.2f)).RotX(90).Move(18.4f, 27, 2), Lathe(c.Stripe, 10, (4.7f, 1.2f), (5.3f, 1.6f), (5.3f, 4.4f), (4.7f, 4.8f)).RotX(90).Move(18.4f, 27, 2));
        // Five barrels 72 degrees apart, 2.6 off the axis; RotY has to come while that axis is
        // still Y. The repaint tests unmoved points, so it runs first: the bore lies above 15 and
        // its widest radius, .7, squares to .49, under .6, so it glows. The outer wall starts at 6
        // and the rim reaches radius 1, so both keep their paint.
        for (int i = 0; i < 5; i++) gun.Add(Lathe(Livery.Joint, 6, (1, 6), (1, 18), (.7f, 18), (0, 15.4f)).Repaint(f => f.Points.Min(p => p.Y) > 15 && f.Points.Max(p => p.X * p.X + p.Z * p.Z) < .6f ? Livery.Ember : f.Paint).Move(0, 0, 2.6f).RotY(i * 72).RotX(90).Move(18.4f, 27, 2));
        return gun.Add(Lathe(Livery.Joint, 10, (3.6f, 15), (4, 15.4f), (4, 16.4f), (3.6f, 16.8f), (1.8f, 16.8f), (1.8f, 15)).RotX(90).Move(18.4f, 27, 2));
    }

    private static Solid Boot(Livery c)
    {
        var boot = Hull(c.Coat, .3f, new(5.6f, 0, -4), new(11.4f, 0, -4), new(6.4f, 4.4f, -3.4f), new(10.8f, 4.4f, -3.4f), new(5, 0, 5), new(12, 0, 5), new(6.6f, 4, 2.6f), new(10.6f, 4, 2.6f));
        // As t goes from 0 to 1 the radius shrinks from 3.12 to .72, which draws the toe into a
        // curl. The bobble spans heights 7.8 to 10.2 and hides the tip at 8.
        boot.Add(Tube(c.Coat, t => 3 * (1.04f - t * .8f), 7, Curve(2, new Vector3(8.6f, 2.2f, 3), new(8.6f, 2, 8), new(8.6f, 5, 11), new(8.6f, 8, 9.4f))), Lathe(c.Rib, 7, (0, -1.2f), (1.2f, 0), (0, 1.2f)).Move(8.6f, 9, 8.6f));
        return boot.Add(Lathe(c.Rib, 10, (2.4f, 3.8f), (3.3f, 4.1f), (3.3f, 5), (2.4f, 5.3f)).Move(8.6f, 0, -.6f));
    }

    private static void AddMotions(Rig rig)
    {
        var stance = new Stance(rig, "Bip01").Leg("Bip01 R Thigh", "Bip01 R Calf", "Bip01 R Foot")
            .Leg("Bip01 L Thigh", "Bip01 L Calf", "Bip01 L Foot");
        Pose Waddling(float t)
        {
            float wave = MathF.Sin(MathF.Tau * t);
            var pose = new Pose
            {
                ["Bip01"] = new(0, 8 * wave, -9 * wave), ["Bip01 Spine"] = new(3, -4 * wave, -4 * wave), ["Hat"] = new(0, 0, 9 * wave),
                ["gun_right"] = new(16 + 10 * wave, 0, 6), ["gun_left"] = new(16 - 10 * wave, 0, -6),
            };
            // The cosine runs twice a round, so the hips dip once per step: -1.5 at t = .25 and
            // .75, -.1 at 0 and .5.
            pose.Moves["Bip01"] = new(-2 * wave, -.8f + .7f * MathF.Cos(MathF.Tau * 2 * t), 0);
            return pose;
        }
        rig.Clip("walk fw", WrapMode.Loop, stance.Walk(1.4f, 9, 4, [.25f, .75f], Waddling));
        var idle = stance.Plant(Waddling(0), (new(.6f, 0, -1), 0), (new(-.6f, 0, 1), 0));
        // Both keys plant the feet at the same offsets, so only the body sways above them.
        rig.Clip("shutdown", WrapMode.PingPong, (0, idle), (1, stance.Plant(Waddling(.08f), (new(.6f, 0, -1), 0), (new(-.6f, 0, 1), 0))));

        // Minus X leans back. The hips' -9 and the belly's -7 are cancelled by the guns' 16, which
        // keeps the barrels level.
        var lean = new Pose { ["Bip01"] = new(-9, 0, 0), ["Bip01 Spine"] = new(-7, 0, 0), ["gun_right"] = new(16, 0, 12), ["gun_left"] = new(16, 0, -12), ["Hat"] = new(-22, 0, 0) }.Flare("Shield", 80);
        lean.Moves["Bip01"] = new(0, -2.4f, -1);
        lean = stance.Plant(Mask.Opened(lean, 1), (new(3, 0, 3), 0), (new(-3, 0, -3), 0));
        // A copy of lean, so legs, open mask and fans carry over. The X turns now add up to -9 -
        // 10 + 10 = -9, which throws the muzzles up.
        var kick = new Pose(lean) { ["gun_right"] = new(10, 0, 12), ["Bip01 Spine"] = new(-10, 3, 0) };
        kick.Moves["Bip01"] = new(0, -2.8f, -2);
        rig.Clip("shoot4", WrapMode.Once, (0, lean), (.1f, kick), (.2f, lean), (.3f, kick), (.4f, lean), (.75f, lean));

        var seated = new Pose { ["Bip01"] = new(-28, 8, 6), ["Bip01 Spine"] = new(-10, 0, 6), ["gun_right"] = new(60, 0, 24), ["gun_left"] = new(54, 0, -14), ["Hat"] = new(-50, 0, 40) }.Flare("Shield", 80);
        seated.Moves["Bip01"] = new(0, -8.6f, -5);
        seated.Moves["Hat"] = new(9, 1, -2);
        // Plant comes after the moves are set, since it has to fit the legs to hips lowered from
        // 15 to 6.4.
        seated = stance.Plant(Mask.Opened(seated, .55f), (new(4, 2, 7), -40), (new(-4, 2, 9), -44));
        rig.Clip("death1", WrapMode.Once, (0, idle), (.35f, lean), (.9f, seated), (1.4f, seated));
    }
}
