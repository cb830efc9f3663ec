namespace Tarvik;

/// <summary>Builds the snow.</summary>
public static partial class level2script
{
    public static void init() => GameController.pathManager = new LevelPathManager(GameController.GCO.pathLevel2, 1);

    /// <summary>Wakes what stands ahead of the robot.</summary>
    public static void WakeUpStaticLevel()
    {
    }

    /// <summary>Wakes what belongs to a ground section.</summary>
    public static void WakeUpGroundLevel(int ground)
    {
    }
}
