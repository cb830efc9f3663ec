using Tarvik.Engine;

namespace Tarvik.Content.Game2.Turrets;

/// <summary>Pictures of things that are made of light.</summary>
internal static class Curtains
{
    /// <summary>The fence of a ground section: bright at its rim, with slanting bars that run along it.</summary>
    public static TextureData Fence() => Paint(64, 32, (u, v) =>
    {
        float bar = MathF.Pow(.5f + .5f * MathF.Cos((u + v * .5f) * MathF.Tau), 6);
        float rim = MathF.Exp(-(1 - v) * 14) + .45f * MathF.Exp(-v * 12);
        return rim + bar * (.25f + .45f * v) + .06f;
    }, Wrap.Repeat);

    /// <summary>
    /// A ray: soft at its sides, bright at the top and gone before it reaches the eyes of who stands below, with threads of dust.
    /// </summary>
    public static TextureData Ray() => Paint(64, 64, (u, v) =>
        MathF.Pow(MathF.Sin(u * MathF.PI), 1.6f) * .9f * MathF.Pow(MathF.Max(v - .15f, 0) / .85f, .8f)
        * (.82f + .18f * MathF.Sin(u * 61 + MathF.Sin(v * 5) * 2)),
        Wrap.Clamp);

    /// <param name="light">For a place, counted from the lower left corner.</param>
    private static TextureData Paint(int width, int height, Func<float, float, float> light, Wrap wrap)
    {
        byte[] pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                byte value = Color32.Round(light((x + .5f) / width, 1 - (y + .5f) / height));
                pixels.AsSpan((y * width + x) * 4, 4).Fill(value);
            }
        }
        return new TextureData(width, height, pixels, wrap);
    }
}
