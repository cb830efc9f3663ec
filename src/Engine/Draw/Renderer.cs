using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A component that cameras see: a mesh, a ribbon, a cloud of particles.</summary>
public abstract class Renderer : Component
{
    private Material[] materials;
    private bool areOwn;

    /// <summary>Nobody else has the array, whoever has the materials.</summary>
    private bool isOwnArray = true;
    internal int Place;

    protected Renderer(params Material[] materials) => this.materials = materials;

    /// <summary>Materials as they are shared with others; setting them replaces private copies too.</summary>
    public Material[] SharedMaterials
    {
        get => materials;
        set
        {
            materials = value;
            areOwn = isOwnArray = false;
        }
    }

    /// <summary>This renderer's private materials, copied from the shared ones when first asked for.</summary>
    public Material[] Materials
    {
        get
        {
            if (!areOwn) materials = Array.ConvertAll(materials, m => m.Copy());
            areOwn = true;
            return materials;
        }
        set
        {
            materials = value;
            areOwn = true;
            isOwnArray = false;
        }
    }

    /// <summary>The first of them, and the only one of lines, trails and particles.</summary>
    public Material Material
    {
        get => materials[0];
        set
        {
            if (materials[0] == value) return;
            if (!isOwnArray) materials = [.. materials];
            isOwnArray = true;
            materials[0] = value;
        }
    }

    /// <summary>Seen by a camera at the end of the last step, by its bounds; the same without any window.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>The box in the world that visibility is judged by.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>What has nothing to draw is not seen, wherever it stands.</summary>
    internal virtual bool IsEmpty => false;

    protected internal override void OnEnable() => Graphics.RendererList.Add(this);

    protected internal override void OnDisable()
    {
        Graphics.RendererList.Remove(this);
        IsVisible = false;
    }
}

/// <summary>Draws one mesh with a material for each of its parts.</summary>
public sealed class MeshRenderer : Renderer
{
    private static readonly Material[] Standard =
        [new(Shader.Lit), new(Shader.Glow), new(Shader.Foliage), new(Shader.Water), new(Shader.Lit)];

    /// <summary>Every part gets the shared standard material of its kind.</summary>
    public MeshRenderer(Mesh mesh) : base(Array.ConvertAll(mesh.Data.Parts, static part => Standard[(int)part.Kind])) => Mesh = mesh;

    public Mesh Mesh { get; set; }

    /// <summary>Scenery throws sun shadows; figures have shadows of their own kind.</summary>
    public bool CastsShadow { get; set; }

    /// <summary>
    /// Not drawn farther away than this; leaves and glow thin out toward it. Such details throw no shadows. 0 is always drawn.
    /// </summary>
    public float Reach { get; set; }

    /// <summary>Drawn instead of the mesh from some distance on, with the same materials. Shadows are always thrown by it.</summary>
    public Mesh? PlainMesh { get; set; }

    /// <summary>That distance.</summary>
    public float PlainFrom { get; set; }

    /// <summary>Draws a line around the figure, so that it stands out from whatever is behind it.</summary>
    public Material? Outline { get; set; }

    /// <summary>Sunlight on figures is stronger than on scenery, so that they stand out.</summary>
    public float SunFactor { get; set; } = 1.5f;

    public override Bounds WorldBounds => Transformed(Mesh.Bounds, Object.LocalToWorld);

    public static Bounds Transformed(Bounds box, in Matrix4x4 m)
    {
        var e = box.Extents;
        var half = new Vector3(
            MathF.Abs(m.M11) * e.X + MathF.Abs(m.M21) * e.Y + MathF.Abs(m.M31) * e.Z,
            MathF.Abs(m.M12) * e.X + MathF.Abs(m.M22) * e.Y + MathF.Abs(m.M32) * e.Z,
            MathF.Abs(m.M13) * e.X + MathF.Abs(m.M23) * e.Y + MathF.Abs(m.M33) * e.Z);
        return new Bounds(Vector3.Transform(box.Center, m), half);
    }
}
