namespace Tarvik;

/// <summary>Builds the lava.</summary>
public static partial class level4script
{
    public static void init() => GameController.pathManager = new LevelPathManager(GameController.GCO.pathLevel4, 1);

    /// <summary>Wakes what stands ahead of the robot.</summary>
    public static void WakeUpStaticLevel()
    {
    }

    /// <summary>Wakes what belongs to a ground section.</summary>
    public static void WakeUpGroundLevel(int ground)
    {
    }
}
