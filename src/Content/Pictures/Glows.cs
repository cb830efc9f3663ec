using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Things made of light: shots, flashes, jets, markers' shine. They serve for covering and for adding light alike.</summary>
public static class Glows
{
    /// <summary>A point of light: white in the middle, its colour outside, gone at the edge.</summary>
    public static void Point(Board board, int color, float core = 0.3f, float x = 0.5f, float y = 0.5f)
    {
        var tint = Ramp.Hex(color);
        board.Each((px, py) =>
        {
            float dx = (px / board.Width - x) * 2, dy = (py / board.Height - y) * 2;
            return Lit(tint, MathF.Sqrt(dx * dx + dy * dy), core);
        });
    }

    /// <summary>Colour and strength of a light at a distance from its middle, 1 being its end.</summary>
    public static Vector4 Lit(Vector4 tint, float distance, float core)
    {
        if (distance >= 1) return default;
        float fade = 1 - distance;
        float white = Math.Clamp(1 - (distance - core * 0.4f) / core, 0, 1);
        float strength = MathF.Min(1, fade * fade * (1 + 1.2f * fade) + white);
        return Vector4.Lerp(tint, Vector4.One, white * white * (3 - 2 * white)) with { W = strength };
    }

    /// <summary>A ball of plasma: a bright shell with arcs playing over it.</summary>
    /// <param name="ball">Of the sprite's radius; the rest is its glow.</param>
    public static void Plasma(Board board, int color, int deep, float seed, float ball = 0.62f)
    {
        var tint = Ramp.Hex(color);
        var dark = Ramp.Hex(deep);
        float unit = MathF.Min(board.Width, board.Height) / 2;
        board.Each((px, py) =>
        {
            float x = (px - board.Width / 2) / unit, y = (py - board.Height / 2) / unit;
            float r = MathF.Sqrt(x * x + y * y);
            if (r >= 1) return default;
            float z = MathF.Sqrt(MathF.Max(0, ball * ball - r * r));
            float veins = 1 - MathF.Abs(Turbulence.Layers(new Vector3(x, y, z) * 4.2f + new Vector3(seed), 3) * 2 - 1) * 3.2f;
            veins = MathF.Max(0, veins);
            float shell = r < ball ? MathF.Pow(r / ball, 3) * 0.75f : MathF.Pow(MathF.Max(0, 1 - (r - ball) / (1 - ball)), 2.4f);
            float heart = MathF.Max(0, 1 - r / (ball * 0.8f));
            float light = MathF.Min(1, shell + veins * (r < ball ? 0.7f : 0) + heart * 1.3f);
            var color = Vector4.Lerp(Vector4.Lerp(dark, tint, MathF.Min(1, light * 1.5f)), Vector4.One, MathF.Pow(light, 3) * 0.95f);
            return color with { W = r < ball ? MathF.Min(1, 0.55f + light) : shell };
        });
    }

    /// <summary>A beam along the sprite, thin and white inside, its ends fading.</summary>
    public static void Beam(Board board, int color, float core, float ends)
    {
        var tint = Ramp.Hex(color);
        board.Each((px, py) =>
        {
            float across = MathF.Abs(py / board.Height - 0.5f) * 2;
            float end = MathF.Min(px, board.Width - px) / MathF.Max(board.Width * ends, 1e-3f);
            var lit = Lit(tint, across, core);
            float fade = Math.Clamp(end, 0, 1);
            return lit with { W = lit.W * fade * (2 - fade) };
        });
    }

    /// <summary>A flash with spikes of uneven length, as from a muzzle or a hit.</summary>
    public static void Burst(Board board, int color, int spikes, float seed, float centerX = 0.5f, float centerY = 0.5f, float core = 0.26f)
    {
        var tint = Ramp.Hex(color);
        var deep = tint * new Vector4(0.85f, 0.45f, 0.25f, 1);
        board.Each((px, py) =>
        {
            float x = px / board.Width - centerX, y = py / board.Height - centerY;
            x /= x < 0 ? centerX : 1 - centerX;
            y /= y < 0 ? centerY : 1 - centerY;
            float r = MathF.Sqrt(x * x + y * y);
            if (r >= 1) return default;
            float turn = MathF.Atan2(y, x) / MathF.Tau + 1;
            float spike = 0;
            for (int octave = 1; octave <= 2; octave++)
            {
                float at = turn * spikes * octave;
                int index = (int)at % (spikes * octave);
                float length = 0.45f + 0.55f * Turbulence.Smooth(index * 3.7f + seed, octave * 5.3f, seed * 1.7f + index);
                float side = 1 - MathF.Abs(at - MathF.Floor(at) - 0.5f) * 2;
                spike = MathF.Max(spike, length * MathF.Pow(side, 1.6f + 2.5f * r) / octave);
            }
            float body = MathF.Max(0, 1 - r / (core + spike * (0.95f - core)));
            float halo = MathF.Pow(1 - r, 2.6f) * 0.55f;
            float white = Math.Clamp(body * 2.6f - 0.55f, 0, 1);
            var color = Vector4.Lerp(Vector4.Lerp(deep, tint, Math.Clamp(body * 2.4f + halo, 0, 1)), Vector4.One, white);
            return color with { W = MathF.Min(1, MathF.Pow(body, 0.6f) * 1.2f + halo) * Math.Clamp((1 - r) * 6, 0, 1) };
        });
    }
}
