/*
 * Paints one sprite of the score screens onto a board. Paint chooses the drawing by the name of
 * the sprite's run, and the sprite's step then picks the variant: a digit, a rank, a part of a bar
 * or a stage. A run that is not listed leaves the board as it was. Simple captions and plates are
 * drawn in place, while badges, lamp digits, the gauge, bars and stage views have methods of their
 * own. Layers go down in the order of the calls, so moving a call changes what covers what.
 */
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Content.Pictures.Pages;

namespace Tarvik.Content.Pictures;

/// <summary>Statistics, leaderboards and the icons of the stages, for both games.</summary>
public static class ScoreArt
{
    private static readonly TypeStyle Heavy = TypeStyle.Black.Italic;

    /// <summary>Segments of a lamp digit, from the top clockwise, then the middle one.</summary>
    private static readonly byte[] Segments = [0b0111111, 0b0000110, 0b1011011, 0b1001111, 0b1100110, 0b1101101, 0b1111101, 0b0000111, 0b1111111, 0b1101111];

    public static void Paint(Board board, AtlasSprite s)
    {
        float w = board.Width, h = board.Height;
        switch (s.Run)
        {
            case "SPR_STAT_title" or "SPR_LEAD_leaderboard" or "SPR_LEAD_onlineleaderboad" or "SPR_LEAD_entername":
                Captions.Write(board, s, Words.English[s.Run], Heavy, size => Finishes.Armour(size).Banner(size, Finishes.Orange));
                break;
            case "SPR_STAT_enemy_destroyed" or "SPR_STAT_bonus_collected" or "SPR_STAT_shoot_accuracy" or "SPR_STAT_dodge_accuracy" or "SPR_STAT_time_bonus":
                Captions.Write(board, s, Words.English[s.Run], TypeStyle.Bold, Finishes.Armour, left: true);
                break;
            case "SPR_STAT_score" or "SPR_STAT_rank" or "SPR_LEAD_name" or "SPR_LEAD_level" or "SPR_LEAD_rank" or "SPR_LEAD_score":
                // Score and rank occur on both screens, so the prefix of the run decides the
                // finish: signal for statistics, armour for leaderboards.
                Captions.Write(
                    board, Words.English[s.Run], TypeStyle.Bold,
                    s.Run.StartsWith("SPR_STAT", StringComparison.Ordinal) ? Finishes.Signal : Finishes.Armour, 2, h * 0.14f, w - 4,
                    h * 0.72f);
                break;
            case "SPR_STAT_robot":
                Portraits.Paint(board, new Sitting(Cast.Robots[0], -24, 4), 0, 0, w, h);
                break;
            case "SPR_STAT_BADGE":
                Badge(board, s.Step);
                break;
            case "SPR_STAT_number_slash" or "SPR_STAT_number_percent":
                Captions.Digit(board, s, s.Run == "SPR_STAT_number_slash" ? '/' : '%', TypeStyle.Bold, Finishes.Plain);
                break;
            case "SPR_STAT_number_led":
                // Cells side by side make a display, which can be read over anything.
                board.Fill(Shape.Box(0, 3, w, h - 6), 0x05080C, 0.78f);
                // The step is the digit itself and indexes the table of segments, so it must be
                // from 0 to 9.
                Lamps(board, s.Step);
                break;
            case "SPR_STAT_number_normal":
                // Step 7 becomes the character '7'; a step above 9 would run on into the
                // characters after the digits.
                Captions.Digit(board, s, (char)('0' + s.Step), TypeStyle.Bold, Finishes.Plain, 33);
                break;
            case "SPR_STAT_gauge":
                Gauge(board);
                break;
            case "SPR_STAT_button_right":
                Buttons.Cap(board, w / 2, h / 2, w * 0.98f, Finishes.Orange);
                board.Build(Icons.ArrowShape(w * 0.53f, h / 2, w * 0.34f, h * 0.42f), Finishes.Plate(2.4f));
                break;
            case "SPR_LEAD_bars":
                Bars(board, s.Step);
                break;
            case "SPR_LEAD_namebox" or "SPR_LEAD_scorebox":
                board.Build(
                    Shape.Plate(3, 3, w - 6, h - 6, 12, 4, 12, 4),
                    new Finish { Face = Ramp.Of(0x060E16, 0x0E2232), Edge = Ramp.Of(0x9CC6DA, 0x2E6484, 0x0A1822), Bevel = 2.4f });
                break;
            case "SPR_LEAD_stage":
                Stage(board, s);
                break;
        }
    }

