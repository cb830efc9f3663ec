/*
 * Paints the sprites of game two's shop, choosing by the sprite's entry number. Paint covers
 * tiles, text panels in two languages, the price heading, an arrow and the button labels; an entry
 * it has no case for leaves the board as it was. Gear handles only entries 6 to 14, where Item
 * lays a bare tile, and adds a portrait and marks for the level. Panel texts come from Words, so
 * the order of those arrays and the entry numbers here have to change together.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures;

/// <summary>Game two's shop.</summary>
public static class ShopTwoArt
{
    private const int FirstGear = 6;
    /// <summary>
    /// Both the end of the item tiles and the first English panel: 18 panels fill entries 15 to 32,
    /// the price takes 33, and the Japanese panels begin at 34.
    /// </summary>
    private const int Panels = 15;
    private const int PanelsJapanese = 34;

    /// <summary>Dark lacquer on a dark tile: small pictures need more light than large ones.</summary>
    private static readonly Look Light = StudioLooks.Portrait with
    {
        Bloom = 0,
        Sun = Vector3.Normalize(new(-0.5f, 0.7f, 0.8f)),
        SunColor = new(4.2f, 3.8f, 3.3f),
        AmbientUp = new(0.9f, 1.0f, 1.3f),
        AmbientDown = new(0.5f, 0.45f, 0.55f),
    };

    public static void Paint(Board board, AtlasSprite s)
    {
        float x = board.Width / 2, y = board.Height / 2;
        switch (s.Entry)
        {
            case < Panels:
                Item(board, s.Entry, x, y, board.Width);
                break;
            // Relies on the case above having taken the entries below 15, so the index runs from 0
            // to 17.
            case < Panels + 18:
                Panel(board, Words.Goods[s.Entry - Panels]);
                break;
            case >= PanelsJapanese and < PanelsJapanese + 18:
                // The last three run backwards in this language.
                int item = s.Entry - PanelsJapanese;
                // Items 15, 16 and 17 read texts 17, 16 and 15. Entry 49, for example, is item 15
                // and shows the cannons.
                Panel(board, Words.GoodsJapanese[item < 15 ? item : 32 - item]);
                break;
            case 33:
                // The price begins 70 pixels behind the middle of the word.
                Captions.Write(
                    board, "PRICE", new TypeStyle(0.2f, Spacing: 0.03f), Finishes.Treasure, 4, board.Height * 0.22f, board.Width * 0.74f,
                    board.Height * 0.62f, left: true);
                break;
            case 52:
                board.Build(
                    Icons.ArrowShape(x, y, board.Width * 0.8f, board.Height * 0.84f),
                    Finishes.Marking(2.4f) with { Rims = [new(2, Finishes.Night)] });
                break;
            case 63:
                Label(board, "BUY", 0x2EAF5A);
                break;
            // Even entries are the costly ones: 66 and 68 come out red, 65 and 67 grey-blue.
            case 65 or 66 or 67 or 68:
                // English first, then Japanese; can't be had, then costs too much.
                bool costly = s.Entry % 2 == 0;
                Label(
                    board, s.Entry < 67 ? costly ? "TOO EXPENSIVE" : "NOT AVAILABLE" : costly ? "オカネ ブソク" : "カエマセン",
                    costly ? 0xC8382A : 0x4A6274);
                break;
        }
    }

    /// <summary>Three refills, three larger tanks, three steps each of gun, armour and jet.</summary>
    private static void Item(Board board, int item, float x, float y, float size)
    {
        int[] colors = [0xFF5A5A, 0x5AF08A, 0x5AB0FF];
        int color = item < FirstGear ? colors[item % 3] : item < 9 ? 0xFFB04A : item < 12 ? 0x9CC8E0 : Finishes.Cyan;
        Icons.Tile(board, x, y, size - 3, color);
        float inner = size * 0.74f;
        // Gear's tiles stay empty here, since Gear paints their picture; it needs this tile
        // beneath it.
        if (item >= FirstGear) return;
        if (item % 3 == 0) Icons.Bolt(board, x, y, inner * 1.05f, Finishes.Signal(inner * 0.7f));
        else if (item % 3 == 1) Icons.Sight(board, x, y, inner, color);
        else Icons.Shield(board, x, y, inner, 0x3A8CF0);
        // Entries 3 to 5 repeat the icons of 0 to 2 and differ by the plus sign below, which marks
        // the larger tank. Its measures are for a tile of 72 units and scale with u.
        if (item < 3) return;
        float at = size * 0.77f, u = size / 72;
        board.Build(
            Shape.Box(at - 3.4f * u, at - 10 * u, 6.8f * u, 20 * u) + Shape.Box(at - 10 * u, at - 3.4f * u, 20 * u, 6.8f * u),
            Finishes.Plate(1.5f * u) with { Rims = [new(1.8f * u, Finishes.Night)] });
    }

    /// <summary>
    /// The robot's own gear on its tile, as large as it can be told apart: rifles lie across, armour shows its shoulders.
    /// </summary>
    public static void Gear(Board board, AtlasSprite s)
    {
        if (s.Entry is < FirstGear or >= Panels) return;
        // Entry 10 is four past the first gear, so its level is 4 % 3 + 1 = 2 and its kind 4 / 3 =
        // 1: the second armour.
        int level = (s.Entry - FirstGear) % 3 + 1;
        float size = board.Width, inner = size * 0.8f, at = (size - inner) / 2;
        board.Canvas.Save();
        using var window = Shape.Plate(
            size * 0.09f, size * 0.09f, size * 0.82f, size * 0.82f, size * 0.12f, size * 0.04f, size * 0.12f, size * 0.04f)
            .ToPath();
        // Clipped before the rifle's rotation, so that the window itself stays upright. Save and
        // Restore bracket both, or the marks below would be turned too.
        board.Canvas.ClipPath(window, antialias: true);
        switch ((s.Entry - FirstGear) / 3)
        {
            case 0:
                board.Canvas.RotateDegrees(-48, size / 2, size / 2);
                // Taller than the window by 0.24 of the size and begun 0.12 higher, which gives
                // the long rifle room and keeps it centred.
                Portraits.Paint(
                    board, new Sitting($"Rifle{level}Prefab", 38, 6), at, at - size * 0.12f, inner, inner + size * 0.24f, 0.9f, Light);
                break;
            case 1:
                Portraits.Paint(
                    board, new Sitting($"Robot{level}Prefab", -24, 4, ["Head", "RPauldron", "LPauldron"]) { Margin = 0.86f }, at, at, inner,
                    inner, 0.8f, Light);
                break;
            default:
                Portraits.Paint(board, new Sitting($"Chest{level}Prefab", 155, 14) { Margin = 0.96f }, at, at, inner, inner, 0.8f, Light);
                break;
        }
        board.Canvas.Restore();
        // One mark for each level, from the left: level 3 puts them at 0.17, 0.29 and 0.41 of the
        // width. The larger dark shape goes first to leave an edge round the gold.
        for (int i = 0; i < level; i++)
        {
            var mark = Shape.Disc(size * 0.17f + i * size * 0.12f, size * 0.84f, size * 0.055f, 4);
            board.Fill(mark.Grow(size * 0.025f), Finishes.Night);
            board.Fill(mark, Finishes.Gold);
        }
    }

    /// <summary>What a ware is called and what it does; the game draws a shadow under it.</summary>
    private static void Panel(Board board, string text)
    {
        // The first part is the name, the others are the description. One line of it gets 31 units
        // of height, any other number 66, so a text of four parts would have to squeeze three
        // lines into the room for two.
        string[] lines = text.Split('|');
        float w = board.Width - 4;
        Captions.Paragraph(
            board, [lines[0]], TypeStyle.Bold.Wide(0.82f), _ => new Finish { Face = Ramp.Of(0xFFE6A0, 0xFFB03A) }, 2, 6, w, 42, left: true);
        Captions.Paragraph(
            board, lines.AsSpan(1), new TypeStyle(0.175f, 0.84f), _ => new Finish { Face = Ramp.Of(0xFFFFFF, 0xD8E6EE) }, 2, 54, w,
            lines.Length == 2 ? 31 : 66, left: true);
    }

    /// <summary>
    /// The face darkens towards one end by scaling red, green and blue; the last factor is 1, so
    /// the color's opacity stays.
    /// </summary>
    private static void Label(Board board, string text, int color)
    {
        float w = board.Width, h = board.Height;
        board.Build(Shape.Plate(2, 2, w - 4, h - 4, 7, 2, 7, 2), new Finish
        {
            Face = new Ramp((0, Ramp.Hex(color)), (1, Ramp.Hex(color) * new Vector4(0.55f, 0.55f, 0.6f, 1))),
            Edge = new Ramp((0, Ramp.Hex(color) * new Vector4(0.3f, 0.3f, 0.3f, 1)), (0.5f, Ramp.Hex(color)), (1, Vector4.One)),
            Bevel = 1.8f,
            Rims = [new(1.2f, Finishes.Night)],
        });
        Captions.Write(board, text, TypeStyle.Bold, _ => new Finish { Face = 0xFFFFFF }, 8, h * 0.24f, w - 16, h * 0.54f);
    }
}
