using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What a place sounds like by itself: a bed under everything else, with another one where the path leads into caves, tunnels and tubes.
/// </summary>
public sealed class PlaceSound : Component
{
    private const float SecondsOfFade = 1.5f;

    private AudioSource[] sources = [];
    private float[] levels = [];

    /// <summary>A clip and its part of the path, in thousandths.</summary>
    public readonly record struct Bed(string Clip, int From = 0, int To = int.MaxValue, bool HurriesAlong = false);

    public Bed[] Beds = [];

    /// <summary>How far the robot is on its path, in thousandths.</summary>
    public Func<int> Progression { get; init; } = static () => 0;

    /// <summary>1 at the usual speed.</summary>
    public Func<float> Hurry { get; init; } = static () => 1;

    public required Func<bool> IsPaused { get; init; }

    /// <summary>The player's volume.</summary>
    public required Func<float> Option { get; init; }

    protected override void Awake()
    {
        levels = new float[Beds.Length];
        sources = Array.ConvertAll(
            Beds, bed => Object.AddComponent(new AudioSource { Clip = Assets.Sound(bed.Clip), Loop = true, Volume = 0 }));
    }

    protected override void Step()
    {
        int here = 0;
        int progression = Progression();
        for (int i = 1; i < Beds.Length; i++)
        {
            if (progression >= Beds[i].From && progression <= Beds[i].To) here = i;
        }
        float volume = IsPaused() ? 0 : Option();
        for (int i = 0; i < Beds.Length; i++)
        {
            var source = sources[i];
            levels[i] = Math.Clamp(levels[i] + (i == here ? 1 : -1) * Clock.DeltaTime / SecondsOfFade, 0, 1);
            source.Volume = levels[i] * volume;
            if (Beds[i].HurriesAlong) source.Pitch = 0.6f + 0.5f * Math.Clamp(Hurry(), 0, 2);
            if (levels[i] > 0 && !source.IsPlaying) source.Play();
            if (levels[i] <= 0 && source.IsPlaying) source.Stop();
        }
    }
}
