using System.Numerics;

namespace Tarvik.Content.Game2.Courses;

/// <summary>The courses of game two: one that the stages in space share, and one for each main level.</summary>
public sealed class LevelCourses : IContentModule
{
    /// <summary>Where rings and wrecks wait in space, in thousandths of the way.</summary>
    private static readonly int[] Meetings = [50, 100, 200, 250, 300, 400, 450, 500, 600, 650, 700, 800, 850];

    /// <summary>
    /// As wide as the view from above, so that the robot never leaves it. Nobody sees heights from there, so it is low where
    /// something waits: whoever is over a ring in the picture flies through it, and over every wreck.
    /// </summary>
    public static readonly Course Space = new(
        [new(0, 0), new(0, 36000)],
        [.. Meetings.SelectMany(at => (Room[])[new(at - 22, 0, 138, 210), new(at - 8, 0, 138, 28), new(at + 6, 0, 138, 28), new(at + 18, 0, 138, 210)])]);

    /// <summary>Between the houses, twice up to a roof and down again, and through the streets.</summary>
    public static readonly Course City = new(
        Course.Line("course1.csv"),
        new(0, 250), new(56, 250), new(64, 250, 215), new(72, 250, 215), new(80, 250), new(120, 250), new(162, 1120, 250, 140), new(176, 1120, 250, 140), new(182, 1120, 150, 140), new(190, 1120, 150, 140), new(197, 1120), new(232, 250),
        new(320, 250), new(338, 170, 250, 140), new(598, 170, 250, 140),
        new(628, 1120, 250, 140), new(650, 1120, 250, 140), new(656, 1120, 150, 140), new(664, 1120, 150, 140), new(674, 1120), new(706, 250), new(726, 250), new(734, 250, 165), new(743, 250, 165), new(751, 250),
        new(760, 250), new(778, 170, 250, 140), new(938, 170, 250, 140), new(960, 290));

    /// <summary>Over the ice, and twice through the hulls of ships below it.</summary>
    public static readonly Course Snow = new(
        Straight(Course.Line("course2.csv"), (360, 408), (729, 784)),
        new(0, 250), new(348, 250), new(360, 250, 84, 66), new(407, 250, 84, 66), new(418, 250), new(442, 250), new(462, 250, 250, 215), new(490, 250, 250, 215), new(500, 250, 420, 215), new(512, 250, 420, 215), new(521, 250, 250, 215), new(530, 250, 250, 215), new(550, 250),
        new(716, 250), new(728, 250, 84, 66), new(782, 250, 84, 66), new(793, 250), new(916, 250), new(926, 250, 215, 130), new(936, 250, 215, 130), new(946, 250));

    /// <summary>Over the first rocks, among the dunes, and through the chest of a giant.</summary>
    public static readonly Course Desert = new(
        Straight(Course.Line("course3.csv"), (774, 811)),
        new(0, 445), new(37, 445), new(76, 270), new(340, 270), new(352, 250), new(400, 250), new(420, 250, 250, 215), new(480, 250, 250, 215), new(500, 250),
        new(604, 250), new(620, 270), new(760, 270), new(774, 340, 145, 96), new(800, 340, 145, 96), new(806, 340, 125, 78), new(812, 340, 125, 78), new(824, 270));

    /// <summary>Above the fire, through two caves, and over the decks of two gun towers, where it narrows toward the gun.</summary>
    public static readonly Course Lava = new(
        Straight(Course.Line("course4.csv"), (288, 336)),
        new(0, 250), new(12, 250), new(20, 250, 165), new(30, 250, 165), new(40, 250), new(276, 250), new(289, 372, 148, 116), new(308, 372, 148, 116), new(312, 372, 190, 130), new(328, 372, 190, 130), new(334, 372, 165, 116), new(341, 372, 165, 116), new(354, 250), new(412, 250), new(421, 250, 210, 125), new(440, 250, 210, 125), new(450, 250),
        new(452, 250), new(468, 455, 140), new(472, 455, 85), new(476, 455, 85), new(492, 250), new(618, 250), new(632, 467, 165), new(635.5f, 467, 85), new(640, 467, 85), new(655, 300),
        new(669, 372, 165, 116), new(684, 372, 165, 116), new(688, 372, 190, 130), new(708, 372, 190, 130), new(714, 372, 165, 116), new(723, 372, 165, 116), new(736, 250), new(780, 250), new(789, 250, 170), new(803, 250, 170), new(812, 250));

