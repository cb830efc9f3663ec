using Tarvik.Engine;

namespace Tarvik;

/// <summary>The last picture of a scene, which fades away over the next one.</summary>
public sealed class Curtain : Component
{
    private const float Seconds = 0.6f;

    /// <summary>Above the canvases of any scene.</summary>
    private const int CanvasOrder = 1000;

    private Picture picture = null!;

    /// <summary>To be called when a scene leaves that has filled the screen with one picture.</summary>
    public static void Lower(Texture texture)
    {
        var root = new SceneObject("Curtain") { SurvivesScenes = true };
        root.AddComponent(new Canvas { Order = CanvasOrder });
        var picture = Rectangle.Fill("Picture", root).Object.AddComponent(new Picture { Sprite = new Sprite(texture) });
        root.AddComponent(new Curtain { picture = picture });
    }

    protected override void Step()
    {
        // The scene that leaves still shows the picture itself.
        if (Scenes.IsChanging) return;
        float alpha = picture.Color.A - GV.PZK_deltaTime() / Seconds;
        picture.Color = picture.Color with { A = alpha };
        if (alpha <= 0) Object.Destroy();
    }
}
