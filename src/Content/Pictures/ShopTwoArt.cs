using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures;

/// <summary>Game two's shop.</summary>
public static class ShopTwoArt
{
    private const int Panels = 15;
    private const int PanelsJapanese = 34;

    public static void Paint(Board board, AtlasSprite s)
    {
        float x = board.Width / 2, y = board.Height / 2;
        switch (s.Entry)
        {
            case < Panels:
                Item(board, s.Entry, x, y, board.Width);
                break;
            case < Panels + 18:
                Panel(board, Words.Goods[s.Entry - Panels]);
                break;
            case >= PanelsJapanese and < PanelsJapanese + 18:
                // The last three run backwards in this language.
                int item = s.Entry - PanelsJapanese;
                Panel(board, Words.GoodsJapanese[item < 15 ? item : 32 - item]);
                break;
            case 33:
                // The price begins 70 pixels behind the middle of the word.
                Captions.Write(board, "PRICE", new TypeStyle(0.2f, Spacing: 0.03f), Finishes.Treasure, 4, board.Height * 0.22f, board.Width * 0.74f, board.Height * 0.62f, left: true);
                break;
            case 52:
                board.Build(Icons.ArrowShape(x, y, board.Width * 0.8f, board.Height * 0.84f), Finishes.Marking(2.4f) with { Rims = [new(2, Finishes.Night)] });
                break;
            case 63:
                Label(board, "BUY", 0x2EAF5A);
                break;
            case 65 or 66 or 67 or 68:
                // English first, then Japanese; can't be had, then costs too much.
                bool costly = s.Entry % 2 == 0;
                Label(board, s.Entry < 67 ? costly ? "TOO EXPENSIVE" : "NOT AVAILABLE" : costly ? "オカネ ブソク" : "カエマセン", costly ? 0xC8382A : 0x4A6274);
                break;
        }
    }

    /// <summary>Three refills, three larger tanks, three steps each of gun, armour and jet.</summary>
    private static void Item(Board board, int item, float x, float y, float size)
    {
        int[] colors = [0xFF5A5A, 0x5AF08A, 0x5AB0FF];
        int color = item < 6 ? colors[item % 3] : item < 9 ? 0xFFB04A : item < 12 ? 0x9CC8E0 : Finishes.Cyan;
        Icons.Tile(board, x, y, size - 3, color);
        float inner = size * 0.74f;
        if (item < 6)
        {
            if (item % 3 == 0) Icons.Bolt(board, x, y, inner * 1.05f, Finishes.Signal(inner * 0.7f));
            else if (item % 3 == 1) Icons.Sight(board, x, y, inner, color);
            else Icons.Shield(board, x, y, inner, 0x3A8CF0);
            if (item < 3) return;
            float at = size * 0.77f, u = size / 72;
            board.Build(Shape.Box(at - 3.4f * u, at - 10 * u, 6.8f * u, 20 * u) + Shape.Box(at - 10 * u, at - 3.4f * u, 20 * u, 6.8f * u), Finishes.Plate(1.5f * u) with { Rims = [new(1.8f * u, Finishes.Night)] });
            return;
        }
        int level = (item - 6) % 3 + 1, track = (item - 6) / 3;
        var model = track switch
        {
            0 => new Sitting($"Rifle{level}Prefab", 62, 18),
            1 => new Sitting($"Robot{level}Prefab", -20, 8, ["Bip01 Spine1", "Bip01 Spine", "Torso"]),
            _ => new Sitting($"Chest{level}Prefab", 155, 14),
        };
        bool modelled = ModelShelf.Find(model.Name) != null;
        if (modelled) Portraits.Paint(board, model, x - inner / 2, y - inner / 2, inner, inner, 0.8f);
        else if (item < 9) Icons.Rifle(board, x, y, inner * 1.05f, level, color);
        else if (item < 12) Icons.Chest(board, x, y, inner, level, Finishes.Cyan);
        else Icons.JetPack(board, x, y, inner, level, color);
        for (int i = 0; i < level; i++) board.Fill(Shape.Disc(size * 0.17f + i * size * 0.1f, size * 0.86f, size * 0.042f, 4), Finishes.Gold);
    }

    /// <summary>What a ware is called and what it does; the game draws a shadow under it.</summary>
    private static void Panel(Board board, string text)
    {
        string[] lines = text.Split('|');
        float w = board.Width - 4;
        Captions.Paragraph(board, [lines[0]], TypeStyle.Bold.Wide(0.82f), _ => new Finish { Face = Ramp.Of(0xFFE6A0, 0xFFB03A) }, 2, 6, w, 42, left: true);
        Captions.Paragraph(board, lines.AsSpan(1), new TypeStyle(0.175f, 0.84f), _ => new Finish { Face = Ramp.Of(0xFFFFFF, 0xD8E6EE) }, 2, 54, w, lines.Length == 2 ? 31 : 66, left: true);
    }

    private static void Label(Board board, string text, int color)
    {
        float w = board.Width, h = board.Height;
        board.Build(Shape.Plate(2, 2, w - 4, h - 4, 7, 2, 7, 2), new Finish
        {
            Face = new Ramp((0, Ramp.Hex(color)), (1, Ramp.Hex(color) * new System.Numerics.Vector4(0.55f, 0.55f, 0.6f, 1))),
            Edge = new Ramp((0, Ramp.Hex(color) * new System.Numerics.Vector4(0.3f, 0.3f, 0.3f, 1)), (0.5f, Ramp.Hex(color)), (1, System.Numerics.Vector4.One)),
            Bevel = 1.8f,
            Rims = [new(1.2f, Finishes.Night)],
        });
        Captions.Write(board, text, TypeStyle.Bold, _ => new Finish { Face = 0xFFFFFF }, 8, h * 0.24f, w - 16, h * 0.54f);
    }
}
