/*
 * Plays a GameAction through keys, a virtual pad, the mouse or a finger, and steps the world so
 * that the game can react. Keys, mouse and finger go straight into the machine; the pad's button
 * is set in SDL and comes back as an event that Step polls. SitDown has to come before Do, as it
 * makes this machine the feed of Devices. Dispose takes that feed away again and removes the pad.
 */
using System.Numerics;
using SDL;
using Tarvik.Engine;
using static SDL.SDL3;

namespace Tarvik.Tests;

/// <summary>Somebody at the machine: what he does goes the way that a window's events and the pad library's go.</summary>
internal sealed unsafe class Player : IDisposable
{
    public enum Way
    {
        Keys,
        Pad,
        Mouse,
        Finger,
    }

    /// <summary>
    /// Indexed by the number of the GameAction, so the order here must follow that enum; an action
    /// numbered 8 or more would throw.
    /// </summary>
    private static readonly SDL_GamepadButton[] PadButtons =
    [
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST, SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START,
    ];

    private readonly MachineDevices machine = new(static fraction => fraction * new Vector2(Display.Width, Display.Height));
    private readonly SDL_JoystickID id;
    private readonly SDL_Joystick* pad;

    public Player()
    {
        // Other tests leave a window without focus behind, for which no button would count.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        Assert.True(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD), SDL_GetError());
        // SDL checks the version field against the size of the struct. Fifteen buttons reach up to
        // index 14, the right direction of the pad, which is the highest in PadButtons.
        var kind = new SDL_VirtualJoystickDesc { version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD, naxes = 6, nbuttons = 15 };
        id = SDL_AttachVirtualJoystick(&kind);
        pad = SDL_OpenJoystick(id);
    }

    public void SitDown() => Devices.Feed = machine;

    /// <param name="at">Where a pointer goes, in pixels of the picture.</param>
    public void Do(Way way, GameAction action, Vector2 at)
    {
        var fraction = at / new Vector2(Display.Width, Display.Height);
        switch (way)
        {
            case Way.Keys:
                Key(action, true);
                Step(3);
                Key(action, false);
                break;
            case Way.Pad:
                // This only sets a state; the event comes when Step pumps. The release below is
                // therefore delivered by the Step after the switch.
                SDL_SetJoystickVirtualButton(pad, (int)PadButtons[(int)action], true);
                Step(3);
                SDL_SetJoystickVirtualButton(pad, (int)PadButtons[(int)action], false);
                break;
            case Way.Mouse:
                // From somewhere else: what only waits for a pointer comes when one moves.
                machine.MoveMouse(fraction * 0.9f);
                Step(1);
                machine.MoveMouse(fraction);
                Step(3);
                machine.PressMouse(true);
                Step(3);
                machine.PressMouse(false);
                break;
            case Way.Finger:
                Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, fraction);
                Step(3);
                Finger(SDL_EventType.SDL_EVENT_FINGER_UP, fraction);
                break;
        }
        Step(3);
    }

    private void Step(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Input is drained before the world steps, so that a step sees what was done ahead of
            // it.
            SDL_PumpEvents();
            SDL_Event e;
            while (SDL_PollEvent(&e)) machine.Handle(e);
            World.Step();
        }
    }

    private void Key(GameAction action, bool down)
    {
        // The first key of the first binding stands for the action; an action without a binding
        // throws.
        var key = Array.Find(KeyBindings.All, binding => binding.Action == action).Keys[0];
        machine.Handle(new SDL_Event { key = new SDL_KeyboardEvent { type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP, scancode = key, down = down } });
    }

    /// <summary>
    /// SDL gives touches as fractions of the window, so no pixels are needed. Both events carry the
    /// same finger number, which ties the lifting to the touch.
    /// </summary>
    private void Finger(SDL_EventType what, Vector2 at) =>
        machine.Handle(
            new SDL_Event { tfinger = new SDL_TouchFingerEvent { type = what, fingerID = (SDL_FingerID)1, x = at.X, y = at.Y } });

    public void Dispose()
    {
        // The feed goes first, so that Devices does not keep a disposed machine.
        Devices.Feed = null;
        SDL_CloseJoystick(pad);
        SDL_DetachVirtualJoystick(id);
        SDL_PumpEvents();
        machine.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }
}
