using System.Runtime.Intrinsics;
using NVorbis;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Makes the game's voices out of plain recordings.</summary>
public static class VoiceMaker
{
    private const float SpeakingLoudness = -16;
    private const int ClipRate = 44100;

    /// <summary>The long-term balance of clear speech, by the bands of <see cref="Spectrum.Bands"/>.</summary>
    private static readonly float[] ClearSpeech = [-40, -14, -5.5f, -4.5f, -8, -9.5f, -18];

    /// <param name="longest">Seconds that the clip may last; its hall is cut to fit.</param>
    public static SoundData Make(string recording, VoiceTreatment treatment, float longest, string tune, Speech speech)
    {
        float[] spoken = Load(recording);
        var signal = Treat(tune == "" ? spoken : Intonation.Sing(spoken, new Curve(tune)), treatment, longest);
        signal.Scale(Scales.Gain(HouseLevels.VoiceGain));
        // a whole page of a story is worth packing; the music under it is soft already and need not give way
        if (treatment == VoiceTreatment.Narrator) return SoundPacker.Opus(loop: false, 72_000, signal.Left, signal.Right);
        float[] left = Resampler.Convert(signal.Left, Signal.Rate, ClipRate);
        if (treatment == VoiceTreatment.Radio) return SoundPacker.Pcm(ClipRate, left) with { Speech = speech };
        return SoundPacker.Pcm(ClipRate, left, Resampler.Convert(signal.Right, Signal.Rate, ClipRate)) with { Speech = speech };
    }

    private static float[] Load(string recording)
    {
        using var reader = new VorbisReader(Resources.Open(recording));
        var samples = new float[reader.TotalSamples * reader.Channels];
        int count = 0;
        for (int got; (got = reader.ReadSamples(samples, count, samples.Length - count)) > 0;) count += got;
        return Trim(Resampler.Convert(samples[..count], reader.SampleRate, Signal.Rate));
    }

    /// <summary>Cuts the silence off both ends, but for a breath before the first sound in which the rest gives way.</summary>
    private static float[] Trim(float[] samples)
    {
        const int Fade = 240;
        const int Breath = Signal.Rate * 3 / 100;
        float peak = Signal.PeakOf(samples);
        int from = Math.Max(0, Array.FindIndex(samples, x => Math.Abs(x) > peak * 0.012f) - Breath);
        int to = Math.Min(samples.Length, Array.FindLastIndex(samples, x => Math.Abs(x) > peak * 0.008f) + 960);
        float[] trimmed = samples[from..to];
        for (int i = 0; i < Fade; i++)
        {
            trimmed[i] *= (float)i / Fade;
            trimmed[^(i + 1)] *= (float)i / Fade;
        }
        return trimmed;
    }

    private static Signal Treat(float[] speech, VoiceTreatment treatment, float longest)
    {
        float room = longest - (float)speech.Length / Signal.Rate;
        var voice = treatment switch
        {
            VoiceTreatment.Announcer => Announcer(WithTail(speech, Math.Clamp(room, 0.1f, 0.38f))),
            VoiceTreatment.Radio => Radio(WithTail(speech, 0.05f)),
            VoiceTreatment.Robot => Robot(WithTail(speech, Math.Clamp(room, 0.1f, 0.3f))),
            VoiceTreatment.Narrator => Narrator(WithTail(speech, 1.2f)),
            _ => throw new ArgumentOutOfRangeException(nameof(treatment)),
        };
        FadeOut(voice);
        var loudness = Loudness.Of(voice);
        voice.Scale(Scales.Gain(SpeakingLoudness - Math.Max(loudness.Whole, loudness.Loudest - 2)));
        Dynamics.Limit(voice, -2.2f, 40);
        return voice;
    }

    /// <summary>Large, bright, doubled to both sides, with a short hall behind.</summary>
    private static Signal Announcer(Signal voice)
    {
        Equalizer.Apply(voice, Equalizer.LowCut(90));
        Balance(voice, 8);
        AddAir(voice, -10);
        Even(voice);
        Distortion.Drive(voice, 0.12f);
        Double(voice, 0.45f, 14, 19);
        Reverb.Add(voice, voice, Scales.Gain(-13), 0.8f, 5000, 0.8f);
        return voice;
    }

    /// <summary>Warm and near, in a small room; the pause after the last word belongs to it.</summary>
    private static Signal Narrator(Signal voice)
    {
        Equalizer.Apply(voice, Equalizer.LowCut(75));
        Balance(voice, 7);
        AddAir(voice, -12);
        Even(voice);
        Equalizer.Apply(voice, Equalizer.Peak(170, 0.8, 2.5));
        Double(voice, 0.18f, 11, 13);
        Reverb.Add(voice, voice, Scales.Gain(-18), 0.6f, 4200, 0.5f);
        return voice;
    }

