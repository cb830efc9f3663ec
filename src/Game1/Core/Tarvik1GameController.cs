using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The one component that runs game one's scene. It holds what all of game one shares, and leads from phase to phase:
/// each has an init, an update and a free routine, with fades to black between them.
/// </summary>
public sealed partial class Tarvik1GameController : Component
{
    /// <summary>Where the hints of play stand: to the right of the bombs.</summary>
    internal static readonly Vector2 PlayHints = new(712, 750);

    public enum MUSIC
    {
        MUSIC_none = 0,
        MUSIC_city = 1,
        MUSIC_canyon = 2,
        MUSIC_robot = 3,
        MUSIC_boss = 4,
        MUSIC_continue = 5,
        MUSIC_forest = 6,
        MUSIC_gameover = 7,
        MUSIC_opening = 8,
        MUSIC_title = 9,
        MUSIC_sanctuary = 10,
        MUSIC_name = 11,
        MUSIC_canyon2 = 12,
        MUSIC_final = 13,
        MUSIC_intro = 14,
        MUSIC_yes1 = 15,
        MUSIC_yes2 = 16,
        MUSIC_yes3 = 17,
    }

    /// <summary>Object layers.</summary>
    public enum LAYER
    {
        WATER = 4,
        SPRITE2D = 8,
        SPRITE3D = 9,
        ENEMY = 10,
        HEROS = 11,
        ENEMY_OFFENSIF = 12,
        HEROS_OFFENSIF = 13,
        LEVEL_OBJ = 14,
        ENEMY_AND_ENENY_OFFENSIF = 15,
        SKYBOX = 16,
        ENEMY_GROUND = 17,
        OFFSENSIVE_ALL = 18,
        LEVEL_OBJNoLight = 19,
        NOBOSSDAMAGE = 20,
    }

    /// <summary>The same layers as bits.</summary>
    public enum LAYERMASK
    {
        WATER = 1 << 4,
        SPRITE2D = 1 << 8,
        SPRITE3D = 1 << 9,
        ENEMY = 1 << 10,
        HEROS = 1 << 11,
        ENEMY_OFFENSIF = 1 << 12,
        HEROS_OFFENSIF = 1 << 13,
        LEVEL_OBJ = 1 << 14,
        ENEMY_AND_ENENY_OFFENSIF = 1 << 15,
        SKYBOX = 1 << 16,
        ENEMY_GROUND = 1 << 17,
        OFFSENSIVE_ALL = 1 << 18,
        LEVEL_OBJNoLight = 1 << 19,
        NOBOSSDAMAGE = 1 << 20,
        ALL = int.MaxValue,
    }

    /// <summary>0 the phase's init is due, 1 it has not reported done, 2 the phase runs.</summary>
    public ushort TypePhaseGame;

    /// <summary>The living controller: the way to the scene's clips, shaders and templates.</summary>
    public static Tarvik1GameController GCO = null!;

    public static bool AndroidTV;
    public static float AndroidTVOverscan = 1;
    public static float AndroidTVOverscanOffsetPixelX;
    public static float AndroidTVOverscanOffsetPixelY;

    /// <summary>The ambient light that the scene brought along.</summary>
    public static Color OriginalAmbient;
    public static bool InitPhaseGameDone;

    /// <summary>Set to end the phase, together with a positive <see cref="SpeedFade"/>.</summary>
    public static bool WantExit;
    public static bool QuittedGame;

    /// <summary>Black over everything; only its alpha changes.</summary>
    public static Color ColorFade = Color.Clear;

    /// <summary>Alpha a second: negative fades in, positive out.</summary>
    public static float SpeedFade;
    public static Color ColorPauseFade = Color.Clear;

    /// <summary>Frames and seconds since the phase began.</summary>
    public static int VblCounter_Display;
    public static float VblCounterFloat;
    public static float DeltaTimeFloat;
    public static float DeltaTimeFloatReal;

    /// <summary>Buttons that count in this frame.</summary>
    public static uint Joy;

    /// <summary>Buttons that count again only after their release.</summary>
    public static uint JoyRebond;
    public static PHASE_GAME? overridePhase;

    /// <summary>Where the present phase leads, if not where its row says.</summary>
    internal static PHASE_GAME? NextPhase;

    public static SceneObject TheCamera = null!;
    public static SceneObject TheCamera2D = null!;

    public static event Action<PHASE_GAME>? OnPhaseChange;

    public static PHASE_GAME thePhaseGame { get; private set; } = PHASE_GAME.PHASE_boot;

