/*
 * Hands the painter at most one piece of texture, choosing the sprite first and then, if
 * proportions are kept, shrinking the area about the rectangle's centre.
 */
using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Shows a sprite over its whole rectangle.</summary>
public sealed class Picture : Graphic
{
    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Keeps the sprite's own proportions within the rectangle.</summary>
    public bool KeepsProportions { get; set; }

    internal override void Draw(CanvasPainter painter, float alpha)
    {
        var shown = Object.GetComponent<Button>() is { } button ? button.SpriteOver(Sprite) : Sprite;
        if (shown == null) return;
        var min = Rectangle.PixelMin;
        var max = Rectangle.PixelMax;
        if (KeepsProportions)
        {
            var part = (shown.UvMax - shown.UvMin) * new Vector2(shown.Texture.Width, shown.Texture.Height);
            // The smaller ratio fits both sides: a part of 200 by 100 in a rectangle of 100 by 100
            // gets 0.5, so half is (50, 25) and 100 by 50 is drawn.
            var half = part * MathF.Min((max.X - min.X) / part.X, (max.Y - min.Y) / part.Y) / 2;
            (min, max) = ((min + max) / 2 - half, (min + max) / 2 + half);
        }
        painter.Add(shown.Texture, min, max, shown.UvMin, shown.UvMax, Color with { A = Color.A * alpha });
    }
}
