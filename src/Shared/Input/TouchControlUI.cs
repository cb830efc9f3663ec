using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The pad on the glass that serves both games: a direction pad and buttons that feed the same actions as a real one.
/// Made once, before the front end; it survives all scene changes.
/// </summary>
/// <remarks>Its canvas is laid out in units of 0.4 inch, so that fingers find everything on every screen.</remarks>
public sealed class TouchControlUI : Component
{
    /// <summary>Units of the canvas in an inch of glass.</summary>
    public const float UnitsPerInch = 2.5f;

    /// <summary>Written beforehand: the buttons change in the step in which the robot lands.</summary>
    private static readonly Dictionary<CombatButtonMode, string> ModeNotes =
        Enum.GetValues<CombatButtonMode>().ToDictionary(mode => mode, mode => $"[{nameof(TouchControlUI)}] ChangeButtonMode: {mode}");

    public static CombatButtonMode currentButtonMode { get; private set; } = CombatButtonMode.None;

    // Scale and spread of the buttons on the smallest and on the largest screen, and what counts as such.
    public float minControlsScale = 1;
    public float maxControlsScale = 1;
    public float minButtonSpread = 1;
    public float maxButtonSpread = 3;
    public float minDiagonalInches;
    public float maxDiagonalInches;
    public bool ResizeControls;

    /// <summary>The part of the screen that the controls cover.</summary>
    public required Rectangle touchRegion;
    public float touchRegionWidthPercentage = 0.5f;
    public float touchRegionHeightPercentage = 0.5f;
    public SafeAreaAdjuster? buttonsSafeAreaAdjuster;

    public required SceneObject dpad;
    public required SceneObject buttonsRootGame;
    public required Button attackButton;
    public required Button bombButton;
    public required Button lockonButton;
    public required Button leftDashButton;
    public required Button rightDashButton;
    public required Picture attackButtonImage;
    public required Picture bombButtonImage;
    public required Picture lockonButtonImage;

    // Each the normal picture and the pressed one.
    public required Sprite[] TK1AttackButtonTextures;
    public required Sprite[] TK1BombButtonTextures;
    public required Sprite[] TK1LockonButtonTextures;
    public required Sprite[] TK2AirAttackButtonTextures;
    public required Sprite[] TK2GroundRangedAttackButtonTextures;
    public Sprite[] TK2GroundMeleeAttackButtonTextures = [];
    public required Sprite[] TK2VehicleAttackButtonTextures;
    public required Sprite[] TK2SpecialButtonTextures;
    public required Sprite[] TK2JumpButtonTextures;

    /// <summary>A touch that begins here confirms.</summary>
    public required Rectangle rectSelectionArea;

    /// <summary>A touch that begins here brings the controls back.</summary>
    public required Rectangle rectSelectionAnywhere;

    private float currentControlsScale = 1;
    private Raycaster? graphicsRaycaster;
    private CanvasGroup? canvasGroup;

    public static TouchControlUI? Instance { get; private set; }

    /// <summary>Raised with the new visibility, whether it has changed or not.</summary>
    public static event Action<bool>? OnShow;

    public static bool IsOnTouchUIVisible { get; private set; }

    public static CombatButtonMode ButtonMode => currentButtonMode;

    public float ControlsScale => currentControlsScale;

    /// <summary>Shows the buttons of another way to fight.</summary>
    public static void ChangeButtonMode(CombatButtonMode mode)
    {
        Log.Info(ModeNotes[mode]);
        if (mode == currentButtonMode) return;
        currentButtonMode = mode;
        Instance?.Dress(mode);
    }

    /// <summary>A hidden overlay keeps its buttons, transparent and deaf.</summary>
    public static void ToggleVisibility(bool isOnTouchUIVisible)
    {
        if (Instance is not { } ui) return;
        bool changed = IsOnTouchUIVisible != isOnTouchUIVisible;
        IsOnTouchUIVisible = isOnTouchUIVisible;
        ui.buttonsRootGame.SetActive(true);
        ui.dpad.SetActive(true);
        if (ui.graphicsRaycaster != null) ui.graphicsRaycaster.Enabled = isOnTouchUIVisible;
        if (ui.canvasGroup != null) ui.canvasGroup.Alpha = isOnTouchUIVisible ? 1 : 0;
        OnShow?.Invoke(isOnTouchUIVisible);
        if (isOnTouchUIVisible) ui.attackButtonImage.Sprite?.Texture.ReadAhead();
        if (changed) Log.Info($"[{nameof(TouchControlUI)}] Set Visibility to {isOnTouchUIVisible}");
    }

