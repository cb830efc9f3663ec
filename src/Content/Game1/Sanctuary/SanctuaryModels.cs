namespace Tarvik.Content;

/// <summary>The third level's place and the traps in it.</summary>
public sealed class SanctuaryModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course3prefab", SanctuaryRoom.Build);
        catalog.Model("trap2prefab", FallingBlocks.VaultBoss);
        catalog.Model("trap3prefab", FallingBlocks.BrokenSlab);
    }
}
