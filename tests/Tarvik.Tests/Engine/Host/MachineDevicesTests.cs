/*
 * Checks how SDL events become the game's input, by passing them to one MachineDevices that is set
 * as Devices.Feed, running World.Step and then reading Devices. Events take effect at the next
 * step, so each test handles first, steps second and asserts last. World and Devices are static,
 * so the constructor clears the world and Dispose takes the feed away again.
 */
using SDL;
using Tarvik.Engine;

namespace Tarvik.Tests;

public sealed class MachineDevicesTests : IDisposable
{
    /// <summary>
    /// Turns a finger's place on the glass, given as a fraction, into a position: x 0.25 is read
    /// back as 25.
    /// </summary>
    private readonly MachineDevices machine = new(fraction => fraction * 100);

    public MachineDevicesTests()
    {
        World.Clear(survivorsToo: true);
        Devices.Feed = machine;
    }

    public void Dispose() => Devices.Feed = null;

    private void Key(SDL_Scancode key, bool down)
    {
        var e = new SDL_Event { key = new SDL_KeyboardEvent { type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP, scancode = key, down = down } };
        machine.Handle(e);
    }

    private void Finger(SDL_EventType what, float x)
    {
        // The finger number is the same in each call, which lets a test reuse it for a second
        // finger.
        var e = new SDL_Event { tfinger = new SDL_TouchFingerEvent { type = what, fingerID = (SDL_FingerID)3, x = x, y = 0.5f } };
        machine.Handle(e);
    }

    [Fact]
    public void AKeyTappedBetweenTwoStepsCountsForOneStepAndAsAPad()
    {
        // Press and release both come before the first step, yet the step must still see the key
        // held; only the second finds it up. Escape gets no release, so it stays held until LetGo.
        Key(SDL_Scancode.SDL_SCANCODE_SPACE, true);
        Key(SDL_Scancode.SDL_SCANCODE_SPACE, false);
        Key(SDL_Scancode.SDL_SCANCODE_ESCAPE, true);
        World.Step();
        Assert.True(Devices.IsHeld(GameAction.ButtonA));
        Assert.Equal(InputSource.Joystick, Devices.SourceOf(GameAction.ButtonA));
        Assert.True(Devices.BackKeyHeld);
        World.Step();
        Assert.False(Devices.IsHeld(GameAction.ButtonA));
        Assert.True(Devices.BackKeyHeld);
        machine.LetGo();
        World.Step();
        Assert.False(Devices.BackKeyHeld);
    }

    [Fact]
    public void AFingersShortVisitStillBeginsAndEnds()
    {
        Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.25f);
        Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 0.25f);
        // The glass gives the same number to the next finger at once.
        Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.75f);
        World.Step();
        // The first finger's end is held back for a step so that its beginning can be seen. It
        // ends at 25 in the next step, while the second finger, with the same number, has already
        // moved from 75 to 50.
        Assert.Equal([(25f, TouchPhase.Began), (75f, TouchPhase.Began)], Devices.Touches.Select(t => (t.Position.X, t.Phase)));
        Finger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 0.5f);
        World.Step();
        Assert.Equal([(25f, TouchPhase.Ended), (50f, TouchPhase.Moved)], Devices.Touches.Select(t => (t.Position.X, t.Phase)));
        World.Step();
        Assert.Equal([(50f, TouchPhase.Stationary)], Devices.Touches.Select(t => (t.Position.X, t.Phase)));
    }

    /// <summary>A pad that the system believes to be real, plugged in and out while the game runs.</summary>
    [Fact]
    public unsafe void PadsComeAndGo()
    {
        // Other tests leave a window without focus behind, for which no button would count.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        Assert.True(SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD), SDL3.SDL_GetError());
        try
        {
            // SDL expects the size of the structure in the version field.
            var pad = new SDL_VirtualJoystickDesc { version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD, naxes = 6, nbuttons = 15 };
            var id = SDL3.SDL_AttachVirtualJoystick(&pad);
            Step();
            // Without a pad the count is 1, as the end of the test shows, so 2 means that the pad
            // has arrived.
            Assert.Equal(2, Devices.JoystickCount);

            var joystick = SDL3.SDL_OpenJoystick(id);
            // SDL counts a stick's vertical axis downwards, so its lowest value is fully up and
            // reads as 1 below.
            SDL3.SDL_SetJoystickVirtualAxis(joystick, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, short.MinValue);
            SDL3.SDL_SetJoystickVirtualAxis(joystick, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER, short.MaxValue);
            SDL3.SDL_SetJoystickVirtualButton(joystick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST, true);
            Step();
            Assert.Equal(1, Devices.Axis(GameAxis.LstickVertical));
            Assert.Equal("ButtonX ButtonR", string.Join(" ", Enum.GetValues<GameAction>().Where(Devices.IsHeld)));
            Assert.False(Devices.KeyboardIsInUse);

            SDL3.SDL_CloseJoystick(joystick);
            SDL3.SDL_DetachVirtualJoystick(id);
            Step();
            Assert.Equal((1, 0f), (Devices.JoystickCount, Devices.Axis(GameAxis.LstickVertical)));
            Assert.True(Devices.KeyboardIsInUse);
        }
        finally
        {
            // The machine goes before the gamepad subsystem that it uses is shut down, also when
            // an assertion fails.
            machine.Dispose();
            SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
        }

        void Step()
        {
            // The queue is emptied before the world steps, so the step sees all that SDL has to
            // report.
            SDL3.SDL_PumpEvents();
            SDL_Event e;
            while (SDL3.SDL_PollEvent(&e)) machine.Handle(e);
            World.Step();
        }
    }

    /// <summary>
    /// The picture stays 16 to 10 and centred. At 1920 by 1080 it is 1080 * 1.6 = 1728 wide,
    /// leaving 96 on each side; at 900 by 900 the height 562.5 is cut to 562. Even the smallest
    /// window keeps a picture of one pixel.
    /// </summary>
    [Theory]
    [InlineData(1280, 800, 0, 0, 1280, 800)]
    [InlineData(1920, 1080, 96, 0, 1728, 1080)]
    [InlineData(900, 900, 0, 169, 900, 562)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void ThePictureKeepsItsShapeInEveryWindow(int width, int height, int x, int y, int w, int h) =>
        Assert.Equal((x, y, w, h), GameWindow.Letterbox(width, height));
}
