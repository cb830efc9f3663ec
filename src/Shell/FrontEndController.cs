using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Runs the scene that offers the two games: a black first step, the chooser, and the emblem that turns while the
/// chosen game loads in the background.
/// </summary>
public sealed class FrontEndController : Component
{
    private const int PooledVoices = 16;

    /// <summary>Opacity a second.</summary>
    private const float FadeIn = -0.8f;
    private const float FadeOut = 1;

    private const float EmblemDegreesPerSecond = 90;

    /// <summary>The emblem is seen for so long before loading may slow the machine down.</summary>
    private const float LoadAfterSeconds = 2;

    private const int FadeList = 7;

    public enum PHASE_GAME
    {
        PHASE_boot = 0,
        PHASE_choose_game = 1,
        PHASE_start_game = 2,
        PHASE_end = 3,
    }

    // What this build offers; the games' title screens lead back here only when both are there.
    public static bool g_includeTarvik1 = true;
    public static bool g_includeTarvik2 = true;

    /// <summary>Steps and seconds since the phase began.</summary>
    public static int VblCounter_Display;
    public static float VblCounterFloat;

    /// <summary>Black over everything; only its alpha changes, by <see cref="SpeedFade"/> a second.</summary>
    public static Color ColorFade;
    public static float SpeedFade;

    /// <summary>Set to end the phase once the screen is black.</summary>
    public static bool WantExit;
    public static float DeltaTimeFloatReal;
    public static SceneObject TheCamera = null!;
    public static SceneObject TheCamera2D = null!;
    public static FrontEndController GCO = null!;
    public static bool AndroidTV;
    public static float AndroidTVOverscan = 1;
    public static float AndroidTVOverscanOffsetPixelX;
    public static float AndroidTVOverscanOffsetPixelY;

    /// <summary>Assets are being given up; nothing goes on until that is done.</summary>
    public static Task? FreeAsync;
    public static PHASE_GAME ThePhaseGame;

    /// <summary>0 the phase's init is due, 1 it has not reported done, 2 the phase runs.</summary>
    public static ushort TypePhaseGame;
    public static bool InitPhaseGameDone;
    public static SceneObject[] PoolAudioSource = [];
    public static SpriteRendererFrontEnd SpriteOverlay = null!;
    public static SpriteRendererFrontEnd? SpriteHelpFont;

    /// <summary>Fresh presses of this step, and the buttons that count again only after their release.</summary>
    public static uint Joy;
    public static uint JoyRebond;

    /// <summary>0 the game is not asked for yet, 1 it loads, 2 it is there and the screen fades out.</summary>
    public static int sceneIsLoadingPhase;

    public bool includeTarvik1 = true;
    public bool includeTarvik2 = true;
    public required SceneObject Embleme;
    public required string AudioSourceTemplate;
    public required Texture Bg1tex;
    public required Texture Bg2tex;
    public required Texture FrontEndtex0;
    public required Texture FrontEndtex1;
    public required Texture FrontEndtex2;
    public required Texture FrontEndtex3;
    public required Texture FrontEndtex4;
    public required Texture FrontEndtex5;
    public Shader FontBlendingAlpha_shader = Shader.FontAlpha;
    public required ScreenFont TheFont0;
    public required Texture buttontex0;
    public required AudioClip SAMPLE_curmove;
    public required AudioClip SAMPLE_decided;
    public required AudioClip SAMPLE_missile;

    /// <summary>The arrows for fingers; they show where the hint bar does not.</summary>
    public SceneObject? mobileUI;

    /// <summary>The previous game, and the next.</summary>
    public Button[] navigationButtons = [];

    /// <summary>Lies over the game shown, and takes it.</summary>
    public Button? playButton;

    /// <summary>The back key counts once it has been seen released here: it may still be held from the scene before.</summary>
    private bool backKeyCounts;

