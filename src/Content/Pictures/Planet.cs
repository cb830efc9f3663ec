/*
 * Paints a planet as a lit ball on a Board, from noise and a handful of settings. Paint decides
 * for each point whether it lies outside the ball, where only air and ring show, or on it, where
 * Surface colours it; RingAt gives the ring at that point and Over blends the layers. Distances
 * are in planet radii with up positive, and layers carry straight alpha in W. The ready-made
 * worlds at the end differ only in their settings.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>A world seen from space: ground, clouds, air and the night side.</summary>
public sealed record Planet
{
    /// <summary>Ground from the lowest to the highest.</summary>
    public required Ramp Ground { get; init; }

    /// <summary>Share of the surface under water that mirrors the sun.</summary>
    public float Sea { get; init; }

    /// <summary>Stretches the pattern into belts round the axis, as on worlds of gas.</summary>
    public float Belts { get; init; }

    /// <summary>
    /// Clouds start where the noise exceeds 1 - Clouds: 0.52 lets them begin at 0.48 and close at
    /// about 0.70. At 0 they are skipped.
    /// </summary>
    public float Clouds { get; init; }

    public int CloudColor { get; init; } = 0xFFFFFF;

    public int Air { get; init; } = 0x6FB4FF;

    /// <summary>How far the air shines out into space, in radii.</summary>
    public float AirWidth { get; init; } = 0.1f;

    /// <summary>Light of cities or lava on the night side.</summary>
    public int Night { get; init; }

    public float Grain { get; init; } = 1.7f;

    public float Seed { get; init; }

    /// <summary>The way to the sun: right, up, towards the eye.</summary>
    public Vector3 Sun { get; init; } = new(-0.55f, 0.5f, 0.62f);

    /// <summary>Colour of a ring; none if 0.</summary>
    public int Ring { get; init; }

    public void Paint(Board board, float x, float y, float radius)
    {
        var sun = Vector3.Normalize(Sun);
        var air = Ramp.Hex(Air);
        var night = Ramp.Hex(Night);
        var (tiltSin, tiltCos) = MathF.SinCos(0.38f);
        board.Each((px, py) =>
        {
            float dx = (px - x) / radius, dy = (y - py) / radius;
            float r = MathF.Sqrt(dx * dx + dy * dy);
            var ring = RingAt(dx, dy, sun, out bool inFront);
            if (r >= 1)
            {
                // With the default width of 0.1, r = 1.05 gives 0.5 and a glow of 0.125 times lit;
                // from 1.1 outwards only the ring is left.
                float away = (r - 1) / AirWidth;
                if (away >= 1) return ring;
                var out3 = new Vector3(dx / r, dy / r, 0);
                float lit = Math.Clamp(Vector3.Dot(out3, sun) * 0.9f + 0.42f, 0, 1);
                float glow = MathF.Pow(1 - away, 3) * lit;
                return Over(ring, air with { W = glow * 0.85f });
            }
            var n = new Vector3(dx, dy, MathF.Sqrt(1 - r * r));
            // W has been through the light and colour sums in Surface, so it is no alpha yet; the
            // edge below replaces it.
            var body = Surface(n, sun, air, night, tiltSin, tiltCos);
            // A soft edge of one fine pixel.
            body.W = Math.Clamp((1 - r) * radius * board.Fine, 0, 1);
            // The near half of the ring covers the ball, the far half is covered by it.
            return inFront ? Over(body, ring) : Over(ring, body);
        });
    }

    private Vector4 Surface(Vector3 n, Vector3 sun, Vector4 air, Vector4 night, float tiltSin, float tiltCos)
    {
        // The axis leans a little.
        var p = new Vector3(n.X * tiltCos - n.Y * tiltSin, n.X * tiltSin + n.Y * tiltCos, n.Z);
        var at = p * Grain + new Vector3(Seed, Seed * 0.7f, 0);
        var swirl = new Vector3(Turbulence.Layers(at * 1.7f, 3), Turbulence.Layers(at * 1.7f + new Vector3(31), 3), 0.5f)
            - new Vector3(0.5f);
        float height;
        if (Belts > 0)
        {
            float band = p.Y * Belts + swirl.X * 1.6f;
            height = 0.6f * Turbulence.Smooth(3 + Seed, band * 3, 1) + 0.25f * Turbulence.Smooth(9, band * 9, 4 + Seed)
                + 0.3f * Turbulence.Layers(new Vector3(at.X * 1.5f, band * 5, at.Z * 1.5f) + swirl, 3) - 0.1f;
        }
        else
        {
            height = Turbulence.Layers(at * 1.3f + swirl * 1.1f, 7);
            // Spreads the noise about its middle for more deeps and peaks: 0.6 becomes 0.71, and
            // 0.75 already reaches 1.
            height = Math.Clamp((height - 0.5f) * 2.1f + 0.5f, 0, 1);
        }
        float day = Vector3.Dot(n, sun);
        float lit = Math.Clamp(day * 1.25f + 0.12f, 0, 1);
        bool wet = height < Sea;
        var color = Ground.At(height);
        if (!wet && Belts == 0)
        {
            // Slopes that face the sun are lighter.
            float near = Turbulence.Layers(at * 1.3f + swirl * 1.1f + sun * 0.03f, 7);
            // Near must be stretched just as height is, or flat ground would show a slope. Ground
            // that is 0.02 higher towards the sun faces away from it: the slope is 0.14 and the
            // colour is multiplied by 0.86.
            float slope = Math.Clamp(((near - 0.5f) * 2.1f + 0.5f - height) * 7, -0.35f, 0.35f);
            color *= 1 - slope;
        }
        float shine = wet ? MathF.Pow(MathF.Max(0, Vector3.Dot(Vector3.Reflect(-sun, n), Vector3.UnitZ)), 24) * 0.75f : 0;
        color = color * lit + new Vector4(1, 0.95f, 0.8f, 0) * shine;
        if (Night != 0)
        {
            float spots = wet
                ? 0
                : MathF.Max(0, Turbulence.Layers(at * 4, 3) - 0.45f) * 5 * MathF.Pow(Turbulence.Layers(at * 34, 2), 3) * 5;
            // The lights are full where day is -0.25 or less and gone above about 0.08, so they
            // fade in across the dusk.
            color += night * (MathF.Min(spots, 1.2f) * Math.Clamp(-day * 3 + 0.25f, 0, 1));
        }
        if (Clouds > 0)
        {
            var drift = new Vector3(at.X * 1.2f, at.Y * 2.1f, at.Z * 1.2f) + swirl * 2.2f + new Vector3(17);
            float cover = Math.Clamp((Turbulence.Layers(drift, 6) - 1 + Clouds) * 4.5f, 0, 1);
            var cloud = Ramp.Hex(CloudColor) * (0.05f + 0.98f * lit);
            // Comes after the night lights so that clouds dim them; at full cover a tenth of the
            // ground still shows.
            color = Vector4.Lerp(color, cloud, cover * 0.9f);
        }
        float rim = MathF.Pow(1 - n.Z, 2.6f);
        color = Vector4.Lerp(color, air * (0.15f + lit * 1.05f), Math.Clamp(rim * 0.85f, 0, 1));
        return Vector4.Clamp(color, Vector4.Zero, Vector4.One);
    }

    /// <summary>
    /// Turns the point into the ring's own plane: dividing by 0.24 undoes the flattening of a
    /// circle seen from a low angle, so r is the distance within that plane. The lower half, after
    /// the tilt, counts as in front.
    /// </summary>
    private Vector4 RingAt(float dx, float dy, Vector3 sun, out bool inFront)
    {
        inFront = false;
        if (Ring == 0) return default;
        var (sin, cos) = MathF.SinCos(-0.34f);
        float along = dx * cos - dy * sin, across = (dx * sin + dy * cos) / 0.24f;
        float r = MathF.Sqrt(along * along + across * across);
        inFront = across < 0;
        if (r is < 1.25f or > 2.05f) return default;
        float grain = 0.35f + 0.65f * Turbulence.Smooth(r * 24, 2, Seed) * Turbulence.Smooth(r * 61, 7, Seed) * 1.7f;
        float ends = Math.Clamp((r - 1.25f) * 14, 0, 1) * Math.Clamp((2.05f - r) * 10, 0, 1) * (MathF.Abs(r - 1.66f) < 0.035f ? 0.15f : 1);
        bool shaded = !inFront && Vector2.Dot(new(dx, dy), new(-sun.X, -sun.Y)) > 0 && MathF.Abs(dx * sun.Y - dy * sun.X) < 0.85f;
        // W is set after the dimming, so the planet's shadow darkens the ring without making it
        // more transparent.
        return (Ramp.Hex(Ring) * (shaded ? 0.25f : 1)) with { W = Math.Clamp(grain * ends, 0, 1) * 0.92f };
    }

    /// <summary>
    /// Inputs and result have straight alpha, so the weighted sum is divided by alpha again; two
    /// clear layers return early to avoid dividing by 0. A half-clear layer over a solid one gives
    /// alpha 1 and an even mix.
    /// </summary>
    private static Vector4 Over(Vector4 below, Vector4 above)
    {
        float alpha = above.W + below.W * (1 - above.W);
        if (alpha <= 0) return default;
        var color = (above * above.W + below * (below.W * (1 - above.W))) / alpha;
        return color with { W = alpha };
    }

    /// <summary>
    /// Sea lies between the blue step at 0.46 and the sand at 0.5, so the mirroring ends near the
    /// shore; move them together.
    /// </summary>
    public static readonly Planet Home = new()
    {
        Ground = new((0, Ramp.Hex(0x07264A)), (0.46f, Ramp.Hex(0x1A6A94)), (0.5f, Ramp.Hex(0xB8A878)), (0.56f, Ramp.Hex(0x5E8A48)), (0.78f, Ramp.Hex(0x8A7A58)), (1, Ramp.Hex(0xF2F4F4))),
        Sea = 0.49f,
        Clouds = 0.52f,
        Night = 0xFFC870,
        Seed = 3.1f,
    };

    public static readonly Planet City = new()
    {
        Ground = new((0, Ramp.Hex(0x2A2438)), (0.5f, Ramp.Hex(0x6A5A6E)), (1, Ramp.Hex(0xC8A890))),
        Clouds = 0.44f,
        CloudColor = 0xFFD8B8,
        Air = 0xFF9A6A,
        Night = 0xFFB04A,
        Seed = 9.4f,
    };

    public static readonly Planet Ice = new()
    {
        Ground = new((0, Ramp.Hex(0x2A5E94)), (0.4f, Ramp.Hex(0x7AB4D8)), (0.5f, Ramp.Hex(0xD8ECF8)), (1, Ramp.Hex(0xFFFFFF))),
        Sea = 0.3f,
        Clouds = 0.4f,
        Air = 0xA8E4FF,
        Seed = 14.7f,
    };

    public static readonly Planet Desert = new()
    {
        Ground = new((0, Ramp.Hex(0x7A3E22)), (0.45f, Ramp.Hex(0xC8793E)), (0.7f, Ramp.Hex(0xE8B070)), (1, Ramp.Hex(0xF8DCA8))),
        Clouds = 0.32f,
        CloudColor = 0xFFE8C8,
        Air = 0xFFC080,
        Seed = 21.9f,
        Ring = 0xE8C89A,
    };

    /// <summary>
    /// With Sea at 0 no ground counts as wet, so the glow of Night may appear at any height. The
    /// bright lowest ground is itself dimmed by the daylight like other ground.
    /// </summary>
    public static readonly Planet Lava = new()
    {
        Ground = new((0, Ramp.Hex(0xFFC040)), (0.26f, Ramp.Hex(0xF04A10)), (0.36f, Ramp.Hex(0x5A1C12)), (0.5f, Ramp.Hex(0x2E2428)), (1, Ramp.Hex(0x6A5A5C))),
        Air = 0xFF6A30,
        Night = 0xFF5A10,
        Clouds = 0.3f,
        CloudColor = 0x8A7068,
        Seed = 28.3f,
    };

    /// <summary>
    /// Belts above 0 replaces the ground noise with bands and turns off the slope shading.
    /// </summary>
    public static readonly Planet Alien = new()
    {
        Ground = new((0, Ramp.Hex(0x241458)), (0.35f, Ramp.Hex(0x5A3AA8)), (0.6f, Ramp.Hex(0x9A78D8)), (0.8f, Ramp.Hex(0x48C8B8)), (1, Ramp.Hex(0xE0FFF0))),
        Belts = 2.4f,
        Air = 0xA88CFF,
        Seed = 35.2f,
        Ring = 0xB8A8E8,
    };
}
