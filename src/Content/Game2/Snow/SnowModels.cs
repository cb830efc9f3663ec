/*
 * Ties the level's prefab names to the functions that build their models. Register passes the
 * catalog a delegate for each name: a method group where the builder takes no arguments, a lambda
 * where one builder serves several names with its own seed, size or side.
 */
namespace Tarvik.Content.Game2.Snow;

/// <summary>Level two's templates.</summary>
public sealed class SnowModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("Antenna1Prefab", () => Outposts.Mast("Antenna1Prefab", 300, hasDish: true));
        catalog.Model("Antenna2Prefab", () => Outposts.Mast("Antenna2Prefab", 250, hasDish: false));
        catalog.Model("BunkerPrefab", Outposts.Bunker);
        catalog.Model("Derrick1Prefab", Derrick.Build);
        // Seed, number of slabs, size: here four slabs of size 52. The name is given twice, as
        // catalog key and as model name, so change both together.
        catalog.Model("Rocks01GPrefab", () => IceBlocks.Build("Rocks01GPrefab", 3, 4, 52));
        catalog.Model("Rocks02GPrefab", () => IceBlocks.Build("Rocks02GPrefab", 5, 3, 60));
        catalog.Model("Rocks06WPrefab", () => IceBlocks.Build("Rocks06WPrefab", 8, 5, 64));
        catalog.Model("TankerPrefab", Tanker.Build);
        catalog.Model("Tree01GPrefab", () => RimeTree.Build("Tree01GPrefab", 3, 74));
        catalog.Model("Tree02GPrefab", () => RimeTree.Build("Tree02GPrefab", 7, 58));
        catalog.Model("LV2TunnelBay", HullTunnel.Section);
        // The tunnel's length; Ridge adds 60 at each end, so 2859 gives a half length of 1489.5
        // before noise.
        catalog.Model("LV2ShortRidge", () => HullTunnel.Ridge(2859));
        catalog.Model("LV2LongRidge", () => HullTunnel.Ridge(3325));
        catalog.Model("LV2Wreck", Wreck.Build);
        catalog.Model("LV2FrozenSplash", FrozenSplash.Build);
        catalog.Model("LV2DoorFrame", HullTunnel.Bulkhead);
        catalog.Model("LV2DoorLeft", () => HullTunnel.Leaf(-1));
        catalog.Model("LV2DoorRight", () => HullTunnel.Leaf(1));
        foreach (var (name, build) in Dressing.Pieces) catalog.Model(Dressing.Prefix + name, build);
        catalog.Model("SkySphereLevel2", City.GardenSky.Sphere);
        catalog.Model("LV2MockSuns", () => MockSuns.Build(SnowLook.Sun));
        catalog.Model("VillaPrefab", () => HullHouse.Build("VillaPrefab", 130, 20, isOchre: true));
    }
}
