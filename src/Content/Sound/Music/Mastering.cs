namespace Tarvik.Content;

/// <summary>Brings finished mixes to one balance and one loudness.</summary>
public static class Mastering
{
    /// <summary>Share of each band of <see cref="Spectrum.Bands"/> in the whole, in dB, that all music leans towards.</summary>
    public static readonly float[] HouseCurve = [-8.5f, -5, -7.5f, -8.5f, -11, -14.5f, -18.5f];

    /// <summary>Makes one sound of many players.</summary>
    public static void Join(Signal mix)
    {
        Equalizer.Apply(mix, Equalizer.LowCut(28));
        for (int round = 0; round < 2; round++) Balance(mix);
        mix.Scale(Scales.Gain(-18 - Loudness.Of(mix).Whole));
        Dynamics.Compress(mix, -16, 1.8f, 18, 160);
    }

    /// <summary>Brings the piece to its loudness.</summary>
    public static void Finish(Signal mix, float loudness)
    {
        for (int round = 0; round < 2; round++)
        {
            mix.Scale(Scales.Gain(loudness - Loudness.Of(mix).Whole));
            Dynamics.Limit(mix, -1.8f);
        }
    }

    /// <summary>Leans a few dB towards the house curve; the song keeps its own colour.</summary>
    private static void Balance(Signal mix)
    {
        float[] balance = Spectrum.Balance(mix);
        var bands = new List<Equalizer>();
        for (int k = 0; k < balance.Length; k++)
        {
            float gain = Math.Clamp(0.65f * (HouseCurve[k] - balance[k]), -3, 3);
            var (from, to) = Spectrum.Bands[k];
            bands.Add(k == balance.Length - 1 ? Equalizer.HighShelf(7000, gain) : Equalizer.Peak(MathF.Sqrt(from * to), 1, gain));
        }
        Equalizer.Apply(mix, [.. bands]);
    }
}
