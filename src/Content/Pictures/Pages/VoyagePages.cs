using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>Game two's journey: its story, the stages as they are announced, the ending and the credits.</summary>
public sealed class VoyagePages : IContentModule
{
    /// <summary>A stage: what it looks like, and whose light falls on the robot.</summary>
    /// <param name="Level">A level of game one that looks like it.</param>
    private readonly record struct Stage(string Texture, Action<Page> Place, StudioLight Light, int? Level = null);

    private static readonly Stage[] Stages =
    [
        new("level1", p => p.Show(new Scene(0, 0.62f) { Lens = 52, Lift = 22 }), StudioLight.City, 0),
        new("level0A", InSpace(Planet.Ice), StudioLight.Portrait),
        new("level2", p => p.Show(new Scene(3, 0.06f) { Lens = 52, Lift = 14 }), StudioLight.Snow, 3),
        new("level0B", InSpace(Planet.Desert), StudioLight.Portrait),
        new("level3", p => p.Show(Film.SandCastle), StudioLight.Desert, 3),
        new("level0C", InSpace(Planet.Lava), StudioLight.Portrait),
        new("level4", p => p.Show(Film.LavaField), StudioLight.Lava, 5),
        new("level0D", InSpace(Planet.Alien), StudioLight.Portrait),
        new("level5", p => p.Show(Film.Fortress), Film.LightOf(5), 5),
    ];

    private static readonly Stage[] Story =
    [
        new("intro1", InSpace(Planet.Home), StudioLight.Portrait),
        new("intro2", p => p.Show(new Scene(3, 0.45f, new Actor(Guardian(1, 2), new(0, -10, 0), new(0, 180, 0), 0.5f)) { From = 160, Height = 5, Shift = new(0.06f, 0.1f) }), StudioLight.Snow, 3),
        new("intro3", p => p.Show(new Scene(0, 0.5f, new Actor(Guardian(0, 0), new(0, -30, 0), new(0, 180, 0), 0.6f)) { From = 172, Height = -5, Shift = new(0, 0.06f) }), StudioLight.City, 0),
        new("intro4", p => p.Show(new Scene(0, 0.7f) { Lens = 44, Lift = 6 }, 6), StudioLight.City, 0),
        new("intro5", InSpace(Planet.City), StudioLight.Portrait),
    ];

    public void Register(ContentCatalog catalog)
    {
        for (int i = 0; i < Stages.Length; i++)
        {
            int stage = i;
            Add(catalog, Stages[i].Texture, p => Announce(p, stage), [Cast.Robots[0], .. RoomOf(Stages[i])]);
        }
        for (int i = 0; i < Story.Length; i++)
        {
            int page = i;
            Add(catalog, Story[i].Texture, p => Tell(p, page), [Cast.Robots[0], Cast.BossesTwo[0].Name, Cast.BossesTwo[1].Name, Cast.BossesOne[0].Name, Cast.BossesOne[2].Name, .. RoomOf(Story[i])]);
            catalog.Texture($"txt{i + 1}", () => Page.Paint(p => Narrate(p, Words.Introduction[page])));
            catalog.Texture($"txt{i + 1}j", () => Page.Paint(p => Narrate(p, Words.IntroductionJapanese[page])));
        }
        Add(catalog, "epilog1", p => { p.Show(new Scene(5, 0.92f) { Lens = 56, Lift = 10 }); Robot(p, 560, 150, 420, 420, 150, StudioLight.Lava); p.Vignette(); }, Cast.Robots[3], Film.Rooms[5]);
        catalog.Texture("epilog2", () => Page.Paint(Homecoming, Page.Width));
        catalog.Shows("epilog2", Cast.Robots[3], Film.Rooms[0]);
        Add(catalog, "epilog3", p => { p.Show(new Scene(0, 0.5f) { Lens = 46, Lift = 8 }, 3); p.Veil(0x050A1E, 0, 0, 0.75f, 0, Page.Height, 0.45f); Robot(p, 330, 120, 460, 470, -20, StudioLight.City); p.Vignette(0.8f); }, Cast.Robots[3], Film.Rooms[0]);
        for (int i = 0; i < Words.Credits.Length; i++)
        {
            int page = i;
            string[] names = ["credit1", "credit2", "credit3", "credit_s6_1", "credit_s6_2", "credit4"];
            catalog.Texture(names[i], () => Page.Paint(p => Credit(p, page)));
        }
        catalog.Texture("shader", () => Page.Paint(p => Wait(p, "PLEASE WAIT", "The robot is warming up.")));
        catalog.Texture("shaderj", () => Page.Paint(p => Wait(p, "オマチクダサイ", "ロボットヲ アタタメテイマス。")));
    }

