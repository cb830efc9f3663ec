using Tarvik.Content.Pictures;

namespace Tarvik.Content.Game2.Screens;

/// <summary>What the second game's menus load by name, beside the atlases of its own.</summary>
public sealed class MenuContent : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        // Both games lay out scores and options alike; this one has them in its own finishes.
        foreach (var shared in AtlasTexture.All)
        {
            SpritePainter painter;
            if (shared.Table == "statSpriteInfo") painter = MenuArt.Scores;
            else if (shared.Table == "OptionsSpriteInfo") painter = MenuArt.Options;
            else continue;
            string table = shared.Table;
            int index = shared.Index, fine = shared.Fine;
            string[] stills = shared.Name == "StatTexture2" ? Array.ConvertAll(Stills.Stages, Stills.FileOf) : [];
            catalog.Texture(
                "Tarvik2" + shared.Name, () => AtlasPainting.Paint(table, index, fine, painter), [AtlasSprite.Source, .. stills]);
            catalog.Shows("Tarvik2" + shared.Name, shared.Models);
        }
        catalog.Texture("shop", ShopPage.Paint);
        catalog.Texture("shop-sign", ShopPage.Sign);
        catalog.Texture("menu-sky", MenuSky.Paint);
        catalog.Model("menu-chain", MenuSky.Chain);
        catalog.Model("dance-stage", DanceStage.Model);
        var worlds = AtlasSprite.Of("planets0SpriteInfo").ToArray();
        float[] corners = [.. MenuSky.Worlds.SelectMany(w => Corners(worlds[w.Sprite]))];
        catalog.Model("menu-worlds", () => MenuSky.Captives(corners));
    }

    private static float[] Corners(AtlasSprite s)
    {
        float size = s.TextureSize;
        // Atlases are stored with their foot first.
        return [s.Left / size, 1 - s.Top / size, (s.Left + s.Width) / size, 1 - (s.Top + s.Height) / size];
    }
}
