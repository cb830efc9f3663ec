/*
 * Builds the desert level through the shared LevelSetup helpers, and keeps the pool indices and
 * switches that they yield in static members of GameController. Control enters at init, which lays
 * path and ground first, since BlowSand then measures the terrain along that path to find where
 * sand smoke belongs. Later it warms up the placed objects from the level's table and Kinds, then
 * fills the enemy and missile pools. The WakeUp methods only pass the call on to LevelSetup.
 */
using System.Numerics;
using Tarvik.Content.Game2;
using Tarvik.Content.Game2.Desert;
using Tarvik.Content.Game2.Lands;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The third level: a desert where castles stand on the bones of giants.</summary>
public static class level3script
{
    /// <summary>
    /// L3Rocks01Prefab is also written out in init as L3Rock1, so the two strings have to change
    /// together.
    /// </summary>
    private static readonly LevelKind[] Kinds =
    [
        new("BigAntennaPrefab"),
        new("Bone1Prefab", 3, IsGrounded: true),
        new("Bone2Prefab", 3, IsGrounded: true),
        new("Castle02Prefab"),
        new("CastleBridgePrefab"),
        new("CastleTowerAPrefab"),
        new("CastleTowerBPrefab"),
        new("CastleTowerCPrefab"),
        new("DesertPlantPrefab", IsGrounded: true),
        new("Dome02Prefab", 4, IsGrounded: true),
        new("L3EnemyBasePrefab", 4, IsGrounded: true),
        new("L3FThrower02Prefab", 3, IsGrounded: true),
        new("L3Rocks01Prefab", IsGrounded: true),
        new("L3Rocks02Prefab", IsGrounded: true),
        new("L3Rocks03Prefab", IsGrounded: true),
        new("L3Rocks04Prefab", IsGrounded: true),
        new("L3Rocks05Prefab", IsGrounded: true),
        new("L3Rocks06Prefab", IsGrounded: true),
        new("L3Turret05Prefab", 3, IsGrounded: true),
        new("MonsterBonePrefab", 3, IsGrounded: true),
        new("MonsterHandPrefab", 3, IsGrounded: true),
        new("MountainPrefab"),
        new("RockBridge2Prefab"),
        new("RockBridgePrefab"),
        new("RuinBuilding1Prefab", 3, IsGrounded: true),
        new("RuinBuilding2Prefab", 3, IsGrounded: true),
        new("RuinTower1Prefab", 3, IsGrounded: true),
        new("RuinTower2Prefab", 3, IsGrounded: true),
        new("BarrelPrefab", IsBarrel: true),
    ];

    public static void init()
    {
        // The components are bytes divided by 255: 173, 94 and 31.
        LevelSetup.Light(new Color(0.6784314f, 0.36862746f, 0.12156863f), 0.5f);
        LevelSetup.Time();
        LevelSetup.Path(GameController.GCO.pathLevel3);
        GameController.L3Rock1 = "L3Rocks01Prefab";
        LevelSetup.Ground("LV3Geometry");
        // The mouth begins at 789, right after the cave ends at 788, so a change to one border
        // needs the same shift in the other.
        LevelSetup.Mood(DesertLook.Day with { Land = LandLooks.Desert }, new(779, 788, DesertLook.Cave), new(789, 807, DesertLook.CaveMouth));
        GameController.InsertGroundGate();
        LevelSetup.Detail();
        // Has to follow Path and Ground, because it reads the path manager and the terrain's
        // heights.
        BlowSand();
        LevelSetup.Landscape(Wayside.OfDesert());
        LevelSetup.Doors("CliefDoorSetPrefab");
        LevelSetup.Sky("SkySphereLevel3", new Color(1, 1, 1.2f));
        WarmUpStaticAndDynamicLevel();
        LevelSetup.Stargates(5, 25, 65, 85);
        LevelSetup.Enemies(
            (GameScript.ID_l3ship1, 8, true),
            (GameScript.ID_l3bomber, 8, true),
            (GameScript.ID_sfship2, 8, true),
            (GameScript.ID_trooper, 4, false),
            (GameScript.ID_trooper2, 4, false),
            (GameScript.ID_l3mecha, 4, false),
            (GameScript.ID_l3worm, 4, false),
            (GameScript.ID_l3worm2, 4, false),
            (GameScript.ID_raptor2, 4, false),
            (GameScript.ID_boss3, 1, false));
        GameController.IndexBuggy = LevelSetup.Pool("jeep03Prefab", 1);
        GameController.IndexRaylight = LevelSetup.Pool(GameController.GCO.RaylightPrefab, 8);
        GameController.IndexFatMama = LevelSetup.Pool("FatMamaPrefab", 4);
        GameController.IndexBoss1Missile = LevelSetup.Pool("BossMissilePrefab", 8);
        GameController.IndexAsteroid = LevelSetup.Pool("Boss3BallPrefab", 8);
        // Needs the index from the line before; asked earlier, it would work on whatever
        // IndexAsteroid held until then.
        GameController.AsteroidDebris = LevelSetup.DebrisOf(GameController.IndexAsteroid, 3);
        LevelSetup.Sun(Color.White, new Vector3(45, 300, 190));
        // One zone spans the whole way with the same distances at start and end, so the fog
        // doesn't change along it.
        GameController.RegisterFOG(0, 999, 2000, 10000, 2000, 10000, 112, 192, 255);
        GameController.EnableFog = GameController.TegraMode;
    }

