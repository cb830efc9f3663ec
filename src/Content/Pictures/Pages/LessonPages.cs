/*
 * Paints the lesson pages of both games and registers their painters with the catalogue under
 * fixed names. Controls pairs words, button numbers and touch icons into lines, and Legend draws
 * such a list either with pad and keyboard icons or with touch icons, so one list serves two
 * textures. Game one's pages lie on Ground, a blurred street shot that they share. Game two's
 * control and display pages are painted first and get a still laid under them at the end. The
 * lists are paired during Register, while stills and shots are opened only when a painter runs.
 */
using SkiaSharp;
using Tarvik.Content.Game2.Screens;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Content.Pictures.Shell;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>Tutorials: what the buttons do, for pads and keys or for fingers, and what the display says.</summary>
public sealed class LessonPages : IContentModule
{
    // Places in the sheet of hint icons.
    internal const int A = 0;
    private const int B = 1;
    private const int X = 2;
    private const int Start = 5;
    private const int LeftShoulder = 6;
    private const int RightShoulder = 7;
    /// <summary>
    /// MenuPages shows this one and A in the hints of its shop too.
    /// </summary>
    internal const int AllWays = 14;

    /// <summary>One line: the buttons of pad and keyboard, and what fingers touch instead.</summary>
    private readonly record struct Control(string Text, int[] Buttons, params TouchIcon[] Fingers);

    /// <summary>Behind the text of game one's tutorial, so it is taken once.</summary>
    private static readonly Lazy<SKBitmap> Street = new(
        () => Film.Shoot(new Scene(0, 0.3f) { Lift = 12 }, (int)Page.Width / 2, (int)Page.Height / 2));

    /// <summary>What stands behind game two's lessons.</summary>
    private static readonly string[] Behind = ["level1", "level2", "level3", "level4"];

    /// <summary>
    /// The order counts, as entry i is explained by Words.PickUpsOne[i]. Seven rows fill the page:
    /// they step by 60 from 108, so the seventh plate ends at 524, while an eighth would end at
    /// 584, inside the veil that Foot starts at 574.
    /// </summary>
    private static readonly string[] PickUps =
        ["Tvk1BonusEnergyPrefab", "Tvk1BonusShieldPrefab", "Tvk1BonusLockPrefab", "Tvk1BonusGoldPrefab", "Tvk1BonusDolarPrefab", "Tvk1BonusPowerUpPrefab", "Tvk1BonusBoosterPrefab"];

    public void Register(ContentCatalog catalog)
    {
        Add(catalog, "tvk1tuto1", "CONTROLS", Controls(
            Words.ActionsOne, [[AllWays], [A], [B], [X], [LeftShoulder, RightShoulder], [Start]],
            [[TouchIcon.Pad], [TouchIcon.Lasers], [TouchIcon.LockOn], [TouchIcon.Bomb], [TouchIcon.DashLeft, TouchIcon.DashRight], [TouchIcon.Pause]]));
        AddSecond(catalog, 1, "FLYING", Controls(
            Words.FlightTwo, [[AllWays], [LeftShoulder, RightShoulder], [Start]],
            [[TouchIcon.Pad], [TouchIcon.DashLeft, TouchIcon.DashRight], [TouchIcon.Pause]]));
        AddSecond(catalog, 2, "WEAPONS", Controls(
            Words.WeaponsTwo, [[A], [B], [X]], [[TouchIcon.AirShot], [TouchIcon.LockOn], [TouchIcon.Special]]));
        AddSecond(catalog, 3, "ON THE GROUND", Controls(
            Words.GroundTwo, [[A], [LeftShoulder, RightShoulder], [B]],
            [[TouchIcon.GroundShot], [TouchIcon.DashLeft, TouchIcon.DashRight], [TouchIcon.LockOn]]));
        catalog.Texture("tvk1tuto2", () => Page.Paint(DisplayAndPickUps));
        // The page lies on Street, a shot of level 0, so room 0 is named along with the pick-ups.
        // If Street moves to another level, this entry and the one in Add must follow.
        catalog.Shows("tvk1tuto2", [Film.Rooms[0], .. PickUps]);

        // Game two's lessons are announced as its stages are; the last is a page of the tutorial too.
        (string Name, string Line)[] lessons = [("FLYING", "An empty lane. Take your time."), ("WEAPONS", "The targets won't shoot back. Yet."), ("ON THE GROUND", "Two feet are slower than two wings.")];
        for (int i = 0; i < lessons.Length; i++)
        {
            // Declared inside the loop, so that each painter keeps its own values. A lambda that
            // read i itself would find 3 there once the loop is over.
            string still = Behind[i], number = $"LESSON {i + 1}";
            var (name, line) = lessons[i];
            catalog.Texture(
                $"tuto{i + 1}",
                () =>
                {
                    // Open only while the card is painted, and disposed when the lambda returns.
                    using var film = Stills.Open(still);
                    return Posters.Card(film, number, name, line);
                },
                Stills.FileOf(still));
        }
        // The number 4 picks the last still in Behind; the loop above took the first three. This
        // page has one version for buttons and fingers alike.
        AddSecond(catalog, "tuto4", 4, p =>
        {
            Heading(p, "THE DISPLAY");
            Display(p, Words.DisplayTwo, 70, 130, 880, 92);
            Foot(p, fingers: false, isLast: true);
        });
    }

