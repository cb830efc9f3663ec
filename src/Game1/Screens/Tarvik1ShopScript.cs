using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;
using static Tarvik.Tarvik1GameController;

namespace Tarvik;

/// <summary>
/// Game one's shop: seven goods and the way out, in two rows over a picture of them. What can't be bought stays in the dark,
/// and the shop closes after 99 seconds.
/// </summary>
public static class Tarvik1ShopScript
{
    private const int Exit = 7;
    private const int Boxes = 8;
    private const int OpenFrames = 5940;

    // What is drawn in a list of a higher number lies on top.
    private const int PictureList = 0;
    private const int GoodsList = 1;
    private const int WordList = 2;
    private const int BoxList = 3;

    private const float CoverSize = 1.65f;

    /// <summary>How dark it is over goods that are not chosen.</summary>
    private const float Shade = 0.25f;

    private const int MostBombs = 9;
    private const int MostEnergy = 18;
    private const int MostShieldOrLock = 32;

    /// <summary>Where a box and its price stand.</summary>
    private readonly record struct Ware(float X, float Y, EnumSprite.SPRtarvik1 Cover, float PriceX, float PriceY, int Price);

    private static readonly Ware[] info_shop =
    [
        new(235, 200, SPR_SHOP_CACHE1, 323, 385, 40),   // energy
        new(480, 200, SPR_SHOP_CACHE1, 560, 385, 30),   // shield
        new(717, 200, SPR_SHOP_CACHE1, 797, 385, 10),   // lock
        new(957, 200, SPR_SHOP_CACHE1, 1047, 385, 150), // bomb
        new(235, 430, SPR_SHOP_CACHE1, 335, 642, 250),  // more room for energy
        new(480, 430, SPR_SHOP_CACHE1, 576, 642, 200),  // for the shield
        new(717, 430, SPR_SHOP_CACHE1, 811, 642, 100),  // for locks
        new(972, 430, SPR_SHOP_CACHE2, 0, 0, 0),
    ];

    private static SpriteRendererTarvik1 SpriteOverlay = null!;

    /// <summary>The box under the cursor.</summary>
    private static int Current_Shop_Choix;

    /// <summary>Frames until the shop closes.</summary>
    private static int Shop_Timer;

    /// <summary>Frames left in which no press counts, after the cursor moved on by itself: a fast player has not chosen that.</summary>
    private static int Pause;
    private const int PauseFrames = 36;

    private static GV.HEROS_DATA Robot => GV.The_Heros_Data;

    public static void init()
    {
        Tarvik1Screen.Begin(-0.5f);
        cdda_play(MUSIC.MUSIC_opening, 0);
        // The display's texts are drawn with it too.
        SpriteOverlay = Tvk1Tableau.SpriteOverlay = Tarvik1Screen.AddForPictures();
        SpriteOverlay.AddInfo(tvk1onscreenSpriteInfo.spriteInfo, [GCO.tvk1Onscreentex0]);
        SpriteOverlay.AddInfo(tvk1shopSpriteInfo.spriteInfo, [Assets.Texture("tvk1shopTexture0")]);
        SpriteOverlay.AddPicture(tvk1shopbackTextureInfo.textureInfo, "tvk1shopback");
        Current_Shop_Choix = Exit;
        Shop_Timer = OpenFrames;
        Pause = 0;
    }

