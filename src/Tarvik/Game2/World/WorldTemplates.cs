namespace Tarvik;

/// <summary>What stands on the levels: scenery, turrets, gates, rings.</summary>
internal static class WorldTemplates
{
    public static void Register()
    {
    }
}
