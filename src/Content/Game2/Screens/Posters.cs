using SkiaSharp;
using Tarvik.Content.Game2.Space;
using Tarvik.Content.Pictures;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Content.Pictures.Pages;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Screens;

/// <summary>
/// Stage cards and story pages are film posters of three sizes: an enemy as high as the sky, fading into the air of its world and
/// lit only by its own fire; the world's landmark at a third of that; and one small thing in jade that is on our side.
/// </summary>
internal static class Posters
{
    /// <summary>The five on the way, as they stand over the city.</summary>
    private static readonly World[] Worlds =
    [
        new(Planet.Ice, CaptiveWorld.Ice, 176, 176, 74),
        new(Planet.Desert with { Ring = 0 }, CaptiveWorld.Desert, 366, 130, 44),
        new(Planet.Lava, CaptiveWorld.Lava, 690, 134, 34),
        new(Planet.Alien with { Ring = 0 }, CaptiveWorld.Alien, 812, 172, 24),
        new(Planet.Ice, CaptiveWorld.Ice, 896, 216, 16),
    ];

    /// <summary>The same between the roofs of a street.</summary>
    private static readonly World[] OverTheStreet =
    [
        Worlds[0] with { X = 452, Y = 190, Radius = 62 },
        Worlds[1] with { X = 590, Y = 150, Radius = 36 },
        Worlds[2] with { X = 606, Y = 262, Radius = 25 },
        Worlds[3] with { X = 520, Y = 320, Radius = 18 },
        Worlds[4] with { X = 560, Y = 396, Radius = 12 },
    ];

    private readonly record struct World(Planet Planet, CaptiveWorld Captor, float X, float Y, float Radius);

    /// <param name="film">The place with its figures, shot for this picture: its lower left is quiet.</param>
    public static TextureData Card(SKBitmap film, string number, string name, string line) => Page.Paint(page =>
    {
        page.Show(film);
        page.Vignette(.5f);
        page.Veil(0x05040F, 0, Page.Height, .86f, 400, 250, 0);
        var board = page.Board;
        const float x = 66, foot = 556;
        OpenCases.Paint(board, x + 52, foot - 150, 50, 16, 24);
        Captions.Write(board, number, TypeStyle.Bold.Italic.Spaced(.14f), SecondLogo.Gold, x + 122, foot - 182, 420, 34, left: true);
        Captions.Write(board, name, TypeStyle.Black.Italic, SecondLogo.Title, x, foot - 138, 470, 92, left: true);
        Captions.Write(board, line, TypeStyle.Regular, Page.Quiet, x + 4, foot - 24, 540, 29, left: true);
    });

    /// <summary>The words come over it by themselves, in the lowest third; the screen cuts off a tenth above and below.</summary>
    public static TextureData Story(SKBitmap film) => Story(film, null);

    /// <summary>The five worlds on the way stand in the sky, one behind the other.</summary>
    /// <param name="isCaptive">Each wears its chain.</param>
    public static TextureData StoryUnderWorlds(SKBitmap film, bool isCaptive) => Story(film, page => Hang(page, Worlds, isCaptive, 1));

    /// <param name="stretch">How much higher the page will be drawn than it is painted.</param>
    private static void Hang(Page page, ReadOnlySpan<World> worlds, bool isCaptive, float stretch)
    {
        using var sky = new Board(Page.Width, Page.Height, page.Board.Fine);
        foreach (var (planet, captor, x, y, radius) in worlds)
        {
            if (isCaptive) ChainedWorlds.Paint(sky, planet, captor, x, y, radius * .8f);
            else planet.Paint(sky, x, y, radius);
        }
        // Air lies before them: what is dark on them is as bright as the sky.
        using var air = new SKPaint { BlendMode = SKBlendMode.Screen, Color = SKColors.White.WithAlpha(200) };
        using var image = SKImage.FromBitmap(sky.Bitmap);
        page.Board.Canvas.DrawImage(
            image, new SKRect(0, 0, Page.Width, Page.Height / stretch), new SKSamplingOptions(SKFilterMode.Linear), air);
    }

    private static TextureData Story(SKBitmap film, Action<Page>? sky) => Page.Paint(page =>
    {
        page.Show(film);
        sky?.Invoke(page);
        page.Vignette(.55f);
        page.Veil(0x05040F, 0, 400, 0, 0, 500, .66f);
    });

    /// <summary>As high as it is wide: the screen runs over it from the ground to the stars, and draws it 1.28 times as high.</summary>
    public static TextureData Tall(SKBitmap film) => Page.Paint(
        page =>
        {
            using var image = SKImage.FromBitmap(film);
            page.Board.Canvas.DrawImage(image, new SKRect(0, 0, Page.Width, Page.Width), new SKSamplingOptions(SKCubicResampler.Mitchell));
            Hang(page, OverTheStreet, isCaptive: false, 1.28f);
            page.Vignette(.55f);
        },
        Page.Width);

    public static TextureData Words(string text) => Page.Paint(page =>
        Captions.Paragraph(page.Board, text.Split('|'), TypeStyle.Bold.Italic, Page.Quiet, 70, 436, 884, 96));
}
