using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>One point of a painted surface.</summary>
/// <param name="Height">Gives the relief and the darkness of its valleys.</param>
/// <param name="Tint">Multiplies the paint's colour; .5 leaves it as it is.</param>
/// <param name="Gloss">Multiplies the paint's gloss; .5 leaves it as it is.</param>
/// <param name="Mask">Lit part of a window, or what is left of a foliage card.</param>
internal readonly record struct Texel(float Height, Vector3 Tint, float Gloss = .5f, float Mask = 0)
{
    public Texel(float height, float tint, float gloss = .5f, float mask = 0) : this(height, new Vector3(tint), gloss, mask)
    {
    }
}
