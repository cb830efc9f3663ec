/*
 * Decides for each frame what the play screen shows, and holds the layouts, layers and drawing
 * helpers shared by gauges, banners and hit chain. affiche_info_tableau is the way in: from the
 * robot's state and the camera mode it picks introduction, cut scene, continue offer or full
 * display. DrawDisplay then draws counters, bars, chain, banners and messages, and on the way
 * advances several counters in GV, so a second call in one frame would make them run faster.
 * SpriteOverlay has to be set before anything is drawn.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPRtarvik1;
using EtatRobot = Tarvik.GV.EtatRobot;
using SPRtarvik1 = Tarvik.EnumSprite.SPRtarvik1;

namespace Tarvik;

/// <summary>
/// The display of game one's play phase: gauges, counters, banners, messages and the hit chain. It keeps nothing of
/// its own: the counters that it advances belong to everybody.
/// </summary>
public static partial class Tvk1Tableau
{
    /// <summary>
    /// The layer in force between calls: code that switches to another one sets this back
    /// afterwards, since the sprite and text helpers draw with whatever is current.
    /// </summary>
    internal const int SpriteLayer = 0;

    /// <summary>Under the sprites, without texture.</summary>
    private const int BoxLayer = 5;
    /// <summary>
    /// Whoever selects this must restore SpriteLayer when done, or the sprites that follow would be
    /// drawn with it too.
    /// </summary>
    private const int AdditiveLayer = 7;

    /// <summary>
    /// Each font is named by its first sprite; get_spr_from_char adds the character's offset to it.
    /// </summary>
    private const int SmallFont = (int)SPR_FONT16;
    private const int LargeFont = (int)SPR_FONT32;

    /// <summary>
    /// HitBase and CommentBase are halves of screen pixels: they are doubled before HitOffset is
    /// added, so the hit counter rests at 2 * 152 - 44 = 260. The other positions are used as they
    /// stand.
    /// </summary>
    private static readonly Layout NormalLayout = new(
        EnergyBase: 642,
        CountersTop: 672,
        ScoreLabel: new(1204, 108),
        Score: new(1220, 76),
        TimeLabel: new(1208, 196),
        Clock: new(1230, 164),
        BossBase: new(1176, 632),
        BossScale: 1,
        SlideSide: 1,
        HitBase: 152,
        CommentBase: 176,
        HitOffset: new(0, -44),
        BonusOffset: -130);

    /// <summary>Leaves the lower corners and the right edge to the controls for fingers.</summary>
    private static readonly Layout TouchLayout = new(
        EnergyBase: 342,
        CountersTop: 242,
        ScoreLabel: new(640, 108),
        Score: new(794, 76),
        TimeLabel: new(1083, 96),
        Clock: new(1105, 64),
        BossBase: new(1226, 372),
        BossScale: 0.75f,
        SlideSide: -1,
        HitBase: 96,
        CommentBase: 96,
        HitOffset: new(880, 0),
        BonusOffset: -400);

    /// <summary>What the texts and the display are drawn with; menus put their own renderer here while they run.</summary>
    public static SpriteRendererTarvik1 SpriteOverlay = null!;

    /// <param name="SlideSide">1: chain and comment slide in from the left; -1: from the right.</param>
    /// <param name="BonusOffset">Lets the points of a chain rise beside the clock: across it neither could be read.</param>
    private sealed record Layout(
        float EnergyBase,
        float CountersTop,
        Vector2 ScoreLabel,
        Vector2 Score,
        Vector2 TimeLabel,
        Vector2 Clock,
        Vector2 BossBase,
        float BossScale,
        int SlideSide,
        float HitBase,
        float CommentBase,
        Vector2 HitOffset,
        float BonusOffset);

    /// <summary>
    /// Looked up at each use, so a change of the setting takes effect with the next drawing.
    /// </summary>
    private static Layout CurrentLayout => Tarvik1GameController.UseAdjustedHUD ? TouchLayout : NormalLayout;

    /// <summary>0 to 31 and back in 64 frames.</summary>
    private static int Swing
    {
        get
        {
            // Both ends last two frames: t = 31 and t = 32 give 31, t = 63 and the following 0
            // give 0.
            int t = Tarvik1GameController.VblCounter_Display & 63;
            return t > 31 ? 63 - t : t;
        }
    }

    /// <summary>Green of the blinking warnings: yellow five frames of eight, red the other three.</summary>
    private static float WarningGreen => (Tarvik1GameController.VblCounter_Display & 7) > 2 ? 1 : 0;

    /// <summary>Draws everything for this frame.</summary>
    public static void affiche_info_tableau(float tf)
    {
        // The renderer can be exchanged and may have been left on another layer, so each frame
        // begins from a known one.
        SpriteOverlay.renderParamsIdx = SpriteLayer;
        var state = GV.The_Heros.playerState;
        bool isCinema = Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_cinema;
        // The two introductions are no cut scenes for IsCutScene, so the display is still drawn
        // after their banners if Info_Tableau_Flag is set.
        if (isCinema && state == EtatRobot.ETAT_ROBOT_INTRODUCTION) affiche_introduction();
        if (isCinema && state == EtatRobot.ETAT_ROBOT_INTRODUCTION_BOSS) affiche_introduction_boss();
        // The megabomb counts as a cut scene under any camera, the other states only under the
        // cinema camera. Cut scene and continue offer both skip DrawDisplay, so the hit chain, the
        // rising points and the messages stand still meanwhile.
        if (state == EtatRobot.ETAT_ROBOT_MEGABOMB || isCinema && IsCutScene(state)) DrawCutScene(state);
        else if (state == EtatRobot.ETAT_ROBOT_MORT) affiche_continue_gameover();
        else if (GV.Info_Tableau_Flag != 0) DrawDisplay(CurrentLayout);
    }

    /// <summary>Shows a text for some frames; a new one replaces the old one.</summary>
    public static void record_message_error(string p, int cpt)
    {
        // DrawMessage lowers the count after drawing, so even a count of 0 shows the text for one
        // frame. Only frames in which the display is drawn are counted.
        GV.Message_Error = p;
        GV.Message_Error_Cpt = cpt;
    }

    /// <summary>The same in red, one line below.</summary>
    public static void record_message_warning(string p, int cpt)
    {
        GV.Message_Warning = p;
        GV.Message_Warning_Cpt = cpt;
    }

    /// <summary>
    /// All five get the cinema bars, but DrawCutScene has words only for GAGNE and TOUT_EXPLOSE;
    /// the others leave the picture free.
    /// </summary>
    private static bool IsCutScene(EtatRobot state) => state is EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE
        or EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE or EtatRobot.ETAT_ROBOT_INTRODUCTION_PLONGE_FINI
        or EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE or EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE_FINI;

    private static void DrawCutScene(EtatRobot state)
    {
        PageDrawing.DrawCinemaBars(SpriteOverlay, BoxLayer);
        if (state == EtatRobot.ETAT_ROBOT_INTRODUCTION_GAGNE)
        {
            DrawEnamelled(336, "LEVEL");
            DrawEnamelled(464, "CLEARED");
        }
        else if (state == EtatRobot.ETAT_ROBOT_INTRODUCTION_TOUT_EXPLOSE)
        {
            // Each strip starts 6 pixels above its line of text, and the second is wider for the
            // longer words.
            DarkenBehind(330, 66, 500);
            DarkenBehind(458, 66, 560);
            affiche_chaine_centre_sprite_rgb(640, 336, 1, "CONGRATULATION", 1, 0, 0, 1, LargeFont, 2);
            affiche_chaine_centre_sprite_rgb(640, 464, 1, "MISSION COMPLETED", 1, 0, 0, 1, LargeFont, 2);
        }
    }

    /// <summary>
    /// Green on a dark edge, with the metal of the letters shining through: plain green would be the only flat lettering.
    /// </summary>
    private static void DrawEnamelled(float y, string text)
    {
        const float Edge = 5;
        // Four dark copies, 5 pixels off along the diagonals, make the edge; the fifth, 5 right
        // and 10 down, thickens it into a shadow at the lower right.
        foreach (var (x, below) in (ReadOnlySpan<(float, float)>)[(-Edge, -Edge), (Edge, -Edge), (-Edge, Edge), (Edge, Edge), (Edge, 2 * Edge)])
            affiche_chaine_centre_sprite_rgb(640 + x, y + below, 1, text, 0, 0.12f, 0.1f, 1, LargeFont, 2);
        affiche_chaine_centre_sprite_rgb(640, y, 1, text, 0, 1, 0, 1, LargeFont, 2);
        // The shine has to come after the green it brightens. The text helper draws with the
        // current layer, so the layer is switched around this one call.
        SpriteOverlay.renderParamsIdx = AdditiveLayer;
        affiche_chaine_centre_sprite_rgb(640, y, 1, text, 0.55f, 0.2f, 0.45f, 1, LargeFont, 2);
        SpriteOverlay.renderParamsIdx = SpriteLayer;
    }

    private static void DrawDisplay(Layout layout)
    {
        var data = GV.The_Heros_Data;
        DrawCounters(layout, data);

        // An empty shield gives way to a blinking warning in place of its bar, and the lock energy
        // below does the same.
        if (data.Shield != 0)
        {
            insert_sprite_fast(new(70, 72), SPR_SHIELD, 2);
            affiche_barre_blue(24, 36, data.Shield_Nb, data.Shield);
        }
        else
        {
            affiche_warning_shield(0, 20, "NO SHIELD");
        }
        if (data.Lock != 0)
        {
            insert_sprite_fast(new(182, 122), SPR_LOCK_ENERGY_SYSTEM, 2);
            affiche_barre_green(24, 86, data.Lock_Nb, data.Lock);
        }
        else
        {
            affiche_warning_lock_energie(0, 20, "NO LOCK ENERGY");
        }
        affiche_extra_laser_info(-4, -30, 0, 20);
        // A boss with 0 energy still shows its empty column; only a negative value hides it.
        if (GV.Boss_Energie >= 0) DrawBoss(layout);

        // These two advance their states as well as draw. The chain comes before the points, so a
        // bonus paid in this frame is already drawn in it.
        gere_hit_bonus(layout.HitOffset.X, layout.HitOffset.Y);
        gere_commentaire_bonus(layout.HitOffset.X, layout.HitOffset.Y);
        // The test is needed, not just a saving: the method lowers the counter before it looks for
        // 0.
        if (GV.Hit_Bonus_Cpt > 0) affiche_onscreen_hit_bonus(layout.BonusOffset, 0);

        if (GV.Time_Hurry_Cpt > 0 && GV.Time_Is_On > 0) affiche_hurry_up();
        if (GV.Time_Out_Cpt > 0 && GV.Time_Is_On > 0) affiche_time_out();
        // The guardian's order goes before the door's. Its flag is also its remaining time, so a
        // value of 120 shows it for 120 display frames; the door's flag is only read here.
        if (GV.Middle_Boss_Flag > 0)
        {
            affiche_shoot_the_power();
            GV.Middle_Boss_Flag--;
        }
        else if (GV.Shoot_Door_Flag > 0)
        {
            affiche_shoot_the_door();
        }
        // Passed by reference, because DrawMessage counts down and clears the fields in GV
        // themselves.
        DrawMessage(ref GV.Message_Error, ref GV.Message_Error_Cpt, 680, Color.White);
        DrawMessage(ref GV.Message_Warning, ref GV.Message_Warning_Cpt, 720, WarningRed);
        affiche_booster();
    }

    private static void DrawCounters(Layout layout, GV.HEROS_DATA data)
    {
        // Portrait and label hang from the column's bottom line, as the icons below hang from
        // CountersTop, so a layout moves each group with one number.
        float energy = layout.EnergyBase;
        affiche_energie2(79, energy, data.Energie_Nb, data.Energie);
        // The pilot's number is an offset from the first portrait, so the portraits must lie in
        // the order of the pilots.
        insert_sprite_fast(new(77, energy + 54), SPR_HEROS_TETE + GV.J_Perso, 2);
        insert_sprite_fast(new(77, energy + 126), SPR_ENERGY, 2);

        float top = layout.CountersTop;
        insert_sprite_fast(new(183, top + 46), SPR_GOLD_ICON, 2);
        insert_sprite_fast(new(183, top + 96), SPR_GOLD, 2);
        affiche_onscreen_font2(187, top, data.Sac_Gold);
        insert_sprite_fast(new(281, top + 46), SPR_BOMB_ICON, 2);
        insert_sprite_fast(new(281, top + 96), SPR_BOMB, 2);
        affiche_onscreen_font2(285, top, data.Sac_Bomb);

        insert_sprite_fast(layout.ScoreLabel, SPR_SCORE, 2);
        affiche_onscreen_score(layout.Score.X, layout.Score.Y, data.Score);
        insert_sprite_fast(layout.TimeLabel, SPR_TIME, 2);
        affiche_onscreen_time(layout.Clock.X, layout.Clock.Y, GV.The_Heros.Time);
    }

    private static void DrawBoss(Layout layout)
    {
        var at = layout.BossBase;
        affiche_energie_boss2(at.X, at.Y, GV.Boss_Energie_Nb, GV.Boss_Energie, layout.BossScale);
        // Without a known boss the column stays but the portrait is left out, as a negative offset
        // would pick a sprite before the first portrait.
        if (GV.Boss_Qui >= 0) insert_sprite_fast(at + new Vector2(0, 76), SPR_BOSS_TETE + GV.Boss_Qui, 2);
        insert_sprite_fast(at + new Vector2(0, 136), SPR_ENERGY, 2);
    }

    /// <summary>Light enough to be read on dark floors.</summary>
    private static readonly Color WarningRed = new(1, 0.32f, 0.26f);

    private static void DrawMessage(ref string? message, ref int frames, float y, Color color)
    {
        // A null text means that nothing is pending, and the count is then left alone.
        if (message == null) return;
        DarkenBehind(y - 4, 36, 300);
        affiche_chaine_centre_sprite_rgb(640, y, 1, message, color.R, color.G, color.B, 0.9f, SmallFont, 1.5f);
        // Counted after drawing: a count of 3 shows the text in three frames and clears it in the
        // third.
        if (--frames <= 0) message = null;
    }

    // ---------- sprites and boxes ----------

    public static void insert_sprite_fast(Vector2 pos, SPRtarvik1 n, float scale) =>
        SpriteOverlay.Insert2DSprite(new Vector3(pos, 1), new Vector3(scale, scale, 1), (int)n);

    public static void insert_sprite_fast_rgb(Vector2 pos, SPRtarvik1 n, float r, float g, float b, float scale) =>
        SpriteOverlay.Insert2DSprite(new Vector3(pos, 1), new Vector3(scale, scale, 1), new Color(r, g, b), (int)n);

    /// <summary>One colour for each corner: top left, top right, bottom right, bottom left.</summary>
    public static void insert_boxg(float x, float y, float z, float tx, float ty, Color c1, Color c2, Color c3, Color c4)
    {
        // The layer goes back to SpriteLayer, not to the one before, so a caller that wants
        // AdditiveLayer must select it after its boxes.
        SpriteOverlay.renderParamsIdx = BoxLayer;
        PageDrawing.insert_boxg(SpriteOverlay, x, y, tx, ty, c1, c2, c3, c4);
        SpriteOverlay.renderParamsIdx = SpriteLayer;
    }

    public static void insert_boxf(float x, float y, float z, float tx, float ty, float r, float g, float b, float a)
    {
        // As in insert_boxg, SpriteLayer is in force afterwards, whatever was selected before;
        // sprites can follow a box directly.
        SpriteOverlay.renderParamsIdx = BoxLayer;
        SpriteOverlay.Insert2DBoxOverScan(new Vector3(x, y, 1), tx, ty, new Color(r, g, b, a));
        SpriteOverlay.renderParamsIdx = SpriteLayer;
    }
}
