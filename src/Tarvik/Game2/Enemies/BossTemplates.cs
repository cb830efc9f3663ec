namespace Tarvik;

/// <summary>The five bosses.</summary>
internal static class BossTemplates
{
    public static void Register()
    {
    }
}
