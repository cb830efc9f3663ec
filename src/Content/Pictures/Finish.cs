using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>What a shape is made of and how its edges are worked. Lengths are in a sprite's pixels.</summary>
public sealed record Finish
{
    /// <summary>Colour of the flat face from the top of the line to its foot.</summary>
    public required Ramp Face { get; init; }

    /// <summary>Width of the slanted edge.</summary>
    public float Bevel { get; init; }

    /// <summary>Colour of a slanted edge, from those in shade (0) to those in the light (1).</summary>
    public Ramp? Edge { get; init; }

    /// <summary>Outlines from the inside out.</summary>
    public Rim[] Rims { get; init; } = [];

    /// <summary>How far the sides reach away from the face, and their colour from top to foot.</summary>
    public Vector2 Depth { get; init; }

    public Ramp Side { get; init; } = 0x081420;

    public Vector4 Glow { get; init; }

    public float GlowWidth { get; init; }

    /// <summary>Strength of the light band that runs over the face like over polished metal.</summary>
    public float Sheen { get; init; }

    /// <summary>The same work on letters of another size.</summary>
    public Finish Scale(float by) => this with
    {
        Bevel = Bevel * by,
        Rims = [.. Rims.Select(r => r with { Width = r.Width * by })],
        Depth = Depth * by,
        GlowWidth = GlowWidth * by,
    };

    /// <summary>How much room the finish needs around a shape.</summary>
    public float Reach => Rims.Sum(r => r.Width) + GlowWidth;
}

/// <summary>An outline, coloured from the top of the line to its foot.</summary>
public readonly record struct Rim(float Width, Ramp Color);