    public static PHASE_GAME ThePhaseGame
    {
        get => thePhaseGame;
        private set
        {
            thePhaseGame = value;
            OnPhaseChange?.Invoke(value);
        }
    }

    /// <summary>The release of assets that nothing refers to; no phase runs until it is done.</summary>
    public static Task? FreeAsync;

    private static SpriteRendererTarvik1 SpriteFade = null!;
    private const int FadeList = 0;
    private const int PauseFadeList = 1;

    /// <summary>Draws the hint bar.</summary>
    public static SpriteRendererTarvik1 SpriteHelpFont = null!;

    /// <summary>The HUD makes room for touch controls.</summary>
    public static bool UseAdjustedHUD =>
        TheJoyScript.LastInputType == InputSourceKind.Custom || TouchControlUI.IsOnTouchUIVisible;

    /// <summary>The back key counts only after it was seen released in this phase, so that one press does one thing.</summary>
    private static bool backKeyIsArmed;

    // ---------- set-up ----------

    protected override void Awake()
    {
        AndroidTV = false;
        AndroidTVOverscan = 1;
        AndroidTVOverscanOffsetPixelX = 0;
        AndroidTVOverscanOffsetPixelY = 0;
        GCO = this;
        FreeAsync = null;
        ColorFade = Color.Clear;
        ColorPauseFade = Color.Clear;
        SpeedFade = 0;
        OriginalAmbient = RenderSettings.Ambient;
        TheCamera = World.Find("Main Camera")!;
        TheCamera2D = World.Find("Main Camera2D")!;
        TheCamera.GetComponent<Camera>()!.EventMask = 0;
        TheCamera2D.GetComponent<Camera>()!.EventMask = 0;
        TheJoyScript.Init();
        InstallSound();
        VblCounter_Display = 0;
        VblCounterFloat = 0;
        ThePhaseGame = PHASE_GAME.PHASE_boot;
        TypePhaseGame = 0;
        App.FocusChanged += OnFocus;
        App.Quitting += SaveOnQuit;
    }

    protected override void Start()
    {
        Init_Debut();
        PreInstallSpriteHelpFont();
        PreInstallSpriteOverlay(0);
    }

    protected override void OnDestroy()
    {
        App.FocusChanged -= OnFocus;
        App.Quitting -= SaveOnQuit;
        // A level that was won leaves its world dark.
        Shader.SetGlobal("_TrackColorTint", Color.White);
    }

    public static void Init_Debut()
    {
        GV.cold_init();
        Tarvik1NameScript.ForgetScoreAhead();
        AchievementScript.FetchStatusTarvik1(ref GV.Operator_Ranking);
    }

    /// <summary>The renderer of the fade and of the veil under the pause menu.</summary>
    public void PreInstallSpriteOverlay(int mode)
    {
        SpriteFade = TheCamera2D.AddComponent<SpriteRendererTarvik1>();
        SpriteFade.Initialize(
            SpriteRenderer.CameraType.CameraType2D,
            32,
            [new(SpriteRenderer.Blending.NoTextureAlpha, 4016, true), new(SpriteRenderer.Blending.NoTextureAlpha, 3990, true)],
            2);
        SpriteFade.AddInfo();
    }

    public void PreInstallSpriteHelpFont() =>
        SpriteHelpFont = NewHelpBar.AddRenderer<SpriteRendererTarvik1>(TheCamera2D, buttontex0, TheFont0);

    // ---------- the frame ----------

    protected override void Step()
    {
        DeltaTimeFloat = GV.PZK_deltaTime();
        DeltaTimeFloatReal = GV.PZK_smoothDeltaTime();
        VblCounterFloat += DeltaTimeFloatReal;
        VblCounter_Display++;
        Display.IsStill = GV.IsPaused;
        TheJoyScript.RunTarvik1(DeltaTimeFloatReal);
        runjoy();
        music.Step(DeltaTimeFloatReal);
        if (FreeAsync is { IsCompleted: false }) return;
        FreeAsync = null;

        if (TypePhaseGame == 0)
        {
            InitPhaseGameDone = false;
            WantExit = false;
            NextPhase = null;
            backKeyIsArmed = false;
            Phases[ThePhaseGame].Init();
            TypePhaseGame = 1;
            WantExit = false;
            if (!InitPhaseGameDone) Log.Warning($"[Tarvik1GameController] {ThePhaseGame} waits: its init has not called Tarvik1Screen.Begin.");
        }
        if (TypePhaseGame == 1 && InitPhaseGameDone) TypePhaseGame = 2;
        if (TypePhaseGame == 2)
        {
            Phases[ThePhaseGame].Update(DeltaTimeFloatReal);
            if (!UseAdjustedHUD) Tvk1NewHelpBar.update(DeltaTimeFloatReal);
        }
        Fade();
        if (ColorFade.A >= 1 && WantExit && TypePhaseGame == 2) EndPhase();
        StepBackKey();
        Shader.SetGlobal("_TrackColorTint", GV.Current_Master_Track_RGB);
    }

