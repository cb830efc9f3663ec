using Tarvik.Content.Game2;
using Tarvik.Engine;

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

    [Theory]
    [InlineData("fencePrefab,0,a,0,0,0,0,0,0,1,1,1,1,900,0,STATIC", "\"a\" is no number for end")]
    [InlineData("fencePrefab,0,1,0,0,0,0,0,0,1,1,1,1,900,0,STATICS", "the type is \"STATICS\"")]
    [InlineData("fencePrefab,0,1", "3 values")]
    [InlineData("fencePrefab,0,1,0,0,0,0,0,0,1,1,1,1,900,0,STATIC", "it starts at 0, before the row above it")]
    [InlineData("fencePrefab,0,nan,0,0,0,0,0,0,1,1,1,1,900,0,STATIC", "\"nan\" is no number for end")]
    [InlineData("fencePrefab,30,31,0,0,0,0,0,0,1,1,1,1,900,0,STATIC", "it stands from 30 to 31")]
    public void AMistakeIsNamedByFileAndLine(string row, string mistake)
    {
        var fault = Assert.Throws<ContentException>(
            () => Placement.Parse("level1.csv", $"kind\nfencePrefab,0.1,1,0,0,0,0,0,0,1,1,1,1,900,0,STATIC\n{row}\n"));
        Assert.StartsWith("level1.csv, line 3: " + mistake, fault.Message);
    }

    /// <summary>
    /// Things that come too early or stay too long are drawn for nothing; those that are cut short vanish before the player's eyes.
    /// </summary>
    /// <param name="atOnce">How many the way begins among.</param>
    /// <param name="toTheEnd">How many stay for the boss.</param>
    /// <param name="last">Where the last one comes in.</param>
    /// <param name="shortest">Of all stretches that something stands on, and the longest.</param>
    [Theory]
    [InlineData(1, 18, 20, .9852511f, .0013f, .3017f)]
    [InlineData(2, 2, 8, .9440443f, .0129f, .2561f)]
    [InlineData(3, 6, 0, .8741327f, .0516f, .1734f)]
    [InlineData(4, 2, 5, .9131392f, .0780f, .1146f)]
    [InlineData(5, 7, 22, .9352428f, .0537f, .1641f)]
    public void ThingsStandAsLongAsTheyAreNear(int level, int atOnce, int toTheEnd, float last, float shortest, float longest)
    {
        var things = Lists[level - 1][..^1];
        Assert.Equal(
            (atOnce, toTheEnd, last),
            (things.Count(t => t.startingPercentage == 0), things.Count(t => t.endingPercentage == 1), things[^1].startingPercentage));
        Assert.All(
            things.Where(t => t.type == TagLevelOBJscript.TagType.STATIC),
            t => Assert.InRange(t.endingPercentage - t.startingPercentage, shortest - .00006f, longest + .00006f));
    }

    /// <summary>
    /// By the sea of glass each kind has a size of its own, and so a stretch: the shortest and the longest, in thousandths.
    /// </summary>
    [Fact]
    public void EachKindBesideTheSeaOfGlassIsSeenFromItsOwnDistance()
    {
        const string stretches =
            "80-95 74-91 74-97 95-103 103-105 103-105 103-105 103-105 103-105 103-105 103-105 69-69 112-112 68-76 70-70 68-68 67-75 70-70 68-68 65-75 " +
            "65-164 116-164 118-161 95-104 54-75 59-77 58-77 63-71 63-72 63-75 130-145 64-78 68-73 66-75 66-75 100-109 74-104 80-149 89-104";
        int[][] limits = [.. stretches.Split(' ').Select(pair => pair.Split('-').Select(int.Parse).ToArray())];
        Assert.All(
            Lists[4][..^1],
            t => Assert.InRange(
                (t.endingPercentage - t.startingPercentage) * 1000, limits[t.itemId][0] - .51f, limits[t.itemId][1] + .51f));
    }
}
