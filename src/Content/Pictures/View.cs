/*
 * Paints a view of space inside a frame: clouds, then 60 stars, then the planet over them. The
 * planet's seed drives both clouds and stars, so the same planet and board give the same sky.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Places that no level has a room for.</summary>
public static class View
{
    /// <summary>The road between the worlds: stars and the planet ahead.</summary>
    public static void Space(Board board, Shape frame, Planet planet)
    {
        float w = board.Width, h = board.Height;
        var random = new Random((int)(planet.Seed * 10));
        board.Fill(frame, (x, y) =>
        {
            float cloud = Turbulence.Layers(new Vector3(x / w * 4, y / w * 4, planet.Seed), 5);
            var dark = Ramp.Hex(0x050814);
            return Vector4.Lerp(dark, Ramp.Hex(planet.Air) * 0.6f, Math.Clamp((cloud - 0.42f) * 1.8f, 0, 0.6f)) with { W = 1 };
        });
        // Each star draws four random numbers in a fixed order; one more or less would move the
        // stars after it. The fourth power keeps most of them small.
        for (int i = 0; i < 60; i++)
        {
            float x = random.NextSingle() * w, y = random.NextSingle() * h, size = 0.25f + 0.7f * MathF.Pow(random.NextSingle(), 4);
            board.Fill(Shape.Disc(x, y, size, 6) & frame, 0xFFFFFF, 0.4f + 0.6f * random.NextSingle());
        }
        // The planet gets its own board, so the clip can cut the finished picture to the frame.
        using var world = new Board(w, h, board.Fine);
        planet.Paint(world, w * 0.62f, h * 0.56f, h * (planet.Ring != 0 ? 0.27f : 0.36f));
        board.Canvas.Save();
        using var window = frame.ToPath();
        board.Canvas.ClipPath(window, antialias: true);
        Portraits.Place(board, world.Bitmap, 0, 0, w, h, 0);
        board.Canvas.Restore();
    }
}
