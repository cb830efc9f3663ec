using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Solid;
using static Tarvik.Content.Models.Minions.MinionPaints;

namespace Tarvik.Content.Models.Minions;

/// <summary>A spiked ball: bone thorns on a dark shell that glows from its joints.</summary>
internal static class SpikedBall
{
    private static readonly MinionPaints C = new(Armour(0x46295E, .66f), Armour(0xE6D8B8, .55f), Palette.Brass, Lamp(0xFF7A20, 1.6f));

    public static Rig Build()
    {
        var rig = new Rig();
        rig.Add("ball", null, Vector3.Zero);
        var ball = Lathe(C.Light, 14, (0, -5), (2.6f, -4.3f), (4.4f, -2.4f), (5, 0), (4.4f, 2.4f), (2.6f, 4.3f), (0, 5));
        // The twelve corners of an icosahedron carry thorns, on shields that leave gaps.
        float tilt = 63.43f;
        for (int i = 0; i < 12; i++)
        {
            float angle = i is 0 ? 0 : i is 11 ? 180 : i < 6 ? tilt : 180 - tilt;
            float turn = i < 6 ? i * 72 : i * 72 + 36;
            var shield = Lathe(C.Shell, 5, (0, 4), (3, 4), (3.1f, 4.9f), (2.4f, 5.7f), (1.4f, 6), (0, 6)).RotY(i < 6 ? 0 : 36);
            shield.Add(Lathe(C.Trim, 8, (1.3f, 5.8f), (1.5f, 6.3f), (1, 6.7f), (0, 6.7f)));
            shield.Add(Lathe(C.Second, 6, (1.1f, 6), (.9f, 7.6f), (.62f, 9.2f)));
            // Their hot points are seen before the dark ball is.
            shield.Add(Lathe(C.Light, 6, (.62f, 9.2f), (.45f, 10.2f), (0, 12.4f)));
            ball.Add(shield.RotX(angle).RotY(turn));
        }
        rig.Add("c0", "ball", Vector3.Zero, ball);
        return rig;
    }
}
