/*
 * Paints the backgrounds of the title menus and of game one's shop, and registers a painter for
 * each. A painter lays down a filmed or painted place, tints and darkens it, and only then adds
 * what must stay bright. The shop is the involved one: its plates, goods and captions have to sit
 * where the screen's own numbers and prices appear. Its places are therefore given in pixels of
 * the screen and scaled to the page by Screen, while sizes inside a ware and the hints at the foot
 * are in page units.
 */
using System.Numerics;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Content.Pictures.Shell;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>What stands behind menus and shops.</summary>
public sealed class MenuPages : IContentModule
{
    /// <summary>From pixels of the screen to the page's.</summary>
    private const float Screen = 0.8f;

    /// <summary>
    /// The Shows entries name the model that the painter films: room 0 for a scene in level 0, the
    /// hangar for ShootHangar. An entry has to change with its painter.
    /// </summary>
    public void Register(ContentCatalog catalog)
    {
        catalog.Texture("Bg1tex", () => Page.Paint(FirstGame));
        catalog.Shows("Bg1tex", Film.Rooms[0]);
        catalog.Texture("Bg2tex", () => Page.Paint(SecondGame));
        catalog.Texture("tvk1back", () => Page.Paint(Quiet));
        catalog.Shows("tvk1back", Film.Hangar);
        catalog.Texture("tvk1shopback", () => Page.Paint(FirstShop));
        catalog.Shows("tvk1shopback", Film.Hangar);
    }

    private static void FirstGame(Page page)
    {
        // With no actors in the scene, the camera stands on the course itself, 14 above the flight
        // line, and looks straight ahead.
        page.Show(new Scene(0, 0.13f) { Lens = 54, Lift = 14 });
        page.Vignette();
    }

    private static void SecondGame(Page page)
    {
        // The lambda picks the overload of Show that hands over the whole page as the frame.
        page.Show((board, frame) => View.Space(board, frame, Planet.Home));
        page.Vignette();
    }

    private static void Quiet(Page page)
    {
        // The block frees the large bitmap as soon as Show has drawn it.
        using (var hangar = Film.ShootHangar(new(150, 10, 440), new(-70, 62, 0), 50, (int)Page.Width, (int)Page.Height))
            page.Show(hangar, 2.2f);
        page.Filter(0x7C9CDC);
        page.Veil(0x061226, 0, 0, 0.35f, 0, Page.Height, 0.5f);
        // Comes after the tint, so the lines keep their colour, and before the vignette, so they
        // fade at the edges too.
        Grid(page);
        page.Vignette(0.6f);
    }

    /// <summary>Fine slanted lines, as on the robots' armour.</summary>
    private static void Grid(Page page)
    {
        // Each line leans 240 to the left on its way down, so the loop runs past the right edge:
        // the last starts at 1260 and reaches the foot at 1020, in the corner.
        for (int i = -6; i < 16; i++)
        {
            float x = i * 84;
            page.Board.Fill(Shape.Points(x, 0, x + 1.4f, 0, x - 238.6f, Page.Height, x - 240, Page.Height), 0x6FB4D8, 0.1f);
        }
    }

    private static void FirstShop(Page page)
    {
        using (var hangar = Film.ShootHangar(new(-150, 30, 470), new(-30, 50, 0), 56, (int)Page.Width, (int)Page.Height))
            page.Show(hangar, 1.2f);
        page.Filter(0x8CA8E0);
        page.Veil(0x061226, 0, 0, 0.3f, 0, Page.Height, 0.5f);
        Grid(page);
        // The last step that darkens the page; heading, plates and wares follow it and keep their
        // full colours.
        page.Vignette(0.6f);
        var board = page.Board;
        Captions.Write(
            board, "HANGAR SHOP", TypeStyle.Black.Italic, size => Finishes.Armour(size).Banner(size, Finishes.Orange), 186, 20, 420, 62,
            left: true);
        // Board and Text scale screen pixels themselves. Icons and Captions take page units, so
        // their places are multiplied by the caller and their sizes are not. The coin's 54 is the
        // plate's middle, 24 + 60 / 2.
        Board(board, 960, 24, 220, 60);
        Icons.Coin(board, 1004 * Screen, 54 * Screen, 38, 38);

        float[] columns = [235, 480, 717, 957];
        for (int i = 0; i < 8; i++)
        {
            // Four wares to a row; the exit, number 7, stands 15 pixels right of its column. Ware
            // sets its coins at fixed heights, 381 and 638, which belong to these rows of 200 and
            // 430 and must move with them.
            float x = columns[i % 4], y = i < 4 ? 200 : 430;
            Ware(board, i, (i == 7 ? 972 : x) * Screen, y * Screen);
        }
        // The robot's stock at the foot, where the shop draws gauges and numbers.
        Board(board, 380, 668, 540, 80);
        Text(board, "LOCK-ON", 392, 675, 106);
        Text(board, "SHIELD", 392, 715, 106);
        Board(board, 950, 612, 190, 70);
        Icons.Bomb(board, 992 * Screen, 647 * Screen, 44, 44);
        // Stands without a plate of its own, between the exit and the bombs' plate.
        Text(board, "SECONDS", 968, 548, 90);
        Hint(page, LessonPages.AllWays, "CHOOSE", 384);
        Hint(page, LessonPages.A, "BUY OR EXIT", 568, isClicked: true);
    }

