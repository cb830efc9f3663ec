namespace Tarvik.Content;

/// <summary>A smooth curve through points that never overshoots them: where they rise, it rises.</summary>
public sealed class SmoothCurve
{
    private readonly float[] at;
    private readonly float[] values;
    private readonly float[] slopes;

    /// <param name="at">Rising.</param>
    public SmoothCurve(float[] at, float[] values)
    {
        this.at = at;
        this.values = values;
        slopes = new float[at.Length];
        for (int i = 1; i < at.Length - 1; i++)
        {
            float before = Secant(i - 1), after = Secant(i);
            // A turning point is level; elsewhere the flatter side decides.
            slopes[i] = before * after <= 0 ? 0 : 2 * before * after / (before + after);
        }
    }

    public float this[float x]
    {
        get
        {
            int i = Array.BinarySearch(at, x);
            if (i >= 0) return values[i];
            i = ~i - 1;
            if (i < 0) return values[0];
            if (i >= at.Length - 1) return values[^1];
            float width = at[i + 1] - at[i];
            float t = (x - at[i]) / width;
            float s = 1 - t;
            return values[i] * (1 + 2 * t) * s * s + slopes[i] * width * t * s * s
                + values[i + 1] * (3 - 2 * t) * t * t - slopes[i + 1] * width * t * t * s;
        }
    }

    private float Secant(int i) => (values[i + 1] - values[i]) / (at[i + 1] - at[i]);
}
