/*
 * Renders one layer of a sound effect by adding samples to a signal that may already hold others.
 * Add builds the envelope and the panned target, then passes them to the generator for the layer's
 * kind. Tone and noise refresh their slow values, such as pitch and filter, every eighth sample
 * and run the oscillators and filters on each one. For loops, steady frequencies are rounded so
 * that a whole number of cycles fits; the caller passes a longer target and blends the surplus
 * into the start.
 */
namespace Tarvik.Content;

/// <summary>The four generators that sound effects are stacked from.</summary>
public static class EffectGenerators
{
    /// <summary>
    /// Here at counts samples and must not be negative, while loop is in seconds, with 0 for a
    /// sound that ends. A start beyond the end of the target adds nothing.
    /// </summary>
    public static void Add(EffectLayer layer, Signal target, int at, float pitch, float loop, uint seed)
    {
        int room = target.Length - at;
        if (room <= 0) return;
        var placed = new Placed(target, at, layer.Options.Number("pan", 0));
        var envelope = new Envelope(layer.Options, loop);
        // A loop fills the whole target. Other sounds stop when the envelope has died away: the
        // default of 0.001, 0 and 0.2 seconds gives 12,529 samples at 48 kHz.
        int length = loop > 0 ? room : Math.Min(room, envelope.Length);
        switch (layer.Kind)
        {
            case LayerKind.Tone:
                AddTone(layer.Options, placed, envelope, length, pitch, loop, seed);
                break;
            case LayerKind.Noise:
                AddNoise(layer.Options, placed, envelope, length, pitch, seed);
                break;
            case LayerKind.Metal:
                AddMetal(layer.Options, placed, envelope, length, pitch, seed);
                break;
            case LayerKind.Crackle:
                // Crackle gets the whole room, as its grains are scattered in time and the
                // envelope only makes late ones quieter.
                AddCrackle(layer.Options, placed, envelope, room, pitch, seed);
                break;
        }
    }

    /// <summary>
    /// An oscillator with gliding pitch; a second one slightly off its pitch, frequency modulation and a filter if asked for.
    /// </summary>
    private static void AddTone(Options options, Placed target, Envelope envelope, int length, float pitch, float loop, uint seed)
    {
        var hertz = options.Curve("f", "440");
        float[] modulation = options.Numbers("fm", 0, 1);
        // Without a third number the modulation practically keeps its depth.
        float modulationFade = modulation.Length > 2 ? modulation[2] : 1e9f;
        float[] vibrato = options.Numbers("vib", 0, 0);
        float[] wild = options.Numbers("wild", 0, 30);
        float detune = options.Number("det", 0);
        float width = options.Number("pw", 0.5f);
        var wave = options.Text("wave", "sine") switch
        {
            "saw" => Wave.Saw,
            "pulse" => Wave.Pulse,
            "tri" => Wave.Triangle,
            "sine" => Wave.Sine,
            var other => throw new FormatException($"Unknown wave \"{other}\"."),
        };
        var filter = new Sweep(options);
        var first = new Oscillator(loop > 0 ? 0.23f : 0);
        var second = new Oscillator(0.3f);
        var modulator = new Oscillator(0);
        var random = new Noise(seed);
        float step = 0;
        float secondStep = 0;
        float depth = 0;
        float wander = 0;
        float wanderTo = 0;
        int nextWander = 0;
        for (int i = 0; i < length; i++)
        {
            float time = (float)i / Signal.Rate;
            if ((i & 7) == 0)
            {
                // wild=depth,hertz: the pitch stumbles at random, as in a throat or a failing engine
                if (i >= nextWander)
                {
                    wanderTo = random.Next();
                    // The next target comes after 0.6 to 1.4 periods: at 30 Hz and 48 kHz, a Unit
                    // of 0 gives 960 samples and 1 gives 2240.
                    nextWander = i + (int)(Signal.Rate / wild[1] * (0.6f + 0.8f * random.Unit()));
                }
                // Glides to the target instead of jumping, covering about 95 percent of the way in
                // one period. The limit of 1 prevents overshoot at high rates.
                wander += (wanderTo - wander) * Math.Min(1, wild[1] * 8 * 3 / Signal.Rate);
                float frequency = hertz.At(time) * pitch;
                // A steady 440.3 Hz in a loop of 2 seconds becomes 881 cycles, or 440.5 Hz, so
                // that the end meets the start. A gliding pitch is left as written.
                if (loop > 0 && hertz.IsFlat) frequency = WholeCycles(frequency, loop);
                float bend = 1 + vibrato[1] * Oscillator.FastSine(WholeCycles(vibrato[0], loop) * time) + wild[0] * wander;
                step = frequency * bend / Signal.Rate;
                // The second oscillator is rounded on its own, so the beating between the two also
                // fits the loop.
                secondStep = loop > 0 ? WholeCycles(frequency * (1 + detune), loop) * bend / Signal.Rate : step * (1 + detune);
                // The depth is written in radians, and dividing by 2 pi turns it into cycles.
                depth = modulation[0] * MathF.Exp(-time / modulationFade) / (2 * MathF.PI);
                // The pitch factor already moves the oscillators, so a tone's filter stays where
                // it is written. Noise has only its filter to move.
                filter.Move(time, 1);
            }
            // Frequency modulation replaces the chosen wave of the first oscillator with a sine.
            float value = modulation[0] > 0
                ? first.Sine(step, modulator.Sine(modulation[1] * step) * depth)
                : first.Next(wave, step, width);
            // the second one is softer, or the pair would cancel itself out at times
            if (detune > 0) value = 0.75f * value + 0.34f * second.Next(wave, secondStep, width);
            target.Add(i, filter.Run(value) * envelope.At(time));
        }
    }

