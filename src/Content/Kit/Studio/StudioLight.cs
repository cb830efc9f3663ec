/*
 * Describes the mood of a picture as a record of settings and works out the colour of its sky. The
 * property defaults form a complete evening mood; a preset states what differs and inherits the
 * rest, so changing a default also changes the presets that leave it out. Sky blends Horizon,
 * Middle, Zenith, Glow and Ground by direction. Its directions need unit length, which the presets
 * get by going through Direction.
 */
using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Everything that makes the mood of a picture; colours are linear and may exceed 1.</summary>
public sealed record StudioLight
{
    /// <summary>The way to the sun.</summary>
    public Vector3 Sun { get; init; } = Direction(-.5f, .8f, .45f);

    /// <summary>
    /// Colours are light strengths and not display colours, so channels above 1 are fine; Forest
    /// goes up to 4.3.
    /// </summary>
    public Vector3 SunColor { get; init; } = new(1.55f, 1.28f, 1.0f);

    public Vector3 AmbientAbove { get; init; } = new(.15f, .19f, .31f);

    public Vector3 AmbientBelow { get; init; } = new(.13f, .08f, .08f);

    /// <summary>Light that creeps around the edges from behind.</summary>
    public Vector3 Rim { get; init; } = new(.8f, .42f, .25f);

    // The sky from the horizon up, with a glow at one place: seen in reflections, in the fog and behind everything.
    public Vector3 Horizon { get; init; } = new(.34f, .15f, .14f);

    /// <summary>
    /// Sky fades from Horizon to this between heights -.02 and .22, where height is the sine of the
    /// angle above the horizon.
    /// </summary>
    public Vector3 Middle { get; init; } = new(.12f, .085f, .19f);

    /// <summary>
    /// Takes over between heights .10 and .75, the latter about 49 degrees up. The range overlaps
    /// that of Middle, so the bands melt into each other.
    /// </summary>
    public Vector3 Zenith { get; init; } = new(.016f, .032f, .10f);

    /// <summary>
    /// Added on top of the sky's bands. With the default GlowFrom, Sky adds about 1.4 times this
    /// colour at the centre of the glow.
    /// </summary>
    public Vector3 Glow { get; init; } = new(.85f, .31f, .08f);

    /// <summary>
    /// Needs unit length and must not point straight up or down: Sky normalises its x and z, and a
    /// zero pair would give NaN.
    /// </summary>
    public Vector3 GlowFrom { get; init; } = Direction(-.35f, .06f, -1);

    /// <summary>
    /// Replaces the sky below the horizon, completely from a height of -.30 down.
    /// </summary>
    public Vector3 Ground { get; init; } = new(.10f, .08f, .10f);

    /// <summary>Fills what no model covers with the sky; without it the picture stays transparent there.</summary>
    public bool ShowsSky { get; init; }

    /// <summary>Distances between which things vanish in the sky's colour; none by default.</summary>
    public Vector2 Fog { get; init; } = new(1e8f, 2e8f);

    public float Exposure { get; init; } = 1.05f;

    /// <summary>
    /// No preset here sets this, so a change reaches all of them.
    /// </summary>
    public float Bloom { get; init; } = .42f;

    /// <summary>What lies on natural surfaces that look up: its sRGB colour, and how steep they may be (1 none, .6 most).</summary>
    public Vector3 CoverColor { get; init; }

    /// <summary>
    /// The default lies far beyond 1, the end of the scale that means none, so a mood gets cover by
    /// setting this itself, as Forest does with .62.
    /// </summary>
    public float CoverFrom { get; init; } = 9;

    /// <summary>
    /// Canyon, Sea, Lava and Desert rely on this default; Forest and Snow choose their own layer.
    /// </summary>
    public int CoverLayer { get; init; } = Surfaces.Sand;

    public float CoverTile { get; init; } = 34;

    /// <summary>
    /// Snow has the smallest value, .09, and Forest the largest, .16.
    /// </summary>
    public float CoverSoftness { get; init; } = .12f;

    /// <summary>Evening sun on the figure's front: the light for portraits.</summary>
    public static readonly StudioLight Portrait = new() { Sun = Direction(-.45f, .7f, .75f) };

    /// <summary>An even, neutral light for judging models.</summary>
    public static readonly StudioLight Workshop = new()
    {
        Sun = Direction(-.45f, .8f, .6f),
        SunColor = new(1.6f, 1.45f, 1.25f),
        AmbientAbove = new(.24f, .27f, .36f),
        AmbientBelow = new(.16f, .13f, .13f),
        Horizon = new(.20f, .20f, .25f),
        Middle = new(.14f, .15f, .21f),
        Zenith = new(.05f, .06f, .12f),
        Glow = new(.2f, .12f, .08f),
        Rim = new(.5f, .42f, .4f),
    };

