using Tarvik.Engine;

namespace Tarvik;

/// <summary>Whatever stands on a level by a record of its table, and is woken when the robot comes near.</summary>
public abstract class LevelActor : Component, IActor
{
    /// <summary>The level calls it right after it has activated the object.</summary>
    /// <param name="idx">Row of its record.</param>
    /// <param name="deb">What it bursts into, or -1.</param>
    public abstract void Init(int idx, int deb);
}
