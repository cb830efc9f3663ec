namespace Tarvik.Content;

/// <summary>Adds slowly wandering copies, so that one player sounds like several.</summary>
public static class Chorus
{
    /// <param name="around">For loops: the copies wander in whole turns and reach back over the seam.</param>
    public static Signal Of(Signal signal, float turnsPerSecond, float depthMilliseconds, float mix, bool around)
    {
        int length = signal.Length;
        float turns = Math.Max(1, MathF.Round(turnsPerSecond * length / Signal.Rate));
        var result = new Signal(length);
        for (int i = 0; i < length; i++)
        {
            float turn = turns * i / length;
            float slow = Oscillator.FastSine(turn);
            float slowLater = Oscillator.FastSine(turn + 0.27f);
            float fast = Oscillator.FastSine(2 * turn + 0.49f) * 0.5f;
            float fastLater = Oscillator.FastSine(2 * turn + 0.7f) * 0.5f;
            float a = Tap(signal.Left, i, 9 + depthMilliseconds * slow, around) + Tap(signal.Right, i, 16 + depthMilliseconds * fastLater, around);
            float b = Tap(signal.Right, i, 11 + depthMilliseconds * slowLater, around) + Tap(signal.Left, i, 14 + depthMilliseconds * fast, around);
            result.Left[i] = signal.Left[i] + mix * 0.7f * a;
            result.Right[i] = signal.Right[i] + mix * 0.7f * b;
        }
        return result;
    }

    private static float Tap(float[] samples, int i, float milliseconds, bool around)
    {
        float back = milliseconds * (Signal.Rate / 1000f);
        int whole = (int)back;
        float part = back - whole;
        int newer = i - whole;
        int older = newer - 1;
        if (older < 0)
        {
            if (!around) return 0;
            older += samples.Length;
            if (newer < 0) newer += samples.Length;
        }
        return samples[newer] * (1 - part) + samples[older] * part;
    }
}
