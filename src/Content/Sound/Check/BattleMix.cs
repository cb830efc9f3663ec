/*
 * Builds half a minute of simulated fight for one of two games, so that loudness and speech can be
 * measured against it. The constructor picks a table, cuts the music and lets Play scatter each
 * table entry over the time with seeded noise, while Add mixes every single sound into place.
 * Music, Effects and Warnings stay apart; WithoutWarnings and Everything sum them, and Behind cuts
 * the same stretch out of all three and lays a voice over it. The seeds are fixed, so that runs
 * can be compared.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>
/// Half a minute of hard fighting as a game mixes it: every sound at its own level and the volume that the code gives it.
/// </summary>
public sealed class BattleMix
{
    public const int Seconds = 30;

    /// <summary>As an autopilot's fight has them.</summary>
    /// <param name="Every">Seconds between two of them.</param>
    private readonly record struct Event(string Clip, float Every, float Volume, float Slowest, float Fastest);

    /// <param name="MusicVolume">By the track and the player's options.</param>
    private sealed record Battle(string Music, float MusicVolume, float EffectVolume, Event[] Fight, Event[] Signs);

    /// <summary>
    /// Play treats each entry by itself, so one clip may stand here twice with its own pace, volume
    /// and speeds. Entries get their seeds by position: inserting one shifts the seeds of those
    /// after it.
    /// </summary>
    private static readonly Battle One = new(
        "MUSIC_boss", 0.8f, 1,
        [
            new("SAMPLE_laser2", 0.22f, 1, 1, 1),
            new("SAMPLE_laser2", 0.9f, 0.6f, 0.76f, 1),
            new("BallBursts", 0.12f, 0.9f, 0.8f, 1.05f),
            new("SAMPLE_explode1", 0.45f, 0.9f, 0.8f, 1.05f),
            new("SAMPLE_explode2", 1.1f, 0.8f, 0.96f, 1.05f),
            new("SAMPLE_missileB", 1.2f, 0.8f, 0.8f, 1),
            new("SAMPLE_impact", 0.7f, 1, 0.93f, 1),
            new("SAMPLE_chocboss", 3.1f, 1, 0.86f, 1.22f),
            new("SAMPLE_glissand", 4, 0.8f, 1, 1),
            new("SAMPLE_esquive", 5, 1, 1, 1),
        ],
        [new("SAMPLE_targtok", 1, 0.5f, 1, 1), new("SAMPLE_missileA", 0.8f, 0.5f, 1, 1), new("SAMPLE_ping", 2, 0.9f, 1, 1)]);

    /// <summary>
    /// EffectVolume scales each entry here as well: SOUND_bullet starts from 0.8 * 0.7 = 0.56
    /// before Play varies it.
    /// </summary>
    private static readonly Battle Two = new(
        "MusicBoss", 1, 0.8f,
        [
            new("SOUND_bullet", 0.3f, 0.7f, 1, 1),
            new("SOUND_bullet_enemy", 0.35f, 0.7f, 1, 1),
            new("BulletBursts", 0.35f, 0.9f, 0.67f, 1.33f),
            new("SOUND_explo", 0.8f, 1, 0.67f, 1.33f),
            new("SOUND_missile", 1.3f, 0.5f, 1, 1.5f),
            new("SOUND_shield_enemy", 0.8f, 0.5f, 1, 1),
            new("SOUND_shield_hero", 2, 0.5f, 1, 1),
            new("SOUND_choc", 2, 0.5f, 0.5f, 1),
            new("SOUND_choc3", 1.5f, 1, 1, 1),
            new("SOUND_laser_shoot", 3, 1, 0.8f, 1),
            new("SOUND_monsterdead", 4, 0.8f, 0.9f, 1.3f),
            new("SOUND_hu1", 2, 0.5f, 0.8f, 0.9f),
        ],
        [new("SOUND_lock", 1, 0.4f, 1, 1), new("SOUND_warningmissile", 1.07f, 0.3f, 1, 1), new("SOUND_go", 4, 1, 1, 1)]);

    private readonly Func<string, Signal> clips;
    private readonly Event[] signs;

    /// <param name="game">1 or 2.</param>
    /// <param name="clips">A finished clip at the game's normal speed and level.</param>
    public BattleMix(int game, Func<string, Signal> clips)
    {
        // Any number but 1 picks the second table.
        var battle = game == 1 ? One : Two;
        this.clips = clips;
        signs = battle.Signs;
        Music = clips(battle.Music).Slice(20 * Signal.Rate, Seconds * Signal.Rate);
        Music.Scale(battle.MusicVolume);
        // Seeds 5 and 50 keep the two calls apart: the longer fight has 12 entries and uses 5 to
        // 16, the signs start at 50.
        Effects = Play(battle.Fight, battle.EffectVolume, 5);
        Warnings = Play(battle.Signs, battle.EffectVolume, 50);
    }

    /// <summary>The small sounds that a player must not miss, and how loud they are.</summary>
    public IEnumerable<(string Clip, float Volume)> Signs => signs.Select(sign => (sign.Clip, sign.Volume));

    public Signal Music { get; }

    public Signal Effects { get; }

    public Signal Warnings { get; }

    public Signal WithoutWarnings()
    {
        // The slice is the target of the mix, so it needs samples of its own; otherwise Music
        // would take in the effects at each call.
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

    /// <summary>A voice in the midst of it, with all else turned down as the engine does.</summary>
    public Signal Behind(string voice, Speech kind, int place)
    {
        float share = SoundData.ShareBehind(kind);
        var speech = clips(voice);
        // Spreads voices over the fight: place 3 asks for sample 23757, wrapped to where the whole
        // voice still fits. The voice has to be shorter than the music, as an equal length would
        // divide by zero, and place * 7919 has to stay within an int.
        int from = place * 7919 % (Music.Length - speech.Length);
        var heard = new Signal(speech.Length);
        heard.Mix(Music.Slice(from, speech.Length), share);
        heard.Mix(Effects.Slice(from, speech.Length), share);
        heard.Mix(Warnings.Slice(from, speech.Length), share);
        heard.Mix(speech);
        return heard;
    }

    private Signal Play(Event[] events, float level, uint seed)
    {
        var played = new Signal(Seconds * Signal.Rate);
        foreach (var (clip, every, volume, slowest, fastest) in events)
        {
            var random = new Noise(seed++);
            var sound = clips(clip);
            // The first start falls within one interval; the next follow after 0.7 to 1.3
            // intervals if Unit runs from 0 to 1, which makes about 250 starts for an interval of
            // 0.12 s. With an interval of 0 the loop would not end.
            for (float time = random.Unit() * every; time < Seconds; time += every * (0.7f + 0.6f * random.Unit()))
            {
                Add(
                    played, sound, time, level * volume * (0.7f + 0.3f * random.Unit()), Scales.Mix(slowest, fastest, random.Unit()),
                    0.5f * random.Next());
            }
        }
        return played;
    }

    private static void Add(Signal target, Signal sound, float time, float volume, float speed, float side)
    {
        var played = sound;
        if (speed != 1)
        {
            // Claiming a higher source rate shortens the sound and raises its pitch: at speed
            // 1.25, one second becomes 0.8 s. Only the left channel is converted, so such a clip
            // is mono before it is panned.
            float[] left = Resampler.Convert(sound.Left, Signal.Rate * speed, Signal.Rate);
            played = Signal.FromMono(left);
        }
        int at = (int)(time * Signal.Rate);
        // Sounds that reach past the end of the target are cut off there.
        for (int i = 0; i < played.Length && at + i < target.Length; i++)
        {
            // A side of 0.5 halves the left channel and leaves the right one whole; -0.5 does the
            // reverse.
            target.Left[at + i] += played.Left[i] * volume * (1 - Math.Max(0, side));
            target.Right[at + i] += played.Right[i] * volume * (1 + Math.Min(0, side));
        }
    }
}
