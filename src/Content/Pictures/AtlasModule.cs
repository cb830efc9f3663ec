namespace Tarvik.Content.Pictures;

/// <summary>All atlas textures: which table's sprites lie on them, and who paints them.</summary>
public sealed class AtlasModule : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        void Atlas(string name, string table, int texture, SpritePainter painter, int fine = 2) =>
            catalog.Texture(name, () => AtlasPainting.Paint(table, texture, fine, painter), AtlasSprite.Source);

        Atlas("tvk1Onscreentex0", "tvk1onscreenSpriteInfo", 0, HudOneArt.Paint);
        Atlas("tvk1Effecttex0", "tvk1effectSpriteInfo", 0, EffectsOneArt.Paint, 4);
        Atlas("effectstex0", "effectsSpriteInfo", 0, EffectsTwoArt.Paint, 3);
        Atlas("interfacetex0", "interfaceSpriteInfo", 0, HudTwoArt.Paint);
        Atlas("interfacetex1", "interfaceSpriteInfo", 1, HudTwoArt.Paint);
        Atlas("interfacetex2", "interfaceSpriteInfo", 2, HudTwoArt.Paint);
    }
}
