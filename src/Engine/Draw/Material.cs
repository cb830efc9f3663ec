using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A shader with its settings. Whoever shares a material sees its changes; a copy is private.</summary>
public sealed class Material
{
    private const string ColorName = "_Color";
    private const string MainTextureName = "_MainTex";
    private int? ownQueue;

    // Values and textures may have more room than names; names are shared between copies.
    private string[] valueNames = [];
    private Vector4[] values = [];
    private string[] textureNames = [];
    private Texture?[] textures = [];

    public Material(Shader shader, Texture? texture = null)
    {
        Shader = shader;
        MainTexture = texture;
    }

    /// <summary>The games tell parts apart by it.</summary>
    public string Name { get; set; } = "";

    public Shader Shader { get; set; }

    /// <summary>Lower queues are drawn first. It is the shader's own until another one is set.</summary>
    public int Queue
    {
        get => ownQueue ?? Shader.Queue;
        set => ownQueue = value;
    }

    public Texture? MainTexture { get; set; }

    /// <summary>Multiplies everything; may exceed 1.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Moves the main texture by fractions of its size.</summary>
    public Vector2 MainTextureOffset { get; set; }

    /// <summary>How often the main texture repeats where the mesh shows it once.</summary>
    public Vector2 MainTextureScale { get; set; } = Vector2.One;

    internal ReadOnlySpan<string> ValueNames => valueNames;

    internal ReadOnlySpan<Vector4> Values => values.AsSpan(0, valueNames.Length);

    internal ReadOnlySpan<string> TextureNames => textureNames;

    internal ReadOnlySpan<Texture?> Textures => textures.AsSpan(0, textureNames.Length);

    public Material Copy()
    {
        var copy = (Material)MemberwiseClone();
        copy.values = [.. Values];
        copy.textures = [.. Textures];
        return copy;
    }

    /// <summary>Makes room for as many properties as a material may have that <see cref="CopyFrom"/> will bring in play.</summary>
    public void Reserve(int valueCount, int textureCount)
    {
        if (values.Length < valueCount) Array.Resize(ref values, valueCount);
        if (textures.Length < textureCount) Array.Resize(ref textures, textureCount);
    }

    /// <summary>Becomes like another material, without making garbage where there is room for its properties.</summary>
    public void CopyFrom(Material other)
    {
        (Name, Shader, ownQueue, MainTexture, Color) = (other.Name, other.Shader, other.ownQueue, other.MainTexture, other.Color);
        (MainTextureOffset, MainTextureScale) = (other.MainTextureOffset, other.MainTextureScale);
        Reserve(other.valueNames.Length, other.textureNames.Length);
        other.Values.CopyTo(values);
        other.Textures.CopyTo(textures);
        (valueNames, textureNames) = (other.valueNames, other.textureNames);
    }

    /// <param name="property">"_Color" is <see cref="Color"/>; every other name is the shader's.</param>
    public void Set(string property, Vector4 value)
    {
        if (property == ColorName)
        {
            Color = new Color(value.X, value.Y, value.Z, value.W);
            return;
        }
        int i = Array.IndexOf(valueNames, property);
        if (i < 0)
        {
            values = [.. Values, value];
            valueNames = [.. valueNames, property];
        }
        else
        {
            values[i] = value;
        }
    }

    public void Set(string property, float value) => Set(property, new Vector4(value));

    public void Set(string property, Color value) => Set(property, value.ToVector());

    /// <param name="property">"_MainTex" is <see cref="MainTexture"/>; every other name is the shader's.</param>
    public void Set(string property, Texture? texture)
    {
        if (property == MainTextureName)
        {
            MainTexture = texture;
            return;
        }
        int i = Array.IndexOf(textureNames, property);
        if (i < 0)
        {
            textures = [.. Textures, texture];
            textureNames = [.. textureNames, property];
        }
        else
        {
            textures[i] = texture;
        }
    }

    /// <summary>The material's own value, else the global one.</summary>
    public Vector4 Get(string property, Vector4 otherwise = default)
    {
        if (property == ColorName) return Color.ToVector();
        int i = Array.IndexOf(valueNames, property);
        return i < 0 ? Shader.GetGlobal(property, otherwise) : values[i];
    }

    public Texture? GetTexture(string property)
    {
        if (property == MainTextureName) return MainTexture;
        int i = Array.IndexOf(textureNames, property);
        return i < 0 ? null : textures[i];
    }
}