    /// <summary>Whether a touch has just begun in the middle of the screen.</summary>
    /// <param name="useFullScreen">Anywhere on the screen instead, where the player has control.</param>
    public static bool IsTouchInCenterOfScreen(bool useFullScreen)
    {
        if (Instance is not { } ui) return false;
        var area = useFullScreen ? ui.rectSelectionAnywhere : ui.rectSelectionArea;
        var touches = Devices.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase != TouchPhase.Began || !area.Contains(touches[i].Position)) continue;
            if (useFullScreen) area.Object.SetActive(false);
            return true;
        }
        return false;
    }

    public static void AdjustTouchRegionSize()
    {
        if (Instance is not { } ui) return;
        var screen = new Vector2(Display.Width, Display.Height) * UnitsPerInch / Display.DotsPerInch;
        ui.touchRegion.OffsetMax = screen * new Vector2(ui.touchRegionWidthPercentage, ui.touchRegionHeightPercentage) - screen;
    }

    /// <summary>Fits the buttons to the size of the screen in the player's hands.</summary>
    public static void AdjustControlsScaleAndSpread()
    {
        if (Instance is not { } ui) return;
        float diagonal = DeviceTypeChecker.DeviceDiagonalSizeInInches();
        float range = ui.maxDiagonalInches - ui.minDiagonalInches;
        float share = range == 0 ? 0 : (diagonal - ui.minDiagonalInches) / range;
        float clamped = Math.Clamp(share, 0, 1);
        ui.currentControlsScale = ui.minControlsScale + clamped * (ui.maxControlsScale - ui.minControlsScale);
        ui.buttonsRootGame.LocalScale = ui.dpad.LocalScale = new Vector3(ui.currentControlsScale);
        float spread = ui.minButtonSpread + clamped * (ui.maxButtonSpread - ui.minButtonSpread);
        foreach (var button in new[] { ui.attackButton, ui.bombButton, ui.lockonButton, ui.leftDashButton, ui.rightDashButton })
            button.Rectangle.AnchoredPosition *= spread;
        Log.Info($"[{nameof(TouchControlUI)}] Diagonal Device Size: {diagonal}");
        Log.Info($"[{nameof(TouchControlUI)}] DPI Percentage: {share}");
        Log.Info($"[{nameof(TouchControlUI)}] Current Controls Scale: {ui.currentControlsScale}");
        Log.Info($"[{nameof(TouchControlUI)}] Spread Multiplier: {spread}");
    }

    protected override void Awake()
    {
        Instance = this;
        canvasGroup = Object.Children[0].GetComponent<CanvasGroup>();
        graphicsRaycaster = Object.GetComponent<Raycaster>();
        if (TK2GroundMeleeAttackButtonTextures.Length == 0) TK2GroundMeleeAttackButtonTextures = TK2GroundRangedAttackButtonTextures;
        AdjustTouchRegionSize();
        if (ResizeControls) AdjustControlsScaleAndSpread();
    }

    protected override void OnDestroy()
    {
        if (Instance != this) return;
        Instance = null;
        IsOnTouchUIVisible = false;
        currentButtonMode = CombatButtonMode.None;
    }

    private void Dress(CombatButtonMode mode)
    {
        var attack = mode switch
        {
            CombatButtonMode.Tarvik1 => TK1AttackButtonTextures,
            CombatButtonMode.Tarvik2GroundRanged => TK2GroundRangedAttackButtonTextures,
            CombatButtonMode.Tarvik2GroundMelee or CombatButtonMode.None => TK2GroundMeleeAttackButtonTextures,
            CombatButtonMode.Tarvik2VehicleBike => TK2VehicleAttackButtonTextures,
            _ => TK2AirAttackButtonTextures,
        };
        bool jumps = mode is CombatButtonMode.Tarvik2VehicleBike or CombatButtonMode.Tarvik2VehicleBuggy;
        bool hasMore = mode != CombatButtonMode.Tarvik2VehicleBike;
        bombButton.Object.SetActive(hasMore);
        leftDashButton.Object.SetActive(hasMore);
        rightDashButton.Object.SetActive(hasMore);
        Dress(attackButton, attackButtonImage, attack);
        Dress(bombButton, bombButtonImage, mode < CombatButtonMode.Tarvik2Air ? TK1BombButtonTextures : TK2SpecialButtonTextures);
        Dress(lockonButton, lockonButtonImage, jumps ? TK2JumpButtonTextures : TK1LockonButtonTextures);
    }

    private static void Dress(Button button, Picture image, Sprite[] normalAndPressed)
    {
        image.Sprite = normalAndPressed[0];
        button.Sprites = new SpriteSwap(normalAndPressed[0], normalAndPressed[1], normalAndPressed[1], normalAndPressed[0]);
    }
}
