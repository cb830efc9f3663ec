using System.Numerics;
using Tarvik.Content;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The moods of game one's levels. Sunlight, fog and tint still follow the level's own numbers.</summary>
internal static class Tarvik1Looks
{
    /// <summary>Indoors, behind the menus.</summary>
    public static readonly Look Menus = new();

    /// <summary>The city at dusk: a low red sun behind the towers, wet streets.</summary>
    public static readonly Look City = new()
    {
        HasSky = true,
        Sun = new(0.22f, 0.78f, -0.58f),
        Clouds = 1,
        MirrorHeight = 0,
        MirrorReach = 900,
        Mist = new(20, 90, 0.00045f),
        MistColor = new(0.62f, 0.30f, 0.20f),
        UsualSun = Grey(0.8f),
        UsualAmbient = Grey(0.5f),
    };

    /// <summary>Late morning under giant trees: the sun ahead on the left, bright mist behind dark trunks.</summary>
    public static readonly Look Forest = new()
    {
        HasSky = true,
        Sun = new(0.42f, 1, 0.50f),
        SunColor = new(5.8f, 4.5f, 1.9f),
        AmbientUp = new(0.23f, 0.35f, 0.21f),
        AmbientDown = new(0.12f, 0.15f, 0.05f),
        Rim = new(0.95f, 0.90f, 0.55f),
        Horizon = new(0.24f, 0.40f, 0.23f),
        Middle = new(0.24f, 0.42f, 0.32f),
        Zenith = new(0.20f, 0.41f, 0.42f),
        Glow = new(0.42f, 0.35f, 0.17f),
        Clouds = 0.4f,
        GlowDirection = new(-0.03f, 0.34f, 1),
        Ground = new(0.10f, 0.15f, 0.10f),
        Cover = Settled(0x6C8A34, 0.62f),
        CoverSurface = new(Surfaces.Litter, 17, 0.2f, 0.16f),
        Exposure = 0.98f,
        Rays = 0.16f,
        RaysFrom = new(-0.04f, 0.42f, 1),
        RayReach = 0.9f,
        UsualSun = Grey(0.7f),
        UsualAmbient = Grey(0.3f),
        UsualFog = new Color(200 / 255f, 200 / 255f, 160 / 255f),
    };

    /// <summary>A night of stone: moonlight from ahead on the left through roofs and slits, fires below.</summary>
    public static readonly Look Sanctuary = new()
    {
        HasSky = true,
        MeetsFogAtHorizon = true,
        Sun = new(-0.45f, 0.80f, 0.42f),
        SunColor = new(1.45f, 1.85f, 2.7f),
        AmbientUp = new(0.07f, 0.10f, 0.20f),
        AmbientDown = new(0.20f, 0.11f, 0.06f),
        Rim = new(0.40f, 0.42f, 0.55f),
        Horizon = default,
        Middle = new(0.022f, 0.036f, 0.080f),
        Zenith = new(0.020f, 0.034f, 0.090f),
        Glow = default,
        Ground = default,
        Clouds = 0.7f,
        ShadowReach = 640,
        MirrorHeight = -112.2f,
        MirrorReach = 480,
        Exposure = 1.1f,
        UsualSun = Grey(0.35f),
        UsualAmbient = Grey(0.37f),
    };

    /// <summary>Last sun on snow: peach light from the left, long blue shade.</summary>
    public static readonly Look Canyon = new()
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
        Cover = Settled(0xE9F0FA, 0.70f),
        CoverSurface = new(Surfaces.Snow, 60, 0.34f, 0.09f),
        Exposure = 0.90f,
        Rays = 0.22f,
        RaysFrom = new(0.35f, 0.14f, 1),
        UsualSun = Grey(0.5f),
        UsualAmbient = Grey(0.37f),
        UsualFog = new Color(113 / 255f, 140 / 255f, 170 / 255f),
    };

    /// <summary>A clear sea at noon: light from above, blue-green distance, red gone after a hundred units.</summary>
    public static readonly Look Water = new()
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
        Cover = Settled(0xC9BE94, 0.80f),
        CoverSurface = new(Surfaces.Sand, 30, 0.2f, 0.14f),
        Exposure = 1.1f,
        Caustics = 2.2f,
        DimBelow = -140,
        DimDepth = 400,
        Rays = 0.30f,
        RaysFrom = new(-0.06f, 0.75f, 1),
        UsualSun = Grey(0.2f),
        UsualAmbient = Grey(0.37f),
        UsualFog = new Color(0, 72 / 255f, 60 / 255f),
    };

    /// <summary>The fortress: black steel in cold light, fire from below, a red dusk behind the throne.</summary>
    public static readonly Look Fortress = new()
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
        UsualSun = Grey(0.7f),
        UsualAmbient = Grey(0.37f),
        UsualFog = new Color(0, 0, 64 / 255f),
    };

    private static Color Grey(float level) => new(level, level, level);

    private static Vector4 Settled(int rgb, float steepest) => new(Color.FromHex(rgb).Rgb, steepest);
}
