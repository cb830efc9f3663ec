/*
 * Filters both channels in the lanes of one vector, using two integrator memories. Set turns
 * frequency and resonance into gains; Low, Band and High each take a Step and form their output
 * from it. Since a Step moves the memories on, call just one of them per sample.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>A <see cref="StateFilter"/> for left and right at once, which takes no longer than for one.</summary>
public struct PairFilter
{
    private Vector128<float> memory1, memory2;
    private float damping, gain2, gain3, keep1, keep2;

    public PairFilter(float hertz, float resonance) => Set(hertz, resonance);

    /// <param name="resonance">0.7 is flat, more makes the frequency itself ring.</param>
    public void Set(float hertz, float resonance)
    {
        // The clamp stays below half the sample rate, where the tangent runs to infinity; 12000 Hz
        // gives 1. Set leaves the memories alone, so settings can change in mid-sound.
        float g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Signal.Rate * 0.46f) / Signal.Rate);
        damping = 1 / Math.Max(resonance, 0.1f);
        float gain1 = 1 / (1 + g * (g + damping));
        gain2 = 2 * g * gain1;
        gain3 = g * gain2;
        keep1 = 2 * gain1 - 1;
        keep2 = 1 - gain3;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector128<float> Low(Vector128<float> x)
    {
        var (_, low) = Step(x);
        return low;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector128<float> Band(Vector128<float> x)
    {
        var (band, _) = Step(x);
        return band * damping;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector128<float> High(Vector128<float> x)
    {
        var (band, low) = Step(x);
        return x - band * damping - low;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private (Vector128<float> Band, Vector128<float> Low) Step(Vector128<float> x)
    {
        // Both new states are worked out from the old ones, so neither memory may be stored
        // earlier.
        var next1 = memory1 * keep1 + (x - memory2) * gain2;
        var next2 = memory2 * keep2 + (memory1 * gain2 + x * gain3);
        var band = (next1 + memory1) * 0.5f;
        var low = (next2 + memory2) * 0.5f;
        memory1 = next1;
        memory2 = next2;
        return (band, low);
    }
}