    /// <summary>
    /// Sun and glow lie on opposite sides in z, so a view towards +z faces the glow with the sun at
    /// its back. CoverFrom stays at its default, which means no cover.
    /// </summary>
    public static readonly StudioLight City = new()
    {
        Sun = Direction(.58f, .62f, -.62f),
        SunColor = new(1.75f, 1.18f, .86f),
        AmbientAbove = new(.13f, .15f, .29f),
        AmbientBelow = new(.10f, .07f, .09f),
        Rim = new(.7f, .36f, .24f),
        Horizon = new(.50f, .215f, .165f),
        Middle = new(.165f, .105f, .235f),
        Glow = new(1.05f, .40f, .11f),
        GlowFrom = Direction(-.12f, .06f, 1),
        Fog = new(120, 1150),
        ShowsSky = true,
    };

    /// <summary>
    /// Horizon, Middle and Zenith lie close together, so the sky is nearly even. The glow sits
    /// high, where the band along the horizon has faded to about .16 and the round spot does most
    /// of the work.
    /// </summary>
    public static readonly StudioLight Forest = new()
    {
        Sun = Direction(.42f, 1, .50f),
        SunColor = new(4.3f, 3.3f, 1.5f),
        AmbientAbove = new(.23f, .33f, .29f),
        AmbientBelow = new(.14f, .15f, .07f),
        Rim = new(.55f, .55f, .30f),
        Horizon = new(.44f, .66f, .58f),
        Middle = new(.36f, .56f, .52f),
        Zenith = new(.26f, .44f, .46f),
        Glow = new(.42f, .36f, .16f),
        GlowFrom = Direction(-.03f, .34f, 1),
        Ground = new(.10f, .15f, .10f),
        Fog = new(80, 1150),
        Exposure = .98f,
        CoverColor = Paint.Hex(0x7F9438),
        CoverFrom = .62f,
        CoverLayer = Surfaces.Litter,
        CoverTile = 17,
        CoverSoftness = .16f,
        ShowsSky = true,
    };

    /// <summary>
    /// Zenith is much darker than Horizon, which puts the brightest sky low down. Sand comes from
    /// the default CoverLayer.
    /// </summary>
    public static readonly StudioLight Canyon = new()
    {
        Sun = Direction(.72f, .56f, -.34f),
        SunColor = new(2.5f, 1.62f, .98f),
        AmbientAbove = new(.24f, .27f, .40f),
        AmbientBelow = new(.24f, .13f, .09f),
        Rim = new(.5f, .32f, .2f),
        Horizon = new(.95f, .58f, .34f),
        Middle = new(.36f, .42f, .50f),
        Zenith = new(.07f, .16f, .34f),
        Glow = new(.62f, .30f, .11f),
        GlowFrom = Direction(.10f, .12f, 1),
        Ground = new(.30f, .17f, .10f),
        Fog = new(110, 1900),
        Exposure = .95f,
        CoverColor = Paint.Hex(0xD9A06C),
        CoverFrom = .72f,
        ShowsSky = true,
    };

    /// <summary>
    /// The sky is upside down compared with the other moods: Zenith is the brightest band and
    /// Horizon the darkest, so light seems to come from above. Fog begins at 20, nearer than in any
    /// other preset.
    /// </summary>
    public static readonly StudioLight Sea = new()
    {
        Sun = Direction(.22f, 1, .26f),
        SunColor = new(1.55f, 2.0f, 1.75f),
        AmbientAbove = new(.10f, .27f, .33f),
        AmbientBelow = new(.035f, .10f, .14f),
        Rim = new(.15f, .50f, .58f),
        Horizon = new(.012f, .15f, .24f),
        Middle = new(.03f, .27f, .36f),
        Zenith = new(.40f, .95f, .90f),
        Glow = new(.06f, .30f, .30f),
        GlowFrom = Direction(-.08f, .42f, 1),
        Ground = new(.004f, .045f, .10f),
        Fog = new(20, 700),
        Exposure = 1.1f,
        CoverColor = Paint.Hex(0xC9BE94),
        CoverFrom = .80f,
        CoverTile = 30,
        ShowsSky = true,
    };

