using Tarvik.Engine;

namespace Tarvik;

/// <summary>Cheaper copies of materials, made once for each pair of material and shader.</summary>
public static class MaterialManager
{
    private static readonly Material?[] UniqueMaterial = new Material?[512];
    private static readonly ChangeShaderCollider.ShaderType[] UniqueMaterialShaderType = new ChangeShaderCollider.ShaderType[512];
    private static readonly Material?[] UniqueMaterialOriginal = new Material?[512];

    public static int NbMaterial { get; private set; }

    public static void ResetMaterialManager()
    {
        Array.Clear(UniqueMaterial);
        Array.Clear(UniqueMaterialOriginal);
        NbMaterial = 0;
    }
}
