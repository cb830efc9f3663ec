namespace Tarvik;

/// <summary>Hit spheres, shields, lights and explosions.</summary>
internal static class EffectTemplates
{
    public static void Register()
    {
    }
}
