using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>A rigid part of a figure, modelled in the frame of the whole and turned about its pivot.</summary>
public sealed class RigPart(string name, RigPart? parent, Vector3 pivot)
{
    public string Name { get; } = name;

    public RigPart? Parent { get; } = parent;

    public Vector3 Pivot { get; } = pivot;

    public Solid Shape { get; init; } = new();

    /// <summary>Added to the picture, fading towards its silhouette: jets, halos.</summary>
    public Solid Glow { get; init; } = new();

    /// <summary>Anything else the part carries, such as skins and foliage.</summary>
    public List<(SurfaceKind Kind, Mesh Mesh)> Meshes { get; } = [];

    /// <summary>
    /// The part rests turned by its own angles only, whatever the pose does to its parents: a gun that follows the sights.
    /// </summary>
    public bool IsSteady { get; set; }

    /// <summary>
    /// The axes of the part's own frame turn with it when the rest pose is worked in, instead of staying those of the figure:
    /// for parts on which the game places things.
    /// </summary>
    public bool TurnsAxes { get; set; }
}
