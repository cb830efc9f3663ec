using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Shots;

/// <summary>
/// The five things to collect in game two, some 14 across. Each has an outline and a colour of its own that hold from far
/// away and from every side; they turn about y.
/// </summary>
internal static class Tokens
{
    private static readonly Paint Pearl = new(0xEDE8E0, .66f);

    /// <summary>Gold: a thick coin with a horned beetle's head on both sides.</summary>
    public static ModelData Gold()
    {
        var gold = new Paint(0xFFC02E, .8f, .5f);
        var deep = new Paint(0xB06A10, .7f, .5f);
        var shine = new Paint(0xFFE27A, .6f, .2f, .34f);
        var coin = Lathe(deep, 24, (0, -.9f), (5.2f, -.9f), (5.2f, .9f), (0, .9f));
        coin.Add(Lathe(gold, 24, (5, -1.5f), (6.4f, -1.5f), (6.9f, -1), (6.9f, 1), (6.4f, 1.5f), (5, 1.5f), (4.8f, .9f), (4.8f, -.9f), (5, -1.5f)));
        coin.RotX(90);
        Vector2[] horn = [new(.9f, -3.4f), new(2.4f, -1.4f), new(2.1f, .4f), new(3.5f, 2.2f), new(3.0f, 4.1f), new(2.2f, 2.6f), new(.9f, 1.2f), new(0, 1.0f)];
        coin.Add(Extrude(shine, 2.6f, .25f, [.. horn, .. horn.Take(7).Reverse().Select(p => p with { X = -p.X })]));
        return Finish("Gold", coin, 0xFFB21E);
    }

    /// <summary>Energy: a jade cross with arms to all six sides, capped with brass.</summary>
    public static ModelData Life()
    {
        var jade = new Paint(0x1EE07A, .5f, 0, .42f);
        var cross = new Solid();
        foreach (var axis in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
        {
            var across = Vector3.One - axis;
            cross.Add(Box(jade, .5f, default, axis * 13 + across * 4.2f));
            foreach (int end in new[] { -1, 1 }) cross.Add(Box(Pearl, .4f, axis * end * 6, axis * 1.5f + across * 5.2f));
        }
        return Finish("Life", cross, 0x2AF08A);
    }

    /// <summary>Shield: two broad shields of sapphire, back to back.</summary>
    public static ModelData Shield()
    {
        var blue = new Paint(0x1E6CF0, .7f, .15f, .12f);
        var light = new Paint(0x6CD8FF, .5f, 0, .5f);
        Vector2[] outline = [new(0, 7.2f), new(3.2f, 5.6f), new(6.2f, 6), new(6.2f, .4f), new(4.3f, -4), new(0, -7.4f), new(-4.3f, -4), new(-6.2f, .4f), new(-6.2f, 6), new(-3.2f, 5.6f)];
        Solid Plate(Paint paint, float size, float thickness, float bevel, float z) =>
            Extrude(paint, thickness, bevel, Array.ConvertAll(outline, p => p * size)).Move(0, 0, z);
        var front = Plate(Pearl, 1, 1.8f, .4f, 1.7f).Add(Plate(blue, .82f, .8f, .3f, 2.8f), Plate(light, .42f, .6f, .2f, 3.4f));
        front.Warp(p => p with { Z = p.Z - .035f * p.X * p.X });
        return Finish("Shield", front.Add(front.Copy().RotY(180)), 0x2A8CFF);
    }

    /// <summary>Lock-on stock: a violet sight of three open rings round a small missile.</summary>
    public static ModelData Lock()
    {
        var violet = new Paint(0xA83CFF, .6f, .1f, .26f);
        var light = new Paint(0xE8A8FF, .5f, 0, .56f);
        var ring = new Solid();
        for (int i = 0; i < 4; i++)
        {
            Vector3[] arc = [.. Enumerable.Range(0, 6).Select(k => (i * 90 + 14 + k * 12.4f) * MathF.PI / 180).Select(a => new Vector3(MathF.Sin(a), MathF.Cos(a), 0) * 6.3f)];
            ring.Add(Tube(violet, .85f, 6, arc), Box(light, .1f, 0, 5.7f, 0, .9f, 3.4f, .9f).RotZ(i * 90));
        }
        var sight = ring.Copy().Add(ring.Copy().RotY(90));
        sight.Add(Lathe(Pearl, 10, (0, -2.7f), (1.1f, -2.5f), (1.4f, -1.8f), (1.4f, .8f), (1.2f, .9f)), Lathe(light, 10, (1.3f, .9f), (1, 2), (0, 3.4f)));
        return Finish("Lock", sight, 0xB04CFF);
    }

    /// <summary>Weapon power: three red chevrons that climb. Equally wide and well apart, or they would stand there as a fir.</summary>
    public static ModelData Power()
    {
        var red = new Paint(0xF02A14, .6f, 0, .16f);
        var light = new Paint(0xFFA04A, .5f, 0, .56f);
        static Vector2[] Chevron(float width, float bottom, float thickness) =>
        [
            new(0, bottom + width * .6f), new(width, bottom), new(width, bottom - thickness),
            new(0, bottom + width * .6f - thickness), new(-width, bottom - thickness), new(-width, bottom),
        ];
        var arrows = new Solid();
        for (int i = 0; i < 3; i++)
        {
            float bottom = -4.6f + i * 4.7f;
            arrows.Add(Extrude(red, 4.6f, .4f, Chevron(6.6f, bottom, 2.7f)), Extrude(light, 5, .1f, Chevron(5.7f, bottom - .5f, .9f)));
        }
        return Finish("Power", arrows, 0xFF4A1E);
    }

    private static ModelData Finish(string name, Solid shape, int light)
    {
        var halo = new Solid();
        foreach (float size in (ReadOnlySpan<float>)[8, 10.6f]) halo.Add(Ball(new Paint(light, 0, 0, .033f), size, 16));
        return ShotModels.Alone(name, shape, halo, 2.5f);
    }
}
