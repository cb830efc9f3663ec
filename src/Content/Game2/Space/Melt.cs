using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Space;

/// <summary>
/// Molten metal. All its light is its own, so its form must lie in its colours: dark where it sets, almost white in the middle of the
/// stream.
/// </summary>
internal static class Melt
{
    private static readonly Paint Light = new(0xFFFFFF, .3f, 0, .29f);

    private static readonly Vector3[] Heats = [Paint.Hex(0x2C0804), Paint.Hex(0x8E1E06), Paint.Hex(0xE24C0A), Paint.Hex(0xFF9A2C), Paint.Hex(0xFFE6A8)];

    /// <param name="heat">0 is about to set, 1 is white; of a place and where its surface looks.</param>
    /// <param name="longest">Sides of triangles: the finer, the more the heat can vary.</param>
    public static Mesh Of(Solid solid, float longest, Func<Vector3, Vector3, float> heat)
    {
        var mesh = Mesh.From(solid.Repaint(Light), longest);
        // No shade: as if it lay in a corner, or every lamp nearby would turn it white.
        foreach (ref var v in mesh.Vertices.AsSpan()) v.Color = Mesh.Pack(Color(heat(v.Position, v.Normal)), 0);
        return mesh;
    }

    /// <summary>Something cast that still glows: from above one sees what has cooled least.</summary>
    public static Mesh Cast(Solid solid, float heat, float longest = 0) =>
        Of(solid, longest, (p, n) => heat * (.72f + .28f * n.Y) + .12f * SpatialNoise.At(p / 40));

    /// <summary>What falls or flows along y, in streaks.</summary>
    public static Mesh Stream(Solid solid) =>
        Of(solid, 160, (p, n) => .56f + .12f * n.Y + .55f * SpatialNoise.Layers(p.X / 60, p.Y / 420, p.Z / 30, 2));

    private static Vector3 Color(float heat)
    {
        float place = Math.Clamp(heat, 0, .999f) * (Heats.Length - 1);
        return Vector3.Lerp(Heats[(int)place], Heats[(int)place + 1], place % 1);
    }
}
