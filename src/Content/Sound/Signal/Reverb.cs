using System.Runtime.Intrinsics;

namespace Tarvik.Content;

/// <summary>
/// A room: eight delay lines of unrelated lengths that feed each other, after a few short all-passes that
/// spread the first echoes.
/// </summary>
public static class Reverb
{
    private static readonly int[] LineLengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
    private static readonly int[] SpreadLengths = [225, 341, 241, 359];

    /// <summary>More than the longest line.</summary>
    private const int RingLength = 4096;

    private static readonly Vector256<float> HeardLeft = Vector256.Create(1f, 0, -1, 0, 1, 0, -1, 0);
    private static readonly Vector256<float> HeardRight = Vector256.Create(0f, 1, 0, -1, 0, 1, 0, -1);

    /// <param name="seconds">Until the room has become 60 dB quieter.</param>
    /// <param name="damping">Frequency above which the walls swallow sound.</param>
    /// <param name="size">1 for a hall, less for smaller rooms.</param>
    /// <param name="target">Receives the room at the gain; it may be the signal itself.</param>
    public static void Add(
        Signal signal, Signal target, float gain, float seconds, float damping = 5000, float size = 1, float delayMilliseconds = 14)
    {
        // All lines lie in one ring of places for eight: what a line will give back is written as far ahead as the line
        // is long, and all eight are read at once.
        var ring = new float[8 * RingLength];
        Span<int> ahead = stackalloc int[8];
        Span<float> decays = stackalloc float[8];
        for (int k = 0; k < 8; k++)
        {
            ahead[k] = (int)(LineLengths[k] * size);
            decays[k] = MathF.Pow(10, -3f * ahead[k] / Signal.Rate / seconds);
        }
        var decay = Vector256.Create<float>(decays);
        var damped = Vector256<float>.Zero;
        var left = new Spread(SpreadLengths[0], SpreadLengths[1]);
        var right = new Spread(SpreadLengths[2], SpreadLengths[3]);
        float soften = 1 - MathF.Exp(-2 * MathF.PI * damping / Signal.Rate);
        // the way to the first wall; what it holds is the dry signal, whatever the target has become meanwhile
        var wayLeft = new float[(int)(delayMilliseconds * Signal.Rate / 1000)];
        var wayRight = new float[wayLeft.Length];
        int way = 0;
        for (int i = 0; i < signal.Length; i++)
        {
            float inLeft = left.Run(wayLeft[way]) * 0.5f;
            float inRight = right.Run(wayRight[way]) * 0.5f;
            wayLeft[way] = signal.Left[i];
            wayRight[way] = signal.Right[i];
            if (++way == wayLeft.Length) way = 0;
            int place = i & (RingLength - 1);
            damped += (Vector256.Create(ring.AsSpan(8 * place, 8)) - damped) * soften;
            var v = damped * decay;
            target.Left[i] += gain * 0.5f * Vector256.Sum(v * HeardLeft);
            target.Right[i] += gain * 0.5f * Vector256.Sum(v * HeardRight);
            v = Scatter(v) + Vector256.Create(inLeft, inRight, inLeft, inRight, inLeft, inRight, inLeft, inRight);
            for (int k = 0; k < 8; k++) ring[8 * ((place + ahead[k]) & (RingLength - 1)) + k] = v[k];
        }
    }

    /// <summary>Gives each line an equal share of all others (a Hadamard matrix), without loss.</summary>
    private static Vector256<float> Scatter(Vector256<float> v)
    {
        v = Vector256.Shuffle(v, Vector256.Create(1, 0, 3, 2, 5, 4, 7, 6)) + v * Vector256.Create(1f, -1, 1, -1, 1, -1, 1, -1);
        v = Vector256.Shuffle(v, Vector256.Create(2, 3, 0, 1, 6, 7, 4, 5)) + v * Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1);
        v = Vector256.Shuffle(v, Vector256.Create(4, 5, 6, 7, 0, 1, 2, 3)) + v * Vector256.Create(1f, 1, 1, 1, -1, -1, -1, -1);
        return v * 0.35355339f;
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
