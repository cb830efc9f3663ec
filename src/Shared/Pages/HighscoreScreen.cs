using System.Numerics;
using Tarvik.Engine;
using static Tarvik.EnumSprite.SPR;
using static Tarvik.SpriteRenderer;

namespace Tarvik;

/// <summary>A row of the table as it is drawn.</summary>
/// <param name="StageSprite">The icon of the stage reached; none if negative.</param>
public readonly record struct ScoreRow(long Score, byte[] Name, int StageSprite, int Ranking);

public interface IHighscoreScreen : IScreen
{
    /// <summary>Sets the scene up and gives the renderers of the table and of its letters.</summary>
    static abstract (SpriteRenderer Table, SpriteRenderer Letters) Begin();

    static abstract void DrawBackdrop(float tf);

    static abstract ScoreRow RowAt(int row);

    /// <summary>Whether the list stops at whole rows.</summary>
    static abstract bool Snaps { get; }

    /// <summary>Where the stages' icons have their middle.</summary>
    static virtual float StageColumn => 483;

    /// <summary>Buttons that leave the page.</summary>
    static abstract uint ExitButtons { get; }

    static abstract void End();
}

/// <summary>
/// The ten best: the list comes down by itself until the first place rests under the header. The player can run through it
/// or leave.
/// </summary>
public abstract class HighscoreScreen<TScreen> : Screen<TScreen> where TScreen : IHighscoreScreen
{
    private const int numToDraw = 10;
    private const float RowHeight = 140;

    /// <summary>Where the list rests, and where it starts.</summary>
    private const float Rest = 400;
    private const float maxYPos = RowHeight * numToDraw + 500;

    /// <summary>The lowest position that shows whole rows, for lists that snap.</summary>
    private const float OFFSET_FOR_Y_MAX = 675;
    private const int RestFrames = 240;

    /// <summary>Under the last row of a list at rest.</summary>
    private const float HintsFrom = 756;

    // Draw lists, of the page and of the letters' renderer: each lies over the one before.
    private const int RowList = 0;
    private const int BoxList = 1;
    private const int BadgeList = 2;
    public const int EdgeList = 5;
    private const int HeaderList = 6;
    private const int HeaderTextList = 7;
    private const int LetterList = 2;

    public static readonly Vector3 headerSpritePosition = new(640, 73, 0);
    public static readonly Vector3 tableHeaderSpritePosition = new(0, 183, 0);

    /// <summary>The player left the table; otherwise it ended by itself.</summary>
    public static bool HighScoreBreak;

    // Held by the buttons for fingers.
    public static bool forceScrollUp;
    public static bool forceScrollDown;

    /// <summary>The player has asked to go back.</summary>
    public static bool BackHasBeenPressed;
    public static bool ButtonEnable;

    private static SpriteRenderer Sprite = null!;
    private static SpriteRenderer SpriteUI = null!;
    public static float currentYPos { get; private set; }
    private static float lerpToYPos;
    private static float lerpToRate;
    private static bool lerpToRateReset;

    /// <summary>Frames until the list comes back by itself; below 0 it does.</summary>
    private static int noTouchCounter;
    private static bool previousJoyUsed;
    private static int HighScoreDelay;

    /// <summary>The page's own draw lists, which the view of a new entry has too.</summary>
    public static readonly RenderingParameters[] TableLists =
    [
        new(Blending.Alpha, 3996, true), new(Blending.Alpha, 3997, true), new(Blending.Alpha, 3998, true), new(Blending.Alpha, 3999, true),
        new(Blending.NoTextureAlpha, 4000, true), new(Blending.NoTextureAlpha, 3995, true), new(Blending.Alpha, 4003, true), new(Blending.Alpha, 4004, true),
    ];

    public static void init()
    {
        HighScoreBreak = BackHasBeenPressed = false;
        (Sprite, SpriteUI) = TScreen.Begin();
        HighScoreDelay = noTouchCounter = 0;
        previousJoyUsed = forceScrollUp = forceScrollDown = false;
        ButtonEnable = true;
        lerpToYPos = currentYPos = maxYPos;
        TScreen.ShowHints([(NewHelpBar.BUTTON.UP_DOWN, ":scroll"), (NewHelpBar.BUTTON.A, ":next")], 128, NewHelpBar.BelowTable);
    }

