using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>Round the last world even the void is alive. Its colours are cold: red and pink are who shoots.</summary>
internal static class LivingSpace
{
    private static readonly Paint Bell = new(0x4A56B8, .75f, .1f, .05f, Surfaces.Coral, 60);
    private static readonly Paint Frill = new(0x5CB4D8, .7f, .1f, .10f);
    private static readonly Paint Shine = new(0x6CFFC8, .6f, 0, .45f);
    private static readonly Paint Hide = new(0x3A4C8C, .7f, .15f, .02f, Surfaces.Comb, 90);
    private static readonly Paint Coral = new(0x8A4CA8, .4f, .3f, .03f, Surfaces.Coral, 70);
    private static readonly Vector3 Teal = new(.2f, 1, .65f);

    /// <summary>Swims along z, its arms behind it.</summary>
    public static MeshData Jelly()
    {
        var jelly = Solid.Lathe(Bell, 16, (122, -34), (130, -10), (118, 32), (84, 70), (40, 90), (0, 96));
        jelly.Add(Solid.Lathe(Frill, 16, (96, -26), (124, -40), (134, -30), (130, -12)), Solid.Lathe(Bell.Dim(.5f), 16, (0, 20), (70, 6), (104, -30)));
        for (int i = 0; i < 8; i++)
        {
            float turn = i * 45;
            jelly.Add(Solid.Ball(Shine, 11, 6).Move(92, 60, 0).RotY(turn));
            float far = 330 + i * 53 % 150, bend = i % 2 == 0 ? 26 : -26;
            jelly.Add(Solid.Tube(i % 2 == 0 ? Frill : Bell, t => 9 - 7.5f * t, 4, Solid.Curve(2, new Vector3(92, -28, 0), new(100 + bend, -far * .33f, bend), new(78 - bend, -far * .66f, -bend), new(96, -far, bend * 2))).RotY(turn));
        }
        return SightParts.Finish(40, new Air().Ball(new(0, -20, 0), 150, new(.25f, .45f, 1), .22f, 2).Disc(new(0, -50, 0), Vector3.UnitY, 190, Teal, .6f, .6f), Mesh.From(jelly.RotX(90), 0, .2f));
    }

    /// <summary>A reef that needs no sea.</summary>
    public static MeshData Reef()
    {
        var parts = new List<Mesh> { Skin.Boulder(Coral, 31, new Vector3(190, 120, 230)).ToMesh() };
        var growth = new Solid();
        var random = new Random(8);
        for (int i = 0; i < 15; i++)
        {
            float turn = i * 2.39996f, out1 = MathF.Sqrt((i + .5f) / 15);
            var foot = new Vector3(MathF.Cos(turn) * out1 * 150, 96 * MathF.Sqrt(1.1f - out1 * out1) - 24, MathF.Sin(turn) * out1 * 185);
            var way = Vector3.Normalize(foot + new Vector3(0, 50, 0));
            float high = 90 + 120 * random.NextSingle();
            var tip = foot + way * high + new Vector3(random.Next(-30, 30), 0, random.Next(-30, 30));
            growth.Add(Solid.Tube(i % 3 == 0 ? Frill : Bell, t => 17 - 9 * t, 6, foot, foot + way * high * .5f, tip), Solid.Ball(Shine, 13 + i % 3 * 5, 6).Move(tip));
        }
        parts.Add(Mesh.From(growth, 0, .2f));
        return SightParts.Finish(60, new Air().Ball(new(0, 90, 0), 250, Teal, .12f, 2), [.. parts]);
    }

    /// <summary>The oldest of them, in irons like its world.</summary>
    public static MeshData Leviathan()
    {
        float Girth(float t) => 12 + 150 * MathF.Pow(MathF.Max(MathF.Sin(MathF.PI * MathF.Pow(t, .62f)), 0), .8f);
        Vector3[] spine = Solid.Curve(5, new Vector3(150, -40, -760), new(-70, 10, -420), new(40, 30, -60), new(0, 10, 300), new(0, 0, 560));
        var body = Skin.Sweep(Hide, 16, (t, angle) => Girth(1 - t) * (1 + .05f * MathF.Cos(angle * 8)), spine);
        var more = new Solid();
        more.Add(Solid.Extrude(Hide.Dim(1.3f), 14, 3, new(90, 180), new(330, 20), new(420, -130), new(300, -70), new(110, 20)).RotX(90).Both().Move(0, 10, 60));
        more.Add(Solid.Extrude(Hide.Dim(1.3f), 12, 3, new(0, 30), new(150, -120), new(60, -60), new(0, -40), new(-60, -60), new(-150, -120)).RotX(90).Move(150, -40, -760));
        for (int i = 3; i < spine.Length - 2; i++)
        {
            float wide = Girth(1 - (float)i / (spine.Length - 1));
            foreach (float side in new[] { -.62f, .62f }) more.Add(Solid.Ball(Shine, 13, 6).Move(spine[i] + new Vector3(side * wide, wide * .80f, 0)));
            if (i % 5 != 2) continue;
            more.Add(SightParts.Hoop(Pale, wide * 1.14f, 13, 20).RotX(90).Move(spine[i]), Solid.Box(Red, 3, spine[i] + new Vector3(0, wide * 1.14f, 0), new(60, 34, 50)));
            more.Add(Solid.Box(Beacon, 0, spine[i] + new Vector3(0, wide * 1.14f + 22, 0), new(12)));
        }
        return SightParts.Finish(70, null, body.ToMesh(), Mesh.From(more, 0, .2f));
    }
}
