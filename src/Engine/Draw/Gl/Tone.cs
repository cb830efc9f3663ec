using System.Numerics;

namespace Tarvik.Engine;

/// <summary>The renderer's curve from light to screen colours, backwards: what Tone.glsl does for pixels.</summary>
internal static class Tone
{
    /// <summary>The light that comes out of the finished picture as this painted colour.</summary>
    public static Vector3 LightThatShows(Vector3 painted, float exposure)
    {
        var c = Vector3.Clamp(painted, Vector3.Zero, Vector3.One);
        float grey = Vector3.Dot(c, new Vector3(0.3f, 0.6f, 0.1f));
        c /= Vector3.Lerp(Vector3.One, new Vector3(0.92f, 0.98f, 1.10f), (1 - grey) * 0.35f);
        c = Vector3.Clamp(Vector3.Lerp(new Vector3(grey), c, 1 / 1.12f), Vector3.Zero, new Vector3(0.985f));
        var beyond = Vector3.Max(painted, Vector3.One);
        return new Vector3(Light(c.X), Light(c.Y), Light(c.Z)) * beyond * beyond / exposure;
    }

    private static float Light(float c)
    {
        float x = c;
        for (int i = 0; i < 2; i++) x -= (x * 0.45f + 0.55f * x * x * (3 - 2 * x) - c) / (0.45f + 3.3f * x * (1 - x));
        float shown = MathF.Pow(MathF.Max(x, 0), 2.2f);
        float b = 1 - 0.92f * shown;
        return (MathF.Sqrt(b * b + 0.2f * shown) - b) * (10 / 1.35f);
    }
}
