namespace Tarvik.Engine;

/// <summary>What lies outside a texture's edge.</summary>
public enum Wrap : byte
{
    Clamp,
    Repeat,
}

/// <summary>A picture as straight-alpha RGBA bytes, top row first.</summary>
public sealed record TextureData(int Width, int Height, byte[] Rgba, Wrap Wrap = Wrap.Clamp, bool Mipmaps = true);
