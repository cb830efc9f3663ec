/*
 * Binds asset names to the methods that make them. Register hands the catalog delegates, not
 * finished data, so the geometry is computed in static classes such as Castle, FrozenWaves and
 * Harbours when a delegate is invoked. The names are plain strings that the compiler can't check.
 * Glow is shared with builders, which name their shining nodes by it.
 */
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
        catalog.Model("L5Rock4Prefab", LateWaves.Breaker);
        catalog.Model("L5Rock5Prefab", LateWaves.Seam);
        catalog.Model("L5Rock6Prefab", LateWaves.Swell);
        catalog.Model("AlienDeco02Prefab", LateWaves.Ring);
        // Harbours divides vertices by the scale expected in the level: the fortress, 880 high at
        // scale 66, comes out about 13.3 high.
        catalog.Model("L5Base01Prefab", Harbours.Fortress);
        catalog.Model("L5Base05Prefab", Harbours.Hall);
        catalog.Model("L5Base06Prefab", Harbours.Deck);
        catalog.Model("L5Base07Prefab", Harbours.Still);
        catalog.Model("L5Base08Prefab", Harbours.WatchHouse);
        catalog.Model("CannonPolePrefab", Harbours.Gantry);
        catalog.Model("L5Tower02Prefab", Harbours.Leaning);
        catalog.Model("L5Tower03Prefab", Harbours.Needle);
        catalog.Model("AlienDeco01Prefab", FrozenWaves.Beads);
        catalog.Model("BlueStonePrefab", FrozenWaves.BlueStone);

        catalog.Model("SkateEnterPrefab", TubeMouth.Build);
        catalog.Model("SkateBlockPrefab", SkateTube.Block);
        catalog.Model("SkateRingPrefab", SkateTube.Ring);
        for (int i = 1; i <= 7; i++)
        {
            // A for loop's variable is shared by its lambdas, so one invoked after the loop would
            // see 8; this copy keeps 1 to 7 apart.
            int number = i;
            catalog.Model($"Curve0{number}Prefab", () => SkateTube.Curve(number));
        }
        catalog.Model("LightPolePrefab", TubeFittings.LightPole);
        catalog.Model("LV5River", StarRiver.Build, "course5.csv");
        catalog.Texture("SkateStream", SkateTube.StreamPicture);
        catalog.Model("LV5DoorFrame", TubeDoor.Frame);
        catalog.Model("LV5DoorLeft", () => TubeDoor.Leaf(-1));
        catalog.Model("LV5DoorRight", () => TubeDoor.Leaf(1));

        // The sphere's U runs from 0 to 2, so it relies on the picture below being made with
        // Wrap.Repeat.
        catalog.Model("SkySphereLevel5", AlienSky.Sphere);
        catalog.Texture("SkyLevel5", AlienSky.Picture);
    }
}
