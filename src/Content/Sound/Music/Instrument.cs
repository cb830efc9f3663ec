using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>Plays single notes of a patch.</summary>
public static class Instrument
{
    private const int ControlStep = 16;

    /// <param name="length">Samples that the note is held; it rings on after that.</param>
    /// <param name="from">Pitch that it slides in from, negative for none.</param>
    /// <param name="seed">Notes of the same pitch differ a little by it.</param>
    public static Signal Play(Patch patch, int length, float pitch, float from, float velocity, uint seed)
    {
        int total = length + (int)(patch.Release * 5 * Signal.Rate);
        var note = new Signal(total);
        var noise = new Noise(seed);
        var voices = new Voices(patch, noise);
        var plucked = patch.String > 0 ? PluckedString.Play(total, Scales.Hertz(pitch), patch.String, velocity, seed) : null;
        Oscillator sub = new(0), octave = new(noise.Unit()), carrier = new(0), modulator = new(0);
        StateFilter low1 = default, low2 = default;
        StateFilter cut1 = new(Math.Max(20, patch.LowCut), 0.7f), cut2 = cut1;
        StateFilter throat1 = new(Math.Max(20, patch.Formant), 3), throat2 = throat1;
        bool wide = patch.IsWide;
        float gain = 0.3f * Scales.Mix(1, velocity, patch.Touch);
        float attack = patch.Attack * Signal.Rate;
        float decay = MathF.Exp(-1 / (patch.Decay * Signal.Rate));
        float release = MathF.Exp(-1 / (patch.Release * Signal.Rate));
        float envelope = 0;
        float step = 0;
        float depth = 0;
        for (int i = 0; i < total; i++)
        {
            if (i % ControlStep == 0)
            {
                float time = (float)i / Signal.Rate;
                step = Scales.Hertz(pitch + Bend(patch, time, pitch, from)) / Signal.Rate;
                voices.Tune(step);
                float open = patch.OpenRest + (1 - patch.OpenRest) * MathF.Exp(-time / patch.OpenFall);
                float hertz = patch.Cut * MathF.Pow(2, patch.Open * open * Scales.Mix(0.75f, 1, velocity) + patch.Follow * (pitch - 60) / 12);
                low1.Set(hertz, patch.Resonance);
                if (wide) low2.Set(hertz, patch.Resonance);
                depth = patch.Fm * velocity * (patch.FmRest + (1 - patch.FmRest) * MathF.Exp(-time / patch.FmFall)) / (2 * MathF.PI);
            }
            if (i >= length) envelope *= release;
            else if (i < attack) envelope = i / attack;
            else envelope = patch.Sustain + (envelope - patch.Sustain) * decay;

            float left, right;
            if (plucked != null) left = right = plucked[i];
            else if (patch.Fm > 0) left = right = 0.75f * carrier.Sine(step, depth * modulator.Sine(step * patch.FmRatio));
            else (left, right) = voices.Next();
            float both = 0;
            if (patch.Octave > 0) both += patch.Octave * octave.Saw(2 * step);
            if (patch.Breath > 0) both += patch.Breath * noise.Next();
            left = Filter(patch, left + both, ref low1, ref cut1, ref throat1);
            right = wide ? Filter(patch, right + both, ref low2, ref cut2, ref throat2) : left;
            float deep = patch.Sub > 0 ? 1.3f * patch.Sub * sub.Sine(step) : 0;
            note.Left[i] = (left + deep) * envelope * gain;
            note.Right[i] = (right + deep) * envelope * gain;
        }
        return note;
    }

    private static float Filter(Patch patch, float x, ref StateFilter low, ref StateFilter cut, ref StateFilter throat)
    {
        low.Run(x);
        float y = low.Low;
        if (patch.FormantLevel > 0)
        {
            throat.Run(x);
            y += patch.FormantLevel * throat.Band;
        }
        if (patch.LowCut <= 0) return y;
        cut.Run(y);
        return cut.High;
    }

    /// <summary>Half tones that a note is off its pitch at a moment: slide, scoop and vibrato.</summary>
    private static float Bend(Patch patch, float time, float pitch, float from)
    {
        float bend = 0;
        if (patch.Glide > 0 && from >= 0) bend += (from - pitch) * MathF.Exp(-time / patch.Glide);
        if (patch.Scoop != 0) bend += patch.Scoop * MathF.Exp(-time / 0.03f);
        float shaken = time - patch.VibratoDelay;
        if (patch.Vibrato > 0 && shaken > 0) bend += patch.Vibrato / 100 * Math.Min(1, shaken * 5) * Oscillator.FastSine(patch.VibratoHertz * shaken);
        return bend;
    }

    /// <summary>Up to eight detuned oscillators, computed side by side; corners are rounded as in <see cref="Oscillator"/>.</summary>
    private struct Voices
    {
        private readonly Wave wave;
        private readonly Vector256<float> ratios, toLeft, toRight;
        private readonly float pulse;
        private Vector256<float> phases, steps;

        public Voices(Patch patch, Noise noise)
        {
            wave = patch.Wave;
            pulse = patch.Pulse;
            Span<float> ratio = stackalloc float[8];
            Span<float> left = stackalloc float[8];
            Span<float> right = stackalloc float[8];
            Span<float> phase = stackalloc float[8];
            int count = patch.Voices;
            for (int k = 0; k < count; k++)
            {
                float place = count == 1 ? 0 : 2f * k / (count - 1) - 1;
                float side = (k % 2 == 0 ? place : -place) * patch.Width;
                ratio[k] = MathF.Pow(2, place * patch.Detune / 1200);
                left[k] = MathF.Sqrt((1 - side) / count);
                right[k] = MathF.Sqrt((1 + side) / count);
                phase[k] = noise.Unit();
            }
            ratios = Vector256.Create<float>(ratio);
            toLeft = Vector256.Create<float>(left);
            toRight = Vector256.Create<float>(right);
            phases = Vector256.Create<float>(phase);
        }

        public void Tune(float step) => steps = ratios * step;

        public (float Left, float Right) Next()
        {
            var value = wave switch
            {
                Wave.Saw => Saw(phases),
                Wave.Pulse => Saw(Wrap(phases + Vector256.Create(1 - pulse))) - Saw(phases),
                Wave.Triangle => Vector256.Abs(phases - Vector256.Create(0.5f)) * 4 - Vector256<float>.One,
                _ => Sine(phases),
            };
            phases = Wrap(phases + steps);
            return (Vector256.Sum(value * toLeft), Vector256.Sum(value * toRight));
        }

        private static Vector256<float> Wrap(Vector256<float> phase) => phase - Vector256.Floor(phase);

        private readonly Vector256<float> Saw(Vector256<float> phase)
        {
            var one = Vector256<float>.One;
            var after = phase / steps;
            var before = (phase - one) / steps;
            var corner = Vector256.ConditionalSelect(Vector256.LessThan(phase, steps), after + after - after * after - one, Vector256<float>.Zero);
            corner = Vector256.ConditionalSelect(Vector256.GreaterThan(phase, one - steps), before * before + before + before + one, corner);
            return phase + phase - one - corner;
        }

        private static Vector256<float> Sine(Vector256<float> phase)
        {
            var x = phase - Vector256.Create(0.5f);
            var parabola = x * (Vector256.Abs(x) * 16 - Vector256.Create(8f));
            return parabola * (Vector256.Abs(parabola) * 0.225f + Vector256.Create(0.775f));
        }
    }
}
