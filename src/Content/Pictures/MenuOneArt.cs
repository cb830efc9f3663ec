/*
 * Paints the menu pictures of game one, one sprite to a call, choosing what to draw by the
 * sprite's run, entry or step. Lettering goes through Captions, while robots and bosses are shot
 * by Portraits and laid into the picture. The boss methods all lead to Boss, which shoots the
 * model, has Project turn it into light and, for the later entries, has Mark put sights on it.
 * Later strokes lie over earlier ones, so the order within a method matters. The tables here are
 * indexed by numbers from the sprites or the callers and must stay in step with them.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Content.Pictures.Pages;

namespace Tarvik.Content.Pictures;

/// <summary>Game one's robot choice, shop, introduction, stage icons and boss introductions.</summary>
public static class MenuOneArt
{
    private static readonly TypeStyle Heavy = TypeStyle.Black.Italic;
    /// <summary>
    /// One colour for each rating bar, picked by the last digit of the run's name; a fifth bar
    /// needs a fifth colour.
    /// </summary>
    private static readonly int[] Ratings = [0xFF4A3A, 0xFFC23E, 0x4ADB6A, 0x4AB4FF];

    /// <summary>
    /// A run that isn't listed leaves the board as it is.
    /// </summary>
    public static void Select(Board board, AtlasSprite s)
    {
        switch (s.Run)
        {
            case "SPR_SELECT_TITLE":
                Captions.Write(
                    board, "SELECT YOUR ROBOT", Heavy, size => Finishes.Armour(size).Banner(size, Finishes.Orange), 0, 0, board.Width,
                    board.Height);
                break;
            case "SPR_SELECT_POWER" or "SPR_SELECT_SPEED" or "SPR_SELECT_WEAPON" or "SPR_SELECT_ARMOR":
                // Dropping the eleven characters of "SPR_SELECT_" leaves the word to write, such
                // as "POWER". Only ARMOR is spelt differently in the picture.
                Captions.Write(
                    board, s, s.Run == "SPR_SELECT_ARMOR" ? "ARMOUR" : s.Run[11..], new TypeStyle(0.2f, Spacing: 0.03f), Finishes.Armour);
                break;
            case "SPR_SELECT_BAR1" or "SPR_SELECT_BAR2" or "SPR_SELECT_BAR3" or "SPR_SELECT_BAR4":
                // The digits start at 1 and the table at 0: "SPR_SELECT_BAR3" takes the third
                // colour, at index 2.
                var tint = Ramp.Hex(Ratings[s.Run[^1] - '1']);
                // A leaning bar in fixed units; it doesn't grow with the board. The tints below
                // are darkened with a fourth factor of 1, so that they stay opaque.
                board.Build(Shape.Points(4, 1, 11.2f, 1, 8, 15, 0.8f, 15), new Finish
                {
                    Face = new Ramp((0, Vector4.Lerp(tint, Vector4.One, 0.4f)), (1, tint * new Vector4(0.7f, 0.7f, 0.7f, 1))),
                    Edge = new Ramp((0, tint * new Vector4(0.35f, 0.35f, 0.35f, 1)), (0.5f, tint), (1, Vector4.One)),
                    Bevel = 1.1f,
                    Rims = [new(0.7f, Finishes.Night)],
                });
                break;
            case "SPR_SELECT_NOM1" or "SPR_SELECT_NOM2" or "SPR_SELECT_NOM3":
                Captions.Write(
                    board, Words.Pilots[s.Run[^1] - '1'], Heavy, size => Finishes.Signal(size).Banner(size), 0, 0, board.Width,
                    board.Height);
                break;
        }
    }

    /// <summary>
    /// Three runs of digits that differ in finish, and the shutters. The step is the digit itself
    /// and has to be 0 to 9, because it is added to the character '0'.
    /// </summary>
    public static void Shop(Board board, AtlasSprite s)
    {
        float w = board.Width, h = board.Height;
        switch (s.Run)
        {
            case "SPR_SHOP_FONT1":
                Captions.Digit(board, s, (char)('0' + s.Step), TypeStyle.Bold, Finishes.Armour);
                break;
            case "SPR_SHOP_FONT2":
                Captions.Digit(board, s, (char)('0' + s.Step), TypeStyle.Bold, Finishes.Treasure);
                break;
            case "SPR_SHOP_FONT3":
                Captions.Digit(board, s, (char)('0' + s.Step), TypeStyle.Bold, Finishes.Signal);
                break;
            case "SPR_SHOP_CACHE1" or "SPR_SHOP_CACHE2":
                // A shutter that dims the goods behind it.
                var plate = Shape.Plate(1, 1, w - 2, h - 2, 9, 3, 9, 3);
                board.Build(
                    plate, new Finish { Face = Ramp.Of(0x14283A, 0x070F18), Edge = Ramp.Of(0x0A141C, 0x2E6484, 0x8FC4DC), Bevel = 1.6f });
                // Slats every 7 units, kept clear of the rim: a shutter 40 high gets them at 10,
                // 17, 24 and 31.
                for (float y = 10; y < h - 8; y += 7) board.Fill(Shape.Box(7, y, w - 14, 1.4f), Finishes.Steel, 0.35f);
                break;
        }
    }

    /// <summary>The boss at a level's end says more than its road.</summary>
    public static void Stages(Board board, AtlasSprite s) => ScoreArt.Framed(
        board,
        s.Entry == 6 ? (b, f) =>
            View.Space(b, f, Planet.Home) : Film.View(StoryPages.ArenaOf(s.Entry) ?? new Scene(3, 0.4f) { Lens = 60, Lift = 14 }));

    public static void Robots(Board board, AtlasSprite s)
    {
        // The mission report writes its points over the left half, and the screen ends before the picture does.
        const float pointsEnd = 262, screenEnd = 447;
        // Entries from 2 on share the last pose, but the hero is looked up by the entry itself, so
        // a further entry needs a further hero.
        var (turn, upright) = s.Entry switch { 0 => (48f, 44f), 1 => (62f, 60f), _ => (42f, 30f) };
        var sitting = new Sitting(Cast.Heroes[s.Entry], turn, 4) { Upright = upright };
        Portraits.Paint(board, sitting, pointsEnd, 0, screenEnd - pointsEnd, board.Height);
    }

    /// <summary>Comic panels: a pilot's robot bursts out of the place that it defends.</summary>
    public static void Vignette(Board board, AtlasSprite s)
    {
        float w = board.Width, h = board.Height;
        var frame = Shape.Points(14, 8, w - 6, 4, w - 16, h - 8, 4, h - 4);
        Action<Board, Shape> place = s.Entry switch { 0 => Film.View(new Scene(0, 0.3f) { Lift = 12 }), 1 => Film.View(new Scene(3, 0.5f) { Lift = 12 }), _ => Film.View(Film.LavaField) };
        place(board, frame);
        // The centre of the lines moves right with the entry: 0.36, 0.52 and 0.68 of the width.
        SpeedLines(board, frame, w * (0.36f + 0.16f * s.Entry), h * 0.5f);
        var sitting = s.Entry switch
        {
            0 => new Sitting(Cast.Heroes[0], -38, -12) { Margin = 0.74f },
            1 => new Sitting(Cast.Heroes[1], 34, 16) { Margin = 0.78f },
            _ => new Sitting(Cast.Heroes[2], -20, -8, ["TETE", "TORSE"]) { Margin = 1.15f },
        };
        // The changes after "with" apply to whichever look was chosen, so all three robots share
        // the portrait's sun and the exposure.
        var look = s.Entry switch { 0 => CityLook.Dusk, 1 => CanyonLook.Evening, _ => Film.RedHot } with { HasSky = false, Sun = StudioLooks.Portrait.Sun, Exposure = 1.2f };
        // Shot at the board's fine resolution, so the picture isn't stretched when it is placed
        // over the whole board.
        using (var picture = Portraits.Shoot(sitting, (int)(w * board.Fine), (int)(h * board.Fine), look))
        {
            // The clip holds the robot inside the slanted frame. It has to be restored before the
            // border and the shout are drawn, or they would be clipped too.
            board.Canvas.Save();
            using var window = frame.ToPath();
            board.Canvas.ClipPath(window, antialias: true);
            Portraits.Place(board, picture, 0, 0, w, h, 1.6f);
            board.Canvas.Restore();
        }
        // Taking the shrunken frame from the full one leaves a white border 5 wide; the next line
        // adds a dark one from 5 to 7 inside it. Both come after the robot and so cover its cut
        // edge.
        board.Build(frame - frame.Grow(-5), new Finish { Face = 0xFFFFFF, Rims = [new(2.4f, Finishes.Night)] });
        board.Fill(frame.Grow(-5) - frame.Grow(-7), Finishes.Night);
        float size = 40;
        // The shout starts at the left for entry 1 and at the middle for the others. Its place is
        // 60 high and ends 16 above the bottom.
        Captions.Write(
            board, Words.Shouts[s.Entry], Heavy, capital => Finishes.Signal(capital).Banner(capital), s.Entry == 1 ? 16 : w * 0.5f,
            h - size * 1.9f, w * 0.46f, size * 1.5f);
    }

    /// <summary>
    /// White wedges that point at x, y and widen outwards, cut off at the frame.
    /// </summary>
    private static void SpeedLines(Board board, Shape frame, float x, float y)
    {
        // The fixed seed repeats the same lines on every run. Each line draws four numbers in
        // order: angle, start, width and strength.
        var random = new Random(5);
        for (int i = 0; i < 46; i++)
        {
            // Each line keeps to its own 46th of the turn and is only shifted within it, so the
            // lines spread all round without large gaps.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + random.NextSingle()) / 46);
            float near = 100 + 110 * random.NextSingle(), wide = 2 + 5 * random.NextSingle();
            // The tip is 100 to 210 from the centre, flattened to 0.7 in height, which leaves an
            // oval free for the robot. The base lies 620 out and is 4 to 14 wide, set off at right
            // angles to the line.
            var line = Shape.Points(
                x + cos * near, y + sin * near * 0.7f, x + cos * 620 - sin * wide, y + sin * 620 + cos * wide, x + cos * 620 + sin * wide,
                y + sin * 620 - cos * wide);
            board.Fill(line & frame, 0xFFFFFF, 0.22f + 0.2f * random.NextSingle());
        }
    }

    public static void Boss1(Board board, AtlasSprite s) => Boss(board, s, 0);

    public static void Boss2(Board board, AtlasSprite s) => Boss(board, s, 1);

    public static void Boss3(Board board, AtlasSprite s) => Boss(board, s, 2);

    public static void Boss4(Board board, AtlasSprite s) => Boss(board, s, 3);

    /// <summary>
    /// Index 4, not 5: the weak points have five rows without a gap, although the names skip from
    /// Boss4 to Boss6.
    /// </summary>
    public static void Boss6(Board board, AtlasSprite s) => Boss(board, s, 4);

    /// <summary>Parts of the bosses that shots hurt, as their own classes name them.</summary>
    private static readonly string[][] WeakPoints = [["RED", "LHEAD01", "RHEAD01"], ["KAO", "RED"], ["RED", "SIPPO11"], ["DEFAULT03", "DEFAULT09", "DEFAULT08"], ["DEFAULT10", "DEFAULT"]];

    /// <summary>
    /// Projections of light for a boss introduction: the boss from two sides, with its name and with its weak points. They
    /// are added to the picture, so there is nothing dark in them.
    /// </summary>
    private static void Boss(Board board, AtlasSprite s, int boss)
    {
        // Entries 0 and 1 show the boss with its name, the later ones its other side with the weak
        // points.
        bool front = s.Entry < 2;
        var sitting = new Sitting(Cast.BossesOne[boss].Name, front ? -24 : 24, front ? 6 : 14);
        // The 34 units below the boss hold the line, from 2 to 7, and the caption, from 10 to 32.
        float w = board.Width, h = board.Height, foot = h - 34;
        using var body = Portraits.Shoot(sitting, (int)(w * board.Fine), (int)(foot * board.Fine), StudioLooks.Workshop with { Bloom = 0 });
        Project(board, body, front ? Finishes.Cyan : 0xFF8A4A, s.Entry);
        // Needs the same sitting and the same ratio of width to height as the shot above, or the
        // sights would miss the parts.
        if (!front) Mark(board, Portraits.Find(sitting, w / foot, WeakPoints[boss]), w, foot);
        var line = Shape.Points(w * 0.14f, foot + 2, w * 0.86f, foot + 2, w * 0.8f, foot + 7, w * 0.2f, foot + 7);
        board.Shine(line, front ? Finishes.Cyan : 0xFF8A4A, 6, 0.7f);
        Captions.Write(
            board, front ? Words.BossesOne[boss] : "TARGET DATA", TypeStyle.Bold.Italic,
            size => Finishes.Light(size, front ? Finishes.Cyan : 0xFFA868) with { Rims = [] }, 8, foot + 10, w - 16, 22);
    }

    /// <summary>Sights on the places that one has to hit.</summary>
    private static void Mark(Board board, Vector2[] places, float width, float height)
    {
        foreach (var place in places)
        {
            float x = place.X * width, y = place.Y * height;
            var sight = Shape.Ring(x, y, 13, 2.4f);
            for (int i = 0; i < 4; i++)
            {
                // A short bar across the ring on each of the four sides. On the right it runs from
                // 9.8 to 18.2 and is 2.4 high; above and below, length and height change places.
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
                sight += Shape.Box(
                    x + 14 * cos - 1.2f - 3 * MathF.Abs(cos), y + 14 * sin - 1.2f - 3 * MathF.Abs(sin), 2.4f + 6 * MathF.Abs(cos),
                    2.4f + 6 * MathF.Abs(sin));
            }
            board.Shine(sight, 0xFFF0B0, 5, 0.8f);
        }
    }

    /// <summary>Turns a picture into light with scan lines; the second frame has shifted them.</summary>
    private static void Project(Board board, SKBitmap body, int color, int frame)
    {
        var tint = Ramp.Hex(color);
        // Copied to an array because a span can't be captured by the function below.
        byte[] pixels = body.GetPixelSpan().ToArray();
        int width = body.Width, height = body.Height, row = body.RowBytes;
        board.Each((px, py) =>
        {
            int x = (int)(px * board.Fine), y = (int)(py * board.Fine);
            // Leaves out the outermost pixels, since the edge test reads a neighbour on all four
            // sides. It also keeps the strip below the boss empty.
            if (x < 1 || y < 1 || x >= width - 1 || y >= height - 1) return default;
            // Counts on four bytes to a pixel with the cover in the last. Rows are stepped by
            // RowBytes, which may be more than four times the width.
            int i = y * row + x * 4;
            float alpha = pixels[i + 3] / 255f;
            if (alpha <= 0) return default;
            float light = (pixels[i] * 0.3f + pixels[i + 1] * 0.55f + pixels[i + 2] * 0.15f) / 255f;
            // Cover that changes between opposite neighbours marks the outline: 0 inside the body,
            // 1 across a straight upright edge.
            float edge = MathF.Abs(pixels[i + 3 + 4] - pixels[i + 3 - 4]) / 255f
                + MathF.Abs(pixels[i + 3 + row] - pixels[i + 3 - row]) / 255f;
            // Swings between 0.44 and 1 about every 3 units. A step of one frame moves it by 1.6,
            // roughly half a line.
            float scan = 0.72f + 0.28f * MathF.Sin((py + frame * 1.6f) * 2.1f);
            float band = MathF.Exp(-MathF.Pow((py / board.Height - (frame == 1 ? 0.62f : 0.28f)) * 16, 2)) * 0.35f;
            // The edge is added after the scan lines have been multiplied in, so they don't break
            // up the outline.
            float strength = Math.Clamp((0.12f + light * 1.15f + band) * scan + edge * 0.8f, 0, 1) * alpha;
            // Dark parts turn faint rather than dark: the colour stays between tint and white, and
            // only the strength falls.
            return Vector4.Lerp(tint, Vector4.One, Math.Clamp(light * 0.9f - 0.25f + edge * 0.4f, 0, 1)) with { W = strength };
        });
    }
}
