/*
 * Enters the fortress stage, its two rising walls, three sliding doors and the iris in the catalog
 * by name, passing a builder for each instead of a finished model.
 */
namespace Tarvik.Content;

/// <summary>The last level's place and the barriers in it.</summary>
public sealed class FortressModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course6prefab", FortressRoom.Build);

        // The barriers' names are the ones that Level6.Fixtures asks for, so a rename has to be
        // made in both places.
        catalog.Model("wall1prefab", () => Barriers.RisingWall(-100, 112, FortressPaints.Eye));
        catalog.Model("wall2prefab", () => Barriers.RisingWall(-85, 96, FortressPaints.Amber));
        catalog.Model("door1prefab", () => Barriers.SlidingDoor(27, FortressPaints.Ember));
        catalog.Model("door2prefab", () => Barriers.SlidingDoor(14.1f, FortressPaints.Amber));
        catalog.Model("door3prefab", () => Barriers.SlidingDoor(20.3f, FortressPaints.Eye));
        catalog.Model("door81prefab", Barriers.Iris);
        catalog.ExpectParts("door81prefab", "IRIS1", "IRIS2", "IRIS3", "IRIS4", "IRIS5", "IRIS6", "IRIS7", "IRIS8");
        foreach (string door in (string[])["door1prefab", "door2prefab", "door3prefab"]) catalog.ExpectParts(door, "RIGHT", "LEFT");
    }
}
