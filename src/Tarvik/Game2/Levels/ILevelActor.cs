namespace Tarvik;

/// <summary>What stands on a level and does something there. It sits on the root of its template.</summary>
public interface ILevelActor
{
    /// <param name="record">Its row in the level's table.</param>
    /// <param name="debris">The pieces that it bursts into, or -1.</param>
    void Init(int record, int debris);
}
