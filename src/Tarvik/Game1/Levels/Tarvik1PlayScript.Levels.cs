/*
 * Builds one of six levels per init_level method. Each method puts up the hero and the room, loads
 * the course's three byte tables, resets the run through StartCourse, names the minions and any
 * boss the level needs, then places its traps, cars or doors. FinishLevel comes last and sets
 * music, sun, camera and look. The arrays above the methods hold the placements, still in
 * course-file units, and much of the result is left in shared state such as GV, RenderSettings and
 * the scene's main light.
 */
using System.Numerics;
using Tarvik.Engine;
using MUSIC = Tarvik.Tarvik1GameController.MUSIC;

namespace Tarvik;

/// <summary>The making of the six levels. Places are in the course files' units: hundredths of a unit, y down.</summary>
public static partial class Tarvik1PlayScript
{
    /// <summary>
    /// Handed to the loaders along with the raw tables, so a table value of 426300 becomes 4263
    /// units. Positions given to insert_car, insert_door and insert_trap stay in hundredths and
    /// must not be multiplied here.
    /// </summary>
    private const float FileScale = 0.01f;

    /// <summary>
    /// Y points down, so a negative Y is above zero: tan2prefab at -9550 stands 95.5 units up,
    /// while the other cars are at 0.
    /// </summary>
    private readonly record struct Prop(string Prefab, float X, float Y, float Z);

    /// <summary>
    /// Type goes unchanged to insert_trap, so a new number here needs support there.
    /// </summary>
    private readonly record struct Trap(int Type, float X, float Y, float Z);

    private readonly record struct WaterRay(float Z, float Height, float Length);

    /// <summary>
    /// Looked up afresh at each use, so a level is built with the controller that GCO holds at that
    /// moment.
    /// </summary>
    private static Tarvik1GameController Scene => Tarvik1GameController.GCO;

    private static readonly Prop[] ParkedCars =
    [
        new("bus1prefab", -6500, 0, 426300),
        new("bus2prefab", 6900, 0, 614900),
        new("sed1prefab", -1900, 0, 151050),
        new("sed2prefab", 8000, 0, 181150),
        new("sed3prefab", 3800, 0, 423350),
        new("sed4prefab", 7700, 0, 610700),
        new("tra1prefab", 8800, 0, 85350),
        new("tra2prefab", -3900, 0, 154350),
        new("tra3prefab", -5300, 0, 420250),
        new("tra4prefab", 600, 0, 618750),
        new("wag1prefab", -7550, 0, 612600),
        new("wag2prefab", 3350, 0, 426900),
        new("wag3prefab", -5300, 0, 149450),
        new("tan1prefab", -7450, 0, 280800),
        new("tan2prefab", 8800, -9550, 472650),
    ];

    /// <summary>Where light falls through the forest: x and z.</summary>
    private static readonly Vector2[] ForestRays =
    [
        new(6037.5f, 298500), new(-11962, 382500), new(-2837.5f, 498500), new(-52837.5f, 542500),
        new(73161.5f, 516500), new(41161.5f, 594500), new(1162, 696000), new(-24837.5f, 786500),
    ];

    /// <summary>
    /// Grouped by type, not by distance: the last two traps of type 1 come earlier on the course
    /// than the ones listed above them.
    /// </summary>
    private static readonly Trap[] ForestTraps =
    [
        new(0, 13911, 7835, 689186),
        new(0, -26746, 9038, 763149),
        new(0, -19705, 10061, 846605),
        new(0, 22631, 9958, 907228),
        new(1, 3508, 9331, 601247),
        new(1, 34456, 9646, 646511),
        new(1, 25459, 10158, 720876),
        new(1, 3470, 8010, 822711),
        new(1, 4637, 6768, 302122),
        new(1, -1836, 6768, 379003),
    ];

    /// <summary>
    /// Each type keeps its own height, apart from type 3, which comes down as the course goes on: Y
    /// runs from -11575 at Z 282915 to -2435 at Z 427995.
    /// </summary>
    private static readonly Trap[] SanctuaryTraps =
    [
        new(1, 10607, 11220, 485200),
        new(1, 10202, 11220, 582482),
        new(1, -10308, 11220, 648543),
        new(1, 6390, 11220, 700611),
        new(1, -3108, 11220, 748208),
        new(1, 260, 11220, 778975),
        new(1, -9238, 11220, 806410),
        new(1, 8112, 11220, 829948),
        new(2, -4909, -3475, 548747),
        new(2, -4509, -3475, 580747),
        new(2, -4509, -3475, 617947),
        new(2, -9, -3475, 639447),
        new(2, 8891, -3475, 681947),
        new(2, 4491, -3475, 724447),
        new(2, 3991, -3475, 740447),
        new(2, 8991, -3475, 783447),
        new(2, 13491, -3475, 820447),
        new(3, 4278, -11575, 282915),
        new(3, -221, -9995, 307995),
        new(3, -7221, -7095, 353995),
        new(3, 4278, -4945, 387995),
        new(3, -3721, -2435, 427995),
    ];

