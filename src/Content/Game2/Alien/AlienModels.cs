namespace Tarvik.Content.Game2.Alien;

/// <summary>The models of the last world, under the names that the level's tables use.</summary>
public sealed class AlienModels : IContentModule
{
    /// <summary>Name of the nodes whose material the game lets pulse.</summary>
    public const string Glow = "GLOW";

    public void Register(ContentCatalog catalog)
    {
        catalog.Model("L5CastlePrefab", Castle.Heart);
        catalog.Model("L5CastleDecoPrefab", Castle.Decoration);
        catalog.Model("L5CastleRingPrefab", Castle.Ring);
        catalog.Model("L5Tower01Prefab", Towers.Tall);
        catalog.Model("L5Rock1Prefab", FrozenWaves.TornCrown);
        catalog.Model("L5Rock2Prefab", FrozenWaves.Jets);
        catalog.Model("L5Rock3Prefab", FrozenWaves.Crownlet);
        catalog.Model("AlienDeco01Prefab", FrozenWaves.Beads);
        catalog.Model("BlueStonePrefab", FrozenWaves.BlueStone);

        catalog.Model("SkateEnterPrefab", TubeMouth.Build);
        catalog.Model("SkateBlockPrefab", SkateTube.Block);
        catalog.Model("SkateRingPrefab", SkateTube.Ring);
        for (int i = 1; i <= 7; i++)
        {
            int number = i;
            catalog.Model($"Curve0{number}Prefab", () => SkateTube.Curve(number));
        }
        catalog.Model("LightPolePrefab", TubeFittings.LightPole);
        catalog.Texture("SkateStream", SkateTube.StreamPicture);

        catalog.Model("SkySphereLevel5", AlienSky.Sphere);
        catalog.Texture("SkyLevel5", AlienSky.Picture);
    }
}
