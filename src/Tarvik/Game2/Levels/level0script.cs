/*
 * Builds a space stage in one pass before play: init sets light, time, look and path, then lays
 * out gates, junk, chain and scenery and makes sleeping pools. The sublevel picks look, scenery
 * and enemies, while the templates of the sky and the world below read GameController.J_Level, so
 * that must be set first. Place enters each piece of scenery in the list of dynamic objects.
 */
using System.Numerics;
using Tarvik.Content.Game2.Space;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The stages in space between the levels: along the chain that the enemy has laid round each world.</summary>
public static class level0script
{
    private const int Asteroids = 32;

    /// <summary>From farther away, what drifts beside the chain stands above the picture.</summary>
    private const float SightReach = 7500;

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

    /// <summary>Who waits on each of the four stages.</summary>
    private static readonly int[][] Enemies =
    [
        [GameScript.ID_shark, GameScript.ID_manta, GameScript.ID_crab],
        [GameScript.ID_sfship1, GameScript.ID_sfship2, GameScript.ID_crab],
        [GameScript.ID_sfship3, GameScript.ID_sfship2, GameScript.ID_shark],
        [GameScript.ID_manta, GameScript.ID_sfship3, GameScript.ID_helico],
    ];

    /// <summary>
    /// A sublevel outside 0 to 3 still gives a stage: with 4, look and scenery are those of 3, but
    /// no enemy pools are made.
    /// </summary>
    public static void init(int sublevel)
    {
        LevelSetup.Light(GameController.OriginalAmbient, 0.5f);
        GameController.Heros_Mode_ShootThemUp = true;
        // Four minutes, in place of the 25 that LevelSetup.Time gives by default.
        LevelSetup.Time(240000);
        // Without inner stretches Mood only sets the look and needs no terrain, which init doesn't
        // make.
        LevelSetup.Mood(SpaceLooks.All[Math.Clamp(sublevel, 0, 3)]);
        LevelSetup.Path(GameController.GCO.pathLevel0);
        LevelSetup.Sky("SkySphereLevel0", new Color(0.7f, 0.7f, 0.7f), keepsPlace: true);
        GameController.InsertDynamic("WorldBelow", Vector3.Zero, Quaternion.Identity, true);
        GameController.myStructManager.insert_starfield_streched(40);
        for (int k = 10; k <= 80; k += 10) GameController.InsertJunk(k / 100f);
        LevelSetup.Stargates(5, 25, 45, 65, 85);
        GameController.IndexCruiser = LevelSetup.Pool("Cruiser01Prefab", 1);
        // Taken before the loop, this is the place of the first asteroid. The others must follow
        // it without a gap, so nothing else may be inserted between. Pools of one let each
        // asteroid draw its own template.
        GameController.IndexAsteroid = GameController.NbDynamicObject;
        for (int i = 0; i < Asteroids; i++) LevelSetup.Pool(AsteroidTemplates[SeededRandom.Shared.Range(0, AsteroidTemplates.Length)], 1);
        foreach (var (template, z) in Segments) GameController.InsertDynamic(template, new Vector3(0, -400, z), Quaternion.Identity, true);
        foreach (var sight in Sights.All[Math.Clamp(sublevel, 0, 3)]) Place(sight);
        // The cast turns a negative number into a huge one, so one comparison rejects both ends.
        if ((uint)sublevel < (uint)Enemies.Length)
        {
            int[] ids = Enemies[sublevel];
            LevelSetup.Enemies((ids[0], 8, true), (ids[1], 8, true), (ids[2], 8, true));
        }
        LevelSetup.Sun(new Color(1, 0.68235296f, 0.22352941f), new Vector3(0, 100, 0));
        GameController.RegisterFOG(0, 999, 0, 5000, 0, 5000, 0, 0, 0);
        GameController.EnableFog = GameController.TegraMode;
    }

    /// <summary>
    /// The object comes straight from a model and not through InsertDynamic, so it has to be
    /// written into DynamicObject and counted here; the array needs a free slot for each sight.
    /// </summary>
    private static void Place(in Sight sight)
    {
        var made = Assets.Model(sight.Model).Instantiate();
        made.SetPose(new Vector3(sight.X, sight.Y, sight.Z), Maths.Euler(0, sight.Turn, 0));
        made.LocalScale = new Vector3(sight.Scale);
        LevelSetup.BecomeScenery(made, SightReach);
        made.AddComponent(new Drifting { Kind = sight });
        // It goes with the stage's other things: there is no ground here whose part it could be.
        GameController.DynamicObject[GameController.NbDynamicObject++] = made;
    }
}