    public static void update(float tf)
    {
        uint joy = TScreen.runjoy();
        TScreen.DrawBackdrop(tf);
        DrawTitle(Sprite);
        for (int i = 0; i < numToDraw; i++) DrawRow(i, RowHeight * i - currentYPos);

        if (ButtonEnable && (TScreen.AsksToLeave(tf) || BackHasBeenPressed || (joy & TScreen.ExitButtons) != 0) && LeaveByHand())
        {
            TScreen.FadeMusicOut();
            ButtonEnable = BackHasBeenPressed = false;
            HighScoreBreak = true;
        }
        Scroll(joy);
        MoveList(tf);
        PageDrawing.ShadeEdges(Sprite, EdgeList);
        // Rows that come by don't mix with the hints.
        PageDrawing.gouraud_bar(Sprite, EdgeList, -10, HintsFrom, 1300, 810 - HintsFrom, 0.85f, 0.85f);
        if (HighScoreDelay > RestFrames) Leave();
    }

    public static void OnNext()
    {
        TheJoyScript.ForcePressA();
        update(TScreen.FrameTime);
        TScreen.DropDrawn();
    }

    public static void free() => TScreen.End();

    public static void DrawTitle(SpriteRenderer sprite)
    {
        sprite.renderParamsIdx = RowList;
        sprite.Insert2DSprite(headerSpritePosition, (int)SPR_LEAD_leaderboard);
        DrawHighScoreTableHeader(sprite, tableHeaderSpritePosition);
    }

    public static void DrawHighScoreTableHeader(SpriteRenderer spriteRender, Vector3 position)
    {
        spriteRender.renderParamsIdx = HeaderList;
        spriteRender.Insert2DSprite(position + new Vector3(639, 0, 0), new Vector3(1.273f, 1, 1), (int)SPR_LEAD_bars);
        spriteRender.renderParamsIdx = HeaderTextList;
        spriteRender.Insert2DSprite(position + new Vector3(270, 0, 0), (int)SPR_LEAD_name);
        spriteRender.Insert2DSprite(position + new Vector3(TScreen.StageColumn, 0, 0), (int)SPR_LEAD_level);
        spriteRender.Insert2DSprite(position + new Vector3(745, 0, 0), (int)SPR_LEAD_rank);
        spriteRender.Insert2DSprite(position + new Vector3(1086, 0, 0), (int)SPR_LEAD_score);
    }

    /// <summary>Draws one row; leaves both renderers on their second list.</summary>
    /// <param name="uiRenderer">Has the atlas with the letters.</param>
    /// <param name="tablePosition">Counted from 1.</param>
    public static void DrawHighScoreAtPosition(
        SpriteRenderer spriteRender, SpriteRenderer uiRenderer, Vector3 position, in ScoreRow row, int tablePosition, Color withColor)
    {
        const int digits = (int)SPR_UI_font + '0' - ' ';
        var letterSize = new Vector3(1.25f, 1.25f, 1);
        Vector3 At(float x, float y) => position + new Vector3(x, y, 0);

        spriteRender.renderParamsIdx = RowList;
        spriteRender.Insert2DSprite(At(73, 0), withColor, (int)SPR_LEAD_bars + 1);
        spriteRender.Insert2DSprite(At(712, 0), new Vector3(1.125f, 1, 1), withColor, (int)SPR_LEAD_bars + 2);
        spriteRender.renderParamsIdx = BoxList;
        spriteRender.Insert2DSprite(At(270, 0), withColor, (int)SPR_LEAD_namebox);
        if (row.StageSprite >= 0) spriteRender.Insert2DSprite(At(483, 0), withColor, row.StageSprite);
        DrawPlace(spriteRender, position, tablePosition, withColor);
        spriteRender.Insert2DSprite(At(1086, 0), withColor, (int)SPR_LEAD_scorebox);

        uiRenderer.renderParamsIdx = LetterList;
        // A player who spelled no name gets dots: an empty field would look like a fault.
        bool isNameless = row.Name.AsSpan().IndexOfAnyInRange((byte)'!', (byte)'~') < 0;
        PageDrawing.DrawLetters(uiRenderer, isNameless ? "......"u8 : row.Name, At(195, 17), letterSize.X, withColor);
        long rest = row.Score;
        for (int place = 9; place >= 0 && rest > 0; place--, rest /= 10)
            uiRenderer.Insert2DSprite(At(943 + 29 * place, 17), letterSize, withColor, digits + (int)(rest % 10));
        uiRenderer.renderParamsIdx = BoxList;

        var badgeSize = new Vector3(0.7f, 0.7f, 1);
        int badge = (int)SPR_STAT_BADGE + Math.Clamp(row.Ranking, 0, Ranks.Highest);
        spriteRender.Insert2DSprite(At(749, -1), badgeSize, new Color(0, 0, 0, withColor.A), badge);
        spriteRender.renderParamsIdx = BadgeList;
        spriteRender.Insert2DSprite(At(744, -3), badgeSize, withColor, badge);
        spriteRender.renderParamsIdx = BoxList;
    }

