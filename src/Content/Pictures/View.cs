using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Pictures;

/// <summary>The places of the games as small views, in the light that they have in play.</summary>
public static class View
{
    private delegate float Ridge(float x, int layer);

    public static void City(Board board, Shape frame) => Land(board, frame, StudioLight.City, 5, (x, layer) =>
    {
        float block = MathF.Floor(x * (3 + layer * 1.6f) + layer * 7.3f);
        return 0.62f - 0.1f * layer - 0.28f * Turbulence.Smooth(block * 1.7f + 0.5f, layer * 3.1f, 2);
    }, 0x2E2638, 0xFFC888);

    public static void Forest(Board board, Shape frame) => Land(board, frame, StudioLight.Forest, 5, (x, layer) =>
    {
        float crowns = MathF.Abs(MathF.Sin(x * (9 + 3 * layer) + layer * 2)) * 0.08f + 0.2f * Turbulence.Smooth(x * (3 + layer), layer * 5, 1);
        return 0.7f - 0.06f * layer - crowns + 0.13f * layer * layer * 0.16f;
    }, 0x25401E, 0);

    public static void Sanctuary(Board board, Shape frame) => Land(board, frame, StudioLight.Desert, 4, (x, layer) =>
    {
        float column = x * (4 + 2 * layer) + layer * 1.7f;
        float edge = MathF.Abs(column - MathF.Round(column));
        return edge < 0.2f ? 0.24f + 0.1f * Turbulence.Smooth(MathF.Round(column) * 3.3f, layer, 5) - 0.05f * layer : 0.74f - 0.03f * layer;
    }, 0x5A4634, 0);

    public static void Canyon(Board board, Shape frame) => Land(board, frame, StudioLight.Canyon, 5, (x, layer) =>
    {
        float mesa = Turbulence.Layers(new Vector3(x * (2.2f + layer * 0.7f) + layer * 9, 3, 1), 3);
        float steps = MathF.Round(Math.Clamp((mesa - 0.3f) * 2.4f, 0, 1) * 4) / 4 + 0.06f * mesa;
        return 0.84f - 0.1f * layer + 0.1f * layer * MathF.Min(1, 2 - 3 * MathF.Abs(x - 0.5f)) - steps * (0.34f + 0.05f * layer);
    }, 0x7A3420, 0);

    public static void Snow(Board board, Shape frame) => Land(board, frame, StudioLight.Snow, 5, (x, layer) =>
    {
        float peaks = 1 - MathF.Abs(Turbulence.Layers(new Vector3(x * (2.4f + layer) + layer * 4, 8, 2), 4) * 2 - 1);
        float firs = layer > 2 ? MathF.Abs(x * 22 * (5 - layer) - MathF.Round(x * 22 * (5 - layer))) * 0.2f : 0;
        return 0.92f - 0.48f * peaks * (1 - 0.16f * layer) + firs * 0.6f - 0.02f * layer;
    }, 0x6E86AC, 0);

    public static void Desert(Board board, Shape frame) => Land(board, frame, StudioLight.Desert, 5, (x, layer) =>
    {
        float dunes = 0.5f + 0.5f * MathF.Sin(x * (3 + 2 * layer) + layer * 2.1f + Turbulence.Smooth(x * 4, layer, 0) * 2);
        float tower = layer == 1 && MathF.Abs(x - 0.66f) < 0.05f ? 0.3f : layer == 1 && MathF.Abs(x - 0.66f) < 0.11f ? 0.16f : 0;
        return 0.66f + 0.06f * layer - 0.09f * dunes - tower;
    }, 0xA06A38, 0);

    public static void Lava(Board board, Shape frame)
    {
        Land(board, frame, StudioLight.Lava, 5, (x, layer) =>
        {
            float cone = MathF.Max(0, 1 - MathF.Abs(x - 0.3f - 0.17f * layer) * (3.4f - 0.3f * layer));
            return 0.8f - MathF.Min(cone, 0.82f) * 0.5f - 0.16f * Turbulence.Layers(new Vector3(x * 6 + layer * 5, 2, 7), 3);
        }, 0x1E1416, 0xFF5A18);
        board.Fill(frame & Shape.Box(0, board.Height * 0.8f, board.Width, board.Height), (x, y) =>
        {
            float flow = 1 - MathF.Abs(Turbulence.Layers(new Vector3(x * 0.05f, y * 0.16f, 3), 3) * 2 - 1) * 3;
            return Vector4.Lerp(Ramp.Hex(0xF04A10), Ramp.Hex(0xFFE080), Math.Clamp(flow, 0, 1)) with { W = Math.Clamp(flow * 1.6f, 0, 1) };
        });
    }

