/*
 * Draws the shop's page each frame from the state that buying and scrolling leave behind: the case
 * with its sign, the visible lines of the list, the hero's gauges and gold, and the super weapons.
 * Most of it goes to Sprite, whose draw lists are chosen by number before each insertion; digits,
 * labels and covers go to SpriteOverlay. Nothing here changes the game's state except the shown
 * gold, which runs after the real amount. Both renderers must exist, so init_shop has to come
 * first.
 */
using System.Numerics;
using Tarvik.Content.Game2.Screens;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

// The list, the gauges and the stock.
public static partial class ShopScript
{
    // Draw lists of the page, and of the picture behind it.
    private const int ArrowList = 0;
    /// <summary>
    /// These numbers are positions in the list of render parameters that init_shop gives to Sprite,
    /// where case, sign, box, arrow, shadow and ware have rising numbers from 3993 to 3998. Whoever
    /// reorders that list must change these too; RoomList belongs to Sprite2's own list.
    /// </summary>
    private const int ShadowList = 1;
    private const int WareList = 2;
    private const int BoxList = 5;
    private const int CaseList = 10;
    private const int SignList = 11;
    private const int RoomList = 0;

    // The page's picture reaches four pixels beyond the screen's left and upper edge.
    private const float PageWidth = 1284;
    private const float PageHeight = 804;
    /// <summary>
    /// Turns the picture's 1280 by 800 measure into the screen's: x 0 lands at -4 and x 1280 at
    /// 1280. Case cuts the same rectangle from the texture, where v falls from 1 at the picture's
    /// top to 0.375 at its foot. If the two didn't match, the case would stand out from the picture
    /// behind it.
    /// </summary>
    private static readonly Vector3 CaseAt = new(ShopPage.CaseX / 1280f * PageWidth - 4, ShopPage.CaseY / 800f * PageHeight - 4, 1);

    /// <summary>The part of the page's picture that shows the list's case.</summary>
    private static readonly SCRTextureFile Case = shopTextureInfo.textureInfo with
    {
        textureWidth = (uint)(ShopPage.CaseWidth / 1280f * PageWidth),
        textureHeight = (uint)(ShopPage.CaseHeight / 800f * PageHeight),
        minUV = new(ShopPage.CaseX / 1280f, 1 - 0.625f * (ShopPage.CaseY + ShopPage.CaseHeight) / 800),
        maxUV = new((ShopPage.CaseX + ShopPage.CaseWidth) / 1280f, 1 - 0.625f * ShopPage.CaseY / 800),
    };

    /// <summary>
    /// Picture numbers that init_shop receives from AddPicture; DrawCase needs both.
    /// </summary>
    private static int caseFront;
    private static int sign;

    /// <summary>
    /// A digit's sprite is the base plus the digit, so a 7 in the gold is sprite 68 and in a price
    /// 198.
    /// </summary>
    private const int GoldDigits = 61;
    private const int PriceDigits = 191;
    private const int FirstCover = 106;
    private const int FirstWeaponIcon = 109;

    /// <summary>
    /// The list's case once more, before the robot that turns beside it; and its sign, which makes room for the lines that come down from
    /// above.
    /// </summary>
    private static void DrawCase()
    {
        Sprite!.renderParamsIdx = CaseList;
        Sprite.InsertSCR(CaseAt, caseFront);
        // The sign fades as the list scrolls: 0.55 at the top, 0.275 after half a line, and
        // nothing from one full line on.
        float alpha = 0.55f * (1 - currentYPos / LineHeight);
        if (alpha <= 0) return;
        Sprite.renderParamsIdx = SignList;
        Sprite.InsertSCR(new Vector3(456 - ShopPage.SignWidth / 2, 100, 1), new Color(1, 1, 1, alpha), sign);
    }

