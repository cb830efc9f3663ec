using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Sounds: a pool of 16 voices, which owners of looping sounds can reserve, and two sources for comments and bonuses.
/// Volumes are fractions of the player's option. A negative pitch -p asks for a rate of p / 4096 of 44100 Hz.
/// </summary>
public sealed class Voices
{
    public const int Count = 16;

    /// <summary>Small changes of speed, in turn: a third of a half tone is heard as another stroke, not as another note.</summary>
    private static readonly float[] Variety = [1, 1.022f, 0.984f, 1.011f, 0.972f, 1.03f, 0.99f];

    /// <summary>Seconds of a clip in which another start passes for its own; slow and heavy sounds take longer to begin.</summary>
    private const float Together = 0.1f;

    /// <summary>Shots, hits and shields are shorter than this; what thunders on is a blast, and one hears when it is cut off.</summary>
    private const float SecondsOfBlast = 1;

    private readonly AudioSource[] sources = new AudioSource[Count];

    private int turn;

    /// <summary>Were playing when the sound was paused.</summary>
    private readonly bool[] wasPlaying = new bool[Count];

    /// <param name="template">Of an object with a source.</param>
    public Voices(string template)
    {
        for (int i = 0; i < Count; i++)
        {
            Pool[i] = Templates.Instantiate(template)!;
            sources[i] = Pool[i].GetComponent<AudioSource>()!;
        }
    }

    /// <summary>The voices' places in the world.</summary>
    public SceneObject[] Pool { get; } = new SceneObject[Count];

    /// <summary>Reserved by their owners.</summary>
    public bool[] Locked { get; } = new bool[Count];

    /// <summary>The voice that was given out last.</summary>
    public int Current { get; private set; }

    public required AudioSource Comment { get; init; }

    public required AudioSource Bonus { get; init; }

    /// <summary>Where the player hears.</summary>
    public required SceneObject Ear { get; init; }

    /// <summary>Nothing deeper in the view than this is heard.</summary>
    public required float Farthest { get; init; }

    /// <summary>The player's volume.</summary>
    public required Func<float> Option { get; init; }

    // ---------- single sources ----------

    /// <summary>A comment never cuts another one off, but starts over itself.</summary>
    public void PlayComment(AudioClip clip)
    {
        if (!Comment.IsPlaying || Comment.Clip == clip) Play(Comment, clip, 1, 1);
    }

    public void PlayComment(AudioClip clip, float volume)
    {
        if (!Comment.IsPlaying) Play(Comment, clip, volume, 1);
    }

    public void PlayBonus(AudioClip clip)
    {
        if (!Bonus.IsPlaying) Play(Bonus, clip, 1, 1);
    }

    /// <summary>Whatever the source played before.</summary>
    public void Play(AudioSource source, AudioClip clip, float volume, float pitch, bool loops = false)
    {
        if (clip.Data.IsVoice && !TakeTheWord(source, clip)) return;
        source.Clip = clip;
        source.Volume = volume * Option();
        source.Pitch = pitch < 0 ? 44100f / clip.SampleRate * -pitch / 4096 : pitch;
        source.Loop = loops;
        source.Play();
    }

    /// <summary>No two speak at once: who begins ends what others say, but praise waits for no gap between words and stays away.</summary>
    private bool TakeTheWord(AudioSource speaker, AudioClip clip)
    {
        if (clip.Data.Speech == Speech.Praise && (SaysWords(Comment) || SaysWords(Bonus) || AnySaysWords())) return false;
        Hush(Comment, speaker);
        Hush(Bonus, speaker);
        foreach (var source in sources) Hush(source, speaker);
        return true;
    }

    private bool AnySaysWords()
    {
        foreach (var source in sources)
        {
            if (SaysWords(source)) return true;
        }
        return false;
    }

    private static bool SaysWords(AudioSource source) => source is { IsPlaying: true, Clip.Data.Speech: Speech.Words };

    private static void Hush(AudioSource source, AudioSource speaker)
    {
        if (source != speaker && source is { IsPlaying: true, Clip.Data.IsVoice: true }) source.Stop();
    }

    // ---------- voices ----------

    /// <summary>Plays a sound as it is.</summary>
    /// <param name="cuts">Cuts another sound off if all voices are busy.</param>
    /// <returns>The voice, or -1.</returns>
    public int Play2D(AudioClip clip, float volume, float pitch, bool cuts)
    {
        if (!Choose(cuts)) return -1;
        Play2D(Current, clip, volume, pitch);
        return Current;
    }

    public void Play2D(int voice, AudioClip clip, float volume, float pitch, bool loops = false)
    {
        if (voice < 0) return;
        Pool[voice].Position = Ear.Position;
        sources[voice].SpatialBlend = 0;
        Play(sources[voice], clip, volume, pitch, loops);
    }

    /// <summary>Plays a sound that stands in the world. No two shots, steps or blows in a row are quite alike.</summary>
    public void Play3D(Vector3 place, AudioClip clip, float volume, float pitch, bool loops, bool cuts)
    {
        if (!IsWithinHearing(place) || (!loops && IsOneWithAnother(place, clip, volume)) || !Choose(clip, cuts)) return;
        if (!loops)
        {
            turn++;
            pitch *= Variety[turn % Variety.Length];
            clip = clip.Takes[turn % clip.Takes.Length];
        }
        Play3D(Current, place, clip, volume, pitch, loops);
    }