    private static readonly Trap[] CanyonTraps =
    [
        new(0, -5387, 73, 119132),
        new(0, 8353, -8593, 221972),
        new(0, 4513, -6102, 374274),
        new(0, 0, -3340, 465519),
        new(0, 0, 3794, 594416),
    ];

    /// <summary>
    /// The last ray is half as high as the others and twice as long.
    /// </summary>
    private static readonly WaterRay[] WaterRays =
    [
        new(20490, 20, 150), new(44129, 20, 150), new(68342, 20, 150), new(116822, 20, 150), new(165406, 20, 150), new(203019, 20, 150),
        new(266144, 20, 150), new(291151, 20, 150), new(346984, 20, 150), new(415048, 20, 150), new(512095, 10, 300),
    ];

    /// <summary>The two ends of each doorway; its door stands in the middle.</summary>
    private static readonly (Vector3 From, Vector3 To)[] Doorways =
    [
        (new(27252, -2457, 551058), new(29947, -2457, 551058)),
        (new(27881, -1891, 706280), new(29291, -1891, 706280)),
        (new(27567, -1891, 846456), new(29595, -1891, 846457)),
    ];

    /// <summary>The city.</summary>
    private static void init_level1()
    {
        BuildRoom("course1bprefab", "skycourse1prefab");
        LoadCourse(Scene.Level1_pth, Scene.Level1_sph, Scene.Level1_zon);
        StartCourse();
        // The script's steps give only the numbers of minions and attackers; their kinds are named
        // here, four to a level.
        Tvk1Dynamic.pre_install_sbire(GV.Sbire_STARTREK, GV.Sbire_MINE, GV.Sbire_5_TORCHES, GV.Sbire_BOOMERANG);
        Tvk1Dynamic.pre_install_boss("boss1prefab");
        RecordAir(CityAir);
        RenderSettings.Ambient = new Color(0.5f, 0.5f, 0.5f);
        foreach (var car in ParkedCars) Tvk1Insert.insert_car(car.Prefab, car.X, car.Y, car.Z);
        // The sun's 0.8 equals UsualSun in the City look, and the ambient 0.5 above equals its
        // UsualAmbient. The other levels' sun values match their looks in the same way, so change
        // both together.
        FinishLevel(MUSIC.MUSIC_city, 0.8f, Tarvik1Looks.City);
    }

    /// <summary>The forest.</summary>
    private static void init_level2()
    {
        BuildRoom("course2bprefab");
        LoadCourse(Scene.Level2_pth, Scene.Level2_sph, Scene.Level2_zon);
        Tvk1Dynamic.pre_install_raylight();
        // A ray's Y holds z, because the Vector2 stores a place on the ground and not a height.
        foreach (var ray in ForestRays) Tvk1Dynamic.insert_raylight(ray.X, ray.Y, 400, 400, 400, 50, 400, 2);
        StartCourse();
        Tvk1Dynamic.pre_install_sbire(GV.Sbire_STARTREK, GV.Sbire_CRABE, GV.Sbire_BOULE_POINTE, GV.Sbire_HELICE);
        Tvk1Dynamic.pre_install_boss("boss2prefab");
        Tvk1Insert.insert_door("doorl2prefab", 0, 0, -13750, 987779);
        Tvk1Insert.insert_nid_feuille(23, 80, 30);
        InsertTraps(ForestTraps);
        RecordAir(ForestAir);
        RenderSettings.Ambient = new Color(0.3f, 0.3f, 0.3f);
        FinishLevel(MUSIC.MUSIC_forest, 0.7f, Tarvik1Looks.Forest);
    }

    /// <summary>The sanctuary.</summary>
    private static void init_level3()
    {
        BuildRoom("course3prefab");
        LoadCourse(Scene.Level3_pth, Scene.Level3_sph, Scene.Level3_zon);
        StartCourse();
        Tvk1Dynamic.pre_install_sbire(GV.Sbire_MINE, GV.Sbire_5_TORCHES, GV.Sbire_BOOMERANG, GV.Sbire_OISEAU);
        Tvk1Dynamic.pre_install_boss("boss3prefab");
        RecordAir(SanctuaryAir);
        InsertTraps(SanctuaryTraps);
        FinishLevel(MUSIC.MUSIC_sanctuary, 0.35f, Tarvik1Looks.Sanctuary);
    }

    /// <summary>The canyon in the snow, which ends with a dive instead of a boss.</summary>
    private static void init_level4()
    {
        BuildRoom("course4bprefab", "skycourse4prefab");
        LoadCourse(Scene.Level4_pth, Scene.Level4_sph, Scene.Level4_zon);
        // Passed without FileScale, unlike the tables loaded above, so these numbers are not in
        // the hundredths used by the trap lists.
        Tvk1Collisio.installe_custom_sphere_decor(-210, 228, 2493, 150, 176, 2614, 8, 42);
        StartCourse();
        Tvk1Dynamic.pre_install_sbire(GV.Sbire_SOUCOUPE, GV.Sbire_CRABE, GV.Sbire_OISEAU, GV.Sbire_TRIANGLE);
        SnowSystem = Templates.Instantiate("Tvk1SnowPrefab")!;
        SnowMaterial.Color = Color.Black;
        // The last visit may have ended in the middle of the snow.
        GV.SnowIntensity = 0;
        RecordAir(CanyonAir);
        InsertTraps(CanyonTraps);
        FinishLevel(MUSIC.MUSIC_canyon, 0.5f, Tarvik1Looks.Canyon);
    }

