using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite;

namespace Tarvik;

/// <summary>The chooser: one game at a time over its background; left and right switch, A confirms.</summary>
public static class FrontEndScript
{
    private const int Browsing = 0;
    private const int Confirmed = 1;

    // Draw lists of the front end's overlay, from the back to the front.
    private const int Background = 0;
    private const int Back = 1;
    private const int Middle = 2;
    private const int Front = 3;
    private const int Titles = 4;
    private const int Shade = 5;

    /// <summary>How bright the background must be before the player can switch again.</summary>
    private const float InputOpens = 0.2f;

    /// <summary>Where robots stand: far below the screen, so that they are seen from the waist up.</summary>
    private const float Floor = 1200;

    /// <summary>A title that drops in comes from this far above.</summary>
    private const float DropHeight = 300;

    private static readonly Vector3[] ShadeCorners = new Vector3[4];
    private static readonly Color[] ShadeColors = new Color[4];

    /// <summary>The figures of each game: draw list, sprite, place, and how far from it they come in.</summary>
    private static readonly (int List, SPRfrontend Sprite, float X, float Y, float From)[][] Figures =
    [
        [
            (Back, SPRfrontend.SPR_TARVIK1_ROBOT3, 290, Floor, 1480),
            (Middle, SPRfrontend.SPR_TARVIK1_ROBOT2, 640, Floor, 1280),
            (Front, SPRfrontend.SPR_TARVIK1_ROBOT1, 990, Floor, 1080),
        ],
        [
            (Back, SPRfrontend.SPR_TARVIK2_ORB, 290, 800, -1480),
            (Front, SPRfrontend.SPR_TARVIK2_ROBOT, 990, Floor, 1080),
        ],
    ];

    private static readonly (SPRfrontend Sprite, float BrowsingY, float ConfirmedY)[] Title =
    [
        (SPRfrontend.SPR_TARVIK1_TITLE, 150, 360),
        (SPRfrontend.SPR_TARVIK2_TITLE, 80, 290),
    ];

    /// <summary>Raised once the player has confirmed a game.</summary>
    public static event Action? OnGameSelected;

    /// <summary>0 or 1.</summary>
    public static int CurrentGame { get; set; }

    public static int Phase { get; private set; }

    /// <summary>Brightness of the background while browsing; afterwards seconds since confirming.</summary>
    public static float Cpt { get; private set; }

    /// <summary>How far the figures have come in, and how far the title.</summary>
    public static float Cpt1 { get; private set; }
    public static float Cpt2 { get; private set; }

    public static bool IsBrowsing => Phase == Browsing;

    public static void init()
    {
        FrontEndController.VblCounter_Display = 0;
        FrontEndController.VblCounterFloat = 0;
        FrontEndController.SpeedFade = -0.8f;
        FrontEndController.Joy = 0;
        FrontEndController.JoyRebond = uint.MaxValue;
        FrontEndController.InitPhaseGameDone = true;
        CurrentGame = 0;
        Phase = Browsing;
        Cpt = Cpt1 = Cpt2 = 0;
        FrontEndNewHelpBar.add(NewHelpBar.BUTTON.LEFT_RIGHT, ":game selection", 0);
        FrontEndNewHelpBar.add(NewHelpBar.BUTTON.A, ":play", 40);
        FrontEndNewHelpBar.start(3600, 180);
        FrontEndController.PlayExtra2D(2, FrontEndController.GCO.SAMPLE_missile, 0.5f, 1);
        FrontEndController.ForceUpdateControllerHint();
    }

    public static void update(float tf)
    {
        uint pressed = FrontEndController.runjoy();
        if (Phase == Browsing)
        {
            Cpt += Math.Clamp(tf, 0, 1) * (1 - Cpt);
            Cpt1 += Math.Clamp(2 * tf, 0, 1) * (1 - Cpt1);
            Cpt2 += Math.Clamp(3 * tf, 0, 1) * (1 - Cpt2);
            if (Cpt > InputOpens) Listen(pressed);
        }
        else
        {
            Cpt += tf;
            if (Cpt > 1 && !FrontEndController.WantExit)
            {
                FrontEndController.WantExit = true;
                FrontEndController.SpeedFade = 1;
            }
        }
        Draw();
    }

    /// <summary>A black band whose opacity runs from its top edge to its bottom edge.</summary>
    public static void title_gouraud_bar(float x, float y, float tx, float ty, float c1, float c2)
    {
        ShadeCorners[0] = new Vector3(x, y + ty, 0);
        ShadeCorners[1] = new Vector3(x + tx, y + ty, 0);
        ShadeCorners[2] = new Vector3(x, y, 0);
        ShadeCorners[3] = new Vector3(x + tx, y, 0);
        ShadeColors[0] = ShadeColors[1] = new Color(0, 0, 0, c2);
        ShadeColors[2] = ShadeColors[3] = new Color(0, 0, 0, c1);
        FrontEndController.SpriteOverlay.SetRenderingParametersIndex(Shade);
        FrontEndController.SpriteOverlay.Insert2DBoxOverScan(ShadeCorners, ShadeColors);
    }

    private static void Listen(uint pressed)
    {
        if ((pressed & (TheJoyScript.JOY_LEFT | TheJoyScript.JOY_RIGHT)) != 0)
        {
            FrontEndController.JoyRebond = uint.MaxValue;
            Cpt = Cpt1 = Cpt2 = 0;
            CurrentGame = 1 - CurrentGame;
            FrontEndController.PlayExtra2D(0, FrontEndController.GCO.SAMPLE_curmove, 0.5f, 1);
        }
        if ((pressed & TheJoyScript.JOY_A) == 0) return;
        Cpt = Cpt1 = Cpt2 = 0;
        Phase = Confirmed;
        FrontEndNewHelpBar.stop();
        FrontEndController.PlayExtra2D(1, FrontEndController.GCO.SAMPLE_decided, 0.5f, 1);
        OnGameSelected?.Invoke();
    }

    private static void Draw()
    {
        var overlay = FrontEndController.SpriteOverlay;
        float light = Phase == Browsing ? Cpt : 1;
        overlay.SetRenderingParametersIndex(Background);
        overlay.InsertSCRFullScreenZoomRGBOverScan(0, 0, (int)SPRfrontend.SCR_BG1 + CurrentGame, 1, new Color(light, light, light));

        var (title, browsingY, confirmedY) = Title[CurrentGame];
        overlay.SetRenderingParametersIndex(Titles);
        float titleY = Phase == Browsing ? browsingY - DropHeight * (1 - Cpt2) : confirmedY;
        overlay.Insert2DSprite(new Vector3(640, titleY, 0), (int)title);
        if (Phase == Browsing)
        {
            foreach (var (list, sprite, x, y, from) in Figures[CurrentGame])
            {
                overlay.SetRenderingParametersIndex(list);
                overlay.Insert2DSprite(new Vector3(x + from * (1 - Cpt1), y, 0), (int)sprite);
            }
        }
        title_gouraud_bar(-10, 720, 1300, 90, 0, 1);
    }
}
