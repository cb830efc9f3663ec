using System.Numerics;
using SkiaSharp;

namespace Tarvik.Content.Pictures;

/// <summary>
/// What a sprite is painted on: its own rectangle, measured in its pixels from the top left, but finer than them.
/// </summary>
public sealed class Board : IDisposable
{
    /// <summary>Samples along each side of a fine pixel.</summary>
    private const int Samples = 2;

    private static readonly Vector3 Light = Vector3.Normalize(new(-0.45f, -0.75f, 0.55f));

    private readonly SKBitmap bitmap;

    public float Width { get; }

    public float Height { get; }

    /// <summary>Fine pixels for each of the sprite's.</summary>
    public float Fine { get; }

    /// <summary>For everything that Skia does well: soft brushes, gradients, pictures. Measured like the sprite.</summary>
    public SKCanvas Canvas { get; }

    public SKBitmap Bitmap => bitmap;

    public Board(float width, float height, float fine)
    {
        Width = width;
        Height = height;
        Fine = fine;
        bitmap = new SKBitmap(
            new SKImageInfo((int)MathF.Round(width * fine), (int)MathF.Round(height * fine), SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        Canvas = new SKCanvas(bitmap);
        Canvas.Scale(fine);
    }

    public void Dispose()
    {
        Canvas.Dispose();
        bitmap.Dispose();
    }

    /// <summary>Paints a shape in one flat colour.</summary>
    public void Fill(Shape shape, int color, float alpha = 1) => Fill(shape, (_, _) => Ramp.Hex(color, alpha));

    /// <summary>Paints a shape, the colour depending on the place.</summary>
    public void Fill(Shape shape, Func<float, float, Vector4> color)
    {
        var (left, top, right, bottom) = shape.Bounds();
        Cover(shape, left, top, right, bottom, (field, i, x, y) => Soft(field.Inside[i]) * Vector4.One * Premultiply(color(x, y)));
    }

    /// <summary>A soft light around a shape, or only its shine if <paramref name="body"/> is 0.</summary>
    public void Shine(Shape shape, int color, float width, float strength = 1, float body = 1)
    {
        var (left, top, right, bottom) = shape.Bounds();
        var full = Ramp.Hex(color);
        Cover(shape, left - width, top - width, right + width, bottom + width, (field, i, _, _) =>
        {
            float d = field.Inside[i];
            float fall = Math.Clamp(1 + d / width, 0, 1);
            return full * (d > 0 ? MathF.Max(body, strength) : strength * fall * fall * (0.35f + 0.65f * fall));
        });
    }

    /// <summary>Builds a shape out of a material. Top and foot of the line set where its colours run from and to.</summary>
    public void Build(Shape shape, Finish finish, float? lineTop = null, float? lineFoot = null)
    {
        var (left, top, right, bottom) = shape.Bounds();
        float from = lineTop ?? top;
        float span = MathF.Max((lineFoot ?? bottom) - from, 1e-3f);
        float reach = finish.Reach;
        var deep = finish.Depth;
        bool hasSides = deep != Vector2.Zero;
        var whole = hasSides ? shape.Sweep(deep.X, deep.Y) : shape;
        (left, top, right, bottom) = whole.Bounds();
        if (finish.Rims.Length > 0 || finish.GlowWidth > 0 || hasSides)
        {
            Cover(
                whole, left - reach, top - reach, right + reach, bottom + reach,
                (field, i, x, y) => Around(finish, field.Inside[i], (y - from) / span));
        }
        (left, top, right, bottom) = shape.Bounds();
        Cover(shape, left, top, right, bottom, (field, i, x, y) => Metal(finish, field, i, x, (y - from) / span));
    }

    /// <summary>Everything around the face: sides, outlines, glow.</summary>
    private Vector4 Around(Finish finish, float inside, float height)
    {
        // What lies under the face's soft edge shows through it, so it has the colour of the surroundings.
        var under = finish.Depth != Vector2.Zero ? finish.Side.At(height)
            : finish.Rims.Length > 0 ? finish.Rims[0].Color.At(height)
            : finish.Glow;
        var color = Premultiply(under) * Soft(inside);
        float outer = 0;
        foreach (var rim in finish.Rims)
        {
            outer += rim.Width;
            color += Premultiply(rim.Color.At(height)) * Soft(inside + outer) * (1 - color.W);
        }
        if (finish.GlowWidth <= 0) return color;
        float fall = Math.Clamp(1 + (inside + outer) / finish.GlowWidth, 0, 1);
        return color + Premultiply(finish.Glow) * (fall * fall * (1 - color.W));
    }

    private Vector4 Metal(Finish finish, DistanceField field, int i, float x, float height)
    {
        float inside = field.Inside[i];
        float cover = Soft(inside);
        if (cover <= 0) return default;
        var face = finish.Face.At(height);
        if (finish.Sheen > 0)
        {
            float wave = x / 46 - height * 0.55f;
            float band = Math.Clamp(1 - MathF.Abs(wave - MathF.Round(wave)) * 5, 0, 1);
            face += new Vector4(1, 1, 1, 0) * (finish.Sheen * band * band * (3 - 2 * band));
        }
        if (finish.Edge != null && finish.Bevel > 0)
        {
            var slope = Vector3.Normalize(new(field.FacingX[i], field.FacingY[i], 0.8f));
            float lit = Math.Clamp(0.5f + 0.62f * Vector3.Dot(slope, Light), 0, 1);
            float onEdge = Math.Clamp((finish.Bevel - inside) * Fine + 0.5f, 0, 1);
            face = Vector4.Lerp(face, finish.Edge.At(lit), onEdge);
        }
        return Premultiply(Vector4.Clamp(face, Vector4.Zero, Vector4.One)) * cover;
    }

    /// <summary>Coverage of a sample by its distance from the edge.</summary>
    private float Soft(float inside) => Math.Clamp(inside * Fine * Samples * 0.75f + 0.5f, 0, 1);

    private static Vector4 Premultiply(Vector4 c) => new(c.X * c.W, c.Y * c.W, c.Z * c.W, c.W);

    /// <summary>Lays premultiplied colours over the board, computed from the distance to a shape.</summary>
    private void Cover(Shape shape, float left, float top, float right, float bottom, Func<DistanceField, int, float, float, Vector4> color)
    {
        int x0 = Math.Max(0, (int)MathF.Floor(left * Fine) - 1), y0 = Math.Max(0, (int)MathF.Floor(top * Fine) - 1);
        int x1 = Math.Min(bitmap.Width, (int)MathF.Ceiling(right * Fine) + 1),
            y1 = Math.Min(bitmap.Height, (int)MathF.Ceiling(bottom * Fine) + 1);
        if (x1 <= x0 || y1 <= y0) return;
        int width = x1 - x0, height = y1 - y0;
        float density = Fine * Samples;
        var field = new DistanceField(shape, x0 / Fine, y0 / Fine, width * Samples, height * Samples, density);
        for (int y = 0; y < height; y++)
        {
            var row = Row(y0 + y);
            for (int x = 0; x < width; x++)
            {
                var sum = Vector4.Zero;
                for (int sy = 0; sy < Samples; sy++)
                {
                    for (int sx = 0; sx < Samples; sx++)
                    {
                        int fx = x * Samples + sx, fy = y * Samples + sy;
                        sum += color(field, fy * field.Width + fx, x0 / Fine + (fx + 0.5f) / density, y0 / Fine + (fy + 0.5f) / density);
                    }
                }
                if (sum.W > 0) Over(row.Slice((x0 + x) * 4, 4), sum / (Samples * Samples));
            }
        }
        bitmap.NotifyPixelsChanged();
    }

    /// <summary>Colours every fine pixel of the board by a rule that gets its place and returns straight colour.</summary>
    public void Each(Func<float, float, Vector4> color)
    {
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = Row(y);
            for (int x = 0; x < bitmap.Width; x++)
            {
                var c = Premultiply(Vector4.Clamp(color((x + 0.5f) / Fine, (y + 0.5f) / Fine), Vector4.Zero, Vector4.One));
                if (c.W > 0) Over(row.Slice(x * 4, 4), c);
            }
        }
        bitmap.NotifyPixelsChanged();
    }

    private Span<byte> Row(int y) => bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, bitmap.Width * 4);

    private static void Over(Span<byte> pixel, Vector4 color)
    {
        float keep = 1 - color.W;
        pixel[0] = (byte)MathF.Min(color.X * 255 + pixel[0] * keep + 0.5f, 255);
        pixel[1] = (byte)MathF.Min(color.Y * 255 + pixel[1] * keep + 0.5f, 255);
        pixel[2] = (byte)MathF.Min(color.Z * 255 + pixel[2] * keep + 0.5f, 255);
        pixel[3] = (byte)MathF.Min(color.W * 255 + pixel[3] * keep + 0.5f, 255);
    }
}
