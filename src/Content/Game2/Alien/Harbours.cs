using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Alien;

/// <summary>
/// What those built who moved in later: dark iron that clings to the frozen water, and everywhere the gold light that they
/// draw from it. The level sets these pieces up at very large scales, so they are made small.
/// </summary>
internal static class Harbours
{
    /// <summary>"L5Base01Prefab": a fortress of decks around a frozen jet; the level's scale is about 66.</summary>
    public static ModelData Fortress()
    {
        var iron = new Solid();
        for (int i = 0; i < 4; i++)
        {
            float radius = 430 - i * 84, y = 60 + i * 138;
            iron.Add(Lathe(Iron, 12, (radius * .82f, y - 40), (radius, y), (radius, y + 26), (radius * .93f, y + 34), (0, y + 34)));
            iron.Add(Lathe(Window, 12, (radius * .80f, y + 34), (radius * .80f, y + 52)), Lathe(Iron, 12, (radius * .80f, y + 52), (radius * .84f, y + 60), (radius * .72f, y + 96), (0, y + 96)));
        }
        for (int i = 0; i < 6; i++)
        {
            // Legs like a crab's, that stand in the sea.
            iron.Add(Tube(IronPlain, t => 34 - 18 * t, 6, Curve(3, new Vector3(0, 150, 300), new(0, 210, 460), new(0, 90, 560), new(0, -60, 590))).RotY(i * 60 + 15));
            iron.Add(Block(IronLit, 4, (0, 96, 400, 90, 60), (0, 236, 392, 54, 40)).RotY(i * 60 + 45));
        }
        iron.Add(Block(IronPlain, 4, (0, 600, 0, 120, 120), (0, 800, 0, 44, 44)), Lathe(Star, 10, (0, 806), (32, 830), (0, 880)));
        var jet = Splash.Jet(14, 2, (520, -30), (300, 20), (190, 110), (150, 300), (120, 520), (0, 560));
        return Made("L5Base01", 66, iron, Splash.Painted(jet, -20, 560), new Vector3(0, 840, 0), 300);
    }

