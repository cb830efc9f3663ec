/*
 * Registers two builders by name, passing the methods themselves and not their results.
 */
namespace Tarvik.Content;

/// <summary>The fourth level's place.</summary>
public sealed class CanyonModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course4bprefab", CanyonRoom.Build);
        catalog.Model("skycourse4prefab", Peaks.Build);
    }
}
