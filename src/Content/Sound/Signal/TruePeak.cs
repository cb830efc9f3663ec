using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>The highest point of the curve that a loudspeaker draws through the samples, which may lie between them.</summary>
public static class TruePeak
{
    private const int Reach = 8;

    /// <summary>Weights of the samples around a place a quarter, half and three quarters of the way to the next.</summary>
    private static readonly float[][] Between = [.. new[] { 0.25, 0.5, 0.75 }.Select(MakeWeights)];

    public static float Decibels(Signal signal)
    {
        float peak = signal.Peak();
        float floor = peak * 0.8f;
        foreach (float[] samples in new[] { signal.Left, signal.Right })
        {
            for (int i = 0; i < samples.Length; i++) peak = Math.Max(peak, Near(samples, i, floor));
        }
        return Scales.Decibels(peak);
    }

    /// <summary>The highest point from one sample up to the next; looked for only if the sample itself is above the floor.</summary>
    public static float Near(float[] samples, int i, float floor)
    {
        float peak = Math.Abs(samples[i]);
        if (peak < floor || i < Reach || i + Reach >= samples.Length) return peak;
        ReadOnlySpan<float> around = samples.AsSpan(i - Reach + 1, 2 * Reach);
        foreach (float[] weights in Between)
        {
            var value = Vector256.Create(around) * Vector256.Create(weights) + Vector256.Create(around[8..]) * Vector256.Create(weights, 8);
            peak = Math.Max(peak, Math.Abs(Vector256.Sum(value)));
        }
        return peak;
    }

    private static float[] MakeWeights(double part)
    {
        var weights = new float[2 * Reach];
        for (int k = 0; k < weights.Length; k++)
        {
            double t = k - Reach + 1 - part;
            weights[k] = (float)(Math.Sin(Math.PI * t) / (Math.PI * t) * (0.5 + 0.5 * Math.Cos(Math.PI * t / (Reach + 1))));
        }
        return weights;
    }
}
