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

    protected override void Awake() => TheJoyScript.Init();

    protected override void Start()
    {
        uiCanvas.SetActive(true);
        touchControlsCanvas.SurvivesScenes = true;
        VirtualControllerManager.AllowPlayerControl(false);
    }

    protected override void Step()
    {
        if (!TheJoyScript.InitializeRun() || Scenes.IsChanging) return;
        Curtain.Lower(backdrop);
        Scenes.Load(NextScene);
    }
}
