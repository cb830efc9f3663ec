namespace Tarvik;

/// <summary>Skies, weather and the large pieces of the levels.</summary>
internal static class LevelTemplates
{
    public static void Register()
    {
    }
}
