using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

public enum FontStyle : byte
{
    Normal,
    Bold,
    Italic,
    BoldAndItalic,
}

/// <summary>One letter: its box around the pen on the baseline, y up, and where it lies in the font's texture.</summary>
/// <param name="Advance">How far the pen moves on.</param>
public readonly record struct Glyph(
    float MinX, float MaxX, float MinY, float MaxY, float Advance, Vector2 BottomLeft, Vector2 BottomRight, Vector2 TopLeft, Vector2 TopRight);

/// <summary>Letters for texts that are put together while the game runs.</summary>
public sealed class ScreenFont
{
    /// <summary>The size that glyphs are measured for, whatever the texture's own resolution.</summary>
    public const int Size = 32;

    private const char First = ' ';
    private readonly Glyph[] glyphs;

    /// <param name="glyphs">The printable characters from the space on.</param>
    public ScreenFont(Texture texture, Glyph[] glyphs)
    {
        Texture = texture;
        this.glyphs = glyphs;
    }

    public Texture Texture { get; }

    /// <summary>Raised when letters move within the texture, so that texts must be laid out again.</summary>
    public event Action? TextureRebuilt;

    /// <summary>Has the letters of a text ready. All of them are in the texture from the start.</summary>
    public void RequestCharacters(string text, int size, FontStyle style)
    {
    }

    /// <summary>Tells everyone who holds glyphs that they are no longer where they were.</summary>
    public void NotifyRebuilt() => TextureRebuilt?.Invoke();

    /// <summary>The letter, or a gap for one that the font does not have.</summary>
    public Glyph GlyphOf(char letter, int size, FontStyle style)
    {
        int i = letter - First;
        return (uint)i < (uint)glyphs.Length ? glyphs[i] : glyphs[0];
    }
}