    /// <summary>
    /// Pairs the lists by position, and the texts set the number of lines. A text without a partner
    /// in buttons or fingers throws here, during registration; spare buttons or icons are dropped
    /// silently.
    /// </summary>
    private static Control[] Controls(string[] texts, int[][] buttons, TouchIcon[][] fingers) =>
        [.. texts.Select((text, i) => new Control(text, buttons[i], fingers[i]))];

    private static void Add(ContentCatalog catalog, string name, string title, Control[] controls)
    {
        catalog.Texture(name + "-controller", () => Page.Paint(p => OnGround(p, fingers: false)));
        catalog.Texture(name + "-onscreen", () => Page.Paint(p => OnGround(p, fingers: true)));
        foreach (string kind in (string[])["-controller", "-onscreen"]) catalog.Shows(name + kind, Film.Rooms[0]);

        void OnGround(Page page, bool fingers)
        {
            // Has to come first: its picture, tint and veil cover the whole page and would hide or
            // colour a legend painted before them.
            Ground(page);
            Legend(page, title, controls, fingers);
        }
    }

    private static void AddSecond(ContentCatalog catalog, int number, string title, Control[] controls)
    {
        AddSecond(catalog, $"tvk2-tuto{number}-controller", number, p => Legend(p, title, controls, fingers: false));
        AddSecond(catalog, $"tvk2-tuto{number}-onscreen", number, p => Legend(p, title, controls, fingers: true));
    }

    /// <summary>A page before one of game two's places, in that game's finishes.</summary>
    private static void AddSecond(ContentCatalog catalog, string name, int number, Action<Page> painter)
    {
        // Lessons count from 1 and the stills from 0, so lesson 4 reads entry 3 and a lesson 5
        // would throw.
        string still = Behind[number - 1];
        catalog.Texture(
            name,
            () => Page.Paint(page =>
            {
                // The order matters. Mood gets the page's bitmap while it holds only the painter's
                // work, and the still comes last because ShowBehind draws under what is there. So
                // the still escapes Mood, and it shows only where the page is not yet opaque.
                painter(page);
                Mood.Turn(page.Board.Bitmap);
                using var film = Stills.Open(still);
                page.ShowBehind(film, 1.6f, 0x9890C0);
            }),
            Stills.FileOf(still));
    }

    private static void Ground(Page page)
    {
        // Show only reads the bitmap. It must not be disposed here, since other pages draw from
        // the same one. It is 512 by 320, stretched to twice that, and the blur leaves no detail
        // to miss.
        page.Show(Street.Value, 3);
        page.Filter(0x4A78C8);
        page.Veil(0x061226, 0, 0, 0.4f, 0, Page.Height, 0.6f);
        page.Vignette(0.5f);
    }

