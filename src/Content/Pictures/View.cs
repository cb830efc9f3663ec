using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Pictures;

/// <summary>The places of the games as small views, in the light that they have in play.</summary>
public static class View
{
    private delegate float Ridge(float x, int layer);

    public static void City(Board board, Shape frame) => Land(board, frame, StudioLight.City, 5, (x, layer) =>
    {
        // Towers far away; nearer ones only beside the street.
        float shift = layer * 0.37f, block = MathF.Floor(x * (11 - layer) + shift);
        float side = MathF.Abs((block + 0.5f - shift) / (11 - layer) - 0.5f) * 2;
        float height = 0.18f + 0.34f * Turbulence.Smooth(block * 1.7f + 0.5f, layer * 3.1f, 2);
        return layer == 0 ? 0.86f - height : 1.02f - (height + 0.24f) * Math.Clamp((side - 0.2f * (layer - 1)) * 2.4f, 0, 1) - 0.06f;
    }, 0x2C2436, 0xFFC888);

    public static void Forest(Board board, Shape frame)
    {
        float w = board.Width, h = board.Height;
        Land(board, frame, StudioLight.Forest, 4, (x, layer) => 0.86f + 0.03f * layer - 0.14f * Turbulence.Layers(new Vector3(x * (5 + 2 * layer), layer * 5, 1), 3) - 0.05f, 0x3A5222, 0);
        for (int layer = 0; layer < 3; layer++)
        {
            float depth = (layer + 1) / 3f;
            var bark = Vector4.Lerp(Ramp.Hex(0xB8D0B0), Ramp.Hex(0x33261A), 0.25f + 0.75f * depth);
            for (int i = 0; i < 6 - layer; i++)
            {
                float x = w * ((i + 0.3f + 0.5f * Turbulence.Smooth(i * 3.3f, layer * 2.7f, 4)) / (5.4f - layer)), wide = w * (0.014f + 0.024f * layer);
                if (layer == 2 && MathF.Abs(x / w - 0.5f) < 0.24f) continue;
                var trunk = Shape.Points(x - wide, 0, x + wide, 0, x + wide * 1.25f, h * 0.75f, x + wide * 2, h, x - wide * 2, h, x - wide * 1.25f, h * 0.75f) & frame;
                board.Fill(trunk, (px, _) => (bark * (1.25f - 0.7f * Math.Clamp((px - x) / wide * 0.5f + 0.5f, 0, 1))) with { W = 1 });
            }
            float seed = layer * 3.7f;
            board.Fill(frame & Shape.Box(0, 0, w, h * 0.62f), (px, py) =>
            {
                float hang = 0.16f + 0.2f * MathF.Abs(px / w - 0.5f) * 2 - 0.05f * layer;
                float leaves = Turbulence.Billows(new Vector3(px / w * 9, py / w * 9, seed), 4);
                float cover = Math.Clamp((hang + (leaves - 0.5f) * 0.3f - py / h) * 16, 0, 1);
                var leaf = Vector4.Lerp(Ramp.Hex(0x2E4A1A), Ramp.Hex(0xB4CE5A), Math.Clamp(leaves * 1.3f - 0.2f, 0, 1));
                return Vector4.Lerp(Ramp.Hex(0xCFE6C0), leaf, 0.35f + 0.65f * depth) with { W = cover };
            });
        }
        Shafts(board, frame, 0xFFF4C0, 0.34f);
    }

    public static void Sanctuary(Board board, Shape frame)
    {
        float w = board.Width, h = board.Height;
        board.Fill(frame, (x, y) => Vector4.Lerp(Ramp.Hex(0xFFE8B8), Ramp.Hex(0x7A4A34), Math.Clamp(new Vector2((x / w - 0.5f) * 1.3f, y / h - 0.42f).Length() * 1.9f, 0, 1)));
        for (int i = 0; i < 5; i++)
        {
            // Gates behind each other, the nearest cut off by the frame.
            float far = MathF.Pow(1.62f, i), half = w * 0.085f * far, top = h * (0.42f - 0.075f * far), thick = w * 0.03f * far, foot = h * (0.42f + 0.105f * far);
            var stone = Vector4.Lerp(Ramp.Hex(0xD8A468), Ramp.Hex(0x180E10), 0.1f + 0.21f * i);
            var gate = (Shape.Box(w / 2 - half - thick, top, thick, foot - top) + Shape.Box(w / 2 + half, top, thick, foot - top)
                + Shape.Points(w / 2 - half - thick * 1.6f, top - thick * 0.9f, w / 2 + half + thick * 1.6f, top - thick * 0.9f, w / 2 + half + thick * 1.2f, top + thick * 0.3f, w / 2 - half - thick * 1.2f, top + thick * 0.3f)
                + Shape.Points(w / 2 - thick, top - thick * 1.9f, w / 2 + thick, top - thick * 1.9f, w / 2 + thick * 0.5f, top, w / 2 - thick * 0.5f, top)) & frame;
            board.Build(gate, new Finish { Face = new Ramp((0, (stone * 1.2f) with { W = 1 }), (1, (stone * 0.7f) with { W = 1 })), Edge = new Ramp((0, (stone * 0.4f) with { W = 1 }), (1, Vector4.Lerp(stone, Vector4.One, 0.6f))), Bevel = 0.35f * far });
        }
        Shafts(board, frame, 0xFFE8B0, 0.3f);
    }