    /// <summary>A narrow band, overdriven.</summary>
    private static Signal Radio(Signal voice)
    {
        Equalizer.Apply(voice, Equalizer.LowCut(380), Equalizer.LowCut(380), Equalizer.HighCut(5200), Equalizer.Peak(2100, 0.8, 6));
        Even(voice);
        Distortion.Drive(voice, 0.5f);
        Equalizer.Apply(voice, Equalizer.LowCut(300), Equalizer.HighCut(6000));
        return voice;
    }

    /// <summary>A buzzing chord shaped by the speech, with some of the speech itself for the consonants.</summary>
    private static Signal Robot(Signal voice)
    {
        Equalizer.Apply(voice, Equalizer.LowCut(100));
        Balance(voice, 8);
        Even(voice);
        float[] machine = Vocoder.Speak(voice.Left, 98);
        for (int i = 0; i < machine.Length; i++) machine[i] += 0.3f * voice.Left[i];
        var robot = Signal.FromMono(machine);
        Balance(robot, 6);
        Double(robot, 0.3f, 7, 9);
        Reverb.Add(robot, robot, Scales.Gain(-17), 0.5f, 5000, 0.5f);
        return robot;
    }

    private static Signal WithTail(float[] speech, float seconds)
    {
        var voice = new Signal(speech.Length + (int)(seconds * Signal.Rate));
        voice.Mix(Signal.FromMono(speech));
        return voice;
    }

    private static void FadeOut(Signal voice)
    {
        int fade = Signal.Rate / 5;
        for (int i = 0; i < fade; i++)
        {
            float gain = (float)i / fade;
            voice.Left[^(i + 1)] *= gain;
            voice.Right[^(i + 1)] *= gain;
        }
    }

    /// <summary>Leans the voice towards clear speech before anything else, or every treatment makes it worse.</summary>
    private static void Balance(Signal voice, float most)
    {
        for (int round = 0; round < 2; round++)
        {
            float[] balance = Spectrum.Balance(voice);
            for (int k = 2; k < balance.Length; k++)
            {
                float gain = Math.Clamp((ClearSpeech[k] - balance[k]) * 0.5f, -most, most);
                var (from, to) = Spectrum.Bands[k];
                Equalizer.Apply(
                    voice,
                    k == balance.Length - 1
                    ? Equalizer.HighShelf(6500, Math.Min(gain, 6))
                    : Equalizer.Peak(MathF.Sqrt(from * to), 0.9, gain));
            }
        }
    }

    /// <summary>New overtones above 7 kHz, where the recordings end.</summary>
    private static void AddAir(Signal voice, float decibels)
    {
        float[] air = [.. voice.Left];
        Equalizer.Apply(air, Equalizer.LowCut(3400), Equalizer.LowCut(3400));
        float peak = Math.Max(1e-5f, Signal.PeakOf(air));
        Distortion.Bend(air.AsSpan(), new Fizz(3 / peak));
        Equalizer.Apply(air, Equalizer.LowCut(7000), Equalizer.LowCut(7000), Equalizer.HighCut(11000, 0.6));
        voice.Mix(Signal.FromMono(air), peak * Scales.Gain(decibels));
    }

    /// <summary>Brings quiet syllables up to the loud ones.</summary>
    private static void Even(Signal voice)
    {
        voice.Scale(0.9f / Math.Max(1e-6f, voice.Peak()));
        Dynamics.Compress(voice, -20, 3, 4, 90);
        voice.Scale(0.8f / Math.Max(1e-6f, voice.Peak()));
    }

    /// <summary>Two late, slightly wavering copies, one on each side.</summary>
    private static void Double(Signal voice, float gain, float leftMilliseconds, float rightMilliseconds)
    {
        float[] source = [.. voice.Left];
        for (int i = 0; i < source.Length; i++)
        {
            int left = i - (int)(leftMilliseconds * 48 + 60 * Oscillator.FastSine(i * 2e-5f));
            int right = i - (int)(rightMilliseconds * 48 + 60 * Oscillator.FastSine(i * 2e-5f + 0.25f));
            if (left >= 0) voice.Left[i] += source[left] * gain;
            if (right >= 0) voice.Right[i] += source[right] * gain;
        }
    }

    /// <summary>Bends both halves of a wave differently, which gives even and odd overtones.</summary>
    private readonly struct Fizz(float gain) : ICurve
    {
        public Vector256<float> At(Vector256<float> x)
        {
            var bent = SoftClip.Clip(x * gain);
            return Vector256.Abs(bent) * 0.6f + bent * 0.4f;
        }
    }
}
