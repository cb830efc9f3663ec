/*
 * Registers a scene that shows a short message and waits for a run input, a joystick button or the
 * back key. Build makes the camera and the page; Step then polls the input and loads the next
 * scene.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Stands where game two will be, and leads back.</summary>
internal sealed class Tarvik2Page : Component
{
    /// <summary>
    /// A button still held from the scene before must be let go once, or the page would leave at
    /// once.
    /// </summary>
    private bool released;

    public static void Register() => Scenes.Register("tarvik2", new SceneRecipe(static _ => { }, Build));

    protected override void Awake() => TheJoyScript.Init();

    protected override void Step()
    {
        bool wantsBack = TheJoyScript.InitializeRun() || TheJoyScript.JoyButton != 0 || Devices.BackKeyHeld;
        if (!wantsBack) released = true;
        else if (released && !Scenes.IsChanging) Scenes.Load(InitializationControllerScript.NextScene);
    }

    private static void Build()
    {
        SceneCameras.CreateMain();
        var page = new SceneObject("Page");
        page.AddComponent<CanvasScaler>();
        page.AddComponent<Canvas>();
        Rectangle.Fill("Text", page).Object.AddComponent(new Label { Size = 40, Text = "The second game is still being built.\nPress any button to go back." });
        page.AddComponent<Tarvik2Page>();
    }
}
