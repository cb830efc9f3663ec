using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>The city at dusk: a low red sun behind the towers, wet streets.</summary>
public static class CityLook
{
    public static readonly Look Dusk = new()
    {
        HasSky = true,
        Sun = new(0.22f, 0.78f, -0.58f),
        Clouds = 1,
        MirrorHeight = 0,
        MirrorReach = 900,
        Mist = new(20, 90, 0.00045f),
        MistColor = new(0.62f, 0.30f, 0.20f),
        UsualSun = new Color(0.8f, 0.8f, 0.8f),
        UsualAmbient = new Color(0.5f, 0.5f, 0.5f),
    };
}
