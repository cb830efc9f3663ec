/*
 * Plugs game two's data and drawing into the shared EntryScreen through the static members of its
 * interfaces; the three public methods just forward to it. Title and rows are drawn by
 * HighscoreScript, so both tables look alike. Sprite is set from a Begin that found a new score
 * until End.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.GameController;

namespace Tarvik;

/// <summary>Shows game two's player the place just won.</summary>
public abstract class EntryScript : EntryScreen<EntryScript>, IEntryScreen, ITarvik2Screen
{
    private static readonly PageButton Next = new();

    private static SpriteRenderer? Sprite;

    static bool IEntryScreen.HeroMadeScore => NameScript.HeroMadeScore;

    static int IEntryScreen.HeroMadeThisPosition => NameScript.HeroMadeThisPosition;

    static int IEntryScreen.Rows => DataHighscoreLocal.Length;

    public static void init_entry() => init();

    public static void update_entry() => update(DeltaTimeFloat);

    public static void free_entry() => free();

    static void IEntryScreen.Begin()
    {
        Tarvik2Screen.Begin(50);
        VblCounterFloat = 0;
        Tarvik2Screen.KeepTime();
        // KeepTime comes before this exit because End calls RestoreTime in either case. Without a
        // score Sprite stays null, so the drawing members below must not be called.
        if (!NameScript.HeroMadeScore) return;
        MenuBackdrop.Open(hasPlanets: false);
        Sprite = Tarvik2Screen.Add(256, HighscoreScript.TableLists);
        Sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        PreInstallSpriteOverlay(1000);
        Next.ShowBelowTable();
    }

    static void IEntryScreen.DrawTableTitle()
    {
        // The sky moves on here, so its speed depends on the title being drawn once a frame.
        MenuBackdrop.Step(DeltaTimeFloat);
        HighscoreScript.DrawTitle(Sprite!);
    }

    /// <summary>
    /// Places count from 1: row 0 is drawn as place 1.
    /// </summary>
    static void IEntryScreen.DrawRow(int row, Vector3 position, Color color) =>
        HighscoreScript.DrawHighScoreAtPosition(
            Sprite!, SpriteOverlay!, position, HighscoreScript.RowOf(DataHighscoreLocal[row]), row + 1, color);

    static void IEntryScreen.ShadeEdges() => PageDrawing.ShadeEdges(Sprite!, HighscoreScript.EdgeList);

    static bool IScreen.AsksToLeave(float tf)
    {
        Next.ManageButton(Sprite!, 6, (int)EnumSprite.SPR.SPR_STAT_button_right, VblCounter_Display, tf);
        return Tarvik2Screen.WantsBack();
    }

    static void IEntryScreen.End()
    {
        Tarvik2Screen.RestoreTime();
        MenuBackdrop.Close();
        PreInstallSpriteOverlay(-1);
        StopAllSFX();
        Tarvik2Screen.End(Sprite);
        Sprite = null;
    }
}
