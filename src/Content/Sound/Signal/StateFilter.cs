namespace Tarvik.Content;

/// <summary>A filter whose frequency may move quickly without clicks: low, band and high pass at once.</summary>
public struct StateFilter
{
    private float memory1, memory2;
    private float damping, gain1, gain2, gain3;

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
        gain1 = 1 / (1 + g * (g + damping));
        gain2 = g * gain1;
        gain3 = g * gain2;
    }

    public void Run(float x)
    {
        float v3 = x - memory2;
        float v1 = gain1 * memory1 + gain2 * v3;
        float v2 = memory2 + gain2 * memory1 + gain3 * v3;
        memory1 = 2 * v1 - memory1;
        memory2 = 2 * v2 - memory2;
        Low = v2;
        Band = v1 * damping;
        High = x - damping * v1 - v2;
    }
}
