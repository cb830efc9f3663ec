using static Tarvik.Content.Kit.Surfaces;

namespace Tarvik.Content.Kit;

/// <summary>
/// Paints that all models share, so that they belong to one world. A family of models adds a palette of its own beside
/// them; no model writes a colour in its shapes.
/// </summary>
public static class Palette
{
    // Machines: what shows between and under painted plates.
    public static readonly Paint Frame = new(0x3B4048, .60f, .65f, 0, Bellows, 2.6f);
    public static readonly Paint Dark = new(0x17191E, .45f, .3f, 0, Plain, 4);
    public static readonly Paint Steel = new(0x8C929A, .72f, .85f, 0, Plain, 4);
    public static readonly Paint Brass = new(0xC88A34, .70f, .75f, 0, Plain, 12);
    public static readonly Paint Rubber = new(0x15161A, .25f);
    public static readonly Paint Glass = new(0x10161C, .95f, .1f);

    // Lights.
    public static readonly Paint BlueLight = new(0x4FE0FF, .5f, 0, .46f);
    public static readonly Paint BlueHot = new(0x7CEBFF, .5f, 0, .58f);
    public static readonly Paint AmberLight = new(0xFF8A3A, .5f, 0, .55f);
    public static readonly Paint Lamp = new(0xFFC07A, .5f, 0, .95f);
    public static readonly Paint TailLight = new(0xFF2A1E, .5f, 0, .70f);
    public static readonly Paint NeonRed = new(0xFF3B4E, .5f, 0, .80f);
    public static readonly Paint NeonCyan = new(0x3BE0E8, .5f, 0, .70f);
    public static readonly Paint NeonYellow = new(0xFFB22E, .5f, 0, .75f);
    public static readonly Paint NeonViolet = new(0xD45BFF, .5f, 0, .78f);

    // Jets, for surfaces of the kind Glow: both sides of them shine.
    public static readonly Paint BluePlume = new(0x4FC8FF, 0, 0, .24f);
    public static readonly Paint BluePlumeCore = new(0xD8F8FF, 0, 0, .32f);

    // Towns. The emission of a wall with windows is the share of them that is lit.
    public static readonly Paint StoneWall = new(0x8D8079, .3f, 0, .36f, Windows, 16);
    public static readonly Paint GlassFront = new(0x5F6A78, .6f, .2f, .40f, GlassWall, 16);
    public static readonly Paint RedBrick = new(0x8A5B4A, .3f, 0, .34f, BrickWall, 16);
    public static readonly Paint PaleWall = new(0xA79C8C, .3f, 0, .30f, Windows, 16);
    public static readonly Paint RawConcrete = new(0x8A8482, .3f, 0, 0, Concrete, 12);
    public static readonly Paint Trim = new(0x6A6568, .35f, 0, 0, Concrete, 12);
    public static readonly Paint Roof = new(0x4A4A52, .4f, .2f, 0, SheetMetal, 8);
    public static readonly Paint Road = new(0x4C4D55, .62f, 0, 0, Asphalt, 30);
    public static readonly Paint Pavement = new(0x7C7876, .45f, 0, 0, Paving, 10);
    public static readonly Paint Stone = new(0x84705F, .3f, 0, 0, Rock, 14);
    public static readonly Paint WhiteLine = new(0xC9C4B4, .4f);
    public static readonly Paint YellowLine = new(0xD9A032, .4f);
    public static readonly Paint Post = new(0x2E3238, .5f, .5f);
    public static readonly Paint Cable = new(0x101114, .3f);
}
