using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Space;

/// <summary>All that the space stages and the menus' sky load by name.</summary>
public sealed class SpaceModels : IContentModule
{
    private static readonly Lazy<ChainSegments> Chain = new(() => new ChainSegments());

    public void Register(ContentCatalog catalog)
    {
        foreach (string name in ChainSegments.Names) catalog.Model(name, () => Chain.Value.Build(name));
        catalog.Model("Cruiser01Prefab", Carrier.Model);
        catalog.Model("StargatePrefab", BoosterRing.Model);
        for (int i = 0; i < 3; i++)
        {
            int kind = i;
            catalog.Model($"Asteroid{i + 1}Prefab", () => ModelData.Of("Asteroid", Drifters.Asteroid(kind)));
            catalog.Model($"Junk{i + 1}Prefab", () => ModelData.Of("Junk", Drifters.Wreck(kind)));
        }
        catalog.Model("space-sky", () => ModelData.Of("sky", SpaceSky.Sphere().ToData()));
        catalog.Model("space-stars", () => ModelData.Of("stars", SpaceSky.Stars(3700).ToData()));
        catalog.Model("world-below", () => ModelData.Of("world", WorldBelow.Ground().ToData()));
        foreach (var world in CaptiveWorld.All)
        {
            catalog.Model($"air-{world.Name}", () => ModelData.Of("air", WorldBelow.Air(world).ToData()));
            catalog.Texture($"world-{world.Name}", () => WorldBelow.Paint(world));
            catalog.Texture($"sky-{world.Name}", () => SpaceSky.Paint(world.Nebula, world.Counter));
        }
    }
}