    private static void Heading(Page page, string title, float left = 62) =>
        Captions.Write(
            page.Board, title, TypeStyle.Black.Italic, size => Finishes.Armour(size).Banner(size, Finishes.Orange), left, 24, 570, 70,
            left: true);

    private static void Legend(Page page, string title, Control[] controls, bool fingers)
    {
        // Starts at 392 like the explanations below, which also keeps it clear of the PAD and KEYS
        // captions on the left.
        Heading(page, title, 392);
        // The rows share 470 units but grow no higher than 146. Three lines get 146 each; six get
        // 78.3, and their last plate ends at 112 + 470 - 8 = 574, just where Foot's veil begins.
        float row = MathF.Min(146, 470f / controls.Length), y = 112;
        if (!fingers)
        {
            // The two captions' boxes have their middles at 140 and 300, the same as the icon
            // columns below; move them together.
            Captions.Write(page.Board, "PAD", TypeStyle.Bold, Finishes.Signal, 80, 78, 120, 26);
            Captions.Write(page.Board, "KEYS", TypeStyle.Bold, Finishes.Signal, 240, 78, 120, 26);
        }
        foreach (var control in controls)
        {
            page.Board.Build(Shape.Plate(60, y, 904, row - 8, 14, 4, 14, 4), Finishes.Panel(2));
            // Leaves 4 units between icon and plate above and below, up to a size of 78. With six
            // lines the size is 62.3, with three it is 78.
            float size = MathF.Min(78, row - 16), middle = y + (row - 8) / 2;
            if (fingers)
            {
                for (int i = 0; i < control.Fingers.Length; i++)
                {
                    var icon = control.Fingers[i];
                    // Spreads the icons evenly round 210. One stands right there; two of size 78
                    // stand 42 to either side, at 168 and 252.
                    Icon(
                        page, b => TouchControlArt.Paint(b, icon, false), 210 + (i - (control.Fingers.Length - 1) / 2f) * (size + 6),
                        middle, size);
                }
            }
            else
            {
                for (int i = 0; i < control.Buttons.Length; i++)
                {
                    int button = control.Buttons[i];
                    // One button gets 0. Two at size 78 get -35.1 and 35.1, which puts the pad's
                    // at 104.9 and 175.1.
                    float aside = (i - (control.Buttons.Length - 1) / 2f) * (size * 0.9f);
                    Icon(page, b => ButtonSheets.PaintPadButton(b, button), 140 + aside, middle, size * 0.96f);
                    Icon(page, b => ButtonSheets.PaintKey(b, button), 300 + aside, middle, size * 0.96f);
                }
            }
            Explain(page, control.Text, 392, y + 4, 556, row - 16);
            y += row;
        }
        Foot(page, fingers);
    }

    /// <summary>How to go on, on the black that the hint bar's strip is lost in. Last pages are the same for buttons and fingers.</summary>
    private static void Foot(Page page, bool fingers, bool isLast = false)
    {
        // Clear at 574, solid black from 600 down, since the gradient holds its end colour.
        page.Veil(0, 0, 574, 0, 0, 600, 1);
        // isLast is asked first, so fingers has no say in the words of a last page. It still
        // decides on the icons below: last pages pass false and show them.
        var (text, left) = isLast ? ("or a touch: to the title", 714) : fingers ? ("Touch the page to go on", 700) : ("next page", 842);
        if (!fingers)
        {
            // Both icons are placed back from the text: for "next page" at 842 their middles are
            // 772 and 814, and the second ends 10 units before the words.
            Icon(page, b => ButtonSheets.PaintPadButton(b, A), left - 70, 612, 36);
            Icon(page, b => ButtonSheets.PaintKey(b, A), left - 28, 612, 36);
        }
        Captions.Write(page.Board, text, TypeStyle.Regular, Page.Quiet, left, 602, 240, 22, left: true);
    }