    private static void Fade()
    {
        if (SpeedFade != 0 && !float.IsNaN(SpeedFade))
        {
            float alpha = ColorFade.A + SpeedFade * DeltaTimeFloatReal;
            if (alpha is > 1 or < 0) SpeedFade = 0;
            ColorFade.A = Math.Clamp(alpha, 0, 1);
        }
        if (ColorFade.A > 0) SpriteFade.Insert2DBoxOverScan(new Vector3(-10, -10, 0), 1300, 820, ColorFade);
        if (ColorPauseFade.A <= 0) return;
        SpriteFade.renderParamsIdx = PauseFadeList;
        SpriteFade.Insert2DBoxOverScan(new Vector3(-10, -10, 0), 1300, 820, ColorPauseFade);
        SpriteFade.renderParamsIdx = FadeList;
    }

    /// <summary>Begins the fade that ends the phase.</summary>
    /// <param name="fade">How much darker it gets in a second.</param>
    /// <returns>False if it has begun before.</returns>
    internal static bool LeavePhase(float fade = 0.8f)
    {
        if (WantExit) return false;
        WantExit = true;
        SpeedFade = fade;
        return true;
    }

    private void EndPhase()
    {
        var phase = Phases[ThePhaseGame];
        phase.Free();
        Tvk1NewHelpBar.stop();
        if ((NextPhase ?? phase.Next()) is { } next) ThePhaseGame = next;
        TypePhaseGame = 0;
        if (overridePhase is not { } forced) return;
        ThePhaseGame = forced;
        overridePhase = null;
    }

    /// <summary>Escape pauses the game and goes back in its menu; everywhere else it ends the application.</summary>
    private static void StepBackKey()
    {
        if (!Devices.BackKeyHeld)
        {
            backKeyIsArmed = true;
            return;
        }
        if (!backKeyIsArmed) return;
        backKeyIsArmed = false;
        if (ThePhaseGame != PHASE_GAME.PHASE_play) App.Quit();
        else if (WantExit) return;
        else if (!GV.IsPaused) Tarvik1PlayScript.Pause();
        else if (GV.ShowQuitMenu) Tarvik1PlayScript.ConfirmQuit(false);
        else Tarvik1PlayScript.ReturnToGame();
    }

    private static void OnFocus(bool focus)
    {
        if (!focus && !GV.IsPaused && !WantExit && ThePhaseGame == PHASE_GAME.PHASE_play) Tarvik1PlayScript.Pause();
    }

    // ---------- for everybody ----------

    /// <summary>The buttons held that nobody has consumed. Every screen asks once a frame.</summary>
    public static uint runjoy()
    {
        Joy = TheJoyScript.JoyButton & ~JoyRebond;
        JoyRebond &= TheJoyScript.JoyButton;
        return Joy;
    }

    /// <summary>Ends the present phase.</summary>
    public static void StartGame() => update_boot();

    /// <summary>Leaves game one.</summary>
    public static void CloseGame()
    {
        QuittedGame = true;
        update_boot();
        Log.Info("[Tarvik1GameController] Close Game Called");
    }

    public static void ApplyGraphicMode()
    {
        if (TheCamera2D.GetComponent<OstrelBloomScript>() is { } bloom) bloom.Enabled = GV.Operator_ModeGraphic == 0;
    }

    /// <summary>The hints of play.</summary>
    public void CreateControllerPrompts()
    {
        Tvk1NewHelpBar.clear();
        Tvk1NewHelpBar.add(NewHelpBar.BUTTON.ALL, ":move");
        Tvk1NewHelpBar.add(NewHelpBar.BUTTON.A, ":fire/lasers", -16);
        Tvk1NewHelpBar.add(NewHelpBar.BUTTON.B, ":lock");
        Tvk1NewHelpBar.add(NewHelpBar.BUTTON.X, ":mega-bomb");
        Tvk1NewHelpBar.start(7, 160, PlayHints);
    }

    public void ForcePlayerDeath() => Tarvik1PlayScript.ForcePlayerDeath();

    /// <summary>Lets go of all assets that nothing refers to any more.</summary>
    public static void ReleaseAssets()
    {
        Assets.ReleaseUnused();
        FreeAsync = Task.CompletedTask;
    }
}
