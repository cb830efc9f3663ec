namespace Tarvik.Engine;

/// <summary>Moves the nodes of a model by its named clips.</summary>
public sealed class ClipPlayer(ClipData[] clips) : Component
{
    public IReadOnlyList<ClipData> Clips { get; } = clips;

    internal static void StepAll()
    {
    }
}
