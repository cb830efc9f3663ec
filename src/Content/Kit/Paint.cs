using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>What a face is made of.</summary>
/// <param name="Color">sRGB, 0 to 1.</param>
/// <param name="Gloss">0 chalk, .5 paint, .9 polished.</param>
/// <param name="Metal">For natural layers this is how readily moss, sand or snow settles instead.</param>
/// <param name="Emission">Light given off; .3 shimmers, .45 is a lamp, above .6 blinds.</param>
/// <param name="Layer">One of <see cref="Surfaces"/>.</param>
/// <param name="Tile">Size of one repetition of the layer, in units.</param>
public readonly record struct Paint(
    Vector3 Color, float Gloss = .45f, float Metal = 0, float Emission = 0, int Layer = Surfaces.Plain, float Tile = 8)
{
    public Paint(int hex, float gloss = .45f, float metal = 0, float emission = 0, int layer = Surfaces.Plain, float tile = 8)
        : this(Hex(hex), gloss, metal, emission, layer, tile)
    {
    }

    /// <summary>0xRRGGBB as a vector.</summary>
    public static Vector3 Hex(int rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;

    /// <summary>The same surface with its colour multiplied.</summary>
    public Paint Dim(float factor) => this with { Color = Color * factor };

    /// <summary>The same surface in another colour.</summary>
    public Paint In(int hex) => this with { Color = Hex(hex) };
}
