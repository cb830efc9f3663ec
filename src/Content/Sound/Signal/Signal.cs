using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>Two channels of samples at 48 kHz, full scale at 1: what every synthesiser and treatment works on.</summary>
public sealed class Signal
{
    public const int Rate = 48000;

    public readonly float[] Left;
    public readonly float[] Right;

    public Signal(int length) => (Left, Right) = (new float[length], new float[length]);

    private Signal(float[] both) => Left = Right = both;

    public int Length => Left.Length;

    public static Signal FromMono(float[] samples)
    {
        var signal = new Signal(samples.Length);
        samples.CopyTo(signal.Left, 0);
        samples.CopyTo(signal.Right, 0);
        return signal;
    }

    /// <summary>Both sides are the very same samples: for signals that are only read from now on.</summary>
    public static Signal SameOnBothSides(float[] samples) => new(samples);

    public float[] ToMono()
    {
        var mono = new float[Length];
        for (int i = 0; i < mono.Length; i++) mono[i] = (Left[i] + Right[i]) * 0.5f;
        return mono;
    }

    /// <summary>Adds another signal that starts at a sample of this one; what lies outside is left out.</summary>
    public void Mix(Signal other, float gain = 1, int at = 0) => Mix(other, gain, at, 0, other.Length);

    /// <summary>Adds a piece of another signal, which itself starts at a sample of this one.</summary>
    public void Mix(Signal other, float gain, int at, int from, int to)
    {
        from = Math.Max(from, -at);
        int count = Math.Min(to, Length - at) - from;
        if (count <= 0) return;
        AddScaled(other.Left.AsSpan(from, count), gain, Left.AsSpan(at + from, count));
        AddScaled(other.Right.AsSpan(from, count), gain, Right.AsSpan(at + from, count));
    }

    public void Scale(float gain)
    {
        ScaleAll(Left, gain);
        ScaleAll(Right, gain);
    }

    public Signal Slice(int from, int length)
    {
        var slice = new Signal(length);
        Array.Copy(Left, from, slice.Left, 0, length);
        Array.Copy(Right, from, slice.Right, 0, length);
        return slice;
    }

    public float Peak() => Math.Max(PeakOf(Left), PeakOf(Right));

    public static float PeakOf(float[] samples)
    {
        var highest = Vector256<float>.Zero;
        int i = 0;
        for (; i + 8 <= samples.Length; i += 8) highest = Vector256.Max(highest, Vector256.Abs(Vector256.Create(samples, i)));
        float peak = 0;
        for (int k = 0; k < 8; k++) peak = Math.Max(peak, highest[k]);
        for (; i < samples.Length; i++) peak = Math.Max(peak, Math.Abs(samples[i]));
        return peak;
    }

    private static void AddScaled(ReadOnlySpan<float> source, float gain, Span<float> target)
    {
        int i = 0;
        for (; i + 8 <= source.Length; i += 8)
        {
            var place = target.Slice(i, 8);
            (Vector256.Create<float>(place) + Vector256.Create(source.Slice(i, 8)) * gain).CopyTo(place);
        }
        for (; i < source.Length; i++) target[i] += source[i] * gain;
    }

    private static void ScaleAll(float[] samples, float gain)
    {
        for (int i = 0; i < samples.Length; i++) samples[i] *= gain;
    }
}
