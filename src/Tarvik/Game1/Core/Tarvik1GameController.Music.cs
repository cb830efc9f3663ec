using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Music: one source, one track at a time. A track change fades the old one out by one unit of volume a second,
/// then starts the new one.
/// </summary>
public sealed partial class Tarvik1GameController
{
    public static AudioSource AudioSourceMusic = null!;

    /// <summary>The music was playing when the sound was paused.</summary>
    public static bool AudioSourceMusicPaused;

    /// <summary>The track asked for; during a change it isn't heard yet.</summary>
    public static MUSIC CurrentMusic = MUSIC.MUSIC_none;

    /// <summary>The track that a continue brings back.</summary>
    public static MUSIC LastCurrentMusic = MUSIC.MUSIC_none;

    /// <summary>Seconds into each track at which it was left.</summary>
    public static readonly float[] MusicTime = new float[32];
    public static bool MusicFadeOut;

    /// <summary>The new track goes on where it was left, and fades in.</summary>
    public static bool MusicShouldContinue;
    public static bool MusicHalfVolume;
    public static bool MusicNormalVolume;

    /// <summary>The volume that the two ramps go back to.</summary>
    public static float CopyMusicVolume;

    /// <summary>The current track's own loudness, before the player's option.</summary>
    public static float OriginalVolume;

    public static void PlayMusic(MUSIC n, bool cont)
    {
        if (n == CurrentMusic) return;
        if (AudioSourceMusic.IsPlaying) MusicTime[(int)CurrentMusic] = AudioSourceMusic.Time;
        CurrentMusic = n;
        MusicFadeOut = true;
        MusicHalfVolume = false;
        MusicNormalVolume = false;
        MusicShouldContinue = cont;
    }

    /// <param name="flag">Without effect: whether a track loops is the track's own affair.</param>
    public static void cdda_play(MUSIC m, int flag) => PlayMusic(m, false);

    public static void cdda_play_once(MUSIC m) => PlayMusic(m, false);

    /// <param name="flag">0 stops at once, anything else fades out.</param>
    public static void cdda_stop(int flag)
    {
        if (flag != 0) PlayMusic(MUSIC.MUSIC_none, false);
        else StopMusicNow();
    }

    public static void StopMusicNow()
    {
        CurrentMusic = MUSIC.MUSIC_none;
        AudioSourceMusic.Volume = 0;
        MusicFadeOut = false;
        MusicHalfVolume = false;
        MusicNormalVolume = false;
        AudioSourceMusic.Stop();
    }

    public static bool IsMusicPlaying() => MusicFadeOut || AudioSourceMusic.IsPlaying;

    /// <summary>Follows the player's option.</summary>
    public static void UpdateMusicVolume() => AudioSourceMusic.Volume = OriginalVolume * GV.Operator_MUSIC_Volume;

    public static void SetHalfMusicVolume()
    {
        if (MusicHalfVolume) return;
        CopyMusicVolume = AudioSourceMusic.Volume;
        MusicHalfVolume = true;
    }

    public static void SetNormalMusicVolume() => MusicNormalVolume = true;

    public static void PauseUnpauseMUSIC(bool v)
    {
        if (v)
        {
            AudioSourceMusicPaused = AudioSourceMusic.IsPlaying;
            if (AudioSourceMusicPaused) AudioSourceMusic.Pause();
        }
        else if (AudioSourceMusicPaused)
        {
            AudioSourceMusic.UnPause();
        }
    }

    private static void MusicManager()
    {
        // A paused source isn't playing, and would pass for one that has faded out.
        if (GV.IsPaused) return;
        var source = AudioSourceMusic;
        if (MusicNormalVolume)
        {
            source.Volume = MathF.Min(source.Volume + DeltaTimeFloatReal, CopyMusicVolume);
            if (source.Volume >= CopyMusicVolume) MusicNormalVolume = false;
        }
        if (MusicHalfVolume)
        {
            source.Volume = MathF.Max(source.Volume - DeltaTimeFloatReal, 0.3f * CopyMusicVolume);
            if (source.Volume <= 0.3f * CopyMusicVolume) MusicHalfVolume = false;
        }
        if (!MusicFadeOut) return;
        float faded = source.Volume - DeltaTimeFloatReal;
        if (faded > 0 && source.IsPlaying)
        {
            source.Volume = faded;
            return;
        }
        MusicFadeOut = false;
        source.Stop();
        if (CurrentMusic != MUSIC.MUSIC_none) StartTrack(source);
    }

    private static void StartTrack(AudioSource source)
    {
        var (clip, loops, loudness) = TrackOf(CurrentMusic);
        source.Clip = clip;
        source.Loop = loops;
        OriginalVolume = loudness;
        UpdateMusicVolume();
        if (!MusicShouldContinue)
        {
            source.Play();
            return;
        }
        CopyMusicVolume = source.Volume;
        source.Volume = 0;
        MusicNormalVolume = true;
        source.Play();
        source.Time = MusicTime[(int)CurrentMusic];
    }

    private static (AudioClip Clip, bool Loops, float Loudness) TrackOf(MUSIC track) => track switch
    {
        MUSIC.MUSIC_city => (GCO.MUSIC_city, true, 1),
        MUSIC.MUSIC_canyon => (GCO.MUSIC_canyon, true, 1),
        MUSIC.MUSIC_robot => (GCO.MUSIC_robot, true, 1),
        MUSIC.MUSIC_boss => (GCO.MUSIC_boss, true, 1),
        MUSIC.MUSIC_continue => (GCO.MUSIC_continue, false, 1),
        MUSIC.MUSIC_forest => (GCO.MUSIC_forest, true, 1),
        MUSIC.MUSIC_gameover => (GCO.MUSIC_gameover, false, 1),
        MUSIC.MUSIC_opening => (GCO.MUSIC_opening, true, 1),
        MUSIC.MUSIC_title => (GCO.MUSIC_title, false, 1),
        MUSIC.MUSIC_sanctuary => (GCO.MUSIC_sanctuary, true, 1),
        MUSIC.MUSIC_name => (GCO.MUSIC_name, true, 1),
        MUSIC.MUSIC_canyon2 => (GCO.MUSIC_canyon2, true, 1),
        MUSIC.MUSIC_final => (GCO.MUSIC_final, true, 1),
        MUSIC.MUSIC_intro => (GCO.MUSIC_intro, true, 0.8f),
        MUSIC.MUSIC_yes1 => (GCO.MUSIC_yes1, false, 1),
        MUSIC.MUSIC_yes2 => (GCO.MUSIC_yes2, false, 1),
        MUSIC.MUSIC_yes3 => (GCO.MUSIC_yes3, false, 1),
        _ => throw new ArgumentOutOfRangeException(nameof(track), track, "There is no such track."),
    };
}
