namespace Tarvik.Engine;

/// <summary>How one player plays one of its clips.</summary>
public sealed class ClipState
{
    internal ClipState(ClipData clip)
    {
        Clip = clip;
        Wrap = clip.Wrap;
    }

    public ClipData Clip { get; }

    public string Name => Clip.Name;

    /// <summary>Seconds at normal speed.</summary>
    public float Length => Clip.Length;

    public WrapMode Wrap { get; set; }

    /// <summary>0 holds the pose; the clip still counts as playing.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Seconds since it started, at normal speed; a looping clip counts on.</summary>
    public float Time { get; set; }

    /// <summary>A clip that was faded out, or one that plays once and has ended, does not play.</summary>
    public bool IsPlaying => IsOn && !IsOver;

    /// <summary>It has a part in the pose.</summary>
    internal bool IsOn { get; private set; }

    /// <summary>Ended while it was faded out: it holds its last pose until it is gone, or the figure would twitch.</summary>
    internal bool IsOver { get; set; }

    /// <summary>Its part in the pose, against those of the other clips and of the pose that stood before.</summary>
    internal float Weight { get; set; }

    /// <summary>How much the weight rises in a second, or falls.</summary>
    internal float Fading { get; set; }

    internal void Start()
    {
        if (!IsPlaying)
        {
            Time = 0;
            Weight = 0;
        }
        IsOn = true;
        IsOver = false;
    }

    internal void Stop()
    {
        IsOn = false;
        IsOver = false;
        Time = 0;
        Weight = 0;
        Fading = 0;
    }

    /// <summary>Where in the clip it is, by its wrap mode.</summary>
    internal float Place
    {
        get
        {
            if (Length <= 0) return 0;
            switch (Wrap)
            {
                case WrapMode.Loop:
                    return Time - MathF.Floor(Time / Length) * Length;
                case WrapMode.PingPong:
                    float there = Time - MathF.Floor(Time / (Length * 2)) * Length * 2;
                    return there > Length ? Length * 2 - there : there;
                default:
                    return Math.Clamp(Time, 0, Length);
            }
        }
    }

    internal bool HasEnded => Wrap == WrapMode.Once && (Speed >= 0 ? Time >= Length : Time <= 0);
}
