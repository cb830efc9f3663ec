using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Snow;

/// <summary>
/// What the ice has left of the largest tanker: she lies keel up, and between her ribs one flies from stern to bow, along z.
/// </summary>
public static class Wreck
{
    private const int Ribs = 8;
    private const float Apart = 190;

    public static ModelData Build()
    {
        var frames = new Vector3[Ribs][];
        for (int i = 0; i < Ribs; i++)
        {
            // Widest in the middle; the bow closes a little, and leans. The way bends: at both ends it comes nearer to her side.
            float t = i / (Ribs - 1f), wide = 455 - 25 * MathF.Pow(MathF.Abs(t - .4f) / .6f, 2), high = 430 + 40 * MathF.Sin(t * 3);
            frames[i] = new Vector3[11];
            for (int k = 0; k < 11; k++)
            {
                float angle = MathF.PI * k / 10, up = MathF.Pow(MathF.Max(0, MathF.Sin(angle)), .55f);
                frames[i][k] = new Vector3(
                    -MathF.Cos(angle) * wide * (1 + .10f * up), -70 + (high + 70) * up, (i - (Ribs - 1) / 2f) * Apart);
            }
        }
        var wreck = new Solid();
        for (int i = 0; i < Ribs; i++)
        {
            // Some ribs have broken on the side from which the ice came.
            int last = i switch { 2 => 7, 5 => 8, 6 => 7, _ => 10 };
            wreck.Add(Tube(i % 3 == 1 ? SnowPaints.Rust : SnowPaints.RedLead, t => 15 - 2 * t, 6, frames[i][..(last + 1)]));
            if (i + 1 == Ribs) break;
            wreck.Add(Tube(SnowPaints.Tar, 20, 5, frames[i][5] + new Vector3(0, 12, 0), frames[i + 1][5] + new Vector3(0, 12, 0)));
            foreach (int k in (int[])[1, 3, 7]) wreck.Add(Tube(SnowPaints.Rust, 6, 4, frames[i][k], frames[i + 1][k]));
            for (int k = 0; k < 10; k++)
            {
                // Her plates have held where the lee was.
                if ((i * 7 + k * 3) % 5 > (k < 5 ? 1 : 0)) continue;
                AddPlate(
                    wreck, k < 2 || k > 7 ? SnowPaints.Tar : SnowPaints.RedLead, frames[i][k], frames[i][k + 1], frames[i + 1][k + 1],
                    frames[i + 1][k]);
            }
            // Snow on the keel, and icicles from it.
            wreck.Add(Box(SnowPaints.Snow, 6, 0, frames[i][5].Y + 36, (frames[i][5].Z + frames[i + 1][5].Z) / 2, 46, 12, Apart * .8f));
            for (int k = 0; k < 4; k++)
            {
                var from = Vector3.Lerp(frames[i][4 + k % 2 * 2], frames[i + 1][4 + k % 2 * 2], .2f + .2f * k);
                wreck.Add(Tube(SnowPaints.Icicle, t => 5 * (1 - t) + .4f, 4, from, from - new Vector3(0, 34 + 13 * ((i + k) % 3), 0)));
            }
        }
        var mesh = Kit.Mesh.From(wreck, 160, .12f);
        Occlusion.Bake([mesh], 120, 24, .2f);
        return ModelData.Of("Wreck", mesh.ToData());
    }

    /// <summary>Seen from both sides.</summary>
    private static void AddPlate(Solid to, Paint paint, params Vector3[] corners)
    {
        to.Faces.Add(new Face(corners, paint, new SmoothGroup()));
        to.Faces.Add(new Face([.. corners.Reverse()], paint, new SmoothGroup()));
    }
}
