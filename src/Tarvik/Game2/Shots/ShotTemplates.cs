namespace Tarvik;

/// <summary>Whatever is fired, thrown or dropped.</summary>
internal static class ShotTemplates
{
    public static void Register()
    {
    }
}
