/*
 * Fills in game one's part of the shared entry screen: the place comes from Tarvik1NameScript, the
 * rows from GV.DataHighscoreLocal, and the table's look from Tarvik1HighscoreScript. Begin creates
 * the renderers, the drawing members use them, and End hands them back and clears the fields.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Shows game one's player the place just won.</summary>
public abstract class Tarvik1EntryScript : EntryScreen<Tarvik1EntryScript>, IEntryScreen, ITarvik1Screen
{
    private static SpriteRenderer? Sprite;
    private static SpriteRenderer? SpriteUI;
    private static SpriteRenderer? SpriteBack;

    static bool IEntryScreen.HeroMadeScore => Tarvik1NameScript.HeroMadeScore;

    static int IEntryScreen.HeroMadeThisPosition => Tarvik1NameScript.HeroMadeThisPosition;

    static int IEntryScreen.Rows => GV.DataHighscoreLocal.Length;

    static void IEntryScreen.Begin()
    {
        Tarvik1Screen.Begin(-0.8f);
        // Without a score the three renderers stay null. The drawing members don't check for that,
        // so they may only be called when HeroMadeScore was true here.
        if (!Tarvik1NameScript.HeroMadeScore) return;
        Sprite = Tarvik1HighscoreScript.AddTable();
        SpriteUI = Tarvik1Screen.AddForLetters();
        SpriteBack = Tarvik1Screen.AddBackground();
    }

    static void IEntryScreen.DrawTableTitle()
    {
        Tarvik1Screen.DrawBackground(SpriteBack!);
        Tarvik1HighscoreScript.DrawTitle(Sprite!);
    }

    /// <summary>
    /// Rows count from 0 and places from 1, so row 0 is drawn as place 1.
    /// </summary>
    static void IEntryScreen.DrawRow(int row, Vector3 position, Color color) =>
        Tarvik1HighscoreScript.DrawHighScoreAtPosition(
            Sprite!, SpriteUI!, position, Tarvik1HighscoreScript.RowOf(GV.DataHighscoreLocal[row]), row + 1, color);

    static void IEntryScreen.ShadeEdges() => PageDrawing.ShadeEdges(Sprite!, Tarvik1HighscoreScript.EdgeList);

    static void IEntryScreen.End()
    {
        Tarvik1Screen.End(Sprite, SpriteUI, SpriteBack);
        Sprite = SpriteUI = SpriteBack = null;
    }
}
