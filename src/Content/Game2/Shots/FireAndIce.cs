using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Shots;

/// <summary>Balls that are thrown glowing, and the block of ice round a frozen robot.</summary>
internal static class FireAndIce
{
    /// <summary>A crust that has cracked all over, 36 in radius: geysers can't aim, but what they throw is large.</summary>
    public static ModelData LavaBall() =>
        Ball("LavaBall", 36, new Paint(0x2E2A2C, .3f, 0, 0, Surfaces.Plain, 20), 0xFF8A1E, 0xFFE08A, 0xFF5A10);

    /// <summary>The same in the green of poison, 20 in radius.</summary>
    public static ModelData GreenBall() =>
        Ball("Boss3Ball", 20, new Paint(0x1E2A20, .55f, .2f, 0, Surfaces.Plain, 20), 0x38E03A, 0xD8FF9A, 0x20D030);

    /// <summary>Fifty high, clear enough to look into; the game shows it at 0.7.</summary>
    public static ModelData IceBlock()
    {
        var clear = new Paint(0xA4E6F4, .94f, .1f, .13f);
        var random = new Random(5);
        float Any(float low, float high) => low + (high - low) * random.NextSingle();
        var block = new Solid();
        // Shards that stand round the robot and leave its middle open to the eye.
        for (int i = 0; i < 7; i++)
        {
            float width = Any(5, 8.5f), low = Any(-28, -24), high = Any(6, 27), thick = Any(3, 5);
            block.Add(Hull(clear, .5f,
                new(-width, low, -thick), new(width, low, -thick), new(-width, low, thick), new(width, low, thick),
                new(-width * 1.1f, high * .5f, -thick), new(width * 1.1f, high * .3f, -thick), new(-width, high * .4f, thick), new(width, high * .6f, thick),
                new(Any(-4, 4), high, 0), new(Any(-6, 6), high * .9f, thick * .7f)).Move(0, 0, Any(13, 16)).RotX(Any(-8, 5)).RotY(i * 51.4f + Any(-8, 8)));
        }
        var frost = Lathe(new Paint(0x8CE8FF, 0, 0, .03f), 14, (0, -28), (17, -26), (20, -6), (17, 14), (8, 25), (0, 28));
        return ShotModels.Alone("Ice", block, frost, 10);
    }

    private static ModelData Ball(string name, float radius, Paint crust, int fire, int core, int air)
    {
        const int plates = 30;
        var ball = Solid.Ball(new Paint(fire, .4f, 0, .42f), radius * .86f, 14);
        var random = new Random(8);
        for (int i = 0; i < plates; i++)
        {
            // Places evenly over the ball, each with a slab of five to seven corners.
            float height = 1 - (i + .5f) * 2 / plates, turn = i * 2.39996f;
            var way = new Vector3(
                MathF.Cos(turn) * MathF.Sqrt(1 - height * height), height, MathF.Sin(turn) * MathF.Sqrt(1 - height * height));
            var aside = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
            var along = Vector3.Cross(way, aside);
            int corners = 5 + random.Next(3);
            var points = new Vector3[corners * 2 + 1];
            for (int k = 0; k < corners; k++)
            {
                var (sin, cos) = MathF.SinCos((k + .5f * random.NextSingle()) * MathF.Tau / corners);
                var edge = Vector3.Normalize(way + (aside * cos + along * sin) * (.30f + .08f * random.NextSingle()));
                points[k] = edge * radius * .8f;
                points[corners + k] = edge * radius * (.95f + .04f * random.NextSingle());
            }
            points[^1] = way * radius * (1.02f + .07f * random.NextSingle());
            ball.Add(Hull(crust.Dim(.75f + .5f * random.NextSingle()), 0, points));
        }
        ball.Add(Solid.Ball(new Paint(core, .4f, 0, .6f), radius * .5f, 8));
        // Three balls of light in each other: one alone would show its rim.
        var halo = new Solid();
        foreach (float size in (ReadOnlySpan<float>)[1.2f, 1.45f, 1.75f])
            halo.Add(Solid.Ball(new Paint(air, 0, 0, .016f), radius * size, 16));
        return ShotModels.Alone(name, ball, halo, 6);
    }
}
