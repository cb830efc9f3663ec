namespace Tarvik;

/// <summary>Where gold becomes armour, rifles and super weapons.</summary>
public static partial class ShopScript
{
    public static int CurrentSelectedItem;

    /// <summary>What each line sells.</summary>
    public static readonly int[] BuyListIds = new int[18];

    public static void ShopPageUp() => throw new NotImplementedException();

    public static void ShopPageDown() => throw new NotImplementedException();

    /// <param name="offset">From the selected line.</param>
    public static void TryBuyCurrentItem(int offset) => throw new NotImplementedException();

    public static void ShopExit() => throw new NotImplementedException();
}
