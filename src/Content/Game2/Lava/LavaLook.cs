using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Lava;

/// <summary>Light and air of the honeycomb. Sun and ambient light still follow the level's own numbers.</summary>
public static class LavaLook
{
    public static readonly Look Land = new()
    {
        HasSky = true,
        // The level's sun stands on the horizon; a little above it, it throws long shadows.
        Sun = new(-.86f, .48f, .18f),
        SunColor = new(1.85f, 1.00f, .74f),
        AmbientUp = new(.030f, .105f, .130f),
        AmbientDown = new(.30f, .13f, .025f),
        Rim = new(.20f, .50f, .56f),
        Horizon = new(.058f, .175f, .180f),
        Middle = new(.010f, .088f, .115f),
        Zenith = new(.001f, .018f, .034f),
        Glow = new(.11f, .065f, .020f),
        GlowDirection = new(-.25f, .05f, 1),
        Ground = new(.20f, .10f, .02f),
        Clouds = .75f,
        Cover = new(Color.FromHex(0x77747C).Rgb, .80f),
        CoverSurface = new(Surfaces.Snow, 70, .2f, .12f),
        Mist = new(40, 330, .00042f),
        MistColor = new(.060f, .088f, .070f),
        Exposure = 1,
        Bloom = .42f,
        ShadowReach = 1000,
        UsualSun = new(160 / 255f, 86 / 255f, 69 / 255f),
        UsualAmbient = new(.32f, .19f, .19f),
    };

    /// <summary>In the hive's caves fire and cold lamps are all the light there is.</summary>
    public static readonly Look Cave = Land with
    {
        SunColor = new(.05f, .08f, .09f),
        AmbientUp = new(.020f, .050f, .058f),
        AmbientDown = new(.17f, .070f, .016f),
        Clouds = 0,
        Mist = default,
        Exposure = 1.15f,
    };
}
