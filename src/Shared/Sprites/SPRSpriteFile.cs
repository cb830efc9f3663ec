namespace Tarvik;

/// <summary>The totals of one atlas.</summary>
public readonly record struct SPRSpriteFile(ushort numSprites, uint textureWidth, uint textureHeight, uint numTextures);
