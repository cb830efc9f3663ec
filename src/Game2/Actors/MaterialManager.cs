/*
 * Looks copies up in three arrays that run in step: entry i holds a copy, the shared material it
 * came from and its shader kind, and only entries below NbMaterial count. CreateMaterial searches
 * them before it copies, so callers with the same pair get the same object, and a change to it
 * shows for all of them.
 */
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Cheaper copies of materials, made once for each pair of material and shader.</summary>
public static class MaterialManager
{
    private static readonly Material?[] UniqueMaterial = new Material?[512];
    private static readonly ChangeShaderCollider.ShaderType[] UniqueMaterialShaderType = new ChangeShaderCollider.ShaderType[512];
    private static readonly Material?[] UniqueMaterialOriginal = new Material?[512];

    public static int NbMaterial { get; private set; }

    public static Material CreateMaterial(Material shared, ChangeShaderCollider.ShaderType typeshader)
    {
        for (int i = 0; i < NbMaterial; i++)
        {
            if (UniqueMaterialOriginal[i] == shared && UniqueMaterialShaderType[i] == typeshader) return UniqueMaterial[i]!;
        }
        var copy = shared.Copy();
        if (Type2Shader(typeshader) is { } shader) copy.Shader = shader;
        if (NbMaterial == UniqueMaterial.Length)
        {
            // With 512 pairs stored the copy goes out unrecorded, so a further call for this pair
            // makes another.
            Log.Warning("No more room for cheaper materials.");
            return copy;
        }
        UniqueMaterial[NbMaterial] = copy;
        UniqueMaterialOriginal[NbMaterial] = shared;
        UniqueMaterialShaderType[NbMaterial++] = typeshader;
        return copy;
    }

    public static Shader? Type2Shader(ChangeShaderCollider.ShaderType type) => ChangeShaderCollider.Type2Shader(type);

    public static void ResetMaterialManager()
    {
        // The shader kinds may stay, as they are read only below NbMaterial.
        Array.Clear(UniqueMaterial);
        Array.Clear(UniqueMaterialOriginal);
        NbMaterial = 0;
    }
}
