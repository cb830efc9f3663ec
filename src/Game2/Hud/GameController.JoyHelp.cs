using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// A row of buttons, each with what it does, out of the interface's own sprites.
public sealed partial class GameController
{
    private const int BlinkingButton = 121;
    private const int BlinkingButtonLit = 125;
    private const int TurningStick = 126;
    private const int RockingStick = 127;

    /// <summary>How far the dark panel behind the row fades out to its sides.</summary>
    private const float PanelEdge = 50;

    /// <param name="ArraySprite">In turn a button and its text.</param>
    /// <param name="nb">How many sprites.</param>
    public static void drawJoyHelp(float centerX, float centerY, int[] ArraySprite, int nb, float alpha)
    {
        if (SpriteOverlay is not { } o) return;
        int count = nb / 2 * 2;
        float width = 0;
        float height = 0;
        var size = Vector4.Zero;
        for (int i = 0; i < count; i++)
        {
            o.GetSpriteInfoSize(ref size, Moving(ArraySprite[i]));
            width += size.Z;
            height = MathF.Max(height, size.W);
        }
        drawJoyHelpbackground(centerX, centerY, width, height, alpha);
        o.renderParamsIdx = OverlayList.Messages;
        float x = centerX - width / 2;
        for (int i = 0; i < count; i++)
        {
            int sprite = Moving(ArraySprite[i]);
            o.GetSpriteInfoSize(ref size, sprite);
            o.Insert2DSprite(new Vector3(x + size.Z / 2, centerY, 1), Vector3.One, new Color(1, 1, 1, alpha), sprite);
            x += size.Z;
        }
    }

    public static void drawJoyHelpbackground(float centerX, float centerY, float width, float height, float alpha)
    {
        if (SpriteOverlay is not { } o) return;
        o.renderParamsIdx = OverlayList.Back;
        float left = centerX - width / 2;
        float top = centerY - height / 2;
        var dark = new Color(0, 0, 0, alpha);
        Box(left, top, width, height, dark, dark, dark, dark);
        Box(left - PanelEdge, top, PanelEdge, height, Color.Clear, dark, Color.Clear, dark);
        Box(left + width, top, PanelEdge, height, dark, Color.Clear, dark, Color.Clear);
    }

    /// <summary>Some buttons show how they are used, a picture a second.</summary>
    private static int Moving(int sprite)
    {
        int second = (int)VblCounterFloat;
        return sprite switch
        {
            BlinkingButton => second % 2 == 0 ? BlinkingButton : BlinkingButtonLit,
            TurningStick => TurningStick + second % 4,
            RockingStick => RockingStick + 2 * (second % 2),
            _ => sprite,
        };
    }
}
