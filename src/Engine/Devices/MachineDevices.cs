/*
 * Gathers SDL input events between two steps of the game and hands their sum to a DeviceState once
 * per step. Handle sorts events into keys, pads, fingers and the latest acceleration, while the
 * mouse comes in separately through MoveMouse and PressMouse. Sample then reads all of that,
 * reports it as actions, axes and touches, and uses up the marks of short presses, so it belongs
 * once in each step, after the step's events. Tilt needs Open first; Dispose closes the pads and
 * the sensor.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Tarvik.Engine;

/// <summary>
/// Keyboard, pads, fingers, mouse and tilt of this machine. What is pressed and let go between two steps still counts
/// for one step.
/// </summary>
public sealed unsafe class MachineDevices : IDeviceFeed, IDisposable
{
    private const float TriggerPoint = 0.5f;
    /// <summary>
    /// In m/s², the unit of SDL's accelerometers. Dividing by its negative gives multiples of g
    /// with the sign turned: a reading of (0, 9.80665, 0) becomes (0, -1, 0).
    /// </summary>
    private const float Gravity = 9.80665f;
    private const int MouseFinger = 1000;

    /// <summary>
    /// A row's index is also the index into Pad.Buttons, which is made as long as this table.
    /// South, east and west are places on the pad, not the letters printed there.
    /// </summary>
    private static readonly (SDL_GamepadButton Button, GameAction Action)[] PadButtons =
    [
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT, GameAction.Left),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT, GameAction.Right),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP, GameAction.Up),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN, GameAction.Down),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH, GameAction.ButtonA),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST, GameAction.ButtonB),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST, GameAction.ButtonX),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER, GameAction.ButtonL),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER, GameAction.ButtonR),
        (SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START, GameAction.StartPause),
    ];

    private readonly bool mouseIsFinger;
    private readonly Func<Vector2, Vector2> toPicture;
    private readonly Key[] keys = new Key[(int)SDL_Scancode.SDL_SCANCODE_COUNT];
    private readonly List<Pad> pads = [];
    /// <summary>
    /// In the order in which they began. An ended finger stays here until Sample has reported its
    /// end.
    /// </summary>
    private readonly List<Finger> fingers = [];
    private SDL_Sensor* tilt;
    private Vector3 acceleration;
    /// <summary>
    /// Negative until the first MoveMouse, which keeps Sample from reporting a mouse that has not
    /// been seen yet.
    /// </summary>
    private Vector2 mouse = new(-1);
    private Key mouseButton;
    private int nextFinger;

    /// <summary>Down now, or pressed since the last step.</summary>
    private record struct Key(bool Down, bool Pressed)
    {
        public readonly bool Counts => Down || Pressed;
    }

    /// <summary>
    /// A class, so that what is changed through PadOf reaches the pad in the list. The handle
    /// belongs to this entry: AddPad opens it, and RemovePad or Dispose closes it.
    /// </summary>
    private sealed class Pad
    {
        public SDL_JoystickID Id;
        public SDL_Gamepad* Handle;
        public readonly Key[] Buttons = new Key[PadButtons.Length];
        public Vector2 Stick;
        public Key LeftTrigger;
        public Key RightTrigger;
    }

    /// <summary>
    /// Id is SDL's and may come again; Number is what the games see and is new for each touch. This
    /// is a value, so a changed copy must be written back into the list. Began and Ended may both
    /// be set.
    /// </summary>
    private record struct Finger(ulong Id, int Number, Vector2 Position, bool Began, bool Moved, bool Ended);

    /// <param name="toPicture">From a fraction of the window, y downwards, to a pixel of the picture, y upwards.</param>
    /// <param name="mouseIsFinger">The mouse counts as a finger in everything, to try the touch controls.</param>
    public MachineDevices(Func<Vector2, Vector2> toPicture, bool mouseIsFinger = false)
    {
        this.toPicture = toPicture;
        this.mouseIsFinger = mouseIsFinger;
    }

    /// <summary>Finds the tilt sensor, if there is one. Pads report by themselves.</summary>
    public void Open()
    {
        int count;
        SDL_SensorID* sensors = SDL_GetSensors(&count);
        // Stops at the first accelerometer that opens; if one fails, tilt stays null and the next
        // is tried. A second call opens nothing while tilt is set.
        for (int i = 0; sensors != null && i < count && tilt == null; i++)
        {
            if (SDL_GetSensorTypeForID(sensors[i]) == SDL_SensorType.SDL_SENSOR_ACCEL) tilt = SDL_OpenSensor(sensors[i]);
        }
        // The list from SDL_GetSensors belongs to the caller; SDL_free takes null as well.
        SDL_free(sensors);
    }

    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                // Repeats are dropped, or a key still held down would count as pressed again right
                // after LetGo. The length check keeps an unknown scancode out of the array.
                if (!e.key.repeat && (int)e.key.scancode < keys.Length) Set(ref keys[(int)e.key.scancode], e.key.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                AddPad(e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                RemovePad(e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                SetPadButton(e.gbutton.which, e.gbutton.Button, e.gbutton.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                SetPadAxis(e.gaxis.which, e.gaxis.Axis, e.gaxis.value);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                BeginFinger((ulong)e.tfinger.fingerID, new Vector2(e.tfinger.x, e.tfinger.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                MoveFinger((ulong)e.tfinger.fingerID, new Vector2(e.tfinger.x, e.tfinger.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                EndFinger((ulong)e.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_SENSOR_UPDATE:
                // At rest the sensor feels the push of the hand; the games expect the pull of the earth.
                acceleration = new Vector3(e.sensor.data[0], e.sensor.data[1], e.sensor.data[2]) / -Gravity;
                break;
        }
    }

    /// <param name="fraction">Of the window, y downwards.</param>
    public void MoveMouse(Vector2 fraction)
    {
        // Kept in finger mode too, because PressMouse begins the finger at this place. Without a
        // pressed button MoveFinger finds no open finger and does nothing.
        mouse = fraction;
        if (mouseIsFinger) MoveFinger(MouseFinger, fraction);
    }

    public void PressMouse(bool down)
    {
        Set(ref mouseButton, down);
        if (!mouseIsFinger) return;
        if (down) BeginFinger(MouseFinger, mouse);
        else EndFinger(MouseFinger);
    }

    /// <summary>A player who leaves the window lets go of everything.</summary>
    public void LetGo()
    {
        // This also drops presses that no step has seen yet. Fingers are only marked as ended, so
        // that the games still get an Ended touch for each; a late motion or lift of the same
        // finger then changes nothing.
        Array.Clear(keys);
        mouseButton = default;
        for (int i = 0; i < fingers.Count; i++) fingers[i] = fingers[i] with { Ended = true };
    }

    public void Sample(Devices.DeviceState state)
    {
        // A developer who tries the touch controls wants to see what a player without keyboard and pad sees.
        state.CountJoysticks((mouseIsFinger ? 0 : 1) + pads.Count);
        // Hints must not go on naming the buttons of a pad that is gone.
        if (pads.Count == 0) state.UseKeyboard();
        foreach (var binding in KeyBindings.All)
        {
            foreach (var key in binding.Keys)
            {
                if (!keys[(int)key].Counts) continue;
                state.Hold(binding.Action);
                state.UseKeyboard();
            }
        }
        if (keys[(int)SDL_Scancode.SDL_SCANCODE_ESCAPE].Counts) state.HoldBackKey();
        // Only after the bindings and Escape have been read, since both need the marks. Keys
        // without a binding are cleared too, so no old press lingers.
        for (int i = 0; i < keys.Length; i++) keys[i].Pressed = false;
        // Pads follow the keys: if both are used in one step, UsePad is called after UseKeyboard.
        foreach (var pad in pads) Sample(pad, state);
        SampleFingers(state);
        if (!mouseIsFinger && mouse.X >= 0) state.PointMouse(toPicture(mouse), mouseButton.Counts);
        mouseButton.Pressed = false;
        state.Accelerate(acceleration);
    }

    public void Dispose()
    {
        // Lists and pointers are emptied along with what they held, so a second call closes
        // nothing twice.
        foreach (var pad in pads) SDL_CloseGamepad(pad.Handle);
        pads.Clear();
        if (tilt != null) SDL_CloseSensor(tilt);
        tilt = null;
    }

    /// <summary>
    /// Pressed survives the release. Down and up between two steps give (true, true), then (false,
    /// true), which still counts; Sample clears the mark, and the next step sees nothing.
    /// </summary>
    private static void Set(ref Key key, bool down) => key = new Key(down, key.Pressed || down);

    private static void Sample(Pad pad, Devices.DeviceState state)
    {
        // Small drift must not make the hints switch to the pad: a stick at (0.1, 0.1) has length
        // 0.14 and does not count as use, though its values are still passed on below.
        bool used = pad.Stick.Length() > 0.2f;
        for (int i = 0; i < PadButtons.Length; i++)
        {
            if (pad.Buttons[i].Counts) Hold(PadButtons[i].Action);
            pad.Buttons[i].Pressed = false;
        }
        if (pad.LeftTrigger.Counts) Hold(GameAction.ButtonL);
        if (pad.RightTrigger.Counts) Hold(GameAction.ButtonR);
        pad.LeftTrigger.Pressed = pad.RightTrigger.Pressed = false;
        state.Move(GameAxis.LstickHorizontal, pad.Stick.X);
        state.Move(GameAxis.LstickVertical, pad.Stick.Y);
        if (used) state.UsePad();
        var raw = SDL_GetGamepadJoystick(pad.Handle);
        // Raw buttons are read as they are at this moment, not from events, so a press that ends
        // between two steps does not show here. If SDL reports -1 for a failure, the loop starts
        // at -2 and does not run.
        for (int i = Math.Min(SDL_GetNumJoystickButtons(raw), Devices.PadButtonCount) - 1; i >= 0; i--)
        {
            if (SDL_GetJoystickButton(raw, i)) state.HoldPadButton(i);
        }
        // Raw axes keep the device's own sign; only Stick.Y is turned.
        for (int i = Math.Min(SDL_GetNumJoystickAxes(raw), Devices.PadAxisCount) - 1; i >= 0; i--)
            state.MovePadAxis(i, MathF.Max(-1, SDL_GetJoystickAxis(raw, i) / 32767f));

        void Hold(GameAction action)
        {
            state.Hold(action);
            used = true;
        }
    }

    /// <summary>A finger begins in one step and ends in a later one, however short its visit.</summary>
    private void SampleFingers(Devices.DeviceState state)
    {
        for (int i = 0; i < fingers.Count; i++)
        {
            var finger = fingers[i];
            // Began goes before Ended: a finger put down and lifted between two steps reports
            // Began now, keeps its Ended mark, and reports Ended in the next step. Ended also goes
            // before Moved, and the touch carries the latest position in any case.
            var phase = finger.Began ? TouchPhase.Began
                : finger.Ended ? TouchPhase.Ended
                : finger.Moved ? TouchPhase.Moved
                : TouchPhase.Stationary;
            state.Touch(new Touch(finger.Number, toPicture(finger.Position), phase));
            // Stepping back by one makes up for the removal, or the next finger would be skipped
            // in this step.
            if (phase == TouchPhase.Ended) fingers.RemoveAt(i--);
            else fingers[i] = finger with { Began = false, Moved = false };
        }
    }

    private void BeginFinger(ulong id, Vector2 position) =>
        fingers.Add(new Finger(id, nextFinger++, position, Began: true, Moved: false, Ended: false));

    private void MoveFinger(ulong id, Vector2 position)
    {
        int i = IndexOf(id);
        if (i >= 0) fingers[i] = fingers[i] with { Position = position, Moved = true };
    }

    private void EndFinger(ulong id)
    {
        int i = IndexOf(id);
        if (i >= 0) fingers[i] = fingers[i] with { Ended = true };
    }

    /// <summary>The newest finger of that id: the same glass may use it again before the old one was sampled.</summary>
    private int IndexOf(ulong id)
    {
        // Searches from the end, where the newest are. If id 7 goes down, up and down again before
        // a step, there are two entries, and motion reaches only the second. An ended newest one
        // gives -1, so nothing changes it any more.
        for (int i = fingers.Count - 1; i >= 0; i--)
        {
            if (fingers[i].Id == id) return fingers[i].Ended ? -1 : i;
        }
        return -1;
    }

    private Pad? PadOf(SDL_JoystickID id)
    {
        foreach (var pad in pads)
        {
            if (pad.Id == id) return pad;
        }
        return null;
    }

    private void AddPad(SDL_JoystickID id)
    {
        // One entry and one handle per pad, however often it is announced, so that one close is
        // enough.
        if (PadOf(id) != null) return;
        var handle = SDL_OpenGamepad(id);
        // A pad that fails to open gets no entry, and its later events are ignored because PadOf
        // finds nothing.
        if (handle == null)
        {
            Log.Warning($"A pad cannot be used: {SDL_GetError()}");
            return;
        }
        pads.Add(new Pad { Id = id, Handle = handle });
    }

    private void RemovePad(SDL_JoystickID id)
    {
        if (PadOf(id) is not { } pad) return;
        SDL_CloseGamepad(pad.Handle);
        // What the pad still held goes with it, so the next Sample no longer reports those
        // buttons.
        pads.Remove(pad);
    }

    private void SetPadButton(SDL_JoystickID id, SDL_GamepadButton button, bool down)
    {
        if (PadOf(id) is not { } pad) return;
        for (int i = 0; i < PadButtons.Length; i++)
        {
            if (PadButtons[i].Button == button) Set(ref pad.Buttons[i], down);
        }
    }

    private void SetPadAxis(SDL_JoystickID id, SDL_GamepadAxis axis, short raw)
    {
        if (PadOf(id) is not { } pad) return;
        // A short reaches from -32768 to 32767: the lowest value would give about -1.00003, so it
        // is cut to -1.
        float value = MathF.Max(-1, raw / 32767f);
        switch (axis)
        {
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX:
                pad.Stick.X = value;
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY:
                // The pad counts downwards, the games upwards.
                pad.Stick.Y = -value;
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER:
                // Set is called only when the trigger crosses the point: 16383 is just below,
                // 16384 just above. Calling it for each motion would mark a held trigger as
                // pressed again, and it could then count for a step after its release.
                if (value > TriggerPoint != pad.LeftTrigger.Down) Set(ref pad.LeftTrigger, value > TriggerPoint);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER:
                if (value > TriggerPoint != pad.RightTrigger.Down) Set(ref pad.RightTrigger, value > TriggerPoint);
                break;
        }
    }
}
