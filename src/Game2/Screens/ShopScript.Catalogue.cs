/*
 * Holds the shop's price list and the rules of buying. Each row of Items is one line of the page,
 * and its position is the index that the selection, the drawing and the checks share. A purchase
 * runs from BuyCurrentItem through CanBuyItemAtIndex, which looks at the gold first and then at
 * what the robot can use; after that it changes the hero's values, takes the gold and starts a
 * short pause. That pause, the offset of the bought line and the press's speed are fields shared
 * with the page's update and drawing.
 */
using static Tarvik.GameController;
using static Tarvik.ShopScript.ShopSprites;

namespace Tarvik;

// What the shop sells.
public static partial class ShopScript
{
    /// <summary>
    /// A gauge's maximum grows by 35 a purchase and stops at 355. LastGrowth is the highest maximum
    /// that may still grow: 334 + 35 is cut to 355, while 335 already counts as full.
    /// </summary>
    private const int Most = 355;
    private const int LastGrowth = 334;
    private const int HighestSkin = 3;
    private const int MostSuperWeapons = 9;

    /// <summary>Items by the numbers of their icons, and the other sprites of the page.</summary>
    public enum ShopSprites
    {
        /// <summary>
        /// The numbers carry meaning: guns, armours and jet packs stand in unbroken threes, so that
        /// subtracting the first of a kind gives its step from 0 to 2, and comparisons with the
        /// last one tell the kinds apart. Inserting a value in between would break both.
        /// </summary>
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

        HeartContainerDescEN = 125,
        LockContainerDescEN = 126,
        ShieldContainerDescEN = 127,
        HeartExtentionDescEN = 128,
        LockExtentionDescEN = 129,
        ShieldExtentionDescEN = 130,
        ArmorLevel2DescEN = 131,
        ArmorLevel3DescEN = 132,
        ArmorLevel4DescEN = 133,
        JetPackLevel2DescEN = 134,
        JetPackLevel3DescEN = 135,
        JetPackLevel4DescEN = 136,
        GunLevel2DescEN = 137,
        GunLevel3DescEN = 138,
        GunLevel4DescEN = 139,
        EMImpulseDescEN = 140,
        SkarnWrathDescEN = 141,
        TwinCannonDescEN = 142,
        PriceTextEN = 143,

        HeartContainerDescJA = 144,
        LockContainerDescJA = 145,
        ShieldContainerDescJA = 146,
        HeartExtentionDescJA = 147,
        LockExtentionDescJA = 148,
        ShieldExtentionDescJA = 149,
        ArmorLevel2DescJA = 150,
        ArmorLevel3DescJA = 151,
        ArmorLevel4DescJA = 152,
        JetPackLevel2DescJA = 153,
        JetPackLevel3DescJA = 154,
        JetPackLevel4DescJA = 155,
        GunLevel2DescJA = 156,
        GunLevel3DescJA = 157,
        GunLevel4DescJA = 158,
        TwinCannonDescJA = 159,
        SkarnWrathDescJA = 160,
        EMImpulseDescJA = 161,

        BlueArrow = 162,
        EnergiesTextEN = 163,
        EnergiesTextJA = 164,
        ExtentionsTextEN = 165,
        ExtentionsTextJA = 166,
        UpgradesTextEN = 167,
        UpgradesTextJA = 168,
        SuperWeaponsTextEN = 169,
        SuperWeaponsTextJA = 170,
        ItemListWindow = 171,
        BuyCancelWindow = 172,
        BuyButton = 173,
        CancelButton = 174,
        /// <summary>
        /// Each Japanese button lies two after its English one, 175 to 177 and 176 to 178;
        /// DrawItemLine counts on that distance.
        /// </summary>
        NotAvailableButtonEN = 175,
        TooExpensiveButtonEN = 176,
        NotAvailableButtonJP = 177,
        TooExpensiveButtonJP = 178,

        /// <summary>
        /// These three must stay in a row and above the other items: their distance from EMImpulse,
        /// 0 to 2, is the index into Heros_Super_Weapon.
        /// </summary>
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
    private readonly record struct Item(ShopSprites Id, int Price, int Amount, ShopSprites English, ShopSprites Japanese)
    {
        /// <summary>Something that the robot wears from then on.</summary>
        public bool IsPart => Id is >= GunLevel2 and <= JetPackLevel4;
    }

