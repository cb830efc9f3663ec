/*
 * Registers the pages of game two's journey under their texture names. Stage, story and ending
 * pages are made by Posters from stills, which Show opens under the page's own name; credits and
 * waiting screens are painted on a Page without a still. Texts come from Words by index, so its
 * lists must match the names kept here.
 */
using System.Numerics;
using SkiaSharp;
using Tarvik.Content.Game2.Screens;
using Tarvik.Content.Pictures.Lettering;
using Tarvik.Engine;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>Game two's journey: its story, the stages as they are announced, the ending and the credits.</summary>
public sealed class VoyagePages : IContentModule
{
    /// <summary>
    /// Runs parallel to Words.Stages: an entry added or moved here needs the same there. Each name
    /// serves as both still and texture.
    /// </summary>
    private static readonly string[] Stages = ["level1", "level0A", "level2", "level0B", "level3", "level0C", "level4", "level0D", "level5"];

    public void Register(ContentCatalog catalog)
    {
        for (int i = 0; i < Stages.Length; i++)
        {
            string film = Stages[i];
            var (number, name, line) = Words.Stages[i];
            Show(catalog, film, still => Posters.Card(still, number, name, line));
        }
        for (int i = 0; i < Words.Introduction.Length; i++)
        {
            int page = i;
            // Pages 0 and 4, so intro1 and intro5, use the other poster, and only intro5 passes
            // isCaptive as true.
            Show(catalog, $"intro{i + 1}", page is 0 or 4 ? film => Posters.StoryUnderWorlds(film, isCaptive: page == 4) : Posters.Story);
            catalog.Texture($"txt{i + 1}", () => Posters.Words(Words.Introduction[page]));
            catalog.Texture($"txt{i + 1}j", () => Posters.Words(Words.IntroductionJapanese[page]));
        }
        Show(catalog, "epilog1", Posters.Story);
        Show(catalog, "epilog2", Posters.Tall);
        Show(catalog, "epilog3", Posters.Story);
        for (int i = 0; i < Words.Credits.Length; i++)
        {
            int page = i;
            // The names do not run with the index: index 5 is credit4. Six is the limit, as a
            // seventh entry in Words.Credits would reach past the end.
            string[] names = ["credit1", "credit2", "credit3", "credit_s6_1", "credit_s6_2", "credit4"];
            catalog.Texture(names[i], () => Page.Paint(p => Credit(p, page)));
        }
        catalog.Texture("shader", () => Page.Paint(p => Wait(p, "PLEASE WAIT", "The robot is warming up.")));
        catalog.Texture("shaderj", () => Page.Paint(p => Wait(p, "オマチクダサイ", "ロボットヲ アタタメテイマス。")));
    }

    /// <summary>Makes a page of the picture of the same name that was shot in the game.</summary>
    private static void Show(ContentCatalog catalog, string name, Func<SKBitmap, TextureData> poster)
    {
        catalog.Texture(
            name,
            () =>
            {
                // The still is disposed as soon as the poster returns, so a poster must copy what
                // it needs into its texture.
                using var still = Stills.Open(name);
                return poster(still);
            },
            Stills.FileOf(name));
    }

    /// <summary>The robot dances in the left half.</summary>
    private static void Credit(Page page, int number)
    {
        var (heading, lines) = Words.Credits[number];
        // The first page starts lower to leave room for the logo, which spans 130 to 285.
        float y = number == 0 ? 330 : 150;
        Captions.Write(page.Board, heading, TypeStyle.Black.Italic, size => Finishes.Signal(size).Banner(size), 520, y, 500, 62);
        string[] names = lines.Split('|');
        Captions.Paragraph(page.Board, names, TypeStyle.Bold.Wide(0.92f), Finishes.Armour, 520, y + 78, 500, 68 * names.Length);
        Mood.Turn(page.Board.Bitmap);
        // Painted after Mood.Turn, which is given the whole bitmap, so that step does not touch
        // the logo.
        if (number == 0) SecondLogo.Paint(page.Board, 520, 130, 500, 155);
    }

    private static void Wait(Page page, string large, string small)
    {
        // The blend is 0 at the middle (512, 320) and 1, the dark colour, at the middle of the
        // left and right edges; the middle of the top edge gets 0.8, and the corners are clamped
        // from 1.28.
        page.Show(
            (board, frame) => board.Fill(
                frame,
                (x, y) => Vector4.Lerp(
                    Ramp.Hex(0x12304A), Ramp.Hex(0x04080E), Math.Clamp(new Vector2(x / 512 - 1, (y / 320 - 1) * 0.8f).Length(), 0, 1))));
        page.Board.Build(Shape.Ring(512, 230, 74, 12, 8, 22.5f), Finishes.Steelwork(2));
        // Cutting the disc from the wedge leaves an arc that lies on the ring, so the ring is
        // built first.
        page.Board.Build(Shape.Wedge(512, 230, 74, -70, 20) - Shape.Disc(512, 230, 60, 8, 22.5f), Finishes.Marking(2));
        Icons.Bolt(page.Board, 512, 230, 70, Finishes.Light(40));
        Captions.Write(
            page.Board, large, TypeStyle.Black.Italic, size => Finishes.Armour(size).Banner(size, Finishes.Orange), 212, 340, 600, 76);
        Captions.Write(page.Board, small, TypeStyle.Regular, Page.Quiet, 262, 430, 500, 34);
        Mood.Turn(page.Board.Bitmap);
    }
}
