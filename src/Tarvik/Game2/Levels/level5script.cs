/*
 * Builds the last level, the sea of glass with its tube, through the shared LevelSetup helpers and
 * static members of GameController. Control enters at init, which first stores the names of
 * models, then lays ground, doors and scenery, warms up the placed objects from the level's table
 * and Kinds, and fills the pools. It ends with fog that turns black for the tube and a reset of
 * the skate blocks' texture offset. WakeUpStaticLevel forwards to LevelSetup; WakeUpGroundLevel
 * does nothing.
 */
using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Content.Game2.Alien;
using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The last level: castles of light on a sea of black glass.</summary>
public static class level5script
{
    /// <summary>
    /// The second value and IsGrounded are independent: L5Base05Prefab has a 3 without being
    /// grounded, and the rocks are grounded without a number. An entry that leaves one out takes
    /// LevelKind's default.
    /// </summary>
    private static readonly LevelKind[] Kinds =
    [
        new("AlienDeco01Prefab", 5, IsGrounded: true),
        new("AlienDeco02Prefab", 5, IsGrounded: true),
        new("BlueStonePrefab", 5, IsGrounded: true),
        new("CannonPolePrefab"),
        new("Curve01Prefab"),
        new("Curve02Prefab"),
        new("Curve03Prefab"),
        new("Curve04Prefab"),
        new("Curve05Prefab"),
        new("Curve06Prefab"),
        new("Curve07Prefab"),
        new("DefTurretPrefab"),
        new("L5Base01Prefab", 5, IsGrounded: true),
        new("L5Base03Prefab", 3, IsGrounded: true),
        new("L5Base05Prefab", 3),
        new("L5Base06Prefab"),
        new("L5Base07Prefab", 5, IsGrounded: true),
        new("L5Base08Prefab", 3, IsGrounded: true),
        new("L5CTower01Prefab", 3, IsGrounded: true),
        new("L5CTower03Prefab", 3, IsGrounded: true),
        new("L5CastleDecoPrefab"),
        new("L5CastlePrefab"),
        new("L5CastleRingPrefab"),
        new("L5FThrower01Prefab", 3, IsGrounded: true),
        new("L5Rock1Prefab", IsGrounded: true),
        new("L5Rock2Prefab", IsGrounded: true),
        new("L5Rock3Prefab", IsGrounded: true),
        new("L5Rock4Prefab", IsGrounded: true),
        new("L5Rock5Prefab", IsGrounded: true),
        new("L5Rock6Prefab", IsGrounded: true),
        new("L5Tower01Prefab", 5, IsGrounded: true),
        new("L5Tower02Prefab", 5, IsGrounded: true),
        new("L5Tower03Prefab", 5, IsGrounded: true),
        new("L5Turret04Prefab", 3, IsGrounded: true),
        new("L5Turret08Prefab", 3, IsGrounded: true),
        new("LightPolePrefab"),
        new("SkateBlockPrefab"),
        new("SkateEnterPrefab"),
        new("SkateRingPrefab"),
    ];

