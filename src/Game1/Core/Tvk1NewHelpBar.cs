namespace Tarvik;

/// <summary>Game one's hint bar: it stays until it is stopped.</summary>
public abstract class Tvk1NewHelpBar : NewHelpBar<Tvk1NewHelpBar>, IHelpBarScene
{
    public static SpriteRenderer? Renderer => Tarvik1GameController.SpriteHelpFont;

    public static bool EndsByItself => false;
}
