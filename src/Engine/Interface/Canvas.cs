namespace Tarvik.Engine;

/// <summary>Rectangles, pictures and buttons drawn over the finished picture.</summary>
public sealed class Canvas : Component
{
    internal static void StepPointers()
    {
    }
}
