using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Bosses;

/// <summary>The colours of one war beast. Iron, steel and dark parts are common to all, so that they are one make.</summary>
/// <param name="Shell">The armour that catches the eye.</param>
/// <param name="Under">The armour below and between.</param>
/// <param name="Trim">Edges, spikes and bolts.</param>
/// <param name="Horn">Horns, teeth and claws.</param>
/// <param name="Heat">What glows in the gaps.</param>
/// <param name="Fire">The heart of it: weak points, throats.</param>
/// <param name="Eye">Blinding.</param>
internal sealed record BeastPaints(Paint Shell, Paint Under, Paint Trim, Paint Horn, Paint Heat, Paint Fire, Paint Eye)
{
    /// <summary>Joints and struts; the common frame with a tile that fits giants.</summary>
    public static readonly Paint Iron = Palette.Frame with { Tile = 9 };

    public static readonly Paint Dark = Palette.Dark with { Tile = 12 };

    public static readonly Paint Steel = Palette.Steel with { Tile = 12 };

    public static Paint Armour(int hex, float gloss, float metal = .2f) => new(hex, gloss, metal, 0, Surfaces.Armour, 22);
}
