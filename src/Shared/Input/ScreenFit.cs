using System.Numerics;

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
