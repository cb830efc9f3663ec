/*
 * Feeds game two's scores to the shared HighscoreScreen, which calls back through the static
 * interface members here. The class is abstract and not static because C# takes no static class as
 * a type argument. Begin sets up the backdrop, the sprite layers and the music, and End takes them
 * down. RowOf serves EntryScript as well, so a change to it shows in both tables.
 */
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>Game two's ten best.</summary>
public abstract class HighscoreScript : HighscoreScreen<HighscoreScript>, IHighscoreScreen, ITarvik2Screen
{
    private const int FirstStage = 100;

    private static readonly PageButton Next = new();

    private static SpriteRenderer? Sprite;

    static bool IHighscoreScreen.Snaps => true;

    static uint IHighscoreScreen.ExitButtons => TheJoyScript.JOY_A;

    public static void init_highscore() => init();

    public static void update_highscore() => update(DeltaTimeFloat);

    public static void free_highscore() => free();

    /// <summary>Stages in the order of the campaign; -1 for what is none.</summary>
    public static int getStageIdForLevelId(byte level) => level switch
    {
        10 => 0,
        0 => 1,
        20 => 2,
        1 => 3,
        30 => 4,
        2 => 5,
        40 => 6,
        3 => 7,
        50 => 8,
        100 => 9,
        _ => -1,
    };

    public static ScoreRow RowOf(HighScore_s row)
    {
        // Level 20 is stage 2 and becomes sprite 102. An unknown level must stay -1: adding
        // FirstStage to it would give 99, which looks like a real sprite.
        int stage = getStageIdForLevelId(row.Level);
        return new ScoreRow(row.Score, row.Name, stage < 0 ? -1 : FirstStage + stage, row.Ranking);
    }

    static (SpriteRenderer Table, SpriteRenderer Letters) IHighscoreScreen.Begin()
    {
        Tarvik2Screen.Begin(50);
        VblCounterFloat = 0;
        MenuBackdrop.Open(hasPlanets: false);
        Sprite = Tarvik2Screen.Add(256, TableLists);
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        PreInstallSpriteOverlay(1000);
        Next.ShowBelowTable();
        PlayMusic(MUSIC.MUSIC_victory, false);
        Tarvik2Screen.KeepTime();
        // The overlay is handed back as the layer for the letters, so it has to be installed
        // before this.
        return (Sprite, SpriteOverlay!);
    }

    static void IHighscoreScreen.DrawBackdrop(float tf) => MenuBackdrop.Step(tf);

    static bool IScreen.AsksToLeave(float tf)
    {
        // Handled inside the question whether to leave, so the button needs that question asked
        // once a frame.
        Next.ManageButton(Sprite!, 6, (int)EnumSprite.SPR.SPR_STAT_button_right, VblCounter_Display, tf);
        return Tarvik2Screen.WantsBack();
    }

    static ScoreRow IHighscoreScreen.RowAt(int row) => RowOf(DataHighscoreLocal[row]);

    static void IHighscoreScreen.End()
    {
        Tarvik2Screen.RestoreTime();
        StopMusicNow();
        MenuBackdrop.Close();
        PreInstallSpriteOverlay(-1);
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }
}