    private static string[] RoomOf(Stage stage) => stage.Level is { } level ? [Film.Rooms[level]] : [];

    private static void Add(ContentCatalog catalog, string name, Action<Page> painter, params string[] models)
    {
        catalog.Texture(name, () => Page.Paint(painter));
        catalog.Shows(name, models);
    }

    private static Action<Page> InSpace(Planet planet) => page => page.Show((board, frame) => View.Space(board, frame, planet));

    private static void Robot(Page page, float x, float y, float width, float height, float turn, StudioLight light, int armour = 0) =>
        page.Figure(new Sitting(Cast.Robots[armour], turn, 4), x, y, width, height, light with { Sun = StudioLight.Portrait.Sun, Exposure = light.Exposure * 1.15f });

    private static void Announce(Page page, int stage)
    {
        Stages[stage].Place(page);
        // It comes to a world from one side and leaves it to the other.
        if (stage % 2 == 0) Robot(page, 600, 130, 400, 400, 156, Stages[stage].Light);
        else Robot(page, 560, 40, 400, 340, 214, Stages[stage].Light);
        page.Vignette();
        page.Veil(0x04070E, 0, 0, 0.62f, 560, 0, 0);
        var (number, name, line) = Words.Stages[stage];
        page.Headline(number, name, 62, 330, 540, 76);
        Captions.Write(page.Board, line, TypeStyle.Regular, Page.Quiet, 66, 474, 540, 30, left: true);
    }

    private static void Tell(Page page, int part)
    {
        Story[part].Place(page);
        var light = Story[part].Light;
        switch (part)
        {
            case 3: Robot(page, 540, 60, 460, 500, -24, light); break;
            case 4: Robot(page, 620, 110, 340, 380, 160, light); break;
        }
        page.Vignette(0.7f);
        page.Veil(0x04070E, 0, 400, 0, 0, 580, 0.6f);
    }

    /// <summary>One of game two's bosses; until somebody has made it, one of game one's stands in.</summary>
    private static string Guardian(int boss, int standIn) => ModelShelf.Find(Cast.BossesTwo[boss].Name) != null ? Cast.BossesTwo[boss].Name : Cast.BossesOne[standIn].Name;

    private static void Narrate(Page page, string text) => Captions.Paragraph(page.Board, text.Split('|'), TypeStyle.Bold.Italic, Page.Quiet, 70, 436, 884, 96);

    /// <summary>A tall picture: the robot on the ground, far above it the stars that it came from.</summary>
    private static void Homecoming(Page page)
    {
        InSpace(Planet.Home)(page);
        page.Below(
            town =>
            {
                town.Show(new Scene(0, 0.5f) { Lens = 50, Lift = 8 });
                Robot(town, 300, 190, 420, 430, -18, StudioLight.City, 3);
            },
            300);
        page.Vignette(0.6f);
    }

    /// <summary>The robot dances in the left half.</summary>
    private static void Credit(Page page, int number)
    {
        if (number == 0) Logo.Paint(page.Board, 500, 190, 440, 100, 2);
        var (heading, lines) = Words.Credits[number];
        float y = number == 0 ? 330 : 150;
        Captions.Write(page.Board, heading, TypeStyle.Black.Italic, size => Finishes.Signal(size).Banner(size), 520, y, 500, 62);
        foreach (string line in lines.Split('|'))
        {
            y += 70;
            Captions.Write(page.Board, line, TypeStyle.Bold, Finishes.Armour, 520, y, 500, 44);
        }
    }

    private static void Wait(Page page, string large, string small)
    {
        page.Show((board, frame) => board.Fill(frame, (x, y) => Vector4.Lerp(Ramp.Hex(0x12304A), Ramp.Hex(0x04080E), Math.Clamp(new Vector2(x / 512 - 1, (y / 320 - 1) * 0.8f).Length(), 0, 1))));
        page.Board.Build(Shape.Ring(512, 230, 74, 12, 8, 22.5f), Finishes.Steelwork(2));
        page.Board.Build(Shape.Wedge(512, 230, 74, -70, 20) - Shape.Disc(512, 230, 60, 8, 22.5f), Finishes.Marking(2));
        Icons.Bolt(page.Board, 512, 230, 70, Finishes.Light(40));
        Captions.Write(page.Board, large, TypeStyle.Black.Italic, size => Finishes.Armour(size).Banner(size, Finishes.Orange), 212, 340, 600, 76);
        Captions.Write(page.Board, small, TypeStyle.Regular, Page.Quiet, 262, 430, 500, 34);
    }
}
