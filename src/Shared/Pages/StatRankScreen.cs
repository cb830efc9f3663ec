/*
 * Shows the statistics after a level and works out the bonus they earn. init reads five lines of
 * figures through TScreen and resets the static state, which outlives a visit; update then moves
 * the page on and draws it, and free hands the bonus to TScreen.End. In each update CountLine
 * advances the current line first, then the draw_line methods add their points to LocalScore while
 * drawing, so score, rank and gauge have to come after them. ButtonEnable opens the way out once
 * the fifth line is counted. CountBonus works out the full sum without drawing.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using static Tarvik.SpriteRenderer;

namespace Tarvik;

/// <summary>One line of the statistics: what was reached, and out of how much.</summary>
public readonly record struct StatLine(int Count, int Total, int Points);

public interface IStatRankScreen : IScreen
{
    /// <summary>Sets the scene up and gives the renderers of the page and of its large digits.</summary>
    static abstract (SpriteRenderer Page, SpriteRenderer Digits) Begin();

    /// <summary>Enemies, bonuses, shots, dodges and time, as far as they can be believed.</summary>
    static abstract StatLine ReadLine(int line);

    static abstract void DrawBackdrop(float tf);

    static abstract int RobotSprite { get; }

    /// <summary>
    /// Must not contain the page's bonus yet: update adds LocalScore to it for the display, and End
    /// receives the bonus separately.
    /// </summary>
    static abstract int Score { get; }

    /// <summary>Points ever won, which the rank follows.</summary>
    static abstract int Ranking { get; }

    static abstract AudioClip LineSound { get; }

    static abstract AudioClip CountSound { get; }

    /// <summary>
    /// Called once per rise with the rank reached; a jump over two ranks in one update gives a
    /// single call with the higher one.
    /// </summary>
    static abstract void OnNewRank(int rank);

    /// <summary>Ends the page and adds its bonus to the score and the ranking.</summary>
    static abstract void End(int bonus);
}

/// <summary>
/// After a level: five lines slide in one after another and count up to a bonus, while the bar to the next rank grows.
/// </summary>
public abstract class StatRankScreen<TScreen> : Screen<TScreen> where TScreen : IStatRankScreen
{
    private const int Lines = 5;
    private const int TimeLine = 4;

    /// <summary>The highest number that the score has room for.</summary>
    private const int MaxScore = 99999999;

    /// <summary>
    /// These are positions in PageLists, so the two must be changed together. Lists 0 to 3 take
    /// textured sprites, 4 to 6 only plain boxes.
    /// </summary>
    private const int RobotList = 1;
    private const int TextList = 3;
    private const int GaugeList = 4;
    private const int EdgeList = 5;
    private const int RowList = 6;

    /// <summary>
    /// Tied to Ranks: Progress moves one step per 50 points and has 630 + 1 steps, which makes
    /// 31550, the points for one rank. With another width the bar would no longer start afresh when
    /// the rank rises.
    /// </summary>
    private const int GaugeWidth = 630;
    private const float DigitWidth = 32;
    private const float RowWidth = 1130;

    private static readonly Color RowEdge = new(0.5f, 0.68f, 1, 0.75f);

    public enum Align
    {
        Left,
        Center,
        Right,
    }

    /// <summary>For each line what is shown, what it counts to, and the total.</summary>
    private static readonly int[] Value = new int[Lines * 3];

    /// <summary>How far each line has slid in; also its opacity.</summary>
    private static readonly float[] Offset = new float[Lines];
    /// <summary>
    /// Points for each unit counted, or for each full percent on the two percent lines.
    /// </summary>
    private static readonly int[] ThePoint = new int[Lines];

    /// <summary>Everything is counted: the player may go on.</summary>
    public static bool ButtonEnable;

    private static SpriteRenderer Sprite = null!;
    private static SpriteRenderer SpriteUI = null!;
    private static int CurrentLine;

    /// <summary>Of the current line: 0 waits, 1 slides in, 2 counts; 3 when all lines are done.</summary>
    private static short Phase;
    /// <summary>
    /// One timer for two uses: the wait before a line and the ticks while it counts. Each change of
    /// phase sets it back to 0.
    /// </summary>
    private static float Cpt;
    /// <summary>
    /// Bonus of what is shown so far, built anew by AddPoints in every update.
    /// </summary>
    private static int LocalScore;
    private static int RankBadge;
    private static float RankZoom;
    private static float RobotX;
    private static float Alpha;

    /// <summary>
    /// Has to run before update, which uses the renderers that Begin returns. The badge starts at
    /// the rank already held, so only a rise during the count is announced.
    /// </summary>
    public static void init()
    {
        (Sprite, SpriteUI) = TScreen.Begin();
        Alpha = Cpt = 0;
        Phase = 0;
        CurrentLine = LocalScore = 0;
        RobotX = 2560;
        for (int k = 0; k < Lines; k++)
        {
            var line = TScreen.ReadLine(k);
            Value[3 * k] = 0;
            Value[3 * k + 1] = line.Count;
            Value[3 * k + 2] = line.Total;
            ThePoint[k] = line.Points;
            Offset[k] = 0;
        }
        RankBadge = Ranks.Of(TScreen.Ranking);
        RankZoom = 1;
        ButtonEnable = false;
    }

    public static void update(float tf)
    {
        uint joy = TScreen.runjoy();
        // Shares of the remaining way to cover in this step. The clamp keeps a long step from
        // overshooting. With tf = 1/60, fast is 0.05, and the robot's first move is 74 of the 1480
        // units from 2560 to 1080.
        float slow = Math.Clamp(tf, 0, 1), fast = Math.Clamp(3 * tf, 0, 1);
        Alpha += slow * (1 - Alpha);
        TScreen.DrawBackdrop(tf);
        PageDrawing.ShadeEdges(Sprite, EdgeList);
        var fade = new Color(1, 1, 1, Alpha);

        RobotX += fast * (1080 - RobotX);
        Sprite.renderParamsIdx = RobotList;
        Sprite.Insert2DSprite(new Vector3(RobotX, 400, 1), new Vector3(RankZoom, RankZoom, 1), fade, TScreen.RobotSprite);
        Sprite.renderParamsIdx = TextList;
        Sprite.Insert2DSprite(new Vector3(640, 70, 1), (int)SPR_STAT_title);

        CountLine(tf, fast);
        // Every visible line adds its points again when drawn, so without this reset the bonus
        // would grow with each update.
        LocalScore = 0;
        for (int k = 0; k <= CurrentLine; k++) draw_line(k, 110, 200 + 64 * k, Offset[k]);

        PageDrawing.DrawRow(Sprite, RowList, 0, 554, RowWidth, 72, new Color(1, 0.8f, 0.3f, 0.9f), Alpha);
        Sprite.renderParamsIdx = TextList;
        Sprite.Insert2DSprite(new Vector3(500, 580, 1), fade, (int)SPR_STAT_score);
        DrawScore(new Vector3(1110, 600, 1), TScreen.Score + LocalScore, fade, SpriteUI);
        Sprite.Insert2DSprite(new Vector3(140, 720, 1), fade, (int)SPR_STAT_rank);
        RankZoom += fast * (1 - RankZoom);
        Sprite.Insert2DSprite(new Vector3(1040, 710, 1), new Vector3(RankZoom, RankZoom, 1), fade, (int)SPR_STAT_BADGE + RankBadge);
        Sprite.Insert2DSprite(new Vector3(608, 720, 1), fade, (int)SPR_STAT_gauge);

        Sprite.renderParamsIdx = GaugeList;
        int ranking = LocalScore + TScreen.Ranking;
        // RankBadge only goes up here, which keeps OnNewRank from firing again for the same rank.
        // The zoom of 2 then shrinks back to 1 and enlarges both badge and robot meanwhile.
        if (Ranks.Of(ranking) > RankBadge)
        {
            RankBadge = Ranks.Of(ranking);
            RankZoom = 2;
            TScreen.OnNewRank(RankBadge);
        }
        affiche_rank_barre(Ranks.Progress(ranking, GaugeWidth), GaugeWidth, 293, 725, 0.4f, 1, 0.4f);

        if (ButtonEnable && (TScreen.AsksToLeave(tf) || (joy & TheJoyScript.JOY_A) != 0)) ExitPage();
    }

    public static void ExitPage()
    {
        // If leaving is refused, the button stays enabled and the player can try again.
        if (!LeaveByHand()) return;
        ButtonEnable = false;
        TScreen.FadeMusicOut();
    }

    /// <summary>
    /// Passes on the sum from the last update, so LocalScore must still be intact here.
    /// </summary>
    public static void free() => TScreen.End(LocalScore);

    /// <summary>What the lines will come to when all are counted.</summary>
    public static int CountBonus()
    {
        // Chooses units or percent per line just as draw_line does; a change to one needs the same
        // change in the other.
        int bonus = 0;
        for (int k = 0; k < Lines; k++)
        {
            var (count, total, points) = TScreen.ReadLine(k);
            // Two lines count percent.
            bonus += points * (k is < 2 or TimeLine ? count : Percent(count, total));
        }
        return bonus;
    }

    /// <summary>
    /// Rounds down, so 2 of 3 gives 66. The long factor prevents overflow for large parts, and a
    /// total of zero gives 0 instead of a division by zero.
    /// </summary>
    private static int Percent(int part, int total) => total > 0 ? (int)(part * 100L / total) : 0;

    /// <summary>
    /// Takes the current line through waiting, sliding and counting. Phase 3 matches no case, so
    /// nothing moves once all lines are done.
    /// </summary>
    private static void CountLine(float tf, float fast)
    {
        ref float offset = ref Offset[CurrentLine];
        switch (Phase)
        {
            case 0:
                Cpt += tf;
                if (Cpt <= 0.5f) return;
                Cpt = 0;
                Phase = 1;
                TScreen.PlayExtra2D(0, TScreen.LineSound, 0.25f, 0.5f);
                return;
            case 1:
                // Aims at 1.1 because easing towards 1 would only creep closer to it. With fast =
                // 0.05 the line passes 1 after 47 updates and is then set to exactly 1.
                offset += fast * (1.1f - offset);
                if (offset < 1) return;
                offset = 1;
                Phase = 2;
                Cpt = 0;
                return;
            case 2:
                Count(tf);
                return;
        }
    }

    private static void Count(float tf)
    {
        // One tick sounds for many steps of the count, and a line that is done waits for the next one.
        const float tick = 0.2f;
        Cpt += tf;
        bool ticks = Cpt > tick;
        if (ticks) TScreen.PlayExtra2D(0, TScreen.CountSound, 0.5f, 1.5f);
        int target = Value[3 * CurrentLine + 1];
        ref int shown = ref Value[3 * CurrentLine];
        // Steps per update, not by time: a target of 150 rises by 2 and takes 75 updates, one of
        // 40 rises by 1 and takes 40. Min stops the last step at the target.
        shown = Math.Min(target, shown + (target >= 60 ? target / 60 : 1));
        if (!ticks) return;
        // Keeps the remainder, so that the ticks hold their rate.
        Cpt -= tick;
        if (shown < target) return;
        Cpt = 0;
        if (CurrentLine < Lines - 1)
        {
            Phase = 0;
            CurrentLine++;
        }
        else
        {
            Phase = 3;
            ButtonEnable = true;
            TScreen.ShowHints([(NewHelpBar.BUTTON.A, ":next")], 80, NewHelpBar.Corner);
        }
    }

    private static void draw_line(int k, float x, float y, float off)
    {
        // Relies on the five label sprites following each other in SPR in the order of the lines.
        int spr = (int)SPR_STAT_enemy_destroyed + k, shown = Value[3 * k], total = Value[3 * k + 2];
        if (k == TimeLine) draw_line_C(spr, x, y, off, shown, total, ThePoint[k]);
        else if (k < 2) draw_line_A(spr, x, y, off, shown, total, ThePoint[k]);
        else draw_line_B(spr, x, y, off, shown, total, ThePoint[k]);
    }

    /// <summary>So many of so many.</summary>
    public static void draw_line_A(int spr, float x, float y, float off, int a, int b, int point)
    {
        var white = DrawLabel(spr, x, y, off);
        draw_number(new Vector3(x + 640, y, 1), a, white, (int)SPR_STAT_number_normal, Align.Right);
        Sprite.Insert2DSprite(new Vector3(x + 640, y, 1), white, (int)SPR_STAT_number_slash);
        draw_number(new Vector3(x + 672, y, 1), b, white, (int)SPR_STAT_number_normal, Align.Left);
        AddPoints(x, y, off, a * point);
    }

    /// <summary>Percent.</summary>
    public static void draw_line_B(int spr, float x, float y, float off, int a, int b, int point)
    {
        var white = DrawLabel(spr, x, y, off);
        draw_number(new Vector3(x + 640, y, 1), Percent(a, b), white, (int)SPR_STAT_number_normal, Align.Right);
        Sprite.Insert2DSprite(new Vector3(x + 640, y, 1), white, (int)SPR_STAT_number_percent);
        AddPoints(x, y, off, Percent(a, b) * point);
    }

    /// <summary>What is still to be counted.</summary>
    public static void draw_line_C(int spr, float x, float y, float off, int a, int b, int point)
    {
        var white = DrawLabel(spr, x, y, off);
        // Counts down while the points go up: with a total of 90 and a count of 30 the number
        // falls from 90 to 60, and 30 units earn points.
        draw_number(new Vector3(x + 624, y, 1), b - a, white, (int)SPR_STAT_number_normal, Align.Center);
        AddPoints(x, y, off, a * point);
    }

    /// <summary>
    /// Slides the row and its label in from 600 units to the left and selects TextList for the
    /// numbers that follow. Those stay in place and only fade in with the returned colour.
    /// </summary>
    private static Color DrawLabel(int spr, float x, float y, float off)
    {
        var white = new Color(1, 1, 1, off);
        PageDrawing.DrawRow(Sprite, RowList, -600 * (1 - off), y - 26, RowWidth, 54, RowEdge, off);
        Sprite.renderParamsIdx = TextList;
        Sprite.Insert2DSprite(new Vector3(x - 600 * (1 - off), y, 1), white, spr);
        return white;
    }

    /// <summary>
    /// Has a side effect beyond drawing: a second call for the same line in one update would count
    /// its points twice.
    /// </summary>
    private static void AddPoints(float x, float y, float off, int points)
    {
        // They stand on the robot, which may be as bright as they are.
        draw_number(new Vector3(x + 1003, y + 3, 1), points, new Color(0, 0, 0, off), (int)SPR_STAT_number_led, Align.Right);
        draw_number(new Vector3(x + 1000, y, 1), points, new Color(1, 0.8f, 0.2f, off), (int)SPR_STAT_number_led, Align.Right);
        LocalScore += points;
    }

    /// <summary>
    /// Draws into whichever list Sprite has selected. Ten bytes hold the digits of any positive
    /// int; three digits aligned right start 96 units before the position.
    /// </summary>
    public static void draw_number(Vector3 pos, int v, Color col, int basespr, Align justification)
    {
        Span<byte> digits = stackalloc byte[10];
        int count = PageDrawing.Digits(v, digits);
        pos.X -= justification switch
        {
            Align.Right => count * DigitWidth,
            Align.Center => count * DigitWidth / 2,
            _ => 0,
        };
        foreach (byte digit in digits[..count])
        {
            Sprite.Insert2DSprite(pos, col, basespr + digit);
            pos.X += DigitWidth;
        }
    }

    /// <summary>Of the overlay that shows the score.</summary>
    private const int ScoreList = 0;

    /// <summary>Large digits that end at the position.</summary>
    public static void DrawScore(Vector3 pos, int score, Color col, SpriteRenderer sprite)
    {
        const float width = 38;
        Span<byte> digits = stackalloc byte[10];
        // Only the picture stops at MaxScore; the score itself is left as it is.
        int count = PageDrawing.Digits(Math.Min(score, MaxScore), digits);
        pos.X -= width * count;
        sprite.renderParamsIdx = ScoreList;
        foreach (byte digit in digits[..count])
        {
            sprite.Insert2DSprite(pos, col, (int)SPR_SCORE_FONT + digit);
            pos.X += width;
        }
    }

    /// <summary>
    /// Draws a pale bar of the full width max and over it the filled part, nb units wide, or none
    /// at zero. The strongest channel is doubled for the bright edge, so 0.4, 1, 0.4 gives a green
    /// of 2; a tie for strongest falls to blue.
    /// </summary>
    public static void affiche_rank_barre(int nb, int max, float x, float y, float r, float g, float b)
    {
        const float height = 32;
        var back = new Color(r, g, b, 0.25f);
        PageDrawing.insert_boxg(Sprite, x, y, max, height, back, back, back, back);
        if (nb <= 0) return;
        var bright = r > g && r > b ? new Color(2 * r, g, b, 0.5f)
            : g > r && g > b ? new Color(r, 2 * g, b, 0.5f)
            : new Color(r, g, 2 * b, 0.5f);
        var dark = new Color(0.3f * r, 0.3f * g, 0.3f * b);
        PageDrawing.insert_boxg(Sprite, x, y, nb, height, bright, new Color(r, g, b), dark, dark);
    }

    /// <summary>The page's own draw lists.</summary>
    protected static readonly RenderingParameters[] PageLists =
    [
        new(Blending.Alpha, 3997, true), new(Blending.Alpha, 3998, true), new(Blending.Alpha, 3999, true), new(Blending.Alpha, 4000, true),
        new(Blending.NoTextureAlpha, 4001, true), new(Blending.NoTextureAlpha, 3999, true), new(Blending.NoTextureAlpha, 3996, true),
    ];
}
