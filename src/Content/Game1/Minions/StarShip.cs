/*
 * Builds an enemy whose right half is assembled as one group and then mirrored. In Build the wing
 * collects its drooping tip, the engine and a tail fin, and a single call to Both doubles them
 * all. The hull and the middle jet lie on the centre line and stay outside that group. Everything
 * ends up in the part "c0".
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;
using static Tarvik.Content.Models.Minions.MinionParts;

namespace Tarvik.Content.Models.Minions;

/// <summary>A small star-ship: an arrowhead between two long engines, with its wings drooping to their tips.</summary>
internal static class StarShip
{
    private static readonly MinionPaints C = new(Armour(0x2C5FC0, .66f), Armour(0xD6D9DE, .6f), Palette.Brass, Lamp(0x5CF2FF));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("star-ship", null, Vector3.Zero);
        var hull = SymHull(C.Second, .12f, new(0, .3f, 7), new(1.6f, .2f, 3), new(2.8f, .6f, -3), new(2.2f, .8f, -8), new(0, 2.4f, -3), new(0, 1.8f, -8.5f), new(0, -1.3f, -1), new(1.6f, -1.2f, -7));
        hull.Plate(new(.5f, 1, 0), .4f, .2f, C.Shell).Plate(new(-.5f, 1, 0), .4f, .2f, C.Shell);
        hull.Add(SymHull(C.Light, 0, new(0, 1.5f, 2.6f), new(1.1f, 1, 2.4f), new(0, 2.7f, -1.2f), new(1.2f, 1.9f, -1.4f), new(0, .8f, 4.4f)));
        // Wings that reach from the hull over the engines.
        var wing = Hull(C.Shell, .1f, new(1.6f, .9f, 1), new(1.6f, .3f, 1.4f), new(1.6f, .9f, -7.5f), new(1.6f, .2f, -7.5f), new(8.4f, 1.3f, -4.5f), new(8.4f, .8f, -4.2f), new(8.4f, 1.3f, -9), new(8.4f, .8f, -9));
        wing.Plate(Vector3.UnitY, .5f, .18f, C.Second).Plate(-Vector3.UnitY, .5f, .15f);
        wing.Add(Hull(C.Second, .1f, new(8, 1.4f, -4.4f), new(8, .7f, -4.4f), new(8, 1.4f, -9.4f), new(8, .7f, -9.4f), new(11.4f, -6.4f, -9), new(11.2f, -6.6f, -9), new(12, -7.4f, -12.4f)).Seam(new(1, 1, 0), Vector3.UnitX, .6f, .12f, C.Shell));
        // Engines, with a light in their noses.
        var engine = Lathe(C.Second, 10, (0, -7), (1.2f, -7), (1.5f, -6), (1.65f, 2), (1.2f, 4), (.9f, 4.3f), (0, 4.1f)).Repaint(Vector3.UnitY, C.Light, .93f).RotX(90);
        // Jet already points backwards, so it joins after the turn. Its front end at -6 sits
        // inside the engine, which ends at -7.
        engine.Add(Lathe(C.Shell, 10, (1.5f, -4), (1.9f, -3.6f), (1.9f, 0), (1.5f, .4f)).RotX(90), Jet(C.Shell, 1.5f, 3).Move(0, 0, -9));
        wing.Add(engine.Move(7.6f, .6f, -3));
        wing.Add(Hull(C.Shell, .08f, new(1, 1.4f, -4.5f), new(1.3f, 1.2f, -8.5f), new(.8f, 1.2f, -8.5f), new(4.8f, 9.6f, -10.5f), new(4.7f, 9.6f, -13), new(4.2f, 9, -11)));
        // Both must come after the last addition to the wing, or that piece would exist on one
        // side.
        rig.Add("c0", "star-ship", Vector3.Zero, hull.Add(wing.Both(), Jet(Iron, 1.2f, 2).Move(0, .6f, -9.4f)));
        return rig;
    }
}
