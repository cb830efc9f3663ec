using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>
/// The barriers that have to be shot open. Each is an eye: two lids that part, a shield that rises, an iris that spreads.
/// They look towards -z, where the robot comes from.
/// </summary>
internal static class Barriers
{
    /// <summary>Lowest and highest point of a leaf, from the middle of the doorway; its ends vanish in floor and ceiling.</summary>
    private const float Low = -64;
    private const float High = 69;

    /// <summary>Two leaves whose claws lock into each other around an eye.</summary>
    /// <param name="eye">Width of the lock in the middle, which both leaves hold.</param>
    public static ModelData SlidingDoor(float eye, Paint fire)
    {
        var rig = new Rig();
        rig.Add("DOOR", null, default);
        rig.Add("RIGHT", "DOOR", new Vector3(44, 0, 0), Leaf(eye, fire, shift: 0));
        rig.Add("LEFT", "DOOR", new Vector3(-44, 0, 0), Leaf(eye, fire, shift: 22).Mirrored());
        return rig.Build(14, 46, 32);
    }

    private static Solid Leaf(float eye, Paint fire, float shift)
    {
        const float wide = Gates.DoorHalf + 4;
        var leaf = Box(Armour, 1, wide / 2 + .4f, (Low + High) / 2, 2, wide - .8f, High - Low, 9);
        leaf.Plate(-Vector3.UnitZ, 7, 1.6f, DarkHull, Armour);

        // Claws: their tips reach over the seam, where the other leaf has its gaps.
        for (float y = Low + 14 + shift; y < High - 8; y += 44)
        {
            bool isFree = MathF.Abs(y) > eye / 2 + 9;
            float tip = isFree ? -13 : eye / 2 + 4;
            leaf.Add(
                Hull(
                    Crimson, .8f, new(wide - 6, y - 15, -3), new(wide - 6, y + 15, -3), new(30, y + 12, -3), new(30, y - 12, -3), new(tip, y + 2, -3),
                    new(tip, y - 4, -3), new(wide - 10, y - 10, -13), new(wide - 10, y + 10, -13), new(32, y + 7, -14), new(32, y - 7, -14),
                    new(tip + 6, y - 1, -9)));
            leaf.Add(
                Hull(
                    Gold, .3f, new(34, y - 1.6f, -14.6f), new(34, y + 1.6f, -14.6f), new(tip + 8, y - .4f, -9.8f), new(tip + 8, y - 1.4f, -9.8f),
                    new(34, y - 1.6f, -12), new(34, y + 1.6f, -12), new(tip + 8, y - .4f, -7), new(tip + 8, y - 1.4f, -7)));
            leaf.Add(Box(fire, 0, 62, y, -13.4f, 30, 2.4f, .8f));
        }
        leaf.Add(Box(fire.Lit(.4f), 0, .8f, (Low + High) / 2, -2.9f, 1.4f, High - Low, .8f));

        // Half of the lock.
        float r = eye / 2;
        leaf.Add(
            HalfRing(Armour, r + 9, r + 2, -18, 12), HalfRing(Gold, r + 3, r + .4f, -19.4f, 5), HalfRing(fire, r, 0, -16, 3),
            HalfRing(Dark, r * .34f, 0, -17.4f, 2));
        return leaf;
    }

    /// <summary>The right half of a disc or ring in x and y.</summary>
    private static Solid HalfRing(Paint paint, float outer, float inner, float z, float thickness)
    {
        const int steps = 10;
        var ring = new Solid();
        for (int i = 0; i < steps; i++)
        {
            Vector3 At(int k, float radius, float depth)
            {
                float angle = MathF.PI * (k / (float)steps - .5f);
                return new Vector3(MathF.Cos(angle) * radius + .3f, MathF.Sin(angle) * radius, z + depth);
            }
            ring.Add(
                Hull(
                    paint, 0, At(i, outer, 0), At(i + 1, outer, 0), At(i, MathF.Max(inner, .05f), 0), At(i + 1, MathF.Max(inner, .05f), 0),
                    At(i, outer, thickness), At(i + 1, outer, thickness), At(i, MathF.Max(inner, .05f), thickness),
                    At(i + 1, MathF.Max(inner, .05f), thickness)));
        }
        return ring;
    }

