namespace Tarvik;

/// <summary>The army: flyers and fighters on the ground.</summary>
internal static class EnemyTemplates
{
    public static void Register()
    {
    }
}
