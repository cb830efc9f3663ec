using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The one component that runs game two's scene. It holds what all of game two shares, and leads from phase to phase:
/// each has an init, an update and a free routine, with fades to black between them.
/// </summary>
public sealed partial class GameController : Component
{
    /// <summary>The living controller: the way to the scene's clips, shaders and templates.</summary>
    public static GameController GCO = null!;

    /// <summary>The fight begins: the level's opening words are said.</summary>
    public static event Action? OnGameStart;

    /// <summary>The robot is lost.</summary>
    public static event Action? OnGameEnd;
    public static event Action<PHASE_GAME>? OnPhaseChange;

    public static PHASE_GAME thePhaseGame { get; private set; }

    public static PHASE_GAME ThePhaseGame
    {
        get => thePhaseGame;
        set
        {
            thePhaseGame = value;
            OnPhaseChange?.Invoke(value);
        }
    }

    /// <summary>The release of assets that nothing refers to; no phase runs until it is done.</summary>
    public static Task? FreeAsync;

    /// <summary>The score as the display shows it: it runs after the real one.</summary>
    public int Heros_Score_Display;

    /// <summary>A light that is only seen, with its mirror images in the lens.</summary>
    public SceneObject? lensFlareLight;

    public SceneObject? LensFlareLight => lensFlareLight;

    /// <summary>The display makes room for touch controls.</summary>
    public static bool UseAdjustedHUD => TheJoyScript.LastInputType == InputSourceKind.Custom || TouchControlUI.IsOnTouchUIVisible;

    /// <summary>The robot tells that the fight has begun.</summary>
    public static void RaiseGameStart() => OnGameStart?.Invoke();

    /// <summary>The robot tells that it died.</summary>
    public static void RaiseGameEnd() => OnGameEnd?.Invoke();

    public static void OnGameStartEvent() => HasGameStarted = true;

    // ---------- set-up ----------

    protected override void Awake()
    {
        GCO = this;
        MaterialManager.ResetMaterialManager();
        myStructManager = new StructManager();
        OriginalAmbient = RenderSettings.Ambient;
        OriginalFog = RenderSettings.FogColor;
        FindScene();
        TheJoyScript.Init();
        InstallSound();
        TheCameraScript.SetCameraFree(36);
        ThePhaseGame = PHASE_GAME.PHASE_boot;
        App.FocusChanged += OnFocus;
        App.Quitting += OnQuit;
    }

    private void FindScene()
    {
        TheCamera = World.Find(SceneCameras.World3D)!;
        TheCameraScript = TheCamera.GetComponent<CameraScript>()!;
        TheGetRenderTextureScript = TheCamera.GetComponent<GetRenderTextureScript>()!;
        TheCameraPostEffect = World.Find(Tarvik2Scene.PostEffectCamera)!;
        TheCameraPostEffect.GetComponent<Camera>()!.Enabled = false;
        TheCamera2D = World.Find(SceneCameras.Flat)!;
        foreach (var holder in (ReadOnlySpan<SceneObject>)[TheCamera, TheCameraPostEffect, TheCamera2D])
            holder.GetComponent<Camera>()!.EventMask = 0;
        MainLight = World.Find(Tarvik2Scene.Sun)!.GetComponent<Light>()!;
        MainLightColorTarget = MainLight.Color;
        MainLightRotationTarget = MainLight.Object.Rotation;
        lensFlareLight ??= World.Find(Tarvik2Scene.Flare);
        SwitchLensFlare(false);
    }

    protected override void Start()
    {
        OriginalScreenX = Display.Width;
        OriginalScreenY = Display.Height;
        Init_Debut();
        PreInstallSpriteHelpFont();
        PreInstallSpriteOverlay(-1);
    }

    protected override void OnDestroy()
    {
        App.FocusChanged -= OnFocus;
        App.Quitting -= OnQuit;
        AudioSource.SilentDistance = 2500;
        RenderSettings.Look = new Look();
        RenderSettings.Fog = false;
    }

    // ---------- the frame ----------

    protected override void Step()
    {
        World.IsPaused = PauseScript.PauseStatus > 0;
        Display.IsStill = PauseScript.IsPaused;
        StepTime();
        float tf = DeltaTimeFloat;
        TheJoyScript.Tarvik2Run(DeltaTimeFloatReal);
        MusicManager();
        if (FreeAsync is { IsCompleted: false }) return;
        FreeAsync = null;

        var phase = Phases[ThePhaseGame];
        if (TypePhaseGame == 0)
        {
            InitPhaseGameDone = WantExit = false;
            NextPhase = null;
            PauseScript.BackRebond = true;
            phase.Init();
            WantExit = false;
            TypePhaseGame = 1;
            if (!InitPhaseGameDone) Log.Warning($"[GameController] {ThePhaseGame} waits: its init has not called Tarvik2Screen.Begin.");
        }
        if (TypePhaseGame == 1 && InitPhaseGameDone) TypePhaseGame = 2;
        if (TypePhaseGame == 2)
        {
            phase.Update();
            // Missiles leave with the button that fires: it calls for it.
            Tvk2NewHelpBar.Calling = PauseScript.PauseStatus == 0 && HasPlayDisplay && MissileLockSystem is { IsReadyToLaunch: true }
                ? NewHelpBar.BUTTON.A
                : null;
            if (!UseAdjustedHUD && !IsWatching) Tvk2NewHelpBar.update(tf);
        }
        Fade();
        if (ColorFade.A >= 1 && WantExit && TypePhaseGame == 2) EndPhase(phase);
        else StepPauseTriggers();
    }

