/*
 * Checks the shop's verdict on a line for a given gold, energy and rifle, which are written to
 * static game state just before the question.
 */
using static Tarvik.GameController;
using static Tarvik.ShopScript;

namespace Tarvik.Tests.Game2;

public class ShopTests
{
    [Theory]
    [InlineData(0, 19, 160, 0, CanBuyEnum.NotEnoughGold)]
    [InlineData(0, 20, 160, 0, CanBuyEnum.Full)]
    [InlineData(0, 20, 100, 0, CanBuyEnum.CanBuy)]
    [InlineData(7, 999, 160, 0, CanBuyEnum.NotYetAvailable)]
    [InlineData(7, 999, 160, 1, CanBuyEnum.CanBuy)]
    [InlineData(6, 999, 160, 1, CanBuyEnum.Full)]
    [InlineData(18, 999, 160, 0, CanBuyEnum.NotYetAvailable)]
    public void AnItemIsSoldWhenItIsPaidForAndOfUse(int line, int gold, int energy, int rifle, CanBuyEnum expected)
    {
        (Heros_Gold, Heros_Energy, Heros_Energy_nb, Heros_Skin_Weapon) = (gold, energy, 160, rifle);
        Assert.Equal(expected, CanBuyItemAtIndex(line));
    }
}
