/*
 * Draws foliage cards texel by texel, with a mask of 1 on the plant and 0 on bare card. Leaves and
 * Needles only describe one leaf's outline and height and hand that to Strewn, which scatters it;
 * Fern and Weed work out their outline straight from u and v. Nothing is kept between texels, so
 * neighbours agree on where a leaf lies only because Hash gives the same numbers for the same
 * leaf.
 */
using static Tarvik.Content.Kit.TileNoise;

namespace Tarvik.Content.Kit;

/// <summary>Cards that are cut out by their mask.</summary>
internal static partial class SurfacePainter
{
    /// <summary>How a single leaf is drawn: from places across and along it (-1 to 1), its rim at 1 and its height.</summary>
    private delegate (float Rim, float Height) LeafShape(float across, float along);

    private static Texel Leaves(float u, float v) => Strewn(u, v, 112, .082f, 3, (across, along) =>
    {
        // Strewn passes across in card widths, not as -1 to 1, so the half width is in card widths
        // too: .040 at the middle, .041 at along -.5 and .029 at .5, which makes the outer end the
        // narrow one.
        float half = .040f * MathF.Sqrt(MathF.Max(0, 1 - along * along)) * (1 - .35f * along);
        float height = MathF.Abs(across) < .003f ? -.06f : .08f - MathF.Abs(across) * 1.4f;
        return (MathF.Abs(across) / half, height);
    });

    private static Texel Needles(float u, float v) => Strewn(u, v, 170, .24f, 8, (across, along) =>
        (MathF.Abs(across) / (.0085f * (1.05f - along * along)), .04f));

    /// <summary>One frond, its stem below.</summary>
    private static Texel Fern(float u, float v)
    {
        float across = MathF.Abs(u * 2 - 1);
        float width = .95f * MathF.Pow(MathF.Max(0, 1 - v), .62f) * Step(-.02f, .16f, v);
        float leaf = (v + across * .34f) * 17;
        float toRim = MathF.Abs(Fraction(leaf) - .5f) * 2;
        bool isStem = across < .022f * (1.2f - v);
        bool isLeaf = across < width * (.82f + .18f * MathF.Sin(leaf * 2)) && toRim < .74f - .42f * (across / (width + .01f));
        float mask = isStem || isLeaf ? 1 : 0;
        return new Texel((1 - toRim) * .35f * mask, .42f + .10f * (1 - toRim) - .10f * (1 - across), .4f, mask);
    }

    /// <summary>A ribbon with a wavy rim.</summary>
    private static Texel Weed(float u, float v, Grain grain)
    {
        float across = MathF.Abs(u * 2 - 1);
        float width = (.55f + .28f * MathF.Sin(v * 34) + .1f * MathF.Sin(v * 71)) * MathF.Sqrt(MathF.Max(0, 1 - v * v * v));
        float tint = .46f + .10f * (1 - across) - (across < .05f ? .08f : 0) + (grain.Coarse - .5f) * .2f;
        return new Texel((1 - across) * .3f + .1f * MathF.Sin(v * 34 + across * 3), tint, .6f, across < width ? 1 : 0);
    }

    /// <summary>Many small leaves thrown on a card around its middle; later ones lie on top.</summary>
    private static Texel Strewn(float u, float v, int count, float length, int seed, LeafShape shape)
    {
        var top = new Texel(0, .38f, .4f);
        for (int i = 0; i < count; i++)
        {
            float angle = Hash(i, 1, seed) * MathF.Tau;
            // The root spreads the leaves evenly over the disc; without it they would crowd in the
            // middle.
            float distance = MathF.Sqrt(Hash(i, 2, seed)) * (.5f - length * .8f);
            float dx = u - .5f - MathF.Cos(angle) * distance;
            float dy = v - .5f - MathF.Sin(angle) * distance;
            if (dx * dx + dy * dy > length * length) continue;
            float turn = angle + (Hash(i, 3, seed) - .5f) * 2.2f;
            var (sin, cos) = MathF.SinCos(turn);
            float along = (dx * cos + dy * sin) / length;
            // Must come before the call to shape: at along 1 a leaf's half width is 0, and 0 / 0
            // gives NaN, which the test for rim > 1 would let through.
            if (MathF.Abs(along) >= 1) continue;
            var (rim, height) = shape(dy * cos - dx * sin, along);
            if (rim > 1) continue;
            float tone = Hash(i, 4, seed);
            top = new Texel(i * .004f + height, .34f + .26f * tone + height * .6f, .35f + .3f * tone, 1);
        }
        return top;
    }
}
