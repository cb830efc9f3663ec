using SkiaSharp;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>A picture that fills the screen while it is painted: 1024 by 640 units, in the upper rows of a square texture.</summary>
internal sealed class Page : IDisposable
{
    public const float Width = 1024;
    public const float Height = 640;

    /// <summary>The screen has 1280 pixels for the width.</summary>
    private const float Fine = 1.25f;

    private static readonly SKSamplingOptions Smooth = new(SKCubicResampler.Mitchell);

    private readonly float high;

    private Page(float high)
    {
        this.high = high;
        Board = new Board(Width, high, Fine);
    }

    public Board Board { get; }

    public void Dispose() => Board.Dispose();

    /// <param name="high">A page that the screen runs over may be as high as it is wide.</param>
    public static TextureData Paint(Action<Page> painter, float high = Height)
    {
        using var page = new Page(high);
        painter(page);
        using var sheet = new Sheet((int)(Width * Fine), (int)(Width * Fine));
        sheet.Canvas.DrawBitmap(page.Board.Bitmap, 0, 0, SKSamplingOptions.Default);
        return sheet.ToTexture();
    }

    /// <summary>Fills the page with a place of game one.</summary>
    public void Show(Scene scene, float blur = 0)
    {
        // A blurred picture needs no detail.
        int part = blur > 0 ? 2 : 1;
        using var picture = Film.Shoot(scene, (int)Width / part, (int)Height / part);
        Show(picture, blur);
    }

    /// <summary>Fills the page with a picture.</summary>
    public void Show(SKBitmap picture, float blur = 0)
    {
        using var image = SKImage.FromBitmap(picture);
        using var paint = new SKPaint { ImageFilter = blur > 0 ? SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp) : null };
        Board.Canvas.DrawImage(image, new SKRect(0, 0, Width, Height), Smooth, paint);
    }

    /// <summary>Lays a picture under everything painted so far, out of focus and in shades of one colour.</summary>
    public void ShowBehind(SKBitmap picture, float blur, int color)
    {
        using var image = SKImage.FromBitmap(picture);
        using var focus = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp);
        using var shade = SKColorFilter.CreateBlendMode(new SKColor(0xFF000000 | (uint)color), SKBlendMode.Multiply);
        using var paint = new SKPaint { ImageFilter = focus, ColorFilter = shade, BlendMode = SKBlendMode.DstOver };
        Board.Canvas.DrawImage(image, new SKRect(0, 0, Width, Height), Smooth, paint);
    }

    /// <summary>Fills the page with a painted place.</summary>
    public void Show(Action<Board, Shape> view) => view(Board, Shape.Box(0, 0, Width, high));

    /// <summary>A figure of the games in front of what is painted.</summary>
    /// <param name="stretch">How much higher the page will be drawn than it is painted.</param>
    public void Figure(Sitting sitting, float x, float y, float width, float height, Look? look = null, float stretch = 1)
    {
        using var picture = Portraits.Shoot(
            sitting, (int)width, (int)(height * stretch), (look ?? StudioLooks.Portrait) with { HasSky = false, Bloom = 0 });
        using var image = SKImage.FromBitmap(picture);
        Board.Canvas.DrawImage(image, new SKRect(x, y, x + width, y + height), Smooth);
    }

    /// <summary>Darkens the page toward its edges.</summary>
    public void Vignette(float strength = 0.55f)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(Width / 2, high / 2), MathF.Max(Width, high) * 0.66f, [new SKColor(2, 4, 10, 0), new SKColor(2, 4, 10, 0), new SKColor(2, 4, 10, (byte)(255 * strength))], [0, 0.45f, 1], SKShaderTileMode.Clamp),
        };
        Board.Canvas.DrawRect(0, 0, Width, high, paint);
    }

    /// <summary>Takes the page's colours down to shades of one.</summary>
    public void Filter(int color)
    {
        using var paint = new SKPaint { Color = new SKColor(0xFF000000 | (uint)color), BlendMode = SKBlendMode.Multiply };
        Board.Canvas.DrawRect(0, 0, Width, high, paint);
    }

    /// <summary>Colour that fades from one line to another.</summary>
    public void Veil(int color, float fromX, float fromY, float from, float toX, float toY, float to)
    {
        SKColor At(float alpha) => new((byte)(color >> 16), (byte)(color >> 8), (byte)color, (byte)(255 * alpha));
        using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(new SKPoint(fromX, fromY), new SKPoint(toX, toY), [At(from), At(to)], SKShaderTileMode.Clamp) };
        Board.Canvas.DrawRect(0, 0, Width, high, paint);
    }

    /// <summary>The name of a place: a small line, a large one, and a mark before them.</summary>
    public void Headline(string small, string large, float x, float y, float width, float size)
    {
        var mark = Shape.Points(x, y, x + size * 0.16f, y, x + size * 0.02f, y + size * 1.62f, x - size * 0.14f, y + size * 1.62f);
        Board.Build(mark, Finishes.Marking(size * 0.03f) with { Rims = [new(size * 0.03f, Finishes.Night)] });
        Captions.Write(
            Board, small, TypeStyle.Bold.Italic.Spaced(0.12f), Finishes.Signal, x + size * 0.3f, y, width, size * 0.48f, left: true);
        Captions.Write(
            Board, large, TypeStyle.Black.Italic, capital => Finishes.Armour(capital).Banner(capital, Finishes.Orange), x + size * 0.14f,
            y + size * 0.48f, width, size * 1.24f, left: true);
    }

    /// <summary>Lines of text on a dark plate, with a heading.</summary>
    public void Story(string heading, string text, float x, float y, float width, float height)
    {
        Board.Build(Shape.Plate(x, y, width, height, 26, 8, 26, 8), Finishes.Panel(3));
        Board.Build(Shape.Points(x + 24, y - 5, x + width * 0.5f, y - 5, x + width * 0.5f - 16, y + 5, x + 24, y + 5), Finishes.Marking(1.4f));
        Captions.Write(Board, heading, TypeStyle.Black.Italic, Finishes.Signal, x + 22, y + 14, width - 44, 42, left: true);
        Captions.Paragraph(Board, text.Split('|'), TypeStyle.Regular, Quiet, x + 24, y + 67, width - 48, height - 86, left: true);
    }

    /// <summary>Letters that are read, not looked at.</summary>
    public static Finish Quiet(float capital) =>
        new() { Face = 0xF2F6F8, Rims = [new(capital * 0.1f, new Ramp((0, Ramp.Hex(0x06101A, 0.9f))))] };

    /// <summary>Bubbles that rise round something that came down into the water.</summary>
    public void Bubbles(float x, float y, float spread, int count, int seed)
    {
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            float up = random.NextSingle(), size = 1.5f + 9 * MathF.Pow(random.NextSingle(), 3);
            float bx = x + (random.NextSingle() - 0.5f) * spread * (0.4f + up), by = y - up * spread * 1.5f;
            var bubble = Shape.Disc(bx, by, size, 20);
            Board.Fill(bubble, 0xC8FFF4, 0.16f);
            Board.Fill(bubble - Shape.Disc(bx + size * 0.12f, by + size * 0.12f, size * 0.86f, 20), 0xF0FFFF, 0.75f);
            Board.Fill(Shape.Disc(bx - size * 0.35f, by - size * 0.35f, size * 0.2f, 8), 0xFFFFFF, 0.9f);
        }
    }
}
