using SDL;
using static SDL.SDL_Scancode;

namespace Tarvik.Engine;

/// <summary>Which keys do what, by their place on the keyboard, and what hints call them.</summary>
public static class KeyBindings
{
    /// <param name="Name">The key that hints and control pictures show.</param>
    public readonly record struct Binding(GameAction Action, string Name, SDL_Scancode[] Keys);

    // One hand steers on either side: arrows with the left hand's keys, or WASD with J to L.
    public static readonly Binding[] All =
    [
        new(GameAction.Left, "LEFT", [SDL_SCANCODE_LEFT, SDL_SCANCODE_A]),
        new(GameAction.Right, "RIGHT", [SDL_SCANCODE_RIGHT, SDL_SCANCODE_D]),
        new(GameAction.Up, "UP", [SDL_SCANCODE_UP, SDL_SCANCODE_W]),
        new(GameAction.Down, "DOWN", [SDL_SCANCODE_DOWN, SDL_SCANCODE_S]),
        new(GameAction.ButtonA, "SPACE", [SDL_SCANCODE_SPACE, SDL_SCANCODE_J, SDL_SCANCODE_RETURN, SDL_SCANCODE_KP_ENTER]),
        new(GameAction.ButtonB, "F", [SDL_SCANCODE_F, SDL_SCANCODE_K, SDL_SCANCODE_BACKSPACE]),
        new(GameAction.ButtonX, "G", [SDL_SCANCODE_G, SDL_SCANCODE_L]),
        new(GameAction.ButtonL, "Q", [SDL_SCANCODE_Q, SDL_SCANCODE_U]),
        new(GameAction.ButtonR, "E", [SDL_SCANCODE_E, SDL_SCANCODE_I]),
        new(GameAction.StartPause, "P", [SDL_SCANCODE_P, SDL_SCANCODE_TAB]),
    ];

    public static string NameOf(GameAction action) => Array.Find(All, b => b.Action == action).Name;
}
