using Tarvik.Engine;

namespace Tarvik.Tests;

public class DetailChooserTests
{
    private const int PicturesOfTenMinutes = 10 * 60 * 60;

    /// <summary>An hour on a card whose times swing by a half with what is in view, in waves of twenty seconds.</summary>
    [Theory]
    [InlineData(0.006, 0.004, 0)]  // fast
    [InlineData(0.0135, 0.006, 2)] // the full look is a little too much now and then
    [InlineData(0.020, 0.009, 2)]  // and here always
    [InlineData(0.030, 0.014, 2)]  // the plain one is, too
    public void CardsChangeTheirLookTwiceInTenMinutesAtMost(double full, double plain, int most)
    {
        var chooser = new DetailChooser(isSoftware: false) { Budget = 0.0155 };
        var changes = new List<int>();
        for (int i = 0; i < 6 * PicturesOfTenMinutes; i++)
        {
            var now = chooser.Now;
            double scene = (now.IsHigh ? full : plain * (0.3 + 0.7 * now.Scale * now.Scale)) * (1 + 0.25 * Math.Sin(i * Math.Tau / 1200));
            chooser.Judge(i % 500 == 0 ? scene * 3 : scene, wantsHigh: true);
            if (chooser.Now != now) changes.Add(i);
        }
        Assert.True(changes.All(from => changes.Count(at => at >= from && at < from + PicturesOfTenMinutes) <= most), $"changes at {string.Join(", ", changes)}");
    }

    [Fact]
    public void SlowCardsGetPlainerWithinASecondUntilTheyKeepUp()
    {
        var chooser = new DetailChooser(isSoftware: false) { Budget = 0.0155 };
        for (int i = 0; i < 60; i++) chooser.Judge(chooser.Now.IsHigh ? 0.025 : 0.010, wantsHigh: true);
        Assert.Equal((false, 1), chooser.Now);
    }
}
