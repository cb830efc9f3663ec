using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The round button in the corner of score pages: it fades in, breathes, and can be touched.</summary>
public sealed class PageButton
{
    private const int Reach = 48;

    /// <summary>Its middle, in pixels of the virtual screen.</summary>
    public int ButtonX;
    public int ButtonY;

    /// <summary>How far it has faded in; from the half on it takes touches.</summary>
    public float ButtonAlpha;

    /// <summary>A finger that was down before the button doesn't count until it is lifted.</summary>
    public bool ButtonRebond;

    private float size = 1;

    public void Show(int x, int y)
    {
        (ButtonX, ButtonY) = (x, y);
        ButtonAlpha = 0;
        ButtonRebond = true;
        size = 1;
    }

    /// <summary>In the corner that the four rows of a table leave free: it must not cover a score.</summary>
    public void ShowBelowTable()
    {
        Show(1242, 766);
        size = 0.5f;
    }

    /// <summary>Draws the button into a list, if there is a renderer.</summary>
    /// <param name="frame">The page's clock.</param>
    /// <returns>Whether it is touched.</returns>
    public bool ManageButton(SpriteRenderer? sprite, int list, int spr, int frame, float tf)
    {
        ButtonAlpha = MathF.Min(1, ButtonAlpha + Math.Clamp(2 * tf, 0, 1) * (1.1f - ButtonAlpha));
        bool isPressed = false;
        if (ButtonAlpha >= 0.5f)
        {
            bool isTouched = TheJoyScript.TouchZone(ButtonX - Reach, ButtonY - Reach, 2 * Reach, 2 * Reach);
            isPressed = isTouched && !ButtonRebond;
            ButtonRebond &= isTouched;
        }
        if (sprite == null) return isPressed;
        sprite.renderParamsIdx = list;
        sprite.Insert2DSprite(new Vector3(ButtonX, ButtonY, 1), new Vector3(size, size, 1), new Color(1, 1, 1, (0.5f + PageDrawing.Pulse(frame) / 2) * ButtonAlpha), spr);
        return isPressed;
    }
}
