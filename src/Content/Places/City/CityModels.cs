namespace Tarvik.Content;

/// <summary>The first level's place and what the game sets up in it.</summary>
public sealed class CityModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course1bprefab", CityRoom.Build);
    }
}