    /// <summary>The wind takes sand off the sharpest crests beside the way.</summary>
    private static void BlowSand()
    {
        // Lengths are in world units, except between, which is a fraction of the path: a stop at
        // 0.008, 0.016 and so on, short of 1. Lower sharp and more crests smoke; lower between and
        // more stops are searched, each costing up to 120 height lookups.
        const float between = 0.008f, nearest = 330, farthest = 1500, stride = 60, sharp = 14;
        var wind = new Vector3(DesertLand.Wind.X, 0, DesertLand.Wind.Y);
        // The exclamation marks check nothing at run time: a missing terrain script or path
        // manager ends in a null reference exception below.
        var terrain = GameController.TheTerrainScript!;
        MovementPathData path = default;
        for (float place = between; place < 1; place += between)
        {
            // Fills the same struct anew at each stop, so nothing carries over from the last one.
            GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref path, place, 0);
            for (int side = -1; side <= 1; side += 2)
            {
                Vector3 crest = default;
                // Starting at the threshold makes one comparison do two jobs: a crest must be
                // sharper than 14 and also beat the best so far on this side.
                float steepest = sharp;
                // Looks at 20 places, from 330 to 1470 out; the ground nearer to the path is left
                // alone.
                for (float aside = nearest; aside < farthest; aside += stride)
                {
                    // Turns a sideways step into world space with the path's own rotation, so it
                    // stays square to the way in bends. The height that comes out is replaced by
                    // the terrain's on the next line.
                    var here = path.pathPlane.planeCenter + Vector3.Transform(new Vector3(side * aside, 0, 0), path.pathPlane.localToWorldRotation);
                    here.Y = terrain.GetBaseY(here);
                    // It falls off before the wind, and hardly rises toward it.
                    float fall = here.Y - terrain.GetBaseY(here + stride * wind) - MathF.Abs(here.Y - terrain.GetBaseY(here - 0.5f * stride * wind));
                    // With the ground at 100, 70 downwind and 95 upwind, fall is 30 - 5 = 25 and
                    // the place counts. With 80 upwind it is 30 - 20 = 10, a plain slope, and is
                    // passed over.
                    if (fall > steepest) (steepest, crest) = (fall, here);
                }
                // Still at the threshold means that no place won and crest was never set; without
                // this the smoke would stand at the world's origin.
                if (steepest <= sharp) continue;
                // At most one smoke for each side of a stop, on its sharpest crest.
                var smoke = Assets.Model("LV3SandSmoke").Instantiate(GameController.TheTerrain);
                smoke.Position = crest;
                smoke.LocalScale = new Vector3(1.6f);
                smoke.SetLayerWithChildren(GameController.LAYER.LEVEL_OBJ);
            }
        }
    }

    public static void WarmUpStaticAndDynamicLevel() => LevelSetup.WarmUp(level3StaticAndDynamicObjectInfo.taggedObjectInfo, Kinds);

    public static void WakeUpStaticLevel() => LevelSetup.WakeUp();

    public static void WakeUpGroundLevel(int ground) => LevelSetup.WakeUpGround(ground);
}