    public static void Canyon(Board board, Shape frame) => Land(board, frame, StudioLight.Canyon, 5, (x, layer) =>
    {
        float mesa = Turbulence.Layers(new Vector3(x * (2.2f + layer * 0.7f) + layer * 9, 3, 1), 3);
        float steps = MathF.Round(Math.Clamp((mesa - 0.3f) * 2.4f, 0, 1) * 4) / 4 + 0.06f * mesa;
        return 0.84f - 0.1f * layer + 0.1f * layer * MathF.Min(1, 2 - 3 * MathF.Abs(x - 0.5f)) - steps * (0.34f + 0.05f * layer);
    }, 0x7A3420, 0);

    public static void Snow(Board board, Shape frame) => Land(board, frame, StudioLight.Snow, 5, (x, layer) =>
    {
        float peaks = 1 - MathF.Abs(Turbulence.Layers(new Vector3(x * (2.4f + layer) + layer * 4, 8, 2), 4) * 2 - 1);
        if (layer < 3) return 0.94f - 0.5f * peaks * (1 - 0.2f * layer);
        // Firs in front: steps that get wider towards the foot.
        float tree = x * (13 - 2 * layer) + layer * 0.37f, from = MathF.Abs(tree - MathF.Round(tree)) * 2;
        float tall = 0.2f + 0.2f * Turbulence.Smooth(MathF.Round(tree) * 3.1f, layer, 6);
        return 0.9f + 0.02f * layer - tall * MathF.Max(0, 1 - from * 1.5f - 0.1f * (from * 9 - MathF.Floor(from * 9)));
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
        }, 0x1E1416, 0);
        float fine = MathF.Min(1, 130 / board.Height);
        board.Fill(frame & Shape.Box(0, board.Height * 0.8f, board.Width, board.Height), (x, y) =>
        {
            float flow = 1 - MathF.Abs(Turbulence.Layers(new Vector3(x * 0.05f * fine, y * 0.16f * fine, 3), 3) * 2 - 1) * 3;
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
        Shafts(board, frame, 0xC8FFF4, 0.24f);
        var random = new Random(3);
        for (int i = 0; i < 9; i++) board.Fill((Shape.Disc(w * random.NextSingle(), h * (0.2f + 0.6f * random.NextSingle()), 0.6f + 1.2f * random.NextSingle(), 12) & frame), 0xE8FFFF, 0.5f);
    }

    /// <summary>Light that falls slanting through leaves, water or a roof.</summary>
    private static void Shafts(Board board, Shape frame, int color, float strength)
    {
        float w = board.Width, h = board.Height;
        for (int i = 0; i < 5; i++)
        {
            float x = w * (0.1f + 0.17f * i);
            var shaft = Shape.Points(x, 0, x + w * (0.03f + 0.02f * (i % 3)), 0, x + w * 0.24f, h * 0.9f, x + w * 0.09f, h * 0.9f) & frame;
            board.Fill(shaft, (_, y) => Ramp.Hex(color, strength * Math.Clamp(1 - y / (h * 0.9f), 0, 1)));
        }
    }

    public static void Castle(Board board, Shape frame) => Land(board, frame, StudioLight.Lava with { Horizon = new(0.3f, 0.1f, 0.5f), Glow = new(0.5f, 0.2f, 1.1f), Middle = new(0.06f, 0.03f, 0.16f) }, 4, (x, layer) =>
    {
        // Horns of a fortress that lean towards its middle.
        float middle = MathF.Max(0, 1 - MathF.Abs(x - 0.5f) * (1.5f + 0.3f * layer));
        float horn = (x + 0.06f * MathF.Sign(x - 0.5f)) * (5 + 2 * layer) + layer * 0.3f, edge = MathF.Abs(horn - MathF.Round(horn));
        float tall = (0.16f + 0.5f * middle * middle) * (0.7f + 0.5f * Turbulence.Smooth(MathF.Round(horn) * 2.7f, layer, 8)) * (1 - 0.17f * layer);
        return 0.88f + 0.01f * layer - tall * MathF.Pow(MathF.Max(0, 1 - edge * 2.2f), 0.6f);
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
                    float fine = (0.42f + 0.1f * (layers - i)) * MathF.Min(1, 170 / h);
                    float cellX = px * fine, cellY = py * fine;
                    bool pane = cellX - MathF.Floor(cellX) < 0.6f && cellY - MathF.Floor(cellY) < 0.6f;
                    if (pane && y - crest > 0.03f && Turbulence.Smooth(MathF.Floor(cellX) * 1.9f + 0.5f, MathF.Floor(cellY) * 2.3f + 0.5f, i) > 0.74f)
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
