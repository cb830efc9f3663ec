namespace Tarvik;

/// <summary>The display of play. All its places are on the screen of 1280 × 800.</summary>
public sealed partial class GameController
{
    /// <summary>Draws the hint bar.</summary>
    public static SpriteRendererOstrel? SpriteHelpFont { get; private set; }

    /// <summary>Makes the renderer of displays, menus and fades anew for a screen: -1 boxes only, 1000 menus, else the level.</summary>
    public static void PreInstallSpriteOverlay(int mode) => throw new NotImplementedException();

    /// <summary>Once a scene: the renderer of the hint bar.</summary>
    public static void PreInstallSpriteHelpFont() => throw new NotImplementedException();

    /// <summary>The hints for a way to move: 1 flight, 4 on foot, 2 riding; -1 the last one again.</summary>
    public static void SetHelpBar(int mode) => throw new NotImplementedException();

    public static void Affiche_Overlay(float tf) => throw new NotImplementedException();

    /// <summary>Bands above and below, and the name of whoever is presented.</summary>
    public static void Affiche_Overlay_Cinema(float tf) => throw new NotImplementedException();

    public static void Affiche_BackgroundSuperWeapon() => throw new NotImplementedException();
}
