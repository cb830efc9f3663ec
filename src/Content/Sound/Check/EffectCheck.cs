/*
 * Turns one finished effect into findings, computed as the caller enumerates them. Check first
 * brings the clip back to the level and speed at which it is heard, then measures loudness, peak
 * and spectrum. Loops end with their seam; other effects go on to attack, ending and length, as
 * far as their head asks for it.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Measures finished effects against what their texts promise.</summary>
public static class EffectCheck
{
    public static IEnumerable<Finding> Check(Effect effect, SoundData data)
    {
        string name = effect.Name;
        bool loops = effect.Loop > 0;
        var heard = BuiltSound.Read(data, effect.HeardRate, HouseLevels.EffectGain);
        float peak = heard.Peak();
        yield return Finding.Near(name, "loudest 400 ms, LUFS", Loudness.Of(heard).Loudest, effect.Head.Number("lufs", -18), 0.6f);
        yield return Finding.AtMost(name, "true peak, dB", TruePeak.Decibels(heard), -1);
        yield return Finding.AtLeast(name, "share of 400 Hz to 2.5 kHz, dB", MiddleShare(heard), -12);
        if (loops)
        {
            yield return Finding.AtMost(name, "step at the seam", BuiltSound.SeamStep(data), 1);
            yield break;
        }
        float[] envelope = Envelope(heard);
        if (effect.Head.Has("sharp"))
            yield return Finding.AtMost(name, "full after ms", Array.FindIndex(envelope, x => x >= 0.7f * envelope.Max()), 10);
        yield return Finding.AtMost(name, "level at the end, dB", Scales.Decibels(envelope[^1] / peak), -55);
        if (!effect.Head.Has("most")) yield break;
        // The option counts 4096 as 44100 samples a second, so 2048 means 22050, and 44100 frames
        // last 2 s. Without the option the formula gives back the clip's own rate.
        float slowest = 44100 * effect.Head.Number("slowest", 4096 * data.SampleRate / 44100f) / 4096;
        yield return Finding.AtMost(name, "seconds at its slowest", data.Frames / slowest, effect.Head.Number("most", 0));
    }

    private static float MiddleShare(Signal signal)
    {
        float[] balance = Spectrum.Balance(signal);
        // Decibels have to become powers before they can be summed: two bands at -15 dB make about
        // -12 dB.
        return (float)(10 * Math.Log10(Math.Pow(10, balance[3] / 10) + Math.Pow(10, balance[4] / 10)));
    }

    /// <summary>The highest sample of each millisecond.</summary>
    private static float[] Envelope(Signal signal)
    {
        const int Millisecond = Signal.Rate / 1000;
        // Samples after the last whole millisecond are dropped; an index into the result is a time
        // in ms.
        var envelope = new float[signal.Length / Millisecond];
        for (int i = 0; i < envelope.Length * Millisecond; i++)
            envelope[i / Millisecond] = Math.Max(envelope[i / Millisecond], Math.Max(Math.Abs(signal.Left[i]), Math.Abs(signal.Right[i])));
        return envelope;
    }
}
