using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>How much of the screen a view or a panel takes: its safe part, letterboxed to a shape.</summary>
public struct ScreenFit
{
    public bool followAspectRatio = true;

    /// <summary>Width over height.</summary>
    public float aspectRatio = 16 / 9f;

    /// <summary>Leaves out what a notch or a rounded corner covers.</summary>
    public bool followSafeArea = true;

    /// <summary>Takes the screen's full height all the same.</summary>
    public bool ignoreVerticalSafeArea = true;

    public ScreenFit()
    {
    }

    /// <summary>The fitted area in pixels: left, bottom, width, height.</summary>
    public readonly Vector4 Fit(Vector4 safeArea, Vector2 screen)
    {
        var area = followSafeArea ? safeArea : new Vector4(0, 0, screen.X, screen.Y);
        if (ignoreVerticalSafeArea)
        {
            area.Y = 0;
            area.W = screen.Y;
        }
        if (!followAspectRatio) return area;
        var (width, height) = (safeArea.Z, safeArea.W);
        if (width / height > aspectRatio)
        {
            area.Z = height * aspectRatio;
            area.X += (width - area.Z) * 0.5f;
        }
        else
        {
            area.W = width / aspectRatio;
            area.Y += (height - area.W) * 0.5f;
        }
        return area;
    }
}

/// <summary>What the two fitters share: settings that fit again whenever one of them changes.</summary>
public abstract class ScreenFitter : Component
{
    private ScreenFit fit = new();

    public bool FollowAspectRatio
    {
        get => fit.followAspectRatio;
        set => SetParameters(value, fit.aspectRatio, fit.followSafeArea, fit.ignoreVerticalSafeArea);
    }

    public float AspectRatio
    {
        get => fit.aspectRatio;
        set => SetParameters(fit.followAspectRatio, value, fit.followSafeArea, fit.ignoreVerticalSafeArea);
    }

    public bool FollowSafeArea
    {
        get => fit.followSafeArea;
        set => SetParameters(fit.followAspectRatio, fit.aspectRatio, value, fit.ignoreVerticalSafeArea);
    }

    public bool IgnoreVerticalSafeArea
    {
        get => fit.ignoreVerticalSafeArea;
        set => SetParameters(fit.followAspectRatio, fit.aspectRatio, fit.followSafeArea, value);
    }

    public void SetParameters(bool followAspectRatio, float aspectRatio, bool followSafeArea, bool ignoreVerticalSafeArea)
    {
        fit.followAspectRatio = followAspectRatio;
        fit.aspectRatio = aspectRatio;
        fit.followSafeArea = followSafeArea;
        fit.ignoreVerticalSafeArea = ignoreVerticalSafeArea;
        // Settings may come before there is an object to fit.
        if (Object != null) Apply();
    }

    protected override void OnEnable() => Apply();

    protected void Apply()
    {
        var screen = new Vector2(Display.Width, Display.Height);
        Apply(fit.Fit(Display.SafeArea, screen), screen);
    }

    protected abstract void Apply(Vector4 area, Vector2 screen);
}

/// <summary>Fits a camera's view into the screen.</summary>
public sealed class CameraScaleManager : ScreenFitter
{
    public void AdjustCameraViewport() => Apply();

    protected override void Apply(Vector4 area, Vector2 screen)
    {
        if (Object.GetComponent<Camera>() is { } camera) camera.Viewport = area / new Vector4(screen, screen.X, screen.Y);
    }
}

/// <summary>Fits a rectangle of the touch controls' canvas into the screen.</summary>
public sealed class SafeAreaAdjuster : ScreenFitter
{
    public void AdjustRect() => Apply();

    protected override void Apply(Vector4 area, Vector2 screen)
    {
        if (Object.GetComponent<Rectangle>() is not { } rectangle) return;
        float unitsPerPixel = TouchControlUI.UnitsPerInch / Display.DotsPerInch;
        rectangle.OffsetMin = new Vector2(area.X, area.Y) * unitsPerPixel;
        rectangle.OffsetMax = new Vector2(area.X + area.Z - screen.X, area.Y + area.W - screen.Y) * unitsPerPixel;
    }
}

/// <summary>Makes a title picture as large as the screen calls for.</summary>
public sealed class TitleImageScaler : Component
{
    protected override void Start()
    {
        float scale = Display.Width / Display.Height < 2 ? Display.Height / 1080f : Display.Width / 1920f;
        Object.LocalScale = new Vector3(scale);
    }
}
