/*
 * Gives the shared tutorial screen game two's pictures, hint bar and way out. Begin sets up the
 * page and its sprite lists, PictureOf names each picture, and End stops the hints before the
 * renderer is destroyed.
 */
using static Tarvik.SpriteRenderer.Blending;

namespace Tarvik;

/// <summary>Game two's tutorial: three pages of controls, then the display.</summary>
public abstract class TutoScript : TutorialScreen<TutoScript>, ITutorialScreen, ITarvik2Screen
{
    /// <summary>
    /// Pages count from 0, so page 0 shows tvk2-tuto1 with the controls' name added. Page 3 is the
    /// same for all controls, and null means there is no such page.
    /// </summary>
    static string? ITutorialScreen.PictureOf(byte page, string controls) => page switch
    {
        < 3 => $"tvk2-tuto{page + 1}-{controls}",
        3 => "tuto4",
        _ => null,
    };

    static SpriteRenderer ITutorialScreen.Begin()
    {
        Tarvik2Screen.Begin(50);
        Tvk2NewHelpBar.start(3600, 80);
        return Tarvik2Screen.Add(
            32, new(Alpha, 4000, true), new(Alpha, 4001, true), new(Alpha, 4002, true), new(NoTextureAlpha, 4003, true));
    }

    /// <summary>The back key leaves out the pages that are still to come.</summary>
    static bool IScreen.AsksToLeave(float tf)
    {
        if (!Tarvik2Screen.WantsBack()) return false;
        // Set before the page agrees to leave, so that leaving leads to the title.
        GameController.NextPhase = GameController.PHASE_GAME.PHASE_title;
        return true;
    }

    static int ITutorialScreen.MostFrames => 210000;

    static void ITutorialScreen.ClearHints() => Tvk2NewHelpBar.clear();

    static void ITutorialScreen.End(SpriteRenderer? renderer)
    {
        Tvk2NewHelpBar.stop();
        Tarvik2Screen.End(renderer);
    }
}
