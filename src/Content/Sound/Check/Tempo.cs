/*
 * Finds the tempo at which a recording best resembles itself some beats later. Onsets reduces the
 * sound to one number per hop, and Match compares that row with a shifted copy of itself. Find
 * tries tempos in steps of 0.1 and keeps the strongest.
 */
namespace Tarvik.Content;

/// <summary>Finds the beat of a recording, as a foot would.</summary>
public static class Tempo
{
    private const int Hop = Signal.Rate / 100;
    private const int Size = 1024;

    /// <summary>Beats a minute, looked for within a fifth of what is expected.</summary>
    public static float Find(Signal signal, float expected)
    {
        float[] onsets = Onsets(signal.ToMono());
        float best = 0;
        double strongest = 0;
        for (float beats = expected * 0.8f; beats <= expected * 1.2f; beats += 0.1f)
        {
            // Hops in a beat: 120 beats a minute give 50.
            double lag = 60.0 * Signal.Rate / Hop / beats;
            double match = 0;
            for (int beat = 1; beat <= 8; beat++) match += Match(onsets, lag * beat);
            // On a tie the slower tempo stays; if nothing matches above 0, as in silence, the
            // result is 0.
            if (match <= strongest) continue;
            strongest = match;
            best = beats;
        }
        return best;
    }

    /// <summary>How much new sound begins in each hundredth of a second.</summary>
    private static float[] Onsets(float[] samples)
    {
        var onsets = new float[samples.Length / Hop];
        var power = new double[Size / 2];
        var last = new double[Size / 2];
        for (int i = 0; i < onsets.Length; i++)
        {
            Spectrum.Power(samples, i * Hop - Size / 2, Size, power);
            for (int k = 1; k < power.Length; k++)
            {
                double level = Math.Log10(1 + 1e5 * power[k]);
                // Only rises count, so a sound that dies away is no onset.
                onsets[i] += (float)Math.Max(0, level - last[k]);
                last[k] = level;
            }
        }
        // Without the mean removed, any lag would match well. Average throws if the signal is
        // shorter than one hop.
        float mean = onsets.Average();
        for (int i = 0; i < onsets.Length; i++) onsets[i] -= mean;
        return onsets;
    }

    private static double Match(float[] onsets, double lag)
    {
        int whole = (int)lag;
        float part = (float)(lag - whole);
        // Leaves room for the neighbour at i + whole + 1, which a fractional lag needs.
        int count = onsets.Length - whole - 1;
        double sum = 0;
        for (int i = 0; i < count; i++) sum += onsets[i] * (onsets[i + whole] * (1 - part) + onsets[i + whole + 1] * part);
        return count <= 0 ? 0 : sum / count;
    }
}
