namespace Tarvik.Engine;

/// <summary>The ears of a canvas: while it is disabled, no finger or mouse reaches the canvas's buttons.</summary>
public sealed class Raycaster : Component
{
}
