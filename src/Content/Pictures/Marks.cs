/*
 * Paints sights, a ground shadow and small drifting things, each scaled to the board that it is
 * given. Solid things are put together from shapes and handed to Build, Fill or Shine; soft ones
 * give Each a function that works out colour and cover for a point. The methods keep no state
 * between calls. Those that move take an age or a beat, where a beat counts whole turns, so 0 and
 * 1 give the same picture.
 */
using System.Numerics;

namespace Tarvik.Content.Pictures;

/// <summary>Sights, shadows and the small things that drift through the air and the sea.</summary>
public static class Marks
{
    /// <summary>Closes in on a target: four brackets round a thin ring, pointing at the middle.</summary>
    public static void Lock(Board board, int color, int deep)
    {
        // Half the shorter side is the unit for all that follows, so the sight stays round on a
        // board that isn't square.
        float x = board.Width / 2, y = board.Height / 2, r = MathF.Min(x, y);
        var brackets = Shape.Ring(x, y, r * 0.93f, r * 0.12f, 8, 22.5f);
        var ring = Shape.Ring(x, y, r * 0.6f, r * 0.035f, 48);
        var points = Shape.Empty;
        // Quarter turns cut the outer ring at top, right, bottom and left, which leaves brackets
        // on the diagonals. The thin ring is cut 45 degrees further on. With r 50 an arrowhead 13
        // wide stands in each gap of 21, its tip 25 from the middle.
        for (int i = 0; i < 4; i++)
        {
            float turn = 90 * i;
            brackets -= Shape.Box(x - r * 0.21f, y - r, r * 0.42f, r * 0.4f).Turn(turn, x, y);
            ring -= Shape.Box(x - r * 0.1f, y - r, r * 0.2f, r).Turn(turn + 45, x, y);
            points += Shape.Points(x - r * 0.13f, y - r * 0.86f, x + r * 0.13f, y - r * 0.86f, x, y - r * 0.5f).Turn(turn, x, y);
        }
        var all = brackets + ring + points;
        board.Shine(all, color, r * 0.12f, 0.5f, 0);
        board.Build(brackets + points, new Finish
        {
            Face = Ramp.Of(0xE8FCFF, color),
            Edge = Ramp.Of(deep, color, 0xFFFFFF),
            Bevel = r * 0.03f,
        });
        board.Fill(ring, color, 0.9f);
    }

    /// <summary>The sight that shows where shots go. Without a hue if the game colours it.</summary>
    public static void Aim(Board board, int color, int deep)
    {
        float x = board.Width / 2, y = board.Height / 2, r = MathF.Min(x, y);
        var ring = Shape.Ring(x, y, r * 0.74f, r * 0.075f, 8, 22.5f);
        var ticks = Shape.Empty;
        // Each quarter turn opens a gap in the ring, puts a pointed tick through it and adds two
        // short strokes that meet in a corner 0.2 r from the middle on both axes.
        for (int i = 0; i < 4; i++)
        {
            ring -= Shape.Box(x - r * 0.12f, y - r, r * 0.24f, r * 0.6f).Turn(90 * i, x, y);
            ticks += Shape.Points(x - r * 0.045f, y - r * 0.94f, x + r * 0.045f, y - r * 0.94f, x + r * 0.045f, y - r * 0.5f, x, y - r * 0.44f, x - r * 0.045f, y - r * 0.5f).Turn(90 * i, x, y);
            ticks += Shape.Line(r * 0.045f, x - r * 0.2f, y - r * 0.2f, x - r * 0.12f, y - r * 0.2f).Turn(90 * i, x, y);
            ticks += Shape.Line(r * 0.045f, x - r * 0.2f, y - r * 0.2f, x - r * 0.2f, y - r * 0.12f).Turn(90 * i, x, y);
        }
        var dot = Shape.Disc(x, y, r * 0.055f, 8, 22.5f);
        board.Shine(ring + ticks + dot, color, r * 0.12f, 0.55f, 0);
        board.Build(
            ring + ticks + dot, new Finish { Face = Ramp.Of(0xFFFFFF, color), Edge = Ramp.Of(deep, color, 0xFFFFFF), Bevel = r * 0.018f });
    }

    /// <summary>What is taken away from the light on the ground.</summary>
    public static void Shadow(Board board) => board.Each((px, py) =>
    {
        // Both axes run from -1 to 1 across the board, so a board that isn't square gets an oval
        // shadow.
        float x = px / board.Width * 2 - 1, y = py / board.Height * 2 - 1;
        float r = MathF.Sqrt(x * x + y * y);
        // Full up to r 0.36 and gone from 0.98, before the board's edge. The curve below flattens
        // both ends: r 0.67 gives 0.5 here and 0.5 after it.
        float soft = Math.Clamp((0.98f - r) / 0.62f, 0, 1);
        // It takes less of the blue: that comes from the sky, and reaches everywhere.
        return new Vector4(.74f, .68f, .52f, soft * soft * (3 - 2 * soft));
    });

