/*
 * Holds the paints and plain colours of the canyon, fixed when the class is initialised.
 * CanyonLand picks among the four land paints by place along the course, passes a paint's Metal on
 * as its share of snow cover, and blends the colour toward the three vectors at the end.
 */
using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>Colours of the canyon. The snow on all that looks up is the place's cover and stands in its look.</summary>
internal static class CanyonPaints
{
    /// <summary>All land repeats its textures at one size, so that they can meet.</summary>
    private const float LandTile = 56;

    public static readonly Paint Rock = new(0x5E6678, .35f, 1, 0, Surfaces.Rock, LandTile);
    public static readonly Paint Beds = new(0x6E6470, .35f, 1, 0, Surfaces.Strata, LandTile);
    public static readonly Paint Ice = new(0x9AB8E8, .85f, .9f, 0, Surfaces.Ice, LandTile);
    /// <summary>
    /// Takes no snow, since this rock belongs to the stretch under the mine's roof; the other land
    /// paints have a cover of .9 or 1.
    /// </summary>
    public static readonly Paint MineRock = new(0x5A5048, .3f, 0, 0, Surfaces.Rock, LandTile);

    public static readonly Paint Boulder = new(0x666A78, .35f, 1, 0, Surfaces.Rock, 22);
    public static readonly Paint River = new(0x2C86B4, .72f, 0, 0, Surfaces.Snow, 50);
    /// <summary>
    /// The same colour as Rock, but its texture repeats at 900 instead of 56.
    /// </summary>
    public static readonly Paint Peak = new(0x5E6678, .3f, 1, 0, Surfaces.Rock, 900);
    public static readonly Paint Icicle = new(0xA4CCEC, .9f, .35f, 0, Surfaces.Ice, 16);
    public static readonly Paint Floe = new(0xB8D4EA, .7f, 1, 0, Surfaces.Ice, 40);
    public static readonly Paint Lake = new(0x1F6C92, .9f);
    public static readonly Paint Needles = new(0, .2f, 0, 0, Surfaces.Needles);
    public static readonly Paint FirCore = new(0, .2f);

    // What people built.
    public static readonly Paint Rust = new(0x8A5A3C, .45f, .55f, 0, Surfaces.SheetMetal, 9);
    public static readonly Paint Iron = new(0x4A4E58, .5f, .7f, 0, Surfaces.MetalPlate, 8);
    public static readonly Paint Timber = new(0x6A4C38, .25f, .35f, 0, Surfaces.Bark, 9);
    public static readonly Paint Crystal = new(0x2FB4F0, .9f, 0, .36f);
    public static readonly Paint PaleCrystal = new(0x9CE8FF, .9f, 0, .40f);

    public static readonly Paint Wall = new(0x8C8890, .3f, 1, 0, Surfaces.Masonry, 30);
    public static readonly Paint CarvedWall = new(0x9A959C, .35f, .9f, 0, Surfaces.Rock, 30);
    public static readonly Paint WarmWindow = new(0xFFB45A, .5f, 0, .62f);
    public static readonly Paint Footing = new(0x7A7880, .3f, .8f, 0, Surfaces.Masonry, 18);
    public static readonly Paint Brick = new(0x8E5240, .3f, .5f, 0, Surfaces.Masonry, 14);
    public static readonly Paint RoofSnow = new(0x5A5460, .3f, 1, 0, Surfaces.Rock, 20);
    public static readonly Paint Door = new(0x7A2E24, .4f);
    public static readonly Paint RedPaint = new(0xB8382A, .6f, .2f, 0, Surfaces.Armour, 8);

    /// <summary>Walls with windows; their emission is the share of panes that is lit.</summary>
    public static readonly Paint Plaster = new(0xB49C84, .3f, 0, .62f, Surfaces.Windows, 15);
    public static readonly Paint LogWall = new(0x7A5238, .3f, 0, .55f, Surfaces.BrickWall, 15);
    /// <summary>
    /// With .8, four panes in five are lit; the .62 of Plaster lights about three in five.
    /// </summary>
    public static readonly Paint BridgeWall = new(0x74503A, .3f, 0, .8f, Surfaces.Windows, 22);
    public static readonly Paint CabinGlass = new(0xFFC070, .6f, 0, .30f);

    /// <summary>
    /// Rock is blended toward this where a bed's tone is above 0, otherwise toward DarkBed, by .7
    /// of the tone's size: a tone of .5 gives 35 percent of this colour, and -.5 gives 35 percent
    /// of DarkBed.
    /// </summary>
    public static readonly Vector3 PaleBed = Paint.Hex(0x9C8E92);
    public static readonly Vector3 DarkBed = Paint.Hex(0x46424E);
    /// <summary>
    /// Ice takes half of this colour where the noise is 0, more where it is positive and less where
    /// it is negative.
    /// </summary>
    public static readonly Vector3 DeepIce = Paint.Hex(0x3C6CC4);
}
