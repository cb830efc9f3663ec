/*
 * Builds the four space stages as level records from one recipe, so that they differ only in what
 * is passed to Stage. The records, with their finished timelines, are made when the class is
 * initialised, while Course and Dress are delegates that run later. Dress then fills the scene
 * with the world below, the chain, the pools and the sights that drift beside it. It asks for the
 * world and the chain under the names that LevelTemplates registers, so that must have happened
 * before. Sights follow the stage's number but those templates follow GameController.J_Level, so
 * the two match only while both are equal.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Tarvik.Content.Game2.Space;
using Tarvik.Engine;
using static Tarvik.BonusScript.BonusType;
using static Tarvik.GameScript;
using MUSIC = Tarvik.GameController.MUSIC;

namespace Tarvik;

/// <summary>
/// The four stages in space between the levels: along the chain that the enemy has laid round each world. They have one
/// course and one timeline, with other enemies, another mood and other company in each.
/// </summary>
internal static class SpaceStages
{
    /// <summary>
    /// How many are pooled for a stage. The timeline's Asteroids(30, 20) is an imported method of
    /// the same name; the compiler tells them apart because that one is called.
    /// </summary>
    private const int Asteroids = 32;

    /// <summary>From farther away, what drifts beside the chain stands above the picture.</summary>
    private const float SightReach = 7500;

    /// <summary>
    /// Dress draws from these by the array's length, so a name added here joins the draw without
    /// further change.
    /// </summary>
    private static readonly string[] AsteroidTemplates = ["Asteroid1Prefab", "Asteroid2Prefab", "Asteroid3Prefab"];

    /// <summary>The chain, piece by piece, by its place along the flight.</summary>
    internal static readonly (string Template, float Z)[] Segments =
    [
        ("Segment19C3Prefab", 1860),
        ("Segment01C3Prefab", 3900),
        ("Segment05C5Prefab", 5730),
        ("Segment06C5Prefab", 7810),
        ("Segment08C4Prefab", 10320),
        ("Segment12C4Prefab", 12910),
        ("Segment15C7Prefab", 15660),
        ("Segment05C3Prefab", 19700),
        ("Segment04C3Prefab", 21230),
        ("Segment19C4Prefab", 22940),
        ("Segment12C4Prefab", 25320),
        ("Segment05C4Prefab", 27480),
        ("Segment01C1Prefab", 29300),
        ("Segment15C1Prefab", 31720),
        ("Segment19C1Prefab", 33970),
    ];

    /// <summary>
    /// A stage's first argument must equal its place here, since it also picks the look and the
    /// sights. The seven lists of enemies are the waves a to g, which Script sends at 20, 100, 300,
    /// 350, 500, 600 and 800 thousandths of the way. Each enemy in a wave is also among the three
    /// kinds of its stage; keep it so, because only those are listed in Enemies. From stage to
    /// stage the waits shrink by 0.1 and the speed grows from 0.5 to 1. The line number is filled
    /// in by the compiler at each call, so don't pass it.
    /// </summary>
    public static readonly Tarvik2Level[] All =
    [
        Stage(
            0, [ID_shark, ID_manta, ID_crab], 2, 3, 0.5f,
            [(ID_shark, 9)],
            [(ID_shark, 9), (ID_shark, 9), (ID_manta, 9)],
            [(ID_manta, 9)],
            [(ID_shark, 10), (ID_shark, 11)],
            [(ID_shark, 9), (ID_shark, 10), (ID_manta, 9), (ID_manta, 10)],
            [(ID_shark, 9), (ID_manta, 9), (ID_crab, 9)],
            [(ID_crab, 9)]),
        Stage(
            1, [ID_sfship1, ID_sfship2, ID_crab], 1.9f, 2.9f, 0.6f,
            [(ID_sfship2, 9)],
            [(ID_sfship1, 9), (ID_sfship1, 9), (ID_crab, 9)],
            [(ID_sfship2, 9)],
            [(ID_sfship1, 10), (ID_crab, 11)],
            [(ID_sfship1, 9), (ID_sfship1, 10), (ID_sfship2, 9), (ID_sfship2, 10)],
            [(ID_crab, 9), (ID_sfship1, 9), (ID_sfship2, 9)],
            [(ID_sfship2, 9)]),
        Stage(
            2, [ID_sfship3, ID_sfship2, ID_shark], 1.8f, 2.8f, 0.8f,
            [(ID_sfship2, 9)],
            [(ID_sfship2, 9), (ID_sfship2, 9), (ID_shark, 9)],
            [(ID_sfship3, 9)],
            [(ID_sfship2, 10), (ID_shark, 11)],
            [(ID_sfship2, 9), (ID_sfship2, 10), (ID_sfship3, 9), (ID_sfship3, 10)],
            [(ID_shark, 9), (ID_sfship2, 9), (ID_sfship3, 9)],
            [(ID_sfship3, 9)]),
        Stage(
            3, [ID_manta, ID_sfship3, ID_helico], 1.7f, 2.7f, 1,
            [(ID_manta, 9)],
            [(ID_helico, 9), (ID_helico, 9), (ID_sfship3, 9)],
            [(ID_sfship3, 9)],
            [(ID_helico, 10), (ID_helico, 11)],
            [(ID_sfship3, 9), (ID_sfship3, 10), (ID_manta, 9), (ID_manta, 10)],
            [(ID_helico, 9), (ID_manta, 9), (ID_sfship3, 9)],
            [(ID_manta, 9)]),
    ];

    /// <param name="enemies">The three kinds that wait here.</param>
    /// <param name="attack">How long they wait between attacks, and <paramref name="laser"/> between those with lasers.</param>
    /// <param name="speed">How fast they come, as a share of what is usual.</param>
    private static Tarvik2Level Stage(
        int stage, short[] enemies, float attack, float laser, float speed,
        (short, int)[] a, (short, int)[] b, (short, int)[] c, (short, int)[] d, (short, int)[] e, (short, int)[] f, (short, int)[] g,
        [CallerLineNumber] int line = 0) => new()
        {
            Course = static () => GameController.GCO.pathLevel0,
            Sky = new("SkySphereLevel0", new(0.7f, 0.7f, 0.7f)),
            Look = SpaceLooks.All[stage],
            Sounds = [new("PlaceSpace")],
            Music = MUSIC.MUSIC_level0,
            Sun = new(0.5f, new(1, 0.68235296f, 0.22352941f), new(0, 100, 0)),
            Fog = [new(0, 999, 0, 5000, 0, 5000, 0, 0, 0)],
            Dress = () => Dress(Sights.All[stage]),
            Enemies = Array.ConvertAll(enemies, id => (id, 8, true)),
            FlyerSpeed = speed,
            Time = 240000,
            Script = Script(attack, laser, a, b, c, d, e, f, g, line),
        };

    /// <summary>
    /// Runs through the stage's Dress delegate, not when the records are built. The path and the
    /// templates must be ready by then, and the indices kept here are what finds the pooled cruiser
    /// and asteroids again.
    /// </summary>
    private static void Dress(Sight[] sights)
    {
        GameController.Heros_Mode_ShootThemUp = true;
        LevelSetup.Insert("WorldBelow", Vector3.Zero, Quaternion.Identity, true);
        GameController.myStructManager.insert_starfield_streched(40);
        // Counts in whole hundredths, so that rounding can't drop the last one: junk at 0.1, 0.2
        // and on to 0.8, which makes eight, and below it stargates at 0.05, 0.25 and on to 0.85,
        // which makes five.
        for (int k = 10; k <= 80; k += 10) GameController.InsertJunk(k / 100f);
        for (int k = 5; k <= 85; k += 20) GameController.InsertStargate(k / 100f);
        GameController.IndexCruiser = LevelSetup.Pool("Cruiser01Prefab", 1);
        // Read before the loop, because pooling moves the count on. The asteroids then lie in one
        // run from this index: were it 50, they would take 50 to 81. Pool nothing else between
        // this line and the end of the loop, or the run no longer begins where the index says.
        GameController.IndexAsteroid = GameController.NbDynamicObject;
        // Pools one at a time, so that each asteroid draws its own template; a single call for all
        // of them would make them alike.
        for (int i = 0; i < Asteroids; i++) LevelSetup.Pool(AsteroidTemplates[SeededRandom.Shared.Range(0, AsteroidTemplates.Length)], 1);
        // The pieces differ only in template and Z: all lie 400 below the origin's height, in the
        // middle and unturned.
        foreach (var (template, z) in Segments) LevelSetup.Insert(template, new Vector3(0, -400, z), Quaternion.Identity, true);
        foreach (var sight in sights)
        {
            var made = LevelSetup.PutUp(
                sight.Model, new Vector3(sight.X, sight.Y, sight.Z), Maths.Euler(0, sight.Turn, 0), sight.Scale, SightReach);
            // Gets the whole sight, so that it can drift by the same entry that placed it.
            made.AddComponent(new Drifting { Kind = sight });
        }
    }

    /// <param name="line">On which the stage begins: what goes wrong with its bags does so there.</param>
    private static Row[] Script(
        float attack, float laser, (short, int)[] a, (short, int)[] b, (short, int)[] c, (short, int)[] d, (short, int)[] e,
        (short, int)[] f, (short, int)[] g, int line) =>
    [
        new([Attacks(attack, laser), Sun(50, -30, 0), Is(Flying), Colour(1, 1, 1), CanShoot()]),
        new([StartPlay(), Stars(1), Circle(1000, LOCK, 10, 50)]),
        new([Reached(20), Sky(a), Max(3), Circle(1000, GOLD, 10, 50)], line),
        new([Reached(100), Sky(b), Circle(1000, GOLD, 10, 50), Max(4), Cruiser()], line),
        new([Reached(200), Sun(0, -100, 0), Colour255(255, 174, 56), Max(0), Asteroids(30, 20)]),
        new([Reached(300), Max(4), Sky(c)], line),
        new([]),
        new([Reached(350), Sun(80, -200, 0), Colour(1, 1, 1), Sky(d)], line),
        new([Reached(400), Sun(50, -30, 0), Colour255(200, 230, 255), Reached(500), Sky(e), Max(3), Circle(1000, LIFE, 10, 50), Sun(80, -200, 0),
             Colour(1, 1, 1)], line),
        new([Reached(600), Sky(f), Max(3), Asteroids(70, 20), Sun(0, -100, 0), Colour255(255, 174, 56)], line),
        new([Reached(700), Max(4), Cruiser()]),
        new([Reached(800), Sun(50, -30, 0), Colour(1, 1, 1), Circle(1000, LOCK, 10, 50), Sky(g)], line),
        new([Reached(900), Max(0), Circle(500, GOLD, 10, 50), Circle(1200, GOLD, 10, 50), Circle(1900, GOLD, 10, 50)]),
        new([Reached(1000), Sun(21, 148, 2.4f), Colour255(255, 174, 56), Stars(0), Won()]),
    ];
}
