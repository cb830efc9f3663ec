/*
 * Splits the speech and a synthetic chord into the same narrow bands, scales each band of the
 * chord by the momentary level of the speech in that band, and sums the results. Speak builds the
 * chord once for the whole clip, then AddBand runs once a band and adds into the one shared output
 * buffer.
 */
namespace Tarvik.Content;

/// <summary>Lets a buzzing chord speak: each band of it is as loud as the same band of the speech.</summary>
public static class Vocoder
{
    private const int Bands = 24;
    private const float Sharpness = 5.2f;

    public static float[] Speak(float[] speech, float hertz)
    {
        float[] chord = Chord(speech, hertz);
        var voice = new float[speech.Length];
        for (int band = 0; band < Bands; band++) AddBand(speech, chord, Scales.Glide(140, 7600, band / (Bands - 1f)), voice);
        return voice;
    }

    /// <summary>Three saw waves; where the speech hisses, noise takes their place.</summary>
    private static float[] Chord(float[] speech, float hertz)
    {
        var chord = new float[speech.Length];
        Oscillator first = new(0), second = new(0.37f), octave = new(0.71f);
        var noise = new Noise(3);
        var split = new StateFilter(2800, 0.7f);
        float low = 0;
        float high = 0;
        for (int i = 0; i < chord.Length; i++)
        {
            split.Run(speech[i]);
            low += 0.002f * (Math.Abs(split.Low) - low);
            high += 0.002f * (Math.Abs(split.High) - high);
            // Equal highs and lows give 1.2 - 0.5 = 0.7; a ratio of 1.25 or more is all hiss. The
            // small addend keeps silence from dividing by zero.
            float hiss = Math.Clamp(high / (low + 1e-5f) * 1.2f - 0.5f, 0, 1);
            float buzz = first.Saw(hertz / Signal.Rate) + second.Saw(hertz * 1.006f / Signal.Rate)
                + 0.6f * octave.Saw(hertz * 2.004f / Signal.Rate);
            chord[i] = buzz * 0.4f * (1 - hiss * 0.8f) + noise.Next() * (0.12f + 0.8f * hiss);
        }
        return chord;
    }

    private static void AddBand(float[] speech, float[] chord, float hertz, float[] voice)
    {
        // StateFilter is a struct, so these are copies with memories of their own. Two in a row
        // make the edges of a band steeper.
        StateFilter speech1 = new(hertz, Sharpness), speech2 = speech1, chord1 = speech1, chord2 = speech1;
        float rise = MathF.Exp(-1 / (0.0025f * Signal.Rate));
        float fall = MathF.Exp(-1 / (0.012f * Signal.Rate));
        float level = 0;
        float chordLevel = 1e-3f;
        for (int i = 0; i < voice.Length; i++)
        {
            speech1.Run(speech[i]);
            speech2.Run(speech1.Band);
            chord1.Run(chord[i]);
            chord2.Run(chord1.Band);
            float wanted = Math.Abs(speech2.Band);
            // The level follows a rise within about 2.5 ms and a fall within about 12 ms.
            level = wanted + (level - wanted) * (wanted > level ? rise : fall);
            chordLevel += 0.0005f * (Math.Abs(chord2.Band) - chordLevel);
            // Dividing by the chord's own slow average evens out its bands, so that loudness comes
            // from the speech.
            voice[i] += chord2.Band / (chordLevel + 1e-4f) * level;
        }
    }
}
