namespace Tarvik;

/// <summary>Game one's tutorial: the controls, then the display and the pick-ups.</summary>
public abstract class Tarvik1TutoScript : TutorialScreen<Tarvik1TutoScript>, ITutorialScreen, ITarvik1Screen
{
    static string? ITutorialScreen.PictureOf(byte page, string controls) => page switch
    {
        0 => "tvk1tuto1-" + controls,
        1 => "tvk1tuto2",
        _ => null,
    };

    static SpriteRenderer ITutorialScreen.Begin()
    {
        Tarvik1Screen.Begin(-0.5f);
        Tvk1NewHelpBar.start(3600, 80);
        return Tarvik1Screen.AddForPictures(quads: 32);
    }

    static void ITutorialScreen.ClearHints() => Tvk1NewHelpBar.clear();

    static void ITutorialScreen.End(SpriteRenderer? renderer) => Tarvik1Screen.EndQuietly(renderer);
}
