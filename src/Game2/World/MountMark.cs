using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>An arrow of light over what waits to be ridden: somebody looks for it in the middle of a city.</summary>
internal sealed class MountMark
{
    private readonly Mesh arrow = Assets.Model("MountMark").Mesh;
    private readonly Material light = new(Shader.Lit);
    private float time;

    /// <summary>For this step.</summary>
    /// <param name="top">Of what it points at.</param>
    public void Draw(Vector3 top)
    {
        time += GameController.DeltaTimeFloat;
        var toCamera = GameController.TheCamera.Position - top;
        var stands = Matrix4x4.CreateRotationY(MathF.Atan2(toCamera.X, toCamera.Z));
        stands.Translation = top + new Vector3(0, 12 + 5 * MathF.Sin(4 * time), 0);
        Graphics.DrawMesh(arrow, stands, light, GameController.LAYER.LEVEL_OBJNoLight);
    }
}
