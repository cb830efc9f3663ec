/*
 * Paints the menu sprites, mostly by drawing the art and then letting Mood.Turn recolour the
 * bitmap. The turn works on whatever the board holds at that moment, so what must keep its own
 * colours is drawn after it or returns before it.
 */
using Tarvik.Content.Pictures;

namespace Tarvik.Content.Game2.Screens;

/// <summary>The sprites of the second game: letters and plates of both games, in its own <see cref="Mood"/>.</summary>
internal static class MenuArt
{
    public static void Title(Board board, AtlasSprite s)
    {
        if (s.Run == "SPR_TITLE")
        {
            SecondLogo.Paint(board, 0, 0, board.Width, board.Height);
            return;
        }
        FrontArt.Paint(board, s);
        Mood.Turn(board.Bitmap);
    }

    public static void Goods(Board board, AtlasSprite s)
    {
        ShopTwoArt.Paint(board, s);
        Mood.Turn(board.Bitmap);
        // Drawn after the turn, so the gear keeps the colours it is painted in.
        ShopTwoArt.Gear(board, s);
    }

    public static void Display(Board board, AtlasSprite s)
    {
        HudTwoArt.Paint(board, s);
        // Portraits keep their colours.
        if (!s.Run.StartsWith("SPR_BOSS", StringComparison.Ordinal)) Mood.Turn(board.Bitmap);
    }

    public static void Scores(Board board, AtlasSprite s)
    {
        if (s.Run == "SPR_STAT_robot")
        {
            HeroPortrait.Paint(board);
            return;
        }
        if (s.Run == "SPR_LEAD_stage")
        {
            // Icon turns its frame itself before it lays the still beneath, so another turn here
            // would recolour both.
            Stills.Icon(board, s.Step);
            return;
        }
        ScoreArt.Paint(board, s);
        Mood.Turn(board.Bitmap);
    }

    public static void Options(Board board, AtlasSprite s)
    {
        OptionArt.Paint(board, s);
        Mood.Turn(board.Bitmap);
    }
}
