/*
 * Draws game two's play screen sprites: one switch on the sprite's run name picks the artwork, and
 * the step picks a character or a name within a run. Plain words and digits go straight to
 * Captions, buttons and weapon icons to Buttons and Icons, and bosses to Portraits, while private
 * methods put together the larger pieces such as the gauge panel, covers, radar frame and
 * warnings. Those pieces are layered, so the order of their calls decides what lies on top. Names
 * that no case lists are looked up as menu lines or warnings in two languages. Nothing is kept
 * between calls.
 */
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Game two's play screen, and the digits and letters that the score screens borrow from it.</summary>
public static class HudTwoArt
{
    /// <summary>
    /// Slanted heavy letters for calls that flash up in play; the quiet captions use Label.
    /// </summary>
    private static readonly TypeStyle Heavy = TypeStyle.Black.Italic;
    private static readonly TypeStyle Label = new(0.2f, Spacing: 0.04f);

    public static void Paint(Board board, AtlasSprite s)
    {
        string name = s.Run;
        // Round buttons and icons are sized by the shorter side, so they fit a board that isn't
        // square. The lambdas below have a parameter of the same name: there it is the size handed
        // in by Captions, not this one.
        float middleX = board.Width / 2, middleY = board.Height / 2, size = MathF.Min(board.Width, board.Height);
        switch (name)
        {
            case "SPR_RADAR_FONT" when s.Step < 10:
                Captions.Digit(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Plain, 40);
                break;
            // Steps 10, 11 and 12 are ':', '.' and '%'. The percent sign gets 36 where the two
            // narrow marks get 18. A step above 12 would run past the string and throw.
            case "SPR_RADAR_FONT":
                Captions.Digit(board, s, ":.%"[s.Step - 10], TypeStyle.Bold, Finishes.Plain, s.Step == 12 ? 36 : 18);
                break;
            case "SPR_SCORE_FONT":
                Captions.Digit(board, s, Digit(s.Step), TypeStyle.Bold, Finishes.Armour, 41);
                break;
            case "SPR_CONTINUE_FONT":
                Captions.Digit(board, s, Digit(s.Step), TypeStyle.Black, size => Finishes.Signal(size).Banner(size));
                break;
            case "SPR_HIT_FONT":
                // This font has no zero: step 0 is '1' and step 8 is '9'.
                Captions.Digit(board, s, Digit(s.Step + 1), Heavy, Finishes.Signal);
                break;
            case "SPR_POINT_FONT":
                // The plus sign comes first and pushes the digits up by one: step 1 is '0' and
                // step 10 is '9'.
                Captions.Digit(board, s, s.Step == 0 ? '+' : Digit(s.Step - 1), TypeStyle.Bold, Finishes.Plain, s.Step == 0 ? 40 : 50);
                break;
            case "SPR_UI_font":
                // Steps run along the character codes from the space on, so step 33 is 'A' and
                // step 94 is '~'. The space and whatever lies past '~' leave the board empty.
                char c = (char)(32 + s.Step);
                if (c is > ' ' and <= '~') Captions.Character(board, s, c, TypeStyle.Bold, 28, 4, Finishes.Plain);
                break;
            case "SPR_TIME" or "SPR_SCORE" or "SPR_COMPLETED":
                Captions.Write(board, s, Words.English[name], Label, Finishes.Armour);
                break;
            case "SPR_UI_RANKING" or "SPR_UI_CHAMPION":
                Captions.Write(board, s, Words.English[name], Label, Finishes.Treasure);
                break;
            case "SPR_GOOD" or "SPR_FANTASTIC" or "SPR_AWESOME" or "SPR_TERRIFIC" or "SPR_GROOVY" or "SPR_ROCKIN" or "SPR_HIT":
                Captions.Write(board, s, Words.English[name], Heavy, Finishes.Signal);
                break;
            case "SPR_BOOSTER" or "SPR_SYSTEM_CHECK" or "SPR_GET_READY" or "SPR_DESTINATION" or "SPR_REACHED" or "SPR_CHECKPOINT":
                Captions.Write(board, s, Words.English[name], Heavy, size => Finishes.Armour(size).Banner(size, Finishes.Steel));
                break;
            case "SPR_TIMEOUT" or "SPR_GAME_OVER" or "SPR_CONTINUE" or "SPR_HURRY_UP" or "SPR_FIGHT" or "SPR_GO" or "SPR_VS" or "SPR_WRONGWAY":
                Captions.Write(board, s, Words.English[name], Heavy, size => Finishes.Signal(size).Banner(size));
                break;
            case "SPR_LOWENERGY":
                Warning(board, Words.English[name]);
                break;
            case "SPR_WARNING_MISSILE":
                MissileWarning(board, s);
                break;
            case "SPR_NAME":
                Captions.Write(board, s, Words.Presented[s.Step], TypeStyle.Bold.Italic, Finishes.Armour, left: true);
                break;
            case "SPR_GAUGE":
                Gauge(board);
                break;
            case "SPR_COVER_5" or "SPR_COVER_4" or "SPR_COVER_3" or "SPR_COVER_2" or "SPR_COVER_1":
                Cover(board);
                break;
            case "SPR_RADAR_FRAME":
                RadarFrame(board);
                break;
            case "SPR_ARROW":
                Arrow(board);
                break;
            case "SPR_A":
                Buttons.Round(board, middleX, middleY, size * 0.96f, Buttons.Green, "A");
                break;
            case "SPR_B":
                Buttons.Round(board, middleX, middleY, size * 0.96f, Buttons.Red, "B");
                break;
            case "SPR_C":
                Buttons.Round(board, middleX, middleY, size * 0.96f, Buttons.Blue, "C");
                break;
            case "SPR_PAUSE_BUTTON":
                Buttons.Pause(board, middleX, middleY, size * 0.96f);
                break;
            case "SPR_PAD" or "SPR_DIGITAL_PAD":
                Buttons.Cross(board, middleX, middleY, size * 0.96f);
                break;
            case "SPR_STICK":
                Buttons.Stick(board, middleX, middleY, size * 0.96f);
                break;
            // In the weapon icons the tile goes down first, then the weapon, then its name, each
            // over the one before.
            case "SPR_ICON_em":
                Icons.Tile(board, middleX, middleY, size - 4, 0x58F0B0);
                Icons.Vortex(board, middleX, middleY, size * 0.82f, 0x4CF0B0);
                Named(board, "VORTEX");
                break;
            case "SPR_ICON_skarn":
                Icons.Tile(board, middleX, middleY, size - 4, 0xB88CFF);
                Icons.Strike(board, middleX, middleY, size * 0.8f, 0x9A7CFF);
                Named(board, "RAY STRIKE");
                break;
            case "SPR_ICON_cannon":
                Icons.Tile(board, middleX, middleY, size - 4, 0xFF9A4A);
                Icons.Cannons(board, middleX - 12, middleY + 6, size * 0.78f, 0x7CFF8A);
                Named(board, "CANNONS");
                break;
            case "SPR_ICON_plasma":
                Icons.Tile(board, middleX, middleY, size - 4, Finishes.Cyan);
                Icons.Rifle(board, middleX, middleY, size * 0.8f, 3, Finishes.Cyan);
                break;
            case "SPR_ICON_back":
                board.Build(Shape.Plate(5, 5, board.Width - 10, board.Height - 10, 18, 6, 18, 6), Finishes.Panel(3));
                Captions.Write(
                    board, "BACK", TypeStyle.Bold, Finishes.Armour, board.Width * 0.2f, board.Height * 0.27f, board.Width * 0.6f,
                    board.Height * 0.46f);
                break;
            case "SPR_BOSS1" or "SPR_BOSS2" or "SPR_BOSS3" or "SPR_BOSS4" or "SPR_BOSS5":
                // The last character of the name is the boss's number from 1, so "SPR_BOSS3" takes
                // entry 2.
                Portraits.Window(board, Cast.BossesTwo[name[^1] - '1'], 0xE8402E);
                break;
            default:
                // The Japanese table decides for both languages which names are lines. "SPR_QUITJ"
                // is cut to "SPR_QUIT" and takes the Japanese words; plain "SPR_QUIT" is found by
                // the same key but takes the English ones. The cut name is passed on so that both
                // get the same finish in Line. A name missing from the table paints nothing, and
                // one that is in it needs an English entry as well.
                if (name.EndsWith('J') && Words.Japanese.TryGetValue(name[..^1], out string? words)) Line(board, s, name[..^1], words);
                else if (Words.Japanese.ContainsKey(name)) Line(board, s, name, Words.English[name]);
                break;
        }
    }

