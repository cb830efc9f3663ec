/*
 * Turns a surface's number into two byte images, one of tint and gloss, the other of normal,
 * openness and mask. Layer hands out layers from a lazy cache; on first use Paint fills a field of
 * texels through At, then derives slope and shading from neighbouring heights, so the whole field
 * must be done before the second pass starts. The number that picks the painter in At also indexes
 * Relief, so that table must keep the order of Surfaces.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>Paints the tiling surfaces: a height map gives the relief, with a tint, a gloss and a mask.</summary>
internal static partial class SurfacePainter
{
    /// <summary>
    /// Must be a power of two: Paint wraps neighbours with &amp; Size - 1, which turns -1 into Size
    /// - 1 and Size into 0.
    /// </summary>
    private const int Size = Surfaces.Size;

    /// <summary>Strength of each layer's relief.</summary>
    private static readonly float[] Relief =
    [
        1, 5, 7, 5, 12, 9, 9, 2.2f, 4, 16, 8, // Plain to SheetMetal
        14, 12, 7, 16, 12, 12, // Strata to Coral
        5, 5, 4, 4, 6, // Leaves to Snow
        5, 6, 16, 5, 9, 10, // MetalPlate to Ripples
        9, 10, // Pillar and Comb
    ];

    /// <summary>Each layer is painted once in a run, whoever asks for it first.</summary>
    private static readonly Lazy<SurfaceLayer>[] Layers = [.. Enumerable.Range(0, Surfaces.Count).Select(i => new Lazy<SurfaceLayer>(() => Paint(i)))];

    /// <summary>
    /// Both textures read the same cached layer, so callers must not change what they get.
    /// </summary>
    public static SurfaceLayer Layer(int layer) => Layers[layer].Value;

    private static SurfaceLayer Paint(int layer)
    {
        var texels = new Texel[Size * Size];
        // Each row writes only its own texels, so no lock is needed as long as the painters change
        // no shared state.
        Parallel.For(0, Size, y =>
        {
            for (int x = 0; x < Size; x++) texels[y * Size + x] = At(layer, (x + .5f) / Size, (y + .5f) / Size);
        });
        float Height(int x, int y) => texels[(y & Size - 1) * Size + (x & Size - 1)].Height;
        var color = new byte[Size * Size * 4];
        var relief = new byte[Size * Size * 4];
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                var texel = texels[y * Size + x];
                // The normal leans away from higher ground. With a relief of 5, heights of .52 on
                // the left and .50 on the right give a slope of .1, stored as about .55. Its z is
                // not stored, but is always above 0.
                var normal = Vector3.Normalize(new Vector3(
                    (Height(x - 1, y) - Height(x + 1, y)) * Relief[layer], (Height(x, y - 1) - Height(x, y + 1)) * Relief[layer], 1));
                float around = (Height(x - 4, y) + Height(x + 4, y) + Height(x, y - 4) + Height(x, y + 4)) / 4;
                // A texel .25 below the mean of the four around it loses .4 and keeps .6. The
                // limits allow .3 to 1.15, and the factor .85 below brings that under 1, so raised
                // places are not cut off.
                float openness = 1 - Math.Clamp((around - texel.Height) * 1.6f, -.15f, .7f);
                int i = (y * Size + x) * 4;
                Write(color, i, texel.Tint.X, texel.Tint.Y, texel.Tint.Z, texel.Gloss);
                Write(relief, i, normal.X * .5f + .5f, normal.Y * .5f + .5f, openness * .85f, texel.Mask);
            }
        }
        return new SurfaceLayer(color, relief);
    }

    private static void Write(byte[] rgba, int at, float r, float g, float b, float a)
    {
        rgba[at] = Color32.Round(r);
        rgba[at + 1] = Color32.Round(g);
        rgba[at + 2] = Color32.Round(b);
        rgba[at + 3] = Color32.Round(a);
    }

    private static Texel At(int layer, float u, float v)
    {
        // The seeds come from the layer's number, so layers differ in grain, and renumbering a
        // surface changes its look.
        var grain = new Grain(TileNoise.Layers(u, v, 8, 5, layer * 31), TileNoise.Layers(u, v, 64, 3, layer * 17 + 5));
        return layer switch
        {
            Surfaces.Armour => Armour(u, v, grain),
            Surfaces.Bellows => Bellows(v, grain),
            Surfaces.Concrete => Concrete(u, v, grain),
            Surfaces.Windows => Windows(u, v, grain),
            Surfaces.GlassWall => GlassWall(u, v),
            Surfaces.BrickWall => BrickWall(u, v, grain),
            Surfaces.Asphalt => Asphalt(u, v, grain),
            Surfaces.Paving => Paving(u, v, grain),
            Surfaces.Rock => Rock(u, v, grain),
            Surfaces.SheetMetal => SheetMetal(u, v, grain),
            Surfaces.Strata => Strata(u, v),
            Surfaces.Litter => Litter(u, v, grain),
            Surfaces.Sand => Sand(u, v, grain),
            Surfaces.Bark => Bark(u, v, grain),
            Surfaces.Masonry => Masonry(u, v, grain),
            Surfaces.Coral => Coral(u, v),
            Surfaces.Leaves => Leaves(u, v),
            Surfaces.Fern => Fern(u, v),
            Surfaces.Needles => Needles(u, v),
            Surfaces.Weed => Weed(u, v, grain),
            Surfaces.Snow => Snow(u, v, grain),
            Surfaces.MetalPlate => MetalPlate(u, v, grain),
            Surfaces.HullPanels => HullPanels(u, v, grain),
            Surfaces.CarvedStone => CarvedStone(u, v, grain),
            Surfaces.Tiles => Tiles(u, v, grain),
            Surfaces.Ice => Ice(u, v, grain),
            Surfaces.Ripples => Ripples(u, v),
            Surfaces.Pillar => Pillar(u, v, grain),
            Surfaces.Comb => Comb(u, v, grain),
            _ => new Texel(grain.Fine * .02f, .5f + (grain.Coarse - .5f) * .06f),
        };
    }

    /// <summary>Two sizes of noise that every surface uses, 0 to 1.</summary>
    private readonly record struct Grain(float Coarse, float Fine);
}
