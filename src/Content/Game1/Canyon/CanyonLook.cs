/*
 * Holds the canyon's light, sky and snow cover as one shared object that is made once. The sun is
 * taken from CanyonRoom and not repeated here, so a change there reaches this look too.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>Last sun on snow: peach light from the left, long blue shade.</summary>
public static class CanyonLook
{
    /// <summary>
    /// GlowDirection and RaysFrom agree in X and Z and differ only in height, .08 against .14; turn
    /// both together, or the rays part from the glow.
    /// </summary>
    public static readonly Look Evening = new()
    {
        HasSky = true,
        IsSkyClear = true,
        LeastSight = 1800,
        Sun = CanyonRoom.Sun,
        SunColor = new(3.3f, 1.75f, 0.95f),
        AmbientUp = new(0.16f, 0.27f, 0.56f),
        AmbientDown = new(0.12f, 0.16f, 0.30f),
        Rim = new(1.2f, 0.85f, 0.7f),
        Horizon = new(0.30f, 0.22f, 0.32f),
        Middle = new(0.22f, 0.26f, 0.52f),
        Zenith = new(0.06f, 0.12f, 0.33f),
        Glow = new(0.72f, 0.30f, 0.12f),
        GlowDirection = new(0.35f, 0.08f, 1),
        Ground = new(0.34f, 0.36f, 0.52f),
        Clouds = 0.9f,
        Cover = new(Color.FromHex(0xE9F0FA).Rgb, 0.70f),
        CoverSurface = new(Surfaces.Snow, 60, 0.34f, 0.09f),
        Exposure = 0.90f,
        Rays = 0.22f,
        RaysFrom = new(0.35f, 0.14f, 1),
        UsualSun = new Color(0.5f, 0.5f, 0.5f),
        UsualAmbient = new Color(0.37f, 0.37f, 0.37f),
        UsualFog = new Color(113 / 255f, 140 / 255f, 170 / 255f),
    };
}