    /// <summary>Over the sea of glass, to the gun on a platform, and through the long tube.</summary>
    public static readonly Course Alien = new(
        AlienLine(),
        new(0, 250), new(90, 250), new(110, 250, 250, 215), new(170, 250, 250, 215), new(190, 250), new(203, 250), new(208, 250, 175), new(217, 250, 175), new(223, 250), new(258, 250), new(279, 640, 230, 120), new(290, 640, 230, 120), new(294, 640, 70), new(299, 640, 70), new(316, 250), new(512, 250), new(543, 550, 200, 200), new(954, 550, 200, 200), new(964, 550, 155, 155), new(987, 550, 155, 155), new(996, 550));

    public void Register(ContentCatalog catalog)
    {
        catalog.Bytes("pathLevel0", () => Space.Write());
        catalog.Bytes("pathLevel1", () => City.Write(), "course1.csv");
        catalog.Bytes("pathLevel2", () => Snow.Write(), "course2.csv");
        catalog.Bytes("pathLevel3", () => Desert.Write(), "course3.csv");
        catalog.Bytes("pathLevel4", () => Lava.Write(), "course4.csv");
        catalog.Bytes("pathLevel5", () => Alien.Write(), "course5.csv");
    }

    /// <summary>Pulls the corners of some stretches onto straight lines, for tunnels that are laid out of equal pieces.</summary>
    private static List<Vector2> Straight(List<Vector2> line, params ReadOnlySpan<(int From, int To)> stretches)
    {
        foreach (var (from, to) in stretches)
        {
            int first = from * (line.Count - 1) / 1000, last = (to * (line.Count - 1) + 999) / 1000;
            for (int i = first + 1; i < last; i++)
            {
                var along = Vector2.Normalize(line[last] - line[first]);
                line[i] = line[first] + along * Vector2.Dot(line[i] - line[first], along);
            }
        }
        return line;
    }

    /// <summary>The tube lies on four straights that quarter circles join; what leads to it is noted.</summary>
    private static List<Vector2> AlienLine()
    {
        const float bend = 4765.85f, x1 = 12250, z2 = 53852.9f, x3 = -4655.81f, z4 = 70758.71f, end = 10793;
        var line = Course.Line("course5.csv").Where(p => p.Y < 39000).ToList();
        for (float z = 41000; z < z2 - bend - 100; z += 500) line.Add(new(x1, z));
        void Bend(Vector2 middle, float fromDegrees, float toDegrees)
        {
            for (int i = 0; i <= 15; i++)
            {
                var (sin, cos) = MathF.SinCos(float.Lerp(fromDegrees, toDegrees, i / 15f) * MathF.PI / 180);
                line.Add(middle + new Vector2(cos, sin) * bend);
            }
        }
        Bend(new(x1 - bend, z2 - bend), 0, 90);
        for (float x = x1 - bend - 500; x > x3 + bend + 100; x -= 500) line.Add(new(x, z2));
        Bend(new(x3 + bend, z2 + bend), 270, 180);
        for (float z = z2 + bend + 500; z < z4 - bend - 100; z += 500) line.Add(new(x3, z));
        Bend(new(x3 + bend, z4 - bend), 180, 90);
        for (float x = x3 + bend + 500; x < end - 100; x += 500) line.Add(new(x, z4));
        line.Add(new(end, z4));
        return line;
    }
}