    public static void DrawShopPage()
    {
        bool midPurchase = disallowInputTime > 0;
        // During a purchase the light stays on the bought line, even if the mouse has moved on;
        // otherwise it falls on the pointed line.
        int lit = CurrentSelectedItem + (midPurchase ? midPurchaseOffset : PointedLine);
        for (int i = 0; i < Items.Length; i++)
        {
            float a = 186 + LineHeight * i - currentYPos;
            if (a is <= -70 or >= 443) continue;
            float c = i == lit ? selectedLineFadeColor.Value : midPurchase ? 0.15f : Math.Abs(i - CurrentSelectedItem) == 1 ? 0.6f : 0.3f;
            // Lines fade towards both edges: one at 418.5 has (465 - 418.5) / 93, which is half
            // its opacity.
            float opacity = a < -15 ? (a + 93) / 93 : a > 372 ? (465 - a) / 93 : 1;
            DrawItemLine(25, a + 138, i, new Color(c, c, c, Math.Clamp(opacity, 0, 1)), midPurchase && i == lit);
        }
        Sprite!.renderParamsIdx = ArrowList;
        float arrow = arrowFadeColor.Value;
        var shade = new Color(arrow, arrow, arrow);
        if (CurrentSelectedItem > 0) Sprite.Insert2DSprite(new Vector3(640, 120, 1), Vector3.One, shade, -90, (int)ShopSprites.BlueArrow);
        if (CurrentSelectedItem < Items.Length - 1)
            Sprite.Insert2DSprite(new Vector3(640, 600, 1), Vector3.One, shade, 90, (int)ShopSprites.BlueArrow);
    }

    public static void DrawItemLine(float x, float y, int index, Color withColor, bool midPurchase)
    {
        var item = Items[index];
        var state = CanBuyItemAtIndex(index);
        var overlay = SpriteOverlay!;
        // Red marks a price that is too high. The line being bought stays blue, because its gold
        // is already gone: 300 less 200 leaves 100, and the line would turn red at the moment of
        // success.
        var box = (state == CanBuyEnum.NotEnoughGold && !midPurchase ? new Color(1, 0, 0) : new Color(32 / 255f, 59 / 255f, 1)) * withColor;
        Sprite!.renderParamsIdx = BoxList;
        PageDrawing.insert_boxg(Sprite, x, y, 865, 75, box, box with { A = 0.4f * box.A }, box with { A = 0.4f * box.A }, box);

        // Super weapons take their icons from the overlay's sprites, 179 to 181 becoming 109 to
        // 111; other items use their own number on the page's renderer.
        if (item.Id >= ShopSprites.EMImpulse)
            Shadowed(overlay, FirstWeaponIcon + (item.Id - ShopSprites.EMImpulse), x + 50, y + 37, 0.28f, withColor);
        else Shadowed(Sprite, (int)item.Id, x + 50, y + 37, 1, withColor);
        Shadowed(Sprite, GetDescTextSpriteId(index), x + 240, y + 43, 0.6f, withColor);
        Shadowed(Sprite, (int)ShopSprites.PriceTextEN, x + 430, y + 35, 1, withColor);
        // Ten places hold every positive int, the greatest being 2147483647.
        Span<byte> digits = stackalloc byte[10];
        int count = PageDrawing.Digits(item.Price, digits);
        for (int k = 0; k < count; k++) Shadowed(overlay, PriceDigits + digits[k], x + 500 + 28 * k, y + 50, 1.25f, withColor);

        // A full item gets its word on the overlay and, further down, the grey button for things
        // not available as well.
        if (state == CanBuyEnum.Full)
        {
            // The button only says that there is no buying it.
            overlay.renderParamsIdx = OverlayList.Covers;
            PageDrawing.DrawCentred(
                overlay, item.IsPart ? "OWNED"u8 : "FULL"u8, new Vector3(x + 634, y + 44, 1), 0.7f, new Color(1, 0.8f, 0.3f) * withColor);
        }
        // Gives 0 for English and 2 for Japanese, the distance between the paired button sprites:
        // 176 + 2 is 178.
        int language = 2 * DataOption.Language;
        var grey = new Color(0.75f, 0.75f, 0.75f) * withColor;
        if (state == CanBuyEnum.CanBuy) Shadowed(Sprite, (int)ShopSprites.BuyButton, x + 805, y + 36, 1, withColor);
        else if (state == CanBuyEnum.NotEnoughGold)
            Shadowed(Sprite, (int)ShopSprites.TooExpensiveButtonEN + language, x + 765, y + 36, 1, grey);
        else Shadowed(Sprite, (int)ShopSprites.NotAvailableButtonEN + language, x + 765, y + 36, 1, grey);
    }

