/*
 * Builds the model of a column on the vertical axis through the origin, with coils that can turn
 * round it. Build makes the rig: an empty root carries two sibling parts, so turning the coils
 * leaves the core still. Core joins a lathed column, six bars and two copies of Crown, while Coils
 * sets three brackets on a ring. Both shapes are drawn about the origin, where their pivots lie,
 * so neither has to be moved into place.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Bosses.BeastPaints;

namespace Tarvik.Content.Models.Bosses;

/// <summary>
/// A power unit of the last fortress: a glowing column caged between two crowns, with three coils that swing round it.
/// Lightning runs through it from floor to ceiling.
/// </summary>
internal static class PowerUnit
{
    private static readonly Paint Shell = Armour(0xF0B022, .66f, .1f);
    private static readonly Paint Second = Armour(0x2C2E3C, .66f, .3f);
    private static readonly Paint Claw = new(0xE8E4DA, .7f, .2f, tile: 12);
    private static readonly Paint Coil = new(0xB4582A, .74f, .8f, tile: 6);
    private static readonly Paint Charge = new(0x86A0FF, .5f, 0, .42f);
    private static readonly Paint Heart = new(0xA8BCFF, .5f, 0, .5f);

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("power", null, Vector3.Zero);
        // The core alone is what can be hit; it is the first part.
        rig.Add("CORE", "power", Vector3.Zero, Core());
        rig.Add("COILS", "power", Vector3.Zero, Coils());
        return rig;
    }

    private static Solid Core()
    {
        var core = Lathe(Heart, 12, (7, -24), (9, -16), (8, -6), (10, 0), (8, 6), (9, 16), (7, 24));
        // The bars bulge from radius 13 to 18 and so clear the column, whose widest radius is 10.
        // Their ends, 25 up and down, are buried in the crowns, which begin at 20.
        for (int i = 0; i < 6; i++) core.Add(Tube(i % 2 == 0 ? Claw : Iron, 1.5f, 6, Curve(2, new Vector3(13, -25, 0), new(17, -12, 0), new(18, 0, 0), new(17, 12, 0), new(13, 25, 0))).RotY(i * 60));
        // The half turn about Z puts the lower claws at 60, 180 and 300 degrees; the further 60
        // brings them under the upper ones at 0, 120 and 240.
        core.Add(Crown(), Crown().RotZ(180).RotY(60));
        return core;
    }

    /// <summary>The upper end: steps of armour, insulators, and three claws that point into the lightning.</summary>
    private static Solid Crown()
    {
        var crown = Lathe(Shell, 18, (0, 20), (20, 20), (25, 23), (25, 29), (21, 32), (17, 32));
        crown.Add(Lathe(Second, 18, (18, 31), (19, 36), (12, 40), (8, 40)));
        // Each disc is 3 higher and 1.3 narrower than the last: radius 8, 6.7, 5.4. The first
        // fills the opening of radius 8 that the armour leaves at height 40.
        for (int i = 0; i < 3; i++) crown.Add(Lathe(i % 2 == 0 ? Iron : Claw, 12, (4, 39 + i * 3), (8 - i * 1.3f, 39.6f + i * 3), (8 - i * 1.3f, 41 + i * 3), (4, 42 + i * 3)));
        crown.Add(Lathe(Charge, 10, (4, 47), (4.6f, 49), (2.6f, 52), (0, 53)));
        for (int i = 0; i < 3; i++)
        {
            crown.Add(Hull(Second, .5f, new(16, 31, 3.4f), new(16, 31, -3.4f), new(25, 28, 3.4f), new(25, 28, -3.4f), new(24, 38, 2.4f), new(24, 38, -2.4f), new(15, 54, 0), new(19, 46, 1.4f), new(19, 46, -1.4f)).Plate(Vector3.UnitX, 1, .5f, Claw).RotY(i * 120));
            crown.Add(Box(Charge, 0, 24.6f, 26, 0, 1.4f, 3, 8).RotY(i * 120 + 60));
        }
        return crown;
    }

    private static Solid Coils()
    {
        var ring = new Solid();
        for (int i = 0; i < 3; i++)
        {
            // A bracket like a horseshoe holds a coil upright.
            var arm = Tube(Iron, 2.6f, 8, new(18, 0, 0), new(30, 0, 0));
            arm.Add(Lathe(Coil, 14, (4, -13), (7.4f, -12), (7.4f, -10.4f), (6.4f, -9.8f), (7.4f, -9.2f), (7.4f, -6.4f), (6.4f, -5.8f), (7.4f, -5.2f), (7.4f, -2), (6.4f, -1.2f), (6.4f, 1.2f), (7.4f, 2), (7.4f, 5.2f), (6.4f, 5.8f), (7.4f, 6.4f), (7.4f, 9.2f), (6.4f, 9.8f), (7.4f, 10.4f), (7.4f, 12), (4, 13)).Move(34, 0, 0));
            foreach (float up in new[] { 1f, -1f })
            {
                var cap = Hull(Shell, .7f, new(25, 12, 6), new(25, 12, -6), new(43, 12, 7), new(43, 12, -7), new(26, 17, 5), new(26, 17, -5), new(44, 17, 6), new(44, 17, -6), new(34, 22, 3), new(34, 22, -3), new(46, 9, 3), new(46, 9, -3));
                cap.Plate(Vector3.UnitX, 1.2f, .5f, Second).Add(Hull(Claw, .4f, new(32, 20, 2.4f), new(32, 20, -2.4f), new(40, 18, 2.4f), new(40, 18, -2.4f), new(47, 32, 0), new(38, 25, 0)));
                // A half turn about X keeps the lower cap at the coil's side of the column; about
                // Z it would land on the far side.
                arm.Add(up > 0 ? cap : cap.RotX(180));
            }
            arm.Add(Hull(Second, .6f, new(40.5f, 13, 4.6f), new(40.5f, 13, -4.6f), new(40.5f, -13, 4.6f), new(40.5f, -13, -4.6f), new(45, 10, 3), new(45, 10, -3), new(45, -10, 3), new(45, -10, -3)).Plate(Vector3.UnitX, 1, -.8f, Charge));
            ring.Add(arm.RotY(i * 120));
        }
        // The last point repeats the first, which closes the profile into a band. The arms start
        // at radius 18, inside it.
        return ring.Add(Lathe(Shell, 30, (18.5f, -3.4f), (21.5f, -3.4f), (22.5f, 0), (21.5f, 3.4f), (18.5f, 3.4f), (17.6f, 0), (18.5f, -3.4f)));
    }
}