    /// <summary>Ranks rise through bronze, silver, gold and light; within a metal, blade by blade.</summary>
    private static void Badge(Board board, int rank)
    {
        // Five ranks to a metal: rank 13 gives metal 2 and step 3, which is gold with four pairs
        // of blades.
        int metal = rank / 5, step = rank % 5;
        // One u is a hundredth of the shield's size. The offsets below are multiples of it, so the
        // badge keeps its proportions on a board of another height.
        float x = board.Width / 2, y = board.Height * 0.52f, size = board.Height * 0.72f, u = size / 100;
        var (light, middle, dark) = metal switch
        {
            0 => (0xFFD0A0, 0xC87840, 0x5A2A12),
            1 => (0xFFFFFF, 0xB4C4D0, 0x44586A),
            2 => (0xFFF4B0, 0xF4B830, 0x74480A),
            _ => (0xFFFFFF, Finishes.Cyan, 0x145A84),
        };
        var work = new Finish
        {
            Face = new((0, Ramp.Hex(light)), (0.45f, Ramp.Hex(middle)), (0.55f, Ramp.Hex(dark)), (1, Ramp.Hex(middle))),
            Edge = Ramp.Of(dark, middle, light, 0xFFFFFF),
            Bevel = 4 * u,
            Rims = [new(3 * u, Finishes.Night)],
            Sheen = 0.25f,
        };
        // The glow goes down before blades and shield so that it stays behind them. It asks for
        // metal 3 exactly, while the colours above also take the last case for anything higher.
        if (metal == 3) board.Shine(Icons.ShieldShape(x, y, size), Finishes.Cyan, 16 * u, 0.55f, 0);
        for (int i = 0; i <= step; i++)
        {
            // Each further blade sits 15 units lower and is 5.5 shorter: the first has rise 30 and
            // reach 74, the fifth rise -30 and reach 52. Rise is subtracted from y, because y runs
            // downwards.
            float rise = 30 - 15 * i, reach = 74 - 5.5f * i;
            var blade = Shape.Points(
                x + 20 * u, y - (rise - 20) * u, x + (reach - 12) * u, y - (rise + 11) * u, x + reach * u, y - (rise + 15) * u,
                x + (reach - 12) * u, y - (rise - 3) * u, x + 20 * u, y - (rise - 34) * u);
            var edge = work with { Bevel = 2.6f * u };
            board.Build(blade, edge);
            // Only the right blade is worked out; its twin is reflected about the badge's middle,
            // so the two sides cannot drift apart.
            board.Build(blade.MirrorX(x), edge);
        }
        // The shield follows the blades and so covers their inner ends wherever they overlap; the
        // smaller steel face and the chevron then go on top of it.
        board.Build(Icons.ShieldShape(x, y, size), work);
        board.Build(Icons.ShieldShape(x, y, size * 0.76f), Finishes.Steelwork(3 * u) with { Rims = [] });
        float mark = size * 0.4f;
        board.Build(
            Icons.ChevronShape(x, y - 3 * u, mark),
            (metal == 3 ? Finishes.Light(mark) : work) with { Rims = [], Bevel = 2.2f * u, GlowWidth = 0 });
        // One diamond more than the number of the metal, centred as a row: metal 2 gives offsets
        // of -13, 0 and 13 units. A disc of four sides is a diamond, since its first corner points
        // right.
        for (int i = 0; i <= metal; i++)
        {
            float at = x + (i - metal / 2f) * 13 * u;
            board.Fill(Shape.Disc(at, y + 29 * u, 4.4f * u, 4), light);
        }
    }