    /// <summary>Under water.</summary>
    private static void init_level5()
    {
        BuildRoom("course5prefab");
        LoadCourse(Scene.Level5_pth, Scene.Level5_sph, Scene.Level5_zon);
        Tvk1Dynamic.pre_install_raylight();
        // Height is passed twice, for two neighbouring arguments, so changing it in the table
        // alters both.
        foreach (var ray in WaterRays) Tvk1Dynamic.insert_raylight_water(ray.Z, ray.Height, ray.Height, 600, 200, ray.Length, 2);
        StartCourse();
        Tvk1Dynamic.pre_install_sbire(GV.Sbire_RAIE_MANTA, GV.Sbire_POISSON, GV.Sbire_BOULE_POINTE, GV.Sbire_SOUCOUPE);
        // Boss numbers do not follow level numbers: the canyon has no boss, so the fourth one
        // belongs to this fifth level.
        Tvk1Dynamic.pre_install_boss("boss4prefab");
        RecordAir(WaterAir);
        FinishLevel(MUSIC.MUSIC_canyon2, 0.2f, Tarvik1Looks.Water);
    }

    /// <summary>The fortress.</summary>
    private static void init_level6()
    {
        BuildRoom("course6prefab");
        LoadCourse(Scene.Level6_pth, Scene.Level6_sph, Scene.Level6_zon);
        StartCourse();
        Tvk1Dynamic.pre_install_sbire(GV.Sbire_STARTREK, GV.Sbire_POISSON, GV.Sbire_5_TORCHES, GV.Sbire_HELICE);
        Tvk1Dynamic.pre_install_boss("boss6prefab");
        // The fortress script calls MBOSS at From 12, so the mid-boss is readied while the level
        // is still being made.
        Tvk1Dynamic.pre_install_mboss();
        for (int k = 0; k < Doorways.Length; k++)
        {
            // Prefab names count from one, so k = 0 gives door1prefab, at x (27252 + 29947) / 2 =
            // 28599.5. Y and z come from the first end alone, which matters little as the ends
            // differ by at most 1 there.
            var (from, to) = Doorways[k];
            Tvk1Insert.insert_door($"door{k + 1}prefab", 1, (from.X + to.X) / 2, from.Y, from.Z);
        }
        Tvk1Insert.insert_door("wall1prefab", 2, 11823, -6224, 192218);
        Tvk1Insert.insert_door("wall2prefab", 2, 32216, -4701, 358601);
        Tvk1Insert.insert_door("door81prefab", 3, 28600, -1834, 938751);
        RecordAir(FortressAir);
        FinishLevel(MUSIC.MUSIC_final, 0.7f, Tarvik1Looks.Fortress);
    }

    /// <summary>
    /// With a null sky no sky prefab is installed, though the level's look may still have HasSky
    /// set. Only the city and the canyon pass one.
    /// </summary>
    private static void BuildRoom(string room, string? sky = null)
    {
        Tvk1Heros.installe_heros();
        Tvk1Dynamic.install_room(room);
        if (sky != null) Tvk1Dynamic.install_sky(sky);
        installe_global_graphic(0);
    }

    /// <summary>
    /// All three tables get the same scale, so the path, the collision spheres and the ground stay
    /// lined up with each other.
    /// </summary>
    private static void LoadCourse(byte[] rail, byte[] spheres, byte[] ground)
    {
        Tvk1Zonex.Install_Path(rail, FileScale);
        Tvk1Collisio.installe_sphere_decor(spheres, FileScale);
        Tvk1Zonex.installe_zonex(ground, FileScale);
    }

    /// <summary>
    /// Comes after LoadCourse and before any car, door or trap is inserted, in each level. Keep new
    /// inserts below this call, since it initialises the structure list; the light rays of the
    /// forest and the sea are the ones placed earlier.
    /// </summary>
    private static void StartCourse()
    {
        init_global_data(0);
        Tvk1Insert.init_liste_structure();
        Tvk1Heros.init_heros_debut_level(0);
    }

    private static void InsertTraps(Trap[] traps)
    {
        foreach (var trap in traps) Tvk1Insert.insert_trap(trap.Type, trap.X, trap.Y, trap.Z);
    }

    /// <summary>
    /// Call it once per level built: the camera is moved by an offset from where it stands, so a
    /// second call would shift it by another -100 in x and 100 in y. The music is only stored in
    /// GV.Music_Level here, not started.
    /// </summary>
    private static void FinishLevel(MUSIC music, float sunIntensity, Look look)
    {
        Tvk1Heros.reset_joy();
        GV.Music_Level = music;
        Tvk1Camera.The_Camera.Pos_univers += new Vector3(-100, 100, 0);
        Scene.MainLight.Intensity = sunIntensity;
        RenderSettings.Look = look;
    }
}