    /// <summary>At the very foot, for pad and keyboard, and for the mouse where a click does it.</summary>
    private static void Hint(Page page, int button, string text, float left, bool isClicked = false)
    {
        // Page units here, unlike in Text. The icons' middles are 34 apart, which leaves 4 between
        // them.
        const float middle = 619, size = 30;
        LessonPages.Icon(page, b => ButtonSheets.PaintPadButton(b, button), left, middle, size);
        LessonPages.Icon(page, b => ButtonSheets.PaintKey(b, button), left + 34, middle, size);
        if (isClicked)
        {
            Mouse(page.Board, left + 57, middle - 12);
            // Makes room for the mouse, so it must follow the drawing above. With left at 568 the
            // mouse ends at 642 and the text starts at 648.
            left += 22;
        }
        Captions.Write(page.Board, text, TypeStyle.Bold.Italic, Page.Quiet, left + 58, middle - 8, 100, 16, left: true);
    }

    /// <summary>A mouse with its left button lit.</summary>
    private static void Mouse(Board board, float x, float y)
    {
        var body = Shape.Plate(x, y, 17, 24, 6, 6, 6, 6);
        board.Build(body, Finishes.Armour(20));
        // Cut with the body, so the lit button keeps its rounded corner.
        board.Build(body & Shape.Box(x, y, 8, 10), Finishes.Signal(10));
    }

    /// <summary>
    /// x and y are the upper left corner of the picture field, in page units; the plate reaches 6
    /// beyond it. Wares 0 to 3 are the upper row, 4 to 6 the tanks, and 7 is the exit, which
    /// returns early and needs no entry in Words.WaresOne.
    /// </summary>
    private static void Ware(Board board, int ware, float x, float y)
    {
        const float wide = 134, high = 107;
        bool isExit = ware == 7;
        var plate = isExit ? Shape.Plate(x - 6, y - 6, 123, 78, 12, 4, 12, 4) : Shape.Plate(x - 6, y - 6, wide + 12, ware < 4 ? 172 : 190, 14, 4, 14, 4);
        board.Build(plate, Finishes.Panel(2.4f));
        if (isExit)
        {
            board.Build(Shape.Plate(x + 2, y + 2, 107, 62, 10, 4, 10, 4), Finishes.Marking(2));
            Captions.Write(board, "EXIT", TypeStyle.Black.Italic, Finishes.Armour, x + 8, y + 14, 95, 38);
            return;
        }
        float cx = x + wide / 2, cy = y + high / 2;
        // Fades from the row's colour in the middle to dark at 84 units. The side edges, 67 away,
        // are at 0.8; only the corners, 85.7 away, reach the limit.
        board.Fill(Shape.Plate(x, y, wide, high, 10, 3, 10, 3), (px, py) =>
            Vector4.Lerp(
                Ramp.Hex(ware < 4 ? 0x2E7CA6 : 0x8A4A9C), Ramp.Hex(0x0C1C2A),
                Math.Clamp(new Vector2(px - cx, py - cy).Length() / 84, 0, 1)));
        bool isTank = ware >= 4;
        float size = isTank ? 66 : 82;
        // A tank shows the same icon as the ware above it: 4 is a bolt like 0. The bomb comes up
        // for ware 3 alone, as 7 has left already.
        switch (ware % 4)
        {
            case 0: Icons.Bolt(board, cx, cy, size, Finishes.Treasure(size * 0.5f)); break;
            case 1: Icons.Shield(board, cx, cy, size, Finishes.Cyan); break;
            case 2: Icons.Sight(board, cx, cy, size, Finishes.Green); break;
            case 3: Icons.Bomb(board, cx, cy, size, size); break;
        }
        if (isTank)
        {
            board.Build(Shape.Ring(cx, cy, 49, 5, 8, 22.5f), Finishes.Plate(1.6f));
            Captions.Write(board, "+", TypeStyle.Black, Finishes.Signal, x + wide - 38, y + 2, 36, 40);
        }
        Captions.Write(
            board, Words.WaresOne[ware], TypeStyle.Bold.Wide(0.84f), Page.Quiet, x + 2, y + high + (isTank ? 12 : 1), wide - 4, 17);
        // The shop writes the price behind the coin.
        Icons.Coin(board, x + 22, (isTank ? 638 : 381) * Screen, 21, 21);
    }

    /// <summary>A dark plate, in pixels of the screen.</summary>
    private static void Board(Board board, float x, float y, float width, float height) =>
        board.Build(Shape.Plate(x * Screen, y * Screen, width * Screen, height * Screen, 14, 4, 14, 4), Finishes.Panel(2.4f));

    /// <summary>
    /// Place and width are scaled, but the letters' height of 18 is already in page units.
    /// </summary>
    private static void Text(Board board, string text, float x, float y, float width) =>
        Captions.Write(board, text, TypeStyle.Bold.Italic, Page.Quiet, x * Screen, y * Screen, width * Screen, 18, left: true);
}