    /// <summary>
    /// The order of the rows is the order on the page. DrawSuperWeapons and update_shop recognise
    /// super weapons by their numbers, not by their rows, so rows may move as long as the numbers
    /// stay.
    /// </summary>
    private static readonly Item[] Items =
    [
        new(HeartContainer, 20, 20, HeartContainerDescEN, HeartContainerDescJA),
        new(LockContainer, 10, 20, LockContainerDescEN, LockContainerDescJA),
        new(ShieldContainer, 15, 20, ShieldContainerDescEN, ShieldContainerDescJA),
        new(HeartExtention, 200, 35, HeartExtentionDescEN, HeartExtentionDescJA),
        new(LockExtention, 100, 35, LockExtentionDescEN, LockExtentionDescJA),
        new(ShieldExtention, 150, 35, ShieldExtentionDescEN, ShieldExtentionDescJA),
        new(GunLevel2, 200, 1, GunLevel2DescEN, GunLevel2DescJA),
        new(GunLevel3, 250, 1, GunLevel3DescEN, GunLevel3DescJA),
        new(GunLevel4, 300, 1, GunLevel4DescEN, GunLevel4DescJA),
        new(ArmorLevel2, 250, 1, ArmorLevel2DescEN, ArmorLevel2DescJA),
        new(ArmorLevel3, 300, 1, ArmorLevel3DescEN, ArmorLevel3DescJA),
        new(ArmorLevel4, 350, 1, ArmorLevel4DescEN, ArmorLevel4DescJA),
        new(JetPackLevel2, 200, 1, JetPackLevel2DescEN, JetPackLevel2DescJA),
        new(JetPackLevel3, 250, 1, JetPackLevel3DescEN, JetPackLevel3DescJA),
        new(JetPackLevel4, 300, 1, JetPackLevel4DescEN, JetPackLevel4DescJA),
        new(EMImpulse, 75, 1, EMImpulseDescEN, EMImpulseDescJA),
        new(SkarnWrath, 80, 1, SkarnWrathDescEN, SkarnWrathDescJA),
        new(Cannons, 50, 1, TwinCannonDescEN, TwinCannonDescJA),
    ];

    /// <summary>What each line sells.</summary>
    public static readonly int[] BuyListIds = Array.ConvertAll(Items, item => (int)item.Id);

    /// <summary>
    /// A number that isn't for sale gives 0, from the empty item that Find returns.
    /// </summary>
    public static int getPriceForItem(int itemId) => Find(itemId).Price;

    public static int GetIncrementValueForItem(int itemId) => Find(itemId).Amount;

    /// <summary>
    /// The cast turns a negative index into a huge one, so a single comparison catches both ends;
    /// outside the list the result is -1. Language 1 picks Japanese, other values English.
    /// </summary>
    public static int GetDescTextSpriteId(int index) =>
        (uint)index >= Items.Length ? -1 : (int)(DataOption.Language == 1 ? Items[index].Japanese : Items[index].English);

    public static CanBuyEnum CanBuyCurrentItem(int offset) => CanBuyItemAtIndex(CurrentSelectedItem + offset);

    public static CanBuyEnum CanBuyItemAtIndex(int index)
    {
        if ((uint)index >= Items.Length) return CanBuyEnum.NotYetAvailable;
        var item = Items[index];
        // Gold is checked before need, so a robot with full energy and 5 gold gets NotEnoughGold
        // for the container at 20, not Full.
        return Heros_Gold < item.Price ? CanBuyEnum.NotEnoughGold : NeedOf(item);
    }

