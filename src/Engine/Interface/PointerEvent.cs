using System.Numerics;

namespace Tarvik.Engine;

public enum PointerEventKind : byte
{
    Down,

    /// <summary>Comes to whatever heard the press, wherever the finger is lifted.</summary>
    Up,

    /// <summary>Pressed and released on the same button.</summary>
    Click,

    /// <summary>The mouse moves over it.</summary>
    Move,
}

/// <summary>What a press tells its handlers.</summary>
/// <param name="Finger">As in <see cref="Touch"/>; <see cref="Mouse"/> for the mouse.</param>
/// <param name="Position">In pixels of the picture.</param>
public readonly record struct PointerEvent(PointerEventKind Kind, int Finger, Vector2 Position)
{
    public const int Mouse = -1;
}
