using System.Numerics;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

// What makes the picture more than its models: sky, shadows, glow and tone.
public sealed unsafe partial class GlRenderer
{
    private void DrawHelpers(Camera camera)
    {
    }

    private void PaintSky()
    {
    }

    /// <summary>Turns the light of the scene into screen colours and lays them over the picture.</summary>
    private void Settle()
    {
        if (!sceneIsOpen) return;
        sceneIsOpen = false;
        Target(picture!, new Vector4(0, 0, 1, 1));
        SetBlend(pictureHasContent ? Blending.Over : Blending.Replace);
        SetDepth(test: false, write: false);
        SetCull(Culling.None);
        var settle = Program("Fullscreen.vert", "Settle.frag");
        Use(settle);
        settle.Set("strength", new Vector4(0, 0, 0.42f, 0));
        Bind(settle, "scene", scene!.Name);
        DrawFullScreen(1);
        pictureHasContent = true;
    }

    private void DeleteLookTargets()
    {
    }
}
