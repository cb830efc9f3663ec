/*
 * Holds the forest's light, sky, fog and ground cover values in one shared read-only field, which
 * is made once when the class is first used; there is no logic here.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Late morning under giant trees: the sun ahead on the left, bright mist behind dark trunks.</summary>
public static class ForestLook
{
    /// <summary>
    /// Channels are shares of 1 and the sun's may go beyond it: 5.8 red against 1.9 blue makes its
    /// light strongly yellow. The usual fog's 200 / 255 is about 0.78.
    /// </summary>
    public static readonly Look Morning = new()
    {
        HasSky = true,
        Sun = new(0.42f, 1, 0.50f),
        SunColor = new(5.8f, 4.5f, 1.9f),
        AmbientUp = new(0.23f, 0.35f, 0.21f),
        AmbientDown = new(0.12f, 0.15f, 0.05f),
        Rim = new(0.95f, 0.90f, 0.55f),
        Horizon = new(0.15f, 0.27f, 0.16f),
        Middle = new(0.17f, 0.31f, 0.24f),
        Zenith = new(0.20f, 0.41f, 0.42f),
        Glow = new(0.28f, 0.23f, 0.11f),
        Clouds = 0.4f,
        GlowDirection = new(-0.03f, 0.34f, 1),
        Ground = new(0.10f, 0.15f, 0.10f),
        Cover = new(Color.FromHex(0x6C8A34).Rgb, 0.62f),
        CoverSurface = new(Surfaces.Litter, 17, 0.2f, 0.16f),
        Exposure = 0.98f,
        Rays = 0.10f,
        RaysFrom = new(-0.04f, 0.42f, 1),
        RayReach = 0.9f,
        UsualSun = new Color(0.7f, 0.7f, 0.7f),
        UsualAmbient = new Color(0.3f, 0.3f, 0.3f),
        UsualFog = new Color(200 / 255f, 200 / 255f, 160 / 255f),
    };
}