    /// <summary>What the shop calls a weapon, along the upper edge: the lower one has its stock.</summary>
    private static void Named(Board board, string name) =>
        Captions.Write(
            board, name, TypeStyle.Bold, Finishes.Armour, board.Width * 0.16f, board.Height * 0.09f, board.Width * 0.74f,
            board.Height * 0.1f, left: true);

    /// <summary>Warnings get their colour from the game; menu lines are armour plate.</summary>
    private static void Line(Board board, AtlasSprite s, string name, string words)
    {
        // A new menu line has to be added here, or it is drawn plain like a warning.
        bool menu = name is "SPR_PAUSE" or "SPR_RETURN_TO_GAME" or "SPR_QUIT" or "SPR_YES" or "SPR_NO";
        // The pause title stands out in the signal finish from the choices below it. Warnings, in
        // the next line, are set to the left when the sprite's pivot lies within 60 of its left
        // side.
        if (menu) Captions.Write(board, s, words, TypeStyle.Bold, name == "SPR_PAUSE" ? Finishes.Signal : Finishes.Armour);
        else Captions.Write(board, s, words, TypeStyle.Bold, Finishes.Plain, left: s.PivotX < 60);
    }

    /// <summary>Panel of the three gauges and the gold. The game draws its bars from x 155, at y 43, 63 and 85, 16 high.</summary>
    private static void Gauge(Board board)
    {
        // The whole panel is laid out in fixed pixels and doesn't follow the board's size, because
        // the game's bars are fixed too.
        var body = Shape.Points(74, 26, 492, 26, 506, 40, 506, 96, 494, 108, 300, 108, 286, 147, 98, 147, 70, 118);
        board.Build(body.Grow(-3), Finishes.Panel(2.2f) with { Rims = [new(2, Finishes.Night)] });
        board.Build(Shape.Points(92, 5, 300, 5, 318, 23, 74, 23), Finishes.Marking(1.6f) with { Rims = [new(1.4f, Finishes.Night)] });
        Captions.Write(
            board, "TARVIK SYSTEM", new TypeStyle(0.2f, Spacing: 0.1f), _ => new Finish { Face = Finishes.Night }, 104, 8.5f, 160, 12,
            left: true);
        // The rows can't be evenly spaced: they start at 43, 63 and 85, so the third takes 42
        // instead of 40. Each well reaches 2 above and 2 below its bar, the first from 41 to 61.
        for (int i = 0; i < 3; i++)
        {
            float y = 43 + (i == 2 ? 42 : 20 * i);
            int color = i switch { 0 => 0xFF3A5A, 1 => 0x3AA8FF, _ => 0x3AF07A };
            var well = Shape.Points(153, y - 2, 501, y - 2, 492, y + 18, 153, y + 18);
            board.Fill(well, 0x04090E, 0.85f);
            // Taking the shrunken well from the full one leaves an outline 1 wide in the gauge's
            // colour.
            board.Fill(well - well.Grow(-1), color, 0.55f);
            // Nine ticks 34 apart part the bar into ten, the first at x 189 and the last at 461.
            // Each leans 4 to the left on its way down.
            for (int tick = 1; tick < 10; tick++)
            {
                board.Fill(
                    Shape.Points(155 + tick * 34, y, 156.4f + tick * 34, y, 152.4f + tick * 34, y + 16, 151 + tick * 34, y + 16), color,
                    0.22f);
            }
            Captions.Write(board, i switch { 0 => "ENERGY", 1 => "SHIELD", _ => "LOCK" }, Label, Finishes.Armour, 96, y + 1, 55, 14);
        }
        Icons.Coin(board, 146, 124, 26, 30);
        Captions.Write(board, "GOLD", Label, Finishes.Treasure, 96, 117, 36, 14);

        // The badge: a chest plate with its light.
        var badge = Shape.Points(16, 10, 62, 10, 88, 36, 88, 92, 52, 136, 26, 136, 2, 108, 2, 30);
        // The badge reaches to x 88 and the panel begins at 70, so it has to be built after the
        // panel to lie over its left end. The labels start at 96 to stay clear of it.
        board.Build(badge.Grow(-2.5f), Finishes.Plate(4));
        // Shrunk by 11 where the plate below was shrunk by 2.5, so 8.5 of the plate stays visible
        // as a border.
        board.Build(badge.Grow(-11), Finishes.Steelwork(2.5f));
        Icons.Chevron(board, 45, 70, 52);
        board.Build(Shape.Points(20, 14, 58, 14, 66, 22, 12, 22), Finishes.Marking(1.4f));
    }

