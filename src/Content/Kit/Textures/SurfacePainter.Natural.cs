/*
 * Paints natural surfaces: each method mixes noise into features such as beds, ripples or cracks,
 * then adds them up into a height and, in many cases, a tint, so that colour follows relief. The
 * method At calls them for one texel at a time and passes a Grain to those that use it. Heights
 * may go past 1, as Paint reads only differences between them. Counts such as the 22 ripples of
 * Sand are whole, for a fraction would leave a seam where the tile repeats.
 */
using static Tarvik.Content.Kit.TileNoise;

namespace Tarvik.Content.Kit;

/// <summary>Rock, soil, snow and water.</summary>
internal static partial class SurfacePainter
{
    private static Texel Rock(float u, float v, Grain grain)
    {
        float crests = TileNoise.Ridges(u, v, 4, 6, 60);
        float bed = Fraction(v * 6 + grain.Coarse * 1.4f);
        return new Texel(crests * 1.6f + bed * .22f, .28f + crests * .32f + (grain.Fine - .5f) * .2f, .25f + grain.Fine * .1f);
    }

    /// <summary>Beds of differing thickness and hardness, broken by upright cracks.</summary>
    private static Texel Strata(float u, float v)
    {
        float bent = v + (TileNoise.Layers(u, v, 4, 3, 201) - .5f) * .05f;
        float y = bent * 14, within = Fraction(y);
        // The noise can push y below 0 or past 14, so the bed's number is wrapped: y = -.3 lies in
        // bed -1, which becomes 13, the bed that ends the tile on the other side. A plain % would
        // leave -1 and give it another hardness.
        float hard = Hash(((int)MathF.Floor(y) % 14 + 14) % 14, 3, 8);
        float bed = Step(0, .16f, within) * (1 - .55f * Step(.72f, 1, within));
        float fine = TileNoise.Layers(u * .25f, bent, 48, 3, 31);
        // Cracks follow the line where the noise crosses .5: full within .002 of it, gone beyond
        // .022. The next step keeps them only where a second noise is high.
        float crack = 1 - Step(.002f, .022f, MathF.Abs(TileNoise.Layers(u, v * .25f, 9, 4, 60) - .5f));
        crack *= Step(.45f, .62f, TileNoise.Layers(u, v, 6, 2, 66)) * .7f;
        float crests = TileNoise.Ridges(u, v, 5, 5, 90);
        float tint = .40f + (hard - .5f) * .16f + bed * .06f + (fine - .5f) * .22f + (crests - .5f) * .16f - crack * .16f;
        return new Texel(bed * (.3f + .5f * hard) + crests * .55f + fine * .35f - crack * .45f, tint, .25f);
    }

    /// <summary>Small leaves, moss and soil.</summary>
    private static Texel Litter(float u, float v, Grain grain)
    {
        float tone = 0, leaf = 0;
        for (int i = 0; i < 2; i++)
        {
            var (distance, id) = Cells(u, v, 26 + i * 17, 5 + i);
            float here = 1 - Step(.15f, .55f, distance);
            // The fuller leaf of the two sizes wins and brings its own tone; without this test the
            // second size would overwrite the first.
            if (here <= leaf) continue;
            leaf = here;
            tone = id;
        }
        float tint = .34f + leaf * .10f * (tone + .3f) + (grain.Coarse - .5f) * .4f + (grain.Fine - .5f) * .22f;
        return new Texel(leaf * .35f + grain.Coarse * .8f + grain.Fine * .2f, tint, .2f + leaf * .15f);
    }

    /// <summary>Wind ripples with drifting crests.</summary>
    private static Texel Sand(float u, float v, Grain grain)
    {
        float within = Fraction(v * 22 + (TileNoise.Layers(u, v, 4, 3, 12) - .5f) * 7);
        // A ripple rises over .7 of its length and falls over the other .3. Both ends are 0, so
        // the wrap in Fraction leaves no jump.
        float ripple = within < .7f ? Step(0, .7f, within) : 1 - Step(.7f, 1, within);
        ripple *= Step(.35f, .65f, TileNoise.Layers(u, v, 3, 2, 44));
        // u and v are texel centres, so this gives back the texel's own column and row, and each
        // texel gets its own speck.
        float speck = Hash((int)(u * Size), (int)(v * Size), 4);
        float tint = .47f + ripple * .05f + (grain.Coarse - .5f) * .10f + (speck - .5f) * .06f;
        return new Texel(ripple * .38f + grain.Fine * .07f + speck * .05f, tint, .3f + speck * .3f);
    }

    /// <summary>Long plates parted by deep furrows.</summary>
    private static Texel Bark(float u, float v, Grain grain)
    {
        float bent = u + (TileNoise.Layers(u, v, 5, 3, 17) - .5f) * .07f;
        float crests = TileNoise.Ridges(bent, v * .125f, 16, 4, 5);
        float plate = Step(.28f, .62f, crests);
        float cross = Step(.50f, .60f, TileNoise.Layers(bent, v, 16, 3, 71));
        float tint = .26f + plate * .20f + (grain.Coarse - .5f) * .2f + (grain.Fine - .5f) * .16f - cross * .04f;
        return new Texel(plate * .8f + crests * .4f - cross * .12f + grain.Fine * .15f, tint, .25f);
    }

