using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>How loud a signal is to ears, in LUFS (ITU-R BS.1770).</summary>
/// <param name="Whole">Over all of it, pauses left out.</param>
/// <param name="Loudest">Of its loudest 400 ms.</param>
/// <param name="Range">Between its quiet and its loud passages, in LU.</param>
public readonly record struct Loudness(float Whole, float Loudest, float Range)
{
    private const int Block = Signal.Rate / 100;
    private const int Window = 40;
    private const float Silence = -70;

    public static Loudness Of(Signal signal)
    {
        double[] energy = Weighted(signal);
        var windows = Windows(energy, Window, 10);
        double loudest = Windows(energy, Window, 1).Max();
        double whole = Gated(windows, -10);
        var phrases = Windows(energy, 300, 100);
        double gate = ToLufs(Gated(phrases, -20)) - 20;
        float[] heard = [.. phrases.Select(ToLufs).Where(l => l > Silence && l >= gate).Order()];
        float range = heard.Length < 3 ? 0 : heard[(int)(0.95 * (heard.Length - 1))] - heard[(int)(0.1 * (heard.Length - 1))];
        return new Loudness(ToLufs(whole), ToLufs(loudest), range);
    }

    /// <summary>
    /// Energy of each 10 ms after the filter that stands for head and ear. The four quarters of the signal pass it
    /// side by side; each begins a little earlier, so that the filter has settled when it counts.
    /// </summary>
    private static double[] Weighted(Signal signal)
    {
        const int Settling = 10;
        float[] left = signal.Left;
        float[] right = signal.Right;
        int quarter = (signal.Length / Block + 4) / 4;
        var energy = new double[Math.Max(quarter * 4, Window)];
        Vector256<float> a1 = default, a2 = default, b1 = default, b2 = default;
        for (int block = -Settling; block < quarter; block++)
        {
            var sum = Vector256<float>.Zero;
            int end = (block + 1) * Block;
            for (int i = block * Block; i < end; i++)
            {
                int second = i + quarter * Block;
                int third = second + quarter * Block;
                int fourth = third + quarter * Block;
                var x = Vector256.Create(
                    At(left, i), At(right, i), At(left, second), At(right, second), At(left, third), At(right, third), At(left, fourth),
                    At(right, fourth));
                var head = x * 1.53512486f + a1;
                a1 = x * -2.69169619f + a2 + head * 1.69065929f;
                a2 = x * 1.19839281f - head * 0.73248077f;
                var ear = head + b1;
                b1 = b2 - head * 2 + ear * 1.99004745f;
                b2 = head - ear * 0.99007225f;
                sum += ear * ear;
            }
            if (block < 0) continue;
            for (int k = 0; k < 4; k++) energy[block + k * quarter] = sum[2 * k] + sum[2 * k + 1];
        }
        return energy;

        static float At(float[] samples, int i) => (uint)i < (uint)samples.Length ? samples[i] : 0;
    }

    private static List<double> Windows(double[] energy, int length, int step)
    {
        var windows = new List<double>();
        for (int i = 0; i + length <= energy.Length; i += step)
        {
            double sum = 0;
            for (int k = 0; k < length; k++) sum += energy[i + k];
            windows.Add(sum / (length * Block));
        }
        return windows;
    }

    /// <summary>The mean, first without silence, then without what is much quieter than that mean.</summary>
    private static double Gated(List<double> windows, float below)
    {
        double mean = Mean(windows, Silence);
        return Mean(windows, ToLufs(mean) + below);
    }

    private static double Mean(List<double> windows, float gate)
    {
        double sum = 0;
        int count = 0;
        foreach (double window in windows)
        {
            if (ToLufs(window) <= gate) continue;
            sum += window;
            count++;
        }
        return count == 0 ? 0 : sum / count;
    }

    private static float ToLufs(double power) => (float)(-0.691 + 10 * Math.Log10(Math.Max(power, 1e-12)));
}
