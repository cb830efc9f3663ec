using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>Paints one sprite on a board of its own size.</summary>
public delegate void SpritePainter(Board board, AtlasSprite sprite);

/// <summary>Puts an atlas texture together from the sprites that the tables place on it.</summary>
public static class AtlasPainting
{
    /// <param name="fine">Texture pixels for each pixel of the table's.</param>
    public static TextureData Paint(string table, int texture, int fine, SpritePainter painter)
    {
        var sprites = AtlasSprite.Of(table).ToArray().Where(s => s.Texture == texture).ToArray();
        int size = AtlasSprite.Of(table)[0].TextureSize * fine;
        using var sheet = new Sheet(size, size);
        var boards = new Board[sprites.Length];
        Parallel.For(0, sprites.Length, i =>
        {
            boards[i] = new Board(sprites[i].Width, sprites[i].Height, fine);
            painter(boards[i], sprites[i]);
        });
        using var copy = new SKPaint { BlendMode = SKBlendMode.Src };
        for (int i = 0; i < sprites.Length; i++)
        {
            sheet.Canvas.DrawBitmap(boards[i].Bitmap, sprites[i].Left * fine, sprites[i].Top * fine, SKSamplingOptions.Default, copy);
            boards[i].Dispose();
        }
        return sheet.ToTexture();
    }
}
