/*
 * Draws the energy columns of robot and boss, the shield and lock bars, the gold and bomb counts,
 * the score, the clock and the laser gauge. The public methods take a position, mostly with a
 * value, and draw at once through the box and sprite helpers of this class; DrawDisplay and its
 * helpers call them for each frame of the display. Nothing is stored here: blinking and pulsing
 * come from the shared display frame counter, and the laser gauge reads its fuel straight from the
 * robot.
 */
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;
using SPRtarvik1 = Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik;

/// <summary>Gauges, bars and counters.</summary>
public static partial class Tvk1Tableau
{
    /// <summary>From this fuel on the side lasers can fire, and at the full gauge the charged laser.</summary>
    private const int LaserReady = 128;
    private const int LaserFull = 142;

    /// <summary>The clock turns red in its last half minute.</summary>
    private const int LastSeconds = 1800;

    private const float GaugesEnd = 180;

    /// <summary>The robot's energy, from its bottom line up; it pulses when little is left.</summary>
    public static void affiche_energie2(float x, float y, float nbf, float valf)
    {
        // A column that starts high up, for fingers, must end below the gauges.
        float unit = MathF.Min(7, ((y - GaugesEnd) / 2 - 4) / nbf);
        // DrawColumn doubles h and v into pixels. unit drops below 7 only where the column would
        // pass GaugesEnd: at y 342 with nbf 20 it is (81 - 4) / 20 = 3.85, so h is 81 and the top
        // lies at 342 - 162 = 180.
        float h = unit * nbf + 4;
        float v = unit * valf;
        float pulse = 0.5f + MathF.Min(Swing / 64f, 0.5f);
        // The limits are shares of h, which includes the margin of 4. With ten units of 7, h is
        // 74, so 9 units (63) are green, 8 (56) yellow, 5 (35) pulsing orange and 2 (14) pulsing
        // red.
        var color = v >= 0.8f * h ? new Color(0, 1, 0)
            : v >= 0.5f * h ? new Color(1, 1, 0)
            : v >= 0.2f * h ? new Color(pulse, pulse / 2, 0)
            : new Color(pulse, 0, 0);
        DrawColumn(x, y, h, v, color);
    }

    public static void affiche_energie_boss2(float x, float y, int nb, int val, float scaleY)
    {
        // Twelve points of val fill one unit of nb: with nb 10 at scale 1, h is 64 and a val of
        // 120 gives v = 60, which leaves the margin of 4.
        int h = (int)(12 * nb * scaleY) / 2 + 4;
        int v = (int)(val * scaleY);
        // A 1 is kept, since halving it as an integer would give 0 and show an empty column.
        if (v != 1) v /= 2;
        var color = v >= 0.8f * h ? new Color(1, 0, 1) : v >= 0.5f * h ? new Color(1, 0.5f, 0) : new Color(1, 0, 0);
        DrawColumn(x, y, h, v, color);
    }

    private static void DrawColumn(float x, float y, float h, float v, Color color)
    {
        insert_boxf(x - 14, y - 2 * h, 1, 28, 2 * h, 0, 0, 0, 0.25f);
        if (h < 1) return;
        var dark = new Color(color.R / 2, color.G / 2, color.B / 2, 0.5f);
        // v = h - 4 fills the frame up to a margin of 4 pixels. The dark colour goes to both left
        // corners, so the column brightens to the right.
        insert_boxg(x - 10, y - 4 - 2 * v, 1, 20, 2 * v, dark, color, color, dark);
    }

    public static void affiche_barre_blue(float x, float y, int nb, int val) => DrawBar(x, y, nb, val, new Color(0.5f, 0.7f, 1));

    public static void affiche_barre_green(float x, float y, int nb, int val) => DrawBar(x, y, nb, val, new Color(0, 1, 0));

    private static void DrawBar(float x, float y, int nb, int val, Color color)
    {
        insert_boxf(x, y - 8, 1, 12 * nb + 4, 18, 1, 1, 1, 0.5f);
        // Trough and filling both count 12 pixels a unit, so val must stay within 0 to nb; nb 10
        // and val 4 give 120 and 48 pixels.
        insert_boxf(x + 2, y - 6, 1, 12 * nb, 14, 0, 0, 0, 0.5f);
        insert_boxf(x + 2, y - 6, 1, 12 * val, 14, color.R, color.G, color.B, 1);
    }

