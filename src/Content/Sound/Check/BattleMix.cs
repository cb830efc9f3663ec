namespace Tarvik.Content;

/// <summary>Half a minute of hard fighting as the game mixes it: every sound at its own level and the volume that the code gives it.</summary>
public sealed class BattleMix
{
    public const int Seconds = 30;

    /// <summary>While somebody speaks, the engine turns down all else by as much.</summary>
    private const float BehindSpeech = -9;

    /// <summary>Clip, seconds between two of them, volume and range of its speed; as an autopilot's fight has them.</summary>
    private static readonly (string Clip, float Every, float Volume, float Slowest, float Fastest)[] Fight =
    [
        ("SAMPLE_laser2", 0.22f, 1, 1, 1),
        ("SAMPLE_laser2", 0.9f, 0.6f, 0.76f, 1),
        ("SAMPLE_explode1", 0.4f, 0.8f, 0.8f, 1.05f),
        ("SAMPLE_explode2", 1.1f, 0.8f, 0.96f, 1.05f),
        ("SAMPLE_missileB", 1.2f, 0.8f, 0.8f, 1),
        ("SAMPLE_impact", 0.7f, 1, 0.93f, 1),
        ("SAMPLE_chocboss", 3.1f, 1, 0.86f, 1.22f),
        ("SAMPLE_glissand", 4, 0.8f, 1, 1),
        ("SAMPLE_esquive", 5, 1, 1, 1),
    ];

    private static readonly (string Clip, float Every, float Volume, float Slowest, float Fastest)[] Signs =
    [
        ("SAMPLE_missileA", 0.8f, 0.5f, 1, 1),
        ("SAMPLE_targtok", 1, 0.5f, 1, 1),
        ("SAMPLE_ping", 2, 0.9f, 1, 1),
    ];

    private readonly Func<string, Signal> clips;

    /// <param name="clips">A finished clip at the game's normal speed and level.</param>
    public BattleMix(Func<string, Signal> clips)
    {
        this.clips = clips;
        var music = clips("MUSIC_boss");
        Music = music.Slice(20 * Signal.Rate, Seconds * Signal.Rate);
        Music.Scale(0.8f); // as the options have it
        Effects = Play(Fight, 5);
        Warnings = Play(Signs, 50);
    }

    public Signal Music { get; }

    public Signal Effects { get; }

    /// <summary>The small sounds that a player must not miss.</summary>
    public Signal Warnings { get; }

    public Signal WithoutWarnings()
    {
        var all = Music.Slice(0, Music.Length);
        all.Mix(Effects);
        return all;
    }

    public Signal Everything()
    {
        var all = WithoutWarnings();
        all.Mix(Warnings);
        return all;
    }

    /// <summary>A voice in the midst of it, with all else turned down.</summary>
    public Signal Behind(string voice, int place)
    {
        var speech = clips(voice);
        int from = place * 7919 % (Music.Length - speech.Length);
        var heard = new Signal(speech.Length);
        heard.Mix(Music.Slice(from, speech.Length), Scales.Gain(BehindSpeech));
        heard.Mix(Effects.Slice(from, speech.Length), Scales.Gain(BehindSpeech));
        heard.Mix(Warnings.Slice(from, speech.Length), Scales.Gain(BehindSpeech));
        heard.Mix(speech);
        return heard;
    }

    private Signal Play((string Clip, float Every, float Volume, float Slowest, float Fastest)[] events, uint seed)
    {
        var played = new Signal(Seconds * Signal.Rate);
        foreach (var (clip, every, volume, slowest, fastest) in events)
        {
            var random = new Noise(seed++);
            var sound = clips(clip);
            for (float time = random.Unit() * every; time < Seconds; time += every * (0.7f + 0.6f * random.Unit()))
                Add(played, sound, time, volume * (0.7f + 0.3f * random.Unit()), Scales.Mix(slowest, fastest, random.Unit()), 0.5f * random.Next());
        }
        return played;
    }

    private static void Add(Signal target, Signal sound, float time, float volume, float speed, float side)
    {
        var played = sound;
        if (speed != 1)
        {
            float[] left = Resampler.Convert(sound.Left, Signal.Rate * speed, Signal.Rate);
            played = Signal.FromMono(left);
        }
        int at = (int)(time * Signal.Rate);
        for (int i = 0; i < played.Length && at + i < target.Length; i++)
        {
            target.Left[at + i] += played.Left[i] * volume * (1 - Math.Max(0, side));
            target.Right[at + i] += played.Right[i] * volume * (1 + Math.Min(0, side));
        }
    }
}
