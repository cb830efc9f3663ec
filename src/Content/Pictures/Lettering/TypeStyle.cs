namespace Tarvik.Content.Pictures.Lettering;

/// <summary>One cut of the project's typeface. All lengths are parts of the height of a capital.</summary>
/// <param name="Weight">Thickness of an upright stem.</param>
/// <param name="Width">Stretches letters sideways; stems keep their thickness.</param>
/// <param name="Slant">How far the top leans to the right.</param>
/// <param name="Cut">How much of a corner is cut off, along each side.</param>
/// <param name="Spacing">Added between letters.</param>
public readonly record struct TypeStyle(float Weight, float Width = 1, float Slant = 0, float Cut = 0.15f, float Spacing = 0)
{
    public static readonly TypeStyle Light = new(0.11f, Cut: 0.13f);
    public static readonly TypeStyle Regular = new(0.155f);
    public static readonly TypeStyle Bold = new(0.21f);
    public static readonly TypeStyle Black = new(0.265f, 1.06f, Cut: 0.17f);

    public TypeStyle Italic => this with { Slant = 0.2f };

    public TypeStyle Wide(float width) => this with { Width = width };

    public TypeStyle Spaced(float spacing) => this with { Spacing = spacing };
}
