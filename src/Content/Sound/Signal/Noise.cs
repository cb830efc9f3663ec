namespace Tarvik.Content;

/// <summary>A fast source of random numbers that gives the same ones for the same seed on every machine.</summary>
public struct Noise
{
    private uint state;

    public Noise(uint seed) => state = seed * 2654435761u | 1;

    /// <summary>The next number in -1..1, all equally likely.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / 2147483648f);
    }

    /// <summary>The next number in 0..1.</summary>
    public float Unit() => Next() * 0.5f + 0.5f;
}
