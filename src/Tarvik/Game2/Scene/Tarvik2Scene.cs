/*
 * Registers game two from one call: the order first, then the template groups, and the page's
 * scene last.
 */
namespace Tarvik;

/// <summary>Game two's scene.</summary>
internal static class Tarvik2Scene
{
    /// <summary>
    /// Tarvik2Page writes out the same text, so change both together.
    /// </summary>
    public const string Name = "tarvik2";

    public static void Register()
    {
        Tarvik2Order.Register();
        EffectTemplates.Register();
        ShotTemplates.Register();
        RobotTemplates.Register();
        WorldTemplates.Register();
        EnemyTemplates.Register();
        BossTemplates.Register();
        LevelTemplates.Register();
        Tarvik2Page.Register();
    }
}