    /// <summary>
    /// The sun stands lowest of the presets, about 27 degrees up, and the low Exposure of .90
    /// balances bright surroundings.
    /// </summary>
    public static readonly StudioLight Snow = new()
    {
        Sun = Direction(.80f, .42f, .20f),
        SunColor = new(2.5f, 1.38f, .80f),
        AmbientAbove = new(.17f, .26f, .50f),
        AmbientBelow = new(.12f, .16f, .30f),
        Rim = new(.5f, .42f, .5f),
        Horizon = new(.86f, .50f, .42f),
        Middle = new(.36f, .36f, .58f),
        Zenith = new(.07f, .13f, .33f),
        Glow = new(.8f, .34f, .14f),
        GlowFrom = Direction(.35f, .08f, 1),
        Ground = new(.34f, .36f, .52f),
        Fog = new(110, 1900),
        Exposure = .90f,
        CoverColor = Paint.Hex(0xE9F0FA),
        CoverFrom = .70f,
        CoverLayer = Surfaces.Snow,
        CoverTile = 60,
        CoverSoftness = .09f,
        ShowsSky = true,
    };

    /// <summary>
    /// AmbientBelow is stronger in red than AmbientAbove, .52 against .11, so undersides are lit
    /// warmly from the ground.
    /// </summary>
    public static readonly StudioLight Lava = new()
    {
        Sun = Direction(-.55f, .62f, -.58f),
        SunColor = new(1.45f, 1.2f, 1.2f),
        AmbientAbove = new(.11f, .12f, .21f),
        AmbientBelow = new(.52f, .15f, .04f),
        Rim = new(1.0f, .38f, .12f),
        Horizon = new(.42f, .125f, .055f),
        Middle = new(.105f, .052f, .075f),
        Zenith = new(.024f, .022f, .10f),
        Glow = new(1.1f, .38f, .08f),
        GlowFrom = Direction(0, .10f, 1),
        Ground = new(.28f, .07f, .02f),
        Fog = new(150, 1500),
        Exposure = 1,
        CoverColor = Paint.Hex(0x3E383E),
        CoverFrom = .80f,
        CoverTile = 40,
        ShowsSky = true,
    };

    /// <summary>
    /// Fog begins at 180, further away than in the other presets. Layer and softness of the cover
    /// come from the defaults.
    /// </summary>
    public static readonly StudioLight Desert = new()
    {
        Sun = Direction(.55f, .62f, -.50f),
        SunColor = new(2.3f, 1.75f, 1.20f),
        AmbientAbove = new(.26f, .34f, .48f),
        AmbientBelow = new(.34f, .22f, .13f),
        Rim = new(.45f, .36f, .26f),
        Horizon = new(.80f, .62f, .44f),
        Middle = new(.28f, .46f, .60f),
        Zenith = new(.06f, .20f, .42f),
        Glow = new(.35f, .22f, .10f),
        GlowFrom = Direction(-.2f, .1f, 1),
        Ground = new(.42f, .30f, .18f),
        Fog = new(180, 1700),
        Exposure = .92f,
        CoverColor = Paint.Hex(0xE4B47A),
        CoverFrom = .72f,
        CoverTile = 36,
        ShowsSky = true,
    };

    /// <summary>The sky in a direction.</summary>
    public Vector3 Sky(Vector3 direction)
    {
        // The thresholds below assume a unit vector; with a longer one the bands would shift
        // towards the horizon.
        float height = direction.Y;
        var color = Vector3.Lerp(Horizon, Middle, Field.Step(-.02f, .22f, height));
        color = Vector3.Lerp(color, Zenith, Field.Step(.10f, .75f, height));
        // The small offset keeps a look straight up from normalising a zero vector, which would
        // give NaN.
        var flat = Vector2.Normalize(new Vector2(direction.X + 1e-5f, direction.Z + 1e-5f));
        // Compares compass directions and ignores height. Directions more than 90 degrees away
        // count as 0.
        float near = MathF.Max(Vector2.Dot(flat, Vector2.Normalize(new Vector2(GlowFrom.X, GlowFrom.Z))), 0);
        float spot = MathF.Max(Vector3.Dot(direction, GlowFrom), 0);
        // Two parts: a wide band that hugs the horizon on the glow's side and falls off with
        // height, and a tight round spot, since a power of 48 fades quickly off its centre.
        color += Glow * (MathF.Pow(near, 5) * MathF.Exp(-MathF.Abs(height - .02f) * 6) + .6f * MathF.Pow(spot, 48));
        // Comes last so that the ground also covers the glow below the horizon.
        return Vector3.Lerp(Ground, color, Field.Step(-.30f, -.02f, height));
    }

    /// <summary>
    /// Lets directions be written in handy numbers: (-.5, .8, .45) has length 1.045 and ends up
    /// with a height of .765. A zero vector would give NaN.
    /// </summary>
    private static Vector3 Direction(float x, float y, float z) => Vector3.Normalize(new Vector3(x, y, z));
}
