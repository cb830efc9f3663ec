/*
 * Gives game one static routines for sound and passes them on to two objects: Music for the one
 * current track, and Voices for comments, bonuses and the pool of effects. Awake builds both
 * through InstallSound, and a call before that fails on null. Music is chosen by number from the
 * track table, everything else by the clip itself. Step advances the music in every frame, even
 * while a release of assets holds the phases back.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// The names under which game one's routines reach its music and its voices.
public sealed partial class Tarvik1GameController
{
    /// <summary>Nothing deeper in the view than this is heard.</summary>
    private const float FarthestSound = 20000;

    /// <summary>
    /// Static, but made anew by each controller that awakes, so callers should go through these
    /// routines rather than keep the object.
    /// </summary>
    private static Music music = null!;
    private static Voices voices = null!;

    /// <summary>The track that a continue brings back.</summary>
    public static MUSIC LastCurrentMusic = MUSIC.MUSIC_none;

    /// <summary>
    /// The cast holds only because each row of ListTracks stands at the number of its MUSIC value:
    /// index 6 is forest in both.
    /// </summary>
    public static MUSIC CurrentMusic => (MUSIC)music.Current;

    public static AudioSource AudioSourceMusic => music.Source;

    public static AudioSource AudioSourceComment => voices.Comment;

    public static AudioSource AudioSourceBonus => voices.Bonus;

    public static SceneObject[] PoolAudioSource => voices.Pool;

    /// <summary>
    /// Awake must find TheCamera before it calls this, because the voices take it as their ear.
    /// </summary>
    private void InstallSound()
    {
        // Three sources are expected on this object and its children, told apart by order alone:
        // music, comment, bonus. Rearranging them swaps their roles, and fewer than three throws.
        var own = new List<AudioSource>();
        Object.GetComponentsInChildren(own);
        // The volume is passed as a function, so a changed option is seen without building Music
        // again.
        music = new Music(own[0], ListTracks(), () => GV.Operator_MUSIC_Volume);
        voices = new Voices(AudioSourcePrefab)
        {
            Comment = own[1],
            Bonus = own[2],
            Ear = TheCamera,
            Farthest = FarthestSound,
            Option = () => GV.Operator_SFX_Volume,
        };
        // The field is static; without this a continue could bring back a track from an earlier
        // visit to the scene.
        LastCurrentMusic = MUSIC.MUSIC_none;
    }

    /// <summary>In the order of <see cref="MUSIC"/>.</summary>
    private Music.Track[] ListTracks() =>
    [
        default,
        new(MUSIC_city, true),
        new(MUSIC_canyon, true),
        new(MUSIC_robot, true),
        new(MUSIC_boss, true),
        new(MUSIC_continue, false),
        new(MUSIC_forest, true),
        new(MUSIC_gameover, false),
        new(MUSIC_opening, true),
        new(MUSIC_title, false),
        new(MUSIC_sanctuary, true),
        new(MUSIC_name, true),
        new(MUSIC_canyon2, true),
        new(MUSIC_final, true),
        new(MUSIC_intro, true, 0.8f),
        new(MUSIC_yes1, false),
        new(MUSIC_yes2, false),
        new(MUSIC_yes3, false),
    ];

    // ---------- music ----------

    public static void PlayMusic(MUSIC n, bool cont) => music.Play((int)n, cont);

    /// <param name="flag">Without effect: whether a track loops is the track's own affair.</param>
    public static void cdda_play(MUSIC m, int flag) => PlayMusic(m, false);

    /// <summary>
    /// Does the same as cdda_play. The track's row decides whether it loops, not this call.
    /// </summary>
    public static void cdda_play_once(MUSIC m) => PlayMusic(m, false);

    /// <param name="flag">0 stops at once, anything else fades out.</param>
    public static void cdda_stop(int flag)
    {
        if (flag != 0) PlayMusic(MUSIC.MUSIC_none, false);
        else StopMusicNow();
    }

    public static void StopMusicNow() => music.Stop();

    public static bool IsMusicPlaying() => music.IsPlaying;

    public static void UpdateMusicVolume() => music.UpdateVolume();

    public static void SetHalfMusicVolume() => music.Duck(true);

    public static void SetNormalMusicVolume() => music.Duck(false);

    public static void PauseUnpauseMUSIC(bool v) => music.Pause(v);

    // ---------- comments and bonuses ----------

    public static void PlayComment(AudioClip n) => voices.PlayComment(n);

    public static void PlayComment(AudioClip n, float volume) => voices.PlayComment(n, volume);

    /// <summary>
    /// Uses the comment source, as PlayUISound does, so StopComment and IsPlayingComment act on
    /// these sounds too.
    /// </summary>
    public static void PlayPause(AudioClip n, float volume) => voices.Play(voices.Comment, n, volume, 1);

    public static void PlayUISound(AudioClip n, float volume, float speed) => voices.Play(voices.Comment, n, volume, speed);

    public static void StopComment() => voices.Comment.Stop();

    public static bool IsPlayingComment() => voices.Comment.IsPlaying;

    public static void PlayBonus(AudioClip n) => voices.PlayBonus(n);

    /// <summary>
    /// Bonuses have their own source, which StopComment does not touch.
    /// </summary>
    public static void PlayBonus(AudioClip n, float volume, float speed) => voices.Play(voices.Bonus, n, volume, speed);

    // ---------- voices ----------

    public static int PlayExtra2D(AudioClip n, float volume, float pitch, bool highpriority) =>
        voices.Play2D(n, volume, pitch, highpriority);

    /// <summary>
    /// Here the caller names the voice, usually one from GetAudioChannelLocked; the overload
    /// without a number lets Voices pick one and returns it.
    /// </summary>
    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch) => voices.Play2D(voice, n, volume, pitch);

    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch, bool loop) =>
        voices.Play2D(voice, n, volume, pitch, loop);

    /// <summary>The robot's own shots and the hits that it takes are heard, whatever else goes on.</summary>
    public static void PlayExtra3D(Vector3 pos, AudioClip n, float volume, float pitch, bool loop) =>
        voices.Play3D(pos, n, volume, pitch, loop, cuts: GV.The_Heros.ox is { } robot && pos == robot.Position);

    /// <summary>
    /// With a voice already chosen, the rule that favours sounds at the robot's position does not
    /// apply.
    /// </summary>
    public static void PlayExtra3D(int voice, Vector3 pos, AudioClip n, float volume, float pitch, bool loop) =>
        voices.Play3D(voice, pos, n, volume, pitch, loop);

    /// <summary>
    /// Each reservation needs a free_channel_locked in return, or the voice stays marked as locked.
    /// That routine passes over negative numbers, so a result can be handed back unchecked.
    /// </summary>
    public static int GetAudioChannelLocked(bool highpriority) => voices.Reserve(highpriority);

    public static short get_channel_locked(bool highpriority) => (short)voices.Reserve(highpriority);

    /// <summary>Gives a reserved voice back; it plays on.</summary>
    public static void free_channel_locked(short channel)
    {
        if (channel >= 0) voices.Locked[channel] = false;
    }

    public static void StopVoiceSFX(int channel) => voices.Stop(channel);

    public static void StopAllSFX() => voices.StopAll();

    public static int GetNbFreeAudioChannel() => voices.CountFree();

    /// <summary>
    /// Leaves the music alone; silencing everything for a pause also takes PauseUnpauseMUSIC.
    /// </summary>
    public static void PauseUnpauseSFX(bool v) => voices.Pause(v);
}
