using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>Light for pictures of figures that stand nowhere. A figure that stands in a place has that place's mood.</summary>
public static class StudioLooks
{
    /// <summary>Evening sun on the figure's front.</summary>
    public static readonly Look Portrait = new()
    {
        Sun = Vector3.Normalize(new Vector3(-.45f, .7f, .75f)),
        SunColor = new(1.55f, 1.28f, 1.0f),
        AmbientUp = new(.15f, .19f, .31f),
        AmbientDown = new(.13f, .08f, .08f),
        Rim = new(.8f, .42f, .25f),
        Horizon = new(.34f, .15f, .14f),
        Middle = new(.12f, .085f, .19f),
        Glow = new(.85f, .31f, .08f),
        GlowDirection = new(-.35f, .06f, -1),
    };

    /// <summary>An even, neutral light for judging models.</summary>
    public static readonly Look Workshop = Portrait with
    {
        Sun = Vector3.Normalize(new Vector3(-.45f, .8f, .6f)),
        SunColor = new(1.6f, 1.45f, 1.25f),
        AmbientUp = new(.24f, .27f, .36f),
        AmbientDown = new(.16f, .13f, .13f),
        Horizon = new(.20f, .20f, .25f),
        Middle = new(.14f, .15f, .21f),
        Zenith = new(.05f, .06f, .12f),
        Glow = new(.2f, .12f, .08f),
        Rim = new(.5f, .42f, .4f),
    };
}
