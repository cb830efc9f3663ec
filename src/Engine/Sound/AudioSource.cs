namespace Tarvik.Engine;

/// <summary>
/// Plays one clip at a time. Its own clock says how far it is, so that "is it playing" is answered alike with sound,
/// at volume 0 and without any sound device.
/// </summary>
public sealed class AudioSource : Component
{
    internal static readonly List<AudioSource> All = new(512);
    private static int lastNumber;
    private bool started;
    private bool paused;
    private double frame;

    public const float SlowestPitch = 0.09f;
    public const float FastestPitch = 4;

    /// <summary>Beyond this distance in the world nothing is heard; each game sets its own.</summary>
    public static float SilentDistance { get; set; } = 2500;

    /// <summary>Up to this distance sounds are at full volume.</summary>
    public const float FullVolumeDistance = 100;

    /// <summary>Everything, for the option that mutes the machine.</summary>
    public static float MasterVolume { get; set; } = 1;

    public AudioClip? Clip { get; set; }

    /// <summary>0 to 1; more is cut off.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Speed, 0.09 to 4. A change never restarts the clip.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>It starts whenever its object is switched on, such as an engine's hum.</summary>
    public bool PlaysWhenOn { get; set; }

    /// <summary>1 stands at its object's place, 0 is heard as it is.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>A paused source is not playing.</summary>
    public bool IsPlaying => started && !paused;

    public bool IsPaused => started && paused;

    /// <summary>Seconds into the clip at its normal speed.</summary>
    public float Time
    {
        get => Clip == null ? 0 : (float)(frame / Clip.SampleRate);
        set
        {
            frame = Clip == null ? 0 : Math.Clamp(value * Clip.SampleRate, 0, Clip.Data.Frames);
            Restarts++;
        }
    }

    /// <summary>Counts every start and jump, for the output to follow.</summary>
    internal int Restarts { get; private set; }

    /// <summary>Counts how often it was stopped or paused before the clip had ended.</summary>
    internal int Cuts { get; private set; }

    /// <summary>Tells it apart from all others.</summary>
    internal int Number { get; } = ++lastNumber;

    internal int Frame => (int)frame;

    /// <summary>From the beginning, whatever it played before.</summary>
    public void Play()
    {
        started = Clip != null;
        paused = false;
        frame = 0;
        Restarts++;
    }

    public void Stop()
    {
        if (started) Cuts++;
        End();
    }

    /// <summary>Keeps the place in the clip.</summary>
    public void Pause()
    {
        if (IsPlaying) Cuts++;
        paused = started;
    }

    public void UnPause()
    {
        if (paused) Restarts++;
        paused = false;
    }

    protected internal override void Awake() => All.Add(this);

    protected internal override void OnEnable()
    {
        if (PlaysWhenOn) Play();
    }

    /// <summary>Nothing sounds that isn't there.</summary>
    protected internal override void OnDisable() => Stop();

    protected internal override void OnDestroy()
    {
        Stop();
        All.Remove(this);
    }

    internal static void StepAll()
    {
        for (int i = 0; i < All.Count; i++) All[i].Advance();
    }

    private void Advance()
    {
        if (!IsPlaying || Clip == null) return;
        frame += Clip.SampleRate * (double)Math.Clamp(Pitch, SlowestPitch, FastestPitch) * Clock.StepSeconds;
        if (frame < Clip.Data.Frames) return;
        if (Loop) frame %= Math.Max(1, Clip.Data.Frames);
        else End();
    }

    private void End()
    {
        started = false;
        paused = false;
        frame = 0;
    }
}
