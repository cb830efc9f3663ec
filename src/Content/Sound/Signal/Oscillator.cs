namespace Tarvik.Content;

public enum Wave
{
    Sine,
    Triangle,
    Saw,
    Pulse,
}

/// <summary>
/// One oscillator. The corners of saw and pulse are rounded off over one sample to each side (a polynomial
/// residue), which keeps them from folding back as false notes. A step is frequency over sample rate.
/// </summary>
public struct Oscillator(float phase)
{
    private float phase = phase - MathF.Floor(phase);

    public float Next(Wave wave, float step, float width = 0.5f) => wave switch
    {
        Wave.Saw => Saw(step),
        Wave.Pulse => Pulse(step, width),
        Wave.Triangle => Triangle(step),
        _ => Sine(step),
    };

    public float Saw(float step)
    {
        float value = 2 * phase - 1 - Corner(phase, step);
        Advance(step);
        return value;
    }

    public float Pulse(float step, float width)
    {
        float other = phase + 1 - width;
        if (other >= 1) other -= 1;
        float value = (phase < width ? 1 : -1) + Corner(phase, step) - Corner(other, step) - (2 * width - 1);
        Advance(step);
        return value;
    }

    public float Triangle(float step)
    {
        float value = 4 * Math.Abs(phase - 0.5f) - 1;
        Advance(step);
        return value;
    }

    /// <param name="shift">Phase modulation in cycles.</param>
    public float Sine(float step, float shift = 0)
    {
        float value = FastSine(phase + shift);
        Advance(step);
        return value;
    }

    /// <summary>Sine of a phase in cycles, to within a thousandth.</summary>
    public static float FastSine(float cycles)
    {
        float x = cycles - MathF.Round(cycles);
        float parabola = x * (8 - 16 * Math.Abs(x));
        return parabola * (0.775f + 0.225f * Math.Abs(parabola));
    }

    private void Advance(float step)
    {
        phase += step;
        if (phase >= 1) phase -= MathF.Floor(phase);
    }

    private static float Corner(float t, float step)
    {
        if (t < step)
        {
            t /= step;
            return t + t - t * t - 1;
        }
        if (t > 1 - step)
        {
            t = (t - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
