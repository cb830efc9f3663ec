namespace Tarvik.Content.Kit;

/// <summary>
/// The layers of the textures "surfaces" and "surfaces-relief", in their order. A paint names one of them.
/// The shaders know these numbers, so new layers go to the end.
/// </summary>
public static class Surfaces
{
    /// <summary>Side of one layer in pixels.</summary>
    public const int Size = 512;

    // Laid on by texture coordinates.
    public const int Plain = 0;
    public const int Armour = 1;
    public const int Bellows = 2;
    public const int Concrete = 3;

    // Walls with windows: each pane draws lots for lit or dark.
    public const int Windows = 4;
    public const int GlassWall = 5;
    public const int BrickWall = 6;

    public const int Asphalt = 7;
    public const int Paving = 8;
    public const int Rock = 9;
    public const int SheetMetal = 10;

    // Projected from three sides, with the place's cover of moss, sand or snow on what looks up. So is Rock.
    public const int Strata = 11;
    public const int Litter = 12;
    public const int Sand = 13;
    public const int Bark = 14;
    public const int Masonry = 15;
    public const int Coral = 16;

    // Cards, cut out by the mask.
    public const int Leaves = 17;
    public const int Fern = 18;
    public const int Needles = 19;
    public const int Weed = 20;

    public const int Snow = 21;

    // Laid on by texture coordinates again.
    public const int MetalPlate = 22;
    public const int HullPanels = 23;
    public const int CarvedStone = 24;
    public const int Tiles = 25;

    public const int Ice = 26;

    /// <summary>Only its relief counts: waves for water surfaces.</summary>
    public const int Ripples = 27;

    // Basalt: the flanks of its columns, laid on by texture coordinates, and their ends seen from above.
    public const int Pillar = 28;
    public const int Comb = 29;

    public const int Count = 30;

    /// <summary>Projected from three sides: such a surface has no texture coordinates, only the size of a tile.</summary>
    public static bool IsNatural(int layer) => layer == Rock || layer is >= Strata and <= Coral || layer is Snow or Ice or Comb;

    public static bool IsFoliage(int layer) => layer is >= Leaves and <= Weed;

    public static bool HasWindows(int layer) => layer is >= Windows and <= BrickWall;
}
