using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Robots;

/// <summary>The colours of one robot. Frame, steel and dark parts are common to all, so that they are one make.</summary>
/// <param name="Shell">The light armour on top.</param>
/// <param name="Under">The dark armour below it.</param>
/// <param name="Thigh">A quieter colour for what should not catch the eye.</param>
/// <param name="Accent">Tips and edges only.</param>
/// <param name="Light">Eyes, reactor, hubs.</param>
/// <param name="Hot">Inside of the jets.</param>
internal sealed record RobotPaints(Paint Shell, Paint Under, Paint Thigh, Paint Accent, Paint Light, Paint Hot, Paint Plume, Paint PlumeCore)
{
    /// <summary>The shell's colour for small parts, without painted joints.</summary>
    public Paint Small => Shell with { Layer = Surfaces.Plain, Tile = 4 };

    public static readonly RobotPaints Standard = new(
        Armour(0xE2DACA, .52f), Armour(0x14586B, .60f, .15f), Armour(0x3E4A58, .58f, .2f), new Paint(0xF0581A, .60f, tile: 6),
        Palette.BlueLight, Palette.BlueHot, Palette.BluePlume, Palette.BluePlumeCore);

    private static Paint Armour(int hex, float gloss, float metal = 0) => new(hex, gloss, metal, 0, Surfaces.Armour, 6);
}
