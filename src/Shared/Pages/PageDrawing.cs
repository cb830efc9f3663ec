using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Boxes, bars and digits that pages, displays and hint bars are drawn with, in pixels of the virtual screen.</summary>
public static class PageDrawing
{
    private const int UsualList = 0;

    /// <summary>The black bars of cinema pages.</summary>
    private const int CinemaList = 3;
    private const float CinemaBar = 96;

    /// <summary>From one letter of the interface atlas to the next.</summary>
    private const float LetterWidth = 24.8f;

    private static readonly Vector3[] affiche_barre_p = new Vector3[4];
    private static readonly Color[] affiche_barre_col = new Color[4];

    /// <summary>Up from 0 to 1 and down again, once in 64 frames.</summary>
    public static float Pulse(int frame)
    {
        int v = frame & 63;
        return (v <= 31 ? v : 63 - v) / 32f;
    }

    /// <summary>Black that runs from one opacity at the top to another at the foot.</summary>
    public static void gouraud_bar(SpriteRenderer sprite, int list, float x, float y, float tx, float ty, float c1, float c2)
    {
        var top = new Color(0, 0, 0, c1);
        var foot = new Color(0, 0, 0, c2);
        SetBox(x, y, 0, tx, ty, top, top, foot, foot);
        sprite.renderParamsIdx = list;
        sprite.Insert2DBoxOverScan(affiche_barre_p, affiche_barre_col);
    }

    /// <summary>Darkens the top and the foot of a page.</summary>
    public static void ShadeEdges(SpriteRenderer sprite, int list)
    {
        gouraud_bar(sprite, list, -10, -10, 1300, 90, 1, 0);
        gouraud_bar(sprite, list, -10, 720, 1300, 90, 0, 1);
    }

    /// <summary>Black above and below, as at the cinema; leaves the first list current.</summary>
    /// <param name="list">One without texture.</param>
    public static void DrawCinemaBars(SpriteRenderer sprite, int list = CinemaList)
    {
        affiche_cinema(sprite, list, -4);
        affiche_cinema(sprite, list, 708);
    }

    /// <summary>A box with a colour for each corner, in the current list.</summary>
    public static void insert_boxg(
        SpriteRenderer sprite, float x, float y, float tx, float ty, Color topLeft, Color topRight, Color bottomRight, Color bottomLeft)
    {
        SetBox(x, y, 1, tx, ty, topLeft, topRight, bottomRight, bottomLeft);
        sprite.Insert2DBox(affiche_barre_p, affiche_barre_col);
    }

    /// <summary>What the chosen line of a menu lies on, in the current list: it fades out to both sides.</summary>
    /// <param name="x">Of its middle.</param>
    /// <param name="tx">How far it reaches to each side.</param>
    public static void DrawCursor(SpriteRenderer sprite, float x, float y, float tx, float ty, Color color)
    {
        var clear = color with { A = 0 };
        insert_boxg(sprite, x - tx, y, tx, ty, clear, color, color, clear);
        insert_boxg(sprite, x, y, tx, ty, color, clear, clear, color);
    }

    /// <summary>
    /// What a line of a page stands on, whatever lies behind the page: a dark band that ends softly to the right, with a fine
    /// light edge above and below.
    /// </summary>
    /// <param name="list">One without texture, below the line's own.</param>
    /// <param name="shown">0 to 1.</param>
    public static void DrawRow(SpriteRenderer sprite, int list, float x, float y, float tx, float ty, Color edge, float shown)
    {
        const float line = 2;
        float full = 0.75f * tx;
        sprite.renderParamsIdx = list;
        Band(y, ty, new Color(0.02f, 0.03f, 0.09f, 0.68f * shown));
        Band(y, line, edge with { A = edge.A * shown });
        Band(y + ty - line, line, edge with { A = edge.A * shown });

        void Band(float top, float height, Color color)
        {
            var clear = color with { A = 0 };
            insert_boxg(sprite, x, top, full, height, color, color, color, color);
            insert_boxg(sprite, x + full, top, tx - full, height, color, clear, clear, color);
        }
    }

    /// <summary>Writes with the letters of the interface atlas, which all take the same room, in the current list.</summary>
    /// <param name="at">Where the first one has its middle.</param>
    public static void DrawLetters(SpriteRenderer letters, ReadOnlySpan<byte> text, Vector3 at, float scale, Color color)
    {
        var size = new Vector3(scale, scale, 1);
        foreach (byte letter in text)
        {
            // What isn't a letter has no sprite.
            if (letter is > (byte)' ' and < 127) letters.Insert2DSprite(at, size, color, (int)EnumSprite.SPR.SPR_UI_font + letter - ' ');
            at.X += LetterWidth * scale;
        }
    }

    /// <summary>The same around the middle of the text, on its shadow.</summary>
    public static void DrawCentred(SpriteRenderer letters, ReadOnlySpan<byte> text, Vector3 at, float scale, Color color)
    {
        at.X -= LetterWidth * scale * (text.Length - 1) / 2;
        DrawLetters(letters, text, at + new Vector3(2, 2, 0), scale, new Color(0, 0, 0, color.A));
        DrawLetters(letters, text, at, scale, color);
    }

    /// <summary>The decimal digits of a number, the highest first; 0 has one.</summary>
    /// <returns>How many.</returns>
    public static int Digits(int value, Span<byte> digits)
    {
        value = Math.Max(value, 0);
        int count = 1;
        for (int rest = value / 10; rest > 0; rest /= 10) count++;
        for (int i = count - 1; i >= 0; i--)
        {
            digits[i] = (byte)(value % 10);
            value /= 10;
        }
        return count;
    }

    private static void affiche_cinema(SpriteRenderer sprite, int list, float y)
    {
        SetBox(-16, y, 0, 1296, CinemaBar, Color.Black, Color.Black, Color.Black, Color.Black);
        sprite.renderParamsIdx = list;
        sprite.Insert2DBox(affiche_barre_p, affiche_barre_col);
        sprite.renderParamsIdx = UsualList;
    }

    private static void SetBox(
        float x, float y, float z, float tx, float ty, Color topLeft, Color topRight, Color bottomRight, Color bottomLeft)
    {
        affiche_barre_p[0] = new Vector3(x, y + ty, z);
        affiche_barre_p[1] = new Vector3(x + tx, y + ty, z);
        affiche_barre_p[2] = new Vector3(x, y, z);
        affiche_barre_p[3] = new Vector3(x + tx, y, z);
        affiche_barre_col[0] = bottomLeft;
        affiche_barre_col[1] = bottomRight;
        affiche_barre_col[2] = topLeft;
        affiche_barre_col[3] = topRight;
    }
}
