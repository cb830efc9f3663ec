using Tarvik.Engine;

namespace Tarvik;

/// <summary>What a place sounds like by itself: a bed under everything else, with another one where the path leads into caves, tunnels and tubes.</summary>
public sealed class PlaceSound : Component
{
    private const float SecondsOfFade = 1.5f;

    private AudioSource[] sources = [];
    private float[] levels = [];

    /// <summary>A clip and its part of the path, in thousandths.</summary>
    public readonly record struct Bed(string Clip, int From = 0, int To = int.MaxValue, bool HurriesAlong = false);

    public Bed[] Beds = [];

    protected override void Awake()
    {
        levels = new float[Beds.Length];
        sources = Array.ConvertAll(Beds, bed => Object.AddComponent(new AudioSource { Clip = Assets.Sound(bed.Clip), Loop = true, Volume = 0 }));
    }

    protected override void Step()
    {
        int here = 0;
        for (int i = 1; i < Beds.Length; i++)
        {
            if (GameController.Heros_Progression >= Beds[i].From && GameController.Heros_Progression <= Beds[i].To) here = i;
        }
        bool holds = PauseScript.PauseStatus > 0;
        for (int i = 0; i < Beds.Length; i++)
        {
            var source = sources[i];
            levels[i] = Math.Clamp(levels[i] + (i == here ? 1 : -1) * Clock.DeltaTime / SecondsOfFade, 0, 1);
            source.Volume = holds ? 0 : levels[i] * GameController.DataOption.SfxVolume;
            if (Beds[i].HurriesAlong) source.Pitch = 0.6f + 0.5f * Math.Clamp((GameController.TheHeroScript?.Speed.Z ?? 0) / 250, 0, 2);
            if (levels[i] > 0 && !source.IsPlaying) source.Play();
            if (levels[i] <= 0 && source.IsPlaying) source.Stop();
        }
    }
}
