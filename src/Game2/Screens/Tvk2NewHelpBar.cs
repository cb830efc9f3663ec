namespace Tarvik;

/// <summary>Game two's hint bar: it stays until it is stopped.</summary>
public abstract class Tvk2NewHelpBar : NewHelpBar<Tvk2NewHelpBar>, IHelpBarScene
{
    public static SpriteRenderer? Renderer => GameController.SpriteHelpFont;

    public static bool EndsByItself => false;
}
