/*
 * Feeds DetailChooser made-up picture times and checks which look it settles on. In most tests the
 * time depends on the chooser's current look, which closes the loop as on a real machine: Judge
 * takes a time, may change Now, and Now decides the next time.
 */
using Tarvik.Engine;

namespace Tarvik.Tests;

public class DetailChooserTests
{
    /// <summary>
    /// At 60 pictures a second: 36,000.
    /// </summary>
    private const int PicturesOfTenMinutes = 10 * 60 * 60;

    /// <summary>An hour with times that swing by a half with what is in view, in waves of twenty seconds.</summary>
    [Theory]
    [InlineData(false, 0.006, 0.004, 0)]  // fast
    [InlineData(false, 0.0135, 0.006, 2)] // the full look is a little too much now and then
    [InlineData(false, 0.020, 0.009, 2)]  // and here always
    [InlineData(false, 0.030, 0.014, 2)]  // the plain one is, too
    [InlineData(true, 0.036, 0.020, 2)]   // the same without a card
    [InlineData(true, 0.060, 0.025, 2)]
    [InlineData(true, 0.200, 0.080, 2)]
    [InlineData(true, 0.300, 0.150, 2)]
    public void TheLookChangesTwiceInTenMinutesAtMost(bool isSoftware, double full, double plain, int most)
    {
        var chooser = new DetailChooser(isSoftware) { Budget = isSoftware ? 0.042 : 0.0155 };
        var changes = new List<int>();
        for (int i = 0; i < 6 * PicturesOfTenMinutes; i++)
        {
            var now = chooser.Now;
            // The plain look costs 0.3 of its time at any scale and the rest by area: at scale 0.5
            // it takes 0.3 + 0.7 * 0.25 = 0.475 of it.
            double scene = (now.IsHigh ? full : plain * (0.3 + 0.7 * now.Scale * now.Scale)) * (1 + 0.25 * Math.Sin(i * Math.Tau / 1200));
            // A single picture in 500 takes three times as long, and such a hitch must not set off
            // a series of changes.
            chooser.Judge(i % 500 == 0 ? scene * 3 : scene, wantsHigh: true);
            if (chooser.Now != now) changes.Add(i);
        }
        // A window of ten minutes is counted from each change on.
        Assert.True(
            changes.All(from => changes.Count(at => at >= from && at < from + PicturesOfTenMinutes) <= most),
            $"changes at {string.Join(", ", changes)}");
    }

    [Fact]
    public void SlowCardsGetPlainerWithinASecondUntilTheyKeepUp()
    {
        var chooser = new DetailChooser(isSoftware: false) { Budget = 0.0155 };
        for (int i = 0; i < 60; i++) chooser.Judge(chooser.Now.IsHigh ? 0.025 : 0.010, wantsHigh: true);
        // The plain look takes 0.010 of a budget of 0.0155, so the scale has no reason to fall.
        Assert.Equal((false, 1), chooser.Now);
    }

    [Theory]
    [InlineData(0.004, true)]
    [InlineData(0.008, false)] // the full look would take five times as long
    public void AfterABusyMomentTheNextLevelBeginsAsFinelyAsItCan(double coarse, bool isHigh)
    {
        var chooser = new DetailChooser(isSoftware: true) { Budget = 0.042 };
        for (int i = 0; i < 60; i++) chooser.Judge(0.5, wantsHigh: true);
        var busy = chooser.Now;
        for (int i = 0; i < 1000; i++) chooser.Judge(coarse, wantsHigh: true);
        // Fast pictures don't bring the finer look back in the middle of a level; only BeginLevel
        // does.
        Assert.Equal(busy, chooser.Now);
        chooser.BeginLevel(wantsHigh: true);
        Assert.Equal((isHigh, 1), chooser.Now);
    }

    [Fact]
    public void FastPagesDoNotMakeTheNextLevelFiner()
    {
        var chooser = new DetailChooser(isSoftware: true) { Budget = 0.042 };
        for (int i = 0; i < 5000; i++) chooser.Judge(chooser.Now.IsHigh ? 0.060 : 0.025, wantsHigh: true);
        // These times would be fast enough for the full look, but with isLevel false they must not
        // count as proof for it.
        for (int i = 0; i < 2000; i++) chooser.Judge(0.004, wantsHigh: true, isLevel: false);
        chooser.BeginLevel(wantsHigh: true);
        Assert.Equal((false, 1), chooser.Now);
    }
}
