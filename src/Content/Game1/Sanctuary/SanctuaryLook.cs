/*
 * Sets the light, sky and fog of the sanctuary in one shared value.
 */
using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>A night of stone: moonlight from ahead on the left through roofs and slits, fires below.</summary>
public static class SanctuaryLook
{
    /// <summary>
    /// Sun is SanctuaryPaints.Moonbeam reversed and MirrorHeight is Level3.HallFloor, both copied
    /// as numbers. Change them together, or the shafts no longer follow the light and the
    /// reflection leaves the hall's floor.
    /// </summary>
    public static readonly Look Night = new()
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
        UsualSun = new Color(0.35f, 0.35f, 0.35f),
        UsualAmbient = new Color(0.37f, 0.37f, 0.37f),
    };
}
