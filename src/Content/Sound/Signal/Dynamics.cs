namespace Tarvik.Content;

/// <summary>Keeps levels together and peaks below a ceiling.</summary>
public static class Dynamics
{
    private const int LookAhead = 120;

    /// <summary>Turns down what is louder than a threshold; both channels alike, so that the picture stays in place.</summary>
    public static void Compress(Signal signal, float threshold, float ratio, float attackMilliseconds, float releaseMilliseconds)
    {
        float attack = MathF.Exp(-1000 / attackMilliseconds / Signal.Rate * 4);
        float release = MathF.Exp(-1000 / releaseMilliseconds / Signal.Rate * 4);
        float over = 0;
        float gain = 1;
        for (int i = 0; i < signal.Length; i++)
        {
            if ((i & 3) == 0)
            {
                float level = Scales.Decibels(Math.Max(Math.Abs(signal.Left[i]), Math.Abs(signal.Right[i])));
                float wanted = Math.Max(0, level - threshold) * (1 - 1 / ratio);
                over = wanted + (over - wanted) * (wanted > over ? attack : release);
                gain = Scales.Gain(-over);
            }
            signal.Left[i] *= gain;
            signal.Right[i] *= gain;
        }
    }

    /// <summary>Ducks under every peak before it comes; watches the curve between the samples, too.</summary>
    public static void Limit(Signal signal, float ceilingDecibels, float releaseMilliseconds = 60)
    {
        int length = signal.Length;
        float ceiling = Scales.Gain(ceilingDecibels);
        var allowed = new float[length];
        bool any = false;
        for (int i = 0; i < length; i++)
        {
            float peak = Math.Max(TruePeak.Near(signal.Left, i, ceiling * 0.7f), TruePeak.Near(signal.Right, i, ceiling * 0.7f));
            allowed[i] = peak > ceiling ? ceiling / peak : 1;
            any |= peak > ceiling;
        }
        if (!any) return;
        var least = LeastAhead(allowed);
        float release = MathF.Exp(-1000 / releaseMilliseconds / Signal.Rate);
        var window = new float[LookAhead];
        Array.Fill(window, 1);
        double sum = LookAhead;
        float gain = 1;
        int place = 0;
        for (int i = 0; i < length; i++)
        {
            float target = least[i];
            gain = target < gain ? target : target + (gain - target) * release;
            sum += gain - window[place];
            window[place] = gain;
            place = (place + 1) % LookAhead;
            float mean = (float)(sum / LookAhead);
            signal.Left[i] *= mean;
            signal.Right[i] *= mean;
        }
    }

    /// <summary>The least of the next values, for each place: with a moving mean after it, the gain is down in time.</summary>
    private static float[] LeastAhead(float[] values)
    {
        int length = values.Length;
        var least = new float[length];
        var queue = new int[length + LookAhead + 1];
        int head = 0;
        int tail = 0;
        for (int i = 0; i < length + LookAhead; i++)
        {
            float value = At(i);
            while (tail > head && At(queue[tail - 1]) >= value) tail--;
            queue[tail++] = i;
            int place = i - LookAhead;
            if (place < 0) continue;
            while (queue[head] < place) head++;
            least[place] = At(queue[head]);
        }
        return least;

        float At(int i) => i < length ? values[i] : 1;
    }
}
