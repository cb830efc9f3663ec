/*
 * Enters the forest's room, gate, turret and flame jets in the catalogue, each under a string name
 * with the method that builds it.
 */
namespace Tarvik.Content;

/// <summary>The second level's place and what the game sets up in it.</summary>
public sealed class ForestModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("course2bprefab", ForestRoom.Build);
        // This name must stay equal to the one that the gate fixture in Level2.Course carries.
        catalog.Model("doorl2prefab", ForestGate.Build);
        catalog.ExpectParts("doorl2prefab", "RIGHT", "LEFT");
        catalog.Model("trap0prefab", Turret.Build);
        catalog.ExpectParts("trap0prefab", "BASE", "HEAD", "COLLAR", "CRADLE", "LEFT", "RIGHT");
        catalog.Model("trap1prefab", FlameJets.Build);
        catalog.ExpectParts("trap1prefab", "JET1", "JET2", "JET3", "JET4", "JET5", "PIPE2", "PIPE3", "PIPE4", "PIPE5");
    }
}
