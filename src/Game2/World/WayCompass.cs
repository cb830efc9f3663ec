using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A needle of light under the clock. The arrow on the ground lies flat, behind the robot's legs, and out of the picture when
/// the way is behind him, and a player who has won looks for the way out.
/// </summary>
internal sealed class WayCompass
{
    private const float Size = 0.16f;

    /// <summary>From the camera, which stands as far from the robot.</summary>
    private const float Distance = 60;

    /// <summary>From the picture's middle to its upper edge is 1: left of the call to go, over the horns.</summary>
    private static readonly Vector2 At = new(-0.12f, 0.66f);

    /// <summary>Ahead is up and away: the dial lies like a table's top.</summary>
    private const float Lean = 55;

    private readonly Mesh needle = Assets.Model("WayCompass").Mesh;
    private readonly Material light = new(Shader.Lit);
    private float time;

    /// <summary>For this step.</summary>
    /// <param name="way">Its height doesn't count.</param>
    public void Draw(Vector3 way)
    {
        time += GameController.DeltaTimeFloat;
        var eye = GameController.TheCamera;
        var seen = Vector3.Transform(
            way with { Y = 0 }, Quaternion.Inverse(Maths.LookRotation(eye.TransformDirection(Vector3.UnitZ) with { Y = 0 })));
        var dial = eye.Rotation * Maths.Euler(-Lean, 0, 0);
        var points = Vector3.Transform(Maths.NormalizeOrZero(seen), dial);
        float half = Distance * MathF.Tan(eye.GetComponent<Camera>()!.FieldOfView / 2 * Maths.DegreesToRadians);
        var place = Matrix4x4.CreateScale(Size)
            * Matrix4x4.CreateFromQuaternion(Maths.LookRotation(Vector3.Transform(Vector3.UnitY, dial), -points));
        place.Translation = eye.TransformPoint(new Vector3(At * half, Distance)) + points * (0.8f * MathF.Sin(6 * time));
        Graphics.DrawMesh(needle, place, light, GameController.LAYER.LEVEL_OBJNoLight);
    }
}
