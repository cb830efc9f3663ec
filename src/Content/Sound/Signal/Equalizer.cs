using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>One band of an equaliser: a fixed second-order filter.</summary>
public struct Equalizer
{
    private readonly double b0, b1, b2, a1, a2;
    private double z1, z2;

    private Equalizer(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Equalizer Peak(double hertz, double width, double decibels)
    {
        double a = Math.Pow(10, decibels / 40);
        var (alpha, cos) = Shape(hertz, width);
        return new Equalizer(1 + alpha * a, -2 * cos, 1 - alpha * a, 1 + alpha / a, -2 * cos, 1 - alpha / a);
    }

    public static Equalizer HighShelf(double hertz, double decibels)
    {
        double a = Math.Pow(10, decibels / 40);
        var (alpha, cos) = Shape(hertz, 0.707);
        double r = 2 * Math.Sqrt(a) * alpha;
        return new Equalizer(
            a * (a + 1 + (a - 1) * cos + r), -2 * a * (a - 1 + (a + 1) * cos), a * (a + 1 + (a - 1) * cos - r),
            a + 1 - (a - 1) * cos + r, 2 * (a - 1 - (a + 1) * cos), a + 1 - (a - 1) * cos - r);
    }

    public static Equalizer LowCut(double hertz, double width = 0.707)
    {
        var (alpha, cos) = Shape(hertz, width);
        return new Equalizer((1 + cos) / 2, -(1 + cos), (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Equalizer HighCut(double hertz, double width = 0.707)
    {
        var (alpha, cos) = Shape(hertz, width);
        return new Equalizer((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public double Run(double x)
    {
        double y = b0 * x + z1;
        z1 = b1 * x - a1 * y + z2;
        z2 = b2 * x - a2 * y;
        return y;
    }

    public static void Apply(float[] samples, params ReadOnlySpan<Equalizer> bands)
    {
        foreach (var band in bands)
        {
            var filter = band;
            for (int i = 0; i < samples.Length; i++) samples[i] = (float)filter.Run(samples[i]);
        }
    }

    /// <summary>Both channels at once, which takes no longer than one.</summary>
    public static void Apply(Signal signal, params ReadOnlySpan<Equalizer> bands)
    {
        float[] left = signal.Left;
        float[] right = signal.Right;
        foreach (var band in bands)
        {
            var z1 = Vector128<double>.Zero;
            var z2 = Vector128<double>.Zero;
            for (int i = 0; i < left.Length; i++)
            {
                var x = Vector128.Create((double)left[i], right[i]);
                var y = x * band.b0 + z1;
                z1 = x * band.b1 - y * band.a1 + z2;
                z2 = x * band.b2 - y * band.a2;
                left[i] = (float)y[0];
                right[i] = (float)y[1];
            }
        }
    }

    private static (double Alpha, double Cos) Shape(double hertz, double width)
    {
        double angle = 2 * Math.PI * Math.Min(hertz, Signal.Rate * 0.49) / Signal.Rate;
        return (Math.Sin(angle) / (2 * width), Math.Cos(angle));
    }
}
