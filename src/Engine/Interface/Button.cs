using System.Numerics;

namespace Tarvik.Engine;

/// <summary>The sprites that a button puts on its picture; a missing one leaves the picture's own.</summary>
public readonly record struct SpriteSwap(Sprite? Highlighted, Sprite? Pressed, Sprite? Selected, Sprite? Disabled);

/// <summary>One thing to do when a button hears something.</summary>
public readonly record struct PointerEntry(PointerEventKind Kind, Action<PointerEvent> Callback);

/// <summary>A part of a canvas that can be pressed.</summary>
public class Button : Graphic
{
    /// <summary>Called in their order; code adds what it wants done.</summary>
    public List<PointerEntry> Entries { get; } = [];

    public SpriteSwap Sprites { get; set; }

    /// <summary>A button that is not interactable shows its disabled sprite and takes no press.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Held for the player as long as a finger is on it, as a pad's button would be.</summary>
    public GameAction? Action { get; set; }

    /// <summary>A finger or the mouse holds it down.</summary>
    public bool IsPressed { get; internal set; }

    /// <summary>The mouse is over it.</summary>
    public bool IsHighlighted { get; internal set; }

    /// <summary>The mouse presses menus; what steers the game is for fingers.</summary>
    internal virtual bool IsForFingersOnly => Action != null;

    public void Add(PointerEventKind kind, Action<PointerEvent> callback) => Entries.Add(new PointerEntry(kind, callback));

    /// <summary>What the picture on the same object shows now, given its own sprite.</summary>
    internal Sprite? SpriteOver(Sprite? own) =>
        (!Interactable ? Sprites.Disabled : IsPressed ? Sprites.Pressed : IsHighlighted ? Sprites.Highlighted : null) ?? own;

    internal void Raise(PointerEvent what)
    {
        // A handler may add entries or end the whole screen.
        for (int i = 0; i < Entries.Count && IsAlive; i++)
        {
            if (Entries[i].Kind == what.Kind) Entries[i].Callback(what);
        }
    }

    /// <summary>Called once a step while a finger holds it, the first time included.</summary>
    internal virtual void Hold(Vector2 pixel, Devices.DeviceState hands)
    {
        if (Action is { } action) hands.Hold(action, InputSource.Custom);
    }

    internal virtual void Release()
    {
    }
}
