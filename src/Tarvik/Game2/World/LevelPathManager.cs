namespace Tarvik;

/// <summary>The path that carries everything through a level.</summary>
public sealed partial class LevelPathManager
{
}
