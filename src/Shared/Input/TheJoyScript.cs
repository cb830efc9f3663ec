using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What the player's hands say, put together once in every step by the scene's controller: one mask of held buttons,
/// and the eased direction of stick and pad.
/// </summary>
public static partial class TheJoyScript
{
    public const uint JOY_UP = 1;
    public const uint JOY_DOWN = 2;
    public const uint JOY_LEFT = 4;
    public const uint JOY_RIGHT = 8;
    public const uint JOY_A = 16;
    public const uint JOY_B = 32;

    /// <summary>The pad's X.</summary>
    public const uint JOY_C = 64;
    public const uint JOY_PAUSE = 128;
    public const uint JOY_START = 128;
    public const uint JOY_L = 256;
    public const uint JOY_R = 512;

    /// <summary>A stick that is farther out than this presses the direction's button.</summary>
    private const float StickPresses = 0.5f;

    /// <summary>A stick that is farther out than this steers.</summary>
    private const float StickSteers = 0.2f;

    /// <summary>How fast the direction follows the stick, a second.</summary>
    private const float StickFollows = 20;

    /// <summary>Every action with its button, in the order in which they are asked: the last one held names the device.</summary>
    private static readonly (GameAction Action, uint Button, Vector3 Direction)[] Actions =
    [
        (GameAction.Left, JOY_LEFT, -Vector3.UnitY),
        (GameAction.Right, JOY_RIGHT, Vector3.UnitY),
        (GameAction.Up, JOY_UP, -Vector3.UnitZ),
        (GameAction.Down, JOY_DOWN, Vector3.UnitZ),
        (GameAction.ButtonA, JOY_A, default),
        (GameAction.ButtonB, JOY_B, default),
        (GameAction.ButtonX, JOY_C, default),
        (GameAction.StartPause, JOY_PAUSE, default),
        (GameAction.ButtonL, JOY_L, default),
        (GameAction.ButtonR, JOY_R, default),
    ];

    /// <summary>Held in this step. Screens filter out what they have consumed.</summary>
    public static uint JoyButton;

    /// <summary>Game two's direction: tilt and stick together.</summary>
    public static Vector3 AnalogDir;

    /// <summary>The tilt's part, which is always zero: no game steers by tilt.</summary>
    public static Vector3 LastDirAcc;

    /// <summary>Eased direction of stick and pad: y from left to right, z from up to down, each -1 to 1.</summary>
    public static Vector3 LastDirJoy;

    public static int InputPlayerJoystickConnected;

    /// <summary>Steps for which game one's buttons have been held.</summary>
    public static uint Joy_A_Cpt;
    public static uint Joy_B_Cpt;
    public static uint Joy_C_Cpt;
    public static uint Joy_Test_Double_Left_Cpt;
    public static uint Joy_Test_Double_Right_Cpt;

    /// <summary>The kind of device that gave the latest input.</summary>
    public static InputSourceKind LastInputType;

    /// <summary>The same as it was when the game's step began.</summary>
    public static InputSourceKind TempInputType;

    private static int reportedJoysticks = -1;

    /// <summary>Idle hands, for a scene that begins.</summary>
    public static void Init()
    {
        JoyButton = 0;
        AnalogDir = LastDirAcc = LastDirJoy = Vector3.Zero;
        InitTilt();
    }

    /// <summary>The press-to-start scene's step.</summary>
    /// <returns>Whether the player goes on, with A or with a touch in the middle of the screen.</returns>
    public static bool InitializeRun()
    {
        CountJoysticks(report: true);
        if (CalibrationFrameCpt != 0) CalibrateRun();
        AnalogDir = LastDirAcc = LastDirJoy = Vector3.Zero;
        JoyButton = 0;
        if (TouchControlUI.IsTouchInCenterOfScreen(false)) return true;
        if (Take(GameAction.ButtonA, JOY_A)) return true;
        Take(GameAction.ButtonB, JOY_B);
        Take(GameAction.ButtonX, JOY_C);
        Take(GameAction.Up, JOY_UP);
        Take(GameAction.Down, JOY_DOWN);
        PressByStick(0, Devices.Axis(GameAxis.LstickVertical));
        return false;
    }

