using Tarvik.Engine;

namespace Tarvik.Tests;

public class StepPacerTests
{
    /// <summary>
    /// Displays of every speed, their pictures half a millisecond early or late, get sixty steps a second, evenly spread.
    /// </summary>
    [Theory]
    [InlineData(30, 2, 2)]
    [InlineData(59.94, 1, 1)]
    [InlineData(60, 1, 1)]
    [InlineData(144, 0, 1)]
    [InlineData(240, 0, 1)]
    public void StepsAreEven(double picturesPerSecond, int fewest, int most)
    {
        var pacer = new StepPacer();
        var random = new Random(5);
        pacer.StepsFor(1 / picturesPerSecond);
        int total = 0;
        int pictures = (int)(picturesPerSecond * 20);
        for (int i = 0; i < pictures; i++)
        {
            int steps = pacer.StepsFor(1 / picturesPerSecond + (random.NextDouble() - 0.5) * 0.001);
            Assert.InRange(steps, fewest, most);
            total += steps;
        }
        Assert.InRange(total, 1197, 1202);
    }

    [Fact]
    public void AfterALongWaitTheGameSlowsDownInsteadOfRacing()
    {
        var pacer = new StepPacer();
        Assert.Equal(3, pacer.StepsFor(2.5));
        Assert.Equal(1, pacer.StepsFor(1 / 60.0));
    }

    /// <summary>Whatever the display does, the games run at their own speed; near it, each picture shows one step.</summary>
    [Theory]
    [InlineData(50)]
    [InlineData(57)]
    [InlineData(59.94)]
    [InlineData(65)]
    [InlineData(144)]
    public void SixtyStepsASecondAtAnyRate(double rate)
    {
        var pacer = new StepPacer();
        int steps = 0;
        for (int i = 0; i < 60 * rate; i++) steps += pacer.StepsFor(1 / rate);
        Assert.InRange(steps, 3564, 3636);
    }
}
