using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// The place of an object on a canvas, in the canvas's units with y upwards. The anchors hold on to the rectangle
/// above it; the offsets say how far the corners stand from them. The object's local scale grows it about its pivot.
/// </summary>
public sealed class Rectangle : Component
{
    /// <summary>Set on the topmost rectangle: it fills the whole picture.</summary>
    internal Canvas? Canvas { get; set; }

    /// <summary>Where the lower-left corner is held, as a fraction of the rectangle above.</summary>
    public Vector2 AnchorMin { get; set; } = new(0.5f);

    /// <summary>Where the upper-right corner is held.</summary>
    public Vector2 AnchorMax { get; set; } = new(0.5f);

    /// <summary>From the lower-left anchor to the lower-left corner.</summary>
    public Vector2 OffsetMin { get; set; } = new(-50);

    /// <summary>From the upper-right anchor to the upper-right corner.</summary>
    public Vector2 OffsetMax { get; set; } = new(50);

    /// <summary>The point that scaling keeps in place, as a fraction of this rectangle.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>From the point that the anchors hold to the pivot; setting it moves the rectangle as it is.</summary>
    public Vector2 AnchoredPosition
    {
        get => OffsetMin + (OffsetMax - OffsetMin) * Pivot;
        set
        {
            var move = value - AnchoredPosition;
            OffsetMin += move;
            OffsetMax += move;
        }
    }

    /// <summary>How much larger it is than what the anchors span; its very size if they are one point.</summary>
    public Vector2 SizeDelta
    {
        get => OffsetMax - OffsetMin;
        set
        {
            var more = value - SizeDelta;
            OffsetMin -= more * Pivot;
            OffsetMax += more * (Vector2.One - Pivot);
        }
    }

    /// <summary>In units of the canvas, its own scale left out.</summary>
    public Vector2 Size => Measure().Size;

    /// <summary>The lower-left corner in pixels of the picture.</summary>
    public Vector2 PixelMin
    {
        get
        {
            var f = Measure();
            return f.Origin - f.Size * Pivot * f.Scale;
        }
    }

    /// <summary>The upper-right corner in pixels of the picture.</summary>
    public Vector2 PixelMax
    {
        get
        {
            var f = Measure();
            return f.Origin + f.Size * (Vector2.One - Pivot) * f.Scale;
        }
    }

    /// <summary>A new object with a rectangle of that size, held at one point of the rectangle above.</summary>
    public static Rectangle Create(string name, SceneObject? parent, Vector2 anchor, Vector2 position, Vector2 size) =>
        new SceneObject(name, parent).AddComponent(new Rectangle
        {
            AnchorMin = anchor,
            AnchorMax = anchor,
            OffsetMin = position - size / 2,
            OffsetMax = position + size / 2,
        });

    /// <summary>A new object that covers the whole rectangle above.</summary>
    public static Rectangle Fill(string name, SceneObject? parent) =>
        new SceneObject(name, parent).AddComponent(new Rectangle { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, OffsetMin = Vector2.Zero, OffsetMax = Vector2.Zero });

    /// <summary>Whether a pixel of the picture lies in it; inactive rectangles answer like all others.</summary>
    public bool Contains(Vector2 pixel)
    {
        var min = PixelMin;
        var max = PixelMax;
        return pixel.X >= min.X && pixel.Y >= min.Y && pixel.X <= max.X && pixel.Y <= max.Y;
    }

    /// <param name="Origin">The pivot in pixels.</param>
    /// <param name="Scale">Pixels in one unit.</param>
    internal readonly record struct Frame(Vector2 Origin, Vector2 Scale, Vector2 Size);

    /// <summary>Worked out from the canvas down whenever it is asked for: a move counts in the next statement.</summary>
    internal Frame Measure()
    {
        var picture = new Vector2(Display.Width, Display.Height);
        if (Canvas != null) return new Frame(picture * Pivot, new Vector2(Canvas.PixelsPerUnit), picture / Canvas.PixelsPerUnit);
        var above = RectangleAbove(out var scale);
        var outer = above?.Measure() ?? new Frame(Vector2.Zero, Vector2.One, picture);
        var start = -outer.Size * (above?.Pivot ?? Vector2.Zero);
        var min = start + outer.Size * AnchorMin + OffsetMin;
        var max = start + outer.Size * AnchorMax + OffsetMax;
        return new Frame(outer.Origin + (min + (max - min) * Pivot) * outer.Scale, outer.Scale * scale, max - min);
    }

    /// <summary>Objects between two rectangles that have none of their own only pass on their scale.</summary>
    private Rectangle? RectangleAbove(out Vector2 scale)
    {
        scale = new Vector2(Object.LocalScale.X, Object.LocalScale.Y);
        for (var o = Object.Parent; o != null; o = o.Parent)
        {
            if (o.GetComponent<Rectangle>() is { } found) return found;
            scale *= new Vector2(o.LocalScale.X, o.LocalScale.Y);
        }
        return null;
    }
}
