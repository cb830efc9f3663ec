/*
 * Registers seven textures for the catalog, giving it functions to paint them rather than finished
 * pictures. World and Radar each draw on a board, then Whole copies that to the top of a square
 * sheet. Planets are clamped at their edges, while the radar repeats.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>Pictures that game two's HUD shows at a place of their own: the worlds on the way, and the radar.</summary>
public sealed class SmallPictures : IContentModule
{
    private const int Fine = 2;

    public void Register(ContentCatalog catalog)
    {
        catalog.Texture("tavre", () => World(Planet.Home));
        catalog.Texture("sevra", () => World(Planet.City));
        catalog.Texture("quelo", () => World(Planet.Ice));
        catalog.Texture("berunt", () => World(Planet.Desert));
        catalog.Texture("ulvanir", () => World(Planet.Lava));
        catalog.Texture("ivadrel", () => World(Planet.Alien));
        catalog.Texture("RadarScr", Radar);
    }

    private static TextureData World(Planet planet)
    {
        const int Size = 512;
        using var board = new Board(Size, Size, Fine);
        // A ringed planet gets a radius of 122.88 instead of 225.28, to leave room for its ring.
        planet.Paint(board, Size / 2f, Size / 2f, planet.Ring != 0 ? Size * 0.24f : Size * 0.44f);
        return Whole(board, Size, Wrap.Clamp);
    }

    /// <summary>Ground that passes under a scanner. It runs on for ever, so its left edge fits its right one.</summary>
    private static TextureData Radar()
    {
        const int Wide = 128, High = 64;
        using var board = new Board(Wide, High, 4);
        board.Each((x, y) =>
        {
            // Noise is read along a circle, so x = 0 and x = 128 meet at the same point. The
            // grid's 16 and the slanted lines' 4 also come out even over the width.
            var (sin, cos) = MathF.SinCos(x / Wide * MathF.Tau);
            float ground = Turbulence.Layers(new Vector3(sin * 1.1f + 5, cos * 1.1f + 5, 2), 4);
            float crest = High * (1.02f - 0.62f * ground);
            float grid = MathF.Max(Thread(x, 16), Thread(y, 16)) * 0.28f;
            float line = MathF.Exp(-MathF.Abs(y - crest) * 1.4f);
            float under = y > crest ? 0.16f + 0.2f * Thread(y + x * 0.5f, 4) : 0;
            var color = Vector4.Lerp(Ramp.Hex(0x05161E), Ramp.Hex(0x2AC8C0), Math.Clamp(grid + under, 0, 1));
            return Vector4.Lerp(color, Ramp.Hex(0xB8FFF0), line) with { W = 1 };
        });
        foreach (var (x, y) in new[] { (22f, 18f), (58f, 12f), (97f, 24f) })
        {
            var blip = Shape.Disc(x, y, 1.8f, 4);
            board.Shine(blip, Finishes.Orange, 5, 0.8f);
        }
        return Whole(board, Wide, Wrap.Repeat);
    }

    /// <summary>
    /// Brightness of a line at each multiple of the spacing: 1 on it, falling to 0 at 0.625 units
    /// away.
    /// </summary>
    private static float Thread(float at, float every) => MathF.Max(0, 1 - MathF.Abs(at / every - MathF.Round(at / every)) * every * 1.6f);

    /// <summary>The picture in the upper rows of a square texture.</summary>
    private static TextureData Whole(Board board, int size, Wrap wrap)
    {
        // The size must be the board's width; the radar is half as high and leaves the lower half
        // unpainted.
        using var sheet = new Sheet((int)(size * board.Fine), (int)(size * board.Fine));
        sheet.Canvas.DrawBitmap(board.Bitmap, 0, 0, SKSamplingOptions.Default);
        return sheet.ToTexture(wrap);
    }
}
