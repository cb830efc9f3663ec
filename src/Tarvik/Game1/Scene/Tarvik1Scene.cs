using System.Reflection;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game one's scene: two cameras, the sun, the controller with everything it needs, and the buttons over it.</summary>
public static class Tarvik1Scene
{
    public const string Name = "tarvik1";

    public static void Register()
    {
        Tarvik1Templates.Register();
        // Arcs, rays and the buttons come first: the controller finds them done.
        StepOrder.Set<Tarvik1GameController>(step: 100);
        Scenes.Register(Name, new SceneRecipe(Preload, Build));
    }

    /// <summary>Reads the clips and textures of the whole game; levels load their own models.</summary>
    private static void Preload(SceneLoad load)
    {
        var fields = typeof(Tarvik1GameController).GetFields(BindingFlags.Instance | BindingFlags.Public);
        for (int i = 0; i < fields.Length; i++)
        {
            ContentFor(fields[i]);
            load.Progress = (i + 1f) / fields.Length;
        }
    }

    private static void Build()
    {
        FirstUse.FillStatics(typeof(Tarvik1Scene).Assembly);
        RenderSettings.Ambient = new Color(0.35f, 0.35f, 0.4f);

        SceneCameras.CreateMain(near: 1, far: 9000).FieldOfView = 60;
        SceneCameras.CreateFlat().Object.AddComponent(OstrelBloomScript.ForGames()).Enabled = false;

        var sun = new SceneObject("sun") { LocalRotation = Maths.Euler(50, 0, 0) };
        var game = new SceneObject("game");
        // Music, comments and bonuses, in this order.
        for (int i = 0; i < 3; i++) game.AddComponent<AudioSource>();
        var controller = new Tarvik1GameController { MainLight = sun.AddComponent(new Light { Kind = LightKind.Directional }) };
        foreach (var field in typeof(Tarvik1GameController).GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (ContentFor(field) is { } content) field.SetValue(controller, content);
        }
        game.AddComponent(controller);
        Tarvik1Overlay.Build();
    }

    /// <summary>The controller's fields are named after the content that they hold.</summary>
    private static object? ContentFor(FieldInfo field)
    {
        if (field.FieldType == typeof(AudioClip)) return Assets.Sound(field.Name);
        if (field.FieldType == typeof(Texture)) return Assets.Texture(field.Name);
        if (field.FieldType == typeof(byte[])) return Assets.Bytes(field.Name);
        return field.FieldType == typeof(ScreenFont) ? ScreenFont.Load() : null;
    }
}
