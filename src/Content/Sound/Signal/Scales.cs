namespace Tarvik.Content;

/// <summary>Conversions between the scales that ears use and plain numbers.</summary>
public static class Scales
{
    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    public static float Decibels(double gain) => (float)(20 * Math.Log10(Math.Max(gain, 1e-9)));

    /// <summary>Frequency of a note, where 69 is the A of 440 Hz and 12 make an octave.</summary>
    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    /// <summary>From one positive value to another in equal ratios.</summary>
    public static float Glide(float a, float b, float t) => a * MathF.Pow(b / a, Math.Clamp(t, 0, 1));
}
