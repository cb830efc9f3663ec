using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.City;

/// <summary>Morning light from the left, violet air that lies deep in the streets.</summary>
public static class GardenCityLook
{
    /// <summary>The level's light shines to the right; it is raised so far that it reaches one side of each street.</summary>
    public static readonly Vector3 Sun = Vector3.Normalize(new Vector3(-.66f, .66f, -.26f));

    public static readonly Look Flight = new()
    {
        // The horizon is the level's own fog colour as light.
        HasSky = true,
        Sun = Sun,
        SunColor = new(3.3f, 2.55f, 1.5f),
        AmbientUp = new(.150f, .200f, .54f),
        AmbientDown = new(.15f, .105f, .15f),
        Rim = new(.16f, .15f, .22f),
        Horizon = new(.152f, .131f, .799f),
        Middle = new(.115f, .165f, .74f),
        Zenith = new(.022f, .055f, .33f),
        Glow = new(.50f, .30f, .08f),
        GlowDirection = new(.166f, .287f, .943f),
        Ground = new(.30f, .28f, .62f),
        Clouds = 0,
        // Fallen leaves, wherever stone looks up.
        Cover = new(Color.FromHex(0xD8922A).Rgb, 1.05f),
        CoverSurface = new(Surfaces.Litter, 44, .2f, .12f),
        Bloom = .14f,
        Exposure = .95f,
        ShadowReach = 4200,
        UsualSun = new Color(128 / 255f * .6f, .6f, .6f),
        UsualAmbient = new Color(32 / 255f, 64 / 255f, 128 / 255f),
        UsualFog = new Color(107 / 255f, 99 / 255f, 224 / 255f),
    };
}
