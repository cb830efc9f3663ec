using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// The names under which game two reaches its music and its voices.
public sealed partial class GameController
{
    public enum MUSIC
    {
        MUSIC_none = 0,
        MUSIC_level0 = 1,
        MUSIC_title = 2,
        MUSIC_level1 = 3,
        MUSIC_level2 = 4,
        MUSIC_level3 = 5,
        MUSIC_level2_battle = 6,
        MUSIC_level4 = 7,
        MUSIC_level5 = 8,
        MUSIC_boss = 9,
        MUSIC_intro = 10,
        MUSIC_introj = 11,
        MUSIC_gameover = 12,
        MUSIC_stat = 13,
        MUSIC_credit = 14,
        MUSIC_victory = 15,
    }

    /// <summary>Farther ahead than this nothing is heard.</summary>
    public const float FarthestSound = 5000;

    private static Music music = null!;
    private static Voices voices = null!;

    public static MUSIC CurrentMusic => (MUSIC)music.Current;

    public static AudioSource AudioSourceMusic => music.Source;

    public static AudioSource AudioSourceComment => voices.Comment;

    public static AudioSource AudioSourceBonus => voices.Bonus;

    public static SceneObject[] PoolAudioSource => voices.Pool;

    /// <summary>Reserved for whoever plays a loop on it.</summary>
    public static bool[] PoolAudioSourceLocked => voices.Locked;

    /// <summary>The voice that was given out last.</summary>
    public static int CurrentAudioSource => voices.Current;

    private void InstallSound()
    {
        var own = new List<AudioSource>();
        Object.GetComponentsInChildren(own);
        music = new Music(own[0], ListTracks(), () => DataOption.MusicVolume);
        voices = new Voices(AudioSourcePrefab)
        {
            Comment = own[1],
            Bonus = own[2],
            Ear = TheCamera,
            Farthest = FarthestSound,
            Option = () => DataOption.SfxVolume,
        };
    }

    /// <summary>In the order of <see cref="MUSIC"/>.</summary>
    private Music.Track[] ListTracks() =>
    [
        default,
        new(MusicLevel0, true, 0.65f),
        new(MusicTitle, false),
        new(MusicLevel1, true, 0.65f),
        new(MusicLevel2, true, 0.65f),
        new(MusicLevel3, true, 0.75f),
        new(MusicLevel2Battle, true, 0.65f),
        new(MusicLevel4, true, 0.75f),
        new(MusicLevel5, true, 0.75f),
        new(MusicBoss, true),
        new(MusicIntro, false, 0.15f),
        new(MusicIntro, false, 0.25f),
        new(MusicGameOver, false),
        new(MusicStat, true, 0.5f),
        new(MusicCredit, false, 0.5f),
        new(MusicVictory, true, 0.5f),
    ];

    // ---------- music ----------

    public static void PlayMusic(MUSIC n, bool cont) => music.Play((int)n, cont);

    public static void SetFightMusic(string clip) => music.Arrange((int)MUSIC.MUSIC_level2_battle, Assets.Sound(clip));

    public static void StopMusicNow() => music.Stop();

    public static bool IsMusicPlaying() => music.IsPlaying;

    public static void UpdateMusicVolume() => music.UpdateVolume();

    /// <summary>Makes room for something else.</summary>
    public static void SetHalfMusicVolume() => music.Duck(true);

    public static void SetNormalMusicVolume() => music.Duck(false);

    public static void PauseUnpauseMUSIC(bool pause) => music.Pause(pause);

    public static void MusicManager() => music.Step(DeltaTimeFloatReal);

    // ---------- comments and pick-ups ----------

    public static void PlayComment(AudioClip n) => voices.PlayComment(n);

    public static void PlayComment(AudioClip n, float volume) => voices.PlayComment(n, volume);

    public static void StopComment() => voices.Comment.Stop();

    public static bool IsPlayingComment() => voices.Comment.IsPlaying;

    public static void PlayUISound(AudioClip n, float volume, float pitch) => voices.Play(voices.Comment, n, volume, pitch);

    public static void PlayBonus(AudioClip n) => voices.PlayBonus(n);

    public static void PlayBonus(AudioClip n, float volume, float pitch) => voices.Play(voices.Bonus, n, volume, pitch);

    // ---------- voices ----------

    /// <summary>Plays a sound as it is. When all voices are busy, one that nobody has reserved is cut.</summary>
    /// <returns>The voice, or -1 if all are reserved.</returns>
    public static int PlayExtra2D(AudioClip n, float volume, float pitch) => voices.Play2D(n, volume, pitch, cuts: true);

    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch) => voices.Play2D(voice, n, volume, pitch);

    /// <summary>Plays a sound that stands in the world.</summary>
    public static void PlayExtra3D(Vector3 pos, AudioClip n, float volume, float pitch) =>
        voices.Play3D(pos, n, volume, pitch, loops: false, cuts: true);

    public static bool GetAudioChannel() => voices.Choose(cuts: true);

    /// <summary>
    /// Reserves a voice that is silent; -1 if there is none. Its owner frees its flag in <see cref="PoolAudioSourceLocked"/>.
    /// </summary>
    public static int GetAudioChannelLocked() => voices.Reserve();

    /// <summary>Silences all voices, and takes them back from whoever had reserved them.</summary>
    public static void StopAllSFX() => voices.StopAll();

    public static void PauseUnpauseSFX(bool pause) => voices.Pause(pause);
}
