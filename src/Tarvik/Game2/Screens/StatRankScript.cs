namespace Tarvik;

/// <summary>How the level went, and the rank that it brings.</summary>
public static partial class StatRankScript
{
    /// <summary>A finger has asked to skip the counting.</summary>
    public static bool forceSkip;

    /// <summary>The page can be left.</summary>
    public static bool ButtonEnable;
}
