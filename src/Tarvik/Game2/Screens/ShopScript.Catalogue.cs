/*
 * Holds the shop's price table and carries out purchases. Items supplies the ids, prices, amounts
 * and description sprites, and a line is addressed by its index there, the selected line plus an
 * offset. BuyCurrentItem asks CanBuyItemAtIndex first, then changes the hero's values in
 * GameController, takes the gold and sets a short input delay. Both methods switch on the same
 * item numbers, so they must be changed together.
 */
using static Tarvik.GameController;

namespace Tarvik;

// What the shop sells.
public static partial class ShopScript
{
    private const int Most = 355;
    /// <summary>
    /// Growth is sold up to and including this size: 334 + 35 would be 369, which the purchase cuts
    /// to 355. From 335 on the item counts as full.
    /// </summary>
    private const int LastGrowth = 334;
    private const int HighestSkin = 3;
    private const int MostSuperWeapons = 9;

    /// <summary>Items, and the numbers of their icons.</summary>
    public enum ShopSprites
    {
        HeartContainer = 110,
        LockContainer = 111,
        ShieldContainer = 112,
        HeartExtention = 113,
        LockExtention = 114,
        ShieldExtention = 115,
        GunLevel2 = 116,
        GunLevel3 = 117,
        GunLevel4 = 118,
        ArmorLevel2 = 119,
        ArmorLevel3 = 120,
        ArmorLevel4 = 121,
        JetPackLevel2 = 122,
        JetPackLevel3 = 123,
        JetPackLevel4 = 124,
        PriceTextEN = 143,
        BlueArrow = 162,
        BuyButton = 173,
        NotAvailableButtonEN = 175,
        TooExpensiveButtonEN = 176,
        EMImpulse = 179,
        SkarnWrath = 180,
        Cannons = 181,
    }

    public enum CanBuyEnum
    {
        NotEnoughGold = 0,
        NotYetAvailable = 1,
        CanBuy = 2,
        Full = 3,
    }

    /// <summary>An item with its price, how much one gets, and the sprites that describe it.</summary>
    private readonly record struct Item(int Id, int Price, int Amount, int English, int Japanese);

    /// <summary>
    /// Must stay above BuyListIds: static fields are initialised in the order they are written, and
    /// that one reads this array.
    /// </summary>
    private static readonly Item[] Items =
    [
        new(110, 20, 20, 125, 144), new(111, 10, 20, 126, 145), new(112, 15, 20, 127, 146),
        new(113, 200, 35, 128, 147), new(114, 100, 35, 129, 148), new(115, 150, 35, 130, 149),
        new(116, 200, 1, 137, 156), new(117, 250, 1, 138, 157), new(118, 300, 1, 139, 158),
        new(119, 250, 1, 131, 150), new(120, 300, 1, 132, 151), new(121, 350, 1, 133, 152),
        new(122, 200, 1, 134, 153), new(123, 250, 1, 135, 154), new(124, 300, 1, 136, 155),
        new(179, 75, 1, 140, 161), new(180, 80, 1, 141, 160), new(181, 50, 1, 142, 159),
    ];

    /// <summary>What each line sells.</summary>
    public static readonly int[] BuyListIds = Array.ConvertAll(Items, item => item.Id);

    public static int getPriceForItem(int itemId) => Find(itemId).Price;

    public static int GetIncrementValueForItem(int itemId) => Find(itemId).Amount;

    /// <summary>
    /// The cast turns a negative index into a huge number, so one comparison catches both ends; -1
    /// then means no sprite.
    /// </summary>
    public static int GetDescTextSpriteId(int index) =>
        (uint)index >= Items.Length ? -1 : DataOption.Language == 1 ? Items[index].Japanese : Items[index].English;

    public static CanBuyEnum CanBuyCurrentItem(int offset) => CanBuyItemAtIndex(CurrentSelectedItem + offset);

