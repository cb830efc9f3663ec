namespace Tarvik.Content;

/// <summary>Keeps levels together and peaks below a ceiling.</summary>
public static class Dynamics
{
    private const int LookAhead = 120;

    /// <summary>Turns down what is louder than a threshold; both channels alike, so that the picture stays in place.</summary>
    public static void Compress(Signal signal, float threshold, float ratio, float attackMilliseconds, float releaseMilliseconds)
    {
        const int Step = 16;
        float[] left = signal.Left;
        float[] right = signal.Right;
        float attack = MathF.Exp(-1000 / attackMilliseconds / Signal.Rate * Step);
        float release = MathF.Exp(-1000 / releaseMilliseconds / Signal.Rate * Step);
        float over = 0;
        float gain = 1;
        for (int at = 0; at < left.Length; at += Step)
        {
            int end = Math.Min(left.Length, at + Step);
            float peak = 0;
            for (int i = at; i < end; i += 4) peak = Math.Max(peak, Math.Max(Math.Abs(left[i]), Math.Abs(right[i])));
            float wanted = Math.Max(0, 20 * MathF.Log10(peak + 1e-9f) - threshold) * (1 - 1 / ratio);
            over = wanted + (over - wanted) * (wanted > over ? attack : release);
            float slope = (MathF.Exp(over * -0.1151293f) - gain) / Step;
            for (int i = at; i < end; i++)
            {
                gain += slope;
                left[i] *= gain;
                right[i] *= gain;
            }
        }
    }

    /// <summary>Ducks under every peak before it comes; watches the curve between the samples, too.</summary>
    public static void Limit(Signal signal, float ceilingDecibels, float releaseMilliseconds = 60)
    {
        float[] left = signal.Left;
        float[] right = signal.Right;
        float ceiling = Scales.Gain(ceilingDecibels);
        float watched = ceiling * 0.7f;
        float release = MathF.Exp(-1000 / releaseMilliseconds / Signal.Rate);
        // The least gain that the next samples allow, for each place from the present on. With a moving mean after it,
        // the gain is down in time.
        const int Places = 256;
        Span<float> allowed = stackalloc float[Places];
        allowed.Fill(1);
        Span<float> window = stackalloc float[LookAhead];
        window.Fill(1);
        double sum = LookAhead;
        float gain = 1;
        int place = 0;
        for (int ahead = 0; ahead < left.Length + LookAhead; ahead++)
        {
            if (ahead < left.Length && (Math.Abs(left[ahead]) >= watched || Math.Abs(right[ahead]) >= watched))
            {
                float peak = Math.Max(TruePeak.Near(left, ahead, watched), TruePeak.Near(right, ahead, watched));
                for (int k = 0; peak > ceiling && k <= LookAhead; k++)
                {
                    ref float later = ref allowed[(ahead + k) % Places];
                    later = Math.Min(later, ceiling / peak);
                }
            }
            float target = allowed[ahead % Places];
            allowed[ahead % Places] = 1;
            int i = ahead - LookAhead;
            if (i < 0) continue;
            gain = target < gain ? target : target + (gain - target) * release;
            sum += gain - window[place];
            window[place] = gain;
            if (++place == LookAhead) place = 0;
            float mean = (float)(sum * (1.0 / LookAhead));
            left[i] *= mean;
            right[i] *= mean;
        }
    }
}