    public static void init()
    {
        LevelSetup.Light(new Color(0.0625f, 0.076171875f, 0.0859375f), 0.8f);
        LevelSetup.Time();
        LevelSetup.Path(GameController.GCO.pathLevel5);
        // These ten names all occur in Kinds as well. They are bare strings, so a rename in one
        // place alone still compiles.
        GameController.DefTurret = "DefTurretPrefab";
        GameController.L5AlienDeco01 = "AlienDeco01Prefab";
        GameController.L5BlueStone = "BlueStonePrefab";
        GameController.L5Base01 = "L5Base01Prefab";
        GameController.L5Base05 = "L5Base05Prefab";
        GameController.L5Base07 = "L5Base07Prefab";
        GameController.L5Base08 = "L5Base08Prefab";
        GameController.L5Castle = "L5CastlePrefab";
        GameController.L5SkateBlock = "SkateBlockPrefab";
        GameController.L5SkateRing = "SkateRingPrefab";
        LevelSetup.Ground("LV5Geometry");
        // A single stretch, 540 to 975, has the tube's look. The black fog below is tied to it by
        // nothing but its numbers, so moving the tube means moving both.
        LevelSetup.Mood(AlienLooks.Land with { Land = LandLooks.Alien }, new PlaceMood.Stretch(540, 975, AlienLooks.Tube));
        LevelSetup.Doors("HPipeDoorSet1Prefab");
        GameController.InsertGroundGate();
        LevelSetup.Detail();
        LevelSetup.Street("LV5River");
        LevelSetup.Landscape(Wayside.OfGlass());
        LevelSetup.Sky("SkySphereLevel5", Color.White);
        LevelSetup.Planets([3, 1, 3, 1], new Color(0.6f, 0.6f, 1));
        WarmUpStaticAndDynamicLevel();
        LevelSetup.Stargates(5, 25, 45);
        // In the other rows 8 goes with true, and 4 or 1 with false. ID_enemyball pairs 4 with
        // true, so neither value can be worked out from the other.
        LevelSetup.Enemies(
            (GameScript.ID_sfship1, 8, true),
            (GameScript.ID_sfship2, 8, true),
            (GameScript.ID_sfship3, 8, true),
            (GameScript.ID_trooper, 4, false),
            (GameScript.ID_trooper2, 4, false),
            (GameScript.ID_l3mecha, 4, false),
            (GameScript.ID_l3worm, 4, false),
            (GameScript.ID_l3worm2, 4, false),
            (GameScript.ID_raptor2, 4, false),
            (GameScript.ID_enemyball, 4, true),
            (GameScript.ID_boss5, 1, false));
        GameController.IndexRaylight = LevelSetup.Pool(GameController.GCO.RaylightPrefab, 8);
        GameController.IndexHeroIce = LevelSetup.Pool("HeroIcePrefab", 1);
        // Depends on the index from the line before, so these two can't be swapped.
        GameController.HeroIceDebris = LevelSetup.DebrisOf(GameController.IndexHeroIce, 5);
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 8);
        LevelSetup.Mines();
        GameController.IndexBuggy = LevelSetup.Pool("SkatePrefab", 1);
        LevelSetup.Sun(Color.White, new Vector3(45, 300, 190));
        // The tube is black; before and behind it lies night.
        GameController.RegisterFOG(0, 535, 2000, 8000, 2000, 8000, 18, 27, 46);
        // Closes in over a very short stretch just before the tube's look begins at 540: the far
        // distance drops from 8000 to 6000, and the colour is already black.
        GameController.RegisterFOG(536, 537, 2000, 8000, 2000, 6000, 0, 0, 0);
        // Starts and ends at 6000, taking over exactly where the zone before stopped.
        GameController.RegisterFOG(538, 939, 2000, 6000, 2000, 6000, 0, 0, 0);
        // The way back is slower: from 940 to 990 the far distance opens from 6000 to 8000,
        // already in the night colour, while the tube's look lasts until 975.
        GameController.RegisterFOG(940, 990, 2000, 6000, 2000, 8000, 18, 27, 46);
        GameController.RegisterFOG(991, 999, 2000, 8000, 2000, 8000, 18, 27, 46);
        // The five zones stay registered even when TegraMode leaves the fog off.
        GameController.EnableFog = GameController.TegraMode;
        // The field is static and outlives the level, so without this a second start would go on
        // from the offset left by the first.
        GameController.SkateBlocUV = Vector2.Zero;
    }

    /// <summary>
    /// Names debrisEntries itself, where levels two to four leave it out.
    /// </summary>
    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(level5StaticAndDynamicObjectInfo.taggedObjectInfo, Kinds, debrisEntries: 400);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    /// <summary>No barrels stand here.</summary>
    public static void WakeUpGroundLevel(int ground)
    {
    }
}
