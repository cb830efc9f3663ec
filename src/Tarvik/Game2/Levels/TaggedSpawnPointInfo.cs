namespace Tarvik;

/// <summary>A place where something may appear.</summary>
public sealed class TaggedSpawnPointInfo
{
}
