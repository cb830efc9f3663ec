using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>What a player sees.</summary>
internal static class Sight
{
    /// <summary>Farther away nothing is more than a dot.</summary>
    private const float Reach = 6000;

    /// <summary>Of the picture from its middle: what lies just outside reaches into it.</summary>
    private const float Edge = 0.55f;

    /// <summary>How much land lies before a place is looked up at so many points on the way there.</summary>
    private const int Points = 10;

    /// <summary>It lies within the picture of a camera.</summary>
    public static bool IsInView(SceneObject eye, Vector3 place)
    {
        var at = eye.GetComponent<Camera>()!.WorldToViewport(place);
        return at.Z is >= 1 and <= Reach && MathF.Abs(at.X - 0.5f) <= Edge && MathF.Abs(at.Y - 0.5f) <= Edge;
    }

    /// <summary>In game two: it is on the picture, and no hill before it.</summary>
    public static bool IsOnPicture(Vector3 place)
    {
        var eye = GameController.TheCamera;
        if (!IsInView(eye, place)) return false;
        if (GameController.TheTerrainScript is not { Visible: true } land) return true;
        for (int i = 1; i < Points; i++)
        {
            var between = Vector3.Lerp(eye.Position, place, (float)i / Points);
            if (land.GetBaseY(between) > between.Y + 5) return false;
        }
        return true;
    }

    /// <summary>Where a person takes it to be: a little beside it, now here, now there.</summary>
    public static Vector3 Guess(SceneObject eye, Vector3 place, int step)
    {
        float error = 0.02f * Vector3.Distance(eye.Position, place);
        return place + error * (MathF.Sin(step * 0.031f) * eye.Right + MathF.Sin(step * 0.043f + 1) * eye.Up);
    }
}
