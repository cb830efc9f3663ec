using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Decides how large a canvas's units are on the picture.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>The picture size at which a unit is a pixel.</summary>
    public Vector2 ReferenceResolution { get; set; } = new(1280, 800);

    /// <summary>0 follows the picture's width, 1 its height, anything between blends the two ratios.</summary>
    public float MatchWidthOrHeight { get; set; }

    /// <summary>Units per inch of glass instead: controls for fingers keep their size on every screen. 0 for none.</summary>
    public float UnitsPerInch { get; set; }

    /// <summary>Pixels in one unit.</summary>
    public float Factor
    {
        get
        {
            if (UnitsPerInch > 0) return Display.DotsPerInch / UnitsPerInch;
            float width = MathF.Log2(Display.Width / ReferenceResolution.X);
            float height = MathF.Log2(Display.Height / ReferenceResolution.Y);
            return MathF.Pow(2, width + (height - width) * MatchWidthOrHeight);
        }
    }
}
