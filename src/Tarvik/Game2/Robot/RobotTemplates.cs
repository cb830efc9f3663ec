namespace Tarvik;

/// <summary>The robots with their armour and rifles, their mounts and pick-ups.</summary>
internal static class RobotTemplates
{
    public static void Register()
    {
    }
}
