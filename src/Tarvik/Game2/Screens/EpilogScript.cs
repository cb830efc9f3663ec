namespace Tarvik;

/// <summary>The story's end.</summary>
public static partial class EpilogScript
{
    /// <summary>A finger has asked to leave.</summary>
    public static bool forceSkip;
}
