using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>What tells one kind of tree from another. Lengths are in units, or in trunk radii where it says so.</summary>
internal sealed record TreeShape(float Radius, float Height)
{
    public Paint Bark { get; init; } = ForestPaints.Bark;

    /// <summary>Around the trunk.</summary>
    public int Sides { get; init; } = 14;

    /// <summary>Share of its radius that the trunk loses up to its top.</summary>
    public float Taper { get; init; } = .62f;

    public int Roots { get; init; } = 6;

    /// <summary>How far the roots run out, in radii.</summary>
    public float RootSpread { get; init; } = 1.5f;

    /// <summary>How far its top stands beside its foot, as a share of the height.</summary>
    public float Lean { get; init; } = .05f;

    /// <summary>How far the trunk winds to and fro, in radii.</summary>
    public float Bend { get; init; } = .4f;

    /// <summary>Limbs begin at this share of the height.</summary>
    public float LimbsFrom { get; init; } = .36f;

    public int Limbs { get; init; } = 6;

    /// <summary>In radii.</summary>
    public float LimbLength { get; init; } = 5;

    /// <summary>Half the side of a leafy card.</summary>
    public float LeafSize { get; init; } = 6;

    /// <summary>Cards in the mass at each limb's end.</summary>
    public int Leaves { get; init; } = 32;

    /// <summary>Half the width of that mass, as a share of the limb's length.</summary>
    public float Clump { get; init; } = .58f;

    public Vector3 DarkLeaves { get; init; } = Paint.Hex(0x527C2A);

    public Vector3 LightLeaves { get; init; } = Paint.Hex(0x8AA838);

    /// <summary>Beards of moss on each limb.</summary>
    public int Beards { get; init; }
}
