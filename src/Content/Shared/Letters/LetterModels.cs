/*
 * Registers the letter wheel under two names that differ only in finish.
 */
namespace Tarvik.Content.Models.Letters;

/// <summary>The wheel on which players spell their names.</summary>
public sealed class LetterModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        Add(catalog, "Font3DPrefab", LetterWheel.Navy);
        Add(catalog, "Tarvik2Font3DPrefab", LetterWheel.Lacquer);
    }

    private static void Add(ContentCatalog catalog, string name, LetterWheel.Finish finish)
    {
        // The wheel is built only when the catalog calls this, not while registering.
        catalog.Model(name, () => LetterWheel.Build(finish));
        catalog.ExpectParts(name, LetterWheel.Parts);
    }
}
