/*
 * Holds the light, distance colours and sand cover of the level in a single Look.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>A clear sea at noon: light from above, blue-green distance, red gone after a hundred units.</summary>
public static class SeaLook
{
    /// <summary>
    /// The sun's direction is the one SeaRoom bakes shadows with and SeaLight slants its beams by,
    /// so it is changed there and not here. Absorb takes red six times as strongly as green and
    /// nine times as strongly as blue.
    /// </summary>
    public static readonly Look Noon = new()
    {
        HasSky = true,
        Sun = SeaRoom.Sun,
        SunColor = new(1.55f, 2.0f, 1.75f),
        AmbientUp = new(0.12f, 0.29f, 0.35f),
        AmbientDown = new(0.035f, 0.10f, 0.14f),
        Rim = new(0.75f, 1.7f, 1.85f),
        Horizon = new(0.012f, 0.15f, 0.24f),
        Middle = new(0.070f, 0.50f, 0.58f),
        Zenith = new(0.40f, 0.95f, 0.90f),
        Glow = new(0.005f, 0.03f, 0.03f),
        GlowDirection = new(-0.08f, 0.42f, 1),
        Ground = new(0.010f, 0.12f, 0.19f),
        Absorb = new(0.0036f, 0.0006f, 0.0004f),
        Cover = new(Color.FromHex(0xC9BE94).Rgb, 0.80f),
        CoverSurface = new(Surfaces.Sand, 30, 0.2f, 0.14f),
        Exposure = 1.1f,
        Caustics = 2.2f,
        DimBelow = -140,
        DimDepth = 400,
        Rays = 0.30f,
        RaysFrom = new(-0.06f, 0.75f, 1),
        UsualSun = new Color(0.2f, 0.2f, 0.2f),
        UsualAmbient = new Color(0.37f, 0.37f, 0.37f),
        UsualFog = new Color(0, 72 / 255f, 60 / 255f),
    };
}
