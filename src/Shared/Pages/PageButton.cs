using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The round button in the corner of score pages: it fades in and breathes. The overlay's own buttons take its presses.</summary>
public sealed class PageButton
{
    /// <summary>Its middle, in pixels of the virtual screen.</summary>
    public int ButtonX;
    public int ButtonY;

    /// <summary>How far it has faded in.</summary>
    public float ButtonAlpha;

    private float size = 1;

    public void Show(int x, int y)
    {
        (ButtonX, ButtonY) = (x, y);
        ButtonAlpha = 0;
        size = 1;
    }

    /// <summary>In the corner that the four rows of a table leave free: it must not cover a score.</summary>
    public void ShowBelowTable()
    {
        Show(1242, 766);
        size = 0.5f;
    }

    /// <param name="frame">The page's clock.</param>
    public void ManageButton(SpriteRenderer sprite, int list, int spr, int frame, float tf)
    {
        ButtonAlpha = MathF.Min(1, ButtonAlpha + Math.Clamp(2 * tf, 0, 1) * (1.1f - ButtonAlpha));
        sprite.renderParamsIdx = list;
        sprite.Insert2DSprite(
            new Vector3(ButtonX, ButtonY, 1), new Vector3(size, size, 1),
            new Color(1, 1, 1, (0.5f + PageDrawing.Pulse(frame) / 2) * ButtonAlpha), spr);
    }
}
