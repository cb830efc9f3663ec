using System.Numerics;

namespace Tarvik.Engine;

/// <summary>One stretch of triangles that a camera draws.</summary>
internal struct DrawItem
{
    public Geometry Geometry;
    public int FirstIndex;
    public int Count;
    public Material Material;
    public ShaderStyle Style;
    public BlendMode Blend;
    public int Queue;

    /// <summary>Whom it belongs to; null for what code asked for.</summary>
    public SceneObject? Source;

    /// <summary>From the mesh into the world around the camera.</summary>
    public Matrix4x4 World;
    public Color Color;
    public float SunFactor;

    /// <summary>Where it ends being drawn; 0 is never.</summary>
    public float Reach;
    public int Layer;

    /// <summary>Its middle as the camera sees it, and how far it reaches.</summary>
    public Vector3 Center;
    public float Radius;

    /// <summary>Asked for by code for this step; such things are never culled by face.</summary>
    public bool IsRequest;

    /// <summary>It stands between the camera and the one whom the player must see.</summary>
    public bool IsInTheWay;

    /// <summary>The share of its points that is drawn, with a minus those that another item leaves out; 0 is all of them.</summary>
    public float Points;

    /// <summary>How a ribbon without a texture fades: 1 to its sides, 2 all round.</summary>
    public float Fade;

    /// <summary>It stands behind everything, however near it is modelled.</summary>
    public readonly bool IsBackdrop => Queue - Shader.Sky.Queue is >= 0 and < DrawQueue.Backdrops;

    /// <summary>A solid thing that fades or shines, unlike light and smoke.</summary>
    public readonly bool IsSeeThroughModel => Blend != BlendMode.None && Style is (ShaderStyle.Surface or ShaderStyle.Flat);

    /// <summary>Some of its points are left out.</summary>
    public readonly bool HasGaps => IsInTheWay || Points != 0;

    public readonly bool CanHaveGaps => Blend == BlendMode.None && Style is (ShaderStyle.Surface or ShaderStyle.Flat or ShaderStyle.Foliage)
        && Material.Shader != Shader.Vista;

    /// <summary>Jets, leaves and water stay what they are, whatever material code puts on the whole model.</summary>
    public void SetMaterial(Material material, SurfaceKind kind)
    {
        Material = material;
        var shader = material.Shader;
        if (kind is not (SurfaceKind.Solid or SurfaceKind.Detail) && shader.Style is ShaderStyle.Surface or ShaderStyle.Flat)
        {
            shader = kind switch
            {
                SurfaceKind.Glow => Shader.Glow,
                SurfaceKind.Foliage => Shader.Foliage,
                _ => Shader.Water,
            };
        }
        Style = shader.Style;
        Blend = shader.Blend;
        Queue = shader == material.Shader ? material.Queue : shader.Queue;
    }
}
