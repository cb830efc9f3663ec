namespace Tarvik;

/// <summary>A kind of thing that stands on a level; its number is its place in the level's list.</summary>
/// <param name="Template">What it is made from.</param>
/// <param name="Debris">Into how many pieces it bursts; 0 it doesn't.</param>
/// <param name="IsGrounded">Stands on the ground, wherever that is.</param>
/// <param name="IsBarrel">Woken by its ground section instead of on the way.</param>
internal readonly record struct LevelKind(string Template, int Debris = 0, bool IsGrounded = false, bool IsBarrel = false);
