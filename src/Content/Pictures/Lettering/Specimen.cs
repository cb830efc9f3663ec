/*
 * Draws sample rows in white on a dark sheet and writes the encoded picture to a file. Save
 * creates the surface, sends each row through the local function Line and encodes once the last
 * row is drawn. The rows share the base line y, which Line moves down after drawing, so the order
 * of the calls is the order on the sheet.
 */
using SkiaSharp;

namespace Tarvik.Content.Pictures.Lettering;

/// <summary>A sheet that shows the typeface in its weights, to look at after a change.</summary>
internal static class Specimen
{
    /// <param name="texts">Lines to show in bold at a large size instead of the whole typeface.</param>
    public static void Save(string file, ReadOnlySpan<string> texts)
    {
        // Three given texts make a sheet 550 high: their base lines fall at 130, 297.4 and 464.8,
        // since a row at size 108 takes 167.4.
        using var surface = SKSurface.Create(new SKImageInfo(1500, texts.Length == 0 ? 960 : 40 + texts.Length * 170));
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(0xFF10283A));
        float y = 80;
        void Line(string text, TypeStyle style, float size)
        {
            using var path = TextLine.Set(text, style, size).ToPath(30, y);
            using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawPath(path, ink);
            y += size * 1.55f;
        }
        if (texts.Length > 0) y = 130;
        foreach (string text in texts) Line(text, TypeStyle.Bold, 108);
        if (texts.Length == 0) Whole();
        using var image = surface.Snapshot();
        using var png = image.Encode();
        File.WriteAllBytes(file, png.ToArray());

        void Whole()
        {
            Line("ABCDEFGHIJKLMNOPQRSTUVWXYZ", TypeStyle.Bold, 46);
            Line("abcdefghijklmnopqrstuvwxyz", TypeStyle.Bold, 46);
            Line("0123456789 .,:;!?'\"-_/\\|+=<>~^`*", TypeStyle.Bold, 46);
            Line("#$%&()[]{}@\u00A9 TARVIK 2  AVATAR WAVE", TypeStyle.Bold, 46);
            Line("TARVIK PREPARE TO BATTLE", TypeStyle.Black.Italic, 46);
            Line("Game over. Continue? hamburgefonstiv 2048", TypeStyle.Regular, 40);
            Line("Lock energy system 100% LEVEL CLEARED", TypeStyle.Light, 40);
            Line("アイウエオ カキクケコ サシスセソ タチツテト", TypeStyle.Bold, 50);
            Line("ナニヌネノ ハヒフヘホ マミムメモ ヤユヨ", TypeStyle.Bold, 50);
            Line("ラリルレロ ワヲン ー・「」 ガギグゲゴ", TypeStyle.Bold, 50);
            Line("パピプペポ ァィゥェォ ッャュョ ジズゼゾ ヴ", TypeStyle.Bold, 50);
            Line("エネルギー シールド ゲームオーバー ミサイル", TypeStyle.Black.Italic, 50);
            Line("ゲームニモドル ロックエネルギー", TypeStyle.Regular, 50);
        }
    }
}
