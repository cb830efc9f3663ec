using System.Numerics;

namespace Tarvik.Engine;

/// <summary>Light and air of the scene as the games set them.</summary>
public static class RenderSettings
{
    private static bool isHighQuality = true;

    /// <summary>Linear fog; it may start behind the camera.</summary>
    public static bool Fog { get; set; }

    public static Color FogColor { get; set; }

    public static float FogStart { get; set; }

    public static float FogEnd { get; set; } = 1000;

    /// <summary>Flat light from everywhere.</summary>
    public static Color Ambient { get; set; } = new(0.2f, 0.2f, 0.2f);

    /// <summary>What makes the mood of the place beyond the games' own numbers.</summary>
    public static Look Look { get; set; } = new();

    /// <summary>The full look, or the light one for weak machines, as the player wants it.</summary>
    public static bool HighQuality
    {
        get => isHighQuality;
        set
        {
            isHighQuality = value;
            Preferences.Set("Quality", value ? 1 : 0);
        }
    }

    /// <summary>What is drawn now: the player wants the full look, and the machine keeps up with it. Only drawing may depend on it.</summary>
    public static bool IsFullLook => HighQuality && GlRenderer.Current is not { KeepsUp: false };
}

/// <summary>The mood of a place: one record a place, nothing of it in the models. Colours are linear light.</summary>
public sealed record Look
{
    /// <summary>Toward the sun; zero keeps the direction of the scene's directional light.</summary>
    public Vector3 Sun { get; init; }

    public Vector3 SunColor { get; init; } = new(1.75f, 1.18f, 0.86f);

    public Vector3 AmbientUp { get; init; } = new(0.13f, 0.15f, 0.29f);

    public Vector3 AmbientDown { get; init; } = new(0.10f, 0.07f, 0.09f);

    public Vector3 Rim { get; init; } = new(0.7f, 0.36f, 0.24f);

    public Vector3 Horizon { get; init; } = new(0.50f, 0.215f, 0.165f);

    public Vector3 Middle { get; init; } = new(0.165f, 0.105f, 0.235f);

    public Vector3 Zenith { get; init; } = new(0.016f, 0.032f, 0.10f);

    public Vector3 Glow { get; init; } = new(1.05f, 0.40f, 0.11f);

    public Vector3 GlowDirection { get; init; } = new(-0.12f, 0.06f, 1);

    public Vector3 Ground { get; init; } = new(0.10f, 0.08f, 0.10f);

    /// <summary>The sky function is painted as backdrop; without it the camera's background colour is.</summary>
    public bool HasSky { get; init; }

    /// <summary>The sky keeps its light, whatever colour the games give to the fog.</summary>
    public bool IsSkyClear { get; init; }

    /// <summary>Scenery is drawn at least that far: before a clear sky it stands out even where fog has swallowed it.</summary>
    public float LeastSight { get; init; }

    public float Clouds { get; init; }

    /// <summary>
    /// Under a sky that doesn't lend the fog its colours, what the fog covers wholly still stands out against it and is drawn,
    /// unless the sky is as dark as the fog down where scenery reaches.
    /// </summary>
    public bool MeetsFogAtHorizon { get; init; }

    public float Exposure { get; init; } = 1.05f;

    public float Bloom { get; init; } = 0.42f;

    /// <summary>What settles on surfaces that look up, such as moss, sand or snow: sRGB colour and the steepness it stops at.</summary>
    public Vector4 Cover { get; init; } = new(0, 0, 0, 9);

    /// <summary>Its texture layer, tile size, gloss and the softness of its rim.</summary>
    public Vector4 CoverSurface { get; init; } = new(0, 20, 0.3f, 0.12f);

    /// <summary>What the height tiles of the place are made of.</summary>
    public LandLook Land { get; init; } = new();

    /// <summary>Mist that lies low: height, thickness and density.</summary>
    public Vector3 Mist { get; init; } = new(0, 10, 0);

    public Vector3 MistColor { get; init; }

    /// <summary>What water takes from red, green and blue in a unit.</summary>
    public Vector3 Absorb { get; init; }

    /// <summary>Below this height it gets darker the deeper the camera goes; NaN for nowhere.</summary>
    public float DimBelow { get; init; } = float.NaN;

    /// <summary>So many units deeper, a third of the light is left.</summary>
    public float DimDepth { get; init; } = 500;

    /// <summary>Strength of the net of light under water.</summary>
    public float Caustics { get; init; }

    /// <summary>Strength, reach and direction of light shafts on the screen.</summary>
    public float Rays { get; init; }

    public float RayReach { get; init; } = 0.8f;

    public Vector3 RaysFrom { get; init; } = Vector3.UnitZ;

    /// <summary>Height of wet ground that mirrors the scene; NaN for none.</summary>
    public float MirrorHeight { get; init; } = float.NaN;

    /// <summary>Farther things are left out of the mirror image.</summary>
    public float MirrorReach { get; init; } = float.PositiveInfinity;

    /// <summary>
    /// The games' own numbers for sunlight, light from everywhere and fog that this look was made for. When they set
    /// others, the picture gets darker, brighter or of another tint by as much.
    /// </summary>
    public Color UsualSun { get; init; } = Color.White;

    public Color UsualAmbient { get; init; } = new(0.2f, 0.2f, 0.2f);

    /// <summary>With it, a look with a sky colours the fog; without it, the games' fog colour holds as it is.</summary>
    public Color? UsualFog { get; init; }

    /// <summary>How far ahead of the camera scenery throws shadows.</summary>
    public float ShadowReach { get; init; } = 250;

    /// <summary>On the way to another place: its light and air come by and by, everything else is there at once.</summary>
    public Look Toward(Look other, float share)
    {
        Vector3 Between(Vector3 from, Vector3 to) => Vector3.Lerp(from, to, share);
        return share >= 1 ? other : other with
        {
            SunColor = Between(SunColor, other.SunColor),
            AmbientUp = Between(AmbientUp, other.AmbientUp),
            AmbientDown = Between(AmbientDown, other.AmbientDown),
            Rim = Between(Rim, other.Rim),
            Horizon = Between(Horizon, other.Horizon),
            Middle = Between(Middle, other.Middle),
            Zenith = Between(Zenith, other.Zenith),
            Glow = Between(Glow, other.Glow),
            Ground = Between(Ground, other.Ground),
            Clouds = float.Lerp(Clouds, other.Clouds, share),
            Exposure = float.Lerp(Exposure, other.Exposure, share),
            Bloom = float.Lerp(Bloom, other.Bloom, share),
            Rays = float.Lerp(Rays, other.Rays, share),
            // A look without mist has no height for it either.
            Mist = (other.Mist.Z > 0 ? other.Mist : Mist) with { Z = float.Lerp(Mist.Z, other.Mist.Z, share) },
            MistColor = Between(MistColor, other.MistColor),
        };
    }
}
