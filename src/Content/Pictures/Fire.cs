using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>
/// Fire and smoke as a cloud in space that is looked through: hot inside and in its creases, cooling to soot outside.
/// </summary>
public sealed record Fire
{
    private const int Steps = 30;

    private static readonly Ramp Flame = new(
        (0, Ramp.Hex(0x1C1513)), (0.22f, Ramp.Hex(0x3A1C14)), (0.36f, Ramp.Hex(0x8E2408)), (0.52f, Ramp.Hex(0xF05A12)),
        (0.68f, Ramp.Hex(0xFFA42C)), (0.84f, Ramp.Hex(0xFFE07C)), (1, Ramp.Hex(0xFFFDF0)));

    /// <summary>The balls that the cloud's rough shape is made of. The board is some 2 wide.</summary>
    public required Lobe[] Lobes { get; init; }

    /// <summary>Place in the cloud's own noise: moves on from frame to frame.</summary>
    public Func<Vector3, Vector3> Grain { get; init; } = p => p;

    /// <summary>From cold smoke (0) to a white flash (1).</summary>
    public float Heat { get; init; }

    /// <summary>How deeply the edge is torn.</summary>
    public float Ragged { get; init; } = 0.55f;

    /// <summary>How much has thinned out already.</summary>
    public float Gone { get; init; }

    public float Density { get; init; } = 9;

    public Ramp Colors { get; init; } = Flame;

    /// <summary>Colour of the smoke in the light; its shade is half of it.</summary>
    public Vector4 Soot { get; init; } = new(0.34f, 0.31f, 0.32f, 1);

    /// <summary>Half the depth that is looked through.</summary>
    public float Deep { get; init; } = 1;

    /// <param name="middleX">Where on the board x 0, y 0 lies.</param>
    /// <param name="unit">Length of 1 on the board.</param>
    public void Paint(Board board, float middleX, float middleY, float unit)
    {
        board.Each((x, y) => Look((x - middleX) / unit, (y - middleY) / unit) * EdgeOf(board, x, y));
    }

    /// <summary>Nothing may end at the sprite's straight edge.</summary>
    private static Vector4 EdgeOf(Board board, float x, float y)
    {
        float edge = MathF.Min(MathF.Min(x, board.Width - x), MathF.Min(y, board.Height - y));
        return new(1, 1, 1, Math.Clamp(edge / (0.05f * MathF.Min(board.Width, board.Height)), 0, 1));
    }

    /// <summary>How deep a place lies in the rough shape: 1 in the middle of a ball, 0 at the edge.</summary>
    private float Body(Vector3 p)
    {
        float deepest = -9, second = -9;
        foreach (ref readonly var lobe in Lobes.AsSpan())
        {
            float deep = 1 - Vector3.Distance(p, lobe.Middle) / lobe.Radius;
            if (deep > deepest) (second, deepest) = (deepest, deep);
            else if (deep > second) second = deep;
        }
        // Where two balls meet they flow together.
        return deepest + 0.25f * MathF.Max(0, second + 0.35f);
    }

    private Vector4 Look(float x, float y)
    {
        var color = Vector3.Zero;
        float clear = 1;
        float step = 2 * Deep / Steps;
        for (int i = 0; i < Steps && clear > 0.02f; i++)
        {
            var p = new Vector3(x, y, -Deep + (i + 0.5f) * step);
            float body = Body(p);
            if (body <= -Ragged * 0.5f) continue;
            var grain = Grain(p);
            float swelling = Turbulence.Billows(grain, 4);
            float inside = body + (swelling - 0.5f) * Ragged
                - Gone * (0.45f + 0.9f * Turbulence.Smooth(grain.X * 1.3f + 20, grain.Y * 1.3f, grain.Z * 1.3f));
            if (inside <= 0) continue;
            float thick = 1 - MathF.Exp(-MathF.Min(inside * 3, 1) * Density * step * 2);
            float heat = Heat * (0.72f + 0.9f * MathF.Min(inside, 0.7f)) + (0.5f - swelling) * 0.75f * MathF.Min(Heat * 1.6f, 1);
            var glow = Colors.At(heat);
            // Smoke is lit from above and to the left; fire lights itself.
            float open = Math.Clamp(0.3f + (body - Body(p + new Vector3(-0.16f, -0.24f, -0.14f))) * 0.9f + (swelling - 0.4f) * 1.1f, 0, 1);
            var soot = new Vector3(Soot.X, Soot.Y, Soot.Z) * (0.4f + 1.15f * open);
            float burning = Math.Clamp((heat - 0.16f) * 4.5f, 0, 1);
            color += Vector3.Lerp(soot, new(glow.X, glow.Y, glow.Z), burning) * (thick * clear);
            clear *= 1 - thick;
        }
        float cover = 1 - clear;
        return cover < 0.004f ? default : new Vector4(color / cover, MathF.Min(cover * 1.03f, 1));
    }
}

public readonly record struct Lobe(Vector3 Middle, float Radius);