    /// <summary>A name in large letters and a sentence below it.</summary>
    private static void Explain(Page page, string text, float x, float y, float width, float height)
    {
        // The text needs a '|' between name and sentence, or parts[1] throws; parts after the
        // second are ignored.
        string[] parts = text.Split('|');
        // Above 110 the letters have fixed sizes. Below, they follow the height: at 62.3 the name
        // gets 31.2 and the sentence its limit of 24. Name and sentence take at most 0.5 * 1.04 +
        // 0.4 = 0.92 of the height, so they fit.
        float name = height > 110 ? 46 : MathF.Min(36, height * 0.5f), sentence = height > 110 ? 30 : MathF.Min(24, height * 0.4f);
        // Only the tall layout is centred: a height of 130 leaves 130 - 46 - 30 - 8 = 46, so the
        // text moves down by 23.
        if (height > 110) y += (height - name - sentence - 8) / 2;
        Captions.Write(page.Board, parts[0], TypeStyle.Black.Italic, Finishes.Armour, x, y, width, name, left: true);
        Captions.Write(
            page.Board, parts[1], TypeStyle.Regular, Page.Quiet, x, y + name * 1.04f + (height > 110 ? 8 : 0), width, sentence, left: true);
    }

    /// <summary>
    /// x and y are the icon's middle. The painter works on a board of 128 by 128 whatever the size,
    /// and the mipmaps keep the result smooth when it is shrunk, as to 36 in Foot.
    /// </summary>
    internal static void Icon(Page page, Action<Board> painter, float x, float y, float size)
    {
        using var board = new Board(128, 128, 1);
        painter(board);
        using var image = SKImage.FromBitmap(board.Bitmap);
        page.Board.Canvas.DrawImage(
            image, SKRect.Create(x - size / 2, y - size / 2, size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    private static void DisplayAndPickUps(Page page)
    {
        Ground(page);
        Heading(page, "DISPLAY AND PICK-UPS");
        Display(page, Words.DisplayOne, 60, 108, 440, 104);
        const float high = 58;
        for (int i = 0; i < PickUps.Length; i++)
        {
            float y = 108 + i * (high + 2);
            page.Board.Build(Shape.Plate(524, y, 440, high - 2, 12, 4, 12, 4), Finishes.Panel(2));
            page.Figure(new Sitting(PickUps[i], -30, 14), 536, y + 2, 54, 52, StudioLooks.Workshop);
            Explain(page, Words.PickUpsOne[i], 606, y + 4, 340, high - 8);
        }
        Foot(page, fingers: false, isLast: true);
    }

    private static void Display(Page page, string[] texts, float x, float y, float width, float row)
    {
        for (int i = 0; i < texts.Length; i++)
        {
            page.Board.Build(Shape.Plate(x, y, width, row - 8, 14, 4, 14, 4), Finishes.Panel(2));
            // cy is the middle of the plate, which is 8 lower than the row: in a row of 104 it
            // lies 48 below y.
            float cx = x + row * 0.55f, cy = y + row / 2 - 4, size = row * 0.66f;
            // The position alone picks the icon, so the texts must keep this order. From the
            // fourth on, each gets the ring with a bent line.
            switch (i)
            {
                case 0: Icons.Bolt(page.Board, cx, cy, size, Finishes.Treasure(size * 0.5f)); break;
                case 1: Icons.Shield(page.Board, cx, cy, size, Finishes.Cyan); break;
                case 2: Icons.Sight(page.Board, cx, cy, size, Finishes.Green); break;
                default:
                    page.Board.Build(Shape.Ring(cx, cy, size * 0.46f, size * 0.1f), Finishes.Plate(1.6f));
                    page.Board.Fill(
                        Shape.Line(size * 0.08f, cx, cy - size * 0.3f, cx, cy, cx + size * 0.2f, cy + size * 0.1f), Finishes.Orange);
                    break;
            }
            // Takes 0.76 of the row, 79 for a row of 104, so Explain stays with its small letters
            // here.
            Explain(page, texts[i], x + row * 1.2f, y + row * 0.12f, width - row * 1.3f, row * 0.76f);
            y += row;
        }
    }
}
