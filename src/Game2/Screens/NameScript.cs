/*
 * Adapts a shared name-entry screen to game two. The generic base class runs the screen through
 * the static interface members here, which give it the score, the local table, the sounds and the
 * drawing, while init_name, update_name and free_name pass straight on to that base. Begin and End
 * form a pair: what Begin sets up in time, sky and music, End takes down again.
 */
using Tarvik.Engine;
using static Tarvik.GameController;
using BUTTON = Tarvik.NewHelpBar.BUTTON;

namespace Tarvik;

/// <summary>Where game two's players sign.</summary>
public abstract class NameScript : NameScreen<NameScript>, INameScreen, ITarvik2Screen
{
    static string INameScreen.Wheel => "Tarvik2Font3DPrefab";

    static Camera INameScreen.Eye => TheCamera.GetComponent<Camera>()!;

    static Light INameScreen.Sun => MainLight;

    static int INameScreen.Rows => DataHighscoreLocal.Length;

    static long INameScreen.Score => Heros_Score;

    static AudioClip INameScreen.KeySound => GCO.SOUND_button;

    static AudioClip INameScreen.EndSound => GCO.SOUND_get_bonus2;

    static long INameScreen.ScoreAt(int row) => DataHighscoreLocal[row].Score;

    public static void init_name() => init();

    public static void update_name() => update(DeltaTimeFloat);

    public static void free_name() => free();

    static SpriteRenderer? INameScreen.Begin(bool hasName)
    {
        Tarvik2Screen.Begin();
        VblCounterFloat = 0;
        Tarvik2Screen.KeepTime();
        // With no name to ask for, just the screen and its time are set up, without sky, music or
        // hints; End accepts the null renderer as well.
        if (!hasName) return null;
        MenuBackdrop.OpenSky();
        var sprite = Tarvik2Screen.Add(256, PageLists);
        sprite.AddStatAtlas(Tarvik2Screen.Atlases);
        PlayMusic(MUSIC.MUSIC_victory, false);
        Tvk2NewHelpBar.add(BUTTON.LEFT_RIGHT, ":choose");
        Tvk2NewHelpBar.add(BUTTON.A, ":select");
        Tvk2NewHelpBar.start(3600, 160);
        return sprite;
    }

    static void INameScreen.DrawBackdrop(float tf) => MenuBackdrop.StepSky(tf);

    static void INameScreen.ReadTable() => LoadSave.RefreshHighscore();

    static void INameScreen.Enter(int row, ReadOnlySpan<byte> name)
    {
        // The fields go straight into the entry that MakeRoom hands back, and saving comes last so
        // that it finds all of them filled in.
        var entry = MakeRoom(DataHighscoreLocal, row);
        // Negative values become 0 before the cast, since an unchecked cast would wrap -1 to
        // 4294967295 here and to 255 for the level.
        entry.Score = (uint)Math.Max(0, Heros_Score);
        entry.Level = (byte)Math.Max(0, J_Level);
        entry.Ranking = (byte)Ranks.Of(Heros_Ranking);
        entry.EvolutionRobot = 3;
        entry.Nvidia = false;
        entry.Country = DataOption.Country;
        name.CopyTo(entry.Name);
        LoadSave.save_highscore();
    }

    static void INameScreen.StopHints() => Tvk2NewHelpBar.stop();

    static void INameScreen.End(SpriteRenderer? renderer)
    {
        Tarvik2Screen.RestoreTime();
        StopMusicNow();
        MenuBackdrop.Close();
        StopAllSFX();
        Tarvik2Screen.End(renderer);
    }
}
