using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Alien;

/// <summary>Light and air of the last world. Sun, ambient light and fog still follow the level's own numbers.</summary>
public static class AlienLooks
{
    public static readonly Look Land = new()
    {
        HasSky = true,
        SunColor = new(1.6f, 2.0f, 2.9f),
        AmbientUp = new(0.05f, 0.09f, 0.18f),
        AmbientDown = new(0.05f, 0.035f, 0.06f),
        Rim = new(0.12f, 0.26f, 0.44f),
        Horizon = new(0.008f, 0.018f, 0.038f),
        Middle = new(0.006f, 0.013f, 0.036f),
        Zenith = new(0.004f, 0.007f, 0.028f),
        Glow = new(0.013f, 0.055f, 0.080f),
        GlowDirection = new(-0.03f, 0.23f, 1),
        Ground = new(0.010f, 0.016f, 0.035f),
        Clouds = 0.25f,
        Mist = new(AlienLand.Level, 60, 0.00007f),
        MistColor = new(0.006f, 0.030f, 0.045f),
        MirrorHeight = AlienLand.Level,
        Exposure = 1.1f,
        ShadowReach = 900,
        UsualSun = new(0.8f, 0.8f, 0.8f),
        UsualAmbient = new(0.0625f, 0.0762f, 0.0859f),
        UsualFog = new(18 / 255f, 27 / 255f, 46 / 255f),
    };

    /// <summary>The great turret is painted white, for fiercer suns than these.</summary>
    public static readonly Look GunDeck = Land with { SunColor = 0.35f * Land.SunColor };

    /// <summary>The first day over this sea. Glow and horizon lie where the way has led to.</summary>
    public static readonly Look Dawn = Land with
    {
        SunColor = new(3.4f, 2.4f, 1.6f),
        AmbientUp = new(0.16f, 0.20f, 0.34f),
        AmbientDown = new(0.16f, 0.09f, 0.09f),
        Rim = new(0.9f, 0.5f, 0.3f),
        Horizon = new(0.42f, 0.20f, 0.20f),
        Middle = new(0.10f, 0.12f, 0.30f),
        Zenith = new(0.02f, 0.05f, 0.17f),
        Glow = new(2.4f, 1.15f, 0.42f),
        GlowDirection = new(0.96f, 0.06f, 0.27f),
        Ground = new(0.06f, 0.06f, 0.11f),
        Clouds = 0.5f,
        MistColor = new(0.10f, 0.07f, 0.09f),
    };

    /// <summary>In the tube there is no sky: black air, and what the stream lights.</summary>
    public static readonly Look Tube = Land with
    {
        SunColor = new(0.5f, 0.8f, 1.4f),
        AmbientUp = new(0.05f, 0.11f, 0.22f),
        AmbientDown = new(0.50f, 0.26f, 0.10f),
        Rim = new(0.05f, 0.16f, 0.30f),
        MirrorHeight = float.NaN,
        ShadowReach = 0,
        Mist = new(0, 10, 0),
        Bloom = 0.5f,
    };

    // The wave runs on for minutes, through waters of other colours.
    public static readonly Look GreenTube = Tube with { SunColor = new(0.4f, 1.5f, 0.9f), AmbientUp = new(0.02f, 0.26f, 0.16f), Rim = new(0.04f, 0.42f, 0.24f) };
    public static readonly Look VioletTube = Tube with { SunColor = new(0.25f, 0.35f, 2.0f), AmbientUp = new(0.05f, 0.05f, 0.40f), AmbientDown = new(0.08f, 0.12f, 0.45f), Rim = new(0.12f, 0.10f, 0.55f) };
    public static readonly Look PaleTube = Tube with { SunColor = new(1.5f, 1.8f, 2.2f), AmbientUp = new(0.20f, 0.28f, 0.38f), Rim = new(0.28f, 0.42f, 0.56f) };
    public static readonly Look GoldenTube = Tube with { SunColor = new(2.2f, 1.2f, 0.5f), AmbientUp = new(0.32f, 0.17f, 0.06f), Rim = new(0.50f, 0.26f, 0.10f) };
}
