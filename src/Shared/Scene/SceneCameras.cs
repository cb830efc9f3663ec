using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The two cameras that every scene has: one for the world, and one that lays the flat sprites over it.</summary>
public static class SceneCameras
{
    public const string World3D = "Main Camera";
    public const string Flat = "Main Camera2D";

    /// <summary>Half the height of what the flat camera sees: a unit is a pixel of the virtual screen.</summary>
    private const float HalfHeight = SpriteRenderer.PROJECTION_SCREEN_SIZE_HEIGHT / 2;

    private const int FlatLayers = 1 << SpriteRenderer.CAMERA_2D_LAYER_MASK | 1 << SpriteRenderer.CAMERA_2DBEFORE_LAYER_MASK;

    /// <summary>The world's camera clears to black and sees all but the flat sprites.</summary>
    public static Camera CreateMain(float near = 0.3f, float far = 1000)
    {
        var holder = new SceneObject(World3D);
        holder.AddComponent<ForceRenderRate>();
        return holder.AddComponent(new Camera { Near = near, Far = far, CullingMask = ~FlatLayers });
    }

    /// <summary>Stands before the virtual screen and draws it over the world.</summary>
    public static Camera CreateFlat()
    {
        var holder = new SceneObject(Flat) { LocalPosition = new Vector3(0, 0, -100) };
        return holder.AddComponent(new Camera
        {
            Orthographic = true,
            OrthographicSize = HalfHeight,
            Far = 2000,
            Order = 1,
            ClearMode = ClearMode.DepthOnly,
            CullingMask = 1 << SpriteRenderer.CAMERA_2D_LAYER_MASK,
        });
    }
}
