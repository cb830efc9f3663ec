namespace Tarvik;

/// <summary>The stages in space.</summary>
public static partial class level0script
{
    /// <param name="sublevel">0 to 3.</param>
    public static void init(int sublevel) => GameController.pathManager = new LevelPathManager(GameController.GCO.pathLevel0, 1);
}
