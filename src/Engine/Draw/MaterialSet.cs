namespace Tarvik.Engine;

/// <summary>
/// The materials of one kind of object. All copies of a template share them, and no other kind does: who tints one
/// tints that kind alone, in the whole scene. Made where the template is registered, put on in its recipe.
/// </summary>
/// <param name="name">Of the material that covers all but the parts named by <see cref="With"/>.</param>
public sealed class MaterialSet(string name, Shader shader, Texture? texture = null)
{
    private readonly List<(string Part, Material Material)> others = [];
    private readonly Dictionary<(Material Material, int Count), Material[]> arrays = [];

    public Material Body { get; } = new(shader, texture) { Name = name };

    /// <summary>Another material for every part whose own name contains a text, or whose ancestors' below the model do.</summary>
    public MaterialSet With(string part, string materialName, Shader partShader, Texture? partTexture = null)
    {
        others.Add((part, new Material(partShader, partTexture) { Name = materialName }));
        return this;
    }

    /// <summary>The same with a material that other kinds share.</summary>
    public MaterialSet With(string part, Material shared)
    {
        others.Add((part, shared));
        return this;
    }

    /// <summary>The material of that name; null if the set has none.</summary>
    public Material? this[string materialName] =>
        Body.Name == materialName ? Body : others.Find(other => other.Material.Name == materialName).Material;

    /// <summary>Puts the set on every mesh of a model, and returns the model. Jets, leaves and water keep their nature.</summary>
    public SceneObject PutOn(SceneObject model)
    {
        Cover(model, Body);
        return model;
    }

    private void Cover(SceneObject part, Material inherited)
    {
        foreach (var (name, material) in others)
        {
            if (part.Name.Contains(name, StringComparison.Ordinal)) inherited = material;
        }
        for (int i = 0; i < part.Components.Count; i++)
        {
            if (part.Components[i] is MeshRenderer renderer) renderer.SharedMaterials = Filled(inherited, renderer.Mesh.Data.Parts.Length);
        }
        for (int i = 0; i < part.Children.Count; i++) Cover(part.Children[i], inherited);
    }

    private Material[] Filled(Material material, int count)
    {
        if (arrays.TryGetValue((material, count), out var known)) return known;
        var filled = new Material[count];
        Array.Fill(filled, material);
        return arrays[(material, count)] = filled;
    }
}
