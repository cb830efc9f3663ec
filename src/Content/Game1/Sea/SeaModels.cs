/*
 * Hands SeaRoom.Build to the catalog under the course's fixed name.
 */
namespace Tarvik.Content;

/// <summary>The fifth level's place.</summary>
public sealed class SeaModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course5prefab", SeaRoom.Build);
    }
}
