using SkiaSharp;
using Tarvik.Content.Pictures;

namespace Tarvik.Content.Game2.Screens;

/// <summary>Pictures that were shot in the game's own levels.</summary>
internal static class Stills
{
    /// <summary>Of the stages in the order of the campaign, and of the homecoming.</summary>
    public static readonly string[] Stages = ["level1", "level0A", "level2", "level0B", "level3", "level0C", "level4", "level0D", "level5", "epilog3"];

    public static string FileOf(string name) => name + ".webp";

    public static SKBitmap Open(string name)
    {
        using var source = Resources.Open(FileOf(name));
        return SKBitmap.Decode(source);
    }

    /// <summary>A stage's icon: who waits there, in a frame.</summary>
    public static void Icon(Board board, int stage)
    {
        Shape inside = default!;
        ScoreArt.Framed(board, (_, frame) => inside = frame);
        Mood.Turn(board.Bitmap);
        var (x, y, part) = Views[stage];
        using var still = Open(Stages[stage]);
        float high = still.Height * part, wide = high * board.Width / board.Height;
        var from = SKRect.Create(still.Width * x - wide / 2, still.Height * y - high / 2, wide, high);
        using var image = SKImage.FromBitmap(still);
        using var window = inside.ToPath();
        using var under = new SKPaint { BlendMode = SKBlendMode.DstOver };
        board.Canvas.Save();
        board.Canvas.ClipPath(window, antialias: true);
        board.Canvas.DrawImage(
            image, from, new SKRect(0, 0, board.Width, board.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            under);
        board.Canvas.Restore();
    }

    /// <summary>Where the enemy stands in each picture: its middle, and how much of the height is shown.</summary>
    private static readonly (float X, float Y, float Part)[] Views =
    [
        (.58f, .36f, .70f), (.62f, .38f, .74f), (.50f, .42f, .80f), (.46f, .33f, .62f), (.50f, .40f, .80f),
        (.52f, .33f, .62f), (.52f, .38f, .72f), (.50f, .36f, .66f), (.46f, .42f, .80f), (.64f, .42f, .80f),
    ];
}
