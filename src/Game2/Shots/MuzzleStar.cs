using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Grows where a shot will leave: near shots leave no time to dodge for who hasn't seen them coming.</summary>
public static class MuzzleStar
{
    /// <summary>Seconds before the shot.</summary>
    private const float Grows = 0.5f;

    /// <summary>So far before its middle nothing of it hides a star.</summary>
    private const float BackOfRobot = 25;

    /// <summary>For every step in which somebody is about to shoot.</summary>
    /// <param name="left">Seconds until then.</param>
    /// <param name="from">Its size when it appears.</param>
    /// <param name="to">And at the shot.</param>
    public static void Draw(Vector3 muzzle, float left, float from, float to, Color color)
    {
        if (left >= Grows) return;
        float size = float.Lerp(to, from, MathF.Max(left, 0) / Grows);
        // The robot itself stands before whoever it faces, and barrels do: the star shines through, as large as it would be seen.
        var eye = GameController.TheCamera.Position;
        var way = muzzle - eye;
        float far = way.Length(), near = Vector3.Distance(GameController.TheHeros!.Position, eye) - BackOfRobot;
        float part = near > 0 && far > near ? near / far : 1;
        EffectSprites.DrawStar(eye + part * way, part * size, color);
    }
}
