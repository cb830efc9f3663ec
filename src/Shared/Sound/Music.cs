using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// One track at a time. A change fades the old track out by one unit of volume a second, then starts the new one. What is
/// heard always strives for the track's own loudness times the player's option, or for less of it while it is ducked.
/// </summary>
/// <param name="tracks">By their numbers; number 0 is silence.</param>
/// <param name="option">The player's volume.</param>
public sealed class Music(AudioSource source, Music.Track[] tracks, Func<float> option)
{
    /// <summary>What is left of the music while something else is to be heard.</summary>
    private const float Ducked = 0.3f;

    /// <param name="Loudness">Before the player's option.</param>
    public readonly record struct Track(AudioClip? Clip, bool Loops, float Loudness = 1);

    /// <summary>Seconds into each track at which it was left.</summary>
    private readonly float[] leftAt = new float[tracks.Length];

    private bool isChanging;
    private bool goesOn;
    private bool isDucked;
    private bool isPaused;
    private float loudness;

    /// <summary>The track asked for; during a change it isn't heard yet.</summary>
    public int Current { get; private set; }

    public AudioSource Source => source;

    /// <summary>Also during a change, when nothing may be heard for a moment.</summary>
    public bool IsPlaying => isChanging || source.IsPlaying;

    private float FullVolume => loudness * option() * (isDucked ? Ducked : 1);

    /// <param name="goesOn">From where the track was left, and fading in.</param>
    public void Play(int track, bool goesOn)
    {
        if (track == Current) return;
        // During a change the old track is still heard, and has been noted.
        if (!isChanging && source.IsPlaying) leftAt[Current] = source.Time;
        Current = track;
        this.goesOn = goesOn;
        isChanging = true;
        isDucked = false;
    }

    /// <summary>Gives a track another clip, from its next start on.</summary>
    public void Arrange(int track, AudioClip clip) => tracks[track] = tracks[track] with { Clip = clip };

    /// <summary>Silence at once.</summary>
    public void Stop()
    {
        Current = 0;
        loudness = 0;
        isChanging = isDucked = isPaused = false;
        source.Volume = 0;
        source.Stop();
    }

    /// <summary>Makes room for something else, or comes back.</summary>
    public void Duck(bool isDucked) => this.isDucked = isDucked;

    /// <summary>Follows the player's option at once.</summary>
    public void UpdateVolume()
    {
        if (!isChanging) source.Volume = FullVolume;
    }

    public void Pause(bool isPaused)
    {
        this.isPaused = isPaused;
        if (isPaused) source.Pause();
        else source.UnPause();
    }

    /// <param name="seconds">Real ones: slow motion doesn't slow the fades.</param>
    public void Step(float seconds)
    {
        // A paused source isn't playing, and would pass for one that has faded out.
        if (isPaused) return;
        if (!isChanging)
        {
            float change = FullVolume - source.Volume;
            source.Volume += Math.Clamp(change, -seconds, seconds);
            return;
        }
        float faded = source.Volume - seconds;
        if (faded > 0 && source.IsPlaying)
        {
            source.Volume = faded;
            return;
        }
        isChanging = false;
        source.Stop();
        (source.Clip, source.Loop, loudness) = tracks[Current];
        if (source.Clip == null) return;
        source.Volume = goesOn ? 0 : loudness * option();
        source.Play();
        if (goesOn) source.Time = leftAt[Current];
    }
}
