/*
 * Registers the volcano level's models with the content catalog, each under the string by which
 * the level's tables ask for it, so a string changed here no longer matches its rows. Register
 * hands over functions, not finished models, and leaves it to the catalog when to call them.
 * Builders that already give a ModelData are passed on directly or called with their arguments;
 * the others are wrapped by ModelData.Of, and the two crystals go through Crystal, which adds a
 * second mesh.
 */
using System.Numerics;
using Tarvik.Content.Game2.Courses;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Lava;

/// <summary>What stands in the volcano, under the names that the level's tables use.</summary>
public sealed class LavaModels : IContentModule
{
    /// <summary>From here on crystals do without worn edges.</summary>
    private const float PlainFrom = 1500;

    public void Register(ContentCatalog catalog)
    {
        catalog.Model("SkySphereLevel4", City.GardenSky.Sphere);
        catalog.Model("LV4Volcano", () => ModelData.Of("Volcano", HiveMountain.Build()));
        catalog.Model("LV4Dawn", () => ModelData.Of("Dawn", HiveMountain.Dawn()));
        catalog.Model("LV4Cave", HiveCave.Whole);
        catalog.Model("LV4LowerCave", () => HiveCave.Bent(LevelCourses.Lava, 669, 716), "course4.csv");
        catalog.Model("LV4DoorFrame", HiveDoor.Frame);
        catalog.Model("LV4DoorLeft", () => HiveDoor.Leaf(-1));
        catalog.Model("LV4DoorRight", () => HiveDoor.Leaf(1));
        catalog.Model("CrystalPrefab", () => Crystal("Crystal", Crystals.Thicket));
        catalog.Model("Crystal2Prefab", () => Crystal("Crystal2", Crystals.Spear));
        catalog.Model("LavaRock1Prefab", () => ModelData.Of("LavaRock1", BasaltRocks.Organ()));
        catalog.Model("LavaRock2Prefab", () => ModelData.Of("LavaRock2", BasaltRocks.Star()));
        catalog.Model("LavaRock6Prefab", () => ModelData.Of("LavaRock6", BasaltRocks.Pot()));
        catalog.Model("Geyser1Prefab", () => ModelData.Of("Geyser1", Geysers.Chimney()));
        catalog.Model("Geyser2Prefab", () => ModelData.Of("Geyser2", Geysers.Basin()));
        catalog.Model("SmallTowerGrPrefab", () => ModelData.Of("SmallTowerGr", Harvest.MilkTower()));
        catalog.Model("PowerPlantPrefab", () => ModelData.Of("PowerPlant", Harvest.PowerPlant()));
        catalog.Model("ThunderDomePrefab", () => ModelData.Of("ThunderDome", Harvest.ThunderDome()));
        catalog.Model("DefTowerPrefab", () => ModelData.Of("DefTower", Harvest.GunTower()));
        catalog.Model("CavelightPrefab", () => ModelData.Of("Cavelight", Harvest.CaveLamp()));
        catalog.Model("LV4LampPost", () => ModelData.Of("LampPost", Harvest.LampPost()));
        catalog.Model("DefTurretPrefab", Guns.BigTurret);
        catalog.Model("LaserTurretPrefab", Guns.LaserTurret);
    }

    /// <summary>
    /// Runs the same builder twice: make(false) gives the mesh with worn edges, make(true) the
    /// plain one that takes over from PlainFrom, 1500. The two have to agree in outline, or the
    /// crystal changes shape there.
    /// </summary>
    private static ModelData Crystal(string name, Func<bool, MeshData> make) =>
        new([new NodeData(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, make(false), Plain: make(true), PlainFrom: PlainFrom)], []);
}
