using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Lets all players of a song play, sets each to its place in the mix, and masters the whole.</summary>
public sealed class SongMixer
{
    /// <summary>Level of each role in LU below the common reference. One table for all songs keeps them alike.</summary>
    private static readonly Dictionary<string, float> Levels = new()
    {
        ["lead"] = -5.8f, ["brass"] = -7.8f, ["bell"] = -11.5f, ["harmony"] = -13,
        ["bass"] = -8.5f, ["kick"] = -8.5f, ["softkick"] = -10, ["snare"] = -10, ["deepsnare"] = -10, ["taiko"] = -10,
        ["guitar"] = -11.5f, ["stab"] = -13, ["arp"] = -15, ["pad"] = -15.5f, ["strings"] = -14, ["choir"] = -14, ["organ"] = -14,
        ["tom"] = -13, ["clap"] = -15, ["hand"] = -16, ["rim"] = -17,
        ["hat"] = -20, ["ohat"] = -21, ["ride"] = -21, ["crash"] = -17, ["shaker"] = -23, ["tamb"] = -22,
        ["riser"] = -15, ["swell"] = -16, ["boom"] = -12,
    };

    private const float Reference = -20;
    private const int BitsPerSecond = 128_000;

    private readonly Song song;
    private readonly float[] ducking;

    /// <summary>
    /// A loop is worked on with some seconds of its own end before it and a little of its start after it. What
    /// rings, swells or looks ahead then finds what it will find in the game, and the cut-out middle has no seam.
    /// </summary>
    private readonly int before, body, after;

    private SongMixer(Song song)
    {
        this.song = song;
        body = song.SampleAt(song.Bars * song.Steps);
        before = song.Loops ? Math.Min(body, 4 * Signal.Rate) : 0;
        after = song.Loops ? Signal.Rate / 10 : (int)(song.Tail * Signal.Rate);
        ducking = Ducking();
    }

    /// <summary>The finished clip, as the game plays it.</summary>
    public static SoundData Make(string file)
    {
        Desks.Wait();
        try
        {
            return MakeAlone(file);
        }
        finally
        {
            Desks.Release();
        }
    }

    /// <summary>Each takes some hundred megabytes.</summary>
    private static readonly SemaphoreSlim Desks = new(3);

    private static SoundData MakeAlone(string file)
    {
        var song = SongReader.Read(Resources.Text(file), Resources.Text);
        var music = Render(song);
        music.Scale(Scales.Gain(HouseLevels.MusicGain));
        GC.Collect(); // some hundred megabytes have just been left, and other songs are being rendered beside this one
        return SoundPacker.Opus(song.Loops, BitsPerSecond, music.Left, music.Right);
    }

    /// <summary>The finished piece.</summary>
    private static Signal Render(Song song) => new SongMixer(song).Render();

    /// <summary>
    /// What groups of players bring into the mix, before room and master, as one channel each: for those who check a piece.
    /// </summary>
    /// <param name="groupOf">Which of the results a part belongs to.</param>
    public static float[][] PlayGroups(Song song, int groups, Func<SongPart, int> groupOf)
    {
        var mixer = new SongMixer(song);
        float[][] played = [.. Enumerable.Range(0, groups).Select(_ => new float[mixer.body])];
        mixer.PlayParts((part, track) => track.AddTo(played[groupOf(part)], mixer.before));
        return played;
    }

    private Signal Render()
    {
        var mix = new Signal(before + body + after);
        var toRoom = new Signal(mix.Length);
        var toEcho = new Signal(mix.Length);
        PlayParts((part, track) =>
        {
            track.MixInto(mix);
            if (part.Options.Has("rev")) track.MixInto(toRoom, Scales.Gain(part.Options.Number("rev", 0)));
            if (part.Options.Has("dly")) track.MixInto(toEcho, Scales.Gain(part.Options.Number("dly", 0)));
        });
        Reverb.Add(toRoom, mix, 1, 1.6f, 5200);
        Echo.Add(toEcho, mix, 1, (float)(song.StepSeconds * song.BeatSteps * 3 / 4), 0.42f);
        Mastering.Join(mix);
        Shape(mix);
        Mastering.Finish(mix, song.LoudnessTarget);
        if (song.Loops) return mix.Slice(before, body);
        FadeOut(mix);
        return mix;
    }

    /// <summary>One after another, on a track that they share.</summary>
    private void PlayParts(Action<SongPart, Track> hear)
    {
        var track = new Track(before + body + after);
        foreach (var part in song.Parts)
        {
            track.Clear();
            PlayPart(part, track);
            Finish(part, track);
            hear(part, track);
        }
    }

