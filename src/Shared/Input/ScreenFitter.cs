/*
 * Holds the fit settings and hands subclasses the resulting pixel area. Each property setter
 * passes its new value with the other three current ones to SetParameters, which stores them and
 * fits again; OnEnable fits too. The parameterless Apply reads the display anew, lets ScreenFit
 * compute the area and gives it to the subclass's overload.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the two fitters share: settings that fit again whenever one of them changes.</summary>
public abstract class ScreenFitter : Component
{
    /// <summary>
    /// The explicit new() runs the struct's initializers; a default value would have every flag
    /// false and a ratio of 0.
    /// </summary>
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

    /// <summary>
    /// Receives the area as left, bottom, width and height in pixels.
    /// </summary>
    protected abstract void Apply(Vector4 area, Vector2 screen);
}
