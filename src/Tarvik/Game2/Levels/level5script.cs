namespace Tarvik;

/// <summary>Builds the last world.</summary>
public static partial class level5script
{
    public static void init() => GameController.pathManager = new LevelPathManager(GameController.GCO.pathLevel5, 1);

    /// <summary>Wakes what stands ahead of the robot.</summary>
    public static void WakeUpStaticLevel()
    {
    }

    /// <summary>Wakes what belongs to a ground section.</summary>
    public static void WakeUpGroundLevel(int ground)
    {
    }
}