    /// <summary>
    /// A six-armed snow crystal, worked out from the distance and angle of each point; only its
    /// cover varies, not its colour.
    /// </summary>
    public static void Flake(Board board)
    {
        board.Each((px, py) =>
        {
            float x = px / board.Width * 2 - 1, y = py / board.Height * 2 - 1;
            float r = MathF.Sqrt(x * x + y * y);
            // Must come before the powers below: a negative 1 - r raised to 1.5 would be NaN.
            if (r >= 1) return default;
            // The cosine of three times the angle peaks six times in a turn once its sign is
            // dropped: 1 at 0 and 60 degrees, 0 at 30. The sixth power then makes the arms slim.
            float arms = MathF.Abs(MathF.Cos(MathF.Atan2(y, x) * 3));
            // A faint halo reaches r 1, the arms end near 0.87 and the core near 0.38. In the
            // middle they add up to 2.3, which the clamp brings to 1.
            float body = MathF.Pow(1 - r, 1.5f) * 0.55f + MathF.Max(0, 1 - r * 1.15f) * MathF.Pow(arms, 6) * 0.75f
                + MathF.Max(0, 1 - r * 2.6f);
            return new Vector4(0.95f, 0.98f, 1, Math.Clamp(body, 0, 1));
        });
    }

    /// <summary>Water thrown up in a crown; the pivot is on the surface.</summary>
    public static void Splash(Board board, AtlasSprite s, float age)
    {
        float foot = s.PivotY, middle = s.PivotX + 0.5f, side = board.Width / 2 - 1, high = foot - 1;
        // The fixed seed gives every age the same jets, so they don't jump between pictures.
        // Another call to random in the loop would change all later jets.
        var random = new Random(7);
        var drops = new List<Vector3>();
        for (int jet = 0; jet < 11; jet++)
        {
            // Runs from -1 at the far left to 1 at the far right, moved by up to 0.06. Jets
            // further out are weaker, by a quarter at the ends.
            float aim = (jet - 5) / 5f + 0.12f * (random.NextSingle() - 0.5f);
            float strength = (0.72f + 0.28f * random.NextSingle()) * (1 - 0.25f * aim * aim);
            for (int i = 0; i < 9; i++)
            {
                float along = i / 8f;
                // Age pulls down the tips and leaves the roots: at age 1 the last drop reaches
                // 0.65 of its jet's strength, the middle one 0.41 instead of 0.5, the first stays
                // at 0.
                float rise = strength * along * (1 - 0.35f * age * along);
                // X and Y are the place, Z the radius, which shrinks towards the tip and with age.
                drops.Add(
                    new(
                        middle + aim * side * (0.45f + 0.4f * along) * (0.7f + 0.3f * age), foot - rise * high * 0.93f,
                        board.Width * (0.062f - 0.042f * along) * (1 - 0.25f * age)));
            }
        }
        board.Each((px, py) =>
        {
            float water = 0, shine = 0;
            foreach (var drop in drops)
            {
                float dx = px - drop.X, dy = py - drop.Y;
                // About 1 at a drop's own radius and falling with the square of the distance.
                // Summed up, neighbouring drops melt into one body of water. The 0.02 keeps the
                // division finite at a drop's centre.
                float near = drop.Z * drop.Z / (dx * dx + dy * dy + 0.02f);
                water += near;
                // Weighs each drop by the side on which the point lies; up and left is brighter.
                shine += near * Math.Clamp(0.5f - (dx + dy) / drop.Z * 0.4f, 0, 1);
            }
            // Water shows from a sum of 0.55 and is full at 1.175, which gives a narrow soft rim.
            float cover = Math.Clamp((water - 0.55f) * 1.6f, 0, 1);
            float light = Math.Clamp(shine / MathF.Max(water, 0.01f) * 1.5f - 0.1f, 0, 1);
            return Vector4.Lerp(Ramp.Hex(0x5FAAC8), Vector4.One, light) with { W = cover * 0.92f };
        });
    }

    /// <summary>
    /// An autumn leaf lying aslant, with its stem running out past the blade at the lower left.
    /// </summary>
    public static void Leaf(Board board)
    {
        float w = board.Width, h = board.Height;
        var blade = Shape.Points(
            w * 0.05f, h * 0.82f, w * 0.16f, h * 0.46f, w * 0.38f, h * 0.2f, w * 0.66f, h * 0.1f, w * 0.95f, h * 0.12f, w * 0.9f, h * 0.42f, w * 0.72f, h * 0.7f, w * 0.42f, h * 0.88f, w * 0.17f, h * 0.88f);
        board.Build(blade, new Finish
        {
            Face = Ramp.Of(0xE0A83A, 0x9A5A1E),
            Edge = Ramp.Of(0x5A2C10, 0xB8782A, 0xFFE08A),
            Bevel = h * 0.2f,
        });
        board.Fill(Shape.Line(h * 0.05f, 0, h * 0.98f, w * 0.36f, h * 0.56f, w * 0.84f, h * 0.2f), 0x6A3810, 0.9f);
        for (int i = 1; i < 4; i++)
        {
            // These starting points follow the middle rib: the first is at 0.37 w and 0.58 h, the
            // last at 0.71 w and 0.3 h. If the rib moves, they must move too.
            float x = w * (0.2f + 0.17f * i), y = h * (0.72f - 0.14f * i);
            board.Fill(
                Shape.Line(h * 0.03f, x, y, x + w * 0.1f, y + h * 0.16f) + Shape.Line(h * 0.03f, x, y, x - w * 0.02f, y - h * 0.2f),
                0x7A4414, 0.7f);
        }
    }