    public static void update(float tf)
    {
        uint joy = runjoy();
        SpriteOverlay.renderParamsIdx = PictureList;
        SpriteOverlay.InsertSCRFullScreen((int)SCR_SHOP);
        SpriteOverlay.renderParamsIdx = GoodsList;
        if (Shop_Timer > 0) Shop_Timer--;
        DrawBoxes();
        DrawRobot();
        if (WantExit) return;

        int before = Current_Shop_Choix;
        if (!CanBuyAnything()) Current_Shop_Choix = before = Exit;
        if ((joy & TheJoyScript.JOY_LEFT) != 0)
        {
            JoyRebond |= TheJoyScript.JOY_LEFT;
            move_choice_left();
        }
        if ((joy & TheJoyScript.JOY_RIGHT) != 0)
        {
            JoyRebond |= TheJoyScript.JOY_RIGHT;
            move_choice_right();
        }
        if ((joy & (TheJoyScript.JOY_UP | TheJoyScript.JOY_DOWN)) != 0)
        {
            JoyRebond |= joy & (TheJoyScript.JOY_UP | TheJoyScript.JOY_DOWN);
            move_choice_across();
        }
        bool moved = Current_Shop_Choix != before;
        if (moved) Pause = 0;
        if (Pause > 0) Pause--;
        if ((joy & TheJoyScript.JOY_A) != 0)
        {
            JoyRebond |= TheJoyScript.JOY_A;
            int choice = Current_Shop_Choix;
            if (Pause == 0) ProcessChoice(choice);
            if (Current_Shop_Choix != choice) Pause = PauseFrames;
        }
        else if (moved)
        {
            PlayExtra2D(GCO.SAMPLE_curmove, 1, -1024, false);
        }
        if (Shop_Timer == 0) LeavePhase();
    }

    public static void free()
    {
        Tarvik1Screen.End(SpriteOverlay);
        SpriteOverlay = Tvk1Tableau.SpriteOverlay = null!;
    }

    // ---------- buying ----------

    /// <summary>Buys what a box offers, or leaves.</summary>
    /// <returns>1 if something happened, else -1.</returns>
    public static int ProcessChoice(int choice)
    {
        if (WantExit || !is_shop_choice_ok(choice)) return -1;
        var robot = Robot;
        switch (choice)
        {
            case 0: robot.Energie = MathF.Min(robot.Energie + 1, robot.Energie_Nb); break;
            case 1: robot.Shield++; break;
            case 2: robot.Lock++; break;
            case 3: robot.Sac_Bomb++; break;
            case 4: robot.Energie_Nb = MathF.Min(robot.Energie_Nb + 3, MostEnergy); break;
            case 5: robot.Shield_Nb++; break;
            case 6: robot.Lock_Nb++; break;
            default: LeavePhase(); break;
        }
        robot.Sac_Gold -= info_shop[choice].Price;
        KeepWonLevel(isCounted: true);
        check_shop_choice();
        PlayExtra2D(GCO.SAMPLE_decide, 1, -1024, false);
        return 1;
    }

    public static bool is_choice_dispo(int n)
    {
        var robot = Robot;
        return n switch
        {
            // A last scrap of energy counts as a whole unit.
            0 => (robot.Energie is > 0 and < 1 ? 1 : (int)robot.Energie) < (int)robot.Energie_Nb,
            1 => robot.Shield < robot.Shield_Nb,
            2 => robot.Lock < robot.Lock_Nb,
            3 => robot.Sac_Bomb < MostBombs,
            4 => robot.Energie_Nb < MostEnergy,
            5 => robot.Shield_Nb < MostShieldOrLock,
            6 => robot.Lock_Nb < MostShieldOrLock,
            _ => true,
        };
    }

    public static bool is_shop_choice_ok(int choice) =>
        choice == Exit || (Robot.Sac_Gold >= info_shop[choice].Price && is_choice_dispo(choice));

    private static bool CanBuyAnything()
    {
        for (int i = 0; i < Exit; i++)
        {
            if (is_shop_choice_ok(i)) return true;
        }
        return false;
    }

    public static void move_choice_left()
    {
        do Current_Shop_Choix = (Current_Shop_Choix + Boxes - 1) % Boxes;
        while (!is_shop_choice_ok(Current_Shop_Choix));
    }

    public static void move_choice_right()
    {
        do Current_Shop_Choix = (Current_Shop_Choix + 1) % Boxes;
        while (!is_shop_choice_ok(Current_Shop_Choix));
    }

    /// <summary>To the other row, and there to what can be had nearest to the same column.</summary>
    public static void move_choice_across()
    {
        int across = (Current_Shop_Choix + Boxes / 2) % Boxes;
        for (int away = 0; ; away++)
        {
            Current_Shop_Choix = (across + Boxes - away) % Boxes;
            if (is_shop_choice_ok(Current_Shop_Choix)) return;
            Current_Shop_Choix = (across + away) % Boxes;
            if (is_shop_choice_ok(Current_Shop_Choix)) return;
        }
    }

