using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The two wings of the gate in the forest's wall: dark wood between bands of bronze, with a ring of signs that parts
/// when they slide into the wall. Whoever comes sees their -z side.
/// </summary>
internal static class ForestGate
{
    /// <summary>The game places the gate that high above the ground.</summary>
    private const float Foot = -213.5f;
    private const float Top = 18;
    private const float Width = 192;

    private static readonly Paint Wood = new(0x5A4632, .3f, .5f, 0, Surfaces.Bark, 30);
    private static readonly Paint Bronze = new(0x6E7A5A, .6f, .55f, 0, Surfaces.MetalPlate, 14);
    private static readonly Paint Bright = new(0xB08A48, .65f, .7f);

    public static ModelData Build()
    {
        var wing = Wing();
        var rig = new Rig();
        rig.Add("GATE", null, Vector3.Zero);
        rig.Add("RIGHT", "GATE", Vector3.Zero, wing);
        rig.Add("LEFT", "GATE", Vector3.Zero, wing.Mirrored());
        return rig.Build(20, 64);
    }

    private static Solid Wing()
    {
        var wing = Box(Wood, 0, Width / 2, (Foot + Top) / 2, 3, Width - .5f, Top - Foot, 8);
        for (int i = 0; i < 8; i++) wing.Add(Box(Wood.Dim(.85f + .05f * (i * 5 % 4)), .8f, 12 + i * 24, (Foot + Top) / 2, -2, 23, Top - Foot, 5));
        // Bands and posts with bolts.
        foreach (float y in new[] { Foot + 10, Foot + 66, Foot + 168, Top - 8 })
        {
            wing.Add(Box(Bronze, .8f, Width / 2, y, -4.5f, Width - .4f, 14, 5));
            for (int i = 0; i < 8; i++) wing.Add(Lathe(Bright, 6, (3, 0), (2, 2.4f), (0, 2.6f)).RotX(-90).Move(12 + i * 24, y, -7));
        }
        foreach (float x in new[] { 7f, Width - 8 }) wing.Add(Box(Bronze, .8f, x, (Foot + Top) / 2, -5, 13.5f, Top - Foot, 6));

        // Half of a great ring over the joint, with signs that still shine.
        float middle = Foot + 117;
        wing.Add(Stonework.Arch(Bronze, 56, 82, 9, 9, -90, 90, 2, .8f).Move(0, middle, -7));
        wing.Add(Stonework.Arch(Bright, 52, 57, 11, 9, -90, 90, 3, .5f).Move(0, middle, -7), Stonework.Arch(Bright, 81, 86, 11, 9, -90, 90, 4, .5f).Move(0, middle, -7));
        for (int i = 0; i < 9; i++)
        {
            var sign = Box(Stonework.Rune, .2f, 0, 0, -12, 2.4f, 13, 1.6f).Add(Box(Stonework.Rune, .2f, i % 2 * 6 - 3, i % 3 * 4 - 4, -12, 5, 2.2f, 1.6f));
            wing.Add(sign.Move(0, 69, 0).RotZ(-8 - i * 20.5f).Move(0, middle, 0));
        }
        // Half of a mask in the ring: brow, cheek and the slit of an eye.
        wing.Add(Hull(Bronze, 1, new(.3f, middle + 38, -6), new(30, middle + 26, -6), new(38, middle + 4, -6), new(26, middle - 24, -6), new(.3f, middle - 42, -6),
            new(.3f, middle + 26, -15), new(20, middle + 14, -14), new(16, middle - 14, -14), new(.3f, middle - 30, -18)));
        wing.Add(Hull(Stonework.Rune, .3f, new(8, middle + 4, -15.5f), new(25, middle + 13, -13.5f), new(24, middle + 7, -14), new(10, middle, -16), new(10, middle + 2, -12), new(24, middle + 10, -10)));
        return wing;
    }
}