    /// <summary>Gives each section its own level. It comes last, or the compressor would even out what the form has built.</summary>
    private void Shape(Signal mix)
    {
        const int Block = 64;
        const float SecondsToFollow = 0.04f;
        var levels = new float[body / Block + 1];
        int bar = 0;
        foreach (var section in song.Order)
        {
            int from = song.SampleAt(bar * song.Steps) / Block;
            bar += section.Chords.Count;
            int to = Math.Min(levels.Length, song.SampleAt(bar * song.Steps) / Block + 1);
            for (int i = from; i < to; i++)
                levels[i] = Scales.Gain(Scales.Mix(section.Level.From, section.Level.To, (float)(i - from) / (to - from)));
        }
        float gain = song.Loops ? levels[^1] : levels[0];
        for (int i = 0; i < mix.Length; i++)
        {
            int place = i - before;
            if (song.Loops) place = (place + body) % body;
            float wanted = levels[Math.Min(place / Block, levels.Length - 1)];
            gain += (wanted - gain) / (SecondsToFollow * Signal.Rate);
            mix.Left[i] *= gain;
            mix.Right[i] *= gain;
        }
    }

    private void PlayPart(SongPart part, Track track)
    {
        var takes = new Dictionary<(int Length, int Pitch, int From, int Strength, int Take), Signal>();
        var patch = part.IsDrum ? null : Patches.Get(part.Options.Text("patch", "lead"));
        string drum = part.Options.Text("drum", "");
        float tune = Drums.Tune(drum, part.Options.Number("tune", 1), song.Key);
        float swing = part.Options.Number("swing", 0);
        float loose = part.Options.Number("loose", 0) * Signal.Rate / 2000;
        float barSeconds = (float)(song.StepSeconds * song.Steps);
        var random = new Noise((uint)part.Name.Length * 17 + part.Name[^1]);
        int count = 0;
        foreach (var note in Score.NotesOf(song, part))
        {
            double step = (int)note.Step % 2 == 1 ? note.Step + swing : note.Step;
            int at = before + song.SampleAt(step) + (int)((random.Next() + 1) * loose);
            int held = part.IsDrum ? 0 : Math.Max(1, song.SampleAt(note.Length));
            // three takes of each short note, struck on a beat and between beats, are enough to keep repetitions alive
            int strength = (int)MathF.Round(note.Velocity * 5);
            float velocity = strength / 5f;
            var key = (held, note.Pitch, note.From, strength, Take: held < Signal.Rate ? count++ % 3 : 0);
            if (!takes.TryGetValue(key, out var take))
            {
                uint seed = (uint)(key.Take * 101 + note.Pitch * 7 + part.Name[0] + 11);
                take = patch == null
                    ? Drums.Play(drum, velocity, tune, seed, barSeconds)
                    : Instrument.Play(patch, held, note.Pitch, note.From, velocity, seed);
                takes[key] = take;
            }
            float gain = note.Velocity / velocity;
            track.Add(take, gain, at);
            if (!song.Loops) continue;
            track.Add(take, gain, at - body);
            track.Add(take, gain, at + body);
        }
    }

    /// <summary>Amplifier, chorus, level, place and the changes that a section asks for.</summary>
    private void Finish(SongPart part, Track track)
    {
        var options = part.Options;
        var played = track.Signal;
        if (options.Has("amp") || options.Has("drive"))
        {
            bool wide = !part.IsDrum && Patches.Get(options.Text("patch", "lead")).IsWide;
            float peak = Math.Max(played.Peak(), 1e-6f);
            foreach (var (from, to) in track.Stretches())
            {
                Distort(played.Left.AsSpan(from, to - from), options, peak);
                if (wide) Distort(played.Right.AsSpan(from, to - from), options, peak);
                else played.Left.AsSpan(from, to - from).CopyTo(played.Right.AsSpan(from));
            }
        }
        if (options.Has("chorus")) Chorus.Apply(played, 0.6f, 2.2f, options.Number("chorus", 0.5f), body);
        float level = options.Has("lvl") ? options.Number("lvl", 0) : Levels.GetValueOrDefault(part.Role, -14);
        float gain = Scales.Gain(Reference + level - Loudness.Of(played).Whole);
        float duck = options.Number("duck", 0);
        float pan = options.Number("pan", 0);
        float left = gain * MathF.Sqrt(1 - pan);
        float right = gain * MathF.Sqrt(1 + pan);
        foreach (var (from, to) in track.Stretches())
        {
            for (int i = from; i < to; i++)
            {
                float under = 1 - duck * ducking[i];
                played.Left[i] *= left * under;
                played.Right[i] *= right * under;
            }
        }
        int bar = 0;
        foreach (var section in song.Order)
        {
            int from = before + song.SampleAt(bar * song.Steps);
            bar += section.Chords.Count;
            int to = before + song.SampleAt(bar * song.Steps);
            if (part.LineIn(section) is not { } line) continue;
            Automate(played, line.Options, from, to);
            if (!song.Loops) continue;
            Automate(played, line.Options, from - body, to - body);
            Automate(played, line.Options, from + body, to + body);
        }
    }

