/*
 * Resamples with a windowed sinc: each output sample is a weighted sum of the input around its
 * place, with weights from a table that MakeTable builds for the ratio at hand. Convert treats
 * what lies beyond the ends as silence, while ConvertLoop wraps round them.
 */
namespace Tarvik.Content;

/// <summary>Turns samples taken at one rate into samples at another.</summary>
public static class Resampler
{
    private const int Reach = 24;
    private const int Steps = 512;

    public static float[] Convert(float[] samples, double from, double to)
    {
        // Equal rates hand back the caller's own array, not a copy.
        if (from == to) return samples;
        double ratio = from / to;
        // Going down, the cutoff falls with the target rate so that high notes don't fold back,
        // and the sinc widens to match: 96000 to 48000 gives a ratio of 2, a cut of 0.48 and a
        // reach of 50.
        double cut = Math.Min(1, 1 / ratio) * 0.96;
        int reach = (int)(Reach / cut);
        float[] table = MakeTable(reach, cut);
        var result = new float[(int)(samples.Length / ratio)];
        for (int i = 0; i < result.Length; i++)
        {
            double centre = i * ratio;
            int first = Math.Max(0, (int)centre - reach + 1);
            int last = Math.Min(samples.Length - 1, (int)centre + reach);
            double sum = 0;
            for (int k = first; k <= last; k++)
            {
                double place = Math.Abs(k - centre) * Steps;
                int step = (int)place;
                float part = (float)(place - step);
                sum += samples[k] * (table[step] * (1 - part) + table[step + 1] * part);
            }
            result[i] = (float)sum;
        }
        return result;
    }

    /// <summary>For loops: the samples go round, and the result has as many as the caller says.</summary>
    public static float[] ConvertLoop(float[] samples, int length)
    {
        int pad = Math.Min(samples.Length, 4096);
        float[] padded = [.. samples[^pad..], .. samples, .. samples[..pad]];
        double ratio = (double)samples.Length / length;
        var result = new float[length];
        double cut = Math.Min(1, 1 / ratio) * 0.96;
        // Staying within the pad keeps reads inside the padded array; very short loops get a
        // shorter, blunter filter for it.
        int reach = Math.Min((int)(Reach / cut), pad - 1);
        float[] table = MakeTable(reach, cut);
        for (int i = 0; i < length; i++)
        {
            double centre = pad + i * ratio;
            double sum = 0;
            for (int k = (int)centre - reach + 1; k <= (int)centre + reach; k++)
                sum += padded[k] * table[(int)Math.Round(Math.Abs(k - centre) * Steps)];
            result[i] = (float)sum;
        }
        return result;
    }

    private static float[] MakeTable(int reach, double cut)
    {
        // The spare entries let Convert read step + 1 even at full reach.
        var table = new float[(reach + 1) * Steps + 2];
        for (int i = 0; i < table.Length; i++)
        {
            double t = (double)i / Steps;
            double x = Math.PI * t * cut;
            double window = t > reach ? 0 : 0.5 + 0.5 * Math.Cos(Math.PI * t / reach);
            table[i] = (float)(cut * window * (x < 1e-9 ? 1 : Math.Sin(x) / x));
        }
        return table;
    }
}
