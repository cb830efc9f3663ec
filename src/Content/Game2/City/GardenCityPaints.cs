using System.Numerics;
using Tarvik.Content.Kit;
using static Tarvik.Content.Kit.Surfaces;

namespace Tarvik.Content.Game2.City;

/// <summary>White stone in violet air, golden leaves, brass; vermilion is kept for what people hung out or put up in haste.</summary>
internal static class GardenCityPaints
{
    // One tile of a wall is four storeys. Few lamps are on: it is morning, and nobody is at home.
    private const float WallTile = 4 * HouseFront.Storey;

    public static readonly Paint WhiteWall = new(0xF2ECE2, .35f, 0, .012f, Windows, WallTile);
    public static readonly Paint CreamWall = new(0xF6DCA8, .5f, 0, .012f, GlassWall, WallTile);
    public static readonly Paint RoseWall = new(0xE29C82, .35f, 0, .012f, BrickWall, WallTile);
    public static readonly Paint BlueGlass = new(0x7E96B4, .8f, .2f, .02f, GlassWall, WallTile * 1.5f);
    public static readonly Paint DeepGlass = new(0x46587A, .85f, .25f, .03f, GlassWall, WallTile);

    /// <summary>Behind the arches at the street, where the lamps still burn.</summary>
    public static readonly Paint ShopGlass = new(0x8E8A94, .8f, .1f, .30f, GlassWall, 64);

    public static readonly Paint Stone = new(0xECE6DA, .4f, 0, 0, Plain, 120);
    public static readonly Paint Frieze = new(0xF2E6D0, .4f, 0, 0, CarvedStone, 56);
    public static readonly Paint Brass = new(0xE0A23C, .62f, .8f, 0, Plain, 40);
    public static readonly Paint Verdigris = new(0x5FA79A, .5f, .3f, 0, SheetMetal, 40);
    public static readonly Paint Iron = new(0x2C3242, .5f, .4f);
    public static readonly Paint Steel = new(0xB8BEC8, .85f, .9f);
    public static readonly Paint Vermilion = new(0xE2401C, .5f);
    public static readonly Paint Cloth = new(0xE8B63A, .4f);
    public static readonly Paint White = new(0xEDE8DE, .45f);

    /// <summary>Lanterns in rows over the streets: any brighter, they would look like shots.</summary>
    public static readonly Paint LanternPaper = new(0xD87A1E, .4f, 0, .07f);
    public static readonly Paint Bark = new(0x6E5C56, .3f, 0, 0, Surfaces.Bark, 26);

    // What looks up here is strewn with leaves: "metal" says how thickly.
    public static readonly Paint Pavement = new(0xD0C8BC, .4f, .75f, 0, Surfaces.Masonry, 90);
    public static readonly Paint Deck = new(0xA8A2A0, .4f, .95f, 0, Surfaces.Masonry, 56);
    public static readonly Paint Inlay = new(0x3F4F86, .6f, 0, 0, Tiles, 60);

    public static readonly Paint Pool = new(0x2E6FA0, .95f, .3f);
    public static readonly Paint Lawn = new(0xB88A2C, .2f, 1, 0, Litter, 40);

    public static readonly Paint Leaves = new(0xFFFFFF, .08f, .12f, .12f, Surfaces.Leaves);

    public static readonly Vector3 LightGold = new(.95f, .80f, .08f);
    public static readonly Vector3 DeepGold = new(.88f, .60f, .04f);
    public static readonly Vector3 Rust = new(.80f, .38f, .04f);
}