    /// <summary>Whether the hint bar is wanted; the arrows for fingers show when it is not.</summary>
    public static bool WillDrawHelpBar
    {
        get => FrontEndNewHelpBar.HelpEnabled;
        set
        {
            FrontEndNewHelpBar.HelpEnabled = value;
            GCO?.mobileUI?.SetActive(!value);
        }
    }

    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch)
    {
        var holder = PoolAudioSource[voice];
        holder.Position = TheCamera.Position;
        var source = holder.GetComponent<AudioSource>()!;
        source.Clip = n;
        source.Volume = volume;
        source.Pitch = pitch;
        source.SpatialBlend = 0;
        source.Loop = false;
        source.Play();
    }

    /// <summary>Fresh presses. A consumed button is ignored until it is released.</summary>
    public static uint runjoy()
    {
        Joy = TheJoyScript.JoyButton & ~JoyRebond;
        JoyRebond &= TheJoyScript.JoyButton;
        return Joy;
    }

    /// <summary>
    /// The player has no control here, so the touch controls never show, and each word of them means that pads came or
    /// went: hint bar and arrows then follow the pads that are left.
    /// </summary>
    public static void OnTouchControlShow(bool isTouchControlsVisible) =>
        WillDrawHelpBar = !isTouchControlsVisible && VirtualControllerManager.IsJoystickPluggedIn;

    public static void ForceUpdateControllerHint() => OnTouchControlShow(!VirtualControllerManager.IsJoystickPluggedIn);

    /// <param name="mode">-1 for a renderer that only fades.</param>
    public void PreInstallSpriteOverlay(int mode)
    {
        SpriteOverlay = TheCamera2D.AddComponent<SpriteRendererFrontEnd>();
        SpriteOverlay.Initialize(
            SpriteRenderer.CameraType.CameraType2D,
            32,
            [
                new(SpriteRenderer.Blending.Alpha, 4000, true),
                new(SpriteRenderer.Blending.Alpha, 4001, true),
                new(SpriteRenderer.Blending.Alpha, 4002, true),
                new(SpriteRenderer.Blending.Alpha, 4003, true),
                new(SpriteRenderer.Blending.Alpha, 4004, true),
                new(SpriteRenderer.Blending.NoTextureAlpha, 4005, true),
                new(SpriteRenderer.Blending.Additive, 4006, true),
                new(SpriteRenderer.Blending.NoTextureAlpha, 4016, true),
                new(SpriteRenderer.Blending.NoTextureAdditive, 4004, true),
            ],
            2);
        if (mode == -1)
        {
            SpriteOverlay.AddInfo();
            return;
        }
        SpriteOverlay.AddInfo(frontendgb1TextureInfo.textureInfo, [Bg1tex]);
        SpriteOverlay.AddInfo(frontendbg2TextureInfo.textureInfo, [Bg2tex]);
        SpriteOverlay.AddInfo(
            frontendSpriteInfo.spriteInfo, [FrontEndtex0, FrontEndtex1, FrontEndtex2, FrontEndtex3, FrontEndtex4, FrontEndtex5]);
    }

    public void PreInstallSpriteHelpFont() =>
        SpriteHelpFont = NewHelpBar.AddRenderer<SpriteRendererFrontEnd>(TheCamera2D, buttontex0, TheFont0);

    public void PreviousGame() => Navigate(isRight: false);

    public void NextGame() => Navigate(isRight: true);

    /// <summary>The game is chosen: nothing is left to press.</summary>
    public void ForceHideOnScreenControls()
    {
        TouchControlUI.OnShow -= OnTouchControlShow;
        VirtualControllerManager.AllowPlayerControl(false);
        mobileUI?.SetActive(false);
        FrontEndScript.OnGameSelected -= ForceHideOnScreenControls;
    }

    /// <summary>Loads the chosen game behind the emblem; it takes over once it is there and the screen is black.</summary>
    public static IEnumerator<float> LoadYourAsyncScene()
    {
        var load = Scenes.LoadAsync(FrontEndScript.CurrentGame == 0 ? "tarvik1" : "tarvik2");
        while (!load.IsDone)
        {
            if (load.Progress >= 0.9f)
            {
                if (sceneIsLoadingPhase == 1)
                {
                    sceneIsLoadingPhase = 2;
                    SpeedFade = FadeOut;
                }
                if (SpeedFade <= 0) load.AllowActivation = true;
            }
            yield return 0;
        }
    }

    protected override void Awake()
    {
        AndroidTV = false;
        AndroidTVOverscan = 1;
        AndroidTVOverscanOffsetPixelX = AndroidTVOverscanOffsetPixelY = 0;
        GCO = this;
        FreeAsync = null;
        ColorFade = Color.Black;
        SpeedFade = 0;
        TheCamera = World.Find("Main Camera")!;
        TheCamera2D = World.Find("Main Camera2D")!;
        TheCamera.GetComponent<Camera>()!.EventMask = 0;
        TheCamera2D.GetComponent<Camera>()!.EventMask = 0;
        TheJoyScript.Init();
        PoolAudioSource = new SceneObject[PooledVoices];
        for (int i = 0; i < PooledVoices; i++) PoolAudioSource[i] = Templates.Instantiate(AudioSourceTemplate)!;
        ForceRenderRate.TargetFrameRate = 60;
        Display.StaysOn = true;
        VblCounter_Display = 0;
        VblCounterFloat = 0;
        ThePhaseGame = PHASE_GAME.PHASE_boot;
        TypePhaseGame = 0;
        g_includeTarvik1 = includeTarvik1;
        g_includeTarvik2 = includeTarvik2;
    }

    protected override void Start()
    {
        PreInstallSpriteHelpFont();
        PreInstallSpriteOverlay(0);
        if (navigationButtons.Length == 2)
        {
            navigationButtons[0].Add(PointerEventKind.Down, _ => PreviousGame());
            navigationButtons[1].Add(PointerEventKind.Down, _ => NextGame());
        }
        playButton?.Add(PointerEventKind.Down, _ => Take());
        TouchControlUI.OnShow += OnTouchControlShow;
    }

    protected override void Step()
    {
        float tf = DeltaTimeFloatReal = Clock.SmoothDeltaTime;
        VblCounterFloat += tf;
        VblCounter_Display++;
        TheJoyScript.RunFrontEnd();
        if (FreeAsync is { IsCompleted: false }) return;
        FreeAsync = null;
        if (IsChoosing) mobileUI?.SetActive(Devices.IsPointerInUse || !WillDrawHelpBar);
        if (TypePhaseGame == 0)
        {
            InitPhaseGameDone = false;
            InitPhase();
            WantExit = false;
            TypePhaseGame = 1;
        }
        if (TypePhaseGame == 1 && InitPhaseGameDone) TypePhaseGame = 2;
        if (TypePhaseGame == 2)
        {
            UpdatePhase(tf);
            if (TheJoyScript.LastInputType != InputSourceKind.Custom && !TouchControlUI.IsOnTouchUIVisible) FrontEndNewHelpBar.update(tf);
        }
        Fade();
        if (ColorFade.A >= 1 && WantExit && TypePhaseGame == 2) EndPhase();
        if (!Devices.BackKeyHeld) backKeyCounts = true;
        else if (backKeyCounts) App.Quit();
    }

    protected override void OnDestroy()
    {
        TouchControlUI.OnShow -= OnTouchControlShow;
        FrontEndScript.OnGameSelected -= ForceHideOnScreenControls;
    }

    private static void Fade()
    {
        if (SpeedFade != 0)
        {
            ColorFade.A += SpeedFade * DeltaTimeFloatReal;
            if (ColorFade.A is > 1 or < 0)
            {
                ColorFade.A = Math.Clamp(ColorFade.A, 0, 1);
                SpeedFade = 0;
            }
        }
        if (ColorFade.A <= 0) return;
        SpriteOverlay.SetRenderingParametersIndex(FadeList);
        SpriteOverlay.Insert2DBoxOverScan(new Vector3(-10, -10, 0), 1300, 820, ColorFade);
    }

    private static bool IsChoosing => ThePhaseGame == PHASE_GAME.PHASE_choose_game && TypePhaseGame == 2 && FrontEndScript.IsBrowsing;

    private void Navigate(bool isRight)
    {
        if (!IsChoosing) return;
        TheJoyScript.ForceHorizontalButton(isRight);
        FrontEndScript.update(Clock.SmoothDeltaTime);
    }

    private void Take()
    {
        if (!IsChoosing) return;
        TheJoyScript.ForcePressA();
        FrontEndScript.update(Clock.SmoothDeltaTime);
    }

    private void InitPhase()
    {
        switch (ThePhaseGame)
        {
            case PHASE_GAME.PHASE_boot:
                init_boot();
                break;
            case PHASE_GAME.PHASE_choose_game:
                FrontEndScript.OnGameSelected += ForceHideOnScreenControls;
                FrontEndScript.init();
                break;
            case PHASE_GAME.PHASE_start_game:
                init_start_game();
                break;
        }
    }

    private void UpdatePhase(float tf)
    {
        switch (ThePhaseGame)
        {
            case PHASE_GAME.PHASE_boot:
                update_boot();
                break;
            case PHASE_GAME.PHASE_choose_game:
                FrontEndScript.update(tf);
                break;
            case PHASE_GAME.PHASE_start_game:
                update_start_game(tf);
                break;
        }
    }

    private static void init_boot()
    {
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        VblCounterFloat = 0;
    }

    private static void update_boot()
    {
        if (WantExit) return;
        WantExit = true;
        SpeedFade = FadeOut;
    }

    private static void free_boot()
    {
        Assets.ReleaseUnused();
        FreeAsync = Task.CompletedTask;
    }

    private void init_start_game()
    {
        Embleme.SetActive(true);
        InitPhaseGameDone = true;
        VblCounter_Display = 0;
        VblCounterFloat = 0;
        sceneIsLoadingPhase = 0;
        SpeedFade = FadeIn;
    }

    private void update_start_game(float tf)
    {
        Embleme.LocalRotation *= Maths.Euler(0, EmblemDegreesPerSecond * tf, 0);
        if (VblCounterFloat <= LoadAfterSeconds || sceneIsLoadingPhase != 0) return;
        // Before the routine starts: its first part may already find the game loaded.
        sceneIsLoadingPhase = 1;
        StartRoutine(LoadYourAsyncScene());
    }

    private void EndPhase()
    {
        if (ThePhaseGame == PHASE_GAME.PHASE_boot) free_boot();
        FrontEndNewHelpBar.stop();
        TypePhaseGame = 0;
        if (ThePhaseGame != PHASE_GAME.PHASE_boot || (includeTarvik1 && includeTarvik2))
        {
            ThePhaseGame++;
            return;
        }
        FrontEndScript.CurrentGame = includeTarvik1 ? 0 : 1;
        mobileUI?.SetActive(false);
        ThePhaseGame = PHASE_GAME.PHASE_start_game;
    }
}
