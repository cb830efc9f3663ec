using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Palette;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Models.Robots;

/// <summary>
/// The seven things to collect in game one, about 10 across. They spin about y, so each has its sign on every side; colour
/// and outline alone must tell them apart. A faint ball of light lifts them from any background.
/// </summary>
internal static class PickUps
{
    private static readonly Paint White = new(0xF2EEE6, .6f);
    private static readonly Paint Gold = new(0xFFC23C, .78f, .55f);
    private static readonly Paint GoldDark = new(0xB97A18, .7f, .6f);

    /// <summary>Energy: a green cross with arms in all six directions.</summary>
    public static ModelData Energy()
    {
        var light = new Paint(0x2CE86A, .5f, 0, .34f);
        var cross = Box(White, .2f, default, new Vector3(3.3f));
        foreach (var axis in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
        {
            var across = Vector3.One - axis;
            cross.Add(Box(White, .3f, default, axis * 9.4f + across * 2.9f));
            cross.Add(Box(light, .12f, default, axis * 9.7f + across * 1.9f));

            // Strips of light along all four sides of the arms.
            cross.Add(Box(light, .05f, default, axis * 8.2f + across * new Vector3(1.1f, 3.05f, 1.1f)));
            cross.Add(Box(light, .05f, default, axis * 8.2f + across * new Vector3(3.05f, 1.1f, 1.1f)));
            cross.Add(Box(light, .05f, default, axis * 8.2f + across * new Vector3(1.1f, 1.1f, 3.05f)));
        }
        return Finish("energy", cross, 0x3DF07A);
    }

    /// <summary>Shield: two blue shields back to back.</summary>
    public static ModelData Shield()
    {
        var blue = new Paint(0x2A78E8, .7f, .2f);
        var light = new Paint(0x58C8FF, .5f, 0, .46f);
        Vector2[] outline = [new(0, 5.2f), new(2.4f, 4.2f), new(4.5f, 4.5f), new(4.4f, .4f), new(3.0f, -2.7f), new(0, -5.4f), new(-3.0f, -2.7f), new(-4.4f, .4f), new(-4.5f, 4.5f), new(-2.4f, 4.2f)];
        Solid Plate(Paint paint, float size, float thickness, float bevel, float z) =>
            Extrude(paint, thickness, bevel, Array.ConvertAll(outline, p => p * size)).Move(0, 0, z);

        // Domed, so that it never vanishes when seen from its edge.
        var front = Plate(White, 1, 1.3f, .3f, 1.1f).Add(Plate(blue, .80f, .5f, .2f, 1.85f), Plate(light, .42f, .4f, .12f, 2.2f));
        front.Warp(p => p with { Z = p.Z - .045f * p.X * p.X });
        return Finish("shield", front.Add(front.Copy().RotY(180)), 0x2A9CFF);
    }

    /// <summary>Lock-on stock: a violet gyroscope with sights, a warhead in its middle.</summary>
    public static ModelData Lock()
    {
        var violet = new Paint(0xB04CFF, .6f, .1f);
        var light = new Paint(0xD88CFF, .5f, 0, .5f);
        var ring = Lathe(violet, 24, (3.9f, -.55f), (4.6f, -.55f), (4.8f, 0), (4.6f, .55f), (3.9f, .55f), (3.75f, 0), (3.9f, -.55f));
        for (int i = 0; i < 4; i++) ring.Add(Box(White, .12f, 4.0f, 0, 0, 2.2f, .8f, .8f).RotY(i * 90), Box(light, 0, 4.75f, 0, 0, .3f, .5f, 1.7f).RotY(i * 90 + 45));
        var gyroscope = ring.Copy().RotX(90).Add(ring.Copy().RotX(90).RotY(90));
        gyroscope.Add(Lathe(White, 10, (0, -1.9f), (.7f, -1.9f), (1.0f, -1.5f), (1.0f, .4f), (.9f, .5f)), Lathe(light, 10, (.95f, .5f), (.8f, 1.2f), (.3f, 2.1f), (0, 2.3f)));
        return Finish("lock", gyroscope, 0xB04CFF);
    }

    /// <summary>Power-up: two red chevrons on top of each other, pointing up.</summary>
    public static ModelData PowerUp()
    {
        var red = new Paint(0xF0301E, .62f);
        var light = new Paint(0xFF8A3A, .5f, 0, .46f);
        static Vector2[] Chevron(float width, float bottom, float height, float thickness) =>
        [
            new(0, bottom + height), new(width, bottom), new(width, bottom - thickness),
            new(0, bottom + height - thickness), new(-width, bottom - thickness), new(-width, bottom),
        ];
        var arrows = new Solid();
        foreach (float bottom in new[] { 1.0f, -2.9f })
        {
            arrows.Add(Extrude(red, 2.4f, .3f, Chevron(4.6f, bottom, 4.0f, 2.7f)));
            arrows.Add(Extrude(light, 2.7f, .1f, Chevron(4.1f, bottom - .75f, 3.55f, .85f)));
        }

        // Crossed with itself, it shows the same sign from every side.
        return Finish("power-up", arrows.Add(arrows.Copy().RotY(90)), 0xFF4A1E);
    }

    /// <summary>Gold: a pile of ingots.</summary>
    public static ModelData GoldBars()
    {
        Solid Bar(float x, float y, float z) =>
            Block(Gold, .18f, (x, y, z, 2.9f, 7.6f), (x, y + 2.2f, z, 2.0f, 6.6f)).Plate(Vector3.UnitY, .35f, -.16f, GoldDark, Gold);
        var pile = new Solid();
        for (int i = -1; i <= 1; i++) pile.Add(Bar(i * 3.1f, -3.4f, 0));
        pile.Add(Bar(-1.55f, -1.1f, 0).RotY(6), Bar(1.55f, -1.1f, 0).RotY(-4), Bar(0, 1.2f, 0).RotY(84));
        return Finish("gold", pile, 0xFFB21E);
    }

    /// <summary>Small gold: one thick coin with a star on both sides.</summary>
    public static ModelData Coin()
    {
        var coin = Lathe(GoldDark, 20, (0, -.55f), (2.7f, -.55f), (2.7f, .55f), (0, .55f));
        coin.Add(Lathe(Gold, 20, (2.6f, -.85f), (3.3f, -.85f), (3.5f, -.6f), (3.5f, .6f), (3.3f, .85f), (2.6f, .85f), (2.5f, .5f), (2.5f, -.5f), (2.6f, -.85f)));
        var star = new Vector2[10];
        for (int i = 0; i < star.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            star[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 2.1f : .95f);
        }
        return Finish("coin", coin.RotX(90).Add(Extrude(Gold, 1.7f, .15f, star)), 0xFFB21E);
    }

    /// <summary>Booster: a stout cyan rocket on its flame.</summary>
    public static ModelData Booster()
    {
        var cyan = new Paint(0x12B8C8, .64f, .1f);
        var rocket = Lathe(White, 12, (1.2f, -2.4f), (1.9f, -1.4f), (2.2f, .4f), (1.9f, 2.3f), (1.75f, 2.6f));
        rocket.Add(Lathe(cyan, 12, (1.8f, 2.6f), (1.5f, 3.7f), (.7f, 5.0f), (0, 5.5f)), Lathe(cyan, 12, (2.0f, -.6f), (2.28f, -.5f), (2.34f, .3f), (2.1f, .4f)));
        rocket.Add(Lathe(Steel, 12, (0, -2.4f), (.8f, -2.4f), (1.35f, -3.3f), (1.5f, -3.3f), (1.3f, -2.2f)).Repaint(-Vector3.UnitY, BlueHot, .9f));
        for (int i = 0; i < 4; i++)
        {
            rocket.Add(Extrude(cyan, .5f, .12f, new(1.5f, -2.2f), new(3.6f, -4.4f), new(4.1f, -3.9f), new(3.9f, -1.6f), new(2.0f, .6f)).RotY(i * 90));
            rocket.Add(Lathe(BlueLight, 10, (.6f, 0), (.55f, .2f), (0, .25f)).RotX(90).Move(0, 1.4f, 1.95f).RotY(i * 90 + 45));
        }
        var flame = Lathe(BluePlume, 12, (0, -7.2f), (.5f, -5.8f), (1.2f, -4.2f), (1.25f, -3.3f)).Add(Lathe(BluePlumeCore, 10, (0, -5.8f), (.6f, -4.2f), (.75f, -3.2f)));
        return Finish("booster", rocket, 0x1EC8E8, flame);
    }

    private static ModelData Finish(string name, Solid shape, int light, Solid? flame = null)
    {
        var halo = Lathe(new Paint(light, 0, 0, .012f), 16,
            [.. Enumerable.Range(0, 11).Select(i => i * MathF.PI / 10).Select(a => (7.4f * MathF.Sin(a), -7.4f * MathF.Cos(a)))]);
        return Equipment.Alone(name, shape, flame == null ? halo : halo.Add(flame), 2);
    }
}
