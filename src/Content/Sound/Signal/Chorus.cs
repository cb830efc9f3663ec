namespace Tarvik.Content;

/// <summary>Adds slowly wandering copies, so that one player sounds like several.</summary>
public static class Chorus
{
    private const int Step = 64;

    /// <param name="period">The copies are back where they began after this many samples: the length of a loop.</param>
    public static void Apply(Signal signal, float turnsPerSecond, float depthMilliseconds, float mix, int period)
    {
        float[] left = signal.Left;
        float[] right = signal.Right;
        double turns = Math.Max(1, Math.Round(turnsPerSecond * period / Signal.Rate));
        // from the end, because the copies need what lies before
        for (int to = left.Length; to > 0; to -= Step)
        {
            int from = Math.Max(0, to - Step);
            float turn = (float)(turns * from / period % 1);
            float slow = 9 + depthMilliseconds * Oscillator.FastSine(turn);
            float slowLater = 11 + depthMilliseconds * Oscillator.FastSine(turn + 0.27f);
            float fast = 14 + depthMilliseconds * Oscillator.FastSine(2 * turn + 0.49f) * 0.5f;
            float fastLater = 16 + depthMilliseconds * Oscillator.FastSine(2 * turn + 0.7f) * 0.5f;
            // within a step, the way of each copy changes evenly
            float next = turn + (float)(turns * Step / period);
            float slowSlope = (9 + depthMilliseconds * Oscillator.FastSine(next) - slow) / Step;
            float slowLaterSlope = (11 + depthMilliseconds * Oscillator.FastSine(next + 0.27f) - slowLater) / Step;
            float fastSlope = (14 + depthMilliseconds * Oscillator.FastSine(2 * next + 0.49f) * 0.5f - fast) / Step;
            float fastLaterSlope = (16 + depthMilliseconds * Oscillator.FastSine(2 * next + 0.7f) * 0.5f - fastLater) / Step;
            for (int i = to - 1; i >= from; i--)
            {
                int k = i - from;
                float a = Tap(left, i, slow + slowSlope * k) + Tap(right, i, fastLater + fastLaterSlope * k);
                float b = Tap(right, i, slowLater + slowLaterSlope * k) + Tap(left, i, fast + fastSlope * k);
                left[i] += mix * 0.7f * a;
                right[i] += mix * 0.7f * b;
            }
        }
    }

    private static float Tap(float[] samples, int i, float milliseconds)
    {
        float back = milliseconds * (Signal.Rate / 1000f);
        int whole = (int)back;
        float part = back - whole;
        int newer = i - whole;
        int older = newer - 1;
        return older < 0 ? 0 : samples[newer] * (1 - part) + samples[older] * part;
    }
}
