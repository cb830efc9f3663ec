using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// A needle of light over the robot's head. The arrow on the ground lies flat, behind the robot's legs, and out of the picture
/// when the way is behind him: who has won looks for the way out.
/// </summary>
internal sealed class WayCompass
{
    private const float Size = 0.16f;

    /// <summary>Over the horns, under the clock.</summary>
    private const float OverRobot = 20.5f;

    /// <summary>The camera stands hardly higher than the robot: the dial leans towards it.</summary>
    private const float Lean = 65;

    private readonly Mesh needle = Assets.Model("WayCompass").Mesh;
    private readonly Material light = new(Shader.Lit);
    private float time;

    /// <summary>For this step.</summary>
    /// <param name="way">From the robot; its height doesn't count.</param>
    public void Draw(Vector3 robot, Vector3 way)
    {
        time += GameController.DeltaTimeFloat;
        var view = Maths.LookRotation((robot - GameController.TheCamera.Position) with { Y = 0 });
        var dial = view * Maths.Euler(-Lean, 0, 0);
        var points = Vector3.Transform(Maths.NormalizeOrZero(Vector3.Transform(way with { Y = 0 }, Quaternion.Inverse(view))), dial);
        var place = Matrix4x4.CreateScale(Size) * Matrix4x4.CreateFromQuaternion(Maths.LookRotation(Vector3.Transform(Vector3.UnitY, dial), -points));
        place.Translation = robot + new Vector3(0, OverRobot, 0) + points * (0.8f * MathF.Sin(6 * time));
        Graphics.DrawMesh(needle, place, light, GameController.LAYER.LEVEL_OBJNoLight);
    }
}
