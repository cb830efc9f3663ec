/*
 * Draws the game's logo in three textures: the finished picture, the sheet of its parts and the
 * backdrop alone. Backdrop and Parts each build a fresh sheet that the caller must dispose of, and
 * PaintLogo copies the pieces from one onto the other. LogoPiece gives every piece a place on the
 * sheet and another on the screen, both in screen pixels that are multiplied by Fine when drawn.
 * The order of LogoPiece.All decides which piece covers which in the picture.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Kit;
using Tarvik.Content.Models.Shell;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Shell;

/// <summary>The logo as one picture, and its parts on a sheet. The picture is put together from those parts.</summary>
public sealed class LogoArt : IContentModule
{
    /// <summary>Pixels of the textures for each pixel of a screen of 1280 by 800.</summary>
    private const int Fine = 2;

    private const int ScreenWidth = 1280;
    private const int ScreenHeight = 800;

    /// <summary>The emblem's middle on the screen, and the size of one of its units there.</summary>
    private const float MiddleX = 640;
    private const float MiddleY = 310;
    private const float Unit = 15;

    private const float Capital = 88;

    private static readonly Look Light = StudioLooks.Portrait with { Bloom = 0 };

    public void Register(ContentCatalog catalog)
    {
        catalog.Texture("logo", PaintLogo);
        catalog.Texture("logo-parts", PaintParts);
        catalog.Texture("logo-backdrop", PaintBackdrop);
    }

    private static TextureData PaintLogo()
    {
        using var backdrop = Backdrop();
        using var parts = Parts();
        using var logo = new Sheet(ScreenWidth * Fine, ScreenHeight * Fine);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        // The backdrop has a quarter of the logo's width and height, 640 by 400 against 2560 by
        // 1600, so it is smoothed while it is stretched.
        logo.Canvas.DrawImage(SKImage.FromBitmap(backdrop.Bitmap), SKRect.Create(ScreenWidth * Fine, ScreenHeight * Fine), smooth);
        using var sheet = SKImage.FromBitmap(parts.Bitmap);
        foreach (var piece in LogoPiece.All)
        {
            // A lone streak of light passes only in the film.
            if (piece.Name == LogoPiece.Streak) continue;
            using var paint = new SKPaint();
            if (piece.Name == LogoPiece.Shine)
            {
                // The shine is white on the sheet and gets its colour only here, from the filter;
                // Plus then adds it as light to what lies beneath instead of covering it.
                paint.BlendMode = SKBlendMode.Plus;
                paint.ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(LogoPiece.ShineColor), SKBlendMode.Modulate);
            }
            logo.Canvas.DrawImage(
                sheet, Finely(piece.SheetX, piece.SheetY, piece.Width, piece.Height), Finely(piece.X, piece.Y, piece.Width, piece.Height),
                SKSamplingOptions.Default, paint);
        }
        return logo.ToTexture();
    }

    private static TextureData PaintParts()
    {
        using var parts = Parts();
        return parts.ToTexture();
    }

    private static TextureData PaintBackdrop()
    {
        using var backdrop = Backdrop();
        return backdrop.ToTexture();
    }

    /// <summary>Night blue that is a little lighter behind the emblem, with fine slanted light. It has half the screen's pixels.</summary>
    private static Sheet Backdrop()
    {
        var sheet = new Sheet(ScreenWidth / 2, ScreenHeight / 2);
        var canvas = sheet.Canvas;
        // Lets everything below use coordinates of the full screen on a sheet of half its size.
        canvas.Scale(.5f);
        // Fills the sheet with an opaque colour, so the light added afterwards has something to
        // brighten and no pixel stays transparent.
        canvas.Clear(new SKColor(0xFF03060C));
        void Cloud(float x, float y, float radius, uint color, float flat)
        {
            // The mask clears the alpha byte only, so a cloud fades out in its own colour. Plus
            // makes overlapping clouds add up.
            using var paint = new SKPaint { Shader = SKShader.CreateRadialGradient(default, radius, [new SKColor(color), new SKColor(color & 0xFFFFFF)], SKShaderTileMode.Clamp), BlendMode = SKBlendMode.Plus };
            canvas.Save();
            canvas.Translate(x, y);
            // Squashes the circle around its own middle, which the translation before has put in
            // place: a radius of 620 with .62 reaches about 384 up and down.
            canvas.Scale(1, flat);
            canvas.DrawCircle(0, 0, radius, paint);
            canvas.Restore();
        }
        Cloud(MiddleX, MiddleY, 620, 0x500C3550, .62f);
        Cloud(MiddleX, MiddleY - 30, 300, 0x481A6A8A, .8f);
        Cloud(260, 760, 520, 0x28602010, .4f);
        Cloud(1050, 60, 460, 0x24143C70, .5f);
        // The fixed seed gives the same rays at each run. Adding, removing or reordering a draw of
        // a number changes all the rays after it.
        var random = new Random(7);
        for (int i = 0; i < 26; i++)
        {
            float x = random.NextSingle() * 1700 - 200, width = 8 + random.NextSingle() * 70;
            // An alpha of 3 to 9 out of 255, so a ray shows only faintly and gains where others
            // cross it.
            byte alpha = (byte)(3 + random.Next(7));
            using var paint = new SKPaint { Color = new SKColor(120, 200, 255, alpha), IsAntialias = true, BlendMode = SKBlendMode.Plus };
            using var builder = new SKPathBuilder();
            // Each ray leans 420 pixels to the left on its way down and starts and ends 10 pixels
            // off the screen. That is why x may begin as far right as 1500: such a ray still comes
            // into view lower down.
            builder.AddPoly([new(x, -10), new(x + width, -10), new(x + width - 420, 810), new(x - 420, 810)], true);
            using var ray = builder.Detach();
            canvas.DrawPath(ray, paint);
        }
        return sheet;
    }

    private static Sheet Parts()
    {
        var sheet = new Sheet((int)LogoPiece.SheetWidth * Fine, (int)LogoPiece.SheetHeight * Fine);
        // Built once and used for all the pieces that show it; DrawPart must therefore leave it
        // unchanged.
        var emblem = Emblem.Build().Build(2, 2, 96);
        foreach (var piece in LogoPiece.All)
        {
            switch (piece.Name)
            {
                case LogoPiece.Ring:
                    DrawPart(sheet, piece, emblem, "RING");
                    break;
                case LogoPiece.LeftWing or LogoPiece.RightWing:
                    DrawPart(sheet, piece, emblem, piece.Name);
                    break;
                case LogoPiece.Blade:
                    DrawPart(sheet, piece, emblem, "BLADE", "CORE");
                    break;
                case LogoPiece.Shine:
                    DrawShine(sheet, piece);
                    break;
                case LogoPiece.Streak:
                    DrawStreak(sheet, piece);
                    break;
                default:
                    // Any name not listed above is taken as the text of a letter, so a new kind of
                    // piece needs its own case.
                    DrawLetter(sheet, piece);
                    break;
            }
        }
        return sheet;
    }

    /// <summary>Some of the emblem's parts as they are seen with all the others there.</summary>
    private static void DrawPart(Sheet sheet, LogoPiece piece, ModelData emblem, params string[] names)
    {
        // Makes a copy in which the other nodes lose their mesh but keep their place in the array.
        // The shared emblem stays whole for the next piece.
        var alone = emblem with { Nodes = Array.ConvertAll(emblem.Nodes, n => names.Contains(n.Name) ? n : n with { Mesh = null }) };
        const float Distance = 130;
        // Goes from screen pixels to the emblem's units, with both signs turned: a piece centred
        // 150 pixels right of the middle and 30 above it gives x -10 and y 2.
        float x = (MiddleX - piece.CenterX) / Unit, y = (MiddleY - piece.CenterY) / Unit;
        // The angle at which the piece's height just fills the picture at depth 0. A piece 300
        // high is 10 units to each side of its middle, which at a distance of 130 gives about 8.8
        // degrees.
        float angle = 2 * MathF.Atan(piece.Height / 2 / Unit / Distance) * 180 / MathF.PI;
        var camera = new StudioCamera(new Vector3(x, y, Distance), new Vector3(x, y, 0), angle);
        var picture = Studio.Render([new StudioFigure(alone)], camera, Light, (int)piece.Width * Fine, (int)piece.Height * Fine, 3);
        Put(sheet, piece, picture);
    }

    private static unsafe void Put(Sheet sheet, LogoPiece piece, TextureData picture)
    {
        fixed (byte* pixels = picture.Rgba)
        {
            // The pixels are copied, so the array need be pinned only during this call. They must
            // be declared unpremultiplied, so that Skia converts them when it draws onto the
            // premultiplied sheet.
            using var image = SKImage.FromPixelCopy(
                new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)pixels);
            sheet.Canvas.DrawImage(image, piece.SheetX * Fine, piece.SheetY * Fine, SKSamplingOptions.Default);
        }
    }

    private static void DrawLetter(Sheet sheet, LogoPiece piece)
    {
        using var board = new Board(piece.Width, piece.Height, Fine);
        var line = TextLine.Set(piece.Name, TypeStyle.Black, Capital);
        // Leaves the same space above and below a capital: in a piece 120 high the foot is at 104
        // and the top at 16.
        float foot = (piece.Height + Capital) / 2;
        board.Build(
            Shape.Text(line, (piece.Width - line.Width) / 2, foot), Finishes.Armour(Capital) with { Sheen = .12f }, foot - Capital, foot);
        using var image = SKImage.FromBitmap(board.Bitmap);
        sheet.Canvas.DrawImage(image, piece.SheetX * Fine, piece.SheetY * Fine, SKSamplingOptions.Default);
    }

    private static void DrawShine(Sheet sheet, LogoPiece piece)
    {
        float radius = piece.Width / 2;
        // The light ends at the radius, half the piece's width. Corners lie farther out, where
        // Clamp repeats the last colour, which is fully transparent.
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(piece.SheetX + radius, piece.SheetY + radius), radius,
                [new SKColor(0xFFFFFFFF), new SKColor(0xB0FFFFFF), new SKColor(0x30FFFFFF), new SKColor(0x00FFFFFF)], [0, .12f, .42f, 1], SKShaderTileMode.Clamp),
        };
        // The scale has to be undone after drawing, since the other pieces multiply their places
        // by Fine themselves and would land in the wrong spot.
        sheet.Canvas.Save();
        sheet.Canvas.Scale(Fine);
        sheet.Canvas.DrawRect(piece.SheetX, piece.SheetY, piece.Width, piece.Height, paint);
        sheet.Canvas.Restore();
    }

    /// <summary>A line of light that thins out toward both ends.</summary>
    private static void DrawStreak(Sheet sheet, LogoPiece piece)
    {
        sheet.Canvas.Save();
        sheet.Canvas.Scale(Fine);
        sheet.Canvas.Translate(piece.SheetX + piece.Width / 2, piece.SheetY + piece.Height / 2);
        // Stretches a round light to the piece's width: 300 by 10 gives a factor of 30, so a
        // radius of 5 reaches 150 to each side. It must follow the translation, or the place would
        // be stretched too.
        sheet.Canvas.Scale(piece.Width / piece.Height, 1);
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                default, piece.Height / 2, [new SKColor(0xFFFFFFFF), new SKColor(0x70FFFFFF), new SKColor(0x00FFFFFF)], [0, .2f, 1],
                SKShaderTileMode.Clamp),
        };
        sheet.Canvas.DrawCircle(0, 0, piece.Height / 2, paint);
        sheet.Canvas.Restore();
    }

    /// <summary>
    /// Used for both source and target, which therefore have the same size, and the pieces are
    /// copied pixel for pixel.
    /// </summary>
    private static SKRect Finely(float x, float y, float width, float height) =>
        SKRect.Create(x * Fine, y * Fine, width * Fine, height * Fine);
}