    /// <summary>A number of up to three digits with its middle at x.</summary>
    public static void affiche_onscreen_font2(float x, float y, int n)
    {
        // Starting at the highest place in use drops leading zeros, while 0 still draws one digit.
        // The first loop only measures, so that the second can start half the width left of x.
        int first = n >= 100 ? 100 : n >= 10 ? 10 : 1;
        float width = 0;
        for (int place = first; place > 0; place /= 10) width += 2 * WidthOf(DigitOf(n, place));
        float pen = x - width / 2;
        for (int place = first; place > 0; place /= 10)
        {
            var glyph = DigitOf(n, place);
            insert_sprite_fast(new(pen, y), glyph, 2);
            pen += 2 * WidthOf(glyph);
        }
    }

    private static SPRtarvik1 DigitOf(int n, int place) => SPR_SCORE_FONT2 + n / place % 10;

    private static float WidthOf(SPRtarvik1 sprite) => SpriteOverlay.GetSpriteInfoWidth((int)sprite);

    /// <summary>Seven digits, the last one at x.</summary>
    public static void affiche_onscreen_score(float x, float y, int n)
    {
        // Works leftwards from the last digit and keeps leading zeros: 1250 appears as 0001250.
        for (int i = 0; i < 7; i++, n /= 10) insert_sprite_fast(new(x - 48 * i, y), SPR_SCORE_FONT1 + n % 10, 2);
    }

    /// <summary>Minutes, seconds and hundredths, the last digit at x.</summary>
    public static void affiche_onscreen_time(float x, float y, int n)
    {
        // n counts frames, 60 a second. Multiplying before dividing keeps the fraction: 4530
        // frames give 1 minute, 15 seconds and 100 * 30 / 60 = 50 hundredths.
        int seconds = n % 3600 / 60;
        int hundredths = 100 * (n % 60) / 60;
        // The minutes have one place, so n must stay below 36000: index 10 is already a separator.
        DrawClockSprite(x - 156, y, n / 3600, n);
        DrawClockSprite(x - 136, y, 10, n);
        DrawClockSprite(x - 112, y, seconds / 10, n);
        DrawClockSprite(x - 80, y, seconds % 10, n);
        DrawClockSprite(x - 56, y, 11, n);
        DrawClockSprite(x - 32, y, hundredths / 10, n);
        DrawClockSprite(x, y, hundredths % 10, n);
    }

    /// <param name="index">A digit, or 10 and 11 for the signs between the groups.</param>
    private static void DrawClockSprite(float x, float y, int index, int framesLeft)
    {
        float white = framesLeft >= LastSeconds ? 1 : 0;
        insert_sprite_fast_rgb(new(x, y), SPR_SCORE_FONT3 + index, 1, white, white, 2);
    }

    public static void affiche_extra_laser_info(float ox, float oy, float ajx, float ajy)
    {
        int fuel = GV.The_Heros.Extra_Laser_Fuel;
        int frame = Tarvik1GameController.VblCounter_Display;
        int f = Math.Min(fuel, LaserFull);
        // A full gauge blinks faster, bright for 3 frames of 8 against 7 of 16. The blink only
        // shows from LaserReady on, as yellow and red; below that the colour runs from green
        // towards yellow.
        bool isBright = fuel >= LaserFull ? (frame & 7) <= 2 : (frame & 15) <= 6;
        var color = f < LaserReady ? new Color(f / (float)LaserFull, 1, 0) : new Color(1, isBright ? 1 : 0, 0);
        insert_boxf((ox + 21) * 2 + ajx, (oy + 88) * 2 + ajy, 1, 2 * f, 18, color.R, color.G, color.B, 1);
        insert_sprite_fast(new((ox + 92) * 2 + ajx, (oy + 92) * 2 + ajy), SPR_LASER_BOX, 2);

        var label = new System.Numerics.Vector2((ox + 18) * 2 + ajx, (oy + 110) * 2 + ajy);
        if (f < LaserReady)
        {
            if ((frame & 32) == 0) insert_sprite_fast(label, SPR_LASER_REFUELING, 2);
            return;
        }
        if (GV.The_Heros.Extra_Laser_Flag != 0) return;
        // A triangle from 0 to 32 and back over 64 frames moves the label's yellow between 0.7 and
        // 1; u = 16 gives 0.85.
        int u = frame & 63;
        if (u > 32) u = 64 - u;
        float e = MathF.Min(0.7f + 0.3f * u / 32, 1);
        insert_sprite_fast_rgb(label, fuel < LaserFull ? SPR_LASER_READY : SPR_MEGALASER_READY, e, e, 0, 2);
    }

    public static void affiche_warning_shield(float ox, float oy, string p) =>
        affiche_chaine_sprite_rgb(ox + 24, oy + 41, 1, p, 1, WarningGreen, 0, 1, SmallFont, 1.5f);

    public static void affiche_warning_lock_energie(float ox, float oy, string p) =>
        affiche_chaine_sprite_rgb(ox + 24, oy + 91, 1, p, 1, WarningGreen, 0, 1, SmallFont, 1.5f);
}
