using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>
/// The materials that all signs, labels and frames are made of: the white and dark blue of the robots' armour,
/// their orange-red markings and the light of their jets. Sizes follow the height of a capital.
/// </summary>
public static class Finishes
{
    public const int Night = 0x0B1A28;
    public const int Navy = 0x12304A;
    public const int Steel = 0x2E6484;
    public const int White = 0xF2F6F8;
    public const int Orange = 0xF4582A;
    public const int Red = 0xE22233;
    public const int Gold = 0xFFC23E;
    public const int Cyan = 0x6FE7FF;
    public const int Green = 0x59E58A;

    private static readonly Ramp ColdEdge = Ramp.Of(0x1D4560, 0x6F9CB4, 0xD3E6EF, 0xFFFFFF);

    /// <summary>White armour plate with a dark rim.</summary>
    public static Finish Armour(float capital) => new Finish
    {
        Face = new((0, Ramp.Hex(0xFFFFFF)), (0.46f, Ramp.Hex(0xDCE7EE)), (0.54f, Ramp.Hex(0x9FBACB)), (1, Ramp.Hex(0xF4F8FA))),
        Edge = ColdEdge,
        Bevel = 0.075f,
        Rims = [new(0.085f, Night)],
    }.Scale(capital);

    /// <summary>Painted like the robots' markings.</summary>
    public static Finish Signal(float capital) => new Finish
    {
        Face = new((0, Ramp.Hex(0xFFC56E)), (0.46f, Ramp.Hex(0xFA6A30)), (0.54f, Ramp.Hex(0xCE3418)), (1, Ramp.Hex(0xFF8A44))),
        Edge = Ramp.Of(0x6E1408, 0xE04A20, 0xFFB070, 0xFFF2D0),
        Bevel = 0.075f,
        Rims = [new(0.085f, Night)],
    }.Scale(capital);

    public static Finish Treasure(float capital) => new Finish
    {
        Face = new((0, Ramp.Hex(0xFFF6C0)), (0.46f, Ramp.Hex(0xFFCB3E)), (0.54f, Ramp.Hex(0xD98A12)), (1, Ramp.Hex(0xFFE07A))),
        Edge = Ramp.Of(0x70400A, 0xE0A020, 0xFFE890, 0xFFFFFF),
        Bevel = 0.075f,
        Rims = [new(0.085f, 0x241606)],
    }.Scale(capital);

    /// <summary>Light behind glass: the colour of jets, visors and screens.</summary>
    public static Finish Light(float capital, int color = Cyan) => new Finish
    {
        Face = new((0, Vector4.Lerp(Ramp.Hex(color), Vector4.One, 0.9f)), (0.55f, Vector4.Lerp(Ramp.Hex(color), Vector4.One, 0.55f)), (1, Vector4.Lerp(Ramp.Hex(color), Vector4.One, 0.2f))),
        Edge = new Ramp((0, Ramp.Hex(color) * new Vector4(0.55f, 0.55f, 0.55f, 1)), (1, Vector4.One)),
        Bevel = 0.05f,
        Rims = [new(0.07f, new Ramp((0, Ramp.Hex(color) * new Vector4(0.16f, 0.2f, 0.24f, 1))))],
        Glow = Ramp.Hex(color, 0.7f),
        GlowWidth = 0.2f,
    }.Scale(capital);

    /// <summary>For characters that the games colour themselves: white with a dark edge, no hue of its own.</summary>
    public static Finish Plain(float capital) => new Finish
    {
        Face = new((0, Ramp.Hex(0xFFFFFF)), (0.5f, Ramp.Hex(0xF4F4F4)), (1, Ramp.Hex(0xD2D2D2))),
        Edge = Ramp.Of(0x8C8C8C, 0xDADADA, 0xFFFFFF),
        Bevel = 0.04f,
        Rims = [new(0.07f, new Ramp((0, Ramp.Hex(0x101010, 0.92f))))],
    }.Scale(capital);

    /// <summary>Thick letters for the middle of the screen: two rims and a side that falls away below.</summary>
    public static Finish Banner(this Finish finish, float capital, int rim = White) => finish with
    {
        Rims = [new(0.045f * capital, Night), new(0.05f * capital, rim), new(0.045f * capital, Night)],
        Depth = new(0, 0.09f * capital),
        Side = Ramp.Of(0x1B3A52, Night),
        Sheen = 0.3f,
    };

    /// <summary>Dark plates that carry gauges and text.</summary>
    public static Finish Panel(float edge) => new()
    {
        Face = new((0, Ramp.Hex(0x1C4260, 0.86f)), (0.5f, Ramp.Hex(0x12293C, 0.86f)), (1, Ramp.Hex(0x0C1C2A, 0.9f))),
        Edge = Ramp.Of(0x081420, 0x2E6484, 0x9CC6DA),
        Bevel = edge,
    };

    /// <summary>Bare white armour, for frames and buttons.</summary>
    public static Finish Plate(float edge) => new()
    {
        Face = Ramp.Of(0xF6F9FA, 0xC4D3DC),
        Edge = ColdEdge,
        Bevel = edge,
        Rims = [new(edge * 0.7f, Night)],
    };

    public static Finish Marking(float edge) => new()
    {
        Face = Ramp.Of(0xFF8A4A, 0xE8421C),
        Edge = Ramp.Of(0x7A1C0A, 0xF4582A, 0xFFD0A0),
        Bevel = edge,
    };

    public static Finish Steelwork(float edge) => new()
    {
        Face = Ramp.Of(0x2F6B8C, 0x163850),
        Edge = Ramp.Of(0x071420, 0x2A5E7C, 0x8FC4DC),
        Bevel = edge,
        Rims = [new(edge * 0.7f, Night)],
    };
}