    /// <summary>A bubble that wobbles as it rises.</summary>
    public static void Bubble(Board board, float beat)
    {
        var (sin, cos) = MathF.SinCos(beat * MathF.Tau);
        // Width and height always add up to 1.6, so one gives way as the other grows: 0.89 by 0.71
        // at beat 0, the reverse at 0.5.
        float wide = 0.8f + 0.09f * cos, tall = 0.8f - 0.09f * cos;
        board.Each((px, py) =>
        {
            float x = (px / board.Width * 2 - 1) / wide, y = (py / board.Height * 2 - 1) / tall;
            float r = MathF.Sqrt(x * x + y * y);
            // The shell has faded to about 0.003 here, so no edge shows. Even at its widest this
            // limit is 0.98 of the half board.
            if (r > 1.1f) return default;
            float shell = MathF.Exp(-MathF.Pow((r - 0.92f) / 0.075f, 2));
            float spot = MathF.Exp(-(MathF.Pow(x + 0.36f + 0.06f * sin, 2) + MathF.Pow(y + 0.42f, 2)) / 0.028f);
            float back = MathF.Exp(-(MathF.Pow(x - 0.4f, 2) + MathF.Pow(y - 0.46f + 0.05f * sin, 2)) / 0.06f) * 0.45f;
            float body = r < 0.95f ? 0.1f + 0.16f * r * r : 0;
            var tint = Vector4.Lerp(Ramp.Hex(0x8FE6FF), Ramp.Hex(0xE6FFF4), Math.Clamp(y * 0.5f + 0.5f, 0, 1));
            return Vector4.Lerp(tint, Vector4.One, spot) with { W = Math.Clamp(shell * 0.8f + spot + back + body, 0, 1) };
        });
    }

    /// <summary>A fish of the armoured sort, in one beat of its tail.</summary>
    public static void Fish(Board board, float beat)
    {
        // The tail's end gets the whole swing, its root and the back of the body 0.3 of it, and
        // the nose none, so the joint stays closed. At h 100 that is up to 16 and 4.8.
        float w = board.Width, h = board.Height, swing = MathF.Sin(beat * MathF.Tau) * h * 0.16f;
        var body = Shape.Points(
            w * 0.03f, h * 0.52f, w * 0.2f, h * 0.27f, w * 0.46f, h * 0.2f, w * 0.66f, h * 0.36f, w * 0.76f, h * 0.47f + swing * 0.3f,
            w * 0.76f, h * 0.55f + swing * 0.3f, w * 0.62f, h * 0.68f, w * 0.4f, h * 0.78f, w * 0.16f, h * 0.7f);
        var tail = Shape.Points(
            w * 0.73f, h * 0.5f + swing * 0.3f, w * 0.97f, h * 0.2f + swing, w * 0.89f, h * 0.5f + swing, w * 0.97f, h * 0.8f + swing, w * 0.73f, h * 0.55f + swing * 0.3f);
        var fins = Shape.Points(w * 0.34f, h * 0.24f, w * 0.56f, h * 0.03f, w * 0.6f, h * 0.3f) + Shape.Points(w * 0.36f, h * 0.74f, w * 0.52f, h * 0.97f, w * 0.56f, h * 0.7f);
        // Goes first so that the body covers the roots of the fins and the tail.
        board.Build(tail + fins, Finishes.Marking(h * 0.05f));
        board.Build(body, new Finish
        {
            Face = new((0, Ramp.Hex(0x2E7C9C)), (0.45f, Ramp.Hex(0x8FD8E6)), (0.62f, Ramp.Hex(0xF4F8F4)), (1, Ramp.Hex(0xC0D8DC))),
            Edge = Ramp.Of(0x123A50, 0x5CA8C0, 0xFFFFFF),
            Bevel = h * 0.07f,
        });
        board.Fill(Shape.Line(h * 0.03f, w * 0.3f, h * 0.24f, w * 0.26f, h * 0.5f, w * 0.31f, h * 0.74f), 0x1C5268, 0.8f);
        board.Fill(Shape.Disc(w * 0.16f, h * 0.45f, h * 0.075f, 8), 0x0A1A26);
        board.Fill(Shape.Disc(w * 0.155f, h * 0.435f, h * 0.03f, 8), 0xFFD060);
    }
}
