using Tarvik.Engine;

namespace Tarvik;

/// <summary>Knows whether there is a pad and whether the player has control; the touch controls show by both.</summary>
public sealed class VirtualControllerManager : Component
{
    public static VirtualControllerManager? Instance { get; private set; }

    /// <summary>The player may steer and fire.</summary>
    public static bool PlayerHasControl { get; private set; }

    public static bool IsJoystickPluggedIn => Devices.JoystickCount > 0;

    /// <summary>Raised whenever a pad comes or goes.</summary>
    public static event Action? OnJoystickCountUpdate;

    private static bool ControlsWanted =>
        PlayerHasControl && (!IsJoystickPluggedIn || TheJoyScript.LastInputType == InputSourceKind.Custom);

    /// <summary>Gives or takes control: phases, pauses, deaths and cut scenes do.</summary>
    public static void AllowPlayerControl(bool allowed)
    {
        PlayerHasControl = allowed;
        TouchControlUI.ToggleVisibility(ControlsWanted);
    }

    /// <summary>Brings the touch controls back when a finger comes down while the player has control.</summary>
    public static void CheckLastInputForOnScreenControls()
    {
        if (PlayerHasControl && TouchControlUI.IsTouchInCenterOfScreen(true)) TouchControlUI.ToggleVisibility(true);
    }

    /// <summary>A pad has come or gone.</summary>
    public static void UpdateController()
    {
        OnJoystickCountUpdate?.Invoke();
        TouchControlUI.ToggleVisibility(ControlsWanted);
    }

    protected override void Awake()
    {
        Instance ??= this;
        Devices.JoystickAdded += OnControllerAdded;
        Devices.JoystickRemoved += OnControllerRemoved;
    }

    protected override void OnDestroy()
    {
        Devices.JoystickAdded -= OnControllerAdded;
        Devices.JoystickRemoved -= OnControllerRemoved;
        if (Instance == this) Instance = null;
    }

    private static void OnControllerAdded() => UpdateController();

    private static void OnControllerRemoved() => UpdateController();
}
