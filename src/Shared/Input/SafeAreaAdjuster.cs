/*
 * Turns the fitted pixel area from ScreenFitter into canvas units and sets it as the rectangle's
 * offsets.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Fits a rectangle of the touch controls' canvas into the screen.</summary>
public sealed class SafeAreaAdjuster : ScreenFitter
{
    public void AdjustRect() => Apply();

    protected override void Apply(Vector4 area, Vector2 screen)
    {
        if (Object.GetComponent<Rectangle>() is not { } rectangle) return;
        float unitsPerPixel = TouchControlUI.UnitsPerInch / Display.DotsPerInch;
        rectangle.OffsetMin = new Vector2(area.X, area.Y) * unitsPerPixel;
        // Measured from the far edges: left 100 and width 2000 on a 2200 screen give -100 pixels.
        rectangle.OffsetMax = new Vector2(area.X + area.Z - screen.X, area.Y + area.W - screen.Y) * unitsPerPixel;
    }
}