    /// <summary>A digit of seven lamps; those that are off can just be seen.</summary>
    private static void Lamps(Board board, int digit)
    {
        float w = board.Width, h = board.Height, t = 5.2f, left = 3.6f, right = w - 3.6f, top = 3, foot = h - 3, middle = h / 2;
        // A lying lamp is a hexagon with pointed ends. Each tip stops 1.2 pixels short, as do
        // those of the upright lamps, which leaves a thin gap where lamps meet.
        Shape Level(float y) => Shape.Points(left + 1.2f, y, left + 1.2f + t / 2, y - t / 2, right - 1.2f - t / 2, y - t / 2, right - 1.2f, y, right - 1.2f - t / 2, y + t / 2, left + 1.2f + t / 2, y + t / 2);
        Shape Upright(float x, float from, float to) =>
            Shape.Points(
                x, from + 1.2f, x + t / 2, from + 1.2f + t / 2, x + t / 2, to - 1.2f - t / 2, x, to - 1.2f, x - t / 2, to - 1.2f - t / 2,
                x - t / 2, from + 1.2f + t / 2);
        float a = left + t / 2 - 1.2f, b = right - t / 2 + 1.2f;
        // The order must match the bits of the segment table: top, upper right, lower right, foot,
        // lower left, upper left, middle. Digit 1 is 0b0000110, so only the two on the right light
        // up.
        Shape[] lamps = [Level(top + t / 2), Upright(b, top + t / 2, middle), Upright(b, middle, foot - t / 2), Level(foot - t / 2), Upright(a, middle, foot - t / 2), Upright(a, top + t / 2, middle), Level(middle)];
        for (int i = 0; i < lamps.Length; i++)
        {
            bool on = (Segments[digit] >> i & 1) != 0;
            if (on) board.Shine(lamps[i], 0xFFFFFF, 2.6f, 0.4f, 0);
            // Unlit lamps are filled too, faintly and in grey, and get no shine.
            board.Fill(lamps[i], on ? 0xFFFFFF : 0x9A9A9A, on ? 1 : 0.16f);
        }
    }

    /// <summary>The game fills 630 by 32 pixels of it, from x 12, y 60.</summary>
    private static void Gauge(Board board)
    {
        float w = board.Width, h = board.Height;
        var body = Shape.Points(18, 30, w - 130, 30, w - 110, 50, w - 14, 50, w - 3, 60, w - 3, h - 6, w - 8, h - 2, 8, h - 2, 3, h - 6, 3, 45);
        // The well leaves two pixels on each side around the area that the game fills: x 10 to 644
        // around 12 to 642, y 58 to 94 around 60 to 92.
        var well = Shape.Box(10, 58, 634, 36);
        // The well is cut out of the body rather than painted over it, so that its dark, partly
        // transparent fill lets the background through and not the plate.
        board.Build(body - well, Finishes.Plate(2.4f) with { Rims = [new(1.2f, Finishes.Night)] });
        board.Fill(well, 0x04090E, 0.72f);
        // Nine marks cut the 630 pixels into tenths of 63. The fifth, at x 327, runs the full
        // height of the well, the others only 12 pixels; 0.7 is half a mark's width and centres
        // it.
        for (int i = 1; i < 10; i++) board.Fill(Shape.Box(12 + i * 63 - 0.7f, 58, 1.4f, i == 5 ? 36 : 12), Finishes.Cyan, 0.4f);
        Captions.Write(
            board, Words.English["SPR_STAT_gauge"], new TypeStyle(0.19f, Spacing: 0.06f), _ => new Finish { Face = Finishes.Navy }, 26, 33,
            w - 170, 20, left: true);
        board.Build(Shape.Points(w - 118, 34, w - 60, 34, w - 44, 50, w - 102, 50), Finishes.Marking(1.4f));
    }

