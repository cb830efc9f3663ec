using System.Numerics;

namespace Tarvik.Content.Game2;

/// <summary>A piece of scenery on the ground.</summary>
/// <param name="Turn">About y, in degrees.</param>
/// <param name="Up">Its foot above the ground, or below it.</param>
/// <param name="Height">Where it hangs, if it doesn't stand.</param>
public readonly record struct Standing(string Piece, Vector2 At, float Turn = 0, float Scale = 1, float Up = 0, float? Height = null);