    /// <summary>A shutter over the part of a gauge that can't be filled yet. Its left edge leans like the bars' ends.</summary>
    private static void Cover(Board board)
    {
        // Only the right edge follows the board's width; top, foot and the slant on the left are
        // fixed, which lets covers of different lengths share one shape.
        float right = board.Width - 3, top = 2.5f, foot = 21.5f;
        var plate = Shape.Points(13, top, right, top, right - 3, foot, 4, foot);
        board.Build(plate, new Finish
        {
            Face = new((0, Ramp.Hex(0x5E8298)), (0.5f, Ramp.Hex(0x35566C)), (0.55f, Ramp.Hex(0x274459)), (1, Ramp.Hex(0x48697E))),
            Edge = Ramp.Of(0x0E2230, 0x7FA6BA, 0xE8F4FA),
            Bevel = 1.8f,
            Rims = [new(1.4f, Finishes.Night)],
        });
        // Dark slots every 17, as many as the width allows. On a board 150 wide, right is 147 and
        // the slots start at 24, 41 and so on to 109: six. At a width of 51 or less there are
        // none.
        for (float x = 24; x < right - 24; x += 17)
        {
            board.Build(
                Shape.Points(x + 4, 8, x + 13, 8, x + 9, 16, x, 16),
                new Finish { Face = Ramp.Of(0x0B1A26, 0x1B3446), Edge = Ramp.Of(0x9CC0D2, 0x2A4A5E, 0x08131C), Bevel = 0.9f });
        }
        // The orange mark is measured from the right edge, so it keeps its place at the end
        // whatever the number of slots.
        board.Fill(Shape.Points(right - 17, 7.5f, right - 8, 7.5f, right - 9.6f, 16.5f, right - 18.6f, 16.5f), 0xF4582A, 0.95f);
    }

