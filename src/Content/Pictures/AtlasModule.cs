namespace Tarvik.Content.Pictures;

/// <summary>Registers the atlas textures.</summary>
public sealed class AtlasModule : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        foreach (var texture in AtlasTexture.All)
        {
            // Each value by itself: what the painting depends on is read from what its routine takes along.
            string table = texture.Table;
            int index = texture.Index, fine = texture.Fine;
            var painter = texture.Painter;
            catalog.Texture(texture.Name, () => AtlasPainting.Paint(table, index, fine, painter), AtlasSprite.Source);
            catalog.Shows(texture.Name, texture.Models);
        }
    }
}
