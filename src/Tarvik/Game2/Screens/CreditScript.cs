namespace Tarvik;

/// <summary>Who made the game.</summary>
public static partial class CreditScript
{
    /// <summary>The player has left them.</summary>
    public static bool BreakCredit;

    /// <summary>A finger hurries them on.</summary>
    public static bool forceSkip;

    public static void EndCredits() => throw new NotImplementedException();
}
