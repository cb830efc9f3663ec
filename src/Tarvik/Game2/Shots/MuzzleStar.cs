using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Grows where a shot will leave: near shots leave no time to dodge for who hasn't seen them coming.</summary>
public static class MuzzleStar
{
    /// <summary>Seconds before the shot.</summary>
    public const float Grows = 0.75f;

    /// <summary>Seconds that a shot is under way at least: what leaves right before the robot can't be dodged, star or not.</summary>
    private const float ShortestFlight = 0.25f;

    /// <summary>So far before its middle nothing of it hides a star.</summary>
    private const float BackOfRobot = 25;

    /// <summary>How much land lies before a muzzle is looked up at so many points on the way there.</summary>
    private const int Points = 24;

    /// <summary>Of the picture: what is about to leave it is no warning.</summary>
    private const float Edge = 0.03f;

    /// <summary>Of the picture from below: there the big turret's own gun stands before everything.</summary>
    private const float TurretHides = 0.5f;

    /// <summary>Of what stands before it: edges are ragged.</summary>
    private const float Hides = 0.8f;

    /// <summary>A star there would warn: it is on the picture, and neither a hill nor a rock, a house or a wreck before it.</summary>
    public static bool IsSeen(Vector3 muzzle)
    {
        if (!LockSystem.IsOnScreen(muzzle, Edge, GameController.TheHeroScript!.OnTourelle ? TurretHides : Edge)) return false;
        var eye = GameController.TheCamera.Position;
        if (Triggers.IsBetween(eye, muzzle, GameController.LAYER.LEVEL_OBJ, Hides)) return false;
        if (GameController.TheTerrainScript is not { Visible: true } land) return true;
        for (int i = 1; i < Points; i++)
        {
            var between = Vector3.Lerp(eye, muzzle, (float)i / Points);
            if (land.GetBaseY(between) > between.Y + 5) return false;
        }
        return true;
    }

    /// <summary>On foot the robot walks up to a gun by its own choice, and a turret stands still; in flight and on wheels it can't help passing close by.</summary>
    /// <param name="speed">Of the shot.</param>
    public static bool IsTooNear(Vector3 muzzle, float speed)
    {
        var hero = GameController.TheHeroScript!;
        return !hero.IsOnFoot && !hero.OnTourelle && Vector3.Distance(muzzle, hero.Object.Position) < ShortestFlight * (speed + hero.Speed.Z);
    }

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
