using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Lettering;

/// <summary>The font that the games set their changing texts in: a texture with white characters, and their measures.</summary>
public sealed class FontSheet : IContentModule
{
    private const int Size = 1024;
    private const int Columns = 12;
    private const int Cell = Size / Columns;

    /// <summary>Pixels on the texture for one pixel of text of size 32.</summary>
    private const float Fine = 2;

    /// <summary>Height of a capital in text of size 32.</summary>
    private const float Capital = 23;

    /// <summary>Room around the ink, so that smoothing never reaches the next cell.</summary>
    private const float Rim = 2;

    private static readonly TypeStyle Style = new(0.16f, 0.8f);

    public void Register(ContentCatalog catalog)
    {
        catalog.Texture("font", Paint);
        catalog.Bytes("font-metrics", () => Measure().Write());
    }

    private static TextureData Paint()
    {
        using var sheet = new Sheet(Size, Size);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        for (char c = FontData.First; c <= FontData.Last; c++)
        {
            var (x, y) = Pen(c);
            using var path = new SKPathBuilder();
            foreach (var contour in Letters.Outline(c, Style).Contours)
                path.AddPoly([.. contour.Select(p => new SKPoint(x + p.X * Capital * Fine, y - p.Y * Capital * Fine))], true);
            using var shape = path.Detach();
            sheet.Canvas.DrawPath(shape, ink);
        }
        return sheet.ToTexture();
    }

    private static FontData Measure()
    {
        var glyphs = new FontGlyph[FontData.Last - FontData.First + 1];
        for (char c = FontData.First; c <= FontData.Last; c++)
        {
            var outline = Letters.Outline(c, Style);
            var (x, y) = Pen(c);
            float advance = (outline.Advance + Style.Spacing) * Capital;
            if (outline.Contours.Length == 0)
            {
                glyphs[c - FontData.First] = new FontGlyph { Advance = advance };
                continue;
            }
            float low = outline.Contours.Min(k => k.Min(p => p.Y)) * Capital - Rim / Fine;
            float high = outline.Contours.Max(k => k.Max(p => p.Y)) * Capital + Rim / Fine;
            float left = outline.Left * Capital - Rim / Fine;
            float right = outline.Right * Capital + Rim / Fine;
            glyphs[c - FontData.First] = new FontGlyph(
                left, low, right, high, advance,
                (x + left * Fine) / Size, 1 - (y - low * Fine) / Size, (x + right * Fine) / Size, 1 - (y - high * Fine) / Size);
        }
        return new FontData(glyphs);
    }

    /// <summary>Where a character's pen stands on the texture.</summary>
    private static (float X, float Y) Pen(char c)
    {
        int index = c - FontData.First;
        return (index % Columns * Cell + 4, index / Columns * Cell + 60);
    }
}
