/*
 * Changes the frequency balance of samples with second-order filters. The factories get their
 * coefficients from a frequency through Shape, and the constructor normalises them. Either Apply
 * then runs the samples in place through a chain of bands, each fed by the one before. Filter
 * memory lasts for a single call, so a sound filtered in pieces would lose it at the joints.
 */
using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>One band of an equaliser: a fixed second-order filter.</summary>
public readonly struct Equalizer
{
    private readonly double b0, b1, b2, a1, a2;

    /// <summary>
    /// Dividing by a0 makes the leading feedback coefficient 1, so the sample loops need no
    /// division.
    /// </summary>
    private Equalizer(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Equalizer Peak(double hertz, double width, double decibels)
    {
        // The root of the wanted gain, as it multiplies alpha above and divides it below: 6 dB
        // gives 1.41, squared a gain of 2 at the centre. At 0 dB both halves match and nothing
        // changes.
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

    /// <summary>
    /// All bands in one go, which takes little longer than one: while a band waits for its result, the next works on the sample before.
    /// </summary>
    public static void Apply(Span<float> samples, params ReadOnlySpan<Equalizer> bands)
    {
        Span<double> memory = stackalloc double[2 * bands.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            double x = samples[i];
            for (int k = 0; k < bands.Length; k++)
            {
                ref readonly var band = ref bands[k];
                double y = x * band.b0 + memory[2 * k];
                // This needs the second memory from the previous sample, so it must run before the
                // next line overwrites it.
                memory[2 * k] = x * band.b1 + memory[2 * k + 1] - y * band.a1;
                memory[2 * k + 1] = x * band.b2 - y * band.a2;
                x = y;
            }
            samples[i] = (float)x;
        }
    }

    /// <summary>Both channels at once, which takes no longer than one.</summary>
    public static void Apply(Signal signal, params ReadOnlySpan<Equalizer> bands)
    {
        float[] left = signal.Left;
        float[] right = signal.Right;
        Span<Vector128<double>> memory = stackalloc Vector128<double>[2 * bands.Length];
        for (int i = 0; i < left.Length; i++)
        {
            // Both sides are read before either is written, so a signal whose Left and Right are
            // one array is still filtered just once.
            var x = Vector128.Create((double)left[i], right[i]);
            for (int k = 0; k < bands.Length; k++)
            {
                ref readonly var band = ref bands[k];
                var y = x * band.b0 + memory[2 * k];
                memory[2 * k] = x * band.b1 + memory[2 * k + 1] - y * band.a1;
                memory[2 * k + 1] = x * band.b2 - y * band.a2;
                x = y;
            }
            left[i] = (float)x[0];
            right[i] = (float)x[1];
        }
    }

    private static (double Alpha, double Cos) Shape(double hertz, double width)
    {
        // The cap at 23520 Hz keeps the angle below half a turn, where the sine, and with it
        // alpha, stays positive. A greater width gives a smaller alpha and so a narrower band.
        double angle = 2 * Math.PI * Math.Min(hertz, Signal.Rate * 0.49) / Signal.Rate;
        return (Math.Sin(angle) / (2 * width), Math.Cos(angle));
    }
}