    private static void Shadowed(SpriteRenderer sprite, int number, float x, float y, float scale, Color color)
    {
        var size = new Vector3(scale, scale, 1);
        sprite.renderParamsIdx = ShadowList;
        // The shadow takes over the colour's alpha, so that it fades together with what casts it.
        sprite.Insert2DSprite(new Vector3(x + 3, y + 3, 1), size, new Color(0, 0, 0, color.A), number);
        sprite.renderParamsIdx = WareList;
        sprite.Insert2DSprite(new Vector3(x, y, 1), size, color, number);
    }

    public static void DrawHeroEnergyBar()
    {
        affiche_barre(Heros_Energy, Heros_Energy_nb, 170, 675, 1, 0, 0.25f);
        affiche_barre(Heros_Shield, Heros_Shield_nb, 170, 695, 0, 0.6f, 1);
        affiche_barre(Heros_Lock, Heros_Lock_nb, 170, 715, 0, 1, 0.25f);
        var overlay = SpriteOverlay!;
        overlay.renderParamsIdx = OverlayList.Labels;
        overlay.Insert2DSprite(new Vector3(16, 633, 1), (int)EnumSprite.SPR.SPR_GAUGE);

        // The shown gold closes 35 percent of the gap at each call, so a payment is seen running
        // down: from 300 to 100 it passes 230 and 184.5.
        showingGold += (Heros_Gold - showingGold) * 0.35f;
        Span<byte> digits = stackalloc byte[10];
        // Stops at 999, which keeps the number to three digits; the gold itself isn't touched.
        int count = PageDrawing.Digits(Math.Min((int)MathF.Round(showingGold), 999), digits);
        overlay.renderParamsIdx = OverlayList.Messages;
        for (int k = 0; k < count; k++)
        {
            overlay.Insert2DSprite(
                new Vector3(220 + 28 * k, 755, 1), new Vector3(0.5f, 0.7f, 1), new Color(1, 0.8f, 0), GoldDigits + digits[k]);
        }

        overlay.renderParamsIdx = OverlayList.Covers;
        Cover(Heros_Energy_nb, 683);
        Cover(Heros_Shield_nb, 703);
        Cover(Heros_Lock_nb, 723);

        // Hides what can still be bought of a gauge.
        void Cover(int maximum, float y)
        {
            // Counts whole steps of 35 up to 335 and picks the cover for them: a maximum of 300
            // lacks one and takes sprite 105, 125 lacks six and takes 100. From 301 up the
            // division gives 0 or less and nothing is drawn.
            int missing = (335 - maximum) / 35;
            if (missing > 0) overlay.Insert2DSprite(new Vector3(520, y, 1), new Color(1, 1, 1, 0.8f), FirstCover - missing);
        }
    }

    public static void DrawSuperWeapons()
    {
        for (int n = 0; n < 3; n++)
        {
            bool isSelected = BuyListIds[CurrentSelectedItem] == (int)ShopSprites.EMImpulse + n;
            draw_icon_weapon(698 + 200 * n, n, isSelected ? superWeaponFadeColor.Value : 0.3f);
        }
    }

    /// <summary>A super weapon and how many of it there are.</summary>
    public static void draw_icon_weapon(float x, int n, float clr)
    {
        var overlay = SpriteOverlay!;
        var color = new Color(clr, clr, clr);
        var size = new Vector3(0.61f, 0.61f, 1);
        overlay.renderParamsIdx = OverlayList.Messages;
        overlay.Insert2DSprite(new Vector3(x + 8, 714, 1), size, new Color(0, 0, 0, 0.5f), FirstWeaponIcon + n);
        overlay.Insert2DSprite(new Vector3(x, 706, 1), size, color, FirstWeaponIcon + n);
        overlay.renderParamsIdx = OverlayList.Covers;
        // The stock is drawn as a single digit, which fits because buying stops at 9.
        overlay.Insert2DSprite(new Vector3(x + 54.9f, 754.8f, 1), new Vector3(0.305f, 0.61f, 1), color, GoldDigits + Heros_Super_Weapon[n]);
    }
}
