/*
 * Shows up to four rows of a score table around the player's new entry, which pulses while its
 * neighbours stay at half brightness. The screen type supplies the data and the drawing, and init
 * must run before update, which draws a frame and handles leaving. The state is static, so each
 * screen type has its own.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public interface IEntryScreen : IScreen
{
    static abstract bool HeroMadeScore { get; }

    static abstract int HeroMadeThisPosition { get; }

    static abstract int Rows { get; }

    /// <summary>Sets the scene up.</summary>
    static abstract void Begin();

    static abstract void DrawTableTitle();

    static abstract void DrawRow(int row, Vector3 position, Color color);

    static abstract void ShadeEdges();

    static abstract void End();
}

/// <summary>The new entry among its neighbours in the table. A player without one doesn't see this page.</summary>
public abstract class EntryScreen<TScreen> : Screen<TScreen> where TScreen : IEntryScreen
{
    private const int RowsShown = 4;

    private static float EntryAlphaValue;
    private static float EntryAlphaIncrement;
    private static bool ButtonEnable;

    public static void init()
    {
        TScreen.Begin();
        if (TScreen.HeroMadeScore) TScreen.ShowHints([(NewHelpBar.BUTTON.A, ":next")], 80, NewHelpBar.BelowTable);
        ButtonEnable = true;
        EntryAlphaValue = 1;
        EntryAlphaIncrement = 0.7f;
    }

    public static void update(float tf)
    {
        uint fresh = TScreen.runjoy();
        if (!TScreen.HeroMadeScore)
        {
            Leave();
            return;
        }
        TScreen.DrawTableTitle();
        int entry = TScreen.HeroMadeThisPosition;
        // Keeps one row above the entry where possible and the window inside the table: of 10
        // rows, entry 5 shows 4 to 7 and entry 9 shows 6 to 9.
        int start = Math.Max(0, Math.Min(entry - 1, TScreen.Rows - RowsShown));
        for (int j = start; j < Math.Min(start + RowsShown, TScreen.Rows); j++)
        {
            float v = j == entry ? EntryAlphaValue : 0.5f;
            TScreen.DrawRow(j, new Vector3(0, 283 + 140 * (j - start), 0), new Color(v, v, v));
        }
        EntryAlphaValue += tf * EntryAlphaIncrement;
        // Brightness swings between 0.8 and 1; the clamp puts an overshoot back on the limit
        // before the direction turns.
        if (EntryAlphaValue is <= 0.8f or > 1)
        {
            EntryAlphaValue = Math.Clamp(EntryAlphaValue, 0.8f, 1);
            EntryAlphaIncrement = -EntryAlphaIncrement;
        }
        TScreen.ShadeEdges();
        // LeaveByHand comes last, so it runs only on a request. If it returns false, ButtonEnable
        // stays set and a later frame can ask again.
        if (!ButtonEnable || !(TScreen.AsksToLeave(tf) || (fresh & TheJoyScript.JOY_A) != 0) || !LeaveByHand()) return;
        ButtonEnable = false;
        TScreen.FadeMusicOut();
    }

    public static void NextPage()
    {
        // Goes through update with a forced A press, so that ButtonEnable and LeaveByHand still
        // decide.
        TheJoyScript.ForcePressA();
        update(TScreen.FrameTime);
        TScreen.DropDrawn();
    }

    public static void free() => TScreen.End();
}