    public static CanBuyEnum CanBuyItemAtIndex(int index)
    {
        if ((uint)index >= Items.Length) return CanBuyEnum.NotYetAvailable;
        var item = Items[index];
        // Gold is checked before room, so a player who is short of it gets NotEnoughGold even for
        // an item that is full or not yet available.
        if (Heros_Gold < item.Price) return CanBuyEnum.NotEnoughGold;
        // The order of the arms matters: 110 to 115 are taken first, so "<= 118" only meets 116 to
        // 118, and the last arm gets 179 to 181 as indexes 0 to 2.
        return item.Id switch
        {
            110 => While(Heros_Energy < Heros_Energy_nb),
            111 => While(Heros_Lock < Heros_Lock_nb),
            112 => While(Heros_Shield < Heros_Shield_nb),
            113 => While(Heros_Energy_nb <= LastGrowth),
            114 => While(Heros_Lock_nb <= LastGrowth),
            115 => While(Heros_Shield_nb <= LastGrowth),
            <= 118 => Step(Heros_Skin_Weapon, item.Id - 116),
            <= 121 => Step(Heros_Skin_Defense, item.Id - 119),
            <= 124 => Step(Heros_Skin_Speed, item.Id - 122),
            _ => While(Heros_Super_Weapon[item.Id - 179] < MostSuperWeapons),
        };
    }

    public static void BuyCurrentItem(int offset)
    {
        int index = CurrentSelectedItem + offset;
        // Everything below relies on this check: the index is valid, the gold covers the price,
        // and a super weapon's count is below nine.
        if (CanBuyItemAtIndex(index) != CanBuyEnum.CanBuy) return;
        var item = Items[index];
        switch (item.Id)
        {
            // A refill stops at the container's size but costs its full price: 95 of 100 plus 20
            // gives 100.
            case 110: Heros_Energy = Math.Min(Heros_Energy + item.Amount, Heros_Energy_nb); break;
            case 111: Heros_Lock = Math.Min(Heros_Lock + item.Amount, Heros_Lock_nb); break;
            case 112: Heros_Shield = Math.Min(Heros_Shield + item.Amount, Heros_Shield_nb); break;
            case 113: Heros_Energy_nb = Math.Min(Heros_Energy_nb + item.Amount, Most); break;
            case 114: Heros_Lock_nb = Math.Min(Heros_Lock_nb + item.Amount, Most); break;
            case 115: Heros_Shield_nb = Math.Min(Heros_Shield_nb + item.Amount, Most); break;
            case <= 118: Heros_Skin_Weapon = Math.Min(Heros_Skin_Weapon + 1, HighestSkin); break;
            case <= 121: Heros_Skin_Defense = Math.Min(Heros_Skin_Defense + 1, HighestSkin); break;
            case <= 124: Heros_Skin_Speed = Math.Min(Heros_Skin_Speed + 1, HighestSkin); break;
            default: Heros_Super_Weapon[item.Id - 179]++; break;
        }
        if (item.Id is >= 116 and <= 124) pressRotationLerpIncrement = PressSpeed;
        Heros_Gold -= item.Price;
        disallowInputTime = 0.5f;
        midPurchaseOffset = offset;
        PlayExtra2D(GCO.SOUND_get_bonus, 0.5f, 1.5f);
        PlayExtra2D(GCO.SOUND_coin, 1, 1);
    }

    private static CanBuyEnum While(bool hasRoom) => hasRoom ? CanBuyEnum.CanBuy : CanBuyEnum.Full;

    /// <summary>Steps are bought one after another.</summary>
    private static CanBuyEnum Step(int level, int step) => level < step ? CanBuyEnum.NotYetAvailable : While(level == step);

    /// <summary>
    /// An unknown id gives the default Item, so its price and amount read as 0 instead of raising
    /// an error.
    /// </summary>
    private static Item Find(int id)
    {
        foreach (var item in Items)
        {
            if (item.Id == id) return item;
        }
        return default;
    }
}
