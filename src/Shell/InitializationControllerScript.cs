using Tarvik.Engine;

namespace Tarvik;

/// <summary>The press-to-start scene. What it makes for the hands lives on through all other scenes.</summary>
public sealed class InitializationControllerScript : Component
{
    public const string NextScene = "front-end";

    /// <summary>What the screen shows behind its prompt.</summary>
    public required Texture backdrop;
    public required SceneObject uiCanvas;
    public required SceneObject touchControlsCanvas;

    /// <summary>Lies over the whole picture, for the mouse: a finger counts only in the middle.</summary>
    public required Button anywhere;
    private bool isClicked;

    protected override void Awake() => TheJoyScript.Init();

    protected override void Start()
    {
        uiCanvas.SetActive(true);
        touchControlsCanvas.SurvivesScenes = true;
        VirtualControllerManager.AllowPlayerControl(false);
        anywhere.Add(PointerEventKind.Down, press => isClicked |= press.Finger == PointerEvent.Mouse);
    }

    protected override void Step()
    {
        if (!(TheJoyScript.InitializeRun() || isClicked) || Scenes.IsChanging) return;
        Curtain.Lower(backdrop);
        Scenes.Load(NextScene);
    }
}
