using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Renders sound effects from their texts.</summary>
public static class EffectSynth
{
    private const float HighestPeak = -1.5f;

    /// <summary>Loops are made this much longer, and the surplus is blended into the start.</summary>
    private const int Overlap = Signal.Rate * 3 / 10;

    /// <summary>The finished clip, at the rate and the level at which the game plays it.</summary>
    /// <param name="take">Counts from 1.</param>
    public static SoundData Make(string text, int take)
    {
        var effect = Effect.Parse(text);
        var signal = Render(effect, take);
        signal.Scale(Scales.Gain(HouseLevels.EffectGain));
        float[][] channels = effect.Stereo ? [signal.Left, signal.Right] : [signal.Left];
        int frames = (int)MathF.Round(signal.Length * effect.HeardRate / Signal.Rate);
        for (int c = 0; c < channels.Length; c++)
        {
            channels[c] = effect.Loop > 0
                ? Resampler.ConvertLoop(channels[c], frames)
                : Resampler.Convert(channels[c], Signal.Rate, effect.HeardRate);
        }
        return SoundPacker.Pcm(effect.SampleRate, channels);
    }

    /// <summary>The effect as it is heard in the game, at 48 kHz and at its loudness by the text.</summary>
    public static Signal Render(Effect effect, int take = 1)
    {
        int length = (int)MathF.Round(effect.Seconds * Signal.Rate);
        bool loops = effect.Loop > 0;
        var mix = new Signal(length);
        uint seed = 0;
        foreach (char c in effect.Name) seed += c * 31u;
        var chance = new Noise(seed + 7919 * (uint)take);
        foreach (var layer in effect.Layers)
        {
            seed++;
            if (layer.Kind == LayerKind.Treatment)
            {
                mix = Treat(mix, loops, signal => Treat(signal, layer.Options));
                continue;
            }
            var generated = new Signal(loops ? length + Overlap : length);
            // no two blows are alike: each take strikes its layers a little higher or lower, harder or softer
            float pitch = take == 1 ? 1 : 1 + 0.05f * chance.Next();
            float harder = take == 1 ? 0 : 2 * chance.Next();
            Generate(layer, generated, effect.Loop, seed + 997 * (uint)(take - 1), pitch);
            if (loops) BlendSeam(generated, length, layer.Kind is LayerKind.Noise or LayerKind.Crackle);
            mix.Mix(generated, Scales.Gain(layer.Options.Number("vol", 0) + harder));
        }
        if (!loops) FadeOut(mix);
        if (!effect.Stereo) mix = Signal.FromMono(mix.ToMono());
        // a clip of few samples a second cannot hold more than this; its loudness must not count on it
        if (effect.HeardRate < 40000) mix = Treat(mix, loops, signal => CutAbove(signal, effect.HeardRate * 0.44f));
        SetLoudness(mix, effect.Head.Number("lufs", -18), loops);
        return mix;
    }

    private static void Generate(EffectLayer layer, Signal target, float loop, uint seed, float pitch)
    {
        // rep=count,seconds,factor: the layer sounds several times, each higher or lower than the one before
        float[] repeat = layer.Options.Numbers("rep", 1, 0, 1);
        float at = layer.Options.Number("at", 0);
        for (int k = 0; k < (int)repeat[0]; k++)
        {
            EffectGenerators.Add(layer, target, (int)((at + k * repeat[1]) * Signal.Rate), pitch, loop, seed + (uint)k * 13);
            if (repeat.Length > 2) pitch *= repeat[2];
        }
    }

    /// <summary>Noise keeps its power through the blend, tones their height.</summary>
    private static void BlendSeam(Signal signal, int length, bool noise)
    {
        for (int i = 0; i < Overlap; i++)
        {
            float part = (float)i / Overlap;
            float rising = noise ? MathF.Sin(part * MathF.PI / 2) : part;
            float falling = noise ? MathF.Cos(part * MathF.PI / 2) : 1 - part;
            signal.Left[i] = signal.Left[i] * rising + signal.Left[length + i] * falling;
            signal.Right[i] = signal.Right[i] * rising + signal.Right[length + i] * falling;
        }
    }

    /// <summary>A loop is treated twice in a row; the second round has heard the first, as all later ones will.</summary>
    private static Signal Treat(Signal signal, bool loops, Func<Signal, Signal> treatment)
    {
        if (!loops) return treatment(signal);
        var twice = new Signal(signal.Length * 2);
        twice.Mix(signal);
        twice.Mix(signal, 1, signal.Length);
        return treatment(twice).Slice(signal.Length, signal.Length);
    }

    private static Signal CutAbove(Signal signal, float hertz)
    {
        Equalizer.Apply(signal, Equalizer.HighCut(hertz, 0.54), Equalizer.HighCut(hertz, 1.3));
        return signal;
    }

    private static Signal Treat(Signal signal, Options options)
    {
        if (options.Has("drive"))
        {
            signal.Scale(1 / Math.Max(1e-6f, signal.Peak()));
            Distortion.Drive(signal, options.Number("drive", 0));
        }
        if (options.Has("lp")) Equalizer.Apply(signal, Equalizer.HighCut(options.Number("lp", 0)));
        if (options.Has("hp")) Equalizer.Apply(signal, Equalizer.LowCut(options.Number("hp", 0)));
        if (options.Has("peak"))
        {
            float[] peak = options.Numbers("peak");
            Equalizer.Apply(signal, Equalizer.Peak(peak[0], peak[2], peak[1]));
        }
        if (options.Has("echo"))
        {
            float[] echo = options.Numbers("echo");
            Echo.Add(signal, signal, Scales.Gain(echo[2]), echo[0], echo[1]);
        }
        if (options.Has("room"))
        {
            float[] room = options.Numbers("room");
            Reverb.Add(signal, signal, Scales.Gain(room[0]), room[1], room.Length > 2 ? room[2] : 5000, room[1] < 0.6f ? 0.5f : 1, 6);
        }
        return signal;
    }

    private static void FadeOut(Signal signal)
    {
        int fade = Math.Min(signal.Length / 4, Signal.Rate * 12 / 100);
        for (int i = 0; i < fade; i++)
        {
            float gain = (float)i / fade;
            signal.Left[^(i + 1)] *= gain;
            signal.Right[^(i + 1)] *= gain;
        }
    }

    private static void SetLoudness(Signal signal, float wanted, bool loops)
    {
        for (int round = 0; round < 3; round++)
        {
            signal.Scale(Scales.Gain(wanted - Loudness.Of(signal).Loudest));
            float peak = TruePeak.Decibels(signal);
            if (peak <= HighestPeak) return;
            if (loops) signal.Scale(Scales.Gain(HighestPeak - peak));
            else Dynamics.Limit(signal, HighestPeak - 0.2f, 25);
        }
    }
}