    private static void AddNoise(Options options, Placed target, Envelope envelope, int length, float pitch, uint seed)
    {
        var random = new Noise(seed);
        var left = new Sweep(options);
        var right = new Sweep(options);
        float width = options.Number("wide", 0);
        bool brown = options.Has("brown");
        float drift = 0;
        for (int i = 0; i < length; i++)
        {
            float time = (float)i / Signal.Rate;
            if ((i & 7) == 0)
            {
                left.Move(time, pitch);
                if (width > 0) right.Move(time, pitch);
            }
            float value = random.Next();
            // The leak of 0.985 keeps the sum from drifting off, and 0.17 keeps its level close to
            // that of the white noise.
            if (brown) value = drift = drift * 0.985f + value * 0.17f;
            float gain = envelope.At(time);
            float heard = left.Run(value) * gain;
            // The right side blends in fresh noise: at width 0 both sides are alike, at 1 they are
            // independent.
            if (width > 0) target.Add(i, heard, right.Run(Scales.Mix(value, random.Next(), width)) * gain);
            else target.Add(i, heard);
        }
    }

    /// <summary>A struck plate: unrelated tones, of which the high ones die first.</summary>
    private static void AddMetal(Options options, Placed target, Envelope envelope, int length, float pitch, uint seed)
    {
        var random = new Noise(seed);
        float lowest = options.Number("f", 400) * pitch;
        float bright = options.Number("bright", 0.7f);
        int count = (int)options.Number("n", 14);
        for (int k = 0; k < count; k++)
        {
            // With a lowest tone of 400 Hz the next ones lie near 692, 1072 and 1540 Hz, before
            // each is shifted a little at random.
            float hertz = lowest * (1 + 0.62f * k + 0.11f * k * k) * (1 + 0.05f * random.Next());
            if (hertz > 17000) return;
            // Tone k dies 1 + 0.22 k times as fast as the lowest, so k = 5 takes less than half
            // the time. The envelope's At is not used here, only its Fade.
            float fade = MathF.Exp(-6.9f * (1 + k * 0.22f) / envelope.Fade / Signal.Rate);
            float gain = MathF.Pow(bright, k) * (0.6f + 0.4f * random.Unit()) * 0.4f;
            var tone = new Oscillator(random.Unit());
            // The first 20 samples rise from 0, as a sudden start would click.
            for (int i = 0; i < length && gain > 1e-4f; i++, gain *= fade)
                target.Add(i, tone.Sine(hertz / Signal.Rate) * gain * Math.Min(1, i / 20f));
        }
    }

    /// <summary>Sparks or falling rubble: short grains at random moments.</summary>
    private static void AddCrackle(Options options, Placed target, Envelope envelope, int length, float pitch, uint seed)
    {
        var random = new Noise(seed);
        var rate = options.Curve("rate", "60");
        float[] range = options.Numbers("f", 800, 4000);
        float width = options.Number("wide", 0);
        float end = (float)length / Signal.Rate;
        for (float time = 0; ;)
        {
            // Gaps are random with a mean of about 1 / rate seconds. The factor 0.999 keeps the
            // logarithm away from 0, and the floor of 0.5 keeps a rate of 0 from dividing by zero.
            time -= MathF.Log(1 - random.Unit() * 0.999f) / Math.Max(0.5f, rate.At(time));
            if (time >= end) return;
            // Gliding in equal ratios spreads grains evenly over the octaves: halfway from 800 to
            // 4000 is 1789 Hz.
            var grain = new StateFilter(Scales.Glide(range[0], range[1], random.Unit()) * pitch, 3);
            float gain = (0.2f + random.Unit()) * envelope.At(time) * 2;
            float seconds = 0.002f + 0.012f * random.Unit();
            float fade = MathF.Exp(-1 / (seconds * Signal.Rate));
            float side = random.Next() * width;
            int from = (int)(time * Signal.Rate);
            // After seven time constants a grain is down to a thousandth. The limit keeps it
            // inside the target.
            int to = Math.Min(length, from + (int)(seconds * 7 * Signal.Rate));
            for (int i = from; i < to; i++, gain *= fade)
            {
                // Only the first 60 samples feed noise in; after that the resonant filter rings on
                // by itself.
                grain.Run(i - from < 60 ? random.Next() * 6 : 0);
                target.Add(i, grain.Band * gain * (1 - side), grain.Band * gain * (1 + side));
            }
        }
    }