    /// <summary>
    /// Part 0 is a whole plate with a stripe along its foot. Part 1 has cut corners on the left
    /// only and part 2 on the right only, so their square ends can stand against each other.
    /// </summary>
    private static void Bars(Board board, int part)
    {
        float w = board.Width, h = board.Height;
        if (part == 0)
        {
            board.Build(Shape.Plate(3, 5, w - 6, h - 10, 16, 4, 16, 4), new Finish { Face = Ramp.Of(0x3A7CA0, 0x163A56), Edge = Ramp.Of(0x081622, 0x3A7CA0, 0xC8E8F4), Bevel = 2.6f, Rims = [new(2, Finishes.Night)] });
            board.Build(Shape.Points(24, h - 13, w - 24, h - 13, w - 30, h - 9, 18, h - 9), Finishes.Marking(0.8f));
            return;
        }
        var plate = part == 1 ? Shape.Plate(4, 8, w - 6, h - 16, 18, 0, 0, 18) : Shape.Plate(2, 8, w - 6, h - 16, 0, 18, 18, 0);
        board.Build(plate, part == 1
            ? new Finish { Face = Ramp.Of(0xFF8A4A, 0xD83C18), Edge = Ramp.Of(0x5A1408, 0xF4582A, 0xFFD8B0), Bevel = 3, Rims = [new(2, Finishes.Night)] }
            : new Finish { Face = new((0, Ramp.Hex(0x2E5E7C, 0.94f)), (0.5f, Ramp.Hex(0x18374E, 0.94f)), (1, Ramp.Hex(0x0E2434, 0.94f))), Edge = Ramp.Of(0x081622, 0x2E6484, 0x9CC6DA), Bevel = 3, Rims = [new(2, Finishes.Night)] });
        // Slanted stripes run leftwards from the right end, 13 pixels apart, and fade from an
        // opacity of 0.13 to about 0.034 at the seventh.
        if (part == 2)
            for (int i = 0; i < 7; i++) board.Fill(Shape.Points(w - 60 - i * 13, 16, w - 54 - i * 13, 16, w - 62 - i * 13, h - 16, w - 68 - i * 13, h - 16), Finishes.Cyan, 0.13f - 0.016f * i);
    }

    /// <summary>A view of the stage in a frame of armour; the pivot need not be in its middle.</summary>
    public static void Framed(Board board, Action<Board, Shape> view)
    {
        float w = board.Width, h = board.Height;
        var frame = Shape.Plate(3, 3, w - 6, h - 6, 16, 5, 16, 5);
        // The view is painted first and on a shape only 1.5 pixels smaller than the frame, so the
        // frame's 5 pixel band covers its edge and no gap shows between them.
        view(board, frame.Grow(-1.5f));
        board.Build(frame - frame.Grow(-5), Finishes.Plate(1.7f) with { Rims = [new(1.3f, Finishes.Night)] });
        // The marking is clipped to the band of the frame, so only the parts of the two corner
        // triangles, top left and bottom right, that lie on it are coloured.
        board.Build(
            (frame - frame.Grow(-5)) & (Shape.Points(0, 0, 38, 0, 0, 38) + Shape.Points(w, h, w - 38, h, w, h - 38)),
            Finishes.Marking(1.5f));
    }

    /// <summary>
    /// Even steps show a film scene and odd ones a planet in space. The last case serves step 9 and
    /// also any step outside the range, so a wrong step still gives a picture.
    /// </summary>
    private static void Stage(Board board, AtlasSprite s) => Framed(board, s.Step switch
    {
        0 => Film.View(new Scene(0, 0.62f) { Lens = 52, Lift = 22 }),
        1 => (b, f) => View.Space(b, f, Planet.Home),
        2 => Film.View(new Scene(3, 0.06f) { Lens = 52, Lift = 14 }),
        3 => (b, f) => View.Space(b, f, Planet.Ice),
        4 => Film.View(Film.SandCastle),
        5 => (b, f) => View.Space(b, f, Planet.Desert),
        6 => Film.View(Film.LavaField),
        7 => (b, f) => View.Space(b, f, Planet.Lava),
        8 => Film.View(Film.Fortress),
        _ => (b, f) => View.Space(b, f, Planet.Alien),
    });
}
