namespace Tarvik.Content;

/// <summary>
/// Gives speech another tune and leaves its vowels alone: single swings of the voice are cut out and set closer together
/// or farther apart.
/// </summary>
public static class Intonation
{
    private const int Hop = Signal.Rate / 200;
    private const int Window = Signal.Rate / 25;
    private const int ShortestSwing = Signal.Rate / 260;
    private const int LongestSwing = Signal.Rate / 62;

    /// <summary>How alike two swings in a row are where the voice sings rather than hisses.</summary>
    private const float Voiced = 0.7f;

    /// <param name="speech">Without silence at its ends.</param>
    /// <param name="tune">Hertz, from the first sound (0) to the last (1).</param>
    public static float[] Sing(float[] speech, Curve tune)
    {
        float[] low = [.. speech];
        Equalizer.Apply(low, Equalizer.HighCut(700));
        int[] swings = Swings(speech, low);
        var (places, lengths) = Marks(low, swings);
        var sung = new float[speech.Length];
        int nearest = 0;
        for (float at = 0; at < speech.Length;)
        {
            while (nearest + 1 < places.Count && Math.Abs(places[nearest + 1] - at) < Math.Abs(places[nearest] - at)) nearest++;
            int length = lengths[nearest];
            bool isVoiced = swings[Math.Min(places[nearest] / Hop, swings.Length - 1)] > 0;
            float step = isVoiced ? Signal.Rate / tune.At(at / speech.Length) : length;
            AddSwing(speech, places[nearest], length, sung, (int)at, step / length);
            at += step;
        }
        return sung;
    }

    /// <summary>The first and last pitch of speech in hertz, each the middle one of a fifth of its voiced time.</summary>
    public static (float Start, float End) Ends(float[] speech)
    {
        float[] low = [.. speech];
        Equalizer.Apply(low, Equalizer.HighCut(700));
        int[] voiced = [.. Swings(speech, low).Where(length => length > 0)];
        if (voiced.Length < 10) return (0, 0);
        int part = voiced.Length / 5;
        float Middle(int[] lengths) => (float)Signal.Rate / lengths.Order().ElementAt(lengths.Length / 2);
        return (Middle(voiced[..part]), Middle(voiced[^part..]));
    }

    private static void AddSwing(float[] speech, int from, int length, float[] sung, int to, float gain)
    {
        for (int i = -length; i < length; i++)
        {
            if (from + i < 0 || from + i >= speech.Length || to + i < 0 || to + i >= sung.Length) continue;
            sung[to + i] += speech[from + i] * gain * (0.5f + 0.5f * MathF.Cos(MathF.PI * i / length));
        }
    }

    /// <summary>Length of the voice's swings in samples at every hop, 0 where it has none.</summary>
    private static int[] Swings(float[] speech, float[] low)
    {
        var swings = new int[speech.Length / Hop + 1];
        float peak = Signal.PeakOf(low);
        int last = 0;
        for (int k = 0; k < swings.Length; k++)
        {
            int from = Math.Clamp(k * Hop - Window / 2, 0, Math.Max(0, low.Length - Window - LongestSwing - 1));
            if (from + Window + LongestSwing >= low.Length) return swings;
            var window = low.AsSpan(from, Window);
            float own = Signal.PeakOf(window.ToArray());
            if (own < 0.05f * peak) continue;
            float best = Voiced;
            for (int length = ShortestSwing; length <= LongestSwing; length += 2)
            {
                float alike = Alike(window, low.AsSpan(from + length, Window));
                // twice the swing is as alike as the swing itself: the shorter one wins, and the one before is trusted
                if (last > 0 && Math.Abs(length - last) > last / 5) alike -= 0.08f;
                if (alike <= best + 0.01f) continue;
                best = alike;
                swings[k] = length;
            }
            last = swings[k];
        }
        return swings;
    }

    private static float Alike(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        float both = 0, first = 1e-9f, second = 1e-9f;
        for (int i = 0; i < a.Length; i += 4)
        {
            both += a[i] * b[i];
            first += a[i] * a[i];
            second += b[i] * b[i];
        }
        return both / MathF.Sqrt(first * second);
    }

    /// <summary>The peak of each swing; where the voice hisses, places at even distances.</summary>
    private static (List<int> Places, List<int> Lengths) Marks(float[] low, int[] swings)
    {
        var places = new List<int>();
        var lengths = new List<int>();
        int at = 0;
        bool wasVoiced = false;
        while (at < low.Length)
        {
            int length = swings[Math.Min(at / Hop, swings.Length - 1)];
            bool isVoiced = length > 0;
            if (isVoiced)
            {
                // the first one is looked for in a whole swing, the next ones where they should be
                int reach = wasVoiced ? length / 8 : length / 2;
                int highest = at;
                for (int i = Math.Max(0, at - reach); i < Math.Min(low.Length, at + reach); i++)
                {
                    if (low[i] > low[highest]) highest = i;
                }
                if (places.Count == 0 || highest > places[^1] + length / 3) at = highest;
            }
            else
            {
                length = Hop;
            }
            places.Add(at);
            lengths.Add(length);
            at += length;
            wasVoiced = isVoiced;
        }
        return (places, lengths);
    }
}
