/*
 * Supplies the parts of the shared name page that belong to game one, through static interface
 * members: camera, light, sounds, the local highscore table and the score to enter. Begin sets up
 * the page and its room, Enter writes the signed entry and saves the table, and End takes the room
 * and the renderer down. TheRoom is the state kept here, and it is null outside a page that has a
 * name to enter.
 */
using System.Numerics;
using Tarvik.Engine;
using static Tarvik.Tarvik1GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>Where game one's players sign.</summary>
public abstract class Tarvik1NameScript : NameScreen<Tarvik1NameScript>, INameScreen, ITarvik1Screen
{
    /// <summary>The wheel stands in the hangar, turned so that the gate lies behind the player.</summary>
    private static readonly Vector3 RoomPlace = new(0, 42, 560);

    private static SceneObject? TheRoom;

    static Camera INameScreen.Eye => TheCamera.GetComponent<Camera>()!;

    static Light INameScreen.Sun => GCO.MainLight;

    static int INameScreen.Rows => GV.DataHighscoreLocal.Length;

    static long INameScreen.Score => GV.The_Heros_Data.Score;

    static AudioClip INameScreen.KeySound => GCO.SAMPLE_curmove;

    static AudioClip INameScreen.EndSound => GCO.SAMPLE_glissand;

    static long INameScreen.ScoreAt(int row) => GV.DataHighscoreLocal[row].Score;

    static SpriteRenderer? INameScreen.Begin(bool hasName)
    {
        Tarvik1Screen.Begin(-0.8f);
        // Has to follow Tarvik1Screen.Begin, which paints the background violet; this makes it
        // black.
        Tvk1Camera.set_isbg(0, 0, 0);
        // Without a name to sign there is no renderer, room, music or hint, and End copes with
        // these nulls.
        if (!hasName) return null;
        var sprite = Tarvik1Screen.Add(256, PageLists);
        sprite.AddStatAtlas();
        TheRoom = Templates.Instantiate("introprefab", RoomPlace, Maths.Euler(0, 180, 0));
        (RenderSettings.Fog, RenderSettings.FogColor, RenderSettings.FogStart, RenderSettings.FogEnd) = (true, new Color(0.02f, 0.035f, 0.11f), 150, 640);
        PlayMusic(MUSIC.MUSIC_name, false);
        Tvk1NewHelpBar.add(BUTTON.LEFT_RIGHT, ":choose");
        Tvk1NewHelpBar.add(BUTTON.A, ":select");
        Tvk1NewHelpBar.start(3600, 160);
        return sprite;
    }

    static void INameScreen.ReadTable() => Tvk1LoadSave.RefreshHighscore();

    static void INameScreen.Enter(int row, ReadOnlySpan<byte> name)
    {
        var entry = MakeRoom(GV.DataHighscoreLocal, row);
        entry.Score = GV.The_Heros_Data.Score;
        entry.Level = (byte)GV.J_Level;
        entry.Ranking = (byte)Ranks.Of(GV.Operator_Ranking);
        // Copies just the bytes given and throws if the name is longer than the entry's room for
        // it.
        name.CopyTo(entry.Name);
        Tvk1LoadSave.save_highscore();
    }

    static void INameScreen.StopHints() => Tvk1NewHelpBar.stop();

    static void INameScreen.End(SpriteRenderer? renderer)
    {
        TheRoom?.DestroyAtOnce();
        TheRoom = null;
        Tarvik1Screen.End(renderer);
    }
}
