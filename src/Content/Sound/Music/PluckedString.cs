using System.Buffers;
using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>
/// A string as a loop of samples: a burst of noise runs round, and each round takes away some of its highs.
/// </summary>
public static class PluckedString
{
    private const int Width = 8;

    /// <summary>How long a buffer must be that receives so many samples: they are made eight at a time.</summary>
    public static int RoomFor(int length) => (length + Width - 1) / Width * Width + 1;

    /// <param name="samples">Receives the sound from the second place on.</param>
    /// <param name="seconds">How long the A of 220 Hz rings; higher strings ring shorter.</param>
    public static void Play(Span<float> samples, float hertz, float seconds, float velocity, uint seed)
    {
        // the loop filter holds samples back by half a sample, the rest is read between two of them
        float period = Signal.Rate / hertz - 0.5f;
        int round = (int)period + 1;
        float part = period - (int)period;
        float loss = MathF.Pow(10, -3 * period / Signal.Rate / (seconds * MathF.Sqrt(220 / hertz)));
        // eight samples at once: what they need was written a round ago
        float[] line = ArrayPool<float>.Shared.Rent(round + samples.Length);
        Excite(line.AsSpan(0, round), velocity, seed);
        samples[0] = 0;
        for (int i = 0; i + Width < samples.Length; i += Width)
        {
            var read = Vector256.Create(line, i + 1) * (1 - part) + Vector256.Create(line, i) * part;
            read.CopyTo(samples[(1 + i)..]);
            ((read + Vector256.Create<float>(samples.Slice(i, Width))) * (0.5f * loss)).CopyTo(line, round + i);
        }
        ArrayPool<float>.Shared.Return(line);
    }

    /// <summary>Plucked a fifth of the way along, where every fifth overtone is missing; soft touches are darker.</summary>
    private static void Excite(Span<float> line, float velocity, uint seed)
    {
        var noise = new Noise(seed);
        var burst = new float[line.Length];
        float bright = 0.25f + 0.6f * Math.Min(velocity, 1);
        float value = 0;
        for (int i = 0; i < burst.Length; i++) burst[i] = value += bright * (noise.Next() - value);
        int apart = Math.Max(1, line.Length / 5);
        float mean = 0;
        for (int i = 0; i < line.Length; i++) mean += line[i] = burst[i] - burst[(i + apart) % burst.Length];
        mean /= line.Length;
        float power = 0;
        for (int i = 0; i < line.Length; i++)
        {
            line[i] -= mean;
            power += line[i] * line[i];
        }
        float level = 0.6f / MathF.Sqrt(power / line.Length + 1e-9f);
        for (int i = 0; i < line.Length; i++) line[i] *= level;
    }
}