    /// <summary>A shield as wide as the trench, teeth at its foot; it rises as a whole.</summary>
    /// <param name="low">Its foot, seen from its middle.</param>
    public static ModelData RisingWall(float low, float high, Paint fire)
    {
        const float half = 116;
        var wall = Box(Armour, 2, 0, (low + high) / 2, 2, half * 2, high - low, 12);
        wall.Plate(-Vector3.UnitZ, 9, 2, DarkHull, Armour);
        // Folded wings on both sides of the eye, each feather a plate.
        for (int i = 0; i < 6; i++)
        {
            float y = low + 24 + i * (high - low - 30) / 6, lift = 16 + i * 3;
            wall.Add(Hull(
                i % 2 == 0 ? Crimson : Armour, 1.2f, new(22, y - 8, -4), new(half - 6, y + lift - 14, -4), new(half - 6, y + lift + 8, -4), new(22, y + 12, -4),
                new(26, y - 5, -16 + i), new(half - 14, y + lift - 10, -11), new(half - 14, y + lift + 3, -11), new(26, y + 8, -16 + i)).Both());
            wall.Add(Tube(Gold, 1.1f, 4, new Vector3(26, y - 5.5f, -16.4f + i), new(half - 14, y + lift - 10.5f, -11.4f)).Both());
            wall.Add(Box(fire, 0, half - 22, y + lift - 3, -11.8f, 12, 2, .8f).Both());
        }
        // The eye in its lids.
        wall.Add(Hull(Armour, 1.4f, new(-46, 0, -4), new(46, 0, -4), new(0, 30, -4), new(0, -30, -4), new(-30, 0, -24), new(30, 0, -24), new(0, 20, -24), new(0, -20, -24)));
        wall.Add(
            Hull(fire, .6f, new(-24, 0, -23), new(24, 0, -23), new(0, 11, -23), new(0, -11, -23), new(-18, 0, -26), new(18, 0, -26), new(0, 8, -26), new(0, -8, -26)),
            Hull(Dark, .2f, new(0, 9, -25), new(0, -9, -25), new(-3, 0, -27), new(3, 0, -27), new(0, 0, -25)));
        wall.Add(
            Tube(Gold, 1.4f, 4, new Vector3(-46, 0, -6), new(0, 31, -6), new(46, 0, -6)),
            Tube(Gold, 1.4f, 4, new Vector3(-46, 0, -6), new(0, -31, -6), new(46, 0, -6)));
        for (float x = 12; x < half; x += 26)
        {
            wall.Add(
                Hull(
                    Gold, .6f, new(x - 9, low + 10, -8), new(x + 9, low + 10, -8), new(x - 9, low + 10, 8), new(x + 9, low + 10, 8),
                    new(x, low - 10, 0))
                .Both());
        }
        wall.Add(Box(Gold, .6f, 0, high - 6, -6, half * 2, 4, 6));
        var rig = new Rig();
        rig.Add("WALL", null, default, wall);
        return rig.Build(20, 60, 32);
    }

    /// <summary>Eight blades that wind around the middle and fly outwards.</summary>
    public static ModelData Iris()
    {
        const int blades = 8;
        const float radius = 112;
        var rig = new Rig();
        rig.Add("IRIS", null, default);
        for (int i = 0; i < blades; i++)
        {
            float turn = i * 360f / blades;
            var blade = Extrude(
                i % 2 == 0 ? Crimson : Armour, 7, 1, new(-8, -9), new(26, -2), new(60, -8), new(radius, -30), new(radius, 44), new(88, 72),
                new(52, 60), new(20, 32));
            blade.Plate(-Vector3.UnitZ, 7, 1.6f, DarkHull);
            blade.Add(
                Tube(Gold, 1.3f, 4, new Vector3(-5, -7, -4), new(26, 0, -4), new(60, -6, -4), new(radius - 2, -27, -4)),
                Box(Ember, 0, 66, 28, -5.6f, 40, 3, .8f).RotZ(12),
                Lathe(Gold, 10, (6, 0), (6, 3), (3, 4), (0, 4)).RotX(-90).Move(86, 34, -4));
            if (i % 2 == 0) blade.Add(Hull(Gold, .4f, new(2, -3, -4), new(14, 4, -4), new(16, 12, -4), new(8, 4, -14)));
            float angle = (turn + 18) * MathF.PI / 180;
            rig.Add($"IRIS{i + 1}", "IRIS", new Vector3(MathF.Cos(angle) * 56, MathF.Sin(angle) * 56, 0), blade.RotY(-2.2f).RotZ(turn));
        }
        return rig.Build(14, 46, 32);
    }
}
