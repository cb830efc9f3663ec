namespace Tarvik;

/// <summary>Which enemies come, and the timeline of each level.</summary>
public static partial class GameScript
{
}