    /// <summary>A section's <c>vol=a>b</c> in dB and <c>lp=a>b</c> in hertz, from its start to its end.</summary>
    private static void Automate(Signal played, Options options, int from, int to)
    {
        bool volume = options.Has("vol");
        bool filter = options.Has("lp");
        if (!volume && !filter) return;
        float[] decibels = [.. options.Text("vol", "0").Split('>').Select(Options.Parse)];
        float[] hertz = [.. options.Text("lp", "20000").Split('>').Select(Options.Parse)];
        StateFilter left = default, right = default;
        float gain = 1;
        int first = Math.Max(0, from);
        for (int i = first; i < Math.Min(to, played.Length); i++)
        {
            if ((i - first) % 32 == 0)
            {
                float part = (float)(i - from) / (to - from);
                gain = Scales.Gain(Scales.Mix(decibels[0], decibels[^1], part));
                if (filter)
                {
                    left.Set(Scales.Glide(hertz[0], hertz[^1], part), 0.8f);
                    right.Set(Scales.Glide(hertz[0], hertz[^1], part), 0.8f);
                }
            }
            if (filter)
            {
                left.Run(played.Left[i]);
                right.Run(played.Right[i]);
                played.Left[i] = left.Low;
                played.Right[i] = right.Low;
            }
            played.Left[i] *= gain;
            played.Right[i] *= gain;
        }
    }

    /// <summary>
    /// Either a little warmth, or a guitar amplifier: what goes in is thin and full of mids, what comes out passes a loudspeaker.
    /// </summary>
    private static void Distort(Span<float> samples, Options options, float peak)
    {
        if (!options.Has("amp"))
        {
            Distortion.Bend(samples, new SoftClip((1 + 8 * options.Number("drive", 0)) / peak));
            return;
        }
        Equalizer.Apply(samples, Equalizer.LowCut(110), Equalizer.Peak(750, 0.8, 5));
        Distortion.Bend(samples, new SoftClip(options.Number("amp", 4) * 3 / peak, 0.12f));
        Equalizer.Apply(
            samples, Equalizer.LowCut(95, 0.8), Equalizer.Peak(380, 0.9, -3), Equalizer.Peak(2600, 1.1, 4.5), Equalizer.HighCut(4700, 0.8),
            Equalizer.HighCut(6000));
    }

    /// <summary>1 at each kick and back to 0 soon after: parts that give way to it leave it room.</summary>
    private float[] Ducking()
    {
        const int Dip = 140;
        var values = new float[before + body + after];
        var dip = new float[Dip + Signal.Rate * 3 / 10];
        for (int i = 0; i < dip.Length; i++) dip[i] = i < Dip ? (float)i / Dip : MathF.Exp((Dip - i) / (0.085f * Signal.Rate));
        foreach (var part in song.Parts.Where(p => p.Options.Text("drum", "") is "kick" or "softkick"))
        {
            foreach (var note in Score.NotesOf(song, part))
            {
                int at = before + song.SampleAt(note.Step);
                Duck(at);
                if (!song.Loops) continue;
                Duck(at - body);
                Duck(at + body);
            }
        }
        return values;

        void Duck(int at)
        {
            for (int i = Math.Max(0, Dip - at); i < dip.Length && at - Dip + i < values.Length; i++)
                values[at - Dip + i] = Math.Max(values[at - Dip + i], dip[i]);
        }
    }

    private static void FadeOut(Signal mix)
    {
        int fade = Math.Min(mix.Length, (int)(0.6f * Signal.Rate));
        for (int i = 0; i < fade; i++)
        {
            float gain = (float)i / fade * i / fade;
            mix.Left[^(i + 1)] *= gain;
            mix.Right[^(i + 1)] *= gain;
        }
    }
}
