namespace Tarvik.Content;

/// <summary>The second level's place and what the game sets up in it.</summary>
public sealed class ForestModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course2bprefab", ForestRoom.Build);
    }
}
