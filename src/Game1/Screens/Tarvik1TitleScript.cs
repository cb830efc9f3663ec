using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>
/// Game one's title: the picture comes flying, lands with a bang, and the choices slide in. Whoever does nothing is shown
/// the high scores.
/// </summary>
public static class Tarvik1TitleScript
{
    private const int Continue = 0;
    private const int NewGame = 1;
    private const int Options = 2;
    private const int Tutorial = 3;

    private const int Picture = (int)EnumSprite.SPRtarvik1.SCR_TITLE;
    private const int FirstWord = 311;
    private const int PictureList = 0;
    private const int LineList = 1;
    private const int HighlightList = 3;

    private const float SlideIn = 300;
    private const int IdleFrames = 720;
    private const int BlinkFrames = 59;

    public static float OffsetX_Title_Choix;

    /// <summary>0 while the player chooses, then the frames since the choice.</summary>
    public static int Title_Decided;

    /// <summary>1 if there is a saved game.</summary>
    public static byte TitleCanContinue;

    // Where the title leads.
    public static byte Veut_Highscore;
    public static byte Veut_Tutorial;
    public static byte Veut_Options;
    public static byte Veut_GameSelect;

    private static float zoom;
    public static int Title_Choix { get; private set; }

    /// <summary>Played at the end of the frame: 1 move, 2 confirm.</summary>
    private static int Title_Sound;
    private static int Demo_Mode_Cpt;

    private static bool HasBothGames => FrontEndController.g_includeTarvik1 && FrontEndController.g_includeTarvik2;

    public static void init()
    {
        Tarvik1Screen.Begin(-0.5f);
        cdda_play(MUSIC.MUSIC_title, 0);
        var sprite = Tvk1Tableau.SpriteOverlay = Tarvik1Screen.Add(
            128,
            new(SpriteRenderer.Blending.Alpha, 4000, true),
            new(SpriteRenderer.Blending.Alpha, 4002, true),
            new(SpriteRenderer.Blending.Alpha, 4003, true),
            new(SpriteRenderer.Blending.NoTextureAlpha, 4001, true));
        sprite.AddInfo(tvk1onscreenSpriteInfo.spriteInfo, [GCO.tvk1Onscreentex0]);
        sprite.AddPicture(tvk1titleTextureInfo.textureInfo, "tvk1title");

        Tvk1LoadSave.load_operator_option();
        zoom = 5;
        OffsetX_Title_Choix = SlideIn;
        GV.J_Demo = -1;
        GV.J_ContinueMode = 0;
        Title_Sound = Title_Decided = Demo_Mode_Cpt = 0;
        Veut_Highscore = Veut_Tutorial = Veut_Options = Veut_GameSelect = 0;
        TitleCanContinue = (byte)Tvk1LoadSave.load_save_game();
        Title_Choix = TitleCanContinue != 0 ? Continue : NewGame;

        Tvk1NewHelpBar.add(BUTTON.UP_DOWN, ":choose");
        Tvk1NewHelpBar.add(BUTTON.A, ":select");
        if (HasBothGames) Tvk1NewHelpBar.add(BUTTON.B, ":game selection");
        Tvk1NewHelpBar.start(3600, HasBothGames ? 200 : 170);
    }

    public static void update(float tf)
    {
        runjoy();
        PageDrawing.gouraud_bar(Tvk1Tableau.SpriteOverlay, HighlightList, -10, 720, 1300, 90, 0, 1);
        if (VblCounter_Display == 64) PlayExtra2D(0, GCO.SAMPLE_Tarvik, 1, -4096);
        affiche_title_page();
        switch (Title_Sound)
        {
            case 1: PlayExtra2D(1, GCO.SAMPLE_curmove, 0.3f, -1048); break;
            case 2: Tarvik1Screen.PlayConfirm(); break;
        }
        Title_Sound = 0;
    }

    public static void free()
    {
        Tarvik1Screen.End(Tvk1Tableau.SpriteOverlay);
        Tvk1Tableau.SpriteOverlay = null!;
    }

    /// <summary>Chooses a line for a finger: it is seen to light up before it counts.</summary>
    public static IEnumerator<float> SelectMenuOption(int option)
    {
        if (!CanPick(option)) yield break;
        Title_Choix = option;
        Tvk1NewHelpBar.stop();
        yield return 0.1f;
        if (!CanPick(option)) yield break;
        // The mouse may have moved on.
        Title_Choix = option;
        Decide();
    }

    private static bool CanPick(int option) => !WantExit && Title_Decided == 0 && (option != Continue || TitleCanContinue != 0);

