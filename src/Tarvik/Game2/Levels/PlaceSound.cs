using Tarvik.Engine;

namespace Tarvik;

/// <summary>What a place sounds like by itself: a bed under everything else, with another one where the path leads into caves, tunnels and tubes.</summary>
public sealed class PlaceSound : Component
{
    private const float SecondsOfFade = 1.5f;

    /// <summary>Beds of each level, by its sky. The first is heard wherever no other is.</summary>
    private static readonly (string Sky, Bed[] Beds)[] Places =
    [
        ("SkySphereLevel0", [new("PlaceSpace")]),
        ("SkySphereLevel1", [new("PlaceCity")]),
        ("SkySphereLevel2", [new("PlaceSnow"), new("PlaceHollow", 365, 406), new("PlaceHollow", 733, 781)]),
        ("SkySphereLevel3", [new("PlaceDesert"), new("PlaceHollow", 779, 807)]),
        ("SkySphereLevel4", [new("PlaceLava"), new("PlaceHollow", 290, 334), new("PlaceHollow", 670, 715)]),
        ("SkySphereLevel5", [new("PlaceGlass"), new("PlaceTube", 540, 975, HurriesAlong: true)]),
    ];

    private Bed[] beds = [];
    private AudioSource[] sources = [];
    private float[] levels = [];

    /// <summary>A clip and its part of the path, in thousandths.</summary>
    private readonly record struct Bed(string Clip, int From = 0, int To = int.MaxValue, bool HurriesAlong = false);

    public static void AddTo(SceneObject sky, string template)
    {
        foreach (var (name, beds) in Places)
        {
            if (name == template) sky.AddComponent(new PlaceSound { beds = beds });
        }
    }

    protected override void Awake()
    {
        levels = new float[beds.Length];
        sources = Array.ConvertAll(beds, bed => Object.AddComponent(new AudioSource { Clip = Assets.Sound(bed.Clip), Loop = true, Volume = 0 }));
    }

    protected override void Step()
    {
        int here = 0;
        for (int i = 1; i < beds.Length; i++)
        {
            if (GameController.Heros_Progression >= beds[i].From && GameController.Heros_Progression <= beds[i].To) here = i;
        }
        bool holds = PauseScript.PauseStatus > 0;
        for (int i = 0; i < beds.Length; i++)
        {
            var source = sources[i];
            levels[i] = Math.Clamp(levels[i] + (i == here ? 1 : -1) * Clock.DeltaTime / SecondsOfFade, 0, 1);
            source.Volume = holds ? 0 : levels[i] * GameController.DataOption.SfxVolume;
            if (beds[i].HurriesAlong) source.Pitch = 0.6f + 0.5f * Math.Clamp((GameController.TheHeroScript?.Speed.Z ?? 0) / 250, 0, 2);
            if (levels[i] > 0 && !source.IsPlaying) source.Play();
            if (levels[i] <= 0 && source.IsPlaying) source.Stop();
        }
    }
}
