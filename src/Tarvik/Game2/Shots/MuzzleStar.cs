using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Grows where a shot will leave: near shots leave no time to dodge for who hasn't seen them coming.</summary>
public static class MuzzleStar
{
    /// <summary>Seconds before the shot.</summary>
    private const float Grows = 0.5f;

    private const int AdditiveLayer = 1;

    /// <summary>For every step in which somebody is about to shoot.</summary>
    /// <param name="left">Seconds until then.</param>
    /// <param name="from">Its size when it appears.</param>
    /// <param name="to">And at the shot.</param>
    public static void Draw(Vector3 muzzle, float left, float from, float to, Color color)
    {
        if (left >= Grows || GameController.SpriteEffect is not { } sprites) return;
        float size = float.Lerp(to, from, MathF.Max(left, 0) / Grows);
        sprites.SetRenderingParametersIndex(AdditiveLayer);
        sprites.Insert3DSprite(muzzle, new Vector3(size, size, 1), color, GameController.VblCounter_Display * 16 % 360, (int)EnumSprite.SPR.SPR_FLASH);
    }
}
