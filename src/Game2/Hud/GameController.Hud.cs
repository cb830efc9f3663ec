/*
 * Draws the overlay of play through SpriteOverlay, and the bands and backgrounds for film scenes
 * and super weapons. Affiche_Overlay goes through the display in a fixed order and also keeps
 * time: it runs down the clock, moves the hit banner on and lowers several counters, so a second
 * call in a frame would speed them up. renderParamsIdx chooses the list for the inserts that
 * follow, and some helpers leave it changed, so the order of calls matters. Digits pass through
 * a_sc, and box corners and colours through two small arrays, which are refilled again and again.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using SPR = Tarvik.EnumSprite.SPR;

namespace Tarvik;

/// <summary>The display of play. All its places are on the screen of 1280 × 800.</summary>
public sealed partial class GameController
{
    private static readonly Color Plain = new(1, 1, 1, 0.8f);
    private static readonly Color ClockShadow = new(0.05f, 0.05f, 0.2f, 0.7f);
    /// <summary>
    /// Shared by score, gold, progression and hit bonus: the next conversion overwrites it, so a
    /// number must be drawn before another is split. Eight places match the divisor 10000000.
    /// </summary>
    private static readonly int[] a_sc = new int[8];
    /// <summary>
    /// Corners in the order bottom left, bottom right, top left, top right; the colours below match
    /// them one to one.
    /// </summary>
    private static readonly Vector3[] affiche_barre_p = new Vector3[4];
    /// <summary>
    /// Box and Band fill it themselves, but Leaning draws with whatever its caller has put in.
    /// </summary>
    private static readonly Color[] affiche_barre_col = new Color[4];

    /// <summary>Where the eight glyphs of the clock stand.</summary>
    private static readonly float[] ClockX = [661.2f, 691.6f, 715.6f, 739.6f, 770, 794, 818, 848.4f];

    /// <summary>For each of eight directions, from up clockwise: the way that the arrow slides, and its turn.</summary>
    private static readonly (float X, float Y, float Turn)[] ArrowWays =
        [(0, -160, -90), (80, -80, -45), (160, 0, 0), (80, 80, 45), (0, 160, 90), (-80, 80, 135), (-160, 0, 180), (-80, -80, 225)];

    /// <summary>How far from the middle of the picture the arrow to a missile stands: inside the gauges and the hints.</summary>
    private const float MissileArrowX = 560, MissileArrowY = 180;

    /// <summary>How much higher than the others an arrow stands that would cover the turret's rider, and half of what he covers.</summary>
    private const float OverRider = 260, HalfRider = 140;

    private static readonly Color MissileArrowColor = new(1, 0.32f, 0.16f);

    /// <summary>Below an arrow: without it, it would be lost on snow and on glowing barrels.</summary>
    private static readonly Color ArrowShade = new(0, 0.05f, 0.15f, 0.75f);

    /// <summary>
    /// A test of bits in the frame counter, not of seconds: 16 is true in 16 of 32 frames, 12 in 12
    /// of 16, and 1 in every other frame.
    /// </summary>
    private static bool IsSecond(int frames) => (VblCounter_Display & frames) != 0;

    public static void Affiche_Overlay(float tf)
    {
        if (SpriteOverlay is not { } o || TheHeroScript is not { } hero) return;
        // Sprites with words stand ten apart from one language to the next.
        int language = DataOption.Language * 10;

        // Labels, score and clock.
        o.renderParamsIdx = OverlayList.Labels;
        Show(SPR_GAUGE, 16, 16);
        Show(SPR_TIME, 750, 16);
        Show(SPR_SCORE, UseAdjustedHUD ? 1030 : 1080, 16);
        // The cap keeps the score within the eight places of a_sc.
        int digits = Digits(Math.Min(GCO.Heros_Score_Display, 99999999), 10000000);
        // Goes half a step of 38 to the left for each digit, so that the number stays centred:
        // three digits stand at 1043, 1081 and 1119, around the label's 1080.
        float x = 1100 - 19 * digits - (UseAdjustedHUD ? 50 : 0);
        for (int i = 0; i < digits; i++) Show(SPR_SCORE_FONT + a_sc[i], x + 38 * i, 90, 1, 1, Plain);
        // The clock runs down here, in milliseconds, and stops at 0. This has to come before
        // CallOut, which compares the new time with the last one seen to catch the crossing of a
        // border.
        if (Heros_Time_Is_On) Heros_TimeLeft = Math.Max(Heros_TimeLeft - (int)(tf * 1000), 0);
        CallOut();
        ShowClock(Heros_TimeLeft);

        // How far it is, or how much the boss can still take.
        if (BossSpr < 0) ShowProgression(o);
        else if (Heros_Energy >= 1) ShowBoss(tf);

        // Gold and gauges.
        o.renderParamsIdx = OverlayList.Messages;
        digits = Digits(Math.Min(Heros_Gold, 999), 100);
        for (int i = 0; i < digits; i++) Show(SPR_POINT_FONT + 1 + a_sc[i], 220 + 28 * i, 138, 0.5f, 0.7f, new Color(1, 0.8f, 0));
        affiche_barre(Heros_Energy, Heros_Energy_nb, 170, 58, 1, 0, 0.25f);
        affiche_barre(Heros_Shield, Heros_Shield_nb, 170, 78, 0, 0.6f, 1);
        affiche_barre(Heros_Lock, Heros_Lock_nb, 170, 100, 0, 1, 0.25f);
        o.renderParamsIdx = OverlayList.Covers;
        CoverGauge(Heros_Energy_nb, 66);
        CoverGauge(Heros_Shield_nb, 86);
        CoverGauge(Heros_Lock_nb, 108);
        if (Heros_Shield == 0 && !IsSecond(16)) Show(SPR_WARNING_NO_SHIELD + language, 180, 86, 0.4f, 0.4f, new Color(0, 0.5f, 1));
        if (Heros_Lock == 0 && !IsSecond(16)) Show(SPR_NO_LOCK_ENERGY + language, 240, 108, 0.4f, 0.4f, new Color(0, 1, 0.5f));

        // Hits in a row.
        o.renderParamsIdx = OverlayList.Messages;
        // In this order a bonus or a word of praise appears in the very frame in which it is
        // granted, since gere_hit_bonus sets the counters that the next two lines read.
        gere_hit_bonus();
        gere_commentaire_bonus();
        if (Hit_Bonus_Cpt != 0) affiche_onscreen_hit_bonus();

        // Messages.
        int plasma = hero.PlasmaGunInUse();
        if (plasma >= 1)
        {
            Show(SPR_ICON_plasma, 770, 140, 0.5f, 0.5f, Color.White);
            affiche_barre(plasma, 100, 720, 208, 0, 0.5f, 1);
            // Needed again because affiche_barre leaves the list at Gloss.
            o.renderParamsIdx = OverlayList.Messages;
        }
        if (Heros_Energy is >= 1 and <= 23 && IsSecond(12)) Show(SPR_LOWENERGY, 1090, 125, 0.4f, 0.4f, Color.White);
        // The warning stands where the plasma icon does, so it waits for that to go, and its
        // counter isn't lowered here meanwhile.
        if (plasma == 0 && WarningMissile >= 1) WarnOfMissile(hero);
        if (hero.OnTourelle) PointToMissile(o, hero);
        ShowWayOn(hero, plasma, tf);
        if (hero.OnBuggy && WrongWay_Cpt > 2 && VblCounter_Display % 32 >= 9) Show(SPR_WRONGWAY, 640, 300);
        if (DisplayCheckpointCpt > 0)
        {
            if (!IsSecond(1)) Show(SPR_CHECKPOINT, 640, 400);
            DisplayCheckpointCpt -= tf;
        }
        if (Heros_Arrow >= 0) ShowArrow(o, tf);
    }

    /// <summary>Bands above and below, and the name of whoever is presented.</summary>
    public static void Affiche_Overlay_Cinema(float tf)
    {
        if (SpriteOverlay is not { } o) return;
        if (PresentationSpriteText >= 0)
        {
            // The slider brings the strip in from the left: at 0 its right end is at 0 and nothing
            // shows; at 1 the end is at 1000 and the name stands at 20.
            float right = PresentationSlider * 1000;
            var none = new Color(1, 0, 0, 0);
            o.renderParamsIdx = OverlayList.Back;
            Box(right - 1200, 640, 1200, 54, new Color(1, 0.7f, 0, 0.8f), none, new Color(1, 0, 0, 0.8f), none);
            Box(right - 1200, 644, 1200, 4, Color.White, none, Color.White, none);
            o.renderParamsIdx = OverlayList.Messages;
            Show(SPR_NAME + PresentationSpriteText, right - 980, 668, 1.2f, 1.2f, Color.White);
        }
        // Each band is 96 high with 4 of it off the screen, so 0 to 92 and 708 to 800 are covered.
        affiche_cinema(-4);
        affiche_cinema(708);
    }

    /// <summary>The blue light behind a super weapon.</summary>
    public static void Affiche_BackgroundSuperWeapon()
    {
        if (SpriteOverlay is not { } o) return;
        o.renderParamsIdx = OverlayList.Back;
        o.Insert2DBoxOverScan(new Vector3(-16, -16, 0), 1296, 832, new Color(0, 0.5f, 0.8f, 0.6f));
        var dark = new Color(0, 0, 0, 0.2f);
        for (int y = 0; y < 800; y += 10) Band(y, y + 4, new Color(0, 0, 0, 0.1f), dark, dark, dark);
        o.renderParamsIdx = OverlayList.Bars;
        Shade();
    }

    public static void affiche_cinema(float y)
    {
        SpriteOverlay!.renderParamsIdx = OverlayList.Bars;
        SpriteOverlay.Insert2DBoxOverScan(new Vector3(-16, y, 0), 1296, 96, Color.Black);
    }

    /// <summary>A gauge of the robot: its length says how much there can be.</summary>
    public static void affiche_barre(int nb, int max, float x, float y, float r, float g, float b)
    {
        var o = SpriteOverlay!;
        o.renderParamsIdx = OverlayList.Bars;
        // First the whole possible length, at a quarter of the opacity; one point of the gauge is
        // one unit of width.
        Array.Fill(affiche_barre_col, new Color(r, g, b, 0.25f));
        Leaning(x, y, y + 16, max, max + 8);
        if (nb > 0)
        {
            // Doubles the strongest channel for the upper left corner: (0, 0.6, 1) becomes (0,
            // 0.6, 2). When no channel is strictly strongest, blue is doubled.
            var bright = r > g && r > b ? new Color(2 * r, g, b, 0.5f)
                : g > r && g > b ? new Color(r, 2 * g, b, 0.5f)
                : new Color(r, g, 2 * b, 0.5f);
            affiche_barre_col[0] = affiche_barre_col[1] = new Color(0.3f * r, 0.3f * g, 0.3f * b);
            affiche_barre_col[2] = bright;
            affiche_barre_col[3] = new Color(r, g, b);
            Leaning(x, y, y + 16, nb, nb + 8);
            o.renderParamsIdx = OverlayList.Gloss;
            affiche_barre_col[0] = new Color(0.2f, 0.2f, 0.2f);
            affiche_barre_col[1] = Color.Black;
            affiche_barre_col[2] = new Color(0.5f, 0.5f, 0.5f);
            affiche_barre_col[3] = new Color(0.1f, 0.1f, 0.1f);
            Leaning(x, y + 4, y + 8, nb - 4, nb + 4);
        }
        o.renderParamsIdx = OverlayList.Gloss;
    }

    /// <param name="y">Its lower end.</param>
    /// <param name="l">0 to 1.</param>
    public static void affiche_boss_barre(float x, float y, float tx, float totaly, float l)
    {
        SpriteOverlay!.renderParamsIdx = OverlayList.Bars;
        var dark = new Color(0, 0, 0, 0.5f);
        // x is the middle of the gauge, and its top is y - totaly, as y grows downwards.
        float left = x - tx / 2;
        Box(left, y - totaly, tx, totaly, dark, dark, dark, dark);
        float height = totaly - 8;
        float filled = height * l;
        // A boss with next to nothing left still shows a sliver of two units.
        if (filled is > 0 and < 2) filled = 2;
        float top = y - totaly + 4;
        if (height > filled) Box(left + 4, top, tx - 8, height - filled, dark, dark, dark, dark);
        if (filled <= 0) return;
        // White in every other frame for as long as the impact counter, which ShowBoss lowers,
        // lasts.
        bool isHit = BossEnergieDisplayImpact > 0 && !IsSecond(1);
        var low = isHit ? Color.White : new Color(0, 0, 1, 0.8f);
        var high = isHit ? Color.White : new Color(1, 0, 1, 0.8f);
        // Fills from the bottom: a gauge of 500 has 492 inside its border of 4, and half of that
        // takes the lower 246.
        Box(left + 4, top + height - filled, tx - 8, filled, low, low, high, high);
    }

    // ---------- parts of the display ----------

    private static void ShowClock(int t)
    {
        var color = t < 30000 ? new Color(1, 0, 0, 0.8f) : Plain;
        // Minutes, seconds and hundredths, with glyph 10 between the pairs: 83450 ms gives 0 1, 2
        // 3 and 4 5. Below 100 minutes the first value stays a single digit.
        ReadOnlySpan<int> glyphs =
        [
            t / 600000, t % 600000 / 60000, 10,
            t % 60000 / 10000, t % 10000 / 1000, 10,
            t % 1000 / 100, t % 100 / 10,
        ];
        // Its thin digits would be lost on snow and sky without their shadow.
        for (int i = 0; i < glyphs.Length; i++) Show(SPR_RADAR_FONT + glyphs[i], ClockX[i] + 3, 73, 0.8f, 1, ClockShadow);
        // A second pass, so that no shadow falls on a digit already drawn.
        for (int i = 0; i < glyphs.Length; i++) Show(SPR_RADAR_FONT + glyphs[i], ClockX[i], 70, 0.8f, 1, color);
    }

    private static void ShowProgression(SpriteRendererOstrel o)
    {
        Show(SPR_COMPLETED, 1140, 160);
        o.InsertSCR(new Vector3(1076, 180, 0), Plain, new Vector2((VblCounter_Display & 63) / 62f, 0), (int)SCR_RADAR);
        Show(SPR_RADAR_FRAME, 1140, 212);
        o.renderParamsIdx = OverlayList.Light;
        int count = ProgressionGlyphs(Heros_Progression, a_sc);
        // At a scale of 0.6 a glyph takes 22.8 and the decimal point 18, which are 0.6 of 38 and
        // 30. Half of that total, hence 0.3, goes to the left to centre the text.
        float x = 1154 - 0.3f * (30 + 38 * (count - 1));
        for (int i = 0; i < count; i++)
        {
            Show(SPR_RADAR_FONT + a_sc[i], x, 230, 0.6f, 0.8f, new Color(0.6f, 1, 0.7f));
            x += a_sc[i] == 11 ? 18 : 22.8f;
        }
        o.renderParamsIdx = OverlayList.Labels;
    }

    /// <summary>Thousandths as a percentage: digits, 11 the decimal point, 12 the sign.</summary>
    public static int ProgressionGlyphs(int p, int[] glyphs)
    {
        // Whole percents first, then the tenth: 57 gives 5, 11, 7, 12, and 1000 gives 1, 0, 0, 11,
        // 0, 12, so glyphs needs six places. Below 10 conv_number writes nothing, and the 0 is
        // added by hand.
        int count = conv_number(ref glyphs, 0, p / 10, 100, false);
        if (count == 0) glyphs[count++] = 0;
        glyphs[count++] = 11;
        glyphs[count++] = p % 10;
        glyphs[count++] = 12;
        return count;
    }

    private static void ShowBoss(float tf)
    {
        float ratio = BossEnergieMax == 0 ? 0 : BossEnergieCurrent / (float)BossEnergieMax;
        // The gauge glides towards the real value: a frame of 0.02 seconds closes 1 percent of the
        // gap. Zero is shown at once, so that nothing lingers for a beaten boss.
        if (ratio > 0) BossEnergieDisplay += Math.Clamp(tf * 0.5f, 0, 1) * (ratio - BossEnergieDisplay);
        else BossEnergieDisplay = ratio;
        if (BossEnergieDisplayImpact > 0) BossEnergieDisplayImpact--;
        Show((SPR)BossSpr, 1212, UseAdjustedHUD ? 450 : 720, 1, 1, new Color(1, 1, 1, 0.9f));
        if (UseAdjustedHUD) affiche_boss_barre(1212, 410, 28, 260, BossEnergieDisplay);
        else affiche_boss_barre(1212, 680, 28, 500, BossEnergieDisplay);
    }

    /// <summary>What the gauge's frame has room for and the robot hasn't bought yet is covered.</summary>
    private static void CoverGauge(int max, float y)
    {
        // One step for each full 35 points below 335. A maximum of 100 gives 6 and the sprite five
        // places before SPR_COVER_1; 300 gives 1 and SPR_COVER_1 itself; from 301 on there is no
        // cover.
        int steps = (335 - max) / 35;
        if (steps >= 1) Show(SPR_COVER_1 + 1 - steps, 520, y, 1, 1, Plain);
    }

    private static void WarnOfMissile(HeroScript hero)
    {
        if (IsSecond(4)) Show(SPR_WARNING_MISSILE, 770, 132, 0.5f, 0.5f, Color.White);
        if (VblCounter_Display % 64 == 0 && !hero.OnTourelle) PlayUISound(GCO.SOUND_warningmissile, 0.3f, 1);
        WarningMissile--;
    }

    /// <summary>Missiles rise all around the big turret, and its rider sees only where he aims.</summary>
    private static void PointToMissile(SpriteRendererOstrel o, HeroScript hero)
    {
        if (!MissileLockSystem!.FindUnseen(Boss1MissileScript.LockType, hero.Object.Position, out var way)) return;
        // Stretches the way until it meets the edge of a box reaching 560 sideways and 180 up and
        // down: (0.6, 0.8) gives 225 and so the place (135, 180). The 0.001 keeps a way along one
        // axis from dividing by zero.
        float part = MathF.Min(MissileArrowX / MathF.Max(MathF.Abs(way.X), 0.001f), MissileArrowY / MathF.Max(MathF.Abs(way.Y), 0.001f));
        // The screen's y grows downwards and the way's upwards, hence the minus: straight up gives
        // -90, as in ArrowWays.
        float turn = MathF.Atan2(-way.Y, way.X) / Maths.DegreesToRadians;
        // Pointing down it would be lost on the rider's back: there it stands over his head.
        float lifted = way.Y < 0 ? OverRider * Math.Clamp(2 - MathF.Abs(way.X * part) / HalfRider, 0, 1) : 0;
        o.renderParamsIdx = OverlayList.Messages;
        for (int i = 0; i < 2; i++)
        {
            // They run towards the edge, one behind the other.
            float from = part - 40 * i - 30 + VblCounter_Display % 30;
            var place = new Vector3(640 + way.X * from, 455 - lifted - way.Y * from, 0);
            o.Insert2DSprite(place, new Vector3(1.3f, 1.3f, 1), ArrowShade, turn, (int)SPR_ARROW);
            o.Insert2DSprite(place, Vector3.One, MissileArrowColor, turn, (int)SPR_ARROW);
        }
    }

    /// <summary>On the ground, when everybody is beaten.</summary>
    private static void ShowWayOn(HeroScript hero, int plasma, float tf)
    {
        bool isClear = MustBeOnGround && hero.OnGround && !hero.OnBike && !hero.OnBuggy && !hero.OnSkate && !hero.OnTourelle
            && Global_Nb_Enenmy_Ground == 0 && GameScript.groundMAXtoCome == 0
            // Flyers may go on flying about while the robot walks to the big turret.
            && ((Global_Nb_Enemy == 0 && Maximum_Nb_Enemy == 0) || hero.WaitingTurret is { IsFree: true })
            && plasma == 0 && Heros_Energy >= 1;
        // Whatever breaks the calm starts the wait afresh, so the sign needs two unbroken seconds
        // first.
        if (!isClear)
        {
            CptGO = 2;
            GoSoundFlag = false;
            return;
        }
        if (!IsSecond(32)) hero.DrawFleche();
        CptGO = MathF.Max(CptGO - tf, 0);
        if (CptGO > 0) return;
        // In a round of 128 frames the sign shows from 0 to 19 and from 30 to 54, each time with
        // its sound. The flag holds it back until a round begins, so that it doesn't start in the
        // middle of one.
        int d = VblCounter_Display % 128;
        if (d == 0) GoSoundFlag = true;
        if (!GoSoundFlag) return;
        if (d is 0 or 30) PlayUISound(GCO.SOUND_go, 1, 1);
        if (d is < 20 or (>= 30 and <= 54)) Show(SPR_GO, 770, 132);
    }

    private static void ShowArrow(SpriteRendererOstrel o, float tf)
    {
        // A number beyond the eight ways gives an unturned arrow that stays in the middle of the
        // screen.
        var (x, y, turn) = Heros_Arrow < ArrowWays.Length ? ArrowWays[Heros_Arrow] : default;
        var place = new Vector3(640 + x * Heros_Arrow_Cpt, 400 + y * Heros_Arrow_Cpt, 0);
        o.renderParamsIdx = OverlayList.Messages;
        o.Insert2DSprite(place, new Vector3(1.3f, 1.3f, 1), ArrowShade, turn, (int)SPR_ARROW);
        o.renderParamsIdx = OverlayList.Light;
        o.Insert2DSprite(place, Vector3.One, Color.White, turn, (int)SPR_ARROW);
        Heros_Arrow_Cpt += 2 * tf;
        // Taking off 1.5 instead of setting 0 keeps the remainder, so the pace stays even; one
        // slide lasts 0.75 seconds.
        if (Heros_Arrow_Cpt > 1.5f) Heros_Arrow_Cpt -= 1.5f;
    }

    // ---------- drawing ----------

    private static void Show(SPR sprite, float x, float y) => SpriteOverlay!.Insert2DSprite(new Vector3(x, y, 0), (int)sprite);

    private static void Show(SPR sprite, float x, float y, float scaleX, float scaleY, Color color) =>
        SpriteOverlay!.Insert2DSprite(new Vector3(x, y, 0), new Vector3(scaleX, scaleY, 1), color, (int)sprite);

    /// <summary>Digits into <see cref="a_sc"/>, at least one.</summary>
    private static int Digits(int value, int div)
    {
        // A readonly field can't be passed by ref here, so a local refers to the same array.
        var digits = a_sc;
        int count = conv_number(ref digits, 0, value, div, false);
        // conv_number leaves out leading zeros and so writes nothing at all for 0.
        if (count > 0) return count;
        a_sc[0] = 0;
        return 1;
    }

    /// <summary>A box whose right side leans, in the colours of the gauge.</summary>
    private static void Leaning(float x, float top, float bottom, float lowerWidth, float upperWidth)
    {
        affiche_barre_p[0] = new Vector3(x, bottom, 0);
        affiche_barre_p[1] = new Vector3(x + lowerWidth, bottom, 0);
        affiche_barre_p[2] = new Vector3(x, top, 0);
        affiche_barre_p[3] = new Vector3(x + upperWidth, top, 0);
        SpriteOverlay!.Insert2DBox(affiche_barre_p, affiche_barre_col);
    }

    private static void Box(float x, float y, float width, float height, Color bottomLeft, Color bottomRight, Color topLeft, Color topRight)
    {
        (affiche_barre_col[0], affiche_barre_col[1], affiche_barre_col[2], affiche_barre_col[3]) = (bottomLeft, bottomRight, topLeft, topRight);
        SpriteOverlay!.Insert2DBox(x, y, 0, width, height, affiche_barre_col);
    }

    /// <summary>From one edge of the screen to the other.</summary>
    internal static void Band(float top, float bottom, Color bottomLeft, Color bottomRight, Color topLeft, Color topRight)
    {
        (affiche_barre_col[0], affiche_barre_col[1], affiche_barre_col[2], affiche_barre_col[3]) = (bottomLeft, bottomRight, topLeft, topRight);
        affiche_barre_p[0] = new Vector3(-16, bottom, 0);
        affiche_barre_p[1] = new Vector3(1280, bottom, 0);
        affiche_barre_p[2] = new Vector3(-16, top, 0);
        affiche_barre_p[3] = new Vector3(1280, top, 0);
        SpriteOverlay!.Insert2DBoxOverScan(affiche_barre_p, affiche_barre_col);
    }

    /// <summary>Dark edges above and below.</summary>
    private static void Shade()
    {
        // The upper band fades from black at -16 to clear at 80, the lower from clear at 704 to
        // black at 816.
        Band(-16, 80, Color.Clear, Color.Clear, Color.Black, Color.Black);
        Band(704, 816, Color.Black, Color.Black, Color.Clear, Color.Clear);
    }
}
