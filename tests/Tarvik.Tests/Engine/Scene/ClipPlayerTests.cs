/*
 * Checks how a ClipPlayer on a body object drives the x position of its child arm while World.Step
 * advances time. The constructor fills an emptied world with six one-second clips; the tests play,
 * fade or queue them and read the arm through After. A second is 60 steps, so a clip from 0 to 60
 * moves the arm by 1 a step, and expected values can be counted in steps. World is static, so it
 * is cleared before and after each test.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class ClipPlayerTests : IDisposable
{
    private readonly SceneObject arm;
    private readonly ClipPlayer player;

    /// <summary>Each clip moves the arm along x, from its first number to its second within a second; the rest pose is at 7.</summary>
    public ClipPlayerTests()
    {
        World.Clear(survivorsToo: true);
        var body = new SceneObject("body");
        arm = new SceneObject("arm", body) { LocalPosition = new Vector3(7, 0, 0) };
        player = body.AddComponent(new ClipPlayer(
        [
            Clip("once", WrapMode.Once, 0, 60), Clip("loop", WrapMode.Loop, 0, 60), Clip("back", WrapMode.PingPong, 0, 60),
            Clip("clamp", WrapMode.ClampForever, 0, 60), Clip("far", WrapMode.Loop, 1000, 1000),
            new ClipData("rest", 1, WrapMode.Loop, []),
        ]));
    }

    public void Dispose() => World.Clear(survivorsToo: true);

    private static ClipData Clip(string name, WrapMode wrap, float from, float to) =>
        new(name, 1, wrap, [new TrackData("arm", [0, 1], [Quaternion.Identity, Quaternion.Identity], [new Vector3(from, 0, 0), new Vector3(to, 0, 0)])]);

    /// <summary>
    /// Calls add up: After(30), After(45) and After(60) in a row look at steps 30, 75 and 135. With
    /// zero steps it only reads. Rounding to one decimal keeps float drift out of the exact
    /// comparisons.
    /// </summary>
    private float After(int steps)
    {
        for (int i = 0; i < steps; i++) World.Step();
        return MathF.Round(arm.LocalPosition.X, 1);
    }

    [Theory]
    [InlineData("once", 30, 60, 60, false)]
    [InlineData("loop", 30, 15, 15, true)]
    [InlineData("back", 30, 45, 15, true)]
    [InlineData("clamp", 30, 60, 60, true)]
    public void ClipsEndByTheirWrapMode(string name, float after30, float after75, float after135, bool goesOn)
    {
        player.Play(name);
        Assert.Equal((after30, after75, after135), (After(30), After(45), After(60)));
        Assert.Equal(goesOn, player.IsPlaying);
    }

    [Fact]
    public void AFadeTakesTheOldClipAwayAndDoesNotRestartTheNewOne()
    {
        player.Play("loop");
        After(30);
        player.CrossFade("far", 0.5f);
        // Halfway through the fade the loop has reached 45 and weighs a half: 22.5 + 500 = 522.5.
        Assert.Equal(0.5f * 45 + 500, After(15));
        player.CrossFade("far", 0.5f);
        // The repeated call gives the fade another 30 steps, so after 29 of them the old clip
        // still has a little weight; two more end it.
        Assert.InRange(After(29), 940, 999);
        Assert.True(player["loop"]!.IsPlaying);
        Assert.Equal(1000, After(2));
        Assert.False(player["loop"]!.IsPlaying);
        player.CrossFade("none such", 0.5f);
        Assert.Equal(1000, After(60));
    }

    [Fact]
    public void AnEndedClipLeavesItsPoseAndTheNextFadeStartsThere()
    {
        player.Play("once");
        Assert.Equal(60, After(90));
        player.CrossFade("rest", 1);
        // Half of the held 60 and half of the rest pose at 7: 30 + 3.5.
        Assert.Equal(33.5f, After(30));
        Assert.Equal(7, After(31));
    }

    [Fact]
    public void AQueuedClipFollowsWithoutAMomentOfRest()
    {
        player.Play("once");
        player.QueueCrossFade("far", 0.1f);
        for (int i = 0; i < 80; i++)
        {
            World.Step();
            Assert.True(player.IsPlaying);
        }
        Assert.Equal((1000, false), (After(0), player["once"]!.IsPlaying));
    }

    [Fact]
    public void AnInactivePlayerTakesOrdersAndPosesAtOnce()
    {
        player.Object.SetActive(false);
        player.Play("loop");
        player["loop"]!.Time = 0.25f;
        player.Sample();
        // The player is off, so the steps leave the pose set by Sample alone: a quarter of 60 is
        // 15.
        Assert.Equal(15, After(30));
        player.Object.SetActive(true);
        player["loop"]!.Speed = 2;
        Assert.Equal(25, After(5));

        player.Stop();
        player.Sample();
        Assert.Equal(25, After(5));
        player.Play("loop");
        // Play after Stop begins at the start of the clip but keeps the speed of 2.
        Assert.Equal(2, After(1));
    }

    /// <summary>An enemy from the pool would otherwise get up from its own death.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFigureThatWasOffShowsTheNextClipAtOnce(bool isOnFirst)
    {
        player.Play("far");
        After(5);
        player.Object.SetActive(false);
        if (isOnFirst) player.Object.SetActive(true);
        player.CrossFade("loop", 0.5f);
        player.Object.SetActive(true);
        // This is the loop's first step at full weight; a blend with the earlier clip would lie
        // near 1000.
        Assert.Equal(1, After(1));
        player.CrossFade("far", 0.5f);
        Assert.InRange(After(15), 400, 600);
    }

    /// <summary>The old clip ends in the middle of its fade; the figure must go on to the new one without a twitch.</summary>
    [Fact]
    public void AClipThatEndsWhileItFadesHoldsItsPose()
    {
        player.Play("once");
        After(50);
        player.CrossFade("rest", 0.5f);
        float before = After(1);
        for (int i = 0; i < 40; i++)
        {
            float now = After(1);
            // From about 60 down to 7 in 30 steps is less than 2 a step, so an ended clip that
            // lost its pose would show as a leap.
            Assert.InRange(now, before - 3, before + 1);
            before = now;
        }
        Assert.Equal((7, false), (before, player["once"]!.IsPlaying));
    }

    [Fact]
    public void AFigureHeldBySpeedZeroStaysInTheMiddleOfAFade()
    {
        player.Play("clamp");
        After(70);
        player.CrossFade("far", 0.5f);
        After(10);
        player["far"]!.Speed = 0;
        float held = After(1);
        // The fade waits along with the clip that is held; if it went on, the arm would move
        // towards 1000.
        Assert.Equal(held, After(30));
        player["far"]!.Speed = 1;
        Assert.Equal(1000, After(30));
    }
}
