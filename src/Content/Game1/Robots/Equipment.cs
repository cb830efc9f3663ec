/*
 * Builds the models of a missile, a bomb and a drone, each as a finished one-part model. The three
 * methods work alike: they lathe a body upright along y, set fins round it with RotY, lay the
 * whole on its side with RotX(90) and hand it to Alone. A fresh body is made on each call, while
 * the paints are shared. Directions given to Repaint refer to the upright pose, so they come
 * before the final turn.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Models.Robots;

/// <summary>What the robots of game one fire and drop. Noses point along +z.</summary>
internal static class Equipment
{
    /// <summary>
    /// The with expression makes a copy, so the robots' own paint keeps its Tile.
    /// </summary>
    private static readonly Paint Shell = RobotPaints.Standard.Shell with { Tile = 4 };
    private static readonly Paint Under = RobotPaints.Standard.Under with { Tile = 4 };
    private static readonly Paint Orange = RobotPaints.Standard.Accent;
    private static readonly Paint Fire = new(0xFF8A30, 0, 0, .26f);
    private static readonly Paint FireCore = new(0xFFEAC0, 0, 0, .32f);

    /// <summary>A homing missile, 8 long.</summary>
    public static ModelData Missile()
    {
        // Turned around y, then laid down so that its top is the nose.
        var missile = Lathe(Shell, 10, (.34f, -3.4f), (.52f, -3.1f), (.56f, -1), (.56f, 1.3f), (.50f, 1.5f));
        missile.Add(Lathe(Orange, 10, (.52f, 1.5f), (.50f, 2.3f), (.34f, 3.3f), (.12f, 3.9f), (0, 4)));
        missile.Add(Lathe(Dark, 10, (.50f, -.3f), (.62f, -.25f), (.62f, .15f), (.50f, .2f)));
        missile.Add(Lathe(Steel, 10, (0, -3.2f), (.22f, -3.2f), (.36f, -3.75f), (.44f, -3.75f), (.44f, -3.3f)).Repaint(-Vector3.UnitY, AmberLight, .9f));
        for (int i = 0; i < 4; i++)
        {
            // Tail fins stand on the diagonals and the small fore fins on the axes, so the two
            // sets never line up.
            missile.Add(Extrude(Under, .12f, .03f, new(.4f, -3.3f), new(1.5f, -3.9f), new(1.5f, -3.2f), new(.5f, -1.7f)).RotY(i * 90 + 45));
            missile.Add(Extrude(Shell, .1f, .03f, new(.4f, .5f), new(1.05f, .2f), new(1.05f, .5f), new(.5f, 1.3f)).RotY(i * 90));
        }
        // The flame is a solid of its own, handed over as glow, so it needs the same RotX(90) as
        // the body to stay behind the tail.
        var flame = Lathe(Fire, 10, (0, -7.2f), (.28f, -5.4f), (.40f, -3.8f), (.3f, -3.6f)).Add(Lathe(FireCore, 8, (0, -5.6f), (.2f, -4.3f), (.26f, -3.6f)));
        return Alone("missile", missile.RotX(90), flame.RotX(90), 1);
    }

    /// <summary>The mega-bomb, 15 long: a barrel of trouble with a cage around its glowing heart.</summary>
    public static ModelData MegaBomb()
    {
        var bomb = Lathe(Under, 14, (3.1f, 2.6f), (3.0f, 3.9f), (2.3f, 5.7f), (1.0f, 7.0f), (0, 7.4f));
        // This runs before anything else is added, so the orange reaches the nose and not the
        // parts below.
        bomb.Repaint(Vector3.UnitY, Orange, .55f);
        bomb.Add(Lathe(AmberLight with { Emission = .5f }, 14, (2.5f, -1.4f), (2.6f, 0), (2.5f, 2.6f)));
        foreach (float y in new[] { 2.4f, .6f, -1.2f }) bomb.Add(Lathe(Steel, 14, (2.4f, y), (3.1f, y + .05f), (3.25f, y + .25f), (3.1f, y + .5f), (2.4f, y + .55f)));
        // The bars are spaced by 360f / 7, about 51.43 degrees; whole-number division would cut
        // the angles short and leave the last gap wider.
        for (int i = 0; i < 7; i++) bomb.Add(Box(Dark, .08f, 0, .7f, 2.9f, .5f, 4.4f, .6f).RotY(i * 360f / 7));
        bomb.Add(Lathe(Shell, 14, (0, -5.4f), (1.5f, -5.4f), (1.7f, -5.1f), (2.9f, -2.4f), (3.1f, -1.2f)));
        bomb.Add(Lathe(Dark, 14, (0, -6.2f), (1.2f, -6.2f), (1.3f, -5.2f)).Repaint(-Vector3.UnitY, AmberLight, .9f));
        for (int i = 0; i < 4; i++)
        {
            var fin = Extrude(Shell, .34f, .08f, new(1.3f, -7.4f), new(4.0f, -7.4f), new(4.3f, -6.8f), new(4.3f, -5.0f), new(2.6f, -2.4f), new(1.6f, -4.6f));
            fin.Plate(Vector3.UnitZ, .4f, .07f, Orange).Plate(-Vector3.UnitZ, .4f, .07f, Orange);
            bomb.Add(fin.RotY(i * 90 + 45));
        }
        // The hoop spans radius 4 to 4.5, and the fins reach 4.3, so their outer corners are
        // buried in it.
        bomb.Add(Lathe(Under, 16, (4.0f, -7.3f), (4.45f, -7.3f), (4.5f, -6.2f), (4.05f, -6.1f), (4.0f, -7.3f)));
        return Alone("bomb", bomb.RotX(90), null, 3);
    }

    /// <summary>
    /// One of the side lasers that circle the robot: a drone with a lens ahead, 1.5 long; the game shows it at twice the size.
    /// </summary>
    public static ModelData SideLaser()
    {
        var drone = Lathe(Steel, 10, (.24f, .42f), (.19f, .5f), (.17f, .8f), (.13f, .82f), (.10f, .78f), (0, .78f)).Repaint(Vector3.UnitY, new Paint(0x7CFFC0, .5f, 0, .6f), .9f);
        // Eight sides are 45 degrees apart, and half of that swaps edges and flats. The light band
        // below takes the same turn, so its facets follow the body's.
        drone.Add(Lathe(Under with { Tile = 1 }, 8, (0, -.6f), (.14f, -.6f), (.3f, -.3f), (.34f, 0), (.28f, .4f), (.2f, .46f)).RotY(22.5f));
        drone.Add(Lathe(new Paint(0x7CFFC0, .5f, 0, .46f), 8, (.30f, .12f), (.35f, .14f), (.35f, .2f), (.29f, .22f)).RotY(22.5f));
        for (int i = 0; i < 3; i++)
        {
            var fin = Extrude(Shell with { Tile = 1 }, .07f, .015f, new(.22f, -.45f), new(.55f, -.75f), new(.66f, -.7f), new(.62f, -.1f), new(.3f, .3f));
            drone.Add(fin.RotY(i * 120 + 90), Box(Orange, .01f, .62f, -.42f, 0, .1f, .5f, .1f).RotY(i * 120 + 90));
        }
        return Alone("laser", drone.RotX(90), null, .3f);
    }

    /// <summary>A model of one part with its pivot at the origin.</summary>
    public static ModelData Alone(string name, Solid shape, Solid? glow, float reach)
    {
        var rig = new Rig();
        // With no parent this part is the root, so the name given is that of the whole model's
        // single part.
        rig.Add(name, null, Vector3.Zero, shape, glow);
        return rig.Build(reach, shade: .1f);
    }
}
