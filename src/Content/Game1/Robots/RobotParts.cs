using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Models.Robots;

/// <summary>Mechanical parts that all robots share.</summary>
internal static class RobotParts
{
    /// <summary>A round joint whose axis lies along x, from a point outwards, with a light in its hub.</summary>
    public static Solid Hub(RobotPaints paints, float radius, float length, Vector3 from, int sides = 10)
    {
        var hub = Lathe(
            Frame, sides, (0, 0), (radius * .8f, 0), (radius, length * .12f), (radius, length * .88f), (radius * .8f, length),
            (radius * .55f, length), (radius * .5f, length * .93f), (0, length * .93f));
        hub.Repaint(Vector3.UnitY, Steel, .95f);
        // The disc in the middle is the only part made of triangles.
        hub.Repaint(face => face.Points.Length == 3 && face.Normal.Y > 0 ? paints.Light with { Emission = .45f } : face.Paint);
        return hub.RotZ(-90).Move(from);
    }

    /// <summary>A hand that hangs below the wrist at the origin, its palm towards the body.</summary>
    /// <param name="curl">0 open, 1 a fist.</param>
    public static Solid Hand(Paint armour, float curl)
    {
        var hand = Box(Dark, .05f, 0, -.4f, 0, .6f, .85f, 1);
        hand.Add(Hull(armour, .04f,
            new(.3f, 0, .4f), new(.3f, 0, -.4f), new(.3f, -.75f, .52f), new(.3f, -.75f, -.48f),
            new(.5f, -.15f, .3f), new(.5f, -.15f, -.3f), new(.48f, -.65f, .4f), new(.48f, -.65f, -.36f)));
        const float knuckles = -.8f;
        for (int i = 0; i < 4; i++)
        {
            float z = .40f - i * .275f;
            float length = i is 1 or 2 ? .46f : .4f;
            var first = Box(Frame, 0, .12f, knuckles - length / 2, z, .27f, length, .23f);
            var second = Box(Dark, 0, .12f, knuckles - length - .2f, z, .24f, .42f, .21f)
                .RotZ(-70 * curl - 12, new(.12f, knuckles - length, z));
            hand.Add(first.Add(second).RotZ(-72 * curl - 8, new(.15f, knuckles, z)));
        }
        var thumb = Hull(Frame, .03f,
            new(-.2f, -.25f, .4f), new(.1f, -.25f, .4f), new(-.2f, -.55f, .4f), new(-.35f, -.65f, .85f),
            new(-.1f, -.65f, .85f), new(-.38f, -1.05f, .8f), new(-.15f, -1.07f, .8f), new(-.3f, -1.0f, .6f));
        return hand.Add(thumb);
    }

    /// <summary>A jet's flame, from its foot at the origin downwards: a coloured sheath and a pale core.</summary>
    public static Solid Flame(RobotPaints paints, float radius, float length)
    {
        var sheath = Lathe(
            paints.Plume, 16, (0, -length), (radius * .35f, -length * .7f), (radius * .8f, -length * .35f), (radius * 1.12f, -length * .1f),
            (radius, 0));
        var core = Lathe(
            paints.PlumeCore, 12, (0, -length * .6f), (radius * .3f, -length * .4f), (radius * .62f, -length * .1f), (radius * .6f, 0));
        return sheath.Add(core);
    }
}
