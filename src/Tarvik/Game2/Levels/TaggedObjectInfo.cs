namespace Tarvik;

/// <summary>Something that stands on a level, and when it wakes.</summary>
public sealed class TaggedObjectInfo
{
}
