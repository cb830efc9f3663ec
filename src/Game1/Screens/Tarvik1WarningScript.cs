using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>Pages of game one's story: one before each level, and one after each boss, where the player's robot has its say.</summary>
public static class Tarvik1WarningScript
{
    /// <summary>Pages after a level follow the six before them.</summary>
    private const int FirstStory = 6;

    /// <summary>The dive into the sea looks different for each robot.</summary>
    private const int Dive = 4;

    private static readonly string[] Dives = ["tvk1plongea", "tvk1plongeb", "tvk1plongec"];

    /// <summary>By level: the picture before it, and the number of its boss; the fourth has none.</summary>
    private static readonly (string Episode, int Boss)[] Levels =
    [
        ("tvk1episode1", 1), ("tvk1episode2", 2), ("tvk1episode3", 3), ("tvk1episode4", 0), ("", 4), ("tvk1episode5", 5),
    ];

    // The pictures of a story in the order in which they are registered; each is drawn in the list of the same number, over the one before.
    private const int Place = 0;
    private const int Hero = 1;
    private const int Story = 2;

    private static SpriteRendererTarvik1? SpriteTitle;
    private static int CurrentMode;

    /// <summary>How far the robot and the text have faded in.</summary>
    private static float Cpt;
    private static float Xscreen;

    private static bool HasStory => CurrentMode >= FirstStory && SpriteTitle!.drawData.Length > Story;

    public static void init_show_level() => init(GV.J_Level);

    public static void init_show_epilogue() => init(GV.J_Level + FirstStory);

    public static void init(int mode)
    {
        Tarvik1Screen.Begin(-0.5f);
        CurrentMode = mode;
        Cpt = 0;
        Xscreen = -640;
        SpriteTitle = Tarvik1Screen.AddForPictures(quads: 32);
        int level = mode % FirstStory, robot = Math.Clamp(GV.J_Perso, 0, 2);
        if (mode < FirstStory)
        {
            SpriteTitle.AddPicture(tvk1episode1TextureInfo.textureInfo, level == Dive ? Dives[robot] : Levels[level].Episode);
        }
        else if (Levels[level].Boss is > 0 and var boss)
        {
            SpriteTitle.AddPicture(tvk1episode1TextureInfo.textureInfo, $"tvk1boss0{boss}");
            SpriteTitle.AddPicture(tvk1hero1TextureInfo.textureInfo, $"tvk1hero{robot + 1}");
            SpriteTitle.AddPicture(tvk1text1TextureInfo.textureInfo, $"tvk1text{boss}");
        }
        else
        {
            // A page without pictures still has its bars.
            SpriteTitle.AddInfo();
        }
        Tvk1NewHelpBar.add(BUTTON.A, ":next");
        Tvk1NewHelpBar.start(3600, 80);
    }

    public static void update(float tf)
    {
        var sprite = SpriteTitle!;
        sprite.renderParamsIdx = Place;
        if (sprite.drawData.Length > 0) sprite.InsertSCRFullScreen(Place);
        PageDrawing.DrawCinemaBars(sprite);
        if (HasStory) DrawStory(sprite, tf);
        if ((runjoy() & TheJoyScript.JOY_A) != 0 && VblCounter_Display > 30) SkipWarning();
    }

    public static void SkipWarning()
    {
        if (!LeavePhase(1)) return;
        Tvk1NewHelpBar.stop();
        Tarvik1Screen.PlayConfirm();
    }

    public static void free()
    {
        Tarvik1Screen.EndQuietly(SpriteTitle);
        SpriteTitle = null;
    }

    private static void DrawStory(SpriteRendererTarvik1 sprite, float tf)
    {
        Xscreen -= Xscreen * Math.Clamp(2 * tf, 0, 1);
        Cpt = MathF.Min(1, Cpt + tf);
        var color = new Color(1, 1, 1, Cpt);
        sprite.renderParamsIdx = Hero;
        sprite.InsertSCR(new Vector3(Xscreen, -50, 1), color, 1, 1.2f, Hero);
        sprite.renderParamsIdx = Story;
        sprite.InsertSCR(new Vector3(200, 20, 1), color, Story);
    }
}
