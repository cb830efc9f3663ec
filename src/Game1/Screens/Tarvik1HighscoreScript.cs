/*
 * Fills in game one's part of the shared highscore screen: renderers, music, backdrop and rows.
 * Begin creates three renderers which live until End. AddTable and RowOf also serve
 * Tarvik1EntryScript, so a change to either shows on both screens.
 */
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;

namespace Tarvik;

/// <summary>Game one's ten best.</summary>
public abstract class Tarvik1HighscoreScript : HighscoreScreen<Tarvik1HighscoreScript>, IHighscoreScreen, ITarvik1Screen
{
    private const int FirstStage = 110;
    private const int Stages = 7;

    private static SpriteRenderer? Sprite;
    private static SpriteRenderer? SpriteUI;
    private static SpriteRenderer? SpriteBack;

    static bool IHighscoreScreen.Snaps => false;

    static float IHighscoreScreen.StageColumn => 531;

    static uint IHighscoreScreen.ExitButtons => TheJoyScript.JOY_A | TheJoyScript.JOY_B;

    /// <summary>
    /// Only leaves a request in a flag; the screen is not closed within this call.
    /// </summary>
    public static void Close() => BackHasBeenPressed = true;

    /// <summary>
    /// Turns the stored level into a stage picture: level 2 gives 110 + 2 = 112, and level 6 is the
    /// last with 116. From 7 on the row gets -1 instead of a number beyond the stages.
    /// </summary>
    public static ScoreRow RowOf(GV.HighScore_s row) =>
        new(row.Score, row.Name, row.Level < Stages ? FirstStage + row.Level : -1, row.Ranking);

    /// <summary>The renderer of the table with its atlases.</summary>
    public static SpriteRendererTarvik1 AddTable()
    {
        var sprite = Tarvik1Screen.Add(256, TableLists);
        sprite.AddStatAtlas();
        sprite.AddInfo(tvk1stageSpriteInfo.spriteInfo, [Assets.Texture("tvk1stageTexture0")]);
        return sprite;
    }

    static (SpriteRenderer Table, SpriteRenderer Letters) IHighscoreScreen.Begin()
    {
        Tarvik1Screen.Begin(-0.8f);
        Sprite = AddTable();
        SpriteUI = Tarvik1Screen.AddForLetters();
        SpriteBack = Tarvik1Screen.AddBackground();
        // A player who only waited at the title is left in peace.
        if (Tarvik1TitleScript.Veut_Highscore == 0) PlayMusic(MUSIC.MUSIC_name, false);
        // The caller gets the same two renderers that the fields keep for End.
        return (Sprite, SpriteUI);
    }

    static void IHighscoreScreen.DrawBackdrop(float tf) => Tarvik1Screen.DrawBackground(SpriteBack!);

    static ScoreRow IHighscoreScreen.RowAt(int row) => RowOf(GV.DataHighscoreLocal[row]);

    static void IHighscoreScreen.End()
    {
        Tarvik1Screen.End(Sprite, SpriteUI, SpriteBack);
        Sprite = SpriteUI = SpriteBack = null;
    }
}
