/*
 * Checks the screen settings saved on quitting, the turning of seconds into frames, the forced
 * render rate, the test for a fitting screen sync and the debug panel's removal. These services
 * keep static state, so a test that changes it puts it back, either itself or through Dispose,
 * which xUnit runs after each case. Saved reads the settings file back as text to compare.
 */
using System.Text;
using Tarvik.Engine;

namespace Tarvik.Tests.Shell;

public sealed class ShellServiceTests : IDisposable
{
    public void Dispose()
    {
        Preferences.Clear();
        App.Reset();
    }

    [Fact]
    public void QuittingLeavesTheScreenSettings()
    {
        Preferences.Clear();
        ClosingScript.RunOnStart();
        ClosingScript.RunOnStart();
        App.Reset();
        App.Quit();
        Assert.Equal("0\n0\n0\n0\n0\n0\n", Saved());
        Preferences.Set("Screenmanager Resolution Width", 1920);
        Preferences.Set("Monitor", -1);
        ClosingScript.Quit();
        // A preference that is not set is written as 0; the width fills the first line and the
        // monitor the sixth, with -1 kept as it is.
        Assert.Equal("1920\n0\n0\n0\n0\n-1\n", Saved());
    }

    /// <summary>
    /// At 60 frames a second, 0.025 gives 1.5 and 0.0417 about 2.5; both must come out as the next
    /// whole frame.
    /// </summary>
    [Theory]
    [InlineData(0.025f, 2)]
    [InlineData(0.0417f, 3)]
    public void SecondsBecomeFrames(float seconds, int frames) => Assert.Equal(frames, GV.PZK_Int60thOfMinute(seconds));

    [Fact]
    public void TheClockRunsFreeOnceNobodyForcesIt()
    {
        var camera = new SceneObject("camera");
        camera.AddComponent<ForceRenderRate>();
        Assert.Equal((60, 60), (ForceRenderRate.CaptureFrameRate, ForceRenderRate.TargetFrameRate));
        camera.DestroyAtOnce();
        Assert.Equal((-1, 60), (ForceRenderRate.CaptureFrameRate, ForceRenderRate.TargetFrameRate));
    }

    /// <summary>
    /// The rate divided by the sync count has to come near 60: 59.94 / 1 and 120 / 2 do, 144 / 1
    /// does not, and a count of 0 is refused even at 60.
    /// </summary>
    [Theory]
    [InlineData(59.94f, 1, true)]
    [InlineData(144, 1, false)]
    [InlineData(120, 2, true)]
    [InlineData(60, 0, false)]
    public void TheScreensOwnPaceIsKnown(float refreshRate, int syncCount, bool fits)
    {
        var (rateBefore, countBefore) = (Display.RefreshRate, Display.SyncCount);
        (Display.RefreshRate, Display.SyncCount) = (refreshRate, syncCount);
        Assert.Equal(fits, new ForceRenderRate().RespectVSync);
        (Display.RefreshRate, Display.SyncCount) = (rateBefore, countBefore);
    }

    [Fact]
    public void TheDebugPanelLeavesNoTrace()
    {
        var root = new SceneObject("root");
        var toggle = new SceneObject("toggle");
        new SceneObject("panel").AddComponent(new TarvikDebug { root = root, toggleButton = toggle });
        World.Step();
        Assert.Equal((false, false, false), (root.IsAlive, toggle.IsAlive, TarvikDebug.IsInvincible));
        World.Clear(survivorsToo: true);
    }

    private static string Saved() => Encoding.ASCII.GetString(Storage.Read(ClosingScript.FileName)!);
}
