using System.Collections.Concurrent;

namespace Tarvik.Content;

/// <summary>What frequencies a signal consists of.</summary>
public static class Spectrum
{
    /// <summary>The bands by which the balance of a sound is judged and corrected, in hertz.</summary>
    public static readonly (float From, float To)[] Bands = [(25, 60), (60, 150), (150, 400), (400, 1000), (1000, 2500), (2500, 6000), (6000, 16000)];

    /// <summary>Share of each band in the whole, in dB.</summary>
    public static float[] Balance(Signal signal)
    {
        const int Size = 8192;
        var samples = new float[Size];
        var total = new double[Size / 2];
        var power = new double[Size / 2];
        // the places are uneven, or they would fall on the same beat of every bar
        int places = Math.Clamp((int)(signal.Length * 2L / Size), 1, 200);
        double room = Math.Max(0, signal.Length - Size);
        for (int i = 0; i < places; i++)
        {
            int at = (int)(room * (i + i * 0.618034 % 1) / places);
            int count = Math.Min(Size, signal.Length - at);
            for (int k = 0; k < count; k++) samples[k] = (signal.Left[at + k] + signal.Right[at + k]) * 0.5f;
            Power(samples.AsSpan(0, count), 0, Size, power);
            for (int k = 0; k < total.Length; k++) total[k] += power[k];
        }
        double all = total.Sum() + 1e-20;
        return [.. Bands.Select(band => (float)(10 * Math.Log10(Sum(total, band.From, band.To, Size) / all + 1e-9)))];
    }

    public static double Sum(double[] power, float from, float to, int size)
    {
        double sum = 0;
        for (int k = (int)Math.Ceiling(from * size / Signal.Rate); k < Math.Min(power.Length, to * size / Signal.Rate); k++)
            sum += power[k];
        return sum;
    }

    /// <summary>One full turn in as many steps as a transform has places: its twiddles, and the fade at both ends.</summary>
    private static readonly ConcurrentDictionary<int, (double[] Cos, double[] Sin)> Turns = new();

    /// <summary>Power of each frequency in a piece of the samples, faded at both ends; outside them is silence.</summary>
    public static void Power(ReadOnlySpan<float> samples, int at, int size, Span<double> power)
    {
        var real = new double[size];
        var imaginary = new double[size];
        double[] turn = TurnOf(size).Cos;
        for (int i = Math.Max(0, -at); i < size && at + i < samples.Length; i++) real[i] = samples[at + i] * (0.5 - 0.5 * turn[i]);
        Transform(real, imaginary);
        for (int k = 0; k < size / 2; k++) power[k] = (real[k] * real[k] + imaginary[k] * imaginary[k]) * 8 / ((double)size * size);
    }

    /// <summary>The fast Fourier transform, in place; the length is a power of two.</summary>
    public static void Transform(double[] real, double[] imaginary)
    {
        int size = real.Length;
        for (int i = 1, j = 0; i < size; i++)
        {
            int bit = size >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i >= j) continue;
            (real[i], real[j]) = (real[j], real[i]);
            (imaginary[i], imaginary[j]) = (imaginary[j], imaginary[i]);
        }
        var (cos, sin) = TurnOf(size);
        for (int length = 2; length <= size; length <<= 1)
        {
            int half = length / 2;
            int stride = size / length;
            for (int start = 0; start < size; start += length)
            {
                for (int k = 0; k < half; k++)
                {
                    int a = start + k;
                    int b = a + half;
                    double c = cos[k * stride];
                    double s = -sin[k * stride];
                    double x = real[b] * c - imaginary[b] * s;
                    double y = real[b] * s + imaginary[b] * c;
                    real[b] = real[a] - x;
                    imaginary[b] = imaginary[a] - y;
                    real[a] += x;
                    imaginary[a] += y;
                }
            }
        }
    }

    private static (double[] Cos, double[] Sin) TurnOf(int size) => Turns.GetOrAdd(size, static steps =>
    {
        var cos = new double[steps];
        var sin = new double[steps];
        for (int k = 0; k < steps; k++) (sin[k], cos[k]) = Math.SinCos(2 * Math.PI * k / steps);
        return (cos, sin);
    });
}
