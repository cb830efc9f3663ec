using System.Numerics;

namespace Tarvik.Engine;

/// <summary>What the player can hold down, by the names that the input mapping uses.</summary>
public enum GameAction : byte
{
    Left,
    Right,
    Up,
    Down,
    ButtonA,
    ButtonB,
    ButtonX,
    StartPause,
    ButtonL,
    ButtonR,
}

/// <summary>Sticks as the input mapping names them; right and up are positive.</summary>
public enum GameAxis : byte
{
    LstickHorizontal,
    LstickVertical,
}

/// <summary>What kind of device an input came from. The keyboard counts as a pad.</summary>
public enum InputSource
{
    Keyboard = 0,
    Mouse = 1,
    Joystick = 2,
    Custom = 20,
}

public enum TouchPhase : byte
{
    Began,
    Moved,
    Stationary,
    Ended,
}

/// <summary>A finger on the picture, in its pixels from the bottom-left corner.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, TouchPhase Phase);

/// <summary>
/// Everything that the player's hands do, sampled once at the beginning of a step and the same until the next.
/// </summary>
public static class Devices
{
    private const int ActionCount = 10;
    private const int AxisCount = 2;
    internal const int PadButtonCount = 20;
    internal const int PadAxisCount = 10;
    private static readonly bool[] Held = new bool[ActionCount];
    private static readonly InputSource[] HeldBy = new InputSource[ActionCount];
    private static readonly float[] Axes = new float[AxisCount];
    private static readonly InputSource[] MovedBy = new InputSource[AxisCount];
    private static readonly List<Touch> TouchList = new(10);
    private static readonly bool[] PadButtons = new bool[PadButtonCount];
    private static readonly float[] PadAxes = new float[PadAxisCount];

    /// <summary>Where samples come from: the machine's devices, or a script in tests. Null means idle hands.</summary>
    public static IDeviceFeed? Feed { get; set; }

    /// <summary>Raised between steps, after the pad has been counted.</summary>
    public static event Action? JoystickAdded;

    public static event Action? JoystickRemoved;

    /// <summary>Pads of player 0; the keyboard is one of them, so it is never 0 on a desktop.</summary>
    public static int JoystickCount { get; private set; } = 1;

    /// <summary>Of keyboard and real pads, the keyboard was used last: hints show its keys.</summary>
    public static bool KeyboardIsInUse { get; private set; } = true;

    public static IReadOnlyList<Touch> Touches => TouchList;

    /// <summary>There is a mouse and it is over the picture.</summary>
    public static bool HasMouse { get; private set; }

    /// <summary>In pixels of the picture from its bottom-left corner. It presses what canvases show, and nothing else.</summary>
    public static Vector2 MousePosition { get; private set; }

    public static bool IsMousePressed { get; private set; }

    /// <summary>Zero without a sensor.</summary>
    public static Vector3 Acceleration { get; private set; }

    /// <summary>Escape, which is the platform's back key.</summary>
    public static bool BackKeyHeld { get; private set; }

    public static bool IsHeld(GameAction action) => Held[(int)action];

    /// <summary>-1 to 1, as the stick says: no dead zone, no smoothing.</summary>
    public static float Axis(GameAxis axis) => Axes[(int)axis];

    /// <summary>The kind of device that holds the action; the pad when nobody does.</summary>
    public static InputSource SourceOf(GameAction action) => HeldBy[(int)action];

    public static InputSource SourceOf(GameAxis axis) => MovedBy[(int)axis];

    /// <summary>A pad's button by its own number, 0 to 19, whatever it is mapped to.</summary>
    public static bool IsPadButtonHeld(int button) => PadButtons[button];

    /// <summary>A pad's axis by its own number, 0 to 9.</summary>
    public static float PadAxis(int axis) => PadAxes[axis];

    /// <summary>
    /// The mouse has moved or a finger has touched since the last key or pad button: what a pointer can press should be seen.
    /// </summary>
    public static bool IsPointerInUse { get; private set; }

    internal static void Sample()
    {
        var (hadMouse, mouseWas) = (HasMouse, MousePosition);
        Array.Clear(PadButtons);
        Array.Clear(PadAxes);
        Array.Clear(Held);
        Array.Clear(Axes);
        Array.Fill(HeldBy, InputSource.Joystick);
        Array.Fill(MovedBy, InputSource.Joystick);
        TouchList.Clear();
        BackKeyHeld = false;
        HasMouse = false;
        IsMousePressed = false;
        Acceleration = default;
        int pads = JoystickCount;
        Feed?.Sample(new DeviceState());
        if (TouchList.Count > 0 || (HasMouse && (IsMousePressed || (hadMouse && MousePosition != mouseWas)))) IsPointerInUse = true;
        else if (BackKeyHeld || Array.IndexOf(Held, true) >= 0) IsPointerInUse = false;
        for (; pads < JoystickCount; pads++) JoystickAdded?.Invoke();
        for (; pads > JoystickCount; pads--) JoystickRemoved?.Invoke();
    }

    /// <summary>What a feed writes into.</summary>
    public readonly struct DeviceState
    {
        /// <summary>The first source that holds an action is the one reported.</summary>
        public void Hold(GameAction action, InputSource source = InputSource.Joystick)
        {
            if (Held[(int)action]) return;
            Held[(int)action] = true;
            HeldBy[(int)action] = source;
        }

        /// <summary>The farther of two sticks counts.</summary>
        public void Move(GameAxis axis, float value, InputSource source = InputSource.Joystick)
        {
            if (MathF.Abs(value) <= MathF.Abs(Axes[(int)axis])) return;
            Axes[(int)axis] = Math.Clamp(value, -1, 1);
            MovedBy[(int)axis] = source;
        }

        public void HoldPadButton(int button) => PadButtons[button] = true;

        public void MovePadAxis(int axis, float value) => PadAxes[axis] = value;

        public void Touch(Touch touch) => TouchList.Add(touch);

        public void PointMouse(Vector2 position, bool pressed)
        {
            HasMouse = true;
            MousePosition = position;
            IsMousePressed = pressed;
        }

        public void HoldBackKey() => BackKeyHeld = true;

        public void Accelerate(Vector3 acceleration) => Acceleration = acceleration;

        public void UseKeyboard() => KeyboardIsInUse = true;

        public void UsePad() => KeyboardIsInUse = false;

        public void CountJoysticks(int count) => JoystickCount = count;
    }
}

/// <summary>Tells once a step what the hands do.</summary>
public interface IDeviceFeed
{
    void Sample(Devices.DeviceState state);
}
