namespace Tarvik.Content;

/// <summary>
/// A string as a loop of samples: a burst of noise runs round, and each round takes away some of its highs.
/// </summary>
public static class PluckedString
{
    /// <param name="seconds">How long the A of 220 Hz rings; higher strings ring shorter.</param>
    public static float[] Play(int length, float hertz, float seconds, float velocity, uint seed)
    {
        // the loop filter holds samples back by half a sample, the rest is read between two of them
        float period = Signal.Rate / hertz - 0.5f;
        int whole = (int)period;
        float part = period - whole;
        var line = new float[whole + 1];
        Excite(line, velocity, seed);
        float loss = MathF.Pow(10, -3 * period / Signal.Rate / (seconds * MathF.Sqrt(220 / hertz)));
        var samples = new float[length];
        int place = 0;
        float last = 0;
        float smooth = 0;
        for (int i = 0; i < length; i++)
        {
            int next = place + 1 == line.Length ? 0 : place + 1;
            // the oldest sample lies at the place, the one after it is next
            float read = line[next] * (1 - part) + line[place] * part;
            smooth = 0.5f * (read + last);
            last = read;
            line[place] = smooth * loss;
            samples[i] = read;
            place = next;
        }
        return samples;
    }

    /// <summary>Plucked a fifth of the way along, where every fifth overtone is missing; soft touches are darker.</summary>
    private static void Excite(float[] line, float velocity, uint seed)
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
