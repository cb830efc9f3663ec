using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>A curve that maps each sample to another, eight at a time.</summary>
public interface ICurve
{
    Vector256<float> At(Vector256<float> x);
}

/// <summary>Soft clipping: nearly straight up to half of full scale, flat at the top.</summary>
public readonly struct SoftClip(float gain, float bias = 0) : ICurve
{
    private readonly float rest = Clip(bias);

    public Vector256<float> At(Vector256<float> x) => Clip(x * gain + Vector256.Create(bias)) - Vector256.Create(rest);

    /// <summary>Close to the hyperbolic tangent, and many times faster.</summary>
    public static float Clip(float x)
    {
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }

    public static Vector256<float> Clip(Vector256<float> x)
    {
        x = Vector256.Min(Vector256.Max(x, Vector256.Create(-3f)), Vector256.Create(3f));
        var square = x * x;
        return x * (square + Vector256.Create(27f)) / (square * 9 + Vector256.Create(27f));
    }
}

/// <summary>Bends a signal at four times its rate, so that the new overtones do not fold back as false notes.</summary>
public static class Distortion
{
    private const int Factor = 4;
    private const int Taps = 64;
    private const int Block = 2048;

    /// <summary>Samples of the past that each short filter needs.</summary>
    private const int History = Taps / Factor;

    /// <summary>The low pass taken apart into one short filter for each of the new samples, newest sample last.</summary>
    private static readonly float[][] Phases = MakePhases();

    /// <param name="amount">0 leaves the signal nearly alone, 1 flattens all but the quietest.</param>
    public static void Drive(Signal signal, float amount)
    {
        var curve = new SoftClip(1 + 8 * amount);
        float level = 1 / SoftClip.Clip(Math.Min(1 + 8 * amount, 3));
        Bend(signal.Left.AsSpan(), curve);
        Bend(signal.Right.AsSpan(), curve);
        signal.Scale(level);
    }

    public static void Bend<T>(Span<float> samples, T curve)
        where T : struct, ICurve
    {
        // room for a whole number of vectors beyond each block
        var input = new float[History + Block + 8];
        var output = new float[Block + 8];
        var dense = new float[Factor][];
        for (int p = 0; p < Factor; p++) dense[p] = new float[History + Block + 8];
        for (int at = 0; at < samples.Length; at += Block)
        {
            int count = Math.Min(Block, samples.Length - at);
            samples.Slice(at, count).CopyTo(input.AsSpan(History));
            for (int p = 0; p < Factor; p++)
            {
                for (int i = 0; i < count; i += 8)
                    curve.At(Filter(input, i + 1, Phases[p], Vector256<float>.Zero) * Factor).CopyTo(dense[p], History + i);
            }
            for (int i = 0; i < count; i += 8)
            {
                var sum = Vector256<float>.Zero;
                // the filter is the same from both ends, so the phases serve here, too, in reverse order
                for (int p = 0; p < Factor; p++) sum = Filter(dense[p], i + 1, Phases[Factor - 1 - p], sum);
                sum.CopyTo(output, i);
            }
            output.AsSpan(0, count).CopyTo(samples[at..]);
            input.AsSpan(count, History).CopyTo(input);
            foreach (float[] phase in dense) phase.AsSpan(count, History).CopyTo(phase);
        }
    }

    /// <summary>Eight results side by side, each of <see cref="History"/> samples.</summary>
    private static Vector256<float> Filter(float[] samples, int at, float[] filter, Vector256<float> sum)
    {
        ref float first = ref MemoryMarshal.GetReference(samples.AsSpan(at, History + 7));
        for (nuint k = 0; k < History; k++) sum += Vector256.LoadUnsafe(ref first, k) * filter[k];
        return sum;
    }

    private static float[] MakeLowPass()
    {
        var taps = new float[Taps];
        for (int i = 0; i < Taps; i++)
        {
            double x = Math.PI * (i - (Taps - 1) / 2.0) / Factor * 0.92;
            double turn = 2 * Math.PI * (i + 0.5) / Taps;
            taps[i] = (float)(Math.Sin(x) / x * (0.42 - 0.5 * Math.Cos(turn) + 0.08 * Math.Cos(2 * turn)));
        }
        float sum = taps.Sum();
        return [.. taps.Select(t => t / sum)];
    }

    private static float[][] MakePhases()
    {
        float[] lowPass = MakeLowPass();
        var phases = new float[Factor][];
        for (int p = 0; p < Factor; p++)
        {
            phases[p] = new float[History];
            for (int k = 0; k < History; k++) phases[p][^(k + 1)] = lowPass[k * Factor + p];
        }
        return phases;
    }
}