    public static void affiche_title_page()
    {
        var sprite = Tvk1Tableau.SpriteOverlay;
        if (zoom > 1)
        {
            zoom -= 0.07f;
            if (zoom < 1)
            {
                zoom = 1;
                PlayExtra2D(4, GCO.SAMPLE_bang, 1, -1700);
            }
        }
        sprite.renderParamsIdx = PictureList;
        sprite.InsertSCRFullScreenZoomRGB((zoom - 1) * -640, (zoom - 1) * -400, Picture, zoom, Color.White);

        bool hasLanded = zoom <= 1;
        if (hasLanded)
        {
            OffsetX_Title_Choix = MathF.Max(0, OffsetX_Title_Choix - 30);
            if (++Demo_Mode_Cpt > IdleFrames && !WantExit)
            {
                LeavePhase();
                Veut_Highscore = 1;
            }
        }
        if (!WantExit) DrawChoices(hasLanded ? 1 : 0);
        if (Title_Decided > 0 && !WantExit && ++Title_Decided > BlinkFrames) FollowChoice();
        if (Title_Decided == 0 && !WantExit) ReadButtons();
    }

    private static void DrawChoices(float alpha)
    {
        bool canContinue = TitleCanContinue != 0;
        int first = canContinue ? Continue : NewGame;
        float top = canContinue ? 400 : 420, spacing = canContinue ? 60 : 80;
        for (int n = first; n <= Tutorial; n++)
        {
            // They come from both sides in turn.
            float offset = n % 2 == 0 ? -OffsetX_Title_Choix : OffsetX_Title_Choix;
            affiche_title_choix(n, 640 + offset, top + spacing * (n - first), alpha);
        }
    }

    public static void affiche_title_choix(int n, float x, float y, float alpha)
    {
        if (Title_Decided > 0 && (n != Title_Choix || VblCounter_Display % 2 != 0)) return;
        var sprite = Tvk1Tableau.SpriteOverlay;
        float brightness = Title_Decided > 0 || n == Title_Choix ? 1 : 0.5f;
        if (Title_Decided == 0 && n == Title_Choix)
        {
            sprite.renderParamsIdx = HighlightList;
            var red = new Color(1, 0, 0, PageDrawing.Pulse(VblCounter_Display) * alpha);
            var clear = new Color(1, 0, 0, 0);
            PageDrawing.insert_boxg(sprite, x - 256, y + 76, 256, 48, clear, red, red, clear);
            PageDrawing.insert_boxg(sprite, x, y + 76, 256, 48, red, clear, clear, red);
        }
        sprite.renderParamsIdx = LineList;
        sprite.Insert2DSprite(
            new Vector3(x, y + 116, 1), new Vector3(2, 2, 1), new Color(brightness, brightness, brightness, alpha), FirstWord + n);
    }

    private static void FollowChoice()
    {
        LeavePhase();
        switch (Title_Choix)
        {
            case Options:
                Veut_Options = 1;
                break;
            case Tutorial:
                Veut_Tutorial = 1;
                break;
            default:
                GV.J_Level = 0;
                GV.J_Perso = 0;
                GV.J_Demo = -1;
                GV.Explanation_Mode = -1;
                GV.J_ContinueMode = Title_Choix == Continue ? 1 : 0;
                break;
        }
    }

    /// <summary>Moves the cursor to the line that the mouse is over.</summary>
    public static void PointAt(int option)
    {
        if (option == Title_Choix || Title_Decided > 0 || WantExit || option == Continue && TitleCanContinue == 0) return;
        Title_Choix = option;
        Title_Sound = 1;
        Demo_Mode_Cpt = 0;
    }

    private static void ReadButtons()
    {
        uint joy = Joy;
        if ((joy & TheJoyScript.JOY_B) != 0 && HasBothGames)
        {
            Veut_GameSelect = 1;
            Title_Sound = 2;
            LeavePhase();
        }
        int first = TitleCanContinue != 0 ? Continue : NewGame;
        int choice = Title_Choix;
        if ((joy & TheJoyScript.JOY_UP) != 0) choice = choice == first ? Tutorial : choice - 1;
        if ((joy & TheJoyScript.JOY_DOWN) != 0) choice = choice == Tutorial ? first : choice + 1;
        if (choice != Title_Choix)
        {
            Title_Choix = choice;
            Title_Sound = 1;
            Demo_Mode_Cpt = 0;
            JoyRebond = uint.MaxValue;
        }
        if ((joy & TheJoyScript.JOY_A) == 0) return;
        Tvk1NewHelpBar.stop();
        Decide();
    }

    private static void Decide()
    {
        Demo_Mode_Cpt = 0;
        Title_Sound = 2;
        Title_Decided = 1;
        JoyRebond = uint.MaxValue;
    }
}
