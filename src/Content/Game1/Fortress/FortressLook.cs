/*
 * Holds the one shared set of values that gives the fortress its sun, ambient light, sky, mirror
 * and exposure.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The fortress: black steel in cold light, fire from below, a red dusk behind the throne.</summary>
public static class FortressLook
{
    /// <summary>
    /// MirrorHeight repeats Level6.Floor, -38, as a plain number; if the floor moves and this does
    /// not, the mirror's height and the floor of the halls part company.
    /// </summary>
    public static readonly Look Night = new()
    {
        HasSky = true,
        Sun = new(-0.45f, 0.75f, -0.50f),
        SunColor = new(1.35f, 1.55f, 2.1f),
        AmbientUp = new(0.11f, 0.16f, 0.36f),
        AmbientDown = new(0.30f, 0.08f, 0.05f),
        Rim = new(0.35f, 0.55f, 1.0f),
        Horizon = new(0.060f, 0.050f, 0.170f),
        Middle = new(0.030f, 0.032f, 0.130f),
        Zenith = new(0.008f, 0.012f, 0.050f),
        Glow = new(0.95f, 0.17f, 0.05f),
        GlowDirection = new(0.02f, 0.05f, 1),
        Ground = new(0.030f, 0.024f, 0.080f),
        Clouds = 0.9f,
        MirrorHeight = -38,
        MirrorReach = 480,
        Exposure = 1.05f,
        UsualSun = new Color(0.7f, 0.7f, 0.7f),
        UsualAmbient = new Color(0.37f, 0.37f, 0.37f),
        UsualFog = new Color(0, 0, 64 / 255f),
    };
}
