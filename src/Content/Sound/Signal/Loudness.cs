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

    /// <summary>Energy of each 10 ms after the filter that stands for head and ear.</summary>
    private static double[] Weighted(Signal signal)
    {
        var energy = new double[Math.Max(signal.Length / Block + 1, Window)];
        Vector128<double> a1 = default, a2 = default, b1 = default, b2 = default;
        for (int i = 0; i < signal.Length;)
        {
            int end = Math.Min(signal.Length, i + Block);
            int block = i / Block;
            var sum = Vector128<double>.Zero;
            for (; i < end; i++)
            {
                var x = Vector128.Create((double)signal.Left[i], signal.Right[i]);
                var head = x * 1.53512485958697 + a1;
                a1 = x * -2.69169618940638 + head * 1.69065929318241 + a2;
                a2 = x * 1.19839281085285 - head * 0.73248077421585;
                var ear = head + b1;
                b1 = ear * 1.99004745483398 - head * 2 + b2;
                b2 = head - ear * 0.99007225036621;
                sum += ear * ear;
            }
            energy[block] = Vector128.Sum(sum);
        }
        return energy;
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
