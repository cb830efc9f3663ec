using Tarvik.Engine;

namespace Tarvik.Tests;

public class TriggerLayersTests
{
    /// <summary>What goes wrong in play when one of these changes stands beside it.</summary>
    [Theory]
    [InlineData(12, 11, true)]  // enemy shots hurt the robot
    [InlineData(12, 13, false)] // shots of both sides would swallow each other
    [InlineData(15, 13, true)]  // missiles can be shot down
    [InlineData(15, 10, false)] // missiles would hit their launcher
    [InlineData(15, 17, false)]
    [InlineData(13, 17, true)]
    [InlineData(13, 10, true)]
    [InlineData(17, 17, true)]  // ground enemies push each other
    [InlineData(14, 10, true)]  // scenery stops flying enemies
    [InlineData(14, 19, false)] // neighbours overlap
    [InlineData(19, 19, false)]
    [InlineData(19, 18, true)]  // blasts reach unlit scenery as well
    [InlineData(20, 11, true)]
    [InlineData(20, 18, false)]
    [InlineData(0, 11, false)]  // pick-ups swallow nothing
    public void LayersMeetBothWays(int layer, int other, bool meet)
    {
        GameSetup.Register();
        Assert.Equal((meet, meet), (Triggers.DoMeet(layer, other), Triggers.DoMeet(other, layer)));
    }
}
