/*
 * Lists the atlas textures as data: a row ties a texture's name to a sprite table, a texture
 * number within that table, a painter and the models to be seen in the pictures. AtlasModule walks
 * the list and registers a painting routine for each row; AtlasPainting then picks the table's
 * sprites with that number and runs the painter on a board for each. AtlasView finds rows by name
 * to outline their sprites. Rows must agree with the sprite list: an unknown table throws once the
 * texture is painted, and a number without sprites leaves the sheet empty.
 */
using Tarvik.Content.Game2.Screens;
using Tarvik.Content.Game2.Space;
using Tarvik.Content.Pictures.Pages;

namespace Tarvik.Content.Pictures;

/// <summary>One atlas texture: whose sprites lie on it, who paints them and which models they show.</summary>
/// <param name="Index">Which of the table's textures it is.</param>
/// <param name="Fine">Texture pixels for each pixel of the table's.</param>
public sealed record AtlasTexture(string Name, string Table, int Index, SpritePainter Painter, int Fine = 2, params string[] Models)
{
    /// <summary>
    /// Filled once, when the type is first used, and it reads Cast and Film then, so their arrays
    /// must reach the fixed positions used here, such as Film.Rooms[5]. Positions are not the
    /// numbers in texture names: boss 6 takes BossesOne[4]. Fine is 2 where a row gives none, so a
    /// table with a TextureSize of 512 would make a sheet 1024 pixels wide, or 2048 at a Fine of 4.
    /// </summary>
    public static AtlasTexture[] All { get; } =
    [
        new("tvk1Onscreentex0", "tvk1onscreenSpriteInfo", 0, HudOneArt.Paint, Models: [.. Cast.Heroes, .. Names(Cast.BossesOne)]),
        new("tvk1Effecttex0", "tvk1effectSpriteInfo", 0, EffectsOneArt.Paint, 4),
        new("tvk1selectTexture0", "tvk1selectSpriteInfo", 0, MenuOneArt.Select, 4),
        new("tvk1shopTexture0", "tvk1shopSpriteInfo", 0, MenuOneArt.Shop, 4),
        new("tvk1stageTexture0", "tvk1stageSpriteInfo", 0, MenuOneArt.Stages, Models: [.. Film.Rooms, .. Names(Cast.BossesOne)]),
        new("tvk1introTexture0", "tvk1introSpriteInfo", 0, MenuOneArt.Vignette, Models: [.. Cast.Heroes, Film.Rooms[0], Film.Rooms[3], Film.Rooms[5]]),
        new("tvk1stattexture0", "tvk1statSpriteInfo", 0, MenuOneArt.Robots, Models: Cast.Heroes),
        new("tvk1stattexture1", "tvk1statSpriteInfo", 1, MenuOneArt.Robots, Models: Cast.Heroes),
        new("tvk1boss1Texture0", "tvk1boss1SpriteInfo", 0, MenuOneArt.Boss1, 3, Cast.BossesOne[0].Name),
        new("tvk1boss2Texture0", "tvk1boss2SpriteInfo", 0, MenuOneArt.Boss2, 3, Cast.BossesOne[1].Name),
        new("tvk1boss3Texture0", "tvk1boss3SpriteInfo", 0, MenuOneArt.Boss3, 3, Cast.BossesOne[2].Name),
        new("tvk1boss4Texture0", "tvk1boss4SpriteInfo", 0, MenuOneArt.Boss4, 3, Cast.BossesOne[3].Name),
        new("tvk1boss6Texture0", "tvk1boss6SpriteInfo", 0, MenuOneArt.Boss6, 3, Cast.BossesOne[4].Name),

        new("interfacetex0", "interfaceSpriteInfo", 0, MenuArt.Display),
        new("interfacetex1", "interfaceSpriteInfo", 1, MenuArt.Display, Models: Names(Cast.BossesTwo)),
        new("interfacetex2", "interfaceSpriteInfo", 2, MenuArt.Display, Models: Names(Cast.BossesTwo)),
        new("effectstex0", "effectsSpriteInfo", 0, EffectsTwoArt.Paint, 3),
        new("titleTexture0", "titleSpriteInfo", 0, MenuArt.Title),
        new("planetlevel0", "planets0SpriteInfo", 0, ChainedWorlds.Paint, 4),
        new("epilogsprTexture0", "epilogsprSpriteInfo", 0, FrontArt.Epilogue),
        new("shopsprTexture0", "shopsprSpriteInfo", 0, MenuArt.Goods, Models: Cast.Gear),
        new("shopsprTexture1", "shopsprSpriteInfo", 1, MenuArt.Goods, Models: Cast.Gear),
        new("shopsprTexture2", "shopsprSpriteInfo", 2, MenuArt.Goods),

        new("FrontEndtex0", "frontendSpriteInfo", 0, FrontArt.Paint),
        new("FrontEndtex1", "frontendSpriteInfo", 1, FrontArt.Paint, Models: Cast.Robots[3]),
        new("FrontEndtex2", "frontendSpriteInfo", 2, FrontArt.Paint, Models: Cast.Heroes[1]),
        new("FrontEndtex3", "frontendSpriteInfo", 3, FrontArt.Paint, Models: Cast.Heroes[0]),
        new("FrontEndtex4", "frontendSpriteInfo", 4, FrontArt.Paint, Models: Cast.Heroes[2]),
        new("FrontEndtex5", "frontendSpriteInfo", 5, FrontArt.Paint),
        new("StatTexture0", "statSpriteInfo", 0, ScoreArt.Paint, Models: Cast.Robots[0]),
        new("StatTexture1", "statSpriteInfo", 1, ScoreArt.Paint),
        new("StatTexture2", "statSpriteInfo", 2, ScoreArt.Paint, Models: [Film.Rooms[0], Film.Rooms[3], Film.Rooms[5]]),
        new("OptionsTexture0", "OptionsSpriteInfo", 0, OptionArt.Paint),
        new("OptionsTexture1", "OptionsSpriteInfo", 1, OptionArt.Paint, 1),
        new("OptionsTexture2", "OptionsSpriteInfo", 2, OptionArt.Paint, 1),
        new("OptionsTexture3", "OptionsSpriteInfo", 3, OptionArt.Paint, 1),
        new("OptionsTexture4", "OptionsSpriteInfo", 4, OptionArt.Paint, 1),
    ];

    /// <summary>
    /// Models holds plain strings, so the sittings are reduced to their names, in the same order;
    /// an empty array gives an empty one.
    /// </summary>
    private static string[] Names(Sitting[] sittings) => [.. sittings.Select(s => s.Name)];
}
