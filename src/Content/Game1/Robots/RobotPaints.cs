using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Robots;

/// <summary>The colours of one robot. Frame, steel and dark parts are common to all, so that they are one make.</summary>
/// <param name="Shell">The light armour on top.</param>
/// <param name="Under">The dark armour below it.</param>
/// <param name="Thigh">A quieter colour for what should not catch the eye.</param>
/// <param name="Accent">Tips and edges only.</param>
/// <param name="Light">Eyes, reactor, hubs.</param>
/// <param name="Hot">Inside of the jets.</param>
internal sealed record RobotPaints(
    Paint Shell, Paint Under, Paint Thigh, Paint Accent, Paint Light, Paint Hot, Paint Plume, Paint PlumeCore)
{
    /// <summary>The shell's colour for small parts, without painted joints.</summary>
    public Paint Small => Shell with { Layer = Surfaces.Plain, Tile = 4 };

    public static readonly RobotPaints Standard = new(
        Armour(0xE2DACA, .52f), Armour(0x14586B, .60f, .15f), Armour(0x3E4A58, .58f, .2f), new Paint(0xF0581A, .60f, tile: 6),
        Palette.BlueLight, Palette.BlueHot, Palette.BluePlume, Palette.BluePlumeCore);

    public static readonly RobotPaints Swift = new(
        Armour(0xC8202C, .66f, .1f), Armour(0xE9E3DA, .56f), Armour(0x2C3039, .60f, .3f), new Paint(0xF4B637, .66f, .3f, tile: 6),
        new Paint(0xC69CFF, .5f, 0, .46f), new Paint(0xD9BEFF, .5f, 0, .58f), new Paint(0xA46CFF, 0, 0, .26f), new Paint(0xF2E4FF, 0, 0, .32f));

    public static readonly RobotPaints Heavy = new(
        Armour(0x66794A, .44f, .1f), Armour(0x2F3A34, .50f, .25f), Armour(0xCDBD92, .42f), new Paint(0xF5B01E, .52f, tile: 6),
        new Paint(0xFFB04A, .5f, 0, .46f), new Paint(0xFFD08A, .5f, 0, .58f), new Paint(0xFF8A30, 0, 0, .26f), new Paint(0xFFEAC0, 0, 0, .32f));

    private static Paint Armour(int hex, float gloss, float metal = 0) => new(hex, gloss, metal, 0, Surfaces.Armour, 6);
}
