using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>What stands in the sea instead of rocks: torn crowns, jets and drops that never came down.</summary>
internal static class FrozenWaves
{
    /// <summary>"L5Rock1Prefab": a torn piece of a great crown, 260 high.</summary>
    public static ModelData TornCrown()
    {
        var crown = new Skin(Glass);
        (float Turn, float Size)[] arms = [(-62, .5f), (-37, .86f), (-13, .68f), (10, 1), (34, .74f), (58, .42f)];
        foreach (var (turn, size) in arms)
        {
            var arm = Splash.Sheet(
                7, 2, new(150, -24, 40, 12), new(164, 22, 37, 8), new(176, 62 * size, 20, 7), new(190, 122 * size, 9, 6),
                new(216, 196 * size, 5, 4.4f), new(246, 246 * size, 2.6f, 2.6f));
            arm.Add(Splash.Drop(new Vector3(0, 256 * size, 254), 8.5f * size, 1.1f, size > .8f ? 1 : 0));
            arm.Add(Splash.Drop(new Vector3(9, 282 * size, 276), 4, 1.1f, 0));
            crown.Add(arm.Apply(Matrix4x4.CreateRotationY(turn * MathF.PI / 180)));
        }
        return Single("L5Rock1", Mesh.Join(Splash.DrawnOut(crown, -20, 280), Splash.Painted(Collar(300), -10, 280)), 60);
    }

    /// <summary>"L5Rock2Prefab": three jets, each with the drop that was about to leave it.</summary>
    public static ModelData Jets()
    {
        var jets = Upright(0, 0, 1);
        jets.Add(Upright(52, -30, .66f));
        jets.Add(Upright(-34, -46, .5f));
        return Single("L5Rock2", Splash.DrawnOut(jets, -10, 330), 50);
    }

    /// <summary>"L5Rock3Prefab": a small crown, such as the castles are large ones.</summary>
    public static ModelData Crownlet()
    {
        var crown = new Skin(Glass);
        for (int i = 0; i < 7; i++)
        {
            float size = .8f + .3f * MathF.Sin(i * 2.4f);
            var arm = Splash.Sheet(6, 2, new(58, -12, 28, 6), new(66, 22, 28, 5), new(76, 58 * size, 9, 4), new(92, 108 * size, 4, 3.4f), new(108, 132 * size, 2, 2));
            arm.Add(Splash.Drop(new Vector3(0, 140 * size, 114), 6, 1.1f, 0));
            crown.Add(arm.Apply(Matrix4x4.CreateRotationY(i * MathF.Tau / 7)));
        }
        return Single("L5Rock3", Mesh.Join(Splash.DrawnOut(crown, -12, 180), Splash.Painted(Collar(170), -10, 180)), 40);
    }

    /// <summary>"AlienDeco01Prefab": a jet that broke up into beads, which hang where they were.</summary>
    public static ModelData Beads()
    {
        var beads = Splash.Jet(10, 2, (64, -8), (30, 10), (14, 48), (8, 92), (9, 118), (0, 126));
        float y = 152;
        for (int i = 0; i < 6; i++)
        {
            float radius = 17 - i * 1.9f;
            beads.Add(Splash.Drop(new Vector3(MathF.Sin(i * 1.7f) * 2.5f, y, 0), radius, 1.06f));
            y += radius * 2.3f + 6 + i * 2;
        }
        return Single("AlienDeco01", Splash.Painted(beads, 0, 420), 40);
    }

    /// <summary>"BlueStonePrefab": where a spatter of the stars went cold, it broke into crystals. The only sharp thing here.</summary>
    public static ModelData BlueStone()
    {
        var shards = new Solid();
        (float Lean, float Way, float Length, float Radius)[] all =
            [(4, 20, 168, 19), (24, 80, 118, 14), (31, 200, 104, 13), (20, 310, 132, 15), (46, 140, 72, 10), (50, 260, 66, 9), (44, 20, 80, 10)];
        foreach (var (lean, way, length, radius) in all)
        {
            var shard = Solid.Lathe(
                AlienPaints.BlueStone, 5, (radius * .7f, -20), (radius, length * .62f), (radius * .52f, length * .86f), (0, length));
            foreach (var face in shard.Faces.ToList()) shard.Faces[shard.Faces.IndexOf(face)] = face with { Group = new SmoothGroup() };
            shards.Add(shard.RotY(way * 1.7f).RotX(lean).RotY(way));
        }
        // Each facet has a light of its own: paler the more it looks up.
        shards.Repaint(f => f.Paint with { Color = Vector3.Lerp(Paint.Hex(0x0A3CB4), Paint.Hex(0x7CD2FF), Field.Step(-.5f, .9f, f.Normal.Y * .8f + f.Normal.X * .45f)) });
        var (waves, stone) = (Splash.Painted(Collar(120), -10, 130), Mesh.From(shards));
        Occlusion.Bake([waves, stone], 40, 24, .25f);
        var halo = Splash.Halo(new Vector3(0, 60, 0), 150, new Vector3(.08f, .38f, 1), .45f, 1, .5f);
        return new ModelData(
            [
                new NodeData("BlueStone", -1, Vector3.Zero, Quaternion.Identity, Vector3.One, waves.ToData()),
                new NodeData(AlienModels.Glow, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, Mesh.ToData((SurfaceKind.Solid, stone), (SurfaceKind.Glow, halo))),
            ],
            []);
    }

    /// <summary>Two low rings of waves that seat a thing in the sea.</summary>
    private static Skin Collar(float radius) =>
        Splash.Jet(20, 2, (radius, -8), (radius * .88f, 1), (radius * .76f, radius * .045f), (radius * .62f, 1), (radius * .46f, radius * .09f), (radius * .3f, 2), (0, 1));

    private static Skin Upright(float x, float z, float size)
    {
        var jet = Splash.Jet(8, 2, (52, -10), (26, 12), (13, 60), (8, 150), (6, 220), (10, 246), (0, 262));
        jet.Add(Splash.Drop(new Vector3(0, 292, 0), 14, 1.15f));
        return jet.Apply(Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, 0, z));
    }

    private static ModelData Single(string name, Mesh mesh, float reach)
    {
        Occlusion.Bake([mesh], reach, 24, .25f);
        return ModelData.Of(name, mesh.ToData());
    }
}