    public static void Sea(Board board, Shape frame)
    {
        Land(board, frame, StudioLight.Sea, 5, (x, layer) =>
        {
            float rock = Turbulence.Layers(new Vector3(x * (2.5f + layer) + layer * 6, 5, 9), 3);
            float weed = layer > 2 && Turbulence.Smooth(x * 34, layer, 4) > 0.62f ? 0.2f * Turbulence.Smooth(x * 11, 2, 4) : 0;
            return 0.95f - 0.42f * rock - weed + 0.02f * layer;
        }, 0x1E5A5C, 0);
        float w = board.Width, h = board.Height;
        for (int i = 0; i < 5; i++)
        {
            float x = w * (0.12f + 0.19f * i);
            var shaft = Shape.Points(x, 0, x + w * 0.05f, 0, x + w * 0.2f, h * 0.85f, x + w * 0.07f, h * 0.85f) & frame;
            board.Fill(shaft, (_, y) => Ramp.Hex(0xC8FFF4, 0.2f * (1 - y / (h * 0.85f))));
        }
    }

    public static void Castle(Board board, Shape frame) => Land(board, frame, StudioLight.Lava with { Horizon = new(0.3f, 0.1f, 0.5f), Glow = new(0.5f, 0.2f, 1.1f), Middle = new(0.06f, 0.03f, 0.16f) }, 4, (x, layer) =>
    {
        float spire = x * (3 + layer) + layer * 0.4f;
        float edge = MathF.Abs(spire - MathF.Round(spire));
        float height = 0.3f + 0.45f * Turbulence.Smooth(MathF.Round(spire) * 2.7f + layer, layer, 8);
        return 0.85f - 0.04f * layer - MathF.Max(0, height * (1 - edge * 3.6f)) * (1 - 0.1f * layer);
    }, 0x1E1432, 0x8CFFE8);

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
        for (int i = 0; i < 60; i++)
        {
            float x = random.NextSingle() * w, y = random.NextSingle() * h, size = 0.25f + 0.7f * MathF.Pow(random.NextSingle(), 4);
            board.Fill(Shape.Disc(x, y, size, 6) & frame, 0xFFFFFF, 0.4f + 0.6f * random.NextSingle());
        }
        using var world = new Board(w, h, board.Fine);
        planet.Paint(world, w * 0.62f, h * 0.56f, h * (planet.Ring != 0 ? 0.27f : 0.36f));
        board.Canvas.Save();
        using var window = frame.ToPath();
        board.Canvas.ClipPath(window, antialias: true);
        Portraits.Place(board, world.Bitmap, 0, 0, w, h, 0);
        board.Canvas.Restore();
    }

    /// <summary>Ridges behind each other, each nearer one darker and clearer, under the place's own sky.</summary>
    /// <param name="ridge">Where the crest of a layer runs: 0 at the top, 1 at the foot.</param>
    /// <param name="lamps">Colour of lit windows or sparks; none if 0.</param>
    private static void Land(Board board, Shape frame, StudioLight light, int layers, Ridge ridge, int near, int lamps)
    {
        float w = board.Width, h = board.Height, aspect = w / h;
        var ground = Ramp.Hex(near);
        board.Fill(frame, (px, py) =>
        {
            float x = px / w, y = py / h;
            var way = Vector3.Normalize(new((x - 0.5f) * aspect * 0.8f, 0.52f - y * 0.8f, 1));
            var sky = Seen(light.Sky(way));
            var color = sky;
            for (int i = layers - 1; i >= 0; i--)
            {
                float crest = ridge(x, i);
                if (y < crest) continue;
                float depth = (i + 1f) / layers;
                var haze = Seen(light.Sky(Vector3.Normalize(new((x - 0.5f) * aspect * 0.8f, 0.03f, 1))));
                float lit = 1 - Math.Clamp((y - crest) * 2.4f, 0, 0.45f) + (y - crest < 0.012f ? 0.35f : 0);
                color = Vector4.Lerp(haze, ground * lit * 1.25f, 0.18f + 0.78f * depth * depth);
                if (lamps != 0)
                {
                    float cellX = px * (0.42f + 0.1f * (layers - i)), cellY = py * (0.42f + 0.1f * (layers - i));
                    bool pane = cellX - MathF.Floor(cellX) < 0.6f && cellY - MathF.Floor(cellY) < 0.6f;
                    if (pane && y - crest > 0.03f && Turbulence.Smooth(MathF.Floor(cellX) * 1.9f + 0.5f, MathF.Floor(cellY) * 2.3f + 0.5f, i) > 0.66f)
                        color = Vector4.Lerp(color, Ramp.Hex(lamps), 0.35f + 0.5f * depth);
                }
                break;
            }
            return Vector4.Clamp(color, Vector4.Zero, Vector4.One) with { W = 1 };
        });
    }

    /// <summary>From light to what a picture shows.</summary>
    private static Vector4 Seen(Vector3 light)
    {
        static float Tone(float c) => MathF.Pow(1 - MathF.Exp(-c * 1.5f), 1 / 2.2f);
        return new(Tone(light.X), Tone(light.Y), Tone(light.Z), 1);
    }
}