    private static void DrawPlace(SpriteRenderer sprite, Vector3 position, int place, Color color)
    {
        const float width = 34;
        Span<byte> digits = stackalloc byte[10];
        int count = PageDrawing.Digits(place, digits);
        var at = position + new Vector3(count switch { 1 => 75, 2 => 57, _ => 40 }, 1, 0);
        foreach (byte digit in digits[..count])
        {
            sprite.Insert2DSprite(at, new Vector3(1.11f, 1.11f, 1), color, (int)SPR_STAT_number_normal + digit);
            at.X += width;
        }
    }

    /// <param name="diff">How far below its place in the middle of the screen the row stands.</param>
    private static void DrawRow(int i, float diff)
    {
        if (diff is <= -500 or >= 500) return;
        float x = 0;
        var color = Color.White;
        if (diff < -400)
        {
            // Under the header rows leave to both sides in turn, and darken.
            float d = Math.Clamp((diff + 400) / 100 + 1, 0, 1);
            x = (i % 2 == 0 ? -1280 : 1280) * (1 - d);
            float grey = MathF.Max(0, 2 * d - 1);
            color = new Color(grey, grey, grey, MathF.Min(1, 2 * d));
        }
        else if (diff > 50)
        {
            float grey = MathF.Max(0, 1 - (diff - 50) / 100);
            color = new Color(grey, grey, grey);
        }
        DrawHighScoreAtPosition(Sprite, SpriteUI, new Vector3(x, diff + 683, 0), TScreen.RowAt(i), i + 1, color);
    }

    private static void Scroll(uint joy)
    {
        float step = forceScrollDown || (joy & TheJoyScript.JOY_DOWN) != 0 ? 120
            : forceScrollUp || (joy & TheJoyScript.JOY_UP) != 0 ? -120
            : 0;
        if (step != 0)
        {
            lerpToYPos = Math.Clamp(currentYPos + step, Rest, maxYPos);
            lerpToRate = 0.15f;
            lerpToRateReset = true;
            noTouchCounter = 100;
            previousJoyUsed = true;
            return;
        }
        if (TScreen.Snaps && previousJoyUsed)
        {
            const float highest = maxYPos - OFFSET_FOR_Y_MAX;
            float row = Math.Clamp(MathF.Ceiling(lerpToYPos / RowHeight - 0.5f), 0, numToDraw - 1);
            lerpToYPos = Math.Clamp(RowHeight * row - 38, Rest, currentYPos > highest ? maxYPos : highest);
            previousJoyUsed = false;
        }
        noTouchCounter = Math.Max(noTouchCounter - 1, -100);
    }

    private static void MoveList(float tf)
    {
        if (noTouchCounter < 0)
        {
            if (currentYPos > Rest)
            {
                lerpToYPos = currentYPos -= 175 * tf;
            }
            else
            {
                currentYPos = Rest;
                HighScoreDelay++;
            }
            return;
        }
        currentYPos += (lerpToYPos - currentYPos) * Math.Clamp(lerpToRate, 0, 1);
        float distance = MathF.Abs(lerpToYPos - currentYPos);
        if (distance < 0.1f) currentYPos = lerpToYPos;
        if (distance < 50 && lerpToRateReset)
        {
            lerpToRateReset = false;
            lerpToRate /= 2;
        }
        currentYPos = MathF.Max(Rest, currentYPos);
    }
}
