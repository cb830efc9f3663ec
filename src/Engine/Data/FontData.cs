using System.Runtime.InteropServices;

namespace Tarvik.Engine;

/// <summary>One character of the text font, in pixels at a text size of 32, y upwards from the base line.</summary>
/// <remarks>Texture coordinates run upwards: <see cref="Top"/> is the greater one.</remarks>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public record struct FontGlyph(
    float MinX, float MinY, float MaxX, float MaxY, float Advance, float Left, float Bottom, float Right, float Top);

/// <summary>The metrics of the font whose characters lie on the texture "font".</summary>
public sealed class FontData
{
    public const char First = ' ';
    public const char Last = '~';

    private readonly FontGlyph[] glyphs;

    public FontData(FontGlyph[] glyphs)
    {
        if (glyphs.Length != Last - First + 1) throw new InvalidDataException("The font's metrics are cut short or damaged.");
        this.glyphs = glyphs;
    }

    /// <summary>A character that the font lacks looks like a question mark.</summary>
    public ref readonly FontGlyph this[char c] => ref glyphs[(c is >= First and <= Last ? c : '?') - First];

    public static FontData Read(ReadOnlySpan<byte> file) => new(MemoryMarshal.Cast<byte, FontGlyph>(file).ToArray());

    public byte[] Write() => MemoryMarshal.AsBytes(glyphs.AsSpan()).ToArray();
}
