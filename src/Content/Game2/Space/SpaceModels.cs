/*
 * Enters models and textures in the catalog under the names they are loaded by, mostly as
 * functions that build them. Each captive world adds a ground, a rim and a sky under its own name.
 */
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Space;

/// <summary>All that the space stages and the menus' sky load by name.</summary>
public sealed class SpaceModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        ChainSegments.Register(catalog);
        catalog.Model("Cruiser01Prefab", Carrier.Model);
        catalog.Model("StargatePrefab", BoosterRing.Model);
        for (int i = 0; i < 3; i++)
        {
            // The builders capture this copy; with i itself, one that runs after the loop would
            // see 3. Names count from 1 and kinds from 0, so Asteroid1Prefab is kind 0.
            int kind = i;
            catalog.Model($"Asteroid{i + 1}Prefab", () => ModelData.Of("Asteroid", Drifters.Asteroid(kind)));
            catalog.Model($"Junk{i + 1}Prefab", () => ModelData.Of("Junk", Drifters.Wreck(kind)));
        }
        catalog.Model("space-sky", () => ModelData.Of("sky", SpaceSky.Sphere().ToData()));
        catalog.Model("space-stars", () => ModelData.Of("stars", SpaceSky.Stars(3700).ToData()));
        catalog.Model("world-below", () => ModelData.Of("world", WorldBelow.Ground().ToData()));
        foreach (var world in CaptiveWorld.All)
        {
            catalog.Texture($"world-{world.Name}", () => WorldBelow.Paint(world));
            // The rim's picture and its board go by the same name, one as texture, one as model.
            catalog.Texture($"rim-{world.Name}", () => OverTheRim.Paint(world));
            catalog.Model($"rim-{world.Name}", () => ModelData.Of("rim", OverTheRim.Board(world).ToData()));
            catalog.Texture($"sky-{world.Name}", () => SpaceSky.Paint(world.Nebula, world.Counter));
        }
    }
}