    /// <summary>Stays on what can be bought again, else goes on to the next thing that can.</summary>
    public static void check_shop_choice()
    {
        if (Current_Shop_Choix == Exit) return;
        for (int i = 0; i < Boxes; i++)
        {
            int choice = (Current_Shop_Choix + i) % Boxes;
            if (choice == Exit || !is_shop_choice_ok(choice)) continue;
            Current_Shop_Choix = choice;
            return;
        }
        Current_Shop_Choix = Exit;
    }

    /// <summary>Moves the cursor to the card that the mouse is over.</summary>
    public static void PointAt(int choice)
    {
        if (choice == Current_Shop_Choix || WantExit || !is_shop_choice_ok(choice)) return;
        Current_Shop_Choix = choice;
        Pause = 0;
        PlayExtra2D(GCO.SAMPLE_curmove, 1, -1024, false);
    }

    // ---------- drawing ----------

    private static void DrawBoxes()
    {
        bool isPointing = Devices.IsPointerInUse || TheJoyScript.LastInputType == InputSourceKind.Custom;
        for (int i = 0; i < Boxes; i++)
        {
            var ware = info_shop[i];
            bool isChosen = i == Current_Shop_Choix;
            float pulse = isPointing ? 0 : PageDrawing.Pulse(VblCounter_Display);
            // What the gold is enough for must not look locked.
            float dark = !is_shop_choice_ok(i) ? 0.8f : isPointing ? 0 : isChosen ? 0.5f * pulse : Shade;
            SpriteOverlay.Insert2DSprite(
                new Vector3(ware.X, ware.Y, 1), new Vector3(CoverSize, CoverSize, 1), new Color(1, 1, 1, dark), (int)ware.Cover);
            if (isChosen) DrawFrame(ware, 1 - 0.5f * pulse);
        }
        for (int i = 0; i < Exit; i++)
        {
            var ware = info_shop[i];
            affiche_shop_font1(ware.PriceX, ware.PriceY, ware.Price);
            if (!is_choice_dispo(i))
            {
                Refuse(ware, 75, "FULL");
            }
            else if (Robot.Sac_Gold < ware.Price)
            {
                Refuse(ware, 43, "SORRY");
                Refuse(ware, 75, "too");
                Refuse(ware, 107, "expensive");
            }
        }
    }

    /// <summary>Around the card that the next press takes; its corners are cut off.</summary>
    private static void DrawFrame(in Ware ware, float light)
    {
        const float line = 6, corner = 18, edge = 10;
        float width = SpriteOverlay.GetSpriteInfoWidth((int)ware.Cover) * CoverSize;
        // Below the picture stands the price; the way out has none.
        float height = ware.Price > 0 ? ware.PriceY + edge - ware.Y : SpriteOverlay.GetSpriteInfoHeight((int)ware.Cover) * CoverSize;
        float left = ware.X - edge, top = ware.Y - edge, right = ware.X + width + edge - line, foot = ware.Y + height + edge - line;
        var color = new Color(1, 0.45f, 0.1f, light);
        insert_boxf(left + corner, top, right - left - 2 * corner, line, color);
        insert_boxf(left + corner, foot, right - left - 2 * corner, line, color);
        insert_boxf(left, top + corner, line, foot - top - 2 * corner, color);
        insert_boxf(right, top + corner, line, foot - top - 2 * corner, color);
    }

    /// <summary>Over the cover, which is of another texture and so would come last in the same list.</summary>
    private static void Refuse(in Ware ware, float y, string word)
    {
        SpriteOverlay.renderParamsIdx = WordList;
        Tvk1Tableau.affiche_chaine_centre_sprite_rgb(ware.X + 80, ware.Y + y, 1, word, 1, 0, 0, 1, (int)SPR_FONT16, 1.6f);
        SpriteOverlay.renderParamsIdx = GoodsList;
    }

