using System.Numerics;
using Tarvik.Content.Pictures;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Space;

/// <summary>Something to fly to: what rises over the rim of each captive world while the robot comes nearer.</summary>
public static class OverTheRim
{
    private const int Size = 768;

    private const float Reach = 46_000;

    /// <summary>The same sun that lights the world.</summary>
    private static readonly Vector3 Sun = Vector3.Normalize(new(.80f, .30f, .36f));

    /// <summary>Its middle. It is the board that goes there, and faces who has flown half the way.</summary>
    /// <param name="world">Says on which side.</param>
    public static Vector3 Place(CaptiveWorld world) => new(world.Aside * Reach, -62_000, 126_000);

    public static Mesh Board(CaptiveWorld world)
    {
        var away = Vector3.Normalize(Place(world) - new Vector3(0, 0, 18_000));
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, away));
        var up = Vector3.Cross(away, right);
        Vertex At(float x, float y) => new() { Position = (right * x + up * y) * Reach, Normal = -away, Uv = new(x * .5f + .5f, .5f - y * .5f), Color = new Color32(255, 255, 255, 255) };
        return new Mesh([At(-1, -1), At(-1, 1), At(1, 1), At(1, -1)], [0, 1, 2, 0, 2, 3]);
    }

    public static TextureData Paint(CaptiveWorld world)
    {
        Func<Vector2, Vector4> picture = world.Name switch
        {
            "ice" => BrokenMoon,
            "desert" => RingedGiant,
            "lava" => RedSun,
            _ => Maelstrom,
        };
        var rgba = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (int x = 0; x < Size; x++)
            {
                var at = new Vector2((x + .5f) * 2 / Size - 1, 1 - (y + .5f) * 2 / Size);
                var c = picture(at);
                int i = (y * Size + x) * 4;
                rgba[i] = Color32.Round(c.X);
                rgba[i + 1] = Color32.Round(c.Y);
                rgba[i + 2] = Color32.Round(c.Z);
                // Nothing may end at the board's edge.
                rgba[i + 3] = Color32.Round(c.W * Math.Clamp((1 - at.Length()) * 8, 0, 1));
            }
        });
        return new TextureData(Size, Size, rgba, Wrap.Clamp);
    }

    private static Vector4 Over(Vector4 below, Vector4 above)
    {
        float cover = above.W + below.W * (1 - above.W);
        if (cover <= 0) return default;
        var mixed = (above * above.W + below * (below.W * (1 - above.W))) / cover;
        return mixed with { W = cover };
    }

    /// <summary>A ball of that radius, lit from the right; its skin tells the colour of a direction.</summary>
    private static Vector4 Ball(Vector2 at, float radius, Func<Vector3, Vector4> skin)
    {
        float r = at.Length() / radius;
        if (r > 1.02f) return default;
        var n = new Vector3(at / radius, -MathF.Sqrt(MathF.Max(1 - r * r, 0)));
        float lit = Math.Clamp(Vector3.Dot(n, Sun with { Z = -Sun.Z }) * 1.5f + .06f, .015f, 1);
        return (skin(n) * lit) with { W = Math.Clamp((1 - r) * radius * Size / 2, 0, 1) };
    }

    /// <summary>Ice that the captors have broken open; its splinters drift away in an arc.</summary>
    private static Vector4 BrokenMoon(Vector2 at)
    {
        static Vector4 Frost(Vector3 n) => Vector4.Lerp(new(.30f, .46f, .66f, 1), new(.92f, .97f, 1, 1), Turbulence.Layers(n * 3 + new Vector3(9), 7) * 1.3f - .15f);
        var all = Vector4.Zero;
        // A thin arc of ice dust, and the splinters in it.
        float off = MathF.Abs((at - new Vector2(-.30f, -.50f)).Length() - .95f), dust = Turbulence.Layers(new(at * 9, 2), 5);
        all = Over(
            all,
            new Vector4(
                .62f, .84f, 1, MathF.Exp(-off * off * 420) * Math.Clamp(dust * 2.2f - .6f, 0, .7f) * Math.Clamp(at.X + .75f, 0, 1)));
        for (int i = 0; i < 17; i++)
        {
            float turn = .22f + i * .075f + .03f * (i * 7 % 5), size = .018f + .055f * (i * 5 % 7 / 7f) * (1 - i / 20f);
            var middle = new Vector2(-.30f + .95f * MathF.Cos(turn), -.50f + (.95f + .05f * (i % 3 - 1)) * MathF.Sin(turn));
            var d = at - middle;
            float ragged = size * (.72f + .6f * Turbulence.Layers(new(d / size * .9f, i * 3.7f), 3));
            all = Over(all, Ball(d, ragged, Frost));
        }
        // A piece is missing on the right; the wound shines.
        var wound = at - new Vector2(.30f, .16f);
        float edge = wound.Length() + .12f * (Turbulence.Layers(new(at * 5, 7), 5) - .5f) - .235f;
        var moon = Ball(at, .46f, Frost);
        if (edge < 0) moon = (Vector4.Lerp(new(.10f, .34f, .62f, 0), new(.55f, .90f, 1, 0), MathF.Exp(edge * 18)) * (.45f + .8f * dust)) with { W = moon.W * Math.Clamp((.32f - wound.Length() * .4f - MathF.Max(at.X - .2f, 0)) * 12, 0, 1) };
        return Over(all, moon);
    }

    /// <summary>A giant in bands of sand, with rings as wide as itself.</summary>
    private static Vector4 RingedGiant(Vector2 at)
    {
        var (sin, cos) = MathF.SinCos(-.38f);
        var p = new Vector2(at.X * cos - at.Y * sin, at.X * sin + at.Y * cos);
        var ball = Ball(at, .40f, n =>
        {
            float up = n.X * sin + n.Y * cos, storm = Turbulence.Layers(n * 4, 5) - .5f;
            float band = Turbulence.Layers(new(0, up * 7 + storm * .8f, 3), 4),
                fine = Turbulence.Layers(new(n.X * 1.5f, up * 26 + storm * 3, 8), 4);
            return Vector4.Lerp(new(.50f, .22f, .16f, 1), new(1, .80f, .52f, 1), Math.Clamp(band * 1.6f - .45f + (fine - .5f) * .7f, 0, 1));
        });
        const float flat = .24f;
        float r = new Vector2(p.X, p.Y / flat).Length();
        float bands = Turbulence.Layers(new(r * 38, .5f, .5f), 4) * 1.5f - .15f;
        float cover = Math.Clamp((r - .50f) * 26, 0, 1) * Math.Clamp((.92f - r) * 22, 0, 1) * Math.Clamp(MathF.Abs(r - .735f) * 60 - .7f, 0, 1) * Math.Clamp(bands, .12f, .92f);
        // The giant throws its shadow over the far side.
        float shade = p.Y > 0 && MathF.Abs(p.X + .22f) < .30f ? .25f : 1;
        var ring = (Vector4.Lerp(new(.62f, .36f, .22f, 0), new(1, .86f, .64f, 0), bands) * shade) with { W = cover };
        return p.Y > 0 ? Over(ring, ball) : Over(ball, ring);
    }

    /// <summary>An old sun that has swollen up; its fire leaps off the edge.</summary>
    private static Vector4 RedSun(Vector2 at)
    {
        const float radius = .50f;
        float r = at.Length(), turn = MathF.Atan2(at.Y, at.X);
        var (sin, cos) = MathF.SinCos(turn);
        float flames = Turbulence.Layers(new(cos * 3.2f, sin * 3.2f, r * 2.2f), 6),
            tongues = MathF.Pow(Math.Clamp(flames * 1.7f - .45f, 0, 1), 2);
        float beyond = MathF.Max(r - radius, 0);
        float corona = MathF.Exp(-beyond * (7 + 13 * (1 - tongues))) * .85f;
        var halo = new Vector4(1, .20f + .34f * MathF.Exp(-beyond * 14), .05f, corona);
        if (r > radius) return halo;
        float z = MathF.Sqrt(MathF.Max(1 - r * r / (radius * radius), 0));
        var n = new Vector3(at / radius, z);
        float boil = Turbulence.Billows(n * 5 + new Vector3(Turbulence.Layers(n * 2.4f, 4) * 2.4f), 6),
            spots = Math.Clamp((Turbulence.Layers(n * 2.2f + new Vector3(5), 5) - .60f) * 9, 0, 1);
        float heat = Math.Clamp(.20f + .60f * z + (boil - .5f) * 1.1f - .5f * spots, 0, 1);
        var fire = heat < .5f ? Vector4.Lerp(new(.46f, .05f, .02f, 1), new(1, .34f, .06f, 1), heat * 2) : Vector4.Lerp(new(1, .34f, .06f, 1), new(1, .84f, .44f, 1), heat * 2 - 1);
        return fire with { W = 1 };
    }

    /// <summary>A hole in the night, and what falls into it. Light from behind is bent round it.</summary>
    private static Vector4 Maelstrom(Vector2 at)
    {
        var (sin, cos) = MathF.SinCos(.30f);
        var p = new Vector2(at.X * cos - at.Y * sin, at.X * sin + at.Y * cos);
        const float hole = .215f, flat = .20f;
        static Vector4 Light(float r, float turn, float side)
        {
            // Wound up, and brighter where it comes toward the eye.
            float wound = turn + 1.9f * MathF.Log(r + .05f) * 2;
            var (s, c) = MathF.SinCos(wound);
            float strands = Turbulence.Layers(new(c * 2.2f + r * 9, s * 2.2f, r * 17), 6);
            float strength = Math.Clamp(strands * 2.3f - .55f, .04f, 1) * (.62f - .45f * side);
            var color = Vector4.Lerp(new(.82f, 1, .94f, 0), r < .55f ? new(.30f, 1, .74f, 0) : new(.78f, .28f, 1, 0), Math.Clamp((r - .25f) * 2.6f, 0, 1));
            return (color * (.35f + strength)) with { W = 1 + strength };
        }
        float far = p.Length();
        float r1 = new Vector2(p.X, p.Y / flat).Length();
        var disc = Light(r1, MathF.Atan2(p.Y / flat, p.X), p.X / MathF.Max(r1, .01f));
        disc.W = Math.Clamp((r1 - .29f) * 16, 0, 1) * Math.Clamp((.97f - r1) * 2.2f, 0, 1) * Math.Clamp(disc.W * 1.5f - 1.1f, 0, 1);
        // The disc's far side, lifted over the hole and under it.
        float bent = MathF.Exp(-MathF.Pow((far - hole * 1.36f) / .045f, 2));
        var arc = new Vector4(.62f, 1, .86f, bent * (p.Y > 0 ? .85f : .40f));
        var rim = new Vector4(1, 1, 1, MathF.Exp(-MathF.Pow((far - hole * 1.06f) / .010f, 2)));
        var glow = new Vector4(.40f, .26f, .95f, .50f * MathF.Exp(-MathF.Max(far - hole, 0) * 5));
        var night = new Vector4(0, 0, 0, Math.Clamp((hole - far) * 120, 0, 1));
        var all = Over(Over(Over(glow, arc), rim), night);
        return p.Y > 0 && far < hole * 1.2f ? all : Over(all, disc);
    }
}
