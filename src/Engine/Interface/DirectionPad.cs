using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A stick on the glass: the finger's way from the middle, out to the edge, counts as the stick's.</summary>
public sealed class DirectionPad : Button
{
    /// <summary>Follows the finger within the pad.</summary>
    public Rectangle? Knob { get; set; }

    internal override bool IsForFingersOnly => true;

    internal override void Hold(Vector2 pixel, Devices.DeviceState hands)
    {
        var min = Rectangle.PixelMin;
        var half = (Rectangle.PixelMax - min) / 2;
        if (half.X <= 0 || half.Y <= 0) return;
        var way = (pixel - min - half) / half;
        if (way.LengthSquared() > 1) way = Vector2.Normalize(way);
        hands.Move(GameAxis.LstickHorizontal, way.X, InputSource.Custom);
        hands.Move(GameAxis.LstickVertical, way.Y, InputSource.Custom);
        Place(way);
    }

    internal override void Release() => Place(Vector2.Zero);

    private void Place(Vector2 way)
    {
        if (Knob == null) return;
        Knob.AnchorMin = Knob.AnchorMax = (way + Vector2.One) / 2;
    }
}
