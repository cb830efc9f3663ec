/*
 * Shows one picture, picked by number, until the player presses A or back. init_warning loads it,
 * update_warning draws it and watches the buttons, and free_warning destroys the renderer.
 */
using static Tarvik.GameController;
using static Tarvik.SpriteRenderer.Blending;

namespace Tarvik;

/// <summary>The picture before a level.</summary>
public static class WarningScript
{
    /// <summary>A press that comes sooner was meant for the page before.</summary>
    private const int LeastFrames = 31;

    private static SpriteRendererOstrel? SpriteTitle;

    public static void init_show_level(int level) => init_warning(level);

    public static void init_warning(int mode)
    {
        Tarvik2Screen.Begin(50);
        SpriteTitle = Tarvik2Screen.Add(128, new(Alpha, 4000, true), new(NoTextureAlpha, 4001, true), new(NoTextureAlpha, 3999, true));
        // A number without a picture still gets a page: it stays empty, and update_warning draws
        // nothing.
        if (PictureOf(mode) is { } picture) SpriteTitle.AddPicture(level0ATextureInfo.textureInfo, picture);
        else SpriteTitle.AddInfo();
    }

    public static void update_warning()
    {
        if (SpriteTitle!.drawData.Length > 0) SpriteTitle.InsertSCRFullScreen(0);
        uint held = runjoy();
        if (VblCounter_Display <= LeastFrames) return;
        // The single | calls WantsBack even when A is down, so a back press is used up too.
        if ((held & TheJoyScript.JOY_A) != 0 | Tarvik2Screen.WantsBack()) SkipWarning();
    }

    public static void SkipWarning()
    {
        // The sound plays only if LeavePhase agrees, not at every further press.
        if (LeavePhase()) Tarvik2Screen.PlayConfirm();
    }

    public static void free_warning()
    {
        Tarvik2Screen.End(SpriteTitle);
        SpriteTitle = null;
    }

    /// <summary>
    /// Tens map to their level, so 20 gives level2, and 102 gives tuto3.
    /// </summary>
    private static string? PictureOf(int level) => level switch
    {
        0 => "level0A",
        1 => "level0B",
        2 => "level0C",
        3 => "level0D",
        10 or 20 or 30 or 40 or 50 => $"level{level / 10}",
        100 or 101 or 102 or 103 => $"tuto{level - 99}",
        _ => null,
    };
}