    public void Play3D(int voice, Vector3 place, AudioClip clip, float volume, float pitch, bool loops)
    {
        if (voice < 0 || !IsWithinHearing(place)) return;
        Pool[voice].Position = place;
        sources[voice].SpatialBlend = 1;
        Play(sources[voice], clip, volume, pitch, loops);
    }

    /// <summary>Makes the next voice to use the current one.</summary>
    /// <param name="cuts">If all are busy, the one after the last that nobody has reserved.</param>
    public bool Choose(bool cuts)
    {
        for (int i = 0; i < Count; i++)
        {
            if (!IsFree(i)) continue;
            Current = i;
            return true;
        }
        return cuts && CutLeast();
    }

    /// <summary>
    /// With all voices busy, a sound begins anew where an equal one has played for longest, before anything else gives way;
    /// but one blast doesn't end another while there is anything less to cut off.
    /// </summary>
    private bool Choose(AudioClip clip, bool cuts)
    {
        if (Choose(cuts: false)) return true;
        float longest = 0;
        for (int i = 0; i < Count; i++)
        {
            if (Locked[i] || sources[i].Time <= longest || !IsOneOf(clip, i)) continue;
            longest = sources[i].Time;
            Current = i;
        }
        return (longest > 0 && (!cuts || Worth(Current) < 2)) || (cuts && CutLeast());
    }

    /// <summary>
    /// Equal sounds that start together are heard as one, from the nearest of their places: a volley that strikes home
    /// would take all voices otherwise.
    /// </summary>
    private bool IsOneWithAnother(Vector3 place, AudioClip clip, float volume)
    {
        for (int i = 0; i < Count; i++)
        {
            var other = sources[i];
            if (!other.IsPlaying || Locked[i] || other.Time > Together || !IsOneOf(clip, i)) continue;
            if (DistanceSquared(place) < DistanceSquared(Pool[i].Position)) Pool[i].Position = place;
            other.Volume = MathF.Max(other.Volume, volume * Option());
            return true;
        }
        return false;
    }

    private bool IsOneOf(AudioClip clip, int voice)
    {
        foreach (var take in clip.Takes)
        {
            if (take == sources[voice].Clip) return true;
        }
        return false;
    }

    private float DistanceSquared(Vector3 place) => Vector3.DistanceSquared(place, Ear.Position);

    /// <summary>Among equals the next one after the last is cut off.</summary>
    private bool CutLeast()
    {
        float least = float.PositiveInfinity;
        int last = Current;
        for (int i = 1; i <= Count; i++)
        {
            int voice = (last + i) % Count;
            if (Locked[voice]) continue;
            float worth = Worth(voice);
            if (worth >= least) continue;
            least = worth;
            Current = voice;
        }
        return least < float.PositiveInfinity;
    }

    /// <summary>
    /// 3 for somebody who speaks, 2 for a blast nearby, 1 for anything else there, 0 for the rest; and of each the share that is still to
    /// come.
    /// </summary>
    private float Worth(int voice)
    {
        var source = sources[voice];
        var clip = source.Clip!;
        float near = AudioSource.SilentDistance / 2;
        int kind = clip.Data.IsVoice ? 3 : DistanceSquared(Pool[voice].Position) >= near * near ? 0 : clip.Seconds > SecondsOfBlast ? 2 : 1;
        return kind + 1 - source.Time / clip.Seconds;
    }

    /// <summary>Reserves a free voice until its owner clears <see cref="Locked"/>, or all are stopped.</summary>
    /// <param name="cuts">If all are busy, hands out one that plays; that one stays unlocked.</param>
    /// <returns>The voice, or -1.</returns>
    public int Reserve(bool cuts = false)
    {
        for (int i = 0; i < Count; i++)
        {
            if (!IsFree(i)) continue;
            Locked[i] = true;
            return i;
        }
        for (int i = Count - 1; i >= 0 && cuts; i--)
        {
            if (!Locked[i] && sources[i].Time > 0) return i;
        }
        return -1;
    }

    public int CountFree()
    {
        int free = 0;
        for (int i = 0; i < Count; i++)
        {
            if (IsFree(i)) free++;
        }
        return free;
    }

    /// <summary>Silences a voice; a reserved one stays reserved.</summary>
    public void Stop(int voice)
    {
        if (voice < 0) return;
        sources[voice].Stop();
        sources[voice].Loop = false;
        sources[voice].Volume = 0;
    }

    /// <summary>Silences all, and takes them back from whoever has forgotten to give one back.</summary>
    public void StopAll()
    {
        for (int i = 0; i < Count; i++)
        {
            Stop(i);
            Locked[i] = false;
        }
    }

    public void Pause(bool isPaused)
    {
        for (int i = 0; i < Count; i++)
        {
            if (isPaused)
            {
                wasPlaying[i] = sources[i].IsPlaying;
                sources[i].Pause();
            }
            else if (wasPlaying[i])
            {
                sources[i].UnPause();
            }
        }
    }

    private bool IsFree(int voice) => !Locked[voice] && !sources[voice].IsPlaying;

    private bool IsWithinHearing(Vector3 place) => Ear.InverseTransformPoint(place).Z < Farthest;
}
