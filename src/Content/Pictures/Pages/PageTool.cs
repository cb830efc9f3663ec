/*
 * Paints named catalog textures in parallel and then draws them one after another, in the order
 * given, into the cells of a single PNG sheet.
 */
using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>Several full-screen pictures beside each other.</summary>
internal static class PageTool
{
    public static void Save(string[] names, string file, int columns, int width)
    {
        var catalog = ContentCatalog.Everything();
        // Rounds the row count up: 7 names in 3 columns give (7 + 2) / 3 = 3 rows.
        int height = (int)(width * Page.Height / Page.Width), rows = (names.Length + columns - 1) / columns;
        using var sheet = new SKBitmap(columns * width, rows * height);
        sheet.Erase(new SKColor(0xFF3A3E4A));
        using var canvas = new SKCanvas(sheet);
        var pages = new TextureData[names.Length];
        // Each task writes only its own slot, so the array needs no lock and keeps the order of
        // the names.
        Parallel.For(0, names.Length, i => pages[i] = (TextureData)catalog.Find(ContentKind.Texture, names[i])!.Make.DynamicInvoke()!);
        for (int i = 0; i < names.Length; i++)
        {
            using var picture = new SKBitmap(new SKImageInfo(pages[i].Width, pages[i].Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            pages[i].Rgba.CopyTo(picture.GetPixelSpan());
            using var image = SKImage.FromBitmap(picture);
            // Only the top share Page.Height / Page.Width of the texture is drawn, which has the
            // page's proportions if the texture is square.
            float part = pages[i].Height * Page.Height / Page.Width;
            canvas.DrawImage(
                image, new SKRect(0, 0, pages[i].Width, part), SKRect.Create(i % columns * width, i / columns * height, width, height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var output = File.Create(file);
        sheet.Encode(output, SKEncodedImageFormat.Png, 90);
    }
}
