using System.Reflection;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What the engine must know of the games before the first scene: to be called once by every host and test.</summary>
public static class GameSetup
{
    /// <summary>What the application starts with.</summary>
    public const string FirstScene = LogoScene.Name;

    /// <summary>Behind all other late callbacks: controllers still add sprites in theirs.</summary>
    private const int SpritesLast = 1000;

    /// <summary>All rooms of the house that play, with the engine below them.</summary>
    public static readonly Assembly[] Assemblies =
    [
        typeof(Tarvik1Scene).Assembly, typeof(Tarvik2Scene).Assembly, typeof(LogoScene).Assembly, typeof(SpriteRenderer).Assembly, typeof(World).Assembly,
    ];

    private static Task? compiling;

    public static void Register()
    {
        TriggerLayers.Register();
        StepOrder.Set<SpriteRenderer>(late: SpritesLast);
        LogoScene.Register();
        PressToStartScene.Register(() => CompileAhead());
        FrontEndScene.Register();
        Tarvik1Scene.Register();
        Tarvik2Scene.Register();
        ClosingScript.RunOnStart();
    }

    /// <summary>
    /// Has the games' code compiled in the background, once. Not before the first picture, which would come later for it; done
    /// before anybody has found his way through the menus.
    /// </summary>
    public static Task CompileAhead() => compiling ??= FirstUse.Compile(Assemblies);
}