    private static void DrawRobot()
    {
        var robot = Robot;
        affiche_energie2(94, 642, robot.Energie_Nb, robot.Energie);
        SpriteOverlay.Insert2DSprite(new Vector3(92, 696, 1), new Vector3(2, 2, 1), (int)SPR_HEROS_TETE + GV.J_Perso);
        affiche_barre_green(509, 686, robot.Lock_Nb, robot.Lock);
        affiche_barre_blue(509, 726, robot.Shield_Nb, robot.Shield);
        affiche_shop_font2(1040, 64, robot.Sac_Gold);
        affiche_shop_font1(1040, 665, robot.Sac_Bomb);
        affiche_shop_font3(1100, 584, Shop_Timer / 60);
    }

    public static void affiche_shop_font1(float x, float y, int n)
    {
        DrawDigits(x - 2, y + 3, n, (int)SPR_SHOP_FONT1, 1.5f, isCentered: true, 1.95f, new Color(0, 0, 0, 0.8f));
        DrawDigits(x, y, n, (int)SPR_SHOP_FONT1, 1.5f, isCentered: true);
    }

    public static void affiche_shop_font2(float x, float y, int n) => DrawDigits(x, y, n, (int)SPR_SHOP_FONT2, 1.25f, isCentered: false);

    public static void affiche_shop_font3(float x, float y, int n) => DrawDigits(x, y, n, (int)SPR_SHOP_FONT3, 1.25f, isCentered: true);

    /// <param name="spacing">Size that the digits are set at.</param>
    /// <param name="size">Size that they are drawn at, if it isn't the same.</param>
    private static void DrawDigits(float x, float y, int n, int font, float spacing, bool isCentered, float size = 0, Color? color = null)
    {
        Span<byte> digits = stackalloc byte[10];
        digits = digits[..PageDrawing.Digits(n, digits)];
        float width = 0;
        foreach (byte digit in digits) width += SpriteOverlay.GetSpriteInfoWidth(font + digit) * spacing;
        if (isCentered) x -= width / 2;
        if (size == 0) size = spacing;
        foreach (byte digit in digits)
        {
            float half = SpriteOverlay.GetSpriteInfoWidth(font + digit) * spacing / 2;
            x += half;
            SpriteOverlay.Insert2DSprite(new Vector3(x, y, 1), new Vector3(size, size, 1), color ?? Color.White, font + digit);
            x += half;
        }
    }

    public static void affiche_barre_green(float x, float y, int nb, int val) => affiche_barre(x, y, nb, val, new Color(0, 1, 0));

    public static void affiche_barre_blue(float x, float y, int nb, int val) => affiche_barre(x, y, nb, val, new Color(0.5f, 0.7f, 1));

    /// <summary>A stock of so many units, 12 pixels each.</summary>
    private static void affiche_barre(float x, float y, int nb, int val, Color color)
    {
        insert_boxf(x, y - 8, 12 * nb + 4, 18, new Color(1, 1, 1, 0.5f));
        insert_boxf(x + 2, y - 6, 12 * nb, 14, new Color(0, 0, 0, 0.5f));
        if (val > 0) insert_boxf(x + 2, y - 6, 12 * val, 14, color);
    }

    /// <summary>The energy grows upwards; its colour warns.</summary>
    public static void affiche_energie2(float x, float y, float nbf, float valf)
    {
        float high = 7 * nbf + 4, full = 7 * valf;
        insert_boxf(x - 14, y - 2 * high, 28, 2 * high, new Color(1, 1, 1, 0.5f));
        float pulse = 0.5f + PageDrawing.Pulse(VblCounter_Display) / 2;
        var color = full >= 0.8f * high ? new Color(0, 1, 0) : full >= 0.5f * high ? new Color(1, 1, 0)
            : full >= 0.2f * high ? new Color(pulse, pulse / 2, 0) : new Color(pulse, 0, 0);
        var left = color * 0.5f;
        SpriteOverlay.renderParamsIdx = BoxList;
        PageDrawing.insert_boxg(SpriteOverlay, x - 10, y - 4 - 2 * full, 20, 2 * full, left, color, color, left);
        SpriteOverlay.renderParamsIdx = GoodsList;
    }

    public static void insert_boxf(float x, float y, float tx, float ty, Color color)
    {
        SpriteOverlay.renderParamsIdx = BoxList;
        SpriteOverlay.Insert2DBoxOverScan(new Vector3(x, y, 1), tx, ty, color);
        SpriteOverlay.renderParamsIdx = GoodsList;
    }
}
