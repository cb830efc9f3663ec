using System.Numerics;

namespace Tarvik;

/// <summary>One sprite cut out of an atlas texture. Texture coordinates run upwards, pixels downwards.</summary>
/// <param name="textureIndex">Which of the textures registered together with the table.</param>
/// <param name="startUV">The sprite's top-left corner.</param>
/// <param name="endUV">Its bottom-right corner.</param>
/// <param name="referencePixel">The pivot, from the top-left corner: the point that is placed where a screen draws the sprite.</param>
public readonly record struct SPRSpriteInfo(
    ushort textureIndex, ushort palette, Vector2 startUV, Vector2 endUV, ushort width, ushort height, Vector2 referencePixel);
