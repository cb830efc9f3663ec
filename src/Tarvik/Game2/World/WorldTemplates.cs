using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What stands on the levels: scenery, turrets, gates, rings.</summary>
internal static class WorldTemplates
{
    public static void Register()
    {
        // The ground of each main level. Its caves, tunnels and waters hang below the same object.
        Templates.Register("LV1Geometry", () => Ground("LV1", 17, 19));
        Templates.Register("LV2Geometry", () => Ground("LV2", 11, 8));
        Templates.Register("LV3Geometry", () => Ground("LV3", -1, 18, Surfaces.Weed, 0xD9B46A));
        Templates.Register("LV4Geometry", () => Ground("LV4", -8, 10));
        Templates.Register("LV5Geometry", () => Ground("LV5", 3, 23));
    }

    /// <param name="bossX">Column of the tile on which the boss is fought.</param>
    private static SceneObject Ground(string land, int bossX, int bossZ, int herbs = -1, int herbColor = 0xFFFFFF)
    {
        var root = new SceneObject(land + "Geometry") { Layer = GameController.LAYER.LEVEL_OBJNoLight };
        root.AddComponent(new TerrainScript
        {
            Land = land, BossBlocX = bossX, BossBlocZ = bossZ,
            HasHERB = herbs >= 0, HerbLeaves = (byte)Math.Max(herbs, 0), HerbColor = new Color32(Color.FromHex(herbColor)),
        });
        return root;
    }
}
