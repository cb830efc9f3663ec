/*
 * Copies pictures, pixel row by pixel row, into one near-square grid; the first picture's size
 * sets every cell, and unused cells stay zero.
 */
using Tarvik.Engine;

namespace Tarvik.Driver;

/// <summary>Many small pictures in one, row by row.</summary>
internal static class ContactSheet
{
    public static TextureData Of(List<TextureData> pictures)
    {
        int columns = (int)Math.Ceiling(Math.Sqrt(pictures.Count));
        int rows = (pictures.Count + columns - 1) / columns;
        var (width, height) = (pictures[0].Width, pictures[0].Height);
        var sheet = new byte[width * columns * height * rows * 4];
        for (int i = 0; i < pictures.Count; i++)
        {
            for (int y = 0; y < height; y++)
            {
                // Picture 4 of 5, with 3 columns, has column 1 of grid row 1: pixel ((height + y)
                // * 3 + 1) * width.
                int to = ((i / columns * height + y) * columns + i % columns) * width * 4;
                Array.Copy(pictures[i].Rgba, y * width * 4, sheet, to, width * 4);
            }
        }
        return new TextureData(width * columns, height * rows, sheet);
    }
}
