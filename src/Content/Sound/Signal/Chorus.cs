namespace Tarvik.Content;

/// <summary>Adds slowly wandering copies, so that one player sounds like several.</summary>
public static class Chorus
{
    /// <param name="period">The copies are back where they began after this many samples: the length of a loop.</param>
    public static void Apply(Signal signal, float turnsPerSecond, float depthMilliseconds, float mix, int period)
    {
        int length = signal.Length;
        double turns = Math.Max(1, Math.Round(turnsPerSecond * period / Signal.Rate));
        // from the end, because the copies need what lies before
        for (int i = length - 1; i >= 0; i--)
        {
            float turn = (float)(turns * i / period % 1);
            float slow = Oscillator.FastSine(turn);
            float slowLater = Oscillator.FastSine(turn + 0.27f);
            float fast = Oscillator.FastSine(2 * turn + 0.49f) * 0.5f;
            float fastLater = Oscillator.FastSine(2 * turn + 0.7f) * 0.5f;
            float a = Tap(signal.Left, i, 9 + depthMilliseconds * slow) + Tap(signal.Right, i, 16 + depthMilliseconds * fastLater);
            float b = Tap(signal.Right, i, 11 + depthMilliseconds * slowLater) + Tap(signal.Left, i, 14 + depthMilliseconds * fast);
            signal.Left[i] += mix * 0.7f * a;
            signal.Right[i] += mix * 0.7f * b;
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
