/*
 * Divides the area it is given by the screen's size, so that a camera on the same object gets its
 * viewport in fractions: 240 of 1920 becomes 0.125.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Fits a camera's view into the screen.</summary>
public sealed class CameraScaleManager : ScreenFitter
{
    public void AdjustCameraViewport() => Apply();

    protected override void Apply(Vector4 area, Vector2 screen)
    {
        if (Object.GetComponent<Camera>() is { } camera) camera.Viewport = area / new Vector4(screen, screen.X, screen.Y);
    }
}
