using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A bar that a finger or the mouse sets to a value from 0 to 1, left to right.</summary>
public sealed class Slider : Button
{
    private float value;

    /// <summary>Raised by every change, whoever made it, and by every touch: what the bar stands for may have changed without it.</summary>
    public event Action<float>? ValueChanged;

    /// <summary>Grows with the value from the left edge.</summary>
    public Rectangle? FillRectangle { get; set; }

    /// <summary>Moves along the bar.</summary>
    public Rectangle? Handle { get; set; }

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == this.value) return;
            this.value = value;
            Arrange();
            ValueChanged?.Invoke(value);
        }
    }

    internal override void Hold(Vector2 pixel, Devices.DeviceState hands)
    {
        float left = Rectangle.PixelMin.X;
        float width = Rectangle.PixelMax.X - left;
        if (width <= 0) return;
        float before = value;
        Value = (pixel.X - left) / width;
        if (value == before) ValueChanged?.Invoke(value);
    }

    /// <summary>Puts bar and handle where the value says; done by itself whenever that changes.</summary>
    public void Arrange()
    {
        if (FillRectangle != null) FillRectangle.AnchorMax = FillRectangle.AnchorMax with { X = value };
        if (Handle == null) return;
        Handle.AnchorMin = Handle.AnchorMin with { X = value };
        Handle.AnchorMax = Handle.AnchorMax with { X = value };
    }
}
