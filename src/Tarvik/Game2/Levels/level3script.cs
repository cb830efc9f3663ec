namespace Tarvik;

/// <summary>Builds the desert.</summary>
public static partial class level3script
{
    public static void init() => GameController.pathManager = new LevelPathManager(GameController.GCO.pathLevel3, 1);

    /// <summary>Wakes what stands ahead of the robot.</summary>
    public static void WakeUpStaticLevel()
    {
    }

    /// <summary>Wakes what belongs to a ground section.</summary>
    public static void WakeUpGroundLevel(int ground)
    {
    }
}