    private static void Fade()
    {
        if (SpeedFade != 0)
        {
            float alpha = ColorFade.A + SpeedFade * DeltaTimeFloatReal;
            if (alpha is > 1 or < 0) SpeedFade = 0;
            ColorFade.A = Math.Clamp(alpha, 0, 1);
        }
        if (ColorFade.A <= 0 || SpriteOverlay is not { } overlay) return;
        overlay.renderParamsIdx = OverlayList.Fade;
        // It sticks out on all sides of the screen.
        overlay.Insert2DBoxOverScan(new Vector3(-10, -10, 0), 1300, 820, ColorFade);
        overlay.renderParamsIdx = OverlayList.Labels;
    }

    private static void EndPhase(Phase phase)
    {
        phase.Free();
        Tvk2NewHelpBar.stop();
        TypePhaseGame = 0;
        ThePhaseGame = overridePhase ?? ChooseNextPhase(phase);
        overridePhase = null;
    }

    /// <summary>Escape, the pause button, and a window that has lost the player's attention.</summary>
    private static void StepPauseTriggers()
    {
        bool canPause = PauseScript.CanPause && PauseScript.PauseStatus == 0 && !WantExit;
        if (!Devices.BackKeyHeld)
        {
            PauseScript.BackRebond = false;
            if (AutomaticPause > 0 && --AutomaticPause == 0 && canPause) PauseScript.StartPause();
        }
        else if (!PauseScript.BackRebond)
        {
            PauseScript.BackHasBeenPressed = true;
            if (PauseScript.BackIsExit) App.Quit();
            else if (canPause) PauseScript.StartPause();
        }
        canPause &= PauseScript.PauseStatus == 0;
        if ((TheJoyScript.JoyButton & TheJoyScript.JOY_PAUSE) == 0) PauseScript.StartRebond = false;
        else if (canPause && !PauseScript.StartRebond) PauseScript.StartPause();
    }

    protected override void LateStep()
    {
        myStructManager.Process();
        VblCounter_Display++;
        if (TypePhaseGame != 2 || ThePhaseGame != PHASE_GAME.PHASE_game) return;
        MissileLockSystem?.ManageLock();
        RollScore();
    }

    private static void OnFocus(bool focused)
    {
        if (!focused && PauseScript.CanPause && PauseScript.PauseStatus == 0 && !WantExit && Heros_Energy > 0 && HasGameStarted)
            AutomaticPause = 2;
    }

    // ---------- for everybody ----------

    /// <summary>The buttons held that nobody has consumed. Every screen asks once a frame.</summary>
    public static uint runjoy()
    {
        Joy = TheJoyScript.JoyButton & ~JoyRebond;
        JoyRebond &= TheJoyScript.JoyButton;
        return Joy;
    }

    /// <summary>Begins the fade that ends the phase.</summary>
    /// <param name="fade">How much darker it gets in a second.</param>
    /// <returns>False if it has begun before.</returns>
    internal static bool LeavePhase(float fade = 1)
    {
        if (WantExit) return false;
        WantExit = true;
        SpeedFade = fade;
        return true;
    }

    public void SwitchLensFlare(bool isOn)
    {
        if (lensFlareLight is not { } flare) return;
        flare.SetActive(isOn);
        if (flare.GetComponent<Light>() is { } light) light.Enabled = isOn;
    }

    /// <summary>Lets go of all assets that nothing refers to any more.</summary>
    public static void ReleaseAssets()
    {
        Assets.ReleaseUnused();
        FreeAsync = Task.CompletedTask;
    }

    /// <summary>The object or the first one below it of that exact name.</summary>
    public static SceneObject? GetChild(SceneObject go, string name) => go.Find(name);

    public static void SetCameraVignetting(bool enable, float intensity, float aberr, float blur)
    {
        if (TheCamera.GetComponent<EffectVignetScript>() is not { } vignette) return;
        vignette.intensity = intensity;
        vignette.chromaticAberration = aberr;
        vignette.blur = enable ? blur : 0;
        vignette.Enabled = enable;
    }

    /// <summary>Follows the player's option.</summary>
    public static void ApplyGraphicMode()
    {
        bool isHigh = DataOption.GraphicMode == 0;
        if (TheCamera2D.GetComponent<OstrelBloomScript>() is { } bloom) bloom.Enabled = isHigh;
        RenderSettings.HighQuality = isHigh;
    }

    /// <summary>The look is the light one.</summary>
    public static bool GetQuality() => !RenderSettings.HighQuality;

    /// <summary>The picture always has the screen's size.</summary>
    public static void ApplyScreenResolution(bool fade)
    {
    }
}
