using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>A curve that maps each sample to another.</summary>
public interface ICurve
{
    float At(float x);
}

/// <summary>Soft clipping: nearly straight up to half of full scale, flat at the top.</summary>
public readonly struct SoftClip(float gain, float bias = 0) : ICurve
{
    private readonly float rest = Clip(bias);

    public float At(float x) => Clip(x * gain + bias) - rest;

    /// <summary>Close to the hyperbolic tangent, and many times faster.</summary>
    public static float Clip(float x)
    {
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }
}

/// <summary>Bends a signal at four times its rate, so that the new overtones do not fold back as false notes.</summary>
public static class Distortion
{
    private const int Factor = 4;
    private const int Taps = 64;
    private const int Block = 2048;

    private static readonly float[] LowPass = MakeLowPass();

    /// <summary>The low pass taken apart into one short filter for each of the new samples, newest sample last.</summary>
    private static readonly float[][] Phases = MakePhases();

    /// <param name="amount">0 leaves the signal nearly alone, 1 flattens all but the quietest.</param>
    public static void Drive(Signal signal, float amount)
    {
        var curve = new SoftClip(1 + 8 * amount);
        float level = 1 / SoftClip.Clip(Math.Min(1 + 8 * amount, 3));
        Bend(signal.Left, curve);
        Bend(signal.Right, curve);
        signal.Scale(level);
    }

    public static void Bend<T>(float[] samples, T curve)
        where T : struct, ICurve
    {
        const int History = Taps / Factor;
        var input = new float[Block + History];
        var dense = new float[(Block * Factor) + Taps];
        for (int at = 0; at < samples.Length; at += Block)
        {
            int count = Math.Min(Block, samples.Length - at);
            samples.AsSpan(at, count).CopyTo(input.AsSpan(History));
            for (int i = 0; i < count; i++)
            {
                for (int p = 0; p < Factor; p++)
                    dense[Taps + i * Factor + p] = curve.At(Factor * Dot(input, i + 1, Phases[p]));
            }
            for (int i = 0; i < count; i++) samples[at + i] = Dot(dense, (i + 1) * Factor, LowPass);
            input.AsSpan(count, History).CopyTo(input);
            dense.AsSpan(count * Factor, Taps).CopyTo(dense);
        }
    }

    private static float Dot(float[] samples, int at, float[] filter)
    {
        var sum = Vector256<float>.Zero;
        for (int k = 0; k < filter.Length; k += 8)
            sum += Vector256.Create(samples.AsSpan(at + k, 8)) * Vector256.Create(filter.AsSpan(k, 8));
        return Vector256.Sum(sum);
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
        var phases = new float[Factor][];
        for (int p = 0; p < Factor; p++)
        {
            phases[p] = new float[Taps / Factor];
            for (int k = 0; k < phases[p].Length; k++) phases[p][^(k + 1)] = LowPass[k * Factor + p];
        }
        return phases;
    }
}
