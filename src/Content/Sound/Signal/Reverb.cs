namespace Tarvik.Content;

/// <summary>
/// A room: eight delay lines of unrelated lengths that feed each other, after a few short all-passes that
/// spread the first echoes.
/// </summary>
public static class Reverb
{
    private static readonly int[] LineLengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
    private static readonly int[] SpreadLengths = [225, 341, 241, 359];

    /// <param name="seconds">Until the room has become 60 dB quieter.</param>
    /// <param name="damping">Frequency above which the walls swallow sound.</param>
    /// <param name="size">1 for a hall, less for smaller rooms.</param>
    /// <param name="target">Receives the room at the gain; it may be the signal itself.</param>
    public static void Add(Signal signal, Signal target, float gain, float seconds, float damping = 5000, float size = 1, float delayMilliseconds = 14)
    {
        var lines = new float[8][];
        var places = new int[8];
        Span<float> decay = stackalloc float[8];
        Span<float> damped = stackalloc float[8];
        Span<float> v = stackalloc float[8];
        for (int k = 0; k < 8; k++)
        {
            lines[k] = new float[(int)(LineLengths[k] * size)];
            decay[k] = MathF.Pow(10, -3f * lines[k].Length / Signal.Rate / seconds);
        }
        var left = new Spread(SpreadLengths[0], SpreadLengths[1]);
        var right = new Spread(SpreadLengths[2], SpreadLengths[3]);
        float soften = 1 - MathF.Exp(-2 * MathF.PI * damping / Signal.Rate);
        // the way to the first wall; what it holds is the dry signal, whatever the target has become meanwhile
        int delay = (int)(delayMilliseconds * Signal.Rate / 1000);
        var wayLeft = new float[delay];
        var wayRight = new float[delay];
        for (int i = 0; i < signal.Length; i++)
        {
            int way = i % delay;
            float inLeft = left.Run(wayLeft[way]);
            float inRight = right.Run(wayRight[way]);
            wayLeft[way] = signal.Left[i];
            wayRight[way] = signal.Right[i];
            for (int k = 0; k < 8; k++)
            {
                damped[k] += soften * (lines[k][places[k]] - damped[k]);
                v[k] = damped[k] * decay[k];
            }
            target.Left[i] += gain * (v[0] - v[2] + v[4] - v[6]) * 0.5f;
            target.Right[i] += gain * (v[1] - v[3] + v[5] - v[7]) * 0.5f;
            Scatter(v);
            for (int k = 0; k < 8; k++)
            {
                lines[k][places[k]] = v[k] + ((k & 1) == 0 ? inLeft : inRight) * 0.5f;
                if (++places[k] == lines[k].Length) places[k] = 0;
            }
        }
    }

    /// <summary>Gives each line an equal share of all others (a Hadamard matrix), without loss.</summary>
    private static void Scatter(Span<float> v)
    {
        for (int half = 1; half < 8; half <<= 1)
        {
            for (int k = 0; k < 8; k++)
            {
                if ((k & half) != 0) continue;
                float a = v[k];
                float b = v[k + half];
                v[k] = a + b;
                v[k + half] = a - b;
            }
        }
        for (int k = 0; k < 8; k++) v[k] *= 0.35355339f;
    }

    /// <summary>Takes out the lowest notes, which would turn to mud, and smears what remains.</summary>
    private sealed class Spread(int first, int second)
    {
        private readonly float[] a = new float[first], b = new float[second];
        private int placeA, placeB;
        private StateFilter cut = new(180, 0.7f);

        public float Run(float x)
        {
            cut.Run(x);
            return AllPass(b, ref placeB, AllPass(a, ref placeA, cut.High));
        }

        private static float AllPass(float[] line, ref int place, float x)
        {
            float y = line[place] - 0.6f * x;
            line[place] = x + 0.6f * y;
            if (++place == line.Length) place = 0;
            return y;
        }
    }
}
