using Tarvik.Engine;

namespace Tarvik;

/// <summary>The last picture of a scene: it darkens, and the next scene appears out of the black. The two never show at once.</summary>
public sealed class Curtain : Component
{
    /// <summary>To the black, and out of it.</summary>
    private const float Seconds = 0.45f;

    /// <summary>Above the canvases of any scene.</summary>
    private const int CanvasOrder = 1000;

    private Picture picture = null!;
    private float time;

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
        time += Clock.DeltaTime / Seconds;
        float light = MathF.Max(0, 1 - time);
        picture.Color = new Color(light, light, light, MathF.Min(1, 2 - time));
        if (time >= 2) Object.Destroy();
    }
}
