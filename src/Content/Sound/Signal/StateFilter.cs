using System.Runtime.CompilerServices;

namespace Tarvik.Content;

/// <summary>A filter whose frequency may move quickly without clicks: low, band and high pass at once.</summary>
public struct StateFilter
{
    private float memory1, memory2;
    private float damping, gain2, gain3, keep1, keep2;

    public float Low { get; private set; }

    /// <summary>The band around the frequency, at its own level there whatever the resonance.</summary>
    public float Band { get; private set; }

    public float High { get; private set; }

    public StateFilter(float hertz, float resonance) => Set(hertz, resonance);

    /// <param name="resonance">0.7 is flat, more makes the frequency itself ring.</param>
    public void Set(float hertz, float resonance)
    {
        float g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Signal.Rate * 0.46f) / Signal.Rate);
        damping = 1 / Math.Max(resonance, 0.1f);
        float gain1 = 1 / (1 + g * (g + damping));
        gain2 = g * gain1;
        gain3 = g * gain2;
        keep1 = 2 * gain1 - 1;
        keep2 = 1 - 2 * gain3;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Run(float x)
    {
        // the memories come first, and by the shortest way: each sample has to wait for those of the one before
        float next1 = keep1 * memory1 + (2 * gain2 * x - 2 * gain2 * memory2);
        float next2 = keep2 * memory2 + (2 * gain2 * memory1 + 2 * gain3 * x);
        float band = 0.5f * (next1 + memory1);
        Low = 0.5f * (next2 + memory2);
        Band = band * damping;
        High = x - Band - Low;
        memory1 = next1;
        memory2 = next2;
    }
}
