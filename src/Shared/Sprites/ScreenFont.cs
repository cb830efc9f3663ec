using Tarvik.Engine;

namespace Tarvik;

/// <summary>Letters for texts that are put together while the game runs. It has one style.</summary>
public sealed class ScreenFont(Texture texture, FontData glyphs)
{
    /// <summary>The size that glyphs are measured for, whatever the texture's own resolution.</summary>
    public const int Size = 32;

    public Texture Texture { get; } = texture;

    /// <summary>Letters have moved within the texture. These never do: all are in it from the start.</summary>
    public event Action TextureRebuilt
    {
        add { }
        remove { }
    }

    /// <summary>The project's font.</summary>
    public static ScreenFont Load() => new(Assets.Texture("font"), FontData.Read(Assets.Bytes("font-metrics")));

    /// <summary>Has the letters of a text ready. All of them are in the texture from the start.</summary>
    public void RequestCharacters(string text, int size, FontStyle style)
    {
    }

    public ref readonly FontGlyph GlyphOf(char letter, int size, FontStyle style) => ref glyphs[letter];
}
