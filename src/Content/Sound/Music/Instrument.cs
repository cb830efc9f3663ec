/*
 * Renders one note of a patch into a new signal, from its start to the end of its release. Play
 * goes through the note in blocks of Step samples: it settles pitch and filter opening for the
 * block, fills left and right from one source, which is a plucked string, frequency modulation or
 * the detuned voices, and adds the octave and breath. Filters and envelope then run sample by
 * sample, since each value depends on the one before. Phases are counted in cycles, not radians,
 * and Phase carries them from block to block.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>
/// Plays single notes of a patch. Within a step of less than a millisecond pitch and filters stand still, and the
/// waves of all samples are computed side by side.
/// </summary>
public static class Instrument
{
    /// <summary>
    /// Must stay a multiple of 8: the wave loops write eight samples at a time into buffers of this
    /// length.
    /// </summary>
    private const int Step = 32;

    private static readonly Vector256<float> Count = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    /// <param name="length">Samples that the note is held; it rings on after that.</param>
    /// <param name="from">Pitch that it slides in from, negative for none.</param>
    /// <param name="seed">Notes of the same pitch differ a little by it.</param>
    public static Signal Play(Patch patch, int length, float pitch, float from, float velocity, uint seed)
    {
        // After five release times the envelope is down to e^-5, under 1% of where it was let go.
        int total = length + (int)(patch.Release * 5 * Signal.Rate);
        var note = patch.IsWide ? new Signal(total) : Signal.SameOnBothSides(new float[total]);
        var noise = new Noise(seed);
        var voices = new Voices(patch, noise);
        // The pool may hand out a longer array than asked for, so the string gets just a slice of
        // it.
        float[] plucked = patch.String > 0 ? ArrayPool<float>.Shared.Rent(PluckedString.RoomFor(total)) : [];
        if (patch.String > 0)
            PluckedString.Play(plucked.AsSpan(0, PluckedString.RoomFor(total)), Scales.Hertz(pitch), patch.String, velocity, seed);
        Phase sub = new(0), octave = new(noise.Unit()), carrier = new(0), modulator = new(0);
        var low = default(PairFilter);
        var cut = new PairFilter(Math.Max(20, patch.LowCut), 0.7f);
        var throat = new PairFilter(Math.Max(20, patch.Formant), 3);
        float gain = 0.3f * Scales.Mix(1, velocity, patch.Touch);
        float attack = patch.Attack * Signal.Rate;
        // Factor per sample that brings a distance down to 1/e in Decay seconds; release works
        // likewise.
        float decay = MathF.Exp(-1 / (patch.Decay * Signal.Rate));
        float release = MathF.Exp(-1 / (patch.Release * Signal.Rate));
        float envelope = 0;
        float straight = Scales.Hertz(pitch) / Signal.Rate;
        // Far from any opening of zero or more, so the first block sets the low-pass, which has no
        // settings before that.
        float lastOpen = -1;
        Span<float> left = stackalloc float[Step];
        Span<float> right = stackalloc float[Step];
        Span<float> deep = stackalloc float[Step];
        // The mix below adds deep even when the patch has no sub, so it has to be silent from the
        // start.
        deep.Clear();
        for (int at = 0; at < total; at += Step)
        {
            float time = (float)at / Signal.Rate;
            float bend = Bend(patch, time, pitch, from);
            float step = bend == 0 ? straight : Scales.Hertz(pitch + bend) / Signal.Rate;
            float open = patch.Open * (patch.OpenRest + (1 - patch.OpenRest) * MathF.Exp(-time / patch.OpenFall))
                * Scales.Mix(0.75f, 1, velocity);
            // The opening counts in octaves above Cut, and Follow says how far the filter goes
            // along with the pitch. With Cut 500, an opening of 2, Follow 0.5 and pitch 72 the
            // corner is 500 * 2^2.5, about 2830 Hz. Changes too small to matter are skipped;
            // slides and vibrato do not move it, as pitch is taken without the bend.
            if (Math.Abs(open - lastOpen) > 0.002f)
                low.Set(patch.Cut * MathF.Pow(2, (lastOpen = open) + patch.Follow * (pitch - 60) / 12), patch.Resonance);

            // The last block may be shorter. Waves are still computed for all of Step, but just
            // this many samples are read.
            int count = Math.Min(Step, total - at);
            if (patch.String > 0)
            {
                // Reads from index 1, so the last block reaches index total and the buffer needs
                // room for one sample more than the note.
                plucked.AsSpan(1 + at, count).CopyTo(left);
                left.CopyTo(right);
            }
            else if (patch.Fm > 0)
            {
                // Divided by a full turn because the modulator shifts the carrier in cycles.
                float depth = patch.Fm * velocity * (patch.FmRest + (1 - patch.FmRest) * MathF.Exp(-time / patch.FmFall)) / (2 * MathF.PI);
                for (int i = 0; i < Step; i += 8)
                    (Sine(carrier.Next(step) + Sine(modulator.Next(step * patch.FmRatio)) * depth) * 0.75f).CopyTo(left[i..]);
                left.CopyTo(right);
            }
            else
            {
                voices.Play(step, left, right);
            }
            if (patch.Octave > 0)
            {
                for (int i = 0; i < Step; i += 8) AddTo(left, right, i, Saw(octave.Next(2 * step), 2 * step) * patch.Octave);
            }
            if (patch.Breath > 0)
            {
                for (int i = 0; i < Step; i++)
                {
                    float breath = patch.Breath * noise.Next();
                    left[i] += breath;
                    right[i] += breath;
                }
            }
            if (patch.Sub > 0)
            {
                // Kept apart from left and right so that it passes by the filters, and a low cut
                // does not remove it.
                for (int i = 0; i < Step; i += 8) (Sine(sub.Next(step)) * (1.3f * patch.Sub)).CopyTo(deep[i..]);
            }
            for (int i = 0; i < count; i++)
            {
                // Release starts from whatever level was reached, so a note let go during its
                // attack does not jump. Before that the envelope nears Sustain: from 1 with
                // Sustain 0.6 it is at about 0.75 after Decay seconds.
                if (at + i >= length) envelope *= release;
                else if (at + i < attack) envelope = (at + i) / attack;
                else envelope = patch.Sustain + (envelope - patch.Sustain) * decay;
                // Both sides share one vector, so each filter handles them in a single run.
                var x = Vector128.Create(left[i], right[i], 0, 0);
                var y = low.Low(x);
                // The formant is taken from the unfiltered wave, so it stays audible when the
                // low-pass is nearly closed.
                if (patch.FormantLevel > 0) y += throat.Band(x) * patch.FormantLevel;
                if (patch.LowCut > 0) y = cut.High(y);
                float level = envelope * gain;
                note.Left[at + i] = (y[0] + deep[i]) * level;
                note.Right[at + i] = (y[1] + deep[i]) * level;
            }
        }
        if (patch.String > 0) ArrayPool<float>.Shared.Return(plucked);
        return note;
    }

    /// <summary>Half tones that a note is off its pitch at a moment: slide, scoop and vibrato.</summary>
    private static float Bend(Patch patch, float time, float pitch, float from)
    {
        float bend = 0;
        // Starts at the old pitch and closes in on the new one: from 60 to 64 the bend is -4 at
        // first and about -1.5 after Glide seconds.
        if (patch.Glide > 0 && from >= 0) bend += (from - pitch) * MathF.Exp(-time / patch.Glide);
        if (patch.Scoop != 0) bend += patch.Scoop * MathF.Exp(-time / 0.03f);
        float shaken = time - patch.VibratoDelay;
        // Vibrato is in hundredths of a half tone and grows to full depth over 0.2 seconds after
        // its delay.
        if (patch.Vibrato > 0 && shaken > 0)
            bend += patch.Vibrato / 100 * Math.Min(1, shaken * 5) * Oscillator.FastSine(patch.VibratoHertz * shaken);
        return bend;
    }

    private static void AddTo(Span<float> left, Span<float> right, int i, Vector256<float> value)
    {
        (Vector256.Create<float>(left.Slice(i, 8)) + value).CopyTo(left[i..]);
        (Vector256.Create<float>(right.Slice(i, 8)) + value).CopyTo(right[i..]);
    }

    private static Vector256<float> Wrap(Vector256<float> phase) => phase - Vector256.Floor(phase);

    /// <summary>
    /// Approximates a sine without calling one: a parabola through the zeros and peaks, then bent
    /// closer. A phase of 1/12 gives 0.556 and then 0.5, as a sine of 30 degrees should.
    /// </summary>
    private static Vector256<float> Sine(Vector256<float> phase)
    {
        var x = Wrap(phase) - Vector256.Create(0.5f);
        var parabola = x * (Vector256.Abs(x) * 16 - Vector256.Create(8f));
        return parabola * (Vector256.Abs(parabola) * 0.225f + Vector256.Create(0.775f));
    }

    /// <summary>The corner is rounded as in <see cref="Oscillator"/>.</summary>
    private static Vector256<float> Saw(Vector256<float> phase, float step)
    {
        // The bare wave 2 * phase - 1 jumps from 1 to -1, which would alias harshly. Within one
        // step of the jump the correction pulls both ends to 0: with step 0.01, phase 0.995 gives
        // 0.99 - 0.25 = 0.74. Phase must already be wrapped.
        var one = Vector256<float>.One;
        var after = phase * (1 / step);
        var before = (phase - one) * (1 / step);
        var corner = Vector256.ConditionalSelect(
            Vector256.LessThan(phase, Vector256.Create(step)), after + after - after * after - one, Vector256<float>.Zero);
        corner = Vector256.ConditionalSelect(
            Vector256.GreaterThan(phase, Vector256.Create(1 - step)), before * before + before + before + one, corner);
        return phase + phase - one - corner;
    }

    /// <summary>Where a wave is in its cycle, for eight samples at a time.</summary>
    private struct Phase(float start)
    {
        private float now = start;

        public Vector256<float> Next(float step)
        {
            var phases = Wrap(Vector256.Create(now) + Count * step);
            now += 8 * step;
            // Wrapping keeps the number small, so long notes do not lose precision.
            now -= MathF.Floor(now);
            return phases;
        }
    }

    /// <summary>
    /// Eight values held inside the struct itself, without an array on the heap; a patch with more
    /// voices would run past the end.
    /// </summary>
    [InlineArray(8)]
    private struct Eight<T>
    {
        private T first;
    }

    /// <summary>Up to eight detuned oscillators between left and right.</summary>
    private struct Voices
    {
        private readonly Patch patch;
        private Eight<Phase> phases;
        private Eight<float> ratios, toLeft, toRight;

        public Voices(Patch patch, Noise noise)
        {
            this.patch = patch;
            int count = patch.Voices;
            for (int k = 0; k < count; k++)
            {
                // Spreads the voices evenly from -1 to 1; a single one sits in the middle, where
                // the formula would divide zero by zero.
                float place = count == 1 ? 0 : 2f * k / (count - 1) - 1;
                // Every other voice is mirrored, so pitch does not simply climb from left to
                // right: five voices at full width land at -1, 0.5, 0, -0.5 and 1.
                float side = (k % 2 == 0 ? place : -place) * patch.Width;
                ratios[k] = MathF.Pow(2, place * patch.Detune / 1200);
                // The squares of both shares add up to 2 / count, so neither place nor number of
                // voices changes the power.
                toLeft[k] = MathF.Sqrt((1 - side) / count);
                toRight[k] = MathF.Sqrt((1 + side) / count);
                phases[k] = new Phase(noise.Unit());
            }
        }

        /// <summary>
        /// Overwrites both buffers, so it has to run before the octave and breath are added.
        /// </summary>
        public void Play(float step, Span<float> left, Span<float> right)
        {
            for (int i = 0; i < Step; i += 8)
            {
                var sumLeft = Vector256<float>.Zero;
                var sumRight = Vector256<float>.Zero;
                for (int k = 0; k < patch.Voices; k++)
                {
                    float own = step * ratios[k];
                    var phase = phases[k].Next(own);
                    // A pulse is the difference of two shifted saws, which rounds both its edges.
                    // With Pulse 0.25 it is 1.5 for a quarter of the cycle and -0.5 for the rest,
                    // so its mean stays zero.
                    var value = patch.Wave switch
                    {
                        Wave.Saw => Saw(phase, own),
                        Wave.Pulse => Saw(Wrap(phase + Vector256.Create(1 - patch.Pulse)), own) - Saw(phase, own),
                        Wave.Triangle => Vector256.Abs(phase - Vector256.Create(0.5f)) * 4 - Vector256<float>.One,
                        _ => Sine(phase),
                    };
                    sumLeft += value * toLeft[k];
                    sumRight += value * toRight[k];
                }
                sumLeft.CopyTo(left[i..]);
                sumRight.CopyTo(right[i..]);
            }
        }
    }
}
