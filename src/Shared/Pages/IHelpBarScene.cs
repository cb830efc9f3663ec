namespace Tarvik;

/// <summary>What a hint bar needs to know of its scene.</summary>
public interface IHelpBarScene
{
    static abstract SpriteRenderer? Renderer { get; }

    /// <summary>Whether the bar goes by itself when its time is over.</summary>
    static abstract bool EndsByItself { get; }
}
