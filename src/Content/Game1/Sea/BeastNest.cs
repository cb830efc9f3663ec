/*
 * Dresses a round arena on the sea bed, centred on x = 0 and MiddleZ. Build first strews three
 * prebuilt egg clutches with their lights over the ring that NestGround allows, then walks once
 * around the circle outside Rim to set carcasses and hovering young. One seeded random generator
 * runs through both loops, so an extra draw early on moves what is placed later.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.SeaSite;

namespace Tarvik.Content;

/// <summary>Where the beast of the deep is met: at its nest, among its clutches, its young and the bones of what they ate.</summary>
internal static class BeastNest
{
    private const float MiddleZ = 4697;

    /// <summary>Beyond this nobody flies, and things may stand high.</summary>
    private const float Rim = 300;

    private static readonly Paint Egg = new(0x7FA890, .8f);
    private static readonly Paint Yolk = new(0x9CFF62, .7f, 0, .4f);

    public static void Build(SeaSite site)
    {
        var random = new Random(17);
        Mesh[] clutches = [Clutch(1, 6), Clutch(2, 9), Clutch(3, 13)];
        foreach (var p in Scatter.Points(44, 700, new(-390, MiddleZ - 330), new(390, MiddleZ + 400), 80, NestGround))
        {
            // Beyond Rim a clutch is scaled by 1.7 to 2.7, inside it by .8 to 1.1. Since a clutch
            // is about nine high, dividing by 11 leaves some room: where Tallest gives 11, the
            // size stops at 1.
            float size = MathF.Min(
                FromMiddle(p.X, p.Z) > Rim ? 1.7f + random.NextSingle() : .8f + .3f * random.NextSingle(), Tallest(.86f * p.X, p.Z) / 11);
            var foot = SeaBed.Bent(p) - Vector3.UnitY;
            site.Large.Add(clutches[random.Next(3)], foot, random.Next(360), size);
            site.Light(foot + Vector3.UnitY * 9 * size, BeastTraces.Green, 110, 17 * size);
        }
        var carcass = Carcass();
        var young = BeastTraces.Young();
        for (int i = 0; i < 14; i++)
        {
            // Steps of about 26 degrees, each pushed on by less than a third of a step, so
            // neighbours cannot change places. The radius falls between 335 and 374.
            float angle = (i + .3f * random.NextSingle()) * MathF.Tau / 14, radius = Rim + 35 + random.Next(40);
            float aside = MathF.Sin(angle) * radius, z = MiddleZ + MathF.Cos(angle) * radius;
            // The way in stays open.
            if (MathF.Cos(angle) < -.8f) continue;
            // Add turns in degrees, hence the factor 57.3, while Hover below takes radians.
            if (MathF.Abs(aside) > Way.SectionAt(z).Half + 60)
                site.Large.Add(carcass, Foot(aside, z), angle * 57.3f + 60 + random.Next(60), .8f + .5f * random.NextSingle());
            // Angle 0 lies towards +z, so half a turn more makes the young look back at the
            // middle.
            BeastTraces.Hover(site, young, At(aside * .94f, 70 + random.Next(90), z), angle + MathF.PI, random.NextSingle() * MathF.Tau);
        }
    }

    private static float FromMiddle(float aside, float z) => new Vector2(aside, z - MiddleZ).Length();

    private static float? NestGround(float aside, float z) => FromMiddle(aside, z) is > 70 and < Rim + 80 ? Rest(aside, z) : null;

    /// <summary>Eggs heaped on each other, some with something alight in them; about nine high.</summary>
    private static Mesh Clutch(int seed, int count)
    {
        var random = new Random(seed);
        var eggs = new Solid();
        for (int i = 0; i < count; i++)
        {
            // A fixed turn of 2.4 radians and a root for the distance wind an even spiral. Egg 0
            // lies in the middle at height 5.4, egg 4 lies 5.2 out and about 2.2 high.
            float angle = i * 2.4f, off = 2.6f * MathF.Sqrt(i), radius = 2.2f + 1.3f * random.NextSingle();
            float height = MathF.Max(.4f, 5.4f - off * .62f);
            eggs.Add(Solid.Lathe(i % 4 == 1 ? Yolk : Egg, 8, (0, -radius), (radius * .8f, -radius * .6f), (radius, 0), (radius * .75f, radius * .8f), (0, radius * 1.25f))
                .RotX(20 * (random.NextSingle() - .5f)).Move(MathF.Cos(angle) * off, height, MathF.Sin(angle) * off));
        }
        return Site.Shaded(eggs, 5);
    }

    /// <summary>The ribs of a whale, which stand open to the sky.</summary>
    private static Mesh Carcass()
    {
        var bones = new Skin(SeaPaints.Bone);
        for (int i = 0; i < 6; i++)
        {
            // The third pair of ribs is the tallest; the last one shrinks to 1 - .27 = .73.
            float z = i * 17 - 42, tall = 1 - .09f * MathF.Abs(i - 2);
            foreach (int side in (int[])[-1, 1])
            {
                if (i == 4 && side > 0) continue;
                bones.Add(Skin.Sweep(SeaPaints.Bone, 6, (t, _) => 4.2f - 3 * t,
                    new(side * 6, -5, z), new(side * 31 * tall, 14, z - 2), new(side * 40 * tall, 48 * tall, z - 6), new(side * 31 * tall, 80 * tall, z - 12), new(side * 14, 98 * tall, z - 19)));
            }
            bones.Add(Skin.Blob(SeaPaints.Bone, 1, _ => 8).Move(new(0, 1, z)));
        }
        var mesh = bones.ToMesh();
        Occlusion.Bake([mesh], 18, 20, .3f);
        return mesh;
    }
}
