/*
 * Turns an outline about y into a mesh of glass with bands of sand in it. Turned lays one ring of
 * vertices for each profile point, joins it to the ring below and colours each vertex by a wavy
 * height. Globe only works out a round outline and hands it to Turned.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Space;

/// <summary>Blown glass, turned about y, and the sand in it: poured in layers of many colours, none of which lies level.</summary>
internal static class SandGlass
{
    private const float Tile = 110;

    private static readonly Paint Glass = new(0xFFFFFF, .64f, .03f, 0, Surfaces.Ripples, Tile);

    private static readonly Vector3 Empty = Paint.Hex(0x123E48);

    private static readonly Vector3[] Sands =
    [
        Paint.Hex(0x9A5A2A), Paint.Hex(0xC88E4C), Paint.Hex(0x6E2C1A), Paint.Hex(0xB4703A), Paint.Hex(0xD8B078), Paint.Hex(0x8A4A2C), Paint.Hex(0x2E6A6C), Paint.Hex(0xC07A3A),
    ];

    /// <param name="layer">How thick the layers are.</param>
    /// <param name="full">Up to where it is filled; above it one looks into dark glass.</param>
    /// <param name="profile">From the foot up, on the outside.</param>
    public static Mesh Turned(int sides, float layer, float full, params (float Radius, float Y)[] profile)
    {
        var skin = new List<Vertex>();
        var indices = new List<int>();
        float widest = profile.Max(p => p.Radius), along = 0;
        for (int k = 0; k < profile.Length; k++)
        {
            var (low, high) = (profile[Math.Max(k - 1, 0)], profile[Math.Min(k + 1, profile.Length - 1)]);
            // The way from the neighbour below to the one above, turned a quarter. It points
            // outward only while the profile runs from the foot up; a straight wall gives (1, 0).
            var slope = Vector2.Normalize(new Vector2(high.Y - low.Y, low.Radius - high.Radius));
            if (k > 0) along += new Vector2(profile[k].Radius - profile[k - 1].Radius, profile[k].Y - profile[k - 1].Y).Length();
            for (int i = 0; i <= sides; i++)
            {
                // The last column lies exactly on the first, but has its own vertices so that u
                // can end on a whole number of tiles there.
                var (sin, cos) = MathF.SinCos(i % sides * MathF.Tau / sides);
                // Whole waves, two and five to the round, let the layers meet at the seam.
                float height = profile[k].Y
                    + widest * (.09f * MathF.Sin(2 * i * MathF.Tau / sides + 1) + .05f * MathF.Sin(5 * i * MathF.Tau / sides));
                // Adding 800 keeps the index from going negative below y = 0 and, as a multiple of
                // the eight sands, shifts no colour: half a layer below zero, 799 % 8 picks the
                // last.
                skin.Add(new Vertex
                {
                    Position = new(cos * profile[k].Radius, profile[k].Y, sin * profile[k].Radius),
                    Normal = new(cos * slope.X, slope.Y, sin * slope.X),
                    Tangent = new(-sin, 0, cos),
                    Uv = new Vector2(MathF.Round(MathF.Tau * widest / Tile) * i / sides, along / Tile),
                    Color = Mesh.Pack(height > full ? Empty : .66f * Sands[(int)MathF.Floor(height / layer + 800) % Sands.Length], 1),
                    Surface = Mesh.PackSurface(Glass),
                });
                if (k == 0 || i == sides) continue;
                int here = k * (sides + 1) + i, below = here - sides - 1;
                indices.AddRange([below, here, here + 1, below, here + 1, below + 1]);
            }
        }
        return new Mesh([.. skin], [.. indices]);
    }

    /// <summary>
    /// Minus the cosine starts the outline at the bottom, as Turned needs it. The end rings keep
    /// about a quarter of the radius, so the mesh is open there.
    /// </summary>
    public static Mesh Globe(float radius, int sides, int rings)
    {
        var profile = new (float, float)[rings + 1];
        for (int i = 0; i <= rings; i++)
        {
            // Both poles are under caps.
            var (sin, cos) = MathF.SinCos(float.Lerp(.08f, .92f, (float)i / rings) * MathF.PI);
            profile[i] = (radius * sin, -radius * cos);
        }
        return Turned(sides, radius * .16f, float.MaxValue, profile);
    }
}
