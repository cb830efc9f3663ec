using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Texts in the two fonts of the HUD atlas, each a run of 96 glyphs from its first sprite on.</summary>
public static partial class Tvk1Tableau
{
    /// <summary>Blank pixels in every glyph's width.</summary>
    private const float GlyphMargin = 4;

    /// <summary>The sprite of a character; what the font lacks is a blank.</summary>
    public static int get_spr_from_char(char c, int base_spr) => base_spr + c switch
    {
        >= '!' and <= ',' or >= '0' and <= '?' or >= 'A' and <= ']' or >= 'a' and <= 'z' => c - ' ',
        '_' => 13,
        '-' => 14,
        '/' => 15,
        '.' => 62,
        '~' => 64,
        _ => 0,
    };

    /// <summary>Width of the first nb characters at scale 1.</summary>
    public static float taille_chaine_sprite(ReadOnlySpan<char> p, int nb, int base_spr, SpriteRendererTarvik1 sprite)
    {
        float width = 0;
        for (int i = 0; i < nb; i++) width += sprite.GetSpriteInfoWidth(get_spr_from_char(p[i], base_spr)) - GlyphMargin;
        return width;
    }

    /// <summary>Text that starts at x.</summary>
    public static void affiche_chaine_sprite_rgb(
        float x, float y, float z, ReadOnlySpan<char> p, float r, float g, float b, float a, int base_spr, float scale)
    {
        var color = new Color(r, g, b, a);
        var size = new Vector3(scale, scale, 1);
        foreach (char c in p)
        {
            int glyph = get_spr_from_char(c, base_spr);
            SpriteOverlay.Insert2DSprite(new Vector3(x + SpriteOverlay.GetSpriteInfoRefX(glyph) * scale, y, 1), size, color, glyph);
            x += (SpriteOverlay.GetSpriteInfoWidth(glyph) - GlyphMargin) * scale;
        }
    }

    /// <summary>Text with its middle at x.</summary>
    public static void affiche_chaine_centre_sprite_rgb(
        float x, float y, float z, ReadOnlySpan<char> p, float r, float g, float b, float a, int base_spr, float scale) =>
        affiche_chaine_centre_sprite_rgb(x, y, z, p, p.Length, r, g, b, a, base_spr, scale);

    public static void affiche_chaine_centre_sprite_rgb(
        float x, float y, float z, ReadOnlySpan<char> ch, int nb, float r, float g, float b, float a, int base_spr, float scale)
    {
        x -= taille_chaine_sprite(ch, nb, base_spr, SpriteOverlay) * scale / 2;
        affiche_chaine_sprite_rgb(x, y, z, ch[..nb], r, g, b, a, base_spr, scale);
    }

    /// <param name="l">Grey level.</param>
    public static void affiche_chaine_centre_sprite(float x, float y, float z, ReadOnlySpan<char> p, float l, int base_spr, float scale) =>
        affiche_chaine_centre_sprite_rgb(x, y, z, p, l, l, l, 1, base_spr, scale);
}
