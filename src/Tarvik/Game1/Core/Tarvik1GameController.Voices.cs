using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Sounds: a pool of 16 voices, which owners of looping sounds can lock, and two sources for comments and bonuses.
/// Volumes are fractions of the player's option. A negative pitch -p asks for a rate of p / 4096 of 44100 Hz.
/// </summary>
public sealed partial class Tarvik1GameController
{
    private const int VoiceCount = 16;

    /// <summary>Nothing deeper in the view than this is heard.</summary>
    private const float FarthestSound = 20000;

    public static readonly SceneObject[] PoolAudioSource = new SceneObject[VoiceCount];

    /// <summary>Reserved by their owners.</summary>
    public static readonly bool[] PoolAudioSourceLocked = new bool[VoiceCount];

    /// <summary>Were playing when the sound was paused.</summary>
    public static readonly bool[] PoolAudioSourcePaused = new bool[VoiceCount];

    /// <summary>The voice that was given out last.</summary>
    public static int CurrentAudioSource;
    public static AudioSource AudioSourceComment = null!;
    public static AudioSource AudioSourceBonus = null!;

    // ---------- single sources ----------

    /// <summary>A comment never cuts another one off, but starts over itself.</summary>
    public static void PlayComment(AudioClip n)
    {
        if (AudioSourceComment.IsPlaying && AudioSourceComment.Clip != n) return;
        PlayOn(AudioSourceComment, n, 1, 1, false);
    }

    public static void PlayComment(AudioClip n, float volume)
    {
        if (!AudioSourceComment.IsPlaying) PlayOn(AudioSourceComment, n, volume, 1, false);
    }

    public static void PlayPause(AudioClip n, float volume) => PlayOn(AudioSourceComment, n, volume, 1, false);

    public static void PlayUISound(AudioClip n, float volume, float speed) => PlayOn(AudioSourceComment, n, volume, speed, false);

    public static void StopComment() => AudioSourceComment.Stop();

    public static bool IsPlayingComment() => AudioSourceComment.IsPlaying;

    public static void PlayBonus(AudioClip n)
    {
        if (!AudioSourceBonus.IsPlaying) PlayOn(AudioSourceBonus, n, 1, 1, false);
    }

    public static void PlayBonus(AudioClip n, float volume, float speed) => PlayOn(AudioSourceBonus, n, volume, speed, false);

    // ---------- voices ----------

    /// <summary>Plays a sound as it is.</summary>
    /// <param name="highpriority">Cuts another sound off if all voices are busy.</param>
    /// <returns>The voice, or -1.</returns>
    public static int PlayExtra2D(AudioClip n, float volume, float pitch, bool highpriority)
    {
        if (!GetAudioChannel(highpriority)) return -1;
        PlayExtra2D(CurrentAudioSource, n, volume, pitch);
        return CurrentAudioSource;
    }

    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch) => PlayExtra2D(voice, n, volume, pitch, false);

    public static void PlayExtra2D(int voice, AudioClip n, float volume, float pitch, bool loop)
    {
        if (voice < 0) return;
        PoolAudioSource[voice].Position = TheCamera.Position;
        var source = SourceOf(voice);
        source.SpatialBlend = 0;
        PlayOn(source, n, volume, pitch, loop);
    }

    /// <summary>Plays a sound that stands in the world.</summary>
    public static void PlayExtra3D(Vector3 pos, AudioClip n, float volume, float pitch, bool loop)
    {
        if (IsWithinHearing(pos) && GetAudioChannel(false)) PlayAt(CurrentAudioSource, pos, n, volume, pitch, loop);
    }

    public static void PlayExtra3D(int voice, Vector3 pos, AudioClip n, float volume, float pitch, bool loop)
    {
        if (voice >= 0 && IsWithinHearing(pos)) PlayAt(voice, pos, n, volume, pitch, loop);
    }

    /// <summary>Reserves a free voice.</summary>
    /// <param name="highpriority">If all are busy, hands out one that plays; that one stays unlocked.</param>
    /// <returns>The voice, or -1.</returns>
    public static int GetAudioChannelLocked(bool highpriority)
    {
        for (int i = 0; i < VoiceCount; i++)
        {
            if (!IsFree(i)) continue;
            PoolAudioSourceLocked[i] = true;
            return i;
        }
        for (int i = VoiceCount - 1; i >= 0 && highpriority; i--)
        {
            if (!PoolAudioSourceLocked[i] && SourceOf(i).Time > 0) return i;
        }
        return -1;
    }

    public static short get_channel_locked(bool highpriority) => (short)GetAudioChannelLocked(highpriority);

    /// <summary>Gives a reserved voice back; it plays on.</summary>
    public static void free_channel_locked(short channel)
    {
        if (channel >= 0) PoolAudioSourceLocked[channel] = false;
    }

    /// <summary>Silences a voice; a reserved one stays reserved.</summary>
    public static void StopVoiceSFX(int channel)
    {
        if (channel < 0) return;
        var source = SourceOf(channel);
        source.Stop();
        source.Loop = false;
        source.Volume = 0;
    }

    public static void StopAllSFX()
    {
        for (int i = 0; i < VoiceCount; i++)
        {
            StopVoiceSFX(i);
            PoolAudioSourceLocked[i] = false;
        }
    }

    public static int GetNbFreeAudioChannel()
    {
        int free = 0;
        for (int i = 0; i < VoiceCount; i++)
        {
            if (IsFree(i)) free++;
        }
        return free;
    }

    public static void PauseUnpauseSFX(bool v)
    {
        for (int i = 0; i < VoiceCount; i++)
        {
            var source = SourceOf(i);
            if (v)
            {
                PoolAudioSourcePaused[i] = source.IsPlaying;
                source.Pause();
            }
            else if (PoolAudioSourcePaused[i])
            {
                source.UnPause();
            }
        }
    }

    /// <summary>Makes the next voice to use the current one.</summary>
    private static bool GetAudioChannel(bool highpriority)
    {
        for (int i = 0; i < VoiceCount; i++)
        {
            if (!IsFree(i)) continue;
            CurrentAudioSource = i;
            return true;
        }
        for (int i = 0; i < VoiceCount && highpriority; i++)
        {
            CurrentAudioSource = (CurrentAudioSource + 1) & (VoiceCount - 1);
            if (!PoolAudioSourceLocked[CurrentAudioSource]) return true;
        }
        return false;
    }

    private static bool IsFree(int voice) => !PoolAudioSourceLocked[voice] && !SourceOf(voice).IsPlaying;

    private static AudioSource SourceOf(int voice) => PoolAudioSource[voice].GetComponent<AudioSource>()!;

    private static bool IsWithinHearing(Vector3 pos) => TheCamera.InverseTransformPoint(pos).Z < FarthestSound;

    private static void PlayAt(int voice, Vector3 pos, AudioClip n, float volume, float pitch, bool loop)
    {
        PoolAudioSource[voice].Position = pos;
        var source = SourceOf(voice);
        source.SpatialBlend = 1;
        PlayOn(source, n, volume, pitch, loop);
    }

    private static void PlayOn(AudioSource source, AudioClip n, float volume, float pitch, bool loop)
    {
        source.Clip = n;
        source.Volume = volume * GV.Operator_SFX_Volume;
        source.Pitch = pitch < 0 ? convertPitch(n, -pitch) : pitch;
        source.Loop = loop;
        source.Play();
    }

    private static float convertPitch(AudioClip n, float pitch) => 44100f / n.SampleRate * pitch / 4096;
}
