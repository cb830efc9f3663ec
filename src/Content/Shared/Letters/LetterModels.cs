namespace Tarvik.Content.Models.Letters;

/// <summary>The wheel on which players spell their names.</summary>
public sealed class LetterModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("Font3DPrefab", LetterWheel.Build);
        catalog.ExpectParts("Font3DPrefab", LetterWheel.Parts);
    }
}
