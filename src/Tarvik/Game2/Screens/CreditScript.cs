namespace Tarvik;

/// <summary>Who made the game.</summary>
public static partial class CreditScript
{
    /// <summary>The player has left them.</summary>
    public static bool BreakCredit;
}