    /// <summary>Lies over the radar picture, which fills 128 by 64 pixels of its middle.</summary>
    private static void RadarFrame(Board board)
    {
        float w = board.Width, h = board.Height;
        var outer = Shape.Plate(1.5f, 1.5f, w - 3, h - 3, 12, 4, 12, 4);
        // Taking out the inner plate leaves a ring 5.5 wide, from 1.5 to 7, and an empty middle
        // through which the radar is seen.
        var frame = outer - Shape.Plate(7, 7, w - 14, h - 14, 9, 2, 9, 2);
        board.Build(frame, Finishes.Plate(1.6f));
        // The markings are cut with the outer plate so that they can't stick out of it. They take
        // the middle 40 percent of each side and end at 6, just short of the ring's inner edge at
        // 7.
        board.Build(
            (outer & Shape.Box(0, h * 0.3f, 6, h * 0.4f)) + (outer & Shape.Box(w - 6, h * 0.3f, 6, h * 0.4f)), Finishes.Marking(1.2f));
    }

    private static void Arrow(Board board)
    {
        float w = board.Width, h = board.Height;
        var arrow = Icons.ArrowShape(w / 2, h / 2, w * 0.74f, h * 0.78f);
        // The glow goes down before the arrow, which then covers its middle. Measures are shares
        // of the width and height, so the arrow fits a board of another size.
        board.Shine(arrow, Finishes.Cyan, w * 0.14f, 0.7f, 0);
        board.Build(
            arrow,
            new Finish { Face = Ramp.Of(0xE8FCFF, 0x58D8F8, 0xA8F4FF), Edge = Ramp.Of(0x0E5C90, 0x58D8F8, 0xFFFFFF), Bevel = w * 0.05f });
    }

