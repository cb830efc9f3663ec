using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>What tells one kind of house from another.</summary>
/// <param name="Trim">Piers, bands and cornice.</param>
internal sealed record HouseStyle(Paint Wall, Paint Trim)
{
    /// <summary>Windows between two piers.</summary>
    public int PierEvery { get; init; } = 3;

    public float PierDepth { get; init; } = 1.8f;

    /// <summary>Storeys between two bands; 0 has none.</summary>
    public int BandEvery { get; init; } = 4;

    /// <summary>How far the cornice stands out.</summary>
    public float Cornice { get; init; } = 4.5f;

    /// <summary>Share of the windows that have a balcony, a cooler or a flower box.</summary>
    public float Fittings { get; init; } = .16f;

    public bool HasFireEscape { get; init; }

    /// <summary>Neon on the front and boards on the roof; stately houses have none.</summary>
    public bool HasSigns { get; init; } = true;

    /// <summary>Lines of light along the front, as new houses have them.</summary>
    public Paint? Lines { get; init; }

    public static readonly HouseStyle Stone = new(CityPaints.Sandstone, CityPaints.Ashlar);
    public static readonly HouseStyle Pale = new(CityPaints.Limestone, CityPaints.Cast) { PierEvery = 2, PierDepth = 2.4f, BandEvery = 0, Cornice = 6, Fittings = .06f };
    public static readonly HouseStyle Brick = new(CityPaints.Brick, CityPaints.Cast) { PierEvery = 4, BandEvery = 3, HasFireEscape = true, Fittings = .22f };
    public static readonly HouseStyle Glass = new(CityPaints.Glazing, CityPaints.Iron) { PierEvery = 2, PierDepth = 1.2f, BandEvery = 0, Cornice = 1.5f, Fittings = 0, Lines = Palette.NeonCyan };
    public static readonly HouseStyle Dark = new(CityPaints.DarkGlazing, CityPaints.Iron) { PierEvery = 1, PierDepth = 1.6f, BandEvery = 5, Cornice = 2, Fittings = 0, Lines = Palette.NeonViolet };
}