    /// <summary>The front end's step.</summary>
    public static void RunFrontEnd()
    {
        CountJoysticks(report: true);
        LastDirAcc = Vector3.Zero;
        JoyButton = 0;
        foreach (var (action, button, _) in Actions)
        {
            if (Devices.IsHeld(action)) JoyButton |= button;
        }
        if (Devices.Touches.Count > 0 && TouchControlUI.IsTouchInCenterOfScreen(false)) JoyButton |= JOY_A;
        PressByStick(Devices.Axis(GameAxis.LstickHorizontal), Devices.Axis(GameAxis.LstickVertical));
        NoteTouchWithoutControl();
        ClearFingers();
    }

    /// <summary>Game one's step.</summary>
    public static void RunTarvik1(float deltaTime)
    {
        CountJoysticks(report: false);
        RunGame(deltaTime);
        Joy_A_Cpt = (JoyButton & JOY_A) != 0 ? Joy_A_Cpt + 1 : 0;
        Joy_B_Cpt = (JoyButton & JOY_B) != 0 ? Joy_B_Cpt + 1 : 0;
        Joy_C_Cpt = (JoyButton & JOY_C) != 0 ? Joy_C_Cpt + 1 : 0;
    }

    /// <summary>Game two's step.</summary>
    public static void Tarvik2Run(float deltaTime)
    {
        CountJoysticks(report: true);
        if (CalibrationFrameCpt != 0) CalibrateRun();
        RunGame(deltaTime);
        AnalogDir = LastDirAcc + LastDirJoy;
    }

    // A screen's button on the glass presses for the pad: the mask holds nothing else until the next step.

    public static void ForceHorizontalButton(bool isRight) => JoyButton = isRight ? JOY_RIGHT : JOY_LEFT;

    public static void ForceVerticalButton(bool isUp) => JoyButton = isUp ? JOY_UP : JOY_DOWN;

    public static void ForcePressA() => JoyButton = JOY_A;

    public static void ForcePressB() => JoyButton = JOY_B;

    private static void RunGame(float deltaTime)
    {
        LastDirAcc = Vector3.Zero;
        TempInputType = LastInputType;
        JoyButton = 0;
        var target = Vector3.Zero;
        foreach (var (action, button, direction) in Actions)
        {
            if (!Take(action, button)) continue;
            if (direction.Y != 0) target.Y = direction.Y;
            if (direction.Z != 0) target.Z = direction.Z;
        }
        float horizontal = Devices.Axis(GameAxis.LstickHorizontal);
        float vertical = Devices.Axis(GameAxis.LstickVertical);
        PressByStick(horizontal, vertical);
        if (MathF.Abs(horizontal) > StickSteers)
        {
            LastInputType = Devices.SourceOf(GameAxis.LstickHorizontal);
            target.Y = horizontal;
        }
        if (MathF.Abs(vertical) > StickSteers)
        {
            LastInputType = Devices.SourceOf(GameAxis.LstickVertical);
            target.Z = -vertical;
        }
        NoteTouchWithoutControl();
        if (LastInputType != TempInputType && LastInputType == InputSourceKind.Joystick) TouchControlUI.ToggleVisibility(false);
        else VirtualControllerManager.CheckLastInputForOnScreenControls();
        ClearFingers();
        LastDirJoy += (target - LastDirJoy) * Math.Clamp(deltaTime * StickFollows, 0, 1);
    }

    /// <summary>Sets the button of a held action and notes what holds it.</summary>
    private static bool Take(GameAction action, uint button)
    {
        if (!Devices.IsHeld(action)) return false;
        JoyButton |= button;
        LastInputType = Devices.SourceOf(action);
        return true;
    }

    private static void PressByStick(float horizontal, float vertical)
    {
        if (horizontal < -StickPresses) JoyButton |= JOY_LEFT;
        if (horizontal > StickPresses) JoyButton |= JOY_RIGHT;
        if (vertical > StickPresses) JoyButton |= JOY_UP;
        if (vertical < -StickPresses) JoyButton |= JOY_DOWN;
    }

    /// <summary>A player who touches a menu wants the touch controls when the game begins.</summary>
    private static void NoteTouchWithoutControl()
    {
        if (!VirtualControllerManager.PlayerHasControl && Devices.Touches.Count > 0) LastInputType = InputSourceKind.Custom;
    }

    private static void CountJoysticks(bool report)
    {
        InputPlayerJoystickConnected = Devices.JoystickCount;
        if (!report || reportedJoysticks == InputPlayerJoystickConnected) return;
        reportedJoysticks = InputPlayerJoystickConnected;
        Console.WriteLine($"Joysticks connected: {reportedJoysticks}");
    }
}
