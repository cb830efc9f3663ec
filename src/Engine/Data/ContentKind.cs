namespace Tarvik.Engine;

/// <summary>What a built piece of content is; names are unique within a kind.</summary>
public enum ContentKind : byte
{
    Model,
    Texture,
    Sound,
    Bytes,
}
