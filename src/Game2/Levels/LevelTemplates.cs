/*
 * Gives names to makers of skies, snow, ash, chain pieces and other large models, so that levels
 * can ask for them by name. Register only hands the makers over; models and textures are loaded
 * when a maker runs. The makers for space read Captive at that moment, so GameController.J_Level
 * must be set before they run; it is clamped, so that 7 gives world 3 and -1 world 0. Whatever
 * belongs to the sky is put on the SKYBOX layer, children included.
 */
using System.Numerics;
using Tarvik.Content.Game2.Lava;
using Tarvik.Content.Game2.Space;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Skies, weather and the large pieces of the levels.</summary>
internal static class LevelTemplates
{
    /// <summary>Skies are made turned by so much: what must stand by the sun is turned back.</summary>
    private const float SkyTurn = 80;

    public static void Register()
    {
        foreach (var level in Tarvik2Levels.Lands)
        {
            Sky(level.Sky);
            // Make needs the terrain script and the path manager, so it may run only once both
            // exist. A land without tunnels registers nothing here.
            if (level.Tunnels is { } tunnels) Templates.Register(tunnels.Template, tunnels.Make);
        }
        Templates.Register("SkySphereLevel0", SpaceSky);
        Templates.Register("SnowPrefab", () => Weather(new ParticleSystem(900, new Material(Shader.Ribbon))
        {
            Rate = 220,
            Life = 4,
            StartSize = 0.55f,
            EndSize = 0.4f,
            Box = new Vector3(160, 90, 170),
            Velocity = new Vector3(8, -3, 8),
            Spread = 3,
            StartColor = new Color(1.6f, 1.9f, 2, 0.9f),
            EndColor = new Color(1.6f, 1.9f, 2, 0),
        }));
        Templates.Register("CendrePrefab", AshFall.Make);
        Templates.Register("WorldBelow", WorldBelow);
        Templates.Register("Tarvik2Font3DPrefab", () => Assets.Model("Tarvik2Font3DPrefab").Instantiate());
        // A template may stand in the chain more than once, as Segment12C4Prefab does, but gets
        // one maker.
        foreach (var (template, _) in SpaceStages.Segments.DistinctBy(s => s.Template))
            Templates.Register(template, () => Segment(template));
        for (int i = 1; i <= 3; i++)
        {
            // Declared inside the loop, so that each maker keeps its own name. Makers that
            // captured i would all see 4 after the loop.
            string junk = $"Junk{i}Prefab";
            Templates.Register(junk, () => Assets.Model(junk).Instantiate());
        }
    }

    // ---------- space ----------

    private static CaptiveWorld Captive => CaptiveWorld.All[Math.Clamp(GameController.J_Level, 0, 3)];

    /// <summary>Gas and stars turn with the flight; the world below stands still.</summary>
    private static SceneObject SpaceSky()
    {
        var sky = Assets.Model("space-sky").Instantiate();
        // Set before the stars are hung below, so the renderer found is the sky's own.
        sky.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.Sky, Assets.Texture($"sky-{Captive.Name}"))];
        var stars = Assets.Model("space-stars").Instantiate(sky);
        stars.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.BoxAdditive) { Queue = 1001 }];
        // Comes last, because it reaches only children that are already there.
        sky.SetLayerWithChildren(GameController.LAYER.SKYBOX);
        return sky;
    }

    private static SceneObject WorldBelow()
    {
        var world = Assets.Model("world-below").Instantiate();
        world.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.SpriteNone, Assets.Texture($"world-{Captive.Name}")) { Queue = 1004 }];
        world.AddComponent(new AirRim(Captive));
        var beyond = Assets.Model($"rim-{Captive.Name}").Instantiate(world);
        // Queue numbers rise from the stars, 1001, over this landmark, 1002, to the world, 1004.
        beyond.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [new Material(Shader.SpriteAlpha, Assets.Texture($"rim-{Captive.Name}")) { Queue = 1002 }];
        beyond.AddComponent(new FarLandmark { Place = OverTheRim.Place(Captive) });
        world.SetLayerWithChildren(GameController.LAYER.SKYBOX);
        return world;
    }

    /// <summary>A piece of the chain. What is pure white in it is the current, which has the colour of the world's captors.</summary>
    private static SceneObject Segment(string template)
    {
        var segment = Assets.Model(ChainSegments.ModelOf(template, Captive)).Instantiate();
        var found = new List<MeshRenderer>();
        segment.GetComponentsInChildren(found);
        foreach (var renderer in found)
        {
            renderer.CastsShadow = true;
            // Looks at the last part only: a mesh whose glow isn't last, or that has no parts,
            // keeps its materials.
            if (renderer.Mesh.Data.Parts is not [.., { Kind: SurfaceKind.Glow } glow]) continue;
            // One vertex speaks for the whole glow. Start counts in Indices, not in Vertices: were
            // Start 300 and Indices[300] 57, Vertices[57] would decide.
            var color = renderer.Mesh.Data.Vertices[renderer.Mesh.Data.Indices[glow.Start]].Color;
            if (color is not { R: 255, G: 255, B: 255 })
            {
                // Haze over fire. Light that ends somewhere, however far away, is left out by weak machines.
                if (renderer.Reach == 0) renderer.Reach = 500_000;
                continue;
            }
            // Glow materials are replaced, not recoloured, so others that hold the old ones keep
            // their colour.
            renderer.SharedMaterials = Array.ConvertAll(
                renderer.SharedMaterials,
                m => m.Shader == Shader.Glow ? new Material(Shader.Glow) { Color = Color.FromHex(Captive.Current) * 1.25f } : m);
        }
        segment.GetComponent<ClipPlayer>()?.Play("life");
        return segment;
    }

    private static void Sky(Tarvik2Level.SkyEntry entry)
    {
        var (name, _, clouds, lights) = entry;
        // Made once, outside the maker, so every sky made under this name shares it.
        var material = new Material(Shader.Sky) { Name = name };
        Templates.Register(name, () =>
        {
            if (clouds != null) material.Set("_BlendTex", Assets.Texture(clouds));
            var sphere = Assets.Model(name).Instantiate();
            sphere.SetLayerWithChildren(GameController.LAYER.SKYBOX);
            sphere.GetComponentInChildren<MeshRenderer>()!.SharedMaterials = [material];
            if (lights == null) return sphere;
            var shining = Assets.Model(lights).Instantiate(sphere);
            shining.LocalRotation = Maths.Euler(0, -SkyTurn, 0);
            // The sphere's layer was set before this child was hung on it, so it needs its own
            // call.
            shining.SetLayerWithChildren(GameController.LAYER.SKYBOX);
            return sphere;
        });
    }

    private static SceneObject Weather(ParticleSystem flakes)
    {
        var weather = new SceneObject("Weather");
        weather.AddComponent(flakes);
        return weather;
    }
}