    /// <summary>Whether the robot can use an item, whatever it costs.</summary>
    private static CanBuyEnum NeedOf(in Item item) => item.Id switch
    {
        HeartContainer => While(Heros_Energy < Heros_Energy_nb),
        LockContainer => While(Heros_Lock < Heros_Lock_nb),
        ShieldContainer => While(Heros_Shield < Heros_Shield_nb),
        HeartExtention => While(Heros_Energy_nb <= LastGrowth),
        LockExtention => While(Heros_Lock_nb <= LastGrowth),
        ShieldExtention => While(Heros_Shield_nb <= LastGrowth),
        <= GunLevel4 => Step(Heros_Skin_Weapon, item.Id - GunLevel2),
        <= ArmorLevel4 => Step(Heros_Skin_Defense, item.Id - ArmorLevel2),
        <= JetPackLevel4 => Step(Heros_Skin_Speed, item.Id - JetPackLevel2),
        _ => While(Heros_Super_Weapon[item.Id - EMImpulse] < MostSuperWeapons),
    };

    public static void BuyCurrentItem(int offset)
    {
        int index = CurrentSelectedItem + offset;
        // Checks again by itself, so callers can't overspend: past this line the gold covers the
        // price and the robot has room for the item.
        if (CanBuyItemAtIndex(index) != CanBuyEnum.CanBuy) return;
        var item = Items[index];
        // The cases are tried from top to bottom, and the comparisons rely on it: <= ArmorLevel4
        // means armour just because the guns and everything below them were taken before.
        switch (item.Id)
        {
            // A container fills up to the present maximum and the rest is lost: 90 of 100 plus 20
            // gives 100.
            case HeartContainer: Heros_Energy = Math.Min(Heros_Energy + item.Amount, Heros_Energy_nb); break;
            case LockContainer: Heros_Lock = Math.Min(Heros_Lock + item.Amount, Heros_Lock_nb); break;
            case ShieldContainer: Heros_Shield = Math.Min(Heros_Shield + item.Amount, Heros_Shield_nb); break;
            // An extension raises the maximum alone; the gauge's filling stays as it was.
            case HeartExtention: Heros_Energy_nb = Math.Min(Heros_Energy_nb + item.Amount, Most); break;
            case LockExtention: Heros_Lock_nb = Math.Min(Heros_Lock_nb + item.Amount, Most); break;
            case ShieldExtention: Heros_Shield_nb = Math.Min(Heros_Shield_nb + item.Amount, Most); break;
            // NeedOf lets through just the next step, so adding 1 reaches the bought level. With
            // Heros_Skin_Weapon at 1, GunLevel2 is step 0 and Full, GunLevel3 is step 1 and can be
            // bought, and GunLevel4 is step 2 and not yet available.
            case <= GunLevel4: Heros_Skin_Weapon = Math.Min(Heros_Skin_Weapon + 1, HighestSkin); break;
            case <= ArmorLevel4: Heros_Skin_Defense = Math.Min(Heros_Skin_Defense + 1, HighestSkin); break;
            case <= JetPackLevel4: Heros_Skin_Speed = Math.Min(Heros_Skin_Speed + 1, HighestSkin); break;
            default: Heros_Super_Weapon[item.Id - EMImpulse]++; break;
        }
        // Sets the press moving. The skin has changed already, but the robot shows its new part
        // when StepPress has closed the press and calls BuildRobot.
        if (item.IsPart) pressRotationLerpIncrement = PressSpeed;
        Heros_Gold -= item.Price;
        // Runs after the item and the payment are both booked, so that it sees a finished
        // purchase.
        GameToSave(false);
        // For half a second update_shop takes no choosing or buying, and DrawShopPage lights the
        // bought line, found by the offset kept below.
        disallowInputTime = 0.5f;
        midPurchaseOffset = offset;
        PlayExtra2D(GCO.SOUND_get_bonus, 0.5f, 1.5f);
        PlayExtra2D(GCO.SOUND_coin, 1, 1);
    }

    private static CanBuyEnum While(bool hasRoom) => hasRoom ? CanBuyEnum.CanBuy : CanBuyEnum.Full;

    /// <summary>Steps are bought one after another.</summary>
    private static CanBuyEnum Step(int level, int step) => level < step ? CanBuyEnum.NotYetAvailable : While(level == step);

    private static Item Find(int id)
    {
        foreach (var item in Items)
        {
            if ((int)item.Id == id) return item;
        }
        return default;
    }
}
