/*
 * Builds four frozen glass models out of Splash's sheets, jets and drops. Each public method
 * gathers its parts in one skin, lets Splash.DrawnOut paint that between a foot and a tip height,
 * and hands the mesh to Single for occlusion and a name. The unevenness comes from sines of the
 * loop index, not from random numbers, so a build gives the same shape each time.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Alien.AlienPaints;

namespace Tarvik.Content.Game2.Alien;

/// <summary>More of what froze in mid-air: breakers, curls, and beads in a ring.</summary>
internal static class LateWaves
{
    /// <summary>"L5Rock4Prefab": a breaker that curls over, 300 long.</summary>
    public static ModelData Breaker()
    {
        var wave = new Skin(Glass);
        for (int i = 0; i < 9; i++)
        {
            // Over the nine arms t runs from 0 to 1, so size is .45 at both ends and 1.2 at the
            // fifth arm, whose crest rib then stands at 178 * 1.2, about 214 high.
            float t = i / 8f, size = .45f + .75f * MathF.Sin(t * MathF.PI);
            var arm = Splash.Sheet(6, 2, new(300, -30, 30, 16), new(286, 40 * size, 30, 13), new(262, 120 * size, 28, 9), new(214, 178 * size, 24, 6), new(160, 172 * size, 14, 4), new(136, 136 * size, 5, 3));
            // The arms stand 300 out from the y axis, so turning them fans them along an arc. Only
            // then does the move bring that arc back over the origin; moved first, they would
            // swing about another centre.
            wave.Add(arm.Apply(Matrix4x4.CreateRotationY((t - .5f) * 1.15f)).Move(new Vector3(0, 0, -230)));
        }
        for (int i = 0; i < 5; i++) wave.Add(Splash.Drop(new Vector3(-90 + i * 44, 148 + 26 * MathF.Sin(i * 2.1f), -96 - i % 2 * 26), 9 - i % 3 * 2, 1.1f, 0));
        return Single("L5Rock4", Splash.DrawnOut(wave, -20, 260));
    }

    /// <summary>"L5Rock5Prefab": two sheets that met and rose along the seam.</summary>
    public static ModelData Seam()
    {
        var seam = new Skin(Glass);
        for (int i = 0; i < 11; i++)
        {
            // The bell over x gives about 260 at the seam and 97 at x = 170, before the sine adds
            // or takes up to 22.
            float x = (i - 5) * 34, high = 90 + 170 * MathF.Exp(-x * x / 9000) + 22 * MathF.Sin(i * 2.6f);
            var finger = Splash.Jet(7, 2, (34, -14), (17, high * .16f), (10, high * .5f), (5.5f, high * .84f), (7, high * .93f), (0, high));
            seam.Add(
                finger.Apply(
                    Matrix4x4.CreateScale(1.2f, 1, .7f) * Matrix4x4.CreateRotationZ(-x * .0011f)
                    * Matrix4x4.CreateTranslation(x, 0, 12 * MathF.Sin(i * 1.9f))));
            if (i % 2 == 0) seam.Add(Splash.Drop(new Vector3(x * 1.16f, high + 26, 0), 8, 1.12f, 0));
        }
        return Single("L5Rock5", Splash.DrawnOut(seam, -14, 290));
    }

    /// <summary>"L5Rock6Prefab": a swell that never broke, with the ripples that ran up it.</summary>
    public static ModelData Swell()
    {
        var swell = Splash.Jet(18, 3, (250, -16), (206, 14), (150, 62), (96, 118), (58, 142), (30, 136), (0, 128));
        // Leans the swell towards +x by .55 of its height. The fingers are added afterwards, so
        // they stay upright, and they start at 96, below the crest, which hides their open feet.
        swell.Warp(p => new Vector3(p.X * 1.25f + p.Y * .55f, p.Y * (1 + .06f * MathF.Sin(p.Length() / 13)), p.Z * .8f));
        for (int i = 0; i < 4; i++)
            swell.Add(Splash.Jet(7, 2, (22, 96), (9, 130), (5, 176 + i * 14), (7, 190 + i * 14), (0, 200 + i * 14)).Move(new Vector3(58 + i * 17, 0, -34 + i * 23)));
        return Single("L5Rock6", Splash.DrawnOut(swell, -10, 250));
    }

    /// <summary>"AlienDeco02Prefab": a ring of beads that one drop threw up, with the drop still in the middle.</summary>
    public static ModelData Ring()
    {
        var ring = Splash.Jet(12, 2, (96, -8), (60, 8), (34, 4), (14, 24), (8, 60), (10, 74), (0, 80));
        ring.Add(Splash.Drop(new Vector3(0, 106, 0), 17, 1.1f));
        for (int i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            float out_ = 92 + 8 * MathF.Sin(i * 2.7f), high = 58 + 16 * MathF.Sin(i * 1.3f);
            var arm = Splash.Sheet(5, 2, new(76, -8, 13, 4), new(84, 20, 9, 3), new(out_ - 2, high * .7f, 3.2f, 2.4f), new(out_ + 4, high, 1.6f, 1.6f));
            ring.Add(arm.Apply(Matrix4x4.CreateRotationY(i * MathF.Tau / 12)));
            // Sine on x and cosine on z match the turn about y that the arm gets, so each bead
            // hangs just beyond its own arm's end.
            ring.Add(Splash.Drop(new Vector3(sin * (out_ + 10), high + 13, cos * (out_ + 10)), 7.5f - i % 3, 1.08f, 0));
        }
        return Single("AlienDeco02", Splash.DrawnOut(ring, -8, 140));
    }

    private static ModelData Single(string name, Mesh mesh)
    {
        Occlusion.Bake([mesh], 60, 24, .25f);
        return ModelData.Of(name, mesh.ToData());
    }
}
