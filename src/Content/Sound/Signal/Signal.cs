namespace Tarvik.Content;

/// <summary>Two channels of samples at 48 kHz, full scale at 1: what every synthesiser and treatment works on.</summary>
public sealed class Signal(int length)
{
    public const int Rate = 48000;

    public readonly float[] Left = new float[length];
    public readonly float[] Right = new float[length];

    public int Length => Left.Length;

    public static Signal FromMono(float[] samples)
    {
        var signal = new Signal(samples.Length);
        samples.CopyTo(signal.Left, 0);
        samples.CopyTo(signal.Right, 0);
        return signal;
    }

    public float[] ToMono()
    {
        var mono = new float[Length];
        for (int i = 0; i < mono.Length; i++) mono[i] = (Left[i] + Right[i]) * 0.5f;
        return mono;
    }

    /// <summary>Adds another signal that starts at a sample of this one; what lies outside is left out.</summary>
    public void Mix(Signal other, float gain = 1, int at = 0)
    {
        int from = Math.Max(0, -at);
        int count = Math.Min(other.Length, Length - at) - from;
        if (count <= 0) return;
        AddScaled(other.Left.AsSpan(from, count), gain, Left.AsSpan(at + from, count));
        AddScaled(other.Right.AsSpan(from, count), gain, Right.AsSpan(at + from, count));
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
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
        float peak = 0;
        foreach (float x in samples) peak = Math.Max(peak, Math.Abs(x));
        return peak;
    }

    private static void AddScaled(ReadOnlySpan<float> source, float gain, Span<float> target)
    {
        for (int i = 0; i < source.Length; i++) target[i] += source[i] * gain;
    }

    private static void ScaleAll(float[] samples, float gain)
    {
        for (int i = 0; i < samples.Length; i++) samples[i] *= gain;
    }
}
