using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>One piece of a model.</summary>
public sealed partial class DebrisMesh
{
    public Mesh? debrisMesh;
    public Material[] originalMeshMaterials = [];

    /// <summary>Where the piece sits in its object.</summary>
    public Vector3 debrisBoundsCenter;
}
