/*
 * Supplies game one's high-score table, sounds and scene set-up to the shared name page through
 * static interface members. Begin stores the sun and lens in static fields and End puts them back,
 * so the two must be paired and only one such page can be open at a time. Enter places the signed
 * score in the table and saves it.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>Where game one's players sign.</summary>
public abstract class Tarvik1NameScript : NameScreen<Tarvik1NameScript>, INameScreen, ITarvik1Screen
{
    /// <summary>The name stands close to a narrow lens.</summary>
    private const float Lens = 41;

    private static Color preSceneLightColor;
    private static Quaternion preSceneLightRotatation;
    private static float preSceneLens;

    private static Light Sun => GCO.MainLight;

    static int INameScreen.Rows => GV.DataHighscoreLocal.Length;

    static long INameScreen.Score => GV.The_Heros_Data.Score;

    static AudioClip INameScreen.KeySound => GCO.SAMPLE_curmove;

    static AudioClip INameScreen.EndSound => GCO.SAMPLE_glissand;

    static long INameScreen.ScoreAt(int row) => GV.DataHighscoreLocal[row].Score;

    static SpriteRenderer? INameScreen.Begin(bool hasName)
    {
        VirtualControllerManager.AllowPlayerControl(false);
        Tarvik1Screen.Begin(-0.8f);
        // Has to follow Tarvik1Screen.Begin, which sets a violet background. That call has also
        // turned the sun already, so the rotation stored below is the page's 50 degree pitch.
        Tvk1Camera.set_isbg(0, 0, 0);
        var camera = TheCamera.GetComponent<Camera>()!;
        (preSceneLightColor, preSceneLightRotatation, preSceneLens) = (Sun.Color, Sun.Object.Rotation, camera.FieldOfView);
        // The stored values are set even on this path, so End can restore them and skips the null
        // renderer.
        if (!hasName) return null;

        camera.FieldOfView = Lens;
        Sun.Object.Rotation = Maths.Euler(0, 70, 0);
        Sun.Color = new Color(0.3f, 0.3f, 0.3f);
        RenderSettings.Look = Tarvik1Looks.Letters;
        var sprite = Tarvik1Screen.Add(256, PageLists);
        sprite.AddStatAtlas();
        PlayMusic(MUSIC.MUSIC_name, false);
        Tvk1NewHelpBar.add(BUTTON.LEFT_RIGHT, ":choose");
        Tvk1NewHelpBar.add(BUTTON.A, ":select");
        Tvk1NewHelpBar.start(3600, 160);
        return sprite;
    }

    static void INameScreen.DrawBackdrop(float tf)
    {
        // Letters before the dark.
    }

    static void INameScreen.Enter(int row, ReadOnlySpan<byte> name)
    {
        var table = GV.DataHighscoreLocal;
        var entry = table[^1];
        // Moves the rows from here down by one and drops the last: with 10 rows and row 3, the 6
        // entries 3 to 8 go to 4 to 9. For the last row nothing is copied.
        Array.Copy(table, row, table, row + 1, table.Length - row - 1);
        table[row] = entry;
        entry.Score = GV.The_Heros_Data.Score;
        entry.Level = (byte)GV.J_Level;
        entry.Ranking = (byte)Ranks.Of(GV.Operator_Ranking);
        // A name longer than the entry's buffer makes CopyTo throw, before the table is saved.
        name.CopyTo(entry.Name);
        Tvk1LoadSave.save_highscore();
    }

    static void INameScreen.StopHints() => Tvk1NewHelpBar.stop();

    static void INameScreen.End(SpriteRenderer? renderer)
    {
        (Sun.Color, Sun.Object.Rotation) = (preSceneLightColor, preSceneLightRotatation);
        TheCamera.GetComponent<Camera>()!.FieldOfView = preSceneLens;
        Tarvik1Screen.End(renderer);
    }
}
