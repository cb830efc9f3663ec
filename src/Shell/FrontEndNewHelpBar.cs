/*
 * Hands the generic hint bar the renderer that FrontEndController stores in its Start.
 */
namespace Tarvik;

/// <summary>The front end's hint bar.</summary>
public abstract class FrontEndNewHelpBar : NewHelpBar<FrontEndNewHelpBar>, IHelpBarScene
{
    public static SpriteRenderer? Renderer => FrontEndController.SpriteHelpFont;

    public static bool EndsByItself => true;
}