    /// <summary>In a loop, the nearest frequency that fits in a whole number of times.</summary>
    private static float WholeCycles(float hertz, float loop) =>
        loop > 0 && hertz > 0 ? Math.Max(1, MathF.Round(hertz * loop)) / loop : hertz;

    /// <summary>Rise, hold and fall of a layer, in seconds, and a regular trembling on top.</summary>
    private readonly struct Envelope
    {
        private readonly float rise, hold, trembleRate, trembleStart, trembleDepth, trembleSharpness;

        public float Fade { get; }

        public Envelope(Options options, float loop)
        {
            // Three numbers are rise, hold and fall, two are rise and fall. A loop without any is
            // held throughout at full level.
            float[] times = options.Numbers("env", loop > 0 ? [0, 1e9f, 1] : [0.001f, 0, 0.2f]);
            rise = times[0];
            hold = times.Length > 2 ? times[1] : 0;
            Fade = times[^1];
            float[] tremble = options.Numbers("am", 0, 0);
            trembleRate = WholeCycles(tremble[0], loop);
            // a sound begins with a beat, a loop between two of them
            trembleStart = loop > 0 ? -0.25f : 0.25f;
            trembleDepth = tremble[1];
            trembleSharpness = tremble.Length > 2 ? tremble[2] : 1;
        }

        /// <summary>Samples until it can no longer be heard.</summary>
        public int Length => (int)Math.Min((rise + hold + Fade * 1.3f) * Signal.Rate, 1e9f) + 1;

        public float At(float time)
        {
            // The factor 6.9 makes Fade the time in which the level falls to a thousandth, or 60
            // dB. A rise of 0 never reaches the division.
            float gain = time < rise ? time / rise : time < rise + hold ? 1 : MathF.Exp(-6.9f * (time - rise - hold) / Fade);
            if (trembleDepth <= 0) return gain;
            float beat = 0.5f + 0.5f * Oscillator.FastSine(trembleRate * time + trembleStart);
            // A sharpness above 1 narrows the beats. The base is kept from going negative, which
            // would give NaN.
            if (trembleSharpness != 1) beat = MathF.Pow(Math.Max(beat, 0), trembleSharpness);
            return gain * (1 - trembleDepth * (1 - beat));
        }
    }

    /// <summary>A low, band or high pass whose frequency follows a curve.</summary>
    private struct Sweep
    {
        private readonly Curve? hertz;
        private readonly char kind;
        private readonly float resonance;
        private readonly float level;
        private StateFilter filter;

        public Sweep(Options options)
        {
            // One filter per layer: bp wins over hp, and hp over lp. With none of them hertz stays
            // null and Run returns its input unchanged.
            string name = options.Has("bp") ? "bp" : options.Has("hp") ? "hp" : "lp";
            kind = name[0];
            hertz = options.Has(name) ? options.Curve(name, "") : null;
            resonance = options.Number("q", 0.8f);
            level = kind == 'b' ? MathF.Sqrt(resonance) : 1;
            // The 20000 is only a start value; the generators call Move at sample 0, before the
            // first Run.
            filter = new StateFilter(20000, resonance);
        }

        public void Move(float time, float pitch)
        {
            if (hertz != null) filter.Set(hertz.At(time) * pitch, resonance);
        }

        public float Run(float x)
        {
            if (hertz == null) return x;
            filter.Run(x);
            return level * (kind == 'b' ? filter.Band : kind == 'h' ? filter.High : filter.Low);
        }
    }

    /// <summary>Where a layer's samples go: from one moment on, to one side or the middle.</summary>
    private readonly struct Placed(Signal target, int at, float pan)
    {
        /// <summary>
        /// The squares of both gains add up to 2 for any pan from -1 to 1, so a layer keeps its
        /// power wherever it sits; beyond that range a root is NaN.
        /// </summary>
        private readonly float left = MathF.Sqrt(1 - pan), right = MathF.Sqrt(1 + pan);

        public void Add(int i, float value) => Add(i, value, value);

        public void Add(int i, float valueLeft, float valueRight)
        {
            // Adds rather than sets, so that repeats, grains and metal tones pile up.
            target.Left[at + i] += valueLeft * left;
            target.Right[at + i] += valueRight * right;
        }
    }
}
