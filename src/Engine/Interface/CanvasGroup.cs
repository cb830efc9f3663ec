namespace Tarvik.Engine;

/// <summary>Fades an object of a canvas with everything below it.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>At 0 nothing of it is drawn, but its buttons still take presses.</summary>
    public float Alpha { get; set; } = 1;
}