    /// <summary>Old masonry: courses of uneven stones with worn edges.</summary>
    private static Texel Masonry(float u, float v, Grain grain)
    {
        int row = (int)(v * 5);
        int stones = 3 + (row & 1);
        float x = u * stones + Hash(row, 2, 6), y = Fraction(v * 5);
        // ToEdge counts in cells, and a stone is wider than its course is high. Dividing by 3.5,
        // the mean of three and four stones, and by 5 courses turns both into parts of the tile,
        // so upright and level joints come out about equally wide.
        float edge = MathF.Min(ToEdge(x) / 3.5f, ToEdge(y) / 5) + (grain.Coarse - .5f) * .012f;
        float stone = Step(.002f, .016f, edge);
        // A stone cut by the tile's edge must keep one tone: with four stones and a shift of .3, x
        // runs from .3 to 4.3, and 4 % 4 gives stone 0 again.
        float tone = Hash((int)MathF.Floor(x) % stones, row, 19);
        float pits = Step(.60f, .75f, grain.Fine) * .3f;
        float tint = .34f + stone * .10f + (tone - .5f) * .14f + (grain.Coarse - .5f) * .28f + (grain.Fine - .5f) * .14f;
        return new Texel(stone * .7f + grain.Coarse * .35f - pits * .3f + tone * .1f, tint, .25f);
    }

    private static Texel Coral(float u, float v)
    {
        var (distance, id) = Cells(u, v, 15, 3);
        var (small, _) = Cells(u, v, 37, 9);
        float bump = 1 - Step(.1f, .6f, distance);
        return new Texel(bump * .7f + (1 - small) * .25f, .40f + bump * .16f + (id - .5f) * .1f + (.5f - small) * .12f, .3f);
    }

    /// <summary>Drifts with soft ripples, and grains that sparkle.</summary>
    private static Texel Snow(float u, float v, Grain grain)
    {
        float within = Fraction(v * 13 + (TileNoise.Layers(u, v, 5, 3, 12) - .5f) * 6);
        float ripple = MathF.Sin(within * MathF.PI) * Step(.45f, .7f, TileNoise.Layers(u, v, 4, 2, 44));
        float speck = Hash((int)(u * Size), (int)(v * Size), 4);
        // About 1.5 texels in 100 have a speck above .985 and get a gloss of 1 in place of .25.
        return new Texel(
            ripple * .16f + grain.Coarse * .8f + speck * .03f, .49f + (grain.Coarse - .5f) * .05f, .25f + (speck > .985f ? .75f : 0));
    }

    /// <summary>Clear sheets over white flaws, with healed cracks that branch.</summary>
    private static Texel Ice(float u, float v, Grain grain)
    {
        float large = MathF.Abs(TileNoise.Layers(u, v, 3, 4, 111) - .5f);
        float small = MathF.Abs(TileNoise.Layers(u, v, 7, 4, 131) - .5f);
        float cracks = MathF.Max(1 - Step(.004f, .02f, large), .6f * (1 - Step(.003f, .013f, small)));
        float haze = Step(.42f, .7f, grain.Coarse);
        float frost = Step(.55f, .7f, TileNoise.Layers(u, v, 6, 4, 151));
        float tint = .40f + haze * .08f + cracks * .13f + frost * .08f + (grain.Fine - .5f) * .05f;
        return new Texel(grain.Coarse * .9f - cracks * .22f + frost * grain.Fine * .3f, tint, .85f - frost * .5f - cracks * .2f);
    }

    /// <summary>Small waves that run in several directions.</summary>
    private static Texel Ripples(float u, float v)
    {
        // Whole numbers of waves across the tile, so that it repeats.
        ReadOnlySpan<(int X, int Y, float Height)> waves =
            [(2, 5, .30f), (-3, 6, .24f), (5, 7, .17f), (-7, 5, .14f), (9, 11, .10f), (-12, 8, .08f), (4, 17, .07f), (17, -9, .05f)];
        float bent = (TileNoise.Layers(u, v, 4, 3, 71) - .5f) * 2.2f;
        float height = 0;
        foreach (var (x, y, strength) in waves)
        {
            // bent shifts the phase by up to 1.1 radians, times 2.2 for the strongest wave but
            // only 1.2 for the weakest, so the large waves wander most.
            float wave = .5f + .5f * MathF.Sin(MathF.Tau * (u * x + v * y) + bent * (1 + strength * 4));
            // In all this is the wave to the power of 1.5, which narrows crests and flattens
            // troughs: .25 adds an eighth of the strength, 1 adds all of it.
            height += strength * wave * MathF.Sqrt(wave);
        }
        return new Texel(height, .5f, .5f);
    }
}
