namespace Tarvik.Content.Pictures;

/// <summary>All atlas textures: which table's sprites lie on them, who paints them and which models they show.</summary>
public sealed class AtlasModule : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        void Atlas(string name, string table, int texture, SpritePainter painter, int fine = 2, IEnumerable<string>? models = null)
        {
            catalog.Texture(name, () => AtlasPainting.Paint(table, texture, fine, painter), AtlasSprite.Source);
            if (models != null) catalog.Shows(name, [.. models]);
        }

        Atlas("tvk1Onscreentex0", "tvk1onscreenSpriteInfo", 0, HudOneArt.Paint, models: Cast.Heroes.Concat(Names(Cast.BossesOne)));
        Atlas("tvk1Effecttex0", "tvk1effectSpriteInfo", 0, EffectsOneArt.Paint, 4);
        Atlas("effectstex0", "effectsSpriteInfo", 0, EffectsTwoArt.Paint, 3);
        for (int i = 0; i < 3; i++) Atlas($"interfacetex{i}", "interfaceSpriteInfo", i, HudTwoArt.Paint, models: i == 0 ? null : Names(Cast.BossesTwo));
        for (int i = 0; i < 6; i++)
        {
            string? robot = i switch { 1 => Cast.Robots[3], 2 => Cast.Heroes[1], 3 => Cast.Heroes[0], 4 => Cast.Heroes[2], _ => null };
            Atlas($"FrontEndtex{i}", "frontendSpriteInfo", i, FrontArt.Paint, models: robot == null ? null : [robot, Cast.Heroes[0]]);
        }
        Atlas("titleTexture0", "titleSpriteInfo", 0, FrontArt.Paint);
        Atlas("planetlevel0", "planets0SpriteInfo", 0, FrontArt.Planets, 4);
        Atlas("epilogsprTexture0", "epilogsprSpriteInfo", 0, FrontArt.Epilogue);
        for (int i = 0; i < 3; i++) Atlas($"StatTexture{i}", "statSpriteInfo", i, ScoreArt.Paint, models: i == 0 ? [Cast.Robots[0], Cast.Heroes[0]] : null);
        for (int i = 0; i < 5; i++) Atlas($"OptionsTexture{i}", "OptionsSpriteInfo", i, OptionArt.Paint);
        var goods = Enumerable.Range(1, 3).SelectMany(level => new[] { $"Rifle{level}Prefab", $"Robot{level}Prefab", $"Chest{level}Prefab" });
        for (int i = 0; i < 3; i++) Atlas($"shopsprTexture{i}", "shopsprSpriteInfo", i, ShopTwoArt.Paint, models: i == 2 ? null : goods);

        Atlas("tvk1selectTexture0", "tvk1selectSpriteInfo", 0, MenuOneArt.Select, 4);
        Atlas("tvk1shopTexture0", "tvk1shopSpriteInfo", 0, MenuOneArt.Shop, 4);
        Atlas("tvk1stageTexture0", "tvk1stageSpriteInfo", 0, MenuOneArt.Stages);
        Atlas("tvk1introTexture0", "tvk1introSpriteInfo", 0, MenuOneArt.Vignette, models: Cast.Heroes);
        for (int i = 0; i < 2; i++) Atlas($"tvk1stattexture{i}", "tvk1statSpriteInfo", i, MenuOneArt.Robots, models: Cast.Heroes);
        for (int boss = 0; boss < 5; boss++)
        {
            int number = boss < 4 ? boss + 1 : 6;
            Atlas($"tvk1boss{number}Texture0", $"tvk1boss{number}SpriteInfo", 0, MenuOneArt.Boss(boss), 3, [Cast.BossesOne[boss].Name]);
        }
    }

    private static IEnumerable<string> Names(IEnumerable<Sitting> sittings) => sittings.Select(s => s.Name);
}
