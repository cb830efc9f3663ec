using System.Numerics;

namespace Tarvik;

/// <summary>One picture that is shown whole, and the part of its texture that holds it.</summary>
/// <param name="textureWidth">The picture's own width in pixels, not the texture's.</param>
/// <param name="minUV">Texture coordinate of the bottom-left corner.</param>
/// <param name="maxUV">Texture coordinate of the top-right corner.</param>
public readonly record struct SCRTextureFile(
    SCRTextureFile.SCRTextureFormat format, uint textureWidth, uint textureHeight, Vector2 minUV, Vector2 maxUV)
{
    /// <summary>How a picture was prepared. Carried along; nothing draws differently for it.</summary>
    public enum SCRTextureFormat
    {
        PVRT4 = 0,
        PVRT4Alt = 1,
        PVRT2 = 2,
        PVRT2Alt = 3,
        RGBA32 = 4,
        RGBA24 = 5,
        Palette256 = 6,
        ATIMobileNoAlpha = 7,
        ATIMobileAlpha = 8,
        DXT1NoAlpha = 9,
        DXT1Alpha = 10,
        DXT3 = 11,
        DXT5 = 12,
    }

    /// <summary>A full-screen page: 1024 by 640 pixels in the top rows of a square texture.</summary>
    internal static SCRTextureFile Page { get; } = new(SCRTextureFormat.RGBA32, 1024, 640, new(0, 0.375f), Vector2.One);

    internal static SCRTextureFile Planet { get; } = new(SCRTextureFormat.RGBA32, 512, 512, Vector2.Zero, Vector2.One);
}