    /// <summary>"L5Base05Prefab": a hall on the water with an open front, at scale 150.</summary>
    public static ModelData Hall()
    {
        var iron = new Solid();
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * 128;
            var rib = new Vector3[9];
            for (int k = 0; k < rib.Length; k++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * k / 8);
                rib[k] = new Vector3(x, 40 + sin * 300, cos * 260);
            }
            iron.Add(Tube(IronPlain, 17, 6, rib));
            if (i == 4) continue;
            for (int k = 0; k < 8; k++)
            {
                if (k is 0 or 7) continue;
                Vector3 a = rib[k] * .97f, b = rib[k + 1] * .97f;
                iron.Add(Hull(k % 2 == i % 2 ? Iron : IronLit, 0, a + new Vector3(14, 0, 0), b + new Vector3(14, 0, 0), a + new Vector3(114, 0, 0), b + new Vector3(114, 0, 0), a * .96f + new Vector3(14, 0, 0), b * .96f + new Vector3(114, 0, 0)));
            }
        }
        iron.Add(Box(Iron, 6, 0, 10, 0, 640, 50, 600), Box(Window, 2, 0, 40, -304, 560, 10, 4), Box(Window, 2, 0, 40, 304, 560, 10, 4));
        iron.Add(Lathe(Star, 12, (0, 130), (46, 170), (0, 210)));
        return Made("L5Base05", 150, iron, null, new Vector3(0, 170, 0), 380);
    }

    /// <summary>"L5Base06Prefab": the deck on which robots land and the great gun stands; its top lies 500 up at scale 100.</summary>
    public static ModelData Deck()
    {
        const float top = 500, halfX = 840, halfZ = 890;
        var iron = new Solid();
        iron.Add(SymHull(Iron, 8, new(halfX, top - 2, halfZ - 150), new(halfX - 150, top - 2, halfZ), new(halfX, top - 2, -halfZ + 150), new(halfX - 150, top - 2, -halfZ),
            new(halfX - 60, top - 70, halfZ - 170), new(halfX - 190, top - 70, halfZ - 60), new(halfX - 60, top - 70, -halfZ + 170), new(halfX - 190, top - 70, -halfZ + 60)));
        // Paving of plates, and lines of light that lead to the gun.
        for (int i = -4; i <= 4; i++)
        {
            iron.Add(Crate(TubeLine, i * 180 - 3, top - 4, -halfZ + 180, i * 180 + 3, top + 1, halfZ - 180));
            if (i % 2 == 0) iron.Add(Box(TubeMark, 0, i * 180, top + .8f, halfZ - 200, 70, 2, 10), Box(TubeMark, 0, i * 180, top + .8f, -halfZ + 200, 70, 2, 10));
        }
        foreach (float x in (ReadOnlySpan<float>)[-1, 1])
        {
            iron.Add(Box(Window, 0, x * (halfX - 26), top - 36, 0, 3, 14, halfZ * 2 - 420));
            foreach (float z in (ReadOnlySpan<float>)[-1, 0, 1])
            {
                iron.Add(Block(IronPlain, 6, (x * (halfX - 40), top, z * 620, 40, 60), (x * (halfX - 40), top + 74, z * 620, 18, 30)));
                iron.Add(Tube(IronPlain, t => 70 - 26 * t, 8, new Vector3(x * 420, top - 60, z * 560), new(x * 560, top - 260, z * 640), new(x * 600, -60, z * 660)));
            }
        }
        var jet = Splash.Jet(14, 2, (620, -30), (330, 30), (210, 150), (190, 300), (300, 420), (0, 428));
        return Made("L5Base06", 100, iron, Splash.Painted(jet, -20, 430), new Vector3(0, 300, 0), 200);
    }

    /// <summary>"L5Base07Prefab": a still that draws light from a bead of the frozen sea, at a scale of about 60.</summary>
    public static ModelData Still()
    {
        var iron = new Solid();
        for (int i = 0; i < 3; i++)
        {
            iron.Add(Tube(IronPlain, t => 30 - 12 * t, 7, Curve(3, new Vector3(0, 470, 60), new(0, 420, 260), new(0, 210, 320), new(0, -50, 380))).RotY(i * 120));
            iron.Add(Tube(Window, 7, 5, Curve(3, new Vector3(20, 440, 80), new(24, 380, 236), new(22, 200, 292), new(20, 0, 342))).RotY(i * 120));
            iron.Add(Block(Iron, 5, (0, -30, 380, 150, 130), (0, 70, 380, 90, 80)).RotY(i * 120));
        }
        iron.Add(Lathe(Iron, 14, (60, 520), (150, 500), (170, 470), (150, 440), (60, 430)), Lathe(IronLit, 14, (70, 516), (90, 600), (40, 650), (0, 720)));
        foreach (float y in (ReadOnlySpan<float>)[210, 300, 390]) iron.Add(Lathe(IronPlain, 16, (164, y - 8), (178, y), (164, y + 8)));
        var bead = Splash.Drop(new Vector3(0, 300, 0), 158, 1.06f, 3);
        return Made("L5Base07", 60, iron, Splash.Painted(bead, 60, 460), new Vector3(0, 300, 0), 420);
    }

    /// <summary>"L5Base08Prefab": a watch-house on a mast that has run through three frozen crowns, at scale 100.</summary>
    public static ModelData WatchHouse()
    {
        var iron = new Solid();
        iron.Add(Tube(IronPlain, t => 46 - 20 * t, 8, new Vector3(0, -60, 0), new(0, 300, 0), new(0, 640, 0)));
        iron.Add(Lathe(Iron, 8, (40, 380), (150, 420), (160, 440), (0, 446)), Lathe(Window, 8, (132, 446), (132, 486)), Lathe(Iron, 8, (130, 486), (166, 496), (110, 560), (0, 580)));
        foreach (int i in (int[])[0, 1, 2, 3]) iron.Add(Tube(IronPlain, 7, 5, new Vector3(0, 560, 40), new(0, 690 + i % 2 * 60, 70)).RotY(i * 90 + 45), Box(IronLit, 3, 0, 250, 70, 70, 90, 50).RotY(i * 90));
        var crowns = new Skin(Glass);
        foreach (var (y, size) in ((float, float)[])[(0, 1), (150, .72f), (290, .5f)])
        {
            for (int i = 0; i < 7; i++)
            {
                crowns.Add(
                    Splash.Sheet(
                        5, 2, new(90 * size, y - 20, 44 * size, 8), new(130 * size, y + 30 * size, 38 * size, 6),
                        new(190 * size, y + 80 * size, 14 * size, 4), new(236 * size, y + 118 * size, 3, 3))
                    .Apply(Matrix4x4.CreateRotationY(i * MathF.Tau / 7 + y)));
            }
        }
        return Made("L5Base08", 100, iron, Splash.DrawnOut(crowns, -20, 420), new Vector3(0, 466, 0), 260);
    }

    /// <summary>
    /// "CannonPolePrefab": a gantry around the tube that carries a gun far above the ride. Its pivot lies 155 below the tube's middle.
    /// </summary>
    public static ModelData Gantry()
    {
        const float gun = 484;
        var iron = new Solid();
        foreach (float x in (ReadOnlySpan<float>)[-1, 1])
        {
            iron.Add(Tube(IronPlain, t => 26 - 8 * t, 6, Curve(3, new Vector3(x * 330, -460, 0), new(x * 340, 60, 0), new(x * 300, 360, 0), new(x * 120, gun + 60, 0), new(0, gun + 78, 0))));
            iron.Add(Tube(TubeLine, 4, 4, Curve(3, new Vector3(x * 306, -200, -20), new(x * 314, 60, -20), new(x * 276, 340, -20), new(x * 110, gun + 34, -20))));
            iron.Add(Block(Iron, 4, (x * 336, -40, 0, 64, 80), (x * 336, 60, 0, 40, 50)));
        }
        iron.Add(Box(Iron, 5, 0, gun + 66, 0, 130, 44, 90), Box(Star, 2, 0, gun + 66, -47, 70, 10, 3));
        return Made("CannonPole", 1, iron, null, new Vector3(0, gun + 40, 0), 120);
    }

    /// <summary>"L5Tower02Prefab": beads on a slanting jet, with decks between them, 420 high.</summary>
    public static ModelData Leaning()
    {
        var jet = Splash.Jet(9, 2, (80, -14), (40, 12), (20, 80), (12, 150), (0, 162));
        var iron = new Solid();
        float y = 196;
        for (int i = 0; i < 4; i++)
        {
            float radius = 34 - i * 6;
            jet.Add(Splash.Drop(new Vector3(0, y, 0), radius, 1.1f));
            iron.Add(
                Lathe(IronPlain, 10, (radius * .9f, y - 6), (radius * 1.2f, y - 5), (radius * 1.2f, y - 1), (radius, y)),
                Lathe(Window, 10, (radius * 1.03f, y), (radius * 1.03f, y + 5)));
            y += radius * 2.2f + 10;
        }
        static Vector3 Lean(Vector3 p) => p with { X = p.X + p.Y * p.Y * .0009f };
        return Made("L5Tower02", 1, iron.Warp(Lean), Splash.DrawnOut(jet.Warp(Lean), -14, 400), new Vector3(40, 200, 0), 90);
    }

    /// <summary>"L5Tower03Prefab": a needle of iron in a collar of glass; the level halves it.</summary>
    public static ModelData Needle()
    {
        var iron = Block(Iron, 6, (0, -30, 0, 130, 130), (0, 240, 0, 74, 74));
        iron.Add(Block(IronLit, 4, (0, 240, 0, 92, 92), (0, 320, 0, 84, 84)), Block(Iron, 4, (0, 320, 0, 60, 60), (0, 700, 0, 8, 8)));
        for (int i = 0; i < 4; i++) iron.Add(Blade(IronPlain, 6, 1, t => 62 - 58 * t, new(40, 60), new(120, 200), new(96, 460)).RotY(i * 90 + 45));
        var collar = new Skin(Glass);
        for (int i = 0; i < 8; i++) collar.Add(Splash.Sheet(5, 2, new(120, -20, 46, 8), new(140, 40, 40, 6), new(176, 100, 14, 4), new(206, 150, 3, 3)).Apply(Matrix4x4.CreateRotationY(i * MathF.Tau / 8)));
        return Made("L5Tower03", 1, iron, Splash.DrawnOut(collar, -20, 170), new Vector3(0, 280, 0), 160);
    }

    /// <param name="scale">At which the level sets it up.</param>
    /// <param name="glow">Of the brightest lamp, in its own measure.</param>
    private static ModelData Made(string name, float scale, Solid iron, Mesh? glass, Vector3 glow, float halo)
    {
        var body = Mesh.From(iron, 0, .2f);
        if (glass != null) body = Mesh.Join(glass, body);
        Occlusion.Bake([body], scale > 1 ? 120 : 50, 24, .25f);
        var light = Splash.Halo(glow, halo, new Vector3(1, .45f, .13f), .5f, 1, .4f);
        foreach (var mesh in (Mesh[])[body, light])
        {
            foreach (ref var v in mesh.Vertices.AsSpan()) v.Position /= scale;
        }
        return new ModelData(
            [
                new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, body.ToData()),
                new NodeData(AlienModels.Glow, 0, Vector3.Zero, Quaternion.Identity, Vector3.One, light.ToData(SurfaceKind.Glow)),
            ],
            []);
    }
}
