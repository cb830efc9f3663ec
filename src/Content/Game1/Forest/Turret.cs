/*
 * Builds the model of a ground turret as a small tree of parts: a fixed base, a head that stands
 * on it, and a collar, a gun and two claws that hang from the head. Each solid is modelled by its
 * own method; Build then lifts those of the head onto the turntable and ties them to their joints.
 * The sizes are plain numbers that have to agree between the methods, above all the gun's height
 * and the joint it tilts on.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// A gun of the invaders that has dug its talons into the ground: crescents round one eye, like all of their make.
/// Its head turns; it looks towards +z.
/// </summary>
internal static class Turret
{
    private static readonly Paint Shell = new(0x8E1B26, .62f, .2f, 0, Surfaces.Armour, 16);
    private static readonly Paint Under = new(0x2A2630, .5f, .4f, 0, Surfaces.Bellows, 5);
    private static readonly Paint Trim = new(0xC8913C, .72f, .75f);
    private static readonly Paint Light = new(0xA6FF3A, .5f, 0, .42f);
    private static readonly Paint Eye = new(0xC8FF6A, .5f, 0, .6f);

    /// <summary>Height of the turntable; the game has the shots leave 57 above it and 35 ahead.</summary>
    private const float Table = 12;

    public static ModelData Build()
    {
        var rig = new Rig();
        rig.Add("BASE", null, Vector3.Zero, Base());
        var pivot = new Vector3(0, Table, 0);
        // Neck, collar, gun and claws are modelled with the turntable at y 0, so each is lifted by
        // the pivot. The joints need the same lift: the cradle's comes to 57 + 12 = 69, on the
        // barrel's axis.
        rig.Add("HEAD", "BASE", pivot, Neck().Move(pivot));
        rig.Add("COLLAR", "HEAD", pivot + new Vector3(0, 44, -8), Collar().Move(pivot));
        rig.Add("CRADLE", "HEAD", pivot + new Vector3(0, 57, 0), Gun().Move(pivot));
        var cheek = Cheek().Move(pivot);
        // One claw serves both sides. The lift has no x, so it may come before the mirroring.
        rig.Add("LEFT", "HEAD", pivot + new Vector3(-13, 52, 4), cheek.Mirrored());
        rig.Add("RIGHT", "HEAD", pivot + new Vector3(13, 52, 4), cheek);
        return rig.Build(11, 14);
    }

    /// <summary>Six talons round a drum.</summary>
    private static Solid Base()
    {
        var foot = Prism(Under, 12, 19, 15, 10, 1).Add(Prism(Trim, 12, 15.5f, 15, 3, .5f).Move(0, 9.4f, 0));
        for (int i = 0; i < 6; i++)
        {
            // The width swells and thins along the talon: about 9.8 at its root, 12.4 a third of
            // the way on, 4.5 at its tip. The curve ends at y -8, under the ground.
            var talon = Blade(
                Shell, 6.5f, 1, t => 3.4f + 9 * MathF.Sin(MathF.PI * MathF.Min(.96f, .25f + t * .72f)),
                Curve(3, new Vector2(12, 8), new(24, 15), new(33, 8), new(37, -8)));
            talon.Add(Blade(Trim, 7.6f, .4f, _ => 1.7f, Curve(3, new Vector2(13, 12.5f), new(24, 20.5f), new(35, 12.5f), new(38.6f, 0))));
            talon.Add(Box(Light, .1f, 21, 16, 0, 1.6f, 6.5f, 7.4f));
            // Trim and light are added before the turn, so they go round with their talon.
            foot.Add(talon.RotY(i * 60 + 30));
        }
        return foot;
    }

    private static Solid Neck()
    {
        var neck = Prism(Under, 10, 11, 8, 36, 1).Add(Prism(Shell, 10, 14, 11, 6, 1.2f));
        // Rings at heights 10, 19 and 28, each 1 narrower than the one below, to follow the neck's
        // taper.
        for (int i = 0; i < 3; i++) neck.Add(Prism(Trim, 10, 11.6f - i, 11.2f - i, 2, .4f).Move(0, 10 + i * 9, 0));
        neck.Add(SymHull(Shell, .9f, new(8, 8, -8), new(5, 8, -14), new(6, 34, -7), new(3, 38, -11), new(8, 24, -8)));
        neck.Add(SymHull(Shell, .9f, new(6, 6, 10), new(3, 20, 12), new(5, 30, 8), new(7, 8, 6), new(6, 30, 4)));
        return neck;
    }

    /// <summary>A crescent that stands behind the gun, with lights in its joints.</summary>
    private static Solid Collar()
    {
        // An arc of 13 points with radius 27 around (0, 53), from -28 to 208 degrees: over the top
        // at 90, open below. The trim takes the same points, pushed out from that centre to a
        // radius of about 31.
        var line = Enumerable.Range(0, 13).Select(i => (-28 + i * 236f / 12) * MathF.PI / 180)
            .Select(a => new Vector2(MathF.Cos(a) * 27, 53 + MathF.Sin(a) * 27)).ToArray();
        var collar = Blade(Shell, 5, 1, t => 3.4f + 8 * MathF.Sin(MathF.PI * t), line);
        collar.Add(
            Blade(
                Trim, 6, .4f, t => 1.4f + 1.4f * MathF.Sin(MathF.PI * t),
                Array.ConvertAll(line, p => (p - new Vector2(0, 53)) * 1.15f + new Vector2(0, 53))));
        // Each light is turned about the origin and only then lifted to the arc's centre; the
        // other way round it would swing about the wrong point.
        for (int i = 0; i < 5; i++) collar.Add(Box(Light, .1f, 0, 27, 0, 1.8f, 9.5f, 5.8f).RotZ(-72 + i * 36).Move(0, 53, 0));
        collar.Add(Tube(Under, 2.6f, 7, new Vector3(-20, 42, 0), new Vector3(0, 38, 6), new Vector3(20, 42, 0)));
        return collar.Move(0, 0, -11);
    }

    private static Solid Gun()
    {
        // Profiles are pairs of radius and height; the quarter turn about x lays the height along
        // +z, where the turret looks.
        var gun = new Solid();
        // An eye above, the barrel through its middle.
        gun.Add(Lathe(Under, 14, (0, -13), (10, -12), (13, -6), (13, 4), (10.5f, 9), (6, 10)).RotX(90).Move(0, 57, 0));
        gun.Add(Lathe(Trim, 14, (10.4f, 5), (12.6f, 6), (12, 9.5f), (9, 10.4f), (8, 8)).RotX(90).Move(0, 57, 0));
        gun.Add(Lathe(Eye, 14, (8.6f, 8.4f), (7.6f, 10.2f), (6.2f, 10.4f)).RotX(90).Move(0, 57, 0));
        // The profile runs out to 35 and back in to 29.6 on the axis, which leaves a hollow
        // muzzle. Its end has to stay where the game starts the shots.
        gun.Add(Lathe(Under, 10, (5.6f, 6), (5.2f, 20), (3.6f, 21), (3.6f, 30), (5, 31), (5, 35), (3, 35), (2.6f, 30), (0, 29.6f)).RotX(90).Move(0, 57, 0));
        for (int i = 0; i < 3; i++) gun.Add(Lathe(Light, 10, (5.7f, 11 + i * 3.4f), (5.9f, 11.6f + i * 3.4f), (5.9f, 12.4f + i * 3.4f), (5.6f, 13 + i * 3.4f)).RotX(90).Move(0, 57, 0));
        return gun;
    }

    /// <summary>The right of two claws that shield the gun.</summary>
    private static Solid Cheek()
    {
        var cheek = Hull(Shell, 1.1f,
            new(10, 44, -12), new(18, 50, -12), new(19, 62, -8), new(11, 70, -6), new(10, 44, 8), new(20, 51, 9), new(20, 62, 10), new(11, 69, 8),
            new(8, 50, 25), new(11, 56, 26), new(9, 62, 24));
        cheek.Plate(Vector3.UnitX, 2, .7f, Shell).Seam(Vector3.UnitX, Vector3.UnitZ, .5f, .5f);
        cheek.Add(Hull(Trim, .4f, new(19, 49, -11), new(21.4f, 51, 9), new(9.5f, 49, 27), new(18, 47, -11), new(19.4f, 48.6f, 9), new(8, 48, 25)));
        // It reaches down to where shots are aimed: what can be hit is as large as this part.
        cheek.Add(Hull(Shell, .8f, new(11, 48, -8), new(18, 51, -7), new(11, 48, 8), new(18, 51, 9), new(21, 28, 14), new(24, 30, 9), new(18, 12, 19)));
        cheek.Add(Box(Light, .1f, 20.2f, 57, -2, 1.4f, 8, 1.8f));
        return cheek;
    }
}
