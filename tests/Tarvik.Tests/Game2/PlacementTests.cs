namespace Tarvik.Tests.Game2;

/// <summary>The lists of what stands on the main levels.</summary>
public class PlacementTests
{
    private static readonly TaggedObjectInfo[][] Lists =
    [
        Level1StaticAndDynamicObjectInfo.taggedObjectInfo, level2StaticAndDynamicObjectInfo.taggedObjectInfo, level3StaticAndDynamicObjectInfo.taggedObjectInfo,
        level4StaticAndDynamicObjectInfo.taggedObjectInfo, level5StaticAndDynamicObjectInfo.taggedObjectInfo,
    ];

    /// <param name="awake">How many stand there when the level begins.</param>
    /// <param name="barrels">Of each ground section.</param>
    /// <param name="counts">Of each kind.</param>
    [Theory]
    [InlineData(1, 54, "0 4 4 4", "1 12 3 6 32 21 14 44 24 23 13 5 21 11 2 98 2 1 3 19 8 1 13 24 12 8 5 24 5 49 8 5 2 3 1 142 10")]
    [InlineData(2, 6, "4 6 3", "6 9 13 2 8 7 8 12 4 1 5 8 5 3")]
    [InlineData(3, 31, "5 6 5", "1 5 5 6 5 8 3 3 34 12 5 8 11 25 6 4 4 13 14 5 7 3 1 1 5 3 7 15 16")]
    [InlineData(4, 19, "", "1 23 51 2 2 11 18 9 43 12 8 3 25 3 28")]
    [InlineData(5, 43, "", "15 16 42 7 3 3 3 3 3 3 3 1 2 3 1 1 3 1 3 4 103 11 4 7 11 22 7 3 2 11 4 4 3 13 9 13 18 2 7")]
    public void TheListHoldsWhatTheLevelNeeds(int level, int awake, string barrels, string counts)
    {
        var things = Lists[level - 1][..^1];
        int[] numbers = [.. counts.Split(' ').Select(int.Parse)];
        Assert.Equal(numbers, numbers.Select((_, kind) => things.Count(t => t.itemId == kind)));
        Assert.Equal(numbers.Sum(), things.Length);
        Assert.Equal(things.OrderBy(t => t.startingPercentage), things);
        Assert.Equal(awake, things.Count(t => t.startingPercentage * 1000 - 50 <= 0));
        int barrel = level switch { 1 => 1, 2 => 2, 3 => 28, _ => -1 };
        int[] zones = barrels == "" ? [] : [.. barrels.Split(' ').Select(int.Parse)];
        Assert.Equal(zones, zones.Select((_, zone) => things.Count(t => t.itemId == barrel && t.spawnGround == zone)));
        Assert.All(things, t => Assert.True(t.itemId == barrel || t.spawnGround == 0));
        Assert.All(things, t => Assert.Equal(1, t.rotation.Length(), 0.001f));
    }
}
