using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>How a model poses for its picture.</summary>
/// <param name="Name">The model's name in the games.</param>
/// <param name="Turn">Degrees around it: 0 sees its front, 90 its left side.</param>
/// <param name="Height">Degrees from above.</param>
/// <param name="Parts">The picture closes in on these parts and what hangs on them; on all if empty.</param>
public readonly record struct Sitting(string Name, float Turn = -28, float Height = 6, string[]? Parts = null)
{
    /// <summary>Empty space around the figure: below 1 it reaches over the picture's edge.</summary>
    public float Margin { get; init; } = 1.04f;

    public Pose? Pose { get; init; }

    /// <summary>Degrees that a figure made for flight is set upright by.</summary>
    public float Upright { get; init; }
}

/// <summary>Pictures of the games' own models.</summary>
public static class Portraits
{
    /// <summary>Small heads get no shine round them: it would fill their whole place.</summary>
    private static readonly Look Close = StudioLooks.Portrait with { Bloom = 0, Sun = Vector3.Normalize(new(-0.35f, 0.45f, 1)), SunColor = new(2.3f, 2.0f, 1.7f), AmbientUp = new(0.4f, 0.46f, 0.6f), AmbientDown = new(0.3f, 0.26f, 0.28f) };

    /// <summary>Paints a model into a part of the board.</summary>
    public static void Paint(Board board, Sitting sitting, float x, float y, float width, float height, float rim = 0, Look? look = null)
    {
        using var picture = Shoot(
            sitting, (int)MathF.Round(width * board.Fine), (int)MathF.Round(height * board.Fine),
            look ?? (sitting.Parts == null ? StudioLooks.Portrait : Close));
        Place(board, picture, x, y, width, height, rim);
    }

    /// <summary>A head in a small window of its own.</summary>
    public static void Window(Board board, Sitting sitting, int color)
    {
        float w = board.Width, h = board.Height, edge = MathF.Min(w, h) * 0.045f, cut = MathF.Min(w, h) * 0.2f;
        var plate = Shape.Plate(edge * 1.5f, edge * 1.5f, w - 3 * edge, h - 3 * edge, cut, cut * 0.4f, cut, cut * 0.4f);
        var deep = Ramp.Hex(color) * new Vector4(0.16f, 0.16f, 0.2f, 1);
        board.Fill(plate.Grow(edge * 1.2f), Finishes.Night);
        board.Fill(plate, (_, y) => Vector4.Lerp(Ramp.Hex(color) * new Vector4(0.62f, 0.62f, 0.68f, 1), deep, y / h));
        using (var inside = new Board(w, h, board.Fine))
        {
            Paint(inside, sitting, 0, 0, w, h);
            board.Canvas.Save();
            using var window = plate.ToPath();
            board.Canvas.ClipPath(window, antialias: true);
            Place(board, inside.Bitmap, 0, 0, w, h, 0);
            board.Canvas.Restore();
        }
        board.Build(plate.Grow(edge * 0.4f) - plate.Grow(-edge), Finishes.Plate(edge * 0.5f) with { Rims = [] });
    }

    /// <summary>Where some of the model's parts are in that picture, from 0 to 1.</summary>
    public static Vector2[] Find(Sitting sitting, float aspect, string[] parts)
    {
        var model = ModelShelf.Find(sitting.Name);
        var place = Matrix4x4.CreateRotationX(-sitting.Upright * MathF.PI / 180);
        var camera = StudioCamera.Around(
            [new StudioFigure(model, place, sitting.Pose)], sitting.Turn, sitting.Height, aspect, margin: sitting.Margin);
        return Array.ConvertAll(parts, part =>
        {
            var alone = model with { Nodes = Array.ConvertAll(model.Nodes, n => n.Name == part ? n : n with { Mesh = null }) };
            var corners = new StudioFigure(alone, place, sitting.Pose).Corners().ToArray();
            return camera.Project((corners.Aggregate(Vector3.Min) + corners.Aggregate(Vector3.Max)) / 2, aspect);
        });
    }

    /// <summary>The model alone, transparent round it.</summary>
    public static SKBitmap Shoot(Sitting sitting, int width, int height, Look look)
    {
        var model = ModelShelf.Find(sitting.Name);
        var place = Matrix4x4.CreateRotationX(-sitting.Upright * MathF.PI / 180);
        var figure = new StudioFigure(model, place, sitting.Pose) { ShowsGlow = sitting.Parts == null };
        var seen = sitting.Parts is { Length: > 0 } parts ? new StudioFigure(Only(model, parts), place, sitting.Pose) : figure;
        var camera = StudioCamera.Around([seen], sitting.Turn, sitting.Height, width / (float)height, margin: sitting.Margin);
        var texture = Studio.Render([figure], camera, look, width, height, width * height < 40000 ? 3 : 2);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var picture = new SKBitmap(info);
        texture.Rgba.CopyTo(picture.GetPixelSpan());
        return picture;
    }

    /// <summary>Lays a picture on the board, with a dark line round it if it is small.</summary>
    public static void Place(Board board, SKBitmap picture, float x, float y, float width, float height, float rim)
    {
        var area = new SKRect(x, y, x + width, y + height);
        if (rim > 0)
        {
            using var dark = SKColorFilter.CreateBlendMode(new SKColor(0xFF000000 | Finishes.Night), SKBlendMode.SrcIn);
            using var wide = SKImageFilter.CreateDilate(rim, rim);
            using var outline = new SKPaint { ImageFilter = SKImageFilter.CreateColorFilter(dark, wide) };
            board.Canvas.DrawBitmap(picture, area, new SKSamplingOptions(SKFilterMode.Linear), outline);
        }
        board.Canvas.DrawBitmap(picture, area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>The model with the meshes of some parts and of everything that hangs on them.</summary>
    private static ModelData Only(ModelData model, string[] parts)
    {
        var kept = new bool[model.Nodes.Length];
        var nodes = new NodeData[kept.Length];
        for (int i = 0; i < kept.Length; i++)
        {
            var node = model.Nodes[i];
            kept[i] = parts.Contains(node.Name, StringComparer.OrdinalIgnoreCase) || node.Parent >= 0 && kept[node.Parent];
            nodes[i] = kept[i] ? node : node with { Mesh = null };
        }
        return kept.Contains(true) ? model with { Nodes = nodes } : model;
    }
}
