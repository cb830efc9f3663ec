namespace Tarvik.Content;

/// <summary>
/// A value that moves in time, written <c>a>b@t>c@u</c>: from a to b in t seconds, then to c in u more.
/// Positive values move in equal ratios, as pitches and filters want it.
/// </summary>
public sealed class Curve
{
    private readonly float[] times;
    private readonly float[] values;
    private int segment = 1;

    public Curve(string text)
    {
        string[] points = text.Split('>');
        times = new float[points.Length];
        values = new float[points.Length];
        float time = 0;
        for (int i = 0; i < points.Length; i++)
        {
            string[] pair = points[i].Split('@');
            if (pair.Length > 1) time += Options.Parse(pair[1]);
            times[i] = time;
            values[i] = Options.Parse(pair[0]);
        }
    }

    public bool IsFlat => values.Length == 1;

    public float At(float time)
    {
        if (time <= times[0]) return values[0];
        if (time >= times[^1]) return values[^1];
        if (time < times[segment - 1]) segment = 1;
        while (time >= times[segment]) segment++;
        float part = (time - times[segment - 1]) / (times[segment] - times[segment - 1]);
        float a = values[segment - 1];
        float b = values[segment];
        return a > 0 && b > 0 ? Scales.Glide(a, b, part) : Scales.Mix(a, b, part);
    }
}
