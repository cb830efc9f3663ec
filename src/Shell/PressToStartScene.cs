/*
 * Builds the scene that waits for the player's first press. Register stores a callback and enters
 * the scene under the name that logoVideoScript loads when the logo's time is up. Build runs the
 * callback, then makes the camera, the screen and the InitializationControllerScript that leads on
 * to the front end.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The logo with a prompt. What is made here for the hands and for analytics outlives it.</summary>
public static class PressToStartScene
{
    private static readonly string[] Textures = ["logo", "touch-controls", "buttontex0", "buttontex0-keys"];

    /// <summary>
    /// Does nothing by default, so Build can call it without a null check.
    /// </summary>
    private static Action shown = () => { };

    /// <param name="whenShown">What can be got ready while the player reads.</param>
    public static void Register(Action whenShown)
    {
        shown = whenShown;
        Scenes.Register(logoVideoScript.NextScene, new SceneRecipe(Preload, Build));
    }

    private static void Preload(SceneLoad load)
    {
        foreach (string texture in Textures) Assets.Texture(texture);
    }

    private static void Build()
    {
        shown();
        SceneCameras.CreateMain();
        var screen = BuildScreen();
        new SceneObject("Start").AddComponent(new InitializationControllerScript
        {
            backdrop = Assets.Texture("logo"),
            uiCanvas = screen,
            touchControlsCanvas = TouchControls.Build(),
            anywhere = Rectangle.Fill("Anywhere", screen).Object.AddComponent<Button>(),
        });
        new SceneObject("Device").AddComponent<DeviceTypeChecker>();
        new SceneObject("Analytics").AddComponent<SegmentAPI>();
    }

    private static SceneObject BuildScreen()
    {
        var root = new SceneObject("Start Screen");
        // Stays hidden while it is put together; InitializationControllerScript.Start switches it
        // on.
        root.SetActive(false);
        root.AddComponent<CanvasScaler>();
        root.AddComponent<Canvas>();

        var landscape = Rectangle.Fill("Landscape", root).Object;
        // Empty, but needed: OrientationSwitcher switches the whole screen off if either Landscape
        // or Portrait is missing.
        Rectangle.Fill("Portrait", root);
        Rectangle.Fill("Backdrop", landscape).Object.AddComponent(new Picture { Sprite = new Sprite(Assets.Texture("logo")) });
        var prompt = Rectangle.Create("Prompt", landscape, new Vector2(.5f, 0), new Vector2(0, 84), new Vector2(900, 90)).Object;
        prompt.AddComponent(new CanvasGroup { Alpha = 0 });
        prompt.AddComponent<Breathing>();
        var word = Rectangle.Create("Word", prompt, new Vector2(.5f), Vector2.Zero, new Vector2(600, 60)).Object.AddComponent(
            new Label { Size = 46 });
        // Picture and word start without content, because PressToStart sets both in each step,
        // depending on whether a pad is plugged in.
        var button = Rectangle.Create("Button", prompt, new Vector2(.5f), new Vector2(62, 2), new Vector2(92)).Object.AddComponent(
            new Picture());
        prompt.AddComponent(new PressToStart { imageStart = button, labelPress = word });

        // Added after the layouts, since it finds them by name among the root's children.
        root.AddComponent<OrientationSwitcher>();
        return root;
    }
}
