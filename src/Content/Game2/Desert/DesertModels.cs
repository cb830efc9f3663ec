/*
 * Ties the names under which the desert level's models are looked up to the methods that build
 * them. Register hands the catalog builders instead of finished models, so it makes no geometry
 * itself. Placed objects and parts of the level's own geometry go through the same call.
 */
namespace Tarvik.Content.Game2.Desert;

/// <summary>The third level's place.</summary>
public sealed class DesertModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        // The sky is borrowed from City.GardenSky, so a change to that sphere shows in this level
        // too.
        catalog.Model("SkySphereLevel3", City.GardenSky.Sphere);
        catalog.Model("MonsterHandPrefab", GiantHand.Build);
        catalog.Model("MonsterBonePrefab", GiantBones.Chest);
        catalog.Model("Bone1Prefab", GiantBones.Rib);
        catalog.Model("Bone2Prefab", GiantBones.Spine);
        catalog.Model("Castle02Prefab", SkullCastle.Build);
        catalog.Model("CastleBridgePrefab", SpineBridge.Build);
        catalog.Model("CastleTowerAPrefab", CastleTowers.Holding);
        catalog.Model("CastleTowerBPrefab", CastleTowers.Domed);
        catalog.Model("CastleTowerCPrefab", CastleTowers.Open);
        catalog.Model("Dome02Prefab", DomeHouse.Build);
        catalog.Model("RuinTower1Prefab", CastleRuins.Stump);
        catalog.Model("RuinTower2Prefab", CastleRuins.Shell);
        catalog.Model("RuinBuilding1Prefab", CastleRuins.Arcade);
        catalog.Model("RuinBuilding2Prefab", CastleRuins.Gate);
        catalog.Model("L3Rocks01Prefab", WindRocks.Mushroom);
        catalog.Model("L3Rocks02Prefab", WindRocks.Keel);
        catalog.Model("L3Rocks03Prefab", WindRocks.Needles);
        catalog.Model("L3Rocks04Prefab", WindRocks.Window);
        catalog.Model("L3Rocks05Prefab", WindRocks.Steps);
        catalog.Model("L3Rocks06Prefab", WindRocks.Loaf);
        catalog.Model("RockBridge2Prefab", WindRocks.DoubleBridge);
        catalog.Model("L3EnemyBasePrefab", Outpost.Build);
        catalog.Model("MountainPrefab", WindRocks.Mountain);
        catalog.Model("RockBridgePrefab", WindRocks.Bridge);
        catalog.Model("DesertPlantPrefab", ThornPlant.Build);

        // Children of the level's geometry.
        catalog.Model("LV3Cave", GiantCave.Build);
        // The key here is separate from the name inside the model, which Frame sets to "Door
        // frame"; renaming one leaves the other as it was.
        catalog.Model("LV3DoorFrame", CliffDoor.Frame);
        // Leaf takes a side, so a lambda has to bind it: -1 builds the half at negative x, 1 the
        // half at positive x.
        catalog.Model("LV3DoorLeft", () => CliffDoor.Leaf(-1));
        catalog.Model("LV3DoorRight", () => CliffDoor.Leaf(1));
        catalog.Model("LV3SandSmoke", SandSmoke.Build);
    }
}
