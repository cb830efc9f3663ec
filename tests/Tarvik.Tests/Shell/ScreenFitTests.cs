/*
 * Checks the arithmetic that fits views, titles and canvas layouts to different screen sizes. Fit
 * is tested directly with a safe area, the other components through objects whose viewport,
 * offsets, scale or active children are read back. Display's size is shared, so Dispose restores
 * 1280 by 800. Titles and layouts are only read after World.Step, while the camera, the panel and
 * the empty canvas have to be right at once.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Shell;

public sealed class ScreenFitTests : IDisposable
{
    public ScreenFitTests() => World.Clear(survivorsToo: true);

    public void Dispose()
    {
        Display.SetSize(1280, 800);
        World.Clear(survivorsToo: true);
    }

    /// <summary>
    /// On 2400 by 1080 the width is 1080 * 16 / 9 = 1920, which leaves 240 on each side. On 1600 by
    /// 1200 the height is 1600 * 9 / 16 = 900, which leaves 150 above and below. Without an aspect
    /// ratio the safe area is used as it is.
    /// </summary>
    [Theory]
    [InlineData(2400, 1080, 0, 16 / 9f, true, true, 240, 0, 1920, 1080)]
    [InlineData(2400, 1080, 100, 16 / 9f, true, true, 240, 0, 1920, 1080)]
    [InlineData(1600, 1200, 0, 16 / 9f, true, true, 0, 150, 1600, 900)]
    [InlineData(1280, 800, 0, 1.6f, true, true, 0, 0, 1280, 800)]
    [InlineData(2400, 1080, 100, 16 / 9f, false, false, 100, 20, 2200, 1040)]
    public void ViewsAreLetterboxedWithinTheSafeArea(
        int width, int height, int notch, float aspect, bool followAspect, bool ignoreVertical, float x, float y, float w, float h)
    {
        // The notch takes the same from both sides, and a fifth of it above and below.
        var safe = new Vector4(notch, notch / 5, width - 2 * notch, height - 2 * (notch / 5));
        var fit = new ScreenFit { aspectRatio = aspect, followAspectRatio = followAspect, ignoreVerticalSafeArea = ignoreVertical };
        var area = fit.Fit(safe, new Vector2(width, height));
        // With a notch the row's x and width are replaced. The safe height of 1040 gives a width
        // of about 1848.9, centred between the notches at about 275.6, although the view itself
        // keeps the full height of 1080.
        if (notch > 0 && followAspect) (x, w) = (notch + (width - 2 * notch - safe.W * aspect) / 2, safe.W * aspect);
        Assert.Equal(0, Vector4.Distance(new Vector4(x, y, w, h), area), 2);
    }

    [Fact]
    public void FittersWorkOnTheirObjects()
    {
        Display.SetSize(1600, 1200, 250);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Object.AddComponent<CameraScaleManager>();
        // The viewport is in fractions of the screen: 150 / 1200 = 0.125 and 900 / 1200 = 0.75.
        Assert.Equal(0, Vector4.Distance(new Vector4(0, 0.125f, 1, 0.75f), camera.Viewport), 4);

        var panel = Rectangle.Fill("panel", null);
        var fitter = panel.Object.AddComponent<SafeAreaAdjuster>();
        Assert.Equal((new Vector2(0, 1.5f), new Vector2(0, -1.5f)), (panel.OffsetMin, panel.OffsetMax));
        fitter.FollowAspectRatio = false;
        // Setting the property takes effect at once, without a step of the world.
        Assert.Equal(Vector2.Zero, panel.OffsetMax);
    }

    /// <summary>
    /// The larger of width / 1920 and height / 1080 is used: 1.25 against 1 in the first row, 1
    /// against 1.11 in the second.
    /// </summary>
    [Theory]
    [InlineData(2400, 1080, 1.25f)]
    [InlineData(1920, 1200, 1200 / 1080f)]
    public void TitlesGrowWithTheScreen(int width, int height, float scale)
    {
        Display.SetSize(width, height);
        var title = new SceneObject("title");
        title.AddComponent<TitleImageScaler>();
        World.Step();
        Assert.Equal(new Vector3(scale), title.LocalScale);
    }

    /// <summary>
    /// A ratio of 1.6 gets the normal layout and 1.33 the tablet one. A square screen counts as
    /// landscape, and without tablet layouts the normal one has to serve.
    /// </summary>
    [Theory]
    [InlineData(1280, 800, true, "Landscape")]
    [InlineData(1024, 768, true, "LandscapeTablet")]
    [InlineData(1000, 1000, true, "LandscapeTablet")]
    [InlineData(1024, 768, false, "Landscape")]
    [InlineData(1080, 1920, true, "Portrait")]
    [InlineData(768, 1024, true, "PortraitTablet")]
    public void TheLayoutSuitsTheScreen(int width, int height, bool hasTablets, string layout)
    {
        var root = new SceneObject("root");
        string[] names = hasTablets ? ["Landscape", "Portrait", "LandscapeTablet", "PortraitTablet"] : ["Landscape", "Portrait"];
        foreach (string name in names) Rectangle.Fill(name, root);
        var scaler = root.AddComponent<CanvasScaler>();
        root.AddComponent<Canvas>();
        root.AddComponent<OrientationSwitcher>();
        // The size changes after the switcher is in place, so the step has to notice it and leave
        // exactly one layout active.
        Display.SetSize(width, height);
        World.Step();
        Assert.Equal([layout], root.Children.Where(c => c.ActiveSelf).Select(c => c.Name));
        Assert.Equal(height > width ? new Vector2(1080, 1980) : new Vector2(1920, 1080), scaler.ReferenceResolution);
    }

    [Fact]
    public void ACanvasWithoutLayoutsSwitchesItselfOff()
    {
        var root = new SceneObject("root");
        root.AddComponent<Canvas>();
        root.AddComponent<OrientationSwitcher>();
        // With no children to choose from, the switcher turns its own object off as soon as it is
        // added.
        Assert.False(root.ActiveSelf);
    }
}
