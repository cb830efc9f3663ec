using Tarvik.Engine;

namespace Tarvik;

/// <summary>What light looks like along and across beams, bolts and waves. Along their way the pictures repeat.</summary>
internal static class ShotTextures
{
    /// <summary>Pulses that run through a beam with a thin white core.</summary>
    public static readonly Texture Beam = Paint("beam of light", 128, 64, static (u, v) =>
    {
        float pulse = 0.72f + 0.28f * Wave(u, 3) * Wave(u + 0.13f, 5);
        return Across(v, 0.10f, 0.5f * pulse) * pulse;
    });

    /// <summary>A bolt that jumps about within its width.</summary>
    public static readonly Texture Arc = Paint("arc", 256, 64, static (u, v) =>
    {
        float off = 0.28f * Wave(u, 2) + 0.2f * Wave(u + 0.3f, 5) + 0.12f * Wave(u + 0.7f, 11);
        float second = 0.4f * Wave(u + 0.55f, 3) + 0.16f * Wave(u + 0.2f, 9);
        float light = MathF.Exp(-Square((v - off) / 0.07f)) + 0.55f * MathF.Exp(-Square((v - second) / 0.045f))
            + 0.2f * MathF.Exp(-v * v * 4);
        return light * Math.Clamp((1 - MathF.Abs(v)) * 4, 0, 1);
    });

    /// <summary>A column of light from the sky: a blinding core in streaks.</summary>
    public static readonly Texture Column = Paint("column of light", 128, 128, static (u, v) =>
    {
        float streaks = 0.8f + 0.2f * Wave(v * 0.5f + 0.5f, 9) + 0.12f * Wave(u + v, 4);
        return Across(v, 0.16f, 0.55f * streaks);
    });

    /// <summary>Streaks that circle, thick below and torn above.</summary>
    public static readonly Texture Whirl = Paint("whirl", 256, 128, static (u, v) =>
    {
        float height = (v + 1) / 2;
        float bent = u + 0.35f * height;
        float streak = MathF.Pow(0.5f + 0.5f * Wave(bent, 5), 3) * 0.7f + MathF.Pow(0.5f + 0.5f * Wave(bent * 1 + 0.37f, 13), 4) * 0.5f;
        return streak * Math.Clamp(height * 6, 0, 1) * MathF.Pow(1 - height, 0.8f);
    });

    /// <summary>A wave that rolls outward: a sharp front, light behind it.</summary>
    public static readonly Texture Shock = Paint("shock wave", 256, 128, static (u, v) =>
    {
        // From the middle of the disc to its rim.
        float out_ = (v + 1) / 2;
        float front = MathF.Exp(-Square((out_ - 0.93f) / 0.035f));
        float foam = MathF.Pow(0.5f + 0.5f * Wave(u + out_ * 0.2f, 24), 2) * 0.4f + 0.4f;
        return front + foam * MathF.Pow(Math.Clamp(out_ / 0.93f, 0, 1), 5) * (out_ < 0.95f ? 0.75f : 0);
    });

    /// <param name="v">-1 to 1.</param>
    private static float Across(float v, float core, float halo) =>
        (MathF.Exp(-Square(v / core)) + halo * MathF.Exp(-v * v * 6)) * (1 - v * v);

    private static float Square(float x) => x * x;

    /// <summary>Repeats with the texture as long as the count is whole.</summary>
    private static float Wave(float u, int count) => MathF.Sin(u * count * MathF.Tau);

    private static Texture Paint(string name, int width, int height, Func<float, float, float> light)
    {
        var rgba = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                int at = (y * width + x) * 4;
                rgba.AsSpan(at, 3).Fill(255);
                rgba[at + 3] = Color32.Round(light((x + 0.5f) / width, (y + 0.5f) / height * 2 - 1));
            }
        }
        return new Texture(name, new TextureData(width, height, rgba, Wrap.Repeat));
    }
}