    private static void Warning(Board board, string words)
    {
        float w = board.Width, h = board.Height;
        var plate = Shape.Plate(4, 4, w - 8, h - 8, 18, 6, 18, 6);
        board.Build(plate, new Finish { Face = Ramp.Of(0xE82838, 0x8A0A1C), Edge = Ramp.Of(0x3A0408, 0xFF6A5A, 0xFFE0D0), Bevel = 3, Rims = [new(2.5f, Finishes.Night)] });
        // The stripes are limited to the plate, so its cut corners stay free. The words keep to y
        // 20 and below and end 20 above the foot, 2 clear of either band; a board 100 high leaves
        // them 60.
        Stripes(board, plate & (Shape.Box(0, 0, w, 18) + Shape.Box(0, h - 18, w, 18)));
        Captions.Write(board, words, TypeStyle.Bold, Finishes.Armour, 22, 20, w - 44, h - 40);
    }

    private static void Stripes(Board board, Shape area)
    {
        // Bounds are those of the whole area. For two bands that takes in the gap between them, so
        // a bar runs on in one line from the upper band to the lower.
        var (left, top, right, bottom) = area.Bounds();
        var bars = Shape.Empty;
        // Bars lean left towards the foot, so the loop has to go past the right edge by the area's
        // height or the lower right corner would lack them. From 4 to 196 and 92 high it runs
        // below 288: eleven bars, the last at 264, whose foot lies at 172 to 185. A bar is 13 wide
        // in steps of 26, so dark and yellow are equal.
        for (float x = left; x < right + bottom - top; x += 26)
            bars += Shape.Points(x + 12, top, x + 25, top, x + 13 - (bottom - top), bottom, x - (bottom - top), bottom);
        board.Fill(area & bars, 0x12060A, 0.85f);
        // Yellow goes only where no bar is. Both fills are slightly see-through, and laid over
        // each other they would mix.
        board.Fill((area - bars).Grow(-0.01f), 0xFFC23E, 0.95f);
    }

    private static void MissileWarning(Board board, AtlasSprite s)
    {
        float w = board.Width, h = board.Height;
        // A triangle with clipped corners, 160 wide and with fixed heights; only its middle
        // follows the board, which has to be at least 160 wide to hold it.
        var sign = Shape.Points(w / 2, 6, w / 2 + 80, 122, w / 2 + 68, 128, w / 2 - 68, 128, w / 2 - 80, 122);
        board.Build(sign.Grow(-3), new Finish { Face = Ramp.Of(0xFFD84A, 0xF08A12), Edge = Ramp.Of(0x7A3A06, 0xFFC040, 0xFFFFFF), Bevel = 4, Rims = [new(3, Finishes.Night)] });
        // The dark field is shrunk by 16 and the yellow one by 3, which leaves a yellow border 13
        // wide. The missile then lies on the dark field.
        board.Build(
            sign.Grow(-16), new Finish { Face = Ramp.Of(0x2A1A12, 0x120A0A), Edge = Ramp.Of(0xFFE080, 0x6A3A10, 0x1A0E08), Bevel = 2 });
        Icons.Missile(board, w / 2 + 3, 88, 74, -50);
        // The words get what is left below the sign: a board 160 high gives them 33. The board has
        // to be higher than 127.
        Captions.Write(board, Words.English[s.Run], Heavy, size => Finishes.Signal(size), 4, 126, w - 8, h - 127);
    }

    /// <summary>
    /// Takes one digit from 0 to 9. Callers shift their steps first, and the value isn't checked
    /// here.
    /// </summary>
    private static char Digit(int digit) => (char)('0' + digit);
}
