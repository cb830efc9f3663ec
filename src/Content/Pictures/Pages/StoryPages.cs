/*
 * Registers the painted screens of game one under their texture names, from the title to the texts
 * after a boss. Register gives the catalog functions that paint, so a page is drawn when its
 * function is called. The scene painters shoot a 3D scene first, then darken it, then write over
 * it, and this order must stay, since each step paints over the last. The level constants index
 * Film.Rooms, CourseModule.All and Words.Episodes alike, so those lists must keep the same order.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content.Pictures.Pages;

/// <summary>Game one's title, opening and story.</summary>
public sealed class StoryPages : IContentModule
{
    private const int City = 0;
    private const int Forest = 1;
    private const int Sanctuary = 2;
    private const int Canyon = 3;
    private const int Sea = 4;
    private const int Fortress = 5;

    /// <summary>
    /// The levels that have a boss, and how he is seen over the text: how far up in the picture, from which height, with how much room.
    /// </summary>
    private static readonly (int Level, string Boss, float Up, float Height, float Margin)[] Arenas =
    [
        (City, "boss1prefab", -0.01f, 4, 1.12f),
        (Forest, "boss2prefab", -0.03f, 0, 1.12f),
        (Sanctuary, "boss3prefab", 0.17f, 6, 0.94f),
        (Sea, "boss4prefab", 0, 4, 1.2f),
        (Fortress, "boss6prefab", -0.01f, 4, 1.12f),
    ];

    public void Register(ContentCatalog catalog)
    {
        Add(catalog, "tvk1title", Title, City, Cast.Heroes);
        Add(catalog, "tvk1open1", Return, City, "boss1prefab");
        Add(catalog, "tvk1open2", TakeOff, City, Cast.Heroes);
        Add(catalog, "tvk1open3", Pilot, City, Cast.Heroes[0]);

        Add(
            catalog, "tvk1episode1",
            p => Episode(p, 0, new Scene(City, 0.06f, Robot(0, 12)) { From = 152, Height = 5, Shift = new(0.16f, 0.02f), Margin = 2.1f }),
            City, Cast.Heroes[0]);
        Add(
            catalog, "tvk1episode2",
            p => Episode(p, 1, new Scene(Forest, 0.54f, Robot(0, -10)) { From = 206, Height = 3, Shift = new(0.2f, 0.06f), Margin = 2.4f }),
            Forest, Cast.Heroes[0]);
        Add(
            catalog, "tvk1episode3",
            p => Episode(
                p, 2, new Scene(Sanctuary, 0.3f, Robot(0, 8)) { From = 160, Height = 5, Shift = new(0.18f, 0.02f), Margin = 2.3f }),
            Sanctuary, Cast.Heroes[0]);
        Add(
            catalog, "tvk1episode4",
            p => Episode(p, 3, new Scene(Canyon, 0.40f, Robot(0, -14)) { From = 200, Height = 7, Shift = new(0.2f, 0.08f), Margin = 2.6f }),
            Canyon, Cast.Heroes[0]);
        // The words skip from index 3 to 5 here, because index 4, the sea, is announced by the
        // three plunge pictures; the texture name still counts on to tvk1episode5.
        Add(
            catalog, "tvk1episode5",
            p => Episode(
                p, 5, new Scene(Fortress, 0.12f, Robot(0, 12)) { From = 156, Height = 6, Shift = new(0.18f, 0.02f), Margin = 2.3f }),
            Fortress, Cast.Heroes[0]);
        for (int i = 0; i < 3; i++)
        {
            // A for variable is shared by all closures, so each painter needs its own copy; with i
            // itself, a painter run after the loop would see 3.
            int robot = i;
            Add(catalog, "tvk1plonge" + (char)('a' + i), p => Plunge(p, robot), Sea, Cast.Heroes[i]);
            // Hero shoots no scene, so only his model is listed and Add, which also lists a room,
            // is not used.
            catalog.Texture($"tvk1hero{i + 1}", () => Page.Paint(p => Hero(p, robot)));
            catalog.Shows($"tvk1hero{i + 1}", Cast.Heroes[i]);
        }
        // Pictures and texts are numbered by place in Arenas, not by level: the fortress is level
        // 5 but entry 4, so it gets tvk1boss05 and tvk1text5. Words.BossesOne and Words.AfterBoss
        // must follow the order of Arenas.
        for (int i = 0; i < Arenas.Length; i++)
        {
            int boss = i;
            Add(catalog, $"tvk1boss0{i + 1}", p => Boss(p, boss), Arenas[i].Level, Arenas[i].Boss);
            catalog.Texture(
                $"tvk1text{i + 1}",
                () => Page.Paint(p => p.Story(Words.BossesOne[boss] + " HAS FALLEN", Words.AfterBoss[boss], 322, 462, 692, 172)));
        }
    }

    /// <param name="models">Shown besides the level's room.</param>
    private static void Add(ContentCatalog catalog, string name, Action<Page> painter, int level, params string[] models)
    {
        catalog.Texture(name, () => Page.Paint(painter));
        catalog.Shows(name, [Film.Rooms[level], .. models]);
    }

    /// <summary>
    /// Callers give bank first, but the actor's rotation is ordered pitch, yaw, bank; a bare new(0,
    /// 180, 0) elsewhere is therefore a half turn in yaw.
    /// </summary>
    private static Actor Robot(int robot, float bank, Vector3 at = default, float yaw = 0, float pitch = 0) =>
        new(Cast.Heroes[robot], at, new(pitch, yaw, bank));

    private static void Title(Page page)
    {
        page.Show(new Scene(City, 0.05f, Robot(0, 8, new(0, -1, 8), 8), Robot(1, -14, new(-17, 2, 0), -10), Robot(2, 12, new(18, 0, 0), 14))
        {
            From = 6,
            Height = -6,
            Margin = 1.36f,
            Lens = 44,
            Shift = new(0, -0.05f),
            Lift = 8,
            Look = CityLook.Dusk with { Sun = StudioLooks.Portrait.Sun, SunColor = new(2.1f, 1.5f, 1.15f), Exposure = 1.25f },
        });
        page.Veil(0x060A16, 0, 350, 0, 0, 520, 0.8f);
        page.Veil(0x060A16, 0, 0, 0.4f, 0, 180, 0);
        page.Vignette(0.4f);
        // The logo is painted last so that neither the veils nor the vignette darken it.
        Logo.Paint(page.Board, 222, 50, 580, 120, 0);
    }

    private static void Return(Page page)
    {
        page.Show(new Scene(City, 0.93f, new Actor("boss1prefab", new(0, -30, 0), new(0, 180, 0))) { From = 172, Height = -7, Margin = 1.35f, Shift = new(0, 0.03f) });
        Caption(page, 0);
    }

    private static void TakeOff(Page page)
    {
        page.Show(new Scene(City, 0.16f, Robot(0, 0, new(0, 6, 10), pitch: -14), Robot(1, 18, new(-20, 0, -4), pitch: -8), Robot(2, -12, new(21, -2, -8), pitch: -10))
        {
            From = 196,
            Height = -4,
            Margin = 1.45f,
            Lift = 10,
        });
        Caption(page, 1);
    }

    private static void Pilot(Page page)
    {
        // The room is shot with no actor in it; the hero is painted over it as a portrait closed
        // in on two of his parts, with the portrait's sun in the city's dusk.
        page.Show(new Scene(City, 0.3f) { Lens = 40 }, 6);
        page.Figure(
            new Sitting(Cast.Heroes[0], -32, 2, ["TETE", "TORSE"]) { Margin = 0.92f }, 250, 40, 760, 600,
            CityLook.Dusk with { Sun = StudioLooks.Portrait.Sun, Exposure = 1.2f });
        Caption(page, 2);
    }

    /// <summary>
    /// Shared end of the opening pages. The text splits at each bar, and the box grows by 36 a
    /// line, so three lines get 108.
    /// </summary>
    private static void Caption(Page page, int opening)
    {
        page.Vignette();
        page.Veil(0x04070E, 0, 380, 0, 0, 550, 0.8f);
        string[] lines = Words.Openings[opening].Split('|');
        Captions.Paragraph(page.Board, lines, TypeStyle.Bold.Italic, Page.Quiet, 60, 436, 904, 36 * lines.Length);
    }

    /// <summary>
    /// The level picks the words only; the place comes from the scene, so a caller must give the
    /// same level in both.
    /// </summary>
    private static void Episode(Page page, int level, Scene scene)
    {
        page.Show(scene);
        page.Vignette();
        page.Veil(0x04070E, 0, 0, 0.62f, 560, 0, 0);
        var (number, name, line) = Words.Episodes[level];
        page.Headline(number, name, 62, 330, 560, 76);
        Captions.Write(page.Board, line, TypeStyle.Regular, Page.Quiet, 66, 474, 560, 30, left: true);
    }

    /// <summary>
    /// The three plunges share the words of the sea level and differ in the robot and in the last
    /// value for the bubbles, which runs from 3 to 5.
    /// </summary>
    private static void Plunge(Page page, int robot)
    {
        page.Show(new Scene(Sea, 0.07f, Robot(robot, 10, yaw: 150, pitch: 46)) { From = 24, Height = -16, Margin = 1.7f, Shift = new(0.16f, 0.02f), Lift = 26 });
        page.Bubbles(690, 400, 240, 130, robot + 3);
        page.Vignette();
        page.Veil(0x02121C, 0, 0, 0.6f, 520, 0, 0);
        var (number, name, line) = Words.Episodes[Sea];
        page.Headline(number, name, 62, 330, 500, 76);
        Captions.Write(page.Board, line, TypeStyle.Regular, Page.Quiet, 66, 474, 520, 30, left: true);
    }

    /// <summary>He fills the right half: robot and text come before the rest.</summary>
    private static void Boss(Page page, int boss)
    {
        var scene = Arena(boss);
        // Only X is replaced, so the shift upwards from Arenas is kept; ArenaOf hands out the same
        // scene with X at 0.
        page.Show(scene with { Shift = scene.Shift with { X = 0.17f } });
        page.Vignette(0.6f);
        page.Veil(0x04070E, 0, 0, 0.6f, 520, 0, 0);
        page.Veil(0x04070E, 0, 380, 0, 0, 600, 0.55f);
    }

    /// <summary>The boss of a level where he is fought; null where there is none.</summary>
    internal static Scene? ArenaOf(int level) => Array.FindIndex(Arenas, a => a.Level == level) is >= 0 and var boss ? Arena(boss) : null;

    private static Scene Arena(int boss)
    {
        var (level, model, up, height, margin) = Arenas[boss];
        var course = CourseModule.All[level];
        // Share of the course at which the scene stands: a pivot at Z 900 on a course 1000 long
        // gives 0.9, the value also used where the course has no arena.
        float along = course.Arena is { } arena ? arena.Pivot.Z / course.Length : 0.9f;
        return new Scene(level, along, new Actor(model, new(0, -30, 0), new(0, 180, 0)))
        {
            From = 200,
            Height = height,
            Margin = margin,
            Shift = new(0, up),
            Fog = new(400, 3000),
        };
    }

    /// <summary>The robot that has its say at the left. Its picture is drawn a fifth higher than it is wide.</summary>
    private static void Hero(Page page, int robot) => page.Figure(
        new Sitting(Cast.Heroes[robot], robot switch { 0 => 24, 1 => 34, _ => 24 }, 2) { Upright = robot == 1 ? 26 : 0, Margin = 1 }, 0, 124, 590, 478, stretch: 1.2f);
}
